import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { affords, countOf, give, pay, purses, records } from '../../../server/bag';
import { hasCard } from '../../../server/cards';
import { HOUR, now } from '../../../server/clock';
import { did, reached } from '../../../server/deeds';
import { improvement } from '../../../server/improvements';
import { Player } from '../../../server/player';
import type { Partly } from '../../../server/session';
import { bodyOf, buildings, CityAttribute, cityAttributes, lookLevels, products, technologies } from '../../../server/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { ProductId } from '../../core/ids/ProductId';
import type { ServerFields } from '../../generated/net/fields';
import { SEPARATOR } from '../../net/separators';
import { waitsFor } from '../technology/server';
import { BuildingOp } from './operations';

const { SHIWU, MUCAI, SHITOU, TIEKUANG, RENKOU, LINGTU } = ProductId;
/** Where newcomers move in. */
const RECEPTION = 13;
/** Levels that are raised in one go. */
const MANY = 10;
const SECOND = 1000;
/** The city works on for so long while its player is away, and longer with cards. */
const MOST_AWAY = 8 * HOUR;
const BY_MONTH_CARD = 4 * HOUR;
const BY_LIFETIME_CARD = 12 * HOUR;
/** From when on he is told what it made meanwhile. */
const AWAY = 300;
/** For each level of a building. */
const PRESTIGE = 10;
/** Those who put up a building stay there to work. */
const BUILDERS = 2;
/** The sign over a building that can grow. Only a card lets it grow by many levels in one go. */
const MANY_LEVELS = 3;

/** What a player of some weeks has built, by place. */
const grown: Record<number, number> = {
  1: 78,
  2: 38,
  3: 52,
  4: 61,
  5: 24,
  6: 47,
  7: 33,
  8: 55,
  9: 12,
  10: 18,
  12: 72,
  13: 56,
  14: 64,
  15: 40,
  16: 22,
  17: 8,
  22: 51,
};

/** What is peculiar to a kind of building. Each kind enters its own. */
interface Trade {
  /** Room for workers, soldiers or people. */
  roomAt(session: Session, id: number, level?: number): number;
  /** How much it makes in a second. */
  speedOf?(session: Session, id: number): number;
  /** Whether there is no room for more, so that it makes nothing. */
  isFull?(session: Session): boolean;
  /** The part of the building's details that only this kind has. */
  detailsOf(session: Session, id: number): Partly<ServerFields['GC_BUSINESS_INFO']['buildingInfo']>;
  /** What all of them have brought in so many seconds. */
  work?(session: Session, seconds: number): Pieces;
}
type Kind = 'production' | 'residence' | 'barracks';
export const trades = {} as Record<Kind, Trade>;
const isTrade = (kind: string): kind is Kind => kind in trades;

export class City {
  static readonly kept = 'city';
  /** By place. What has none is not built. */
  levels = new Map<number, number>();
  stocks = new Map<number, number>();
  /** Workers and soldiers, by place. All others are free. */
  staff = new Map<number, number>();
  /** Until when it has worked. */
  seen = now();

  begin(session: Session): void {
    const { isNew } = session;
    if (isNew) this.levels.set(RECEPTION, 1);
    else this.levels = new Map(Object.entries(grown).map(([id, level]) => [Number(id), level]));
    for (const id of Object.keys(products).map(Number)) this.stocks.set(id, isNew ? 0 : 5000 * (1 + ((id * 7) % 23)));
    if (isNew) for (const id of [SHIWU, MUCAI]) this.stocks.set(id, 500);
    for (const [id, level] of this.levels) {
      reached(session, deedOf(id), level);
      const { kind } = buildings[id - 1];
      if (isTrade(kind) && kind !== 'residence') this.staff.set(id, Math.floor(trades[kind].roomAt(session, id) * 0.7));
    }
  }

  levelOf(id: number): number {
    return this.levels.get(id) ?? 0;
  }

  stock(id: number): number {
    return this.stocks.get(id) ?? 0;
  }

  staffOf(id: number): number {
    return this.staff.get(id) ?? 0;
  }
}

/** How far a building has been brought counts as a deed. */
export const deedOf = (place: number) => `build${place}`;
/** 0 where the deed is no building. */
export const placeOf = (deed: string) => Number(/^build(\d+)$/.exec(deed)?.[1] ?? 0);

const busy = (session: Session) => [...session.state(City).staff.values()].reduce((sum, count) => sum + count, 0);

/** Land is the player's own, and so are the people, of whom the free ones count here. */
const ofPlayer: Record<number, { name: 'POP' | 'EXP'; bound(session: Session): number }> = {
  [RENKOU]: { name: 'POP', bound: busy },
  [LINGTU]: { name: 'EXP', bound: () => 0 },
};

for (const id of Object.keys(products).map(Number)) {
  const own = ofPlayer[id];
  purses.set(id, {
    count: session =>
      own ? Math.max((session.state(Player).attrs[own.name] ?? 0) - own.bound(session), 0) : session.state(City).stock(id),
    set(session, count) {
      if (own) session.state(Player).set(session, { [own.name]: count + own.bound(session) });
      else session.state(City).stocks.set(id, count);
      tellStocks(session, [id]);
    },
  });
}

/** As many of them as are free take up work or arms there. Returns how many. */
export function employ(session: Session, place: number, count: number): number {
  const { staff } = session.state(City);
  const hired = Math.floor(Math.min(count, countOf(session, RENKOU)));
  staff.set(place, (staff.get(place) ?? 0) + hired);
  tellStocks(session, [RENKOU]);
  return hired;
}

const gradeOf = (epoch: number) => Math.ceil(epoch / 3);

/** Whether he can build there: a new player's places come with his grades. */
const isKnown = (session: Session, id: number) =>
  !session.isNew || (buildings[id - 1]?.group ?? Infinity) <= gradeOf(session.state(Player).epoch);

export const places = (session: Session, ...kinds: string[]) =>
  buildings.flatMap(({ kind }, i) => (kinds.includes(kind) && isKnown(session, i + 1) ? [i + 1] : []));

/** Whether the player has such a building there. */
export const hasBuilt = (session: Session, id: number, kind: string): boolean =>
  buildings[id - 1]?.kind === kind && session.state(City).levelOf(id) > 0;

/** How much a building makes in a second. */
function speedOf(session: Session, id: number): number {
  const { kind } = buildings[id - 1];
  return isTrade(kind) && hasBuilt(session, id, kind) ? (trades[kind].speedOf?.(session, id) ?? 0) : 0;
}

/** How much of each thing the city makes in a second. */
export function outputs(session: Session): Map<number, number> {
  const speeds = new Map<number, number>();
  for (const id of session.state(City).levels.keys()) {
    const { product } = buildings[id - 1];
    speeds.set(product, (speeds.get(product) ?? 0) + speedOf(session, id));
  }
  return speeds;
}

/** What the next level takes; that of one at level 0 is the building itself. */
function costOf(session: Session, id: number): Pieces {
  const level = session.state(City).levelOf(id);
  const { group } = buildings[id - 1];
  const cut = 1 - improvement(session, CityAttribute.BUILDING_COST) / 10_000;
  const size = Math.round(60 * group * (level + 1) ** 1.7 * cut);
  const cost: Pieces = [
    [SHIWU, size],
    [MUCAI, size],
    [SHITOU, group > 1 || level >= 40 ? Math.round(size * 0.8) : 0],
    [TIEKUANG, group > 2 || level >= 50 ? Math.round(size * 0.6) : 0],
  ];
  // There is room for three kinds.
  return cost.filter(([, count]) => count > 0).slice(-3);
}

/** Finer goods are made once it is known how. */
function technologyFor(id: number) {
  const { group, product } = buildings[id - 1];
  const improved = (attribute: number) => cityAttributes.find(([key]) => key === attribute)?.[3];
  return group > 2 ? technologies.find(one => one.group <= group && improved(one.attribute) === product) : undefined;
}

const stageOf = (session: Session, id: number) => {
  const level = session.state(City).levelOf(id);
  return Math.min(
    lookLevels.findIndex(last => level <= last),
    buildings[id - 1].names.length - 1,
  );
};

/** What the building there is called as it stands. */
export const nameAt = (session: Session, id: number): string => buildings[id - 1].names[stageOf(session, id)];

function recordOf(session: Session, id: number) {
  const lv = session.state(City).levelOf(id);
  const { product, group } = buildings[id - 1];
  const worth = speedOf(session, id) * (group + 4);
  const speed = tradeOf(id).isFull?.(session) ? 0 : speedOf(session, id);
  const body = bodyOf(id, stageOf(session, id));
  return { id, name: nameAt(session, id), lv, body, lock: Number(lv === 0), worth, speed, product };
}

const recordsOf = (session: Session, ...kinds: string[]) => places(session, ...kinds).map(id => recordOf(session, id));

/** What the whole city makes is worth in a second. */
export const worthOf = (session: Session): number =>
  recordsOf(session, 'production', 'residence').reduce((sum, { worth }) => sum + worth, 0);

function tellBuildings(session: Session): void {
  const named = (kind: string) =>
    places(session, kind).map(id => ({ id, name: buildings[id - 1].names[0], speed: 10 * buildings[id - 1].group }));
  session.push('GC_BUSINESS_QUERY', {
    buildingList: recordsOf(session, 'production', 'residence'),
    collect: named('collect'),
    wonder: named('wonder'),
    army: recordsOf(session, 'barracks'),
  });
}

function tellStocks(session: Session, ids: Iterable<number>): void {
  const list = Array.from(new Set(ids), id => {
    return { id, name: products[id], icon: id, num: Math.floor(countOf(session, id)), type: 1 };
  });
  session.push('GC_BUSINESS_PRODUCT', { list });
}

/** Signs over what can be raised. */
const signs = (session: Session) =>
  Array.from(session.state(City).levels.keys(), id => {
    return { id, canUp: mayGrow(session, id) && affords(session, costOf(session, id)) ? MANY_LEVELS : 0 };
  });

function changed<T extends { id: number }>(now: readonly T[], before: readonly T[]): T[] {
  const known = new Map(before.map(each => [each.id, JSON.stringify(each)]));
  return now.filter(each => known.get(each.id) !== JSON.stringify(each));
}

/** No building outgrows its lord. */
const mayGrow = (session: Session, id: number) => session.state(City).levelOf(id) < session.state(Player).level;

/** Takes the cost and raises the building by a level. False when there is too little. */
function raise(session: Session, id: number): boolean {
  if (!mayGrow(session, id) || !pay(session, costOf(session, id))) return false;
  const { levels } = session.state(City);
  const level = (levels.get(id) ?? 0) + 1;
  levels.set(id, level);
  reached(session, deedOf(id), level);
  did(session, 'raise');
  return true;
}

const tradeOf = (id: number) => trades[buildings[id - 1].kind as Kind];

function build(session: Session, id: number): void {
  const lacking = waitsFor(session, technologyFor(id)).find(({ unlock }) => !unlock);
  if (lacking) announce(session, ['须先研发“{1}”', lacking.name].join(SEPARATOR));
  if (lacking || !raise(session, id)) return;
  if (buildings[id - 1].kind === 'production') employ(session, id, BUILDERS);
  tellDetails(session, id);
}

function grow(session: Session, id: number, steps: number): void {
  const city = session.state(City);
  const oldLv = city.levelOf(id);
  for (let i = 0; i < steps && raise(session, id); i++);
  const lv = city.levelOf(id);
  if (lv === oldLv) return;
  const player = session.state(Player);
  const { FLOWER: oldFlower = 0 } = player.attrs;
  const flower = oldFlower + PRESTIGE * (lv - oldLv);
  player.set(session, { FLOWER: flower });
  const [oldPopCap, newPopCap] = [oldLv, lv].map(level => tradeOf(id).roomAt(session, id, level));
  session.push('GC_BUSINESS_LV_UP_RESULT', { id, lv, oldLv, flower, oldFlower, oldPopCap, newPopCap });
}

/** What the next level takes and brings. */
function tellNext(session: Session, id: number): void {
  const lv = session.state(City).levelOf(id);
  const [room, next] = [lv, lv + 1].map(level => tradeOf(id).roomAt(session, id, level));
  const needProduct = records(costOf(session, id));
  const lvMax = session.state(Player).level;
  session.push('GC_BUSINESS_LV_UP', { flower: PRESTIGE, cap: next - room, lv, lvMax, needProduct });
}

/** The screen of a building, also after each change there. */
export function tellDetails(session: Session, id: number): void {
  const level = session.state(City).levelOf(id);
  const { product, kind } = buildings[id - 1];
  const isBuilt = level > 0;
  const type = kind === 'residence' ? 2 : kind === 'barracks' ? 3 : 1;
  session.push('GC_BUSINESS_INFO', {
    buildingInfo: {
      id,
      name: nameAt(session, id),
      product,
      productIcon: product,
      level,
      type,
      speed: speedOf(session, id),
      subPro: improvement(session, CityAttribute.BUILDING_COST),
      ...tradeOf(id).detailsOf(session, id),
      unlockNeed: isBuilt ? [] : records(costOf(session, id)),
      limit: isBuilt ? [] : waitsFor(session, technologyFor(id)),
    },
  });
}

/** What has been made since it was last looked at, be it a second ago or yesterday. */
function produce(session: Session): void {
  const city = session.state(City);
  const isMonth = Number(hasCard(session, 'month'));
  const isFinal = Number(hasCard(session, 'lifetime'));
  const most = MOST_AWAY + isMonth * BY_MONTH_CARD + isFinal * BY_LIFETIME_CARD;
  const seconds = Math.min(now() - city.seen, most);
  city.seen = now();
  if (seconds <= 0) return;
  const made = Object.values(trades).flatMap(trade => trade.work?.(session, seconds) ?? []);
  if (seconds <= AWAY) return;
  const taxes = Math.floor(((session.state(Player).attrs.POP ?? 0) * seconds) / HOUR);
  give(session, [[ItemDefine.ITEM_GOLD, taxes]]);
  session.push('GC_BUSINESS_BUILDING_OFFLINE', {
    list: records(made),
    ts: seconds,
    tsTech: MOST_AWAY,
    isMonth,
    isFinal,
    getJb: taxes,
    getGod: made.reduce((sum, [id, count]) => sum + (id === RENKOU ? 0 : count), 0),
  });
}

const MAP = 8007;
const BARRACKS = 8046;
export const deeds: Feature['deeds'] = {
  raise: ['建造或升级建筑{1}次', MAP, 5],
  hire: ['增派工人{1}名', MAP, 10],
  conscript: ['招募士兵{1}名', BARRACKS, 20],
};
export const helps: Feature['helps'] = { 212: () => ['天下六大奇观皆绘于此，供主公观赏。'] };
export const path: Feature['path'] = [
  [1, 'people', 15, '广纳流民，人口达到{1}'],
  [1, 'build3', 1, '建造打谷场，囤积粮草'],
  [1, 'hire', 5, '点开建筑增派工人，让{1}人上工'],
  [1, 'build1', 1, '建造草堂，开疆拓土'],
  [1, 'build4', 1, '建造樵棚，采伐木材'],
  [2, 'build3', 2, '将打谷场升至{1}级'],
  [2, 'build14', 1, '搭建枪兵棚，操练乡勇'],
  [2, 'conscript', 10, '在枪兵棚招募{1}名枪兵'],
  [2, 'people', 100, '休养生息，人口达到{1}'],
];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    produce(session);
    session.every(SECOND, () => produce(session));
    tellStocks(session, Object.keys(products).map(Number));
    tellBuildings(session);
    const owned = Object.keys(ofPlayer).map(Number);
    session.watch(
      () => owned.map(id => countOf(session, id)),
      () => tellStocks(session, owned),
    );
    const tellSigns = (list: ReturnType<typeof signs>) => session.push('GC_BUSINESS_BUILDING_CANUP', { list });
    tellSigns(signs(session));
    session.watch(
      () => signs(session),
      (now, before) => tellSigns(changed(now, before)),
    );
    session.watch(
      () => [recordsOf(session, 'production', 'residence'), recordsOf(session, 'barracks')],
      ([buildingList, army], [before, armyBefore]) =>
        session.push('GC_BUSINESS_BUILDING_REFRESH', {
          buildingList: changed(buildingList, before),
          army: changed(army, armyBefore),
        }),
    );
    session.watch(
      () => session.state(Player).epoch,
      () => tellBuildings(session),
    );
    session.push('GC_ENTER_CITY', {});
  },

  CG_BUSINESS_OP(session, { id, op, param }) {
    const kind = buildings[id - 1]?.kind ?? 'wonder';
    if (kind === 'wonder' || kind === 'collect' || !isKnown(session, id)) return;
    const isBuilt = hasBuilt(session, id, kind);
    if (op === BuildingOp.ASK) tellDetails(session, id);
    else if (op === BuildingOp.BUILD && !isBuilt) build(session, id);
    else if (op === BuildingOp.ASK_LEVEL_UP && isBuilt) tellNext(session, id);
    else if (op === BuildingOp.LEVEL_UP && isBuilt) {
      grow(session, id, param === '1' ? MANY : 1);
      tellNext(session, id);
    }
  },
};

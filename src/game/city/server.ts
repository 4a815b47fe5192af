import type { Answers, Feature, Pieces, Session } from '../../../server';
import { now } from '../../../server/clock';
import { done, reached } from '../../../server/deeds';
import { bodyOf, buildings, lookLevels, products } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ProductId } from '../../core/ids/ProductId';
import { SEPARATOR } from '../../net/separators';
import { affords, countOf, give, pay, purses, records } from '../bag/server';
import { Player } from '../login/server';

const { SHIWU, MUCAI, SHITOU, TIEKUANG, RENKOU, LINGTU } = ProductId;
/** Where newcomers move in. */
const RECEPTION = 13;
/** Levels that are raised in one go. */
const MANY = 10;
const SECOND = 1000;
/** The city works on for so many seconds while its player is away. */
const MOST_AWAY = 12 * 3600;
/** From when on he is told what it made meanwhile. */
const AWAY = 60;

/** What a player of some weeks has built, by place. */
const grown: Record<number, number> = {
  ...{ 1: 104, 2: 38, 3: 52, 4: 61, 5: 24, 6: 47, 7: 33, 8: 55, 9: 12, 10: 18, 12: 101, 13: 56 },
  ...{ 14: 64, 15: 40, 16: 22, 17: 8, 22: 51 },
};

export class City {
  static readonly kept = 'city';
  /** By place. What has none is not built. */
  levels = new Map<number, number>();
  stocks = new Map<number, number>();
  /** Until when it has worked. */
  seen = now();
  isGathering = false;
  gatheringTime = 7200;
  gathered = 0;

  begin(session: Session): void {
    const { isNew } = session;
    if (isNew) this.levels.set(RECEPTION, 1);
    else this.levels = new Map(Object.entries(grown).map(([id, level]) => [Number(id), level]));
    for (const id of Object.keys(products).map(Number)) this.stocks.set(id, isNew ? 0 : 5000 * (1 + ((id * 7) % 23)));
    if (isNew) for (const id of [SHIWU, MUCAI]) this.stocks.set(id, 300);
    for (const [id, level] of this.levels) reached(session, deedOf(id), level);
  }

  levelOf(id: number): number {
    return this.levels.get(id) ?? 0;
  }

  stock(id: number): number {
    return this.stocks.get(id) ?? 0;
  }
}

/** How far a building has been brought counts as a deed. */
export const deedOf = (place: number) => `build${place}`;
/** 0 where the deed is no building. */
export const placeOf = (deed: string) => Number(/^build(\d+)$/.exec(deed)?.[1] ?? 0);

/** People and land are the player's own. */
const ofPlayer: Record<number, 'POP' | 'EXP'> = { [RENKOU]: 'POP', [LINGTU]: 'EXP' };

for (const id of Object.keys(products).map(Number)) {
  const name = ofPlayer[id];
  purses.set(id, {
    count: session => (name ? (session.state(Player).attrs[name] ?? 0) : session.state(City).stock(id)),
    set(session, count) {
      if (name) session.state(Player).set(session, { [name]: count });
      else session.state(City).stocks.set(id, count);
      tellStocks(session, [id]);
    },
  });
}

const gradeOf = (epoch: number) => Math.ceil(epoch / 3);

/** Territory, in thousandths of a screen's width. */
const zoneOf = (epoch: number) => Math.min(500 + 500 * epoch, 4000);

/** Whether he can build there: a new player's places come with his grades. */
const isKnown = (session: Session, id: number) =>
  !session.isNew || (buildings[id - 1]?.group ?? Infinity) <= gradeOf(session.state(Player).epoch);

const places = (session: Session, ...kinds: string[]) =>
  buildings.flatMap(({ kind }, i) => (kinds.includes(kind) && isKnown(session, i + 1) ? [i + 1] : []));

/** How much a building makes in a second. */
function speedOf(id: number, level: number): number {
  const { kind, product } = buildings[id - 1];
  if (kind === 'barracks' || level === 0) return 0;
  return Math.ceil(product === RENKOU || product === LINGTU ? level / 100 : 2 * level ** 1.2);
}

/** What the next level takes; that of one at level 0 is the building itself. */
function costOf(id: number, level: number): Pieces {
  const { group } = buildings[id - 1];
  const size = Math.round(60 * group * (level + 1) ** 1.7);
  const cost: Pieces = [
    [SHIWU, size],
    [MUCAI, size],
    [SHITOU, group > 1 || level >= 20 ? Math.round(size * 0.8) : 0],
    [TIEKUANG, group > 2 || level >= 50 ? Math.round(size * 0.6) : 0],
  ];
  return cost.filter(([, count]) => count > 0);
}

function recordOf(id: number, level: number) {
  const { names, product, group } = buildings[id - 1];
  const stage = Math.min(
    lookLevels.findIndex(last => level <= last),
    names.length - 1,
  );
  const speed = speedOf(id, level);
  const body = bodyOf(id, stage);
  return { id, name: names[stage], lv: level, body, lock: Number(level === 0), worth: speed * (group + 4), speed, product };
}

function tellBuildings(session: Session): void {
  const city = session.state(City);
  const records = (...kinds: string[]) => places(session, ...kinds).map(id => recordOf(id, city.levelOf(id)));
  const named = (kind: string) =>
    places(session, kind).map(id => ({ id, name: buildings[id - 1].names[0], speed: 10 * buildings[id - 1].group }));
  session.push('GC_BUSINESS_QUERY', {
    buildingList: records('production', 'residence'),
    collect: named('collect'),
    wonder: named('wonder'),
    army: records('barracks'),
  });
}

export function tellEpoch(session: Session): void {
  const { epoch } = session.state(Player);
  session.push('GC_BUSINESS_EPOCH_QUERY', {
    curEpoch: epoch,
    curGroup: gradeOf(epoch),
    curProgress: 4200,
    zone: zoneOf(epoch),
    status: Number(!done(session, 'pay', 'today')),
  });
}

function tellStocks(session: Session, ids: Iterable<number>): void {
  const list = Array.from(new Set(ids), id => {
    return { id, name: products[id], icon: id, num: Math.floor(countOf(session, id)), type: 1 };
  });
  session.push('GC_BUSINESS_PRODUCT', { list });
}

function tellGathering(session: Session): void {
  const { isGathering, gatheringTime, gathered } = session.state(City);
  session.push('GC_BUSINESS_ONEKEY_REFRESH', {
    isStart: Number(isGathering),
    collectCnt: gathered,
    lefTime: gatheringTime,
  });
}

/** Signs over what can be raised. */
function signs(session: Session): { id: number; canUp: number }[] {
  const { levels } = session.state(City);
  return Array.from(levels, ([id, level]) => ({ id, canUp: Number(affords(session, costOf(id, level))) }));
}

/** The client knows none at first, and learns of changes only. */
function tellSigns(session: Session, signs: { id: number; canUp: number }[], before: typeof signs): void {
  const known = new Map(before.map(({ id, canUp }) => [id, canUp]));
  const list = signs.filter(({ id, canUp }) => canUp !== (known.get(id) ?? 0));
  if (list.length) session.push('GC_BUSINESS_BUILDING_CANUP', { list });
}

/** Takes the cost and raises the building by a level. False when there is too little. */
function raise(session: Session, id: number): boolean {
  const city = session.state(City);
  const level = city.levelOf(id);
  if (level >= lookLevels.at(-1)! || !pay(session, costOf(id, level))) return false;
  city.levels.set(id, level + 1);
  reached(session, deedOf(id), level + 1);
  return true;
}

function raised(session: Session, id: number, oldLv: number): void {
  const lv = session.state(City).levelOf(id);
  const record = recordOf(id, lv);
  const list = buildings[id - 1].kind === 'barracks' ? { army: [record] } : { buildingList: [record] };
  session.push('GC_BUSINESS_BUILDING_REFRESH', list);
  if (oldLv === 0) return;
  const player = session.state(Player);
  const { FLOWER: oldFlower = 0 } = player.attrs;
  const flower = oldFlower + 10 * (lv - oldLv);
  player.set(session, { FLOWER: flower });
  session.push('GC_BUSINESS_LV_UP_RESULT', { id, lv, oldLv, flower, oldFlower });
}

function tellDetails(session: Session, id: number): void {
  const level = session.state(City).levelOf(id);
  const { product, kind, group } = buildings[id - 1];
  const uses = {
    production: ['城中{1}出自此处，等级越高，产出越多。', products[product]].join(SEPARATOR),
    residence: '百姓在此安家落户，人丁随之兴旺。',
    barracks: '在此招募士兵，操练成军。',
  };
  session.push('GC_BUSINESS_INFO', {
    buildingInfo: {
      ...{ id, name: recordOf(id, level).name, desc: uses[kind as keyof typeof uses], product, productIcon: product, level },
      type: kind === 'residence' ? 2 : kind === 'barracks' ? 3 : 1,
      speed: speedOf(id, level),
      unlockNeed: level === 0 ? records(costOf(id, 0)) : [],
      limit: level === 0 && group > 2 ? [{ id: 1, name: '营造法式', cmd: 'tech', unlock: 1 }] : [],
    },
  });
}

/** What has been made since it was last looked at, be it a second ago or yesterday. */
function produce(session: Session): void {
  const city = session.state(City);
  const player = session.state(Player);
  const seconds = Math.min(now() - city.seen, MOST_AWAY);
  city.seen = now();
  if (seconds <= 0) return;
  const made = new Map<number, number>();
  for (const [id, level] of city.levels) {
    const { product } = buildings[id - 1];
    made.set(product, (made.get(product) ?? 0) + speedOf(id, level) * seconds);
  }
  const { POP = 0, POPMAX = 0, EXP = 0, EXP_MAX = 0 } = player.attrs;
  const people = Math.max(Math.min(made.get(RENKOU) ?? 0, POPMAX - POP), 0);
  const land = Math.max(Math.min(made.get(LINGTU) ?? 0, EXP_MAX - EXP), 0);
  if (people > 0 || land > 0) player.set(session, { POP: POP + people, EXP: EXP + land });
  reached(session, 'people', POP + people);
  const goods = [...made].filter(([id, amount]) => amount > 0 && !ofPlayer[id]);
  for (const [id, amount] of goods) city.stocks.set(id, city.stock(id) + amount);
  tellStocks(session, made.keys());
  if (seconds > AWAY) session.push('GC_BUSINESS_BUILDING_OFFLINE', { list: records(goods), ts: seconds });
  if (!city.isGathering) return;
  const worked = Math.min(seconds, city.gatheringTime);
  city.gathered += 5 * worked;
  city.gatheringTime -= worked;
  if (city.gatheringTime === 0) city.isGathering = false;
  if (city.gatheringTime % 10 === 0) tellGathering(session);
}

/** What is asked of a place to gather, by its code. */
function gather(session: Session, id: number, op: number): void {
  const city = session.state(City);
  const { product, group } = buildings[id - 1];
  if (op === 4) give(session, [[product, 10 * group]]);
  else if (op === 5)
    session.push('GC_BUSINESS_ONEKEY_QUERY', {
      list: [SHIWU, MUCAI, SHITOU].map((product, i) => ({
        ...{ cur: city.gathered, max: 1000, needLv: 10 + 10 * i },
        item: itemRecord(product),
      })),
      leftCnt: 3,
      leftTime: city.gatheringTime,
    });
  else if (op === 6) city.gatheringTime += 300;
  else if (op === 7) city.isGathering = !city.isGathering && city.gatheringTime > 0;
  else if (op === 8) {
    give(session, [[product, city.gathered]]);
    city.gathered = 0;
  }
  if (op > 5) tellGathering(session);
}

export const path: Feature['path'] = [
  [1, 'people', 15, '广纳流民，人口达到{1}'],
  [1, 'build3', 1, '建造打谷场，囤积粮草'],
  [1, 'build1', 1, '建造草堂，开疆拓土'],
  [1, 'build4', 1, '建造樵棚，采伐木材'],
  [1, 'build3', 3, '将打谷场升至{1}级'],
  [2, 'build14', 1, '搭建枪兵棚，操练乡勇'],
  [2, 'people', 100, '休养生息，人口达到{1}'],
];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    produce(session);
    session.every(SECOND, () => produce(session));
    tellEpoch(session);
    tellStocks(session, Object.keys(products).map(Number));
    tellBuildings(session);
    tellGathering(session);
    tellSigns(session, signs(session), []);
    session.watch(
      () => signs(session),
      (now, before) => tellSigns(session, now, before),
    );
    session.watch(
      () => session.state(Player).epoch,
      () => {
        tellEpoch(session);
        tellBuildings(session);
      },
    );
    session.push('GC_ENTER_CITY', {});
  },

  CG_BUSINESS_OP(session, { id, op, param }) {
    if (!buildings[id - 1] || !isKnown(session, id)) return;
    const level = session.state(City).levelOf(id);
    const { kind } = buildings[id - 1];
    if (kind === 'wonder') return;
    if (kind === 'collect') gather(session, id, op);
    else if (op === 0) tellDetails(session, id);
    else if (op === 1 && level === 0 && raise(session, id)) {
      raised(session, id, 0);
      tellDetails(session, id);
    } else if (op === 3 && level > 0) {
      let steps = param === '1' ? MANY : 1;
      while (steps > 0 && raise(session, id)) steps--;
      if (session.state(City).levelOf(id) !== level) raised(session, id, level);
    } else if (op === 12) {
      const player = session.state(Player);
      const { POP = 0, POPMAX = 0 } = player.attrs;
      player.set(session, { POP: Math.min(POP + 5, POPMAX) });
    }
  },
};

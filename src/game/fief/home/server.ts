/*
 * Runs the player's estate on the server: a hall, mines that fill with goods and workshops that
 * raise the city's attributes. Levels, buildings and timestamps live in the `Fief` state, orders
 * and goods in the bag; the handlers in `answers` check and change them, then push the new state
 * to the client. Stores and due orders are worked out from timestamps when they are asked for, so
 * whatever changes a level or empties a store has to settle the old amount first. The hall's level
 * limits which plots are open, how high buildings go and how many orders come in.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { Bag, charge, countOf, give, records } from '../../../../server/bag';
import { DAY, now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { cityAttributes } from '../../../../server/world/cityAttributes';
import { itemRecord, worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { isOpen } from '../../roleSystem/server';
import { Building, hallBonuses, hallValues, LAST_LEVEL, opening, Plot } from '../estate';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_SHUIJING_UPLEVEL_ID: ITEM_CRYSTAL, ITEM_HONGNI, ITEM_ZILUOLAN: ORDER } = ItemDefine;
const { GARDEN_CITY, GARDEN_MINE, GARDEN_BUILD } = Plot;
const FEATURE = RoleSystemId.ROLE_SYSTEM_ID303;
const PANEL = 6;
/** Seconds until another order comes in, as long as there are fewer than the hall allows. */
const ORDER_EVERY = 300;
const ORDERS_SOLD = 5;
const LACKING = -1;
export const NOTHING_YET = '尚无产出可收取';

interface Mine {
  name: string;
  item: number;
  /** Output a day for each level. The store holds half of it. */
  perDay: number;
}

/**
 * A lookup here or in `works` is what tells a mine from a workshop, so no type may stand in both
 * tables. Silver makes exactly one piece a second for each level, since its `perDay` is `DAY`.
 */
const mines: Record<number, Mine> = {
  [Building.GARDEN_JIN]: { name: '金矿', item: ITEM_ZUANSHI, perDay: 48 },
  [Building.GARDEN_YIN]: { name: '银矿', item: ITEM_GOLD, perDay: DAY },
  [Building.GARDEN_SHUIJING]: { name: '水晶矿', item: ITEM_CRYSTAL, perDay: 480 },
};
/** So many of each. */
const MINES_OF_A_KIND = 3;

interface Works {
  name: string;
  /** The attribute of the city that it raises by 2% for each level, and the one by ten a second. */
  rate: number;
  flow?: number;
}

const works: Record<number, Works> = {
  [Building.GARDEN_JUMU]: { name: '锯木场', rate: 2, flow: 17 },
  [Building.GARDEN_MOFANG]: { name: '磨坊', rate: 1, flow: 16 },
  [Building.GARDEN_SHILIAO]: { name: '石料场', rate: 3, flow: 18 },
  [Building.GARDEN_LIANTONG]: { name: '炼铜炉', rate: 5, flow: 20 },
  [Building.GARDEN_YETIE]: { name: '冶铁炉', rate: 4, flow: 19 },
  [Building.GARDEN_ZHENGLIU]: { name: '蒸馏坊', rate: 8 },
  [Building.GARDEN_ZHANMA]: { name: '战马场', rate: 10 },
  [Building.GARDEN_SHAIZHI]: { name: '晒纸坊', rate: 13 },
};
/**
 * In hundredths of a percent, as `percent` reads them: 200 shows as 2%, and a workshop of level 3
 * gives 600, shown as 6%.
 */
const RATE = 200;
const FLOW = 10;

interface Built {
  /** The kind of its plot, and the number of that, from 1 on. */
  plot: number;
  index: number;
  type: number;
  level: number;
  /** What lay in store at that moment. */
  store: number;
  /**
   * The moment for which `store` was counted. The two have to be set together, or output would be
   * lost or counted twice.
   */
  since: number;
}

/** The player's estate. */
export class Fief {
  static readonly kept = 'fief';
  /** Of the hall. */
  level = 1;
  buildings: Built[] = [];
  ordersSince = now();

  begin(session: Session): void {
    if (session.isNew) {
      session.state(Bag).change(session, ORDER, 5);
      return;
    }
    this.level = 4;
    // A quarter of a day's output is half of what a store holds, so these mines start half full:
    // silver of level 4 can hold 2 × `DAY` and begins with `DAY`.
    const since = now() - DAY / 4;
    const { GARDEN_JIN, GARDEN_YIN, GARDEN_SHUIJING, GARDEN_MOFANG, GARDEN_YETIE } = Building;
    this.buildings = [
      ...[GARDEN_YIN, GARDEN_JIN, GARDEN_SHUIJING, GARDEN_YIN].map((type, i) => {
        return { plot: GARDEN_MINE, index: i + 1, type, level: 4 - i, store: 0, since };
      }),
      { plot: GARDEN_BUILD, index: 1, type: GARDEN_MOFANG, level: 3, store: 0, since },
      { plot: GARDEN_BUILD, index: 2, type: GARDEN_YETIE, level: 1, store: 0, since },
    ];
  }
}

/** Other places of the fief where something may be ready to be taken. */
export const outposts: ((session: Session) => boolean)[] = [];
const hasOutpost = (session: Session) => outposts.some(isReady => isReady(session));

const nameOf = (type: number) => (mines[type] ?? works[type])?.name ?? '府衙';
const levelsOf = (plot: number) => (plot === GARDEN_MINE ? opening.mines : plot === GARDEN_BUILD ? opening.builds : []);
const builtOn = (session: Session, plot: number, index: number) =>
  session.state(Fief).buildings.find(built => built.plot === plot && built.index === index);

// Mines fill their stores while the player is away.

const mostOf = ({ type, level }: Built) => ((mines[type]?.perDay ?? 0) * level) / 2;

/**
 * Works out the store without changing the building: what lay there at `since` plus the growth
 * from then on, cut off at half a day's output. A `GARDEN_JIN` mine of level 2 makes 96 a day;
 * with 10 in store and a quarter of a day gone it holds 34, and it stops at 48. Workshops come out
 * at 0.
 */
function storeOf(built: Built): number {
  const { type, level, store, since } = built;
  const grown = ((mines[type]?.perDay ?? 0) * level * (now() - since)) / DAY;
  return Math.min(store + grown, mostOf(built));
}

/** In whole pieces a second. */
const speedOf = ({ type, level }: Built) => Math.floor(((mines[type]?.perDay ?? 0) * level) / DAY);

/**
 * The first test keeps workshops out, whose store of 0 would otherwise count as full.
 */
const isFull = (built: Built) => mostOf(built) > 0 && storeOf(built) >= mostOf(built);

/** Whole pieces go to the player, what is begun stays. False when there are none yet. */
function collect(session: Session, buildings: readonly Built[]): boolean {
  // A store of 10.6 hands over 10 and keeps 0.6. Moving `since` to now loses nothing even when no
  // piece is ready, because the growth is already in `store`. Workshops have a count of 0 and so
  // never reach the lookup in `mines`.
  const gains = buildings.flatMap(built => {
    const store = storeOf(built);
    const count = Math.floor(store);
    built.store = store - count;
    built.since = now();
    return count > 0 ? [[mines[built.type].item, count] as const] : [];
  });
  give(session, gains);
  return gains.length > 0;
}

// Orders, without which no ship sails.

export const ordersOf = (session: Session): number => countOf(session, ORDER);

/**
 * Orders come in by whole intervals: 700 seconds after `ordersSince` two are due and the mark
 * moves by 600, so the other 100 count towards the next. The mark also moves when there is no
 * room, so time spent at the limit is not saved up. `room` is negative when the player has more
 * than the hall allows.
 */
function bringOrders(session: Session): void {
  const fief = session.state(Fief);
  const due = Math.floor((now() - fief.ordersSince) / ORDER_EVERY);
  const room = hallValues(fief.level).at(-1)! - ordersOf(session);
  fief.ordersSince += due * ORDER_EVERY;
  if (due > 0 && room > 0) give(session, [[ORDER, Math.min(due, room)]]);
}

/** Uses them up: all of them, or none. */
export const spendOrders = (session: Session, count = 1): boolean => session.state(Bag).change(session, ORDER, -count);

// What the client is told.

function plotRecord(session: Session, plot: number, index: number) {
  const { level } = session.state(Fief);
  const needLv = levelsOf(plot)[index - 1];
  const built = builtOn(session, plot, index);
  // An empty plot tells its state by the id: -1 while the hall is too low for it, 0 when it can be
  // built on.
  if (!built) return { id: needLv > level ? LACKING : 0, index, needLv };
  const mine = mines[built.type];
  return {
    id: built.type,
    type: built.type,
    name: nameOf(built.type),
    index,
    needLv,
    body: bodyOf(built),
    resource: mine?.item ?? 0,
    haveMax: Number(isFull(built)),
    num: Math.floor(storeOf(built)),
    max: mostOf(built),
    speed: speedOf(built),
  };
}

/** Buildings grow with their levels, in four steps. */
const bodyOf = ({ type, level }: Pick<Built, 'type' | 'level'>) => Math.min(Math.ceil(level / 3), 4) * 100 + type;

function tellFief(session: Session): void {
  const { level } = session.state(Fief);
  const plots = (plot: number) => levelsOf(plot).map((_, i) => plotRecord(session, plot, i + 1));
  session.push('GC_GARDEN_QUERY', {
    mainLv: level,
    mainCity: { id: GARDEN_CITY, type: GARDEN_CITY, name: nameOf(GARDEN_CITY), body: bodyOf({ type: GARDEN_CITY, level }) },
    builds: plots(GARDEN_BUILD),
    mines: plots(GARDEN_MINE),
    violet: ordersOf(session),
    dot: Number(hasOutpost(session)),
  });
}

interface Step {
  /** The level first. */
  attrs: { name: string; num: number }[];
  bonuses: { key: number; value: number }[];
}

/**
 * The figures the client shows for one level. Their order matters: `CG_GARDEN_BUILD_INFO` takes a
 * mine's daily output from the second entry of `attrs`. Workshops put their rate into `bonuses`,
 * and those without `flow` list only the level in `attrs`.
 */
function stepOf(type: number, level: number): Step {
  const first = { name: '等级', num: level };
  if (type === GARDEN_CITY) {
    const bonuses = hallBonuses(level).map(([key, value]) => ({ key, value }));
    return { attrs: [first, ...hallValues(level).map(num => ({ name: '', num }))], bonuses };
  }
  const mine = mines[type];
  if (mine) {
    const speed = mine.perDay * level;
    return { attrs: [first, { name: '产出速度', num: speed }, { name: '储量上限', num: speed / 2 }], bonuses: [] };
  }
  const { rate, flow } = works[type];
  const attrs = flow ? [first, { name: cityAttributes.find(([key]) => key === flow)![1], num: FLOW * level }] : [first];
  return { attrs, bonuses: [{ key: rate, value: RATE * level }] };
}

const priceOf = (type: number): Pieces =>
  type in mines
    ? [[ITEM_GOLD, 2000]]
    : [
        [ITEM_GOLD, 3000],
        [ITEM_HONGNI, 1],
      ];

/**
 * `level` is the one before the raise: going from 3 to 4 takes 3 mud and 12,000 silver for a
 * building, but 6 mud and 30,000 silver for the hall.
 */
const costOf = (type: number, level: number): Pieces => {
  const [mud, silver] = type === GARDEN_CITY ? [2, 10_000] : [1, 4000];
  return [
    [ITEM_HONGNI, mud * level],
    [ITEM_GOLD, silver * level],
  ];
};

/** The hall itself is asked for by its kind alone. */
function buildingOf(session: Session, plot: number, index: number): Built | undefined {
  const { level } = session.state(Fief);
  // Made afresh on each call, since the hall is not kept in `buildings`. Changes to this object
  // are lost unless they are written back to the fief, as `raise` does with the level.
  if (plot === GARDEN_CITY) return { plot, index, type: GARDEN_CITY, level, store: 0, since: now() };
  return builtOn(session, plot, index);
}

function tellBuilding(session: Session, plot: number, index: number): void {
  const built = buildingOf(session, plot, index);
  if (!built) return;
  const { type, level } = built;
  const isLast = level >= LAST_LEVEL;
  const own = stepOf(type, level);
  const next = isLast ? { attrs: [], bonuses: [] } : stepOf(type, level + 1);
  session.push('GC_GARDEN_BUILD_UP_INFO', {
    id: type,
    type,
    lv: level,
    mainLv: type === GARDEN_CITY || isLast ? 0 : level + 1,
    icon: mines[type]?.item ?? 0,
    num: Math.floor(storeOf(built)),
    numMax: mostOf(built),
    body: bodyOf(built),
    nowAttr: own.attrs,
    nextAttr: next.attrs,
    businessAttr: own.bonuses,
    nbusinessAttr: next.bonuses,
    need: isLast ? [] : records(costOf(type, level)),
  });
}

/**
 * Mines and workshops cannot outgrow the hall, while the hall itself stops only at `LAST_LEVEL`.
 * Payment is the last check, so a raise refused for another reason costs nothing.
 */
function raise(session: Session, plot: number, index: number): boolean {
  const fief = session.state(Fief);
  const built = buildingOf(session, plot, index);
  if (!built || built.level >= LAST_LEVEL || (plot !== GARDEN_CITY && built.level >= fief.level)) return false;
  if (!charge(session, costOf(built.type, built.level))) return false;
  // Counts the output so far at the old speed.
  built.store = storeOf(built);
  built.since = now();
  // The level may rise only after the store is settled: `storeOf` multiplies all the time since
  // `since` by it, so a quarter of a day at level 1 would be counted as one at level 2.
  built.level++;
  if (plot === GARDEN_CITY) fief.level = built.level;
  did(session, 'fiefBuild');
  return true;
}

/**
 * Object keys are strings and have to become numbers again, or `includes(id)` in `CG_GARDEN_BUILD`
 * would not find a numeric id. For the hall's plot the list is empty.
 */
const kindsOf = (plot: number) => Object.keys(plot === GARDEN_MINE ? mines : plot === GARDEN_BUILD ? works : {}).map(Number);
const mostOfKind = (type: number) => (type in mines ? MINES_OF_A_KIND : 1);
const countOfKind = (session: Session, type: number) => session.state(Fief).buildings.filter(built => built.type === type).length;

const percent = (value: number) => `${value / 100}%`;

/** All that the fief does for the city, by attribute. */
function bonusesOf(session: Session): Map<number, number> {
  const { level, buildings } = session.state(Fief);
  // Starts from the hall's own bonuses and adds the workshops, summing where several raise the
  // same attribute. A `GARDEN_JUMU` of level 3 adds 600 to attribute 2 and 30 to attribute 17.
  const sums = new Map(hallBonuses(level));
  const add = (key: number, value: number) => sums.set(key, (sums.get(key) ?? 0) + value);
  for (const { type, level } of buildings) {
    if (!works[type]) continue;
    add(works[type].rate, RATE * level);
    if (works[type].flow) add(works[type].flow, FLOW * level);
  }
  return sums;
}

/** What all mines together bring in a day, by item. */
function outputOf(session: Session): Map<number, number> {
  const sums = new Map<number, number>();
  for (const { type, level } of session.state(Fief).buildings)
    if (mines[type]) sums.set(mines[type].item, (sums.get(mines[type].item) ?? 0) + mines[type].perDay * level);
  return sums;
}

export const improvements: Feature['improvements'] = session => (isOpen(session, FEATURE) ? [...bonusesOf(session)] : []);
export const dots: Feature['dots'] = {
  [FEATURE]: session => session.state(Fief).buildings.some(isFull) || hasOutpost(session),
};
export const deeds: Feature['deeds'] = { fiefBuild: ['在封地建造或升级{1}次', PANEL] };
export const path: Feature['path'] = [[24, 'fiefBuild', 1, '在封地建造第一座矿场']];

export const helps: Feature['helps'] = {
  8: () => [
    '封地分为府衙、矿场与工坊。府衙等级越高，可用的空地越多，建筑可升的等级也越高。',
    '矿场不停产出，至多储存半日的产量，请及时收取。',
    '工坊可提升主城各类物产的产速。每种工坊只能建造一座。',
    '升级建筑需要红泥，红泥可由远征获得。',
    '拆除建筑后空地可另作他用，已产出的物品会一并收取。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.watch(
      () => {
        if (!isOpen(session, FEATURE)) return [];
        // Due orders come in before they are counted, so that the values returned below already
        // include them.
        bringOrders(session);
        return [ordersOf(session), hasOutpost(session)];
      },
      () => tellFief(session),
    );
    // By itself the client counts only what grows each second.
    session.watch(
      () => session.state(Fief).buildings.flatMap(built => (speedOf(built) > 0 ? [] : Math.floor(storeOf(built)))),
      (now, before) => {
        // Only a rise is told here. Counts fall when output is taken, and the list changes its
        // length when something is built or torn down; the handlers for those tell the client
        // themselves.
        if (now.length === before.length && now.some((count, i) => count > before[i])) tellFief(session);
      },
    );
    if (isOpen(session, FEATURE)) tellFief(session);
  },

  CG_GARDEN_QUERY: tellFief,

  CG_GARDEN_BUILD_INFO(session, { type: plot }) {
    const list = kindsOf(plot).map(type => {
      const { attrs, bonuses } = stepOf(type, 1);
      const [bonus] = bonuses;
      const desc = bonus
        ? `${cityAttributes.find(([key]) => key === bonus.key)![1]}：+${percent(bonus.value)}`
        : `${itemRecord(mines[type].item).name}：${attrs[1].num}/天`;
      return {
        id: type,
        type: plot,
        name: nameOf(type),
        body: bodyOf({ type, level: 1 }),
        have: countOfKind(session, type),
        max: mostOfKind(type),
        desc,
        need: records(priceOf(type)),
      };
    });
    session.push('GC_GARDEN_BUILD_INFO', { type: plot, list });
  },

  CG_GARDEN_BUILD(session, { id, type: plot, index }) {
    const fief = session.state(Fief);
    // An index outside the list gives undefined, and comparing that with a number is false, so a
    // plot that does not exist is refused too.
    const isFree = levelsOf(plot)[index - 1] <= fief.level && !builtOn(session, plot, index);
    const mayBuild = isFree && kindsOf(plot).includes(id) && countOfKind(session, id) < mostOfKind(id);
    if (!mayBuild || !charge(session, priceOf(id))) return;
    fief.buildings.push({ plot, index, type: id, level: 1, store: 0, since: now() });
    did(session, 'fiefBuild');
    session.push('GC_GARDEN_BUILD', {});
    tellFief(session);
  },

  CG_GARDEN_BUILD_UP_INFO: (session, { type, index }) => tellBuilding(session, type, index),

  CG_GARDEN_LV_UP(session, { type, index }) {
    if (!raise(session, type, index)) return;
    session.push('GC_GARDEN_LV_UP', {});
    tellFief(session);
    tellBuilding(session, type, index);
  },

  CG_GARDEN_DEL_BULID(session, { type, index }) {
    const fief = session.state(Fief);
    const built = builtOn(session, type, index);
    if (!built) return;
    // Has to come before the removal, so that the whole pieces still reach the player. The
    // fraction left over goes with the building, and nothing of its price is paid back.
    collect(session, [built]);
    fief.buildings = fief.buildings.filter(each => each !== built);
    tellFief(session);
  },

  CG_GARDEN_GET_OUTPUT(session, { type, index }) {
    const built = builtOn(session, type, index);
    if (!built) return;
    if (!collect(session, [built])) announce(session, NOTHING_YET);
    tellFief(session);
    tellBuilding(session, type, index);
  },

  CG_GARDEN_GET_ALL_OUT(session) {
    if (!collect(session, session.state(Fief).buildings)) announce(session, NOTHING_YET);
    tellFief(session);
  },

  CG_GARDEN_GET_ALL_BUILD_ATTR(session) {
    const output = [...outputOf(session)].map(([item, perDay]) => ({
      key: ['每日产出{1}', itemRecord(item).name].join(SEPARATOR),
      val: String(perDay),
    }));
    const bonuses = [...bonusesOf(session)].map(([key, value]) => {
      const [, name, kind] = cityAttributes.find(([id]) => id === key)!;
      return { key: name, val: kind === 'rate' ? `+${percent(value)}` : `+${value}` };
    });
    session.push('GC_GARDEN_GET_ALL_BUILD_ATTR', { list: [...output, ...bonuses] });
  },

  CG_GARDEN_BUY_VIOLET_QUERY(session) {
    session.push('GC_GARDEN_BUY_VIOLET_QUERY', { need: Math.ceil(worth(ORDER)), item: itemRecord(ORDER) });
  },

  CG_GARDEN_BUY_VIOLET(session) {
    // Rounded up for each order before multiplying, to match the price that the query quotes: a
    // worth of 2.5 makes 3 each and 15 for five, not 13. The hall's limit is not applied to bought
    // orders.
    if (!charge(session, [[ITEM_ZUANSHI, Math.ceil(worth(ORDER)) * ORDERS_SOLD]])) return;
    give(session, [[ORDER, ORDERS_SOLD]]);
    tellFief(session);
  },
};

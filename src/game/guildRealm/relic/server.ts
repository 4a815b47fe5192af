import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { countOf, give, pay, records } from '../../../../server/bag';
import { type Battle, type Fight, fight, type Side } from '../../../../server/battle';
import { now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { rivals } from '../../../../server/ranking';
import { heroRecord, ownPower, ownStrength, Roster } from '../../../../server/roster';
import { bossSide, monsterSide, rivalSide } from '../../../../server/sides';
import { itemRecord } from '../../../../server/world/items';
import { shops } from '../../../../server/world/shops';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { begin } from '../../battle/server';
import { Guild } from '../../guild/members/server';
import { sidesOf, teamsOf } from '../../lineup/server';
import { gather, Phase, season } from '../server';
import { CellState } from './cells';
import { entered, isGuarded, LAST, turned, unbarred } from './layers';

const { ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_HUFU_COIN, ITEM_GOLD, ITEM_JINJIEGUO } = ItemDefine;
const { ITEM_DIAOXIANGZHILING: ORDER, ITEM_TILI } = ItemDefine;
const { STAMINA, LIT, EMPTY, ITEM, HEALING, MONSTERS, SHOP, STATUE, CHEST, STAIRS, ENERGY, INTRUDER, UNLOCKED } = CellState;

const REALM = 133;
const RELIC = 134;
const TEAM = CombatDefine.COMBAT_TYPE24;
const MOST_STAMINA = 60;
/** It grows by so much after so many seconds. */
const GROWTH = { by: 5, every: 60 };
const PICKED_UP = 10;
const FOR_STAMINA = 1;
const FOR_ORDERS = 2;
const prices = { [FOR_STAMINA]: 10, [FOR_ORDERS]: 25 };
/** What a fountain gives back to each hero, the fallen as well. */
const HEALS = 0.4;

const finds: Pieces = [
  [ITEM_GOLD, 4000],
  [ITEM_UNION_COIN, 40],
  [ITEM_JINJIEGUO, 50],
  [111, 20],
  [116, 20],
  [ORDER, 1],
  [ITEM_HUFU_COIN, 60],
  [113, 5],
  [ITEM_ZUANSHI, 20],
];

/** How far the player has come, and how his heroes fare. */
class Relic {
  static readonly kept = 'guildRelic';
  season = 0;
  /** How many he has begun: no two hold the same. */
  number = 0;
  layer = 1;
  /** By their places, from 0 on. */
  cells: number[] = [];
  /** His heroes by place; empty until he has chosen them. */
  team: number[] = [];
  /** What is left of each who was hurt, as a share of his life; and of the enemies, by cell. */
  life = new Map<number, number>();
  foes = new Map<number, number>();
  stamina = MOST_STAMINA;
  grewAt = 0;
  isCleared = false;

  enter(layer: number): void {
    this.layer = layer;
    this.cells = entered(layer);
    this.foes = new Map();
  }
}

/** In a new season the heroes have rested. What isn't cleared waits for them; else there is a new relic, and a new team. */
export function relicOf(session: Session): Relic {
  const relic = session.state(Relic);
  const { number } = season(session);
  if (relic.season !== number) {
    if (relic.season === 0 || relic.isCleared) {
      relic.number = relic.number + 1;
      relic.team = [];
      relic.isCleared = false;
      relic.enter(1);
    }
    relic.season = number;
    relic.life = new Map();
    relic.stamina = MOST_STAMINA;
    relic.grewAt = now();
  }
  const times = Math.floor((now() - relic.grewAt) / GROWTH.every);
  relic.grewAt += times * GROWTH.every;
  relic.stamina = Math.max(relic.stamina, Math.min(relic.stamina + times * GROWTH.by, MOST_STAMINA));
  return relic;
}

export const stateOf = (session: Session, id: number): number => relicOf(session).cells[id - 1] ?? EMPTY;

// What the client is told.

/** His heroes, with the life that is left to them. */
export function teamOf(session: Session) {
  const { team, life } = relicOf(session);
  return team.flatMap(index => {
    const hero = session.state(Roster).get(index);
    if (!hero) return [];
    const hpMax = ownStrength(session, hero).hp;
    return { ...heroRecord(session, hero), hpMax, hp: Math.ceil(hpMax * (life.get(index) ?? 1)) };
  });
}

export const isFallen = (session: Session): boolean => teamOf(session).every(({ hp }) => hp === 0);

const findAt = ({ number, layer }: Relic, place: number) => finds[(number + 3 * layer + place) % finds.length];

function cellRecords(session: Session) {
  const relic = relicOf(session);
  return relic.cells.map((status, place) => ({
    id: place + 1,
    status,
    icon: status === ITEM ? itemRecord(findAt(relic, place)[0]).icon : 0,
    isLock: Number(isGuarded(relic.cells, place)),
    showBody: status === MONSTERS ? foesOf(session, place + 1).fighters[0].body : '',
  }));
}

/** The cells as the client knows them. */
class Told {
  layer = 0;
  cells: string[] = [];
}

const WHOLE = 0;
const CHANGED = 2;

function tellCells(session: Session, flag: number, gridList: ReturnType<typeof cellRecords>): void {
  const { layer, stamina, grewAt } = relicOf(session);
  session.push('GC_UNION_TERR_RELIC_QUERY', {
    flag,
    layer,
    relicTiLi: stamina,
    relicTiLiMax: MOST_STAMINA,
    relicTiLiTime: stamina < MOST_STAMINA ? Math.max(grewAt + GROWTH.every - now(), 1) : 0,
    heroList: teamOf(session),
    gridList,
  });
}

/** What has changed since the client was told last; all of it on another layer. */
export function tell(session: Session, isAsked = false): void {
  const told = session.state(Told);
  const { layer } = relicOf(session);
  const cells = cellRecords(session);
  const changed = cells.filter((cell, place) => told.cells[place] !== JSON.stringify(cell));
  const isNew = told.layer !== layer;
  told.layer = layer;
  told.cells = cells.map(cell => JSON.stringify(cell));
  if (isAsked || isNew) tellCells(session, WHOLE, cells);
  // What a battle has changed is seen to change when the player is back.
  if (!isNew && (!isAsked || changed.length > 0)) tellCells(session, CHANGED, changed);
}

function tellRealm(session: Session): void {
  if (!session.state(Guild).id) return;
  const { stamina: relicTiLi, grewAt, isCleared } = relicOf(session);
  const { phase: isEnd, left } = season(session);
  const relicTiLiTime = relicTiLi < MOST_STAMINA ? Math.max(grewAt + GROWTH.every - now(), 1) : 0;
  const state = { relicTiLi, relicTiLiMax: MOST_STAMINA, relicTiLiTime, relicStatus: Number(isCleared) };
  session.push('GC_UNION_TERR_QUERY', { ...state, isEnd, leftTime: Math.max(left, 2) });
}

// Fighting.

/** Who stands in a cell, with the life that is left to them. */
export function foesOf(session: Session, id: number): Side {
  const { layer, foes } = relicOf(session);
  const level = session.state(Player).level * (0.3 + 0.1 * layer);
  const state = stateOf(session, id);
  const side = state === STATUE ? bossSide(level) : state === INTRUDER ? intruder(session, id) : monsterSide(level + (id % 4));
  const left = foes.get(id) ?? 1;
  return { ...side, fighters: side.fighters.map(foe => ({ ...foe, hpNow: Math.ceil(foe.hp * left) })) };
}

/** Somebody of another guild, who is weaker than the player. */
function intruder(session: Session, id: number): Side {
  const { posts } = session.state(Guild);
  const weaker = rivals().filter(({ power, number }) => power < 0.5 * ownPower(session) && !posts.has(number));
  return rivalSide(weaker[id] ?? rivals().at(-1)!);
}

const guards: readonly number[] = [MONSTERS, STATUE, INTRUDER];
export const rewardOf = (session: Session, id: number): Pieces => {
  const rank = guards.indexOf(stateOf(session, id)) + 1;
  const { layer } = relicOf(session);
  return [
    [ITEM_GOLD, 2000 * rank * layer],
    [ITEM_UNION_COIN, 20 * rank * layer],
    ...(rank === 2 ? ([[ITEM_ZUANSHI, 20 * layer]] as const) : []),
  ];
};

const deedOf: Record<number, string> = { [MONSTERS]: 'relicMonsters', [STATUE]: 'relicMonsters', [INTRUDER]: 'relicIntruders' };

/** They are beaten, by whomever: the cell is free, and the player has what they guarded. */
export function beaten(session: Session, id: number): Pieces {
  const relic = relicOf(session);
  const state = stateOf(session, id);
  if (!guards.includes(state)) return [];
  const reward = rewardOf(session, id);
  give(session, reward);
  gather(session, state === STATUE ? 15 : 4);
  did(session, deedOf[state]);
  relic.cells[id - 1] = EMPTY;
  if (state === STATUE) relic.cells = unbarred(relic.cells);
  return reward;
}

/** What is left of the enemies, as a share of their life. */
export function leftOf({ results, begin }: Battle): number {
  const sum = (numbers: number[]) => numbers.reduce((all, each) => all + each, 0);
  const isFoe = ({ pos = 0 }) => pos > 6;
  const most = begin.heros!.filter(isFoe).map(({ hpMax = 0 }) => hpMax);
  return sum(results.filter(isFoe).map(({ hp = 0 }) => hp)) / sum(most);
}

/** What has become of the enemies; and the reward, if they are beaten. */
export function strike(session: Session, id: number, battle: Battle): Pieces {
  if (battle.won) return beaten(session, id);
  relicOf(session).foes.set(id, leftOf(battle));
  return [];
}

/** The same, and what is left of the team. */
function settle(session: Session, id: number, battle: Battle): Pieces {
  const left = new Map(battle.left.map(({ id, hpNow = 0, hp }) => [id, hpNow / hp]));
  for (const { index, id, hp } of teamOf(session)) if (hp > 0) relicOf(session).life.set(index, left.get(id) ?? 0);
  return strike(session, id, battle);
}

/** Those of the team who are still alive. */
function ownSide(session: Session): Side {
  const { team, life } = relicOf(session);
  const [side] = sidesOf(session, TEAM);
  const index = new Map(team.map(index => [session.state(Roster).get(index)?.id, index]));
  const fighters = side.fighters.flatMap(fighter => {
    const left = life.get(index.get(fighter.id)!) ?? 1;
    return left > 0 ? { ...fighter, hpNow: Math.ceil(fighter.hp * left) } : [];
  });
  return { ...side, fighters };
}

const relicFight: Fight = {
  // The client decides which of these fights are watched.
  editor: () => ({ isQuick: -1 }),
  foes: (session, id) => (guards.includes(stateOf(session, Number(id))) ? [foesOf(session, Number(id))] : []),
  own: session => [ownSide(session)],
  saved(session) {
    const relic = relicOf(session);
    if (relic.team.length > 0) return;
    relic.team = teamsOf(session, TEAM)[0].filter(Boolean);
    tell(session, true);
  },
  ended: (session, [battle], id) => ({ items: records(settle(session, Number(id), battle)), panelIDs: [RELIC] }),
};
export const fights: Feature['fights'] = { [TEAM]: relicFight };

// Turning cells, by hand and by the explorer who goes on by himself.

/** What came of it: a line that tells, and what was found. */
interface Found {
  text: string;
  items?: Pieces;
  isOver?: boolean;
  isSoldOut?: boolean;
}

const line = (text: string, ...about: (string | number)[]) => [text, ...about].join(SEPARATOR);

function turn(session: Session, relic: Relic, place: number): Found {
  relic.stamina--;
  relic.cells = turned(relic.cells, relic.layer, place);
  did(session, 'relic');
  gather(session, 1);
  return { text: line('翻开了第{1}格', place + 1) };
}

function take(session: Session, relic: Relic, place: number, text: string, items: Pieces): Found {
  relic.cells[place] = EMPTY;
  give(session, items);
  return { text, items };
}

const chest = ({ layer }: Relic, times: number): Pieces => [
  [ITEM_GOLD, 5000 * layer * times],
  [ITEM_UNION_COIN, 40 * layer * times],
  [ITEM_JINJIEGUO, 50 * layer * times],
];
const layerReward = (layer: number): Pieces => [
  [ITEM_ZUANSHI, 50 * layer],
  [ITEM_UNION_COIN, 100 * layer],
  [123, layer],
];
const LAYER_ENERGY = 30;

/** What can just be taken, by what the cell holds. */
const takes: Record<number, (session: Session, relic: Relic, place: number) => Found> = {
  [STAMINA](session, relic, place) {
    relic.stamina += PICKED_UP;
    return take(session, relic, place, line('捡到行动力{1}点', PICKED_UP), []);
  },
  [ITEM]: (session, relic, place) => take(session, relic, place, '捡到了遗落的宝物', [findAt(relic, place)]),
  [HEALING](session, relic, place) {
    for (const [index, left] of relic.life) relic.life.set(index, Math.min(left + HEALS, 1));
    return take(session, relic, place, '饮下灵泉，武将恢复了生命', []);
  },
  [CHEST]: (session, relic, place) => take(session, relic, place, '打开了宝箱', chest(relic, 1)),
  [UNLOCKED](session, relic, place) {
    if (relic.layer === LAST) {
      relic.isCleared = true;
      gather(session, LAYER_ENERGY);
    }
    return take(session, relic, place, '打开了守卫的宝箱', chest(relic, 3));
  },
  [ENERGY](session, relic, place) {
    gather(session, 10);
    return take(session, relic, place, line('收集到宝藏能量{1}点', 10), []);
  },
  [STAIRS](session, relic) {
    const items = layerReward(relic.layer);
    relic.enter(relic.layer + 1);
    gather(session, LAYER_ENERGY);
    give(session, items);
    return { text: line('沿着阶梯来到第{1}层', relic.layer), items };
  },
};

/** What happens when the player taps those who stand there. */
export const encounters: Record<number, (session: Session, id: number) => void> = {
  [INTRUDER](session, id) {
    if (isFallen(session)) announce(session, '您的所有武将已全部阵亡，战斗无法开启');
    else begin(session, TEAM, String(id), true);
  },
};

const BOX = 1;

function turnByHand(session: Session, id: number): void {
  const relic = relicOf(session);
  const [state, { layer }] = [stateOf(session, id), relic];
  if (state === LIT && isGuarded(relic.cells, id - 1)) return;
  if (state === LIT && relic.stamina < 1) {
    offer(session, FOR_STAMINA);
    return;
  }
  if (encounters[state]) {
    encounters[state](session, id);
    return;
  }
  const { items = [] } = (state === LIT ? turn : takes[state])?.(session, relic, id - 1) ?? {};
  const isLast = state === UNLOCKED && layer === LAST;
  tell(session);
  if (state === STAIRS || isLast) {
    const reward = { energy: LAYER_ENERGY, relicStatus: Number(isLast), reward: records(items) };
    session.push('GC_UNION_TERR_RELIC_NEXT_LAYER_REWARD', reward);
  } else if (state === CHEST || state === UNLOCKED)
    session.push('GC_UNION_TERR_RELIC_REWARD_TIPS', { type: BOX, reward: records(items) });
}

/** The explorer fights without being watched. */
function fightAlone(session: Session, id: number): Found {
  const foes = foesOf(session, id);
  const own = ownSide(session);
  if (own.fighters.length === 0) return { text: '武将已全部阵亡，探索结束', isOver: true };
  const items = settle(session, id, fight(own, foes, now()));
  const name = foes.role.name ?? '';
  return items.length > 0 ? { text: line('击败了{1}', name), items } : { text: line('不敌{1}，探索结束', name), isOver: true };
}

/** One piece of all that he can afford. */
function shopAlone(session: Session, relic: Relic): Found {
  const goods = shops.get(10 + relic.layer)?.goods ?? [];
  const bought = goods.filter(({ currency, price }) => pay(session, [[currency, price]]));
  const items = bought.map(({ item, count }) => [item, count] as const);
  give(session, items);
  return { text: '逛过了遗迹商店', items, isSoldOut: true };
}

function turnAlone(session: Session, id: number, buysStamina: boolean, shopsAround: boolean): Found {
  const relic = relicOf(session);
  const state = stateOf(session, id);
  if (state === MONSTERS || state === STATUE) return fightAlone(session, id);
  if (state === SHOP && shopsAround) return shopAlone(session, relic);
  if (state !== LIT) return takes[state]?.(session, relic, id - 1) ?? { text: '这里什么也没有', isOver: true };
  if (relic.stamina < 1 && buysStamina && pay(session, [[ITEM_ZUANSHI, prices[FOR_STAMINA]]])) relic.stamina++;
  if (relic.stamina < 1) return { text: '行动力不足，探索结束', isOver: true };
  return turn(session, relic, id - 1);
}

// What is bought: stamina, and orders for statues.

const offer = (session: Session, type: 1 | 2) =>
  session.push('GC_UNION_TERR_BUY_TICKET_QUERY', {
    type,
    item: itemRecord(type === FOR_STAMINA ? ITEM_TILI : ORDER),
    price: prices[type],
  });
const isOnSale = (type: number): type is 1 | 2 => type in prices;

export const deeds: Feature['deeds'] = { relic: ['探索遗迹{1}格', REALM, 10] };
export const helps: Feature['helps'] = {
  46: () => [
    '翻开亮起的格子，逐格探索三层遗迹，每翻一格消耗1点行动力。',
    '怪物与守关雕像会封住四周的格子，击败它们方可继续。',
    '击败守关雕像可得钥匙，开启通往下一层的门与上锁的宝箱。',
    '武将的伤势会延续到下一场战斗，灵泉可以恢复生命。',
  ],
  51: () => ['遗迹中散落着宝箱，点击即可打开。', '上锁的宝箱须击败本层的守关雕像方能开启。'],
};

export const answers: Answers = {
  CG_UNION_TERR_QUERY: tellRealm,

  CG_UNION_TERR_RELIC_QUERY(session) {
    if (!session.state(Guild).id) return;
    if (season(session).phase === Phase.EXPLORATION) tell(session, true);
    else tellRealm(session);
  },

  CG_UNION_TERR_RELIC_TURN(session, { gridId }) {
    if (season(session).phase === Phase.EXPLORATION) turnByHand(session, gridId);
    else tellRealm(session);
  },

  CG_UNION_TERR_RELIC_TURN_AUTO(session, { gridId, buyTili, buyShop }) {
    if (season(session).phase !== Phase.EXPLORATION) {
      tellRealm(session);
      return;
    }
    const { text: desc, items = [], isOver, isSoldOut } = turnAlone(session, gridId, buyTili === 1, buyShop === 1);
    tell(session);
    const status = isOver ? 1 : isSoldOut ? 2 : 0;
    session.push('GC_UNION_TERR_RELIC_TURN_AUTO', { gridId, items: records(items), desc, status });
  },

  CG_UNION_TERR_BUY_TICKET_QUERY(session, { type }) {
    if (isOnSale(type)) offer(session, type);
  },

  CG_UNION_TERR_BUY_TICKET(session, { type, buyCnt }) {
    if (!isOnSale(type) || buyCnt < 1 || !pay(session, [[ITEM_ZUANSHI, prices[type] * buyCnt]])) return;
    if (type === FOR_ORDERS) {
      give(session, [[ORDER, buyCnt]]);
      session.push('GC_UNION_TERR_BUY_TICKET', { curSy: countOf(session, ORDER) });
      return;
    }
    relicOf(session).stamina += buyCnt;
    tell(session);
  },
};

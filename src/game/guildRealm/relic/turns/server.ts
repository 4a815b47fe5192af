/*
 * Carries out what happens to a single cell: turning it, taking what it holds, fighting its guard
 * or visiting its shop. Each step changes the relic, hands the pieces to the player and returns a
 * Found, which the caller turns into messages; nothing is pushed to the client from here. Turning
 * by hand uses turn and takes directly, while turnAlone chooses among all the steps by the cell's
 * state. Places count from 0, ids from 1.
 */
import type { Pieces, Session } from '../../../../../server';
import { give, pay } from '../../../../../server/bag';
import { fight } from '../../../../../server/battle';
import { now } from '../../../../../server/clock';
import { did } from '../../../../../server/deeds';
import { shops } from '../../../../../server/world/shops';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../../net/separators';
import { gather } from '../../server';
import { CellState } from '../cells';
import { foesOf, ownSide, settle } from '../fights/server';
import { LAST, turned } from '../layers';
import { findAt, type Relic, relicOf, stateOf } from '../progress/server';

// Turning cells, by hand and by the explorer who goes on by himself.

const { ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_GOLD, ITEM_JINJIEGUO } = ItemDefine;
const { STAMINA, LIT, EMPTY, ITEM, HEALING, MONSTERS, SHOP, STATUE, CHEST, STAIRS, ENERGY, UNLOCKED } = CellState;

const PICKED_UP = 10;
/**
 * These two numbers are also the type in the client's purchase messages, so changing them changes
 * what is understood there.
 */
export const FOR_STAMINA = 1;
export const FOR_ORDERS = 2;
export const prices = { [FOR_STAMINA]: 10, [FOR_ORDERS]: 25 };
/** What a fountain gives back to each hero, the fallen as well. */
const HEALS = 0.4;

/** What came of it: a line that tells, and what was found. */
interface Found {
  text: string;
  items?: Pieces;
  /**
   * Set when the explorer cannot go on; without it and isSoldOut he moves to another cell.
   */
  isOver?: boolean;
  isSoldOut?: boolean;
}

/**
 * Joins a text and its values with SEPARATOR; {1} in the text marks where the first value belongs.
 */
const line = (text: string, ...about: (string | number)[]) => [text, ...about].join(SEPARATOR);

/**
 * Takes the stamina without checking it, so callers have to make sure that at least 1 is left. The
 * cells are assigned anew from turned, so an array read earlier should not be relied on
 * afterwards.
 */
export function turn(session: Session, relic: Relic, place: number): Found {
  relic.stamina--;
  relic.cells = turned(relic.cells, relic.layer, place);
  did(session, 'relic');
  gather(session, 1);
  return { text: line('翻开了第{1}格', place + 1) };
}

function take(session: Session, relic: Relic, place: number, text: string, items: Pieces): Found {
  // Emptying the cell is what keeps a second tap from taking the same thing again.
  relic.cells[place] = EMPTY;
  give(session, items);
  return { text, items };
}

/**
 * On layer 2 a guard's chest, with times 3, holds 30000 gold, 240 coins and 300 of the third item.
 */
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
export const LAYER_ENERGY = 30;

/** What can just be taken, by what the cell holds. */
export const takes: Record<number, (session: Session, relic: Relic, place: number) => Found> = {
  [STAMINA](session, relic, place) {
    relic.stamina += PICKED_UP;
    return take(session, relic, place, line('捡到行动力{1}点', PICKED_UP), []);
  },
  // findAt is called before take empties the cell, as its result is one of the arguments.
  [ITEM]: (session, relic, place) => take(session, relic, place, '捡到了遗落的宝物', [findAt(relic, place)]),
  [HEALING](session, relic, place) {
    // Life is a share of the whole: 0.7 rises to 1, not 1.1, and a fallen hero at 0 gets 0.4. Only
    // heroes with an entry are touched.
    for (const [index, left] of relic.life) relic.life.set(index, Math.min(left + HEALS, 1));
    return take(session, relic, place, '饮下灵泉，武将恢复了生命', []);
  },
  [CHEST]: (session, relic, place) => take(session, relic, place, '打开了宝箱', chest(relic, 1)),
  [UNLOCKED](session, relic, place) {
    // Opening this chest on the last layer is what clears the relic; the lower ones give only
    // their contents.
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
    // Reckoned before entering, so leaving layer 1 pays 50 diamonds, while the text below already
    // names layer 2. This step does not go through take, which would empty a cell of the new
    // layer.
    const items = layerReward(relic.layer);
    relic.enter(relic.layer + 1);
    gather(session, LAYER_ENERGY);
    give(session, items);
    return { text: line('沿着阶梯来到第{1}层', relic.layer), items };
  },
};

/** The explorer fights without being watched. */
function fightAlone(session: Session, id: number): Found {
  const foes = foesOf(session, id);
  const own = ownSide(session);
  if (own.fighters.length === 0) return { text: '武将已全部阵亡，探索结束', isOver: true };
  const items = settle(session, id, fight(own, foes, now()));
  const name = foes.role.name ?? '';
  // An empty list from settle is read as a defeat, so a victory has to bring at least one piece.
  return items.length > 0 ? { text: line('击败了{1}', name), items } : { text: line('不敌{1}，探索结束', name), isOver: true };
}

/** One piece of all that he can afford. */
function shopAlone(session: Session, relic: Relic): Found {
  const goods = shops.get(10 + relic.layer)?.goods ?? [];
  // Paying happens inside the filter, one good after another. One that is too dear is skipped, and
  // a cheaper one after it can still be bought.
  const bought = goods.filter(({ currency, price }) => pay(session, [[currency, price]]));
  const items = bought.map(({ item, count }) => [item, count] as const);
  give(session, items);
  return { text: '逛过了遗迹商店', items, isSoldOut: true };
}

export function turnAlone(session: Session, id: number, buysStamina: boolean, shopsAround: boolean): Found {
  const relic = relicOf(session);
  const state = stateOf(session, id);
  if (state === MONSTERS || state === STATUE) return fightAlone(session, id);
  if (state === SHOP && shopsAround) return shopAlone(session, relic);
  // Also reached by a shop when shopping is switched off: it has no entry in takes, so the
  // exploring ends there.
  if (state !== LIT) return takes[state]?.(session, relic, id - 1) ?? { text: '这里什么也没有', isOver: true };
  // Buys a single point, and only when none is left. The order matters, since pay takes the
  // diamonds.
  if (relic.stamina < 1 && buysStamina && pay(session, [[ITEM_ZUANSHI, prices[FOR_STAMINA]]])) relic.stamina++;
  // Checked again, because buying may be switched off or the payment may fail.
  if (relic.stamina < 1) return { text: '行动力不足，探索结束', isOver: true };
  return turn(session, relic, id - 1);
}

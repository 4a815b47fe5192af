/*
 * Answers the client's requests about the guild realm's relic: telling its cells, turning them by
 * hand or automatically, fighting what stands there and buying stamina or orders. A request
 * changes the player's relic state, mostly through the turning code, and then tell compares the
 * cells with what was last sent and pushes the difference. Turning is open only in the exploration
 * phase; at other times the client gets the realm's state instead. Cell ids in requests count from
 * 1, while places in the cells array count from 0.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { countOf, give, pay, records } from '../../../../server/bag';
import type { Fight } from '../../../../server/battle';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { begin } from '../../battle/server';
import { Guild } from '../../guild/members/server';
import { teamsOf } from '../../lineup/server';
import { Phase, season } from '../server';
import { CellState } from './cells';
import { foesOf, guards, ownSide, settle, TEAM } from './fights/server';
import { isGuarded, LAST } from './layers';
import { findAt, isFallen, MOST_STAMINA, relicOf, stateOf, teamOf, untilGrowth } from './progress/server';
import { FOR_ORDERS, FOR_STAMINA, LAYER_ENERGY, prices, takes, turn, turnAlone } from './turns/server';

const { ITEM_ZUANSHI, ITEM_DIAOXIANGZHILING: ORDER, ITEM_TILI } = ItemDefine;
const { LIT, ITEM, MONSTERS, CHEST, STAIRS, ENERGY, INTRUDER, UNLOCKED } = CellState;

const REALM = 133;
const RELIC = 134;

// What the client is told.

function cellRecords(session: Session) {
  // These records are also what tell compares, so anything added here makes a cell count as
  // changed when it changes. The lock is reckoned anew on each call: beating a guard can alter the
  // records of its neighbours although their status stays the same.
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
  /**
   * Matches none of the layers 1 to 3, so the first telling counts as a new layer and sends
   * everything.
   */
  layer = 0;
  cells: string[] = [];
}

const WHOLE = 0;
const CHANGED = 2;

function tellCells(session: Session, flag: number, gridList: ReturnType<typeof cellRecords>): void {
  const relic = relicOf(session);
  const { layer, stamina } = relic;
  session.push('GC_UNION_TERR_RELIC_QUERY', {
    flag,
    layer,
    relicTiLi: stamina,
    relicTiLiMax: MOST_STAMINA,
    relicTiLiTime: untilGrowth(relic),
    heroList: teamOf(session),
    gridList,
  });
}

/** What has changed since the client was told last; all of it on another layer. */
function tell(session: Session, isAsked = false): void {
  // Kept per session and replaced on each call, so every telling is measured against the one
  // before it.
  const told = session.state(Told);
  const { layer } = relicOf(session);
  const cells = cellRecords(session);
  // Compared as text, because the records are built anew each time and would never be the same
  // objects.
  const changed = cells.filter((cell, place) => told.cells[place] !== JSON.stringify(cell));
  const isNew = told.layer !== layer;
  told.layer = layer;
  told.cells = cells.map(cell => JSON.stringify(cell));
  // On a new layer the whole grid goes out and the changes are not sent as well, since they would
  // be measured against the old layer.
  if (isAsked || isNew) tellCells(session, WHOLE, cells);
  // What a battle has changed is seen to change when the player is back.
  if (!isNew && (!isAsked || changed.length > 0)) tellCells(session, CHANGED, changed);
}

/**
 * Players without a guild are told nothing. The phase goes out as isEnd, and leftTime is kept at 2
 * or more, so a season with 0 left is told as 2.
 */
function tellRealm(session: Session): void {
  if (!session.state(Guild).id) return;
  const relic = relicOf(session);
  const { stamina: relicTiLi, isCleared } = relic;
  const { phase: isEnd, left } = season(session);
  const state = { relicTiLi, relicTiLiMax: MOST_STAMINA, relicTiLiTime: untilGrowth(relic), relicStatus: Number(isCleared) };
  session.push('GC_UNION_TERR_QUERY', { ...state, isEnd, leftTime: Math.max(left, 2) });
}

const relicFight: Fight = {
  // The client decides which of these fights are watched.
  editor: () => ({ isQuick: -1 }),
  // A cell that holds no guard gives an empty list, so there is nobody to fight there. The id
  // arrives as text and is the cell's id, counted from 1.
  foes: (session, id) => (guards.includes(stateOf(session, Number(id))) ? [foesOf(session, Number(id))] : []),
  own: session => [ownSide(session)],
  saved(session) {
    const relic = relicOf(session);
    // The team is chosen once: as long as the relic has one, later saves change nothing. That
    // keeps the heroes' wounds tied to the same team.
    if (relic.team.length > 0) return;
    // Empty places in the saved line-up are dropped.
    relic.team = teamsOf(session, TEAM)[0].filter(Boolean);
    tell(session, true);
  },
  // The same settle also ends the unwatched fights of the automatic explorer, so both ways of
  // fighting change the relic alike.
  ended: (session, [battle], id) => ({ items: records(settle(session, Number(id), battle)), panelIDs: [RELIC] }),
};
export const fights: Feature['fights'] = { [TEAM]: relicFight };

/** What happens when the player taps those who stand there. */
export const encounters: Record<number, (session: Session, id: number) => void> = {
  // The tap itself begins the fight, but only after checking that a hero is left to fight it.
  [INTRUDER](session, id) {
    if (isFallen(session)) announce(session, '您的所有武将已全部阵亡，战斗无法开启');
    else begin(session, TEAM, String(id), true);
  },
};

const BOX = 1;

function turnByHand(session: Session, id: number): void {
  const relic = relicOf(session);
  // Both are read before anything happens, because taking empties the cell and the stairs change
  // the layer. Read afterwards, the checks below would see the new state and send no reward.
  const [state, { layer }] = [stateOf(session, id), relic];
  // Checked before the stamina, so that no purchase is offered for a cell that could not be turned
  // anyway.
  if (state === LIT && isGuarded(relic.cells, id - 1)) return;
  if (state === LIT && relic.stamina < 1) {
    offer(session, FOR_STAMINA);
    return;
  }
  if (encounters[state]) {
    encounters[state](session, id);
    return;
  }
  // States without an entry in takes, such as EMPTY, give no text and no items; the client is
  // still told the cells.
  const { text = '', items = [] } = (state === LIT ? turn : takes[state])?.(session, relic, id - 1) ?? {};
  // Only the locked chest of the last layer ends the relic. On layers 1 and 2 the same chest is
  // told as an ordinary box.
  const isLast = state === UNLOCKED && layer === LAST;
  // The cells go out before the reward, so the client already has the new layer when the reward
  // for leaving the old one arrives.
  tell(session);
  if (state === STAIRS || isLast) {
    const reward = { energy: LAYER_ENERGY, relicStatus: Number(isLast), reward: records(items) };
    session.push('GC_UNION_TERR_RELIC_NEXT_LAYER_REWARD', reward);
  } else if (state === CHEST || state === UNLOCKED)
    session.push('GC_UNION_TERR_RELIC_REWARD_TIPS', { type: BOX, reward: records(items) });
  // Nothing else tells what these have been.
  else if (state === ENERGY) announce(session, text);
  else if (state === ITEM)
    for (const [item, count] of items) announce(session, ['捡到{1}×{2}', itemRecord(item).name, count].join(SEPARATOR));
}

// What is bought: stamina, and orders for statues.

const offer = (session: Session, type: 1 | 2) =>
  session.push('GC_UNION_TERR_BUY_TICKET_QUERY', {
    type,
    item: itemRecord(type === FOR_STAMINA ? ITEM_TILI : ORDER),
    price: prices[type],
  });
/**
 * Narrows the client's number to a key of prices, so only 1 and 2 get through.
 */
const isOnSale = (type: number): type is 1 | 2 => type in prices;

/**
 * The key relic is the name that turn reports for each cell turned.
 */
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
    // Being asked forces the whole grid even when nothing has changed.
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
    // The end of the exploring outranks the shop: 1 stops it, 2 says that the shop has been
    // visited, 0 is an ordinary step.
    const status = isOver ? 1 : isSoldOut ? 2 : 0;
    session.push('GC_UNION_TERR_RELIC_TURN_AUTO', { gridId, items: records(items), desc, status });
  },

  CG_UNION_TERR_BUY_TICKET_QUERY(session, { type }) {
    if (isOnSale(type)) offer(session, type);
  },

  CG_UNION_TERR_BUY_TICKET(session, { type, buyCnt }) {
    // Paying comes last in the condition, because it takes the diamonds: a wrong type or a count
    // below 1 has to be turned down before that. Three points of stamina cost 3 * 10 = 30.
    if (!isOnSale(type) || buyCnt < 1 || !pay(session, [[ITEM_ZUANSHI, prices[type] * buyCnt]])) return;
    if (type === FOR_ORDERS) {
      give(session, [[ORDER, buyCnt]]);
      session.push('GC_UNION_TERR_BUY_TICKET', { curSy: countOf(session, ORDER) });
      return;
    }
    relicOf(session).stamina += buyCnt;
    // No cell has changed here, but tell still sends a message with an empty list, and that
    // message carries the new stamina.
    tell(session);
  },
};

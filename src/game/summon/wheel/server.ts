/*
 * Answers the client for two draws: the wish wheels, whose boards of eight are filled from a
 * larger pool, and the event's wheel with its fixed list. A request is checked and paid for,
 * prizes are picked by weight and given, deeds and records are noted, and then the new state and
 * the result are pushed. Boards, win counts and records live in the session's Wishes. Boards are
 * read through boardOf, which replaces one whose time is over, so code that takes them straight
 * from the state may meet an old or a missing one.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { affords, charge, countOf, give, pay, records, tellLack } from '../../../../server/bag';
import { leftThisWeek, now } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { oneOf } from '../../../../server/random';
import { vipLevel } from '../../../../server/vip';
import { rival } from '../../../../server/world';
import { itemRecord, items } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../../net/separators';
import { PanelDefine } from '../../../ui/PanelDefine';
import { nameOf, oddsOf } from '../server';

const {
  ITEM_PATH_108: COIN,
  ITEM_PATH_120: PLAIN_COIN,
  ITEM_PATH_121: GOLD_COIN,
  ITEM_ZUANSHI: INGOT,
  ITEM_XINGYUNSHI: STONE,
} = ItemDefine;

/** How likely it is next to the others, and how often it can be won before the wheel changes; 0 for always. */
type Prize = readonly [item: number, count: number, chance: number, most: number];

interface WheelKind {
  coin: number;
  /** Of one wish and of ten. */
  costs: readonly [number, number];
  /** In ingots: of new prizes, and of a coin. */
  price: number;
  /**
   * The whole pool, of which a board shows eight. The chances are weights against whatever else is
   * on the board, so they need not add up to 100.
   */
  prizes: readonly Prize[];
}

/**
 * The keys are the types that the client sends. Boards and messages name a prize by its place in
 * these lists, so moving or removing one changes what a running board holds.
 */
const wheels: Record<number, WheelKind> = {
  1: {
    coin: PLAIN_COIN,
    costs: [1, 9],
    price: 20,
    prizes: [
      ...([
        [101, 20_000, 20, 0],
        [111, 50, 16, 0],
        [112, 50, 16, 0],
        [COIN, 60, 16, 0],
        [123, 1, 9, 0],
      ] as const),
      ...([
        [1003, 1, 12, 0],
        [126, 2, 12, 0],
        [1102, 20, 14, 0],
        [130, 5, 14, 0],
        [102, 100, 4, 3],
        [1005, 1, 1, 1],
      ] as const),
      ...([
        [205011, 10, 4, 3],
        [305008, 10, 4, 3],
        [405011, 10, 4, 3],
        [117, 50, 14, 0],
      ] as const),
    ],
  },
  2: {
    coin: GOLD_COIN,
    costs: [1, 9],
    price: 60,
    prizes: [
      ...([
        [101, 200_000, 20, 0],
        [113, 50, 16, 0],
        [COIN, 300, 16, 0],
        [123, 5, 12, 0],
        [122, 1, 4, 2],
      ] as const),
      ...([
        [1004, 2, 12, 0],
        [1105, 10, 12, 0],
        [128, 10, 12, 0],
        [102, 500, 4, 2],
        [1006, 1, 1, 1],
        [159, 1, 3, 1],
      ] as const),
      ...([
        [505027, 20, 3, 2],
        [605026, 20, 3, 2],
        [505026, 20, 3, 2],
      ] as const),
    ],
  },
};
/**
 * Must not exceed the shorter pool, which has 14 prizes: fill takes places out of the pool and
 * would run dry.
 */
const SLOTS = 8;
/**
 * In seconds, like now(): a board stands for ten minutes.
 */
const LASTS = 600;
const FREE_AFTER = 300;
/** The levels that the better wheel asks for: one of them will do. */
const BETTER_FROM = 50;
const BETTER_VIP = 3;
/**
 * Holds for the wishes and for the event's draws, each in a list of its own.
 */
const MOST_RECORDS = 20;

interface Board {
  /** Places of the prizes among those of the wheel, and how often they were won. */
  slots: number[];
  won: number[];
  /**
   * From this moment on, boardOf puts a new board in place of this one.
   */
  until: number;
  /**
   * The moment from which a change is free. It outlives the board, as the next one takes it over;
   * 0 means free at once.
   */
  freeAt: number;
}

/**
 * Starts without boards, which boardOf makes when they are first needed. The records of both wish
 * wheels share one list; those of the event have their own.
 */
class Wishes {
  static readonly kept = 'wishes';
  boards: Record<number, Board> = {};
  records: string[] = [];
  treasures: string[] = [];

  begin({ isNew }: Session): void {
    // Gives a player who is not new three earlier draws, taken from the event's list at places 1,
    // 5 and 2: 100 of item 111, 100 of item 112 and one of item 122.
    if (!isNew) this.treasures = [1, 5, 2].map(i => line('你', treasures[i][0], treasures[i][1]));
  }
}

/** The wheel before which the player stands, as far as the server knows. */
class Place {
  /**
   * Stays 0 until a board is told, which keeps the watch set up at login quiet.
   */
  kind = 0;
}

/**
 * Each pick is spliced out of the places left, so none stands on the board twice. Here all places
 * are equally likely; the chances count only in wish. The wins start at zero, so every limit
 * begins anew with a new board.
 */
function fill(kind: number, freeAt: number): Board {
  const all = wheels[kind].prizes.map((_, i) => i);
  const slots = Array.from({ length: SLOTS }, () => all.splice(Math.floor(Math.random() * all.length), 1)[0]);
  return { slots, won: slots.map(() => 0), until: now() + LASTS, freeAt };
}

/**
 * Renews on reading: a board that is missing or over is replaced and stored before it is returned,
 * and freeAt is carried over, so that waiting out a board does not shorten the wait for a free
 * change. The kind must be one that wheels has.
 */
function boardOf(session: Session, kind: number): Board {
  const { boards } = session.state(Wishes);
  if (!boards[kind] || boards[kind].until <= now()) boards[kind] = fill(kind, boards[kind]?.freeAt ?? 0);
  return boards[kind];
}

/**
 * Sends the whole board and notes its wheel as the one the player stands before, which the watch
 * from login then follows. Times go out as seconds left, not as moments, and the one for the free
 * change stops at 0.
 */
function tell(session: Session, kind: number): void {
  const { coin, costs, price, prizes } = wheels[kind];
  const { slots, won, until, freeAt } = boardOf(session, kind);
  session.state(Place).kind = kind;
  session.push('GC_ZHUANPAN_QUERY', {
    type: kind,
    refreshTime: until - now(),
    freeRefreshTime: Math.max(freeAt - now(), 0),
    item: itemRecord(coin),
    itemCnt: [...costs],
    zuanshiNeed: price,
    list: slots.map((slot, i) => {
      const [item, count, chance, maxCnt] = prizes[slot];
      // Ids count from 1 through the whole pool, not through the board: the prize at place 0 is
      // sent as 1. The reward message uses the same ids.
      return { id: slot + 1, item: itemRecord(item, count), chance, getCnt: won[i], maxCnt };
    }),
  });
}

/**
 * Also refuses any type but 1 and 2, so that callers can index wheels without looking again.
 */
const isAllowed = (session: Session, kind: number) =>
  kind === 1 || (kind === 2 && (session.state(Player).level >= BETTER_FROM || vipLevel(session) >= BETTER_VIP));

/** One wish. Nobody else is there to draw when all that is limited was won. */
function wish(board: Board, prizes: readonly Prize[]): Prize {
  // Places on the board, not in the pool. A prize with a limit of 3 drops out once it was won
  // three times, and the others share its weight. The pools hold five and seven limited prizes,
  // fewer than the eight places, so something is left to draw.
  const left = board.slots.map((_, i) => i).filter(i => !prizes[board.slots[i]][3] || board.won[i] < prizes[board.slots[i]][3]);
  const index = oneOf(left, i => prizes[board.slots[i]][2]);
  // Counted at once, so that a limit also holds among the wishes of one go of ten.
  board.won[index]++;
  return prizes[board.slots[index]];
}

/** Items and fragments of heroes, whose names are put together. */
const news = '<span color="#b8741a">{1}</span> 获得 <span color="#2f9160">{2}×{3}</span>';
const fragmentNews = '<span color="#b8741a">{1}</span> 获得 <span color="#2f9160">{2}碎片×{3}</span>';
/**
 * Joins a template and its values into one string. An item name in two parts is that of a
 * fragment, and only its second part is shown. The item must be known, or reading its name throws.
 */
const line = (name: string, item: number, count: number) => {
  const [whole, hero] = items.get(item)!.name.split(SEPARATOR);
  return [hero ? fragmentNews : news, name, hero ?? whole, count].join(SEPARATOR);
};

/** What others have won lately. */
const gossip = (kind: number) =>
  [3, 11, 27, 42, 63].map((number, i) => {
    // The place moves on by one every ten minutes, so asking again within that time brings the
    // same prizes. When the count of spans is a multiple of 15, the first wheel's number 42 lands
    // on place 12.
    const [item, count] = wheels[kind].prizes[(number + Math.floor(now() / LASTS)) % wheels[kind].prizes.length];
    return line(rival(number + i).name, item, count);
  });

/**
 * The latest batch goes on top, and whatever lies beyond 20 falls off the end. The result is a new
 * list, which the caller has to store.
 */
const keep = (list: string[], more: readonly string[]) => [...more, ...list].slice(0, MOST_RECORDS);

// The wheel of an event has the same prizes for all, and none runs out.

const TREASURE = 205_001;
/**
 * The weights add up to 100, so each reads as a percentage: item 101 comes in 24 of 100 draws. The
 * ids sent to the client are places in this list, counted from 1.
 */
const treasures: readonly Prize[] = [
  ...([
    [505027, 50, 1, 0],
    [111, 100, 20, 0],
    [122, 1, 5, 0],
    [101, 50_000, 24, 0],
  ] as const),
  ...([
    [1006, 1, 1, 0],
    [112, 100, 20, 0],
    [123, 2, 14, 0],
    [102, 88, 15, 0],
  ] as const),
];

/**
 * The mark for rare prizes goes by place, not by weight: it falls on the first and the fifth,
 * which are the two of weight 1. Moving prizes about therefore moves the mark.
 */
function tellTreasures(session: Session): void {
  session.push('GC_ABS_ACT_DRAWTREASURE_QUERY', {
    panelID: PanelDefine.PANEL_ID_205,
    leftTime: leftThisWeek(),
    itemDraw: itemRecord(STONE),
    list: treasures.map(([item, count], i) => ({
      id: i + 1,
      index: i + 1,
      isRare: Number(i % 4 === 0),
      item: itemRecord(item, count),
    })),
    myRecord: session.state(Wishes).treasures.map(record => ({ record })),
    drawList: [{ cnt: 1 }, { cnt: 10 }],
  });
}

export const events: Feature['events'] = {
  [TREASURE]: {
    group: 110,
    screen: PanelDefine.PANEL_ID_205,
    name: '夺宝转盘',
    left: leftThisWeek,
    // Shows while the player holds a stone and has not drawn today, so the first draw of the day
    // puts it out.
    red: session => done(session, 'treasure', 'today') === 0 && countOf(session, STONE) > 0,
    tell: tellTreasures,
  },
};

export const shortcuts: Feature['shortcuts'] = { 10: { name: '许愿轮', icon: 7, isLeft: true, place: 10 } };

/**
 * Makes the check for one wheel. It looks at that wheel's own deed, so a wish at one does not put
 * out the dot of the other.
 */
const canWish = (kind: number) => (session: Session) =>
  isAllowed(session, kind) && done(session, `wish${kind}`, 'today') === 0 && countOf(session, wheels[kind].coin) > 0;

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID302]: session => canWish(1)(session) || canWish(2)(session),
  [RoleSystemId.ROLE_SYSTEM_ID10001]: canWish(2),
  [RoleSystemId.ROLE_SYSTEM_ID10003]: canWish(1),
};

export const deeds: Feature['deeds'] = {
  wish: ['许愿{1}次', 10, 1],
  treasure: ['转动夺宝转盘{1}次', PanelDefine.PANEL_ID_205],
};
export const path: Feature['path'] = [[18, 'wish', 1, '在许愿轮前许一个愿']];

export const helps: Feature['helps'] = {
  // These words repeat the costs and the two spans and are not worked out from them, so both have
  // to be changed together.
  7: () => [
    '消耗许愿牌转动许愿轮，许愿十次只需九枚。',
    '奖池每十分钟自动更换，每五分钟可免费更换一次。',
    '稀有奖励次数有限，得尽后不再出现。',
  ],
  88: () => ['消耗幸运石转动宝轮，抽取一次一枚，十次十枚。', '活动于周日24点结束。'],
  // Rare here means limited: the list is read from the pool and follows its changes.
  75: () => [
    '奖池中的稀有奖励：',
    ...wheels[1].prizes.filter(([, , , most]) => most > 0).map(([item, count]) => `${nameOf(item)}×${count}`),
  ],
  76: () => [
    '奖池中的稀有奖励：',
    ...wheels[2].prizes.filter(([, , , most]) => most > 0).map(([item, count]) => `${nameOf(item)}×${count}`),
  ],
  89: () => oddsOf(treasures),
};

/**
 * The count comes from the client, and it chooses the price and how many prizes are drawn, so
 * other numbers must not get through.
 */
const isTimes = (cnt: number) => cnt === 1 || cnt === 10;

export const answers: Answers = {
  /** Who waits at the wheel sees the next prizes come: the client does not ask for them. */
  CG_ASK_LOGIN(session) {
    // Both objects are fetched once and held by the watch. New boards must be put into this same
    // record; a record put in its place would go unseen.
    const { boards } = session.state(Wishes);
    const place = session.state(Place);
    // The test for 0 comes first because there is no board of that number. Telling the board also
    // renews it, which makes the condition false again until the next one ends.
    session.watch(
      () => place.kind > 0 && boards[place.kind].until <= now(),
      isOver => isOver && tell(session, place.kind),
    );
  },

  CG_ZHUANPAN_QUERY(session, { type }) {
    if (isAllowed(session, type)) tell(session, type);
  },

  CG_ZHUANPAN_REFRESH(session, { type }) {
    if (!isAllowed(session, type)) return;
    const board = boardOf(session, type);
    const isFree = board.freeAt <= now();
    if (!isFree && !charge(session, [[INGOT, wheels[type].price]])) return;
    // A free change starts the next wait of 300 seconds, while a paid one leaves the running wait
    // as it is. Either way the new board gets its full time and fresh counts.
    session.state(Wishes).boards[type] = fill(type, isFree ? now() + FREE_AFTER : board.freeAt);
    tell(session, type);
  },

  CG_ZHUANPAN_GET_REWARD(session, { type, cnt }) {
    if (!isAllowed(session, type) || !isTimes(cnt)) return;
    const { coin, costs, prizes } = wheels[type];
    // One wish costs one coin, ten together cost nine.
    const cost: Pieces = [[coin, costs[cnt === 1 ? 0 : 1]]];
    if (!affords(session, cost)) {
      tellLack(session, coin);
      return;
    }
    pay(session, cost);
    // One board serves all the wishes of this request, and their wins add up on it.
    const board = boardOf(session, type);
    const won = Array.from({ length: cnt }, () => wish(board, prizes));
    give(
      session,
      won.map(([item, count]) => [item, count]),
    );
    did(session, 'wish', cnt);
    // The deed counted just before joins both wheels, for the task; this one is kept for each
    // wheel and decides about its dot.
    did(session, `wish${type}`, cnt);
    const state = session.state(Wishes);
    state.records = keep(
      state.records,
      won.map(([item, count]) => line('你', item, count)),
    );
    // The prizes may have changed since the client asked.
    tell(session, type);
    // The search works because wish hands back the very entry of the pool, not a copy. The ids
    // stand in the order of the wishes, with repeats.
    session.push('GC_ZHUANPAN_GET_REWARD', { type, list: won.map(prize => prizes.indexOf(prize) + 1) });
  },

  CG_ZHUANPAN_RECORD_QUERY(session, { type }) {
    // Asks only whether the wheel exists, so its news can also be read by those who may not turn
    // it.
    if (!wheels[type]) return;
    // At most five of the player's own, from either wheel, stand before the five of others.
    const all = [...session.state(Wishes).records.slice(0, 5), ...gossip(type)];
    session.push('GC_ZHUANPAN_RECORD_QUERY', { type, record: all.map(record => ({ record })) });
  },

  CG_BUY_ZHUANPAN_CNT(session, { type, cnt }) {
    // Only the first wheel's coin is sold here, and anything else is dropped without an answer.
    // Five coins cost 5 × 20 = 100 ingots.
    if (type !== 1 || cnt <= 0) return;
    if (!charge(session, [[INGOT, wheels[1].price * cnt]])) return;
    give(session, [[PLAIN_COIN, cnt]]);
    session.push('GC_BUY_ZHUANPAN_CNT', {});
  },

  CG_ABS_ACT_DRAWTREASURE_DRAW(session, { absActID, cnt }) {
    if (absActID !== TREASURE || !isTimes(cnt)) return;
    if (!charge(session, [[STONE, cnt]])) return;
    // Each draw stands alone, with no board and no limit, so the same prize can come several times
    // in ten.
    const won = Array.from({ length: cnt }, () => oneOf(treasures, ([, , chance]) => chance));
    const pieces = won.map(([item, count]) => [item, count] as const);
    give(session, pieces);
    did(session, 'treasure', cnt);
    const state = session.state(Wishes);
    state.treasures = keep(
      state.treasures,
      pieces.map(piece => line('你', ...piece)),
    );
    tellTreasures(session);
    // The records were sent just before, so they already hold this draw. getList names the prizes
    // by their places from 1, the ids of the query.
    session.push('GC_ABS_ACT_DRAWTREASURE_DRAW', {
      panelID: PanelDefine.PANEL_ID_205,
      list: records(pieces),
      getList: won.map(prize => treasures.indexOf(prize) + 1),
    });
  },

  CG_ABS_ACT_DRAWTREASURE_PREVIEW(session, { absActID }) {
    if (absActID !== TREASURE) return;
    const itemReward = records(treasures.map(([item, count]) => [item, count]));
    // The answer goes by another name than the request; the panel's id tells which screen it is
    // for.
    session.push('GC_ABS_ACT_SHENGONG_REWARD_PREVIEW', { panelID: PanelDefine.PANEL_ID_205, itemReward });
  },
};

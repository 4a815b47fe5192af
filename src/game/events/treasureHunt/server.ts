/*
 * Runs the treasure boards on the server. A table describes each board by its event number, and
 * the event list, the help texts and the answers are all derived from it. A draw checks the
 * request, takes the tokens, picks prizes, stores the lines about them, reports the cells and then
 * tells the whole board again. Telling a board also notes it as the last one opened, on which the
 * later question for news depends.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { charge, countOf, give, records } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { now } from '../../../../server/clock';
import { rival } from '../../../../server/world';
import { itemRecord, items } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { PanelDefine } from '../../../ui/PanelDefine';
import { oddsOf } from '../../summon/server';
import { draw, isWelcomed, type Prize, piecesOf, welcome } from '../draws/server';
import { FAIR } from '../numbers';

const { ITEM_DRAGON_BALL, ITEM_DRAGON_BALL2, ITEM_TREASYRE_POINTS } = ItemDefine;
const { PANEL_ID_113, PANEL_ID_278, PANEL_ID_306, PANEL_ID_307, PANEL_ID_308 } = PanelDefine;
/**
 * The positions matter: the client reads the first and third entries for its two common buttons,
 * and the red dot uses the third.
 */
const TIMES = [1, 5, 10];
/**
 * How many lines are kept for a player on one board.
 */
const MOST = 20;
/**
 * The highest chance that still counts as rare; it marks cells and does not change the draw.
 */
const RARE = 2;
/** The help text under which the client expects the odds of the smaller boards. */
const ODDS = 117;

interface Board {
  screen: number;
  name: string;
  token: number;
  /** Under which number the client expects what was won. */
  answer: number;
  /** In the order of the cells. */
  prizes: readonly Prize[];
  /** A name and what was won, {1} to {3}. */
  words: string;
  /** The same where shards of a hero were won: {2} is his name. */
  shardWords: string;
}

/**
 * Builds a smaller board; the three differ in screen, name and fragment. A prize is item, count
 * and chance. The fragment stands in two cells: 20 pieces at chance 2, marked rare, and 5 pieces
 * at chance 5, not marked. The chances add up to 133, so they cannot be read as percentages. There
 * must be 16 prizes, one for each cell of the scene.
 */
const small = (screen: number, name: string, fragment: number): Board => ({
  screen,
  name,
  token: ITEM_DRAGON_BALL2,
  answer: PANEL_ID_278,
  prizes: [
    [fragment, 20, RARE],
    [101, 30_000, 12],
    [111, 60, 12],
    [1003, 1, 10],
    [117, 30, 12],
    [123, 3, 5],
    [112, 60, 12],
    [102, 66, 8],
    [101, 80_000, 8],
    [122, 1, RARE],
    [113, 30, 10],
    [130, 10, 12],
    [80002, 1, 10],
    [fragment, 5, 5],
    [112, 120, 8],
    [1004, 1, 5],
  ],
  words: "<span style='color:#ffe27a'>{1}</span> 获得 <span style='color:#8fdc78'>{2}×{3}</span>",
  shardWords: "<span style='color:#ffe27a'>{1}</span> 获得 <span style='color:#8fdc78'>{2}碎片×{3}</span>",
});

/**
 * The keys are the event numbers that requests carry as absActID. An unknown number gives
 * undefined, which the answers to a draw and to the odds check first.
 */
const boards: Record<number, Board> = {
  113001: {
    screen: PANEL_ID_113,
    name: '龙珠寻宝',
    token: ITEM_DRAGON_BALL,
    answer: PANEL_ID_113,
    prizes: [
      [505027, 50, RARE],
      [101, 300_000, 12],
      [111, 500, 12],
      [122, 1, 6],
      [112, 500, 12],
      [1006, 1, RARE],
      [123, 10, 8],
      [102, 288, 10],
      [113, 200, 10],
      [605026, 50, RARE],
      [117, 300, 12],
      [130, 60, 12],
      [128, 6, 6],
      [1005, 1, 4],
      [111, 1000, 6],
      [112, 1000, 6],
    ],
    words: "<span style='color:*'>{1}</span> 获得 <span style='color:#ffb84f'>{2}×{3}</span>",
    shardWords: "<span style='color:*'>{1}</span> 获得 <span style='color:#ffb84f'>{2}碎片×{3}</span>",
  },
  306001: small(PANEL_ID_306, '沧海寻宝', 405011),
  307001: small(PANEL_ID_307, '大漠寻宝', 305008),
  308001: small(PANEL_ID_308, '花谷寻宝', 205011),
};

/** What the player has won, by event, and the board that he has opened last: he asks for the news without naming it. */
class Hunts {
  static readonly kept = 'treasureHunts';
  records: Record<number, string[]> = {};
  /**
   * Used when the news is asked for before any board has been told.
   */
  last = 113_001;
}

/**
 * Puts the template and its values into one text, joined by the separator, for the client to fill
 * in. An item name with a second part after the separator names a hero, and this selects the shard
 * wording; otherwise the second value is the plain item name.
 */
function line({ words, shardWords }: Board, player: string, [item, count]: Prize): string {
  const [name, hero] = items.get(item)!.name.split(SEPARATOR);
  return (hero ? [shardWords, player, hero, count] : [words, player, name, count]).join(SEPARATOR);
}

function tell(session: Session, id: number): void {
  const board = boards[id];
  const hunts = session.state(Hunts);
  // Has to be set here, since the question for the news carries no event number.
  hunts.last = id;
  welcome(session, id, [[board.token, 3]]);
  session.push('GC_ABS_ACT_DRAWTREASURE_QUERY', {
    panelID: board.screen,
    leftTime: runOf(session, id).left,
    itemDraw: itemRecord(board.token),
    list: board.prizes.map(([item, count, chance], i) => ({
      id: i + 1,
      index: i + 1,
      isRare: Number(chance <= RARE),
      item: itemRecord(item, count),
    })),
    myRecord: (hunts.records[id] ?? []).map(record => ({ record })),
    drawList: TIMES.map(cnt => ({ cnt })),
  });
}

export const events: Feature['events'] = Object.fromEntries(
  Object.entries(boards).map(([name, { screen, name: title, token }]) => {
    // Object.entries turns the keys into strings; the lookups and the session calls take the
    // number.
    const id = Number(name);
    return [
      id,
      {
        group: FAIR,
        screen,
        name: title,
        inTurn: true,
        // Lit until the player has been welcomed, and after that whenever the tokens suffice for
        // ten draws.
        red: session => !isWelcomed(session, id) || countOf(session, token) >= TIMES[2],
        tell: session => tell(session, id),
      },
    ];
  }),
);

export const helps: Feature['helps'] = {
  52: () => [
    '一、消耗龙珠，灵光便绕宝盘一周，得盘中宝物。',
    '二、每寻宝一次，另得寻宝图一张，可在职业置换中使用。',
    '三、活动开始后首次前来，赠龙珠三颗。',
  ],
  80: () => oddsOf(boards[113_001].prizes),
};

export const answers: Answers = {
  CG_ABS_ACT_DRAWTREASURE_DRAW(session, { absActID, cnt }) {
    const board = boards[absActID];
    // The count comes from the client, so one outside the list, such as 3, ends here before
    // anything is charged.
    if (!board || !stillRuns(session, absActID) || !TIMES.includes(cnt)) return;
    // Paid before the draw: if the charge fails, nothing is drawn, given or recorded.
    if (!charge(session, [[board.token, cnt]])) return;
    const won = draw(session, board.prizes, cnt);
    // The large board adds one point per draw, so five draws give five; the smaller boards use
    // another token and add none.
    if (board.token === ITEM_DRAGON_BALL) give(session, [[ITEM_TREASYRE_POINTS, cnt]]);
    const { records: own } = session.state(Hunts);
    // Newest first, cut at the limit: ten new lines before fifteen old ones make 25, of which the
    // last five drop out.
    own[absActID] = [...won.map(prize => line(board, '你', prize)), ...(own[absActID] ?? [])].slice(0, MOST);
    // The cells are found by identity, so draw has to return the very tuples of the board. That
    // keeps apart two prizes of the same item, such as 101 in cells 2 and 9 of a smaller board.
    // Numbers start at 1.
    session.push('GC_ABS_ACT_DRAWTREASURE_DRAW', {
      panelID: board.answer,
      list: records(piecesOf(won)),
      getList: won.map(prize => board.prizes.indexOf(prize) + 1),
    });
    // Comes after the draw's answer: by then the client's light is running, and it holds back the
    // records until the light stops.
    tell(session, absActID);
  },

  CG_ABS_ACT_DRAWTREASURE_DESC_QUERY(session) {
    const { last, records: own } = session.state(Hunts);
    const board = boards[last];
    const others = Array.from({ length: 8 }, (_, i) => {
      // The number stays the same for 300 units of the clock, so repeated questions get the same
      // news. The step of 11 gives eight different rivals and cells: 1000 leads to rival 41 and
      // prize index 8, then 1011 to rival 52 and index 3.
      const number = Math.floor(now() / 300) + 11 * i;
      return line(board, rival((number % 60) + 1).name, board.prizes[number % board.prizes.length]);
    });
    // Up to five of the player's own lines come first, then the eight of the rivals, 13 at most.
    session.push('GC_ABS_ACT_DRAWTREASURE_DESC_QUERY', {
      list: [...(own[last] ?? []).slice(0, 5), ...others].map(record => ({ record })),
    });
  },

  CG_ABS_ACT_DRAWTREASURE_DRAW_INFO(session, { absActID }) {
    const board = boards[absActID];
    if (!board) return;
    session.push('GC_HELP_MISC_QUERY', { id: ODDS, title: '概率', content: oddsOf(board.prizes).join('<br/>') });
  },
};

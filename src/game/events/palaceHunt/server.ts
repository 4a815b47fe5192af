/*
 * Runs the palace on the server: choosing a treasure, turning cards for lamps and going on to the
 * next floor. Its whole state is a set of counters kept with the player's run of the event, which
 * the handlers check before they change anything. A floor goes in a fixed order: a treasure is
 * set, cards are turned until it is found, and then going on clears the floor's counters and sends
 * the new state.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { charge, countOf, give, records } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { did } from '../../../../server/deeds';
import { oneOf } from '../../../../server/random';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { oddsOf } from '../../summon/server';
import { isWelcomed, type Prize, piecesOf, welcome } from '../draws/server';

const { PANEL_ID_201 } = PanelDefine;
const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SHENJIANGLING } = ItemDefine;
const LAMP = 363;
const ID = 201_001;
const CARDS = 35;
const FLOORS = 6;

/** On all cards but one. */
const prizes: readonly Prize[] = [
  [101, 20_000, 22],
  [111, 50, 18],
  [112, 50, 18],
  [117, 15, 14],
  [102, 20, 10],
  [130, 4, 8],
  [1002, 1, 7],
  [ITEM_ZHAOJINLIN, 1, 3],
];

/** What the player may hide on a floor, and from which floor on. */
const treasures: readonly (readonly [title: string, from: number, items: readonly Prize[]])[] = [
  [
    '初入神宫',
    1,
    [
      [ITEM_ZUANSHI, 288, 1],
      [ITEM_ZHAOJINLIN, 5, 1],
      [1004, 2, 1],
      [305008, 20, 1],
    ],
  ],
  [
    '渐入佳境',
    3,
    [
      [ITEM_SHENJIANGLING, 1, 1],
      [405011, 30, 1],
      [505026, 20, 1],
      [1005, 1, 1],
    ],
  ],
  [
    '深宫秘藏',
    5,
    [
      [505027, 50, 1],
      [605026, 50, 1],
      [1006, 1, 1],
      [159, 2, 1],
    ],
  ],
];
/**
 * The position here, plus 1, is what `big` stores, so a changed order would alter the treasures
 * already chosen. The first of the second group is at 4 and is stored as 5.
 */
const all = treasures.flatMap(([, from, items]) => items.map(prize => ({ from, prize })));

/** `floor` counts from 0, `big` is the number of the chosen treasure, `found` its card, and `card1` to `card35` the prizes. */
const countsOf = (session: Session) => runOf(session, ID).counts;

/**
 * Works because a turned card holds the number of its prize from 1 on, while an unturned one has
 * no counter.
 */
const turned = (session: Session) =>
  Array.from({ length: CARDS }, (_, i) => i + 1).filter(card => countsOf(session)[`card${card}`]);

function prizeOn(session: Session, card: number): Prize {
  const counts = countsOf(session);
  // The card of the treasure has an ordinary prize stored as well, so `found` must be looked at
  // first.
  return counts.found === card ? all[counts.big - 1].prize : prizes[counts[`card${card}`] - 1];
}

function tell(session: Session): void {
  welcome(session, ID, [[LAMP, 10]]);
  // A fresh run has no counters yet and reads as the first floor, with nothing chosen or found.
  const { floor = 0, big = 0, found = 0 } = countsOf(session);
  session.push('GC_ABS_ACT_SHENGONG_QUERY', {
    panelID: PANEL_ID_201,
    leftTime: runOf(session, ID).left,
    curLv: floor + 1,
    maxLv: FLOORS,
    itemFanpai: itemRecord(LAMP, countOf(session, LAMP)),
    itemBig: big ? records(piecesOf([all[big - 1].prize])) : [],
    itemList: turned(session).map(index => ({ index, item: records(piecesOf([prizeOn(session, index)])) })),
    bigIndex: found,
  });
}

/** One card costs one lamp. The treasure may be under any of those that are left. */
function turn(session: Session, index: number): void {
  const counts = countsOf(session);
  const left = CARDS - turned(session).length;
  // Charging comes last, so a turn refused for another reason costs no lamp.
  if (!counts.big || index < 1 || index > CARDS || counts[`card${index}`] || !charge(session, [[LAMP, 1]])) return;
  // The place is not fixed beforehand, yet each card in turn is equally likely: 1/35 for the
  // first, 34/35 * 1/34 = 1/35 for the second. With one card left the chance is 1, so the treasure
  // cannot be missed.
  const isBig = !counts.found && Math.random() < 1 / left;
  if (isBig) counts.found = index;
  // Drawn for the treasure's card too, as this counter is what marks it as turned. The 1 added
  // keeps the first prize from being stored as 0, which would read as unturned.
  counts[`card${index}`] = prizes.indexOf(oneOf(prizes, ([, , chance]) => chance)) + 1;
  // Needs both counters above to be set already.
  const [item, count] = prizeOn(session, index);
  give(session, [[item, count]]);
  did(session, 'tryLuck');
  session.push('GC_ABS_ACT_SHENGONG_FANPAI', {
    panelID: PANEL_ID_201,
    gridIndex: index,
    item: itemRecord(item, count),
    isBig: Number(isBig),
    fanpaiItemLeftCnt: countOf(session, LAMP),
  });
}

export const events: Feature['events'] = {
  [ID]: {
    group: PANEL_ID_201,
    screen: PANEL_ID_201,
    name: '神宫寻宝',
    inTurn: true,
    red: session => !isWelcomed(session, ID) || countOf(session, LAMP) >= 5,
    tell,
    take(session, index) {
      turn(session, index);
      return null;
    },
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_201]: { name: '神宫寻宝', icon: 22, isLeft: true, place: 14, level: 15 },
};

export const helps: Feature['helps'] = {
  // The weights of the ordinary prizes add up to 100, so each can be read as a percentage.
  86: () => ['翻开一张牌消耗神宫灯一盏。', '除通关奖励外，牌下各种奖励的概率：', ...oddsOf(prizes)],
  87: () => [
    '一、先为本层选定一件通关奖励，它便藏在三十五张牌之中。',
    '二、逐一翻牌，翻到通关奖励，即现通往下一层的门。',
    '三、层数越高，可选的通关奖励越珍贵。',
    '四、活动开始后首次前来，赠神宫灯十盏。',
  ],
};

export const answers: Answers = {
  CG_ABS_ACT_SHENGONG_GONEXT(session, { absActID }) {
    const counts = countsOf(session);
    // As `floor` counts from 0, the last of the 6 floors is 5, and 5 + 1 >= 6 stops there.
    if (absActID !== ID || !stillRuns(session, ID) || !counts.found || (counts.floor ?? 0) + 1 >= FLOORS) return;
    counts.floor = (counts.floor ?? 0) + 1;
    counts.big = counts.found = 0;
    // The list of turned cards is complete before the first counter is deleted.
    for (const card of turned(session)) delete counts[`card${card}`];
    tell(session);
  },

  // Sends the groups of later floors as well, each item with the floor it needs, so that the
  // client can show them grey.
  CG_ABS_ACT_SHENGONG_QUERY_REWARD_BIG(session, { absActID }) {
    if (absActID !== ID) return;
    session.push('GC_ABS_ACT_SHENGONG_QUERY_REWARD_BIG', {
      list: treasures.map(([desc, needLv, items]) => ({
        desc,
        items: items.map(([item, count]) => ({ needLv, item: itemRecord(item, count) })),
      })),
      nowLv: (countsOf(session).floor ?? 0) + 1,
    });
  },

  CG_ABS_ACT_SHENGONG_SET_REWARD_BIG(session, { absActID, itemID }) {
    const counts = countsOf(session);
    // An item of a later floor counts as not found, so the client's grey cells are not relied on.
    const index = all.findIndex(({ from, prize: [item] }) => item === itemID && from <= (counts.floor ?? 0) + 1);
    // Until the treasure is found the choice may be changed, even with cards already turned.
    if (absActID !== ID || !stillRuns(session, ID) || counts.found || index < 0) return;
    counts.big = index + 1;
    session.push('GC_ABS_ACT_SHENGONG_SET_REWARD_BIG', { itemBig: records(piecesOf([all[index].prize]))[0] });
  },

  CG_ABS_ACT_SHENGONG_REWARD_PREVIEW(session, { absActID }) {
    if (absActID !== ID) return;
    // Lists the treasures of all floors, whichever the player is on, followed by the ordinary
    // prizes.
    session.push('GC_ABS_ACT_SHENGONG_REWARD_PREVIEW', {
      panelID: PANEL_ID_201,
      itemReward: records(piecesOf([...all.map(({ prize }) => prize), ...prizes])),
    });
  },
};

/*
 * Runs the fireworks event on the server. A request to make some is checked, charged in powder,
 * added to the score of this run and rewarded at once. `tell` then sends the new state, from which
 * the panel works out what has risen. Prizes for reaching a tier are claimed separately, through
 * `take`.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { charge, countOf, give } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { did } from '../../../../server/deeds';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { isWelcomed, welcome } from '../draws/server';
import { ownPages } from '../numbers';
import { scoreState, scoresOf, takeScore } from '../scores/server';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SHENJIANGLING, ITEM_GOLD, ITEM_YINGHUN } = ItemDefine;
const POWDER = 361;
const ID = 8081_001;
/** What each firework brings at once. */
const GIFT = [ITEM_GOLD, 3000] as const;

/**
 * In rising order, as the client's animations also run from the smallest tier to the largest.
 */
const tiers: readonly (readonly [need: number, prize: Pieces])[] = [
  [20, [[ITEM_ZUANSHI, 60]]],
  [
    60,
    [
      [ITEM_ZHAOJINLIN, 2],
      [ITEM_YINGHUN, 200],
    ],
  ],
  [
    100,
    [
      [ITEM_ZUANSHI, 200],
      [1003, 2],
    ],
  ],
  [
    200,
    [
      [ITEM_ZHAOJINLIN, 5],
      [ITEM_YINGHUN, 800],
    ],
  ],
  [
    400,
    [
      [ITEM_SHENJIANGLING, 1],
      [ITEM_ZUANSHI, 500],
    ],
  ],
  [
    600,
    [
      [505027, 50],
      [ITEM_SHENJIANGLING, 2],
    ],
  ],
];

function tell(session: Session): void {
  // The twenty powder that the help text promises for the first visit.
  welcome(session, ID, [[POWDER, 20]]);
  session.push('GC_ABS_ACT_CAKE_QUERY', {
    panelID: ownPages.fireworks,
    absActScores: scoresOf(session, ID, tiers),
    itemDel: itemRecord(POWDER),
    itemAdd: itemRecord(...GIFT),
    leftTime: runOf(session, ID).left,
  });
}

export const events: Feature['events'] = {
  [ID]: {
    group: PanelDefine.PANEL_ID_3760,
    screen: ownPages.fireworks,
    name: '烟火大会',
    inTurn: true,
    // Marks the event for a first visit not yet made, for powder enough to make ten at once, or
    // for a tier in state 1.
    red: session => !isWelcomed(session, ID) || countOf(session, POWDER) >= 10 || scoreState(session, ID, tiers).includes(1),
    tell,
    take: (session, tier) => takeScore(session, ID, tiers, tier),
  },
};

/**
 * The panel asks for these by number: 96 from its help button, 97 from `txtDesc`.
 */
export const helps: Feature['helps'] = {
  96: () => [
    '消耗烟火药燃放烟火，每次另得银两。',
    '燃放次数达标，点击空中的烟火即可领奖。',
    '活动开始后首次前来，赠烟火药二十份。',
  ],
  97: () => ['火树银花合，星桥铁锁开。', '今夜满城同贺，请主公点燃第一枚烟火。'],
};

export const answers: Answers = {
  CG_ABS_ACT_COMPOUND_CAKE(session, { absActID, cnt }) {
    // Only the counts of the two buttons pass, so zero or a negative count never reaches `charge`.
    if (absActID !== ID || !stillRuns(session, ID) || ![1, 10].includes(cnt)) return;
    // Has to succeed before anything is counted or given.
    if (!charge(session, [[POWDER, cnt]])) return;
    const { counts } = runOf(session, ID);
    counts.score = (counts.score ?? 0) + cnt;
    did(session, 'tryLuck', cnt);
    // Ten bring 30000. The panel works out the same sum from `itemAdd` and the rise in score, so
    // both have to use `GIFT`.
    give(session, [[GIFT[0], GIFT[1] * cnt]]);
    tell(session);
  },
};

/*
 * Runs the flower event on the server: takes flowers, raises the score, draws the return gifts and
 * opens the boxes. A gift request passes its checks, is charged, counted and drawn, and ends in
 * tell, which sends the page its whole state anew. The score lives in the counts of the event's
 * run and adds up flowers, not requests.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { charge, countOf, records } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { leftThisWeek } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { oddsOf } from '../../summon/server';
import { draw, isWelcomed, news, note, type Prize, piecesOf, welcome } from '../draws/server';
import { ownPages } from '../numbers';
import { scoreState, scoresOf, type Tiers, takeScore } from '../scores/server';

const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SHENJIANGLING } = ItemDefine;
const FLOWER = 362;
const ID = 8082_001;
const WHAT = '赠花获得';

const prizes: readonly Prize[] = [
  [101, 5000, 24],
  [111, 15, 20],
  [112, 15, 20],
  [102, 5, 14],
  [117, 5, 10],
  [130, 1, 8],
  [1002, 1, 6],
  [102, 88, 1],
  [123, 1, 2],
];
/**
 * Each entry is a needed score and its reward. Needs must rise, because the page's bar looks for
 * the first one not yet passed, and the page has room for four.
 */
const boxes: Tiers = [
  [10, [[ITEM_ZUANSHI, 50]]],
  [50, [[ITEM_ZHAOJINLIN, 2]]],
  [150, [[ITEM_ZUANSHI, 388]]],
  [
    300,
    [
      [ITEM_SHENJIANGLING, 1],
      [204018, 30],
    ],
  ],
];

function tell(session: Session): void {
  // Comes before the push, so that the first message is built with the welcome gift already given.
  welcome(session, ID, [[FLOWER, 10]]);
  session.push('GC_ABS_ACT_ITEM_GIVE_QUERY', {
    panelID: ownPages.flowers,
    absActScore: scoresOf(session, ID, boxes),
    itemDel: itemRecord(FLOWER),
    randomList: records(piecesOf(prizes)),
    leftTime: runOf(session, ID).left,
    record: news(session, ID, WHAT, prizes),
  });
}

export const events: Feature['events'] = {
  [ID]: {
    group: PanelDefine.PANEL_ID_3760,
    screen: ownPages.flowers,
    name: '花赠佳人',
    level: 15,
    // As long as the ranking of those who give most.
    left: leftThisWeek,
    // The mark shows while the welcome gift waits, while ten flowers are held, or while a box is
    // ready to open.
    red: session => !isWelcomed(session, ID) || countOf(session, FLOWER) >= 10 || scoreState(session, ID, boxes).includes(1),
    tell,
    take: (session, box) => takeScore(session, ID, boxes, box),
  },
};

/**
 * The odds come from the same prizes that the draw uses, so text and draw cannot drift apart.
 */
export const helps: Feature['helps'] = {
  82: () => [
    '一、每赠鲜花一朵，得一份回礼，好感加一。',
    '二、好感达标，可开启锦盒。',
    '三、活动开始后首次前来，赠鲜花十朵。',
    '回礼的概率：',
    ...oddsOf(prizes),
  ],
};

export const answers: Answers = {
  CG_ABS_ACT_ITEM_GIVE_DO(session, { absActId, cnt }) {
    if (absActId !== ID || !stillRuns(session, ID) || ![1, 10].includes(cnt)) return;
    // Without enough flowers it ends here, before the score or the records change.
    if (!charge(session, [[FLOWER, cnt]])) return;
    const { counts } = runOf(session, ID);
    // The first gift finds no score and starts from 0. With 45 given, ten more make 55 and reach
    // the box at 50.
    counts.score = (counts.score ?? 0) + cnt;
    did(session, 'presentFlower', cnt);
    note(session, ID, WHAT, draw(session, prizes, cnt));
    // Last, so that the message holds the new score and the new records.
    tell(session);
  },
};

/*
 * Runs the daily board of payments for one player among made-up rivals. Each request goes through
 * current, which pays for a past day if needed and then refreshes today's sum. placesOf builds the
 * ranking on that, and the board and ranking messages are both cut from its result. A watch set at
 * login sends the ranking again when the day or the sum changes.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { runOf } from '../../../../server/calendar';
import { today } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import { PanelDefine } from '../../../ui/PanelDefine';
import { boardRecords, type CrossBoard, payBoard, placePrize } from '../crown/server';
import { leftOfWeek } from '../sevenDays/server';

const { PANEL_ID_3040, PANEL_ID_3068 } = PanelDefine;
const ID = 3040_001;
const FROM_LEVEL = 10;
/** Messages count money in tenths. */
const TENTHS = 10;

/**
 * State of one player. sum is a copy of what was last counted, and it is this copy that tells what
 * he had paid once the day has passed.
 */
class TopUps {
  static readonly kept = 'topUpBoard';
  day = today();
  /** What he has paid on this day. */
  sum = 0;
  isAnonymous = false;
}

const board: CrossBoard = {
  board: {
    // 648 paid counts as 6480. The first rival stands at 600 * 10 = 6000, the second at floor(600
    // / 2 ** 1.2) * 10 = 2610, so such a payer leads.
    own: session => session.state(TopUps).sum * TENTHS,
    other: ({ number }) => Math.floor(600 / number ** 1.2) * TENTHS,
  },
  words: '',
  tiers: [
    [1, placePrize(1500, 10, 1500), 3280],
    [2, placePrize(1000, 7, 1000), 1980],
    [3, placePrize(600, 5, 800), 980],
    [10, placePrize(300, 3, 500), 300],
    [20, placePrize(150, 1, 300), 180],
  ],
};

/** At midnight the places of the day are paid. */
function current(session: Session): TopUps {
  const topUps = session.state(TopUps);
  if (topUps.day !== today()) {
    // Must come before sum is counted anew: the board reads its own value from sum, which still
    // holds the earlier day. A sum of 0 brings no mail.
    if (topUps.sum > 0) payBoard(session, '每日充值榜', board, '昨日充值榜，主公名列第{1}，特奉上厚礼。');
    // Marks the day as settled, paid or not, so that further calls on the same day pay nothing.
    topUps.day = today();
  }
  // While the event is not running the sum stays 0, so payments made then bring no place and no
  // mail later.
  topUps.sum = runOf(session, ID).isOn ? done(session, 'charge', 'today') : 0;
  return topUps;
}

/** Some of the others hide their names, too. */
function placesOf(session: Session) {
  // Called first, because boardRecords reads the sum that it refreshes.
  const { isAnonymous } = current(session);
  const { top, myData, rewards } = boardRecords(session, board);
  // The player's own place carries his own choice. Of the others, places such as 2, 7 and 12 are
  // hidden, where the rank leaves 2 when divided by 5.
  const list = top.map(place => ({
    ...place,
    isAnonymous: Number(place.rank === myData.rank ? isAnonymous : place.rank % 5 === 2),
  }));
  return { list, myData: { ...myData, isAnonymous: Number(isAnonymous) }, rewards };
}

function tellRanking(session: Session): void {
  const { list, myData } = placesOf(session);
  session.push('GC_DAILY_TOPUP_BOARD_RANK_QUERY', {
    panelID: PANEL_ID_3040,
    list,
    myData,
    desc: '虚位以待：{1}满{2}可上榜',
    descArg: '今日充值',
  });
}

export const events: Feature['events'] = {
  [ID]: {
    group: PANEL_ID_3040,
    screen: PANEL_ID_3040,
    name: '每日充值榜',
    level: FROM_LEVEL,
    left: leftOfWeek,
    tell(session) {
      // The prizes name their threshold value, while the message calls it needValue; it is renamed
      // on the way out and the rest of the tier stays.
      const { list, myData, rewards } = placesOf(session);
      session.push('GC_DAILY_TOPUP_BOARD_QUERY', {
        panelID: PANEL_ID_3040,
        top3: list.slice(0, 3),
        reward: rewards.map(({ value, ...tier }) => ({ ...tier, needValue: value })),
        myRank: myData.rank,
        leftTime: leftOfWeek(session),
        // Where the pack is sold that the list recommends.
        panelID2: PANEL_ID_3068,
      });
    },
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_3040]: { name: '充值榜', icon: 44, isLeft: true, place: 14, level: FROM_LEVEL, left: leftOfWeek },
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Settles a day that passed while the player was away.
    current(session);
    // The two values are compared later. At midnight the push itself runs through current, so the
    // prize is paid even if nobody asks for the board.
    session.watch(
      () => [today(), done(session, 'charge', 'today')],
      // For who has the ranking open.
      () => tellRanking(session),
    );
  },

  CG_DAILY_TOPUP_BOARD_RANK_QUERY: tellRanking,

  CG_DAILY_TOPUP_BOARD_ANONYMOUS(session, { isAnonymous }) {
    session.state(TopUps).isAnonymous = isAnonymous === 1;
    // The answer carries the new choice back, and the client sets its tick by it.
    tellRanking(session);
  },
};

/*
 * Keeps each player's progress with the gifts for following, for days in the web page and for a
 * purchase there, and answers the panels. Logins on the web host fill the days, stateOf turns them
 * into a status for each gift, and tellMove sends the whole list. A claim ends in tellMove too, so
 * the panel always gets the state after it.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { today } from '../../../../server/clock';
import { done } from '../../../../server/deeds';
import { inApps, isIn } from '../../../../server/host';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { send } from '../../mail/server';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_SPEEDCARD } = ItemDefine;
const { PANEL_ID_260, PANEL_ID_261, PANEL_ID_8100 } = PanelDefine;
const FOLLOWED = 1;
const TAKEN = 2;

const forFollowing: Pieces = [
  [ITEM_ZUANSHI, 100],
  [ITEM_SPEEDCARD, 5],
];

const forCharging: Pieces = [
  [ITEM_ZUANSHI, 300],
  [ITEM_ZHAOJINLIN, 5],
];

/** For the first days in the web page. */
const forMoving: readonly Pieces[] = [
  [
    [ITEM_ZUANSHI, 100],
    [ITEM_GOLD, 10_000],
  ],
  [
    [ITEM_ZUANSHI, 150],
    [ITEM_JINJIEGUO, 100],
  ],
  [
    [ITEM_ZUANSHI, 200],
    [ITEM_ZHAOJINLIN, 3],
  ],
];

class Welfare {
  static readonly kept = 'channelWelfare';
  hasFollowed = false;
  /** The days on which he has come in the web page. */
  days: number[] = [];
  /**
   * Numbers of the gifts, counted from 1, not dates.
   */
  taken: number[] = [];
  hasCharged = false;
}

/**
 * 2 is taken, 1 is ready, 0 is still to come. Days need not follow one another, only their count
 * matters: with two days and taken [1], the gifts stand at 2, 1, 0.
 */
function stateOf(session: Session, day: number): number {
  const { days, taken } = session.state(Welfare);
  if (taken.includes(day)) return TAKEN;
  return Number(days.length >= day);
}

function tellMove(session: Session): void {
  session.push('GC_ABS_TRANSFER_QUERY', {
    list: forMoving.map((pieces, i) => ({ status: stateOf(session, i + 1), items: records(pieces) })),
    charge: records(forCharging),
    weixin: '王城官方',
  });
}

export const events: Feature['events'] = {
  [PANEL_ID_261]: {
    group: PANEL_ID_260,
    screen: PANEL_ID_261,
    name: '关注有礼',
    left: inApps('wx'),
    red: session => !session.state(Welfare).hasFollowed,
    tell: session =>
      session.push('GC_ZV_GONGZHONGHAO_QUERY', {
        items: records(forFollowing),
        status: session.state(Welfare).hasFollowed ? TAKEN : FOLLOWED,
      }),
    // Hands out the pieces once: the flag is set before they are returned, and later calls get
    // null.
    take(session) {
      const welfare = session.state(Welfare);
      if (welfare.hasFollowed) return null;
      welfare.hasFollowed = true;
      return forFollowing;
    },
  },
  [PANEL_ID_8100]: {
    group: PANEL_ID_8100,
    screen: PANEL_ID_8100,
    name: '网页版有礼',
    // Once all three gifts are taken this is 0 on any host.
    left: session => (session.state(Welfare).taken.length < forMoving.length ? inApps('wx', 'vellumor')(session) : 0),
    red: session => forMoving.some((_, i) => stateOf(session, i + 1) === 1),
    tell: tellMove,
  },
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_260]: { name: '平台福利', icon: 32, isLeft: true, inApp: true },
  [PANEL_ID_8100]: { name: '网页版有礼', icon: 33, isLeft: true, inApp: true },
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const welfare = session.state(Welfare);
    if (!isIn(session, 'vellumor')) return;
    // A second login on the same day adds nothing, so it cannot bring the next gift nearer.
    if (!welfare.days.includes(today())) welfare.days.push(today());
    session.watch(
      () => done(session, 'charge'),
      () => {
        // Each login on this host sets a watch, and the flag keeps the mail to one.
        if (!welfare.hasCharged) send(session, '网页充值奖励', '感谢主公在网页版充值，特奉上谢礼。', forCharging);
        welfare.hasCharged = true;
      },
    );
  },

  CG_ABS_TRANSFER_QUERY: tellMove,

  CG_ABS_TRANSFER_GET(session, { day }) {
    // The second test is needed because days go on counting: after four days stateOf gives 1 for
    // day 4, which has no gift. Day 0 is refused in the same way.
    if (stateOf(session, day) === 1 && forMoving[day - 1]) {
      session.state(Welfare).taken.push(day);
      give(session, forMoving[day - 1]);
    }
    tellMove(session);
  },
};

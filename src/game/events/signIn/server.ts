import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { leftToday, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_SPEEDCARD, ITEM_YINGHUN } = ItemDefine;
const { PANEL_ID_36, PANEL_ID_43 } = PanelDefine;
const ID = 36_001;

const { OPEN, READY, TAKEN } = ClaimState;
const SIGNED = 0;
const SIGN = 1;
const TOP_UP = 2;
const AGAIN = 3;

/** They take turns; the last day of each week brings the best. */
const week: Pieces = [
  [ITEM_GOLD, 20_000],
  [ITEM_JINJIEGUO, 100],
  [ITEM_ZUANSHI, 50],
  [ITEM_YINGHUN, 100],
  [ITEM_GOLD, 40_000],
  [ITEM_SPEEDCARD, 1],
  [ITEM_ZHAOJINLIN, 2],
];
const rewardOf = (day: number) => week[day % week.length];

/** Told apart from the same month of another year. */
const thisMonth = () => {
  const date = new Date();
  return date.getFullYear() * 12 + date.getMonth();
};
const daysOfMonth = () => new Date(new Date().getFullYear(), new Date().getMonth() + 1, 0).getDate();

/** Each day on which the player comes opens one more reward of the month. */
class Calendar {
  static readonly kept = 'signIn';
  month = thisMonth();
  /** The last day on which he came, how many there were, and how many he has signed. */
  last = 0;
  came = 0;
  signed = 0;

  /** Who has played for some weeks has signed until yesterday. */
  begin(session: Session): void {
    if (!session.isNew) this.came = this.signed = new Date().getDate() - 1;
  }
}

function calendarOf(session: Session): Calendar {
  const calendar = session.state(Calendar);
  if (calendar.month !== thisMonth()) Object.assign(calendar, { month: thisMonth(), came: 0, signed: 0 });
  if (calendar.last !== today()) {
    calendar.last = today();
    calendar.came++;
  }
  return calendar;
}

function stateOf(session: Session): number {
  const { came, signed } = calendarOf(session);
  if (signed < came) return SIGN;
  if (done(session, 'signAgain', 'today') > 0) return SIGNED;
  return done(session, 'charge', 'today') > 0 ? AGAIN : TOP_UP;
}

function tell(session: Session): void {
  const { came, signed } = calendarOf(session);
  session.push('GC_LOGIN_SIGN_QUERY', {
    actID: ID,
    list: Array.from({ length: daysOfMonth() }, (_, day) => ({
      item: itemRecord(...rewardOf(day)),
      state: day < signed ? TAKEN : day < came ? READY : OPEN,
    })),
    // The next one opens only when all others are signed.
    nextTime: signed < came ? 0 : leftToday(),
    curCnt: signed,
    maxCnt: daysOfMonth(),
    btnState: stateOf(session),
  });
}

export const deeds: Feature['deeds'] = { signIn: ['每日签到{1}次', PANEL_ID_36, 1] };
export const helps: Feature['helps'] = {
  30: () => [
    '一、每日登录可签到一次，依次领取本月的奖励。',
    '二、已登录而未签到的日子，可在本月内补签。',
    '三、签到当日充值任意金额，可再领一次当日奖励。',
    '四、每月一日重新开始。',
  ],
};

export const events: Feature['events'] = {
  [ID]: {
    group: PANEL_ID_43,
    screen: PANEL_ID_36,
    name: '每日签到',
    red: session => [SIGN, AGAIN].includes(stateOf(session)),
    tell,
    take(session, index) {
      const calendar = calendarOf(session);
      const state = stateOf(session);
      if (state === AGAIN) {
        did(session, 'signAgain');
        return [rewardOf(calendar.signed - 1)];
      }
      if (state !== SIGN || index !== calendar.signed) return null;
      calendar.signed++;
      did(session, 'signIn');
      return [rewardOf(index)];
    },
  },
};

export const answers: Answers = {
  /** The page learns of a top-up, and of the next day. */
  CG_ASK_LOGIN: session =>
    session.watch(
      () => stateOf(session),
      () => tell(session),
    ),
};

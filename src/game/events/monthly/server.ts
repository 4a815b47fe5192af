/*
 * Turns what a player did this month into points, mails the reward of each target reached, and
 * tells the client how far each target is. The table of kinds drives all of it. How many targets
 * were paid is itself counted as a deed of the month, so payOut can run again and again and goes
 * on where it stopped. It runs at login and again as the callback of a watch on the numbers
 * reached.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { leftThisMonth } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { send } from '../../mail/server';

const { PANEL_ID_42, PANEL_ID_8061, PANEL_ID_8062, PANEL_ID_8063 } = PanelDefine;
const { ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_YINGHUN } = ItemDefine;

const { OPEN, TAKEN } = ClaimState;

interface Kind {
  screen: number;
  name: string;
  /** What is counted, and how much each time brings. */
  deed: string;
  points: number;
  text: string;
  /**
   * Also decides the shape of what is sent, see tell.
   */
  message: 'GC_MONTHACT_SUMMON_WIN_SCORE_QUERY' | 'GC_MONTHACT_HZZ_QUERY' | 'GC_MONTHACT_HCJX_QUERY';
  /**
   * The needs must rise from one to the next, because payOut takes the number reached as a
   * position in this list.
   */
  targets: readonly (readonly [need: number, items: Pieces])[];
}

const kinds: readonly Kind[] = [
  {
    screen: PANEL_ID_8061,
    name: '招募积分',
    deed: 'recruit',
    points: 10,
    text: '本月招募积分达到{1}',
    message: 'GC_MONTHACT_SUMMON_WIN_SCORE_QUERY',
    targets: [
      [200, [[ITEM_ZUANSHI, 50]]],
      [500, [[ITEM_ZHAOJINLIN, 2]]],
      [1000, [[ITEM_ZUANSHI, 200]]],
      [2000, [[ITEM_ZHAOJINLIN, 5]]],
      [5000, [[ITEM_ZHAOJINLIN, 15]]],
    ],
  },
  {
    screen: PANEL_ID_8062,
    name: '竞技积分',
    deed: 'arena',
    points: 10,
    text: '本月竞技积分达到{1}',
    message: 'GC_MONTHACT_HZZ_QUERY',
    targets: [
      [50, [[ITEM_ZUANSHI, 50]]],
      [100, [[ITEM_YINGHUN, 500]]],
      [300, [[ITEM_ZUANSHI, 150]]],
      [600, [[ITEM_ZHAOJINLIN, 3]]],
      [1000, [[ITEM_ZHAOJINLIN, 5]]],
    ],
  },
  {
    screen: PANEL_ID_8063,
    name: '武将觉醒',
    deed: 'promote',
    points: 1,
    text: '本月觉醒武将{1}次',
    message: 'GC_MONTHACT_HCJX_QUERY',
    targets: [
      [1, [[ITEM_JINJIEGUO, 300]]],
      [3, [[ITEM_ZUANSHI, 100]]],
      [6, [[ITEM_ZHAOJINLIN, 3]]],
      [10, [[ITEM_ZHAOJINLIN, 6]]],
    ],
  },
];

/**
 * For 25 recruits at 10 points each this gives 250.
 */
const pointsOf = (session: Session, { deed, points }: Kind) => done(session, deed, 'month') * points;
/**
 * How many targets are met, not which: 250 recruiting points meet only the 200, which gives 1, and
 * 500 points give 2.
 */
const reachedBy = (session: Session, kind: Kind) => kind.targets.filter(([need]) => pointsOf(session, kind) >= need).length;

/**
 * Pays the targets between the number paid and the number reached. With 1 paid and 3 reached, the
 * slice holds the second and the third; with nothing new it is empty.
 */
function payOut(session: Session): void {
  for (const kind of kinds) {
    const paid = `${kind.deed}Month`;
    for (const [, items] of kind.targets.slice(done(session, paid, 'month'), reachedBy(session, kind))) {
      // Each mail adds one to the paid count. The bounds of the slice were worked out before the
      // loop, so this does not shift them.
      did(session, paid);
      send(session, kind.name, '主公本月勤勉有加，特奉上薄礼。', items);
    }
  }
}

/**
 * Every target of a kind gets the same points as its progress. The state is never one that can be
 * claimed, since the mail brings the reward.
 */
function tell(session: Session, kind: Kind): void {
  const points = pointsOf(session, kind);
  const list = kind.targets.map(([max, items], i) => ({
    id: i + 1,
    desc: [kind.text, max].join(SEPARATOR),
    cur: points,
    max,
    reward: records(items),
    state: points < max ? OPEN : TAKEN,
  }));
  const leftTime = leftThisMonth();
  // The summoning page reads its list under another field name than the other two.
  if (kind.message === 'GC_MONTHACT_SUMMON_WIN_SCORE_QUERY') session.push(kind.message, { leftTime, sunWinScoreMsg: list });
  else session.push(kind.message, { leftTime, list });
}

export const events: Feature['events'] = Object.fromEntries(
  kinds.map(kind => [
    kind.screen * 1000 + 1,
    { group: PANEL_ID_42, screen: kind.screen, name: kind.name, left: leftThisMonth, tell: session => tell(session, kind) },
  ]),
);

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_42]: { name: '月度目标', icon: 46, isLeft: true, place: 13, level: 12 },
};

export const answers: Answers = {
  // What was reached but not yet paid goes out first, then the watch takes over for the session.
  CG_ASK_LOGIN(session) {
    payOut(session);
    session.watch(
      () => kinds.map(kind => reachedBy(session, kind)),
      () => payOut(session),
    );
  },
};

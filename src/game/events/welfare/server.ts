/*
 * Defines two events of the server: gifts for reaching a level, and targets whose behaviour comes
 * from targetEvent. The level gifts keep no state of their own: what can be claimed follows from
 * the player's level and the deeds recorded so far. Their tell numbers the gifts from 1, and take
 * gets such a number back, records the deed and returns the items to its caller.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { ownPages, TIMED } from '../numbers';
import { goalsOf, targetEvent } from '../targets/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_EXP } = ItemDefine;
const { PANEL_ID_408 } = PanelDefine;
/**
 * For panel 408 this gives 408001, the id that a claim has to name.
 */
const ID = PANEL_ID_408 * 1000 + 1;

const { OPEN, READY, TAKEN } = ClaimState;

const gifts: readonly (readonly [level: number, items: Pieces])[] = [
  [15, [[ITEM_GOLD, 20_000]]],
  [20, [[ITEM_ZHAOJINLIN, 1]]],
  [30, [[ITEM_SPEEDCARD, 1]]],
  [40, [[ITEM_JINJIEGUO, 500]]],
  [50, [[ITEM_ZHAOJINLIN, 3]]],
  [
    65,
    [
      [ITEM_ZUANSHI, 200],
      [ITEM_EXP, 20_000],
    ],
  ],
  [
    80,
    [
      [ITEM_ZUANSHI, 300],
      [ITEM_ZHAOJINLIN, 5],
    ],
  ],
];

/** Nobody passes a level twice, so nobody is paid for it again when the event comes back. */
const deedOf = (index: number) => `levelGift${gifts[index][0]}`;

/**
 * A recorded deed counts before the level. At level 20 with nothing claimed, indexes 0 and 1
 * (levels 15 and 20) are READY, while index 2, which needs 30, is OPEN.
 */
function stateOf(session: Session, index: number): number {
  if (done(session, deedOf(index)) > 0) return TAKEN;
  return session.state(Player).level < gifts[index][0] ? OPEN : READY;
}

const [targetsID, targets] = targetEvent({
  id: ownPages.welfareTargets * 1000 + 1,
  group: TIMED,
  screen: ownPages.welfareTargets,
  name: '全民福利',
  goals: [
    ['raise', 3],
    ['recruit', 1],
    ['heroLevel', 10],
    ['march', 5],
    ['strengthen', 3],
  ],
  tell: (session, kind) =>
    session.push('GC_ABS_ACT_QUANMING_TARGET_QUERY', {
      leftTime: runOf(session, kind.id).left,
      list: goalsOf(session, kind).map(({ id, desc, now, need, state, prize }) => ({
        id,
        desc,
        status: state,
        curCnt: now,
        maxCnt: need,
        items: records(prize),
      })),
    }),
});

export const events: Feature['events'] = {
  [targetsID]: targets,
  [ID]: {
    group: TIMED,
    screen: PANEL_ID_408,
    name: '等级有礼',
    inTurn: true,
    red: session => gifts.some((_, i) => stateOf(session, i) === READY),
    tell: session =>
      session.push('GC_ABS_ACT_LV_GIFT_QUERY', {
        endTime: runOf(session, ID).left,
        task: gifts.map(([needLv, items], i) => ({
          index: i + 1,
          needLv,
          reward: records(items),
          state: stateOf(session, i),
        })),
      }),
    take(session, number) {
      const index = number - 1;
      // A number outside the list finds no gift and stops here, before stateOf would read a
      // missing entry.
      if (!gifts[index] || stateOf(session, index) !== READY) return null;
      // From here on stateOf answers TAKEN, so a second claim of the same number gets null.
      did(session, deedOf(index));
      return gifts[index][1];
    },
  },
};

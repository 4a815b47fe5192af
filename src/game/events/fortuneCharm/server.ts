/*
 * Runs the draws on the server for both charm events, which share one price table and differ in
 * screen, group, name and unit. What a player has done lies in the counts of his run: `drawn` and
 * the base for his top-ups. `standing` derives from them the next draw, the draws left and the sum
 * still missing; the state message, the red dot and the draw itself all rely on it.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { affords, charge, give } from '../../../../server/bag';
import { runOf, stillRuns } from '../../../../server/calendar';
import { did, done } from '../../../../server/deeds';
import { VIP_RATE } from '../../../../server/vip';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { news, note, type Prize } from '../draws/server';
import { FAIR } from '../numbers';

const { ITEM_ZUANSHI: INGOT } = ItemDefine;
const { PANEL_ID_181, PANEL_ID_222, PANEL_ID_3760 } = PanelDefine;
const WHAT = '招财获得';

/** What a draw costs and brings at the least and at the most, in ingots, and what the player must have topped up for it. */
const draws: readonly (readonly [cost: number, least: number, most: number, topUp: number])[] = [
  [100, 108, 188, 0],
  [300, 318, 488, 0],
  [800, 828, 1288, 6],
  [2000, 2088, 2888, 30],
  [5000, 5188, 7288, 98],
  [10_000, 10_288, 13_888, 198],
];
/** What others are said to have won. */
const gossip: readonly Prize[] = draws.map(([, least, most]) => [INGOT, Math.round((least + most) / 2) + 3, 1]);

/** One page is told in VIP experience what is still to be topped up, the other in money. */
const charms: Record<number, { screen: number; group: number; name: string; unit: number }> = {
  181001: { screen: PANEL_ID_181, group: FAIR, name: '招财进宝', unit: VIP_RATE },
  222001: { screen: PANEL_ID_222, group: PANEL_ID_3760, name: '新春招财', unit: 1 },
};

/** What the player has topped up since the event began. */
function topUps(session: Session, id: number): number {
  const { counts } = runOf(session, id);
  const all = done(session, 'charge');
  // The first call fixes the base, later ones measure from it. Who had paid 50 by then gets 0;
  // after 6 more the total is 56 and the result 6.
  counts.before ??= all;
  return all - counts.before;
}

function standing(session: Session, id: number) {
  const { counts } = runOf(session, id);
  const drawn = counts.drawn ?? 0;
  const paid = topUps(session, id);
  // The table must rise by top-up, so that the open draws are its first rows. With 6 paid and 2
  // drawn, 3 are open, 1 is left, the next costs 800 and 30 - 6 = 24 is missing. Once all are open
  // there is no further row, and the need becomes 0.
  const open = draws.filter(([, , , topUp]) => topUp <= paid).length;
  return { next: draws[drawn], left: open - drawn, need: (draws[open]?.[3] ?? paid) - paid };
}

function tell(session: Session, id: number): void {
  const { next, left, need } = standing(session, id);
  // After the last draw there is no next row; the page reads the zeros as the end of the offers.
  const [cost, least, most] = next ?? [0, 0, 0];
  session.push('GC_ABS_ACT_ZCJB_QUERY', {
    panelID: charms[id].screen,
    leftCnt: left,
    costZuanshi: cost,
    getZuanshi1: least,
    getZuanshi2: most,
    needCharge: need * charms[id].unit,
    leftTime: runOf(session, id).left,
    record: news(session, id, WHAT, gossip),
  });
}

const isReady = (session: Session, id: number) => {
  const { next, left } = standing(session, id);
  // `left` must be tested first: past the last row `next` is undefined.
  return left > 0 && affords(session, [[INGOT, next[0]]]);
};

export const events: Feature['events'] = Object.fromEntries(
  Object.entries(charms).map(([id, { screen, group, name }]) => [
    id,
    {
      group,
      screen,
      name,
      inTurn: true,
      red: session => isReady(session, Number(id)),
      tell: session => tell(session, Number(id)),
    },
  ]),
);

export const helps: Feature['helps'] = {
  83: () => [
    '一、消耗元宝招财，必得更多元宝。',
    '二、招财所需与所得的元宝逐次提高。',
    '三、活动期间充值，可获得更多招财次数。',
    '四、活动结束后，未用的次数作废。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const paid = () => done(session, 'charge');
    session.watch(paid, () => {
      // A top-up can open further draws, so the running events tell their state anew.
      for (const id of Object.keys(charms).map(Number)) if (runOf(session, id).isOn) tell(session, id);
    });
  },

  CG_ABS_ACT_ZCJB_DO(session, { absActID: id }) {
    if (!charms[id] || !stillRuns(session, id)) return;
    const { next, left } = standing(session, id);
    if (left <= 0) {
      announce(session, '招财次数已用尽');
      tell(session, id);
      return;
    }
    const [cost, least, most] = next;
    // Who cannot pay leaves here, before a draw is counted or anything is given.
    if (!charge(session, [[INGOT, cost]])) return;
    // The + 1 lets the highest prize come up too: 108 plus 0 to 80 gives 108 to 188.
    const won = least + Math.floor(Math.random() * (most - least + 1));
    const { counts } = runOf(session, id);
    counts.drawn = (counts.drawn ?? 0) + 1;
    give(session, [[INGOT, won]]);
    did(session, 'tryLuck');
    note(session, id, WHAT, [[INGOT, won, 1]]);
    // The result goes out before the new state, which already carries the next price.
    session.push('GC_ABS_ACT_ZCJB_DO', { panelID: charms[id].screen, id, getZuanshi: won });
    tell(session, id);
  },
};

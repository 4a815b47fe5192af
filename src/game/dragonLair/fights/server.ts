/*
 * Holds the server's rules for the three kinds of fight in the lair, keyed by combat type: for a
 * seat, for setting up the player's own defence, and for revenge. The string that comes with a
 * fight is a seat in the first case and a rival's uuid in the last. Results are written to the
 * Lair state, with a report for fights that were won or lost.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, pay, records } from '../../../../server/bag';
import { avenge, foeOf } from '../../../../server/raids';
import { rivalSide } from '../../../../server/sides';
import type { Rival } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { parse } from '../mines/server';
import { News } from '../News';
import { holderOf, isFellow, isRunning, Lair, lairOf, leftFor, note, sit, staminaOf } from '../season/server';
import { enter } from '../visit/server';

// Fights for a seat.

const { ITEM_LONGMAI: COIN, ITEM_LONGMAITILIICON: STAMINA } = ItemDefine;
const { COMBAT_TYPE61: SEIZE, COMBAT_TYPE62: DEFENCE, COMBAT_TYPE63: REVENGE } = CombatDefine;
const PANEL = 5010;

/** Why the player may not take it; empty when he may. */
export function refusal(session: Session, state: Lair, holder: Rival | null): string {
  if (!isRunning(state)) return '活动已结束';
  // A fellow's seat can be taken only once he has nothing left to gather; a stranger's can be at
  // any time.
  return holder && isFellow(session, holder) && leftFor(state, holder) > 0 ? '同联盟无法进行抢夺矿脉' : '';
}

export const fights: Feature['fights'] = {
  [SEIZE]: {
    refuses(session, param) {
      const state = lairOf(session);
      const seat = parse(param);
      const holder = seat && holderOf(state, seat);
      // The first reason that applies is the one announced, so the end of the season comes before
      // missing stamina.
      const why =
        refusal(session, state, holder) || (holder ? '' : '此处已无人驻守') || (staminaOf(session).stamina > 0 ? '' : '体力不足');
      if (why) announce(session, why);
      return why !== '';
    },
    foes(session, param) {
      const seat = parse(param);
      const holder = seat && holderOf(session.state(Lair), seat);
      return holder ? [rivalSide(holder)] : [];
    },
    ended(session, [{ won }], param) {
      const state = session.state(Lair);
      const seat = parse(param)!;
      // The holder is read before sit hands over his seat, as the report needs his uuid.
      const { uuid } = holderOf(state, seat)!;
      // Stamina is spent on a defeat too.
      pay(session, [[STAMINA, 1]]);
      if (won) sit(session, state, seat);
      note(state, won ? News.WON : News.BEATEN, seat[1], uuid);
      return { panelIDs: [PANEL] };
    },
  },

  [DEFENCE]: {
    foes: () => [],
    ended: () => null,
    saved(session) {
      const state = session.state(Lair);
      if (state.isGuarded) return;
      // Later saves of the defence stop above, so the player is let in this way only once.
      state.isGuarded = true;
      enter(session);
    },
  },

  [REVENGE]: {
    foes: (session, uuid) => foeOf(session.state(Lair), uuid),
    ended(session, [{ won }], uuid) {
      const state = session.state(Lair);
      const items: Pieces = won ? [[COIN, 30]] : [];
      if (won) avenge(state, uuid);
      give(session, items);
      // Revenge takes place at no mine, so 0 goes where a fight for a seat reports the mine's id.
      note(state, won ? News.AVENGED : News.NOT_AVENGED, 0, uuid);
      return { items: records(items), panelIDs: [PANEL] };
    },
  },
};

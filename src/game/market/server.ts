/*
 * Tells the client which of the market's signs have news, by a watch set at login and again when
 * the market is entered.
 */
import type { Answers, Session } from '../../../server';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { gateHasNews } from './gate/server';

const { ROLE_SYSTEM_ID313, ROLE_SYSTEM_ID315 } = RoleSystemId;

/** A bit for each of the market's signs. */
function newsOf(session: Session): number {
  const has = (id: number) => session.features.some(({ dots }) => dots?.[id]?.(session));
  // The bits add up: news at 315 and at the gate make 2 + 8 = 10.
  return (has(ROLE_SYSTEM_ID315) ? 2 : 0) + (has(ROLE_SYSTEM_ID313) ? 4 : 0) + (gateHasNews(session) ? 8 : 0);
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.watch(
      () => newsOf(session),
      dotList => session.push('GC_SHOP_DOT', { dotList }),
    );
  },

  CG_JIESHI_ENTER_QUERY(session) {
    session.push('GC_JIESHI_ENTER_QUERY', { paiFangOpen: 1 });
    session.push('GC_SHOP_DOT', { dotList: newsOf(session) });
  },
};

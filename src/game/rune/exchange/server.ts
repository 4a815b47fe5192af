/*
 * Gives a rune for 1000 of the furnace's value. The offer is made when first needed and kept in
 * the session, so the exchange hands out the very rune that the query showed; taking it clears the
 * offer.
 */
import type { Answers, Session } from '../../../../server';
import { REFINED_FROM, type Rune, runeRecord } from '../../../../server/world/runes';
import { Runes } from '../server';
import { Furnace } from '../synthesis/server';

const PRICE = 1000;

/** The rune that the furnace offers next. It is the same until somebody takes it. */
class Offer {
  static readonly kept = 'runeExchange';
  runes: Rune[] = [];
}

function offered(session: Session): Rune {
  const { runes } = session.state(Offer);
  runes[0] ??= session.state(Runes).make(REFINED_FROM);
  return runes[0];
}

export const answers: Answers = {
  CG_FUWEN_EXCHANGE_QUERY(session) {
    session.push('GC_FUWEN_EXCHANGE_QUERY', { fuwen: runeRecord(offered(session), 0) });
  },

  CG_FUWEN_EXCHANGE(session) {
    const furnace = session.state(Furnace);
    if (furnace.value < PRICE) return;
    // Read before the offer is cleared; if no query came first, the rune is made here.
    const rune = offered(session);
    session.state(Offer).runes = [];
    furnace.value -= PRICE;
    session.state(Runes).put(session, rune);
    session.push('GC_FUWEN_EXCHANGE', { fuwen: runeRecord(rune) });
  },
};

import { DAY, now } from './clock';
import type { Session } from './session';

/** Sold for real money. `sweep`, `shipping` and `fishing` serve one feature each; the last five give rewards every day. */
export type Card =
  'month' | 'lifetime' | 'sweep' | 'shipping' | 'fishing' | 'honour' | 'supreme' | 'recruiting' | 'training' | 'ingots';

class Cards {
  static readonly kept = 'cards';
  /** When each ends, in seconds. */
  ends = new Map<string, number>();
}

const secondsOf = (session: Session, card: Card) => Math.max((session.state(Cards).ends.get(card) ?? 0) - now(), 0);

export const hasCard = (session: Session, card: Card): boolean => secondsOf(session, card) > 0;

/** Begun ones count. */
export const cardDays = (session: Session, card: Card): number => Math.ceil(secondsOf(session, card) / DAY);

/** The player has bought it: for good, or for so many days on top of those that are left. */
export function giveCard(session: Session, card: Card, days = Number.POSITIVE_INFINITY): void {
  const end = now() + secondsOf(session, card) + days * DAY;
  session.state(Cards).ends.set(card, Math.min(end, Number.MAX_SAFE_INTEGER));
}

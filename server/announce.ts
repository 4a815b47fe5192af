import { now } from './clock';
import type { Session } from './session';

/** The kind of message in which the game tells its news. */
export const NEWS = 2;
/** Stands only in the chat. */
const QUIET = 1;
/** So long it takes the news to run by, in seconds. */
const RUN = 5;

/** What runs by at the moment. */
class Announced {
  msg = '';
  until = 0;
}

/** Runs across the player's stage. Each tap on a closed gate is refused anew: what still runs does not queue up behind itself. */
export function announce(session: Session, msg: string): void {
  const last = session.state(Announced);
  const isRunning = last.msg === msg && now() < last.until;
  if (!isRunning) Object.assign(last, { msg, until: now() + RUN });
  session.push('GC_CHAT_PAOMA', { item: { msg_type: isRunning ? QUIET : NEWS, msg } });
}

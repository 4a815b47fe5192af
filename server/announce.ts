import type { Session } from './session';

/** The kind of message in which the game tells its news. */
export const NEWS = 2;

/** Runs across the player's stage. */
export const announce = (session: Session, msg: string) => session.push('GC_CHAT_PAOMA', { item: { msg_type: NEWS, msg } });

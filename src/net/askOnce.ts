import { clock } from '../engine';
import type { Handlers } from '../generated/net/messages';

/** The name of a message that the server sends. */
type Answer = { [Name in keyof Handlers]: keyof Handlers[Name] }[keyof Handlers];

/** When no answer comes, in ms: the server may have refused in words only. */
const PATIENCE = 3000;

/** Until when each answer is waited for. */
const awaited = new Map<string, number>();

/**
 * Sends a request that must not go out again before `answer` has come: a second tap would pay twice, undo the first, or
 * turn its success into a refusal. Tells whether it was sent.
 *
 *     askOnce('GC_CHENGHAO_USE', () => Msg.CG_CHENGHAO_USE(title.id));
 */
export function askOnce(answer: Answer, send: () => void): boolean {
  if (!clock.reached(awaited.get(answer) ?? 0)) return false;
  awaited.set(answer, clock.now + PATIENCE);
  send();
  return true;
}

export const arrived = (answer: string): boolean => awaited.delete(answer);

/** A new connection answers nothing that the last one was asked. */
export const forgetAsked = (): void => awaited.clear();

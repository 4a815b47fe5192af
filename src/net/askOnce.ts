import { clock } from '../engine';
import type { Handlers } from '../generated/net/messages';

/** The name of a message that the server sends. */
type Answer = { [Name in keyof Handlers]: keyof Handlers[Name] }[keyof Handlers];

/** When no answer comes, in ms. */
const PATIENCE = 3000;

/** For whoever taps twice where the answer has put something else under his finger, in ms. */
export const DOUBLE_TAP = 500;

/** The player lacks something, or is told in words what is wrong: once he has mended that, he may ask again. */
const refusals = ['GC_ITEM_QUERY', 'GC_BAG_NORMB', 'GC_CHAT_PAOMA'];

/** Until when each answer is waited for, and how long nothing more is sent once it has come. */
const asked = new Map<string, { until: number; rest: number }>();

export const isAsked = (answer: Answer): boolean => !clock.reached(asked.get(answer)?.until ?? 0);

/**
 * Sends a request that must not go out again before `answer` has come, or one of several: a second tap would pay twice,
 * undo the first, or turn its success into a refusal. Tells whether it was sent.
 *
 *     askOnce('GC_CHENGHAO_QUERY', () => Msg.CG_CHENGHAO_USE(title.id));
 */
export function askOnce(answer: Answer | readonly Answer[], send: () => void, rest = 0): boolean {
  const answers = [answer].flat();
  if (answers.some(isAsked)) return false;
  const question = { until: clock.now + PATIENCE, rest };
  for (const each of answers) asked.set(each, question);
  send();
  return true;
}

export function arrived(answer: string): void {
  const questions = refusals.includes(answer) ? asked.values() : [asked.get(answer)];
  for (const question of questions) if (question) question.until = Math.min(question.until, clock.now + question.rest);
}

/** For each screen: until when it waits for each answer that it has asked for while it was open. See `Panel.request`. */
export const awaited = new Map<object, number[]>();

/** A new connection answers nothing that the last one was asked. */
export function forgetAsked(): void {
  asked.clear();
  awaited.clear();
}

/*
 * Checks when `askOnce` lets a request out again, with answers fed in by `receive` and time moved
 * on by `pass`.
 */
import { expect, test } from 'vitest';
import { pass, receive, sent } from '../../test/harness';
import { askOnce, DOUBLE_TAP, Msg } from '.';

const level = () => askOnce('GC_HERO_LEVEL_UP', () => Msg.CG_HERO_LEVEL_UP(1001, 5, 1));

test('a request goes out once until its answer has come, or must be given up', () => {
  expect([level(), level()]).toEqual([true, false]);
  receive('GC_HERO_LEVEL_UP', {});
  expect([level(), level()]).toEqual([true, false]);
  pass(3000);
  expect(level()).toBe(true);
  // The first call, the one after the answer and the one after 3000 ms; the two refused calls sent
  // nothing.
  expect(sent()).toHaveLength(3);
});

test.each(['GC_ITEM_QUERY', 'GC_CHAT_PAOMA'] as const)('whoever was refused by %s may ask again at once', refusal => {
  level();
  receive(refusal, {});
  expect(level()).toBe(true);
});

test('one of several answers is enough, after which a double tap still counts once', () => {
  const change = () => askOnce(['GC_HERO_EQUIP_PUTON', 'GC_HERO_EQUIP_PUTOFF'], () => {}, DOUBLE_TAP);
  change();
  receive('GC_HERO_EQUIP_PUTOFF', {});
  // News of somebody else.
  receive('GC_CHAT_PAOMA', {});
  // The answer cut the wait to 500 ms, and the later message can only shorten that, not extend it.
  expect(change()).toBe(false);
  pass(DOUBLE_TAP);
  expect(change()).toBe(true);
});

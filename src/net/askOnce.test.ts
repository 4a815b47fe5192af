import { expect, test } from 'vitest';
import { pass, receive, sent } from '../../test/harness';
import { askOnce, Msg } from '.';

const level = () => askOnce('GC_HERO_LEVEL_UP', () => Msg.CG_HERO_LEVEL_UP(1001, 5, 1));

test('a request goes out once until its answer has come, or must be given up', () => {
  expect([level(), level()]).toEqual([true, false]);
  receive('GC_HERO_LEVEL_UP', {});
  expect([level(), level()]).toEqual([true, false]);
  pass(3000);
  expect(level()).toBe(true);
  expect(sent()).toHaveLength(3);
});

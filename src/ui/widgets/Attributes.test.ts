/*
 * Draws Attributes on the stage and compares the texts of each of its lines with the values it was
 * given. The two attribute lists are paired by position, so the third entry of `after` has no
 * partner and counts up from 0.
 */
import { expect, test } from 'vitest';
import { texts } from '../../../test/harness';
import { RoleAttr } from '../../core';
import { stage } from '../../engine';
import { Attributes, UNKNOWN } from './Attributes';

const { ATK, BAOJI, HP } = RoleAttr;
const now = [
  { key: ATK, value: 120 },
  { key: BAOJI, value: 1500 },
];
const after = [
  { key: ATK, value: 150 },
  { key: BAOJI, value: 1500 },
  { key: HP, value: 80 },
];
const shown = (fill: (attrs: Attributes) => void) => {
  const attrs = stage.addChild(new Attributes());
  fill(attrs);
  // The texts are read before the widget is destroyed. Empty ones are left out, so a line without
  // change has two.
  const lines = attrs.children.map(texts);
  attrs.destroy();
  return lines;
};

test('attributes show what they gain by a step, or what they become, also when one is new', () => {
  // 150 - 120 gives +30; 1500 stays 1500, so nothing follows it.
  expect(shown(attrs => attrs.setAttrs(now, after))).toEqual([
    ['攻击', '120', '+30'],
    ['暴击', '15%'],
    ['生命', '0', '+80'],
  ]);
  expect(shown(attrs => attrs.setAttrs(now, after, 'next'))).toEqual([
    ['攻击', '120', '150'],
    ['暴击', '15%'],
    ['生命', '0', '80'],
  ]);
});

test('an immunity has a name alone, and what is not known yet shows as such', () => {
  const [immunity] = Object.keys(RoleAttr.mianyiList).map(Number);
  expect(shown(attrs => attrs.setAttrs([{ key: immunity, value: 1 }]))).toEqual([[RoleAttr.getKeyName(immunity)]]);
  expect(shown(attrs => attrs.setLines([UNKNOWN]))).toEqual([['???', '???']]);
});

/*
 * Checks how recordText splits and escapes a record, and how isOwnRecord compares names.
 */
import { expect, test } from 'vitest';
import { Hero } from '../../core';
import { isOwnRecord, recordText } from './records';

const look = { player: '#ff0000', times: 'x' } as const;

test('names of players are shown as they were typed, whatever they look like', () => {
  // Six parts would be one too many: here the last three are deed, prize and colour, and `<b>a`
  // and `b*` are joined again as the name.
  const text = recordText({ desc: '<b>a|b*|获得|元宝*3|#00ff00' }, look);
  expect(text).toContain("<span style='color:#ff0000'>&#60;b&#62;a|b*</span>");
  expect(text).toContain("<span style='color:#00ff00'>元宝x3</span>");
});

test('a plain record stays as it is, and own ones can be told from others', () => {
  expect(recordText({ desc: '活动开始了' }, look)).toBe('活动开始了');
  Hero.roleBase = { uuid: 'own', name: '子龙', lv: 9, epoch: 0 };
  // The second name begins with the first; only the | after the name tells them apart.
  expect(['子龙|获得|元宝*3|', '子龙二|获得|元宝*3|'].map(desc => isOwnRecord({ desc }))).toEqual([true, false]);
});

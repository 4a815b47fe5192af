/*
 * Tests the bar's arithmetic, the page with made-up news, and the server's claims. The page test
 * walks through one visit in order, and its later steps rely on the state that earlier ones leave.
 */
import { expect, test, vi } from 'vitest';
import { open, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero } from '../../../core';
import '../EventHandler';
import { barOf, NDPresentflowersPanel } from './NDPresentflowersPanel';

const page = NDPresentflowersPanel.instance;

// The cases are halfway through a part, an empty bar, a need met exactly, and a score beyond the
// last need.
test.each([
  [450, '450/600', 293.75],
  [0, '0/100', 0],
  [300, '300/300', 235],
  [1200, '1200/1000', 470],
])('with a score of %i the bar says %s', (nowScore, text, width) => {
  expect(barOf([100, 300, 600, 1000].map(needScore => ({ needScore, nowScore })))).toEqual([text, width]);
});

test('new news begin with those of all players, and a second tap gives no second flower', async () => {
  await open(page, async () => {
    receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list: [{ id: 7, panelID: 8082 }] });
    await settle();
  });
  Hero.roleBase = { uuid: 'own', name: '子龙', lv: 9, epoch: 0 };
  // Only the first record carries the player's own name, so one line is left after the switch to
  // own records.
  const record = [`${Hero.roleBase.name}|获得|元宝*3|`, '长河|获得|元宝*5|'].map(desc => ({ desc }));
  const tell = () =>
    receive('GC_ABS_ACT_ITEM_GIVE_QUERY', { panelID: 8082, itemDel: { id: 362, icon: 362 }, record, leftTime: 60 });
  tell();
  tap('btnRecord');
  expect(texts(page.ui.list)).toHaveLength(1);
  sent();
  tap('btnOnce');
  tap('btnOnce');
  expect(sent()).toEqual([['CG_ABS_ACT_ITEM_GIVE_DO', { absActId: 7, cnt: 1 }]]);
  // The answer also ends the wait for the first gift and brings back the records of all players.
  tell();
  expect([texts(page.ui.list).length, page.ui.recordText.text]).toEqual([2, '全部记录']);
  tap('btnTen');
  tell();
  // The answer has already come, yet this tap must send nothing, unlike a new tap for a single
  // flower.
  tap('btnTen');
  expect(sent(), 'both taps are one').toEqual([['CG_ABS_ACT_ITEM_GIVE_DO', { absActId: 7, cnt: 10 }]]);
  receive('GC_ITEM_BAG_CHANGE', { itemID: 362, itemCnt: 5, itemData: [{ id: 362, cnt: 5 }] });
  expect(page.ui.txtCnt.text).toBe('5');
});

test('flowers fill the boxes, each of which opens once', async () => {
  vi.stubEnv('EVENTS', 'all');
  const { ask } = await enter('gallant');
  const { GC_ABS_ACT_ITEM_GIVE_QUERY: told } = await ask('CG_ABS_ACT_ITEM_GIVE_DO', { absActId: 8082_001, cnt: 10 });
  // Ten flowers meet the first box's need of 10 exactly, and the next box needs 50.
  expect(told.absActScore.map(({ status }) => status)).toEqual([1, 0, 0, 0]);
  const take = async (index: number) => (await ask('CG_ABS_ACT_GET', { id: 8082_001, index })).GC_ABS_ACT_GET?.index;
  // Boxes are claimed by numbers from 1. Number 2 is not reached yet, 1 opens, and 1 again gives
  // nothing.
  expect([await take(2), await take(1), await take(1)]).toEqual([undefined, 1, undefined]);
  vi.unstubAllEnvs();
});

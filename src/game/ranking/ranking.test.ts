/*
 * Drives the ranking screens through the messages they send and receive, and at the end asks the
 * local server itself. groups and page make up answers, while shown and namesOf read back what a
 * screen draws and what is stored. Reading sent() also empties it, so each check sees only the
 * messages since the last one.
 */
import { beforeEach, expect, test } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Hero } from '../../core';
import type { BillBoardGroup } from '../../net';
import { RoleFuncData } from '../role/RoleFuncData';
import { BillboardData } from './BillboardData';
import { BillboardDefine } from './BillboardDefine';
import './BillboardHandler';
import { BillboardMainPanel } from './BillboardMainPanel';
import { ShilianRankPanel } from './FeatureRankPanel';
import { PromotionRankDetailPanel } from './PromotionRankDetailPanel';

const { ROLE_BATTLE, ROLE_ZAVO, ROLE_JJC, ROLE_HERO, ROLE_UNION, ROLE_TYPE_CAMPTOWER2, ROLE_TYPE_SHILIAN_TOWER } =
  BillboardDefine;
const main = BillboardMainPanel.instance;
/**
 * The first name gets rank 1 and value 100, the second rank 2 and value 99.
 */
const groups = (...names: string[]) =>
  names.map((name, i) => ({ group: [{ rank: i + 1, arg: 100 - i, roleBase: { uuid: name, name, lv: 9 } }] }));
/**
 * Left at its default, own stands for a player who is not in the ranking.
 */
const page = (type: number, names: string[], isEnd = 1, own = {}) =>
  receive('GC_BILLBOARD_QUERY', { type, lists: groups(...names), isEnd, ownParam: own });
const namesOf = (type: number) =>
  BillboardData.getBillboardDataByType(type).map(({ group }: BillBoardGroup) => group[0].roleBase.name);
/**
 * Keeps only the one-character names used here, so notes and values in the list do not matter.
 */
const shown = () => texts(main.ui.panelRanks).filter(text => /^[甲乙丙丁]$/.test(text));

beforeEach(() => {
  Hero.roleBase = { uuid: 'own', name: '云长', lv: 20, epoch: 4 };
  // Keeps a function set by one test from reaching the next.
  RoleFuncData.list = [];
});

test('the parts of an answer make one list, and the next answer begins anew', () => {
  // No screen is entered for number 99, so only the stored rows are at stake.
  for (const [name, isEnd] of [
    ['甲', 0],
    ['乙', 0],
    ['丙', 1],
  ] as const)
    page(99, [name], isEnd);
  expect(namesOf(99)).toEqual(['甲', '乙', '丙']);
  // The first part of a new answer already replaces the old list, before its end has come.
  page(99, ['丁'], 0);
  expect(namesOf(99)).toEqual(['丁']);
});

test('only the chosen ranking is drawn, and one who is not in it sees so', async () => {
  await open(main, () => main.show(ROLE_BATTLE));
  expect(sent()).toEqual([['CG_BILLBOARD_QUERY', { type: ROLE_BATTLE }]]);
  // Arrives while another tab is chosen, so its name must not show up below.
  page(ROLE_UNION, ['丁']);
  page(ROLE_BATTLE, ['甲', '乙']);
  pass(600);
  expect([shown(), main.ui.txtTitle.text, texts(main.ui)]).toEqual([
    ['甲', '乙'],
    '战役通关排名',
    expect.arrayContaining(['未上榜', '云长']),
  ]);
  // His own entry is made like the others, with value 100, which the row below the list then
  // shows.
  page(ROLE_BATTLE, ['甲'], 1, groups('云长')[0]);
  expect(main.ui.txtValueOwn.text).toBe('100');
});

test('the ranking of a feature does not open once the player has left that feature', async () => {
  const { instance: panel } = ShilianRankPanel;
  panel.ask();
  panel.callOff();
  page(ROLE_TYPE_SHILIAN_TOWER, ['甲']);
  await settle();
  expect(panel.inStage()).toBe(false);
  // Asking again lifts the calling off, so the same answer now opens the panel.
  panel.ask();
  await open(panel, () => page(ROLE_TYPE_SHILIAN_TOWER, ['甲']));
});

test('the towers of the camps share a tab; closed ones hide', async () => {
  // Functions named in this list count as closed, which hides the three camp tabs and leaves the
  // first.
  RoleFuncData.list = [RoleFuncData.ROLE_FUNC_ID6];
  // The camp given to show is asked for even though its tab is hidden.
  await open(main, () => main.show(ROLE_ZAVO, 2));
  expect([sent(), main.ui.tabCamp.items.map(({ visible }) => visible)]).toEqual([
    [['CG_BILLBOARD_QUERY', { type: ROLE_TYPE_CAMPTOWER2 }]],
    [true, false, false, false],
  ]);
  page(ROLE_TYPE_CAMPTOWER2, ['丙']);
  pass(100);
  expect(shown()).toEqual(['丙']);
  // The camp of the earlier call is spent: the heroes start with camp 0, and tab 1 then asks for
  // camp 3.
  main.show(ROLE_HERO);
  tap('item1');
  expect(sent()).toEqual([
    ['CG_BILLBOARD_HERO_QUERY', { camp: 0 }],
    ['CG_BILLBOARD_HERO_QUERY', { camp: 3 }],
  ]);
});

test('a tap on a head: a hero shows himself, a guild nothing', async () => {
  await open(main, () => main.show(ROLE_HERO));
  receive('GC_BILLBOARD_HERO_QUERY', { lists: [{ rank: 1, uuid: 'u', index: 4, id: 405010, roleBase: { name: '甲' } }] });
  pass(100);
  // Takes out the messages from opening, so that only those of the tap are compared.
  sent();
  tap(main.ui.panelRanks.find('head')!);
  expect(sent()).toEqual([['CG_JJC_CROSS_HERO_INFO', { uuid: 'u', heroIndex: 4, heroId: 405010, type: 3, identityMax: 0 }]]);
  main.show(ROLE_UNION);
  page(ROLE_UNION, ['甲']);
  pass(100);
  sent();
  tap(main.ui.panelRanks.find('head')!);
  expect(sent()).toEqual([]);
});

test('the arena tells its ranking by itself', async () => {
  await open(main, () => main.show(ROLE_JJC));
  expect(sent()).toEqual([['CG_JJC_QUERY', {}]]);
  // The answer has its own form, yet its rows end up in the same store as the other rankings.
  receive('GC_JJC_QUERY', { topList: [{ rank: 1, jifen: 7, roleBase: { name: '乙' } }], ownRank: 5, ownJifen: 3 });
  pass(100);
  expect([shown(), namesOf(ROLE_JJC), main.ui.txtValueOwn.text]).toEqual([['乙'], ['乙'], '3']);
});

test('the ranking of a feature opens with its last part', async () => {
  // One part alone must not open the panel; the names of both parts appear once the second has
  // come.
  page(ROLE_TYPE_SHILIAN_TOWER, ['甲'], 0);
  await settle();
  expect(ShilianRankPanel.instance.inStage()).toBe(false);
  await open(ShilianRankPanel.instance, () => page(ROLE_TYPE_SHILIAN_TOWER, ['乙']));
  expect(texts(ShilianRankPanel.instance.ui)).toEqual(expect.arrayContaining(['甲', '乙', '暂未上榜']));
  // The last of the ten numbers, which also proves the counted range of rankings entered for this
  // panel.
  await open(PromotionRankDetailPanel.instance, () => page(BillboardDefine.ROLE_EPOCH10, ['丙']));
  expect(texts(PromotionRankDetailPanel.instance.ui)).toContain('丙');
});

test('the player finds himself in every ranking of the local server', async () => {
  const { ask } = await enter('somebody');
  // These take different ways through the server: guilds have a function of their own, and
  // ROLE_ZHANLI has a board in the ranking feature.
  for (const type of [ROLE_BATTLE, ROLE_UNION, BillboardDefine.ROLE_ZHANLI, BillboardDefine.BAYE]) {
    const { ownParam } = (await ask('CG_BILLBOARD_QUERY', { type })).GC_BILLBOARD_QUERY;
    // The type stands on both sides so that a failure tells which ranking it was.
    expect([type, ownParam.group[0].roleBase.uuid, ownParam.group[0].rank > 0]).toEqual([type, 'local-somebody', true]);
  }
  const { lists, myData } = (await ask('CG_BILLBOARD_HERO_QUERY', { camp: 4 })).GC_BILLBOARD_HERO_QUERY;
  // As a set the camps shrink to one value, so a single hero of another camp would fail the test.
  expect([new Set(lists.map(({ camp }) => camp)), myData.uuid]).toEqual([new Set([4]), 'local-somebody']);
});

import { expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { strongest } from '../../../../server/roster';
import { isSeen, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { features } from '../../../core';
import { HeroTalentActive } from './HeroTalentActive';
import type { HeroTalentItem } from './HeroTalentItem';
import { HeroTalentPanel } from './HeroTalentPanel';
import { HeroTalentUnlock } from './HeroTalentUnlock';
import { HeroTalentUpPanel } from './HeroTalentUpPanel';
import './TianfuHandler';

const panel = HeroTalentPanel.instance;
/** The screen that they are opened from. */
const hero = { inStage: () => true };
features.HeroMainPanel = hero as never;
const option = (subID: number, lv = 1) => ({ subID: subID + 7, icon: 10 + subID, name: `天赋${subID}`, desc: `效${subID}`, lv });
const subList = [1, 2, 3].map(subID => option(subID));
const material = { id: 404, cnt: 1, icon: 404 };

/** Shows one row of talents. */
async function show(row: object): Promise<HeroTalentItem> {
  receive('GC_TIANFU_QUERY', { heroIndex: 4, list: [{ id: 2, star: 6, subList, ...row }], item: material });
  await settle();
  pass(600);
  sent();
  return panel.ui.list.getCell(0) as HeroTalentItem;
}
const buttons = (row: HeroTalentItem) => [row.btn1, row.btn2, row.btn3].map(button => isSeen(button) && button.label);

test('a free row lets the player look around before he chooses', async () => {
  const row = await show({ status: 1, dot: 1 });
  expect([buttons(row), isSeen(row.red1)]).toEqual([['激活', false, false], true]);
  tap(row.frame3);
  expect([buttons(row), isSeen(row.red3), texts(row.boxText), sent()]).toEqual([
    [false, false, '激活'],
    true,
    ['天赋3', '效3'],
    [],
  ]);
  tap(row.btn3);
  expect(sent()).toEqual([['CG_TIANFU_ON_QUERY', { heroIndex: 4, id: 2, subID: 3 }]]);
});

test('of a chosen option the level can rise, and others take its place', async () => {
  const row = await show({ status: 1, choose: 2 });
  expect([buttons(row), isSeen(row.imgLv2)]).toEqual([[false, '升级', false], true]);
  for (const part of [row.btn2, row.frame2, row.frame1]) tap(part);
  expect(sent()).toEqual([
    ['CG_TIANFU_UP_QUERY', { heroIndex: 4, id: 2, subID: 2 }],
    ['CG_TIANFU_PREVIEW', { heroIndex: 4, id: 2, subID: 2 }],
    ['CG_TIANFU_ON_QUERY', { heroIndex: 4, id: 2, subID: 1 }],
  ]);
  const full = await show({ status: 1, choose: 2, isMaxLv: 1 });
  expect([buttons(full), texts(full.txtName2)]).toEqual([[false, false, false], ['已满级']]);
});

test.each([
  [0, '武将6星解锁'],
  [2, '可解锁'],
])('a row with status %i is closed, and asks what opens it', async (status, words) => {
  const row = await show({ status });
  expect([texts(row.boxLock), buttons(row)]).toEqual([[words], [false, false, false]]);
  tap(row.frame2);
  tap(row.boxLock);
  expect(sent()).toEqual([['CG_TIANFU_LOCK_QUERY', { heroIndex: 4, id: 2 }]]);
});

test('an option is activated or put in place of another, and its level ends at the top', async () => {
  const terms = { heroIndex: 4, id: 2, subID: 3 };
  receive('GC_BAG_LIST', { list: [{ ...material, cnt: 5, mainType: 1 }], isFirst: 1 });
  receive('GC_TIANFU_ON_QUERY', { ...terms, flag: 2, tianfuSub: [option(3)], item: [{ ...material, cnt: 5 }] });
  await settle();
  pass(500);
  const { ui } = HeroTalentActive.instance;
  expect([texts(ui.txtTitle), texts(ui.costs), isSeen(ui.redCost)]).toEqual([['天赋替换'], ['5/5'], true]);
  tap('btnReset');
  expect(sent()).toEqual([['CG_TIANFU_ON_DO', terms]]);

  const levels = (...list: number[]) => ({
    ...terms,
    tianfuSub: list.map(lv => option(3, lv)),
    items: [{ ...material, cnt: 9 }],
  });
  receive('GC_TIANFU_UP_QUERY', levels(4, 5));
  await settle();
  const level = HeroTalentUpPanel.instance.ui;
  expect([isSeen(level.btnUp), isSeen(level.redUp)]).toEqual([true, false]);
  receive('GC_TIANFU_UP_DO', levels(5));
  expect([isSeen(level.btnUp), isSeen(level.box1), isSeen(level.txtMax)]).toEqual([false, false, true]);
});

test.each([
  ['btnUnlock', () => receive('GC_TIANFU_LOCK_QUERY', { heroIndex: 4, id: 2, subList })],
  ['btnAct', () => receive('GC_TIANFU_ON_QUERY', { heroIndex: 4, id: 2, subID: 3, flag: 1, tianfuSub: [option(3)] })],
  ['btnUp', () => receive('GC_TIANFU_UP_QUERY', { heroIndex: 4, id: 2, subID: 2, tianfuSub: [option(2), option(2, 2)] })],
] as const)('a dialog that comes up right under a second tap pays for nothing: %s', async (button, answer) => {
  await show({ status: 1, choose: 2 });
  answer();
  await settle();
  pass(500);
  tap(button);
  expect(sent()).toHaveLength(1);
  for (const dialog of [HeroTalentUnlock, HeroTalentActive, HeroTalentUpPanel]) dialog.instance.close();
  pass(4000);
  sent();
  answer();
  tap(button);
  expect(sent()).toEqual([]);
});

test('what a raised level has changed does not bring back talents that the player has left', async () => {
  const talents = { heroIndex: 4, list: [{ id: 2, star: 6, subList, status: 1, choose: 2 }], item: material };
  await show(talents.list[0]);
  receive('GC_TIANFU_UP_QUERY', { heroIndex: 4, id: 2, subID: 2, tianfuSub: [option(2), option(2, 2)] });
  await settle();
  pass(500);
  tap(HeroTalentUpPanel.instance.ui.btnUp);
  HeroTalentUpPanel.instance.close();
  panel.close();
  receive('GC_TIANFU_QUERY', talents);
  expect(panel.inStage()).toBe(false);
  panel.show(4);
  hero.inStage = () => false;
  receive('GC_TIANFU_QUERY', talents);
  expect(panel.inStage()).toBe(false);
  hero.inStage = () => true;
  receive('GC_TIANFU_QUERY', talents);
  expect(panel.inStage()).toBe(true);
});

test('in the local world a reset gives back all that the talents have cost', async () => {
  const { session, ask } = await enter('gifted');
  const [{ hero }] = strongest(session);
  const { index: heroIndex } = hero;
  const power = () => strongest(session).find(each => each.hero === hero)!.power;
  const { GC_TIANFU_RESET_QUERY: terms } = await ask('CG_TIANFU_RESET_QUERY', { heroIndex });
  const before = power();
  const books = countOf(session, 404);
  await ask('CG_TIANFU_RESET_DO', { heroIndex });
  expect([countOf(session, 404), power() < before]).toEqual([books + terms.items[0].cnt, true]);
  expect(await ask('CG_TIANFU_RESET_QUERY', { heroIndex })).toHaveProperty('GC_CHAT_PAOMA');
  await ask('CG_TIANFU_LOCK_DO', { heroIndex, id: 1 });
  const { GC_TIANFU_QUERY: chosen } = await ask('CG_TIANFU_ON_DO', { heroIndex, id: 1, subID: 2 });
  await ask('CG_TIANFU_UP_DO', { heroIndex, id: 1, subID: 2 });
  expect([chosen.list[0].choose, countOf(session, 404)]).toEqual([2, books + terms.items[0].cnt - 7]);
});

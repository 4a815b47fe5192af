/*
 * Runs the renaming, looks and profile panels through a harness: a test opens a panel, feeds it
 * server messages with receive, taps controls by name, then compares toasts and outgoing messages.
 * Reading sent() also empties it, so a bare call drops what does not matter to the test. The
 * panels are shared instances that outlive a test, which is why the player is set up again before
 * each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { Global, Hero, RoleAttr } from '../../../core';
import { PlatformManager } from '../../../platform';
import { features } from '../../features';
import { RoleInfoPanel } from '../RoleInfoPanel';
import { ChangeHeadPanel } from './ChangeHeadPanel';
import { ChangeNamePanel } from './ChangeNamePanel';
import '../RoleHandler';
import '../../city/BusinessHandler';

const looks = ChangeHeadPanel.instance;
const naming = ChangeNamePanel.instance;
const profile = RoleInfoPanel.instance;
const toasts = () => texts(Global.broadcastLayer);
const tab = (index: number) => {
  tap(`item${index}`);
  sent();
};

beforeEach(() => {
  // Toasts are compared exactly, so those of the test before must have run out by now.
  pass(5000);
  sent();
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4, sex: 1, head: 3, headFrame: 1, body: '100002' };
  // The prices of 100 and 101 in the naming table lie on either side of this sum.
  Hero.setAttrValue(RoleAttr.ZUANSHI, 100);
});

// A Chinese character counts as 2 and a name may have 4 to 14: eight characters make 16 and fail,
// seven make 14 and pass. A price equal to the ingots at hand is still affordable.
test.each([
  ['', 0, '命名不能为空'],
  ['abc', 0, '角色名字过短'],
  ['一二三四五六七八', 0, '角色名字过长'],
  ['云长', 101, '元宝不足'],
  ['abcd', 100, null],
  ['一二三四五六七', 0, null],
])('the name "%s" at a price of %i: %s', async (name, price, fault) => {
  await open(naming);
  receive('GC_ROLE_CHANGE_NAME_QUERY', { price });
  pass(50);
  expect([naming.ui.boxCost.visible, sent().map(([name]) => name)]).toEqual([
    price > 0,
    ['CG_ROLE_CHANGE_NAME_QUERY', 'CG_ROLE_RANDOM_NAME'],
  ]);
  naming.ui.txtInput.text = name;
  tap('btnSure');
  expect([toasts(), sent()]).toEqual(fault ? [[fault], []] : [[], [['CG_ROLE_CHANGE_NAME', { roleName: name, sex: 0 }]]]);
});

test('the name is the one that was asked for, whatever stands in the field or is tapped by then', async () => {
  // The filter hands back another text than was typed, for the first tap only. The panel has to
  // remember this one, not the content of the field.
  vi.spyOn(PlatformManager, 'checkWords').mockImplementationOnce((_, pass) => pass({ text: '云*' }));
  await open(profile);
  await open(naming);
  naming.ui.txtInput.text = '云长啊';
  tap('btnSure');
  tap('btnSure');
  expect(sent().filter(([name]) => name === 'CG_ROLE_CHANGE_NAME')).toHaveLength(1);
  naming.close();
  // Opening again and receiving a random name overwrites the field while the answer is still due.
  naming.open();
  receive('GC_ROLE_RANDOM_NAME', { xing: '诸葛', name: '亮' });
  receive('GC_ROLE_CHANGE_NAME', { sex: 1, ret: 1 });
  expect([Hero.roleBase.name, profile.ui.txtName.text, naming.inStage()]).toEqual(['云*', '云*', false]);
  expect(toasts()).toEqual(['修改成功！']);
});

test('looks: the one in use stands first, then what he has; parts are joined, those of another tab forgotten', async () => {
  await open(looks);
  expect(sent()).toEqual([['CG_ROLE_HEAD_QUERY', { type: 6 }]]);
  receive('GC_ROLE_HEAD_QUERY', { type: 6, headList: [{ headID: 99, isActive: 1 }] });
  tab(0);
  // This ends the list of the tab that was left, so neither 99 nor 98 may turn up among the heads
  // of type 1.
  receive('GC_ROLE_HEAD_QUERY', { type: 6, isEnd: 1, headList: [{ headID: 98, isActive: 1 }] });
  const part = (isEnd: number, ...headList: object[]) => receive('GC_ROLE_HEAD_QUERY', { type: 1, isEnd, headList, useID: 3 });
  part(0, { headID: 7, desc: '招募后解锁' }, { headID: 5, isActive: 1 });
  part(1, { headID: 3, isActive: 1 }, { headID: 6, isActive: 1 });
  pass(100);
  await settle();
  // The pictures carry the ids in their file names, so the order on screen is read from the digits
  // before ".png".
  const seen = looks.ui.headPanel.children
    .flatMap(({ children }) => children)
    .flatMap(({ name, children }) => (name === 'ItemBg2' ? children : []))
    .flatMap(head => /\d+(?=\.png)/.exec((head as never as { skin: string }).skin) ?? []);
  // 3 is in use, 6 and 5 are owned, and 7 is locked although it arrived first.
  expect(seen).toEqual(['3', '6', '5', '7']);
});

test('what he has not got tells how to get it, and what he wears is not sent again', async () => {
  await open(looks);
  tab(3);
  tap('btnChange');
  expect(toasts()).toEqual(['请选择要更改的头像或装饰']);
  // Frame 9 is locked, 1 is owned but already worn as useID says, and 2 is owned and free to wear.
  // Only the last may send a request.
  for (const [headID, isActive, message] of [
    [9, 0, []],
    [1, 1, []],
    [2, 1, [['CG_ROLE_FRAME_SET', { frameID: 2 }]]],
  ] as const) {
    receive('GC_ROLE_HEAD_QUERY', { type: 4, isEnd: 1, headList: [{ headID, isActive, desc: '80级解锁' }], useID: 1 });
    pass(100);
    tap('imgBg');
    tap('btnChange');
    expect(sent()).toEqual(message);
  }
  expect(toasts()).toContain('80级解锁');
});

test('a title is worn by one button and taken off by another', async () => {
  await open(looks);
  tab(2);
  const tell = (id: number) => receive('GC_CHENGHAO_QUERY', { id, list: [{ id: 2, icon: 91001, isActive: 1 }] });
  tell(0);
  pass(100);
  tap('imgBg');
  tap('btnChangeTitle');
  // Worn twice it would come off again.
  tap('btnChangeTitle');
  tell(2);
  expect([looks.ui.btnChangeTitle.visible, Hero.roleBase.chenghao]).toEqual([false, 91001]);
  tap('btnHideTitle');
  // One message comes from the two taps on the wearing button and one from the hiding button. Both
  // carry the same id, since the server toggles the title.
  expect(sent()).toEqual(Array(2).fill(['CG_CHENGHAO_USE', { id: 2 }]));
});

test('the profile shows only what there is, and pays once a day', async () => {
  await logIn('official');
  await open(profile);
  const { ui } = profile;
  expect([ui.boxProgress.visible, ui.redReward.visible, ui.btnReward.disabled]).toEqual([true, true, false]);
  const before = Hero.getAttr(RoleAttr.ZUANSHI);
  tap('btnReward');
  await settle();
  expect([ui.redReward.visible, ui.btnReward.disabled]).toEqual([false, true]);
  expect(Hero.getAttr(RoleAttr.ZUANSHI)).toBeGreaterThan(before);
  expect(features.RoleInfoPanel).toBe(profile);
});

/*
 * Checks what messages about the player's role do to `Hero`, what the player is told and what goes
 * back to the server. Messages come in through `receive`, `pass` moves the time on, and `sent`
 * hands over the requests made since it was last called. `RoleHandler` is imported for its side
 * effect alone. `Hero` and `features` are shared between the tests, so they are set up before and
 * tidied after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { GameEvent, GameEventManager, Global, Hero, RoleAttr } from '../../core';
import { PlatformManager } from '../../platform';
import { Alert } from '../../ui';
import { features } from '../features';
import { ChangeNamePanel } from './looks/ChangeNamePanel';
import { PlayRecommendDialog } from './PlayRecommendDialog';
import { RoleFuncData } from './RoleFuncData';
import './RoleHandler';

const toasts = () => texts(Global.broadcastLayer);
/**
 * Turns names into the numbers of `RoleAttr`: `{ JINBI: 7 }` becomes one entry with the key of
 * JINBI and the value 7.
 */
const attrs = (values: Record<string, number>) =>
  receive('GC_ROLE_ATTR', { attrs: Object.entries(values).map(([name, value]) => ({ key: (RoleAttr as any)[name], value })) });

beforeEach(() => {
  pass(5000);
  // Called to drop what is still listed, so that a test counts only its own requests.
  sent();
  // A new object each time, because the tests change its name and sex.
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4, sex: 1 };
});
afterEach(() => {
  features.ChangeName1st = undefined;
});

test('new values are stored, and told where they count', () => {
  const power = vi.spyOn(PlatformManager, 'reportPowerChange');
  const fief = vi.fn();
  const values = vi.fn();
  features.FiefPanel = { checkLevelUp: fief } as never;
  GameEventManager.on(GameEvent.UPDATE_ATTR, null, values);
  attrs({ ZHANDOULI: 500, FLOWER: 10 });
  attrs({});
  // The first power value is reported to the platform but gives no toast, and neither it nor
  // FLOWER starts the fief check. `UPDATE_ATTR` has not been raised yet: it comes with a delay.
  expect([power.mock.calls.length, fief.mock.calls.length, values.mock.calls.length, toasts()]).toEqual([1, 0, 0, []]);
  attrs({ JINBI: 7, POP: 3, ZHANDOULI: 800 });
  pass(100);
  // After 100 ms three messages have led to a single `UPDATE_ATTR`, and JINBI and POP together to
  // a single fief check.
  expect([Hero.getAttr(RoleAttr.JINBI), fief.mock.calls.length, values.mock.calls.length]).toEqual([7, 1, 1]);
  // The toast gives the old power and the gain: 800 - 500 = +300.
  expect(toasts()).toEqual(['战力', '500', '+300']);
  features.FiefPanel = undefined;
});

test('a refused name changes nothing, and another one can be asked for', async () => {
  await open(ChangeNamePanel.instance);
  ChangeNamePanel.instance.ui.txtInput.text = '奉先';
  tap('btnSure');
  // With `ret` 0 the sex that comes along must be ignored as well, so it stays 1 and not 2.
  receive('GC_ROLE_CHANGE_NAME', { sex: 2, ret: 0, tip: '名字已被使用' });
  expect([Hero.roleBase.name, Hero.roleBase.sex, toasts()]).toEqual(['云长', 1, ['名字已被使用']]);
  // Takes away the first request, so that the 1 below can only come from the second tap. If the
  // refusal left the request pending, it would be 0.
  sent();
  tap('btnSure');
  expect([ChangeNamePanel.instance.inStage(), sent().length]).toEqual([true, 1]);
});

test('the first naming takes the name that was typed, and ends a task', () => {
  // Notes the name at the moment of the report, which proves that `Hero.roleBase` is already
  // updated by then. `named` may be declared below, as the function runs only later.
  const report = vi.spyOn(PlatformManager, 'reportChangeName').mockImplementation(() => named.push(Hero.roleBase.name));
  const named: string[] = [];
  // The server's answer carries no name, so `heroName` is the only source for 子龙.
  const first = { heroName: '子龙', inStage: () => true, close: vi.fn(), GC_ROLE_RANDOM_NAME: vi.fn() };
  features.ChangeName1st = first as never;
  receive('GC_ROLE_RANDOM_NAME', { xing: '诸葛', name: '亮' });
  receive('GC_ROLE_CHANGE_NAME', { sex: 2, ret: 1 });
  expect(first.GC_ROLE_RANDOM_NAME).toHaveBeenCalledWith('诸葛', '亮');
  expect(first.close).toHaveBeenCalledOnce();
  expect([Hero.roleBase.name, Hero.roleBase.sex, named]).toEqual(['子龙', 2, ['子龙']]);
  report.mockRestore();
  expect([sent().map(([name]) => name), toasts()]).toEqual([['CG_MAINTASK_FINISH'], []]);
});

test('what the server asks is answered only with yes', async () => {
  // Cancelling must send nothing at all, confirming exactly one message with an empty body.
  for (const [button, answers] of [
    ['btnCancel', []],
    ['btnConfirm', [['CG_ROLE_SECOND_SURE', {}]]],
  ] as const) {
    await open(Alert.instance, () => receive('GC_ROLE_SECOND_QUERY', { str: '确定离开联盟？' }));
    tap(Alert.instance.ui[button]);
    expect(sent()).toEqual(answers);
  }
});

test('a later report of closed functions takes the place of the earlier one', () => {
  expect(RoleFuncData.isOpen(5)).toBe(true);
  RoleFuncData.GC_ROLESYSTEM_QUERY([5]);
  RoleFuncData.GC_ROLESYSTEM_QUERY([6]);
  // The reported list names what is closed: after [5] and then [6], 5 is open again and 6 is shut.
  // An id given as a string is matched too.
  expect([RoleFuncData.isOpen(5), RoleFuncData.isOpen('6')]).toEqual([true, false]);
});

// A day other than 0 decides the wording even when a level is given, as in the first row. With day
// 0 the level is named, and 203 has a phrase of its own.
test.each([
  [302, 30, 3, '开服3天开启，可参与以下玩法提升等级和战力'],
  [203, 30, 0, '30级可继续挑战，可参与以上玩法提升等级和战力'],
  [302, 30, 0, '30级开启，可参与以上玩法提升等级和战力'],
])('the advice for feature %i, due at level %i or on day %i', async (id, lv, openday, words) => {
  const dialog = PlayRecommendDialog.instance;
  await open(dialog, () => dialog.Show(id));
  expect(sent()).toEqual([['CG_WANFA_TUIJIAN_QUERY', { roleSystemID: id }]]);
  receive('GC_WANFA_TUIJIAN_QUERY', { lv, openday });
  // An empty answer that follows must not wipe out the advice already on show.
  receive('GC_WANFA_TUIJIAN_QUERY', {});
  expect(texts(dialog.ui)).toContain(words);
  tap(dialog.ui.btnSkip1);
  expect([dialog.inStage(), sent()]).toEqual([false, [['CG_ITEM_QUERY', { itemID: 913 }]]]);
  await settle();
});

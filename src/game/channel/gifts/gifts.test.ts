/*
 * Drives the gift dialogs on the client with answers made up by hand, and in the last test asks
 * the server side itself. A client test calls the panel or taps its buttons, plays the server with
 * receive, and then looks at what was sent, called or shown. Toasts and the platform's calls are
 * set anew before each test. The panels are single instances shared by the tests, so what one test
 * leaves in BindPhonePanel is still there in the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { goOnTo, isSeen, open, pass, receive, sent, settle, tap, texts, wait } from '../../../../test/harness';
import { answerHttp } from '../../../../test/http';
import { enter } from '../../../../test/world';
import { features, Global } from '../../../core';
import { logics } from '../../../platform';
import { PanelManager } from '../../../ui';
import '../../events/EventHandler';
import { YunyingLogic } from '../../main/YunyingLogic';
import { MTAddDesktopPanel, WxFirstSharePanel } from './appGifts';
import { BindPhonePanel } from './pageGifts';
import { ZvBindPhonePanel } from './ZvBindPhonePanel';

let heard: string[];

beforeEach(() => {
  heard = [];
  features.toast = text => heard.push(text);
  Global.GLOBAL_PF = 'test';
  logics.test = {};
  answerHttp(() => '');
});

const names = () => sent().map(([name]) => name);

test('the icon for binding a phone stands until the reward is taken, and only a tap on it opens the dialog', async () => {
  const { instance: panel } = BindPhonePanel;
  const hasIcon = () => YunyingLogic.getSpecialDataIndex(271) >= 0;
  // The page reports first, while the server has told nothing yet, so the panel asks at once. That
  // is the single query expected below.
  panel.onShowBindPhone(0);
  expect(names()).toEqual(['CG_CASSOVINE_BIND_PHONE_QUERY']);
  receive('GC_CASSOVINE_BIND_PHONE_QUERY', { items: [{ id: 1 }] });
  await settle();
  // Nobody has called show() so far, so the answer sets the icon but opens nothing.
  expect([hasIcon(), panel.inStage()]).toEqual([true, false]);

  // Plays the page: the step succeeds at once and is reported as status 1, so the first tap starts
  // the step and the later ones claim.
  logics.test!.bindPhone = () => panel.onBindPhone(1);
  await open(panel, () => {
    PanelManager.open(271);
    receive('GC_CASSOVINE_BIND_PHONE_QUERY', {});
  });
  tap('btnStep');
  // Drops the messages up to here, so that the names below come from the next two taps alone.
  sent();
  tap('btnStep');
  // The claim before it is still unanswered, so this tap sends neither a second claim nor a second
  // query.
  tap('btnStep');
  expect(names()).toEqual(['CG_CASSOVINE_BIND_PHONE_GET', 'CG_CASSOVINE_BIND_PHONE_QUERY']);
  receive('GC_CASSOVINE_BIND_PHONE_QUERY', { isGet: 1 });
  expect([hasIcon(), isSeen(panel.ui.imgTaken), isSeen(panel.ui.btnStep)]).toEqual([false, true, false]);
});

test('the dialog for binding a phone does not cover what the player has gone on to', async () => {
  const { instance: panel } = BindPhonePanel;
  const { instance: next } = WxFirstSharePanel;
  const answer = () => receive('GC_CASSOVINE_BIND_PHONE_QUERY', { items: [{ id: 1 }] });
  panel.onShowBindPhone(0);
  panel.show();
  await open(panel, answer);
  panel.close();
  // Asks again, but the player moves to another panel before the answer comes. The wish to open is
  // still set then, and the late answer must not act on it.
  panel.show();
  await goOnTo(next);
  answer();
  expect(panel.inStage()).toBe(false);
});

test('a phone is bound by a code; what is no number is never sent', async () => {
  const { instance: panel } = ZvBindPhonePanel;
  const calls: unknown[] = [];
  logics.test = { getPhoneCode: phone => calls.push(phone), bindPhoneWithYzm: (...typed) => calls.push(typed) };
  await open(panel, () => {
    panel.show();
    receive('GC_BIND_PHONE_QUERY', { items: [{ id: 1 }] });
  });
  const { txtPhone, txtYzm } = panel.ui;
  // Nothing, a number starting with 2 and one of ten digits each bring a toast; only the last is
  // sent.
  for (const typed of ['', '23800138000', '1380013800', '13800138000']) {
    txtPhone.text = typed;
    tap('btnYzm');
  }
  // Tapped again right after a code was asked for, the button neither asks nor complains.
  tap('btnYzm');
  tap('btnBind');
  txtYzm.text = '0425';
  tap('btnBind');
  expect(calls).toEqual(['13800138000', ['13800138000', '0425']]);
  expect(heard).toEqual(['请先输入要绑定的手机号', '请输入正确的手机号', '请输入正确的手机号', '请先输入验证码']);
  receive('GC_BIND_PHONE_QUERY', { isGet: 1 });
  await settle();
  expect(panel.inStage()).toBe(false);
});

test('the invitation to share comes once, when the city has loaded', async () => {
  const { instance: panel } = WxFirstSharePanel;
  panel.show();
  await settle();
  expect(panel.inStage()).toBe(false);
  receive('GC_SHARE_PLATFORM_FIRST_TIP', { rewards: [{ id: 1 }] });
  // It waits until the player looks at his city.
  Object.assign(features, { MainPanel: { inStage: () => true } });
  panel.show();
  await wait(() => panel.inStage());
  pass(1000);
  let shared = 0;
  logics.test = { share: () => void shared++ };
  tap('btnStep');
  panel.show();
  await settle();
  expect([shared, panel.inStage()]).toEqual([1, false]);
});

test('who comes by the icon on his desktop sees the dialog only if a reward is ready', async () => {
  const { instance: panel } = MTAddDesktopPanel;
  // The event has id 7 here, unlike its panel 700, and the answer must be matched by that id.
  const comesWith = async (state: number) => {
    panel.changeReward();
    receive('GC_YUNYING_GROUP_LIST', { panelID: 700, list: [{ id: 7, panelID: 700 }] });
    expect(names()).toEqual(['CG_YUNYING_GROUP_LIST', 'CG_ADD_DESKTOP_CANGET', 'CG_ABS_ACT_DETAIL_QUERY']);
    receive('GC_ADD_DESKTOP_QUERY', { absActID: 7, data: { state } });
    await settle();
    return panel.inStage();
  };
  // State 2 means taken and 1 ready to take, as desktopState on the server has it.
  expect(await comesWith(2)).toBe(false);
  expect(await comesWith(1)).toBe(true);
  expect(texts(panel.ui.btnStep)).toEqual(['领取奖励']);
});

test('each gift is given once, and only apps have them', async () => {
  vi.stubEnv('EVENTS', '');
  const { ask } = await enter('someone');
  const ids = async () => (await ask('CG_YUNYING_GROUP_LIST', { panelID: 520 })).GC_YUNYING_GROUP_LIST.list.map(({ id }) => id);
  expect(await ids()).toEqual([]);
  await ask('CG_ASK_LOGIN', { account: 'someone', pf: '{"pf":"vellumor"}' });
  expect(await ids()).toEqual([520]);
  expect(await ask('CG_METASTASIS_PF_CLIENT_GET', { absActID: 520 })).toHaveProperty('GC_ITEM_BAG_CHANGE');
  expect(await ids()).toEqual([]);
  // The gift is already noted as taken, so the second claim changes no bag.
  expect(await ask('CG_METASTASIS_PF_CLIENT_GET', { absActID: 520 })).not.toHaveProperty('GC_ITEM_BAG_CHANGE');
});

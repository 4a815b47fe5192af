/*
 * Tests the dialogs of this folder and the notice after a tour by playing the server's messages
 * and reading what is shown or sent; the last test asks the local server itself. The dialogs are
 * single instances and Hero is shared, so what one step sets still holds in the next, and the
 * order of the steps matters.
 */
import { expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { open, pass, receive, sent, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Global, Hero } from '../../../core';
import { ItemData } from '../../../net';
import { features } from '../../features';
import '../BusinessHandler';
import { InspectionRewardPanel } from '../popups/InspectionRewardPanel';
import { BuildCollectPanel } from './BuildCollectPanel';
import { BuildProductPanel } from './BuildProductPanel';
import { OffLinePanel } from './OffLinePanel';

const HOUR = 3600;
const toasts = () => texts(Global.broadcastLayer);
// At level 10 on day 3, goods that need level 20 or day 5 are still locked.
Hero.roleBase = { uuid: 'u', name: '云长', lv: 10, epoch: 4 };
Hero.serverOpenDay = 3;

// Each row holds the two cards, the hours that count, the width of the bar, the offers for month
// and lifetime, and the lines on the cards. Twelve hours fill a limit of 8 or 12, but only half of
// 24: 208 of 416.
test.each([
  [0, 0, '8', 416, [true, false], ['月卡加成：4小时未解锁', '终身卡加成：12小时未解锁']],
  [1, 0, '12', 416, [false, true], ['月卡加成：4小时', '终身卡加成：12小时未解锁']],
  [1, 1, '24', 208, [false, false], ['月卡加成：4小时', '终身卡加成：12小时']],
])('away for 12 hours with cards %i and %i: at most %s count', async (isMonth, isFinal, most, width, offers, lines) => {
  const list = [
    { id: 900, cnt: 5 },
    { id: 913, cnt: 70 },
  ];
  receive('GC_BUSINESS_BUILDING_OFFLINE', { list, ts: 12 * HOUR, tsTech: 8 * HOUR, isMonth, isFinal, getJb: 12 });
  const { instance } = OffLinePanel;
  await open(instance);
  const { ui } = instance;
  expect([ui.txtMost.text, ui.imgTime.width]).toEqual([`最多获得${most}小时离线收益`, width]);
  expect([ui.boxMonth.visible, ui.boxFinal.visible]).toEqual(offers);
  expect([ui.txtPeople.text, ui.txtSilver.text]).toEqual(['70', '12']);
  tap(ui.btnHelp);
  expect(texts(ui.boxTime)).toEqual(expect.arrayContaining(lines));
  tap(ui.btnCloseTime);
});

test('the gatherer says what he may bring, and works while there is time', async () => {
  const dialog = BuildCollectPanel.instance;
  dialog.show();
  // Until GC_BUSINESS_QUERY names a place there is no id to ask with, so nothing is sent.
  expect(sent()).toEqual([]);
  receive('GC_BUSINESS_QUERY', { collect: [{ id: 24, name: '麦田' }] });
  dialog.show();
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 24, op: 5, param: '' }]]);
  // Listed from the highest level down, to prove the sorting. The first is both too early and too
  // high, and then the day is what it tells.
  const list = [
    { item: { id: 902 }, needLv: 30, openDay: 5 },
    { item: { id: 901 }, needLv: 20 },
    { item: { id: 900 }, needLv: 1, cur: 4, max: 10 },
  ];
  await open(dialog, () => receive('GC_BUSINESS_ONEKEY_QUERY', { list, leftTime: 100 }));
  // The pattern picks out the count lines. The open one tells what is left: 10 - 4 = 6 of 10.
  expect(texts(dialog.ui.list).filter(text => /[天级/]/.test(text))).toEqual(['6/10', '20级', '开服第5天']);
  expect([dialog.ui.btnStart.visible, dialog.ui.btnPause.visible]).toEqual([true, false]);
  receive('GC_BUSINESS_ONEKEY_REFRESH', { isStart: 1 });
  pass(2000);
  // Two seconds of work leave 98 of 100, which is 1:38.
  expect(dialog.ui.txtTime.text).toBe('00:01:38');
  Hero.monthCard = true;
  receive('GC_BUSINESS_ONEKEY_QUERY', { list, leftTime: 100 });
  expect(dialog.ui.btnStart.visible).toBe(false);
  // Empties the record, so that only the requests of the two taps are compared.
  sent();
  const { btnPause } = dialog.ui;
  tap(btnPause);
  tap(btnPause);
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 24, op: 7, param: '' }]]);
  // Without isStart he counts as resting, so the start button is back.
  receive('GC_BUSINESS_ONEKEY_REFRESH', {});
  expect([dialog.ui.btnStart.visible, btnPause.visible]).toEqual([true, false]);

  receive('GC_BUSINESS_ONEKEY_QUERY', { list, leftTime: 0 });
  sent();
  // The month card keeps this button in sight even with no time left; the tap then brings a notice
  // and no request.
  tap('btnStart');
  expect([sent(), toasts()]).toEqual([[], ['采集时间不足']]);
  Hero.monthCard = false;
  // Midnight brings him new time.
  receive('GC_BUSINESS_ONEKEY_REFRESH', { lefTime: 7200 });
  // 7200 is more than a minute above the 0 he had, so the dialog asks anew.
  expect(sent()).toEqual([['CG_BUSINESS_OP', { id: 24, op: 5, param: '' }]]);

  // Whoever sends him off is back in the city, and stays there.
  const told = () => receive('GC_BUSINESS_ONEKEY_QUERY', { list, leftTime: 100 });
  told();
  pass(1000);
  tap('btnStart');
  // An answer that comes after the city was entered must not open the dialog again.
  told();
  expect(dialog.inStage()).toBe(false);
});

test('the economy lists what there is, in the order of its numbers', async () => {
  const stock = (id: number, num: number, type = 1) => ({ id, icon: id, name: `货${id}`, num, type });
  // 902 has run out and 913 is of another type, so both drop out; the other two arrive in the
  // wrong order.
  receive('GC_BUSINESS_PRODUCT', { list: [stock(903, 5), stock(901, 7), stock(902, 0), stock(913, 9, 2)] });
  await open(BuildProductPanel.instance);
  expect(BuildProductPanel.instance.ui.list.array.map(({ id }) => id)).toEqual([901, 903]);
});

test('a tour tells all that it has brought, but only the first friend', () => {
  pass(4000);
  const item = [1, 2].map(id => Object.assign(new ItemData(), { id, name: `物${id}`, cnt: id }));
  const loveEvent = ['青萝', '红袖'].map(name => ({ name, favor: 3 }));
  // Only two fields are filled, hence the cast. The entry is taken away again right after use, so
  // that no later test meets it.
  features.InspectionPanel = { eventdata: { item }, loveEvent } as never;
  InspectionRewardPanel.show();
  features.InspectionPanel = undefined;
  const told = toasts().join(' ');
  expect([told.includes('物1'), told.includes('物2'), told.includes('青萝亲密度+3'), told.includes('红袖')]).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

test('in the local world gathered goods wait until they are claimed', async () => {
  const { ask, session } = await enter('an old gatherer');
  // Op 7 sends him to work, 6 is the one for the ad and serves here to read his state, and 8 takes
  // the goods.
  await ask('CG_BUSINESS_OP', { id: 24, op: 7 });
  // Waits in real time, a little over a second, so that he has gathered something.
  await new Promise(done => setTimeout(done, 1100));
  const { collectCnt, isStart } = (await ask('CG_BUSINESS_OP', { id: 24, op: 6 })).GC_BUSINESS_ONEKEY_REFRESH;
  expect([collectCnt > 0, isStart]).toEqual([true, 1]);
  // Counted before the claim, since it is the claim that must raise it.
  const copper = countOf(session, 921);
  expect((await ask('CG_BUSINESS_OP', { id: 24, op: 8 })).GC_BUSINESS_ONEKEY_REFRESH.collectCnt).toBe(0);
  expect(countOf(session, 921)).toBeGreaterThan(copper);
});

/*
 * Checks the question, help and ad dialogs from their opening to the callback or text that comes
 * out. A question hands its answer to the callback given to `Alert.show`; the help waits for the
 * server's message before it comes up; an ad grants its action when the platform reports its end.
 * The dialogs are single instances, so some tests open one again at once to see that nothing is
 * left from before. Language, ads and month card are global and are put back at the end of the
 * test that changes them.
 */
import { expect, test, vi } from 'vitest';
import { isSeen, open, pass, press, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Global, Hero, LangManager } from '../../core';
import { logics } from '../../platform';
import '../../game/settings/SettingHandler';
import { AdPanel, Alert, CommonHelpPanel, translatedHelp } from '.';

/**
 * The first three are answers, `BLACK` being that of a tap beside the dialog. `ONE` and `TWO`
 * choose how many buttons there are.
 */
const { CONFIRM, CANCEL, BLACK, ONE, TWO } = Alert;
const alert = Alert.instance;
const help = CommonHelpPanel.instance;

test('a question is answered once, by a button or by a tap beside it', async () => {
  const answered = vi.fn();
  await open(alert, () => Alert.show('出兵吗', answered));
  expect(texts(alert.ui)).toEqual(expect.arrayContaining(['出兵吗', '取消', '确认']));
  expect([isSeen(alert.ui.btnLogin), isSeen(alert.ui.btnConfirmOne)]).toEqual([false, false]);
  tap('btnCancel');
  await open(alert, () => Alert.show('出兵吗', answered, ONE));
  expect(isSeen(alert.ui.btnCancel)).toBe(false);
  tap('btnConfirmOne');
  await open(alert, () => Alert.show('出兵吗', answered, TWO, true, '今日不再提示', '', '前往'));
  // This is the tick box of the question. Tapping it gives no answer, but its state goes along as
  // the second argument, even when the question is then dismissed by a tap beside it.
  tap('btnLogin');
  press(20, 20);
  // The next question is another one.
  await open(alert, () => Alert.show('撤兵吗', answered, TWO, true));
  // The tick of the question before is gone, so `false` is passed.
  tap('btnConfirm');
  expect(answered.mock.calls).toEqual([
    [CANCEL, false],
    [CONFIRM, false],
    [BLACK, true],
    [CONFIRM, false],
  ]);
});

test('a question over an open one dismisses that, and gets its own answer', async () => {
  const first = vi.fn();
  const second = vi.fn();
  await open(alert, () => Alert.show('第一问', first));
  // The open question is answered with `BLACK` within this very call, before any time passes, so
  // that its caller is not left waiting.
  Alert.show('第二问', second);
  expect([first.mock.calls.length, first.mock.lastCall![0]]).toEqual([1, BLACK]);
  expect(texts(alert.ui)).toContain('第二问');
  // An answer may lead to the next question at once.
  second.mockImplementation(() => Alert.show('第三问'));
  tap('btnConfirm');
  await settle();
  // Closing the second question must not close the third, which its own callback has just put into
  // the same dialog.
  expect([second.mock.calls.length, first.mock.calls.length, texts(alert.ui).includes('第三问')]).toEqual([1, 1, true]);
});

test('a double tap does not answer the question that its first tap has led to', async () => {
  const answered = vi.fn();
  await open(alert, () => Alert.show('转让会长吗', () => Alert.show('真的吗', answered)));
  tap('btnConfirm');
  // 150 ms after the new question has come up a tap is still ignored; at 550 ms it counts.
  pass(150);
  tap('btnConfirm');
  expect([answered.mock.calls.length, alert.inStage()]).toEqual([0, true]);
  pass(400);
  tap('btnConfirm');
  expect(answered.mock.calls).toEqual([[CONFIRM, false]]);

  // Beside the buttons it would only close the question again.
  press(20, 20);
  Alert.show('出兵吗');
  pass(150);
  press(20, 20);
  expect(alert.inStage()).toBe(true);
});

test('the help shows what was asked for last', async () => {
  help.show(12);
  help.show(13);
  receive('GC_HELP_MISC_QUERY', { id: 12, title: '帮助', content: '旧' });
  await settle();
  // The answer for 12 came after 13 had been asked for, so it is dropped and the dialog stays
  // closed.
  expect([sent().length, help.inStage()]).toEqual([2, false]);
  await open(help, () => receive('GC_HELP_MISC_QUERY', { id: 13, title: '封地', content: '一<br/>二' }));
  expect(texts(help.ui)).toEqual(expect.arrayContaining(['封地', '一二']));
  const { height } = help.ui.box;
  // A new answer for the same topic redraws the open dialog. 60 lines are more than the box can
  // grow to hold, so the rest has to be scrolled.
  receive('GC_HELP_MISC_QUERY', { id: 13, title: '封地', content: '长<br/>'.repeat(60) });
  pass(20);
  expect(help.ui.box.height).toBeGreaterThan(height);
  expect(help.ui.panel.vScrollBar!.max).toBeGreaterThan(0);
});

test('each line of a help text is translated, whatever numbers stand in it', () => {
  Global.GLOBAL_LANG = 'en';
  LangManager.langPacks = {
    '1、4件相同的装备可合成一件。': '1. Four make one.',
    '二、花费{1}元解锁。': '2. It costs {1}.',
    元宝: 'Ingots',
    '{1}、{2}': '{1}. {2}',
    '{1}：{2}': '{1}: {2}',
  };
  // The first line is found as it stands, with its numbers. The second is found once 68 has become
  // `{1}`. The third is in no pack as a whole: it is split at `、` into 3 and the rest, the rest at
  // `：`, and the parts are translated by themselves.
  const lines = ['1、4件相同的装备可合成一件。', '二、花费68元解锁。', '3、元宝×5：7.5%'];
  expect(translatedHelp(lines.join('<br/>')).split('<br/>')).toEqual([
    '1. Four make one.',
    '2. It costs 68.',
    '3. Ingots ×5: 7.5%',
  ]);
  Global.GLOBAL_LANG = 'cn';
});

test('the contents of a box are listed with their odds, under the number that the server has for all boxes', async () => {
  // For a box, `show` sends the item's number in another message, and the answer comes under 150
  // and not under the 160 asked for. A message with 160 is therefore not the one to show.
  help.show(160, 4711);
  expect(sent()).toEqual([['CG_ITEM_RANDOM_CONTENT_HELP', { itemID: 4711 }]]);
  receive('GC_HELP_MISC_QUERY', { id: 160, title: '概率', content: '错' });
  // Entries end with `|` and consist of name, count and odds, parted by `;`. The last `|` must not
  // add an empty third line, and a tag in a name stays text.
  await open(help, () => receive('GC_HELP_MISC_QUERY', { id: 150, title: '概率', content: '元宝;100;25|<b>剑;1;75|' }));
  expect(help.ui.txtHtml.layout.runs.map(run => run.text)).toEqual(['1、元宝x100概率---25%', '2、<b>剑x1概率---75%']);
});

test('an ad grants its action once; without ads, and to holders of a card, it is granted at once', async () => {
  const granted = vi.fn();
  const ad = AdPanel.instance;
  ad.show('免费祝福', granted);
  // No ad can be played yet, so the action is granted within the call, and the server is told.
  expect([granted.mock.calls.length, sent()]).toEqual([1, [['CG_BUSINESS_PLAY_AD', {}]]]);

  let watched = () => {};
  // Keeps the platform's callback, so that the test decides when the ad is over.
  logics[''] = { playAd: done => (watched = done) };
  await open(ad, () => ad.show('免费祝福', granted));
  tap('btnPlayAd');
  // The dialog closes when the ad starts, but nothing is granted before its end.
  expect([ad.inStage(), granted.mock.calls.length]).toEqual([false, 1]);
  watched();
  watched();
  // The platform may report the end twice; the second report neither grants nor sends anything.
  expect([granted.mock.calls.length, sent().length]).toEqual([2, 1]);
  Hero.monthCard = true;
  ad.show('免费祝福', granted);
  expect(granted).toHaveBeenCalledTimes(3);
  Hero.monthCard = false;
  delete logics[''];
});

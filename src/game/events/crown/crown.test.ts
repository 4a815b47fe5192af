/*
 * Checks the crown from both ends. The first tests feed made-up server messages to the client's
 * panels and look at texts, at what is on stage and at what was sent; the last ones ask the server
 * itself as a named player and read its answers. The panels are single instances behind one login,
 * so state lasts from one test to the next. Therefore a bare sent() drops older messages before a
 * count, and clocks and settings are put back after use.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { did } from '../../../../server/deeds';
import { logIn, mute, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero } from '../../../core';
import { PanelManager } from '../../../ui';
import { RoleSystemData } from '../../roleSystem/RoleSystemData';
import './KfExtActHandler';
import { KFCrownADFightPanel, KFCrownADPrePanel } from './KFCrownADPanels';
import { KFCrownBoardPanel, KFCrownTopupBoardPanel } from './KFCrownBoardPanel';
import { KFCrownEnterPanel } from './KFCrownEnterPanel';
import { KFCrownRewardInDialog } from './KFCrownRewardInDialog';

// One minute for tests and hooks alike. It stands above beforeAll so that the login gets the
// longer limit too.
vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });
beforeAll(async () => {
  await logIn();
});

const scores = KFCrownBoardPanel.instance;
const topUps = KFCrownTopupBoardPanel.instance;
/**
 * An empty name gives an empty roleBase, which is how a vacant place arrives. The value is 40
 * throughout, and later tests look for that number.
 */
const entry = (rank: number, name: string) => ({ rank, roleBase: name ? [{ name, svrIndex: 7, lv: 3 }] : [], value: 40 });

test('before the crown begins its hub gives way to a countdown, which asks again only after a pause', async () => {
  const hub = KFCrownEnterPanel.instance;
  const eve = KFCrownADPrePanel.instance;
  // State 1 means that the crown has yet to start, 2 that it runs; leftTime is in seconds.
  const tell = (state: number, leftTime: number) =>
    receive('GC_KFEXTACT_QUERY', { actType: 1, panelID: 46, state, desc: '周一', leftTime });
  await open(hub);
  await settle();
  sent();
  await open(eve, () => tell(1, 2));
  expect([eve.ui.txtTime.text, hub.inStage()]).toEqual(['1秒', false]);
  // Longer than the two seconds that were left, so the countdown has run out: the hub is back and
  // has asked the server exactly once.
  pass(2500);
  await settle();
  expect([eve.inStage(), hub.inStage()]).toEqual([false, true]);
  const questions = () => sent().filter(([name]) => name === 'CG_KFEXTACT_QUERY').length;
  expect(questions()).toBe(1);
  // A server that is a little late.
  await open(eve, () => tell(1, 0));
  // With nothing left on the clock the countdown still stays for a moment. Half a second in, no
  // question has gone out; without that pause a late server would be asked over and over.
  pass(500);
  expect([eve.inStage(), questions()]).toEqual([true, 0]);
  pass(1000);
  await settle();
  tell(2, 60);
  expect([hub.inStage(), KFCrownADFightPanel.instance.ui.txtTime.text]).toEqual([true, '1分0秒']);
  // Who doesn't want to wait can leave: the hub would ask, and bring the countdown back.
  await open(eve, () => tell(1, 60));
  pass(500);
  tap('btnClose');
  await settle();
  expect([eve.inStage(), hub.inStage()]).toEqual([false, false]);
});

test('a countdown that comes late does not cover what the player has gone on to', async () => {
  mute(true);
  await open(KFCrownEnterPanel.instance);
  await settle();
  KFCrownEnterPanel.instance.close();
  mute(false);
  // The hub is already closed when this arrives. A minute is left, so only the closed hub can be
  // the reason why no countdown opens.
  receive('GC_KFEXTACT_QUERY', { actType: 1, panelID: 46, state: 1, leftTime: 60 });
  await settle();
  expect(KFCrownADPrePanel.instance.inStage()).toBe(false);
});

test('places that nobody has are vacant; a server may stand before the name', async () => {
  await open(scores);
  await settle();
  // One name with its server in front, one without, and one vacant place. The second gets its
  // server from svrIndex, 7 becoming 7服, and the third reads 虚位以待.
  const top = [entry(1, '[S3]白鹿'), entry(2, '折柳'), entry(3, '')];
  // Rank 0 means that the player has no place, and his value 40 goes into {1} of mydesc. No
  // leftTime is given, so the time stays empty.
  receive('GC_KFEXTACT_BOARD_QUERY', { actType: 1, top, myData: entry(0, '我'), mydesc: '积分{1}' });
  const { podium, medal, txtValue, txtTime } = scores.ui;
  expect([texts(podium), texts(medal), txtValue.text, txtTime.text]).toEqual([
    expect.arrayContaining(['[S3]', '白鹿', '7服', '折柳', '虚位以待']),
    ['未上榜'],
    '积分40',
    '',
  ]);
  // This is for another event.
  receive('GC_KFEXTACT_BOARD_QUERY', { actType: 4, myData: entry(5, '别人') });
  expect(scores.ui.txtName.text).toBe('我');
});

test.each([
  [0, '充值500元以上可上榜'],
  [1, '需获得VIP经验≥500'],
])('what a place takes, with prices shown as %i', async (type, words) => {
  await open(topUps);
  await settle();
  // needText reads this setting while a row is drawn. It has to be set before the message comes
  // and may go back to 0 only after settling, or the words for money would appear in both cases.
  Hero.showPriceType = type;
  receive('GC_KFEXTACT_BOARD_QUERY', { type: 1, actType: 1, rewards: [{ minRank: 4, maxRank: 10, value: 500 }] });
  await settle();
  Hero.showPriceType = 0;
  expect(texts(topUps.ui.panelTiers)).toEqual(expect.arrayContaining(['4~10', words]));
});

test('one event keeps its scores secret', async () => {
  const dialog = KFCrownRewardInDialog.instance;
  await open(scores);
  sent();
  // The button on the board opens the dialog, which sends a single question, for type 0, the
  // ranking by score.
  await open(dialog, () => tap('btnBox'));
  expect(sent()).toEqual([['CG_KFEXTACT_BOARD_RANK_QUERY', { type: 0 }]]);
  for (const [actType, seen] of [
    [3, false],
    [1, true],
  ] as const) {
    // The same list comes twice and only actType differs: for 3 the value 40 must not appear, for
    // 1 it must.
    receive('GC_KFEXTACT_BOARD_RANK_QUERY', { actType, list: [entry(4, '白鹿')] });
    await settle();
    expect(texts(dialog.ui.listPanel).includes('40')).toBe(seen);
  }
});

test('a link to a ranking asks how the crown stands before it asks for the places', async () => {
  sent();
  await open(topUps, () => PanelManager.open(4103));
  await settle();
  // The order matters. The server answers a question for type 1 with the event that the player
  // opened last, and CG_KFEXTACT_QUERY is what makes that the crown.
  expect(sent()).toEqual([
    ['CG_KFEXTACT_QUERY', {}],
    ['CG_KFEXTACT_BOARD_QUERY', { type: 1 }],
  ]);
});

test('while the arena is fought across servers, it is marked', () => {
  // The mark follows the latest message: 1 sets it for 301, and the 4 that comes next takes it
  // away again.
  for (const actType of [1, 4]) {
    receive('GC_KFEXTACT_STATE_QUERY', { actType });
    expect(RoleSystemData.isKuaFuBattle(301)).toBe(actType === 1);
  }
});

test('each day another event is marked', async () => {
  const { ask } = await enter('racer');
  const marked = async () => (await ask('CG_ASK_LOGIN', { account: 'racer' })).GC_KFEXTACT_STATE_QUERY.actType;
  const first = await marked();
  const now = Date.now();
  // One day in milliseconds. The server picks from its two events by the number of the day modulo
  // 2, so two days in a row give 2 and 4, in an order that depends on the date; hence the sorting
  // below.
  vi.setSystemTime(now + 86_400_000);
  const second = await marked();
  vi.setSystemTime(now);
  expect([first, second].sort()).toEqual([2, 4]);
});

test('on Monday the places of the week before are paid', async () => {
  const { ask, session } = await enter('champion');
  const log = () => ask('CG_ASK_LOGIN', { account: 'champion' });
  const mails = async () => {
    const { GC_MAIL_QUERY } = await ask('CG_MAIL_QUERY', { type: 1 });
    return GC_MAIL_QUERY.list.filter(({ senderName }) => senderName === '跨服大奖赛').length;
  };
  // Ten points for each deed make a score of 5000, enough for a place that brings a prize.
  did(session, 'arena', 500);
  // The first login stores this week's score but pays nothing. At the login a week later the
  // server pays from that stored score before it overwrites it, so exactly one mail comes. The
  // prize for top-ups would bear another title and isn't counted here.
  await log();
  const before = await mails();
  const now = Date.now();
  vi.setSystemTime(now + 7 * 86_400_000);
  await log();
  const after = await mails();
  vi.setSystemTime(now);
  expect([before, after]).toEqual([0, 1]);
});

test('a place waits for somebody who has paid enough for it', async () => {
  const { ask } = await enter('racer');
  const { list } = (await ask('CG_KFEXTACT_BOARD_RANK_QUERY', { type: 1 })).GC_KFEXTACT_BOARD_RANK_QUERY;
  // A vacant place has value 0; a taken one has at least what it needs. There are 20 places
  // because the last range of the tiers ends at 20.
  expect(list.every(({ roleBase, value, needValue }) => (roleBase.length === 0 ? value === 0 : value >= needValue))).toBe(true);
  expect([list.length, list.filter(({ roleBase }) => roleBase.length > 0).length > 3]).toEqual([20, true]);
});

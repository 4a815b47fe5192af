/*
 * Checks the realm's main screen and treasure dialog against server answers fed in by hand, and in
 * the last test the server's season itself. `realm` plays an answer about the phase, `asked`
 * counts the queries the client has sent since, and `pass` moves the game's time on. Most of what
 * is tested hangs on order: what was answered last, which screen is open, and when a phase runs
 * out.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import './UnionTerrHandler';
import type { Partly } from '../../../server/session';
import type { ServerFields } from '../../generated/net/fields';
import { RewardCommonPanel } from '../../ui';
import { FamilyMjMain } from './FamilyMjMain';
import { FamilyMjTreasurtDialog } from './FamilyMjTreasurtDialog';
import { FamilyMjTreasure } from './relic/FamilyMjTreasure';
import { gather, season } from './server';

const main = FamilyMjMain.instance;
/**
 * Ninety seconds are left unless a test says otherwise, which the screen writes as 00:01:30.
 */
const realm = (told: Partly<ServerFields['GC_UNION_TERR_QUERY']>) => receive('GC_UNION_TERR_QUERY', { leftTime: 90, ...told });
/**
 * Reading `sent()` also empties it, so each count covers only what was sent since the last
 * reading. A bare `sent()` elsewhere in the tests discards what came before.
 */
const asked = () => sent().filter(([name]) => name === 'CG_UNION_TERR_QUERY').length;

test('what each phase of the realm shows, and who may still explore', async () => {
  await open(main);
  const { ui } = main;
  // No phase has been told yet, and exploring is refused as if it were over.
  tap('btnExplore');
  expect(texts()).toContain('遗迹探索活动已结束！');
  const phases: [phase: number, time: string, note: string, stamina: boolean, explored: boolean, over: boolean][] = [
    [1, '00:01:30后开始', '每天22点邮件发送奖励', true, false, false],
    [2, '00:01:30后结束', '每天22点邮件发送奖励', false, true, false],
    [3, '', '宝藏已发送', false, true, true],
    [4, '', '宝藏已发送', false, true, true],
  ];
  // All but the phase number goes into `shown`, so the tuple's order must match the texts and
  // marks compared below.
  for (const [isEnd, ...shown] of phases) {
    realm({ isEnd, relicTiLi: 5, relicTiLiMax: 60 });
    const marks = [ui.boxStamina, ui.imgExplored, ui.imgOver].map(({ visible }) => visible);
    expect([ui.txtTime.text, ui.txtNote.text, ...marks]).toEqual(shown);
  }
  realm({ isEnd: 1 });
  sent();
  tap('btnExplore');
  expect(sent()).toEqual([['CG_UNION_TERR_RELIC_QUERY', {}]]);
});

test('the relic stays closed for who has gone on before the answer', async () => {
  await open(main);
  realm({ isEnd: 1 });
  tap('btnExplore');
  // The player opens another dialog while the relic query is still unanswered; the late answer
  // must not pull him into the grid.
  await open(FamilyMjTreasurtDialog.instance, () => tap('btnTreasure'));
  receive('GC_UNION_TERR_RELIC_QUERY', { layer: 1, heroList: [{ id: 405010 }] });
  await settle();
  expect(FamilyMjTreasure.instance.inStage()).toBe(false);
});

test('the end of a phase is asked for behind closed screens too, but never at once', async () => {
  await open(main);
  realm({ isEnd: 1, leftTime: 5 });
  main.close();
  sent();
  // Four of the five seconds pass without a query; the 1.1 seconds after them cross the end and
  // bring exactly one.
  pass(4000);
  expect(asked()).toBe(0);
  pass(1100);
  expect(asked()).toBe(1);
  // With no time left the query still waits about a second, so that an answer of zero cannot set
  // off a rapid loop of queries.
  realm({ isEnd: 1, leftTime: 0 });
  expect(asked()).toBe(0);
  pass(1100);
  expect(asked()).toBe(1);
  // In phase 3 with the screen closed nothing is asked, even well past the end.
  realm({ isEnd: 3, leftTime: 5 });
  pass(10_000);
  expect(asked()).toBe(0);
  // Who waits there sees the next season begin.
  await open(main);
  realm({ isEnd: 3, leftTime: 5 });
  sent();
  pass(5100);
  expect(asked()).toBe(1);
});

test('the treasure shows the stars of the last answer, and is full when it is more than full', async () => {
  await open(FamilyMjTreasurtDialog.instance);
  const { ui } = FamilyMjTreasurtDialog.instance;
  const stars = () => [ui.imgStar1, ui.imgStar2, ui.imgStar3, ui.imgStar4].filter(({ visible }) => visible).length;
  const treasure = (energy: number, energyLv: number, type = 2) =>
    receive('GC_UNION_TERR_TREASURE_QUERY', { type, energy, energyMax: 10, energyLv });
  // 12 of 10 is written as it is, but the bar stops at 1.
  treasure(12, 3);
  expect([stars(), ui.txtEnergy.text, ui.progress.value]).toEqual([3, '12/10', 1]);
  treasure(5, 1);
  // An answer of type 1 is not for this display: the one star and the half-full bar of the type 2
  // answer before it must remain.
  treasure(9, 4, 1);
  expect([stars(), ui.progress.value]).toEqual([1, 0.5]);
});

test('rewards are grey while nothing is gathered; the cells come back from there in colour', async () => {
  await open(FamilyMjTreasurtDialog.instance);
  const reward = [{ node: [{ id: 111, cnt: 1 }] }];
  receive('GC_UNION_TERR_TREASURE_QUERY', { type: 2, energyMax: 10, reward });
  // The copy keeps hold of the cells, so their colour can still be checked after the dialog has
  // closed.
  const cells = [...FamilyMjTreasurtDialog.instance.ui.boxRewards.children];
  const grey = () => cells.filter(({ gray }) => gray).length;
  expect(grey()).toBeGreaterThan(0);
  FamilyMjTreasurtDialog.instance.close();
  expect(grey()).toBe(0);
});

test('a reward for help is told and shown; of any other kind it is only shown', async () => {
  // Returns a function, so that the same answer can serve as the action for `open` or be played on
  // the spot.
  const reward = (type: number) => () => receive('GC_UNION_TERR_RELIC_REWARD_TIPS', { type, reward: [{ id: 111, cnt: 1 }] });
  await open(RewardCommonPanel.instance, reward(3));
  expect(texts()).not.toContain('获得支援奖励');
  reward(2)();
  expect([texts().includes('获得支援奖励'), RewardCommonPanel.instance.inStage()]).toEqual([true, true]);
});

test('a season goes from the relic to the contest, pays for the stars of the treasure, and waits for the player', async () => {
  const { ask, session } = await enter('treasurer');
  const realmNow = async () => (await ask('CG_UNION_TERR_QUERY')).GC_UNION_TERR_QUERY;
  const later = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);
  expect(await realmNow()).toMatchObject({ isEnd: 1, leftTime: 600, relicTiLi: 60 });
  gather(session, 400);
  expect((await ask('CG_UNION_TERR_TREASURE_QUERY', { type: 2 })).GC_UNION_TERR_TREASURE_QUERY.energyLv).toBe(4);
  // 100 seconds past the 600 of the first phase. With 140 still left, the second phase lasts 240.
  later(700);
  expect(await realmNow()).toMatchObject({ isEnd: 2, leftTime: 140 });
  const mails = async () => (await ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY.list.length;
  const before = await mails();
  // Crosses the remaining 140 seconds by ten, which ends the contest and brings one mail.
  later(150);
  expect([(await realmNow()).isEnd, await mails()]).toEqual([3, before + 1]);
  // A day later the next query finds season 2 in its first phase.
  later(86_400);
  expect([season(session).number, (await realmNow()).isEnd]).toEqual([2, 1]);
});

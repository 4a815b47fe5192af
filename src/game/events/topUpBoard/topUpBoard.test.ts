/*
 * Tests the ranking panel with hand-made messages and the server with a player who pays on chosen
 * days. The panel test walks from the prize tab to the ranking, then to the tick for hiding and on
 * to the next day. The server test moves the system time and counts the mails that the board has
 * sent. One clock belongs to the client and the other to the system, so each test moves its own.
 */
import { expect, test, vi } from 'vitest';
import { did } from '../../../../server/deeds';
import { open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero } from '../../../core';
import { clock } from '../../../engine';
import { CenterBroadcast, type Head, PanelManager, RapidScrollView } from '../../../ui';
import '../EventHandler';
import { OpenActChargeEverydayPanel } from './OpenActChargeEverydayPanel';

const panel = OpenActChargeEverydayPanel.instance;
/**
 * An empty name makes a vacant place without a role. The name also serves as uuid, which decides
 * who sees himself.
 */
const player = (rank: number, name: string, isAnonymous = 0) => ({
  rank,
  roleBase: name ? [{ uuid: name, name, lv: 9 }] : [],
  needValue: 300,
  value: 1285,
  isAnonymous,
});

test('who hides his name is known to himself alone, and a vacant place says what it takes', async () => {
  const toast = vi.spyOn(CenterBroadcast, 'show');
  // His uuid equals that of the second entry, so this one stays readable although it is marked
  // anonymous.
  Hero.roleBase = { uuid: '我', name: '我', lv: 9, epoch: 1, body: '800001' } as typeof Hero.roleBase;
  const top3 = [player(1, '白鹿', 1), player(2, '我', 1), player(3, '')];
  // A tier without an end holds all places from its first one on.
  const reward = [
    { minRank: 1, maxRank: 3 },
    { minRank: 4, maxRank: -1, needValue: 180, items: [{ id: 102 }] },
  ];
  await open(panel, () => {
    PanelManager.open(3040);
    receive('GC_YUNYING_GROUP_LIST', { panelID: 3040, list: [{ id: 8, panelID: 3040 }] });
    receive('GC_DAILY_TOPUP_BOARD_QUERY', { panelID: 3040, top3, reward, myRank: 40 });
  });
  await settle();
  const { ui } = panel;
  expect(texts(ui.podium)).toEqual(expect.arrayContaining(['神秘玩家', '我', '虚位以待']));
  // 180 tenths are 18 in money, and this value also brings the line about the pack.
  expect(texts(ui.panelTiers)).toEqual(expect.arrayContaining(['上榜需本日充值≥18\n18元特惠礼包助力上榜']));
  // Rank 40 lies beyond the first tier, so prizes appear only if the tier from 4 on is read as
  // endless.
  expect(ui.rewards.line.getItemListByIndex(0)).not.toEqual([]);

  sent();
  // Changing the index by code runs the same handler as a tap, and the ranking is asked for but
  // not the board.
  ui.tab.selectedIndex = 1;
  expect(sent().map(([name]) => name)).toEqual(['CG_DAILY_TOPUP_BOARD_RANK_QUERY']);
  // myData is the second entry, which is anonymous, so the tick is set from here on.
  receive('GC_DAILY_TOPUP_BOARD_RANK_QUERY', { panelID: 3040, list: top3, myData: top3[1], desc: '{1}满{2}', descArg: '充值' });
  await settle();
  expect(texts(ui.panelRanks)).toEqual(expect.arrayContaining(['神秘玩家', '128.5', '我', '充值满30']));
  const layers = ui.panelRanks.getComponent(RapidScrollView)!.getItemListByIndex(0)!;
  // The first row is a stranger: his head answers with a notice.
  tap((layers.find(({ name }) => name === 'ItemHead') as unknown as { head: Head }).head);
  expect(toast.mock.lastCall).toEqual(['无法查看匿名玩家信息']);
  // The tick was set, so the tap clears it and sends 0.
  tap(ui.btnCryptonym);
  expect(sent().at(-1)).toEqual(['CG_DAILY_TOPUP_BOARD_ANONYMOUS', { absActID: 8, isAnonymous: 0 }]);

  // At midnight the ranking begins anew.
  clock.advance(86_400_000);
  // Gives the panel time to notice the new day. The ranking tab is open, so it must ask again;
  // other messages may be among those sent.
  pass(5000);
  expect(sent()).toContainEqual(['CG_DAILY_TOPUP_BOARD_RANK_QUERY', { absActID: 8 }]);
});

test('a place of yesterday is paid by mail, while the event lasts', async () => {
  const payer = await enter('spender');
  const start = Date.now();
  // Days count from the start, not from the last call. Comparing then runs the watches, which
  // settles the past day without a request.
  const comeOn = (day: number) => {
    vi.setSystemTime(start + day * 86_400_000);
    payer.session.compare();
  };
  const paid = async () => {
    const { list } = (await payer.ask('CG_MAIL_QUERY', { type: 1 })).GC_MAIL_QUERY;
    // Mails are counted by sender, so those from elsewhere do not matter.
    return list.filter(({ senderName }) => senderName === '每日充值榜').length;
  };
  const myRank = async () =>
    (await payer.ask('CG_ABS_ACT_DETAIL_QUERY', { absActID: 3040_001 })).GC_DAILY_TOPUP_BOARD_QUERY.myRank;
  expect([await myRank(), await paid()]).toEqual([0, 0]);
  // 648 beats the 600 of the first rival, hence rank 1.
  did(payer.session, 'charge', 648);
  expect(await myRank()).toBe(1);
  comeOn(1);
  // The new day begins without a place, and the first place of the day before has come by mail.
  expect([await myRank(), await paid()]).toEqual([0, 1]);
  comeOn(10);
  // By day 10 the event is over; this payment is not counted, so day 11 brings no second mail.
  did(payer.session, 'charge', 648);
  payer.session.compare();
  comeOn(11);
  expect(await paid()).toBe(1);
  // Puts the time back for tests that follow.
  vi.setSystemTime(start);
});

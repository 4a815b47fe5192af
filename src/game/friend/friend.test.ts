/*
 * Checks the friend screens from two sides. Most tests open a panel, feed it messages with
 * receive, and compare the texts on it and the messages it sends; the last one puts its questions
 * to the local server through ask. A call of sent hands over what has gone out since the call
 * before, so a bare sent() clears the record ahead of the step that counts. The panels are shared
 * instances, and pass moves the clock on for countdowns and waiting times.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Global, Hero } from '../../core';
import { pointer, stage } from '../../engine';
import { PanelManager, RewardPanel, StageMaskPanel } from '../../ui';
import { features } from '../features';
import '../ranking/BillboardHandler';
import { FriendBossDialog } from './boss/FriendBossDialog';
import { FriendDamageRankDialog } from './boss/FriendDamageRankDialog';
import { FriendJifenRewardDialog } from './boss/FriendJifenRewardDialog';
import './FriendHandler';
import { FriendPanel } from './FriendPanel';
import { WishPanel } from './wish/WishPanel';
import { WishTipPanel } from './wish/WishTipPanel';

const screen = FriendPanel.instance;
const boss = FriendBossDialog.instance;
const wish = WishPanel.instance;
const toasts = () => texts(Global.broadcastLayer);
const friend = (name: string, fields = {}, lv = 1) => ({ roleBase: { uuid: name, name, lv, identity: '9' }, ...fields });
/**
 * Only texts of a single letter from a to h count as names, which leaves out labels and levels;
 * friends in these tests must be named accordingly.
 */
const names = () => texts(screen.ui.panelFriends).filter(text => /^[a-h]$/.test(text));

beforeEach(() => {
  // Level 20 matters below: it is too high for a boss with limit 10 and low enough for 99.
  Hero.roleBase = { uuid: 'own', name: '云长', lv: 20, epoch: 4 };
  Hero.uuid = 'own';
});
// Toasts are compared as a whole list, so one left over from a test would spoil the next.
afterEach(() => pass(6000));

test('who is there stands first, then who left last; those with a boss lead', async () => {
  const friends = [
    friend('a', { logoutSecond: 90 }, 99),
    friend('b', { logoutSecond: 60 }),
    friend('c', { logoutSecond: 9999, isHaveBoss: 1 }),
    friend('d', { online: 1 }),
    friend('e', { online: 1 }, 50),
    friend('f', { online: 1, isHaveBoss: 1 }),
  ];
  await open(screen, () => screen.show());
  receive('GC_FRIEND_LIST', { friends });
  pass(900);
  // Those online come first. In both groups a boss leads, which puts f and c ahead; e precedes d
  // by level 50 against 1. Among the others b, gone for 60 seconds, precedes a with 90, whose
  // level 99 does not help.
  expect([names(), screen.ui.txtFriendCnt.text, Hero.friendList.length]).toEqual([['f', 'e', 'd', 'c', 'b', 'a'], '6/30', 6]);
  receive('GC_FRIEND_ADD', { friend: friend('g') });
  expect(screen.ui.txtFriendCnt.text).toBe('7/30');
  receive('GC_FRIEND_DEL_NOTIFY', { uuid: 'f' });
  // An unknown uuid must change nothing: of seven friends six remain, since only f goes.
  receive('GC_FRIEND_DEL_NOTIFY', { uuid: 'nobody' });
  pass(900);
  expect([names(), Hero.friendList.length]).toEqual([['e', 'd', 'c', 'b', 'a', 'g'], 6]);
});

test('requests show a dot, and are answered on their tab', async () => {
  await open(screen, () => screen.show());
  receive('GC_FRIEND_LIST', { friends: [friend('a')] });
  receive('GC_FRIEND_REQUEST_LIST', { friends: [friend('b')] });
  pass(900);
  expect([names(), screen.ui.redRequest.visible]).toEqual([['a'], true]);
  tap('item1');
  receive('GC_FRIEND_REQUEST_LIST', { friends: [friend('b'), friend('c')] });
  pass(900);
  sent();
  tap(screen.ui.panelFriends.find('btnAgree')!);
  expect(sent()).toEqual([['CG_FRIEND_AGREE', { uuid: 'b' }]]);
  // Where he stood is now the next one, for whom the second half of a double tap is not meant.
  receive('GC_FRIEND_REQUEST_DEL', { uuid: 'b' });
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(true);
  // A message without a list means that no request is left, so the dot must go.
  receive('GC_FRIEND_REQUEST_LIST', {});
  expect(screen.ui.redRequest.visible).toBe(false);
  receive('GC_FRIEND_REQUEST_LIST', { friends: [friend('b'), friend('c')] });
  // The count must also reach 0 by single removals, without a new list from the server.
  for (const uuid of ['b', 'c']) receive('GC_FRIEND_REQUEST_DEL', { uuid });
  expect([screen.ui.txtRequestCnt.text, screen.ui.redRequest.visible]).toEqual(['0', false]);
});

test('players are found by name, or recommended', async () => {
  await open(screen, () => screen.show(FriendPanel.TYPE_ADD));
  sent();
  // With nothing typed in, the button asks for new recommendations; with a name it searches.
  tap('btnSeek');
  screen.ui.txtInput.text = '龙';
  tap('btnSeek');
  expect(sent()).toEqual([
    ['CG_FRIEND_RECOMMEND_REFRESH', {}],
    ['CG_FRIEND_FIND', { name: '龙' }],
  ]);
  receive('GC_FRIEND_RECOMMEND_LIST', { recommendList: [friend('a')] });
  receive('GC_FRIEND_FIND', {});
  pass(900);
  // A search without result leaves the recommended player in the list and only tells of the
  // failure.
  expect([names(), screen.ui.btnAllShenqing.visible, toasts()]).toEqual([['a'], false, ['没有找到匹配的玩家']]);
  receive('GC_FRIEND_UPDATE', { friend: friend('a', { request: 1 }) });
  expect(screen.ui.panelFriends.find('btnShenqing')!.disabled).toBe(true);
});

test('a find is shown once, also when the screen closes before, and taps work again', async () => {
  await open(screen, () => screen.show(FriendPanel.TYPE_SEARCH));
  tap('btnSearch');
  receive('GC_FRIEND_BOSS_STATUS', { ownUuid: 'own' });
  // The first tap came before the server had told the waiting time, so no search may go out.
  expect(sent()).not.toContainEqual(['CG_FRIEND_BOSS_SEARCH', {}]);
  receive('GC_FRIEND_BOSS_QUERY', { tili: 3, searchTime: 2 });
  sent();
  tap('btnSearch');
  expect([sent(), toasts()]).toEqual([[], ['搜索冷却中']]);
  pass(2000);
  sent();
  // The second tap falls before the answer to the first and must not start another search.
  for (let i = 0; i < 2; i++) tap('btnSearch');
  expect(sent()).toEqual([['CG_FRIEND_BOSS_SEARCH', {}]]);
  receive('GC_FRIEND_SEARCHR_ITEM', { item: { id: 102, icon: 102, cnt: 5 } });
  await settle();
  expect(StageMaskPanel.instance.inStage()).toBe(true);
  // Closing the screen must not lose the find: the reward opens at once and the mask that holds
  // back taps goes.
  await open(RewardPanel.instance, () => screen.close());
  expect(StageMaskPanel.instance.inStage()).toBe(false);
  RewardPanel.instance.close();
  // The showing that was still to come must not bring the same reward a second time.
  pass(3000);
  expect(RewardPanel.instance.inStage()).toBe(false);
});

const units = (hp: number) => [{ id: 90007, icon: 90007, body: '90007', lv: 60, hp, hpMax: 1000 }];

test('the boss of another leaves the dialog as it is', async () => {
  const show = vi.fn();
  // A stub stands in for the team editor, so the test sees with what arguments it would be opened.
  features.ZZTeamShapePanel = { show } as never;
  await open(boss, () => boss.show('friend'));
  expect(sent()).toEqual([
    ['CG_FRIEND_BOSS_QUERY', {}],
    ['CG_FRIEND_BOSS_STATUS', { uuid: 'friend' }],
  ]);
  // The buttons are disabled until the boss has come, so this tap brings neither a fight nor a
  // refusal.
  tap('btnZhandou');
  expect(toasts()).toEqual([]);
  receive('GC_FRIEND_BOSS_STATUS', { ownUuid: 'friend', bossStaus: units(4), fightLv: 10 });
  receive('GC_FRIEND_BOSS_QUERY', { tili: 0, refreshTiliTime: 60 });
  // Life of 4 out of 1000 is 0.4%, which rounds down to 0 but is shown as 1%, for the boss still
  // lives.
  expect([boss.ui.txtHp.text, boss.ui.txtTili.text, boss.ui.txtTime.text]).toEqual([
    '1%',
    '0/10',
    '下一次体力恢复时间：00:01:00',
  ]);
  sent();
  pass(61_000);
  expect(sent()).toContainEqual(['CG_FRIEND_BOSS_QUERY', {}]);
  tap('btnZhandou');
  // This status has no units. If it were taken for the friend's boss, the dialog would close as if
  // that one were dead.
  receive('GC_FRIEND_BOSS_STATUS', { ownUuid: 'own', fightLv: 99 });
  receive('GC_FRIEND_BOSS_STATUS', { ownUuid: 'friend', bossStaus: units(4), fightLv: 99 });
  tap('btnZhandou');
  receive('GC_FRIEND_BOSS_QUERY', { tili: 1 });
  tap('btnZhandou');
  // Three taps, three outcomes: level 20 is above 10; with limit 99 the stamina is 0; with one
  // point the editor opens for combat type 8.
  expect([toasts(), show.mock.calls]).toEqual([['等级过高', '体力不足'], [[8, 'friend']]]);
});

test('when the boss is dead its dialog closes; with full stamina nothing is asked again and again', async () => {
  await open(boss, () => boss.show('friend'));
  // A refresh time of 0 means that no point is missing; a countdown to it must not end, ask and
  // begin again in a circle.
  receive('GC_FRIEND_BOSS_QUERY', { tili: 10, refreshTiliTime: 0 });
  sent();
  pass(5000);
  expect(sent()).toEqual([]);
  receive('GC_FRIEND_BOSS_STATUS', { ownUuid: 'friend' });
  expect([boss.inStage(), toasts()]).toEqual([false, ['boss已经被击杀']]);
});

test('the ranking of hunters and the damage to the own boss', async () => {
  const dialog = FriendDamageRankDialog.instance;
  await open(dialog, () => dialog.show(FriendDamageRankDialog.RANKING));
  receive('GC_BILLBOARD_QUERY', { type: 10, lists: [{ group: [{ rank: 1, arg: 7, roleBase: { name: 'a' } }] }], isEnd: 1 });
  pass(900);
  // No place of the player is in the message, yet his own row appears, marked as unranked.
  expect(texts(dialog.ui)).toEqual(expect.arrayContaining(['a', '积分：7', '我', '未上榜']));
  sent();
  tap('item1');
  expect(sent()).toEqual([['CG_FRIEND_BOSS_BOARD', { uuid: 'own' }]]);
  receive('GC_FRIEND_BOSS_BOARD', { list: [{ roleBase: { name: 'b' }, hurt: 5 }] });
  pass(900);
  expect([texts(dialog.ui.panelRanks), dialog.ui.boxOwn.visible]).toEqual([expect.arrayContaining(['b', '伤害：5']), false]);
});

test('rewards that are due are asked for once a second at most', async () => {
  const dialog = FriendJifenRewardDialog.instance;
  await open(dialog);
  sent();
  receive('GC_FRIEND_BOSS_REWARD_QUERY', { giveTime: 0, lists: [{ lvMin: 4, lvMax: 10, itemList: [{ id: 102, icon: 102 }] }] });
  // The time is already up on arrival, but asking at once could go round without pause between
  // client and server.
  expect(sent()).toEqual([]);
  pass(3000);
  expect(texts(dialog.ui.panelBands)).toContain('4-10');
  // Three seconds bring one question only, because no answer has come to start the countdown
  // again.
  expect(sent()).toEqual([['CG_FRIEND_BOSS_REWARD_QUERY', {}]]);
});

/**
 * Rates are in hundredths of a percent: wishAdd 200 reads as +2%, wishNext 250 as +2.5%. An expMax
 * of 0 tests that the bar gets width 0 instead of a division by zero.
 */
const blessings = {
  lv: 2,
  exp: 5,
  expMax: 0,
  wish: 3,
  wishMax: 20,
  wishFdCnt: 3,
  wishFdMax: 3,
  wishAdd: 200,
  wishNext: 250,
  wishFactor: 20,
};

test('blessings: told before the screen was ever open, given to each once, and explained', async () => {
  receive('GC_FRIEND_WISH_REFRESH', { ...blessings, wishToCnt: 1, wishList: [{ uuid: 'b' }] });
  expect([wish.wishToCnt, wish.isWishUser('b'), wish.isWishUser('a')]).toEqual([1, true, false]);
  await open(wish);
  const part = (name: string, ts: number, isEnd: number) =>
    receive('GC_FRIEND_WISH_QUERY', { isEnd, list: [{ role: { uuid: name, name }, ts }] });
  part('b', 9e6, 0);
  // The list comes in parts and is shown only when the one marked isEnd has arrived.
  expect(texts(wish.ui.panelWish)).not.toContain('b');
  part('a', 60, 1);
  pass(900);
  // Times are seconds past: 60 is one minute, while 9e6 is about 104 days and is still shown as 3
  // days, the longest told.
  expect(texts(wish.ui.panelWish)).toEqual(expect.arrayContaining(['a', 'b', '1分钟前', '3天前']));
  expect([wish.ui.btnAd.disabled, wish.ui.txtAd.text, wish.ui.imgExp.width]).toEqual([true, '0/3', 0]);
  sent();
  for (let i = 0; i < 2; i++) tap(wish.ui.panelWish.find('btnZufu')!);
  // The second tap sends nothing more, although the server has not confirmed the first.
  expect([sent(), toasts()]).toEqual([[['CG_FRIEND_WISH_DO', { uuid: 'a', fd: 0 }]], []]);
  receive('GC_FRIEND_WISH_REFRESH', { ...blessings, wishFdCnt: 1 });
  tap('btnAd');
  receive('GC_FRIEND_WISH_REFRESH', { ...blessings, wishFdCnt: 2 });
  tap('btnAd');
  // Two taps give one request, even though the count of 2 out of 3 would leave room for another.
  expect(sent().filter(([name]) => name === 'CG_FRIEND_WISH_DO')).toEqual([['CG_FRIEND_WISH_DO', { uuid: '', fd: 1 }]]);
  await open(WishTipPanel.instance, () => tap('btnHelp'));
  expect(texts(WishTipPanel.instance.ui).join()).toContain('所有资源产速+2%，最多+40%(下级+2.5%)');
});

test('the local server: friends, a boss that is beaten, and blessings that help the city', async () => {
  const { ask, session } = await enter('hunter');
  const { friends } = (await ask('CG_FRIEND_LIST')).GC_FRIEND_LIST;
  const requests = (await ask('CG_FRIEND_REQUEST_LIST')).GC_FRIEND_REQUEST_LIST.friends;
  const { GC_FRIEND_ADD } = await ask('CG_FRIEND_AGREE', { uuid: requests[0].roleBase.uuid });
  expect(GC_FRIEND_ADD.friend.roleBase.uuid).toBe(requests[0].roleBase.uuid);
  expect((await ask('CG_FRIEND_LIST')).GC_FRIEND_LIST.friends).toHaveLength(friends.length + 1);
  // The same player is found by either of two names or by his number.
  for (const name of ['山大王', 'hill king', '10021'])
    expect((await ask('CG_FRIEND_FIND', { name })).GC_FRIEND_FIND.friendList[0].roleBase.name).toBe('山大王');

  const { recommendList } = (await ask('CG_FRIEND_RECOMMEND_REFRESH')).GC_FRIEND_RECOMMEND_LIST;
  pass(20_000);
  const { GC_FRIEND_UPDATE } = await ask('CG_FRIEND_REQUEST_ALL');
  expect(GC_FRIEND_UPDATE.friend.roleBase.uuid).toBe(recommendList.at(-1)!.roleBase.uuid);

  const { uuid } = friends.find(({ isHaveBoss }) => isHaveBoss)!.roleBase;
  const before = (await ask('CG_FRIEND_BOSS_STATUS', { uuid })).GC_FRIEND_BOSS_STATUS;
  const { tili } = (await ask('CG_FRIEND_BOSS_QUERY')).GC_FRIEND_BOSS_QUERY;
  const told = await ask('CG_COMBAT_BEGIN', { combatType: 8, param: `${uuid}|2` });
  expect(told.GC_FRIEND_BOSS_SWEEP_RES.tili).toBe(tili - 2);
  // Two fights may already kill the boss; the list is then empty, and his life counts as 0.
  expect(told.GC_FRIEND_BOSS_STATUS.bossStaus[0]?.hp ?? 0).toBeLessThan(before.bossStaus[0].hp);

  const own = { combatType: 8, param: 'local-hunter' };
  // Hunt begins with 4 of 10 stamina spent for a player who is not new. The 6 left cover this
  // hunt: 2 for the friend's boss, 1 here and 3 in the sweep.
  const hunted = await ask('CG_COMBAT_BEGIN', own);
  expect(hunted.GC_COMBAT_BEGIN).toBeDefined();
  // He stands up to a few fights, whoever comes.
  const { GC_FRIEND_BOSS_SWEEP_RES } = await ask('CG_COMBAT_BEGIN', { combatType: 8, param: 'local-hunter|3' });
  // Four items prove that the boss died by his finder's hand: gold and fruits come from any fight,
  // the two REWARDS only with the kill.
  expect(GC_FRIEND_BOSS_SWEEP_RES.items).toHaveLength(4);
  // The server looks for the boss before it looks at stamina, so this is the reason given even
  // when both are lacking.
  expect((await ask('CG_COMBAT_BEGIN', own)).GC_CHAT_PAOMA.item.msg).toBe('boss已经被击杀');

  const duel = await ask('CG_COMBAT_BEGIN', { combatType: 7, param: uuid });
  expect(duel.GC_COMBAT_FINISH.data.target.uuid).toBe(uuid);

  // From both the player comes back to the page that he has left.
  await open(screen, () => screen.show(FriendPanel.TYPE_SEARCH));
  for (const { GC_COMBAT_FINISH } of [hunted, duel]) {
    // The screen is closed first, so that only the panels named in the battle's result can bring
    // it back.
    screen.close();
    await open(screen, () => GC_COMBAT_FINISH.data.panelIDs.forEach(id => PanelManager.open(id)));
    expect(screen.ui.tab.selectedIndex).toBe(FriendPanel.TYPE_SEARCH);
  }

  const { GC_FRIEND_WISH_REFRESH: first } = await ask('CG_FRIEND_WISH_DO', { uuid: '', fd: 1 });
  expect([first.wishFdCnt, first.attr[0].value > 0]).toEqual([1, true]);
  // The hunt above depends on this: a new session would have had no boss of its own to begin with.
  expect(session.isNew).toBe(false);
});

/*
 * Opens the card for made-up players, answers its question by hand and checks which buttons show,
 * where heroes stand and what a tap sends. The last test lets the local server answer instead.
 * Card and alert are shared instances, and sent() empties what it returns, so each step compares
 * just its own messages.
 */
import { beforeEach, expect, test } from 'vitest';
import { isSeen, logIn, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { Global, Hero } from '../../../core';
import { Msg, RoleBase } from '../../../net';
import { Alert } from '../../../ui';
import { features } from '../../features';
import '../../friend/FriendHandler';
import { HeroInfoDialog } from './HeroInfoDialog';
import './PlayerInfoHandler';

const card = HeroInfoDialog.instance;
const toasts = () => texts(Global.broadcastLayer);
/**
 * The markup in the name must come out as typed, which the toast of the blessing test checks.
 */
const role = (fields: Partial<RoleBase> = {}) =>
  Object.assign(new RoleBase(), { uuid: 'rival', name: '<b>长庚', lv: 90, svrIndex: 3, ...fields });
const acts = ['btnMail', 'btnWish', 'btnAdd', 'btnDel', 'btnBan', 'btnReport', 'btnDetail', 'btnCompare'] as const;
/**
 * The uuid has to match that of the card; a test overrides it to answer for somebody else.
 */
const answer = (info: object = {}, isLocal = 1) =>
  receive('GC_CHAT_PLAYER_INFO', { data: [{ uuid: 'rival', identity: '77', ...info }], isLocal });

/**
 * Drops the question that opening sends, so that tests compare what comes after it.
 */
async function show(who = role(), isKuafu = false): Promise<void> {
  await open(card, () => card.show(who, isKuafu));
  sent();
}

beforeEach(() => {
  pass(5000);
  Hero.uuid = 'own';
  // One friend and one banned player serve the tests below; "rival" is neither.
  Hero.friendList = [{ roleBase: { uuid: 'friend' } }];
  receive('GC_CHAT_BAN_LIST', { banList: [{ uuid: 'bore' }] });
  sent();
});

// The columns are uuid, another server or not, isLocal, isNpc and the buttons expected. Comparison
// needs a local player who is neither oneself nor played by the computer; details need only the
// latter.
test.each([
  ['a stranger', 'rival', false, 1, 0, 'btnMail btnWish btnAdd btnBan btnReport btnDetail btnCompare'],
  ['a friend', 'friend', false, 1, 0, 'btnMail btnWish btnDel btnBan btnReport btnDetail btnCompare'],
  ['the player himself', 'own', false, 1, 0, 'btnMail btnDetail'],
  ['somebody of another server', 'rival', true, 0, 0, 'btnMail btnWish btnDetail'],
  ['one whom the computer plays', 'rival', false, 1, 1, 'btnMail btnWish btnAdd btnBan btnReport'],
])('what can be done with %s', async (_, uuid, isKuafu, isLocal, isNpc, seen) => {
  await show(role({ uuid }), isKuafu);
  // Both wait for the answer, since only that tells who is played by the computer.
  expect([card.ui.btnDetail.visible, card.ui.btnCompare.visible]).toEqual([false, false]);
  answer({ uuid, isNpc }, isLocal);
  expect(acts.filter(name => isSeen(card.ui[name])).join(' ')).toBe(seen);
});

test('an answer for somebody else changes nothing', async () => {
  const who = role();
  await open(card, () => card.show(who));
  expect(sent()).toEqual([['CG_CHAT_MID_PLAYER_INFO', { type: 0, uuid: 'rival', svrIndex: 3 }]]);
  // Neither an answer for another uuid nor one without data may touch the card or the identity.
  answer({ uuid: 'before', unionName: '铁衣营' });
  receive('GC_CHAT_PLAYER_INFO', {});
  expect([card.ui.txtUnion.text, who.identity]).toEqual(['', '']);
  answer({ unionName: '听雨楼' });
  expect([card.ui.txtUnion.text, who.identity]).toEqual(['联盟：听雨楼', '77']);
});

test('heroes stand in their places, and a tap asks for one', async () => {
  await show();
  const heroes = [
    { id: 5, index: 0 },
    { id: 5, index: 2, rank: 4 },
    { id: 0, index: 3 },
    { id: 6, index: 7 },
  ];
  answer({ defenceList: heroes });
  const places = [1, 2, 3, 4, 5, 6] as const;
  // Only place 2 is filled: index 0 and 7 lie outside the places from 1 to 6, and id 0 means that
  // nobody stands at 3.
  expect(places.filter(place => card.ui[`hero${place}`].visible)).toEqual([2]);
  expect(texts(card.ui.hero2)).toContain('全服第4');
  tap(card.ui.hero2.grid);
  expect(sent()).toEqual([['CG_HERO_SHARE_DATA', { type: 1, uuid: 'rival', heroIndex: 2 }]]);
});

test.each([
  ['rival', 'btnBan', '屏蔽', ['CG_CHAT_BAN', { uuid: 'rival', isBan: 1 }]],
  ['bore', 'btnBan', '取消', ['CG_CHAT_BAN', { uuid: 'bore', isBan: 0 }]],
  ['rival', 'btnReport', '举报', ['CG_CHAT_COMPLAIN_PLAYER', { uuid: 'rival' }]],
] as const)('%s: %s says %s, and acts only with yes', async (uuid, button, label, message) => {
  await show(role({ uuid }));
  expect(texts(card.ui[button])).toEqual([label]);
  for (const [choice, messages] of [
    ['btnCancel', []],
    ['btnConfirm', [message]],
  ] as const) {
    // Cancelling keeps the card open and sends nothing, so the same card serves for the second
    // round with yes.
    await open(Alert.instance, () => tap(button));
    tap(choice);
    expect([card.inStage(), sent()]).toEqual([choice === 'btnCancel', messages]);
  }
});

test('friends are deleted after a question, until it is not to come again', async () => {
  await show(role({ uuid: 'friend' }));
  await open(Alert.instance, () => tap('btnDel'));
  // Ticks the box against asking again. It counts even though the answer is no, so the next
  // deletion goes out at once.
  tap('btnLogin');
  tap('btnCancel');
  // Deleting closes the card without waiting for the answer.
  expect([card.inStage(), sent()]).toEqual([false, []]);
  await show(role({ uuid: 'friend' }));
  tap('btnDel');
  await settle();
  expect([Alert.instance.inStage(), sent()]).toEqual([false, [['CG_FRIEND_DEL', { uuid: 'friend' }]]]);
});

test('a blessing is celebrated when the server has taken it', async () => {
  const refresh = (wishToCnt: number, ...blessed: string[]) =>
    receive('GC_FRIEND_WISH_REFRESH', { wishToCnt, wishList: blessed.map(uuid => ({ uuid })) });
  // Blessing stops at a system that is not open, so it is opened here by hand.
  features.RoleSystemData!.id2data.set(10046, { isOpen: 1 } as never);
  refresh(0);
  await show();
  tap('btnWish');
  // With no blessings left the player is told so and the server is not asked.
  expect([sent(), toasts()]).toEqual([[], ['您今日的祝福次数已用完']]);
  refresh(2);
  pass(5000);
  tap('btnWish');
  expect([sent(), toasts()]).toEqual([[['CG_FRIEND_WISH_DO', { uuid: 'rival', fd: 0 }]], []]);
  refresh(1, 'rival');
  // Thanks appear only now that the refreshed list holds the uuid, and the button is disabled for
  // the same reason.
  expect([card.ui.btnWish.disabled, toasts()]).toEqual([true, ['你为<b>长庚献上祝福']]);
});

test('the local server knows its players, and whom one has had enough of', async () => {
  await logIn();
  await show(role({ uuid: 'rival-9' }));
  // The line-up came from the local server, not from a message of the test.
  expect(card.ui.hero6.visible).toBe(true);
  Msg.CG_CHAT_BAN('rival-9', 1);
  await settle();
  expect(Hero.banList).toEqual([expect.objectContaining({ uuid: 'rival-9' })]);
});

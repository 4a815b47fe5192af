/*
 * Tests the chat at its edges: receive plays a message from the server, sent gives what the client
 * has sent since it was last asked, and texts reads what is on the screen. The last two tests run
 * the server's answers instead, through enter and ask. The client's tests share one panel, one
 * line of the main screen and the static data, so beforeEach resets these and afterEach lets time
 * run out for whatever still moves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loadGame } from '../../../server/game';
import { loadScenes, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { GameEvent, GameEventManager, Global, Hero, LangManager } from '../../core';
import { keys } from '../../engine/input/keys';
import type { CHAT_ITEM } from '../../net';
import { publishers } from '../../platform';
import '../roleSystem/RoleSystemHandler';
import { Settings } from '../settings/Settings';
import { ChatData } from './ChatData';
import './ChatHandler';
import { ChatItem } from './ChatItem';
import { ChatPanel } from './ChatPanel';
import { KeyboardManager } from './KeyboardManager';

const chat = ChatPanel.instance;
const WORLD = 1;
const MARQUEE = 2;
const SYSTEM = 3;
const GUILD = 4;
const RECRUITING = 5;
const ALL = 7;
const toasts = () => texts(Global.broadcastLayer);
/**
 * Speaks as somebody else by default. The player is 'own', and his own lines scroll the list where
 * those of others do not.
 */
const say = (msg_type: number, msg: string, { isJson = 0, name = '甲', uuid = 'other', sendTime = 0 } = {}) =>
  receive('GC_CHAT', { item: { msg_type, msg, isJson, sendTime, roleBase: { uuid, name } } });
const kept = (type: number) => ChatData.getContents(type).map(({ msg }) => msg);

KeyboardManager.init();
await loadScenes('chat/ChatItem');
/** The line on the city's main screen. */
const line = new ChatItem();
Hero.uuid = 'own';

beforeEach(() => {
  ChatData.clear();
  Hero.roleBase = { uuid: 'own', name: '云长', lv: 20, epoch: 4, unionUuid: 'g' };
  Hero.unionName = '听雨楼';
  Hero.banList = [];
  Settings.Flag = 0;
  ChatItem.redChatCnt = 0;
  receive('GC_ROLESYSTEM_QUERY', { list: [{ id: 105, isOpen: 1 }] });
  // One test installs a textFilter that holds its answers back; left in place it would stop the
  // lines sent in later tests.
  for (const name of Object.keys(publishers)) delete publishers[name as keyof typeof publishers];
});
// Outlasts one run of the banner, 5100 ms, so that its text does not turn up among the toasts of
// the next test.
afterEach(() => pass(6000));

test('each channel keeps the last messages; a history takes the place of those of the guild', () => {
  for (let i = 0; i < 40; i++) say(WORLD, `${i}`);
  expect([kept(WORLD).length, kept(WORLD)[0]]).toEqual([31, '9']);
  say(GUILD, 'before');
  receive('GC_CHAT_LIST', { chatList: Array.from({ length: 50 }, (_, i) => ({ msg_type: GUILD, msg: `${i}` })) });
  say(GUILD, 'new');
  // The history alone had fifty, so its oldest line has made room for the new one.
  expect([kept(GUILD).length, kept(GUILD).at(-1)]).toEqual([50, 'new']);
  // Bit 3 blocks the world channel: what comes in there is not even kept.
  Settings.Flag = 1 << 3;
  say(WORLD, 'banned');
  expect(kept(WORLD)).not.toContain('banned');
});

const evil = "<b>{1}</b>&nbsp;{c:good}\u0002<a href='x'>*</a>";
const template = (args: object) => JSON.stringify({ desc: "<span style='color:{c:good}'>{1}</span>胜了{2}", ...args });

test.each([
  ['plain words', evil, 0, evil],
  ['an argument', template({ 1: '<b>甲</b>', 2: "{1}<a href='x'>乙</a>" }), 3, "<b>甲</b>胜了{1}<a href='x'>乙</a>"],
  ['a template in an argument', template({ 1: '{1}级\u00025', 2: '<u>{1}</u>\u0002<b>丙' }), 3, '5级胜了<u><\u2060b>丙</u>'],
  ['up to an argument that is missing', template({ 1: '甲', 3: '丙' }), 3, '甲胜了'],
  ['no object', 'null', 3, 'null'],
  ['broken JSON', '{"desc":<b>', 3, '{"desc":<b>'],
])('what players write and are called is shown as it is: %s', async (_, msg, isJson, shown) => {
  await open(chat, () => chat.show(WORLD));
  say(WORLD, msg, { isJson, name: evil });
  const seen = texts(chat.ui.panelChat);
  expect(seen).toEqual(expect.arrayContaining([evil, shown]));
  expect(texts(line)).toEqual(expect.arrayContaining(['世界', `${evil}:${shown}`]));
});

test('hints come up one by one', () => {
  const tell = (...tips: string[]) => receive('GC_CHAT_TIPS', { items: tips.map(msg => ({ msg_type: 1, msg })) });
  tell('a', 'b');
  pass(200_000);
  // The second list starts the wait afresh, so 499 seconds after the first nothing has come up.
  // From here hints are due at 300, 600 and 900 seconds; the two passes make 900.5, which gives a,
  // b and a again.
  tell('a', 'b');
  pass(299_000);
  expect(kept(SYSTEM)).toEqual([]);
  pass(601_500);
  expect(kept(SYSTEM)).toEqual(['a', 'b', 'a']);
  // An empty list leaves no hints to come up during later tests.
  tell();
});

test('on the main screen dots end what does not fit', () => {
  say(WORLD, '好');
  expect(line.txtChatMore.visible).toBe(false);
  say(WORLD, '好'.repeat(40));
  expect(line.txtChatMore.visible).toBe(true);
});

test('who counts as unread, and what runs across the stage', () => {
  const heard = vi.fn();
  GameEventManager.on(GameEvent.CHAT_UPDATE, null, heard);
  for (const type of [WORLD, GUILD, ALL, RECRUITING, SYSTEM]) say(type, 'x');
  expect([ChatItem.redChatCnt, heard.mock.calls.length]).toEqual([3, 4]);
  // Nor what the player does not want to hear.
  Hero.banList = [{ uuid: 'bore' }];
  say(ALL, 'x', { uuid: 'bore' });
  Settings.Flag = 1 << 3;
  say(WORLD, 'x');
  expect([ChatItem.redChatCnt, heard.mock.calls.length]).toEqual([3, 4]);
  // While he had a guild, the recruiting line did not count as unread. Without one it becomes the
  // fourth.
  Hero.roleBase.unionUuid = '';
  say(RECRUITING, 'x');
  expect(ChatItem.redChatCnt).toBe(4);
  say(MARQUEE, '<b>一');
  receive('GC_CHAT_PAOMA', { item: { msg_type: 2, msg: "<span style='color:{c:good}'>二</span>" } });
  receive('GC_CHAT_PAOMA', { item: { msg_type: 3, msg: '三' } });
  // A run takes 5100 ms. The first notice is seen at 1500, the second at 6600, and at 11700 the
  // banner is gone, so the third did not run across.
  pass(1500);
  expect(toasts()).toEqual(['<b>一']);
  pass(5100);
  expect(toasts()).toEqual(['二']);
  pass(5100);
  expect([toasts(), kept(SYSTEM).length]).toEqual([[], 3]);
  // The listener would otherwise go on hearing the messages of later tests.
  GameEventManager.off(GameEvent.CHAT_UPDATE, null, heard);
});

test('the dots of the tabs, blocked players, and one time for each minute', async () => {
  for (const type of [WORLD, GUILD, ALL]) say(type, `${type}`, { sendTime: 60 });
  await open(chat);
  const { redWorld, redFamily, redKuafu, panelChat } = chat.ui;
  // The panel opens on the channel of all servers, so that one has no dot although a message came
  // in.
  expect([redWorld.visible, redFamily.visible, redKuafu.visible]).toEqual([true, true, false]);
  sent();
  tap('item1');
  expect([redWorld.visible, redFamily.visible]).toEqual([false, true]);
  Hero.banList = [{ uuid: 'bore' }];
  // Lies in the same minute as the first world message, sent at 60, so the two must not get a time
  // each.
  say(WORLD, 'a', { sendTime: 90 });
  say(WORLD, 'b', { sendTime: 3600 + 60 });
  say(WORLD, 'c', { sendTime: 120 });
  say(WORLD, 'd', { uuid: 'bore', sendTime: 180 });
  const seen = texts(panelChat);
  expect(seen.filter(text => /^[a-d]$/.test(text))).toEqual(['a', 'b', 'c']);
  expect(seen.filter(text => /:\d\d$/.test(text))).toHaveLength(2);
  chat.close();
  // Closing clears the count of the main screen, although the guild's tab was never looked at.
  expect(ChatItem.redChatCnt).toBe(0);
  await open(chat);
  // Opening asks for the guild's record, and the earlier call of sent has already taken away the
  // request of the first opening.
  expect(sent()).toEqual([['CG_CHAT_UNION_RECORD_QUEST', {}]]);
});

test('who reads what was said before stays there until he speaks himself', async () => {
  // More than the channel keeps, so the list is long enough to scroll and each further line pushes
  // the oldest out of the data.
  for (let i = 0; i < 40; i++) say(WORLD, `${i}`);
  await open(chat, () => chat.show(WORLD));
  pass(500);
  const { panelChat } = chat.ui;
  const bar = panelChat.vScrollBar!;
  say(WORLD, 'followed');
  expect(bar.value).toBe(bar.max);
  panelChat.scrollTo(0, 300);
  // Remembered to show that the top row stays while the player reads further up. Dropping it with
  // the data would shift the text under his eyes.
  const [first] = panelChat.children;
  say(WORLD, 'later');
  pass(50);
  expect([bar.value, panelChat.children[0] === first, texts(panelChat).at(-1)]).toEqual([300, true, 'later']);
  say(WORLD, 'own', { uuid: 'own' });
  expect(bar.value).toBe(bar.max);
});

test('a line goes, as the check returns it, to the channel in which it was written', async () => {
  // Answers are held back until the tab has changed, so the first line reaches the world channel
  // only if the channel was noted when it was sent.
  const answers: (() => void)[] = [];
  publishers.textFilter = (text, back) => answers.push(() => back(`${text}*`, 1));
  await open(chat, () => chat.show(WORLD));
  const { txtInput, btnSend } = chat.ui;
  sent();
  txtInput.text = ' 你好 ';
  tap(btnSend);
  expect(txtInput.text).toBe('');
  tap('item4');
  txtInput.text = '再来';
  tap(btnSend);
  for (const answer of answers) answer();
  expect(sent()).toEqual([
    ['CG_CHAT', { type: WORLD, content: '你好*' }],
    ['CG_CHAT', { type: ALL, content: '再来*' }],
  ]);

  txtInput.text = '  ';
  tap(btnSend);
  // Bit 4 blocks the channel of all servers, whose tab is still chosen. The refused line stays in
  // the box, whereas a line that is sent empties it.
  Settings.Flag = 1 << 4;
  txtInput.text = 'x';
  tap(btnSend);
  expect([sent(), toasts(), txtInput.text]).toEqual([[], ['发送的内容不能为空', '你已经屏蔽了此频道的聊天'], 'x']);
});

test('Enter sends once, and the arrows bring back what was typed', async () => {
  await open(chat, () => chat.show(WORLD));
  sent();
  const { txtInput } = chat.ui;
  txtInput.focus();
  txtInput.text = '第一句';
  // KeyboardManager hears this key too, but does nothing because the input has the focus.
  keys.down('Enter', 'Enter');
  expect(sent()).toEqual([['CG_CHAT', { type: WORLD, content: '第一句' }]]);
  keys.down('ArrowUp', 'ArrowUp');
  expect(txtInput.text).toBe('第一句');
  txtInput.blur();
});

// The columns are kind, fields of the message, request and its fields. The type 1 of the video is
// FROM_CHAT in links.ts.
test.each([
  [1, { uuid: 'u', heroIndex: 4 }, 'CG_HERO_SHARE_DATA', { type: 0, uuid: 'u', heroIndex: 4 }],
  [3, { videoUuid: 'v' }, 'CG_COMBAT_LOOK_VIDEO', { videoUuid: 'v', type: 1 }],
  [4, { unionUuid: 'g' }, 'CG_UNION_APPLY_JOIN', { unionUuid: 'g' }],
] as const)('a tap on a message of kind %i leads on', async (isJson, json, name, fields) => {
  await open(chat, () => chat.show(WORLD));
  say(WORLD, JSON.stringify({ desc: '点此', ...json }), { isJson });
  sent();
  tap('bg');
  expect(sent()).toEqual([[name, fields]]);
});

test('a prayer can be helped with by others', async () => {
  await open(chat, () => chat.show(GUILD));
  const gridItems = [1, 2].map(id => ({ id: 100 + id, icon: 100 + id, rare: 3, cnt: 1 }));
  const pray = (uuid: string) =>
    say(GUILD, JSON.stringify({ desc: '求助', panelID: 321, support: { gridType: 2, gridItems } }), { isJson: 9, uuid });
  // The description is a key of the language pack; without an entry the key itself is shown.
  LangManager.langPacks = { 求助: 'Lend me your voices' };
  pray('friend');
  expect(texts(chat.ui.panelChat)).toContain('Lend me your voices');
  // Emptied before the toast below, whose text is looked up in the same packs.
  LangManager.langPacks = {};
  sent();
  tap('btnPrayLook');
  expect(sent()).toEqual([['CG_UNION_PRAY_STATE', { uuid: 'friend' }]]);
  pray('own');
  tap('btnPrayLook');
  expect([sent(), toasts()]).toEqual([[], ['不能援助自己']]);
});

test('without a guild its tab asks whether to look for one', async () => {
  Hero.unionName = '';
  await open(chat, () => chat.show(GUILD));
  await settle();
  expect([chat.ui.boxPray.visible, texts()]).toEqual([false, expect.arrayContaining(['尚未加入联盟，是否创建或加入联盟？'])]);
  tap('btnCancel');
  // Refusing leads away from the guild's tab, back to the one with index 1.
  expect(chat.ui.btnType.selectedIndex).toBe(1);
});

test('players of one game hear each other, those of a guild only their own', async () => {
  const game = loadGame();
  const one = await enter('one', game);
  const two = await enter('two', game);
  const lonely = await enter('new', game);
  const heard: CHAT_ITEM[] = [];
  for (const { session } of [two, lonely]) {
    const push = session.push.bind(session);
    // Notes each chat message and then passes it on, so the session goes on as before.
    session.push = (name, fields) => {
      if (name === 'GC_CHAT') heard.push((fields as { item: CHAT_ITEM }).item);
      push(name, fields);
    };
  }
  await one.ask('CG_CHAT', { type: WORLD, content: '大家\u0001好' });
  // The control character is gone, and both listeners have the line, with or without a guild.
  expect(heard.map(({ msg }) => msg)).toEqual(['大家好', '大家好']);
  await one.ask('CG_CHAT', { type: GUILD, content: '盟友' });
  await one.ask('CG_CHAT', { type: SYSTEM, content: '假公告' });
  // The guild's line came once, to the fellow only. The one in the system channel reached nobody,
  // because isHeard refuses that channel.
  expect(heard.map(({ msg }) => msg)).toEqual(['大家好', '大家好', '盟友']);
});

test('a shared battle can be watched by whoever hears of it', async () => {
  const { ask } = await enter('watcher');
  const { chatList } = (await ask('CG_ASK_LOGIN', { account: 'watcher' })).GC_CHAT_LIST;
  // There is one to find, since a new talk begins with the remarks 0 to 15, of which 4 and 12 are
  // shared battles.
  const { videoUuid } = JSON.parse(chatList.find(({ isJson }) => isJson === 3)!.msg);
  const { data } = (await ask('CG_COMBAT_LOOK_VIDEO', { videoUuid, type: 1 })).GC_COMBAT_FINISH;
  expect([data.isVideo, data.lookType]).toEqual([1, 1]);
  // In a channel that nobody has, it would keep everybody from hearing anything.
  await ask('CG_CHAT_COMBAT_SHARE', { type: 400 });
  expect(await ask('CG_ASK_LOGIN', { account: 'watcher' })).toHaveProperty('GC_CHAT_LIST');
});

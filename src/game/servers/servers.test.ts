/*
 * Plays the way from the server lists to the entry into the game against a simulated entry server.
 * A test sets `reply`, lets `ServerData` or a panel ask, waits with `settle`, then taps and reads
 * what is on the screen. Entering ends in the mocks `load` and `connect`, so their calls show how
 * far the player got. `Global` and the panels are shared by the tests, which is why `beforeEach`
 * puts the settings back.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { answerEntry } from '../../../server/entry';
import { open, pass, settle, tap, texts } from '../../../test/harness';
import { answerHttp, type Reply } from '../../../test/http';
import { Global } from '../../core';
import { features } from '../features';
import { OldRoleNoticePanel } from './OldRoleNoticePanel';
import { ReadMePanel } from './ReadMePanel';
import { ServerData } from './ServerData';
import { ServerMainPanel } from './ServerMainPanel';
import { ServerNoticePanel } from './ServerNoticePanel';
import { ServerSelectPanel } from './ServerSelectPanel';
import { ServerYinsiPanel } from './ServerYinsiPanel';

/** What the entry server says. */
let reply: (url: URL, language?: string) => Reply;
/**
 * The addresses asked for since the test began, in order.
 */
let asked: URL[];

/**
 * Taken before the first test runs, to restore the fields from. Assigning it back resets the
 * values it holds but does not remove a field that a test has added.
 */
const fresh = { ...Global };
const load = vi.fn();
const connect = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  reply = (url, language) => answerEntry(url, 8192, '', language) ?? null;
  // The arrow looks up `reply` at the time of the request, so a test may replace it after this
  // line and even between two requests.
  asked = answerHttp((url, _body, language) => reply(url, language));
  Object.assign(Global, fresh, {
    GLOBAL_ACCOUNT: 'test',
    GLOBAL_ALL_SERVER_LIST: '/game/getServerList.php',
    GLOBAL_LAST_SERVER_LIST: '/game/getServerList.php',
    GLOBAL_NOTICE_QUERY: '/game/notice.php',
    GLOBAL_USRE_AGGREMENT: '/game/agreement.php',
  });
  // The game world is replaced by two mocks: `load` tells that the lists have arrived, `connect`
  // that the player was let in.
  Object.assign(features, { GameWorld: { load, connect }, RodaRozeVovuvir: undefined });
});

async function query(): Promise<void> {
  ServerData.query();
  await settle();
}

const ids = (servers: ServerData[]) => servers.map(({ id }) => id);
/**
 * Ids start at 1 and sids at 10000. `more` is spread last, so it can override a default such as
 * `can_create_role`.
 */
const listOf = (count: number, more = {}) =>
  JSON.stringify(Array.from({ length: count }, (_, i) => ({ id: i + 1, sid: 10000 + i, can_create_role: 1, ...more })));

test('the lists come in pages of 20, the newest first; the account begins where it was last', async () => {
  // The blank, the & and the = would break the address if the account were not encoded; the check
  // below expects it back whole, and `lst` untouched.
  Global.GLOBAL_ACCOUNT = '云 中&lst=x';
  reply = url => (url.searchParams.get('lst') === 'all' ? listOf(45) : '[{"id":7,"sid":"19999","name":"赤壁","status":"2"}]');
  await query();
  expect(asked.map(url => [url.searchParams.get('lst'), url.searchParams.get('ac')])).toEqual([
    ['all', '云 中&lst=x'],
    ['last', '云 中&lst=x'],
  ]);
  // Page 0 is for the last logins, so the newest servers are on page 1. Of 45 servers it holds the
  // five above 40, page 2 holds 40 to 21, and page 3 holds 20 to 1.
  expect(ids(ServerData.getDatas(1))).toEqual([45, 44, 43, 42, 41]);
  expect(ids(ServerData.getDatas(3)).slice(0, 2)).toEqual([20, 19]);
  expect([Global.GLOBAL_SERVER_ID, Global.GLOBAL_SERVER_NAME, Global.isTest]).toEqual([19999, '赤壁', 1]);
  expect(load).toHaveBeenCalledOnce();
});

test.each([
  ['all', null],
  ['last', 500],
  ['all', '<html>'],
  ['last', '{}'],
])('the list of %s servers fails with %s: the player may ask again', async (list, fault) => {
  // Just one of the two lists fails, which shows that the game does not load on the other alone.
  // An object in place of an array counts as a failure too.
  reply = url => (url.searchParams.get('lst') === list ? fault : listOf(2));
  await query();
  expect(load).not.toHaveBeenCalled();
  reply = () => listOf(2);
  tap('retry');
  await settle();
  expect(load).toHaveBeenCalledOnce();
});

test('who has played nowhere begins on the newest open server, and is asked for consent', async () => {
  Global.GLOBAL_ACCOUNT = 'new1';
  await query();
  // With no last login the choice falls on server 47, and consent mode 1 makes the main panel
  // bring up the question.
  expect([ServerData.last, Global.serverData?.id, Global.GLOBAL_PRIVATE_POLICY]).toEqual([[], 47, 1]);
  ServerMainPanel.instance.open();
  await settle();
  expect(ReadMePanel.instance.inStage()).toBe(true);
});

test('who comes back begins where he has played last, and has agreed already', async () => {
  Global.GLOBAL_ACCOUNT = 'new2';
  Global.GLOBAL_LOG_LOGIN = '/game/login.php';
  // Reporting a login is what gives the account a history: 1030 comes back from the entry server
  // as the server with id 30.
  ServerData.sendLogin2php(1030);
  await query();
  expect([ids(ServerData.last), Global.serverData?.id, Global.GLOBAL_PRIVATE_POLICY]).toEqual([[30], 30, 2]);
});

// Mode, whether the question comes up, and whether the box is ticked once it is answered. Mode 0
// hides the box, 2 starts with it ticked, 3 leaves it to the player without asking, and 4 asks but
// still leaves the tick to him.
test.each([
  [0, false, false],
  [1, true, true],
  [2, false, true],
  [3, false, false],
  [4, true, false],
])('consent mode %i: asks %s, the box is ticked then: %s', async (mode, asks, ticked) => {
  reply = () => listOf(1, { privatePolicy: mode });
  await query();
  await open(ServerMainPanel.instance);
  await settle();
  const { boxConsent, btnAgree } = ServerMainPanel.instance.ui;
  expect([boxConsent.visible, ReadMePanel.instance.inStage()]).toEqual([mode > 0, asks]);
  pass(200);
  if (asks) tap(ReadMePanel.instance.ui.btnAgree);
  expect(btnAgree.selected).toBe(ticked);
  // Modes 3 and 4 get here: the first tap is turned down with a message, and the tap after ticking
  // goes through.
  if (mode > 0 && !ticked) {
    tap('btnEnter');
    expect(texts()).toContain('请先同意用户协议及隐私政策');
    expect(connect).not.toHaveBeenCalled();
    tap(btnAgree);
  }
  tap('btnEnter');
  expect(connect).toHaveBeenCalledOnce();
});

// The messages differ in the full stop at the end, and the texts are compared whole. With status 3
// the operators' notice opens as well.
test.each([
  [{ can_create_role: 0 }, '服务器维护中，请稍候再试', false],
  [{ status: 3 }, '服务器维护中，请稍候再试。', true],
])('a server that lets nobody in says so: %j', async (state, words, notice) => {
  // The notice needs an answer of its own, or it would be given the list of servers.
  reply = url => (url.pathname.endsWith('notice.php') ? '[]' : listOf(1, state));
  await query();
  await open(ServerMainPanel.instance);
  tap('btnEnter');
  expect(texts()).toContain(words);
  await settle();
  expect([ServerNoticePanel.instance.inStage(), connect.mock.calls.length]).toEqual([notice, 0]);
});

test('a first tester reads what becomes of the old role, and enters with the next tap', async () => {
  reply = () => listOf(1);
  await query();
  Global.GLOBAL_USER_OLDER = true;
  await open(ServerMainPanel.instance);
  tap('btnEnter');
  await settle();
  tap(OldRoleNoticePanel.instance.ui.btnConfirm);
  // The first tap led to the explanation instead of the game, so one connection in all is right
  // after two taps.
  tap('btnEnter');
  expect(connect).toHaveBeenCalledOnce();
});

test('the player picks another server; the flags stay those of the last one', async () => {
  await query();
  await open(ServerMainPanel.instance);
  await settle();
  ServerNoticePanel.instance.close();
  tap('btnSelect');
  await settle();
  const { listGroup, listServer } = ServerSelectPanel.instance.ui;
  // Longer than the 150 that `slideDown` takes, so the box has arrived before its cells are
  // tapped.
  pass(200);
  expect(texts(listGroup)).toEqual(['最近登录', '41-60区', '21-40区', '1-20区']);
  tap(listGroup.getCell(1)!);
  // The group 41-60 starts at 47, so its third cell is server 45.
  tap(listServer.getCell(2)!);
  expect(ServerSelectPanel.instance.inStage()).toBe(false);
  expect([Global.serverData?.id, Global.GLOBAL_PRIVATE_POLICY]).toEqual([45, 2]);
  expect(texts()).toContain(Global.GLOBAL_SERVER_NAME);
  await open(ServerSelectPanel.instance);
  // Opened again, the panel is back at the last logins, with no server selected; this account has
  // four.
  expect([listGroup.selectedIndex, listServer.selectedIndex, listServer.length]).toEqual([0, -1, 4]);
});

test('agreements that are whole pages show as headings, paragraphs and lists', async () => {
  reply = () => `<!DOCTYPE html><html><head><title>x</title><style>p { margin: 0 }</style></head><body>
    <h2 class="t">协议</h2>
    <p>甲<strong>乙</strong>&mdash;<i>丙</i></p><p>丁</p>
    <ol><li>一</li><li>二<ul><li>三</li></ul></li></ol></body></html>`;
  ReadMePanel.instance.getText('user');
  await settle();
  // Bold and italic parts are runs of their own. Those with the same y are joined, so that whole
  // lines can be compared.
  const lines = new Map<number, string>();
  for (const { y, text } of ServerYinsiPanel.instance.ui.txtContent.layout.runs) lines.set(y, (lines.get(y) ?? '') + text);
  expect([...lines.values()].map(line => line.trim()).filter(Boolean)).toEqual([
    '协议',
    '甲乙—丙',
    '丁',
    '1. 一',
    '2. 二',
    '· 三',
  ]);
});

test('what there is to read comes in the language of the game', async () => {
  Global.GLOBAL_LANG = 'en';
  ReadMePanel.instance.getText('user');
  await settle();
  expect(texts(ServerYinsiPanel.instance.ui)[0]).toContain('By agreeing');
});

test('an empty reply shows as empty, not as what was read before, and a missing one is told of', async () => {
  const shown = () => texts(ServerYinsiPanel.instance.ui);
  ReadMePanel.instance.getText('user');
  await settle();
  expect(shown()[0]).toContain('您点击同意');
  ServerYinsiPanel.instance.close();
  reply = () => '';
  ReadMePanel.instance.getText('private');
  await settle();
  pass(600);
  // The line for an empty text comes before the title here; the agreement read earlier must be
  // gone.
  expect(shown()).toEqual(['暂无内容', '隐私协议']);
  ServerYinsiPanel.instance.close();
  reply = () => null;
  ReadMePanel.instance.getText('user');
  await settle();
  expect(texts()).toContain('暂时无法显示，请稍后再试');

  // A third text without a title and a notice without titles are both kept. A reply that cannot be
  // parsed looks the same as an empty list.
  for (const [text, expected] of [
    ['[{"title":["甲","乙"],"content":["1","2","3"]},{"title":[],"content":["4"]}]', '甲1乙234'],
    ['[]', '暂无公告'],
    ['<html>', '暂无公告'],
  ]) {
    reply = () => text;
    ServerNoticePanel.instance.show();
    await settle();
    pass(600);
    expect(texts(ServerNoticePanel.instance.ui)[0]).toBe(expected);
    ServerNoticePanel.instance.close();
  }
});

/*
 * Drives the comment panel from taps to toasts while HTTP requests are answered inside the test.
 * Each test opens the panel through `show`, acts on it, lets the requests settle, and then
 * compares the list, the texts, the HTTP requests and the messages to the game server. The answers
 * come from `reply`, which the setup points at the server's own entry and a test may replace at
 * any moment.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { answerEntry } from '../../../../server/entry';
import { logIn, open, pass, sent, settle, tap, texts } from '../../../../test/harness';
import { answerHttp, type Reply } from '../../../../test/http';
import { Global } from '../../../core';
import { build } from '../../../platform';
import { HeroData } from '../HeroData';
import '../HeroHandler';
import '../../city/SceneHandler';
import { HeroCommentPanel } from './HeroCommentPanel';

const panel = HeroCommentPanel.instance;
let reply: (url: URL, body: string) => Reply;
let asked: URL[];
const toasts = () => texts(Global.broadcastLayer);
const shown = () => panel.ui.listComments.array;

beforeEach(async () => {
  Object.assign(Global, {
    GLOBAL_HERO_COMMENT: 'https://comments.example/game/',
    GLOBAL_ACCOUNT: 'someone',
    GLOBAL_SERVER_ID: 7,
  });
  reply = (url, body) => answerEntry(url, 0, body) ?? null;
  // The wrapper looks `reply` up at each request. Handing over `reply` itself would fix the
  // function of this moment, and the tests that assign another one later would have no effect.
  asked = answerHttp((url, body) => reply(url, body));
  await logIn();
  [HeroData.curData] = HeroData.getActiveHeros();
  panel.openType = 0;
});
afterEach(() => pass(5000));

async function show(): Promise<void> {
  await open(panel);
  await settle();
  // Reading the sent messages also empties the record, so what opening the panel sent does not
  // show up in a test's own comparison.
  sent();
}

test('the most liked stand first, and markup is shown as it was written', async () => {
  const comment = (id: number, content_like: number | string, hero_like: number | string) => {
    return { id, content_like, hero_like, role_name: `友${id}`, content: '<b>好</b>' };
  };
  // Comments 3 and 2 both have ten likes, one as text and one as a number. Compared as text, '3'
  // would stand above '10'; the expected order also puts 2 before 3, although 3 comes first in the
  // reply.
  const list = [comment(1, 3, 1), comment(3, '10', '8'), comment(2, 10, 1), comment(4, 0, 1)];
  // Spreading the array gives an object with the keys 0 to 3 beside the two extra fields, the
  // shape that the service sends. The liked id is text here while the comment's own id is a
  // number, and they must still match.
  reply = () => JSON.stringify({ ...list, content_id: ['2'], hero_like_status: '1' });
  await show();
  expect(shown().map(({ id }) => id)).toEqual([2, 3, 1, 4]);
  expect([panel.ui.txtCount.text, panel.ui.txtLike.text]).toEqual(['评论数：4', '1']);
  expect(texts(panel.ui.listComments)).toContain('<b>好</b>');
  const count = asked.length;
  tap(panel.ui.btnGood);
  tap(panel.ui.listComments.cells[0].btnGood);
  pass(100);
  expect([asked.length - count, toasts()]).toEqual([0, ['此武将您已经赞过', '该评论您已赞过']]);
});

test('the player writes once, and likes once', async () => {
  await show();
  const count = shown().length;
  const likes = Number(panel.ui.txtLike.text);
  tap('btnSend');
  pass(100);
  expect([sent(), toasts()]).toEqual([[], ['评论内容不能为空']]);
  panel.ui.txtInput.text = '万人敌';
  tap('btnSend');
  await settle();
  expect(sent()).toEqual([['CG_CHAT_REPORT', { content: '万人敌' }]]);
  expect([shown().length, panel.ui.txtInput.text]).toEqual([count + 1, '']);
  // The second tap falls while the first request is under way, so `tellService` returns false: one
  // message, one like more, and no toast.
  tap(panel.ui.btnGood);
  tap(panel.ui.btnGood);
  await settle();
  expect([sent(), panel.ui.txtLike.text]).toEqual([[['CG_HERO_LIKE', {}]], `${likes + 1}`]);
  expect(toasts()).not.toContain('此武将您已经赞过');
  // The service keeps one comment per hero and player, so this one is refused and the count stays
  // at `count + 1`.
  panel.ui.txtInput.text = '再写一句';
  tap('btnSend');
  await settle();
  pass(100);
  expect([shown().length, toasts().at(-1)]).toEqual([count + 1, '此武将您已评论']);

  panel.close();
  reply = () => null;
  await show();
  expect([shown(), panel.ui.txtCount.text]).toEqual([[], '评论数：0']);
});

test('in a mini game the text is posted as the word filter gives it back, and not without one', async () => {
  await show();
  Global.GLOBAL_PF = 'taobaoGame';
  panel.ui.txtInput.text = '坏话';
  const posted: string[] = [];
  // The filter's answer replaces the text by `**`. Any other request with a body is a post to the
  // comment service, as asking for the list sends none.
  reply = (url, body) => {
    if (url.pathname.endsWith('uiccgi.cgi')) return '{"data":{"msg":"**"}}';
    if (body) posted.push(JSON.parse(body).content);
    return '{}';
  };
  tap('btnSend');
  await settle();
  expect(posted).toEqual([]);
  build.wordFilters = { commentFilter: { address: 'https://words.example', game: '1234', sign: 'x' } };
  tap('btnSend');
  await settle();
  expect(posted).toEqual(['**']);
  // The setup resets neither the filters nor the platform, so they are put back here for whatever
  // runs next.
  Object.assign(build, { wordFilters: {} });
  Global.GLOBAL_PF = '';
});

/*
 * Puts one fake app object in place of the real mini-program apps and checks what comes out of the
 * platform hooks: calls to the app, messages to the game server and notices to the player. A test
 * chooses its host with `runIn`, sets `replies` and `answer` for what the app gives back, calls a
 * hook of `PlatformManager` and compares the three records. `beforeEach` renews these records and
 * the globals, so the tests depend on its defaults. `sent` hands out the messages since its last
 * call and forgets them, so its place in a test decides what is counted.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pass, receive, sent, settle } from '../../../test/harness';
import { answerHttp } from '../../../test/http';
import { features, Global, Hero } from '../../core';
import { stage } from '../../engine';
import { BuyItem, Msg } from '../../net';
import { build, logics, native, PlatformManager, publishers } from '..';
import './AlipayGame';
import './bilibiliGame';
import './dyminiGame';
import './KSminiGame';
import './miniGame';
import './native';
import './QQminiGame';
import './taobaoGame';
import './vellumor';
import './wx';

/** What the apps were asked. */
let asked: [name: string, request: any][];
/** What they return or answer. */
let replies: Record<string, unknown>;
/**
 * Decides for each request whether, when and how often the app answers. The default succeeds once
 * and at once; tests swap it for failing, doubled, late or silent answers.
 */
let answer: (success: () => void, fail: () => void) => void;
let heard: string[];

/** The object that an app puts into the page. */
const app: any = new Proxy(
  {},
  {
    // Any property is a method, so a call to a method the real app lacks would not be noticed
    // here. The same reply serves as return value and as answer, and it is looked up only when
    // `success` runs, so a late answer sees what `replies` holds by then.
    get: (_, name: string) => (request: any) => {
      asked.push([name, request]);
      if (request?.success)
        answer(
          () => request.success(replies[name]),
          () => request.fail?.({}),
        );
      return replies[name];
    },
  },
);
const names = () => asked.map(([name]) => name);
/**
 * The `&` and `=` in the name would break up a query that is not encoded. The cost of 6 makes 60
 * units at ten to the yuan.
 */
const item = Object.assign(new BuyItem(), { buyID: 7, name: '刀&money=0', desc: '', cost: 6 });
const page = globalThis as Record<string, any>;

function runIn(pf: string, about: object = {}): void {
  Object.assign(Global, { GLOBAL_PF: pf, ...about });
}

/** Orders may follow one another only after a while. */
function buy(): void {
  // Zero is long past, so several purchases in one test are not held back by the wait.
  PlatformManager.buyTime = 0;
  PlatformManager.pay(item);
}

beforeEach(() => {
  asked = [];
  heard = [];
  replies = { getSystemInfoSync: { platform: 'android', system: 'Android 9', SDKVersion: '12.18.200' } };
  answer = success => success();
  // All names lead to the same object, so `asked` shows what was called but not on which app.
  for (const name of ['wx', 'qq', 'tt', 'ks', 'bl', 'my', 'mt', 'qg', 'swan', 'uc']) page[name] = app;
  features.toast = text => heard.push(text);
  // The dialog behaves as if the player had confirmed it at once, so what follows the notice is
  // already done when the assertion runs.
  features.Alert = { show: (text: string, then: () => void) => [heard.push(text), then()] } as never;
  // Publishers put in by one test would otherwise take the orders of the next. `MTLogic` stays,
  // because no test puts it back and two of them need it.
  for (const name in publishers) if (name !== 'MTLogic') delete publishers[name as 'KWLogic'];
  Object.assign(build, { traits: [], appIds: {} });
  // `BUY_CODE` '0' leads purchases to the app's own money. Tests that need the food app set its id
  // to the same 'id' as `GLOBAL_APPID`.
  Object.assign(Global, { GLOBAL_PF: '', GAME_PLATFORM: '', GLOBAL_APPID: 'id', CHANNEL_ID: 0, BUY_CODE: '0' });
  Object.assign(Global, { GLOBAL_ACCOUNT: 'me', GLOBAL_OPENID: 'me', GLOBAL_SERVER_ID: 3, GLOBAL_SESSION_KEY: 'key' });
  Object.assign(Global, { GLOBAL_RESOURCE_HOST: 'http://files/', GLOBAL_ENTRY_DOMAIN: 'http://entry/', ownerOpenID: '' });
  Object.assign(Hero, { roleBase: { name: '云长', lv: 5, zhandouli: 9 } });
  // Throws away what an earlier test left unread.
  sent();
});

test.each(['wx', 'KSminiGame', 'bilibiliGame', 'taobaoGame', 'AlipayGame'])(
  '%s: what the app was paid for is reported once, and a failed payment not at all',
  pf => {
    runIn(pf);
    // The app answers both the session check and the payment twice. If each answer counted, two
    // orders with two reports each would make four messages instead of one.
    answer = success => [success(), success()];
    buy();
    // Only for wx is the exact system checked. The quantity is 6 yuan times ten.
    const order = { platform: pf === 'wx' ? 'android' : expect.any(String), buyQuantity: 60, currencyType: 'CNY' };
    expect(asked.filter(([name]) => name === 'requestMidasPayment')).toEqual([
      [expect.any(String), expect.objectContaining(order)],
    ]);
    const paid = { logintype: 1, openid: 'me', openkey: 'key', pf, yuanbao: 60, buyID: 7 };
    expect([sent(), heard]).toEqual([[['CG_TENCENT_BUY', paid]], ['支付成功']]);

    // The session check fails first, so no payment is asked for: the player is told to log in
    // again and the game leaves the app. `slice(1)` skips the notice of the earlier success.
    answer = (_, fail) => fail();
    buy();
    expect([sent(), heard.slice(1), names().at(-1)]).toEqual([[], ['充值失败，登录已过期，请重新登录'], 'exitMiniProgram']);
  },
);

test('what was paid for while the connection was lost is reported after the next login', () => {
  runIn('wx');
  Msg.isConnect = false;
  buy();
  // The connection alone is not enough. The report waits in `whenLoggedIn` until the server has
  // sent the player's record, which the next message stands for.
  Msg.isConnect = true;
  expect(sent()).toEqual([]);
  receive('GC_ZZ_HUMAN_INFO', {});
  expect(sent().map(([name]) => name)).toEqual(['CG_TENCENT_BUY']);
});

// The columns are host, system, `BUY_CODE`, the notices and the last method asked of the app. On
// iOS the session is still checked before the refusal, so `checkSession` comes last. Kind '1'
// skips the session check: wx opens a talk, while KSminiGame asks the app nothing.
test.each([
  ['wx', 'ios', '0', ['充值尚未开放'], 'checkSession'],
  ['KSminiGame', 'ios', '0', ['ios暂不支持支付'], 'checkSession'],
  ['wx', 'android', '1', [], 'openCustomerServiceConversation'],
  ['KSminiGame', 'android', '1', [], undefined],
])('%s on %s with purchases of kind %s sells otherwise', (pf, platform, BUY_CODE, notices, last) => {
  runIn(pf, { BUY_CODE });
  // 1 picks the empty entry in the till's list of systems, which means a refusal, and 0 picks
  // 'android'. The value serves one call; restoring afterwards keeps an unspent one from reaching
  // the next case.
  vi.spyOn(Global, 'getPlatform').mockReturnValueOnce(platform === 'ios' ? 1 : 0);
  buy();
  vi.restoreAllMocks();
  expect([heard, names().at(-1), sent()]).toEqual([notices, last, []]);
  // The card joins server 3, account, item 7, name, price 6 and the account again with `$`. The
  // name stands in it unencoded.
  if (last?.startsWith('open')) expect(asked.at(-1)![1]).toMatchObject({ sessionFrom: '3$me$7$刀&money=0$6$me' });
});

test('the publisher of the channel gets orders, reports and questions; some serve single channels only', () => {
  const told: string[] = [];
  // Has every hook and only notes its name, so a hook missing from the result was not handed on by
  // the host. This is also why the same item can be passed to all of them.
  const publisher = (name: string) => new Proxy({}, { get: (_, hook: string) => () => void told.push(`${name} ${hook}`) });
  for (const name of ['KWLogic', 'PAVLogic', 'DnhLogic'] as const) publishers[name] = publisher(name);
  const run = (pf: string, GAME_PLATFORM: string, hooks: (keyof typeof PlatformManager)[]) => {
    runIn(pf, { GAME_PLATFORM });
    PlatformManager.buyTime = 0;
    for (const hook of hooks) (PlatformManager[hook] as (...args: unknown[]) => void)(item);
    // Empties the list while returning it, so each run reports only its own calls.
    return told.splice(0);
  };
  expect(run('wx', 'kw', ['pay', 'reportLogin', 'getPhoneCode', 'miniGameToH5'])).toEqual([
    'KWLogic pay',
    'KWLogic reportLogin',
    'KWLogic getPhoneCode',
  ]);
  // The mirror of the run before: there `getPhoneCode` arrived and `miniGameToH5` did not, here it
  // is the other way round.
  expect(run('wx', 'kwre', ['getPhoneCode', 'miniGameToH5'])).toEqual(['KWLogic miniGameToH5']);
  expect(run('KSminiGame', 'kw', ['reportLogin', 'share'])).toEqual([]);
  build.traits = ['isPAVSDK'];
  expect(run('KSminiGame', 'pav', ['pay', 'share', 'pavChatContent'])).toEqual([
    'PAVLogic pay',
    'PAVLogic share',
    'PAVLogic pavChatContent',
  ]);
  expect(run('dyminiGame', 'rud8', ['pay', 'showGameRecommend'])).toEqual(['PAVLogic pay', 'PAVLogic showGameRecommend']);
  expect(run('miniGame', 'kwde', ['pay', 'reportCreate'])).toEqual(['KWLogic pay', 'KWLogic reportCreate']);
  // The orders went to publishers, so none may also be reported to the server.
  expect(sent()).toEqual([]);
});

// Each list answers for the four ids of the assertion, in their order. Without a host all four are
// served.
test.each([
  ['wx', undefined, [false, false, false, true]],
  ['wx', PlatformManager.VJ, [true, false, true, true]],
  ['miniGame', undefined, [false, false, true, true]],
  ['dyminiGame', undefined, [false, true, true, true]],
  [undefined, undefined, [true, true, true, true]],
])('in %s for %s no icon leads to a dialog in which nothing can be done', (host, channel, served) => {
  Object.assign(Global, { GLOBAL_PF: host, GAME_PLATFORM: channel });
  // Present in every case, yet the first row still refuses 291: a registered publisher opens
  // nothing unless the channel is its own.
  publishers.VJLogic ??= { getPhoneCode() {}, miniGameToH5() {} };
  expect([291, 700, 8100, 144].map(id => PlatformManager.canServe(id))).toEqual(served);
});

test('a card that was not shared earns nothing', () => {
  runIn('QQminiGame', { GAME_PLATFORM: 'own' });
  answer = (_, fail) => fail();
  PlatformManager.share();
  expect([sent(), heard]).toEqual([[], []]);
  // Two answers to one shared card must still bring one set of messages, or it would be rewarded
  // twice.
  answer = success => [success(), success()];
  PlatformManager.share();
  const done = ['CG_DAILYSHARE_SET', { taskID: 1, pf: 'own', appid: 'id', shareType: 1 }];
  expect(sent()).toEqual([['CG_SHARE_PLATFORM_FIRST_INVATE', {}], done]);
  expect(asked[0][1]).toMatchObject({ imageUrl: 'images/0.jpg', query: 'openid=me&sid=3' });

  runIn('wx');
  // Here the hook returns what is to be shared, and the report is looked for only after
  // `pass(300)`.
  expect(PlatformManager.onShareTimeline()).toEqual({});
  pass(300);
  expect(sent()).toEqual([['CG_SHARE_PLATFORM_GROUP_SHAREOK', {}]]);
});

test('who comes by a shared card brings along whose it was, and which', async () => {
  const urls = answerHttp(() => '');
  // Must be set before `init`. As `beforeEach` empties `ownerOpenID`, 'friend' can have come only
  // from this query.
  replies.getLaunchOptionsSync = { query: { openid: 'friend', sid: '2', materialID: '4' } };
  runIn('wx');
  PlatformManager.init();
  PlatformManager.sendShare2Php();
  await settle();
  expect(urls.map(({ pathname }) => pathname)).toEqual(['/game/checkWxShare.php']);
  expect([Global.ownerOpenID, Global.ownerShareSid, Global.ownerMaterialID]).toEqual(['friend', '2', '4']);
});

test('two apps have the entry server make the order', async () => {
  const bodies: unknown[] = [];
  const urls = answerHttp((url, body) => {
    // The second order travels in its address without a body, so `bodies` holds only that of the
    // first.
    if (body) bodies.push(JSON.parse(body));
    return url.pathname.startsWith('/mt') ? '{"code":200,"mt_buy_id":"m7","order":"o1"}' : '{"prepayId":"p1","gold":"60"}';
  });
  runIn('QQminiGame');
  buy();
  await settle();
  expect(bodies).toMatchObject([{ openid: 'me', session_key: 'key', sid: 3, cost: 6, goods_id: '7', gold: 60 }]);
  // The server sends the gold as the text "60"; the app must get the number 60.
  expect(asked.at(-1)).toMatchObject(['requestMidasPayment', { prepayId: 'p1', starCurrency: 60 }]);

  // Equal to `GLOBAL_APPID`, so `miniGame` takes itself for the food app and hands the order to
  // `MTLogic`.
  build.appIds.PAV_MT_APPID = 'id';
  runIn('miniGame', { SDK_CONF: { mgcIds: [5], accessToken: 't' } });
  buy();
  await settle();
  expect(urls.at(-1)!.searchParams.get('name')).toBe('刀&money=0');
  expect(asked.at(-1)).toMatchObject(['requestMidasPayment', { mgcId: '5', productId: 'm7', bizOrderNo: 'o1' }]);
  expect(heard).toEqual(['充值成功', '支付成功']);

  vi.spyOn(Global, 'getPlatform').mockReturnValueOnce(1);
  replies.getSystemInfoSync = { SDKVersion: '12.17.999' };
  buy();
  expect(heard.at(-1)).toBe('美团版本过低');
  vi.restoreAllMocks();
});

test('an icon that the player has put on his desktop is noticed when he is back', () => {
  build.appIds.PAV_MT_APPID = 'id';
  runIn('miniGame');
  // The app never answers the request itself, so the callback can come only from a later look in
  // `onShow`. The second `onShow` shows that it comes once.
  answer = () => {};
  const added = vi.fn();
  PlatformManager.addDesktop(added);
  answer = success => success();
  replies.queryShortcut = { exist: true };
  PlatformManager.onShow();
  PlatformManager.onShow();
  expect(added).toHaveBeenCalledOnce();
});

test('the music that was asked for last plays, and none after it was switched off', () => {
  const player = { src: '', play: vi.fn(), stop: vi.fn(), destroy: vi.fn() };
  replies.createInnerAudioContext = player;
  runIn('KSminiGame');
  const downloads: string[] = [];
  // Holds each download back so that the test can let it arrive later. `push` returns the new
  // length, which is never zero here, so the part after `&&` also runs. `late` is declared below,
  // but this function first runs after that.
  answer = success => downloads.push(asked.at(-1)![1].url) && late.push(success);
  const late: (() => void)[] = [];
  // Lets the newest waiting download arrive first. 'battle' thus comes before the older 'main',
  // which is no longer wanted and must not play.
  const arrive = (path: string) => {
    replies.downloadFile = { statusCode: 200, tempFilePath: path };
    late.pop()!();
  };
  PlatformManager.playMusic('bgm/main', 0.5, false);
  PlatformManager.playMusic('bgm/battle', 0.5, false);
  expect(downloads).toEqual(['http://files/res/sound/bgm/main.mp3', 'http://files/res/sound/bgm/battle.mp3']);
  arrive('battle');
  arrive('main');
  expect([player.src, player.play.mock.calls.length]).toEqual(['battle', 1]);
  PlatformManager.playMusic('bgm/main', 0.5, false);
  // Music is switched off while 'main' is on its way. Neither its arrival nor the return to the
  // game may start it, so the count stays at one.
  PlatformManager.playMusic('', 0.5, false);
  arrive('main');
  PlatformManager.onShow();
  expect(player.play).toHaveBeenCalledOnce();

  runIn('wx');
  // One play is left from before. The first 'a' adds one, the repeated 'a' plays on, the empty
  // track stops it, the last 'a' adds one and `onShow` another: four.
  for (const track of ['a', 'a', '', 'a']) PlatformManager.playMusic(track, 0.5, false);
  PlatformManager.onShow();
  expect(player.play).toHaveBeenCalledTimes(4);
  // False tells the page to play the track itself. `beforeEach` puts the app back.
  page.wx = undefined;
  expect(PlatformManager.playMusic('a', 0.5, false)).toBe(false);
});

test('a recording is shared as soon as the app has written it, and a new one forgets the last', () => {
  const events: Record<string, (event?: object) => void> = {};
  // `start` reports back at once, but `stop` does not, so the test itself decides when the file is
  // written.
  const recorder = {
    onStart: (listener: () => void) => (events.start = listener),
    onStop: (listener: () => void) => (events.stop = listener),
    onError: (listener: () => void) => (events.error = listener),
    start: vi.fn(() => events.start()),
    stop: vi.fn(),
  };
  replies.getGameRecorderManager = recorder;
  runIn('dyminiGame');
  PlatformManager.onConnect();
  const button = stage.children.at(-1)!;
  const look = () => (button as { skin?: string }).skin?.match(/btn_(\w+)/)?.[1];
  const tap = () => [button.emit('mousedown'), button.emit('click')];
  const shared = () => asked.filter(([name]) => name === 'shareAppMessage').map(([, { extra }]) => extra.videoPath);
  tap();
  // Connecting again during a recording must neither start another nor change the look of the
  // button.
  PlatformManager.onConnect();
  expect([look(), recorder.start.mock.calls]).toEqual(['luzhizhong', [[{ duration: 180 }]]]);
  tap();
  // This tap asks to share, but the file is not there yet. Nothing is shared until `stop` brings
  // the path, and then without another tap.
  tap();
  expect([look(), shared()]).toEqual(['luzhi', []]);
  events.stop({ videoPath: 'one' });
  expect(shared()).toEqual(['one']);
  tap();
  // The failed recording must not share 'one' again: the last call to the app is a dialog, and the
  // button is ready for a new start.
  events.error({ errNo: 21105 });
  expect([look(), asked.at(-1)![1]]).toEqual(['luzhi', { title: '录屏失败', content: '录屏时长低于3秒' }]);
  // The stage outlives the test, so the button would too.
  button.destroy();
});

test('the shell checks the login where its publisher says, and its log does not hold the token', async () => {
  const calls: unknown[][] = [];
  const bridge = {
    call(...args: unknown[]) {
      calls.push(args);
      return '';
    },
  };
  page.nativeClasses = { create: () => bridge };
  // The first address is for Android, the second for iOS. Places count from one: {1} is `gid` and
  // {3} the token, while {9} has no value and becomes empty.
  build.nativeChannels.wz = { serverUrl: 'http://shell/', authUrl: ['a?t={3}', 'b?g={1}&t={3}&x={9}'] };
  const SdkBridge = native.SdkBridge!;
  SdkBridge.create(true);
  // The bridge answers with an empty text, so the channel falls back to 'wz'. `login` finds its
  // addresses by this channel and so has to come later.
  SdkBridge.initGame();
  expect(Global.GAME_PLATFORM).toBe('wz');
  // As a text this is a refusal; only the number 0 lets the player in.
  let result: unknown = '0';
  const urls = answerHttp(() => JSON.stringify({ result }));
  const enter = vi.fn();
  const logIn = async () => {
    SdkBridge.login({ channel_num: 'wz', gid: 'g', access_token: 'se&cret' }, enter);
    await settle();
  };
  await logIn();
  expect([urls[0].href, enter.mock.calls, calls.at(-1)]).toEqual(['http://shell/b?g=g&t=se%26cret&x=', [], ['logout:', '1']]);
  result = 0;
  await logIn();
  expect([enter.mock.calls.length, calls.at(-1)]).toEqual([1, ['startLogin:', 'wz']]);
  // The end of the token is searched for because its `&` may be encoded: 'cret' is found in either
  // form.
  expect(JSON.stringify(calls)).not.toContain('cret');
  runIn('ios');
  PlatformManager.changeAccount();
  buy();
  // The colon is there because `create(true)` still holds. Without an argument the call has the
  // name alone.
  expect(calls.at(-2)).toEqual(['changeAccount:']);
  expect(JSON.parse(calls.at(-1)![1] as string)).toMatchObject({ price: 6, goods_id: 7, roleid: '3-me' });
});

test("a publisher's page tells what it offers; what it lacks is not there", () => {
  const icons = new Map<number, number>();
  features.YunyingLogic = {
    addSpecialData: (panel: number, icon: number) => icons.set(panel, icon),
    delSpecialData: (panel: number) => icons.delete(panel),
  } as never;
  runIn('vellumor');
  page.getAdultState = (tell: (state: number) => void) => tell(2);
  let offer: (isOffered: boolean) => void = () => {};
  let share: (isDone: boolean) => void = () => {};
  page.openShare = (listener: typeof offer) => (offer = listener);
  page.setShareBack = (listener: typeof share) => (share = listener);
  PlatformManager.onConnect();
  offer(true);
  expect([sent(), icons.size]).toEqual([[['CG_FMC_STATE', { state: 2 }]], 0]);
  page.getFocusState = () => {};
  // Apart from connecting twice, only `getFocusState` is new, and now the offer brings the icon.
  // Two connections still leave just one.
  PlatformManager.onConnect();
  PlatformManager.onConnect();
  offer(true);
  expect([...icons]).toEqual([[144, 10304]]);
  offer(false);
  // Drops what the two connections sent, so that the count below covers only the answers to
  // sharing: none for false, one for true.
  sent();
  share(false);
  share(true);
  expect([icons.size, sent().length]).toEqual([0, 1]);

  const urls = answerHttp(() => '');
  Global.GLOBAL_REPORT_CHAT = 'http://chat/report';
  PlatformManager.reportChatMessage('a&b=1', 3);
  expect([urls[0].searchParams.get('body'), urls[0].searchParams.get('channel_type')]).toEqual(['a&b=1', '4']);
  expect([PlatformManager.canUserAd(), logics.vellumor?.playAd]).toEqual([false, undefined]);
});

/*
 * Checks the core classes through their public calls, with small fakes in place of the host and
 * the server. `Global`, `features`, `stage` and the loader are shared by all the tests here, so
 * what one test sets is still there for the next. Only the language, the region and the packs are
 * reset before each; some tests therefore tidy up at their end.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Label, loader, pointer, stage, timer } from '../engine';
import {
  Debug,
  features,
  Global,
  LangManager,
  LogManager,
  MassLoader,
  RoleAttr,
  StageManager,
  TFRoleAttr,
  TTFComponent,
  TTFUtils,
} from '.';

beforeEach(() => {
  Global.GLOBAL_LANG = 'cn';
  Global.GLOBAL_REGION = 'CN';
  LangManager.langPacks = {};
});

test('texts are found without their line breaks, and placeholders take translated arguments in any order', () => {
  expect(LangManager.getLang(5)).toBe(5);
  // Placeholders count from 1, so `{2}` takes the 7 although it stands first.
  expect(LangManager.getLangArg('{2}和{1}', ['甲', 7])).toBe('7和甲');

  Global.GLOBAL_LANG = 'hk';
  Global.GLOBAL_REGION = 'HK';
  loader.put('res/image/hk/hk.json', { lang: { 你好: '您好', '{1}级': '{1}級', 甲: '乙', 价格: 'NT$30' }, svr: { k: '鍵' } });
  LangManager.init();
  expect(LangManager.getLang('你\n好')).toBe('您好');
  expect(LangManager.getLang('没\n有')).toBe('没\n有');
  // Every plain object inherits a `constructor`; a lookup that followed the prototype would return
  // a function here.
  expect(LangManager.getLang('constructor')).toBe('constructor');
  expect(LangManager.getLangArg('{1}级', ['甲'])).toBe('乙級');
  expect(LangManager.getLang('价格')).toBe('HK$ $30');
  // An unknown server key gives an empty text, whereas `getLang` gives the key back.
  expect([LangManager.svrLang('k'), LangManager.svrLang('x'), LangManager.getAssetsLang()]).toEqual(['鍵', '', 'tw']);
});

test('the login account bears the server, and long advertising ids leave the platform text', () => {
  Global.last0 = { channel: 'c', gdt_vid: 'g'.repeat(300), weixinadinfo: 'w'.repeat(200) } as any;
  Global.setServerData({ id: 3, sid: 19999, serverName: '一区', serverIP: 'ws://x/' });
  Global.GLOBAL_ACCOUNT = 'abc';
  expect([Global.getAccount(), Global.isTest]).toEqual(['19999-abc', 1]);
  expect(JSON.parse(Global.getPfJson())).toMatchObject({ gdt_vid: '-1', weixinadinfo: '-1', serverid: 19999 });
  Global.last0 = { channel: '' } as any;
  // A server number of 0 puts no prefix before the account, and an empty channel leaves the id at
  // `c`.
  Global.setServerData({ id: 3, sid: 0, serverName: '', serverIP: '' });
  expect([Global.getAccount(), Global.GLOBAL_CHANNELID]).toEqual(['abc', 'c']);
});

// The sights follow from a width of 720: 700 / 360 * 720 is 1400. The tall phone would come to
// 1560 but is held to 1404, and half of the 156 left over is the offset of 78.
test.each([
  ['a wide window shows the whole stage', 1000, 1000, 'showall', 1280, 0],
  ['a phone keeps the full width', 360, 700, 'fixedwidth', 1400, 0],
  ['a tall phone keeps its content to the middle', 1080, 2340, 'fixedwidth', 1404, 78],
])('%s', (_, width, height, mode, sight, y) => {
  StageManager.startEngine();
  stage.layout(width, height, 1);
  StageManager.onResize();
  stage.scaleMode = Global.getScaleMode();
  // Measured again, because the scale mode has been set since the first call.
  StageManager.onResize();
  expect([stage.scaleMode, Math.round(Global.SIGHT_HEIGHT), Math.round(stage.y)]).toEqual([mode, sight, y]);
});

test('a touch sparks where the finger is, as soon as there is a loader', () => {
  pointer.down(100, 200);
  stage.y = 30;
  // Before `MassLoader.init` a touch leaves nothing behind, so the layer holds one spark at the
  // end, not two.
  StageManager.onMouseDown();
  MassLoader.init();
  StageManager.onMouseDown();
  // The stage lies 30 lower, hence 200 - 30 = 170.
  expect(Global.broadcastLayer.children).toMatchObject([{ x: 100, y: 170, body: 'dianjitexiao', action: 'dianji' }]);
  Global.broadcastLayer.removeChildren();
  stage.y = 0;
});

test('error reports travel in pieces of 400 characters', () => {
  const sent: string[] = [];
  features.Msg = { CG_CLIENT_ERROR: (err: string) => sent.push(err) } as any;
  Debug.sendError('x'.repeat(1000));
  Debug.sendError('');
  expect(sent.map(piece => piece.length)).toEqual([400, 400, 200]);
  timer.clearAll(StageManager);
});

test("the host's errors are heard once, however often the player logs in; the same one is told once for each login", () => {
  // The hook returns the function that takes the listener, so `listen.mock.calls[0][0]` below is
  // the handler that `Debug` passed in.
  const errorHook = vi.fn(() => vi.fn());
  features.PlatformManager = { errorHook, deviceInfo: () => '' } as any;
  Debug.setDebug(0);
  Debug.setDebug(0);
  LogManager.openLog(true);
  expect(errorHook).toHaveBeenCalledOnce();
  const listen = errorHook.mock.results[0].value;
  expect(listen).toHaveBeenCalledOnce();
  const send = vi.fn();
  features.Msg = { CG_CLIENT_ERROR: send } as any;
  const fail = () => listen.mock.calls[0][0]({ stack: 'in every frame' });
  for (let frame = 0; frame < 3; frame++) fail();
  expect(send).toHaveBeenCalledOnce();
  // Stands for a new login: the same stack may be sent once more, which makes two in all.
  Debug.setDebug(0);
  fail();
  LogManager.openLog(true);
  expect(send).toHaveBeenCalledTimes(2);
  delete features.PlatformManager;
});

test('a font is loaded once for all who wait, and again after a failure', () => {
  const loads: ((result: unknown) => void)[] = [];
  // An instance of its own, not the shared one, so no font is known yet.
  const fonts = new TTFUtils();
  fonts.initLoadFunc((_, complete) => loads.push(complete));
  const got: string[] = [];
  fonts.setCustomTTF(1, font => got.push(`0${font}`));
  expect(loads).toHaveLength(0);
  fonts.init(1, 'Song');
  fonts.setCustomTTF(1, font => got.push(`1${font}`));
  fonts.setCustomTTF(1, font => got.push(`2${font}`));
  expect(loads).toHaveLength(1);
  // The failed load answers all three with an empty string, the latest first. The type is free
  // again, so the next request starts a second load.
  loads[0](undefined);
  expect(got).toEqual(['2', '1', '0']);
  fonts.setCustomTTF(1, font => got.push(`3${font}`));
  // A result that is no string but is there stands for success, and the family is then the name
  // given to `init`.
  loads[1]({});
  fonts.setCustomTTF(1, font => got.push(`4${font}`));
  expect([got.slice(3), loads.length]).toEqual([['3Song', '4Song'], 2]);
});

test('a text keeps its font when the file of another one fails', () => {
  const label = new Label('text');
  label.font = 'Song';
  label.addComponent(TTFComponent).setLabelFont('');
  expect(label.font).toBe('Song');
});

test('attributes of battles in real time come to what a unit fights with', () => {
  const { ATK, ATK_RATE, HP, HP_RATE, BAOJI, TF_SPEED, TF_SPEED_RATE, FANSHE_ZHUANGJIA } = RoleAttr;
  const attrs: Record<number, number> = {};
  TFRoleAttr.initCombatAttr(attrs);
  // Counts distinct keys: a name listed twice, or two names sharing a number, would make it fewer
  // than 97.
  expect(Object.keys(attrs)).toHaveLength(97);
  Object.assign(attrs, { [ATK]: 100, [ATK_RATE]: 2500, [TF_SPEED]: 80, [TF_SPEED_RATE]: -8000, [BAOJI]: -5 });
  // HP adds up to 50, while the reflecting armour keeps only the 20 that came last.
  for (const value of [30, 20]) for (const key of [HP, FANSHE_ZHUANGJIA]) TFRoleAttr.updateValue(key, value, attrs);
  TFRoleAttr.calcFinalAttr(attrs);
  // 100 * 1.25 is 125; the rate of -8000 is held at -5000, so 80 becomes 40; -5 is lifted to 0.
  expect([ATK, TF_SPEED, BAOJI, HP, FANSHE_ZHUANGJIA].map(key => attrs[key])).toEqual([125, 40, 0, 50, 20]);
  // An empty map gives the least HP of 50, and a negative rate leaves the 1000 alone.
  expect([{}, { [HP]: 1000, [HP_RATE]: 2500 }, { [HP]: 1000, [HP_RATE]: -1000 }].map(TFRoleAttr.getHpMax)).toEqual([
    50, 1250, 1000,
  ]);
});

import { createHash } from 'node:crypto';
import { beforeEach, expect, test, vi } from 'vitest';
import { settle } from '../../../test/harness';
import { answerHttp, type Reply } from '../../../test/http';
import { features, Global, Hero } from '../../core';
import { BuyItem } from '../../net';
import { build, logics, publishers } from '..';
import type { PublisherName } from '../adapters';
import './belk5186';
import './bmr';
import './corvenna';
import './dnh';
import './fp';
import './gq';
import './hadrick';
import './kw';
import './pav';
import './rb';
import './rq';
import './tressom';
import './wz';
import './zv';

/** What the objects of the page were called with, and what they answer. */
let called: [name: string, ...args: any[]][];
let verdict: unknown;
let heard: string[];
let asked: URL[];
let reply: (url: URL, body: string) => Reply;

/** An object of the page: whatever is called on it answers by a callback if it was given one, or else by a promise. */
function page(path = ''): any {
  return new Proxy(() => {}, {
    get: (_, name) => (name === 'then' ? undefined : page(path ? `${path}.${String(name)}` : String(name))),
    apply: (_, __, args) => {
      called.push([path, ...args]);
      const callback = args.findLast(arg => typeof arg === 'function') ?? args[0]?.callback;
      if (callback) return void callback(verdict);
      return verdict instanceof Error ? Promise.reject(verdict) : Promise.resolve(verdict);
    },
  });
}

const sdks = [
  'nuvexSdk',
  'mini_sdk',
  'zv_mini_sdk',
  'vj_mini_sdk',
  'bmrsdk',
  'treSdk',
  'cwsdk',
  'sdk',
  'Fpgame',
  'C5186SDK',
  'QelInterRuntime',
  'wx',
];
const item = Object.assign(new BuyItem(), { buyID: 7, name: '刀&money=0', desc: '', cost: 4.35 });

beforeEach(() => {
  called = [];
  heard = [];
  verdict = undefined;
  reply = () => null;
  asked = answerHttp((url, body) => reply(url, body));
  features.toast = text => heard.push(text);
  for (const name of sdks) vi.stubGlobal(name, page());
  Object.assign(Hero, { uuid: 'u1', vipLv: 2, roleBase: { name: '云长', lv: 9, zhandouli: 500 } });
  const ids = { GLOBAL_SERVER_ID: 3, GLOBAL_ACCOUNT: 'me', GLOBAL_OPENID: 'o1', GLOBAL_APPID: 'app' };
  build.durnhollow = undefined;
  Object.assign(Global, ids, { GLOBAL_PF: 'wx', GLOBAL_ENTRY_DOMAIN: 'https://entry.example/', CHANNEL_ID: 0 });
});

// Each publisher counts in its own unit, and tells orders apart by a number that nobody else can have.
test.each<[PublisherName, price: string, amount: number, order: string]>([
  ['ZvLogic', 'pay_money', 4.35, 'cp_order_id'],
  ['VJLogic', 'pay_money', 4.35, 'cp_order_id'],
  ['BmrLogic', 'amount', 435, 'orderId'],
  ['HadrickLogic', 'payMoney', 4.35, 'orderId'],
  ['PAVLogic', 'amt', 4.35, 'game_order_no'],
  ['FpLogic', 'product_price', 4.35, 'order_id'],
  ['belk_5186Logic', 'productMoney', 4.35, 'game_order_no'],
  ['WZLogic', 'order_amt', 4.35, 'cp_order_no'],
  ['RQLogic', 'total_fee', 435, 'cp_order_num'],
  ['RBLogic', 'total', 435, 'out_number'],
])('%s is given the order with its %s', (name, price, amount, order) => {
  Global.BUY_CODE = '1';
  publishers[name]!.pay!(item);
  expect(called).toHaveLength(1);
  const record = called[0].find(arg => arg[order]);
  expect(record[price]).toBe(amount);
  expect(record[order]).toContain('3-me');
});

test.each<[PublisherName, path: string, order: object, paid: [string, unknown]]>([
  ['KWLogic', '/vre/pay.php', { result: 0, data: { no: 5 } }, ['pay', { no: 5 }]],
  ['CorvennaLogic', '/corvenna/pay.php', { code: 0, data: { no: 5 } }, ['payment', { no: 5 }]],
  [
    'GQLogic',
    '/tiblo/getOrderInfo.php',
    { code: 200, cpOrderSn: 5 },
    ['payOrder', expect.objectContaining({ cpOrderSn: 5, amount: 435 })],
  ],
])('%s has the entry server make the order, and without one nothing is paid', async (name, path, order, paid) => {
  reply = () => '{"code":1,"result":1}';
  publishers[name]!.pay!(item);
  await settle();
  expect(called).toEqual([]);
  reply = () => JSON.stringify(order);
  publishers[name]!.pay!(item);
  await settle();
  expect(called[0].slice(0, 2)).toEqual(paid);
  expect(asked.map(url => url.pathname)).toEqual([path, path]);
  expect(asked[0].searchParams.get('money')).not.toBe('0');
});

test('a purchase that begins before the last one has ended keeps its own price and signature', async () => {
  build.durnhollow = { address: 'https://shop.example', signing: 'key', clickApp: 'c', payId: '1', payIds: { DNH3_APP_ID: '3' } };
  build.appIds = { DNH3_APP_ID: 'app' };
  reply = (url, body) => {
    if (url.pathname === '/appPay/getAppPayInfo') return '[{"appid":"shop","path":"buy"}]';
    const { productid, amount } = JSON.parse(body);
    return JSON.stringify({ cporderid: `order ${productid}`, sign: `signed ${productid}`, amount: amount * 2 });
  };
  publishers.DnhLogic!.weixinPayIos!(item);
  publishers.DnhLogic!.weixinPayIos!(Object.assign(new BuyItem(), { buyID: 8, cost: 30 }));
  await settle();
  expect(called.map(([, { appId, extraData }]) => [appId, extraData.sign, extraData.amount, extraData.payid])).toEqual([
    ['shop', 'signed 7', 8.7, '3'],
    ['shop', 'signed 8', 60, '3'],
  ]);
  expect(asked.at(-1)!.pathname).toBe('/dnhwx3/sign.php');

  const openCustomerService = vi.fn();
  logics.wx = { openCustomerService };
  reply = () => '[]';
  publishers.DnhLogic!.weixinPayIos!(item);
  await settle();
  const [name, dialog] = called.at(-1)!;
  expect(name).toBe('showModal');
  dialog.success({ confirm: true });
  expect(openCustomerService).toHaveBeenCalledOnce();
});

test('a launch tells from where the player came, and the login is signed', async () => {
  build.durnhollow = { address: 'https://shop.example', signing: 'key', clickApp: 'c', payId: '1', payIds: {} };
  reply = () => '{"data":[0,[{"content":"来","cdnurl":"p.jpg","materialID":4}]]}';
  const { DnhLogic } = publishers;
  const comesBy = (launch: object) => {
    DnhLogic!.onShow!(launch);
    return [Global.GLOBAL_CHANNELID, Global.GLOBAL_AID];
  };
  expect(comesBy({ scene: 1044, query: { weixinadinfo: '12.34' } })).toEqual(['share', '12']);
  expect(comesBy({ scene: 1044, query: { from: 'fair' } })).toEqual(['fair', '12']);
  expect(comesBy({ scene: 1 })).toEqual(['dnh001', '12']);
  await settle();
  expect(DnhLogic!.onShareAppMessage!()).toEqual({ title: '来', imageUrl: 'p.jpg', query: 'openid=me&sid=3&materialID=4' });
  expect(asked.at(-1)!.pathname).toBe('/material/reportShare');
  DnhLogic!.reportLogin!();
  const { searchParams } = asked.at(-1)!;
  expect(searchParams.get('sign')).toBe(createHash('md5').update('appid=app&uid=key').digest('hex'));
});

const REFUSED = '包含敏感词';
const SILENT = '文字检查没有回应，请稍后再试';
const failed = new Error('down');

test.each<[PublisherName, said: unknown, outcome: string]>([
  ['KWLogic', { data: { text: '**', count: 1 } }, '> **'],
  ['KWLogic', {}, SILENT],
  ['BmrLogic', { code: 0 }, '> 你好'],
  ['BmrLogic', { code: 5 }, REFUSED],
  ['GQLogic', { code: 1, data: { label: 100 } }, '> 你好'],
  ['GQLogic', { code: 1, data: { label: 200 } }, REFUSED],
  ['PAVLogic', { data: { pass: true } }, '> 你好'],
  ['PAVLogic', { data: { pass: false }, msg: '不可' }, '不可'],
  ['PAVLogic', failed, '> 你好'],
  ['FpLogic', { status: 1001 }, '> 你好'],
  ['FpLogic', { status: 4001 }, REFUSED],
  ['FpLogic', failed, SILENT],
  ['belk_5186Logic', { data: { data: { status: 1 } } }, '> 你好'],
  ['belk_5186Logic', { data: { data: { status: 0 } } }, REFUSED],
  ['belk_5186Logic', { data: {} }, '接口错误'],
  ['WZLogic', { data: { pass: 0 } }, REFUSED],
  ['RBLogic', { data: { risky: 0 } }, '> 你好'],
  ['RBLogic', { data: { risky: 1 } }, REFUSED],
  ['RBLogic', {}, SILENT],
])('%s says %j of a text', async (name, said, outcome) => {
  verdict = said;
  publishers[name]!.checkWords!('你好', result => result && heard.push(`> ${result.text}`), 2);
  await settle();
  expect(heard).toEqual([outcome]);
});

test('without the object of the page, reports and orders do nothing, and only one publisher lets texts pass', async () => {
  for (const name of sdks) vi.stubGlobal(name, undefined);
  const passed: string[] = [];
  for (const [name, publisher] of Object.entries(publishers) as [string, any][]) {
    for (const hook of ['reportLogin', 'reportCreate', 'reportLevelUp', 'share', 'platCustomerService']) publisher[hook]?.();
    publisher.checkWords?.('你好', (result?: object) => result && passed.push(name), 2);
  }
  await settle();
  expect(passed).toEqual(['KWLogic']);
});

test("an icon on the desktop counts when the publisher has seen it, and a chat is checked under the publisher's own name", async () => {
  const { PAVLogic } = publishers;
  for (const status of [false, true]) {
    verdict = { data: { status, pass: status } };
    PAVLogic!.addDesk!(() => heard.push('added'));
    await settle();
  }
  PAVLogic!.checkContent!('你好', result => result && heard.push(result.text));
  await settle();
  expect(heard).toEqual(['添加桌面失败', 'added', '你好']);
});

test('an advertisement is rewarded only when it is known to have been seen', () => {
  const seen = vi.fn();
  for (const status of [1, undefined, 0]) {
    verdict = { status };
    publishers.RBLogic!.playAd!(seen);
    expect(seen).toHaveBeenCalledTimes(status === 0 ? 1 : 0);
  }
});

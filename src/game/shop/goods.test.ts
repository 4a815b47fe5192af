/*
 * Plays the shop screens through the harness: receive feeds a server message in, tap presses a
 * button, and sent returns the requests that have gone out since it was last read. The panels are
 * shared instances, so what one test leaves open or chosen is still there in the next one. Most
 * tests open a panel, feed it an answer and compare requests or texts. One near the end talks to
 * the local server itself through ask, to check limits, payment and automatic buying without a
 * screen.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../server/bag';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Hero, ItemDefine, RoleAttr } from '../../core';
import { clock, pointer, stage } from '../../engine';
import { GOODS, ItemData } from '../../net';
import { PlatformManager } from '../../platform';
import { Alert, CommonBuyPanel, type Panel } from '../../ui';
import { features } from '../features';
import { ZahuopuPanel } from '../market/ZahuopuPanel';
import { ExchangeShopPanel } from './ExchangeShopPanel';
import { MoneyTreePanel } from './moneyTree/MoneyTreePanel';
import { RuneShopPanel } from './RuneShopPanel';
import { ShopBuyPanel } from './ShopBuyPanel';
import { ShopBuyRecordDialog } from './ShopBuyRecordDialog';
import './ShopHandler';
import { ShopPanel } from './ShopPanel';
import { ShopZidongListDialog } from './ShopZidongListDialog';
import { FISH_SHOP, GUILD_SHOP, SPORTS_SHOP, TURNTABLESHOP, ZHEKOU_SHOP } from './shopTypes';

const { ITEM_OP_YULAN, ITEM_OP_DETAIL, ITEM_JINGHUA } = ItemDefine;
/**
 * One instance serves all tests of this file, and so does the buying dialog further down. A test
 * that needs a certain shop has to choose it itself.
 */
const exchange = ExchangeShopPanel.instance;
/**
 * The list holds other texts besides the names, such as prices, so just the three names used as
 * samples are kept.
 */
const titles = () => texts(exchange.ui.list).filter(text => /^[甲乙丙]$/.test(text));

// Type 10 reaches its own panel and the exchange as well, whereas 11 and 13 go to the relic panel
// alone. Type 7 has no listener of its own here and falls to the exchange.
test('goods go to whoever shows their shop', () => {
  const told = vi.fn();
  const hear = (name: string) => ({ GC_SHOP_QUERY: (type: number) => told(name, type) });
  Object.assign(features, { kingwarShopPanel: hear('king'), FamilyMjShopPanel: hear('relic') });
  const general = vi.spyOn(exchange, 'GC_SHOP_QUERY');
  for (const shopType of [10, 11, 13, 7]) receive('GC_SHOP_QUERY', { shopType });
  expect(told.mock.calls).toEqual([
    ['king', 10],
    ['relic', 11],
    ['relic', 13],
  ]);
  expect(general.mock.calls.map(([type]) => type)).toEqual([10, 7]);
  Object.assign(features, { kingwarShopPanel: undefined, FamilyMjShopPanel: undefined });
});

test('the exchange has a tab for each shop that is not hidden, and shows the goods of the chosen one in their order', async () => {
  // With 6000 on the list of closed systems, the fish shop has to be missing from the tabs. The
  // list is global and is emptied again at the end.
  PlatformManager.pfSystemCloseList = [6000];
  await open(exchange, () => exchange.show(SPORTS_SHOP));
  expect(exchange.ui.tabList.array).not.toContain(FISH_SHOP);
  expect(sent()).toEqual([['CG_SHOP_QUERY', { shopType: SPORTS_SHOP }]]);
  // 甲, 乙 and 丙 get the orders 2, 1, 2 and the indexes 3, 2, 1. 乙 comes first by its order; the tie
  // between the others is settled by the lower index, so 丙 stands before 甲. Sorting by order alone
  // would leave 甲 in front.
  const list = [2, 1, 2].map((order, i) => ({ order, itemIndex: 3 - i, needItemID: 106, itemData: { name: '甲乙丙'[i] } }));
  receive('GC_SHOP_QUERY', { shopType: SPORTS_SHOP, list });
  expect(titles()).toEqual(['乙', '丙', '甲']);
  // An answer for a shop that is not the chosen one must change neither the goods nor the help
  // button, although it carries a notice.
  receive('GC_SHOP_QUERY', { shopType: GUILD_SHOP, list: [{}], notice: 3 });
  expect([titles(), exchange.ui.btnWenhao.visible]).toEqual([['乙', '丙', '甲'], false]);
  PlatformManager.pfSystemCloseList = [];
});

test('a shop without a tab opens all the same', async () => {
  await open(exchange, () => exchange.show(TURNTABLESHOP));
  // No tab is marked, and the title has to come from the shop itself.
  expect([exchange.ui.tabList.selectedIndex, texts(exchange.ui)]).toEqual([-1, expect.arrayContaining(['许愿商店'])]);
  expect(sent()).toEqual([['CG_SHOP_QUERY', { shopType: TURNTABLESHOP }]]);
  // The panel is still open here, so changing the shop must ask again without the panel being
  // opened anew.
  exchange.show(ZHEKOU_SHOP);
  expect(sent()).toEqual([['CG_SHOP_QUERY', { shopType: ZHEKOU_SHOP }]]);
});

/**
 * Later fields win, so a test names just what matters to it. The id 5 and the index 2 come back in
 * the purchase requests expected below.
 */
const offer = (item: Partial<ItemData>, fields: Partial<GOODS> = {}) =>
  Object.assign(new GOODS(), { itemData: Object.assign(new ItemData(), { id: 5, mainType: 1 }, item), itemIndex: 2 }, fields);
const dialog = ShopBuyPanel.instance;

test.each([
  ['a plain item', 0, 0, ['购买']],
  ['what can be looked into', 1 << ITEM_OP_YULAN, 0, ['预览', '购买']],
  ['a hero to read about', (1 << ITEM_OP_DETAIL) | (1 << ITEM_OP_YULAN), 5, ['详情', '预览', '购买']],
  ['a fragment of no certain hero', 1 << ITEM_OP_DETAIL, 3, ['购买']],
])('%s has its buttons, and can always be bought', async (_, opflag, star, labels) => {
  // A star of 0 stands for no fragment data at all. The detail flag is set in the last two rows,
  // but the button appears with star 5 and not with star 3.
  const suipian = star ? [{ star } as never] : [];
  await open(dialog, () => dialog.show(offer({ opflag, suipian }), 7));
  // Both sides are sorted, because the test is about which buttons there are and not about their
  // places.
  expect(texts(dialog.ui.boxButtons).sort()).toEqual([...labels].sort());
});

// The player owns 60 ingots, so a price of 60 just passes and 61 sends no request. With currency
// 110 the same 61 is sent, since the client does not judge that purse. The last column tells
// whether the dialog is still open after the confirmation.
test.each([
  ['ingots that are there', 102, 60, [['CG_SHOP_BUY', { shopType: 7, itemID: 5, itemIndex: 2, buyCnt: 1 }]], true],
  ['ingots that are missing', 102, 61, [], false],
  [
    'anything else, which the server judges',
    110,
    61,
    [['CG_SHOP_BUY', { shopType: 7, itemID: 5, itemIndex: 2, buyCnt: 1 }]],
    false,
  ],
])('a single piece is confirmed, then paid with %s', async (_, needItemID, price, requests, stays) => {
  Hero.attrs = { [RoleAttr.ZUANSHI]: 60 };
  await open(dialog, () => dialog.show(offer({}, { needItemID, price }), 7));
  await open(Alert.instance, () => tap('btnThird'));
  tap('btnConfirm');
  expect([sent(), dialog.inStage()]).toEqual([requests, stays]);
  // A purchase in shop 9 must not close a dialog that belongs to shop 7; the answer for 7 does.
  receive('GC_SHOP_BUY', { shopType: 9 });
  expect(dialog.inStage()).toBe(stays);
  receive('GC_SHOP_BUY', { shopType: 7 });
  expect(dialog.inStage()).toBe(false);
});

test('no more can be chosen than is left, and nothing of what is sold out', async () => {
  // Five may be bought and three have been, so the step counter has to stop at 2.
  await open(dialog, () => dialog.show(offer({}, { needItemID: 110, price: 1, maxCanBuy: 5, nowBuy: 3 }), 7));
  await open(CommonBuyPanel.instance, () => tap('btnThird'));
  expect(CommonBuyPanel.instance.ui.numberStep1.getMaxCount()).toBe(2);
  CommonBuyPanel.instance.close();
  // Here 1 of 1 is bought, which leaves 0. The tap must end in a notice, with neither a
  // confirmation nor a request.
  dialog.show(offer({}, { needItemID: 110, price: 1, maxCanBuy: 1, nowBuy: 1 }), 7);
  tap('btnThird');
  await settle();
  expect([sent(), Alert.instance.inStage(), texts().includes('已售罄')]).toEqual([[], false, true]);
});

test('two taps on the last free refresh do not pay for another one', async () => {
  // One free refresh is left, and the next one would cost 20 of item 102. The second tap comes
  // before the answer, when the screen still shows the free one.
  const shop = { shopType: 1, list: [{}], freeCnt: 1, freeMax: 3, refreshItemID: 102, refreshItemCnt: 20, diamondMax: 10 };
  await open(ShopPanel.instance, () => {
    ZahuopuPanel.instance.show();
    return settle().then(() => receive('GC_SHOP_QUERY', shop));
  });
  sent();
  tap('btnRefresh');
  tap('btnRefresh');
  expect(sent()).toEqual([['CG_SHOP_REFRESH', { shopType: 1 }]]);
  // Nor where the answer comes in between.
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(true);
  // Now the count is 0, so a tap has to lead to the confirmation instead of spending ingots at
  // once.
  receive('GC_SHOP_QUERY', { ...shop, freeCnt: 0 });
  await open(Alert.instance, () => tap('btnRefresh'));
});

test('the rune shop asks for the goods of a tab once', async () => {
  const runes = RuneShopPanel.instance;
  await open(runes);
  receive('GC_SHOP_QUERY', { shopType: 7, list: [{}] });
  // Goods for shop 9 arrive while the tab of shop 7 is chosen. The list keeps its single piece
  // instead of showing two.
  receive('GC_SHOP_QUERY', { shopType: 9, list: [{}, {}] });
  expect(runes.ui.list.array).toHaveLength(1);
  tap('item1');
  tap('item0');
  // The request of the opening is counted too. Going back to the first tab adds no second 7.
  expect(sent().map(([, { shopType }]) => shopType)).toEqual([7, 9]);
  // A change of the bag has to reach the balance on the open panel without a new query.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 110, itemCnt: 7, itemData: [{ id: 110, cnt: 7 }] });
  expect(runes.ui.txtCnt.text).toBe('7');
});

test('runes of the tab before are bought where they lie, until those of the new one have come', async () => {
  const runes = RuneShopPanel.instance;
  await open(runes);
  receive('GC_SHOP_QUERY', { shopType: 7, list: [{}] });
  // The second tab is chosen but its goods have not come, so the cell still shows a piece of shop
  // 7. The dialog must get 7, or the server would look up the index in the wrong shop.
  tap('item1');
  const show = vi.spyOn(dialog, 'show');
  await open(dialog, () => tap(runes.ui.list.getCell(0)!.find('goods')!));
  expect(show).toHaveBeenCalledWith(expect.anything(), 7);
});

test('what is ticked is bought by itself, in the order of ticking', async () => {
  const list = ShopZidongListDialog.instance;
  await open(list, () => list.show(2));
  // Before the list has come, a confirmation would overwrite the choice on the server with
  // nothing.
  expect(list.ui.btnSure.disabled).toBe(true);
  const state = [1, 0, 1];
  receive('GC_SHOP_AUTO_LIST_QUERY', {
    shopType: 2,
    autoBuyList: [4, 7, 2].map((shopIndex, i) => ({ shopIndex, state: state[i] })),
  });
  const box = (row: number) => list.ui.list.getCell(row)!.find('btnCheck')!;
  // The rows have the numbers 4, 7, 2, and the first and third are ticked. Ticking 7 appends it,
  // which gives 4,2,7; unticking 4 then leaves 2,7.
  expect(list.buyList).toBe('4,2');
  tap(box(1));
  expect(list.buyList).toBe('4,2,7');
  tap(box(0));
  sent();
  tap('btnSure');
  expect(sent()).toEqual([['CG_SHOP_AUTO_LIST_SELECT', { select: '2,7', shopType: 2 }]]);
});

test('purchases stand by days, the last one first', async () => {
  const records = ShopBuyRecordDialog.instance;
  await open(records, () => records.show(2));
  const at = (day: number, hour: number) => new Date(2026, 0, day, hour, 5).getTime() / 1000;
  // The hour serves as the count as well, so that each record can be told apart. The day is sent
  // in seconds at midnight, apart from the time inside the record.
  const line = (day: number, hour: number) => ({ day: at(day, 0), record: `${at(day, hour)}|购买|石料|x|${hour}` });
  receive('GC_SHOP_AUTO_LIST_RECORD', { recordList: [line(3, 9), line(4, 0)] });
  // The records of the third come in two messages and must still end up under one heading. isLast
  // marks the message that completes the list.
  receive('GC_SHOP_AUTO_LIST_RECORD', { recordList: [line(3, 10)], isLast: 1 });
  expect(texts(records.ui.panel)).toEqual([
    '2026-1-4',
    '00:05\u00a0购买\u00a0石料x0',
    '2026-1-3',
    expect.stringMatching(/^09:05/),
    expect.stringMatching(/^10:05/),
  ]);
  // One record makes a block of 94 and two make 126, so a line adds 32. The second block starts at
  // 114, which leaves a gap of 20.
  expect(records.ui.panel.children.map(({ y, height }) => [y, height])).toEqual([
    [0, 94],
    [114, 126],
  ]);
});

test('the money tree is shaken as long as it gives something', async () => {
  const tree = MoneyTreePanel.instance;
  const disabled = () => [tree.ui.btn1, tree.ui.btn2, tree.ui.btn3].map(button => button.disabled);
  await open(tree);
  expect(disabled()).toEqual([true, true, true]);
  // The second tier has 0 left and stays locked. The two prices belong to the second and third
  // tier, as the first is free.
  receive('GC_JINBI_EXCHANGE_QUERY', { jinbiCnt: [1, 2, 3], leftExchange: [3, 0, 1], needItemCnt: [20, 100] });
  expect(disabled()).toEqual([false, true, false]);
  sent();
  tap('btn3');
  // This goes beyond the short delay before the animation, so that its timer runs within the test.
  pass(100);
  await settle();
  expect(sent()).toEqual([['CG_JINBI_EXCHANGE_DO', { type: 3 }]]);
});

test('the local server keeps limits and prices, and buys by itself what was chosen', async () => {
  const { ask, session } = await enter('shopper');
  const { GC_SHOP_QUERY } = await ask('CG_SHOP_QUERY', { shopType: 2 });
  const [{ itemIndex, itemData, price, maxCanBuy }] = GC_SHOP_QUERY.list;
  const held = () => countOf(session, ITEM_JINGHUA);
  const before = held();
  const buy = (buyCnt: number) => ask('CG_SHOP_BUY', { shopType: 2, itemID: itemData.id, itemIndex, buyCnt });
  // One more than the limit and a negative count must both be refused. Only the last purchase goes
  // through, so exactly one price is missing from the bag.
  for (const count of [maxCanBuy + 1, -1, 1]) await buy(count);
  expect(before - held()).toBe(price);

  // The numbers 1 to 99 are meant to cover whatever the shop lays out. Switching on buys nothing
  // yet; the refresh does, and its answer already shows the purchases.
  await ask('CG_SHOP_AUTO_LIST_SELECT', { select: Array.from({ length: 99 }, (_, i) => i + 1).join() });
  await ask('CG_SHOP_AUTO_BUY_ACTIVE', { isActive: 1 });
  const { GC_SHOP_QUERY: after } = await ask('CG_SHOP_REFRESH', { shopType: 2 });
  expect(after.list.some(({ nowBuy }) => nowBuy > 0)).toBe(true);
  expect((await ask('CG_SHOP_AUTO_LIST_RECORD', { shopType: 2 })).GC_SHOP_AUTO_LIST_RECORD.recordList.length).toBeGreaterThan(0);
});

test('whoever stands in a shop at midnight, or before the money tree, sees the new day', async () => {
  const places: [Panel, ReturnType<typeof sent>[number]][] = [
    [exchange, ['CG_SHOP_QUERY', { shopType: SPORTS_SHOP }]],
    [RuneShopPanel.instance, ['CG_SHOP_QUERY', { shopType: 7 }]],
    [MoneyTreePanel.instance, ['CG_JINBI_EXCHANGE_QUERY', {}]],
  ];
  exchange.show(SPORTS_SHOP);
  for (const [place, question] of places) {
    await open(place);
    // The query of the opening is dropped, so that the one found below must come from the change
    // of day.
    sent();
    // These are the milliseconds of one day. The second that passes afterwards lets the game
    // notice the new date.
    clock.advance(86_400_000);
    pass(1000);
    expect(sent()).toContainEqual(question);
  }
});

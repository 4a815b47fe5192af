/*
 * Tests the pushed packs from both ends. The first tests feed server messages to the client with
 * `receive` and check what the two panels show and what they send back; the last two let a player
 * act on the game server and check what it offers and sells. The panels are single instances that
 * live through the whole run, so state left by one test would reach the next, and the hooks clear
 * it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { loadGame } from '../../../../server/game';
import { open, pass, receive, sent, settle, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { ItemData } from '../../../net';
import { PanelManager, RewardCommonPanel } from '../../../ui';
import { BattleManager } from '../../battle/BattleManager';
import '../../confidant/BusinessHandler';
import { ConfidantPanel } from '../../confidant/ConfidantPanel';
import { MountPanel } from '../../mount/MountPanel';
import { InspectionPanel } from '../../patrol/InspectionPanel';
import { takeOrder } from '../../shop/server';
import '../EventHandler';
import { GiftPanel } from './GiftPanel';
import './GiftHandler';
import { TuisongGiftPanel } from './TuisongGiftPanel';

const { instance: gifts } = GiftPanel;
const { instance: offers } = TuisongGiftPanel;

const entry = (id: number, eventType: string, time = 100) => ({ id, eventType, time });
const both = [entry(1, 'onHeroDraw'), entry(2, 'onPatrol')];
/**
 * By default two moments are on offer, and eventType says which of them has just come up; an empty
 * one means none has.
 */
const list = (eventType: string, idList = both) => receive('GC_PRESENT_TUISONGLIBAO_LIST', { idList, absActID: 7, eventType });
/**
 * No isBuy is given, though TuisongGiftPanel keeps only packs where it is 0, so the tests rely on
 * `receive` filling in the missing field.
 */
const pack = (id: number, more = {}) => ({
  id,
  desc: `礼${id}`,
  leftTime: 100,
  fanli: 1,
  buyItem: { buyID: id, cost: id },
  ...more,
});
/**
 * The event id decides who gets the packs: 7, the one that `list` announces, leads to gifts, and 9
 * to offers.
 */
const packs = (absActID: number, ...libao: ReturnType<typeof pack>[]) =>
  receive('GC_PRESENT_TUISONGLIBAO_QUERY', { absActID, libao });

beforeEach(() => {
  // Reading the messages also empties the record, so each check sees only what was sent since the
  // last one.
  sent();
});
// An empty list without a moment takes all offers away and closes the dialog.
afterEach(() => list('', []));

test('a moment opens its packs, which can be bought only once they are there', async () => {
  await open(gifts, () => list('onPatrol'));
  expect(sent()).toEqual([['CG_PRESENT_TUISONGLIBAO_QUERY', { absActID: 7, id: 2 }]]);
  expect(gifts.ui.boxPack.visible).toBe(false);
  packs(7, pack(1), pack(2));
  // Grade 1 reads 1100% in this dialog, while TuisongGiftPanel has 600% for the same grade.
  expect([gifts.ui.boxPack.visible, gifts.ui.pay.btnPay.label, gifts.ui.txtValue.text]).toEqual([true, '￥1', '1100%']);
  gifts.ui.list.selectedIndex = 1;
  expect(gifts.ui.pay.btnPay.label).toBe('￥2');
  // The dialog is still coming in.
  pass(300);
  tap('btnLeft');
  // Stepping from the second entry to the first asks for its packs and hides the old ones, so
  // nobody buys from the page he has left.
  expect([sent(), gifts.ui.boxPack.visible]).toEqual([[['CG_PRESENT_TUISONGLIBAO_QUERY', { absActID: 7, id: 1 }]], false]);
  packs(7, pack(3));
  expect(gifts.ui.pay.btnPay.label).toBe('￥3');
  // What was bought on the other page.
  packs(7, pack(2, { event: 'onPatrol' }));
  // A late answer for onPatrol must not replace the packs of onHeroDraw, the page now shown.
  expect(gifts.ui.pay.btnPay.label).toBe('￥3');
});

test('a list without a moment closes the dialog, and the screens know what is left', async () => {
  await open(gifts, () => list(''));
  expect(sent()).toEqual([['CG_PRESENT_TUISONGLIBAO_QUERY', { absActID: 7, id: 1 }]]);
  list('', [entry(2, 'onPatrol')]);
  // Closed or not, the panel keeps the list, because other screens ask it which moments are open.
  expect([gifts.inStage(), gifts.isOpen('onHeroDraw'), gifts.getTime('onPatrol')]).toEqual([false, false, 100]);
  pass(60_000);
  expect(gifts.getTime('onPatrol')).toBe(40);
  pass(60_000);
  // After 120 s of 100 the time stops at 0 instead of going to -20, and the moment still counts as
  // open: only a new list removes it.
  expect([gifts.isOpen('onPatrol'), gifts.getTime('onPatrol')]).toEqual([true, 0]);
});

test('the packs come when the player has seen what he has got, and their screen asks anew when they close', async () => {
  await open(InspectionPanel.instance);
  await open(RewardCommonPanel.instance, () => RewardCommonPanel.instance.show([Object.assign(new ItemData(), { id: 102 })]));
  list('onPatrol');
  pass(1000);
  await settle();
  // A whole second passes without the packs, as the reward dialog is still open.
  expect(gifts.inStage()).toBe(false);
  RewardCommonPanel.instance.close();
  await open(gifts, () => pass(300));
  sent();
  gifts.close();
  // This comes from `onPatrol` in `moments.ts`, which asks only while InspectionPanel is on stage;
  // hence it was opened first.
  expect(sent()).toEqual([['CG_BUSINESS_PATROL_QUERY', {}]]);
});

test('packs come while the player still looks at his mounts or confidants', async () => {
  const [cost, attr] = [[{ id: 228, cnt: 10 }], [{ key: 101, value: 5 }]];
  const horses = [{ id: 1, rare: 1, status: 1, name: '马', body: 'baima', icon: '1', attr }];
  const needs = { upNeed: cost, upGradeNeed: cost, curAttr: attr, netxAttr: attr, baseAttr: attr };
  await open(MountPanel.instance, () => receive('GC_BUSINESS_MOUNT_QUERY', { lv: 1, activeId: 1, list: horses, ...needs }));
  // Unlike the reward dialog, the mounts don't hold the packs back, and the same goes for the
  // confidants below.
  await open(gifts, () => list('onMountResLvUp', [entry(8, 'onMountResLvUp')]));
  gifts.close();
  MountPanel.instance.close();
  await open(ConfidantPanel.instance, () => receive('GC_BUSINESS_LOVELY_QUERY', { list: [] }));
  await open(gifts, () => list('onLoveLvUpFail', [entry(1, 'onLoveLvUpFail')]));
  gifts.close();
  ConfidantPanel.instance.close();
});

test('the dialog closes when its packs are gone, not when those of the last time are', async () => {
  await open(gifts, () => list('onPatrol'));
  packs(7, pack(1, { leftTime: 5 }));
  pass(7000);
  expect(gifts.inStage()).toBe(false);
  await open(gifts, () => list('onPatrol'));
  packs(7, pack(1, { leftTime: 5 }));
  gifts.close();
  // The 5 s of the closed dialog run out here. Its countdown must not live on and close the next
  // one, which still has no packs of its own.
  pass(10_000);
  await open(gifts, () => list('onHeroDraw'));
  // The answer takes long.
  pass(2000);
  expect(gifts.inStage()).toBe(true);
});

test('packs that were offered twice while the player was busy come once', async () => {
  await open(RewardCommonPanel.instance, () => RewardCommonPanel.instance.show([Object.assign(new ItemData(), { id: 102 })]));
  list('onPatrol');
  list('onHeroDraw');
  RewardCommonPanel.instance.close();
  await open(gifts, () => pass(300));
  const asked = sent().at(-1);
  gifts.close();
  pass(1000);
  await settle();
  // The later offer wins: onHeroDraw has id 1. The extra second after closing would bring up a
  // second dialog if the first offer were still waiting.
  expect([asked, gifts.inStage()]).toEqual([['CG_PRESENT_TUISONGLIBAO_QUERY', { absActID: 7, id: 1 }], false]);
});

test('the packs of the day come by themselves, but not into a battle, and go one by one', async () => {
  BattleManager.state = BattleManager.STATE_PLAYING;
  packs(9, pack(1));
  await settle();
  expect(offers.inStage()).toBe(false);
  BattleManager.state = BattleManager.STATE_STOP;
  packs(9, pack(1, { isBuy: 1 }));
  await settle();
  expect(offers.inStage()).toBe(false);
  // Pack 2 is bought and the rest are sorted by id, so the order is 1, 3, 4.
  await open(offers, () => packs(9, pack(3), pack(1), pack(2, { isBuy: 1 }), pack(4, { leftTime: 5 })));
  pass(300);
  const price = () => offers.ui.pay.btnPay.label;
  const after = (button: string) => {
    tap(button);
    return price();
  };
  // Left from the first wraps to 4, right wraps back to 1, and one more goes on to 3.
  expect([price(), after('btnLeft'), after('btnRight'), after('btnRight')]).toEqual(['￥1', '￥4', '￥1', '￥3']);
  receive('GC_PRESENT_TUISONGLIBAO_BUY', { id: 3 });
  // With 3 gone the panel starts again at the first, and 4 comes right after it.
  expect([price(), after('btnRight')]).toEqual(['￥1', '￥4']);
  // Pack 4 is shown and had 5 s, so the panel closes though pack 1 has time left.
  pass(7000);
  expect(offers.inStage()).toBe(false);
});

test('the icon of the day leads to its packs', async () => {
  PanelManager.open(152);
  receive('GC_YUNYING_GROUP_LIST', { panelID: 152, list: [{ id: 9 }, { id: 10 }] });
  // Of the two events in the group only the first is asked about.
  expect(sent()).toEqual([
    ['CG_YUNYING_GROUP_LIST', { panelID: 152 }],
    ['CG_ABS_ACT_DETAIL_QUERY', { absActID: 9 }],
  ]);
});

test('who runs out of horseshoes is offered some, once a day, and finds the offer again after another login', async () => {
  // Both logins need the same game, or the second would find no offer still open.
  const game = loadGame();
  const { ask, names } = await enter('rider', game);
  const offered = () => names.filter(name => name === 'GC_PRESENT_TUISONGLIBAO_LIST').length;
  // Each try may use up horseshoes; the offer comes once fewer than 40 are left, and the day it
  // was made is noted, so further tries bring no second one.
  for (let i = 0; i < 20; i++) await ask('CG_BUSINESS_MOUNT_UP');
  expect(offered()).toBe(1);
  expect((await enter('rider', game)).names).toContain('GC_PRESENT_TUISONGLIBAO_LIST');
});

test('a pack that is bought is gone; with the last one the offer ends', async () => {
  const { ask, session } = await enter('racer');
  let told = await ask('CG_BUSINESS_MOUNT_UP');
  // The number of tries before the offer depends on what the player owns, so it goes on until the
  // list arrives, 20 more times at most.
  for (let i = 0; i < 20 && !told.GC_PRESENT_TUISONGLIBAO_LIST; i++) {
    told = await ask('CG_BUSINESS_MOUNT_UP');
    session.compare();
  }
  const { idList, absActID } = told.GC_PRESENT_TUISONGLIBAO_LIST;
  // Once the last pack is sold the server answers with a new list and no packs, which counts here
  // as none left.
  const left = async () =>
    (await ask('CG_PRESENT_TUISONGLIBAO_QUERY', { absActID, id: idList[0].id })).GC_PRESENT_TUISONGLIBAO_QUERY?.libao ?? [];
  // The server keeps the order of its sizes, the pack for 6 before the one for 30.
  const [small, large] = await left();
  const buy = ({ buyItem }: typeof small) => takeOrder(new URLSearchParams({ account: 'racer', payid: String(buyItem.buyID) }));
  buy(small);
  expect((await left()).map(({ id }) => id)).toEqual([large.id]);
  buy(large);
  expect(await left()).toEqual([]);
});

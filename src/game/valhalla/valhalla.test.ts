/*
 * Plays server messages into the hall's panels and checks what they show and ask for; the last
 * three tests go through the server's own code with ask. receive delivers a message, tap clicks,
 * and sent returns the requests since its last call and empties the record, which is why it is
 * often called just to discard what opening a panel has sent. The panels are shared instances, so
 * some tests close what they have opened.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Bag, give } from '../../../server/bag';
import { Roster, strongest } from '../../../server/roster';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Hero } from '../../core';
import { pointer, stage } from '../../engine';
import { RoleBase } from '../../net';
import { PlatformManager } from '../../platform';
import { Alert, CailiaoChoosePanel, CenterBroadcast, PanelDefine, type RapidScrollView } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { QWZActive } from './curios/QWZActive';
import { QWZTip } from './curios/QWZTip';
import { QWZUpStar } from './curios/QWZUpStar';
import { ValhallaQWZPanel } from './curios/ValhallaQWZPanel';
import { ValhallaGMHeroSelect } from './resonance/ValhallaGMHeroSelect';
import { ValhallaGongmingPanel } from './resonance/ValhallaGongmingPanel';
import { ValHallaLingwenDetailDialog } from './runes/ValHallaLingwenDetailDialog';
import { ValhallaLingwenPanel } from './runes/ValhallaLingwenPanel';
import { ValhallaShengxiangPanel } from './statue/ValhallaShengxiangPanel';
import { ValhallaMainPanel } from './ValhallaMainPanel';
import './ValhallaHandler';

const hall = ValhallaMainPanel.instance;
const { SHENGXIANG, GONGMING, LINGWEN, ZHENQIGE } = ValhallaMainPanel;
/**
 * The spy lets the real show run and serves all tests, hence the clearing before each of them.
 */
const toast = vi.spyOn(CenterBroadcast, 'show');
const names = () => sent().map(([name]) => name);
/**
 * The icon repeats the id and the name carries it, so a toast such as 件139不足 tells which item was
 * short.
 */
const item = (id: number, cnt = 1) => ({ id, cnt, icon: id, name: `件${id}`, mainType: 1, subType: 1, rare: 1 });
/**
 * Index and id follow the place in the list, so the first hero has index 1 and id 201. Fields of
 * the given object win, because they are spread last.
 */
const heroes = (list: object[]) =>
  receive('GC_HERO_BAG_LIST', { isFirst: 1, list: list.map((hero, i) => ({ index: i + 1, uuid: 'u', id: 201 + i, ...hero })) });

beforeEach(() => {
  toast.mockClear();
  // Each test starts without heroes and with exactly three of item 139, against which the prices
  // below are measured.
  HeroData.datas = {};
  receive('GC_BAG_LIST', { list: [item(139, 3)], isFirst: 1 });
});

test('without a wish the hall opens on the statue', async () => {
  await open(ValhallaShengxiangPanel.instance, () => hall.show());
  expect(hall.ui.tab.selectedIndex).toBe(SHENGXIANG);
  hall.close();
});

test('the dots follow the flags, and a pavilion that the platform has closed is gone with its dot', async () => {
  const closed = vi.spyOn(PlatformManager, 'isInCloseList').mockImplementation(id => id === PanelDefine.PANEL_ID_7003);
  // Bit 1 belongs to the statue and bit 9 to the curios; the dot of the curios stays hidden while
  // the mock puts their panel on the closed list.
  receive('GC_VALHALLA_RED_FLAG', { redFlag: 2 + 512 });
  await open(hall, () => hall.show(SHENGXIANG));
  const dots = () => [1, 2, 3, 4].map(dot => hall.ui[`iconRed${dot as 1}`].visible);
  expect([dots(), hall.ui.tab.items[3].visible]).toEqual([[true, false, false, false], false]);
  closed.mockRestore();
  receive('GC_VALHALLA_RED_FLAG', { redFlag: 4 + 512 });
  expect(dots()).toEqual([false, true, false, true]);
});

test('the answer about the statue opens the hall only for whoever has asked it to', async () => {
  // isopen is not set, so the answer alone must not open the hall.
  receive('GC_VALHALLA_SHENGXIANG_QUERY', { lv: 3 });
  await settle();
  expect(hall.inStage()).toBe(false);
  hall.isopen = true;
  await open(ValhallaShengxiangPanel.instance, () => receive('GC_VALHALLA_SHENGXIANG_QUERY', { lv: 3 }));
  // The tab has not asked again, and it has put isopen back.
  expect([names(), hall.isopen]).toEqual([[], false]);
});

test('the runes wait for the server, and the tab before comes back when they are closed', async () => {
  const statue = ValhallaShengxiangPanel.instance;
  const runes = ValhallaLingwenPanel.instance;
  await open(statue, () => hall.show(SHENGXIANG));
  sent();
  // Choosing the tab leaves the statue at once and sends both queries; the runes appear only after
  // the base answer.
  hall.ui.tab.selectedIndex = LINGWEN;
  expect([names(), statue.inStage()]).toEqual([['CG_VALHALLA_LINGWEN_BASE_QUERY', 'CG_VALHALLA_LINGWEN_MASTER_QUERY'], false]);
  // isOpen 0 refuses, and the hall falls back to the tab that was chosen before.
  receive('GC_VALHALLA_LINGWEN_BASE_QUERY', { isOpen: 0 });
  expect([hall.ui.tab.selectedIndex, statue.inStage()]).toEqual([SHENGXIANG, true]);

  hall.ui.tab.selectedIndex = LINGWEN;
  const answer = (lv: number) => receive('GC_VALHALLA_LINGWEN_BASE_QUERY', { isOpen: 1, list: [{ campID: 1, lv }] });
  await open(runes, () => answer(4));
  expect(runes.ui.boxMaster.visible).toBe(false);
  receive('GC_VALHALLA_LINGWEN_MASTER_QUERY', { nextLingWenLv: 5, attrsNext: [{ key: 101, value: 20 }] });
  expect([runes.ui.txtCampLv1.text, texts(runes.ui.attrs), texts(runes.ui.txtNeed).join('')]).toEqual([
    ...['4级', ['攻击', '0', '20'], '下一阶段大师需要等级:5级'],
  ]);
  sent();
  // Only camp 1 was in the list, so a tap on camp 2 asks for nothing.
  tap('boxCamp2');
  expect(sent()).toEqual([]);
  tap('boxCamp1');
  expect(sent()).toEqual([['CG_VALHALLA_LINGWEN_DETAIL_QUERY', { campID: 1 }]]);
});

test('a rune breaks through unasked, rises only for its price, and tells the tab what has changed', async () => {
  const dialog = ValHallaLingwenDetailDialog.instance;
  const tell = (state: object) => receive('GC_VALHALLA_LINGWEN_DETAIL_QUERY', { info: { campID: 2, lv: 10 }, ...state });
  // At level 10 with needItems the button breaks through. The bag has no item 127, yet the dialog
  // does not hold the request back.
  await open(dialog, () => tell({ needItems: [item(127, 9)] }));
  sent();
  tap('btnUp');
  expect([dialog.ui.btnUp.label, sent()]).toEqual(['突破', [['CG_VALHALLA_LINGWEN_TUPO', { campID: 2 }]]]);
  tell({ costItems: [item(139, 4), item(110, 4)] });
  // A quick second tap is not meant for a price that has only just come.
  expect(pointer.isEcho(stage.pointerX, stage.pointerY)).toBe(true);
  tap('btnUp');
  // Both items are short, 3 of 4 and 0 of 4, but only the first is named.
  expect([sent(), toast.mock.calls]).toEqual([[], [['件139不足']]]);
  dialog.close();
  expect(names()).toEqual(['CG_VALHALLA_LINGWEN_MASTER_QUERY']);
  await open(dialog, () => tell({ costItems: [item(139, 3)] }));
  tap('btnUp');
  dialog.close();
  expect(names()).toEqual(['CG_VALHALLA_LINGWEN_UP', 'CG_VALHALLA_LINGWEN_BASE_QUERY', 'CG_VALHALLA_LINGWEN_MASTER_QUERY']);
});

test('the statue names what is short, points first, and takes only heroes who are still there', async () => {
  const statue = ValhallaShengxiangPanel.instance;
  await open(statue, () => hall.show(SHENGXIANG));
  sent();
  const tell = (shengXiangValue: number, order: number) =>
    receive('GC_VALHALLA_SHENGXIANG_QUERY', { lv: 1, shengXiangValue, upCost: [item(139, order), item(170, 50)] });
  // Both are short, then only the item, then neither. This gives a toast for the points with a
  // fresh query, a toast for item 139, and at last the request itself.
  for (const [points, order] of [
    [49, 4],
    [50, 4],
    [50, 3],
  ]) {
    tell(points, order);
    tap('btnUp');
  }
  // Not before the next price is known.
  tap('btnUp');
  expect([toast.mock.calls, names()]).toEqual([
    [['件170不足'], ['件139不足']],
    ['CG_VALHALLA_SHENGXIANG_QUERY', 'CG_VALHALLA_SHENGXIANG_UP'],
  ]);

  const fit = { camp: 3, star: 2 };
  // The third has the wrong star and the fourth sits on a seat, which leaves the first two to
  // choose from.
  heroes([fit, fit, { camp: 3, star: 1 }, { ...fit, isGongMing: 1 }]);
  // This answer also ends the wait that the last rise began, so the next request can go out.
  receive('GC_VALHALLA_SHENGXIANG_QUERY', {
    lv: 10,
    upCost: [item(139), item(170)],
    tuPoData: [{ camp: 3, needStar: 2, needCnt: 2, upCost: item(139) }],
  });
  tap('needItem');
  await settle();
  const chooser = CailiaoChoosePanel.instance as unknown as {
    canSelectHero: { index: number }[];
    callback(list: object[]): void;
  };
  expect(chooser.canSelectHero.map(({ index }) => index).sort()).toEqual([1, 2]);
  chooser.callback(chooser.canSelectHero);
  CailiaoChoosePanel.instance.close();
  // Hero 1 leaves after being chosen. raise filters again, so only index 2 is sent although two
  // are needed; the count is left to the server.
  receive('GC_HERO_BAG_DELETE', { index: 1 });
  tap('btnUp');
  expect(sent()).toEqual([['CG_VALHALLA_SHENGXIANG_TUPO_DO', { camp: 3, heroIDList: [202], heroIdxList: [2] }]]);
});

test('seats are taken, rest or closed; a rest that is over costs nothing', async () => {
  const seats = ValhallaGongmingPanel.instance;
  heroes([{ lv: 30 }, { lv: 9 }, { lv: 8, id: 201 }]);
  await open(seats, () => hall.show(GONGMING));
  const tell = () =>
    receive('GC_VALHALLA_GONGMING_QUERY', {
      gridNowCnt: 3,
      gridMaxCnt: 5,
      gongMingLv: 30,
      cleanCDYuanBao: 50,
      topSix: [{ id: 201, index: 1, lv: 30 }],
      gridList: [
        { index: 1, gridHero: [{ id: 202, index: 2, lv: 20, name: '甲' }], gridHeroOldLv: 9 },
        { index: 2, cd: 3 },
        { index: 3 },
      ],
    });
  tell();
  pass(100);
  const cells = () => texts(seats.ui.panelSeats).filter(text => /[\u4e00-\u9fff]/.test(text));
  expect(cells()).toEqual(['最高等级', '冷却中\n00:00:02']);
  const { list } = seats as unknown as { list: RapidScrollView };
  // The list counts from 0 and the seats from 1, so item 1 is the seat with gridIndex 2.
  const seat = (index: number) => list.getItemList(index)!;
  await open(Alert.instance, () => tap(seat(1)));
  tap('btnConfirm');
  expect(sent().at(-1)).toEqual(['CG_VALHALLA_GONGMING_CLEAN_CD', { gridIndex: 2 }]);
  // The rest of 3 seconds runs out here and the panel asks once; more time brings no further
  // query.
  pass(4000);
  expect(names()).toEqual(['CG_VALHALLA_GONGMING_QUERY']);
  pass(3000);
  expect(names()).toEqual([]);

  // Who stands or sits already is not offered; another one of the same name is.
  await open(ValhallaGMHeroSelect.instance, () => tap(seat(2)));
  const { picker } = ValhallaGMHeroSelect.instance as unknown as { picker: { heroes: { index: number }[] } };
  // Heroes are compared by index: 1 stands in topSix and 2 sits, while 3 is offered despite the id
  // it shares with 1.
  expect(picker.heroes.map(({ index }) => index)).toEqual([3]);
  tap('btnSure');
  expect(toast).toHaveBeenLastCalledWith('请在列表中选择一个武将');
  ValhallaGMHeroSelect.instance.close();
  // Nobody has asked for this price.
  receive('GC_VALHALLA_GONGMING_UNLOCK_QUERY', { item: item(105), zuanshi: 9 });
  // Three seats are open, so item 3 is the first closed one. The price that came unasked has not
  // spared this query.
  tap(seat(3));
  expect(names()).toEqual(['CG_VALHALLA_GONGMING_UNLOCK_QUERY']);
});

const curio = (id: number, more: object = {}) => ({ id, icon: id, name: `珍${id}`, rare: 5, order: id, maxStar: 10, ...more });

test('curios show when their last page is there, those that the player has first, and none of the other kind', async () => {
  const pavilion = ValhallaQWZPanel.instance;
  await open(pavilion, () => hall.show(ZHENQIGE));
  const page = (isEnd: number, ids: number[], type = 1) =>
    receive('GC_VALHALLA_QIWU_QUERY', {
      type,
      isEnd,
      redState: 4,
      qiwuList: ids.map(id => curio(id, { isGet: Number(id > 2) })),
    });
  const shown = () => texts(pavilion.ui.panelCurios).filter(text => text.startsWith('珍'));
  // isEnd 0 says that more pages follow, so nothing is shown yet.
  page(0, [1, 4]);
  expect(shown()).toEqual([]);
  // The last page of the other kind must neither show here nor end the waiting for this one.
  page(1, [7], 2);
  page(1, [2, 3]);
  pass(100);
  // Curios 3 and 4 are the player's and come first, each group in its order. redState 4 lights the
  // common dot alone.
  expect([shown(), pavilion.ui.redCommon.visible, pavilion.ui.redSpec.visible]).toEqual([
    ['珍3', '珍4', '珍1', '珍2'],
    true,
    false,
  ]);
  pavilion.ui.tabColor.choose(6);
  pass(100);
  expect(shown()).toEqual([]);
  sent();
  pavilion.ui.btnMainType.selectedIndex = 1;
  expect([sent(), pavilion.ui.tabColor.chosen]).toEqual([[['CG_VALHALLA_QIWU_QUERY', { type: 2 }]], 0]);
});

test('a curio tells what it gives, what awakening will add, and what its next star costs', async () => {
  const dialog = QWZUpStar.instance;
  const tell = (nowStar: number, more: object) =>
    receive('GC_VALHALLA_QIWU_DETAIL', { detail: { qiwuSimple: curio(1, { nowStar, cnt: 1, isGet: 1 }), ...more } });
  const attr = (key: number, value: number) => ({ key, value });
  const step = { needItself: 2, needItems: [item(139, 2)] };
  const first = { attr1Now: [attr(101, 5)], attr1Preview: [attr(103, 7)], attr3Now: [attr(16, 2)] };
  // Curio 1 has not been asked for yet: the answer opens nothing until qiwu.id matches.
  tell(4, first);
  await settle();
  expect(dialog.inStage()).toBe(false);
  dialog.qiwu.id = 1;
  await open(dialog, () => tell(4, { ...first, upNeed: [step] }));
  const { ui } = dialog;
  // The costs read one piece against needItself 2, and three of item 139 against 2. The second
  // attribute comes from the preview and is marked as waiting for the awakening.
  expect([texts(ui.attrT), ui.btnUp.label, ui.txtCost0.text, ui.txtCost1.text]).toEqual([
    ...[['攻击', '5', '生命', '7', '(觉醒激活)'], '升星', '1/2', '3/2'],
  ]);
  sent();
  // A fast answer comes between the two halves of a double tap.
  tap('btnUp');
  tell(4, { ...first, upNeed: [step] });
  // Ignored as the echo of the first tap, though the price is known again.
  tap('btnUp');
  expect(names()).toEqual(['CG_VALHALLA_QIWU_UP']);
  const skill = (needStar: number, isActive = 0) => ({ skillDesc: `技${needStar}`, needStar, isActive });
  const exclusive = { ...curio(1, { nowStar: 5 }), forHero: [{ id: 201, name: '甲' }] };
  // A needStar above 5 counts on as stars of the awakening, so 7 reads as 2. Hero 201 is missing
  // because beforeEach has emptied the heroes.
  tell(5, { qiwuSimple: exclusive, skills: [skill(1, 1), skill(4), skill(7)] });
  expect([texts(ui.attrB), ui.btnUp.label, isSeen(ui.txtFull), ui.txtNote.text]).toEqual([
    ...[['技1', '技4', '(4星激活)', '技7', '(觉醒2星激活)'], '觉醒', true, '您暂无该武将'],
  ]);
  sent();
  dialog.close();
  expect(names()).toEqual(['CG_VALHALLA_QIWU_QUERY']);
});

test.each([
  [1, ['CG_VALHALLA_QIWU_DETAIL']],
  [0, []],
])('from the tip of a curio leads a way to raise it, if the player has it (%i)', async (isGet, asked) => {
  const tip = QWZTip.instance;
  await open(tip, () => {
    tip.showTip(1);
    receive('GC_VALHALLA_QIWU_MAXSTAR_QUERY', { detail: { qiwuSimple: curio(1, { isGet }) } });
  });
  sent();
  tap(tip.ui.itemIcon);
  expect(names()).toEqual(asked);
  tip.close();
});

test('new curios are announced one after the other, and the pavilion is for grown players', async () => {
  const news = QWZActive.instance;
  const get = (id: number) => receive('GC_VALHALLA_QIWU_FIRST_GET', { newQiwu: curio(id) });
  // Closed before it was loaded, it is there for the next ones.
  get(4);
  news.close();
  await settle();
  // Curio 4 was closed away and must not come up again: 1 is shown first, 2 waits behind it, and 3
  // joins the queue afterwards.
  await open(news, () => [1, 2].forEach(get));
  get(3);
  Hero.roleBase = Object.assign(new RoleBase(), { lv: 49 });
  tap('btnUp');
  expect([news.ui.txtName1.text, toast.mock.calls]).toEqual(['珍1', [['等级达到50级解锁']]]);
  tap('icon');
  expect(news.ui.txtName1.text).toBe('珍2');
  Hero.roleBase.lv = 50;
  // At level 50 the button works, and the news has moved on to curio 3.
  tap('btnUp');
  expect(news.ui.txtName1.text).toBe('珍3');
  tap('icon');
  expect(news.inStage()).toBe(false);
});

test('on the server a seat lifts a hero to the level of the strong ones, and gives him back as he was', async () => {
  const { ask, session } = await enter('someone');
  const hero = strongest(session).at(-1)!.hero;
  const power = () => strongest(session).find(each => each.hero === hero)!.power;
  const before = power();
  const seat = { heroID: hero.id, heroIndex: hero.index, gridIndex: 5 };
  const { GC_HERO_BAG_ADD: record } = await ask('CG_VALHALLA_GONGMING_PUTON_HERO', seat);
  // The record carries the level lent by the seat, while hero.lv keeps his own, as the check after
  // the level-up request shows.
  expect([record.data.isGongMing, record.data.lv]).toEqual([1, 85]);
  expect(power()).toBeGreaterThan(before);
  // A level of his own would be paid for nothing now.
  const { lv } = hero;
  await ask('CG_HERO_LEVEL_UP', { index: hero.index, op: 1 });
  expect(hero.lv).toBe(lv);
  const { GC_VALHALLA_GONGMING_PUTOFF_HERO: left } = await ask('CG_VALHALLA_GONGMING_PUTOFF_HERO', seat);
  expect([left.gridInfo.cd, power()]).toEqual([3600, before]);
  // The seat is cooling down now, so the request to sit gets no such answer.
  expect((await ask('CG_VALHALLA_GONGMING_PUTON_HERO', seat)).GC_VALHALLA_GONGMING_PUTON_HERO).toBeUndefined();
});

test('on the server the statue rises for its price, and at each tenth level for two heroes', async () => {
  const { ask, session } = await enter('someone');
  const roster = session.state(Roster);
  // Covers the whole way: item 139 is needed 4 + 4 times up to level 20, 6 times for the tier and
  // 5 times for level 21, which makes 19. The points come to 380 + 400 + 420 = 1200.
  give(session, [
    [139, 20],
    [170, 2000],
  ]);
  // The statue begins at level 18 here, so the third request meets the due tier and changes
  // nothing.
  for (let i = 0; i < 3; i++) await ask('CG_VALHALLA_SHENGXIANG_UP');
  const { tuPoData, lv } = (await ask('CG_VALHALLA_SHENGXIANG_QUERY')).GC_VALHALLA_SHENGXIANG_QUERY;
  expect([lv, tuPoData[0].needCnt]).toEqual([20, 2]);
  const victims = [204018, 204018].map(id => roster.recruit(session, id, tuPoData[0].needStar));
  const offer = (list: typeof victims) =>
    ask('CG_VALHALLA_SHENGXIANG_TUPO_DO', { heroIDList: list.map(({ id }) => id), heroIdxList: list.map(({ index }) => index) });
  // The same hero named twice counts as one, and the offer is refused.
  expect((await offer([victims[0], victims[0]])).GC_VALHALLA_SHENGXIANG_UP).toBeUndefined();
  await offer(victims);
  expect(victims.map(({ index }) => roster.get(index))).toEqual([undefined, undefined]);
  expect((await ask('CG_VALHALLA_SHENGXIANG_UP')).GC_VALHALLA_SHENGXIANG_QUERY.lv).toBe(21);
});

test('on the server the first piece of a curio goes on show, the others raise it', async () => {
  const { ask, session } = await enter('new collector');
  const told = vi.spyOn(session, 'push');
  give(session, [[8100, 3]]);
  expect(told.mock.calls.map(([name]) => name)).toContain('GC_VALHALLA_QIWU_FIRST_GET');
  // Item 231 is short, so the answer points to it and the curio stays as it was.
  expect((await ask('CG_VALHALLA_QIWU_UP', { id: 8100 })).GC_ITEM_QUERY.item.id).toBe(231);
  give(session, [[231, 50]]);
  const { GC_VALHALLA_QIWU_DETAIL: detail } = await ask('CG_VALHALLA_QIWU_UP', { id: 8100 });
  // Of the three pieces one went on show, and one of the two left was spent on the second star.
  expect([detail.detail.qiwuSimple.nowStar, detail.detail.qiwuSimple.cnt]).toEqual([2, 1]);
  expect(session.state(Bag).counts.has(8100)).toBe(false);
});

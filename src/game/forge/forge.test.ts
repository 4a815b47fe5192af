/*
 * Checks the forge from the outside: what it sends, shows and refuses. In most tests receive plays
 * the server's answers, while sent hands over the messages since its last call and so empties the
 * list; two tests run the server's own code instead. The panels are single instances shared by all
 * tests. The setup before each test renews heroes, bag, money and recipes, but not the panels' own
 * fields, so a flag such as isQianghuaOpen needs care when tests are reordered.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../server/bag';
import { Roster, strongest } from '../../../server/roster';
import { find, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Hero, RoleAttr } from '../../core';
import { ItemData, RoleBase } from '../../net';
import { CenterBroadcast, PanelDefine, PanelManager, RewardCommonPanel } from '../../ui';
import { features } from '../features';
import { EquipHechengDialog } from './EquipHechengDialog';
import { SEquipPanel } from './SEquipPanel';
import { SmithyPanel } from './SmithyPanel';
import { SQianghuaPanel } from './SQianghuaPanel';
import './HechengHandler';

const forge = SmithyPanel.instance;
/**
 * A spy without a replacement still calls the real show; it only records the texts.
 */
const toast = vi.spyOn(CenterBroadcast, 'show');
const names = () => sent().map(([name]) => name);
/**
 * One hero for each star count: heroes(9, 8) gives 201 with nine stars at index 1 and 202 with
 * eight at index 2. With isFirst 1 the list replaces the former one.
 */
const heroes = (...stars: number[]) =>
  receive('GC_HERO_BAG_LIST', { list: stars.map((star, i) => ({ index: i + 1, id: 201 + i, star, uuid: 'u' })), isFirst: 1 });

/**
 * The material of the recipes here, not their product.
 */
const SWORD = 21101;
const item = (id: number, cnt = 1) => ({ id, cnt, name: `件${id}`, mainType: 1, subType: 1, rare: 1 });
/**
 * itemData names the product first, then the material: place 1 makes 21201 out of cnt swords.
 */
const recipes = (pos: number, cnt: number, price = 100) =>
  receive('GC_EQUIP_HECHENG_QUERY', { pos, list: [{ itemData: [item(21200 + pos), item(SWORD)], cnt, price }] });
/**
 * Replaces the bag and does not add to it: holds(2) after holds(7) leaves 2.
 */
const holds = (cnt: number) => receive('GC_BAG_LIST', { list: [item(SWORD, cnt)], isFirst: 1 });

// Seven swords at three apiece and 250 in money at 100 apiece both suffice for two pieces, and
// eight stars admit refining but not ornaments.
beforeEach(async () => {
  toast.mockClear();
  Hero.setAttrValue(RoleAttr.JINBI, 250);
  heroes(8);
  holds(7);
  for (const pos of [1, 2, 3, 4]) recipes(pos, 3);
});

test('a tab that asks for better heroes refuses after its time, and the one before stays as it was', async () => {
  const page = { open: vi.fn(), close: vi.fn(), setParent: vi.fn() };
  Object.assign(features, { LianbaoPanel: page, PeiShiPanel: page });
  await open(forge, () => forge.show(forge.LIANBAO));
  await settle();
  expect(page.open).toHaveBeenCalledTimes(1);
  forge.ui.btnTab.selectedIndex = forge.PEISHI;
  expect(toast.mock.calls).toEqual([['缺少10星以上的武将']]);
  // The refusal waits ten frames: after 100 the bar still stands on the refused tab, after another
  // 100 it is back, and no page has been opened anew.
  pass(100);
  expect(forge.ui.btnTab.selectedIndex).toBe(forge.PEISHI);
  pass(100);
  expect([forge.ui.btnTab.selectedIndex, page.open.mock.calls.length]).toEqual([forge.LIANBAO, 1]);
  // Another screen covers the forge for a while.
  forge.directClose();
  // The forge returns to refining, because curType changes only when a tab is admitted. The
  // refused tab is not tried again, so there is no second toast.
  forge.open();
  expect([forge.ui.btnTab.selectedIndex, toast.mock.calls.length]).toEqual([forge.LIANBAO, 1]);
  heroes(10);
  forge.ui.btnTab.selectedIndex = forge.PEISHI;
  // Three openings: the first entry, the return, and now ornaments.
  expect(page.open).toHaveBeenCalledTimes(3);
});

test('strengthening waits for the server, and needs a hero', async () => {
  await open(forge, () => forge.show(forge.EQUIP));
  await settle();
  // Picks strengthening, answers in the server's place and gives back the tab on which the bar
  // ends up.
  const answer = (isOpen: number) => {
    // Clears earlier messages, so that the check below sees only what this choice sends.
    sent();
    forge.ui.btnTab.selectedIndex = forge.QIANGHUA;
    expect(sent()).toContainEqual(['CG_ROLESYSTEM_IS_OPEN', { id: 10012 }]);
    forge.isOpenQianghua(isOpen === 1);
    return forge.ui.btnTab.selectedIndex;
  };
  expect(answer(0)).toBe(forge.EQUIP);
  expect(toast).not.toHaveBeenCalled();
  // The gate asks for 0 stars, which any hero meets. Only an empty list fails, since every is true
  // for it.
  receive('GC_HERO_BAG_LIST', { list: [], isFirst: 1 });
  expect(answer(1)).toBe(forge.EQUIP);
  expect(toast.mock.calls).toEqual([['还没有武将，无法强化']]);
  heroes(1);
  expect(answer(1)).toBe(forge.QIANGHUA);
  // Closed again since then.
  forge.close();
  // This showing begins with strengthening itself; when that is refused, the bar falls back to
  // equipment.
  await open(forge, () => forge.show(forge.QIANGHUA));
  forge.isOpenQianghua(false);
  expect(forge.ui.btnTab.selectedIndex).toBe(forge.EQUIP);
});

test('the door opens when the first recipes are there', async () => {
  PanelManager.open(PanelDefine.PANEL_ID_9);
  // The door has only asked for the recipes of place 1 so far; the forge is not on stage.
  expect([sent(), forge.inStage()]).toEqual([[['CG_EQUIP_HECHENG_QUERY', { pos: 1 }]], false]);
  await open(forge, () => recipes(1, 3));
  expect(forge.ui.btnTab.selectedIndex).toBe(forge.QIANGHUA);
});

test('as many pieces are made as there is material for, and never less than one is asked', async () => {
  await open(forge, () => forge.show(forge.EQUIP));
  await settle();
  const { ui } = SEquipPanel.instance;
  // Seven swords make two pieces, which use six of them and cost 200.
  expect([ui.stepper.getCount(), ui.txtEquipGrid1Cnt.text, ui.txtEquipPrice.text]).toEqual([2, '7/6', '200']);
  expect(ui.equip2Red0.visible).toBe(true);
  sent();
  tap('btnHecheng');
  tap('btnHecheng');
  // Two taps give one order, as the second comes before the server has answered.
  expect(sent()).toEqual([['CG_EQUIP_HECHENG_DO', { equipID: 21201, equipCnt: 2 }]]);
  receive('GC_EQUIP_HECHENG_DO', { item: item(21201, 2) });
  // The reward is delayed: not there after 900, but there once another 200 have passed.
  pass(900);
  expect(RewardCommonPanel.instance.inStage()).toBe(false);
  await open(RewardCommonPanel.instance, () => pass(200));
  expect(names()).toEqual(['CG_EQUIP_HECHENG_QUERY']);
  RewardCommonPanel.instance.close();

  holds(2);
  // Two of three swords fill the bar to 2/3. The stepper stays at 1 and not 0, so the tap ends in
  // a toast about the missing material and sends nothing.
  recipes(1, 3);
  expect([ui.barEquipGrid1.value, ui.stepper.getMaxCount(), ui.equip2Red0.visible]).toEqual([2 / 3, 1, false]);
  tap('btnHecheng');
  expect([sent(), toast.mock.calls]).toEqual([[], [['您的件21101不足']]]);
});

test('making all in one go is for grown players, who see what it costs', async () => {
  await open(forge, () => forge.show(forge.EQUIP));
  await settle();
  sent();
  // One level short of the 50 that are needed.
  Hero.roleBase = Object.assign(new RoleBase(), { lv: 49 });
  tap('btnAutoHecheng');
  expect([sent(), toast.mock.calls]).toEqual([[], [['等级≥50级开启']]]);
  Hero.roleBase.lv = 50;
  tap('btnAutoHecheng');
  expect(sent()).toEqual([['CG_EQUIP_HECHENG_QUICK_QUERY', { pos: 1 }]]);
  // An answer without items means that nothing can be made: a toast tells so.
  receive('GC_EQUIP_HECHENG_QUICK_QUERY', { pos: 1 });
  expect(toast).toHaveBeenLastCalledWith('没有可合成的装备');
  // One more than the 250 held, so confirming sends no order; the exact price further down is
  // enough.
  receive('GC_EQUIP_HECHENG_QUICK_QUERY', { pos: 1, items: [item(21201)], needJinbi: 251 });
  await settle();
  expect(texts(find('boxCost'))).toEqual(['250/251']);
  tap('btnComfirm');
  expect([sent(), toast.mock.lastCall]).toEqual([[], ['银两不足']]);
  receive('GC_EQUIP_HECHENG_QUICK_QUERY', { pos: 1, items: [item(21201)], needJinbi: 250 });
  tap('btnComfirm');
  expect(sent()).toEqual([['CG_EQUIP_HECHENG_QUICK_DO', { pos: 1 }]]);
});

test('who has left the forge is not asked any more whether to make all', async () => {
  await open(forge, () => forge.show(forge.EQUIP));
  await settle();
  Hero.roleBase = Object.assign(new RoleBase(), { lv: 50 });
  tap('btnAutoHecheng');
  forge.close();
  // The answer arrives only after closing, and must not bring up the dialog any more.
  receive('GC_EQUIP_HECHENG_QUICK_QUERY', { pos: 1, items: [item(21201)], needJinbi: 250 });
  await settle();
  expect(EquipHechengDialog.instance.inStage()).toBe(false);
});

test('the server melts what there is, grade by grade, and takes nothing that cannot be paid', async () => {
  // From here the server's own code answers, with its own recipes and prices in place of those set
  // up above.
  const { ask, session } = await enter('new smith');
  const bag = session.state(Bag);
  // 16 of the 17 swords become four pieces of 21201, and these become one 21301. One sword is left
  // over, and no 21201 remains.
  bag.change(session, SWORD, 17);
  const { GC_EQUIP_HECHENG_QUICK_QUERY: offer } = await ask('CG_EQUIP_HECHENG_QUICK_QUERY', { pos: 1 });
  // Four pieces at 1000 and one at 5000 come to 9000. Only the end product is offered, not the
  // pieces in between.
  expect([offer.items.map(({ id, cnt }) => [id, cnt]), offer.needJinbi]).toEqual([[[21301, 1]], 4 * 1000 + 5000]);
  // Not enough money yet: no answer to the order comes, and the swords stay untouched.
  expect((await ask('CG_EQUIP_HECHENG_QUICK_DO', { pos: 1 })).GC_EQUIP_HECHENG_QUICK_DO).toBeUndefined();
  expect(bag.count(SWORD)).toBe(17);
  // With 9000 more of item 101 the same order goes through.
  bag.change(session, 101, 9000);
  await ask('CG_EQUIP_HECHENG_QUICK_DO', { pos: 1 });
  expect([SWORD, 21201, 21301].map(id => bag.count(id))).toEqual([1, 0, 1]);
});

/**
 * Builds the entries of the places from their levels: level 4 has the value 40 now and 50 next.
 * With cnt 0 there is neither a cost nor a next value, as for a place that cannot be raised.
 */
const places = (levels: number[], cnt = 5) =>
  levels.map((lv, i) => ({
    equipPos: i + 1,
    strengthenLvEquip: lv,
    strengthenLvHero: lv,
    costItems: cnt ? [item(SWORD, cnt)] : [],
    attrsHero: [{ key: 101, value: lv * 10 }],
    attrsEquip: cnt ? [{ key: 101, value: lv * 10 + 10 }] : [],
  }));
/**
 * The spread comes first, so that mainType, subType and rare replace those of item.
 */
const gear = (id: number, subType: number, rare = 2) => ({ ...item(id), mainType: 2, subType, rare, equip: [{ rare }] });

test('strengthening begins with the piece that led there, and pays only for what the screen shows', async () => {
  const panel = SQianghuaPanel.instance;
  // Answers for the hero at index, whose id is 200 + index as in heroes. Without cnt each place
  // costs five swords.
  const tell = (index: number, equips: object[] = [], levels = [3, 3, 3, 3], cnt?: number) =>
    receive('GC_EQUIP_STRENGTHEN_QUERY', {
      heroID: 200 + index,
      heroIndex: index,
      needQueryEquip: 1,
      masterLv: 2,
      strengthenLvMax: 9,
      equips,
      dataList: places(levels, cnt),
    });
  heroes(9, 8);
  // The forge then enters the tab at once, without asking whether it is open.
  forge.isQianghuaOpen = true;
  // subType 3 must show up as equipPos 3 in the query.
  panel.equip = Object.assign(new ItemData(), gear(23201, 3));
  await open(panel, () => forge.show(forge.QIANGHUA));
  const query = { heroID: 201, heroIndex: 1, equipPos: 3, needQueryEquip: 1 };
  expect(sent()).toContainEqual(['CG_EQUIP_STRENGTHEN_QUERY', query]);
  // Meant for hero 2 while hero 1 is on the screen, so the label keeps its text from the scene.
  tell(2);
  expect(panel.ui.btnQianghua.label).toBe('强化大师');
  tell(1, [gear(23201, 3)], [3, 3, 4, 3]);
  const { ui } = panel;
  // Place 3 is at level 4, and the hero was sent without a level, hence 4/0. Seven swords are held
  // and five needed.
  expect([ui.btnQianghua.label, ui.txtLv.text, ui.txtCost.text, texts(ui.attrs)]).toEqual([
    ...['强化大师Lv2', '4/0', '7/5', ['攻击', '40', '50']],
  ]);
  // Only boots are worn: the empty weapon place keeps putting on visible, the boots keep taking
  // off.
  expect([ui.btnPutOn.visible, ui.btnPutOff.visible]).toEqual([true, true]);

  tap('btnStrength');
  tap('btnStrength');
  const order = { heroID: 201, heroIndex: 1, equipID: 0, equipPos: 3, oneKey: 0 };
  expect(sent()).toEqual([['CG_EQUIP_STRENGTHEN_DO', order]]);
  const now = [{ key: 101, value: 50 }];
  const next = [{ key: 101, value: 60 }];
  // Sends the lists the way the server does, with the coming values as attrsNow, to check that the
  // panel swaps them.
  const answer = () =>
    receive('GC_EQUIP_STRENGTHEN_DO', { heroID: 201, heroIndex: 1, equipPos: 3, attrsNow: next, attrsNext: now });
  answer();
  expect(texts(ui.attrs)).toEqual(['攻击', '50', '60']);
  // Single levels follow as fast as the server answers, but nobody means "all of them" twice.
  tap('btnStrength');
  answer();
  tap('btnAutoStrength');
  answer();
  tap('btnAutoStrength');
  expect(sent().map(([, { oneKey }]) => oneKey)).toEqual([0, 1]);
  pass(600);

  // Another hero begins with his weapon, and is neither charged nor dressed before his places are there.
  ui.strip.list.selectedIndex = 1;
  tap('btnStrength');
  tap('btnPutOn');
  expect(sent()).toEqual([['CG_EQUIP_STRENGTHEN_QUERY', { ...query, heroID: 202, heroIndex: 2, equipPos: 1 }]]);
  // Place 1 has reached 9 of 9 and nothing has a cost, so strengthening is hidden. A weapon is
  // worn and no better piece is held, so only taking off remains.
  tell(2, [gear(21201, 1)], [9, 0, 0, 0], 0);
  expect([ui.btnStrength.visible, ui.txtMaxLvDesc.visible, ui.btnPutOn.visible, ui.btnPutOff.visible]).toEqual([
    ...[false, true, false, true],
  ]);
  // Now the bag holds a better weapon and a piece for the empty second place. Places 3 and 4 find
  // nothing and are sent as 0.
  receive('GC_BAG_LIST', { list: [gear(21301, 1, 3), gear(22101, 2)], isFirst: 1 });
  tell(2, [gear(21201, 1)]);
  tap('btnPutOn');
  expect(sent()[0]).toEqual([
    'CG_HERO_EQUIP_PUTON_QUICK',
    { heroID: 202, heroIndex: 2, equipID1: 21301, equipID2: 22101, equipID3: 0, equipID4: 0, equipID6: 0 },
  ]);
  // The second of two quick taps does not take off what the first has put on.
  holds(0);
  tell(2, [gear(21301, 1, 3), gear(22101, 2)]);
  tap('btnPutOff');
  expect(sent()).toEqual([]);
});

test('on the server a place rises to the level of its hero as far as there is material, and with all four the master', async () => {
  const { ask, session } = await enter('new smith');
  // The hero's level caps his places, so 12 is as far as they can rise.
  session.state(Roster).change(session, 1, { lv: 12 });
  const hero = { heroID: 402022, heroIndex: 1 };
  const raise = (equipPos: number, oneKey: number) => ask('CG_EQUIP_STRENGTHEN_DO', { ...hero, equipPos, oneKey });
  const power = () => strongest(session).find(({ hero }) => hero.index === 1)!.power;
  const before = power();
  // oneKey 0 moves the chosen place up by a single level and leaves the other three alone.
  expect((await raise(1, 0)).GC_EQUIP_STRENGTHEN_QUERY.dataList.map(place => place.strengthenLvHero)).toEqual([1, 0, 0, 0]);
  expect(power()).toBeGreaterThan(before);
  // Plenty of both materials, so that the hero's level is what ends the rise.
  for (const material of [212, 210]) session.state(Bag).change(session, material, 200);
  for (const place of [1, 2, 3]) await raise(place, 1);
  const told = await raise(4, 1);
  expect(told.GC_EQUIP_STRENGTHEN_QUERY.dataList.map(place => place.strengthenLvHero)).toEqual([12, 12, 12, 12]);
  // Three places at 12 are not enough; the master's first level comes with the fourth.
  expect(told.GC_EQUIP_STRENGTHEN_MASTER_ACTIVE.masterLvNew).toBe(1);
  // The place is already at the hero's level, so a further order gets no such answer.
  expect((await raise(4, 1)).GC_EQUIP_STRENGTHEN_DO).toBeUndefined();
  expect((await ask('CG_HERO_EQUIP_QUERY', { id: 402022, index: 1 })).GC_HERO_EQUIP_QUERY.strengthenLvs).toEqual([
    12, 12, 12, 12,
  ]);
  const held = session.state(Bag).count(212);
  // A reset gives material back and takes the levels away, which brings the master down to 0 as
  // well.
  await ask('CG_HERO_RESET', hero);
  expect(session.state(Bag).count(212)).toBeGreaterThan(held);
  expect((await ask('CG_EQUIP_STRENGTHEN_QUERY', hero)).GC_EQUIP_STRENGTHEN_QUERY.masterLv).toBe(0);
});

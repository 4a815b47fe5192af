/*
 * Checks the display data and the two bags that hold it. Small builders make records of the real
 * net classes, which `GridLogic` turns into display data whose answers are compared. The bag tests
 * feed server messages, through `receive` or by calling the handlers, and then look at order,
 * counts, events and whether objects are reused. Both bags are emptied before each test, since
 * they are static and shared.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { receive } from '../../../test/harness';
import { Hero, ItemDefine, RoleAttr } from '../../core';
import { Event } from '../../engine';
import {
  Equip,
  FuWen,
  FuwenSkillInfo,
  HeroSimple,
  ItemData,
  MonsterSimpleData,
  PET_BASE_INFO,
  QilingData,
  SkillNet,
  SuiPian,
  YupeiNet,
} from '../../net';
import {
  BagData,
  DataEquip,
  DataFuwen,
  DataHero,
  DataPet,
  DataShenbing,
  DataSkill,
  DataYuPei,
  FuwenData,
  type GridData,
  GridLogic,
} from '.';

const { MAINTYPE_ITEM, MAINTYPE_EQUIP, ITEM_SUBTYPE_SUIPIAN, ITEM_SUBTYPE_SUIPIAN_HERO } = ItemDefine;

/**
 * Constructs the real class, because `GridLogic` tells records apart by `instanceof`; a plain
 * object would have no kind.
 */
const made = <T extends object>(type: new () => T, fields: Partial<T>): T => Object.assign(new type(), fields);
const item = (fields: Partial<ItemData>) => made(ItemData, { mainType: MAINTYPE_ITEM, subType: 1, cnt: 1, ...fields });
/**
 * `rest` is spread last, so a test can add a second part or change the sub type.
 */
const equip = (fields: Partial<Equip>, rest: Partial<ItemData> = {}) =>
  item({ mainType: MAINTYPE_EQUIP, equip: [made(Equip, fields)], ...rest });
const fragment = (fields: Partial<SuiPian>, rest: Partial<ItemData> = {}) =>
  item({ subType: ITEM_SUBTYPE_SUIPIAN, suipian: [made(SuiPian, fields)], ...rest });
/**
 * Each skill is a pair of rarity flag and level, the two values that the rune list sorts by.
 */
const rune = (index: number, id: number, rare: number, ...skills: [isRare: number, lv: number][]) =>
  item({ id, rare, fuwen: [made(FuWen, { index, skills: skills.map(([isRare, lv]) => made(FuwenSkillInfo, { isRare, lv })) })] });

beforeEach(() => {
  BagData.datas = {};
  FuwenData.clear();
});

/** All that a cell asks, in short. */
function answers(data: GridData): unknown[] {
  // Cuts the common folder and the ending, so that the expected values stay readable.
  const short = (address: string) => address.replace(/^res\/image\//, '').replace('.png', '');
  const pictures = [data.getIconUrl(), data.getImage1(), data.getImage2()].map(short);
  return [...pictures, data.getColor(), data.getCamp(), data.getStars(), data.getVStars(), data.getExp(), data.getExpMax()];
}

const grid = 'com/grid/';
const camp = 'cn/common/icon_camp_';

// Expected values stand in the order of `answers`: picture, upper left and upper right mark,
// colour, camp, stars, vertical stars, progress and its maximum. The hero with rating 3 has colour
// 5, and the monster with 12 stars has colour 6.
test.each<[string, object, unknown[]]>([
  ['item', item({ icon: 101, rare: 3 }), ['com/equipment/101', '', '', 3, -1, 0, 0, 0, 0]],
  ['item without a picture', item({ icon: 0 }), ['', '', '', 0, -1, 0, 0, 0, 0]],
  [
    'equipment',
    equip({ level: 4, job: 2 }, { icon: 7, rare: 5 }),
    ['com/equipment/7', '', `${grid}icon_job2`, 5, -1, 0, 4, 0, 0],
  ],
  [
    'hero fragment',
    fragment({ star: 7, job: 3, fullcnt: 50 }, { icon: 8, cnt: 20, rare: 2, subType: ITEM_SUBTYPE_SUIPIAN_HERO }),
    ['com/equipment/8', `${grid}icon_job3`, `${grid}image_suipian`, 5, 3, 7, 0, 20, 50],
  ],
  [
    'fragment without stars or picture',
    fragment({}, { rare: 4, opflag: 1 << ItemDefine.ITEM_OP_DETAIL }),
    ['com/equipment/0', '', '', 4, -1, 0, 0, 1, 0],
  ],
  [
    'hero',
    made(HeroSimple, { icon: 9, rating: 3, camp: 2, job: 4, star: 12, hp: 5, hpMax: 60 }),
    ['com/head/9', `${grid}icon_job4`, `${camp}2`, 5, 2, 12, 0, 5, 60],
  ],
  ['monster', made(MonsterSimpleData, { icon: 9, camp: 1, star: 12 }), ['com/head/9', `${camp}1`, '', 6, 1, 12, 0, 0, 0]],
  [
    'pet',
    made(PET_BASE_INFO, { head: 3001, star: 4, activeItem: item({ rare: 6 }) }),
    ['com/equipment/3001', '', '', 6, -1, 4, 0, 0, 0],
  ],
  ['spirit', made(QilingData, { icon: 11, rare: 2 }), ['com/equipment/11', '', '', 2, -1, 0, 0, 0, 0]],
])('a cell learns of each kind: %s', (_, record, expected) => {
  expect(answers(GridLogic.create(record)!)).toEqual(expected);
});

test('a hero of another record has neither camp nor troop type', () => {
  const data = DataHero.getInstance();
  // A plain object is no `HeroSimple`, so camp and troop type are held back, while the effect
  // needs only the ten stars.
  data.setData({ id: 1, camp: 2, job: 3, star: 10 });
  expect([data.getCamp(), data.getImage1(), data.iconEffect]).toEqual([-1, '', 10443]);
  data.dispose();
});

test('skills of heroes and of runes', () => {
  const data = new DataSkill();
  // The level of a rune's skill is also its grade, hence colour 3.
  data.setData(made(FuwenSkillInfo, { skillID: 5, skillIcon: 6, skillName: '破阵', lv: 3, isRare: 1 }));
  expect([data.id, data.getIconUrl(), data.name, data.getColor(), data.isRare]).toEqual([
    5,
    'res/image/com/skill/6.png',
    '破阵',
    3,
    1,
  ]);
  // Fills the same object again: `rare` and `isRare` must fall back to 0, and the icon text '8'
  // becomes a number.
  data.setData(made(SkillNet, { id: 7, icon: '8', lv: 2 }));
  expect([data.id, data.icon, data.getColor(), data.isRare]).toEqual([7, 8, 0, 0]);
});

test('the first part that there is decides; what is no record has no data', () => {
  const kind = (record: object) => GridLogic.create(record)?.constructor;
  // `kindOf` asks for equipment before fragments, and for runes before ornaments.
  expect(kind(equip({}, { suipian: [new SuiPian()] }))).toBe(DataEquip);
  expect(kind(item({ fuwen: [new FuWen()], yupei: [new YupeiNet()] }))).toBe(DataFuwen);
  // `create` gives null for a plain object, so the constructor is undefined; `getIndex` turns the
  // -1 of a failed search into 0.
  expect([kind({ id: 1 }), GridLogic.getStaticGridData(null), GridLogic.getIndex({})]).toEqual([undefined, null, 0]);
});

test('records of one kind share data for the moment, those of others do not', () => {
  const first = GridLogic.getStaticGridData(item({ id: 1 }));
  const spirit = GridLogic.getStaticGridData(made(QilingData, { id: 2 }))!;
  expect(GridLogic.getStaticGridData(item({ id: 3, yupei: [new YupeiNet()] }))).toBeInstanceOf(DataYuPei);
  // The ornament has a shared object of its own, so the next plain item gets the very object of
  // the first.
  expect(GridLogic.getStaticGridData(item({ id: 4 }))).toBe(first);
  // `first` now reads 4, not 1, because the later call filled it anew.
  expect([first!.id, spirit.id]).toEqual([4, 2]);
});

test('what was disposed of comes back blank', () => {
  const data = GridLogic.create(equip({ level: 4, job: 2 }, { icon: 7 })) as DataEquip;
  // Clears the fields at once and puts the object in the pool of its kind, from which
  // `getInstance` takes it below.
  data.dispose();
  expect(answers(data)).toEqual(['', '', '', 0, -1, 0, 0, 0, 0]);
  expect(DataEquip.getInstance()).toBe(data);
});

test.each([
  [0, 0, '0', ''],
  [5, 5, '', ''],
  [6, 1, '2', '2'],
  [9, 4, '2', '2'],
  [10, 1, '3', '3'],
  [12, 3, '3', '5'],
])('%i stars show %i of their colour', (stars, shown, weapon, pet) => {
  // Below six stars the expected tier is empty: the picture without a number.
  const picture = (tier: string) => `res/image/com/grid/image_xingxing${tier}.png`;
  // Only weapons differ at the ends: the grey picture 0 for no stars, and tier 3 still at twelve,
  // where pets reach 5.
  expect([DataHero.getHeroStarCnt(stars), DataPet.getPetStarSkin(stars), DataShenbing.getPetStarSkin(stars)]).toEqual([
    shown,
    picture(pet),
    picture(weapon),
  ]);
});

test('the bag follows the server, and what leaves it is not used again', () => {
  const heard: number[] = [];
  BagData.changes.on(Event.CHANGE, null, id => heard.push(id));
  receive('GC_BAG_LIST', {
    list: [
      { id: 1, cnt: 5 },
      { id: 2, cnt: 6 },
    ],
    isFirst: 1,
  });
  // Not the first part of the list, so it adds to items 1 and 2 instead of replacing them.
  receive('GC_BAG_LIST', { list: [{ id: 3, cnt: 7 }], isFirst: 0 });
  const held = BagData.getGridDataByID(1)!;
  // Without a record the held object is changed in place, and its source with it, so a cell that
  // holds either sees 9.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 1, itemCnt: 9 });
  expect([held.cnt, held.source.cnt, BagData.getCountByID(1)]).toEqual([9, 9, 9]);
  // A count of 0 takes the item out of the bag, but the object is not disposed of.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 1, itemCnt: 0 });
  expect([BagData.getGridDataByID(1), BagData.getCountByID(1)]).toEqual([null, 0]);
  // A cell may still be showing it.
  expect([GridLogic.create(item({ id: 8 })) === held, held.id]).toEqual([false, 1]);
  // A record that comes along outweighs `itemCnt`: the item stays, with 4.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 2, itemCnt: 0, itemData: [{ id: 2, cnt: 4 }] });
  expect(BagData.getCountByID(2)).toBe(4);
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  // Neither held nor sent with a record: it is logged and raises no event.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 99, itemCnt: 3 });
  expect(log).toHaveBeenCalledWith('GC_BAG_CHANGE data is null', 99);
  // Two changes of item 1 and one of item 2. Lists raise nothing, nor does the unknown item 99.
  expect(heard).toEqual([1, 1, 2]);
  // An empty list clears the bag even when it is not marked as the first.
  receive('GC_BAG_LIST', {});
  expect(BagData.datas).toEqual({});
});

test('gold and diamonds are counted where the player has them', () => {
  Hero.attrs = { [RoleAttr.JINBI]: 70, [RoleAttr.ZUANSHI]: 80 };
  // The bag holds one gold as well, to show that this entry is not what counts.
  BagData.GC_BAG_LIST([item({ id: ItemDefine.ITEM_GOLD, cnt: 1 })], 1);
  // Passed on without its class, which works because the method names `BagData` and not `this`.
  expect([ItemDefine.ITEM_GOLD, ItemDefine.ITEM_ZUANSHI].map(BagData.getCountByID)).toEqual([70, 80]);
});

test('the order of the bag, and what lies under its tabs', () => {
  const weapon = { subType: ItemDefine.EQUIP_SUBTYPE_WEAPON };
  BagData.GC_BAG_LIST(
    [
      fragment({ fullcnt: 9 }, { id: 21, rare: 5, cnt: 1 }),
      fragment({ fullcnt: 9 }, { id: 22, rare: 2, cnt: 9 }),
      fragment({ fullcnt: 9, job: 2 }, { id: 23, rare: 2, cnt: 9 }),
      fragment({ fullcnt: 9, job: 1 }, { id: 24, rare: 2, cnt: 9 }),
      equip({ level: 1 }, { id: 31, rare: 3, ...weapon }),
      equip({ level: 2 }, { id: 32, rare: 3, ...weapon }),
      equip({ level: 2 }, { id: 30, rare: 3, ...weapon }),
      equip({ level: 9 }, { id: 33, rare: 9, subType: ItemDefine.EQUIP_SUBTYPE_SHENQI }),
      item({ id: 40, mainType: ItemDefine.MAINTYPE_GEM }),
      item({ id: 41 }),
    ],
    1,
  );
  const ids = (list: GridData[]) => list.map(({ id }) => id);
  // Equal rarity, so level 2 comes before level 1, and 30 before 32 by id.
  expect(ids(BagData.getDatasByBagMainIndex(0))).toEqual([30, 32, 31]);
  // 21 has 1 of 9 pieces and comes last in spite of rarity 5. The complete ones follow their camps
  // 0, 1 and 2.
  expect(ids(BagData.getDatasByBagMainIndex(2))).toEqual([22, 24, 23, 21]);
  // Tab 1 holds the four fragments and item 41. There is no tab 4, which gives an empty list.
  expect([1, 3, 10, 4].map(tab => BagData.getDatasByBagMainIndex(tab).length)).toEqual([5, 1, 1, 0]);
  expect(ids(BagData.getDatasByType(MAINTYPE_EQUIP))).toEqual([33, 30, 32, 31]);
  expect(ids(BagData.getDatasByType(MAINTYPE_ITEM, 1))).toEqual([41]);
  // By id alone, as the whole-number keys of an object are listed in rising order; level plays no
  // part.
  expect(ids(BagData.getEquipsByPos(weapon.subType))).toEqual([30, 31, 32]);
});

test('runes are told apart by their index', () => {
  FuwenData.GC_FUWEN_BAG_LIST([
    rune(5, 70, 5, [1, 1]),
    rune(4, 70, 5, [1, 3]),
    rune(3, 71, 5, [1, 2], [0, 1]),
    rune(2, 72, 5, [1, 1], [1, 1]),
    rune(1, 80006, 5),
    rune(6, 73, 6),
  ]);
  const indexes = (list: DataFuwen[]) => list.map(({ index }) => index);
  // Rarity 6 leads. Rune 2 has two rare skills; 4, 3 and 5 have one each and score 30, 20 + 1 = 21
  // and 1. Rune 1 has none.
  expect(indexes(FuwenData.getDatasByType())).toEqual([6, 2, 4, 3, 5, 1]);
  // Id 80006 is the first to be left out. The rest go by falling id, then by rising index.
  expect(indexes(FuwenData.getDatasByRare(5))).toEqual([2, 3, 4, 5]);
  expect(indexes(FuwenData.getDatasByID(70))).toEqual([4, 5]);

  const held = FuwenData.getGridDataByIndex(5)!;
  FuwenData.GC_FUWEN_BAG_CHANGE(70, 5, [rune(5, 70, 2)]);
  // A rune whose index is known is filled anew in place, so whoever holds it sees rarity 2.
  expect([FuwenData.getGridDataByIndex(5), held.rare]).toEqual([held, 2]);
  FuwenData.GC_FUWEN_BAG_CHANGE(0, 5, []);
  // Removing an index that is not there changes nothing in the bag.
  FuwenData.GC_FUWEN_BAG_CHANGE(0, 99, []);
  // Id 0 removes only with an index above 0. Here the record is added, under its own index 7.
  FuwenData.GC_FUWEN_BAG_CHANGE(0, 0, [rune(7, 70, 1)]);
  // An id without a record is passed over, so no index 8 appears.
  FuwenData.GC_FUWEN_BAG_CHANGE(70, 8, []);
  // The removed rune still knows its index 5, since it was only dropped from the bag and not
  // cleared.
  expect([Object.keys(FuwenData.datas), held.index]).toEqual([['1', '2', '3', '4', '6', '7'], 5]);
});

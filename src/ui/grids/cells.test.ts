/*
 * Checks cells by what can be seen and touched: the file names of visible pictures, texts, grey,
 * and taps made with `pointer`. `cell` takes one layer from the pool, puts it onto the stage and
 * fills it; `pictures` and `texts` read the outcome, and `press` holds the pointer for a given
 * time. Later tests go on to whole lists, rows and rewards. They share one stage and one pool, so
 * what a test puts onto the stage sits in, or is, a node named `box`, which the hook destroys
 * afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { pass, texts } from '../../../test/harness';
import { GameEvent, GameEventManager, Magic } from '../../core';
import { Event, Picture, pointer, ScrollPanel, Sprite, stage } from '../../engine';
import { Equip, FuWen, HeroSimple, ItemData, SuiPian, YupeiNet } from '../../net';
import { BagData, GridLogic } from '../items';
import { cellList, type GridBase, GridsManager, GridType, LineGrids } from '.';
import type { CellLayers } from './GridsManager';
import * as flags from './GridType';
import { signals } from './inks';
import { Rewards } from './Rewards';

/**
 * The defaults make a quiet cell: one piece, which shows no count, and quality 2, which gives the
 * frame `image_gridBg2`.
 */
const item = (fields: Partial<ItemData> = {}) => Object.assign(new ItemData(), { id: 1, cnt: 1, icon: 101, rare: 2, ...fields });
const hero = (fields: Partial<HeroSimple> = {}) => Object.assign(new HeroSimple(), { id: 1, icon: 5, lv: 9, ...fields });

afterEach(() => {
  // Walks a copy, so that children leaving the stage do not disturb the loop.
  for (const child of [...stage.children]) if (child.name === 'box') child.destroy();
});

const box = () => stage.addChild(Object.assign(new Sprite(), { name: 'box' }));

function cell<Name extends keyof CellLayers>(name: Name, data: object | null = null, type = 0): CellLayers[Name] {
  const made = GridsManager.getItemModuleByName(name);
  box().addChild(made);
  // Flags first, then the datum: the same order as in `addCell`.
  made.setType(type);
  made.setItemModuleInfo(data);
  return made;
}

/** The pictures that can be seen, without their folder. */
function pictures(node: Sprite): string[] {
  // A hidden node hides its whole branch, whatever its children say of themselves.
  if (!node.visible) return [];
  const own = node instanceof Picture && node.skin ? [node.skin.replace(/^.*\/|\.png$/g, '')] : [];
  return [...own, ...node.inDrawOrder.flatMap(pictures)];
}

function press(ms: number, then: () => void = () => {}): void {
  // Inside a cell of 110 by 110 that stands at the origin.
  pointer.down(50, 50);
  pass(ms);
  // Runs while the pointer is still down, so a test can move it or reset the cell in the middle of
  // a press.
  then();
  pointer.up(50, 50);
}

test('a cell that is filled before it comes onto the stage is seen there', () => {
  BagData.GC_BAG_LIST([item({ id: 3, cnt: 3 })], 1);
  const place = new Sprite();
  const [bg, , , label] = GridsManager.addCell(place, item({ id: 3 }), 0);
  // The bag holds 3 of item 3, hence "3/5", although the record on the cell has a `cnt` of 1.
  label.setNeedNum(5);
  box().addChild(place);
  expect([pictures(bg), texts(label)]).toEqual([['image_gridBg2'], ['3/5']]);
});

test('frames tell the quality, and an empty one that there is nothing', () => {
  const bg = cell('GridBg', null);
  const seen = [null, item({ rare: 0 }), item({ rare: 5 })].map(data => {
    bg.setItemModuleInfo(data);
    return pictures(bg)[0];
  });
  // Quality 0 shares the frame numbered 1; only a missing datum gets the empty one.
  expect(seen).toEqual(['image_gridBgKong', 'image_gridBg1', 'image_gridBg5']);
  bg.setGridBg('res/image/com/xuyuan/image_bubble.png', -2, -2);
  expect([bg.ui.bg.x, bg.ui.bg.width, bg.ui.bg.height]).toEqual([-2, 130, 138]);
  // The next datum must undo the special frame, or a reused cell would keep its offset and size.
  bg.setItemModuleInfo(item());
  expect([bg.ui.bg.x, bg.ui.bg.width]).toEqual([0, 110]);
});

test('a tap gives the record or the data, whichever the cell was given, also when others have shown theirs since', () => {
  const record = item({ id: 7 });
  const bg = cell('GridBg', record);
  const taps = vi.fn();
  bg.setClickCallFun(taps);
  // Lies over the first cell at the same spot, yet the press still reaches the `GridBg` below it.
  cell('GridIcon', item({ id: 8 }));
  press(0);
  const data = GridLogic.create(item({ id: 9 }))!;
  // The listener outlives the change of datum. Without an index, as in the first press, it is told
  // 0.
  bg.setItemModuleInfo(data, 4);
  press(0);
  expect(taps.mock.calls).toEqual([
    [record, 0],
    [data, 4],
  ]);
});

test('only the lowest layer is in the way of a tap; one with a tip asks for it a moment later', () => {
  const tips = vi.fn();
  GameEventManager.on(GameEvent.OPEN_TIP, null, tips);
  const record = item();
  const parent = box();
  for (const name of ['GridBg', 'GridIcon', 'GridInfo', 'GridLabel', 'GridAnim'] as const) {
    const part = parent.addChild(GridsManager.getItemModuleByName(name));
    part.setType(GridType.ITEM1);
    part.setItemModuleInfo(record);
  }
  press(0);
  // `askTip` waits for a timer, so nothing has been asked for at the moment of release.
  expect(tips).not.toHaveBeenCalled();
  pass(20);
  // Five layers carry the flag and the record, but a single tap must ask for a single tip.
  expect(tips).toHaveBeenCalledExactlyOnceWith(record);
  press(0);
  // The cells go back to the pool before the delay of the second tap is over, so the number of
  // tips stays at one.
  GridsManager.recycleAllItemModule(parent);
  pass(20);
  expect(tips).toHaveBeenCalledOnce();
  GameEventManager.off(GameEvent.OPEN_TIP, null, tips);
});

test('a long press acts once and is no click; a movement, or the end of the cell, calls it off', () => {
  const bg = cell('GridBg', item());
  const heard: string[] = [];
  const listen = () => {
    bg.setClickCallFun(() => heard.push('tap'));
    bg.setLongClickCallFun(() => heard.push('long'));
  };
  listen();
  // Held for 1100 ms, the long press has already acted, so the release adds no tap; 500 ms is too
  // short and counts as a tap.
  press(1100);
  expect(heard).toEqual(['long']);
  press(500);
  expect(heard).toEqual(['long', 'tap']);
  // Moving by 10 stops the long press even though the pointer stays down for 1500 ms in all. The
  // release is still a tap.
  press(500, () => {
    pointer.move(60, 50);
    pass(1000);
  });
  expect(heard).toEqual(['long', 'tap', 'tap']);
  press(500, () => {
    bg.resetItemModule();
    // Listening anew must not revive the press that was under way: its remaining 1000 ms bring no
    // "long", only a tap for the new listener.
    listen();
    pass(1000);
  });
  expect(heard).toEqual(['long', 'tap', 'tap', 'tap']);
});

// Columns: title, datum, flags, expected texts. Counts from ten thousand on are shortened: 123456
// / 10000 = 12.3456, shown as 12.35万. A single piece stays without a count unless `GRID_TYPE14` is
// set, and a hero shows none even then.
test.each<[string, object, number, string[]]>([
  ['one piece', item(), 0, []],
  ['several', item({ cnt: 123456 }), 0, ['12.35万']],
  ['none, where that counts', item({ cnt: 0 }), flags.GRID_TYPE14, ['0']],
  ['a hero, who is never counted', hero(), flags.GRID_TYPE14 + flags.GRID_TYPE9, ['9']],
  ['no level', hero({ lv: 0 }), flags.GRID_TYPE9, []],
  ['an ornament', item({ yupei: [Object.assign(new YupeiNet(), { lv: 3 })] }), flags.GRID_TYPE9, ['+3']],
  ['a rune', item({ fuwen: [Object.assign(new FuWen(), { lv: 3 })] }), flags.GRID_TYPE9, []],
  ['hit points', hero({ hp: 1, hpMax: 3 }), flags.GRID_TYPE5, ['1/3']],
  ['a bar alone', hero({ hp: 1, hpMax: 3 }), flags.GRID_TYPE7, []],
  ['a name', item({ name: '铜钱' }), flags.GRID_TYPE6, ['铜钱']],
])('texts of %s', (_, data, type, expected) => {
  expect(texts(cell('GridLabel', data, type))).toEqual(expected);
});

// Expected pictures stand in drawing order. Equipment of level 2 gives two stars and then the icon
// of its job, while a fragment with `star` 5 gives no star picture here, only its job.
test.each<[string, object, number, string[]]>([
  ['a count', item({ cnt: 2 }), 0, ['frame_shuliang']],
  [
    'equipment',
    item({ mainType: 2, equip: [Object.assign(new Equip(), { level: 2, job: 3 })] }),
    GridType.ITEM2,
    ['image_xingxingV', 'image_xingxingV', 'icon_job3'],
  ],
  ['a fragment', item({ suipian: [Object.assign(new SuiPian(), { star: 5, job: 1 })] }), GridType.ITEM2, ['icon_job1']],
  ['a class', hero({ weightLv: 3 }), flags.GRID_TYPE11, ['SSS2']],
])('marks of %s', (_, data, type, expected) => {
  expect(pictures(cell('GridInfo', data, type))).toEqual(expected);
});

// A full bar is 106 wide: 30 of 60 gives 53, and 70 of 60 is cut off at 106. With a maximum of 0
// the whole bar goes.
test.each([
  [30, 60, true, 53],
  [70, 60, true, 106],
  [0, 60, true, 0],
  [5, 0, false, 0],
])('%i of %i fill the bar', (now, max, isShown, width) => {
  // The hero's own hit points have already drawn a bar, so the last row proves that `setExp` also
  // takes one away.
  const info = cell('GridInfo', hero({ hp: 1, hpMax: 2 }), flags.GRID_TYPE5);
  info.setExp(now, max);
  // With the flag for the bar alone, its ground is the first child of the box, and the filling is
  // the first child of that.
  const bar = info.ui.box.children[0] as Picture;
  // A hidden filling counts as 0, whatever width it has kept.
  expect([bar.visible, bar.children[0].visible ? bar.children[0].width : 0]).toEqual([isShown, width]);
});

test('the latest of the marks over a cell is seen, and the other when it goes', () => {
  const info = cell('GridInfo', item());
  info.setChoose(true);
  info.setLock(true);
  // Both marks are set, but only the later one has its picture over the mask. Unlocking brings
  // back the frame of the choice, which was remembered meanwhile.
  expect(pictures(info)).toEqual(['image_mask1', 'image_lock2']);
  info.setLock(false);
  expect([pictures(info), info.getChoose(), info.getLock()]).toEqual([['image_mask1', 'frame_select'], true, false]);
  info.setMask();
  // A new datum starts without marks, or a reused cell would look chosen for the wrong item.
  info.setItemModuleInfo(item());
  expect([pictures(info), info.getChoose()]).toEqual([[], false]);
});

test('a hero without hit points is grey, but not the red dot', () => {
  const info = cell('GridInfo', hero({ hpMax: 9 }), flags.GRID_TYPE10);
  info.showRedPoint(true);
  // The grey lies on the inner box and not on the cell itself, since greying the cell would take
  // the red dot with it. Ask `getGray`, not `gray`, for the state.
  expect([info.getGray(), info.gray, info.ui.box.gray]).toEqual([true, false, true]);
  info.setItemModuleInfo(hero({ hp: 1, hpMax: 9 }));
  expect([info.getGray(), info.ui.box.gray]).toEqual([false, false]);
});

test('what is needed follows the bag until the cell shows something else', () => {
  BagData.GC_BAG_LIST([item({ id: 3, cnt: 3 })], 1);
  const label = cell('GridLabel', item({ id: 3 }));
  label.setNeedNum(5);
  const { txtCount } = label.ui;
  expect([texts(label), txtCount.color]).toEqual([['3/5'], signals({ stroke: 4 }).bad]);
  // No call on the label in between: the change of the bag alone renews the text, and the colour
  // turns once 5 of 5 are there.
  BagData.GC_BAG_CHANGE(3, 5, []);
  expect([texts(label), txtCount.color]).toEqual([['5/5'], signals({ stroke: 4 }).good]);
  label.setItemModuleInfo(item({ cnt: 8 }));
  // The label now shows another item, so a change of item 3 must no longer write into it.
  BagData.GC_BAG_CHANGE(3, 6, []);
  expect(texts(label)).toEqual(['8']);
});

test('effects end with the datum that they belong to', () => {
  const anim = cell('GridAnim', item({ iconEffect: 10440 }));
  anim.setSelect(true);
  // Starting the same effect twice must leave one running, not two on top of each other.
  anim.setSelect(true);
  anim.playMagic(10194);
  anim.playMagic(10194);
  anim.setPlusStar(2);
  const effects = () => [...anim.children, ...anim.ui.children].flatMap(node => (node instanceof Magic ? [node.bodyID] : []));
  // The effects on the cell itself come first, then those in its scene, so this is not the order
  // in which they were started.
  expect(effects()).toEqual(['10488', '10194', '10440', '10150']);
  // Keeps the same `iconEffect` from starting again with the next datum, so the empty list shows
  // that the earlier effects have all ended.
  anim.setType(flags.GRID_TYPE12);
  anim.setItemModuleInfo(item({ iconEffect: 10440 }));
  expect(effects()).toEqual([]);
});

test('the pool takes back cells, blank but for their flags, and nothing else', () => {
  const parent = box();
  const other = parent.addChild(new Sprite());
  const info = parent.addChild(GridsManager.getItemModuleByName('GridInfo'));
  info.setType(flags.GRID_TYPE2);
  info.setItemModuleInfo(hero({ star: 3 }));
  Object.assign(info, { x: 40, scaleX: 2, alpha: 0.5 });
  info.setGray(true);
  GridsManager.recycleAllItemModule(parent);
  expect(parent.children).toEqual([other]);
  // Order matters: `visible` is read before it is switched on again. `pictures` returns nothing
  // for a hidden node, so without the switch an uncleared cell would pass. The flags survive
  // recycling, so whoever takes a cell sets its type anew.
  expect([info.visible, pictures(Object.assign(info, { visible: true })), info.getType()]).toEqual([false, [], flags.GRID_TYPE2]);
  expect([info.x, info.scaleX, info.alpha, info.getGray()]).toEqual([0, 1, 1, false]);

  const label = cell('GridLabel', item({ cnt: 3 }));
  // Read before the change, to compare with what recycling restores.
  const { fontSize, y } = label.ui.txtCount;
  label.setCountSize(12, 60);
  label.isPercentExp = true;
  GridsManager.recycleItemModule(label);
  expect([label.ui.txtCount.fontSize, label.ui.txtCount.y, label.isPercentExp]).toEqual([fontSize, y, false]);
  expect([GridsManager.getItemModuleByName('ItemBg'), GridsManager.checkIsPropItem('GridBg')]).toEqual([null, true]);
  // `splice(0)` reads the expected error and also takes it out of the mock's record.
  expect(vi.mocked(console.error).mock.calls.splice(0)).toEqual([['错误日志：获取Grid实例失败', 'ItemBg']]);
});

test('a call by name reaches whichever layer knows it', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const info = cell('GridInfo', item());
  const icon = cell('GridIcon', item());
  for (const part of [info, icon]) part.setFunctionData('setChoose', true);
  // The layer without such a method warns and goes on instead of throwing, so a caller may address
  // all layers alike.
  expect([info.getChoose(), warn.mock.calls]).toEqual([true, [['GridIcon方法未定义：setChoose']]]);
});

test('a list of cells gives them the flags, and the screen each layer', () => {
  const panel = box().addChild(Object.assign(new ScrollPanel(), { width: 360, height: 200 }));
  const list = cellList(
    panel,
    { type: GridType.ITEM1, spacingX: 10 },
    { GridInfo: (info, data: ItemData, index) => info.setChoose(data.id === 2 && index === 1) },
  );
  list.updateView([1, 2, 3, 4].map(id => item({ id, rare: id })));
  const layers = list.getItemListByIndex(1) as GridBase[];
  // Lists put `GridAnim` below `GridInfo`, unlike `addCell`, so the information is layer 3 here
  // and layer 2 in a row.
  expect(layers.map(({ name, type }) => [name, type])).toEqual(
    ['GridBg', 'GridIcon', 'GridAnim', 'GridInfo', 'GridLabel'].map(name => [name, GridType.ITEM1]),
  );
  expect([pictures(layers[0]), pictures(layers[3])]).toEqual([['image_gridBg2'], ['image_mask1', 'frame_select']]);
  panel.removeSelf();
  // Once the panel has left the stage, a cell taken from the pool must not bring along a datum of
  // the list.
  expect(GridsManager.getItemModuleByName('GridBg').getData()).toBe(null);
});

test('a list of cells may show a part of each entry', () => {
  const panel = box().addChild(Object.assign(new ScrollPanel(), { width: 360, height: 200 }));
  const recipes = [3, 4].map(rare => ({ price: rare, product: item({ rare }) }));
  const chosen: object[] = [];
  const list = cellList(
    panel,
    { type: GridType.ITEM2, shows: (recipe: (typeof recipes)[0]) => recipe.product },
    { GridBg: (bg, recipe) => bg.setClickCallFun(() => chosen.push(recipe)) },
  );
  list.updateView(recipes);
  const [bg] = list.getItemListByIndex(1)!;
  bg.click();
  // The cell shows the product, hence the frame of quality 4, while the drawing function receives
  // the whole recipe.
  expect([pictures(bg), chosen]).toEqual([['image_gridBg4'], [recipes[1]]]);
});

test('a row of cells is centred, marks what it is told to, and leaves nothing behind', () => {
  const row = box().addChild(new LineGrids());
  row.setSpaceX(-10);
  row.setCenterX(300);
  row.setGridType(GridType.ITEM1);
  row.setLRIcons([{ itemID: 2 }, { itemID: 3, jiaoBiao: 2 }, { itemID: 1, jiaoBiao: 0 }], true);
  row.setDatas([1, 2, 3].map(id => item({ id })));
  // A step is 110 - 10 + 18 = 118, so the third cell stands at 236 and the row is 236 + 110 = 346
  // wide. Centred on 300, it begins at 300 - 173 = 127.
  expect([row.x, row.width, row.getItemListByIndex(2)[0]?.x]).toEqual([127, 346, 236]);
  // Item 2 has no `jiaoBiao` and counts as 1, item 3 is doubled, and item 1 with 0 is left out.
  expect(texts(row)).toEqual(['超值', '双倍']);

  const tapped = vi.fn();
  row.setGridClick(tapped);
  row.setBottomText(true);
  row.setSingleGray(true);
  row.setDatas([hero({ isget: 1, cnt: 2 }), hero({ cnt: 5 })]);
  // Two cells of five layers each make ten children; the ten or more of the earlier list are gone.
  expect([row.childCount, texts(row).filter(text => text[0] === 'x')]).toEqual([10, ['x2', 'x5']]);
  expect([0, 1].map(i => row.getItemListByIndex(i).map(part => part.getGray()))).toEqual([
    Array(5).fill(false),
    Array(5).fill(true),
  ]);
  row.getItemListByIndex(1)[0]?.click();
  expect(tapped).toHaveBeenCalledExactlyOnceWith(1);

  // The player has both heroes, so the row itself greys nothing. It must not switch grey off
  // either, or the fallen hero would lose the grey that his flag gives.
  row.setGridType(flags.GRID_TYPE10);
  row.setDatas([hero({ isget: 1, hpMax: 9 }), hero({ isget: 1, hp: 1, hpMax: 9 })]);
  expect([0, 1].map(i => row.getItemListByIndex(i)[1]?.getGray())).toEqual([true, false]);

  row.setDatas(null);
  expect([row.childCount, row.getItemListByIndex(0)]).toEqual([0, []]);
  // Unlike null, an empty list is laid out: the width becomes 0 and the row begins at its centre,
  // 300.
  row.setDatas([]);
  expect([row.width, row.x]).toEqual([0, 300]);
  row.setDatas([item()]);
  row.removeSelf();
  expect(row.childCount).toBe(0);
});

test('what is behind a row of rewards can be tapped beside the items', () => {
  const card = Object.assign(new Sprite(), { name: 'box', width: 400, height: 80 });
  const rewards = Object.assign(new Rewards(), { name: 'box', width: 400, height: 80, align: 'left' });
  // Added first, so the card lies behind the rewards.
  stage.addChild(card);
  stage.addChild(rewards);
  const tapped = vi.fn();
  card.on(Event.CLICK, null, tapped);
  rewards.show([item()]);
  // The scale is 80 / 110, so the one item covers x from 0 to 80. The tap at 20 hits it; the one
  // at 300 passes through to the card.
  for (const x of [20, 300]) {
    pointer.down(x, 40);
    pointer.up(x, 40);
  }
  expect(tapped).toHaveBeenCalledOnce();
});

/*
 * Checks what a Grid shows for different flags and data, and what is left when it is used again,
 * cleared or tapped. Most tests build a cell with `cell` and compare the visible pictures and
 * texts. Others follow its tip, its need count, its reveal and its measures.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { pass, settle, tap, texts } from '../../../test/harness';
import { GameEvent, GameEventManager } from '../../core';
import { Handler, Picture, type Sprite, stage } from '../../engine';
import { Equip, HeroSimple, ItemData, SuiPian } from '../../net';
import { GridType } from '../grids';
import { signals } from '../grids/inks';
import { BagData } from '../items';
import { Grid } from '.';

afterEach(() => {
  // Goes through a copy, since destroying a cell changes the children of the stage.
  for (const node of [...stage.children]) if (node instanceof Grid) node.destroy();
});

/**
 * The defaults show as `image_gridBg2` and `101`; a count of 1 writes no number.
 */
const item = (fields: Partial<ItemData> = {}) => Object.assign(new ItemData(), { id: 1, cnt: 1, icon: 101, rare: 2, ...fields });
const hero = (fields: Partial<HeroSimple> = {}) => Object.assign(new HeroSimple(), { id: 1, icon: 5, lv: 9, ...fields });

function cell(type: number, record: object | null): Grid {
  const grid = stage.addChild(new Grid());
  // The flags come before the data, because drawing reads them and `setType` alone draws nothing
  // anew.
  grid.setType(type);
  grid.setItemData(record);
  return grid;
}

/** The pictures that can be seen, without their folders. */
function pictures(node: Sprite): string[] {
  // A hidden node hides all below it, whatever their own `visible` says.
  if (!node.visible) return [];
  // A skin such as `res/image/com/grid/image_gridBg2.png` becomes `image_gridBg2`.
  const own = node instanceof Picture && node.skin ? [node.skin.replace(/^.*\/|\.png$/g, '')] : [];
  return [...own, ...node.inDrawOrder.flatMap(pictures)];
}

// Pictures are expected in the order they are drawn, from the frame up. Without data the frame is
// that of grade 1, while an item of grade 0 gets that of 3.
test.each<[string, number, object | null, string[], string[]]>([
  ['nothing', GridType.ITEM1, null, ['image_gridBg1'], []],
  ['a single item without a grade', 0, item({ rare: 0 }), ['image_gridBg3', '101'], []],
  ['many of an item', 0, item({ cnt: 123456 }), ['image_gridBg2', '101', 'frame_shuliang'], ['12.35万']],
  ['its name', Grid.GRID_TYPE6, item({ name: '铜钱' }), ['image_gridBg2', '101'], ['铜钱']],
  [
    'equipment of level 2 for a troop type',
    GridType.ITEM2,
    item({ equip: [Object.assign(new Equip(), { level: 2, job: 3 })] }),
    ['image_gridBg2', '101', 'image_xingxingV', 'image_xingxingV', 'icon_job3'],
    [],
  ],
  [
    'a hero’s fragments, of which the second mark takes the place of the first',
    GridType.ITEM2 + Grid.GRID_TYPE7 + Grid.GRID_TYPE13,
    item({ cnt: 3, mainType: 1, subType: 4, suipian: [Object.assign(new SuiPian(), { star: 5, job: 2, fullcnt: 6 })] }),
    ['image_gridBg5', '101', 'frame_shuliang', 'frame_jindutiaodi1', 'frame_jindutiao1', 'image_suipian'],
    ['3'],
  ],
])('a cell shows %s', async (_, type, record, seen, written) => {
  const grid = cell(type, record);
  await settle();
  expect([pictures(grid), texts(grid)]).toEqual([seen, written]);
});

test('used for one hero after another, a cell keeps nothing of the last one', async () => {
  // With `GRID_TYPE10` a hero is grey when its hp is 0 and its `hpMax` is not: 0 of 10 here, 5 of
  // 10 below.
  const grid = cell(GridType.HERO2 + Grid.GRID_TYPE4 + Grid.GRID_TYPE10, hero({ camp: 5, job: 1, star: 3, hp: 0, hpMax: 10 }));
  grid.setChoose(true);
  // Put on after the data, as `setData` wipes the ribbon and the choice.
  grid.setLeftCorner('双倍');
  await settle();
  expect([texts(grid), grid.box.gray, grid.bgUpper.visible]).toEqual([['9', '魏', '双倍'], true, true]);
  grid.setItemData(hero({ camp: 6, job: 2, lv: 0, hp: 5, hpMax: 10 }));
  await settle();
  // Level 0 writes no text, so only the sign of the new camp is left.
  expect([texts(grid), grid.box.gray, grid.getChoose()]).toEqual([['蜀'], false, false]);
  // An item in a cell with a hero's flags must also lose the upper frame.
  grid.setItemData(item());
  await settle();
  expect([pictures(grid), grid.bgUpper.visible]).toEqual([['image_gridBg2', '101'], false]);
});

test('a tap tells what the cell itself was given, though all records of a kind are shown by the same data', async () => {
  const shown = vi.fn();
  GameEventManager.on(GameEvent.OPEN_TIP, null, shown);
  const first = item({ id: 7 });
  const second = item({ id: 8 });
  const grid = cell(GridType.ITEM1, first);
  const other = cell(GridType.ITEM1, second);
  // Moved aside, so that each tap meets one cell only.
  other.x = 200;
  const onClick = vi.fn();
  grid.setClick(new Handler(null, onClick));
  tap(grid);
  // The click handler runs at once, the tip only after a delay.
  expect([onClick.mock.calls.length, shown.mock.calls.length]).toEqual([1, 0]);
  pass(20);
  // `getData` prefers the record over the shared display data, so the tip names id 7 although the
  // cell with id 8 was filled later.
  expect(shown.mock.calls).toEqual([[first]]);

  // A tip that is about to open belongs to a cell that is gone.
  tap(other);
  // Clearing drops the listeners and timers of the cell, and with them the tip that was waiting.
  other.clear();
  grid.setItemData(null);
  tap(grid);
  pass(50);
  // The one call is still that of the first cell; an empty cell opens no tip either.
  expect(shown).toHaveBeenCalledTimes(1);
  GameEventManager.off(GameEvent.OPEN_TIP, null, shown);
});

test('a need is followed as the bag changes', () => {
  const need = item({ id: 112 });
  BagData.GC_BAG_LIST([item({ id: 112, cnt: 3 })], 1);
  const grid = cell(0, need);
  grid.setNeedNum(10);
  expect([grid.txtCount.text, grid.txtCount.color]).toEqual(['3/10', signals({ stroke: 4 }).bad]);
  // The count follows without another call to the cell, since `setNeedNum` put it among
  // `Grid.autos`.
  BagData.GC_BAG_CHANGE(112, 12, []);
  expect([grid.txtCount.text, grid.txtCount.color]).toEqual(['12/10', signals({ stroke: 4 }).good]);
  // Without a number the need is 0, which takes the cell out of `autos`.
  grid.setNeedNum();
  expect(Grid.autos.has(grid)).toBe(false);
});

test('a cell that was cleared in the middle of its reveal can be seen again, and calls nobody back', () => {
  const done = vi.fn();
  const grid = cell(0, item());
  grid.PlayGetAni(done);
  // The box stays hidden until its turn in the reveal, so a cell cleared now would come out of a
  // pool unseen if `clear` did not show it.
  expect(grid.box.visible).toBe(false);
  grid.clear();
  pass(1000);
  expect([grid.box.visible, done.mock.calls.length, grid.parent]).toEqual([true, 0, null]);
});

test('lists leave room below a cell, and long names are written smaller', () => {
  const grid = new Grid();
  grid.addFixHeight(20);
  expect(grid.height).toBe(130);
  grid.setData(null);
  // The room counts twice after `setData`: it stores 110 + 20, and the getter adds 20 more.
  expect(grid.height).toBe(150);
  const name = (text: string) => {
    grid.setName(text);
    // The name is the last label added to the box, and the second call writes into the same one.
    const label = grid.box.children.at(-1) as Sprite & { fontSize: number };
    return [label.fontSize, label.y];
  };
  // From 8 characters on, the size drops by 4 and the text moves down by 2: 20 at 135 becomes 16
  // at 137.
  expect([name('七字以内的名'), name('一共有八个字的名')]).toEqual([
    [20, 135],
    [16, 137],
  ]);
});

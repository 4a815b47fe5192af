/*
 * Runs the list on a real panel put on the stage and checks which rows hold nodes, where they lie
 * and what the listener was told. Each list test starts with `make`, whose listener writes every
 * call into `calls` as one string; tests empty that log just before the step they look at. Updates
 * without a scroll type draw at once, while requests to scroll and rows that come one after
 * another need `pass` to go on. The column test uses `SlotGrid` alone, without a panel.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { pass } from '../../../test/harness';
import { MySoundManager } from '../../core';
import { type SceneNode, ScrollPanel, type Sprite, stage } from '../../engine';
import { RapidItem, type RapidLayout, RapidScrollView, rapidList } from '.';
import { SlotGrid } from './SlotGrid';

let panel: ScrollPanel;
let list: RapidScrollView<string | null>;
let calls: string[] = [];

const layer = (name: string): SceneNode => ({
  type: 'Box',
  props: { name, width: 200, height: 100 },
  comps: [{ type: 'RapidItem' }],
});

/** Rows 100 high in a view of 300. */
function make(layout: RapidLayout = {}): void {
  // The size has to be there before `init`, which works out the columns from the panel's width and
  // the content height from its own.
  panel = stage.addChild(Object.assign(new ScrollPanel(), { width: 200, height: 300 }));
  list = panel.addComponent(RapidScrollView<string | null>);
  list.init(layout, [layer('Bg'), layer('Text')]);
  // "onHide" comes with the node alone: the missing entry and index join as empty strings, and
  // `trim` takes off the blanks they leave, so the log reads "onHide Bg".
  list.addListenItemCallFunc((type, node: Sprite, entry, index) => calls.push([type, node.name, entry, index].join(' ').trim()));
  calls = [];
}

afterEach(() => {
  // The column test makes no panel, so there is none yet when it runs by itself.
  panel?.destroy();
});

const entries = (count: number) => Array.from({ length: count }, (_, i) => `e${i}`);
/**
 * Containers lie in the order of the layers: 0 holds the parents of the "Bg" nodes, 1 the "Text"
 * nodes themselves.
 */
const container = (index: number) => panel.children[index];
/** The rows that have nodes, by what each layer shows. */
const shown = () => [0, 1].map(at => entries(999).flatMap((_, i) => (list.getItemList(i, at) ? [i] : [])));
/**
 * Goes through the bar's change event as a player's scroll does, so rows move only after more than
 * 50 px down, or any way up.
 */
const scroll = (value: number) => {
  panel.vScrollBar!.value = value;
};

test('only the rows in and around the view have nodes, told layer by layer of what they show', () => {
  make();
  list.updateView(entries(50));
  // At 0 the band reaches 400 px down, and a row that starts just there counts too: floor(400 /
  // 100) + 1 = 5 rows.
  expect(shown()).toEqual([entries(5).map((_, i) => i), [0, 1, 2, 3, 4]]);
  expect(calls.slice(0, 4)).toEqual(['onInit Bg e0 0', 'onShow Bg e0 0', 'onInit Text e0 0', 'onShow Text e0 0']);
  // A lowest node is placed through its parent, an upper one directly.
  expect([panel.contentHeight, list.getItemList(3, 1)!.y, list.getItemList(3)!.parent!.y]).toEqual([5000, 300, 300]);
});

test('scrolling hands the same nodes on, in the order of their rows; less than half a row changes nothing', () => {
  make();
  list.updateView(entries(50));
  const nodes = new Set(container(1).children);
  calls = [];
  scroll(50);
  expect(calls).toEqual([]);
  scroll(2010);
  expect(calls.slice(0, 2)).toEqual(['onHide Bg', 'onHide Text']);
  // At 2010, row 19 ends at 2000 and is out of view, so the band begins with 20.
  expect(shown()[1]).toEqual([20, 21, 22, 23, 24]);
  // Upwards the next row is in view at once.
  scroll(1990);
  expect(shown()[1][0]).toBe(19);
  scroll(1810);
  expect(container(1).children.map(node => node.getComponent(RapidItem)!.getItemIndex())).toEqual([18, 19, 20, 21, 22]);
  expect(container(1).children.every(node => nodes.has(node))).toBe(true);
  expect(container(0).children.map(parent => parent.y)).toEqual([1800, 1900, 2000, 2100, 2200]);
});

test('shorter data empty the rows beyond them, and the content shrinks no further than the panel', () => {
  make();
  list.updateView(entries(50));
  scroll(4000);
  list.updateView(entries(6));
  // Six rows take 600 px, which leaves 300 to scroll. The content is fitted before the band is
  // looked up, otherwise it would be taken at 4000, where no row is left.
  expect([panel.vScrollBar!.value, shown()[0]]).toEqual([300, [2, 3, 4, 5]]);
  list.updateView(null);
  expect([panel.contentHeight, shown(), list.getListData()]).toEqual([300, [[], []], []]);
});

test('one row is drawn again, found by its entry', () => {
  make();
  list.updateView(entries(50));
  calls = [];
  list.updateIndex(2, 'new');
  list.updateItemData('e3');
  // Row 40 has no nodes: its entry is replaced without any call, and looking for its node gives
  // null.
  list.updateIndex(40, 'far');
  expect(calls.filter(call => call.startsWith('onShow Bg'))).toEqual(['onShow Bg new 2', 'onShow Bg e3 3']);
  expect([list.getItemByData('new'), list.getItemByData('far')]).toEqual([list.getItemList(2, 1), null]);
});

test('requests to scroll wait a little, and the latest counts; sounds come with the player’s own scrolling only', () => {
  const playUISound = vi.spyOn(MySoundManager, 'playUISound').mockImplementation(() => {});
  make();
  list.updateView(entries(50), 'bottom');
  expect(calls).toEqual([]);
  pass(60);
  expect([panel.vScrollBar!.value, shown()[0].at(-1)]).toEqual([4700, 49]);
  list.updateView(entries(50), 'bottom');
  // Clears the waiting scroll to the bottom, so only this one takes place.
  list.updateView(entries(50), 'top');
  pass(60);
  expect([panel.vScrollBar!.value, shown()[0][0]]).toEqual([0, 0]);
  list.toScrollPos(0, 1000);
  pass(60);
  expect([panel.vScrollBar!.value, shown()[0][0]]).toEqual([1000, 9]);
  expect(playUISound).not.toHaveBeenCalled();
  scroll(1200);
  expect(playUISound).toHaveBeenCalledOnce();
});

test('rows may appear one a step, and all at once for who scrolls meanwhile', () => {
  make();
  list.updateView(entries(50), null, true);
  expect(shown()[0]).toEqual([0]);
  pass(16);
  expect(shown()[0]).toEqual([0, 1]);
  // A scroll fills the whole band, 0 to 5 at 100 px; the next step then finds nothing missing and
  // stops the timer.
  scroll(100);
  expect(shown()[0]).toEqual([0, 1, 2, 3, 4, 5]);
  pass(100);
  expect(shown()[0]).toHaveLength(6);
  list.updateView(['alone'], null, true);
  // Row 0 keeps its nodes, so no fill follows that would take the idle ones away; `refresh` has to
  // tidy up before it starts adding rows.
  expect(container(1).childCount).toBe(1);
});

test('a grid appears by whole rows', () => {
  // 200 / 60 gives 3 columns, and each step adds one row of three.
  make({ itemWidth: 60 });
  list.updateView(entries(50), null, true);
  expect(shown()[0]).toEqual([0, 1, 2]);
  pass(16);
  expect(shown()[0]).toEqual([0, 1, 2, 3, 4, 5]);
});

test('a node shows its entry itself between the calls, unless it is told not to, and also one that is none', () => {
  make();
  list.updateView(['e0']);
  const node = list.getItemList(0) as Sprite & { onShow(entry: unknown): void };
  node.onShow = entry => calls.push(`itself ${entry}`);
  calls = [];
  list.updateView(['a']);
  expect(calls.slice(0, 3)).toEqual(['onInit Bg a 0', 'itself a', 'onShow Bg a 0']);
  calls = [];
  node.getComponent(RapidItem)!.isAutoShow = false;
  list.updateView(['b']);
  expect(calls).not.toContain('itself b');
  // Hiding the row switches `isAutoShow` on again; drawing it anew, as with "b", does not.
  list.updateView([]);
  expect(node.getComponent(RapidItem)!.isAutoShow).toBe(true);
  calls = [];
  list.updateView([null]);
  expect(calls).toEqual(['itself null']);
});

test('off the stage the rows are empty; what they were given there is drawn when they come back', () => {
  make();
  list.updateView(entries(3));
  calls = [];
  panel.removeSelf();
  // Three rows of two layers make six "onHide" calls.
  expect([calls.length, shown()[0]]).toEqual([6, []]);
  list.updateView(['later']);
  expect(shown()[0]).toEqual([]);
  stage.addChild(panel);
  expect(calls.at(-1)).toBe('onShow Text later 0');
});

test('distances and sizes can change', () => {
  make({ paddingTop: 10, paddingBottom: 30, spacingY: 5 });
  list.updateView(entries(2));
  expect(panel.contentHeight).toBe(300);
  list.updateView(entries(50));
  // 50 steps of 105, less the gap after the last row, plus both paddings: 5285.
  expect(panel.contentHeight).toBe(10 + 50 * 105 - 5 + 30);
  expect(list.getItemList(2, 1)!.y).toBe(220);
  // Replaces the whole layout, so the paddings fall away too: row 2 lies at 2 * 120.
  list.updateLayoutData({ spacingY: 20 });
  expect(list.getItemList(2, 1)!.y).toBe(240);
  list.resetItemSize(95, 0);
  // Slots 95 wide make two columns, so entry 2 opens the second row at 120, and 25 rows take 24 *
  // 120 + 100 = 2980.
  expect([list.getItemList(2, 1)!.x, list.getItemList(2, 1)!.y, panel.contentHeight]).toEqual([0, 120, 2980]);
});

test.each([
  [600, 110, 21, 5],
  [540, 110, 21, 4],
  [165, 110, 0, 1],
  [100, 300, 0, 1],
])('%i px hold cells of %i px with gaps of %i px in %i columns, and cut none off', (room, width, spacingX, columns) => {
  // For 600 px, 621 / 131 rounds to 5 columns, and the step shrinks from 131 to 122, so the last
  // cell ends at 598. For 165 px, 1.5 rounds to 2, but only one whole cell fits.
  const grid = new SlotGrid({ spacingX }, { width, height: 1 }, room);
  expect(grid.columns).toBe(columns);
  expect(grid.xOf(columns - 1) + width).toBeLessThanOrEqual(Math.max(room, width));
});

test('a list without rows says so and shows nothing', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  panel = stage.addChild(new ScrollPanel());
  const empty = rapidList(panel, {}, {});
  empty.updateView([1, 2], 'top');
  pass(60);
  // `getInit` is true even so, as `init` notes the call before it looks for layers; the delayed
  // scroll ends early without rows.
  expect([warn.mock.calls.length, empty.getInit(), empty.getItemList(0)]).toEqual([1, true, undefined]);
});

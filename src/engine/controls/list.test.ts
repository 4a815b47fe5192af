/*
 * Checks a list by what its render handler is told, where its cells stand and how its scroll
 * position fares under new data. Each test makes its own list with `makeList`, changes it, and
 * compares the log of drawings or the nodes that are left. Drawing happens within the change
 * itself, so the log can be read straight after it. The stage comes in where pointer input, time
 * or being on it matters.
 */
import { afterEach, expect, test } from 'vitest';
import { Box, clock, Event, Handler, List, pointer, type SceneNode, Sprite, stage, step } from '..';

afterEach(() => stage.removeChildren());

type Cell = Sprite & { dataSource?: unknown };

/** Cells of 100 × 50. `drawn` names each drawing: entry, index and place of the cell. */
function makeList(props: Partial<List> = {}) {
  const list = new List();
  const drawn: string[] = [];
  list.itemRender = () => Object.assign(new Box(), { width: 100, height: 50 });
  list.renderHandler = new Handler(null, (cell: Cell, index: number) => {
    drawn.push(`${cell.dataSource} ${index} at ${cell.x},${cell.y}`);
  });
  // Set last, so that an `array` among the properties finds the template and the handler in place.
  Object.assign(list, props);
  const after = (change: () => void) => {
    drawn.length = 0;
    change();
    // A copy, because the next call empties the log itself.
    return [...drawn];
  };
  return { list, after };
}

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i);
/**
 * From "c 2 at 0,120" it takes the 2.
 */
const indexes = (drawn: string[]) => drawn.map(entry => Number(entry.split(' ')[1]));

test('draws each cell in view once and in order, placed, before the next line, on the stage or not', () => {
  // A line takes 50 + 10, so a height of 120 ends just where the third line begins and shows two.
  const { list, after } = makeList({ vScrollBarSkin: '', width: 100, height: 120, spaceY: 10 });
  const data = ['a', 'b', 'c', 'd'];
  const drawings = ['a 0 at 0,0', 'b 1 at 0,60'];
  expect(after(() => void (list.array = data))).toEqual(drawings);
  stage.addChild(list);
  // Nothing was put off until the next step, and coming onto the stage draws nothing again.
  expect(after(step)).toEqual([]);
  list.visible = false;
  expect(after(() => void (list.array = data))).toEqual(drawings);
  expect(after(() => list.refresh())).toEqual(drawings);
  // Entry 3 is out of view, yet a new selection draws all cells in view again, since each may show
  // whether it is selected.
  expect(after(() => void (list.selectedIndex = 3))).toEqual(drawings);
  expect(after(() => list.setItem(1, 'B'))).toEqual(['B 1 at 0,60']);
  expect(after(() => list.setItem(3, 'D'))).toEqual([]);
  // Ten more pixels uncover the line at 120; the two cells already drawn are left alone.
  expect(after(() => void (list.height = 130))).toEqual(['c 2 at 0,120']);
  expect([list.getCell(2)?.onStage, list.getCell(3), list.cells.length]).toEqual([true, null, 3]);
  expect(after(() => void (list.array = []))).toEqual([]);
  expect([list.cells.length, list.childCount, list.scrollBar!.max]).toEqual([0, 0, 0]);
});

test('the note of an empty list is hidden with it, and by data', () => {
  const emptyNote = new Sprite();
  const { list } = makeList({ emptyNote, array: [] });
  const shown = [emptyNote.visible];
  // New empty data must not bring the note back while the list is hidden; showing the list does.
  for (const change of [{ visible: false }, { array: [] }, { visible: true }, { array: ['a'] }]) {
    Object.assign(list, change);
    shown.push(emptyNote.visible);
  }
  expect(shown).toEqual([true, false, false, true, false]);
});

test('scrolling draws what comes into view, in cells that went out of it', () => {
  const { list, after } = makeList({ vScrollBarSkin: '', width: 100, height: 100 });
  stage.addChild(list);
  list.array = numbers(100);
  const [first, second] = list.cells;
  const made = new Set<Sprite>(list.cells);
  // At 10 the window reaches to 110, so entry 2 comes in while entry 0 is still partly seen. At 50
  // entry 0 has gone and nothing new has come.
  expect(indexes(after(() => void (list.scrollBar!.value = 10)))).toEqual([2]);
  expect(list.cells[0]).toBe(first);
  expect(indexes(after(() => void (list.scrollBar!.value = 50)))).toEqual([]);
  expect(indexes(after(() => list.scrollTo(50)))).toEqual([50, 51]);
  // Steps of 70 are longer than a line, so cells go out and come in together. Between two lines
  // three entries are in view, which is why three cells must be enough for the whole way.
  for (let y = 2500; y > 0; y -= 70) {
    list.scrollBar!.value = y;
    for (const cell of list.cells) made.add(cell);
  }
  expect(made.size).toBe(3);
  list.scrollTo(0);
  expect(list.cells).toHaveLength(2);
  expect(list.children).toEqual(list.cells);
  // Of the three cells two are shown, so at least one of the first two must be among them.
  expect(second.onStage || first.onStage).toBe(true);
});

test('keeps its scroll position over new data, and each index its cell', () => {
  const { list } = makeList({ vScrollBarSkin: '', width: 100, height: 100 });
  const moves: number[] = [];
  list.array = numbers(20);
  list.scrollTo(3);
  // Listens only after the first scrolling, so `moves` holds just what the new data and the last
  // `scrollTo` cause.
  list.scrollBar!.on(Event.CHANGE, null, (value: number) => void moves.push(value));
  const { cells } = list;
  list.array = numbers(19);
  expect([list.startIndex, ...moves]).toEqual([3]);
  expect(list.cells).toEqual(cells);
  // Four entries are 200 high in a window of 100: the position falls from 150 to the new end, 100,
  // which is entry 2.
  list.array = numbers(4);
  expect([list.startIndex, ...moves]).toEqual([2, 100]);
  list.scrollTo(-1);
  expect([list.startIndex, ...moves]).toEqual([0, 100, 0]);
});

test('arrangements', () => {
  // The places also tell how many cells are made. In the first case (330 + 10) / (100 + 10) gives
  // three in a line, and 60 leaves room for one line. In the third, lines stand 30 apart, so a
  // window of 50 sees two.
  const cases: [string, Partial<List>, count: number, places: string][] = [
    ['as many in a line as fit', { vScrollBarSkin: '', width: 330, height: 60, spaceX: 10, spaceY: 10 }, 5, '0,0 110,0 220,0'],
    ['columns given', { vScrollBarSkin: '', width: 400, height: 100, repeatX: 2 }, 5, '0,0 100,0 0,50 100,50'],
    ['overlapping lines', { vScrollBarSkin: '', width: 100, height: 50, spaceY: -20 }, 5, '0,0 0,30'],
    ['sideways, filled downwards', { hScrollBarSkin: '', width: 200, height: 100 }, 5, '0,0 0,50 100,0 100,50'],
    ['a fixed grid takes no more than it has', { repeatX: 2, repeatY: 2 }, 5, '0,0 100,0 0,50 100,50'],
    ['without any limits a row', { spaceX: 5 }, 3, '0,0 105,0 210,0'],
  ];
  for (const [name, props, count, places] of cases) {
    const { list } = makeList(props);
    list.array = numbers(count);
    expect(list.cells.map(cell => `${cell.x},${cell.y}`).join(' '), name).toBe(places);
  }
  const { list } = makeList({ spaceX: 5 });
  list.array = numbers(3);
  // Three steps of 105 less the gap after the last cell make 310.
  expect([list.width, list.height]).toEqual([310, 50]);
});

test('the selection is made before the listeners of the cell, which each drawing binds anew', () => {
  const { list } = makeList();
  const heard: string[] = [];
  stage.addChild(list);
  list.renderHandler = new Handler(null, (cell: Sprite, index: number) => {
    // Selecting draws the cells again, so without this the listeners would pile up and one tap be
    // heard more than once. The list's own answer to the click has to outlast it.
    cell.offAll(Event.CLICK);
    cell.on(Event.CLICK, null, () => void heard.push(`cell ${index} while ${list.selectedIndex}`));
  });
  list.selectHandler = new Handler(null, (index: number) => void heard.push(`select ${index}`));
  list.mouseHandler = new Handler(null, (press: { type: string }, index: number) => void heard.push(`${press.type} ${index}`));
  list.array = numbers(3);
  const tap = () => {
    heard.length = 0;
    pointer.down(150, 20);
    pointer.up(150, 20);
    return heard;
  };
  expect(tap()).toEqual(['mousedown 1', 'mouseup 1', 'select 1', 'click 1', 'cell 1 while 1']);
  // The entry is selected already, so the second tap brings no `select`.
  expect(tap()).toEqual(['mousedown 1', 'mouseup 1', 'click 1', 'cell 1 while 1']);
});

test('a handler that replaces the data while it is drawn has each cell drawn once more, not twice', () => {
  const { list } = makeList();
  const drawn: unknown[] = [];
  list.renderHandler = new Handler(null, (cell: Cell) => {
    drawn.push(cell.dataSource);
    // The inner drawing finishes before this returns; the outer one must then stop, or "older"
    // would be drawn, or the new entries a second time.
    if (cell.dataSource === 'old') list.array = ['new', 'newer'];
  });
  list.array = ['old', 'older'];
  expect(drawn).toEqual(['old', 'new', 'newer']);
});

test('a list that ends while it is drawn draws no more, and all cells it has made end with it', () => {
  const { list } = makeList();
  list.array = numbers(4);
  // Taken while there are four entries. The shorter data leaves two of these cells spare, and they
  // must end with the list too.
  const { cells } = list;
  list.array = numbers(2);
  const drawn: number[] = [];
  list.renderHandler = new Handler(null, (_: Cell, index: number) => {
    drawn.push(index);
    list.destroy();
  });
  list.refresh();
  expect(drawn).toEqual([0]);
  expect(cells.filter(cell => !cell.destroyed)).toEqual([]);
});

test('other nodes in the content keep their place behind and above the cells', () => {
  const { list } = makeList({ vScrollBarSkin: '', width: 100, height: 100 });
  list.array = numbers(9);
  const behind = list.addChildAt(new Sprite(), 0);
  const above = list.addChild(new Sprite());
  for (const index of [5, 2, 7, 0]) {
    // The half line puts three cells in view, except from 7, where the content ends and leaves
    // two. Jumping back and forth makes cells come in before as well as after those that stay.
    list.scrollTo(index + 0.5);
    expect(list.children, `from ${index}`).toEqual([behind, ...list.cells, above]);
  }
});

test('a cell that is shown elsewhere for a while stays there, and still selects', () => {
  const { list } = makeList();
  stage.addChild(list);
  list.array = numbers(3);
  // Adding it to the stage takes it out of the list's content; a refresh must neither fetch it
  // back nor move it from 7.
  const cell = Object.assign(stage.addChild(list.cells[1]), { x: 7 });
  list.refresh();
  cell.click();
  expect([cell.parent, cell.x, list.selectedIndex]).toEqual([stage, 7, 1]);
  // Back in the content it is placed by its index again, at 100.
  list.content.addChildAt(cell, 1);
  list.refresh();
  expect([list.children, cell.x]).toEqual([list.cells, 100]);
});

test('cells from a class, from a part of a scene and from several', () => {
  class Row extends Sprite {
    constructor() {
      super();
      this.width = 30;
    }
  }
  const part: SceneNode = { type: 'Box', props: { width: 40, height: 10 }, child: [{ type: 'Label', props: { name: 'txt' } }] };
  const { list } = makeList();
  const widths = [Row, part, [part, part]].map(template => {
    list.itemRender = template;
    list.array = [1, 2];
    expect(list.cells).toHaveLength(2);
    // There is no gap, so the second cell stands at the width that the list took from the
    // template.
    return list.cells[1].x;
  });
  expect(widths).toEqual([30, 40, 40]);
  expect(list.cells[0].find('txt')).not.toBeNull();
});

test('the words for an empty list wait a moment when its screen opens: the data may be on their way', () => {
  const { list } = makeList();
  const screen = new Box();
  const note = new Sprite();
  screen.addChild(list);
  screen.addChild(note);
  list.emptyNote = note;
  list.array = [];
  stage.addChild(screen);
  // Each round adds a step of about 17 ms, so the note is looked at after some 17, 533 and 750 ms;
  // the wait of 600 ends before the last.
  const seen = [0, 500, 200].map(ms => {
    clock.advance(ms);
    step();
    // The list hides the note by `visible`, the waiting by `alpha`, so it is seen only if both
    // allow it.
    return note.visible && note.alpha > 0;
  });
  list.array = ['a'];
  expect([...seen, note.visible]).toEqual([false, false, true, false]);
});

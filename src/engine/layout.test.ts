/*
 * Checks the geometry of nodes, with their hit areas, pointer flags and grey filter, by changing a
 * property and reading the result in the next statement. No frame is run in between, so these
 * tests also hold the rule that places and sizes are up to date whenever they are read. Most nodes
 * come from `make` and hang in small trees that never reach the stage.
 */
import { expect, test } from 'vitest';
import { Change } from './change';
import { Point, Rect } from './geometry';
import { Box, Sprite } from './sprite';

type Props = Partial<
  Pick<Sprite, 'x' | 'y' | 'scaleX' | 'pivotX' | 'anchorX' | 'rotation' | 'visible' | 'left' | 'right' | 'centerX'>
> & {
  width?: number;
  height?: number;
};

function make(props: Props, parent?: Sprite): Sprite {
  // The properties are set before the node has a parent, so a hold such as `right` has to take
  // effect on joining.
  const node = Object.assign(new Sprite(), props);
  parent?.addChild(node);
  return node;
}

test('a written size counts, 0 included, until undefined gives the natural one back', () => {
  const box = new Box();
  const child = make({ x: 10, width: 30, height: 20 }, box);
  const sizes: [number | undefined, number][] = [
    [undefined, 40],
    [0, 0],
    [7.5, 7.5],
    [-3, 0],
    [Number.NaN, 0],
    [undefined, 40],
  ];
  for (const [written, read] of sizes) {
    box.width = written;
    expect(box.width).toBe(read);
  }
  // 10 + 30 * 2 = 70: the scale of a child counts in the natural size, its own place does not
  // grow.
  child.scaleX = 2;
  expect(box.width).toBe(70);
  // Hidden children are skipped when measuring; once shown, this one reaches to 100 + 50 = 150.
  make({ x: 100, width: 50 }, box).visible = false;
  expect(box.width).toBe(70);
  box.childAt(1)!.visible = true;
  expect(box.width).toBe(150);
  // A plain `Sprite` does not fit its children; a `Box` would read 5 here.
  expect(make({ x: 5 }, new Sprite()).parent!.width).toBe(0);
});

test.each<[string, Props, number]>([
  ['left', { left: 10 }, 10],
  ['right', { right: 10 }, 150],
  ['centre', { centerX: 5 }, 85],
  ['scaled', { right: 10, scaleX: 2 }, 110],
  ['mirrored', { left: 10, scaleX: -1 }, 50],
  ['anchored', { centerX: 0, anchorX: 0.5 }, 100],
  ['with a pivot', { right: 0, pivotX: 40 }, 200],
])('the box as seen is held by its sides: %s', (_, props, x) => {
  // The box spans 40 times the scale, and x is where its origin lands. Scaled: 200 - 10 - 80 =
  // 110. Mirrored, the box extends to the left of its origin, so x is 10 + 40 = 50. With a pivot
  // of 40 the origin is the right edge itself, so x is 200.
  const parent = make({ width: 200, height: 100 });
  const child = make({ width: 40, height: 10, ...props }, parent);
  expect(child.x).toBe(x);
});

test('the place follows the sizes of node and parent in the next line', () => {
  const parent = make({ width: 200 });
  const child = make({ width: 40, right: 0 }, parent);
  expect(child.x).toBe(160);
  child.width = 50;
  expect(child.x).toBe(150);
  parent.width = 300;
  expect(child.x).toBe(250);

  child.x = 7; // slid by hand, it stays there until the layout has another place for it
  // For x the reckoning still gives 300 - 50 = 250, the same as last time, so the 7 stays. The new
  // width below gives 310 - 50 = 260, which differs and wins.
  parent.height = 10;
  expect(child.x).toBe(7);
  parent.width = 310;
  expect(child.x).toBe(260);

  // Letting go of the side leaves the node where it last stood, whatever the parent does next.
  child.right = undefined;
  parent.width = 400;
  expect(child.x).toBe(260);
  child.centerX = 0;
  // The centre was set but not yet read; the place must still come from the parent being left, 400
  // / 2 - 50 / 2 = 175.
  child.removeSelf();
  expect(child.x).toBe(175);
  child.changed = 0; // drawn, and closed until the phone was turned
  make({ width: 500 }).addChild(child);
  expect([child.x, child.changed]).toEqual([225, Change.Place]);
});

test('a node held at both sides takes the room between them', () => {
  const parent = make({ width: 200 });
  const child = make({ left: 10, right: 30, scaleX: 2 }, parent);
  const inner = make({ right: 0, width: 5 }, child);
  // The room of 200 - 10 - 30 = 160 is as seen, so at scale 2 the width is 80. `inner` hangs on
  // that derived width: 80 - 5 = 75.
  expect([child.x, child.width, inner.x]).toEqual([10, 80, 75]);
  parent.width = 100;
  expect([child.x, child.width, inner.x]).toEqual([10, 30, 25]);
  child.scaleX = 1;
  expect([child.x, child.width, inner.x]).toEqual([10, 60, 55]);
  // A width written by hand takes precedence over the one derived from the two sides.
  child.width = 7;
  expect(child.width).toBe(7);
});

test('a box measures children that it places itself', () => {
  const box = new Box();
  const child = make({ width: 100, centerX: 0 }, box);
  const other = make({ width: 40, right: 10 }, box);
  // The children's places depend on the box's width, so the width is taken from the room they
  // need, not from their x: 100 for the centred one, 40 + 10 for the other. The larger, 100, then
  // places both.
  expect([box.width, child.x, other.x]).toEqual([100, 0, 50]);
  box.centerX = 0;
  make({ width: 500 }).addChild(box);
  expect(box.x).toBe(200);
  make({ x: 100, width: 100 }, box);
  // The new child reaches to 200, which moves all three: the box to 250 - 100, the centred child
  // to 100 - 50, the other to 200 - 10 - 40.
  expect([box.x, child.x, other.x]).toEqual([150, 50, 150]);
});

test('a set anchor counts instead of the pivot and follows the size', () => {
  const node = make({ width: 100, pivotX: 30 });
  expect(node.toStage(new Point(0, 0)).x).toBe(-30);
  node.anchorX = 0.5;
  // While an anchor is set the pivot reads 0, but the 30 is kept and comes back at the end.
  expect([node.pivotX, node.toStage().x]).toEqual([0, -50]);
  node.width = 200;
  expect(node.toStage().x).toBe(-100);
  // An anchor of 0 is still a set anchor, so the result is 0 and not the pivot's -30.
  node.anchorX = 0;
  expect(node.toStage().x).toBe(0);
  node.anchorX = undefined;
  expect([node.pivotX, node.toStage().x]).toEqual([30, -30]);
});

test('points go from node to node through scale, rotation and mirroring', () => {
  const top = make({ x: 100, scaleX: 2, scaleY: 2 } as Props);
  const turned = make({ x: 10, rotation: 90 }, top);
  const mirrored = make({ x: 50, scaleX: -1 }, top);
  // A quarter turn takes (5, 0) to (0, 5), and x: 10 makes it (10, 5). The scale of `top` plays no
  // part, as the target is inside it. In `mirrored` the same point has x = 50 - 10 = 40.
  const there = turned.toNode(new Point(5, 0), top);
  expect([there.x, there.y].map(Math.round)).toEqual([10, 5]);
  const across = turned.toNode(new Point(5, 0), mirrored);
  expect([across.x, across.y].map(Math.round)).toEqual([40, 5]);
  const back = mirrored.toNode(across, turned);
  expect([back.x, back.y].map(Math.round)).toEqual([5, 0]);
});

test('bounds hold all that is shown, unless it is cut off', () => {
  const top = make({});
  const node = make({ x: 10, scaleX: 2 }, top);
  expect(node.boundsIn(top)).toEqual(new Rect(10, 0, 0, 0));
  make({ x: 5, width: 10, height: 10 }, node);
  node.drawing.circle(0, 0, 3, '#fff');
  // In the node's own units the circle begins at -3 and the child ends at 15; doubled and moved by
  // 10 that is 4 to 40, so 36 wide. The height runs from -3 to 10.
  expect(node.boundsIn(top)).toEqual(new Rect(4, -3, 36, 13));
  node.width = 8;
  node.height = 8;
  node.clip = true;
  expect(node.boundsIn(top)).toEqual(new Rect(10, 0, 16, 8));
});

test('a node is hit over its written size or hit area, not over what a box measures', () => {
  const box = new Box();
  make({ width: 50, height: 50 }, box);
  expect(box.hitTest(10, 10)).toBe(false);
  box.width = 50;
  box.height = 50;
  // The right edge is outside: a width of 50 covers 0 up to, but not including, 50.
  expect([box.hitTest(10, 10), box.hitTest(50, 10)]).toEqual([true, false]);
  // A hit area replaces the size rather than adding to it, so (10, 10) no longer hits.
  box.hitArea = new Rect(-10, -10, 5, 5);
  expect([box.hitTest(10, 10), box.hitTest(-8, -8)]).toEqual([false, true]);
});

test('shapes are hit where they are filled', () => {
  const { drawing } = new Sprite();
  const cases: [() => unknown, [number, number][], [number, number][]][] = [
    [() => drawing.rect(10, 10, 5, 5, '#fff'), [[12, 12]], [[9, 12]]],
    [() => drawing.circle(0, 0, 5, '#fff'), [[3, 3]], [[4, 4]]],
    [() => drawing.polygon(10, 0, [0, 0, 10, 0, 0, 10], '#fff'), [[12, 2]], [[19, 9]]],
    // Degrees clockwise, 270 is up; a start above the end goes on through 360.
    [() => drawing.pie(0, 0, 5, 270, 360, '#fff'), [[2, -2]], [[2, 2]]],
    [() => drawing.pie(0, 0, 5, 270, 90, '#fff'), [[2, 2]], [[-2, 0]]],
    [() => drawing.pie(0, 0, 5, -90, 270, '#fff'), [[-2, -2]], [[6, 0]]],
    [() => drawing.line(0, 0, 10, 0, '#fff', 4), [], [[5, 0]]],
  ];
  for (const [draw, inside, outside] of cases) {
    // Without this the shapes of earlier cases would still be hit.
    drawing.clear();
    draw();
    // The point is compared along with the answer, so that a failure names it.
    for (const [x, y] of inside) expect([x, y, drawing.hit(x, y)]).toEqual([x, y, true]);
    for (const [x, y] of outside) expect([x, y, drawing.hit(x, y)]).toEqual([x, y, false]);
  }
});

test('a node takes pointer input by its listeners, and its ancestors pass it on', () => {
  const child = make({});
  const middle = new Sprite();
  const top = new Sprite();
  middle.addChild(child);
  top.addChild(middle);
  const hears = () => [top, middle, child].map(node => node.hearsPointer);
  const tap = () => {};
  // The steps share one tree and build on each other, so their order matters. The flags are for
  // top, middle and child: switching `middle` off silences it and `top`, while the child's own
  // flag stays true.
  const steps: [() => unknown, boolean[]][] = [
    [() => {}, [false, false, false]],
    [() => child.on('click', null, tap), [true, true, true]],
    [() => child.on('mousedown', null, tap).off('click', null, tap), [true, true, true]],
    [() => (middle.mouseEnabled = false), [false, false, true]],
    [() => (middle.mouseEnabled = undefined), [true, true, true]],
    [() => child.removeSelf(), [false, false, true]],
    [() => middle.addChild(child), [true, true, true]],
    [() => child.offAll(), [false, false, false]],
    [() => (child.disabled = true), [true, true, true]],
  ];
  for (const [change, heard] of steps) {
    change();
    expect(hears()).toEqual(heard);
  }
  // `top` only passes input on to what is below it; the child takes it itself, being disabled,
  // even with no listener left.
  expect([top.takesPointer, child.takesPointer]).toEqual([false, true]);
});

test('grey can be switched beside other filters, and reads true while disabled', () => {
  const node = new Sprite();
  node.gray = true;
  node.disabled = true;
  // Switching grey off is remembered but does not show until the node is enabled again.
  node.gray = false;
  expect([node.gray, node.filters]).toEqual([true, null]);
  node.disabled = false;
  expect(node.gray).toBe(false);
});

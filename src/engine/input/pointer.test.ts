/*
 * Plays presses, drags and keys through the real stage and compares what the nodes heard, in
 * order. Nodes are put on the stage with plain numbers, their listeners write to one shared log,
 * and `tap` empties that log before it runs a whole press. The stage, the pointer and the log are
 * shared by the tests, so each test must leave them as it found them.
 */
import { afterEach, expect, test } from 'vitest';
import { Box, Event, keys, Point, type Press, pointer, Rect, ScrollPanel, Sprite, stage } from '..';

let log: string[] = [];

// The log is emptied last, since `cancel` may still send a release and mouseouts to listeners that
// write to it.
afterEach(() => {
  pointer.cancel();
  stage.removeChildren();
  stage.offAll();
  stage.y = 0;
  log = [];
});

/**
 * A width or height left out is assigned as undefined, which leaves that side to be measured.
 */
function put<T extends Sprite>(node: T, x: number, y: number, width?: number, height?: number, parent: Sprite = stage): T {
  return Object.assign(parent.addChild(node), { x, y, width, height });
}

/** Notes what a node hears, like "a click". */
function hear(node: Sprite, name: string, ...types: string[]): void {
  for (const type of types) node.on(type, null, () => void log.push(`${name} ${type}`));
}

function rebuilt(node: Sprite): Sprite {
  node.removeChildren();
  return node;
}

/**
 * Without a second place the move changes nothing: `down` has already put the pointer there, and
 * `move` returns at once.
 */
function tap(x: number, y: number, toX = x, toY = y): string[] {
  log = [];
  pointer.down(x, y);
  pointer.move(toX, toY);
  pointer.up(toX, toY);
  return log;
}

/**
 * One open side is enough: `hasArea` counts a size as the node's own only when width and height
 * are both set.
 */
const unsized = (node: Sprite): Sprite => Object.assign(node, { height: undefined });
const through = (node: Sprite): Sprite => Object.assign(node, { mouseThrough: true });
const disabled = (node: Sprite): Sprite => Object.assign(node, { disabled: true });

test('who is hit', () => {
  const behind = put(new Sprite(), 0, 0, 700, 700);
  hear(behind, 'behind', 'click');
  const listen = (node: Sprite, name: string, props: Partial<Sprite> = {}) => hear(Object.assign(node, props), name, 'click');
  // The node covers 100 to 200 both ways, with a part of 50 × 50 in its corner. The tap at (120,
  // 120) is at (20, 20) inside the node, on the part; the one at (180, 180) is at (80, 80), in the
  // gap. The hit area from 60 to 100 therefore takes only the second. An empty string means that
  // the tap was swallowed: something was hit, or is in the way, but nobody listens.
  const cases: [string, (node: Box) => void, inPart: string, inGap: string][] = [
    ['nothing listens', () => {}, 'behind', 'behind'],
    ['an own listener and a size', node => listen(node, 'node'), 'node', 'node'],
    ['an own listener, but a measured size', node => listen(node, 'node', { width: undefined }), 'node', 'behind'],
    ['switched on', node => void (node.mouseEnabled = true), '', ''],
    ['a listener below', node => listen(node.children[0], 'part'), 'part', ''],
    ['a listener below, a measured size', node => listen(unsized(node).children[0], 'part'), 'part', 'behind'],
    ['a listener below, mouse-through', node => listen(through(node).children[0], 'part'), 'part', 'behind'],
    ['switched off before it is listened to', node => listen(node, 'node', { mouseEnabled: false }), 'behind', 'behind'],
    ['hidden', node => listen(node, 'node', { visible: false }), 'behind', 'behind'],
    ['see-through', node => listen(node, 'node', { alpha: 0 }), 'node', 'node'],
    ['a hit area', node => listen(node, 'node', { hitArea: new Rect(60, 60, 40, 40) }), 'behind', 'node'],
    ['disabled', node => listen(disabled(node).children[0], 'part'), '', ''],
  ];
  for (const [name, change, inPart, inGap] of cases) {
    const node = new Box();
    put(new Sprite(), 0, 0, 50, 50, node);
    put(node, 100, 100, 100, 100);
    // Comes after `put`, which would otherwise set again the size that some cases take away.
    change(node);
    const heard = (x: number, y: number) => tap(x, y).join().replace(' click', '');
    expect([heard(120, 120), heard(180, 180)], name).toEqual([inPart, inGap]);
    // A node left here would catch the taps that the next case expects to fall through to
    // `behind`.
    node.destroy();
  }
});

// With a disabled node in the chain, `hearing` leaves only the stage. That chain is no longer the
// one under the finger, which rules out the click even for the stage.
test('a press on a disabled node reaches nobody above it, but the stage', () => {
  const parent = put(new Sprite(), 0, 0, 200, 200);
  const button = put(new Sprite(), 0, 0, 100, 100, parent);
  hear(button, 'button', 'mousedown', 'click');
  hear(parent, 'parent', 'mousedown', 'mouseup', 'click');
  hear(stage, 'stage', 'mousedown', 'mouseup', 'click');
  button.disabled = true;
  expect(tap(50, 50)).toEqual(['stage mousedown', 'stage mouseup']);
});

test('what is disabled while it is held hears the end of the press, but no click', () => {
  const button = put(new Sprite(), 0, 0, 100, 100);
  hear(button, 'button', 'mouseup', 'click', 'mouseout');
  // The node is in the held chain by now, so `hearing` lets the release through; the click fails
  // later, when `release` finds a disabled node among the clicked.
  button.on(Event.MOUSE_DOWN, null, () => void (button.disabled = true));
  expect(tap(50, 50)).toEqual(['button mouseup']);
});

test('press, release and click climb in this order; the chain outlives the closing of a screen', () => {
  const screen = put(new Sprite(), 0, 0, 300, 300);
  const button = put(new Sprite(), 0, 0, 100, 100, screen);
  let target: Sprite | null = null;
  hear(button, 'button', 'mousedown', 'mouseup');
  // The chain of a click is fixed before its first listener runs, so the screen hears it even
  // after it has left the stage.
  button.on(Event.CLICK, null, () => screen.removeSelf());
  hear(screen, 'screen', 'click');
  screen.on(Event.CLICK, null, (press: Press) => void (target = press.target));
  expect(tap(50, 50)).toEqual(['button mousedown', 'button mouseup', 'screen click']);
  expect(target).toBe(button);

  stage.addChild(screen);
  button.offAll(Event.CLICK);
  button.on(Event.CLICK, null, (press: Press) => press.stop());
  expect(tap(50, 50)).toEqual(['button mousedown', 'button mouseup']);
});

test('what is clicked', () => {
  const box = put(new Sprite(), 0, 0, 400, 400);
  const left = put(new Sprite(), 0, 0, 200, 200, box);
  const right = put(new Sprite(), 200, 0, 200, 200, box);
  hear(box, 'box', 'click');
  hear(left, 'left', 'click');
  hear(right, 'right', 'click');
  // The click goes to the deepest node that press and release share: first `left` itself, then,
  // with the release over `right`, only the box. Outside the box neither it nor its halves are
  // shared.
  expect(tap(10, 10, 150, 150)).toEqual(['left click', 'box click']);
  expect(tap(10, 10, 300, 10)).toEqual(['box click']);
  expect(tap(10, 10, 900, 10)).toEqual([]);

  // The release is heard before the click is sent, and `release` looks at `mayClick` once more in
  // between, so a mouseup listener can still prevent the click.
  left.once(Event.MOUSE_UP, null, () => pointer.callOffClick());
  expect(tap(10, 10)).toEqual([]);
  stage.on(Event.MOUSE_UP, null, ({ calledOff }: Press) => void log.push(`called off: ${calledOff}`));
  // Both presses end with an empty chain, where the stage alone hears the release. Only `cancel`
  // marks it as called off; a finger lifted beyond the edge does not.
  pointer.down(10, 10);
  pointer.cancel();
  pointer.down(10, 10);
  pointer.up(-5, 10);
  expect(log).toEqual(['called off: true', 'called off: false']);
  stage.offAll(Event.MOUSE_UP);
  expect(tap(10, 10)).toEqual(['left click', 'box click']);
});

test('a button that changes while it is held is still clicked', () => {
  const ground = put(new Sprite(), 0, 0, 600, 600);
  hear(ground, 'ground', 'click');
  // The press at (105, 195) is at (5, 95) on the button, close to its lower left corner. Lifted by
  // 50, the button ends at 150, and the release misses it. `movedAway` then finds the pressed spot
  // at (105, 145), shifts the release by the same -50 and hits the button again. Hidden or
  // covered, the button has not moved, and press and release share only the stage.
  const cases: [string, (button: Sprite) => void, string[]][] = [
    ['lifted from under the finger', button => void (button.y -= 50), ['button click']],
    ['shrunk about its middle', button => Object.assign(button, { scaleX: 0.5, scaleY: 0.5, x: 125, y: 125 }), ['button click']],
    ['its parts built anew', button => put(new Sprite(), 0, 0, 100, 100, rebuilt(button)), ['button click']],
    ['hidden', button => void (button.visible = false), []],
    ['covered by a dialog', () => hear(put(new Sprite(), 0, 0, 600, 600), 'dialog', 'click'), []],
  ];
  for (const [name, change, expected] of cases) {
    const button = put(new Sprite(), 100, 100, 100, 100);
    hear(button, 'button', 'click');
    // Its listener makes the picture the deepest node of the chain, so the case that removes it
    // shows that the click falls back to the button.
    hear(put(new Sprite(), 0, 0, 100, 100, button), 'picture', 'mousedown');
    button.once(Event.MOUSE_DOWN, null, () => change(button));
    expect(
      tap(105, 195).filter(entry => entry !== 'picture mousedown'),
      name,
    ).toEqual(expected);
    // The ground, as the first child, stays for the next case; the button and a dialog go.
    stage.removeChildren(1);
  }
});

test('a trembling finger does not move; out comes when a node is left with all below it', () => {
  const box = put(new Sprite(), 0, 0, 200, 200);
  const part = put(new Sprite(), 0, 0, 100, 100, box);
  hear(part, 'part', 'mouseover', 'mouseout');
  hear(box, 'box', 'mouseover', 'mouseout', 'mousemove');
  hear(stage, 'stage', 'mouseout');
  pointer.down(50, 50);
  // A way of √(2² + 3²) ≈ 3.6 is under the 4 that count as moving, so no mousemove is sent.
  pointer.move(52, 53);
  expect(log).toEqual(['part mouseover', 'box mouseover']);
  log = [];
  // The box hears no mouseout here, because it is still in the chain under the pointer.
  pointer.move(150, 50);
  expect(log).toEqual(['part mouseout', 'box mousemove']);
  log = [];
  pointer.move(300, 50);
  pointer.move(-1, 50);
  expect(log).toEqual(['box mouseout', 'stage mouseout']);
});

test('dragging a node', () => {
  const layer = put(new Sprite(), 0, 0, 600, 600);
  layer.scaleX = layer.scaleY = 2;
  const figure = put(new Sprite(), 10, 10, 50, 50, layer);
  put(new Sprite(), 100, 100, 50, 50, layer);
  figure.on(Event.MOUSE_DOWN, null, () => {
    // Adding the node again in the middle of its press must not break the chain or the drag.
    layer.addChild(figure);
    figure.startDrag();
  });
  figure.on(Event.MOUSE_UP, null, (press: Press) => void log.push(`up ${press.dragged}`));
  hear(figure, 'figure', 'dragstart', 'dragend', 'click');
  expect(tap(40, 40)).toEqual(['up false', 'figure click']);
  // The pointer goes 300 across and 200 down, which the doubled layer turns into 150 and 100: from
  // (10, 10) to (160, 110). The drag ends after the mouseup, so that listeners can still read
  // `dragged`.
  expect(tap(40, 40, 340, 240)).toEqual(['figure dragstart', 'up true', 'figure dragend']);
  expect([figure.x, figure.y]).toEqual([160, 110]);

  log = [];
  pointer.down(340, 240);
  pointer.move(400, 240);
  // Off the canvas the figure gets no mouseup, but the end of the drag is sent to it directly.
  pointer.up(-50, 240);
  expect(log).toEqual(['figure dragstart', 'figure dragend']);
});

test('the stage moved in y: hits follow it, positions are told without it', () => {
  stage.y = 100;
  const node = put(new Sprite(), 0, 0, 50, 50);
  let at: Point | null = null;
  node.on(Event.CLICK, null, (press: Press) => void (at = new Point(press.stageX, press.stageY)));
  // The hit is sought at y - `stage.y`: 20 becomes -80 and misses, 120 becomes 20 and hits. The
  // press still tells 120.
  tap(20, 20);
  expect(at).toBeNull();
  tap(20, 120);
  expect(at).toEqual(new Point(20, 120));
});

test('an error of one listener keeps nobody else from hearing', () => {
  const node = put(new Sprite(), 0, 0, 50, 50);
  node.on(Event.MOUSE_UP, null, () => {
    throw new Error('broken');
  });
  hear(node, 'node', 'click');
  pointer.down(20, 20);
  // The error is kept until the click has been sent, then thrown by `up` as it is, being the only
  // one.
  expect(() => pointer.up(20, 20)).toThrow('broken');
  expect(log).toEqual(['node click']);
});

test('nested panels: the direction of the drag decides, and what scrolls is no click', () => {
  const outer = put(new ScrollPanel(), 0, 0, 400, 400);
  outer.vScrollBarSkin = '';
  put(new Sprite(), 0, 0, 400, 2000, outer);
  const inner = put(new ScrollPanel(), 0, 100, 400, 100, outer);
  inner.hScrollBarSkin = '';
  const cell = put(new Sprite(), 0, 0, 2000, 100, inner);
  hear(cell, 'cell', 'click', 'mouseout');
  const scrolled = () => [inner.hScrollBar!.value, outer.vScrollBar!.value];

  // About 7 px is a movement, but not beyond the 10 that start a scroll, so the click stays.
  expect(tap(200, 150, 195, 145)).toEqual(['cell click']);
  // Mostly sideways, so the inner panel takes the pull. The first 10 px only start it, which
  // leaves about 90 of the 100. The cell hears a mouseout because, during a scroll, the panel's
  // own chain counts as under the pointer.
  expect(tap(200, 150, 100, 140)).toEqual(['cell mouseout']);
  expect(scrolled()[0]).toBeGreaterThan(80);
  expect(scrolled()[1]).toBe(0);

  inner.hScrollBar!.stopScroll();
  inner.scrollTo(0);
  // Scroll areas are taken from all the nodes under the finger, not just from those that hear it,
  // so a disabled cell does not block scrolling.
  cell.disabled = true;
  tap(200, 150, 190, 50);
  expect(scrolled()[0]).toBe(0);
  expect(scrolled()[1]).toBeGreaterThan(80);
});

test('keys come to the stage with their modifiers', () => {
  const heard: unknown[] = [];
  stage.on(Event.KEY_DOWN, null, ({ code, ctrl, shift }: Press) => void heard.push([code, ctrl, shift]));
  keys.down('KeyI', 'i', { ctrl: true });
  keys.up('KeyI', 'i');
  // The modifier that was not given arrives as false, not undefined, and the release adds nothing
  // to the keydown list.
  expect(heard).toEqual([['KeyI', true, false]]);
});

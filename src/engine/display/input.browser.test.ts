/*
 * Sends touches, clicks and keys to a running display in the browser and compares what the stage
 * and its nodes report, in order. One canvas and one display serve all the tests, while the list
 * of heard events and the children of the stage start empty for each. Targets are placed in design
 * units, and touches are converted from the same units to the coordinates of the outer page.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { Event } from '../event';
import { pointer } from '../input/pointer';
import { TextInput } from '../input/textInput';
import { Sprite } from '../sprite';
import { stage } from '../stage';
import { startDisplay } from './display';

let canvas: HTMLCanvasElement;
let heard: string[];

beforeAll(async () => {
  canvas = document.body.appendChild(document.createElement('canvas'));
  await startDisplay(canvas);
  // The listeners read the variable at each event, so a test may put a new array into it without
  // registering them again.
  for (const type of [Event.MOUSE_DOWN, Event.MOUSE_UP, Event.CLICK])
    stage.on(type, null, press => heard.push(`${type} ${press.target.name}`));
});

beforeEach(() => {
  heard = [];
  stage.removeChildren();
});

function area(name: string, x: number, y: number): Sprite {
  return stage.addChild(Object.assign(new Sprite(), { name, x, y, width: 100, height: 100, mouseEnabled: true }));
}

/** Real fingers, at places in design units. */
async function touch(type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', ...fingers: [x: number, y: number][]) {
  // The tests run in a frame that may be shown scaled, while the touches are given in the
  // coordinates of the page around it. With the frame at 10, a zoom of 0.5, the canvas at 20 and a
  // canvas scale of 2, the place 100 becomes 10 + (20 + 200) * 0.5 = 120.
  const page = window.frameElement!.getBoundingClientRect();
  const zoom = page.width / innerWidth;
  const { left, top } = canvas.getBoundingClientRect();
  const place = (start: number, edge: number, at: number) => start + (edge + at * stage.canvasScale) * zoom;
  await (cdp() as any).send('Input.dispatchTouchEvent', {
    type,
    touchPoints: fingers.map(([x, y], id) => ({ x: place(page.x, left, x), y: place(page.y, top, y), id })),
  });
}

test('only the first finger counts', async () => {
  area('one', 100, 100);
  area('two', 300, 100);
  await touch('touchStart', [150, 150]);
  await touch('touchStart', [150, 150], [350, 150]);
  await touch('touchEnd', [150, 150]);
  await touch('touchEnd');
  expect(heard).toEqual(['mousedown one', 'mouseup one', 'click one']);
});

test('a double tap on what it closes does not go through to what lies below', async () => {
  area('below', 100, 100);
  const dialog = area('dialog', 100, 100);
  dialog.on(Event.CLICK, null, () => {
    pointer.spendDoubleTap(dialog);
    dialog.removeSelf();
  });
  // All three taps lie within both areas. The first closes the dialog, the second at the same
  // place is swallowed as the rest of a double tap, and the third, 40 units away, counts as a new
  // click.
  for (const x of [150, 150, 110]) {
    await touch('touchStart', [x, 150]);
    await touch('touchEnd');
  }
  await expect.poll(() => heard.filter(line => line.startsWith('click'))).toEqual(['click dialog', 'click below']);
});

test('a touch that the system takes away ends without a click', async () => {
  area('one', 100, 100);
  await touch('touchStart', [150, 150]);
  await touch('touchCancel');
  // The release is reported on the stage instead of the pressed node, so press and release do not
  // add up to a click.
  await expect.poll(() => heard).toEqual(['mousedown one', 'mouseup stage']);
});

test('an input shows the field of the page, and a press outside ends the typing first', async () => {
  const input = stage.addChild(Object.assign(new TextInput('ab'), { x: 100, y: 300, width: 300, height: 40, maxChars: 4 }));
  const outside = area('outside', 100, 500);
  await touch('touchStart', [200, 320]);
  await touch('touchEnd');
  await userEvent.keyboard('cdef');
  // Two characters were there and four are typed, but maxChars leaves room for just two of them.
  expect(input.text).toBe('abcd');
  input.on(Event.BLUR, null, () => heard.push(`blur ${input.text}`));
  outside.on(Event.MOUSE_DOWN, null, () => heard.push('press'));
  heard = [];
  await touch('touchStart', [150, 550]);
  await touch('touchEnd');
  // The blur must come first and already carry the typed text, so that a handler of the press
  // finds the input finished.
  expect(heard).toEqual(['blur abcd', 'press', 'mousedown outside', 'mouseup outside', 'click outside']);
  expect(document.querySelector('input')).toBeNull();

  input.focus();
  expect(document.querySelector('input')).not.toBeNull();
  input.visible = false;
  await expect.poll(() => document.querySelector('input')).toBeNull();
});

test('the Enter that ends a word of an input method in Safari sends nothing', async () => {
  const input = stage.addChild(new TextInput('你好'));
  input.on(Event.ENTER, null, () => heard.push('enter'));
  input.focus();
  // Key code 229 marks a key that the input method has handled, although its name is still Enter.
  // Going by the name alone would send the text too early.
  const ending = { key: 'Enter', code: 'Enter', keyCode: 229, bubbles: true };
  document.querySelector('input')!.dispatchEvent(new KeyboardEvent('keydown', ending));
  expect(heard).toEqual([]);
  await userEvent.keyboard('{Enter}');
  expect(heard).toEqual(['enter']);
});

test('a click gives the keys to the frame in which the game stands', async () => {
  // The frame must lose the focus first, or the last check would pass without the click.
  parent.focus();
  await expect.poll(() => document.hasFocus()).toBe(false);
  await userEvent.click(canvas);
  await expect.poll(() => document.hasFocus()).toBe(true);
});

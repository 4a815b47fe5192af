/*
 * Drives a panel on the shared stage with a simulated pointer and single clock steps, so a scroll
 * moves on only when a test steps. Each test builds its own panel, swipes, and then steps until
 * the content rests, reading places from the content and values from the bar. Content stands at
 * minus the bar's value, and further off only while it is pulled beyond an end.
 */
import { afterEach, expect, test } from 'vitest';
import { clock, Event, pointer, ScrollPanel, Sprite, stage, step, Tween } from '..';

afterEach(() => {
  pointer.cancel();
  stage.removeChildren();
});

/**
 * The empty skin gives the panel a bar that is never seen; with null there would be none to
 * scroll. By default the range is 1000 - 400 = 600.
 */
function makePanel(height = 1000): ScrollPanel {
  const panel = stage.addChild(new ScrollPanel());
  Object.assign(panel, { width: 300, height: 400, vScrollBarSkin: '' });
  Object.assign(panel.addChild(new Sprite()), { width: 300, height });
  return panel;
}

/** The content's place after each step until it rests. */
function rest(panel: ScrollPanel): number[] {
  // The starting place counts too, so a set of one place means that nothing moved.
  const places = [panel.content.y];
  for (let still = 0; still < 3; ) {
    step();
    still = panel.content.y === places.at(-1) ? still + 1 : 0;
    places.push(panel.content.y);
  }
  return places;
}

/** Moves the finger by so much a step. */
function swipe(by: number, steps: number, hold = 0): void {
  pointer.down(100, 200);
  for (let i = 1; i <= steps; i++) {
    pointer.move(100, 200 + by * i);
    step();
  }
  // More than five steps with a still finger fill the whole trail with one place, which makes the
  // speed at release 0.
  for (let i = 0; i < hold; i++) step();
  pointer.up(100, 200 + by * steps);
}

test('the range follows the content in the next line; the value is clamped', () => {
  const panel = makePanel();
  const bar = panel.vScrollBar!;
  const heard: string[] = [];
  bar.on(Event.CHANGE, null, (value: number) => void heard.push(`${value} at ${panel.content.y}`));
  expect(bar.max).toBe(600);
  panel.scrollTo(0, 900);
  bar.value = 600;
  // Heard once, as setting 600 again changes nothing. The content has moved before the handler
  // runs.
  expect(heard).toEqual(['600 at -600']);
  panel.children[0].height = 700;
  // Reading the value clamps it at once; the content and the event follow with the next step.
  expect([bar.max, bar.value]).toEqual([300, 300]);
  step();
  expect(heard).toEqual(['600 at -600', '300 at -300']);
  panel.contentHeight = 2000;
  expect(bar.max).toBe(1600);
  expect([panel.childCount, panel.childAt(0)!.parent]).toEqual([1, panel.content]);
});

test('follows the finger, then runs on and comes to rest', () => {
  const panel = makePanel(20000);
  swipe(-30, 5);
  const released = panel.vScrollBar!.value;
  // Of the finger's 150 px, the first 10 do not scroll.
  expect(released).toBe(140);
  const places = rest(panel);
  const ways = places.slice(1).map((place, i) => places[i] - place);
  expect(ways[0]).toBeGreaterThan(25);
  expect(ways).toEqual(ways.toSorted((a, b) => b - a));
  expect(panel.vScrollBar!.value - released).toBeGreaterThan(500);
});

test('a finger that rests before it lifts leaves no speed; a press halts a fling without a click', () => {
  const panel = makePanel(20000);
  let clicks = 0;
  panel.children[0].on(Event.CLICK, null, () => void clicks++);
  swipe(-30, 5, 10);
  expect(new Set(rest(panel)).size).toBe(1);

  swipe(-30, 5);
  step();
  const { y } = panel.content;
  pointer.down(100, 200);
  pointer.up(100, 200);
  // The fling was still fast, so this press only halts it; the next one, on resting content,
  // clicks.
  expect(new Set(rest(panel))).toEqual(new Set([y]));
  expect(clicks).toBe(0);
  pointer.down(100, 200);
  pointer.up(100, 200);
  expect(clicks).toBe(1);
});

test('beyond its ends the content follows ever less and springs back in the time given', () => {
  const panel = makePanel();
  const bar = panel.vScrollBar!;
  Object.assign(bar, { elasticDistance: 100, elasticBackTime: 100 });
  pointer.down(100, 100);
  pointer.move(100, 210);
  const pulled = panel.content.y;
  pointer.move(100, 310);
  const further = panel.content.y - pulled;
  expect(pulled).toBeGreaterThan(30);
  // The pull gives way ever less: with a limit of 100, 100 px move the content about 35, and 200
  // px about 52.
  expect(further).toBeLessThan(pulled);
  expect(bar.value).toBe(0);
  pointer.up(100, 310);
  const start = clock.now;
  while (panel.content.y > 0) step();
  expect(clock.now - start).toBeGreaterThan(80);
  expect(clock.now - start).toBeLessThan(120);

  swipe(-50, 5);
  const places = rest(panel);
  expect(Math.min(...places)).toBeLessThan(-600);
  expect(places.at(-1)).toBe(-600);

  panel.elasticEnabled = false;
  swipe(-50, 5);
  expect(Math.min(...rest(panel))).toBe(-600);
});

test('a handler may set the value back while the player scrolls: an endless strip', () => {
  const panel = makePanel(1000);
  const bar = panel.vScrollBar!;
  let turns = 0;
  bar.on(Event.CHANGE, null, () => {
    if (bar.value < 155) return;
    bar.value -= 155;
    turns++;
  });
  swipe(-60, 10);
  rest(panel);
  // The finger's 600 px make three turns of 155 at most, so the others come from the fling, which
  // goes on from the value set back.
  expect(turns).toBeGreaterThan(5);
  expect(bar.value).toBeLessThan(155);
});

test('what ends or forbids scrolling', () => {
  const panel = makePanel();
  const bar = panel.vScrollBar!;
  swipe(-30, 5);
  bar.stopScroll();
  expect(new Set(rest(panel)).size).toBe(1);

  panel.scrollTo();
  Tween.to(bar, { value: 600 }, 1000);
  step();
  pointer.down(100, 200);
  expect(new Set(rest(panel)).size).toBe(1);
  pointer.up(100, 200);

  panel.scrollTo();
  bar.touchScrollEnable = false;
  swipe(-30, 5);
  pointer.wheel(100, 200, 0, 100);
  rest(panel);
  expect(bar.value).toBe(0);
  bar.touchScrollEnable = true;
  // No step lies between the two turns, so the second adds to the goal of the first: 100, then
  // 200.
  pointer.wheel(100, 200, 0, 100);
  pointer.wheel(100, 200, 0, 100);
  rest(panel);
  expect(bar.value).toBe(200);
});

test('both ways at once', () => {
  const panel = makePanel();
  panel.hScrollBarSkin = '';
  panel.contentWidth = 900;
  pointer.down(200, 200);
  pointer.move(140, 120);
  pointer.up(140, 120);
  // The finger goes 60 and 80 px, 100 along the slant. Less the first 10, nine tenths remain for
  // each side: 54 and 72.
  expect([panel.hScrollBar!.value, panel.vScrollBar!.value].map(Math.round)).toEqual([54, 72]);
});

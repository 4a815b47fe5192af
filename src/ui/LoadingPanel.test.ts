/*
 * Checks the one shared loading cover: its progress, its size on different phones, its choice of
 * picture and the way it goes. State carries over from test to test, and the caller's picture
 * serves just once, so no test before the third may close the cover with one. pass moves time on,
 * settle lets loads come in.
 */
import { expect, test, vi } from 'vitest';
import { pass, resize, settle, texts } from '../../test/harness';
import { loader, stage } from '../engine';
import { LoadingPanel } from '.';

const screen = LoadingPanel.instance;

test('the progress is told in whole per cent, and stands still while it is not shown', () => {
  screen.open('读取');
  screen.progValue = 0.999;
  // 0.999 makes 99.9, which is cut to 99: 100% appears only at a full 1.
  expect(texts(screen)).toEqual(['读取', '99%']);
  screen.open('', '', false);
  screen.progValue = 0.5;
  expect([texts(screen), screen.progValue, screen.getAdRes().visible]).toEqual([[], 0, false]);
  // The line-up editor switches it on by itself.
  screen.isShowProgText = true;
  screen.progValue = 1;
  expect([screen.getAdRes().visible, screen.getAdRes().width]).toEqual([true, 720]);
});

test('the picture covers the canvas of every phone, and the bar ends with the content', () => {
  screen.open();
  for (const [width, height] of [
    [720, 1280],
    [360, 780],
    [360, 840],
  ]) {
    resize(width, height);
    const ground = screen.childAt(0)!.boundsIn(stage);
    expect(ground.y).toBeLessThanOrEqual(-stage.y);
    expect(ground.bottom).toBeGreaterThanOrEqual(stage.height - stage.y);
  }
  resize(720, 1280);
});

test('a picture of the caller serves once, then the host has its own again', () => {
  const shown = () => screen.children.filter(child => child.visible && 'skin' in child && child.height > 1000).at(-1);
  const skin = () => (shown() as { skin?: string }).skin;
  screen.open('', 'res/image/com/login/one.jpg');
  expect(skin()).toBe('res/image/com/login/one.jpg');
  screen.close();
  // The close before has destroyed the caller's picture, so this path goes unused.
  screen.open('', 'res/image/com/login/two.jpg');
  expect(skin()).toBe('assets/image/login1.jpg');
});

test('the cover goes when what lies below it is there, and what waits for that comes then', async () => {
  screen.open();
  await settle();
  const next = vi.fn();
  screen.closeWhenLoaded(next);
  // A running load holds the quiet frames at 0; afterwards four frames and the 250 ms fade fit
  // into the second 500.
  loader.load('res/image/com/loading/load.jpg');
  pass(500);
  expect([screen.inStage(), next.mock.calls.length]).toEqual([true, 0]);
  await settle();
  pass(500);
  expect([screen.inStage(), next.mock.calls.length]).toEqual([false, 1]);
});

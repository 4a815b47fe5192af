/*
 * Drives animations by hand: each call of `step` runs one step of the logic, so pictures and
 * events can be checked after a counted number of steps, with no display and no waiting.
 */
import { expect, test } from 'vitest';
import { Event } from './event';
import { FrameAnimation } from './frameAnimation';
import { step } from './frameLoop';
import { loader } from './loader';
import { stage } from './stage';

const steps = (count: number) => {
  for (let i = 0; i < count; i++) step();
};

test('pictures take turns on the stage; a loop tells each turn, a single play its end', () => {
  const node = stage.addChild(new FrameAnimation());
  const heard: string[] = [];
  for (const type of [Event.ROUND, Event.ENDED]) node.on(type, null, () => heard.push(type));
  node.interval = 50;
  node.frames = ['a.png', 'b.png'];
  node.play();
  // A turn lasts 2 × 50 = 100 ms. Four steps end in its second half; thirteen in all pass 200 ms
  // but not 300, hence two rounds.
  steps(4);
  expect(node.image.skin).toBe('b.png');
  steps(9);
  expect(heard).toEqual([Event.ROUND, Event.ROUND]);
  // Off the stage `move` clears the frame call, so no more turns are told although `playing` stays
  // true.
  node.removeSelf();
  steps(20);
  expect(heard).toHaveLength(2);

  stage.addChild(node).play(false);
  steps(20);
  expect([heard.slice(2), node.playing, node.image.skin]).toEqual([[Event.ENDED], false, 'b.png']);
  node.destroy();
});

test('an .ani file that is there shows at once, and of two addresses the last wins', () => {
  for (const name of ['one', 'two']) loader.put(`${name}.ani`, { interval: 80, frames: [`${name}.png`], files: [] });
  const node = new FrameAnimation('one.ani');
  expect(node.image.skin).toBe('one.png');
  // Should an answer for this address come later, `take` drops it, because `url` has changed by
  // then.
  node.url = 'missing.ani';
  node.url = 'two.ani';
  expect(node.image.skin).toBe('two.png');
  node.url = '';
  expect(node.image.skin).toBe('');
});

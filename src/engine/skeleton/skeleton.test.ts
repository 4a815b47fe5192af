/*
 * Plays skeleton animations step by step and compares the events they raise, in order, with an
 * exact list. A small skeleton file is built in memory and handed out by a fake fetch port, so
 * loading takes its usual asynchronous way through the template. A typical test waits for the
 * file, starts a play, runs a fixed number of steps and reads the list. Stage, clock and ports are
 * shared between tests, so stage and ports are set up anew before each.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '../clock';
import { Event } from '../event';
import { step } from '../frameLoop';
import { setPorts } from '../ports';
import { Sprite } from '../sprite';
import { stage } from '../stage';
import { type AnimationSetup, writeSkeleton } from './file';
import { Skeleton } from './skeleton';
import { SkeletonTemplate } from './template';

/**
 * Durations and event times count sixtieths of a second: 12 comes out as 200 ms.
 */
const still = (name: string, duration: number, events: AnimationSetup['events'] = []) => ({
  names: [name],
  duration,
  events,
  tracks: [],
});

const files: Record<string, Uint8Array> = {
  'hero.sk': writeSkeleton({
    blend: 0,
    bones: [
      { name: 'root', parent: -1, rest: [0, 10, 0, 2, 2] },
      { name: 'bone_fly', parent: 0, rest: [0, 0, 0, 1, 1] },
    ],
    slots: [],
    animations: [
      still('stand', 6, [['breath', 0]]),
      still('attack', 12, [
        ['Hit', 4],
        ['Hit2', 8],
      ]),
      { ...still('skill', 60), tracks: [{ of: 1, channel: 'y', times: [0, 30, 60], values: [0, -100, 0] }] },
    ],
  }),
};

beforeEach(() => {
  // A skeleton left over from the test before leaves the stage here, which also ends its advancing
  // from step to step.
  stage.removeChildren();
  setPorts({
    // The slice has a buffer of exactly its own length, while the buffer behind a Uint8Array may
    // be larger than the view.
    fetch: address =>
      files[address] ? Promise.resolve(files[address].slice().buffer as ArrayBuffer) : Promise.reject(new Error('missing')),
    picture: async () => ({ width: 4, height: 4 }),
  });
});

const arrive = () => new Promise(done => setTimeout(done));

async function ready(): Promise<{ skeleton: Skeleton; heard: string[] }> {
  const template = new SkeletonTemplate().load('hero.sk');
  await arrive();
  const skeleton = stage.addChild(new Skeleton(template));
  return { skeleton, heard: listen(skeleton) };
}

function listen(skeleton: Skeleton): string[] {
  const heard: string[] = [];
  for (const type of [Event.PLAYED, Event.LABEL, Event.ROUND, Event.ENDED, Event.STOPPED])
    skeleton.on(type, heard, (data?: string) => heard.push(data === undefined ? type : `${type} ${data}`));
  return heard;
}

/**
 * A step is worth about 16.7 ms, so the 200 ms of `attack` take some 12 steps.
 */
function steps(count: number): void {
  for (let i = 0; i < count; i++) step();
}

test('a play tells its start, its events in time and its end, and holds there', async () => {
  const { skeleton, heard } = await ready();
  skeleton.play('attack', false);
  steps(5);
  expect(heard).toEqual(['played attack', 'label Hit']);
  steps(20);
  expect(heard.slice(2)).toEqual(['label Hit2', 'ended', 'stopped']);
  // The time is capped at the duration, so the last picture stays.
  expect(skeleton.shown).toMatchObject({ time: 200, over: true });
  skeleton.stop();
  expect(heard).toHaveLength(5);
});

test('a loop tells its turns and never ends; stop does not count as an end', async () => {
  const { skeleton, heard } = await ready();
  skeleton.play('stand', true);
  // About 217 ms, which pass the end of the 100 ms loop twice; `breath` lies at 0 and is therefore
  // told again after each round.
  steps(13);
  expect(heard).toEqual(['played stand', 'label breath', 'round', 'label breath', 'round', 'label breath']);
  skeleton.stop();
  steps(10);
  expect(heard.slice(6)).toEqual(['stopped']);

  skeleton.once(Event.LABEL, null, () => skeleton.stop());
  skeleton.playbackRate = 60; // all of it in one step
  skeleton.play('attack', false);
  // The first step covers 1000 ms, past both events and the end. Stopping inside the handler of
  // `Hit` makes `raise` answer false, so neither `Hit2` nor the end follows.
  steps(3);
  expect(heard.slice(7)).toEqual(['played attack', 'label Hit', 'stopped']);
});

test('a play that is replaced raises nothing more, in its own handler neither', async () => {
  const { skeleton, heard } = await ready();
  skeleton.play('attack', false);
  // `end` looks again after `ENDED` whether its play is still the current one; here it is not, so
  // `STOPPED` is left out.
  skeleton.once(Event.ENDED, null, () => skeleton.play('stand', false));
  skeleton.play('attack', false);
  steps(13);
  expect(heard).toEqual(['played attack', 'played attack', 'label Hit', 'label Hit2', 'ended', 'played stand']);
});

test('the rate changes a running play and holds for later ones; pausing holds the picture, playing ends the pause', async () => {
  const { skeleton, heard } = await ready();
  skeleton.play('attack', false);
  steps(3);
  skeleton.playbackRate = 2;
  steps(3);
  // Three steps of 16.7 ms and three of twice that: 50 + 100.
  expect(skeleton.shown!.time).toBeCloseTo(150);
  skeleton.pause();
  steps(20);
  expect(skeleton.shown!.time).toBeCloseTo(150);
  skeleton.play('attack', false);
  steps(6);
  expect(heard.at(-1)).toBe('stopped');
});

test('what is asked for before the file is there plays when it has arrived, the last of it only', async () => {
  const skeleton = stage.addChild(new Skeleton(new SkeletonTemplate().load('hero.sk')));
  const heard = listen(skeleton);
  skeleton.play('stand');
  // Only the latest play is kept while the template is awaited, and `LOADED` begins that one.
  skeleton.play('attack', false);
  steps(30);
  expect(heard).toEqual([]);
  await arrive();
  steps(5);
  expect(heard).toEqual(['played attack', 'label Hit']);
});

test('what cannot be played ends in a later step: an unknown name, a destroyed template, a missing file', async () => {
  const { skeleton, heard } = await ready();
  // Without an animation there is no `PLAYED`, and the end waits for the next advance, so no
  // handler runs inside `play` itself.
  skeleton.play('dance', false);
  expect(heard).toEqual([]);
  steps(1);
  expect(heard).toEqual(['ended', 'stopped']);
  skeleton.template!.destroy();
  skeleton.play('attack', false);
  steps(1);
  expect(heard.slice(2)).toEqual(['ended', 'stopped']);
  // Setting a template plays the last request again, here `attack` without a loop.
  skeleton.template = new SkeletonTemplate().load('nowhere.sk');
  // The failed fetch is not reported at once: through four rounds, each moving the clock on by
  // 2000 ms, the play keeps waiting.
  for (let attempt = 0; attempt < 4; attempt++) {
    await arrive();
    expect(heard).toHaveLength(4);
    clock.advance(2000);
    step();
  }
  await arrive();
  steps(1);
  expect(heard.slice(4)).toEqual(['ended', 'stopped']);
});

test('the end may destroy the skeleton, and a destroyed one that still loads never appears', async () => {
  const { skeleton, heard } = await ready();
  skeleton.play('attack', false);
  // The list's own listener was added earlier and still misses the end: the hooked function comes
  // first, and destroying silences the node.
  skeleton.hook(Event.ENDED, null, () => skeleton.destroy());
  steps(20);
  expect(heard.at(-1)).toBe('label Hit2');
  const late = stage.addChild(new Skeleton(new SkeletonTemplate().load('hero.sk')));
  const heardLate = listen(late);
  late.play('stand');
  // Destroying drops the play and unhooks the skeleton from its template, so the arriving file
  // finds nobody to begin.
  late.destroy();
  await arrive();
  steps(5);
  expect(heardLate).toEqual([]);
});

test('hidden it plays on, off the stage it waits', async () => {
  const { skeleton, heard } = await ready();
  const holder = stage.addChild(new Sprite());
  holder.addChild(skeleton);
  skeleton.play('attack', false);
  holder.visible = false;
  steps(5);
  expect(heard.at(-1)).toBe('label Hit');
  // Leaving the stage with an ancestor stops the advance at about 83 ms; back on it, ten steps are
  // enough for the rest.
  holder.removeSelf();
  steps(30);
  expect(heard.at(-1)).toBe('label Hit');
  stage.addChild(holder);
  steps(10);
  expect(heard.at(-1)).toBe('stopped');
});

test('a template tells lengths, events and the way of a bone, with the scale of what carries it', async () => {
  const { skeleton } = await ready();
  const template = skeleton.template!;
  expect(template.animations.map(({ name, duration, events }) => [name, Math.round(duration), events.length])).toEqual([
    ['stand', 100, 1],
    ['attack', 200, 2],
    ['skill', 1000, 0],
  ]);
  const way = template.boneTransforms('skill', 'bone_fly');
  expect(way).toHaveLength(template.frameRate);
  expect(way[0]).toMatchObject({ a: 2, d: 2, tx: 10, ty: 0 });
  // Frame 15 stands at 500 ms, where the track has y at -100; the root's scale of 2 doubles it.
  expect(way[15].ty).toBeCloseTo(-200);
  expect(template.boneTransforms('skill', 'bone_none')).toEqual([]);
});

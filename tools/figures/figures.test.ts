/*
 * Builds skeletons from their puppets, reads them back with the engine's own Rig and Pose, and
 * checks what the game relies on: names of animations and events, bones, and positions over time.
 * The files in res/ and their cache are not involved, as rigOf() calls buildSkeleton() directly.
 * To find a position, a pose takes an animation at a time, is settled, and is then asked for a
 * bone.
 */
import { expect, test } from 'vitest';
import { puppetFor } from '../../art/figure';
import { Action } from '../../src/core/Action';
import { Pose } from '../../src/engine/skeleton/pose';
import { Rig } from '../../src/engine/skeleton/rig';
import { buildSkeleton } from './skeleton';

async function rigOf(path: string): Promise<{ rig: Rig; picture: Buffer }> {
  const { skeleton, picture } = await buildSkeleton(puppetFor(`res/spine/${path}.sk`));
  // The bytes are copied first, because a Buffer can be a view into a larger shared block, and its
  // .buffer would then hold foreign bytes as well.
  return { rig: new Rig(Uint8Array.from(skeleton).buffer), picture };
}

const attacks = [Action.ATTACT1, Action.SKILL1, Action.SKILL2, Action.SKILL3] as const;
// The names of events are capitalised.
const movements = Object.values(Action).filter(name => /^[a-z]/.test(name));

test.each([
  ['a general', 'hero/205012'],
  ['a rider', 'hero/390003'],
  ['an animal', 'hero/90001'],
])('%s has every movement, strikes when the battle asks for it, and throws its enemy up and back down', async (_who, path) => {
  const { rig } = await rigOf(path);
  const animation = (name: string) => rig.animations.find(each => each.name === name)!;
  expect(rig.animations.map(each => each.name)).toEqual(expect.arrayContaining(movements));
  // The first event of each attack has to be Hit, Hit2 or Hit3; another event before it fails the
  // test.
  for (const name of attacks) expect(animation(name).events[0].name).toMatch(/^Hit[23]?$/);
  expect(rig.slots.some(slot => rig.bones[slot.bone] === 'bone_Shadow')).toBe(true);

  const { events } = animation(Action.SKILL2);
  const timeOf = (name: string) => events.find(event => event.name === name)!.time;
  const pose = new Pose();
  const height = (time: number) =>
    pose.take(rig, animation(Action.SKILL2), time).settle(rig).bone(rig.bones.indexOf('bone_fly')).ty;
  const up = timeOf(Action.FLY_START);
  const down = timeOf(Action.FLY_OVER);
  expect(height(up)).toBeCloseTo(0);
  // The y axis points down, so a negative height is above the ground: halfway through the flight
  // the enemy must be more than 100 units up.
  expect(height((up + down) / 2)).toBeLessThan(-100);
  expect(height(down)).toBeCloseTo(0);
});

test('feet stand on the ground while the body moves, and a loop ends as it began', async () => {
  const { rig } = await rigOf('hero/204012');
  const pose = new Pose();
  const idle = rig.animations.find(each => each.name === Action.STAND)!;
  // The same pose is used for each time, so the positions are copied out as plain numbers before
  // the next call changes it.
  const at = (time: number) => {
    pose.take(rig, idle, time).settle(rig);
    return rig.bones.map((_bone, i) => [pose.bone(i).tx, pose.bone(i).ty]);
  };
  const foot = rig.bones.indexOf('footN');
  const head = rig.bones.indexOf('head');
  const first = at(0);
  const middle = at(idle.duration / 3);
  const last = at(idle.duration);
  // The foot must match exactly, while the head must have moved; otherwise an animation that
  // stands still would pass.
  expect(middle[foot]).toEqual(first[foot]);
  expect(middle[head]).not.toEqual(first[head]);
  // Start and end are compared by distance, with some room, since bakeMotion() thins the keys
  // within a tolerance and small errors add up along a chain of bones.
  last.forEach(([x, y], i) => expect(Math.hypot(x - first[i][0], y - first[i][1]), rig.bones[i]).toBeLessThan(1.5));
});

test('the same id is always the same figure, another one differs', async () => {
  // All three are built at the same time, so state that leaked from one build into another could
  // show up here as well.
  const [one, again, other] = await Promise.all(['101001', '101001', '101002'].map(id => rigOf(`hero/${id}`)));
  expect(again.picture.equals(one.picture)).toBe(true);
  expect(other.picture.equals(one.picture)).toBe(false);
});

// The names are of very different kinds, one of them made up: each must still give a rig with the
// default animation.
test.each(['10030', 'ui/10440', 'skill/nobodyKnowsThis', 'cn/Lose', 'panel/605011', 'grid/xingxing'])(
  '%s can be played',
  async path => {
    const { rig } = await rigOf(path);
    expect(rig.animations.map(each => each.name)).toContain(Action.DEFAULT);
  },
);

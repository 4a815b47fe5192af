/*
 * Drives three bodies on the shared stage with whole engine steps and records the touches that
 * their nodes hear.
 */
import { expect, test } from 'vitest';
import { Body } from './body';
import { Event } from './event';
import { step } from './frameLoop';
import { Sprite } from './sprite';
import { stage } from './stage';

function box(name: string, x: number, props: Partial<Body>): Sprite {
  const node = stage.addChild(new Sprite());
  Object.assign(node, { name, x, width: 10, height: 10 });
  node.addComponent(Body, { kind: name, ...props });
  return node;
}

test('boxes tell once when they begin to touch, and those that a listener took away touch nothing more', () => {
  const touches: string[] = [];
  const wall = box('wall', 50, {});
  // Its shadow is no part of it.
  Object.assign(wall.addChild(new Sprite()), { x: -30, width: 40, height: 10 });
  // At 40 its right edge only meets the wall's 50, which is no overlap; the fifth step puts it at
  // 45, over wall and foe at once.
  const shot = box('shot', 20, { velocityX: 5, meets: 'wall,foe' });
  const foe = box('foe', 52, {});
  shot.on(Event.TOUCH, null, (other: Sprite) => {
    touches.push(other.name);
    shot.removeSelf();
  });
  wall.on(Event.TOUCH, null, (other: Sprite) => touches.push(`wall by ${other.name}`));
  for (let i = 0; i < 10; i++) step();
  expect(touches).toEqual(['wall', 'wall by shot']);
  // Leaving the stage cleared its touches, so the wall counts as new at 53.
  stage.addChild(shot).x = 48;
  step();
  expect(touches).toHaveLength(4);
  for (const node of [wall, shot, foe]) node.destroy();
});

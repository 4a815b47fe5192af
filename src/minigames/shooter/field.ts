import type { Sprite } from '../../engine';
import type { PlaneHeroItem } from './PlaneHeroItem';

/** Px that everything comes nearer in a step. */
export const SPEED = 4;

/** What those in the field know of the play. */
export const field = {
  /** The guide waits for a tap. */
  isPause: false,
  hero: null as PlaneHeroItem | null,
  enemyNode: null as Sprite | null,
  bulletNode: null as Sprite | null,
};

/** Boxes that only touch do overlap. */
export function colliderDis(a: Sprite, b: Sprite): boolean {
  return a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;
}

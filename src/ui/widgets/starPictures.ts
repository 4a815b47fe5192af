import { Picture, pool, type Sprite } from '../../engine';

const SIGN = 'Image';

/** Stars come and go by the hundred. Whoever had the picture last may have left it in any state. */
export function addStar(parent: Sprite, skin: string, x: number, y: number): Picture {
  const star = pool.take(SIGN, () => new Picture());
  Object.assign(star, { skin, x, y, width: undefined, height: undefined, scaleX: 1, scaleY: 1, alpha: 1, visible: true });
  return parent.addChild(star);
}

export function removeStars(stars: Picture[]): void {
  for (const star of stars.splice(0)) pool.give(SIGN, star);
}

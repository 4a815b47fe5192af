import { Picture, pool, type Sprite } from '../../engine';

const SIGN = 'Image';

/** Stars come and go by the hundred. Whoever had the picture last may have left it in any state. */
export function addStar(parent: Sprite, skin: string, x: number, y: number): Picture {
  const star = pool.take(SIGN, () => new Picture());
  star.skin = skin;
  star.x = x;
  star.y = y;
  star.width = undefined;
  star.height = undefined;
  star.scaleX = 1;
  star.scaleY = 1;
  star.alpha = 1;
  star.visible = true;
  return parent.addChild(star);
}

export function removeStars(stars: Picture[]): void {
  for (const star of stars.splice(0)) pool.give(SIGN, star);
}

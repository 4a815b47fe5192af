import { type Sprite, Tween } from '../../engine';

/** Lets the box of a dialog, which stands in the middle, come in from above. */
export function slideDown(box: Sprite): void {
  box.centerY = -200;
  Tween.to(box, { centerY: 0 }, 150);
}

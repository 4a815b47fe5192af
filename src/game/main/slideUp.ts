import { type Sprite, Tween } from '../../engine';

/** Brings a bar that stands at the foot of the stage in from below. */
export function slideUp(bar: Sprite): void {
  bar.bottom = -2 * bar.height;
  Tween.to(bar, { bottom: 0 }, 150);
}

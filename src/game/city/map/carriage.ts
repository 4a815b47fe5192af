import { type Sprite, stage, Tween } from '../../../engine';
import { figure } from './figure';

/** Drives from below to a place on the map and vanishes there. */
export function driveCarriage(road: Sprite, x: number, y: number, arrived: () => void): void {
  const carriage = figure(road, 'mount/mache', x, stage.height - 100);
  const blink = (alphas: readonly number[]): void => {
    const [alpha, ...rest] = alphas;
    if (alpha !== undefined) Tween.to(carriage, { alpha }, 200, null, () => blink(rest), 100);
    else {
      carriage.destroy();
      arrived();
    }
  };
  Tween.to(carriage, { y }, 500, null, () => blink([0, 1, 0]));
}

import type { Label } from '../../engine';
import { WIDTH } from './GridType';
import { INK } from './inks';

/** Keeps a text across the cell apart from stars and marks below it. */
export function addBand(label: Label): void {
  if (!label.hasDrawing) label.drawing.rect(4, 0, WIDTH - 8, 23, `${INK}e0`, null, 0, 5);
}

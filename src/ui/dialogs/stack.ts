import type { Sprite } from '../../engine';

/** Between the last part of a dialog and its lower edge, as in the scenes. */
const BELOW = 40;

/** Sets the visible parts of a dialog one below the other, and makes it as high as they are. */
export function stack(dialog: Sprite, parts: readonly Sprite[], gap: number): void {
  let { y } = parts[0];
  for (const part of parts) {
    if (!part.visible) continue;
    part.y = y;
    y += part.height + gap;
  }
  dialog.height = y - gap + BELOW;
}

import type { Sprite } from '../../engine';

/**
 * Sets the visible parts of a dialog one below the other, and makes it as high as they are. `below` is left between the last
 * one and the lower edge; a text needs more than the usual, to keep clear of the corners.
 */
export function stack(dialog: Sprite, parts: readonly Sprite[], gap: number, below = 40): void {
  let { y } = parts[0];
  for (const part of parts) {
    if (!part.visible) continue;
    part.y = y;
    y += part.height + gap;
  }
  dialog.height = y - gap + below;
}

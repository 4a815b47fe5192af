import type { PageSize } from './laidPicture';

/** Where a picture lies on its page, as far as it is drawn: clear margins are cut away. In picture px. */
export interface Placed {
  width: number;
  height: number;
  offsetX: number;
  offsetY: number;
  frame: { x: number; y: number; width: number; height: number };
}

/** A part of a picture, as a picture of its own. */
export function partOf({ offsetX, offsetY, frame }: Placed, x: number, y: number, width: number, height: number): Placed {
  return { width, height, offsetX: offsetX - x, offsetY: offsetY - y, frame };
}

/** Borders that keep their size, and whether the middle is repeated instead of stretched. */
export interface Grid {
  top: number;
  right: number;
  bottom: number;
  left: number;
  repeat: boolean;
}

/** A stretch along one side: from and to on the node, from and to on the picture. */
type Span = [from: number, to: number, start: number, end: number];

/** The fields of a picture that fills a size: place on the node, then place on the page from 0 to 1. */
export function pictureRects(picture: Placed, page: PageSize, width: number, height: number, grid: Grid | null): Float32Array {
  const { frame, offsetX, offsetY } = picture;
  const across = spans(picture.width, width, grid?.left ?? 0, grid?.right ?? 0, grid?.repeat ?? false, offsetX, frame.width);
  const down = spans(picture.height, height, grid?.top ?? 0, grid?.bottom ?? 0, grid?.repeat ?? false, offsetY, frame.height);
  const rects = new Float32Array(across.length * down.length * 8);
  let o = 0;
  for (const [top, bottom, startY, endY] of down)
    for (const [left, right, startX, endX] of across) {
      rects[o++] = left;
      rects[o++] = top;
      rects[o++] = right;
      rects[o++] = bottom;
      rects[o++] = (frame.x + startX - offsetX) / page.width;
      rects[o++] = (frame.y + startY - offsetY) / page.height;
      rects[o++] = (frame.x + endX - offsetX) / page.width;
      rects[o++] = (frame.y + endY - offsetY) / page.height;
    }
  return rects;
}

/** Too small a size cuts the end off: borders are never squeezed. */
function spans(
  natural: number,
  size: number,
  first: number,
  last: number,
  repeat: boolean,
  offset: number,
  shown: number,
): Span[] {
  const found: Span[] = [];
  const add = (from: number, to: number, start: number, end: number) => {
    const scale = (to - from) / (end - start);
    const begin = Math.max(start, offset);
    const stop = Math.min(end, offset + shown, start + (size - from) / scale);
    if (stop > begin) found.push([from + (begin - start) * scale, from + (stop - start) * scale, begin, stop]);
  };
  // At least one pixel in the middle must remain to be stretched.
  const before = Math.min(first, natural - 1);
  const after = Math.min(last, natural - before - 1);
  const middle = natural - before - after;
  const end = Math.max(before, size - after);
  // A stretched middle begins within its outermost pixels, so that the borders do not shine into it.
  const inset = end - before > middle ? 0.49 : 0;
  add(0, before, 0, before);
  if (!repeat) add(before, end, before + inset, natural - after - inset);
  else
    for (let at = before; at < end; at += middle)
      add(at, Math.min(at + middle, end), before, before + Math.min(middle, end - at));
  add(end, end + after, natural - after, natural);
  return found;
}

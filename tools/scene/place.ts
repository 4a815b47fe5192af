import type { Item } from './item';
import type { Frame } from './sizes';

/**
 * Where a node stands in the one around it, as its properties say it: plain numbers, except for what must keep its
 * place when the phone is taller or when its own text or picture changes.
 */
export function placeIn({ frame, place, props, natural, wants, closes }: Item, parent: Frame): Record<string, number> {
  const { left, right, top, bottom, setWidth, setHeight, holdX, holdY } = frame!;
  const { scaleX = 1, scaleY = 1, anchorX = 0, anchorY = 0, pivotX = 0, pivotY = 0 } = props;
  const width = right - left;
  const height = bottom.at - top.at;
  const ownSize = natural !== undefined && wants === null;
  const across: Record<string, number> = {};
  const down: Record<string, number> = {};

  if (place.centerX !== undefined || (holdX === 'center' && (closes || (ownSize && !setWidth))))
    across.centerX = (left + right - parent.left - parent.right) / 2;
  else if (ownSize && !setWidth && holdX === 'end') across.right = parent.right - right;
  else across.x = (scaleX < 0 ? right : left) - parent.left + Math.sign(scaleX) * (anchorX * width) + scaleX * pivotX;
  if (setWidth || !ownSize) across.width = width / Math.abs(scaleX);

  const grows = top.follows !== bottom.follows;
  if (grows) {
    down.top = top.at - parent.top.at;
    down.bottom = parent.bottom.at - bottom.at;
  } else {
    const fixed = parent.top.follows === parent.bottom.follows;
    const end = fixed ? ownSize && !setHeight && holdY === 'end' : top.follows === parent.bottom.follows;
    // In one that grows, only what goes along by half is held by its middle.
    const center = fixed
      ? place.centerY !== undefined || (ownSize && !setHeight && holdY === 'center')
      : top.follows !== parent.top.follows;
    if (end) down.bottom = parent.bottom.at - bottom.at;
    else if (center) down.centerY = (top.at + bottom.at - parent.top.at - parent.bottom.at) / 2;
    else down.y = (scaleY < 0 ? bottom.at : top.at) - parent.top.at + Math.sign(scaleY) * (anchorY * height) + scaleY * pivotY;
    if (setHeight || !ownSize) down.height = height / Math.abs(scaleY);
  }

  const all = Object.entries({ ...across, ...down }).map(([key, value]) => [key, Math.round(value)] as const);
  return Object.fromEntries(all.filter(([key, value]) => value !== 0 || (key !== 'x' && key !== 'y')));
}

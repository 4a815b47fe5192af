import type { Item } from './item';
import type { Frame } from './sizes';

/**
 * Where a node stands in the one around it, as its properties say it: plain numbers, except for what must keep its
 * place when the phone is taller or when its own text or picture changes.
 */
export function placeIn(item: Item, parent: Frame): Record<string, number> {
  const all = Object.entries({ ...across(item, parent), ...down(item, parent) });
  const whole = all.map(([key, value]) => [key, Math.round(value)] as const);
  return Object.fromEntries(whole.filter(([key, value]) => value !== 0 || (key !== 'x' && key !== 'y')));
}

/** Whether it is as large as its own text or picture, which may change. */
const hasOwnSize = ({ natural, wants }: Item) => natural !== undefined && wants === null;

function across(item: Item, parent: Frame): Record<string, number> {
  const { left, right, setWidth, holdX } = item.frame!;
  const { scaleX = 1, anchorX = 0, pivotX = 0 } = item.props;
  const width = right - left;
  const mayGrow = hasOwnSize(item) && !setWidth;
  const held: Record<string, number> = {};
  if (item.place.centerX !== undefined || (holdX === 'center' && (item.closes || mayGrow)))
    held.centerX = (left + right - parent.left - parent.right) / 2;
  else if (mayGrow && holdX === 'end') held.right = parent.right - right;
  else held.x = (scaleX < 0 ? right : left) - parent.left + Math.sign(scaleX) * (anchorX * width) + scaleX * pivotX;
  if (!mayGrow) held.width = width / Math.abs(scaleX);
  return held;
}

function down(item: Item, parent: Frame): Record<string, number> {
  const { top, bottom, setHeight } = item.frame!;
  const { scaleY = 1, anchorY = 0, pivotY = 0 } = item.props;
  // Only one of its edges goes along when the phone is taller.
  if (top.follows !== bottom.follows) return { top: top.at - parent.top.at, bottom: parent.bottom.at - bottom.at };
  const height = bottom.at - top.at;
  const held: Record<string, number> = {};
  const side = sideDown(item, parent);
  if (side === 'end') held.bottom = parent.bottom.at - bottom.at;
  else if (side === 'center') held.centerY = (top.at + bottom.at - parent.top.at - parent.bottom.at) / 2;
  else held.y = (scaleY < 0 ? bottom.at : top.at) - parent.top.at + Math.sign(scaleY) * (anchorY * height) + scaleY * pivotY;
  if (setHeight || !hasOwnSize(item)) held.height = height / Math.abs(scaleY);
  return held;
}

/** By which side the parent holds it. */
function sideDown(item: Item, parent: Frame): 'start' | 'center' | 'end' {
  const { top, setHeight, holdY } = item.frame!;
  if (parent.top.follows !== parent.bottom.follows) {
    if (top.follows === parent.bottom.follows) return 'end';
    // In one that grows, only what goes along by half is held by its middle.
    return top.follows === parent.top.follows ? 'start' : 'center';
  }
  const mayGrow = hasOwnSize(item) && !setHeight;
  if (mayGrow && holdY === 'end') return 'end';
  return item.place.centerY !== undefined || (mayGrow && holdY === 'center') ? 'center' : 'start';
}

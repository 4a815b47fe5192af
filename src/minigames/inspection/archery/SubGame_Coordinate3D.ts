import { type Sprite, stage } from '../../../engine';
import { FIELD_DEPTH } from './values';

/** To the right of the middle, above the ground, and away from the archers. */
export interface Place3D {
  x: number;
  y: number;
  z: number;
}

const HORIZON = -800;
/** Of the line that the monsters must not reach, above the lower edge. */
const LINE_HEIGHT = 250;
/** Heights are drawn larger than widths, as one looks down on the field. */
const RISE = 2.5;

/** Where a place of the field is seen, and how large. */
export function worldToScreen({ x, y, z }: Place3D): { x: number; y: number; scale: number } {
  const scale = Math.min(Math.max(FIELD_DEPTH / (FIELD_DEPTH + z), 0.2), 3);
  const ground = HORIZON + (stage.height - LINE_HEIGHT - HORIZON) * scale;
  return { x: stage.width / 2 + x * scale, y: ground - y * scale * RISE, scale };
}

/** Puts a node there. Gives back the scale. */
export function placeAt(node: Sprite, place: Place3D): number {
  const { x, y, scale } = worldToScreen(place);
  node.x = x;
  node.y = y;
  return scale;
}

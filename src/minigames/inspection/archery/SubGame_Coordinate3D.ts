import { type Sprite, stage } from '../../../engine';
import { FIELD_DEPTH } from './values';

/** To the right of the middle, above the ground, and away from the archers. */
export interface Place3D {
  x: number;
  y: number;
  z: number;
}

/** Heights are drawn larger than widths, as one looks down on the field. */
const RISE = 2.5;

const config = {
  /** From the eye to what is drawn at its own size. */
  viewDistance: FIELD_DEPTH,
  nearDistance: 0,
  farDistance: FIELD_DEPTH,
  horizonY: -800,
  /** The y of the line that the monsters must not reach. */
  get playerAreaY(): number {
    return stage.height - 250;
  },
  minScale: 0.2,
  maxScale: 3,
};

/** A copy, for the present screen. */
export const getConfig = () => ({ ...config });

/** Where a place of the field is seen, and how large. */
export function worldToScreen({ x, y, z }: Place3D): { x: number; y: number; scale: number } {
  const { viewDistance, nearDistance, horizonY, playerAreaY, minScale, maxScale } = config;
  const scale = Math.min(Math.max(viewDistance / (viewDistance + z - nearDistance), minScale), maxScale);
  const ground = horizonY + (playerAreaY - horizonY) * scale;
  return { x: stage.width / 2 + x * scale, y: ground - y * scale * RISE, scale };
}

/** The z at a share of the way to the far end, from 0 to 1. */
export const depthAt = (ratio: number) => config.nearDistance + ratio * (config.farDistance - config.nearDistance);

/** Where something is that was thrown from `start` so long ago, with so much speed in each direction. */
export function calculateTrajectoryPoint(start: Place3D, speed: Place3D, gravity: number, time: number): Place3D {
  return {
    x: start.x + speed.x * time,
    y: start.y + speed.y * time - (gravity * time ** 2) / 2,
    z: start.z + speed.z * time,
  };
}

/** Puts a node there. Gives back the scale. */
export function placeAt(node: Sprite, place: Place3D): number {
  const { x, y, scale } = worldToScreen(place);
  node.x = x;
  node.y = y;
  return scale;
}

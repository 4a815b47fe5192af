/*
 * Puts animated figures on the map's water and in its sky. The boats then sail to and fro without
 * end, as each finished tween starts the next.
 */
import { type Sprite, Tween } from '../../../engine';
import { figure } from './figure';

/** Where light plays on the river and the lake. */
const ripples = [
  [1268, 458],
  [1222, 686],
  [1156, 1000],
  [1120, 1420],
  [1080, 1620],
  [2840, 1130],
  [2800, 1230],
  [2720, 1420],
  [2560, 1540],
];

/** Boats, and how far they drift to and fro. */
const boats = [
  ['boat', 2640, 1330, 150],
  ['junk', 2740, 1030, 90],
  ['boat', 1120, 1480, -30],
] as const;

export function startWater(water: Sprite): void {
  for (const [x, y] of ripples) figure(water, 'build/water', x, y);
  for (const [name, x, y, way] of boats) drift(figure(water, `build/${name}`, x, y), x, way);
}

/**
 * Each call sails one leg, then passes on the end it reached and the opposite way: the junk goes
 * from 2740 to 2830 in 90 * 160 = 14400, then back with -90. The sign also mirrors the boat.
 */
function drift(boat: Sprite, x: number, way: number): void {
  boat.scaleX = Math.sign(way);
  Tween.to(boat, { x: x + way }, Math.abs(way) * 160, null, () => drift(boat, x + way, -way));
}

export function startBirds(sky: Sprite): void {
  for (const [x, y] of [
    [500, 300],
    [1900, 260],
  ])
    figure(sky, 'build/birds', x, y);
}

import { Global } from '../../core';

export interface Place {
  readonly x: number;
  readonly y: number;
}

const mirrored = ([x, y]: readonly [number, number]): [number, number] => [Global.STAGE_WIGTH - x, y];

/** Two in front, four behind them. */
const side: readonly (readonly [number, number])[] = [
  [262, 700],
  [262, 866],
  [126, 560],
  [100, 712],
  [100, 864],
  [126, 1016],
];
const pet = [256, 1034] as const;

/** Where everybody stands, by his number from 1, in a frame 1280 high: attackers, defenders, and the pet of each. */
export const rolePosDic: Readonly<Record<number, Place>> = Object.fromEntries(
  [...side, ...side.map(mirrored), pet, mirrored(pet)].map(([x, y], i) => [i + 1, { x, y }]),
);

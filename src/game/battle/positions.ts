import { Global } from '../../core';

export interface Place {
  readonly x: number;
  readonly y: number;
}

const mirrored = ([x, y]: readonly [number, number]): [number, number] => [Global.STAGE_WIGTH - x, y];

/** Two in front, four behind them. */
const side: readonly (readonly [number, number])[] = [
  [262, 612],
  [262, 778],
  [118, 470],
  [88, 620],
  [88, 770],
  [118, 920],
];
const pet = [128, 1066] as const;

/** Where everybody stands, by his number from 1, in a frame 1280 high: attackers, defenders, and the pet of each. */
export const rolePosDic: Readonly<Record<number, Place>> = Object.fromEntries(
  [...side, ...side.map(mirrored), pet, mirrored(pet)].map(([x, y], i) => [i + 1, { x, y }]),
);

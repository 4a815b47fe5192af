import { Global } from '../../core';

export interface Place {
  readonly x: number;
  readonly y: number;
}

const mirrored = ([x, y]: readonly [number, number]): [number, number] => [Global.STAGE_WIGTH - x, y];

/** Two in front, four in a bow behind them, so that nobody hides another's face. */
const side: readonly (readonly [number, number])[] = [
  [262, 676],
  [262, 882],
  [150, 482],
  [84, 672],
  [84, 878],
  [150, 1064],
];
const pet = [276, 1084] as const;

/** Where everybody stands, by his number from 1, in a frame 1280 high: attackers, defenders, and the pet of each. */
export const rolePosDic: Readonly<Record<number, Place>> = Object.fromEntries(
  [...side, ...side.map(mirrored), pet, mirrored(pet)].map(([x, y], i) => [i + 1, { x, y }]),
);

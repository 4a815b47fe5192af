import { clock } from '../../engine';
import * as Utils from '../utils';
import * as anchors from './anchors';

/** After a stall, time goes on from here. */
const longestStep = 160;

interface XY {
  readonly x: number;
  readonly y: number;
}

/** `Utils`, and what moving units need besides. Directions are numbered clockwise from 0, which is to the right, to 7. */
export const TFUtils = {
  ...Utils,
  ...anchors,

  /** Directions that count as the same way. */
  FORWARDS: [
    [7, 0, 1],
    [1, 2, 3],
    [3, 4, 5],
    [5, 6, 7],
  ],

  /** Since the last step, in ms. */
  get delta(): number {
    return Math.min(clock.delta, longestStep);
  },

  /** The same in seconds. */
  get deltaTime(): number {
    return TFUtils.delta * 0.001;
  },

  /** Figures are drawn looking to the right. */
  getScaleX(toward: number): 1 | -1 {
    return toward >= 3 && toward <= 6 ? -1 : 1;
  },

  getToward(from: XY, to: XY, directions?: number): number {
    if (directions === 1) return to.x >= from.x ? 0 : 4;
    const turn = Math.atan2(to.y - from.y, to.x - from.x) / (Math.PI / 4);
    return (Math.round(turn) + 8) % 8;
  },

  checkForward(one: number, other: number): boolean {
    return TFUtils.FORWARDS.some(group => group.includes(one) && group.includes(other));
  },

  /** A chance in ten thousand. */
  checkRandom(chance: number): boolean {
    return Utils.random(0, 10000) < chance;
  },

  /** Whole up to `a`, or between both; with `decimals` rounded to these; without bounds anything below 1. */
  getRandom(...bounds: [] | [a: number] | [a: number, b: number] | [a: number, b: number, decimals: number]): number {
    const [a = 0, b = 0, decimals] = bounds;
    const low = Math.min(a, b);
    const high = Math.max(a, b);
    if (bounds.length === 0) return Math.random();
    if (decimals === undefined) return Utils.random(low, high);
    return TFUtils.toNumberFixed(low + Math.random() * (high - low), decimals);
  },

  getDistance(x1: number, y1: number, x2: number, y2: number): number {
    return Utils.getLength(x1, y1, x2, y2);
  },

  toNumberFixed(value: unknown, digits = 2): number {
    const unit = 10 ** digits;
    return Math.round(Number(value) * unit) / unit || 0;
  },

  /** Whole parts; the last one takes the rest. */
  avgSplitNum(value: number, parts: number): number[] {
    const part = Math.floor(value / parts);
    return Array.from({ length: parts }, (_, i) => (i < parts - 1 ? part : value - part * (parts - 1)));
  },

  /** The gaps in a list of whole numbers, up to its length. Sorts the list. */
  findMissNums(list: number[]): number[] {
    list.sort((a, b) => a - b);
    const missing: number[] = [];
    for (let i = 0; i < list.length; i++) {
      const next = i + 1 < list.length ? list[i + 1] : list.length + 1;
      for (let number = list[i] + 1; number < next; number++) missing.push(number);
    }
    return missing;
  },

  /** Does not keep the order. */
  splice<T>(list: T[], item: T): void {
    const index = list.indexOf(item);
    if (index < 0) return;
    const last = list.pop()!;
    if (index < list.length) list[index] = last;
  },

  /** A deep copy of plain data. */
  clone<T>(value: T): T {
    if (Array.isArray(value)) return value.map(TFUtils.clone) as T;
    if (value === null || typeof value !== 'object') return value;
    return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, TFUtils.clone(field)])) as T;
  },

  checkPType(kind: unknown, byDefault: number): number {
    return typeof kind === 'number' ? kind : byDefault;
  },
};

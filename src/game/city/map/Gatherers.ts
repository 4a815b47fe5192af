import { Utils } from '../../../core';
import { type Skeleton, type Sprite, timer } from '../../../engine';
import { figure } from './figure';

type Row = readonly [place: number, x: number, y: number, name: string, action: string, side: 1 | -1];

const rows: readonly Row[] = [
  [24, 120, 60, 'yangzhengmian', 'caiji', 1],
  [24, 0, 60, 'yangbeimian-a', 'caiji1', 1],
  [25, 30, 80, 'yangbeimian-a', 'caiji1', 1],
  [25, 210, 80, 'xiong', 'caiji', 1],
  [26, 0, 90, 'laoshubei', 'caji', 1],
  [26, 100, 90, 'yangbeimian-a', 'caiji1', -1],
  [27, 20, 90, 'laoshuzhengmian', 'caiji', -1],
  [27, 170, 90, 'xiong', 'caiji', 1],
  [28, 20, 80, 'laoshubei', 'caji', 1],
  [28, 250, 80, 'xiong', 'caiji', 1],
];

/** Those who work at the places to gather while gathering is on. */
export class Gatherers {
  /** The state for which they were last called or sent home. */
  private isPlayAuto = 0;
  private readonly figures: Skeleton[] = [];

  constructor(private readonly ground: (place: number) => Sprite) {}

  update(isStart: number): void {
    if (isStart === this.isPlayAuto) return;
    this.isPlayAuto = isStart;
    timer.clearAll(this);
    for (const figure of this.figures.splice(0)) figure.destroy();
    // They do not all come, or strike, at once.
    if (isStart !== 0) for (const row of rows) timer.after(300 * Utils.random(0, 5), this, this.come, [...row]);
  }

  private come(...[place, x, y, name, action, side]: Row): void {
    const worker = figure(this.ground(place), `build/${name}`, x, y, { action });
    worker.scaleX = side;
    this.figures.push(worker);
  }
}

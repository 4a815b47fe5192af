import { Utils } from '../../core';
import { CENTRE, RINGS } from './target';

/** How far each half degree of wind carries an arrow, and the sway of the target in wind, in px of the close-up. */
const DRIFT = 23;

export const Wind = { CALM: 0, EAST: 1, WEST: 2 } as const;

/** The best series since the client has started; the time in seconds. */
export const best = { score: 0, time: 0 };

/** Ten arrows, and what awaits the next of them. Times are in tenths of a second. */
export class Series {
  score = 0;
  use = 0;
  have = 10;
  useTime = 0;
  isFeng: number = Wind.CALM;
  /** Tenfold. */
  fengLv = 0;
  isMove = 0;

  /** Remembers it if it is the best so far. */
  end(): void {
    const time = Math.round(this.useTime / 10);
    if (this.score < best.score || (this.score === best.score && time >= best.time)) return;
    best.score = this.score;
    best.time = time;
  }

  /** For a further series; the wind goes on. */
  begin(): void {
    this.score = 0;
    this.useTime = 0;
    this.use = 0;
  }

  drawConditions(): void {
    if (Math.random() > 0.2) {
      this.isFeng = Math.random() < 0.5 ? Wind.EAST : Wind.WEST;
      this.fengLv = 5 * Utils.random(1, 6);
    } else this.isFeng = Wind.CALM;
    this.isMove = Math.random() > 0.5 ? 1 : 0;
  }

  /** What the wind adds to the place of a hit, to the right. The target moved to the right or to the left meanwhile. */
  drift(bazi_direction: boolean): number {
    if (this.isFeng === Wind.CALM) return 0;
    const wind = (DRIFT * this.fengLv) / 5;
    const sway = this.isMove ? DRIFT : 0;
    return (this.isFeng === Wind.EAST ? -wind : wind) + (bazi_direction ? -sway : sway);
  }
}

/** The ring at a place of the close-up; 0 beside the target. */
export function ringAt(x: number, y: number): number {
  const distance = Math.hypot(x - CENTRE.x, y - CENTRE.y);
  const ring = RINGS.findIndex(radius => distance < radius);
  return ring < 0 ? 0 : 10 - ring;
}

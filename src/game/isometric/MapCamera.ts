import { Global } from '../../core';
import { clock, Point } from '../../engine';
import type { Grid } from './Grid';

/** The view may pass the right edge of the map by this many px. */
const OVERHANG = 80;

interface Pan {
  from: Point;
  to: Point;
  begun: number;
  duration: number;
  done: () => void;
}

/** Decides which part of a map is visible. */
export class MapCamera {
  /** The point of the map that is shown in the top left corner of the view. */
  readonly sight = new Point();
  /** Whether the view follows the player's figure while it walks. */
  isFollowing = true;
  private readonly focus = new Point();
  private pan: Pan | null = null;

  /** `onMove` is called each time the view has moved. */
  constructor(
    private readonly grid: Grid,
    private readonly onMove: () => void,
    private readonly headroom = 0,
  ) {}

  get isPanning(): boolean {
    return this.pan !== null;
  }

  /** The point of the map in the middle of the view. */
  get centre(): Point {
    return new Point(this.sight.x + Global.STAGE_WIGTH / 2, this.sight.y + Global.SIGHT_HEIGHT / 2);
  }

  /** Moves the view so that this point is in the middle, or as close to it as the edges of the map allow. */
  lookAt({ x, y }: { readonly x: number; readonly y: number }): void {
    this.focus.set(x, y);
    this.refresh();
  }

  /** To be called when the size of the stage has changed. */
  refresh(): void {
    const right = this.grid.width - Global.STAGE_WIGTH + OVERHANG;
    const bottom = this.grid.height - Global.SIGHT_HEIGHT;
    const x = Math.min(Math.max(this.focus.x - Global.STAGE_WIGTH / 2, 0), right);
    const y = Math.min(Math.max(this.focus.y - Global.SIGHT_HEIGHT / 2, -this.headroom), bottom);
    this.sight.set(x, y);
    this.onMove();
  }

  /** Moves the view slowly. `speed` is in px per second. Returns the pan, for `endPan`. */
  startPan(from: Point, to: Point, speed: number, done: () => void): Pan {
    this.endPan();
    const length = Math.round(Math.hypot(to.x - from.x, to.y - from.y));
    const duration = speed > 0 ? (length / speed) * 1000 : 0;
    this.pan = { from, to, begun: clock.now, duration, done };
    return this.pan;
  }

  /** Skips the rest of a pan, unless it has ended already. Its `done` is called. */
  endPan(pan = this.pan): void {
    if (pan === null || pan !== this.pan) return;
    this.pan = null;
    this.lookAt(pan.to);
    pan.done();
  }

  /** To be called in every frame. */
  update(): void {
    const { pan } = this;
    if (pan === null) return;
    if (clock.reached(pan.begun + pan.duration)) {
      this.endPan();
      return;
    }
    const share = (clock.now - pan.begun) / pan.duration;
    const x = Math.round(pan.from.x + share * (pan.to.x - pan.from.x));
    const y = Math.round(pan.from.y + share * (pan.to.y - pan.from.y));
    this.lookAt({ x, y });
  }
}

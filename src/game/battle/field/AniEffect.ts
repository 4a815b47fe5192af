import { Component } from '../../../engine';

const STEP = 16.7;

/** A quake: swings its node around its place, less and less. */
export class AniEffect extends Component {
  /** 0 while nothing quakes. */
  private totaltime = 0;
  private duration = 0;
  private lastX = 0;
  private lastY = 0;
  private xoff = 0;
  private yoff = 0;
  /** Number of swings, and the share of them that is left at the end. */
  private param1 = 0;
  private param2 = 0;

  doShake(xoff: number, yoff = 1, time = 100, param1 = 0, param2 = 0): void {
    this.stopAll();
    this.totaltime = time || 100;
    this.duration = 0;
    this.lastX = this.owner.x;
    this.lastY = this.owner.y;
    this.xoff = xoff;
    this.yoff = yoff;
    this.param1 = param1 || Math.min(Math.ceil(this.totaltime / 100), 5);
    this.param2 = param2;
    this.onUpdate(0);
  }

  /** Leaves the node where the quake would have ended. */
  stopAll(): void {
    this.onUpdate(1000000);
  }

  isPlaying(): boolean {
    return this.totaltime > 0;
  }

  resetInitPosition(x: number, y: number, isStop = false): void {
    this.lastX = x;
    this.lastY = y;
    if (isStop) this.totaltime = 0;
  }

  override onUpdate(seconds?: number): void {
    if (this.totaltime === 0) return;
    this.duration += seconds !== undefined && seconds >= 0 ? seconds * 1000 : STEP;
    const progress = Math.min(this.duration / this.totaltime, 1);
    const swing = Math.sin(2 * Math.PI * this.param1 * progress) * (1 - (1 - this.param2) * progress);
    if (this.xoff !== 0) this.owner.x = this.lastX + swing * this.xoff;
    if (this.yoff !== 0) this.owner.y = this.lastY + swing * this.yoff;
    if (progress === 1) this.totaltime = 0;
  }
}

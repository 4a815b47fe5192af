import { Event, type SkeletonTemplate, sharedTemplate } from '../../engine';
import { Global } from '../Global';
import { MassLoader } from '../MassLoader';

/** How long a file that could not be loaded is left alone. */
const retryAfter = 10000;

/** A skeleton file as all its units share it. They keep it by touching it; what nobody touches is released. */
export class Res {
  lastUseTime = 0;
  isReady = false;
  private template: SkeletonTemplate | null = null;
  /** When the last load failed; 0 if it did not. */
  private failedAt = 0;

  constructor(readonly path: string) {}

  getTemplate(): SkeletonTemplate | null {
    return this.template;
  }

  /** Its template has nothing to show, and ends every play at once. */
  get failed(): boolean {
    return this.failedAt > 0;
  }

  isIdle(ms: number): boolean {
    return this.isReady && Global.now - this.lastUseTime > ms;
  }

  touch(): void {
    this.lastUseTime = Global.now;
  }

  /** Touches it, and loads what was released or could not be loaded before. */
  update(): void {
    this.touch();
    if (this.template === null || (this.failed && Global.now - this.failedAt > retryAfter)) this.loadAni();
  }

  loadAni(): void {
    this.failedAt = 0;
    this.template = sharedTemplate(this.path);
    this.isReady = this.template.loaded;
    if (!this.isReady) this.template.on(Event.LOADED, this, this.onLoaded).on(Event.LOAD_ERROR, this, this.onFailed);
  }

  private onLoaded(): void {
    this.isReady = true;
  }

  private onFailed(): void {
    this.failedAt = Global.now;
    console.warn(`Template parse error ${this.path}`);
  }

  dispose(): void {
    this.template?.off(Event.LOADED, this, this.onLoaded).off(Event.LOAD_ERROR, this, this.onFailed).destroy();
    this.template = null;
    this.isReady = false;
    MassLoader.clearRes(this.path);
  }
}

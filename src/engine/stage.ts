import { takeChanges } from './change';
import { Event } from './event';
import { Sprite } from './sprite';

export type ScaleMode = 'showall' | 'fixedwidth';

/** The root of all that is shown. Width and height are in design units. */
export class Stage extends Sprite {
  designWidth = 720;
  designHeight = 1280;
  browserWidth = 720;
  browserHeight = 1280;
  pixelRatio = 1;
  /** Browser px for one design unit. */
  canvasScale = 1;
  /** Where the pointer is, without the stage's own y. */
  pointerX = 0;
  pointerY = 0;
  /** The input that has the keyboard. */
  focus: Sprite | null = null;

  private $scaleMode: ScaleMode = 'showall';
  private $pageVisible = true;

  constructor() {
    super();
    this.name = 'stage';
    this.$staged = true;
    this.$entered = true;
    this.width = this.designWidth;
    this.height = this.designHeight;
  }

  get scaleMode(): ScaleMode {
    return this.$scaleMode;
  }

  set scaleMode(mode: ScaleMode) {
    if (mode === this.$scaleMode) return;
    this.$scaleMode = mode;
    this.layout(this.browserWidth, this.browserHeight, this.pixelRatio);
  }

  get pageVisible(): boolean {
    return this.$pageVisible;
  }

  set pageVisible(value: boolean) {
    if (value === this.$pageVisible) return;
    this.$pageVisible = value;
    this.emit(Event.VISIBILITY_CHANGE);
  }

  /** Fits the stage into the browser: all of the design shown, or its full width with the height that remains. */
  layout(browserWidth: number, browserHeight: number, pixelRatio: number): void {
    // A minimised window has no size.
    if (!(browserWidth > 0 && browserHeight > 0)) return;
    this.browserWidth = browserWidth;
    this.browserHeight = browserHeight;
    this.pixelRatio = pixelRatio;
    const across = browserWidth / this.designWidth;
    this.canvasScale = this.$scaleMode === 'fixedwidth' ? across : Math.min(across, browserHeight / this.designHeight);
    this.height = this.$scaleMode === 'fixedwidth' ? browserHeight / across : this.designHeight;
    this.emit(Event.RESIZE);
  }

  /**
   * Each node on the stage that changed since the last call, once. What entered the stage is told by the `Children` bit
   * of its parent alone; so is the whole stage at the first call.
   */
  takeChanges(): Sprite[] {
    return takeChanges() ?? [this];
  }
}

export const stage = new Stage();

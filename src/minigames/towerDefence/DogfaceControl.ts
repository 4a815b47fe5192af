/*
 * Walks one soldier along his path until he falls or gets through. `configData` and `movePath`,
 * with at least one point, must be set before `onStart`. Damage is done by lowering `hp` from
 * outside; the next update notices it. Both ends emit their event and clear `isRun`, so neither is
 * reported twice.
 */
import {
  Component,
  Event,
  FrameAnimation,
  type Label,
  type ProgressBar,
  registerComponent,
  type Sprite,
  Tween,
  timer,
} from '../../engine';
import { played } from '../played';
import { EventName, events } from './events';
import type { Dogface } from './tables';

/** In ms: the last blow is still seen. */
const FALL = 300;

/** A soldier on his way to the gate. */
export class DogfaceControl extends Component {
  box_spine: Sprite | null = null;
  progress: ProgressBar | null = null;
  box_hit: Sprite | null = null;
  hit: FrameAnimation | null = null;
  /** The coins that he leaves when he falls. */
  gain: Label | null = null;

  configData!: Dogface;
  /**
   * Replaced by `hpMax` in `onStart`.
   */
  hp = 120;
  /** Neither fallen nor through. */
  isRun = true;
  movePath: readonly { x: number; y: number }[] = [];
  /** Where he walks to. */
  curPathIndex = 0;

  override onAwake(): void {
    this.hit!.on(Event.ENDED, this, () => {
      this.box_hit!.visible = false;
    });
  }

  override onStart(): void {
    const { configData, owner } = this;
    this.hp = configData.hpMax;
    owner.x = this.movePath[0].x;
    owner.y = this.movePath[0].y;
    const walk = new FrameAnimation(`res/image/com/config/MiniGame/Ani/${configData.spineName}.ani`);
    this.box_spine!.addChild(walk).play();
  }

  override onUpdate(): void {
    const { owner } = this;
    this.progress!.value = this.hp / this.configData.hpMax;
    // Whoever stands lower on the screen is drawn in front.
    owner.zOrder = owner.y;
    if (!this.isRun) return;
    if (this.hp <= 0) this.die();
    else if (this.curPathIndex < this.movePath.length) this.walk();
    else {
      // Emitted before the owner is destroyed, so that listeners still find him whole.
      events.emit(EventName.DogfaceAttack, [1, this]);
      this.isRun = false;
      owner.destroy();
    }
  }

  private die(): void {
    events.emit(EventName.DogfaceDeath, this);
    this.isRun = false;
    this.box_spine!.visible = false;
    this.progress!.visible = false;
    this.gain!.text = `+${this.configData.price}`;
    this.gain!.visible = true;
    Tween.to(this.gain, { y: this.gain!.y - 30 }, FALL);
    // He stays as long as the coins rise. `isRun` is false by then, so the updates in between do
    // not let him die again.
    timer.once(FALL, this.owner, this.owner.destroy);
  }

  private walk(): void {
    const { owner } = this;
    const goal = this.movePath[this.curPathIndex];
    const x = goal.x - owner.x;
    const y = goal.y - owner.y;
    const far = Math.hypot(x, y);
    // Speed is in units per second: at 60, a frame of 50 ms gives a step of 3.
    const step = (this.configData.moveSpeed * played()) / 1000;
    // Closer than one step, he is set on the point itself, so he cannot overshoot it; the rest of
    // the step is dropped. The first point is where he starts, so it is normally passed at once.
    if (far < step) {
      owner.x = goal.x;
      owner.y = goal.y;
      this.curPathIndex++;
      return;
    }
    this.box_spine!.scaleX = x > 0 ? -1 : 1;
    // Reached when he stands on the point and no time has passed, as 0 is not less than 0.
    // Dividing by it would make his position NaN.
    if (far === 0) return;
    owner.x += (x / far) * step;
    owner.y += (y / far) * step;
  }

  /**
   * Shows the blow only and leaves `hp` alone; the listener set in `onAwake` hides it when the
   * animation ends.
   */
  Hit(): void {
    this.box_hit!.visible = true;
    this.hit!.play(false);
  }
}

registerComponent('DogfaceControl', DogfaceControl);

declare global {
  interface SceneComponents {
    DogfaceControl: DogfaceControl;
  }
}

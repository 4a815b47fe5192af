/*
 * Lets a unit trail another one, hold its animation and tell where effects belong on it. In each
 * step `update` first lets GameUnit look after the skeleton, then moves the unit towards its
 * leader. Position reads through `standPos` share one vector per unit, which the following also
 * uses for its sums.
 */
import { stage } from '../../engine';
import { Global } from '../Global';
import { type Anchor, getEffectOffset, getEffectPos, getEffectRotation } from './anchors';
import { GameUnit } from './GameUnit';
import { Vector2D } from './Vector2D';

/** How much of the way to its target a following unit makes in a step. */
const pursuit = 0.95;

/**
 * The layer is read once, when the module loads; one given to Global later has to be set here too.
 */
export const TFGlobal = {
  /** Holds the units that may follow one another. */
  tfunitLayer: Global.unitLayer,
};

/** A unit that can follow another one, and be paused. */
export class TFGameUnit extends GameUnit {
  private static ID_PH = 1;

  readonly uid = TFGameUnit.ID_PH++;

  private halted = false;
  private leader: TFGameUnit | null = null;
  private readonly offset = new Vector2D();
  private readonly place = new Vector2D();

  constructor() {
    super();
    this.sp.name = 'ani_root';
  }

  get paused(): boolean {
    return this.halted;
  }

  /** The same vector each time: clone it to keep it. */
  get standPos(): Vector2D {
    return this.place.set(this.x, this.y);
  }

  get bodyPos(): Vector2D {
    return new Vector2D(this.x, this.y - this.height / 2);
  }

  get behitPos(): Vector2D {
    return new Vector2D(this.x, this.y - this.height * 0.33);
  }

  set followTarget(unit: TFGameUnit | null) {
    this.leader = unit;
  }

  set followOffset(offset: Vector2D) {
    this.offset.copy(offset);
  }

  override update(): void {
    super.update();
    this.checkFollow();
  }

  /** For subclasses: what the game reckons in each step. */
  updateLogic(): void {}

  /**
   * Pauses are not counted: one `resume` ends any number of them. Only the skeleton is held, and a
   * paused unit still follows.
   */
  pause(): void {
    if (this.halted) return;
    this.halted = true;
    this.skeleton?.pause();
  }

  resume(): void {
    if (!this.halted) return;
    this.halted = false;
    this.skeleton?.resume();
  }

  /**
   * The speed is also kept in `playSpeed`, from which a skeleton built later takes it.
   */
  setPlaySpeed(speed: number): void {
    this.playSpeed = speed;
    if (this.skeleton !== null) this.skeleton.playbackRate = speed;
  }

  /** In ms. */
  getAniDuration(name: string): number {
    return this.skeleton?.template?.animation(name)?.duration ?? 0;
  }

  findAnimation(name: string): number {
    return this.skeleton?.template?.animations.findIndex(animation => animation.name === name) ?? -1;
  }

  checkFollow(): void {
    const { leader } = this;
    if (leader === null || leader.parent === null) return;
    const target = leader.standPos;
    // Reading `standPos` also puts this unit's position into `place`, which the next line moves.
    // Without an offset, a unit at x 0 with its leader at 100 goes to 95, 99.75 and 99.9875, and
    // then rests, being within 0.1.
    if (this.standPos.equals(target, 0.1)) return;
    const { x, y } = this.place.lerp(target, pursuit).add(this.offset);
    this.x = x;
    this.y = y;
  }

  getEffectPos(kind = ''): Vector2D {
    return getEffectPos(kind, this.standPos.clone(), this.height);
  }

  getEffectOffset(kind: Anchor): Vector2D {
    return getEffectOffset(kind, this.height);
  }

  getEffectRotation(kind: Anchor): number {
    return getEffectRotation(kind);
  }

  /**
   * With `stage.y` at -40 and a stage height of 1000, y may lie between -100 and 1060.
   */
  get isInCombatView(): boolean {
    const { tfunitLayer } = TFGlobal;
    const x = this.x + tfunitLayer.x;
    const y = this.y + tfunitLayer.y;
    return x > -30 && x < stage.width + 30 && y > -2 * Math.abs(stage.y) - 20 && y < stage.height - stage.y + 20;
  }

  /**
   * A unit that is used again must not run after its former leader.
   */
  override dispose(): void {
    super.dispose();
    this.leader = null;
  }
}

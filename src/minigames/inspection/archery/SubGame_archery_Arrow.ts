import { Component, clock, pool, registerComponent } from '../../../engine';
import { SubGame_archery_Trail } from './SubGame_archery_Trail';
import { type Place3D, placeAt } from './SubGame_Coordinate3D';

/** Units in a second. */
const SPEED = 1000;

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Flies in an arc, and follows its target. The node lives on in the pool. */
export class SubGame_archery_Arrow extends Component {
  /** The pool that it rests in. */
  poolKey = '';

  private start!: Place3D;
  private target!: Readonly<Place3D>;
  private place: Place3D = { x: 0, y: 0, z: 0 };
  private damage = 0;
  /** In ms. */
  private flightTime = 0;
  private elapsed = 0;
  private arcHeight = 0;
  /** How long it looks when it sets off, and at the far end of its way. */
  private initialScale = 1;
  private finalScale = 0.2;
  private readonly trail = new SubGame_archery_Trail();

  fire(start: Place3D, target: Readonly<Place3D>, damage: number): void {
    this.start = start;
    this.target = target;
    this.damage = damage;
    const way = Math.hypot(target.x - start.x, target.z - start.z);
    this.flightTime = 1000 * clamp(way / SPEED, 0.3, 1);
    this.arcHeight = clamp(way / 5, 50, 150);
    this.elapsed = 0;
    this.owner.parent!.addChildAt(this.trail, 0);
    this.move();
  }

  getDamage(): number {
    return this.damage;
  }

  get3DPosition(): Readonly<Place3D> {
    return this.place;
  }

  setLengthScaleRange(initialScale: number, finalScale: number): void {
    this.initialScale = Math.max(initialScale, 0.1);
    this.finalScale = Math.max(finalScale, 0.1);
  }

  getLengthScaleRange(): { initialScale: number; finalScale: number } {
    return { initialScale: this.initialScale, finalScale: this.finalScale };
  }

  /** One step of its way. Tells whether it has come down. */
  fly(): boolean {
    this.elapsed += clock.delta;
    this.trail.update();
    this.move();
    return this.elapsed >= this.flightTime;
  }

  recover(): void {
    pool.give(this.poolKey, this.owner);
  }

  override onDisable(): void {
    this.trail.cleanup();
  }

  private move(): void {
    const { owner, start, target } = this;
    const progress = Math.min(this.elapsed / this.flightTime, 1);
    const between = (from: number, to: number) => from + (to - from) * progress;
    // It comes down faster than it went up.
    const drop = 1 - Math.max(progress - 0.7, 0);
    const lift = 4 * progress * (1 - progress) * drop * this.arcHeight;
    this.place = {
      x: between(start.x, target.x),
      y: between(start.y, target.y) + lift,
      z: between(start.z, target.z),
    };
    const scale = placeAt(owner, this.place);
    owner.scaleX = scale;
    owner.scaleY = scale * between(this.initialScale, this.finalScale);
    owner.rotation = (Math.atan2(target.x - start.x, target.z - start.z) * 180) / Math.PI;
    this.trail.createTrailPoint(this.place);
  }
}

registerComponent('SubGame_archery_Arrow', SubGame_archery_Arrow);

declare global {
  interface SceneComponents {
    SubGame_archery_Arrow: SubGame_archery_Arrow;
  }
}

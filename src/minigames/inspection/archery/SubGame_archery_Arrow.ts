import { Component, clock, registerComponent } from '../../../engine';
import { type Place3D, placeAt } from './SubGame_Coordinate3D';

/** Units in a second. */
const SPEED = 1000;
/** How much shorter it looks at the far end of its way. */
const SHORTEST = 0.2;

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Flies in an arc, and follows its target. The node lives on in the pool. */
export class SubGame_archery_Arrow extends Component {
  /** The pool that it rests in. */
  poolKey = '';

  private start!: Place3D;
  private target!: Readonly<Place3D>;
  private damage = 0;
  /** In ms. */
  private flightTime = 0;
  private elapsed = 0;
  private arcHeight = 0;

  fire(start: Place3D, target: Readonly<Place3D>, damage: number): void {
    this.start = start;
    this.target = target;
    this.damage = damage;
    const way = Math.hypot(target.x - start.x, target.z - start.z);
    this.flightTime = 1000 * clamp(way / SPEED, 0.3, 1);
    this.arcHeight = clamp(way / 5, 50, 150);
    this.elapsed = 0;
    this.move();
  }

  getDamage(): number {
    return this.damage;
  }

  /** Where it comes down. */
  getTarget(): Readonly<Place3D> {
    return this.target;
  }

  /** One step of its way. Tells whether it has come down. */
  fly(): boolean {
    this.elapsed += clock.delta;
    this.move();
    return this.elapsed >= this.flightTime;
  }

  private move(): void {
    const { owner, start, target } = this;
    const progress = Math.min(this.elapsed / this.flightTime, 1);
    const between = (from: number, to: number) => from + (to - from) * progress;
    // It comes down faster than it went up.
    const drop = 1 - Math.max(progress - 0.7, 0);
    const lift = 4 * progress * (1 - progress) * drop * this.arcHeight;
    const scale = placeAt(owner, {
      x: between(start.x, target.x),
      y: between(start.y, target.y) + lift,
      z: between(start.z, target.z),
    });
    owner.scaleX = scale;
    owner.scaleY = scale * between(1, SHORTEST);
    owner.rotation = (Math.atan2(target.x - start.x, target.z - start.z) * 180) / Math.PI;
  }
}

registerComponent('SubGame_archery_Arrow', SubGame_archery_Arrow);

declare global {
  interface SceneComponents {
    SubGame_archery_Arrow: SubGame_archery_Arrow;
  }
}

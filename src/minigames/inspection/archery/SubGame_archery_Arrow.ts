import { Component, clock, pool, registerComponent } from '../../../engine';
import { SubGame_archery_Trail } from './SubGame_archery_Trail';
import { type Place3D, placeAt } from './SubGame_Coordinate3D';

/** Units in a second. */
const SPEED = 1000;
/** In degrees: how far it turns in the air. */
const DRIFT = 5;

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);
const angle = (opposite: number, adjacent: number) => (Math.atan2(opposite, adjacent) * 180) / Math.PI;

/** In degrees: to the right, and up from the ground. */
interface Attitude {
  heading: number;
  pitch: number;
}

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
  private launch!: Attitude;
  private attitude!: Attitude;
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
    const raised = angle(this.arcHeight, way) * (0.4 + 0.2 * Math.min(way / 500, 1));
    this.launch = this.attitude = {
      heading: angle(target.x - start.x, target.z - start.z),
      pitch: angle(target.y - start.y, way) + raised,
    };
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
    const { owner, initialScale, finalScale } = this;
    const progress = Math.min(this.elapsed / this.flightTime, 1);
    this.place = this.placeAfter(this.elapsed);
    this.turn(progress);
    const scale = placeAt(owner, this.place);
    owner.scaleX = scale;
    owner.scaleY = scale * (initialScale + (finalScale - initialScale) * progress);
    owner.rotation = this.attitude.heading;
    // It leans as it points up or down, and less before it lands.
    owner.skewX = this.attitude.pitch * (0.5 - 0.75 * Math.max(progress - 0.6, 0));
    this.trail.createTrailPoint(this.place);
  }

  /** So many ms after it was shot, if its target stays where it is. */
  private placeAfter(ms: number): Place3D {
    const { start, target } = this;
    const progress = Math.min(ms / this.flightTime, 1);
    const between = (from: number, to: number) => from + (to - from) * progress;
    // It comes down faster than it went up.
    const drop = 1 - Math.max(progress - 0.7, 0);
    const lift = 4 * progress * (1 - progress) * drop * this.arcHeight;
    return {
      x: between(start.x, target.x),
      y: between(start.y, target.y) + lift,
      z: between(start.z, target.z),
    };
  }

  /** Into the direction of its way, the later the more slowly, and never far from how it set off. */
  private turn(progress: number): void {
    const { place, launch, attitude } = this;
    const next = this.placeAfter(this.elapsed + 10);
    const [x, y, z] = [next.x - place.x, next.y - place.y, next.z - place.z];
    if (x === 0 && z === 0) return;
    const pace = clamp(1 - 1.6 * (progress - 0.5), 0.2, 1);
    const follow = (from: number, to: number, first: number) => clamp(from + (to - from) * pace, first - DRIFT, first + DRIFT);
    this.attitude = {
      heading: follow(attitude.heading, angle(x, z), launch.heading),
      pitch: follow(attitude.pitch, angle(y, Math.hypot(x, z)), launch.pitch),
    };
  }
}

registerComponent('SubGame_archery_Arrow', SubGame_archery_Arrow);

declare global {
  interface SceneComponents {
    SubGame_archery_Arrow: SubGame_archery_Arrow;
  }
}

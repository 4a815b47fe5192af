import { clock, STEP } from '../clock';
import { Event } from '../event';
import { Picture } from '../picture';
import { timer } from '../timers';
import { Tween } from '../tween';
import type { ScrollArea } from './scrollArea';

/** A fling loses this part of its speed in a ms. */
const FRICTION = 0.002;
/** Speeds in px a ms: under the first a fling rests, over the second a press on the content only halts it. */
const REST = 0.02;
const FAST = 0.15;
/** The speed of a fling is that of the finger's last steps. */
const LAST_STEPS = 5;
/** How much of a finger's way the content follows as it leaves its end. */
const GIVE = 0.55;
/** Sets the springs so that what is left when their time is over cannot be seen. */
const STIFFNESS = 8;
const SHORTEST = 40;

/** Goes on for some ms; false when it has arrived. */
type Motion = (ms: number) => boolean;

/** How far a panel or list is scrolled along one side. Without a picture it cannot be seen and scrolls all the same. */
export class ScrollBar extends Picture {
  readonly min = 0;
  /** Whether finger and wheel scroll. */
  touchScrollEnable = true;
  /** How far the content can be pulled beyond its ends, in px. */
  elasticDistance = 200;
  /** How long it springs back, in ms. */
  elasticBackTime = 200;

  private $value = 0;
  private $hide = false;
  /** How far the content stands beyond its end. */
  private beyond = 0;
  private motion: Motion | null = null;
  private speed = 0;
  private goal = 0;
  /** The finger's way in px, now and at its last steps. */
  private way = 0;
  private trail: number[] = [];

  constructor(
    private readonly area: ScrollArea,
    private readonly side: 'x' | 'y',
  ) {
    super();
    this.mouseEnabled = false;
  }

  get max(): number {
    return this.area.scrollRange(this.side);
  }

  get value(): number {
    return this.clamp(this.$value);
  }

  /** A running pull or fling goes on from the new value. */
  set value(value: number) {
    this.moveTo(this.clamp(value), this.beyond);
  }

  /** Where the content stands, pulled beyond its ends or not. */
  get position(): number {
    return this.value + this.beyond;
  }

  /** Whether the content is larger than the room for it, and the player may scroll it. */
  get movable(): boolean {
    return this.touchScrollEnable && this.max > 0;
  }

  get hide(): boolean {
    return this.$hide;
  }

  /** Draws nothing, and scrolls all the same. */
  set hide(value: boolean) {
    this.$hide = value;
    this.showPlace();
  }

  /** Ends a running scroll. True when the content was so fast that a finger on it can only have meant to halt it. */
  stopScroll(): boolean {
    const fast = Math.abs(this.speed) > FAST;
    this.speed = 0;
    Tween.clearAll(this);
    if (this.beyond === 0) this.run(null);
    return fast;
  }

  /** Content or room have another size. */
  refresh(): void {
    this.value = this.$value;
    this.showPlace();
  }

  beginPull(): void {
    Tween.clearAll(this);
    this.way = 0;
    this.trail = [0];
    this.run(() => {
      this.trail.push(this.way);
      if (this.trail.length > LAST_STEPS + 1) this.trail.shift();
      return true;
    });
  }

  /** The finger went so far. */
  pull(by: number): void {
    this.way += by;
    const to = this.value + unstretched(this.beyond, this.elastic) + by;
    const value = this.clamp(to);
    this.moveTo(value, stretched(to - value, this.elastic));
  }

  endPull(): void {
    const steps = this.trail.length - 1;
    if (this.beyond !== 0) this.springBack(0);
    else this.fling(steps > 0 ? (this.way - this.trail[0]) / (steps * STEP) : 0);
  }

  /** Scrolls softly by a turn of the wheel. False when it is at its end. */
  glide(by: number): boolean {
    const from = this.motion === this.onGlide ? this.goal : this.value;
    const goal = this.clamp(from + by);
    if (goal === from) return false;
    this.goal = goal;
    this.run(this.onGlide);
    return true;
  }

  private readonly onGlide: Motion = ms => {
    const left = (this.goal - this.value) * Math.exp(-ms / 60);
    this.value = Math.abs(left) < 0.5 ? this.goal : this.goal - left;
    return this.value !== this.goal;
  };

  private fling(speed: number): void {
    this.speed = speed;
    this.run(ms => {
      const kept = Math.exp(-FRICTION * ms);
      const to = this.value + (this.speed * (1 - kept)) / FRICTION;
      this.speed *= kept;
      this.moveTo(this.clamp(to), 0);
      if (to !== this.clamp(to)) this.springBack(this.speed);
      return Math.abs(this.speed) > REST;
    });
  }

  private springBack(speed: number): void {
    const { beyond, elastic, elasticBackTime } = this;
    const pace = STIFFNESS / elasticBackTime;
    let passed = 0;
    this.speed = 0;
    this.run(ms => {
      passed += ms;
      const left = (beyond + (speed + pace * beyond) * passed) * Math.exp(-pace * passed);
      const arrived = passed >= elasticBackTime || elastic === 0;
      this.moveTo(this.value, arrived ? 0 : Math.max(-elastic, Math.min(left, elastic)));
      return !arrived;
    });
  }

  private run(motion: Motion | null): void {
    this.motion = motion;
    if (motion !== null) timer.frame(this, this.onStep);
    else timer.clear(this, this.onStep);
  }

  private onStep(): void {
    const { motion } = this;
    if (!motion!(clock.delta) && motion === this.motion) this.run(null);
  }

  private get elastic(): number {
    return this.area.elasticEnabled ? this.elasticDistance : 0;
  }

  private clamp(value: number): number {
    return Math.max(0, Math.min(value, this.max));
  }

  private moveTo(value: number, beyond: number): void {
    const changed = value !== this.$value;
    if (!changed && beyond === this.beyond) return;
    if (changed) this.area.emit(Event.SCROLL);
    this.$value = value;
    this.beyond = beyond;
    this.showPlace();
    this.area.$scrolled();
    if (changed) this.emit(Event.CHANGE, value);
  }

  private showPlace(): void {
    const { area, side, max } = this;
    this.visible = !this.$hide && this.skin !== '' && max > 0;
    if (!this.visible) return;
    const [along, other, length, breadth] =
      side === 'x' ? (['x', 'y', 'width', 'height'] as const) : (['y', 'x', 'height', 'width'] as const);
    const room = area[length];
    this[length] = Math.max((room * room) / (room + max), SHORTEST);
    this[along] = ((room - this[length]) * this.value) / max;
    this[other] = area[breadth] - this[breadth];
  }
}

/** How far content that gives way ever less, and never by `limit`, follows a pull beyond its end. */
function stretched(pull: number, limit: number): number {
  return limit > 0 ? (limit * GIVE * pull) / (limit + GIVE * Math.abs(pull)) : 0;
}

/** The pull that has stretched it so far. */
function unstretched(beyond: number, limit: number): number {
  if (limit <= 0) return 0;
  const share = Math.min(Math.abs(beyond) / limit, 0.95);
  return (Math.sign(beyond) * share * limit) / (GIVE * (1 - share));
}

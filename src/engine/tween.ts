/*
 * Moves numeric properties of objects over time, driven by `$run` and the shared clock. A tween is
 * registered in two places: the list that `$run` walks, and a map by target through which tweens
 * on one object find each other. It begins at creation, or after its delay at the first step that
 * moves it, and then takes its properties away from those already moving them. Ending only marks
 * it and takes it out of the map; the list is swept at the end of `$run`.
 */
import { clock } from './clock';
import type { EaseFn } from './ease';
import type { Fn } from './eventSource';
import { failed } from './failures';
import { Handler } from './handler';

interface Track {
  name: string;
  start: number;
  end: number;
}

type Target = any;
type Done = Handler | Fn | null;

/** Those that run or wait, in order of creation; swept once a step. */
const tweens: Tween[] = [];
/**
 * Holds only tweens that have not ended. The entry goes with the last of them, so `has` need not
 * look into the array.
 */
const byTarget = new Map<Target, Tween[]>();

/** Moves numeric properties of an object to their end values. */
export class Tween {
  /** Called after each change of the values. */
  onStep: Done = null;

  private tracks: Track[] = [];
  /**
   * Until this is set `tracks` is empty, and the tween takes nothing away from others.
   */
  private begun = false;
  private ended = false;
  private pausedAt: number | null = null;

  private constructor(
    private readonly target: Target,
    private readonly props: Record<string, number>,
    private readonly ms: number,
    private readonly ease: EaseFn | null,
    private readonly done: Done,
    private startsAt: number,
  ) {}

  static to(
    target: Target,
    props: Record<string, number>,
    ms: number,
    ease: EaseFn | null = null,
    done: Done = null,
    delay = 0,
    replace = false,
  ): Tween {
    const tween = new Tween(target, { ...props }, ms, ease, done, clock.now + delay);
    // The tween comes back already ended: its methods can be called without effect, and its
    // completion does not run.
    if (target.destroyed === true) {
      tween.ended = true;
      return tween;
    }
    if (replace) Tween.clearAll(target);
    tweens.push(tween);
    const others = byTarget.get(target);
    if (others) others.push(tween);
    else byTarget.set(target, [tween]);
    // Must come after the registration above, since `begin` looks its target up in the map. With a
    // delay the start values are read later, as they are by then.
    if (!(delay > 0)) tween.begin();
    return tween;
  }

  /** From these values to the present ones. */
  static from(
    target: Target,
    props: Record<string, number>,
    ms: number,
    ease: EaseFn | null = null,
    done: Done = null,
    delay = 0,
    replace = false,
  ): Tween {
    const present: Record<string, number> = {};
    // Read before `props` overwrites them, as these are the end values. The overwriting happens at
    // once, even with a delay.
    for (const name in props) present[name] = target[name];
    if (target.destroyed !== true) Object.assign(target, props);
    return Tween.to(target, present, ms, ease, done, delay, replace);
  }

  static clearAll(target: unknown): void {
    // Works on a copy, because `clear` takes tweens out of the very array that is walked.
    for (const tween of [...(byTarget.get(target) ?? [])]) tween.clear();
  }

  static has(target: unknown): boolean {
    return byTarget.has(target);
  }

  /** Leaves the values where they are and runs no completion. */
  clear(): void {
    if (this.ended) return;
    this.ended = true;
    const others = byTarget.get(this.target)!;
    if (others.length === 1) byTarget.delete(this.target);
    else others.splice(others.indexOf(this), 1);
  }

  /** Goes to the end at once, completion included. */
  complete(): void {
    if (this.ended) return;
    // A tween still waiting has no tracks yet; without this its end values would not be set.
    if (!this.begun) this.begin();
    for (const track of this.tracks) this.target[track.name] = track.end;
    // With all properties taken over there is no change to report, but the completion below still
    // runs.
    if (this.tracks.length > 0) run(this.onStep);
    // `onStep` may have cleared or completed this tween, and then the completion must not run from
    // here.
    if (this.ended) return;
    // Unregistered before the completion runs, so that the callback finds the target without this
    // tween and can start a new one.
    this.clear();
    run(this.done);
  }

  pause(): void {
    // A second pause keeps the first moment.
    this.pausedAt ??= clock.now;
  }

  resume(): void {
    if (this.pausedAt === null) return;
    // Shifts the start by the length of the pause: started at 1000, paused at 1040 and resumed at
    // 1100, it now starts at 1060 and has still passed 40 ms.
    this.startsAt += clock.now - this.pausedAt;
    this.pausedAt = null;
  }

  /** @internal */
  static $run(): void {
    // Tweens that callbacks add during the walk lie beyond this count and first move in the next
    // run.
    const count = tweens.length;
    for (let i = 0; i < count; i++) {
      const tween = tweens[i];
      if (tween.ended || tween.pausedAt !== null || !clock.reached(tween.startsAt)) continue;
      try {
        tween.move();
      } catch (error) {
        failed(error);
      }
    }
    let kept = 0;
    // Moves the survivors forward in place and in order; `kept` never overtakes the reading
    // position. Those added during the walk are kept too.
    for (const tween of tweens) if (!tween.ended) tweens[kept++] = tween;
    tweens.length = kept;
  }

  /** Reads the start values, and takes its properties over from the tweens that had them. */
  private begin(): void {
    this.begun = true;
    const { target, props } = this;
    // A start value that is missing or not a number counts as 0.
    for (const name in props) this.tracks.push({ name, start: Number(target[name]) || 0, end: props[name] });
    for (const other of byTarget.get(target)!) {
      // One that still waits is left alone: it has no tracks, and when it begins it takes the
      // properties over in its turn.
      if (other !== this && other.begun) other.tracks = other.tracks.filter(track => !(track.name in props));
    }
  }

  private move(): void {
    // A duration of 0 ends here at the first step, before the division by `ms` below.
    if (clock.reached(this.startsAt + this.ms) || !(this.ms > 0)) {
      this.complete();
      return;
    }
    if (!this.begun) this.begin();
    const { target, ease, ms } = this;
    const passed = Math.max(clock.now - this.startsAt, 0);
    for (const { name, start, end } of this.tracks) {
      target[name] = ease === null ? start + ((end - start) * passed) / ms : ease(passed, start, end - start, ms);
      // Setting a property can run code of the target that ends this tween; the remaining values
      // then stay as they are.
      if (this.ended) return;
    }
    run(this.onStep);
  }
}

function run(callback: Done): void {
  if (callback instanceof Handler) callback.run();
  else callback?.();
}

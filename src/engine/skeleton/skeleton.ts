import { Change } from '../change';
import { clock } from '../clock';
import { Event } from '../event';
import { Sprite } from '../sprite';
import { timer } from '../timers';
import type { SkeletonAnimation } from './rig';
import { type SkeletonTemplate, sharedTemplate } from './template';

/** What one call of `play` set going. */
class Play {
  /** Null until it begins, and when the file has no such animation. */
  animation: SkeletonAnimation | null = null;
  /** The step in which it began. */
  begun = 0;
  /** In ms of the animation. */
  time = 0;
  /** The same without the turns of a loop taken off. */
  age = 0;
  over = false;

  constructor(
    readonly what: string | number,
    readonly loop: boolean,
    /** The animation that it replaced, as it stood at that moment: the two are blended. */
    public before: Play | null,
  ) {}
}

/**
 * A template in motion, as long as the node is on the stage. Raises `PLAYED` with the name of the animation, `LABEL` with
 * the name of each of its events, `ROUND` at each turn of a loop, `ENDED` at the end of a play that does not loop, and
 * `STOPPED` there and by `stop`. A play that is replaced raises nothing more.
 */
export class Skeleton extends Sprite {
  /** Holds for later plays too. */
  playbackRate = 1;

  private $template: SkeletonTemplate | null = null;
  private $play: Play | null = null;
  private $paused = false;
  private $moving = false;
  private $hiddenBones: ReadonlySet<string> = new Set();
  /** It asked for the file itself, and does so again when that was released while it was off the stage. */
  private $named = false;

  constructor(template: SkeletonTemplate | string | null = null) {
    super();
    if (typeof template === 'string') this.url = template;
    else this.template = template;
  }

  get template(): SkeletonTemplate | null {
    return this.$template;
  }

  /** A new template begins what was played last. */
  set template(template: SkeletonTemplate | null) {
    if (template === this.$template) return;
    this.awaitTemplate(false);
    this.$template?.hide(this);
    this.$template = template;
    this.$named = false;
    if (this.$entered) template?.show(this);
    this.touch(Change.Skeleton);
    if (this.$play !== null) this.play(this.$play.what, this.$play.loop);
  }

  /** The path of a template shared by all who name it. */
  get url(): string {
    return this.$template?.path ?? '';
  }

  set url(path: string) {
    this.template = path === '' ? null : sharedTemplate(path);
    this.$named = path !== '';
    if (this.$entered) this.$template?.show(this, this.$named);
  }

  /**
   * Plays an animation from its start; before the file is there, as soon as it is. What cannot be played ends in a later
   * step. `force` off lets it run on if it is the one that plays already.
   */
  play(nameOrIndex: string | number, loop = true, force = true): void {
    const last = this.$play;
    if (!force && last !== null && !last.over && last.what === nameOrIndex) return;
    const before = last?.animation && this.$entered ? last : null;
    if (before !== null) before.before = null;
    this.$play = new Play(nameOrIndex, loop, before);
    this.$paused = false;
    this.begin();
  }

  private begin(): void {
    const play = this.$play;
    const template = this.$template;
    if (play === null || template === null) return;
    this.awaitTemplate(template.awaited);
    if (template.awaited || play.over) return;
    play.animation = template.animation(play.what);
    play.begun = clock.step;
    this.touch(Change.Skeleton);
    this.move();
    if (play.animation !== null) this.emit(Event.PLAYED, play.animation.name);
  }

  private awaitTemplate(wanted: boolean): void {
    for (const type of [Event.LOADED, Event.LOAD_ERROR])
      if (wanted) this.$template?.hook(type, this, this.begin);
      else this.$template?.unhook(type, this, this.begin);
  }

  /** Holds the picture it shows. */
  pause(): void {
    this.$paused = true;
    this.move();
  }

  resume(): void {
    this.$paused = false;
    this.move();
  }

  /** Ends the play where it is. */
  stop(): void {
    const play = this.$play;
    if (play === null || play.over) return;
    play.over = true;
    this.move();
    this.emit(Event.STOPPED);
  }

  /** Hides or shows all that hangs on a bone, of this skeleton alone. */
  showBone(name: string, shown: boolean): void {
    const hidden = new Set(this.$hiddenBones);
    if (shown) hidden.delete(name);
    else hidden.add(name);
    this.$hiddenBones = hidden;
    this.touch(Change.Skeleton);
  }

  get hiddenBones(): ReadonlySet<string> {
    return this.$hiddenBones;
  }

  /** What is to be seen now; for the display. */
  get shown(): Readonly<Play> | null {
    return this.$play;
  }

  /** Runs the animation from step to step as long as there is something to run. */
  private move(): void {
    const play = this.$play;
    const moving = this.$entered && !this.$paused && play !== null && !play.over && !this.$template?.awaited;
    if (moving === this.$moving) return;
    this.$moving = moving;
    if (moving) timer.frame(this, this.advance);
    else timer.clear(this, this.advance);
  }

  private advance(): void {
    const play = this.$play!;
    if (play.begun === clock.step) return;
    if (play.animation === null) {
      this.end(play);
      return;
    }
    const { duration } = play.animation;
    const from = play.time;
    const passed = clock.delta * this.playbackRate;
    const to = from + passed;
    play.age += passed;
    play.time = play.loop ? to % duration : Math.min(to, duration);
    this.touch(Change.Skeleton);
    if (to < duration) this.tell(play, from, to);
    else if (this.tell(play, from, Infinity)) {
      if (!play.loop) this.end(play);
      // However many turns a sleep took, they count as one.
      else if (this.raise(play, Event.ROUND)) this.tell(play, 0, play.time);
    }
  }

  /** Raises the events of a stretch of time, and tells the same. */
  private tell(play: Play, from: number, to: number): boolean {
    for (const { name, time } of play.animation!.events)
      if (time >= from && time < to && !this.raise(play, Event.LABEL, name)) return false;
    return true;
  }

  private end(play: Play): void {
    play.over = true;
    this.move();
    this.emit(Event.ENDED);
    if (this.$play === play) this.emit(Event.STOPPED);
  }

  /** Tells whether the play still goes on. */
  private raise(play: Play, type: string, data?: string): boolean {
    this.emit(type, data);
    return this.$play === play && !play.over;
  }

  protected override onStaged(): void {
    const { $template: template } = this;
    if (this.$named && !template!.loaded && !template!.awaited) this.url = template!.path;
    else template?.show(this, this.$named);
    this.move();
  }

  protected override onUnstaged(): void {
    this.$template?.hide(this);
    if (this.$play !== null) this.$play.before = null;
    this.move();
  }

  protected override onDestroyed(): void {
    this.$play = null;
    this.template = null;
  }
}

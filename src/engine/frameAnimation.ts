import { clock } from './clock';
import { Event } from './event';
import { Handler } from './handler';
import { loader } from './loader';
import { Picture } from './picture';
import { Sprite } from './sprite';
import { timer } from './timers';

/** What an .ani file holds. */
export interface AnimationFile {
  /** In ms, for each picture. */
  interval: number;
  frames: string[];
  /** What is loaded before the first is shown: the atlas that they lie in, or the pictures themselves. */
  files: string[];
}

/**
 * Pictures that take turns as long as the node is on the stage, centred on it: those of an .ani file, or a list. Raises
 * `LOADED` when the file is there, `ROUND` at each turn of a loop, and `ENDED` at the end of a play that does not loop.
 */
export class FrameAnimation extends Sprite {
  interval = 100;
  readonly image = this.addChild(new Picture());

  private $url = '';
  private $frames: readonly string[] = [];
  private $playing = false;
  private loop = true;
  /** In ms, since this turn began. */
  private time = 0;

  constructor(url = '') {
    super();
    this.image.anchorX = this.image.anchorY = 0.5;
    this.url = url;
  }

  get url(): string {
    return this.$url;
  }

  /** What plays goes on with the new pictures as soon as they are there; an empty address clears. */
  set url(address: string) {
    if (address === this.$url) return;
    this.$url = address;
    if (address === '') {
      this.frames = [];
      return;
    }
    const known: AnimationFile | null = loader.get(address);
    // What is there already shows at once: one animation follows another without a gap.
    if (known?.files.every(file => loader.get(file))) {
      this.take(address, known);
      return;
    }
    const onFile = (file?: AnimationFile) => {
      if (file)
        loader.load(
          file.files,
          Handler.create(null, () => this.take(address, file)),
        );
    };
    loader.load(address, Handler.create(null, onFile));
  }

  private take(address: string, { interval, frames }: AnimationFile): void {
    if (this.destroyed || address !== this.$url) return;
    this.interval = interval;
    this.frames = frames;
    this.emit(Event.LOADED);
  }

  get frames(): readonly string[] {
    return this.$frames;
  }

  set frames(pictures: readonly string[]) {
    this.$frames = pictures;
    this.time = 0;
    this.image.skin = pictures[0] ?? '';
  }

  get playing(): boolean {
    return this.$playing;
  }

  /** From the first picture on. */
  play(loop = true): this {
    this.loop = loop;
    this.$playing = true;
    this.frames = this.$frames;
    this.move();
    return this;
  }

  /** Keeps the picture that it shows. */
  stop(): void {
    this.$playing = false;
    this.move();
  }

  private move(): void {
    if (this.$playing && this.$entered) timer.frame(this, this.advance);
    else timer.clear(this, this.advance);
  }

  private advance(): void {
    const { $frames: frames, interval, image } = this;
    if (frames.length === 0) return;
    const turn = frames.length * interval;
    this.time += clock.delta;
    const isOver = this.time >= turn;
    if (isOver && !this.loop) {
      this.stop();
      image.skin = frames[frames.length - 1];
      this.emit(Event.ENDED);
      return;
    }
    // However many turns a sleep took, they count as one.
    this.time %= turn;
    image.skin = frames[Math.floor(this.time / interval)];
    if (isOver) this.emit(Event.ROUND);
  }

  protected override onStaged(): void {
    this.move();
  }

  protected override onUnstaged(): void {
    this.move();
  }
}

declare global {
  interface SceneClasses {
    FrameAnimation: FrameAnimation;
  }
}

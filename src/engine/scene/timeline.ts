/*
 * Plays keyed changes of node properties. While it plays, each frame callback moves `frame` on by
 * the time passed, writes the track values into the nodes, and then raises the labels passed on
 * the way. A jump by `play` or `stop` writes values too, but raises no labels.
 */
import { clock } from '../clock';
import { Ease } from '../ease';
import { Event } from '../event';
import { EventSource } from '../eventSource';
import type { Sprite } from '../sprite';
import { timer } from '../timers';
import type { TimelineData, TimelineTrack } from './format';

/** An animation saved in a scene. Raises `LABEL` with the name of each label it passes, and `ENDED` when it ran out. */
export class Timeline extends EventSource {
  /** The present frame, fractions included. */
  frame = 0;
  playing = false;
  private loop = false;

  constructor(
    private readonly data: TimelineData,
    private readonly root: Sprite,
    private readonly nodes: ReadonlyMap<string, Sprite>,
  ) {
    super();
  }

  play(from: number | string = 0, loop = true): void {
    this.loop = loop;
    this.playing = true;
    this.show(this.frameOf(from));
    timer.frame(this, this.advance);
  }

  /** Stops where it is, or at a frame or label. */
  stop(at?: number | string): void {
    this.playing = false;
    timer.clearAll(this);
    if (at !== undefined) this.show(this.frameOf(at));
  }

  private frameOf(at: number | string): number {
    return typeof at === 'number' ? at : (this.data.labels?.[at] ?? 0);
  }

  private advance(): void {
    if (this.root.destroyed) {
      this.stop();
      return;
    }
    const { frames, rate } = this.data;
    const from = this.frame;
    // Milliseconds times frames per second: 50 ms at a rate of 24 is 1.2 frames.
    const to = from + (clock.delta * rate) / 1000;
    const over = to >= frames;
    this.show(over ? (this.loop ? to % frames : frames) : to);
    this.tell(from, Math.min(to, frames));
    // A listener to a label may have called `stop`; then no end is raised.
    if (!over || !this.playing) return;
    // With 30 frames, 31.5 wraps to 1.5; counting from -1 takes in a label at frame 0.
    if (this.loop) this.tell(-1, to % frames);
    else {
      // Stops first, so that a listener that calls `play` again is not cancelled.
      this.stop();
      this.emit(Event.ENDED);
    }
  }

  /** The labels after one frame, up to another. */
  private tell(from: number, to: number): void {
    const { labels } = this.data;
    for (const label in labels) if (labels[label] > from && labels[label] <= to) this.emit(Event.LABEL, label);
  }

  private show(frame: number): void {
    this.frame = frame;
    for (const track of this.data.tracks) (this.nodes.get(track.node) as any)[track.prop] = valueAt(track, frame);
  }
}

function valueAt({ keys }: TimelineTrack, frame: number): number {
  const next = keys.findIndex(key => key[0] > frame);
  if (next < 0) return keys[keys.length - 1][1];
  if (next === 0) return keys[0][1];
  // The ease belongs to the key being left. Between [0, 10] and [20, 50], frame 5 passes 5, 10, 40
  // and 20.
  const [start, value, ease = 'linear'] = keys[next - 1];
  const [end, target] = keys[next];
  return Ease[ease as keyof typeof Ease](frame - start, value, target - value, end - start);
}

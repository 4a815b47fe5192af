import { ProgressBar, registerNode, Sprite } from '../../engine';
import { type BoxOfRewards, RewardBox } from './RewardBox';

/** Half a box: the last one ends with the track. */
const HALF = 48;
const THICK = 22;

export interface Milestone extends BoxOfRewards {
  need: number;
}

/** A bar that fills up to boxes with rewards, which stand at their thresholds. */
export class RewardTrack extends Sprite {
  /** The boxes stand as far apart as their thresholds are, and not evenly. */
  proportional = false;
  /** It fills from below. */
  upright = false;
  private readonly bar = this.addChild(new ProgressBar('res/image/com/ui/track-gold.png'));
  private boxes: RewardBox[] = [];

  constructor() {
    super();
    this.bar.sizeGrid = '0,12,0,12';
    this.bar.height = THICK;
  }

  /** `take` is given the place of a box that is ready, from 0 on. */
  show(value: number, steps: readonly Milestone[], take: (index: number) => void): void {
    const { bar, upright } = this;
    const length = upright ? this.height : this.width;
    bar.width = length;
    bar.rotation = upright ? -90 : 0;
    bar.x = upright ? HALF - THICK / 2 : 0;
    bar.y = upright ? length : HALF - THICK / 2;
    const ends = this.endsOf(steps, length - HALF);
    bar.value = reached(value, steps, ends) / length;
    while (this.boxes.length > steps.length) this.boxes.pop()!.destroy();
    steps.forEach((step, i) => {
      const box = (this.boxes[i] ??= this.addChild(new RewardBox()));
      box.x = upright ? 0 : ends[i] - HALF;
      box.y = upright ? length - ends[i] - HALF : 0;
      box.show(step, () => take(i));
    });
  }

  private endsOf(steps: readonly Milestone[], length: number): number[] {
    const last = steps.at(-1)?.need || 1;
    return steps.map(({ need }, i) => length * (this.proportional ? need / last : (i + 1) / steps.length));
  }
}

/** How far the bar is filled: between two boxes by what is still missing. */
function reached(value: number, steps: readonly Milestone[], ends: readonly number[]): number {
  const next = steps.findIndex(({ need }) => value < need);
  if (next < 0) return Number.POSITIVE_INFINITY;
  const [need, end] = next > 0 ? [steps[next - 1].need, ends[next - 1]] : [0, 0];
  return end + ((ends[next] - end) * (value - need)) / (steps[next].need - need);
}

registerNode('RewardTrack', RewardTrack);

declare global {
  interface SceneClasses {
    RewardTrack: RewardTrack;
  }
}

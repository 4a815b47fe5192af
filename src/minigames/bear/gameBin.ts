import { Global, Utils } from '../../core';
import { Sprite, timer } from '../../engine';
import { addPicture, type Bin } from './parts';
import type { startPage } from './startPage';

const looks = {
  default: ['game_bin.png', 112],
  super_1: ['game_bin2.png', 112],
  super_2: ['game_bin3.png', 200],
} as const;

const FIRST = 5;
const BATCH = 11;
/** A new batch comes when the top of the stack has come down to this. */
const NEXT_BATCH_AT = -300;

/** The floes that lie above one another, and the island at their end. Never on the stage itself: it owns the steps. */
export class gameBin extends Sprite {
  /** All that scrolls, in the order in which it came. */
  readonly binStageArray: Bin[] = [];
  private readonly w = Global.STAGE_WIGTH;
  private readonly h = Global.SIGHT_HEIGHT;

  constructor(
    private readonly box: Sprite,
    private readonly start: startPage,
  ) {
    super();
  }

  /** Fades in the first floes. `done` comes once the floe and the tree that stand there already belong to the stack. */
  initBin(done: () => void): void {
    const { h } = this;
    for (let i = 0; i < FIRST; i++) this.addBinToStage((i + 1) * Math.round(0.15 * h) - Math.round(0.22 * h), 0);
    timer.frame(this, this.fadeIn, [done]);
  }

  private fadeIn(done: () => void): void {
    for (const bin of this.binStageArray) {
      bin.alpha = Math.min(bin.alpha + 0.05, 1);
      bin.y += Math.round(0.0025 * this.h);
    }
    if (this.binStageArray[0].alpha < 0.999) return;
    timer.clear(this, this.fadeIn);
    const { start_di, start_tree } = this.start;
    start_tree.myName = 'tree';
    this.binStageArray.push(start_di, start_tree);
    done();
  }

  /** The higher the bear has come, the farther apart they lie. */
  addNewBin(JumpNum: number): void {
    const top = this.highest();
    if (top <= NEXT_BATCH_AT) return;
    const gap = Math.round(0.15 * this.h) + 3 * JumpNum;
    for (let i = 1; i <= BATCH; i++) this.addBinToStage(top - i * gap);
  }

  addEndBinToStage(): void {
    const y = this.highest() - 2 * Math.round(0.25 * this.h);
    const width = 0.85 * this.w;
    const look = { y, width, height: (width * 584) / 632, binType: 'default', myName: 'end' } as const;
    this.binStageArray.push(addPicture(this.box, 'end_di.png', look));
  }

  private highest(): number {
    return Math.min(this.h, ...this.binStageArray.map(bin => bin.y));
  }

  private addBinToStage(y: number, alpha = 1): void {
    const binType = this.getBinType();
    const [file, height] = looks[binType];
    const width = 0.3 * this.w;
    const x = Utils.random(0, Math.round(0.7 * this.w));
    this.binStageArray.push(addPicture(this.box, file, { x, y, width, height: (width * height) / 243, alpha, binType }));
  }

  /** Most floes are ordinary ones. */
  getBinType(): keyof typeof looks {
    const drawn = Utils.random(0, 8);
    return drawn === 5 ? 'super_1' : drawn === 4 ? 'super_2' : 'default';
  }
}

import { Ease, type Sprite, Tween } from '../../../engine';
import type { ItemData } from '../../../net';
import { type Cell, GridsManager } from '../../../ui';

interface WheelView {
  boxSlots: Sprite;
  boxFrame: Sprite;
  imgPointer: Sprite;
}

interface WheelLook {
  /** Where the prizes stand, one each 45 degrees. */
  places: readonly (readonly [x: number, y: number])[];
  /** Where the first one stands: -90 is at the left. */
  start?: number;
  /** How long the pointer takes for a turn while nobody plays, in ms. */
  idle: number;
  type: number;
  scale: number;
  draw?(cell: Cell, index: number): void;
}

const STEP = 45;
const TURNS = 5;
const SPIN = 5000;

/** Eight prizes in a ring, and a pointer that runs five times round before it stops at one. */
export class Wheel {
  constructor(
    private readonly ui: WheelView,
    private readonly look: WheelLook,
  ) {}

  show(prizes: readonly ItemData[]): void {
    const { places, type, scale, draw } = this.look;
    this.clear();
    prizes.slice(0, places.length).forEach((prize, index) => {
      const [x, y] = places[index];
      const cell = GridsManager.addCell(this.ui.boxSlots, prize, type, { index, x, y, scale });
      draw?.(cell, index);
    });
  }

  clear(): void {
    GridsManager.recycleAllItemModule(this.ui.boxSlots);
  }

  /** Turns slowly on and on. */
  idle(): void {
    const { imgPointer } = this.ui;
    Tween.clearAll(imgPointer);
    imgPointer.rotation %= 360;
    Tween.to(imgPointer, { rotation: imgPointer.rotation + 360 }, this.look.idle, Ease.linear, () => this.idle());
  }

  /** From where it is; `from` begins elsewhere. */
  spin(index: number, done: () => void, from = this.ui.imgPointer.rotation): void {
    const { imgPointer, boxFrame } = this.ui;
    Tween.clearAll(imgPointer);
    boxFrame.visible = false;
    imgPointer.rotation = from;
    Tween.to(imgPointer, { rotation: STEP * index + TURNS * 360 }, SPIN, Ease.circInOut, done);
  }

  /** Stays where it is. */
  stop(): void {
    Tween.clearAll(this.ui.imgPointer);
  }

  /** Frames the prize at which it has stopped. */
  mark(index: number): void {
    const { boxFrame } = this.ui;
    boxFrame.visible = true;
    boxFrame.rotation = (this.look.start ?? 0) + STEP * index;
  }
}

import { Picture, Sprite } from '../../engine';
import { MIDDLE } from './effects';
import { HEIGHT, WIDTH } from './GridType';

interface Mark {
  skin: string;
  /** Which shade lies over the cell; 0 for none. */
  mask: number;
  x?: number;
  y?: number;
}

/** Shades a cell, with a mark on it: that it is chosen, or locked. Of several the latest is seen. */
export class CellOverlay extends Sprite {
  private readonly marks = new Map<string, Mark>();
  private readonly shade = this.addChild(middled(new Picture()));
  private readonly mark = this.addChild(middled(new Picture()));

  constructor() {
    super();
    this.width = WIDTH;
    this.height = HEIGHT;
    this.visible = false;
  }

  holds(name: string): boolean {
    return this.marks.has(name);
  }

  put(name: string, mark: Mark): void {
    this.marks.delete(name);
    this.marks.set(name, mark);
    this.show();
  }

  take(name: string): void {
    if (this.marks.delete(name)) this.show();
  }

  private show(): void {
    const latest = [...this.marks.values()].at(-1);
    this.visible = latest !== undefined;
    if (!latest) return;
    const { skin, mask, x = MIDDLE, y = MIDDLE } = latest;
    this.shade.skin = mask ? `res/image/com/grid/image_mask${mask}.png` : '';
    // The smaller one leaves the lower and right edges free.
    this.shade.x = this.shade.y = mask === 1 ? MIDDLE : MIDDLE - 4;
    Object.assign(this.mark, { skin, x, y });
  }
}

/** Stands with its own middle where it is put. */
export function middled<T extends Sprite>(node: T): T {
  return Object.assign(node, { anchorX: 0.5, anchorY: 0.5 });
}

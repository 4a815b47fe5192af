import { Picture, Sprite } from '../../engine';
import { MIDDLE } from './effects';
import { HEIGHT, WIDTH } from './GridType';

interface Mark {
  /** Empty for the shade alone. */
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

  constructor(private readonly content: Sprite) {
    super();
    this.width = WIDTH;
    this.height = HEIGHT;
  }

  holds(name: string): boolean {
    return this.marks.has(name);
  }

  set(name: string, on: boolean, mark: Mark): void {
    this.marks.delete(name);
    if (on) this.marks.set(name, mark);
    this.show();
  }

  clear(): void {
    this.marks.clear();
    this.show();
  }

  private show(): void {
    const latest = [...this.marks.values()].at(-1);
    this.shade.alpha = [...this.marks.keys()].at(-1) === 'choose' ? 0.25 : 1;
    if (!latest) {
      this.removeSelf();
      return;
    }
    const { skin, mask, x = MIDDLE, y = MIDDLE } = latest;
    this.shade.skin = mask ? `res/image/com/grid/image_mask${mask}.png` : '';
    // The smaller one leaves the lower and right edges free.
    this.shade.x = this.shade.y = mask === 1 ? MIDDLE : MIDDLE - 4;
    this.mark.skin = skin;
    this.mark.x = x;
    this.mark.y = y;
    this.content.addChild(this);
  }
}

/** Stands with its own middle where it is put. */
export function middled<T extends Sprite>(node: T): T {
  return Object.assign(node, { anchorX: 0.5, anchorY: 0.5 });
}

import type { Size } from '../../engine';

/** Distances in px; what is left out is 0. */
export interface RapidLayout {
  paddingTop?: number;
  paddingBottom?: number;
  paddingLeft?: number;
  paddingRight?: number;
  spacingX?: number;
  spacingY?: number;
  /** Of a slot; left out, that of the lowest layer. */
  itemWidth?: number;
  itemHeight?: number;
}

/** Where the slots of a list lie: equal, in rows from left to right. */
export class SlotGrid {
  readonly columns: number;
  private readonly stepX: number;
  private readonly stepY: number;

  /** A column of which at least half fits counts: then all move closer together, so that none is cut off. */
  constructor(
    private readonly layout: RapidLayout,
    readonly slot: Size,
    room: number,
    columns?: number,
  ) {
    const { paddingLeft = 0, paddingRight = 0, spacingX = 0, spacingY = 0 } = layout;
    const width = room - paddingLeft - paddingRight;
    const wanted = Math.round((width + spacingX) / (slot.width + spacingX));
    this.columns = columns ?? Math.max(1, Math.min(wanted, Math.floor(width / slot.width)));
    const widest = Math.floor((width - slot.width) / Math.max(this.columns - 1, 1));
    this.stepX = Math.min(slot.width + spacingX, widest);
    this.stepY = slot.height + spacingY;
  }

  xOf(index: number): number {
    return (this.layout.paddingLeft ?? 0) + (index % this.columns) * this.stepX;
  }

  yOf(index: number): number {
    return (this.layout.paddingTop ?? 0) + Math.floor(index / this.columns) * this.stepY;
  }

  /** Of so many slots, with the room around them. */
  heightOf(count: number): number {
    return count === 0 ? 0 : this.yOf(count - 1) + this.slot.height + (this.layout.paddingBottom ?? 0);
  }

  /** The slots in view, with those within one slot's height below it: from the first up to and without the last. */
  band(count: number, scrolled: number, height: number): [from: number, to: number] {
    const above = scrolled - (this.layout.paddingTop ?? 0) - this.slot.height;
    const below = above + height + 2 * this.slot.height;
    const from = Math.max(Math.ceil(above / this.stepY), 0) * this.columns;
    const to = Math.max(Math.floor(below / this.stepY) + 1, 0) * this.columns;
    return [Math.min(from, count), Math.min(to, count)];
  }
}

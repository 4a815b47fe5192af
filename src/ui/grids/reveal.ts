import { type Sprite, type Timeline, timer } from '../../engine';

/** How long the flash hides the change, in ms. */
const FLASH_TIME = 350;
/** The frame at which a cell has appeared. */
export const APPEARED = 7;

/** The view of a cell: its content, and how that appears. */
export interface Content {
  readonly box: Sprite;
  readonly ani1: Timeline;
}

/** Lets a cell's content come up when the flash is over. Clearing the cell's timers ends it. */
export function reveal(cell: Sprite, view: Content, done?: () => void): void {
  cell.visible = true;
  view.box.visible = false;
  timer.once(FLASH_TIME, cell, appear, [view, done]);
}

function appear({ box, ani1 }: Content, done?: () => void): void {
  box.visible = true;
  ani1.play(0, false);
  done?.();
}

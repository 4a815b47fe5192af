import { Ease, Event, type List, type Sprite, Tween, timer } from '../../engine';

// The cells of a list come in one after the other. Each run begins with them at rest, whatever the last one has left.

export function effect1List(list: List): void {
  enter(list, 1, (cell, k, done) => {
    const { y } = cell;
    cell.alpha = 0;
    cell.y = -10;
    const settle = () => Tween.to(cell, { alpha: 1, y }, 30, null, done);
    Tween.to(cell, { alpha: 0.5, y: y + 20 }, 60, Ease.backOut, settle, k * 50);
  });
}

/** They grow out of their centres. */
export function effect2List(list: List, scale = 1): void {
  timer.once(2, list, growCells, [list, scale]);
}

function growCells(list: List, scale: number): void {
  enter(list, scale, (cell, k, done) => {
    const { x, y } = cell;
    cell.x += cell.width / 2;
    cell.y += cell.height / 2;
    cell.scaleX = cell.scaleY = 0;
    Tween.to(cell, { x, y, scaleX: scale, scaleY: scale }, 90, Ease.backOut, done, k * 30);
  });
}

/** They slide in from the right. */
export function effectList(list: List): void {
  enter(list, 1, (cell, k, done) => {
    const { x } = cell;
    cell.x += 60;
    cell.alpha = 0;
    Tween.to(cell, { x, alpha: 1 }, 150, Ease.quadOut, done, k * 40);
  });
}

function enter(list: List, scale: number, play: (cell: Sprite, k: number, done: () => void) => void): void {
  list.cells.forEach((cell, k) => {
    rest(list, cell, scale);
    cell.once(Event.UNDISPLAY, list, rest, [list, cell, scale]);
    play(cell, k, () => rest(list, cell, scale));
  });
}

/** The cell may serve another entry by now. */
function rest(list: List, cell: Sprite, scale: number): void {
  cell.off(Event.UNDISPLAY, list, rest);
  Tween.clearAll(cell);
  cell.alpha = 1;
  cell.scaleX = cell.scaleY = scale;
  list.placeCell(list.startIndex + list.cells.indexOf(cell));
}

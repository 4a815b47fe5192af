import type { Component, EaseFn } from '../../engine';

type Move = [duration: number, ease?: EaseFn | null, complete?: (() => void) | null, delay?: number];

/** Moves and zooms the layers of a battle: a component of the layer that holds them. */
export interface Camera extends Component {
  initLayer(): void;
  resetCamera(isStop?: boolean): void;
  moveTo(param: { viewX?: number; y?: number }, ...move: Move): void;
  zoomTo(zoom: number, ...move: Move): void;
  quake(xoff: number, yoff: number, time: number, type: number, index: number, a?: number, b?: number): void;
  getInitY(): number;
}

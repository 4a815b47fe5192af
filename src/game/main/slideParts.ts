import { Global } from '../../core';
import { stage, Tween } from '../../engine';
import type { MainView } from './mainView';

/** Where the parts at the edges of the main screen stand, and where they go to clear the view of the city. */
const parts = {
  boxHead: ['y', -126, -246],
  topRight: ['x', 608, 860],
  topLeft: ['x', 0, -720],
  boxRight: ['x', 330, 720],
  boxLeft: ['x', 0, -500],
} as const;

export function slideParts(ui: MainView, show: boolean): void {
  for (const [name, [axis, shown, hidden]] of Object.entries(parts)) {
    const part = ui[name as keyof typeof parts];
    // Tall phones also show what lies above the screens.
    const away = axis === 'y' ? hidden - stage.y : hidden;
    Tween.to(part, { [axis]: show ? shown : away }, 200, null, null, 0, true);
  }
}

/** Brings three of them in from outside. */
export function tweenBoxs({ topLeft, topRight, boxRight }: MainView): void {
  for (const [part, from] of [
    [topLeft, -topLeft.width],
    [topRight, Global.STAGE_WIGTH],
    [boxRight, Global.STAGE_WIGTH + boxRight.width],
  ] as const)
    Tween.from(part, { x: from }, 150, null, null, 0, true);
}

import { type Button, timer } from '../../engine';

/** When no answer comes. */
const PATIENCE = 5000;

/** Takes no second tap until the server has answered: it would pay for a step that nobody has seen yet. */
export function hold(button: Button): void {
  button.mouseEnabled = false;
  timer.once(PATIENCE, button, free, [button]);
}

export function free(button: Button): void {
  timer.clear(button, free);
  button.mouseEnabled = true;
}

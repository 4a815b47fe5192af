import { Global } from '../../core';
import { type Button, timer } from '../../engine';

/** Who could leave once need not wait again, also when he comes back from the server. */
let wasOffered = false;

/**
 * Shows a button that leads out of a game, which the scene hides, once the player has been there for a while: since this
 * showing of the screen, or since a moment in ms that all screens of the game count from.
 */
export function offerExit(button: Button, since = Date.now()): void {
  if (button.visible) return;
  const show = () => {
    button.visible = true;
    wasOffered = true;
  };
  if (wasOffered) {
    show();
    return;
  }
  // The button's own: games clear the timers of their screens in the middle of play.
  timer.after(since + Global.XYX_DELAYTIME * 1000 - Date.now(), button, show);
}

/** In games with a busy ground. */
export function enlargeExit(button: Button): void {
  button.scaleX = button.scaleY = 1.2;
  if (button.text) {
    button.text.fontSize = 30;
    button.text.color = '#ffffff';
    button.text.stroke = 2;
    button.text.strokeColor = '#140d0d';
  }
}

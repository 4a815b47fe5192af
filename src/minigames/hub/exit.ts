import { Global } from '../../core';
import { type Button, Event, timer } from '../../engine';
import type { Panel } from '../../ui';
import { RodaRozeVovuvir } from './RodaRozeVovuvir';

/** Who could leave once need not wait again, also when he comes back from the server. */
let wasOffered = false;

/** For the login and the city. Nothing of the game comes along. */
export function leaveGame(screen: Panel): void {
  RodaRozeVovuvir.enterFromXYX(true);
  screen.close();
}

/**
 * Has a button of a screen lead out of the game. The scene hides it: it shows once the player has been there for a while,
 * since this showing of the screen, or since a moment in ms that all screens of the game count from.
 */
export function offerExit(screen: Panel, button: Button, since = Date.now()): void {
  button.on(Event.CLICK, screen, leaveGame, [screen]);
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

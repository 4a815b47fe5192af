import { Global } from '../../core';
import type { Button } from '../../engine';
import { offerExit } from '../hub/exit';
import { type EventName, events } from './events';
import { TFMainPanel } from './TFMainPanel';

/** The way out of the game. Each time its screen comes back, it looks whether the player may leave by now. */
export function offerLeave(button: Button, screen: object, shown: keyof typeof EventName): void {
  button.visible = false;
  offerExit(TFMainPanel.instance, button);
  events.on(shown, screen, () => {
    if (Date.now() - Global.XYX_STARTTIME > Global.XYX_DELAYTIME * 1000) button.visible = true;
  });
}

import type { Button, View } from '../../engine';
import { Panel } from '../../ui';
import { offerExit } from '../hub/exit';

/** A screen from which the player can go on to the login, once the game has been open for a while. */
export abstract class GamePage extends Panel {
  /** When the home screen was built. */
  static initGameTime = 0;

  abstract override uiClass: new () => View & { btnSkip: Button };

  override onFirst(): void {
    this.setFull();
  }

  override onShow(): void {
    offerExit(this, this.ui.btnSkip, GamePage.initGameTime);
  }
}

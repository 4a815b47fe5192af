import { type Button, Event, type View } from '../../engine';
import { Panel } from '../../ui';
import { offerExit } from '../hub/exit';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';

/** A screen from which the player can go on to the login, once the game has been open for a while. */
export abstract class GamePage extends Panel {
  /** When the home screen was built. */
  static initGameTime = 0;

  abstract override uiClass: new () => View & { btnSkip: Button };

  override onFirst(): void {
    this.setFull();
    this.ui.btnSkip.on(Event.CLICK, this, this.onSkip);
  }

  override onShow(): void {
    offerExit(this.ui.btnSkip, GamePage.initGameTime);
  }

  private onSkip(): void {
    RodaRozeVovuvir.enterFromXYX(true);
    this.close();
  }
}

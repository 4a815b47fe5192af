import { type Button, Event, type View } from '../../engine';
import { Panel } from '../../ui';
import { leaveGame, offerExit } from '../hub/exit';

/** A screen from which the player can go on to the login, once the game has been open for a while. */
export abstract class GamePage extends Panel {
  /** When the home screen was built. */
  static initGameTime = 0;

  abstract override uiClass: new () => View & { btnSkip: Button; backBtn?: Button };
  /** The screen that leads here. */
  former: GamePage | null = null;

  override onFirst(): void {
    this.setFull();
    this.ui.backBtn?.on(Event.CLICK, this, this.onBack);
  }

  override onShow(): void {
    offerExit(this, this.ui.btnSkip, GamePage.initGameTime);
  }

  onBack(): void {
    this.goBack();
  }

  onSkip(): void {
    leaveGame(this);
  }

  /** Also when this screen was opened by itself. */
  goBack(): void {
    this.close();
    this.former?.open();
  }
}

import { type Button, Event, type View } from '../../engine';
import { Panel } from '../../ui';
import { offerExit } from '../hub/exit';
import { ThreeEliminatePlayerMgr } from './ThreeEliminatePlayerMgr';

export const folder = 'MiniGame/threeEliminate';
export const picturesAt = `res/image/com/${folder}`;

/** A screen of the game. From the start screen each other one takes over, and leads back to it. */
export abstract class ThreeEliminatePage extends Panel {
  abstract override uiClass: new () => View & { btnSkip: Button; btn_back?: Button };
  // The one before it has closed: without this one the player would have nowhere to go.
  override essential = true;
  /** The start screen. */
  static home: Panel;

  override onFirst(): void {
    this.setFull();
    this.ui.btn_back?.on(Event.CLICK, this, this.onBackClick);
  }

  override onShow(): void {
    offerExit(this, this.ui.btnSkip, ThreeEliminatePlayerMgr.initGameTime);
    ThreeEliminatePlayerMgr.Instance.on(Event.CHANGE, this, this.showState);
    this.showState();
  }

  override onHide(): void {
    ThreeEliminatePlayerMgr.Instance.offOwner(this);
  }

  /** What the player has: now, and after each change. */
  protected abstract showState(): void;

  takeOver(former: Panel): void {
    former.close();
    this.open();
  }

  onBackClick(): void {
    this.close();
    ThreeEliminatePage.home.open();
  }
}

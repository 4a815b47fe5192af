/*
 * Asks whether to spend a revival item or give up the level. The game passes itself to show() and
 * is paused there; onHide lets it go on, whichever button closed the panel.
 */
import { Event, view } from '../../engine';
import { Panel } from '../../ui';
import { playSound } from '../playSound';
import { folder } from './ThreeEliminatePage';
import { ThreeEliminatePlayerMgr } from './ThreeEliminatePlayerMgr';

/**
 * An ID in the item table, unlike the index by which the game panel takes the item away.
 */
const REVIVE = 5;

interface Game {
  /** While it is asked nothing can be tapped there. */
  pause(isPaused: boolean): void;
  onBackClick(): void;
  rebornGame(): void;
}

/** The tray is full. */
export class ThreeEliminateResultPanel extends Panel {
  static readonly instance = new ThreeEliminateResultPanel();
  uiClass = view(`${folder}/ThreeEliminateResultPanel`);
  override essential = true;
  private game!: Game;

  show(game: Game): void {
    this.game = game;
    game.pause(true);
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false);
    this.ui.btn_cancel.on(Event.CLICK, this, this.onCancel);
    this.ui.btn_confirm.on(Event.CLICK, this, this.onConfirm);
  }

  override onShow(): void {
    playSound('lose');
    this.ui.txtCount.text = `×${this.count}`;
  }

  override onHide(): void {
    this.game.pause(false);
  }

  private get count(): number {
    return ThreeEliminatePlayerMgr.Instance.ItemList.find(({ ID }) => ID === REVIVE)?.num ?? 0;
  }

  private onCancel(): void {
    this.close();
    this.game.onBackClick();
  }

  private onConfirm(): void {
    // The panel only checks the count; the game itself spends the item in rebornGame and moves
    // three cards out of the tray.
    this.close();
    if (this.count > 0) this.game.rebornGame();
    else ThreeEliminatePlayerMgr.Instance.toast('zero_prop');
  }
}

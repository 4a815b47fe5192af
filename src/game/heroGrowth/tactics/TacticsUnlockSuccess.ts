/*
 * Tells that a slot has been opened. The answer stores hero and slot, closes the unlock panel if
 * it is on stage and opens this one, which plays a sound.
 */
import { MySoundManager } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel } from '../../../ui';
import { TacticsUnlockPanel } from './TacticsUnlockPanel';

/** A slot is open, and leads on to its first tactic. */
export class TacticsUnlockSuccess extends Panel {
  static readonly instance = new TacticsUnlockSuccess();
  uiClass = view('heroSystem/tactics/TacticsUnlockSuccess');

  private ind = 0;
  private pos = 0;

  GC_ZHANFA_LOCK_DO(ind: number, pos: number): void {
    this.ind = ind;
    this.pos = pos;
    if (TacticsUnlockPanel.instance.inStage()) TacticsUnlockPanel.instance.close();
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnGrasp.on(Event.CLICK, this, this.goOn);
  }

  override onShow(): void {
    MySoundManager.playUISound('breakout');
  }

  /**
   * Asks about the slot that was just opened, with the numbers kept from the answer.
   */
  private goOn(): void {
    this.close();
    Msg.CG_ZHANFA_GRID_QUERY(this.ind, this.pos);
  }
}

/*
 * Shows the energy and rewards that a layer has brought, with an effect that lives only as long as
 * the panel is shown.
 */
import { type Magic, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import type { ItemData } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';

/** What a layer of the relic has brought. */
export class FamilyMjStageReward extends Panel {
  static readonly instance = new FamilyMjStageReward();
  uiClass = view('familyMj/FamilyMjStageReward');

  private energy = 0;
  private relicStatus = 0;
  private rewards: readonly ItemData[] = [];
  private effect: Magic | null = null;

  /**
   * The values are stored before `open()`, because `onShow` reads them from the fields.
   */
  show(energy: number, relicStatus: number, rewards: readonly ItemData[]): void {
    this.energy = energy;
    this.relicStatus = relicStatus;
    this.rewards = rewards;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.boxMain.on(Event.CLICK, this, () => this.close());
    this.ui.amount.init(null, null, 'res/image/com/familyMj/icon_shandianqiu.png');
  }

  override onShow(): void {
    const { ui, energy } = this;
    ui.imgCleared.visible = this.relicStatus === 1;
    ui.rewards.show(this.rewards);
    // The picture appears for exactly 1, the amount for anything above 0: an energy of 5 shows
    // only +5.
    ui.imgEnergy.visible = energy === 1;
    ui.amount.visible = energy > 0;
    ui.amount.txtMoney.text = `+${energy}`;
    // An effect left from an earlier showing is disposed first, so that two never play at once.
    this.effect?.dispose();
    this.effect = Utils.playMagic(ui.boxEffect, 0, 0, 10210);
  }

  override onHide(): void {
    this.effect?.dispose();
    // Forgotten after disposal, so the next `onShow` does not dispose it a second time.
    this.effect = null;
  }
}

declare global {
  interface Features {
    FamilyMjStageReward: FamilyMjStageReward;
  }
}

features.FamilyMjStageReward = FamilyMjStageReward.instance;

/*
 * Opens and closes the bars of a battle together and offers this to other features through the
 * registry.
 */
import { features } from '../../core';
import { BattleRt } from './BattleRt';
import { BattleTop } from './BattleTop';
import { SpeedGuidePanel } from './SpeedGuidePanel';

/** The bars above and below a battle. */
export class BattlePanel {
  static readonly instance = new BattlePanel();
  isGuide = false;

  show(): void {
    BattleTop.instance.open();
    BattleRt.instance.open();
    this.isGuide = false;
  }

  checkGuide(): void {
    this.isGuide = false;
  }

  hide(): void {
    // Includes the speed guide, which show does not open; panels that are not on stage are left
    // alone.
    for (const panel of [BattleTop, BattleRt, SpeedGuidePanel]) if (panel.instance.inStage()) panel.instance.close();
  }
}

declare global {
  interface Features {
    BattlePanel: BattlePanel;
  }
}

features.BattlePanel = BattlePanel.instance;

/*
 * Shows both lines of a gem soul that a caller hands over, and registers itself in `features` to
 * be reached from elsewhere.
 */
import { view } from '../../../engine';
import type { SoulAttrNet } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import './SoulLine';

/** What the gems of a hero's treasure bring, for whoever looks at it. */
export class LianBaoAttrPanel extends Panel {
  static readonly instance = new LianBaoAttrPanel();
  uiClass = view('bag/LianBaoAttrPanel');

  private soul!: SoulAttrNet;

  show([soul]: readonly SoulAttrNet[]): void {
    // An empty list opens nothing, so onShow can count on a soul.
    if (!soul) return;
    // Stored before opening, because onShow reads it.
    this.soul = soul;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.ui.soul1.show(this.soul);
    this.ui.soul2.show(this.soul);
  }
}

declare global {
  interface Features {
    LianBaoAttrPanel: LianBaoAttrPanel;
  }
}

features.LianBaoAttrPanel = LianBaoAttrPanel.instance;

/*
 * Holds an invitation back until the city has been shown, then opens it with the offered items.
 * The message either opens the panel at once or waits for one city_complete event, depending on
 * isComplete. Its button leads to the river through the panel id, so the river asks the server for
 * its status first.
 */
import { Event, view } from '../../engine';
import type { ItemData } from '../../net';
import { PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { NewsPanel } from '../main/NewsPanel';

/** Invites the player to the river. */
export class HappyFishLoginTipPanel extends NewsPanel {
  static readonly instance = new HappyFishLoginTipPanel();
  uiClass = view('happyFish/HappyFishLoginTipPanel');

  showItem: readonly ItemData[] = [];
  /** The city has been shown since the login. It raises `city_complete` each time. */
  isComplete = false;

  GC_HAPPYFISH_OPEN_TIPS(showItem: readonly ItemData[]): void {
    // Stored before the wait: of two invitations that come before the city, the later one's items
    // are shown.
    this.showItem = showItem;
    if (this.isComplete) this.openInQuiet();
    else this.once('city_complete', this, this.openInQuiet);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnGo.on(Event.CLICK, this, this.go);
  }

  override onShow(): void {
    super.onShow();
    this.ui.rewards.show(this.showItem);
  }

  private go(): void {
    this.close();
    PanelManager.open(PanelDefine.PANEL_ID_6000);
  }
}

declare global {
  interface Features {
    HappyFishLoginTipPanel: HappyFishLoginTipPanel;
  }
}

// Other code reaches the panel through features, without importing this module.
features.HappyFishLoginTipPanel = HappyFishLoginTipPanel.instance;

/*
 * Offers either the download of the client or the reward for it, depending on the status the page
 * passes to show(). The panel opens only when the server answers with rewards; an empty list means
 * they were already had, and the main panel's offer is taken away instead. Claiming ends the same
 * way, with the rewards of the last query shown.
 */
import { features } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, handle, type ItemData, Msg } from '../../../net';
import { PlatformManager } from '../../../platform';
import { Panel, RewardCommonPanel } from '../../../ui';

/**
 * Has to stand above the class, whose static instance reads it while the class is being set up.
 */
const MISSING = 0;
const DOWNLOADED = 1;

/** Rewards players of the page who play in the publisher's own client as well. */
export class H5DownloadPanel extends Panel {
  static readonly instance = new H5DownloadPanel();
  uiClass = view('platform/vellumor/H5DownloadPanel');

  private status = MISSING;
  private items: ItemData[] = [];
  private isWanted = false;

  /** The page says whether the client has been downloaded. Opens with the rewards. */
  show(status: number): void {
    this.status = status;
    this.isWanted = true;
    this.request(() => Msg.CG_WEIDUAN_DOWNLOAD_REWARD_QUERY());
  }

  GC_WEIDUAN_DOWNLOAD_REWARD_QUERY(reward: ItemData[]): void {
    this.items = reward;
    // Who has had them is offered nothing more.
    if (reward.length === 0) features.MainPanel?.showH5Download(null);
    else if (this.inStage() || this.isWanted) this.showAnswer();
    // Cleared after an empty answer too, or a later one could open the panel unasked.
    this.isWanted = false;
  }

  GC_WEIDUAN_DOWNLOAD_REWARD_GET(): void {
    this.close();
    features.MainPanel?.showH5Download(null);
    // The answer to the claim carries no items, so those kept from the query are shown.
    RewardCommonPanel.instance.show(this.items);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnDownload.on(Event.CLICK, this, this.download);
    this.ui.btnGet.on(Event.CLICK, this, () =>
      askOnce('GC_WEIDUAN_DOWNLOAD_REWARD_GET', () => Msg.CG_WEIDUAN_DOWNLOAD_REWARD_GET()),
    );
  }

  override onShow(): void {
    const { rewards, btnDownload, btnGet } = this.ui;
    rewards.show(this.items);
    // Status 0 shows the download button, 1 the claim button, and any other value neither.
    btnDownload.visible = this.status === MISSING;
    btnGet.visible = this.status === DOWNLOADED;
  }

  private download(): void {
    PlatformManager.startH5Download();
    this.close();
  }
}

declare global {
  interface Features {
    H5DownloadPanel: { show(status: number): void };
  }
}

const { instance } = H5DownloadPanel;
features.H5DownloadPanel = instance;
handle('PresentHandler', {
  GC_WEIDUAN_DOWNLOAD_REWARD_QUERY: reward => instance.GC_WEIDUAN_DOWNLOAD_REWARD_QUERY(reward),
  GC_WEIDUAN_DOWNLOAD_REWARD_GET: () => instance.GC_WEIDUAN_DOWNLOAD_REWARD_GET(),
});

/*
 * Shows how many of the day's rewarded shares are used up, and shows the gift when that count has
 * risen. Every opening starts with a query: show() notes the wish and asks, and the answer stores
 * the data and brings up the panel. Answers also come unasked after a share, and these must not
 * open a closed panel.
 */
import { features, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { type DailyShareData, handle, Msg } from '../../../net';
import { PlatformManager } from '../../../platform';
import { Panel, PanelDefine, PanelManager, RewardCommonPanel } from '../../../ui';

/** Offers a gift for each of the first shares of the day. */
export class SimpleSharePanel extends Panel {
  static readonly instance = new SimpleSharePanel();
  uiClass = view('platform/wx/SimpleSharePanel');

  private data: DailyShareData | null = null;
  private isWanted = false;

  /** Opens with the answer. */
  show(): void {
    this.isWanted = true;
    this.request(() => Msg.CG_DAILYSHARE_QUERY());
  }

  GC_DAILYSHARE_QUERY(data: DailyShareData): void {
    // Has to be read before data is replaced. A step from 1 to 2 shows the gift; the first answer
    // is compared with itself and a new day's fall from 3 to 0 is no rise, so neither shows one.
    const shared = this.data?.finishCnt ?? data.finishCnt;
    this.data = data;
    if (data.finishCnt > shared) RewardCommonPanel.instance.show(data.itemData);
    if (this.inStage() || this.isWanted) this.showAnswer();
    this.isWanted = false;
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnShare.on(Event.CLICK, this, () => PlatformManager.share());
  }

  override onShow(): void {
    // Without an answer there is nothing to fill in.
    if (!this.data) return;
    const { finishCnt, maxCnt, itemData } = this.data;
    this.ui.txtCount.text = LangManager.getLangArg('分享次数：{1}/{2}', [finishCnt, maxCnt]);
    this.ui.rewards.show(itemData, finishCnt >= maxCnt);
  }

  protected override onNewDay(): void {
    // Leaves isWanted alone, so the new count redraws an open panel but does not open a closed
    // one.
    this.request(() => Msg.CG_DAILYSHARE_QUERY());
  }
}

declare global {
  interface Features {
    SimpleSharePanel: SimpleSharePanel;
  }
}

const { instance } = SimpleSharePanel;
features.SimpleSharePanel = instance;
PanelManager.register([PanelDefine.PANEL_ID_144], instance, () => instance.show());
handle('PresentHandler', { GC_DAILYSHARE_QUERY: data => instance.GC_DAILYSHARE_QUERY(data) });

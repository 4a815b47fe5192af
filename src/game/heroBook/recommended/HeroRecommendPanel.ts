/*
 * Shows the line-ups as a column of entries which it stacks by hand, because an entry changes its
 * height when it unfolds. Opening empties the column and asks the server; the answer builds the
 * entries anew. A click folds, unfolds and restacks, in that order. The handlers at the end pass
 * both server answers to the one instance.
 */
import { Event, view } from '../../../engine';
import { handle, Msg, type ZHENRONGTUIJIAN_INFO } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { HeroBagPanel } from '../../hero/HeroBagPanel';
import { HeroRecommendItem } from './HeroRecommendItem';

const GAP = 20;

/** Line-ups that go well together, with a reward for having all who belong to one. */
export class HeroRecommendPanel extends Panel {
  static readonly instance = new HeroRecommendPanel();
  uiClass = view('heroSystem/HeroRecommendPanel');
  override res = ['res/image/com/config/heroSystem/HeroRecommendItem.json'];
  private list: ZHENRONGTUIJIAN_INFO[] = [];
  private items: HeroRecommendItem[] = [];

  override onFirst(): void {
    this.setDialog();
    const { vScrollBar } = this.ui.panelItems;
    if (vScrollBar) vScrollBar.elasticBackTime = 200;
  }

  override onShow(): void {
    this.clear();
    Msg.CG_ZHENRONGTUIJIAN_QUERY();
  }

  GC_ZHENRONGTUIJIAN_QUERY(list: ZHENRONGTUIJIAN_INFO[]): void {
    // Sorts the received array itself, so entries stand by id in whatever order they were sent.
    this.list = list.sort((a, b) => a.id - b.id);
    // The answer can arrive after the panel has closed; then no entries are built.
    if (!this.inStage()) return;
    // Without this, a second answer would add its entries below the old ones.
    this.clear();
    this.items = this.list.map(entry => {
      const item = this.ui.panelItems.addChild(HeroRecommendItem.getInstance());
      item.setData(entry);
      item.btnShow.on(Event.CLICK, this, this.unfold, [item]);
      item.btnHide.on(Event.CLICK, this, this.unfold, [null]);
      return item;
    });
    this.resetPanelData();
  }

  GC_ZHENRONGTUIJIAN_GET(id: number): void {
    const item = this.items.find(({ data }) => data.id === id);
    if (!this.inStage() || !item) return;
    // With flag 2 the entry shows txtReward instead of btnReward.
    item.data.flag = 2;
    item.setData(item.data, false);
    HeroBagPanel.instance.refreshRed();
    features.DrawcardPanel?.refreshRed();
  }

  /** Opens one entry and closes all others. */
  private unfold(chosen: HeroRecommendItem | null): void {
    // Folding comes first, and stacking last, since resetPanelData reads the final heights. With
    // null, all stay folded.
    this.resetPanelheight();
    chosen?.unfold();
    this.resetPanelData();
  }

  /** Closes all entries; `resetPanelData` then moves them together. */
  resetPanelheight(): void {
    for (const item of this.items) item.fold();
  }

  resetPanelData(): void {
    // Folded entries of 290 stand at 0, 310, 620.
    let y = 0;
    for (const item of this.items) {
      item.y = y;
      y += item.height + GAP;
    }
  }

  private clear(): void {
    for (const item of this.items) item.dispose();
    this.items = [];
  }
}

declare global {
  interface Features {
    HeroRecommendPanel: HeroRecommendPanel;
  }
}

features.HeroRecommendPanel = HeroRecommendPanel.instance;

handle('HeroHandler', {
  GC_ZHENRONGTUIJIAN_QUERY: list => HeroRecommendPanel.instance.GC_ZHENRONGTUIJIAN_QUERY(list),
  GC_ZHENRONGTUIJIAN_GET: id => HeroRecommendPanel.instance.GC_ZHENRONGTUIJIAN_GET(id),
});

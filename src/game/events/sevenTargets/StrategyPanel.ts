/*
 * Shows the pages of `stragegyConfig`, one for each tab. Opening the screen and changing the tab
 * both lead to `onTab`, which fills in title and text.
 */
import { ConfigManager, LangManager } from '../../../core';
import { type Button, Handler, view } from '../../../engine';
import { Panel } from '../../../ui';

/** Advice for the first days, page by page. */
export class StrategyPanel extends Panel {
  static readonly instance = new StrategyPanel();
  uiClass = view('yuying/seventarget/StrategyPanel');

  /** It begins with the first page, whatever leads there. */
  show(_type = 0): void {
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { tab } = this.ui;
    tab.selectHandler = new Handler(this, this.onTab);
    ConfigManager.stragegyConfig.forEach(({ title }, i) => {
      const item = tab.items[i] as Button | undefined;
      if (item) item.label = title;
    });
  }

  override onShow(): void {
    this.onTab(0);
  }

  onTab(index: number): void {
    const { tab, txtName, txtContent, panel } = this.ui;
    // Setting the index calls this method again through `selectHandler`. Returning here keeps the
    // page from being filled twice.
    if (tab.selectedIndex !== index) {
      tab.selectedIndex = index;
      return;
    }
    const page = ConfigManager.stragegyConfig[index];
    txtName.text = page?.title ?? '';
    txtContent.innerHTML = LangManager.getLang(page?.content ?? '');
    // Back to the top, or a new page would start where the last one was left.
    panel.scrollTo();
  }
}

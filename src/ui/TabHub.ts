import { MySoundManager } from '../core';
import { Handler, type List, type Sprite, type TabBar } from '../engine';
import { CenterBroadcast } from './notices';
import type { Panel } from './Panel';

/** A screen that can lie in the box of another one. */
export type TabPage = Pick<Panel, 'open' | 'close' | 'setParent'>;

interface Tabs {
  /** The tabs: fixed ones, or a list of those that the server has named. */
  bar: TabBar | List;
  /** The node that the pages lie in. They take its size. */
  box: Sprite;
  /**
   * The page of a tab. One that is not there yet says so to the player, and the tab before is chosen again; `null` leaves
   * the page before in the box.
   */
  page(index: number): TabPage | null | undefined;
  /** Hears of the chosen tab before its page opens. With `false` the tab waits for `enter` or `refuse`. */
  choose?(index: number, page: TabPage): boolean | void;
}

/**
 * Screens that take turns in a box of another one. They close with it.
 *
 *     this.hub = new TabHub(this, { bar: btnTab, box: boxPanel, page: index => [BagPanel.instance, features.ForgePanel][index] });
 *     this.hub.select(this.curType); // in onShow
 */
export class TabHub {
  /** The tab whose page was opened last. */
  shown = -1;
  private page: TabPage | null = null;
  /** The first tab of a showing makes no sound. */
  private isFirst = true;

  constructor(
    private readonly screen: Panel,
    private readonly tabs: Tabs,
  ) {
    tabs.bar.selectHandler = new Handler(this, this.onTab);
    screen.pushHidedCallback(new Handler(this, this.onHide));
  }

  /** Chooses a tab. One that is chosen already opens its page anew. */
  select(index: number): void {
    const { bar } = this.tabs;
    if (bar.selectedIndex === index) this.onTab(index);
    else bar.selectedIndex = index;
  }

  /** What a tab has waited for is there. The player may have gone on to another one meanwhile. */
  enter(index: number): void {
    const page = this.tabs.page(index);
    if (!page || !this.screen.inStage() || this.tabs.bar.selectedIndex !== index) return;
    this.clear();
    this.shown = index;
    this.page = page;
    page.setParent(this.tabs.box);
    page.open();
  }

  /** The chosen tab cannot be entered: back to the one before, or to the first. `index` is the one that has waited. */
  refuse(index?: number): void {
    const { bar } = this.tabs;
    if (index !== undefined && (!this.screen.inStage() || bar.selectedIndex !== index)) return;
    if (this.shown < 0 && bar.selectedIndex > 0) this.shown = 0;
    const handler = bar.selectHandler;
    // If its page is still open, it must not be opened again.
    if (this.page) bar.selectHandler = null;
    this.select(this.shown);
    bar.selectHandler = handler;
  }

  /** Empties the box. */
  clear(): void {
    this.page?.close();
    this.page = null;
  }

  private onTab(index: number): void {
    if (index < 0) return;
    if (!this.isFirst) MySoundManager.playUISound('page');
    this.isFirst = false;
    const page = this.tabs.page(index);
    if (page === undefined) {
      CenterBroadcast.notYet();
      if (this.shown !== index) this.refuse();
    } else if (page && this.tabs.choose?.(index, page) !== false) this.enter(index);
  }

  private onHide(): void {
    this.clear();
    this.shown = -1;
    this.isFirst = true;
  }
}

/** Hides some tabs of a bar; the others close up. */
export function showTabs({ items, space }: TabBar, seen: readonly boolean[]): void {
  let x = 0;
  items.forEach((item, i) => {
    item.visible = seen[i];
    if (!seen[i]) return;
    item.x = x;
    x += item.width + space;
  });
}

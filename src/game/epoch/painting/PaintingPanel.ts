/*
 * Shows the wall one group at a time and is the place where every new state of the wall arrives.
 * Choosing a tab, closing the deeds dialog and opening the panel all end in ask(); a drawing
 * finished in PaintingDetailPanel is answered by the same message. The handler compares the new
 * counts with the kept ones to notice a success, closes the detail dialog, and then redraws list
 * and dots.
 */
import { HelpDefine } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { type Handlers, handle, Msg, type WallPaintNet } from '../../../net';
import { CenterBroadcast, CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../../ui';
import { PaintingDetailPanel } from './PaintingDetailPanel';
import { PaintingFengBeiPanel } from './PaintingFengBeiPanel';
import './PaintingItem';
import type { PaintingItem } from './PaintingItem';

type Answer = Parameters<Handlers['BusinessHandler']['GC_BUSINESS_WALLPAINT_QUERY']>;

/** The wall paintings, group by group. */
export class PaintingPanel extends Panel {
  static readonly instance = new PaintingPanel();
  uiClass = view('painting/PaintingPanel');
  override res = ['painting'];

  selectIndex = -1;
  statusList: Answer[0] = [];

  show(): void {
    this.openAnew();
  }

  override onFirst(): void {
    this.setFull();
    const { btnFengBei, btnHelp, btnMainType, listContent } = this.ui;
    btnFengBei.on(Event.CLICK, this, () => PaintingFengBeiPanel.instance.show());
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_214));
    // Claimed colours may make a painting affordable, so the wall and its dots are asked for again
    // once the deeds are closed.
    PaintingFengBeiPanel.instance.pushHidedCallback(new Handler(this, this.ask));
    btnMainType.selectHandler = new Handler(this, this.onMainTypeChange);
    listContent.renderHandler = new Handler(this, this.drawPainting);
  }

  override onShow(): void {
    // -1 matches no tab, so the next call gets past its guard and asks the server even if the
    // first tab was the last one shown.
    this.selectIndex = -1;
    this.onMainTypeChange(0);
  }

  private onMainTypeChange(value: number): void {
    if (value === this.selectIndex) return;
    // Set before the tab is selected, so a nested call with the same value returns at the guard.
    this.selectIndex = value;
    this.ui.btnMainType.selectedIndex = value;
    this.ask();
  }

  private ask(): void {
    // Tabs count from 0, groups on the server from 1.
    Msg.CG_BUSINESS_WALLPAINT_QUERY(this.selectIndex + 1);
  }

  GC_BUSINESS_WALLPAINT_QUERY(statusList: Answer[0], list: readonly WallPaintNet[], taskRed: number): void {
    const dialog = PaintingDetailPanel.instance;
    // A group whose count rose, say from 1 to 2, means a painting was drawn. A group without an
    // old entry is compared with itself, so the first answer counts as no success.
    const isDrawn = statusList.some(({ lv }, i) => lv > (this.statusList[i]?.lv ?? lv));
    // The reward is read from the dialog, so this comes before it is closed.
    if (isDrawn && dialog.inStage()) CenterBroadcast.showItem(dialog.reward);
    if (dialog.inStage()) dialog.close();
    this.statusList = statusList;
    if (!this.initFlag) return;
    const { ui } = this;
    ui.listContent.scrollTo(0);
    ui.listContent.array = [...list];
    [ui.imgRedPoint0, ui.imgRedPoint1, ui.imgRedPoint2, ui.imgRedPoint3].forEach((dot, i) => {
      dot.visible = statusList[i]?.status === 1;
    });
    ui.imgRedFengBei.visible = taskRed > 0;
  }

  private drawPainting(row: PaintingItem, index: number): void {
    const { array } = this.ui.listContent;
    // Without a status for the group the count is 0, so its paintings show as undrawn.
    row.setData(array[index], this.statusList[this.selectIndex]?.lv ?? 0, array);
    // The tutorial points at it.
    Object.assign(this.ui, { [index]: row });
  }
}

const panel = PaintingPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_318], panel);
handle('BusinessHandler', { GC_BUSINESS_WALLPAINT_QUERY: panel.GC_BUSINESS_WALLPAINT_QUERY.bind(panel) });

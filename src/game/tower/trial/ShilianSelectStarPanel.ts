/*
 * Lists the passed floors that have one, two or three stars, one tab for each number. Selecting a
 * tab asks for its floors, and a click on a floor opens its details. Tabs count from 0 and stars
 * from 1, so every exchange with the server shifts the index by one.
 */
import { LangManager } from '../../../core';
import { type Button, Event, Handler, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel } from '../../../ui';
import { ShilianInfoPanel } from './ShilianInfoPanel';

/** Leads to the floors where stars are still to be won. */
export class ShilianSelectStarPanel extends Panel {
  static readonly instance = new ShilianSelectStarPanel();
  uiClass = view('shilian/ShilianSelectStarPanel');
  override res = ['shilian'];

  private floors: readonly number[] = [];

  override onFirst(): void {
    this.setDialog();
    const { btnTab, list } = this.ui;
    btnTab.selectHandler = new Handler(this, this.onTab);
    list.renderHandler = new Handler(this, ({ btnFloor }: { btnFloor: Button }, index: number) => {
      btnFloor.label = LangManager.getLangArg('第{1}层', [this.floors[index]]);
      btnFloor.on(Event.CLICK, this, this.look, [this.floors[index]]);
    });
  }

  override onShow(): void {
    this.ui.btnTab.selectedIndex = 0;
  }

  override onHide(): void {
    // A late answer finds -1 + 1 = 0 here, which matches no number of stars.
    this.ui.btnTab.selectedIndex = -1;
  }

  /** The player may have gone on to another tab. */
  GC_SHILIAN_STAR_SELECT(star: number, lvList: readonly number[]): void {
    if (!this.inStage() || star !== this.ui.btnTab.selectedIndex + 1) return;
    // Set before the list, whose render handler looks floors up by index.
    this.floors = lvList;
    this.ui.list.array = [...lvList];
  }

  private onTab(index: number): void {
    if (index >= 0) Msg.CG_SHILIAN_STAR_SELECT(index + 1);
  }

  private look(floor: number): void {
    ShilianInfoPanel.instance.show(floor, true);
  }
}

/*
 * Leads through two pages, the settings and the run, while FamilyMjAutoManage does the exploring.
 * The explorer is given this panel as its dialog, and the panel offers it methods for lines,
 * rewards and the end of the run. Showing the panel starts from empty settings, and hiding it
 * stops the explorer.
 */
import { Event, escapeMarkup, view } from '../../../engine';
import type { ItemData } from '../../../net';
import { cellList, GridType, Log, Panel, type RapidScrollView, RewardCommonPanel } from '../../../ui';
import { FamilyMjAutoManage } from './FamilyMjAutoManage';

/** Sends the explorer who goes on by himself, and tells what he finds. */
export class MjFightAutoPanel extends Panel {
  static readonly instance = new MjFightAutoPanel();
  uiClass = view('familyMj/MjFightAutoPanel');

  private lines: string[] = [];
  private log!: Log;
  private rewards!: RapidScrollView<ItemData>;

  addOneEvent(text: string): void {
    this.lines.push(text);
    this.showLog();
  }

  setRewards(rewards: readonly ItemData[]): void {
    // The view gets a copy, so the caller's read-only list is not handed on.
    this.rewards.updateView([...rewards]);
  }

  /** The run is over. */
  setAutoCompliteState(isOver: boolean): void {
    this.ui.btnComplete.visible = isOver;
    this.ui.btnStop.visible = !isOver;
  }

  override onFirst(): void {
    this.setDialog(false);
    const { ui } = this;
    const explorer = FamilyMjAutoManage.instance;
    // Set once, before the start button can be used.
    explorer.dialog = this;
    this.log = new Log(ui.panelLog);
    this.rewards = cellList<ItemData>(ui.panelRewards, { type: GridType.ITEM2, spacingX: 10, spacingY: 10 });
    ui.checkStamina.on(Event.CHANGE, this, () => void (explorer.isAutoTili = Number(ui.checkStamina.selected)));
    ui.checkShop.on(Event.CHANGE, this, () => void (explorer.isAutoShop = Number(ui.checkShop.selected)));
    ui.btnStart.on(Event.CLICK, this, this.start);
    ui.btnStop.on(Event.CLICK, explorer, explorer.stop);
    ui.btnComplete.on(Event.CLICK, this, this.complete);
  }

  override onShow(): void {
    // Needs the log and the reward list, which onFirst creates.
    this.clear();
    this.turnTo('settings');
  }

  override onHide(): void {
    FamilyMjAutoManage.instance.stop();
  }

  private turnTo(page: 'settings' | 'run'): void {
    this.ui.boxSettings.visible = page === 'settings';
    this.ui.boxRun.visible = page === 'run';
  }

  private clear(): void {
    this.lines = [];
    this.showLog();
    this.setRewards([]);
  }

  private showLog(): void {
    // The text is escaped, so that signs of markup in it are shown as they are.
    this.log.show(
      this.lines.map(text => ({ text: escapeMarkup(text) })),
      true,
    );
  }

  private start(): void {
    this.turnTo('run');
    // Comes before the start, so that whatever the explorer reports from there on has the last
    // word over the buttons.
    this.setAutoCompliteState(false);
    FamilyMjAutoManage.instance.start();
  }

  private complete(): void {
    const explorer = FamilyMjAutoManage.instance;
    // Taken and shown before complete() and stop() run, so the summary does not depend on what
    // they leave of it.
    const { rewardItems } = explorer;
    this.clear();
    if (rewardItems.length > 0) RewardCommonPanel.instance.show(rewardItems);
    explorer.complete();
    explorer.stop();
    this.turnTo('settings');
  }
}

/*
 * Runs the workshop screen with its two pages. The wanted tab is stored by show before the panel
 * opens, because onShow reads it to select the page in the TabHub that onFirst has built.
 */
import { HelpDefine } from '../../core';
import { Event, view } from '../../engine';
import { CommonHelpPanel, Panel, TabHub } from '../../ui';
import { YuPeiMixPanel } from './YuPeiMixPanel';
import { YuPeiResetPanel } from './YuPeiResetPanel';

/** Where pendants are broken down, and strengthened ones made plain again. */
export class YuPeiPanel extends Panel {
  static readonly instance = new YuPeiPanel();
  readonly MIX = 0;
  readonly RESET = 1;
  uiClass = view('smithy/peishi/YuPeiPanel');

  private curType: number = this.MIX;
  private hub!: TabHub;

  show(type: number = this.MIX): void {
    this.curType = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setFull();
    const { tab, boxPanel, btnHelp, txtTitle } = this.ui;
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_208));
    this.hub = new TabHub(this, {
      bar: tab,
      box: boxPanel,
      // A tab's number is its place in this list, so the pages must keep the order of MIX, RESET
      // and the titles below.
      page: type => [YuPeiMixPanel.instance, YuPeiResetPanel.instance][type],
      choose(type) {
        txtTitle.text = ['熔炼', '重置'][type];
      },
    });
  }

  override onShow(): void {
    this.hub.select(this.curType);
  }
}

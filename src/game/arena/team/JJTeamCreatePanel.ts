/*
 * Checks the name and the power typed in, then asks the server to found a team; an empty name
 * stops with a message.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, Msg } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';

/** Founds a team. Once it is there, its own screen takes over. */
export class JJTeamCreatePanel extends Panel {
  static readonly instance = new JJTeamCreatePanel();
  uiClass = view('jingji/team/JJTeamCreatePanel');

  override onFirst(): void {
    this.setDialog();
    this.ui.btnCreate.on(Event.CLICK, this, this.create);
  }

  private create(): void {
    const { inpName, inpZDL } = this.ui;
    if (!inpName.text) {
      CenterBroadcast.show(LangManager.getLang('请输入队伍名称'));
      return;
    }
    if (!inpZDL.text) inpZDL.text = '1';
    // Text without a leading number gives NaN, and that, like 0, becomes 1; "12a" counts as 12.
    const power = Number.parseInt(inpZDL.text, 10) || 1;
    askOnce('GC_JJC_CROSS_TEAM_QUERY', () => Msg.CG_JJC_CROSS_TEAM_CREATE(inpName.text, power));
  }
}

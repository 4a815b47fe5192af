import { LangManager } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { Msg } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';
import { JJMyTeamPanel } from './JJMyTeamPanel';
import { OwnTeam } from './OwnTeam';

const WAIT = 200;

/** Founds a team. */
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
    Msg.CG_JJC_CROSS_TEAM_CREATE(inpName.text, Number.parseInt(inpZDL.text, 10) || 1);
    timer.once(WAIT, this, this.enter);
  }

  /** By then the server has agreed, or has not. */
  private enter(): void {
    if (OwnTeam.members.length === 0) return;
    this.close();
    JJMyTeamPanel.instance.open();
  }
}

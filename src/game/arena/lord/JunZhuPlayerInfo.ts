import { Utils } from '../../../core';
import { view } from '../../../engine';
import { type JJC_CROSS_DEFENCE_TEAM, Msg, type RoleBase } from '../../../net';
import { Panel } from '../../../ui';
import { LORDS } from '../kinds';
import { showTeam, TEAMS } from './teams';

/** The three teams of a lord. */
export class JunZhuPlayerInfo extends Panel {
  static readonly instance = new JunZhuPlayerInfo();
  uiClass = view('jingji/JunZhuPlayerInfo');

  /** Whom the player waits to see. Other dialogs ask for teams as well, and may be closed when those come. */
  private asked = '';
  private lord = '';
  private zhandouli = 0;
  private defenceList: readonly JJC_CROSS_DEFENCE_TEAM[] = [];

  /** Opens when the answer comes. */
  show({ uuid }: RoleBase): void {
    this.asked = uuid;
    this.request(() => Msg.CG_JJC_CROSS_TARGET_DETAIL(LORDS, uuid));
  }

  GC_JJC_CROSS_TARGET_DETAIL(
    targetUuid: string,
    targetName: string,
    _identity: string,
    _unionName: string,
    zhandouli: number,
    defenceList: readonly JJC_CROSS_DEFENCE_TEAM[],
  ): void {
    if (targetUuid !== this.asked) return;
    this.asked = '';
    this.lord = targetName;
    this.zhandouli = zhandouli;
    this.defenceList = defenceList;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    const { ui } = this;
    ui.txtName.text = this.lord;
    ui.txtPower.text = Utils.getZdlNum(this.zhandouli);
    TEAMS.forEach((team, i) => {
      showTeam(ui[`lineup${team}`], ui[`txtTeam${team}`], ui[`txtPower${team}`], this.defenceList[i]?.defence ?? [], i);
    });
  }
}

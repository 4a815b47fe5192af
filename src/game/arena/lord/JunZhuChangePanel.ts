/*
 * Lets the player reorder his three defence teams. show keeps the uuid, onShow empties the dialog
 * and asks for that lord's teams, and the answer fills members, from which everything is drawn.
 * Swaps stay local until the confirm button sends the whole order; that button is visible while
 * there may be something to save.
 */
import { CombatDefine, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type JJC_CROSS_DEFENCE_TEAM, Msg, type RoleBase } from '../../../net';
import { Panel, Swap } from '../../../ui';
import { features } from '../../features';
import { LORDS } from '../kinds';
import { lineUpText, showTeam, swapPicture, TEAMS, type Team } from './teams';

const { COMBAT_TYPE10 } = CombatDefine;

/** Sets the order in which the three teams of the defence fight. */
export class JunZhuChangePanel extends Panel {
  static readonly instance = new JunZhuChangePanel();
  uiClass = view('jingji/JunZhuChangePanel');

  private uuid = '';
  private members: Team[] = [];
  private swap!: Swap;

  show({ uuid }: RoleBase): void {
    this.uuid = uuid;
    this.open();
  }

  GC_JJC_CROSS_TARGET_DETAIL(zhandouli: number, defenceList: readonly JJC_CROSS_DEFENCE_TEAM[]): void {
    if (!this.inStage()) return;
    // Keeps the bare teams, in the order of the answer; this order is what confirm sends back.
    this.members = defenceList.map(({ defence }) => defence);
    this.ui.txtPower.text = Utils.numberFix(zhandouli);
    this.draw();
  }

  /** One team as the server reads it. */
  getIndex(team: Team): string {
    return lineUpText([team]);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    // The first function changes members without drawing. The second gets the picked index, below
    // zero when none is picked, and redraws, so exchanged teams become visible there.
    this.swap = new Swap(
      (one, other) => {
        const { members } = this;
        [members[one], members[other]] = [members[other], members[one]];
      },
      picked => {
        this.mark(picked);
        if (picked < 0) ui.btnComfire.visible = true;
        this.draw();
      },
    );
    TEAMS.forEach((team, i) => {
      ui[`btnChange${team}`].on(Event.CLICK, this.swap, this.swap.tap, [i]);
    });
    // Closes first, then hands over to the line-up editor for the same combat type, where the
    // teams themselves can be changed.
    ui.btnAllChange.on(Event.CLICK, this, () => {
      this.close();
      features.ZZTeamShapePanel?.show(COMBAT_TYPE10, '', 1);
    });
    ui.btnComfire.on(Event.CLICK, this, () => {
      // The dialog stays open after saving, and the hidden button returns with the next completed
      // pick.
      Msg.CG_COMBAT_POS_UPDATE(COMBAT_TYPE10, lineUpText(this.members), 0, '');
      ui.btnComfire.visible = false;
    });
  }

  override onShow(): void {
    // Emptied before drawing, which hides the swap buttons and leaves the teams blank until the
    // answer comes.
    this.members = [];
    this.swap.picked = -1;
    this.mark(-1);
    this.draw();
    this.ui.btnComfire.visible = false;
    Msg.CG_JJC_CROSS_TARGET_DETAIL(LORDS, this.uuid);
  }

  private mark(picked: number): void {
    TEAMS.forEach((team, i) => {
      this.ui[`btnChange${team}`].skin = swapPicture(picked === i);
      this.ui[`imgFlag${team}`].visible = picked === i;
    });
  }

  private draw(): void {
    const { ui } = this;
    TEAMS.forEach((team, i) => {
      ui[`btnChange${team}`].visible = this.members.length > 0;
      // A team the answer lacks is drawn as an empty one.
      showTeam(ui[`lineup${team}`], ui[`txtTeam${team}`], ui[`txtPower${team}`], this.members[i] ?? [], i);
    });
  }
}

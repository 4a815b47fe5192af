/*
 * Lets the player exchange members of the team two at a time and sends the resulting order when he
 * confirms. The exchange happens in a local array that each opening empties and the answer fills
 * again; nothing reaches the server before the confirmation.
 */
import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type JJC_CROSS_DEFENCE_TEAM, Msg } from '../../../net';
import { Panel, Swap } from '../../../ui';
import { swapPicture } from '../lord/teams';
import { SEATS, showLineUps } from './members';

/** Sets the order in which the players of the own team fight. */
export class JJTeamChangePanel extends Panel {
  static readonly instance = new JJTeamChangePanel();
  uiClass = view('jingji/team/JJTeamChangePanel');

  private zhandouli = 0;
  private members: JJC_CROSS_DEFENCE_TEAM[] = [];
  private swap!: Swap;

  show(zhandouli: number): void {
    this.zhandouli = zhandouli;
    this.open();
  }

  GC_JJC_CROSS_TARGET_DETAIL_TEAM(member: readonly JJC_CROSS_DEFENCE_TEAM[]): void {
    if (!this.inStage()) return;
    // Copied, because the swap below changes the array in place and the message's list is
    // readonly.
    this.members = [...member];
    showLineUps(this.ui, this.members);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.swap = new Swap(
      (one, other) => {
        const { members } = this;
        // With one = 0 and other = 2, the order A, B, C becomes C, B, A.
        [members[one], members[other]] = [members[other], members[one]];
        showLineUps(ui, members);
      },
      picked => this.mark(picked),
    );
    SEATS.forEach((seat, i) => {
      ui[`btnChange${seat}`].on(Event.CLICK, this.swap, this.swap.tap, [i]);
    });
    ui.btnComfire.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    this.members = [];
    // No seat has the index -1, so this stands for nothing picked, and mark(-1) takes the flag off
    // each seat.
    this.swap.picked = -1;
    this.mark(-1);
    showLineUps(this.ui, []);
    this.ui.txtZDL.text = Utils.getZdlNum(this.zhandouli);
    Msg.CG_JJC_CROSS_TARGET_DETAIL_TEAM();
  }

  private mark(picked: number): void {
    SEATS.forEach((seat, i) => {
      this.ui[`btnChange${seat}`].skin = swapPicture(picked === i);
      this.ui[`imgFlag${seat}`].visible = picked === i;
    });
  }

  private confirm(): void {
    // Right after opening the array is still empty, and confirming does nothing.
    if (this.members.length !== SEATS.length) return;
    const [one, two, three] = this.members.map(({ roleBase }) => roleBase.uuid);
    Msg.CG_JJC_CROSS_TEAM_CHANGE(one, two, three);
    this.close();
  }
}

/*
 * Lists players who can be asked into the team. Each opening requests the list again; a tap on a
 * head shows the player, and the button sends him an invitation by his uuid.
 */
import { Event, view } from '../../../engine';
import { type JJC_CROSS_TEAM, Msg } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { showHead } from '../rows';
import { JJTeamRoleInfoPanel } from './JJTeamRoleInfoPanel';

/** Whom the player may ask into his team. */
export class JJTeamInvatePanel extends Panel {
  static readonly instance = new JJTeamInvatePanel();
  uiClass = view('jingji/team/JJTeamInvatePanel');

  private list!: RapidScrollView<JJC_CROSS_TEAM>;

  GC_JJC_CROSS_QUEST_MAY_LIST(member: JJC_CROSS_TEAM[]): void {
    if (this.inStage()) this.list.updateView(member, 'top');
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelPlayers,
      { spacingY: 10 },
      {
        // Both flags are false because handing over the lead or removing somebody makes no sense
        // for a player who is just being invited.
        ItemHead: ({ head }, { roleBase }: JJC_CROSS_TEAM) =>
          showHead(head, roleBase, role => JJTeamRoleInfoPanel.instance.show(role, false, false)),
        ItemText: ({ txtName }, { roleBase }) => void (txtName.text = roleBase.name),
        ItemButton: ({ btnInvate }, { roleBase }) =>
          void btnInvate.on(Event.CLICK, Msg, Msg.CG_JJC_CROSS_TEAM_INV, [roleBase.uuid]),
      },
    );
  }

  override onShow(): void {
    Msg.CG_JJC_CROSS_QUEST_MAY_LIST();
  }
}

/*
 * Shows the applications to join the player's team and sends off the answers. Whoever opens it
 * hands the applicants to show, which keeps them for onShow to draw; onFirst builds the list and
 * ties its buttons to answer and refuseAll. Either way of answering sends a message, takes the
 * rows out at once without waiting for a reply, and then asks the server for the list anew.
 */
import { Hero, LangManager } from '../../../core';
import { Event, pointer, view } from '../../../engine';
import { type JJC_CROSS_TEAM, Msg } from '../../../net';
import { Alert, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { showHead } from '../rows';
import { JJTeamRoleInfoPanel } from './JJTeamRoleInfoPanel';
import { OwnTeam } from './OwnTeam';
import { operations } from './operations';

/**
 * Third argument of CG_JJC_CROSS_TEAM_AGREE. TeamReceiveInvatePanel sends 2 with the same message,
 * so this number tells that the uuid belongs to an applicant and not to an inviter.
 */
const APPLICATION = 1;

/** Who wants to join the player's team. */
export class TeamReceiveApplyPanel extends Panel {
  static readonly instance = new TeamReceiveApplyPanel();
  uiClass = view('jingji/team/TeamReceiveApplyPanel');

  /**
   * Replaced as a whole and not changed in place, so the array that a caller handed to show stays
   * as it was.
   */
  private members: readonly JJC_CROSS_TEAM[] = [];
  private list!: RapidScrollView<JJC_CROSS_TEAM>;

  show(members: readonly JJC_CROSS_TEAM[]): void {
    // Has to be set before the panel opens, because onShow draws from this field.
    this.members = members;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelPlayers,
      { spacingY: 10 },
      {
        ItemHead: ({ head }, { roleBase }: JJC_CROSS_TEAM) =>
          showHead(head, roleBase, role => JJTeamRoleInfoPanel.instance.show(role, false, false)),
        ItemText: ({ txtName }, { roleBase }) => void (txtName.text = roleBase.name),
        ItemButton: ({ btnYes, btnNo }, entry) => {
          // The entry object itself travels with the click, which lets onRefresh find it again by
          // identity.
          btnYes.on(Event.CLICK, this, this.answer, [entry, 1]);
          btnNo.on(Event.CLICK, this, this.answer, [entry, 0]);
        },
      },
    );
    this.ui.btnAutoDel.on(Event.CLICK, this, this.refuseAll);
  }

  override onShow(): void {
    this.list.updateView([...this.members], 'top');
  }

  onRefresh(entry: JJC_CROSS_TEAM): void {
    // The next one moves up under the finger.
    pointer.spendDoubleTap(this.ui.panelPlayers);
    // Compares objects, not uuids: an entry from a list that show has replaced since then removes
    // nothing.
    this.members = this.members.filter(each => each !== entry);
    this.list.updateView([...this.members]);
  }

  private answer(entry: JJC_CROSS_TEAM, isAgree: number): void {
    Msg.CG_JJC_CROSS_TEAM_AGREE(entry.roleBase.uuid, isAgree, APPLICATION);
    // The row goes before the server has replied, so the same application cannot be answered twice
    // from it.
    this.onRefresh(entry);
    Msg.CG_JJC_CROSS_QUEST_APPLY_LIST(OwnTeam.id);
  }

  private refuseAll(): void {
    if (this.members.length === 0) return;
    // Nothing is sent or cleared until the player confirms; with an empty list the question is not
    // even asked.
    Alert.show(LangManager.getLang('是否拒绝所有入队申请？'), answer => {
      if (answer !== Alert.CONFIRM) return;
      // The operation is aimed at the whole list, so the uuid is the player's own and not that of
      // an applicant.
      Msg.CG_JJC_CORSS_OPER_TEAM(Hero.roleBase.uuid, operations.TEAM_OPER_DEL_QUEST);
      this.members = [];
      this.list.updateView([], 'top');
      Msg.CG_JJC_CROSS_QUEST_APPLY_LIST(OwnTeam.id);
    });
  }
}

import { Hero, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type JJC_CROSS_MEMBER_TEAM, Msg } from '../../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { JJTeamCreatePanel } from './JJTeamCreatePanel';
import { JJTeamInfoPanel } from './JJTeamInfoPanel';
import { showMembers, showSeats } from './members';
import { TeamReceiveInvatePanel } from './TeamReceiveInvatePanel';

const PAGE = 5;
/** Whose teams come first: those that lack one player, then the founders, then those that are full. */
const order = [2, 1, 3];

/** Teams that the player may join, a page at a time. */
export class JJTeamHallPanel extends Panel {
  static readonly instance = new JJTeamHallPanel();
  uiClass = view('jingji/team/JJTeamHallPanel');

  /** The first team of the next page. */
  private applyIndex = 0;
  private teamList: readonly JJC_CROSS_MEMBER_TEAM[] = [];
  private list!: RapidScrollView<JJC_CROSS_MEMBER_TEAM>;

  GC_JJC_CROSS_TEAM_QUERY_LIST(memList: readonly JJC_CROSS_MEMBER_TEAM[]): void {
    const asked = this.applyIndex;
    this.applyIndex = memList.length < PAGE ? 0 : asked + PAGE;
    if (!this.inStage()) return;
    this.list.updateView(
      order.flatMap(count => memList.filter(({ member }) => member.length === count)),
      'top',
    );
    if (memList.length === 0 && asked > 0) this.refresh();
  }

  GC_JJC_CROSS_QUEST_INIV_LIST(teamList: readonly JJC_CROSS_MEMBER_TEAM[]): void {
    this.teamList = teamList;
    if (this.inStage()) this.ui.imgInvateRed.visible = teamList.length > 0;
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.list = rapidList(
      ui.panelTeams,
      { spacingY: 10 },
      {
        ItemBg: (row, { member }: JJC_CROSS_MEMBER_TEAM) => showSeats(row, member),
        ItemHead: (row, { member, identityMax }) => showMembers(row, member, () => JJTeamInfoPanel.instance.show(identityMax)),
        ItemText: ({ txtName, txtSvrName, txtNeedZDL }, { teamName, svrName, joinZdl }) => {
          txtName.text = teamName;
          txtSvrName.text = svrName;
          txtNeedZDL.text = LangManager.getLangArg('入队战力：{1}', [Utils.numberFix(joinZdl)]);
        },
        ItemButton: ({ txtZdl, itemBtnApply }, { zhandouli, identityMax, joinZdl }) => {
          // The tutorial points at one that would take him.
          if (joinZdl <= Hero.getAttr(RoleAttr.ZHANDOULI)) Object.assign(ui, { 0: itemBtnApply });
          txtZdl.text = Utils.numberFix(zhandouli);
          itemBtnApply.on(Event.CLICK, Msg, Msg.CG_JJC_CROSS_TEAM_APPLY, [identityMax]);
        },
      },
    );
    ui.btnApply.on(Event.CLICK, this, this.apply);
    ui.btnCreate.on(Event.CLICK, this, () => JJTeamCreatePanel.instance.open());
    ui.btnInvate.on(Event.CLICK, this, () => TeamReceiveInvatePanel.instance.show(this.teamList, () => this.close()));
    ui.btnRefresh.on(Event.CLICK, this, this.refresh);
  }

  override onShow(): void {
    this.applyIndex = 0;
    this.refresh();
    Msg.CG_JJC_CROSS_QUEST_INIV_LIST();
  }

  /** Each answer turns the page: two that were asked for at once would skip one. */
  private refresh(): void {
    askOnce('GC_JJC_CROSS_TEAM_QUERY_LIST', () => Msg.CG_JJC_CROSS_TEAM_QUERY_LIST(this.applyIndex));
  }

  /** What is no number names no team. */
  private apply(): void {
    const id = Number.parseInt(this.ui.inpID.text, 10);
    if (id > 0 && id < 2 ** 31) Msg.CG_JJC_CROSS_TEAM_APPLY(id);
    else CenterBroadcast.show(LangManager.getLang('请输入要搜索的队伍ID号'));
  }
}

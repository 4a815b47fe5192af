import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type UnionWarTeamList, type UnionWarTeamMsg } from '../../../net';
import { CenterBroadcast, Panel, type RapidScrollView, Swap } from '../../../ui';
import { features } from '../../features';
import { teamList } from './teamList';

const LEAST = 5;
const MOST = 15;
const MOST_HIDDEN = 3;
const picture = (name: string) => `res/image/com/guildBattle/${name}.png`;

/** Who fights for the guild, in which order, and whose heroes the rival does not see. */
export class GuildBattleSetTeam extends Panel {
  static readonly instance = new GuildBattleSetTeam();
  uiClass = view('guildBattle/GuildBattleSetTeam');

  /** In the order of the battle. */
  private selectTeams: UnionWarTeamList[] = [];
  private notSelectTeams: UnionWarTeamList[] = [];
  /** Of the selected ones, by their players. */
  private hidden = new Set<string>();
  private isKnown = false;
  private list!: RapidScrollView<UnionWarTeamList>;
  private readonly swap = new Swap(
    (one, other) => {
      const teams = this.selectTeams;
      [teams[one], teams[other]] = [teams[other], teams[one]];
    },
    () => this.draw(),
  );

  /** The selected ones stand first. */
  show(teams: readonly UnionWarTeamList[], selectCnt: number): void {
    this.selectTeams = teams.slice(0, selectCnt);
    this.notSelectTeams = teams.slice(selectCnt);
    this.open();
  }

  GC_UNION_WAR_SET_TEAM(marks: readonly UnionWarTeamMsg[]): void {
    this.hidden = new Set(marks.filter(({ hide }) => hide === 1).map(({ uuid }) => uuid));
    this.isKnown = true;
    if (this.inStage()) this.change();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSave.on(Event.CLICK, this, this.onSave);
    this.list = teamList(this.ui.panelTeams, {
      ItemText: ({ txtNo, txtName, txtPower }, { roleBase, zhanli }, index) => {
        txtNo.text = index < this.selectTeams.length ? index + 1 : '';
        txtName.text = roleBase.name;
        txtPower.text = Utils.getZdlNum(zhanli);
      },
      ItemButton: ({ btnOrder, btnHide, check }, team, index) => {
        const isSelected = index < this.selectTeams.length;
        btnOrder.visible = btnHide.visible = isSelected;
        btnOrder.skin = picture(index === this.swap.picked ? 'btn_paixuxz' : 'btn_paixu');
        btnHide.skin = picture(this.hidden.has(team.roleBase.uuid) ? 'btn_buxianshi' : 'btn_xianshi');
        check.selected = isSelected;
        btnOrder.on(Event.CLICK, this.swap, this.swap.tap, [index]);
        btnHide.on(Event.CLICK, this, this.setShowOrHideTeam, [team.roleBase.uuid]);
        check.on(Event.CLICK, this, this.onSelect, [team]);
      },
    });
  }

  /** The list comes with the marks. */
  override onShow(): void {
    this.isKnown = false;
    this.change();
    Msg.CG_UNION_WAR_SET_TEAM();
  }

  override onHide(isClosed: boolean): void {
    // Its answer opens the guild battle, which must not cover what has taken this screen's place.
    if (isClosed) features.GuildBattlePanel?.ask();
  }

  /** A team that was picked to change places is so no longer. */
  private change(): void {
    this.swap.picked = -1;
    this.draw();
  }

  private draw(): void {
    const { ui, selectTeams } = this;
    ui.txtCount.text = `(${selectTeams.length}/${MOST})`;
    ui.txtPower.text = Utils.numberFix(selectTeams.reduce((sum, { zhanli }) => sum + zhanli, 0));
    this.list.updateView(this.isKnown ? [...selectTeams, ...this.notSelectTeams] : []);
    // Without the marks, saving would show the rival all teams.
    ui.btnSave.disabled = !this.isKnown;
  }

  private onSelect(team: UnionWarTeamList): void {
    const { selectTeams, notSelectTeams } = this;
    const isSelected = selectTeams.includes(team);
    if (!isSelected && selectTeams.length >= MOST) CenterBroadcast.show(LangManager.getLang('出战队伍不能超过15个'));
    else {
      const [from, to] = isSelected ? [selectTeams, notSelectTeams] : [notSelectTeams, selectTeams];
      from.splice(from.indexOf(team), 1);
      to.push(team);
      this.hidden.delete(team.roleBase.uuid);
    }
    this.change();
  }

  private setShowOrHideTeam(uuid: string): void {
    const { hidden } = this;
    if (hidden.has(uuid)) hidden.delete(uuid);
    else if (hidden.size < MOST_HIDDEN) hidden.add(uuid);
    else CenterBroadcast.show(LangManager.getLang('至多只能隐藏3支队伍'));
    this.change();
  }

  private onSave(): void {
    const uuids = this.selectTeams.map(({ roleBase }) => roleBase.uuid);
    if (uuids.length < LEAST) {
      CenterBroadcast.show(LangManager.getLang('请至少出战5支队伍'));
      return;
    }
    // What the player has chosen is not to get lost.
    if (!Msg.isConnect) {
      CenterBroadcast.show(LangManager.getLang('网络已断开，请稍后再试'));
      return;
    }
    Msg.CG_UNION_WAR_SELECT_TEAM(
      uuids.join('|'),
      uuids.map(uuid => Number(this.hidden.has(uuid))),
    );
    this.close();
  }
}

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

  /** The selected ones stand first, in the order of the battle. */
  teamArr: readonly UnionWarTeamList[] = [];
  selectCnt = 0;
  /** Of the selected ones, by their players. */
  private hidden = new Set<string>();
  private isKnown = false;
  private list!: RapidScrollView<UnionWarTeamList>;
  private readonly swap = new Swap(
    (one, other) => {
      const teams = [...this.teamArr];
      [teams[one], teams[other]] = [teams[other], teams[one]];
      this.teamArr = teams;
    },
    () => this.draw(),
  );

  show(teams: readonly UnionWarTeamList[], selectCnt: number): void {
    this.teamArr = teams;
    this.selectCnt = selectCnt;
    this.open();
  }

  get selectTeams(): readonly UnionWarTeamList[] {
    return this.teamArr.slice(0, this.selectCnt);
  }

  GC_UNION_WAR_SET_TEAM(_flag: number, marks: readonly UnionWarTeamMsg[]): void {
    this.hidden = new Set(marks.filter(({ hide }) => hide === 1).map(({ uuid }) => uuid));
    this.isKnown = true;
    if (this.inStage()) this.change();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSave.on(Event.CLICK, this, this.onSave);
    this.list = teamList(this.ui.panelTeams, {
      ItemText: ({ txtNo, txtName, txtPower }, { roleBase, zhanli }, index) => {
        txtNo.text = index < this.selectCnt ? index + 1 : '';
        txtName.text = roleBase.name;
        txtPower.text = Utils.getZdlNum(zhanli);
      },
      ItemButton: ({ btnOrder, btnHide, check }, team, index) => {
        const { uuid } = team.roleBase;
        const isSelected = index < this.selectCnt;
        const isHidden = this.hidden.has(uuid);
        btnOrder.visible = btnHide.visible = isSelected;
        btnOrder.skin = picture(index === this.swap.picked ? 'btn_paixuxz' : 'btn_paixu');
        btnHide.skin = picture(isHidden ? 'btn_buxianshi' : 'btn_xianshi');
        check.selected = isSelected;
        btnOrder.on(Event.CLICK, this, this.setTeamChange, [team]);
        btnHide.on(Event.CLICK, this, this.setShowOrHideTeam, [uuid, !isHidden]);
        check.on(Event.CLICK, this, this.onSelect, [team, !isSelected]);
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
    ui.txtCount.text = `(${this.selectCnt}/${MOST})`;
    ui.txtPower.text = Utils.numberFix(selectTeams.reduce((sum, { zhanli }) => sum + zhanli, 0));
    this.list.updateView(this.isKnown ? [...this.teamArr] : []);
    // Without the marks, saving would show the rival all teams.
    ui.btnSave.disabled = !this.isKnown;
  }

  /** It goes to the end of its part. */
  onSelect(team: UnionWarTeamList, selected: boolean): void {
    if (selected && this.selectCnt >= MOST) CenterBroadcast.show(LangManager.getLang('出战队伍不能超过15个'));
    else {
      const without = (teams: readonly UnionWarTeamList[]) => teams.filter(each => each !== team);
      const chosen = without(this.selectTeams);
      const others = without(this.teamArr.slice(this.selectCnt));
      (selected ? chosen : others).push(team);
      this.teamArr = [...chosen, ...others];
      this.selectCnt = chosen.length;
      this.hidden.delete(team.roleBase.uuid);
    }
    this.change();
  }

  /** The second team that is named so changes places with the first. */
  setTeamChange(team: UnionWarTeamList): void {
    this.swap.tap(this.teamArr.indexOf(team));
  }

  setShowOrHideTeam(uuid: string, isHide: boolean): void {
    const { hidden } = this;
    if (!isHide) hidden.delete(uuid);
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

/*
 * Shows the player's three teams beside those of the opponent and lets him change their order.
 * Callers store the opponent in targetRoleBase before this panel opens; show keeps the combat type
 * and the parameter, and onShow asks for both sides. The two answers may come in either order, as
 * each fills its own half. Swaps change the local teams alone, until confirm sends them to the
 * server and to the line-up editor.
 */
import { CombatDefine, Global, Hero } from '../../../core';
import { Event, view } from '../../../engine';
import { type CombatPosNetList, type JJC_CROSS_DEFENCE_TEAM, Msg, type RoleBase } from '../../../net';
import { type DataHero, type LineUp, Panel, Swap } from '../../../ui';
import { features } from '../../features';
import { HeroData } from '../../hero/HeroData';
import { LORDS } from '../kinds';
import { showHead } from '../rows';
import { lineUpText, swapPicture, TEAMS, teamName } from './teams';

const PLACES = 6;

/** Sets the order in which the player's three teams meet those of his opponent. */
export class JunZhuAdjustPanel extends Panel {
  static readonly instance = new JunZhuAdjustPanel();
  uiClass = view('jingji/JunZhuAdjustPanel');

  /** Whom he has challenged last. */
  targetRoleBase: RoleBase | null = null;
  private type = 0;
  private para = '';
  private teams: (DataHero | null)[][] = [];
  private swap!: Swap;

  show(combatType: number, para: string): void {
    this.type = combatType;
    this.para = para;
    this.open();
  }

  GC_COMBAT_POS_QUERY(_teamType: number, list: readonly CombatPosNetList[], _isQuick: number): void {
    const heroes = HeroData.getActiveHeros();
    // Built from TEAMS and not from the answer, so a team missing there becomes six empty places
    // and the indices stay right.
    this.teams = TEAMS.map((_, team) =>
      Array.from({ length: PLACES }, (_, place) => {
        // The server counts places from 1: pos 1 goes to index 0. A place without an entry, or
        // whose hero is not among the active ones, becomes null.
        const entry = list[team]?.netList.find(({ pos }) => pos === place + 1);
        return (entry && heroes.find(({ index }) => index === entry.bagIndex)) ?? null;
      }),
    );
    if (this.inStage()) this.showOwn();
  }

  GC_JJC_CROSS_TARGET_DETAIL(targetUuid: string, _zhandouli: number, defenceList: readonly JJC_CROSS_DEFENCE_TEAM[]): void {
    // Other dialogs ask for teams with the same message, so an answer about somebody else is
    // dropped.
    if (targetUuid === this.targetRoleBase?.uuid) this.showFoes(defenceList);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.swap = new Swap(
      (one, other) => {
        const { teams } = this;
        // Whole teams change places: swapping 0 and 2 turns A, B, C into C, B, A. The places
        // within a team stay as they are.
        [teams[one], teams[other]] = [teams[other], teams[one]];
        this.showOwn();
      },
      picked => this.mark(picked),
    );
    TEAMS.forEach((team, i) => {
      ui[`txtTeam${team}`].text = teamName(i);
      // The index is passed to tap as its argument, and tap runs on the swap, not on the panel.
      ui[`btnChange${team}`].on(Event.CLICK, this.swap, this.swap.tap, [i]);
    });
    ui.btnComfire.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    const { ui, targetRoleBase, type } = this;
    // targetRoleBase outlives a challenge, so the combat type decides whether it applies. For
    // other types the opponent's side stays empty.
    const foe = type === CombatDefine.COMBAT_TYPE11 ? targetRoleBase : null;
    Msg.CG_COMBAT_POS_QUERY(this.para, type);
    showHead(ui.headMy, Hero.roleBase as RoleBase);
    ui.txtNameMy.text = Hero.roleBase.name;
    ui.headEnemy.showPlayer(foe);
    ui.txtNameEnemy.text = foe?.name ?? '';
    // Clears what the last opening left, so that no old teams are seen before the answers come.
    this.teams = [];
    this.showOwn();
    this.showFoes([]);
    if (foe) Msg.CG_JJC_CROSS_TARGET_DETAIL(LORDS, foe.uuid);
    // The pick and its picture are separate: mark changes the buttons alone, so both need
    // resetting.
    this.swap.picked = -1;
    this.mark(-1);
  }

  private mark(picked: number): void {
    TEAMS.forEach((team, i) => {
      this.ui[`btnChange${team}`].skin = swapPicture(picked === i);
    });
  }

  private showOwn(): void {
    const { ui, teams } = this;
    [ui.myItem0, ui.myItem1, ui.myItem2].forEach((lineup: LineUp, i) => {
      lineup.show(teams[i] ?? []);
    });
    // Without teams there is nothing to swap; the buttons appear with the answer.
    for (const team of TEAMS) ui[`btnChange${team}`].visible = teams.length > 0;
  }

  private showFoes(defenceList: readonly JJC_CROSS_DEFENCE_TEAM[]): void {
    const { enemyItem0, enemyItem1, enemyItem2 } = this.ui;
    [enemyItem0, enemyItem1, enemyItem2].forEach((lineup: LineUp, i) => {
      lineup.show(defenceList[i]?.defence ?? []);
    });
  }

  private confirm(): void {
    const { teams } = this;
    // If the answer has not come yet, confirming just closes and the order on the server stays
    // untouched.
    if (teams.length > 0) {
      Msg.CG_COMBAT_POS_UPDATE(this.type, lineUpText(teams), Number(Global.IsQuickBattle), '');
      // The editor below would save its old order over the new one.
      features.ZZTeamShapePanel?.updateTeams(teams);
    }
    this.close();
  }
}

declare global {
  interface Features {
    JunZhuAdjustPanel: JunZhuAdjustPanel;
  }
}

features.JunZhuAdjustPanel = JunZhuAdjustPanel.instance;

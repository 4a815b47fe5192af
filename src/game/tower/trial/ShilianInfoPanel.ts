/*
 * Shows one floor of the trial tower and starts its fights. The floor is set by show, onShow wipes
 * what the last floor left and asks for the details, and the answer fills in the teams, rewards
 * and stars. From there the player goes to the line-up or, on a floor passed before, takes the
 * result at once.
 */
import { CombatDefine, Global, LangManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type ItemData, Msg, type ShilianTeamNet } from '../../../net';
import { CenterBroadcast, type GridData, GridType, Panel, showTabs } from '../../../ui';
import { features } from '../../features';
import { describeStars, readConditions, translateParts } from '../../lineup/starConditions';

/**
 * The literal types let the names built from a star, such as imgStar1, be checked against the
 * view.
 */
const STARS = [1, 2, 3] as const;
const LIT = '#4a2c1a';
const UNLIT = '#7d6a58';

/** Who stands on a floor of the trial tower, what its stars ask for, and what it brings. */
export class ShilianInfoPanel extends Panel {
  static readonly instance = new ShilianInfoPanel();
  uiClass = view('shilian/ShilianInfoPanel');
  override res = ['shilian'];

  /** As the tower was told last. */
  combatType: number = CombatDefine.COMBAT_TYPE65;

  private lv = 0;
  /** The player has passed the floor before. */
  private canSD = false;
  /** -1 until the server has told. */
  private saodangCnt = -1;
  /**
   * Tabs refer to the teams by index; it is empty until the answer comes, so onTeam then finds
   * nothing to show.
   */
  private teamList: readonly ShilianTeamNet[] = [];

  /**
   * The fields are set before opening, as onShow reads them.
   */
  show(lv: number, canSD: boolean): void {
    this.lv = lv;
    this.canSD = canSD;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.lineMonster.setGridType(GridType.HERO2);
    ui.btnTeam.selectHandler = new Handler(this, this.onTeam);
    ui.btnFight.on(Event.CLICK, this, this.onFight);
    ui.btnSd.on(Event.CLICK, this, this.onSD);
  }

  override onShow(): void {
    const { ui, lv, canSD } = this;
    // It must not be 0 here: onFight takes 0 for used up and would turn the player away before the
    // answer has come.
    this.saodangCnt = -1;
    this.teamList = [];
    ui.txtTitle.text = LangManager.getLangArg('关卡{1}', [lv]);
    ui.lineMonster.setDatas();
    ui.txtZhandouli.text = '';
    ui.txtCount.text = '';
    this.showRewards([], []);
    this.showStars('');
    ui.boxTeam.visible = false;
    ui.btnSd.visible = canSD;
    ui.btnFight.label = canSD ? '再次挑战' : '开始挑战';
    Msg.CG_SHILIAN_TOWER_DETAIL_QUERY(lv);
  }

  /** The floor can be fought again. */
  protected override onNewDay(): void {
    // The answer takes the same way as the first one and redraws the count, so nothing needs to be
    // reset here.
    Msg.CG_SHILIAN_TOWER_DETAIL_QUERY(this.lv);
  }

  GC_SHILIAN_TOWER_DETAIL_QUERY(
    lv: number,
    saodangCnt: number,
    teamList: readonly ShilianTeamNet[],
    firstReward: readonly ItemData[],
    rewardList: readonly ItemData[],
    starCond: string,
  ): void {
    // The player may have gone on to another floor or closed the panel before the answer came.
    if (lv !== this.lv || !this.inStage()) return;
    this.saodangCnt = saodangCnt;
    this.teamList = teamList;
    const { ui } = this;
    ui.txtCount.text = this.canSD
      ? LangManager.getLang('今日再次挑战和速战剩余次数：') + saodangCnt
      : LangManager.getLang('挑战成功后可进行速战');
    this.showRewards(firstReward, rewardList);
    this.showStars(starCond);
    ui.boxTeam.visible = teamList.length > 1;
    // With two teams and three tabs, the flags are true, true, false.
    showTabs(
      ui.btnTeam,
      ui.btnTeam.items.map((_, i) => i < teamList.length),
    );
    // Choosing the tab that is chosen already is no change and would not call the handler, so the
    // first team is then shown by hand.
    if (ui.btnTeam.selectedIndex === 0) this.onTeam(0);
    else ui.btnTeam.selectedIndex = 0;
  }

  /** What only the first victory brings stands first, with a badge. */
  private showRewards(first: readonly ItemData[], regular: readonly ItemData[]): void {
    const { rewards } = this.ui;
    rewards.show([...first, ...regular]);
    // The index fits both lists because the first rewards lead: with 2 of them before 3 regular
    // ones, places 0 and 1 get the badge.
    first.forEach((_, i) => {
      const [, , info] = rewards.line.getItemListByIndex(i);
      info?.setTopLeftImage(LangManager.getPath('common/frame_shoutong.png'), 1);
    });
  }

  private showStars(starCond: string): void {
    const conditions = readConditions(starCond);
    // Conditions that cannot be read leave every star unlit and without text, which is also how
    // onShow clears them with an empty string.
    const stars = conditions ? describeStars(conditions) : [];
    for (const star of STARS) {
      const { text = '', isLit = false } = stars[star - 1] ?? {};
      this.ui[`imgStar${star}`].skin = `res/image/com/shilian/icon_xingxing${isLit ? '' : 'weixuan'}.png`;
      this.ui[`txtStar${star}`].text = text;
      this.ui[`txtStar${star}`].color = isLit ? LIT : UNLIT;
    }
  }

  /** What a star asks for: the text, then what goes into it. */
  getDealWithDes(desc: string): string[] {
    return translateParts(desc);
  }

  clearList(list: GridData[]): void {
    // The caller's array is emptied in place, so it keeps no disposed entries.
    for (const data of list.splice(0)) data.dispose();
  }

  private onTeam(index: number): void {
    const team = this.teamList[index];
    // An index without a team leaves the last one on show.
    if (!team) return;
    this.ui.lineMonster.setDatas(team.monsterList);
    this.ui.txtZhandouli.text = Utils.getZdlNum(team.zhandouli);
  }

  private onFight(): void {
    // The limit holds only for a floor passed before; one not yet passed can be tried whatever the
    // count says. The floor goes on as a string, the form in which a fight takes its param.
    if (this.canSD && this.saodangCnt === 0) CenterBroadcast.show(LangManager.getLang('今日再次挑战次数已用完'));
    else features.ZZTeamShapePanel?.show(this.combatType, String(this.lv));
  }

  private onSD(): void {
    // The flag and the request share one callback, so a tap that askOnce holds back changes
    // neither. The flag comes first, to be in force when the result arrives.
    askOnce(
      'GC_COMBAT_FINISH',
      () => {
        // Of the fight only the result is to be seen.
        Global.IsQuickBattle = true;
        Msg.CG_SHILIAN_TOWER_SAODANG(this.lv);
      },
      DOUBLE_TAP,
    );
  }
}

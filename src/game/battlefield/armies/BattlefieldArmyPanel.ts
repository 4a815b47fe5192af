/*
 * Prepares an attack on the point that BattlefieldMonsterPanel holds: the player picks an army,
 * sees his heroes and sends them off. Showing the panel asks the server for the details, and the
 * answer fills the boxes and settles on an army, which is kept in curArmy. Sending, healing and
 * the line-up work from curArmy, so it has to be an entry of atkArmy or null. A tick each second
 * counts down the armies that recover and asks again when one is ready, which runs the same path
 * once more.
 */
import { CombatDefine, ConfigManager, LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type HeroSimple, Msg } from '../../../net';
import { CenterBroadcast, MoneyItem, Panel, PanelManager, showCost } from '../../../ui';
import { GRID_TYPE2, GRID_TYPE3, GRID_TYPE7, GRID_TYPE9 } from '../../../ui/grids/GridType';
import { ZzArmyTipsPanel } from '../../campaign/ZzArmyTipsPanel';
import { features } from '../../features';
import { ZZTeamShapePanel } from '../../lineup/ZZTeamShapePanel';
import { BattlefieldMonsterPanel } from '../points/BattlefieldMonsterPanel';
import { type ArmyEntry, AWAY, isFree } from './ArmyBox';

const BATTLE = CombatDefine.COMBAT_TYPE66;
/** The answer to an army that sets out. */
const SENT = 'GC_GARDEN_BATTLE_FIGHT_LINE';
/**
 * Kinds of limit, as they stand first in teamLimit; findLimit compares the heroes with the numbers
 * after them.
 */
const { LIMITTYPE_TARGET_JOB, LIMITTYPE_NO_TARGET_CAMP, LIMITTYPE_TARGET_CAMP } = ZZTeamShapePanel;
const HERO = GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE7 + GRID_TYPE9;
/** In the line-up. */
const places = [1, 2, 3, 4, 5, 6];

/** Chooses the army and the heroes who go against a point. */
export class BattlefieldArmyPanel extends Panel {
  static readonly instance = new BattlefieldArmyPanel();
  uiClass = view('battlefield/BattlefieldArmyPanel');
  override res = ['battlefield'];
  override showLoading = false;

  /**
   * Entries of the last answer. updateCD lowers their cdTime in place, and curArmy is one of these
   * very objects, so both see the same countdown.
   */
  private atkArmy: ArmyEntry[] = [];
  /**
   * The player's own heroes, whatever the name says, without gaps for empty places.
   */
  private defenceList: readonly HeroSimple[] = [];
  private teamLimit: readonly number[] = [];
  /**
   * Null until an answer has come, and also when no barracks has soldiers; battle() then leads to
   * the barracks.
   */
  private curArmy: ArmyEntry | null = null;
  /** The barracks of the army that the player has chosen himself; 0 for none. */
  private choice = 0;

  /** For another attack. From his line-up the player comes back to the army that he has chosen. */
  show(): void {
    // Reset here and not in onShow, which would also forget the choice on the way back from the
    // line-up.
    this.choice = 0;
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0, 3);
    const { ui } = this;
    ui.btnClose.on(Event.CLICK, this, this.back);
    ui.btnBattle.on(Event.CLICK, this, this.battle);
    ui.btnHurt.on(Event.CLICK, this, this.hurt);
    ui.btnHelp.on(Event.CLICK, this, () => ZzArmyTipsPanel.instance.show());
    for (const button of [ui.btnBuZhen, ...this.adders]) button.on(Event.CLICK, this, this.buZhen);
    this.boxes.forEach((box, i) => void box.on(Event.CLICK, this, this.choose, [i]));
    for (const grid of this.grids) grid.setType(HERO);
  }

  protected override onMaskPress(): void {
    this.back();
  }

  /** Back to the details of the enemy. */
  private back(): void {
    this.close();
    BattlefieldMonsterPanel.instance.open();
  }

  /** Until the answer comes, the button is off: the army shown is that of an earlier enemy. */
  override onShow(): void {
    const { ui } = this;
    this.curArmy = null;
    ui.btnBattle.disabled = true;
    ui.boxHurt.visible = false;
    ui.boxNormal.visible = true;
    this.ask();
  }

  private ask(): void {
    Msg.CG_GARDEN_BATTLE_POS_DEATIL(BattlefieldMonsterPanel.instance.battleID);
  }

  private get boxes() {
    // The index here is that of the entry in atkArmy: boxArmy1 shows entry 0. The names must match
    // those in the scene.
    return [1, 2, 3, 4].map(i => this.ui[`boxArmy${i}`]);
  }

  private get grids() {
    return places.map(i => this.ui[`heroGrid${i}`]);
  }

  private get adders() {
    return places.map(i => this.ui[`btnAdd${i}`]);
  }

  GC_GARDEN_BATTLE_POS_DEATIL(
    atkArmy: ArmyEntry[],
    defenceList: readonly HeroSimple[],
    fightTime: number,
    cdPrice: number,
    isKill: number,
    teamLimit: readonly number[],
  ): void {
    // Too late for a panel that is gone; the next onShow asks afresh.
    if (!this.inStage()) return;
    this.atkArmy = atkArmy;
    this.defenceList = defenceList;
    this.teamLimit = teamLimit;
    const { ui } = this;
    ui.txtTime.text = Utils.toDateTwo(fightTime);
    // Heroes fill the places from the left. With four of them, grids 1 to 4 show and the add
    // buttons stay at 5 and 6.
    this.grids.forEach((grid, i) => {
      const hero = defenceList[i];
      grid.visible = hero !== undefined;
      this.adders[i].visible = hero === undefined;
      if (hero) grid.setItemData(hero);
    });
    const enemy = BattlefieldMonsterPanel.instance.army.type;
    this.boxes.forEach((box, i) => atkArmy[i] && box.show(atkArmy[i], enemy));
    ui.btnBattle.disabled = defenceList.length === 0;
    ui.txtBattle.text = isKill === 1 ? '碾压' : '出兵';
    showCost(ui.txtMoney, { id: MoneyItem.ZUANSHI, cnt: cdPrice });
    this.curArmy = null;
    const filled = atkArmy.filter(({ army }) => army.num > 0);
    // His own choice comes first while it has soldiers, then the first that isFree accepts, then
    // whoever has soldiers at all. The index is looked up in the whole list, since the filtered
    // one no longer matches the boxes.
    const chosen = filled.find(({ army }) => army.product === this.choice) ?? filled.find(isFree) ?? filled[0];
    if (chosen) this.selectArmy(atkArmy.indexOf(chosen));
    else this.showNobody();
    this.whileShown(1000, this.updateCD);
  }

  /** There are no soldiers at all. */
  private showNobody(): void {
    const { ui } = this;
    ui.txtArmyInfo.text = '快去兵营补兵吧！';
    ui.txtBattle.text = '征兵';
    // Without a curArmy this button opens the barracks, so it has to work even if no heroes are
    // lined up.
    ui.btnBattle.disabled = false;
    ui.boxTips.visible = false;
    ui.btnHelp.visible = true;
    ui.boxHurt.visible = false;
    ui.boxNormal.visible = true;
  }

  /** It stays chosen when another one has recovered: the player would send the wrong one. */
  private choose(index: number): void {
    this.selectArmy(index);
    // A tap on an empty box leaves curArmy as it was, so what is remembered is the army still
    // shown.
    this.choice = this.curArmy?.army.product ?? 0;
  }

  private selectArmy(index: number): void {
    const { ui } = this;
    const entry = this.atkArmy[index];
    // Before the first answer there are no entries to tap.
    if (!entry) return;
    if (entry.army.num <= 0) {
      this.tellEmpty();
      return;
    }
    this.curArmy = entry;
    this.boxes.forEach((box, i) => {
      box.imgSelect.visible = i === index;
    });
    const { lv, name, num } = entry.army;
    // Chinese runs the parts together, as in 12级虎牙枪兵:300; other languages get a space after the
    // level and after the colon.
    const gap = LangManager.checkChinese() || LangManager.checkTWCN() ? '' : ' ';
    ui.txtArmyInfo.text = `${LangManager.getLangArg('{1}级', [lv])}${gap}${LangManager.getLang(name)}:${gap}${num}`;
    this.compare();
    // A recovering army trades the battle buttons for the healing ones, which lie in the same
    // place.
    ui.boxHurt.visible = entry.cdTime > 0;
    ui.boxNormal.visible = !ui.boxHurt.visible;
    ui.txtHurtTime.text = Utils.toDateTwo(entry.cdTime);
  }

  private tellEmpty(): void {
    CenterBroadcast.show(LangManager.getLang('快去兵营补兵吧！'));
  }

  /** What the player can expect of his heroes there. */
  private compare(): void {
    const { boxTips, txtTips, btnHelp } = this.ui;
    const power = this.defenceList.reduce((sum, { zhandouli }) => sum + zhandouli, 0);
    const enemy = BattlefieldMonsterPanel.instance.zhandouli;
    const ratio = power / enemy;
    // The lower bound belongs to the step, the upper one to the next. 6000 against 8000 gives
    // 0.75, so the row needs min <= 0.75 < max.
    const odds = ConfigManager.zdlShowList.find(([, { min }, { max }]) => min <= ratio && ratio < max);
    // Without a known enemy power the ratio means nothing: the empty list falls back on the
    // defaults, and the empty text hides boxTips.
    const [, , , { show = '' } = {}, { color = '#FFFFFF' } = {}] = (enemy > 0 && odds) || [];
    txtTips.text = show;
    txtTips.color = color;
    boxTips.visible = show !== '';
    btnHelp.visible = enemy > 0 && ratio < 1;
  }

  private updateCD(): void {
    // After a phone's sleep more than one.
    const seconds = Math.round(timer.elapsed / 1000);
    for (const entry of this.atkArmy) {
      // Skipping those at zero lets a recovery that ends ask just once.
      if (entry.cdTime <= 0) continue;
      // With 3 seconds left and 5 gone by, it stops at 0 and not at -2.
      entry.cdTime = Math.max(entry.cdTime - seconds, 0);
      if (entry.cdTime === 0) this.ask();
    }
    this.ui.txtHurtTime.text = Utils.toDateTwo(this.curArmy?.cdTime ?? 0);
  }

  /** The chapter, the point and the army, as the server wants to know them. */
  private get para(): string {
    const { map } = features.BattlefieldMainPanel!;
    const product = this.curArmy?.army.product ?? 0;
    // For instance 3|12|15. On the server setOut takes the point from the second part and the
    // barracks from the third.
    return [map.mapID, BattlefieldMonsterPanel.instance.battleID, product].join('|');
  }

  private battle(): void {
    const { curArmy } = this;
    if (!curArmy) {
      this.close();
      PanelManager.openLowerArmyBuild();
      return;
    }
    const refusal = curArmy.status === AWAY ? LangManager.getLang('部队已被派遣') : this.findLimit();
    if (refusal) {
      CenterBroadcast.show(refusal);
      return;
    }
    const { para } = this;
    // When askOnce returns false the panel stays open, with the choice intact.
    if (askOnce(SENT, () => Msg.CG_COMBAT_BEGIN(para, BATTLE))) this.close();
  }

  /** Why the heroes may not fight there, if they may not. */
  private findLimit(): string {
    // An empty limit turns into kind 0 without values. For the job and the wanted camp one hero
    // outside the values is enough to refuse; for the unwanted camp, one hero inside them.
    const [kind = 0, ...values] = this.teamLimit;
    const { defenceList } = this;
    if (kind === LIMITTYPE_TARGET_JOB && defenceList.some(({ job }) => !values.includes(job)))
      return LangManager.getLangArg('只能上阵{1}', [Utils.jobsToStr(values)]);
    if (kind === LIMITTYPE_NO_TARGET_CAMP && defenceList.some(({ camp }) => values.includes(camp)))
      return LangManager.getLangArg('不能上阵{1}', [Utils.campsToStr(values)]);
    if (kind === LIMITTYPE_TARGET_CAMP && defenceList.some(({ camp }) => !values.includes(camp)))
      return LangManager.getLangArg('只能上阵{1}', [Utils.campsToStr(values)]);
    return '';
  }

  private buZhen(): void {
    if (this.curArmy) ZZTeamShapePanel.instance.show(BATTLE, this.para);
    else this.tellEmpty();
  }

  private hurt(): void {
    const { curArmy } = this;
    // Nothing is changed here: the entry recovers when the server's next answer replaces it.
    if (!curArmy) return;
    const { battleID } = BattlefieldMonsterPanel.instance;
    // The answer puts the button that sends an army under the finger.
    askOnce(
      ['GC_GARDEN_BATTLE_POS_DEATIL', SENT],
      () => Msg.CG_GARDEN_BATTLE_POS_HUIFU(battleID, curArmy.army.product),
      DOUBLE_TAP,
    );
  }
}

declare global {
  interface Features {
    BattlefieldArmyPanel: BattlefieldArmyPanel;
  }
}

// Runs when the module loads, so that other screens can reach the panel through features without
// importing it.
features.BattlefieldArmyPanel = BattlefieldArmyPanel.instance;

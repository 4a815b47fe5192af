/*
 * Shows the current hero's level, attributes, skills and price, and sends the requests to raise
 * his level or to go on to the next quality. The static record gives army and kind of damage, the
 * dynamic one the numbers; they arrive separately, so each handler redraws its own part and both
 * decide anew which button stands. The choice between one level and many is kept in storage and
 * redrawn together with the price.
 */
import { features, ItemDefine, LangManager, MySoundManager, RoleAttr, Utils } from '../../../core';
import { Event, storage, view } from '../../../engine';
import { askOnce, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { HeroAttrInfoDialog } from '../HeroAttrInfoDialog';
import { HeroData } from '../HeroData';

const KEY = 'isTenHeroLvelUp';
const MAGIC = ['（魔法）', '#0ea34d'] as const;
const PHYSICAL = ['（物理）', '#bd4939'] as const;
/**
 * Values of op in the level request: the server test sends 2 and sees a hero go from level 1 to
 * 11.
 */
const ONE = 1;
const TEN = 2;

/** The tab of the hero screen where a hero rises level by level. */
export class HeroTrainPanel extends Panel {
  static readonly instance = new HeroTrainPanel();
  uiClass = view('heroSystem/HeroTrainPanel');

  /** 0 until the city's technology lets heroes rise by many levels in one go. */
  techHeroOneKeyUp = 0;
  /**
   * Changed through setTenBtnStatu alone, which keeps storage, check box and price in step with
   * it.
   */
  private m_isTenCount = false;
  private isCivil = false;

  override onFirst(): void {
    const { ui } = this;
    ui.btnJinjie.on(Event.CLICK, this, this.onJinjie);
    ui.btnLvUp.on(Event.CLICK, this, this.onLvUp);
    ui.btnAttr.on(Event.CLICK, this, this.onAttr);
    ui.btnSwitch.on(Event.CLICK, this, this.onSwitch);
    ui.btnTen.on(Event.CLICK, this, this.upQuickClick);
    this.setTenBtnStatu(storage.get(KEY) === '1');
  }

  override onShow(): void {
    this.setStaticData();
    this.GC_HERO_BAG_DYNAMIC();
    this.ui.btnTen.visible = this.techHeroOneKeyUp !== 0;
    // This also overwrites the stored choice with 0, so no hidden box can leave the larger step
    // switched on.
    if (!this.ui.btnTen.visible) this.setTenBtnStatu(false);
  }

  setStaticData(): void {
    const data = HeroData.curStaticData?.staticData;
    // Server answers call this as well, when the panel may be off the stage or the record not
    // there yet.
    if (!this.inStage() || !data) return;
    const { imgArmy, txtArmy, txtPhy } = this.ui;
    txtArmy.text = Utils.getArmyStr(data.army);
    Utils.loadImage(imgArmy, `res/image/com/grid/icon_job${data.army}.png`);
    [txtPhy.text, txtPhy.color] = data.isPhy === 0 ? MAGIC : PHYSICAL;
    this.showStep();
  }

  GC_HERO_BAG_STATIC(): void {
    this.setStaticData();
  }

  GC_HERO_BAG_DYNAMIC_CHANGE(): void {
    this.GC_HERO_BAG_DYNAMIC();
  }

  GC_HERO_BAG_DYNAMIC(): void {
    const { curDynamicData: data } = HeroData;
    if (!this.inStage() || !data) return;
    const { ui } = this;
    // Each new record brings the battle skills back, even if the city skills were open.
    this.skillShow(false);
    const { txtAttr1, txtAttr2, txtAttr3, txtAttr4 } = ui;
    [txtAttr1, txtAttr2, txtAttr3, txtAttr4].forEach((label, i) => {
      // Label i belongs to the key ATK + i; if the record lacks that key, the label keeps its
      // former text.
      const attr = data.attrs.find(({ key }) => key === RoleAttr.ATK + i);
      if (attr) label.text = Math.round(attr.value);
    });
    ui.txtLv.text = `${data.lv}/${data.maxLv}`;
    ui.barLv.value = data.lv / data.maxLv;
    // The mode stays as it is; the call is for the price, which depends on the new record.
    this.setTenBtnStatu(this.m_isTenCount);
    this.showStep();
  }

  GC_HERO_LEVEL_UP(): void {
    if (this.inStage()) MySoundManager.playUISound('heroUp');
  }

  /** At the cap of his quality a hero goes on with the next one, if he has any. */
  private showStep(): void {
    const { curDynamicData: data, curStaticData } = HeroData;
    if (!data) return;
    // At level 20 of 20 with quality 1 and a highest quality of 5 the hero is capped and btnJinjie
    // appears. At his highest quality he keeps btnLvUp. A missing static record counts as 0, hence
    // not capped, which is why setStaticData runs this step again.
    const isCapped = data.lv >= data.maxLv && (curStaticData?.staticData.maxQuality ?? 0) > data.quality;
    const { btnJinjie, btnLvUp, boxCost } = this.ui;
    btnJinjie.visible = isCapped;
    btnLvUp.visible = boxCost.visible = !isCapped;
  }

  /**
   * Mode, storage and check box are set before the record is looked for, so they hold even when
   * there is no price to show.
   */
  private setTenBtnStatu(on: boolean): void {
    this.m_isTenCount = on;
    storage.set(KEY, on ? '1' : '0');
    const { btnTen, boxCost } = this.ui;
    btnTen.selected = on;
    const { curDynamicData: data } = HeroData;
    if (!data) return;
    // In the larger step the record's own upLvE is written after the price, so 10 gives (+10级);
    // the price switches to upLvEJinbi with it.
    const levels = on ? LangManager.getLangArg('(+{1}级)', [data.upLvE]) : '';
    const cost = { id: ItemDefine.ITEM_GOLD, cnt: on ? data.upLvEJinbi : data.upLvJinbi };
    boxCost.setCosts([cost], { alone: true, format: count => Utils.formatNumber(count) + levels });
  }

  /** The skills for the battle, or those for the city. */
  private skillShow(isCivil: boolean): void {
    // The record must be there: both callers check it first.
    this.isCivil = isCivil;
    const { skillID, beSkill, poliSkill, quality } = HeroData.curDynamicData!;
    const skills = isCivil ? poliSkill : [skillID, ...beSkill];
    const { txtName1, txtName2, txtName3, txtName4 } = this.ui;
    const labels = [txtName1, txtName2, txtName3, txtName4];
    this.skillCells.forEach((cell, i) => {
      // A list of one skill leaves the other three cells hidden, labels included. Hidden cells
      // keep their old source, so they must not be read as current.
      cell.visible = labels[i].visible = i < skills.length;
      if (!cell.visible) return;
      cell.setSource(skills[i]);
      cell.unLock = quality;
      labels[i].text = LangManager.getLang(skills[i].name);
    });
    this.ui.btnSwitch.label = isCivil ? '战斗' : '内政';
  }

  private get skillCells() {
    const { skill1, skill2, skill3, skill4 } = this.ui;
    return [skill1, skill2, skill3, skill4];
  }

  private onSwitch(): void {
    if (!HeroData.curDynamicData) return;
    this.skillShow(!this.isCivil);
    // Hidden cells are skipped, or the effect would play over empty places.
    for (const cell of this.skillCells) if (cell.visible) Utils.playMagicOnce(cell.parent!, cell.x + 45, cell.y + 50, 10000);
  }

  private upQuickClick(): void {
    this.setTenBtnStatu(!this.m_isTenCount);
  }

  private onLvUp(): void {
    const { curData: hero, curDynamicIndex } = HeroData;
    // After a step to the next hero the old price stands until his own has come.
    if (hero?.index !== curDynamicIndex) return;
    askOnce('GC_HERO_LEVEL_UP', () => Msg.CG_HERO_LEVEL_UP(hero.id, hero.index, this.m_isTenCount ? TEN : ONE));
  }

  private onJinjie(): void {
    const { curData: hero, curDynamicIndex } = HeroData;
    // After a step to the next hero the button stands until his own record has come.
    if (hero?.index === curDynamicIndex) Msg.CG_HERO_UPGRADE_QUERY(hero.id, hero.index);
  }

  private onAttr(): void {
    if (HeroData.curDynamicData) HeroAttrInfoDialog.instance.show(HeroData.curDynamicData);
  }
}

declare global {
  interface Features {
    HeroTrainPanel: HeroTrainPanel;
  }
}

features.HeroTrainPanel = HeroTrainPanel.instance;

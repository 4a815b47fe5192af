/*
 * Shows the souls of the current hero's four pieces and sends the wish to raise one. Opening draws
 * what is known and asks the server for the first slot; the answer sets zhuHun and base, and
 * setSoul draws everything from them. Until then the soul's parts stay hidden. A tap on a cell
 * asks again for that slot, and a raise is answered by its result and then by a fresh soul. The
 * chosen heroes last only until the next such answer.
 */
import { Action, features, HelpDefine, ItemDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import {
  askOnce,
  DOUBLE_TAP,
  type EquipZhuHunNet,
  type HeroDynamic,
  HeroSimple,
  type ItemData,
  isAsked,
  Msg,
  type SkillNet,
} from '../../../net';
import {
  attrLines,
  CailiaoChoosePanel,
  CenterBroadcast,
  CommonHelpPanel,
  type DataHero,
  GridsManager,
  GridType,
  Panel,
  signals,
} from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { EquipSoulPreviewPanel } from './EquipSoulPreviewPanel';
import { EquipSoulSuccess } from './EquipSoulSuccess';

const slots = [1, 2, 3, 4] as const;
const COLUMN = 493;
const ROW = 140;
/**
 * One key for both askOnce and isAsked, so that a raise still under way is recognised.
 */
const RAISED = 'GC_HERO_EQUIP_ZHUHUN_UP';

/** What the skills tell: their names, or what they do. */
const NAMES = 0;

/** The soul of one piece, in short. */
interface Soul {
  /**
   * At 0 the soul isn't active yet.
   */
  lv: number;
  /**
   * 1 puts a red dot on the cell, as the server does when this soul can be forged now. It doesn't
   * tell the colour of the piece.
   */
  isRed: number;
}

type Equips = readonly (ItemData | null | undefined)[];

/** Forges souls into the equipment of a great hero: other heroes are given up for them. */
export class EquipSoulPanel extends Panel {
  static readonly instance = new EquipSoulPanel();
  uiClass = view('heroSystem/equip/EquipSoulPanel');
  override res = ['zhuhun'];

  /** By slot, from 1 on. */
  private equipList: Equips = [];
  /** The soul that is being looked at. */
  private zhuHun: EquipZhuHunNet | null = null;
  /**
   * By slot minus one, unlike equipList: base[0] belongs to slot 1.
   */
  private base: readonly Soul[] = [];
  /** Whom the player gives up, by cell. */
  private selectHeroArr: (readonly DataHero[])[] = [];
  /**
   * Either 0 or 1, as onSkillSwitch relies on.
   */
  private m_showType = NAMES;

  show(equipList: Equips): void {
    this.equipList = equipList;
    // What came late for the last hero isn't his.
    this.zhuHun = null;
    this.m_showType = NAMES;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.grids.setGridType(GridType.ITEM2);
    ui.grids.setCenterX(ui.boxUp.width / 2);
    // The cell's index is also the index into needHero followed by cost.
    ui.grids.setGridClick(index => this.openCailiaoChoose(index));
    ui.btnUp.on(Event.CLICK, this, this.onUp);
    ui.btnReborn.on(Event.CLICK, this, this.onReborn);
    ui.btnPre.on(Event.CLICK, this, this.onPre);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_121));
    ui.btnSkillSwitch.on(Event.CLICK, this, this.onSkillSwitch);
  }

  override onShow(): void {
    this.setBaseData();
    this.setSoul();
    this.onGridEquipClick(this.equipList[1], 1);
  }

  override onHide(): void {
    const { boxEquips, role } = this.ui;
    GridsManager.recycleAllItemModule(boxEquips);
    // setBaseData leaves a figure alone that is already set. Emptying it makes the next opening
    // load the figure and play its attack again.
    role.body = '';
    this.selectHeroArr = [];
    this.zhuHun = null;
    this.m_showType = NAMES;
  }

  /** Asks for the soul of a piece, or of a place where there is none. */
  onGridEquipClick(_piece: Equips[number], pos: number): void {
    const { curData: hero } = HeroData;
    if (hero) Msg.CG_HERO_EQUIP_ZHUHUN_QUERY(hero.id, hero.index, pos);
  }

  /**
   * Comes after a tap on a cell, but also after a raise or a reset. The data are kept even while
   * the panel is closed; only the drawing needs the stage.
   */
  GC_HERO_EQUIP_ZHUHUN_QUERY(zhuHun: EquipZhuHunNet, base: readonly Soul[]): void {
    this.zhuHun = zhuHun;
    this.base = base;
    // Whom the last level has taken is no longer there.
    this.selectHeroArr = [];
    // After a reset the dialog that asked for it is done with.
    if (features.HeroResetPanel?.inStage()) features.HeroResetPanel.close();
    if (!this.inStage()) return;
    this.setBaseData();
    this.setSoul();
  }

  GC_HERO_EQUIP_QUERY(equips: Equips): void {
    this.equipList = equips;
    if (!this.inStage()) return;
    this.setBaseData();
    this.setSoul();
  }

  // The hero.

  private setBaseData(): void {
    const { ui } = this;
    const { curData: hero, curStaticData, curDynamicData } = HeroData;
    if (!hero || !curStaticData) return;
    const { name, weightLv, isPuppet, body } = curStaticData.staticData;
    ui.txtName.text = name;
    this.setPower();
    Utils.loadLangImage(ui.imgCamp, `heroSystem/icon_camp${hero.camp}.png`);
    // Heroes with weightLv 0 get their rating picture by stars, the others by weightLv.
    const grade = weightLv === 0 ? HeroData.GetHeroWeightImgPath2(hero.star) : HeroData.GetHeroWeightImgPath(weightLv);
    Utils.loadImage(ui.imgRating, grade);
    ui.boxStars.setCount(hero.star);
    const skin = curDynamicData?.skin[0]?.body;
    // A puppet without a skin has no moving figure: a still picture for its camp takes the place,
    // and the figure's body becomes empty.
    const isDoll = !skin && isPuppet > 0;
    ui.imgRole.visible = isDoll;
    if (isDoll) Utils.loadImage(ui.imgRole, `res/image/com/heroSystem/img_kuilei${hero.camp}.png`);
    const figure = isDoll ? '' : String(skin ?? body);
    // Every answer comes through here. Without this check the hero would strike anew at each tap
    // on a cell.
    if (ui.role.body === figure) return;
    ui.role.body = figure;
    ui.role.role?.play(Action.ATTACT1, false);
  }

  private setPower(): void {
    this.ui.txtZhanLi.text = Utils.getZdlNum(HeroData.curDynamicData?.zhandouli ?? 0);
  }

  // The soul.

  private setSoul(): void {
    const { ui, zhuHun } = this;
    this.updateEquip();
    const isShown = zhuHun !== null;
    ui.attrs.visible = ui.boxSkills.visible = isShown;
    ui.txtNo.visible = isShown && zhuHun.canDo === 0;
    // At the highest level the server sends neither heroes nor costs, so both lengths are 0 and
    // the raise button goes. A piece that isn't red has canDo 0 and loses it too.
    const hasNext = isShown && zhuHun.canDo !== 0 && zhuHun.needHero.length + zhuHun.cost.length > 0;
    ui.boxUp.visible = ui.btnUp.visible = hasNext;
    ui.btnReborn.visible = isShown && zhuHun.canReset === 1;
    ui.btnPre.visible = isShown;
    if (!isShown) return;
    this.showBonus(zhuHun, hasNext);
    this.showSkills(zhuHun);
    this.showMaterials(zhuHun);
  }

  private showBonus({ upValue, nextValue, baseValues, nextBaseValues }: EquipZhuHunNet, hasNext: boolean): void {
    // At level 4 this reads 20% with 25% as next. Without a next level, spreading false adds
    // nothing.
    const bonus = { name: LangManager.getLang('属性加成'), value: `${upValue}%`, ...(hasNext && { next: `${nextValue}%` }) };
    const values = hasNext ? attrLines(baseValues, nextBaseValues, 'next') : attrLines(baseValues);
    // The list has room for four lines: the bonus and at most three values of the piece.
    this.ui.attrs.setLines([{ icon: 'res/image/com/zhuhun/bonus.png', ...bonus }, ...values.slice(0, 3)]);
  }

  /** The one that the soul has, and what it becomes at a later level. */
  private showSkills({ nowSkill: [now, next], nextUpLV }: EquipZhuHunNet): void {
    const { ui } = this;
    const words = (skill: SkillNet) => (this.m_showType === NAMES ? skill.name : skill.desc);
    const parts = [
      [ui.preSkill, ui.txtPre, ui.txtPreNote, now, LangManager.getLang('当前技能')],
      [ui.nextSkill, ui.txtNext, ui.txtNextNote, next, LangManager.getLangArg('铸魂{1}级', [nextUpLV])],
    ] as const;
    for (const [cell, text, note, skill, when] of parts) {
      const has = skill !== undefined && skill.lv > 0;
      cell.visible = has;
      text.text = has ? words(skill) : '暂无技能';
      // The current side keeps its heading even without a skill; the other side names a level only
      // when a skill comes with it.
      note.text = has || cell === ui.preSkill ? when : '';
      if (has) cell.setSource(skill);
    }
  }

  private onSkillSwitch(): void {
    if (!this.zhuHun) return;
    this.m_showType = 1 - this.m_showType;
    this.showSkills(this.zhuHun);
    for (const cell of [this.ui.preSkill, this.ui.nextSkill]) if (cell.visible) Utils.playMagicOnce(cell, 40, 45, 10000);
  }

  private updateEquip(): void {
    const { ui } = this;
    // Each drawing adds four new cells, so the old ones have to go first or they would pile up.
    GridsManager.recycleAllItemModule(ui.boxEquips);
    for (const pos of slots) {
      const piece = this.equipList[pos] ?? null;
      // Before the first answer base is empty, and the slot counts as level 0 without a red dot.
      const { lv = 0, isRed = 0 } = this.base[pos - 1] ?? {};
      const badge = ui[`soulItemBg${pos}`];
      const text = ui[`zhuhunText${pos}`];
      badge.visible = piece !== null;
      badge.gray = lv === 0;
      text.text = lv === 0 ? '未激活' : `+${lv}`;
      text.color = lv === 0 ? '#5b5148' : '#a8480f';
      // Odd slots stand on the left and even ones on the right: slot 2 lands at 493, 0 and slot 3
      // at 0, 140.
      const place = { x: pos % 2 === 1 ? 0 : COLUMN, y: pos <= 2 ? 0 : ROW, index: pos, scale: 0.9 };
      const [bg, , info, , anim] = GridsManager.addCell(ui.boxEquips, piece, GridType.ITEM2, place);
      // Empty places can be tapped as well, since the server answers for them too.
      bg.setClickCallFun(() => this.onGridEquipClick(piece, pos));
      if (!piece) {
        bg.setGridBg('res/image/com/grid/image_gridBgGray.png');
        info.setCenter(true, `res/image/com/grid/image_equip${pos}.png`);
      }
      info.showRedPoint(isRed === 1);
      // Missing or 0 means that the piece has no effect to play.
      const effect = piece?.equip[0]?.args[3];
      if (effect) anim.playMagic(effect);
      anim.setSelect(pos === this.zhuHun?.pos);
    }
  }

  // What the next level takes.

  private showMaterials({ needHero, cost }: EquipZhuHunNet): void {
    const { grids } = this.ui;
    // Heroes first, then items. With one hero and two costs, cell 0 is the hero and cells 1 and 2
    // are the items; openCailiaoChoose joins the lists in the same order.
    grids.setDatas([...needHero, ...cost]);
    needHero.forEach((_, i) => {
      this.showChoice(i);
    });
    cost.forEach(({ cnt }, i) => {
      const [, , info, label] = grids.getItemListByIndex(needHero.length + i);
      info?.showCountBg();
      label?.setNeedNum(cnt);
    });
  }

  /** Grey until enough heroes are chosen. */
  private showChoice(index: number): void {
    const [bg, icon, info, label] = this.ui.grids.getItemListByIndex(index);
    // Callers make sure that zhuHun is set and that the index belongs to a needed hero.
    const { cnt } = this.zhuHun!.needHero[index];
    const count = this.selectHeroArr[index]?.length ?? 0;
    bg?.setGray(count < cnt);
    icon?.setGray(count < cnt);
    label?.setOverBottomText(`${count}/${cnt}`, signals()[count < cnt ? 'bad' : 'good'], 'center', 24);
    // The dot shows only while the choice is incomplete and enough heroes are at hand to complete
    // it.
    info?.showRedPoint(count < cnt && this.candidates(index).length >= cnt);
  }

  /** Neither he himself, nor one in resonance, nor one who is chosen for another cell. */
  private candidates(index: number): DataHero[] {
    const { id, star } = this.zhuHun!.needHero[index];
    // One hero can't fill two cells, so those chosen elsewhere drop out. Those chosen for this
    // cell stay in the list and can be deselected.
    const others = this.selectHeroArr.filter((_, i) => i !== index).flat();
    return HeroData.getActiveHerosByID(id, false)
      .filter(hero => hero.star === star && hero !== HeroData.curData && !others.some(other => other.index === hero.index))
      .sort((a, b) => b.lv - a.lv);
  }

  private openCailiaoChoose(index: number): void {
    if (!this.zhuHun) return;
    const { needHero, cost } = this.zhuHun;
    const datum = [...needHero, ...cost][index];
    // Only heroes are chosen; for an item just its id is passed on.
    if (!(datum instanceof HeroSimple)) {
      ItemDefine.CG_ITEM_PATH(datum.id);
      return;
    }
    const chosen = this.selectHeroArr[index] ?? [];
    CailiaoChoosePanel.instance.show(1, this.candidates(index), chosen, index, this.setSelectInfo, null, true);
  }

  /**
   * An arrow function, because the choosing dialog gets it as a bare callback and this must still
   * be the panel.
   */
  private setSelectInfo = (chosen: readonly DataHero[], index: number): void => {
    // A new answer may have replaced the soul while the choice was open.
    if (!this.zhuHun?.needHero[index]) return;
    this.selectHeroArr[index] = chosen;
    // All cells are drawn again, since a hero taken here is no longer a candidate for the others.
    this.zhuHun.needHero.forEach((_, i) => {
      this.showChoice(i);
    });
  };

  // Buttons.

  private onUp(): void {
    const { curData: hero } = HeroData;
    // Whom the first of two taps has given up, the second one would miss.
    if (!this.zhuHun || !hero || isAsked(RAISED)) return;
    const { pos, needHero } = this.zhuHun;
    // The request has room for one hero, so only the first cell counts. If none is needed, cnt is
    // 0 and zeros go out for the hero.
    const { cnt = 0 } = needHero[0] ?? {};
    const { length, 0: given } = this.selectHeroArr[0] ?? [];
    if (length < cnt) CenterBroadcast.show(LangManager.getLang('材料不足'));
    else {
      const raise = () => Msg.CG_HERO_EQUIP_ZHUHUN_UP(hero.id, hero.index, pos, given?.id ?? 0, given?.index ?? 0);
      // The double tap is asked for only when a hero is really given up.
      askOnce(RAISED, raise, given && DOUBLE_TAP);
    }
  }

  private onReborn(): void {
    const { curData: hero } = HeroData;
    if (this.zhuHun && hero) features.HeroResetPanel?.showSoul(hero.id, hero.index, this.zhuHun.pos);
  }

  private onPre(): void {
    const { curData: hero } = HeroData;
    if (this.zhuHun && hero) EquipSoulPreviewPanel.instance.show(hero.id, hero.index, this.zhuHun.pos);
  }

  /**
   * The server sends this before the fresh soul, so only the power is renewed here. A list with a
   * skill comes at every third level and opens the success dialog.
   */
  GC_HERO_EQUIP_ZHUHUN_UP(_oldValue: number, _nowValue: number, newSkill: readonly SkillNet[]): void {
    if (this.inStage()) this.setPower();
    if (newSkill.length > 0) EquipSoulSuccess.instance.show(newSkill);
  }

  /** The change against the record that the store still has. */
  showLvUpEffect(index: number, data: HeroDynamic): void {
    const { curDynamicData: old, curDynamicIndex } = HeroData;
    if (this.inStage() && old?.id === data.id && curDynamicIndex === index) this.ui.boxFloat.rise(old.attrs, data.attrs);
  }
}

declare global {
  interface Features {
    EquipSoulPanel: EquipSoulPanel;
  }
}

// Other modules reach the panel through features and needn't import it.
features.EquipSoulPanel = EquipSoulPanel.instance;

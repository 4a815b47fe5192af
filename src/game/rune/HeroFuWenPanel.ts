import { HelpDefine } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, DOUBLE_TAP, Msg } from '../../net';
import { CommonHelpPanel, type DataFuwen, GridLogic, GridType, Panel } from '../../ui';
import { features } from '../features';
import { HeroGear, type RuneSlot, runePlaces } from '../hero/gear/HeroGear';
import { HeroData } from '../hero/HeroData';
import { FuWenPanel } from './FuWenPanel';
import { FuwenSkillPanel } from './FuwenSkillPanel';
import { fillPlace } from './fillPlace';
import { runeLines, showRuneSkills } from './runeLooks';

const places = [0, 1] as const;
const posSkill = [[105], [53, 159], [11, 105, 199]];

/** The tab of the hero screen with the two runes that a hero carries. */
export class HeroFuWenPanel extends Panel {
  static readonly instance = new HeroFuWenPanel();
  uiClass = view('fuwen/HeroFuWenPanel');

  // Both belong to the hero screen.
  private fuwens: readonly RuneSlot[] = [];
  private lockFuwen: readonly number[] = [];

  override onFirst(): void {
    const { ui } = this;
    for (const place of places) {
      ui[`grid${place}`].setType(GridType.ITEM2);
      ui[`grid${place}`].on(Event.CLICK, this, this.onFuWenGrid, [place]);
    }
    ui.btnTrain.on(Event.CLICK, this, this.onTrain);
    ui.btnPut.on(Event.CLICK, this, this.onPut);
    ui.btnMix.on(Event.CLICK, this, this.onMix);
    ui.btnPre.on(Event.CLICK, this, () => FuwenSkillPanel.instance.show(FuwenSkillPanel.instance.FUWEN));
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_120));
  }

  override onShow(): void {
    this.setData();
  }

  private setData(): void {
    const { curData: hero } = HeroData;
    if (!hero) return;
    this.ui.btnTrain.disabled = places.every(place => !this.runeAt(place));
    for (const place of places) {
      const rune = this.runeAt(place);
      const [isMet, why] = runePlaces[place];
      const { ui } = this;
      ui[`grid${place}`].setSlot(rune, { locked: !isMet(hero) || !this.lockFuwen[place] });
      ui[`txtName${place}`].text = rune?.name ?? '无';
      ui[`boxLock${place}`].visible = rune === null;
      ui[`txtLock${place}`].text = !isMet(hero) ? why : this.lockFuwen[place] ? '点击镶嵌兵符' : '点击解锁兵符';
      const { attrs, skills } = rune?.fuwen[0] ?? { attrs: [], skills: [] };
      ui[`attrs${place}`].setLines(runeLines(attrs, '+'));
      const cells = [ui[`skill${place}0`], ui[`skill${place}1`], ui[`skill${place}2`]];
      showRuneSkills(cells, skills, posSkill);
      ui[`txtNoSkill${place}`].visible = rune !== null && skills.length === 0;
    }
  }

  private runeAt(place: number) {
    return this.fuwens[place]?.fuwen ?? null;
  }

  /** After a step to the next hero the runes of the one before stand there until his own have come. */
  private onFuWenGrid(place: number): void {
    const { wearer } = HeroGear;
    if (!wearer) return;
    if (this.runeAt(place)) this.openRune(place);
    else fillPlace(wearer, place, this.lockFuwen);
  }

  private openRune(place: number): void {
    FuWenPanel.instance.show(GridLogic.create(this.runeAt(place)) as DataFuwen, [], place + 1);
  }

  private onTrain(): void {
    const place = places.find(place => this.runeAt(place));
    if (place !== undefined && HeroGear.wearer) this.openRune(place);
  }

  /** A second tap would be told that there is nothing better. */
  private onPut(): void {
    const { wearer } = HeroGear;
    if (wearer) askOnce('GC_FUWEN_PUTON', () => Msg.CG_FUWEN_PUTON_QUICK(wearer.id, wearer.index), DOUBLE_TAP);
  }

  private onMix(): void {
    const { SmithyPanel: forge, SHeChenPanel: synthesis } = features;
    if (forge && synthesis) forge.show(forge.EQUIP, synthesis.FUWEN);
  }

  private take(fuwens: readonly RuneSlot[], lockFuwen = this.lockFuwen): void {
    this.fuwens = fuwens;
    this.lockFuwen = lockFuwen;
    if (this.inStage()) this.setData();
  }

  GC_HERO_EQUIP_QUERY(fuwens: readonly RuneSlot[], lockFuwen: readonly number[]): void {
    this.take(fuwens, lockFuwen);
  }

  GC_FUWEN_UNLOCK_GRID(fuwens: readonly RuneSlot[], lockFuwen: readonly number[]): void {
    this.take(fuwens, lockFuwen);
  }

  GC_FUWEN_PUTON(fuwens: readonly RuneSlot[], lockFuwen: readonly number[]): void {
    this.take(fuwens, lockFuwen);
  }

  GC_FUWEN_PUTOFF(fuwens: readonly RuneSlot[], lockFuwen: readonly number[]): void {
    this.take(fuwens, lockFuwen);
  }

  GC_FUWEN_LV_UP_QUERY(fuwens: readonly RuneSlot[]): void {
    this.take(fuwens);
  }
}

declare global {
  interface Features {
    HeroFuWenPanel: HeroFuWenPanel;
  }
}

features.HeroFuWenPanel = HeroFuWenPanel.instance;

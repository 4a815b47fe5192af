/*
 * Shows the two runes of the current hero and leads on to the screens that change them. Messages
 * bring the lists of runes and of open places; they are stored even while the tab is hidden and
 * drawn as soon as it is on stage. Taps go to the rune screen, to filling a place, or straight to
 * the server. Places count from 0 here, while a slot's pos counts from 1.
 */
import { HelpDefine } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type ItemData, Msg } from '../../net';
import { CommonHelpPanel, type DataFuwen, GridLogic, GridType, Panel } from '../../ui';
import { features } from '../features';
import { HeroGear, type RuneSlot, runePlaces } from '../hero/gear/HeroGear';
import { HeroData } from '../hero/HeroData';
import { FuWenPanel } from './FuWenPanel';
import { FuwenSkillPanel } from './FuwenSkillPanel';
import { fillPlace } from './fillPlace';
import { runeLines, showRuneSkills } from './runeLooks';

const places = [0, 1] as const;
/**
 * One row for each number of skills: a single one stands at 105, two at 53 and 159, three at 11,
 * 105 and 199.
 */
const posSkill = [[105], [53, 159], [11, 105, 199]];

/** The tab of the hero screen with the two runes that a hero carries. */
export class HeroFuWenPanel extends Panel {
  static readonly instance = new HeroFuWenPanel();
  uiClass = view('fuwen/HeroFuWenPanel');

  // Both belong to the hero screen.
  private fuwens: readonly RuneSlot[] = [];
  /**
   * By place, from 0. In spite of the name, a value other than 0 means that the place is open.
   */
  private lockFuwen: readonly number[] = [];

  override onFirst(): void {
    const { ui } = this;
    for (const place of places) {
      ui[`grid${place}`].setType(GridType.ITEM2);
      // The rune is looked up at the tap, not when the listener is set, so a newer list counts at
      // once.
      ui[`grid${place}`].on(Event.CLICK, this, () => this.onFuWenGrid(this.getFuwenDataByPos(place + 1), place));
    }
    ui.btnTrain.on(Event.CLICK, this, this.onTrain);
    ui.btnPut.on(Event.CLICK, this, this.onPut);
    ui.btnMix.on(Event.CLICK, this, this.onMix);
    ui.btnPre.on(Event.CLICK, this, this.onBtnPre);
    ui.btnRule.on(Event.CLICK, this, this.onBtnRule);
  }

  override onShow(): void {
    this.setData();
  }

  setData(): void {
    const { curData: hero } = HeroData;
    // With no hero chosen, the last drawing stays.
    if (!hero) return;
    this.ui.btnTrain.disabled = !this.worn;
    for (const place of places) {
      const rune = this.getFuwenDataByPos(place + 1);
      const [isMet, why] = runePlaces[place];
      const { ui } = this;
      // Two things must hold for a place to be open: the hero meets its condition, and it has been
      // unlocked. With [1, 0] and both conditions met, place 0 is open and place 1 locked.
      ui[`grid${place}`].setSlot(rune, { locked: !isMet(hero) || !this.lockFuwen[place] });
      ui[`txtName${place}`].text = rune?.name ?? '无';
      // The box also covers a place that is open but empty, as it carries the hint to tap.
      ui[`boxLock${place}`].visible = rune === null;
      // An unmet condition comes first, since a tap could not unlock the place yet; then the hint
      // to fill it or to unlock it.
      ui[`txtLock${place}`].text = !isMet(hero) ? why : this.lockFuwen[place] ? '点击镶嵌兵符' : '点击解锁兵符';
      // An empty place gets empty lists, which clear the lines and skills of the rune shown
      // before.
      const { attrs, skills } = rune?.fuwen[0] ?? { attrs: [], skills: [] };
      ui[`attrs${place}`].setLines(runeLines(attrs, '+'));
      const cells = [ui[`skill${place}0`], ui[`skill${place}1`], ui[`skill${place}2`]];
      showRuneSkills(cells, skills, posSkill);
      ui[`txtNoSkill${place}`].visible = rune !== null && skills.length === 0;
    }
  }

  /** `pos` is 1 or 2. */
  getFuwenDataByPos(pos: number): ItemData | null {
    // Found by pos, so the order of the slots does not matter. A missing slot and an empty one
    // both give null.
    return this.fuwens.find(slot => slot.pos === pos)?.fuwen ?? null;
  }

  /** The first place that holds a rune. */
  private get worn(): RuneSlot | undefined {
    return this.fuwens.find(({ fuwen }) => fuwen);
  }

  /** After a step to the next hero the runes of the one before stand there until his own have come. */
  onFuWenGrid(rune: ItemData | null, place: number): void {
    const { wearer } = HeroGear;
    if (!wearer) return;
    // The empty list makes the rune screen page through nothing but this rune, and the position
    // above 0 marks it as worn.
    if (rune) FuWenPanel.instance.show(GridLogic.create(rune) as DataFuwen, [], place + 1);
    else fillPlace(wearer, place, this.lockFuwen);
  }

  onTrain(): void {
    // Back from pos to place: pos 2 becomes place 1, and onFuWenGrid adds the 1 again for the rune
    // screen.
    if (this.worn) this.onFuWenGrid(this.worn.fuwen, this.worn.pos - 1);
  }

  /** A second tap would be told that there is nothing better. */
  onPut(): void {
    const { wearer } = HeroGear;
    // The request names the hero but neither place nor rune; the choice is left to the server.
    if (wearer) askOnce('GC_FUWEN_PUTON', () => Msg.CG_FUWEN_PUTON_QUICK(wearer.id, wearer.index), DOUBLE_TAP);
  }

  onMix(): void {
    const { SmithyPanel: forge, SHeChenPanel: synthesis } = features;
    // Both screens register themselves in features. Until they have, the tap does nothing.
    if (forge && synthesis) forge.show(forge.EQUIP, synthesis.FUWEN);
  }

  onBtnPre(): void {
    FuwenSkillPanel.instance.show(FuwenSkillPanel.instance.FUWEN);
  }

  onBtnRule(): void {
    CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_120);
  }

  /**
   * Called without a second list, it keeps the one it has.
   */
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

  /**
   * A new level cannot open a place, so just the runes are replaced.
   */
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

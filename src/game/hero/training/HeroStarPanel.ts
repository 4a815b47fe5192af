/*
 * Shows what the next star brings to the current hero and asks the server for it. An answer to the
 * query is kept as a preview or as the mark of a finished hero, and the draw method then picks the
 * view, always matching the kept bag index against the hero now on screen. A gained star clears
 * the preview, opens the success dialog, queries again and shows the hero screen anew if it is
 * still up.
 */
import { features, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, Tween, timer, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type HeroDynamic, type HeroSimple, type ItemData, Msg, type SkillNet } from '../../../net';
import { BagData, CommonGetPanel, Panel } from '../../../ui';
import { HeroData } from '../HeroData';
import { HeroStarSucessDialog } from './HeroStarSucessDialog';

const { ATK, HP } = RoleAttr;

/** The next star, as the server has worked it out for one hero. */
interface Preview {
  /**
   * Place of the hero in the bag. It is compared with the current hero before the preview is drawn
   * or a star is bought.
   */
  index: number;
  nextStar: number;
  skills: readonly SkillNet[];
  /**
   * Drives the red dot only; the click checks the bag itself.
   */
  canUp: boolean;
  item: ItemData;
  /** Name, now and then. */
  bonuses: (readonly [attr: number, now: string, then: string])[];
}

/** The tab of the hero screen where a hero gains stars. */
export class HeroStarPanel extends Panel {
  static readonly instance = new HeroStarPanel();
  uiClass = view('heroSystem/HeroStarPanel');

  /**
   * Null until the first answer, and again from a gained star until the next query is answered.
   */
  private preview: Preview | null = null;
  /** The hero who has all stars there are, by his place in the bag. */
  private maxIndex = -1;

  /** The skills that the next star raises; their tips number them. */
  get skillList(): readonly SkillNet[] {
    return this.preview?.skills ?? [];
  }

  override onFirst(): void {
    const { ui } = this;
    ui.starsMax.setSpace(15);
    ui.btnUp.on(Event.CLICK, this, this.onUpStar);
    ui.btnAdd.on(Event.CLICK, this, this.findItem);
  }

  override onShow(): void {
    // The panel may have been left within these 100 ms, which is one reason why draw checks the
    // stage itself.
    timer.once(100, this, this.draw);
  }

  override onHide(): void {
    // The next drawing fades the box in from nothing; without this it would stand there at full
    // strength on reopening.
    this.ui.boxStar.alpha = 0;
  }

  /**
   * The trailing numbers arrive as old rates, new rates, old values, new values, each pair with HP
   * before ATK. The bonuses put ATK first, so a changed order in the destructuring would swap the
   * lines without any type error.
   */
  GC_HERO_JUEXING_QUERY(
    _id: number,
    index: number,
    nextStar: number,
    _maxLv: number,
    skills: readonly SkillNet[],
    _skillStatus: unknown,
    _list: unknown,
    canUp: number,
    [item]: readonly ItemData[],
    ...[oldHpRate, oldAtkRate, newHpRate, newAtkRate, oldHpValue, oldAtkValue, newHpValue, newAtkValue]: number[]
  ): void {
    const rate = (value: number) => `+${Utils.toPercent(value)}`;
    this.preview = {
      index,
      nextStar,
      skills,
      canUp: canUp === 1,
      item,
      bonuses: [
        [ATK, rate(oldAtkRate), rate(newAtkRate)],
        [HP, rate(oldHpRate), rate(newHpRate)],
        [ATK, `+${oldAtkValue}`, `+${newAtkValue}`],
        [HP, `+${oldHpValue}`, `+${newHpValue}`],
      ],
    };
    // Draw tests the mark before the preview, so a mark left for this index would hide the new
    // preview.
    this.maxIndex = -1;
    this.draw();
  }

  GC_HERO_JUEXING_QUERY_MAX(_id: number, index: number): void {
    this.maxIndex = index;
    this.draw();
  }

  GC_HERO_BAG_DYNAMIC(): void {
    this.draw();
  }

  GC_HERO_BAG_DYNAMIC_CHANGE(): void {
    this.draw();
  }

  private draw(): void {
    const { curData: hero } = HeroData;
    // Answers from the server and the timer end here too, so the panel may be off the stage or no
    // hero chosen.
    if (!this.inStage() || !hero) return;
    const isMax = hero.index === this.maxIndex;
    // With a preview for index 3 while the hero at index 5 is on screen and not marked as
    // finished, this is null and both boxes stay hidden until his own answer comes.
    const preview = !isMax && this.preview?.index === hero.index ? this.preview : null;
    this.ui.boxMax.visible = isMax;
    this.ui.boxStar.visible = preview !== null;
    if (isMax) this.setMaxPanelData(hero.star);
    else if (preview) this.setPanelData(preview, hero.star);
  }

  /**
   * Of the skills only the first gets a line. The preview carries its present level, so the next
   * one is counted here: lv 3 gives 3级 and 4级.
   */
  private setPanelData({ nextStar, canUp, item, bonuses, skills: [skill] }: Preview, star: number): void {
    const { ui } = this;
    Tween.to(ui.boxStar, { alpha: 1 }, 150, null, null, 50);
    ui.redUp.visible = canUp;
    ui.step.show(star, nextStar);
    ui.material.show(item);
    const levels = (lv: number) => LangManager.getLangArg('{1}级', [lv]);
    const lines = bonuses.map(([attr, value, next]) => ({ name: RoleAttr.getKeyName(attr), value, next }));
    if (skill) lines.push({ name: LangManager.getLang(skill.name), value: levels(skill.lv), next: levels(skill.lv + 1) });
    ui.attrs.setLines(lines);
  }

  private setMaxPanelData(star: number): void {
    const { starsMax, attrsMax } = this.ui;
    starsMax.setCount(star, 0.6);
    // Until the hero's record is known the list is simply empty.
    const attrs = HeroData.curDynamicData?.attrs ?? [];
    attrsMax.setAttrs(attrs.filter(({ key }) => key === ATK || key === HP));
  }

  private findItem(): void {
    if (this.preview) CommonGetPanel.instance.show(this.preview.item);
  }

  private onUpStar(): void {
    const { curData: hero } = HeroData;
    // After a step to the next hero the old preview stands until his own has come.
    if (!hero || this.preview?.index !== hero.index) return;
    // With 30 of 50 needed items in the bag nothing is sent; the player gets the panel for that
    // item instead.
    if (BagData.getCountByID(this.preview.item.id) < this.preview.item.cnt) this.findItem();
    else askOnce('GC_HERO_JUEXING_DO', () => Msg.CG_HERO_JUEXING_DO(hero.id, hero.index, [], []), DOUBLE_TAP);
  }

  GC_HERO_JUEXING_DO(id: number, index: number, dataOld: HeroDynamic, dataNew: HeroDynamic, oldSimple: HeroSimple): void {
    // It tells of the star that he has now.
    this.preview = null;
    // The dialog opens before the new query goes out, and works from the records of this answer,
    // not from the preview just dropped.
    HeroStarSucessDialog.instance.show(dataOld, dataNew, oldSimple);
    Msg.CG_HERO_JUEXING_QUERY(id, index);
    const { HeroMainPanel } = features;
    // The player may have left since.
    if (!HeroMainPanel?.inStage()) return;
    const { army, STAR } = HeroMainPanel;
    // The same army filter as on the screen, where 0 lets all pass, so that the player keeps the
    // list he was in.
    const heroes = HeroData.getActiveHerosInHeroBag().filter(hero => army === 0 || hero.army === army);
    // Found by his place in the bag, since filtering shifts positions in the list.
    const hero = heroes.find(each => each.index === index);
    if (hero) HeroMainPanel.show(hero, heroes, STAR, army);
  }
}

declare global {
  interface Features {
    HeroStarPanel: HeroStarPanel;
  }
}

features.HeroStarPanel = HeroStarPanel.instance;

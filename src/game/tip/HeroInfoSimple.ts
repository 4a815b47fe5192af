/*
 * Shows the card of one hero, the player's own or somebody else's. `show` opens it with the little
 * that the hero record holds, and `onShow` then asks the server for the rest; each answer is
 * stored and the whole card is drawn again. When the records arrive together with the hero, they
 * are kept and nothing more is asked. One instance serves all heroes, so answers are checked
 * against the hero on show before they are used.
 */
import { Utils } from '../../core';
import { view } from '../../engine';
import { type HeroDynamic, type HeroSimple, type HeroStatic, handle, listen, Msg } from '../../net';
import { Grid, Panel } from '../../ui';
import { features } from '../features';
import { showMainAttributes, showSkills } from '../hero/cardFacts';
import { HeroData } from '../hero/HeroData';

/** Qualities. */
const REACHED = 'res/image/com/heroSystem/frame_jinjie.png';
const AHEAD = 'res/image/com/heroSystem/frame_jinjiedi.png';

/** The card of a hero: his strength and his skills. */
export class HeroInfoSimple extends Panel {
  static readonly instance = new HeroInfoSimple();
  uiClass = view('heroSystem/HeroInfoSimple');
  override res = [REACHED, AHEAD];

  heroData!: HeroSimple;
  heroStatic: HeroStatic | null = null;
  heroDynamic: HeroDynamic | null = null;
  /** The records came with the hero. */
  private bHasData = false;

  show(hero: HeroSimple): void {
    this.heroData = hero;
    // Without this the records of the hero before would be drawn under the new one until the
    // answers come.
    this.heroStatic = null;
    this.heroDynamic = null;
    this.bHasData = false;
    this.openAnew();
  }

  GC_HEROWAR_HEROS_DYNAMIC_QUERY(heroData: HeroSimple, heroDynamic: HeroDynamic, heroStatic: HeroStatic): void {
    this.heroData = heroData;
    this.heroDynamic = heroDynamic;
    this.heroStatic = heroStatic;
    // Must be set before the panel shows, because `onShow` reads it to decide whether to ask.
    this.bHasData = true;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { heroHead, pinJieBox } = this.ui;
    heroHead.setType(Grid.GRID_TYPE2 | Grid.GRID_TYPE3 | Grid.GRID_TYPE9);
    pinJieBox.setSkins(REACHED, AHEAD);
  }

  override onShow(): void {
    const { id, index } = this.heroData;
    this.ui.heroHead.setItemData(this.heroData);
    // Draws at once with what is known; the answers fill in the rest.
    this.draw();
    if (this.bHasData) return;
    Msg.CG_HERO_BAG_STATIC(id);
    // The server knows places in the player's own bag only.
    if (this.isOwn) Msg.CG_HERO_BAG_DYNAMIC(id, index);
  }

  /** Others have the same generals, perhaps in the same places. */
  private get isOwn(): boolean {
    // The index alone does not prove ownership, since another player's hero may have the same one.
    // The uuid of the hero at that place in the player's bag must match too.
    const { index, uuid } = this.heroData;
    return (HeroData.getGridDataByIndex(index)?.source as HeroSimple | undefined)?.uuid === uuid;
  }

  GC_HERO_BAG_STATIC(data: HeroStatic, dynamicData: HeroDynamic): void {
    // The answer may belong to a hero looked at before, or come after the card was closed.
    if (!this.inStage() || data.id !== this.heroData.id) return;
    this.setStaticData(data);
    // What the player has made of his own hero comes by itself.
    if (!this.isOwn) this.setDynamicData(dynamicData);
  }

  GC_HERO_BAG_DYNAMIC(index: number, data: HeroDynamic): void {
    // This answer names a place and not a hero, so it counts only while the card shows the
    // player's own hero from that place.
    if (this.inStage() && this.isOwn && index === this.heroData.index) this.setDynamicData(data);
  }

  setStaticData(data: HeroStatic): void {
    this.heroStatic = data;
    this.draw();
  }

  setDynamicData(data: HeroDynamic): void {
    this.heroDynamic = data;
    this.draw();
  }

  private draw(): void {
    // Runs before the answers as well as after each: without the dynamic record the strength comes
    // from the hero itself, and attributes and skills are empty.
    const { ui, heroData, heroDynamic } = this;
    this.drawStatic();
    ui.txtZdl.text = Utils.getZdlNum(heroDynamic?.zhandouli ?? heroData.zhandouli);
    showMainAttributes(ui, heroDynamic?.attrs ?? []);
    // The hero's main skill takes the first cell and the `beSkill` ones follow.
    const skills = heroDynamic ? [heroDynamic.skillID, ...heroDynamic.beSkill] : [];
    showSkills([ui.skill1, ui.skill2, ui.skill3, ui.skill4], skills, heroDynamic?.quality);
  }

  private drawStatic(): void {
    const { txtName, weightLv, iconCamp, pinJieBox } = this.ui;
    const { heroData, heroStatic } = this;
    txtName.text = heroStatic?.name ?? heroData.name;
    // Until the static record brings the weight, the letter is chosen by the stars.
    const letter = heroStatic?.weightLv
      ? HeroData.GetHeroWeightImgPath(heroStatic.weightLv)
      : HeroData.GetHeroWeightImgPath2(heroData.star);
    Utils.loadImage(weightLv, letter);
    Utils.loadImage(iconCamp, `res/image/com/grid/icon_job${heroStatic?.army ?? heroData.job}.png`);
    // The name must be set before this, as its width places both marks. With a name at 0 and 90
    // wide, the letter stands at 110 and, being 44 wide, puts the camp at 174.
    weightLv.x = txtName.x + txtName.width + 20;
    iconCamp.x = weightLv.x + weightLv.width + 20;
    // Before the static record arrives the row has no places. For somebody else's hero none of
    // them is lit.
    pinJieBox.setMaxCount(heroStatic?.maxQuality ?? 0);
    pinJieBox.setCount(this.isOwn ? heroData.quality : 0);
  }
}

HeroInfoSimple.instance.answersTo('CG_HEROWAR_HEROS_DYNAMIC_QUERY');

declare global {
  interface Features {
    HeroInfoSimple: HeroInfoSimple;
    /** The same card, as summons call it. */
    HeroDetailPanel: HeroInfoSimple;
  }
}

features.HeroInfoSimple = HeroInfoSimple.instance;
// Both names lead to the same instance, so opening one replaces what the other shows.
features.HeroDetailPanel = HeroInfoSimple.instance;

listen('HeroHandler', {
  GC_HERO_BAG_STATIC: (data, dynamicData) => HeroInfoSimple.instance.GC_HERO_BAG_STATIC(data, dynamicData),
  GC_HERO_BAG_DYNAMIC: (index, data) => HeroInfoSimple.instance.GC_HERO_BAG_DYNAMIC(index, data),
});

handle('HeroWarHandler', {
  GC_HEROWAR_HEROS_DYNAMIC_QUERY: (...records) => HeroInfoSimple.instance.GC_HEROWAR_HEROS_DYNAMIC_QUERY(...records),
});

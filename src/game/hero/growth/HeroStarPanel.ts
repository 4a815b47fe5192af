/*
 * Shows what the next star gives a hero and what it costs, and asks the server for it. The answers
 * to the query fill either preview or maxIndex, and draw picks the box to show by comparing
 * maxIndex with the current hero of HeroData. A click on the button goes to the server only if the
 * preview belongs to that hero and the bag holds enough material; otherwise the ways to get the
 * material open. After a step the panel asks for the next preview and shows the hero again on the
 * star tab.
 */
import { features, LangManager, MySoundManager, RoleAttr, Utils } from '../../../core';
import { Event, Tween, timer, view } from '../../../engine';
import { type Attr, ItemData, Msg, type SkillNet } from '../../../net';
import { BagData, CommonGetPanel, Grid, Panel, showCost } from '../../../ui';
import { HeroData } from '../HeroData';

const { ATK, HP } = RoleAttr;

/** The next star, as the server has worked it out for one hero. */
interface Preview {
  /**
   * Place in the bag of the hero whom the preview is for. onUpStar compares it with the current
   * hero, since two heroes can share an id but not a place.
   */
  index: number;
  nextStar: number;
  skills: readonly SkillNet[];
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
   * Null until the first answer. Hiding the panel keeps it, and the next answer replaces it.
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
    for (const stars of [ui.starsOld, ui.starsNew, ui.starsMax]) stars.setSpace(15);
    ui.cellItem.setType(Grid.GRID_TYPE3);
    ui.btnUp.on(Event.CLICK, this, this.onUpStar);
    ui.btnAdd.on(Event.CLICK, this, this.findItem);
  }

  override onShow(): void {
    // The panel may have gone again when the 100 ms are over; draw checks that itself.
    timer.once(100, this, this.draw);
  }

  override onHide(): void {
    // setPanelData fades the box in to 1, so it has to start from 0 at the next showing.
    this.ui.boxStar.alpha = 0;
  }

  /**
   * The last eight numbers are told apart by position alone, and health comes before attack in
   * each pair, while the rows show attack first. A rate of 1250 is written as +12.5%. The list of
   * materials must hold at least one item, because showItem reads its id.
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
      ...{ index, nextStar, skills, canUp: canUp === 1, item },
      bonuses: [
        [ATK, rate(oldAtkRate), rate(newAtkRate)],
        [HP, rate(oldHpRate), rate(newHpRate)],
        [ATK, `+${oldAtkValue}`, `+${newAtkValue}`],
        [HP, `+${oldHpValue}`, `+${newHpValue}`],
      ],
    };
    // A preview means that there is a star to gain, so an earlier note of the maximum no longer
    // holds.
    this.maxIndex = -1;
    this.draw();
  }

  GC_HERO_JUEXING_QUERY_MAX(index: number): void {
    // An old preview may stay, because draw looks at the maximum first.
    this.maxIndex = index;
    this.draw();
  }

  private draw(): void {
    const { curData: hero } = HeroData;
    // Answers also arrive while the panel is closed; they are stored, and onShow draws them later.
    if (!this.inStage() || !hero) return;
    const isMax = hero.index === this.maxIndex;
    this.ui.boxMax.visible = isMax;
    this.ui.boxStar.visible = !isMax && this.preview !== null;
    if (isMax) this.setMaxPanelData(hero.star);
    else if (this.preview) this.setPanelData(this.preview, hero.star);
  }

  private setPanelData({ nextStar, canUp, item, bonuses, skills: [skill] }: Preview, star: number): void {
    const { ui } = this;
    Tween.to(ui.boxStar, { alpha: 1 }, 150, null, null, 50);
    ui.redUp.visible = canUp;
    ui.starsOld.setCount(star, 0.6);
    ui.starsNew.setCount(nextStar, 0.6);
    ui.txtStarOld.text = `(${star})`;
    ui.txtStarNew.text = `(${nextStar})`;
    this.showItem(item);
    const levels = (lv: number) => LangManager.getLangArg('{1}级', [lv]);
    const rows = bonuses.map(([attr, now, then]) => [RoleAttr.getKeyName(attr), now, then]);
    // Only the first skill gets a row. At level 3 it reads 3级 and 4级. Without a skill there are
    // four rows, and the fifth is hidden with whatever text it had.
    if (skill) rows.push([LangManager.getLang(skill.name), levels(skill.lv), levels(skill.lv + 1)]);
    ui.row5.visible = rows.length > 4;
    rows.forEach(([name, now, then], i) => {
      const [txtName, txtOld, txtNew] = this.rowLabels[i];
      txtName.text = name;
      txtOld.text = now;
      txtNew.text = then;
    });
  }

  private get rowLabels() {
    const { ui } = this;
    return [
      [ui.txtName1, ui.txtOld1, ui.txtNew1],
      [ui.txtName2, ui.txtOld2, ui.txtNew2],
      [ui.txtName3, ui.txtOld3, ui.txtNew3],
      [ui.txtName4, ui.txtOld4, ui.txtNew4],
      [ui.txtName5, ui.txtOld5, ui.txtNew5],
    ];
  }

  private showItem(item: ItemData): void {
    const { txtItem, txtCount, barItem, cellItem } = this.ui;
    const held = BagData.getCountByID(item.id);
    txtItem.text = LangManager.getLang(item.name);
    // Holding 20 of 80 fills a quarter of the bar; more than needed stops at 1.
    barItem.value = Math.min(held / item.cnt, 1);
    showCost(txtCount, item);
    // The count is cleared on a copy, since onUpStar still needs the real cnt of the preview's
    // item.
    cellItem.setItemData(Object.assign(new ItemData(), item, { cnt: 0 }));
  }

  private setMaxPanelData(star: number): void {
    const { starsMax, txtMaxName1, txtMaxValue1, txtMaxName2, txtMaxValue2 } = this.ui;
    starsMax.setCount(star, 0.6);
    const attrs = HeroData.curDynamicData?.attrs ?? [];
    const show = (key: number, name: typeof txtMaxName1, value: typeof txtMaxName1) => {
      // An attribute that is missing, or a hero whose details have not come, is shown with the
      // value 0.
      const attr: Attr = attrs.find(each => each.key === key) ?? { key, value: 0 };
      name.text = RoleAttr.getAttrName(attr);
      value.text = RoleAttr.getAttrValue(attr);
    };
    show(ATK, txtMaxName1, txtMaxValue1);
    show(HP, txtMaxName2, txtMaxValue2);
  }

  private findItem(): void {
    if (this.preview) CommonGetPanel.instance.show(this.preview.item);
  }

  private onUpStar(): void {
    const { curData: hero } = HeroData;
    // After a step to the next hero the old preview stands until his own has come.
    if (!hero || this.preview?.index !== hero.index) return;
    if (BagData.getCountByID(this.preview.item.id) < this.preview.item.cnt) this.findItem();
    else Msg.CG_HERO_JUEXING_DO(hero.id, hero.index, [], []);
  }

  GC_HERO_JUEXING_DO(id: number, index: number): void {
    MySoundManager.playUISound('breakout');
    // The stored preview describes the star just gained, so the one after it is asked for.
    Msg.CG_HERO_JUEXING_QUERY(id, index);
    const { HeroMainPanel } = features;
    if (!HeroMainPanel) return;
    const { army, STAR } = HeroMainPanel;
    // An army of 0 lets all heroes through. The list is built anew, so that the hero screen steps
    // through the same army as before.
    const heroes = HeroData.getActiveHerosInHeroBag().filter(hero => army === 0 || hero.army === army);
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

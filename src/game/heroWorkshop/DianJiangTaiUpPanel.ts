/*
 * Promotes a hero by using up others, one recipe at a time or all at once. A camp tab asks for its
 * recipes; choosing one fills the places with heroes who can be spared, and the player completes
 * or changes them. Before the request goes out, the chosen heroes are checked again. The answer
 * plays the effects, then shows the reward and refreshes. nowHeCheng and selectHero go together:
 * the latter has one list for each condition of the recipe.
 */
import { LangManager, Utils } from '../../core';
import { Event, Handler, pointer, timer, view } from '../../engine';
import { askOnce, type HECHENG_DATA, HeroSimple, type HeroStatic, type ItemData, Msg, Pages } from '../../net';
import {
  Alert,
  CailiaoChoosePanel,
  CenterBroadcast,
  cellList,
  type DataHero,
  Panel,
  type RapidScrollView,
  RewardCommonPanel,
} from '../../ui';
import { GRID_TYPE2, GRID_TYPE3 } from '../../ui/grids/GridType';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';

type Condition = HECHENG_DATA['conditionList'][number];

/** Of the tabs, in their order. */
const subCamps = [3, 2, 1, 4, 5, 6, 7];
/** Until the effects of a promotion have been seen, in ms. */
const CELEBRATED = 1000;
const UNKNOWN = 'res/image/com/grid/image_unknowncat.png';

/** Whether a hero is what a condition asks for. */
const fits = (hero: DataHero, { id, camp, icon, star }: Condition) =>
  hero.isGongMing === 0 &&
  (id === 0 || hero.id === id) &&
  (camp === 0 || hero.camp === camp) &&
  (icon === 0 || hero.icon === icon) &&
  (star === 0 || hero.star === star);

/** How much of what a recipe asks for the player has. */
function isCanHecheng({ conditionList }: HECHENG_DATA): number {
  // A hero counts once, as he leaves the pool when matched. If a recipe wants two copies and one
  // more of the camp, and the player has just the two copies, the result is 2 of 3.
  const pool = HeroData.getActiveHeros(false).sort((a, b) => a.id - b.id);
  let count = 0;
  for (const condition of conditionList)
    for (let i = 0; i < condition.cnt; i++) {
      const found = pool.findIndex(hero => fits(hero, condition));
      // Ends this condition alone; the following ones are still counted.
      if (found < 0) break;
      pool.splice(found, 1);
      count++;
    }
  return count;
}

/**
 * Conditions with cnt 1, 1 and 2 give 4.
 */
const neededBy = ({ conditionList }: HECHENG_DATA) => conditionList.reduce((sum, { cnt }) => sum + cnt, 0);

/** Makes a hero better, out of himself and of others. */
export class DianJiangTaiUpPanel extends Panel {
  static readonly instance = new DianJiangTaiUpPanel();
  uiClass = view('dianjiangtai/DianJiangTaiUpPanel');

  private allUpHero: HECHENG_DATA[] = [];
  private nowHeCheng: HECHENG_DATA | null = null;
  /** By place. */
  private selectHero: DataHero[][] = [];
  /** The last promotion is still being celebrated. */
  private isDoing = false;
  /** Others let heroes rise as well, and are told by the same message. */
  private isRising = false;
  /** The number of the click with which the player has asked to let all rise. */
  private click = 0;
  /**
   * Results of letting all rise come in parts, heroes and items apart, and are gathered here until
   * the last part.
   */
  private readonly risen = new Pages<HeroSimple>();
  private readonly returned = new Pages<ItemData>();
  private recipes!: RapidScrollView<HECHENG_DATA>;

  /** Opens the workshop on this tab. */
  show(): void {
    const hub = features.DianJiangTaiPanel!;
    hub.show(hub.PROMOTION);
  }

  override onFirst(): void {
    const { btnCamp, btnHecheng, btnOnekey, panelRecipes } = this.ui;
    btnCamp.selectHandler = new Handler(this, this.query);
    btnHecheng.on(Event.CLICK, this, this.onBtnHecheng);
    btnOnekey.on(Event.CLICK, this, this.askToRise);
    this.places.forEach(({ cell }, i) => {
      cell.setType(GRID_TYPE2 + GRID_TYPE3);
      // The place goes along as an argument, so one handler serves all three cells.
      cell.on(Event.CLICK, this, this.openCailiaoChoose, [i]);
    });
    this.recipes = cellList<HECHENG_DATA>(
      panelRecipes,
      {
        type: GRID_TYPE2 + GRID_TYPE3,
        itemHeight: 152,
        spacingX: 20,
        spacingY: 10,
        shows: recipe => recipe.heroSimple,
      },
      {
        GridBg: (cell, recipe) => cell.setClickCallFun(() => this.updateUpHero(recipe)),
        GridInfo: (cell, recipe) => {
          const now = isCanHecheng(recipe);
          const most = neededBy(recipe);
          cell.setExp(now, most);
          // The dot appears when the whole recipe can be met, say 3 of 3.
          cell.showRedPoint(now >= most);
        },
        GridLabel: (cell, recipe) => cell.setExp(isCanHecheng(recipe), neededBy(recipe)),
        // Compared by identity, so a change of nowHeCheng shows after the cells are redrawn.
        GridAnim: (cell, recipe) => cell.setSelect(recipe === this.nowHeCheng),
      },
    );
  }

  override onShow(): void {
    // Leaving during a celebration would otherwise keep the buttons blocked on return.
    this.isDoing = false;
    const { btnCamp } = this.ui;
    // When the first tab is already selected the query is made directly; otherwise changing the
    // index leaves it to the tab's selectHandler.
    if (btnCamp.selectedIndex === 0) this.query(0);
    else btnCamp.selectedIndex = 0;
  }

  override onHide(): void {
    // With no recipe, static data that arrives after the page is hidden finds no hero to show.
    this.nowHeCheng = null;
    this.selectHero = [];
  }

  // The recipes of a camp.

  private get camp(): number {
    return subCamps[this.ui.btnCamp.selectedIndex];
  }

  private query(tab: number): void {
    // A negative index means that no tab is selected, and there is no camp to ask for.
    if (tab >= 0) Msg.CG_HECHENG_QUERY(subCamps[tab]);
  }

  /** The player may have gone on to another camp, or to another tab. */
  GC_HECHENG_QUERY(camp: number, list: readonly HECHENG_DATA[]): void {
    if (!this.inStage() || camp !== this.camp) return;
    // Most stars first. toSorted makes a copy, so the message's list keeps its order.
    this.allUpHero = list.toSorted((a, b) => b.heroSimple.star - a.heroSimple.star);
    // Forgotten before the list is drawn, so that no cell is marked by the old choice and the
    // first recipe counts as a new one.
    this.nowHeCheng = null;
    this.recipes.updateView(this.allUpHero, 'top');
    // An empty list gives null, which clears the places and the hero above.
    this.updateUpHero(this.allUpHero[0] ?? null);
  }

  GC_HECHENG_REDS(reds: readonly number[], redOnekey = 0): void {
    if (!this.inStage()) return;
    const { red1, red2, red3, red4, red5, red6, redOnekey: redRise } = this.ui;
    // reds goes by camp and not by tab: reds[0] belongs to camp 1, whose dot is on the third tab.
    [red1, red2, red3, red4, red5, red6].forEach((dot, i) => {
      dot.visible = reds[i] === 1;
    });
    redRise.visible = redOnekey === 1;
    features.DianJiangTaiPanel?.setRedVis(redOnekey === 1 || reds.includes(1));
  }

  /** A tap on the chosen one leaves the places as they are. */
  private updateUpHero(recipe: HECHENG_DATA | null): void {
    // null passes this check, so an empty camp still clears what the last one left.
    if (recipe && recipe === this.nowHeCheng) return;
    this.nowHeCheng = recipe;
    this.recipes.updateItem();
    this.refill();
    const hub = features.DianJiangTaiPanel!;
    if (!recipe) {
      hub.updateStaticData();
      return;
    }
    const { heroSimple } = recipe;
    // Static data already at hand is shown at once. Otherwise it is requested, and
    // GC_HERO_BAG_STATIC finishes the work.
    const known = HeroData.getHeroStaticDicDataById(heroSimple.id);
    if (known) hub.updateStaticData(known.staticData, heroSimple);
    else {
      // Set before the request, so that the flag is up when the answer comes.
      hub.bDianJiangTai = true;
      Msg.CG_HERO_BAG_STATIC(heroSimple.id);
    }
  }

  GC_HERO_BAG_STATIC(data: HeroStatic): void {
    const hero = this.nowHeCheng?.heroSimple;
    // The player may have tapped another recipe meanwhile; data for a different hero is dropped.
    if (this.inStage() && hero?.id === data.id) features.DianJiangTaiPanel?.updateStaticData(data, hero);
  }

  // The places.

  private get places() {
    const { ui } = this;
    return ([1, 2, 3] as const).map(i => {
      return { box: ui[`box${i}`], cell: ui[`cell${i}`], txtCount: ui[`txtCount${i}`], txtName: ui[`txtName${i}`] };
    });
  }

  private get conditions(): readonly Condition[] {
    // Without a recipe there are no conditions, so updateNeedNode hides all the places.
    return this.nowHeCheng?.conditionList ?? [];
  }

  /** Chooses what nobody will miss: copies of the hero that have not been trained. */
  private refill(): void {
    // One pool of copies, taken from the first condition that names a hero, serves all the places
    // that name one.
    const first = this.conditions.find(({ id }) => id !== 0);
    const copies = first ? HeroData.getActiveHerosByID(first.id, false).filter(hero => fits(hero, first)) : [];
    // Highest level first, so the untrained ones stand at the end, where they are taken off below.
    copies.sort((a, b) => b.lv - a.lv);
    const isFree = ({ lv, isLock }: DataHero) => lv === 1 && isLock === 0;
    this.selectHero = this.conditions.map(({ id, cnt }, i) => {
      // A place open to various heroes stays empty for the player to fill.
      if (id === 0) return [];
      // The trained one of two is to be the main hero, which the player says himself.
      if (copies.length === 2 && copies[0].lv > 1 && copies[1].lv === 1) return i === 1 ? [copies[1]].filter(isFree) : [];
      const chosen: DataHero[] = [];
      // pop takes a copy out of the pool, so the next place cannot get him too. With levels 40, 1,
      // 1, 1 and cnt 1 and 2, the three untrained ones are used and the 40 is left. A trained or
      // locked copy at the end stops the filling.
      while (chosen.length < cnt && copies.length > 0 && isFree(copies.at(-1)!)) chosen.push(copies.pop()!);
      return chosen;
    });
    this.updateNeedNode();
  }

  private updateNeedNode(): void {
    this.places.forEach(({ box, cell, txtCount, txtName }, i) => {
      const condition = this.conditions[i];
      box.visible = condition !== undefined;
      if (!condition) return;
      const { id, name, cnt, camp, star } = condition;
      const have = this.selectHero[i].length;
      // Comes first, because an open place then gets its own background, icon and emblem on top of
      // this.
      cell.setItemData(this.getHeroSimple(condition));
      if (id === 0) {
        cell.setGridBg(`res/image/com/grid/image_gridBg${star}.png`);
        cell.setIcon(UNKNOWN);
        cell.setTopLeftImage(camp ? `res/image/com/grid/camp${camp}.png` : '');
      }
      cell.setGray(have < cnt);
      // The dot says that the place is short and could be filled from the roster.
      cell.showRedPoint(have < cnt && this.freshNowRed(i));
      txtCount.text = `${have}/${cnt}`;
      txtCount.color = have >= cnt ? '#84ff95' : '#ffffff';
      // Without a name the text follows from the result: six stars ask for five-star heroes of the
      // camp, others for four-star ones.
      txtName.text = LangManager.getLang(name || (this.nowHeCheng!.heroSimple.star === 6 ? '同系5星' : '同系4星'));
    });
  }

  getHeroSimple({ camp, icon, id, star }: Condition): HeroSimple {
    // An icon of 0 falls back to the id.
    return Object.assign(new HeroSimple(), { camp, icon: icon || id, id, star });
  }

  /** There are enough who are not chosen yet. */
  private freshNowRed(place: number): boolean {
    const condition = this.conditions[place];
    const free = this.candidates(place).filter(hero => !this.selectHero[place].includes(hero)).length;
    // With cnt 4 and one chosen, three free heroes are enough and two are not.
    return free > 0 && free + this.selectHero[place].length >= condition.cnt;
  }

  /** All heroes who fit, except those chosen for other places. */
  private candidates(place: number): DataHero[] {
    // Keeps a hero from being offered for two places of the same recipe.
    const elsewhere = this.selectHero.filter((_, i) => i !== place).flat();
    return HeroData.getActiveHeros(false).filter(hero => fits(hero, this.conditions[place]) && !elsewhere.includes(hero));
  }

  private openCailiaoChoose(place: number): void {
    if (this.isDoing || !this.conditions[place]) return;
    const choose = (selected: DataHero[], index: number) => this.setSelectInfo(selected, index);
    const { cnt } = this.conditions[place];
    // place goes along and comes back as the index in choose, which tells setSelectInfo where the
    // heroes belong.
    CailiaoChoosePanel.instance.show(cnt, this.candidates(place), this.selectHero[place], place, choose, null, true);
  }

  /**
   * An empty selection brings a notice and leaves the place as it was; any other replaces the
   * whole list of that place.
   */
  setSelectInfo(selected: DataHero[], place: number): void {
    if (selected.length === 0) CenterBroadcast.show(LangManager.getLang('请先选择材料英雄'));
    else if (this.inStage() && this.conditions[place]) {
      this.selectHero[place] = selected;
      this.updateNeedNode();
    }
  }

  // A promotion.

  private onBtnHecheng(): void {
    if (!this.nowHeCheng || this.isDoing) return;
    // Some may have left, risen or been locked since they were chosen.
    this.selectHero = this.selectHero.map((heroes, i) =>
      heroes.filter(hero => hero.isLock === 0 && fits(hero, this.conditions[i])),
    );
    // Drawn before the count is checked, so the player sees which places have lost somebody.
    this.updateNeedNode();
    if (this.conditions.some(({ cnt }, i) => this.selectHero[i].length < cnt)) {
      CenterBroadcast.show(LangManager.getLang('合成材料不足'));
      return;
    }
    // The first hero of the first place is the main one. The default covers a recipe with a single
    // place.
    const [[main], [second] = []] = this.selectHero;
    // A main hero of level 10 beside one of level 40 brings the question; equal levels do not.
    if (second && main.lv < second.lv)
      Alert.show(
        LangManager.getLang('主体武将低于材料武将等级，此时进化无法继承等级，是否继续?'),
        answer => void (answer === Alert.CONFIRM && this.promote()),
      );
    else this.promote();
  }

  private promote(): void {
    // flat keeps the order of the places, so the main hero comes first and everybody after him is
    // material.
    const [main, ...others] = this.selectHero.flat();
    if (!main) return;
    const ids = others.map(({ id }) => id);
    const indexes = others.map(({ index }) => index);
    askOnce('GC_HERO_JUEXING_DO', () => Msg.CG_HERO_JUEXING_DO(main.id, main.index, ids, indexes));
  }

  GC_HECHENG_DO(
    _oldHero: HeroSimple,
    newHero: HeroSimple,
    _oldData: unknown,
    _newData: unknown,
    items: readonly ItemData[],
  ): void {
    // The player has gone on to another tab.
    if (!this.inStage()) {
      // No effects on a page that is closed: the reward is shown at once.
      this.celebrate(newHero, items);
      return;
    }
    // Blocks both buttons and the places until celebrate runs, as the chosen heroes are already
    // used up.
    this.isDoing = true;
    const { boxEffect } = this.ui;
    Utils.playMagicOnce(boxEffect, 326, 200, 10183);
    for (const { box } of this.places) {
      // The effects are added to boxEffect, so the position of each place is converted to its
      // coordinates. A box 150 wide puts the effect at x + 75.
      const { x, y } = Utils.getChildPos(box, boxEffect);
      if (box.visible) Utils.playMagicOnce(boxEffect, x + box.width / 2, y + 62, 10182);
    }
    timer.once(CELEBRATED, this, this.celebrate, [newHero, items]);
  }

  private celebrate(hero: HeroSimple, items: readonly ItemData[]): void {
    this.isDoing = false;
    // Does nothing if the page was left during the effects; the reward below is shown all the
    // same.
    this.refresh();
    RewardCommonPanel.instance.show([hero, ...items]);
  }

  // All at once.

  private askToRise(): void {
    // Remembered so that onkeyUp can tell whether the player has done something else since.
    this.click = pointer.clicks;
    if (!this.isDoing) askOnce('GC_HERO_JUEXING_ONEKEY_QUERY', () => Msg.CG_HERO_JUEXING_ONEKEY_QUERY());
  }

  onkeyUp(): void {
    // The player may have gone on meanwhile.
    if (!this.inStage() || Panel.hasGoneOn(this.click)) return;
    const question = LangManager.getLang('是否将所有可晋升的4星武将，全部晋升到5星？(晋升后返还所有培养材料)');
    Alert.show(question, answer => {
      if (answer !== Alert.CONFIRM) return;
      this.isRising = true;
      // Emptied before the request, so that parts of an earlier answer do not mix with the new
      // ones.
      for (const pages of [this.risen, this.returned]) pages.clear();
      Msg.CG_HERO_JUEXING_ONEKEY();
    });
  }

  GC_HERO_JUEXING_ONEKEY(isEnd: number, heroList: readonly HeroSimple[], itemList: readonly ItemData[]): void {
    if (!this.isRising) return;
    // Both lists are added before either is checked; returning in between would lose the items of
    // that part.
    const heroes = this.risen.add(heroList, isEnd);
    const items = this.returned.add(itemList, isEnd);
    if (!heroes || !items) return;
    this.isRising = false;
    // The items are handed along as a function to show after the heroes, or as null when nothing
    // is returned.
    const showItems = items.length > 0 ? () => RewardCommonPanel.instance.show(items) : null;
    RewardCommonPanel.instance.show(heroes, undefined, '', showItems);
    this.refresh();
  }

  /** The roster has changed, the recipes have not. */
  private refresh(): void {
    if (!this.inStage()) return;
    // Chooses anew from the present roster, so what the player had put into the places is
    // replaced.
    this.refill();
    // Redraws the counts of the recipes without asking for the top, unlike the list of a new camp.
    this.recipes.updateView(this.allUpHero);
  }
}

declare global {
  interface Features {
    /** Heroes made of others. */
    DianJiangTaiUpPanel: DianJiangTaiUpPanel;
  }
}

features.DianJiangTaiUpPanel = DianJiangTaiUpPanel.instance;

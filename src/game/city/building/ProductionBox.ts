/*
 * Fills the part of a building's screen where workers make things, and turns taps there into
 * orders to the server. show() draws everything from the record that info() returns, while
 * update() redraws only the number on the button for more workers. The taps leave that record as
 * it is: they send an operation, and the screen changes with the next show(). curAssetIndex and
 * the oneKey switch are the shared state. The costs getter reads both, and showCosts() and
 * buildUp() go through it, so the price on view and the price checked against the stocks follow
 * the same rule.
 */
import { Hero, LangManager, MySoundManager, Utils } from '../../../core';
import { Event, Handler, pointer, type Sprite, timer } from '../../../engine';
import { type Asset, askOnce, type BuildingInfo, ItemData, Msg } from '../../../net';
import { CenterBroadcast, CommonGetPanel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { shareOf } from '../../main/shareOf';
import { ProductionOp } from '../operations';
import { ProductManager } from '../ProductManager';
import { BuildSpeedTipsPanel } from '../tips/BuildSpeedTipsPanel';
import type { BuildHeroItem } from '../widgets/BuildHeroItem';
import { assetIcon, type Details, isOnOffer } from './details';
import type { OneKey } from './OneKey';

const { PANEL_ID_3073, PANEL_ID_8004 } = PanelDefine;
/**
 * An icon's number is also its index in assetList, so only the first eight things get a place.
 */
const ICONS = [0, 1, 2, 3, 4, 5, 6, 7];
/**
 * The boxes count from 1 but limitPatch and heroPatch from 0, hence the i - 1 wherever a box meets
 * the data.
 */
const SLOTS = [1, 2, 3, 4];
const PEOPLE_BAR = 470;
const SPARK = 10410;
/** Where the generals have their seats; above the list of heroes while that is open. */
const BELOW_THINGS = 338;

/** From so many free posts on, so many workers come at a tap. */
const steps = [
  [1080, 1000],
  [580, 500],
  [180, 100],
  [58, 50],
  [18, 10],
];

/** Where workers make something: their number, their things, and the generals who lead them. */
export class ProductionBox {
  /**
   * show() doesn't reset it, so the same thing stays in view when new numbers come.
   */
  curAssetIndex = 0;

  constructor(
    private readonly ui: Details,
    private readonly info: () => BuildingInfo,
    private readonly oneKey: OneKey,
  ) {
    const tap = (button: Sprite, call: (...args: any[]) => void, args?: unknown[]) => button.on(Event.CLICK, this, call, args);
    for (const i of ICONS) tap(ui[`imgIcon${i}`], this.selectAsset, [i]);
    for (const i of SLOTS) tap(ui[`box${i}`], this.onSlot, [i - 1]);
    tap(ui.btnUp, this.buildUp);
    tap(ui.btnToCur, this.toCurAsset);
    tap(ui.boxQuick, () => PanelManager.open(PANEL_ID_3073));
    tap(ui.toggleQuickAssert, () => oneKey.set(ui.toggleQuickAssert.selected));
    tap(ui.btnPeopleHelp, () => BuildSpeedTipsPanel.instance.show(this.info()));
    tap(ui.btnAddPeople, this.addPeople);
    ui.listHero.renderHandler = new Handler(this, (row: BuildHeroItem, i: number) => row.setData(ui.listHero.array[i]));
  }

  show(): void {
    const { ui } = this;
    const { pop, popMax, speed, assetList } = this.info();
    ui.txtPeopleCnt.text = LangManager.getLangArg('工人:{1}/{2}', [pop, popMax]);
    ui.imgPeople.width = PEOPLE_BAR * shareOf(pop, popMax);
    ui.txtSpeed.text = LangManager.getLangArg('产速:{1}/秒', [Utils.formatNumber(speed)]);
    for (const i of ICONS) this.showIcon(i, assetList[i]);
    this.showSlots();
    this.showAssetInfo();
    this.updateMonthCardState();
    this.update();
    // The list is collected and sorted only while it is open; clickHeroBox() does the same on
    // opening it.
    if (ui.boxHeroBag.visible) this.showHeroInfo();
  }

  /** The stocks have changed. */
  update(): void {
    const { pop, popMax } = this.info();
    const free = popMax - pop;
    this.ui.txtAddPeopleCnt.text = `+${free > 0 ? this.stepOf(free) : 1}`;
  }

  // The things that they work with.

  private showIcon(i: number, asset: Asset | undefined): void {
    const { ui } = this;
    ui[`imgIcon${i}`].visible = asset !== undefined;
    if (!asset) return;
    ui[`imgIcon${i}`].skin = `res/image/com/build/assetsBg/${asset.rare}.png`;
    ui[`imgAsset${i}`].skin = assetIcon(asset.icon);
    ui[`txtAssetLv${i}`].text = asset.lv;
  }

  private selectAsset(i: number): void {
    MySoundManager.playOnClickSound();
    this.curAssetIndex = i;
    this.showAssetInfo();
  }

  /** Goes on to one that can still be raised. */
  private toCurAsset(): void {
    // Needs a thing with levels left, or findIndex gives -1 and no thing is chosen. That is why
    // btnToCur shows only while canRaise holds.
    this.selectAsset(this.info().assetList.findIndex(hasLevelsLeft));
  }

  private get asset(): Asset | undefined {
    return this.info().assetList[this.curAssetIndex];
  }

  private get canRaise(): boolean {
    return this.info().assetList.some(hasLevelsLeft);
  }

  private showAssetInfo(): void {
    const { ui, asset, canRaise } = this;
    if (!asset) return;
    const { name, desc, icon, rare, lv, lvMax, popCap } = asset;
    ui.txtAssetName.text = name;
    ui.txtAssetLevel.text = `${lv}/${lvMax}`;
    ui.txtAssetDesc.text = desc;
    ui.txtBuildAddPeopleCount.text = `+${popCap}`;
    // Three cases: at 3/10 the button is there and works. At 10/10, with another thing still at
    // 4/10, btnToCur takes its place and leads there. With all things at their top the button
    // stays, but disabled.
    ui.btnUp.visible = lv < lvMax || !canRaise;
    ui.btnUp.disabled = !canRaise;
    ui.btnToCur.visible = !ui.btnUp.visible;
    ui.imgProduct.skin = assetIcon(icon);
    ui.imgProductBg.skin = `res/image/com/build/assetsBg/${rare}.png`;
    const chosen = ui[`imgIcon${this.curAssetIndex}`];
    ui.imgSelect.x = chosen.x - 5;
    ui.imgSelect.y = chosen.y - 5;
    this.showCosts();
  }

  private showCosts(): void {
    const { ui, asset, oneKey } = this;
    if (!asset) return;
    // With the switch on, a thing at 3/10 shows +7. Math.max keeps the number at 1 for a thing at
    // its top level, where the difference is 0.
    const levels = oneKey.isOn ? Math.max(asset.lvMax - asset.lv, 1) : 1;
    ui.txtUpLv.text = `+${levels}`;
    ui.costsAsset.setCosts(this.costs.slice(0, 2), { alone: true });
  }

  /** What the tap on the button takes: a level of this thing, or all levels of all. */
  private get costs(): ItemData[] {
    const { assetList } = this.info();
    // The ! relies on the callers: showCosts() and buildUp() both return early when there is no
    // chosen thing.
    if (!this.oneKey.isOn) return hasLevelsLeft(this.asset!) ? this.asset!.needProduct : [];
    const sums = new Map<number, ItemData>();
    // Adds up the first cost of each unfinished thing, one sum per icon. Two things that cost 100
    // of the same item per level, with 3 and 5 levels left, give 300 + 500 = 800.
    for (const { lv, lvMax, needProduct } of assetList.filter(hasLevelsLeft)) {
      const [cost] = needProduct;
      if (!cost) continue;
      // The server's records stay as they are.
      const sum = sums.get(cost.icon) ?? Object.assign(new ItemData(), cost, { cnt: 0 });
      sum.cnt += cost.cnt * (lvMax - lv);
      sums.set(cost.icon, sum);
    }
    return [...sums.values()];
  }

  private buildUp(): void {
    const { ui, asset } = this;
    if (!asset) return;
    const missing = ProductManager.getNeedAddItemList(this.costs);
    if (missing.length > 0) {
      CommonGetPanel.instance.show(missing);
      return;
    }
    // A second tap would pay for a step whose price nobody has seen.
    const raise = () => Msg.CG_BUSINESS_OP(this.info().id, ProductionOp.RAISE_ASSET, `${asset.id}|${Number(this.oneKey.isOn)}`);
    if (askOnce('GC_BUSINESS_INFO', raise)) Utils.playMagicOnce(ui.imgProduct, 55, 55, SPARK);
  }

  /** The switch has been turned. */
  showOneKey(on: boolean): void {
    this.ui.toggleQuickAssert.selected = on;
    this.showCosts();
  }

  updateMonthCardState(): void {
    const { ui, oneKey } = this;
    ui.boxQuick.visible = !Hero.monthCard && isOnOffer();
    ui.toggleQuickAssert.visible = Hero.monthCard;
    // Sets the switch to the value it already has, so that OneKey calls its turned callback again
    // and whoever listens can catch up with the card.
    if (Hero.monthCard) oneKey.set(oneKey.isOn);
  }

  // The workers.

  private addPeople(): void {
    const { id, pop, popMax } = this.info();
    if (pop >= popMax) {
      if (this.canRaise) timer.once(300, this, this.pointAtAssets);
      else CenterBroadcast.show(LangManager.getLang('岗位已满，请提升建筑等级'));
      return;
    }
    // The order is bounded by the free posts and by the people in stock. With 600 posts free and
    // 120 people, stepOf(120) sends 50 above level 1, or all 120 with a month card. With nobody in
    // stock, the panel for getting more opens instead.
    const people = ProductManager.getDataById(ProductManager.RENKOU);
    if (!people?.num) CommonGetPanel.instance.show(Object.assign(new ItemData(), people, { cnt: 1 }));
    else Msg.CG_BUSINESS_OP(id, ProductionOp.ADD_WORKERS, String(this.stepOf(Math.min(popMax - pop, people.num))));
  }

  /**
   * Runs 300 ms after the tap on a full building, and first brings a thing with a visible button
   * into view if need be.
   */
  private pointAtAssets(): void {
    // Where the thing in view has reached its top level, there is no button to point at.
    if (!this.ui.btnUp.visible) this.toCurAsset();
    if (features.GuidePanel?.inStage()) features.GuidePanel.close();
    features.ClickGuidePanel?.show([{ targetName: 'btnUp', paneId: PANEL_ID_8004 }]);
  }

  private stepOf(free: number): number {
    return Hero.monthCard ? free : this.getAddCnt(free);
  }

  private getAddCnt(free: number): number {
    if (this.info().level <= 1) return 10;
    if (free >= 5000) return free;
    // The table runs from large to small, so the first row that fits is the largest step: 200 free
    // posts give 100, and 17 fit no row and give 1.
    return steps.find(([from]) => free >= from)?.[1] ?? 1;
  }

  // The generals.

  private isLocked(i: number): boolean {
    // A seat without a limit counts as locked, since no level reaches Infinity. With a limit of 10
    // it is locked at level 9 and open at 10.
    return this.info().level < (this.info().limitPatch[i] ?? Infinity);
  }

  private showSlots(): void {
    const { ui } = this;
    const { limitPatch, heroPatch } = this.info();
    for (const i of SLOTS) {
      const hero = heroPatch[i - 1]?.hero;
      const from = limitPatch[i - 1];
      ui[`box${i}`].visible = from !== undefined;
      const locked = this.isLocked(i - 1) && LangManager.getLangArg('{1}级', [from]);
      ui[`box${i}`].setSlot(hero?.id ? hero : null, { locked });
    }
  }

  private onSlot(i: number): void {
    if (this.isLocked(i)) this.showLockInfo(i);
    else this.clickHeroBox(i);
  }

  private showLockInfo(i: number): void {
    CenterBroadcast.show(LangManager.getLangArg('建筑达到{1}级后可委任更多武将', [this.info().limitPatch[i]]));
  }

  /**
   * The first tap on an open seat only opens the list. While the list is open, a tap on a taken
   * seat sends that hero's own id and index through appoint(), and a tap on an empty one does
   * nothing.
   */
  private clickHeroBox(i: number): void {
    const { ui } = this;
    const hero = this.info().heroPatch[i]?.hero;
    if (!ui.boxHeroBag.visible) {
      // One of the heroes comes to lie under the finger: whoever taps twice doesn't mean him.
      pointer.spendDoubleTap();
      ui.boxHeroBag.visible = true;
      ui.boxHero.y = 0;
      ui.btnChangeBox.visible = ui.boxInfo1.visible = ui.boxUpLevel.visible = false;
      this.showHeroInfo();
    } else if (hero?.id) this.appoint(hero.id, hero.index);
  }

  appoint(id: number, index: number): void {
    // A second tap would take him off again.
    askOnce('GC_BUSINESS_INFO', () => Msg.CG_BUSINESS_OP(this.info().id, ProductionOp.APPOINT, `${id}|${index}`));
  }

  closeHeroBag(): void {
    const { ui } = this;
    ui.boxHeroBag.visible = false;
    ui.boxHero.y = BELOW_THINGS;
    // boxUpLevel, which clickHeroBox() hid as well, stays hidden, so closing the list leads back
    // to boxInfo1.
    ui.btnChangeBox.visible = ui.boxInfo1.visible = true;
  }

  /** First those who serve this building best. */
  private showHeroInfo(): void {
    const { product } = this.info();
    const serves = ({ product: [first] }: BuildingServant) =>
      Number(first && Utils.getBuildAttr(first.key)?.[2].product === product);
    const value = ({ product }: BuildingServant, i: number) => product[i]?.value ?? 0;
    // A general whose first product is this building's comes first, whatever his values; the first
    // value and then the second break ties. One who serves with 50 stands before one who doesn't
    // with 90.
    this.ui.listHero.array = (features.HeroData?.getActiveHerosInHeroBag() ?? []).sort(
      (a, b) => serves(b) - serves(a) || value(b, 0) - value(a, 0) || value(b, 1) - value(a, 1),
    );
  }
}

type BuildingServant = Pick<BuildingInfo['heroPatch'][0]['hero'], 'product'>;

const hasLevelsLeft = ({ lv, lvMax }: Asset) => lv < lvMax;

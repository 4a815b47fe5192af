/*
 * Runs the screen of a single building, whether it produces goods, houses people or trains
 * soldiers. show() asks the server, and the answer in GC_BUSINESS_INFO either opens the screen or
 * refreshes it. The work inside is left to one box for each type and one for the next level, which
 * share this screen's ui and read the current building through a function. The boxes exist from
 * onFirst on, so code that may run earlier has to allow for their absence. Closing slides the bars
 * out before the screen leaves the stage.
 */
import { ConfigManager, GameEvent, GameEventManager, Hero, LangManager, type Magic, MySoundManager, Utils } from '../../../core';
import { Event, pointer, type Sprite, Tween, timer } from '../../../engine';
import { type BuildingInfo, type Handlers, handle, type ItemData, Msg } from '../../../net';
import { CenterBroadcast, Panel, PanelDefine, PanelManager } from '../../../ui';
import { offerGift } from '../../events/offerGift';
import { features } from '../../features';
import { BuildBodyListPanel } from '../create/BuildBodyListPanel';
import { BuildItem } from '../map/BuildItem';
import { BuildMapPanel } from '../map/BuildMapPanel';
import { BuildingOp } from '../operations';
import { ProductManager } from '../ProductManager';
import '../widgets/BuildHeroItem';
import '../widgets/ProductItem';
import { BarracksBox } from './BarracksBox';
import { DetailsView } from './details';
import { LevelUpBox } from './LevelUpBox';
import { OneKey } from './OneKey';
import { ProductionBox } from './ProductionBox';
import { ResidenceBox } from './ResidenceBox';

/**
 * The types of buildings as the server numbers them. They are also part of the names boxType1 to
 * boxType3 and boxInfo1 to boxInfo3 in the ui.
 */
const PRODUCTION = 1;
const RESIDENCE = 2;
const BARRACKS = 3;
/**
 * The numbers in the names product1 to product5, the counters along the top.
 */
const COUNTERS = [1, 2, 3, 4, 5];
const SECOND = 1000;
const SLIDE = 200;
const { RENKOU, LINGTU } = ProductManager;

/** From this grade on buildings may be raised by many levels in one go. */
const GRADE = 4;
/**
 * Epochs count from 1 and the list from 0. Without a matching row the comparison is with
 * undefined, which gives false.
 */
const mayRaiseMany = () => ConfigManager.epochList[Hero.roleBase.epoch - 1]?.[0].group >= GRADE;

type Business = Handlers['BusinessHandler'];

/** A building of the city: its people, its next level, and what can be done there. */
export class BuildInfoPanel extends Panel {
  static readonly instance = new BuildInfoPanel();
  uiClass = DetailsView;
  override res = ['build', 'cn/build'];

  /**
   * Replaced as a whole by an answer, so the boxes must not hold on to an older one.
   */
  buildingInfo!: BuildingInfo;
  /**
   * The building asked for last. Answers about other buildings are dropped.
   */
  private buildId = 0;
  /** Asked for, and not there yet. */
  private isShowOpen = false;
  /** The number of the click with which it was asked for. */
  private click = 0;
  private levelTagAni!: Magic;
  /**
   * This and the other boxes are created in onFirst and are undefined until then.
   */
  private production!: ProductionBox;
  private residence!: ResidenceBox;
  private barracks!: BarracksBox;
  private levelUp!: LevelUpBox;

  private readonly manyLevels = new OneKey(
    'quickUpBuildLevel',
    'finalQuickUpState',
    () => Hero.finalCard,
    on => {
      // The setting can change before the ui exists, so the toggle is set only once it does. The
      // event is sent in either case.
      if (this.initFlag) this.ui.toggleQuickUp.selected = on;
      GameEventManager.event(GameEvent.BUILD_QUICK_UP);
    },
  );
  private readonly manyAssets = new OneKey(
    'quickUpAssertLevel',
    'monthQuickUpState',
    () => Hero.monthCard,
    on => this.production?.showOneKey(on),
  );

  /** Opens on the server's answer; of several quick taps the last one counts, also when it was for another screen. */
  show(id: number): void {
    // All three are set before the message goes out, as its answer is judged by them.
    this.buildId = id;
    this.isShowOpen = true;
    this.click = pointer.clicks;
    Msg.CG_BUSINESS_OP(id, BuildingOp.ASK, '');
  }

  GC_BUSINESS_INFO(buildingInfo: BuildingInfo): void {
    if (buildingInfo.id !== this.buildId) return;
    this.buildingInfo = buildingInfo;
    // Once the player has gone on to something else the wish is dropped for good, so a later
    // answer cannot open the screen unasked.
    this.isShowOpen &&= !Panel.hasGoneOn(this.click);
    // An answer nobody asked to open still refreshes a screen that is on the stage, and otherwise
    // just leaves its data behind.
    if (this.isShowOpen) this.appearAnew();
    else if (this.inStage()) this.onShow();
  }

  private appearAnew(): void {
    this.isShowOpen = false;
    if (this.initFlag) {
      // It may still be on its way out.
      for (const bar of [this.ui.boxTop, this.ui.boxBottom]) Tween.clearAll(bar);
      // close() may have moved the bars out to -50 and -900. Their tweens are stopped first, or
      // they would go on moving them and close the screen again.
      this.ui.boxTop.top = this.ui.boxBottom.bottom = 0;
      this.ui.boxUpLevel.visible = false;
      this.production.curAssetIndex = 0;
      this.production.closeHeroBag();
    }
    this.openAnew();
    MySoundManager.playUISound('click');
    features.MainPanel?.showMap(false, this.buildId);
  }

  override onFirst(): void {
    this.setDialog(true, 0, 3);
    const { ui } = this;
    // A function, not the value, because the building changes while the boxes stay.
    const info = () => this.buildingInfo;
    const tap = (button: Sprite, call: () => void) => button.on(Event.CLICK, this, call);
    ui.boxUpLevel.visible = ui.boxHeroBag.visible = false;
    this.production = new ProductionBox(ui, info, this.manyAssets);
    this.residence = new ResidenceBox(ui, info);
    this.barracks = new BarracksBox(ui, info);
    this.levelUp = new LevelUpBox(ui, info, this);
    for (const button of [ui.btnBack, ui.boxClose]) tap(button, this.back);
    tap(ui.btnChangeBox, this.chageBox);
    tap(ui.btnBuildHelp, () => BuildBodyListPanel.instance.show(info()));
    // The kind of gift is chosen when asked for, as the same button serves all types of buildings.
    offerGift(ui.btnGift, ui.txtTime, () => (info().type === RESIDENCE ? 'onZhaoMuPop' : 'onBuildRes'));
    this.levelTagAni = Utils.playMagic(ui.btnChangeBox, 75, 33, 'build/anniu', undefined, true);
    GameEventManager.on(GameEvent.UPDATE_PRODUCT, this, this.updateProduct);
    GameEventManager.on(GameEvent.UPDATE_MONEY, this, this.updateProduct);
    GameEventManager.on(GameEvent.UPDATE_ATTR, this, this.updateProduct);
    GameEventManager.on(GameEvent.CARD_STATE_UPATE, this, this.updateCardState);
    // Runs on while the screen is hidden; updateTime itself checks whether there is something to
    // do.
    timer.loop(SECOND, this, this.updateTime);
  }

  /**
   * Called directly for a refresh as well, so nothing here may assume that the screen has just
   * opened.
   */
  override onShow(): void {
    const { ui } = this;
    const { name, level } = this.buildingInfo;
    this.showInfo();
    ui.txtBuildName.text = name;
    ui.txtBuildLv.text = LangManager.getLangArg('{1}级', [level]);
    this.showLevelTag();
  }

  override onHide(): void {
    this.production.curAssetIndex = 0;
    for (const i of COUNTERS) this.ui[`product${i}`].visible = false;
    MySoundManager.playUISound('back');
    // The city is seen again, unless it was left for another screen.
    if (features.MenuPanel?.initFlag && !features.MenuPanel.ui.visible) features.MainPanel?.showMap(true, this.buildId);
  }

  private showInfo(): void {
    const { ui } = this;
    const { type } = this.buildingInfo;
    for (const kind of [PRODUCTION, RESIDENCE, BARRACKS]) {
      // The boxes of the other two types are hidden, as the last building may have been of another
      // type.
      ui[`boxType${kind}`].visible = kind === type;
      // What the player looks at stays in front.
      ui[`boxInfo${kind}`].visible = !ui.boxUpLevel.visible && !ui.boxHeroBag.visible;
    }
    ui.boxHero.visible = !ui.boxUpLevel.visible;
    // The label names where the tap leads: back from the next level, or on to it.
    ui.btnChangeBox.label = ui.boxUpLevel.visible ? '返回' : '升级';
    this.updateBox();
    this.showProductItem();
  }

  private updateBox(): void {
    const { type } = this.buildingInfo;
    if (type === PRODUCTION) this.updateType1();
    else if (type === RESIDENCE) this.updateType2();
    else if (type === BARRACKS) this.updateType3();
  }

  updateType1(): void {
    this.production.show();
  }

  updateType2(): void {
    this.residence.show();
  }

  updateType3(): void {
    this.barracks.show();
  }

  /** Above, the stocks that matter here. */
  private showProductItem(): void {
    // Five counters at most; with fewer products the rest are hidden, and with none the whole bar.
    const shown = this.productsOf().slice(0, COUNTERS.length);
    this.ui.boxTop.visible = shown.length > 0;
    for (const i of COUNTERS) {
      const counter = this.ui[`product${i}`];
      // Counters are numbered from 1, the list from 0.
      const id = shown[i - 1];
      counter.visible = id !== undefined;
      if (id !== undefined) counter.setType(id);
    }
  }

  private productsOf(): number[] {
    const { type, productIcon, assetList, armyPop } = this.buildingInfo;
    // Items without an icon, or with one that belongs to no product, are left out and leave no
    // gap.
    const idsOf = (icons: (number | undefined)[]) => icons.flatMap(icon => (icon && ProductManager.getIdByIcon(icon)) || []);
    const icons = (items: readonly ItemData[]) => items.map(({ icon }) => icon);
    // For a residence these are the goods of its next level, which stay empty until the level box
    // knows them.
    if (type === RESIDENCE) return idsOf(icons(this.needProduct.slice(0, 3)));
    if (type === BARRACKS) return [RENKOU, LINGTU, ...idsOf(icons(armyPop[0].upNeedProduct.slice(0, 2)))];
    const costs = assetList.slice(0, 2).map(({ needProduct }) => needProduct[0]?.icon);
    // A good that is both product and cost is shown once, at its first place.
    return [...new Set([RENKOU, LINGTU, ...idsOf([productIcon, ...costs])])];
  }

  get needProduct(): ItemData[] {
    // May be asked for before the boxes exist, hence the empty list.
    return this.levelUp?.needProduct ?? [];
  }

  /** Turns from the building's own box to the one for its next level, or back. */
  chageBox(): void {
    const { ui } = this;
    const { id, type } = this.buildingInfo;
    const info = ui[`boxInfo${type}`];
    // The building's own box is turned first, and the rest follows from it: level box opposite,
    // heroes alike, label to match.
    info.visible = !info.visible;
    ui.boxUpLevel.visible = !info.visible;
    ui.boxHero.visible = info.visible;
    ui.btnChangeBox.label = info.visible ? '升级' : '返回';
    this.levelUp.veil();
    // Asks for the data of the box that is now in front. The other answer would fill a box that
    // nobody sees.
    Msg.CG_BUSINESS_OP(id, info.visible ? BuildingOp.ASK : BuildingOp.ASK_LEVEL_UP, '');
  }

  GC_BUSINESS_LV_UP(...next: Parameters<Business['GC_BUSINESS_LV_UP']>): void {
    if (!this.inStage()) return;
    this.levelUp.show(...next);
    // The counters of a residence come from the costs that have just arrived, so they are drawn
    // again.
    if (this.buildingInfo.type === RESIDENCE) this.showProductItem();
    this.showLevelTag();
  }

  GC_BUSINESS_LV_UP_RESULT(id: number, lv: number): void {
    if (!this.inStage() || id !== this.buildId) return;
    // The new level is noted at once, and then the box in front is asked for anew, since its costs
    // and numbers belong to the old level.
    this.buildingInfo.level = lv;
    Msg.CG_BUSINESS_OP(id, this.ui.boxUpLevel.visible ? BuildingOp.ASK_LEVEL_UP : BuildingOp.ASK, '');
  }

  private showLevelTag(): void {
    const place = BuildMapPanel.instance.getBuildById(this.buildId);
    // The tag is hidden when the map has no such building or the building reports 0.
    this.levelTagAni.visible = (place?.getComponent(BuildItem)?.getCanUpData() ?? 0) !== 0;
  }

  updateProduct(): void {
    // Stocks, money and attributes change also while the screen is away, when there is nothing to
    // draw.
    if (!this.inStage()) return;
    const { type } = this.buildingInfo;
    if (type === PRODUCTION) this.production.update();
    else if (type === RESIDENCE) this.residence.update();
    else if (type === BARRACKS) this.barracks.update();
  }

  private updateCardState(): void {
    if (!this.inStage()) return;
    // The level box is brought up to date even if it is not in front, then the box of the type.
    this.levelUp.updateFinalCardState();
    this.updateBox();
  }

  updateTime(): void {
    if (this.inStage() && this.buildingInfo.type === RESIDENCE) this.residence.tick();
  }

  // Raising many levels in one go.

  getQuickUpStatu(): boolean {
    return mayRaiseMany() && this.manyLevels.isOn;
  }

  /** False when it is too early. */
  setQuickUpStatu(on: boolean): boolean {
    // The grade matters only for switching on; switching off always succeeds.
    if (on && !mayRaiseMany()) {
      CenterBroadcast.show(LangManager.getLang('晋升至六品才能开启一键升级'));
      return false;
    }
    this.manyLevels.set(on);
    return true;
  }

  getQuickUpAssertStatu(): boolean {
    return this.manyAssets.isOn;
  }

  setQuickUpAssertStatu(on: boolean): void {
    this.manyAssets.set(on);
  }

  addOrRemoveHero(id: number, index: number): void {
    this.production.appoint(id, index);
  }

  // The way out.

  private back(): void {
    // One step back at a time: the heroes' bag first, then the level box, and the screen itself
    // last.
    if (this.ui.boxHeroBag.visible) this.production.closeHeroBag();
    else if (this.ui.boxUpLevel.visible) this.chageBox();
    else this.close();
  }

  override close(): void {
    // Without a place on the stage there is nothing to slide out.
    if (!this.inStage()) {
      super.close();
      return;
    }
    const { boxHeroBag, boxUpLevel, boxTop, boxBottom } = this.ui;
    if (boxHeroBag.visible) this.production.closeHeroBag();
    // Turning back sends a request, but its answer can only refresh the screen, not open it again,
    // as isShowOpen is false by then.
    if (boxUpLevel.visible) this.chageBox();
    features.MainPanel?.showMap(true, this.buildId);
    Tween.to(boxTop, { top: -50 }, SLIDE);
    // The screen leaves the stage after the slide, so the movement stays visible. appearAnew stops
    // this tween if the screen is wanted again before its end.
    Tween.to(boxBottom, { bottom: -900 }, SLIDE, null, () => {
      // All screens may have been put away meanwhile.
      if (this.inStage()) super.close();
    });
  }
}

declare global {
  interface Features {
    BuildInfoPanel: BuildInfoPanel;
  }
}

const panel = BuildInfoPanel.instance;
// Lets other features reach the screen through the shared record without importing it.
features.BuildInfoPanel = panel;
PanelManager.register([PanelDefine.PANEL_ID_8004], panel);
// Bound, because the method would lose its panel when called as a plain function.
handle('BusinessHandler', { GC_BUSINESS_LV_UP: panel.GC_BUSINESS_LV_UP.bind(panel) });

/*
 * Runs the hero screen: it knows which hero is shown, asks the server for what belongs to him and
 * spreads the answers over the stage, the tabs and other screens. `show` stores the hero and the
 * list to page through, then opens; `onShow` and paging both lead to `queryData`, which sends the
 * requests. The `GC_` methods take the answers, which can come after the player has paged on or
 * closed the screen, so many compare the bag index or check the stage before they draw. HeroData
 * and HeroGear hold the shared records, and `herIndex` says whose gear is wanted.
 */
import {
  Action,
  features,
  GameEvent,
  GameEventManager,
  Global,
  ItemDefine,
  LangManager,
  type Magic,
  MySoundManager,
  RoleSystemId,
  Utils,
} from '../../core';
import { Event, pointer, stage, Tween, view } from '../../engine';
import {
  type Attr,
  type Handlers,
  type HeroDynamic,
  HeroNiceNet,
  HeroSimple,
  type ItemData,
  Msg,
  type QilingEquipNet,
  type SHENBING_BASE_INFO,
} from '../../net';
import { PlatformManager } from '../../platform';
import {
  CenterBroadcast,
  type DataHero,
  FuwenData,
  NumberTextTweenCom,
  Panel,
  PanelDefine,
  RewardCommonPanel,
  showTabs,
  TabHub,
  type TabPage,
} from '../../ui';
import { offerGift } from '../events/offerGift';
import { openScreen, reach } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { EquipSelectPanel } from './gear/EquipSelectPanel';
import { HeroGear, runePlaces } from './gear/HeroGear';
import { HeroSlots } from './gear/HeroSlots';
import { HeroData } from './HeroData';
import { HeroSkinPanel } from './skins/HeroSkinPanel';
import { HeroResetPanel } from './training/HeroResetPanel';
import { HeroStarPanel } from './training/HeroStarPanel';
import { HeroTrainPanel } from './training/HeroTrainPanel';

/**
 * Some handlers below take their parameter types from here, so a changed message shows up as a
 * type error.
 */
type Told = Handlers['HeroHandler'];

const { PANEL_ID_5040: TALENTS, PANEL_ID_7002: WAR_SOULS } = PanelDefine;
const { ROLE_SYSTEM_ID322: RUNES } = RoleSystemId;

const { EQUIP_SUBTYPE_SHUIJIN: CRYSTAL } = ItemDefine;

/** The moment of the packs that help a hero on. */
const GIFT = 'onHeroEquip';
/** Heroes of more stars cannot be reset. */
const MOST_RESET = 60;
/** How far a finger goes for the next hero. */
const SWIPE = 70;

/** Where the sheet with the tabs begins, and how much of a taller page the hero gets. */
const SHEET_Y = 556;
/**
 * Of 200 extra height the hero gets 120: the sheet then begins at 676 instead of 556, and the
 * other 80 go to the sheet.
 */
const SHARE = 0.6;
/** The room that a hero takes at his natural size. */
const FIGURE = 245;
/** For a tab that needs all the room. */
const RAISED_Y = 132;

/** One hero: how he stands, what he wears, and in tabs all that helps him on. */
export class HeroMainPanel extends Panel {
  /**
   * The one panel for the whole game; the same object is registered in `features` at the end.
   */
  static readonly instance = new HeroMainPanel();
  readonly TRAIN = 0;
  readonly STAR = 1;
  readonly FUWEN = 2;
  readonly WUHUN = 3;
  readonly ZHANFA = 4;
  /** Has a button in place of a tab. */
  readonly SKIN = 5;
  /**
   * Ties the panel to its scene by path; the members of `ui` used below are the node names given
   * there.
   */
  uiClass = view('heroSystem/HeroMainPanel');

  /** The troop type of the heroes that the player pages through; 0 for all. */
  army = 0;
  /** The shown hero's place in the bag: what the server tells of another one is not for this screen. */
  herIndex = -1;
  /**
   * `show` sets the tab to open with, and `onTab` keeps it up to date. Until `onTab` overwrites
   * it, it still holds the tab that is being left.
   */
  curType: number = this.TRAIN;
  slots!: HeroSlots;

  /** By their places in the bag, as some may leave it meanwhile. */
  private list: number[] = [];
  /**
   * Exists from `onFirst` on, as it needs the nodes of the scene.
   */
  private hub!: TabHub;
  /** What there is to do in the first tab, by whoever has found it. */
  private readonly dots: Record<string, boolean> = {};
  /** The server has said that the shown hero can have talents. */
  private btnBool = false;
  /**
   * Stage x where the finger went down on the hero; `onRelease` measures the swipe from it.
   */
  private pressX = 0;
  /** Of the last level. */
  private effect: Magic | null = null;

  /**
   * Without a list the arrows stay hidden and swiping does nothing. The fields are set before
   * `openAnew`, because `onShow` reads the hero and the tab from them.
   */
  show(hero: DataHero, list: readonly DataHero[] = [], type: number = this.TRAIN, army = 0): void {
    HeroData.curData = hero;
    this.list = list.map(({ index }) => index);
    this.curType = type;
    this.army = army;
    this.openAnew();
  }

  /**
   * Wires up the buttons and builds the helpers that need the scene's nodes. Handlers that need
   * the hero read `herIndex` or HeroData at the time of the click, so they stay right after
   * paging.
   */
  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.slots = new HeroSlots(this);
    ui.btnLeft.on(Event.CLICK, this, this.page, [-1]);
    ui.btnRight.on(Event.CLICK, this, this.page, [1]);
    ui.btnReset.on(Event.CLICK, this, this.onReset);
    ui.btnLock.on(Event.CLICK, this, this.onLock, [0]);
    ui.btnUnLock.on(Event.CLICK, this, this.onLock, [1]);
    ui.btnTalent.on(Event.CLICK, this, () => reach(features.HeroTalentPanel, panel => panel.show(this.herIndex)));
    ui.btnCommen.on(Event.CLICK, this, this.onCommen);
    // SKIN has no tab in the bar, so this button goes to the hub directly; the page comes from
    // place 5 of the list below.
    ui.btnSkin.on(Event.CLICK, this, () => this.hub.select(this.SKIN));
    ui.btnShare.on(Event.CLICK, this, this.onShare);
    offerGift(ui.btnGift, ui.txtTime, () => GIFT);
    ui.btnCK.on(Event.CLICK, this, this.onCK);
    ui.boxFigure.on(Event.MOUSE_DOWN, this, this.onPress);
    ui.boxFigure.on(Event.CLICK, this, this.strike);
    // The order must match the constants TRAIN (0) to SKIN (5). It is a function so that
    // `features` is read when a page is wanted: a screen that registers itself later is still
    // found, and one that is absent gives undefined.
    const pages = (): (TabPage | undefined)[] => [
      ...[HeroTrainPanel.instance, HeroStarPanel.instance],
      ...[features.HeroFuWenPanel, features.HeroWuHunPanel, features.HeroTacticsPanel, HeroSkinPanel.instance],
    ];
    this.hub = new TabHub(this, {
      bar: ui.btnTab,
      box: ui.boxPanel,
      page: tab => pages()[tab],
      choose: tab => this.onTab(tab),
    });
  }

  /**
   * The bar is set up first, then the hero is asked for, and the tab is chosen last.
   */
  override onShow(): void {
    const { ui } = this;
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    const hasRunes = RoleSystemData.isOpen(RUNES, false);
    // One flag for each tab by its number: runes depend on the opened system, war souls on the
    // platform's list of closed panels, the other three are there at any time.
    showTabs(ui.btnTab, [true, true, hasRunes, !PlatformManager.isInCloseList(WAR_SOULS), true]);
    this.queryData();
    // `queryData` closes the panel when there is no hero, and then no tab may be opened.
    if (!this.inStage()) return;
    this.hub.select(this.curType);
  }

  override onHide(): void {
    this.ui.role.body = '';
    HeroResetPanel.instance.forget();
  }

  override onResize(): void {
    super.onResize();
    // Before the scene is built there are no nodes to place.
    if (this.initFlag) this.placeSheet();
  }

  /** Asks for the current hero anew; also when others have changed him meanwhile. */
  queryData(): void {
    const { curData: hero } = HeroData;
    if (!hero) {
      this.close();
      return;
    }
    // Another hero: what was learnt about the last one's talents no longer holds. When the same
    // hero is merely asked for again, `btnBool` stays, so the talent button doesn't flicker.
    if (hero.index !== this.herIndex) {
      HeroResetPanel.instance.forget();
      this.btnBool = false;
    }
    // Has to be set before the requests go out, since their answers are compared with it.
    this.herIndex = hero.index;
    this.setJianTou();
    this.setLock();
    // A static record that the store already has is drawn at once; otherwise the server is asked
    // for it. The dynamic record, gear, weapons and war soul are requested either way.
    if (HeroData.curStaticData) this.GC_HERO_BAG_STATIC();
    else Msg.CG_HERO_BAG_STATIC(hero.id);
    Msg.CG_HERO_BAG_DYNAMIC(hero.id, hero.index);
    Msg.CG_HERO_EQUIP_QUERY(hero.id, hero.index);
    Msg.CG_SHENBING_HERO_QUERY(hero.id, hero.index);
    Msg.CG_WUHUN_JUEXING_QUERY(hero.index);
  }

  // Paging.

  private get path(): number[] {
    // Worked out afresh at each use, so heroes that have left the bag since `show` drop out and
    // the order of the rest stays.
    return this.list.filter(index => HeroData.isHasHeroInBag(index));
  }

  /**
   * With the path 4, 7, 9, hero 7 has both arrows, 4 lacks the left and 9 the right. A hero
   * outside the path is at -1: the left arrow is off, and the right one leads to the first of the
   * path.
   */
  private setJianTou(): void {
    const { path } = this;
    const { btnLeft, btnRight } = this.ui;
    const at = path.indexOf(this.herIndex);
    btnLeft.visible = btnRight.visible = path.length > 0;
    btnLeft.disabled = at <= 0;
    btnRight.disabled = at === path.length - 1;
  }

  private page(by: number): void {
    const { path } = this;
    // A hero outside the path counts as standing before the first. Going on gives -1 + 1 = 0, the
    // first hero; going back gives 0 - 1 = -1, which is undefined and ends the call. The same
    // happens past either end, so paging doesn't wrap round.
    const next = path[Math.max(path.indexOf(this.herIndex), by > 0 ? -1 : 0) + by];
    if (next === undefined) return;
    HeroData.curData = HeroData.getGridDataByIndex(next);
    this.queryData();
  }

  private onPress(): void {
    this.pressX = stage.pointerX;
    // Listens on the stage, as the finger may be lifted outside the figure, and once, so that
    // presses don't pile up listeners.
    stage.once(Event.MOUSE_UP, this, this.onRelease);
  }

  private onRelease(): void {
    // Negative when the finger went left: from 400 to 310 is -90, which is far enough and brings
    // the next hero. Exactly 70 still counts as a swipe.
    const way = stage.pointerX - this.pressX;
    if (Math.abs(way) < SWIPE) return;
    // Otherwise the same touch would also count as a click on the hero and set off `strike`.
    pointer.callOffClick();
    this.page(way < 0 ? 1 : -1);
  }

  // Tabs.

  private onTab(tab: number): void {
    const { ui, WUHUN, FUWEN } = this;
    // Gear is on show everywhere but on the war soul and rune tabs.
    const wears = tab !== WUHUN && tab !== FUWEN;
    ui.boxStage.visible = ui.boxHead.visible = tab !== WUHUN;
    const { curData: hero } = HeroData;
    // War souls change what gear does.
    if (this.curType === WUHUN && wears && hero) Msg.CG_HERO_EQUIP_QUERY(hero.id, hero.index);
    // Only after the check above, which needs the tab that the player is leaving. `setReset` and
    // `placeSheet` below need the new one.
    this.curType = tab;
    this.slots.show(wears);
    this.setReset();
    this.placeSheet(200);
  }

  /**
   * Fits the stage, the hero and the sheet to the height of the page and the current tab. With a
   * duration the sheet glides to its place; without one, as after a resize, it jumps.
   */
  private placeSheet(duration = 0): void {
    const { boxAll, boxSheet, boxStage, boxHead, boxFigure, role } = this.ui;
    // What the page has beyond the design height is shared out by SHARE; at the design height this
    // is simply SHEET_Y.
    const low = SHEET_Y + (Global.SIGHT_HEIGHT - Global.STAGE_HEIGHT) * SHARE;
    boxStage.bottom = boxHead.bottom = boxAll.height - low;
    // Comes after the stage has its new edge, which decides the height of `boxFigure`. With the
    // sheet at 556 the figure box is 556 - 100 - 118 = 338 high, so the scale is 338 / 245, about
    // 1.38; it stops growing at 2.
    role.scaleX = role.scaleY = Math.min(boxFigure.height / FIGURE, 2);
    const top = this.curType === this.WUHUN ? RAISED_Y : low;
    if (duration && boxSheet.top !== top) Tween.to(boxSheet, { top }, duration);
    else boxSheet.top = top;
  }

  /**
   * Several finders share one dot. Each reports under its own key, such as `shenbing`, and the dot
   * stays lit until the last of them reports false.
   */
  showUpRed(type: string, value: boolean): void {
    this.dots[type] = value;
    if (this.initFlag) this.ui.redUp.visible = Object.values(this.dots).includes(true);
  }

  // What the server tells of the shown hero.

  GC_HERO_BAG_STATIC(): void {
    // Also called straight from `queryData` when the store has the record, not just on an answer.
    const { curData: hero, curStaticData } = HeroData;
    if (!this.inStage() || !hero || !curStaticData) return;
    const { ui } = this;
    ui.txtName.text = curStaticData.staticData.name;
    Utils.loadLangImage(ui.imgCamp, `heroSystem/icon_camp${hero.camp}.png`);
    Utils.loadImage(ui.imgRating, hero.rating > 0 ? `res/image/com/heroSystem/rating${hero.rating}.png` : '');
    ui.boxStars.setCount(hero.star);
    this.setReset();
    HeroTrainPanel.instance.setStaticData();
    HeroSkinPanel.instance.GC_HERO_BAG_STATIC();
    // The skin comes from the dynamic record. While that still belongs to another hero, drawing
    // would show the wrong body, so it is left to `GC_HERO_BAG_DYNAMIC`.
    if (HeroData.curDynamicIndex === hero.index) this.setRole();
  }

  GC_HERO_BAG_DYNAMIC(): void {
    const { curDynamicData: data } = HeroData;
    if (!this.inStage() || !data) return;
    const { ui } = this;
    // Off until the answer to the request at the end of this method says that he can go up;
    // otherwise the dot of the last hero would linger.
    ui.redStar.visible = false;
    ui.txtZhanLi.getComponent(NumberTextTweenCom)!.zdlValue = data.zhandouli;
    // Rank 0 or none leaves the line blank.
    ui.txtRank.text = data.rank ? LangManager.getLang('全服第') + data.rank : '';
    ui.redSoul.visible = data.zhuHunRed === 1;
    this.setTalent();
    this.setJianTou();
    this.setRole();
    Msg.CG_HERO_JUEXING_QUERY(data.id, this.herIndex);
  }

  /** The change against the record that the store still has. */
  showLvUpEffect(index: number, data: HeroDynamic): void {
    const { curDynamicData: old, curDynamicIndex } = HeroData;
    // Both the hero's id and his place in the bag must agree, or the gains would be counted
    // against somebody else's attributes.
    if (this.inStage() && old?.id === data.id && curDynamicIndex === index) this.ui.boxFloat.rise(old.attrs, data.attrs);
  }

  GC_HERO_LEVEL_UP(): void {
    if (!this.inStage()) return;
    const { imgTai } = this.ui;
    // Quick level-ups replace the running effect instead of stacking a new one on it.
    this.effect?.dispose();
    this.effect = Utils.playMagic(imgTai, imgTai.width / 2, imgTai.height / 2, '10160', 'animation');
    this.slots.checkShuiJingOpen();
    // The conditions of the rune places are put to the hero, so a level may have opened one.
    this.setFuWenData();
  }

  GC_HERO_JUEXING_QUERY(canUp: number): void {
    // Answers the request sent at the end of `GC_HERO_BAG_DYNAMIC`.
    if (this.inStage()) this.ui.redStar.visible = canUp === 1;
  }

  GC_HERO_JUEXING_DO(index: number): void {
    const hero = HeroData.getGridDataByIndex(index);
    if (!this.inStage() || !hero) return;
    // The redraw reads the current hero from the store, so the risen one is put there first;
    // stars, rating and the reset button follow from him.
    HeroData.curData = hero;
    this.GC_HERO_BAG_STATIC();
    this.setFuWenData();
  }

  GC_HERO_BAG_LOCK(type: number, _heroID: number, heroIndex: number): void {
    const hero = HeroData.getGridDataByIndex(heroIndex);
    // The record changes even while the screen is closed; the buttons are set from the store when
    // it opens.
    if (hero) hero.isLock = type;
    if (this.inStage()) this.setLock();
  }

  GC_HERO_RESET(_heroID: number, heroIndex: number, items: readonly ItemData[]): void {
    RewardCommonPanel.instance.show(items);
    if (HeroResetPanel.instance.inStage()) HeroResetPanel.instance.close();
    const { curData: hero } = HeroData;
    // The crystal is taken out of the local gear at once; the request below then brings the gear
    // as the server has it.
    if (heroIndex === this.herIndex) HeroGear.putOffEquip(CRYSTAL);
    if (hero) Msg.CG_HERO_EQUIP_QUERY(hero.id, hero.index);
  }

  /**
   * Takes the first and the sixth value of the message and skips the four between.
   */
  GC_WUHUN_JUEXING_QUERY(...[heroIndex, , , , , dot]: Parameters<Told['GC_WUHUN_JUEXING_QUERY']>): void {
    if (heroIndex === this.herIndex) this.upWuhunRedPoint(dot);
  }

  /** The bits of `dot` tell what there is to do with the war soul. */
  upWuhunRedPoint(dot: number): void {
    if (this.initFlag) this.ui.redHun.visible = dot !== 0;
  }

  GC_TIANFU_BTN(dot: number): void {
    // Noted before the stage check, so an answer isn't lost while the screen is away. That an
    // answer came at all allows the button; its value decides just the dot.
    this.btnBool = true;
    if (!this.inStage()) return;
    this.ui.redTalent.visible = dot === 1;
    this.setTalent();
  }

  /** Tactics. */
  GC_ZHANFA_QUERY(red: number): void {
    if (this.initFlag) this.ui.redZhanFa.visible = red === 1;
  }

  GC_ZHANFA_UPDATE(red: number): void {
    this.GC_ZHANFA_QUERY(red);
  }

  // What he wears. The player may have gone on to another hero before the answer came.

  GC_HERO_EQUIP_QUERY(...[, heroIndex, ...gear]: Parameters<Told['GC_HERO_EQUIP_QUERY']>): void {
    // HeroGear keeps the gear of one hero, so an answer for another must not get into it.
    if (heroIndex !== this.herIndex) return;
    HeroGear.GC_HERO_EQUIP_QUERY(heroIndex, ...gear);
    // After the store is filled, as both rune screens are handed the lists out of it. They are
    // told even while this screen is closed.
    features.HeroFuWenPanel?.GC_HERO_EQUIP_QUERY(HeroGear.fuwens, HeroGear.lockFuwen);
    features.FuWenPanel?.GC_HERO_EQUIP_QUERY(HeroGear.fuwens, HeroGear.lockFuwen);
    if (!this.inStage()) return;
    this.slots.setEquipsData();
    this.setFuWenData();
  }

  GC_HERO_EQUIP_PUTON(
    _heroID: number,
    heroIndex: number,
    equip: ItemData,
    strengthenLv: number,
    qiling: readonly QilingEquipNet[],
  ): void {
    if (heroIndex !== this.herIndex) return;
    const { subType: slot } = equip;
    // Must be asked before `putOn` fills the slot: it is true just for a crystal that goes into an
    // empty place, not for an exchange.
    const isOpened = slot === CRYSTAL && !HeroGear.equipList[CRYSTAL];
    HeroGear.putOn(equip, strengthenLv, qiling);
    if (!this.inStage()) return;
    this.slots.putOn(slot, isOpened);
    if (EquipSelectPanel.instance.inStage()) EquipSelectPanel.instance.close();
  }

  GC_HERO_EQUIP_PUTOFF(_heroID: number, heroIndex: number, slot: number): void {
    if (heroIndex !== this.herIndex) return;
    HeroGear.putOffEquip(slot);
    if (!this.inStage()) return;
    this.slots.setEquipsData();
    // Both dialogs may still be offering actions on the piece that has just come off.
    for (const dialog of [EquipSelectPanel.instance, features.ItemInfoPanel]) if (dialog?.inStage()) dialog.close();
  }

  GC_SHENBING_HERO_QUERY(isRed: number, weapons: SHENBING_BASE_INFO[]): void {
    // Stored whether or not the screen is up; `shenbingShow` draws from the store.
    HeroGear.shenbingRed = isRed;
    HeroGear.shenBing = weapons;
    this.showUpRed('shenbing', isRed === 1);
    if (this.inStage()) this.slots.shenbingShow();
  }

  GC_FUWEN_UNLOCK_GRID(result: number, pos: number): void {
    // The server counts rune places from 1, the lists from 0: place 1 is entry 0. Against its
    // name, a truthy entry means that the place is open, as `setFuWenData` reads it.
    HeroGear.lockFuwen[pos - 1] = result;
    this.tellRunes('GC_FUWEN_UNLOCK_GRID', pos);
  }

  GC_FUWEN_PUTON(_heroID: number, heroIndex: number, pos: number, rune: ItemData): void {
    if (heroIndex !== this.herIndex) return;
    HeroGear.setRune(pos, rune);
    this.tellRunes('GC_FUWEN_PUTON', pos);
  }

  GC_FUWEN_PUTOFF(_heroID: number, heroIndex: number, pos: number): void {
    if (heroIndex !== this.herIndex) return;
    HeroGear.setRune(pos, null);
    this.tellRunes('GC_FUWEN_PUTOFF', pos);
  }

  GC_FUWEN_LV_UP_QUERY(pos: number, curAttrs: Attr[]): void {
    // No rune in that place, perhaps because it was taken out meanwhile: then there is nothing to
    // update.
    const rune = HeroGear.fuwens[pos - 1]?.fuwen;
    if (!rune) return;
    // Changes the rune inside the store, so whoever reads `fuwens` later sees the new attributes
    // too.
    rune.fuwen[0].attrs = curAttrs;
    features.HeroFuWenPanel?.GC_FUWEN_LV_UP_QUERY(HeroGear.fuwens);
  }

  /** The other screens that show the hero's runes. */
  private tellRunes(change: 'GC_FUWEN_UNLOCK_GRID' | 'GC_FUWEN_PUTON' | 'GC_FUWEN_PUTOFF', pos: number): void {
    // Calls the method that has the name of the message, so both screens need one for each of the
    // three names. `FuWenPanel` is also told which place has changed.
    features.HeroFuWenPanel?.[change](HeroGear.fuwens, HeroGear.lockFuwen);
    features.FuWenPanel?.[change](HeroGear.fuwens, HeroGear.lockFuwen, pos);
    this.setFuWenData();
  }

  setFuWenData(): void {
    if (!this.inStage()) return;
    const { curData: hero } = HeroData;
    // A place can take a rune when the hero meets its condition, it is unlocked and nothing lies
    // in it.
    const isFree = (i: number) => hero && runePlaces[i][0](hero) && HeroGear.lockFuwen[i] && !HeroGear.fuwens[i].fuwen;
    // Looks at the first two places, and a free one lights the dot just when there is a rune to
    // put in.
    this.ui.redFuWen.visible = [0, 1].some(isFree) && FuwenData.getDatasByType().length > 0;
  }

  // The hero himself.

  private setRole(): void {
    const { curDynamicData, curStaticData } = HeroData;
    // The first skin of the dynamic record goes before the body of the static one; with neither
    // the figure is left as it is.
    const body = String(curDynamicData?.skin[0]?.body ?? curStaticData?.staticData.body ?? '');
    const { role } = this.ui;
    if (!body) return;
    // Compared before the new body is assigned. Both records lead here for the same hero, and this
    // keeps the second call from starting the attack again.
    const isNew = role.body !== body;
    role.body = body;
    if (isNew) role.role?.play(Action.ATTACT1, false);
    MySoundManager.playCvSound(body, 0.8, 1, !isNew);
  }

  private strike(): void {
    const { role } = this.ui.role;
    // The inner role may not be there yet, and an attack under way is not started over by another
    // tap.
    if (!role || role.action === Action.ATTACT1) return;
    role.play(Action.ATTACT1, false);
    MySoundManager.playCvSound(this.ui.role.body, 0.8, 1, true);
  }

  // Buttons.

  private setReset(): void {
    const hasGear = this.curType !== this.WUHUN && this.curType !== this.FUWEN;
    // A hero of 60 stars still has the button, one of 61 does not. It is hidden on the tabs that
    // hide the gear.
    this.ui.btnReset.visible = hasGear && (HeroData.curData?.star ?? 0) <= MOST_RESET;
  }

  private setLock(): void {
    const isLocked = HeroData.curData?.isLock === 1;
    this.ui.btnLock.visible = isLocked;
    this.ui.btnUnLock.visible = !isLocked;
  }

  private setTalent(): void {
    // Needs both the server's word and a platform that doesn't close the panel. The answers may
    // come in either order, so both handlers call this.
    this.ui.btnTalent.visible = this.btnBool && !PlatformManager.isInCloseList(TALENTS);
  }

  private onReset(): void {
    const { curData: hero } = HeroData;
    if (hero) HeroResetPanel.instance.show(hero.id, hero.index);
  }

  /**
   * `type` is the state wanted: `btnLock` is seen on a locked hero and sends 0, `btnUnLock` sends
   * 1.
   */
  private onLock(type: number): void {
    const { curData: hero } = HeroData;
    if (!hero) return;
    // Swapped without waiting for the server; `GC_HERO_BAG_LOCK` sets the buttons again from the
    // store.
    this.ui.btnLock.visible = type === 1;
    this.ui.btnUnLock.visible = type !== 1;
    Msg.CG_HERO_BAG_LOCK(type, hero.id, hero.index);
    // The opposite button lies there now: whoever taps twice does not mean that one.
    pointer.spendDoubleTap();
  }

  private onCommen(): void {
    // Set before opening, as the comment screen picks its hero by it in `onShow`.
    if (features.HeroCommentPanel) features.HeroCommentPanel.openType = 0;
    openScreen(features.HeroCommentPanel);
  }

  private onShare(): void {
    if (features.HeroSharePanel) features.HeroSharePanel.show(this.herIndex);
    else CenterBroadcast.notYet();
  }

  /**
   * Packs name, body and camp into the record that `NiceHeroPanel` takes, so the viewer needs no
   * request to the server. The numeric form of `body` serves as the id.
   */
  private onCK(): void {
    const { curData: hero, curStaticData } = HeroData;
    if (!hero || !curStaticData) return;
    const { name, body, weightLv } = curStaticData.staticData;
    const simple = Object.assign(new HeroSimple(), { name, id: Number(body), camp: hero.camp });
    const shown = Object.assign(new HeroNiceNet(), { weightLv, body, heroSimple: [simple] });
    if (features.NiceHeroPanel) features.NiceHeroPanel.show(shown);
    else CenterBroadcast.notYet();
  }
}

/**
 * Adds the panel to the shared type, so that others can call it through `features` with its real
 * methods and no import of this file.
 */
declare global {
  interface Features {
    HeroMainPanel: HeroMainPanel;
  }
}

features.HeroMainPanel = HeroMainPanel.instance;

/*
 * Runs the city's main screen as a single panel that lives as long as the game. Server messages
 * and events may reach it before its controls exist or while another screen is up, so the drawing
 * methods first check `initFlag` or `inStage()`. What must outlast such a moment is kept in
 * fields, such as the online reward or a waiting offer. `onFirst` wires the controls once and
 * creates the helpers for icons, task, online reward and collecting; `onShow` then draws
 * everything afresh from the shared data, which makes up for updates skipped meanwhile.
 */
import {
  ConfigManager,
  GameEvent,
  GameEventManager,
  Hero,
  LangManager,
  type Magic,
  MySoundManager,
  RoleAttr,
  Utils,
} from '../../core';
import { Event, Sprite, timer } from '../../engine';
import { type HeroSimple, type ItemData, type MainTaskNet, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { canCharge, Panel, PanelDefine, PanelManager, RewardCommonPanel, UIManager } from '../../ui';
import '../chat/ChatItem';
import { MapManager } from '../city/MapManager';
import { MapRoleManager } from '../city/MapRoleManager';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { ProductManager } from '../city/ProductManager';
import { EpochData } from '../epoch/EpochData';
import '../city/widgets/ProductItem';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { CollectBox } from './CollectBox';
import { EventIcons } from './EventIcons';
import { entrances } from './entrances';
import { MainLevelInfoPanel } from './MainLevelInfoPanel';
import { MainTask } from './MainTask';
import { MenuPanel } from './MenuPanel';
import { MainView } from './mainView';
import { inQuiet } from './NewsPanel';
import { OnlineBox } from './OnlineBox';
import { shareOf } from './shareOf';
import { slideParts, tweenBoxs } from './slideParts';

/** The ring around the rank leaves room for its name. */
const FULL_RING = 290;
/**
 * Serves as centre and as radius of the pie, which therefore spans 0 to 148 both ways and keeps
 * its corner at the origin of the mask.
 */
const RADIUS = 74;
/**
 * Must equal the width that the scene gives the two bars, or a full city would show a bar too
 * short or too long.
 */
const FULL_BAR = 133;

/** The city's main screen: the home of the game. */
export class MainPanel extends Panel {
  /**
   * Created while the module loads, so the listeners of the constructor are in place before the
   * screen is first opened.
   */
  static readonly instance = new MainPanel();
  uiClass = MainView;
  override res = ['main', 'cn/main', 'res/image/com/config/main/YunyingIcon.json'];
  override showLoading = false;
  override essential = true;

  /** It has been shown since the start. */
  isOpen = false;
  /** To be shown when the player comes back here. */
  hasRewards: (ItemData | HeroSimple)[] = [];
  /** Which event between servers runs. */
  private actType = 0;
  /** The offer that waits for the end of a tutorial. */
  private firstCharge = 0;
  /**
   * The reward to show in the online box, or null when there is none or all have been claimed.
   */
  private onlineData: ItemData | null = null;
  /**
   * Kept just as `setOnlineData` received it and handed on to the box; nothing in this class
   * counts it down.
   */
  private onlineLeftTime = 0;
  /** What the host's page has told of the download of its own client; none until it has. */
  private downloadStatus: number | null = null;

  /**
   * This and the next three are created in `onFirst` and are undefined before it, whatever their
   * types say.
   */
  private events!: EventIcons;
  private task!: MainTask;
  private online!: OnlineBox;
  private collected!: CollectBox;
  /**
   * The mask of `imgPromotionBar`: the ring shows just where `updateEpochInfo` has drawn the pie.
   */
  private readonly epochBar = new Sprite();
  /**
   * The effect now running on the advisors' button; null lets `playAutoAni` start one.
   */
  private autoAni: Magic | null = null;

  /**
   * These listeners stay for good, also while the screen is hidden, so each handler checks
   * `inStage()` before it draws.
   */
  constructor() {
    super();
    GameEventManager.on(GameEvent.YUNYING_DATA_CHANGE, this, this.onYunyingData);
    GameEventManager.on(GameEvent.YUNYING_DATA_RED, this, this.onYunyingRed);
    GameEventManager.on(GameEvent.REFRESH_RED, this, this.refreshRed);
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    // Handing over `this` as the caller lets methods such as `openProfile` be passed without
    // binding them.
    const tap = (button: Sprite, call: () => void) => button.on(Event.CLICK, this, call);
    tap(ui.head, this.openProfile);
    tap(ui.btnPromotion, () => openScreen(features.PromotionPanel));
    tap(ui.btnJingJi, () => openScreen(features.BuildProductPanel));
    tap(ui.btnKry, this.showFullPanel);
    tap(ui.boxTaskGuide, this.taskClick);
    tap(ui.btnWish, () => openScreen(features.WishPanel));
    tap(ui.btnBag, () => features.BagPanel?.show());
    tap(ui.onlineIconBox, () => openScreen(features.OnlineRewardPanel));
    tap(ui.btnTuiJian, () => openScreen(features.DyRecommendPanel));
    // The `!` holds because `updateH5Btn` shows this button just while the status is not null.
    tap(ui.btnH5Download, () => features.H5DownloadPanel?.show(this.downloadStatus!));
    ui.btnTuiJian.on(Event.MOUSE_DOWN, this, () => ui.btnTuiJian.startDrag());
    tap(ui.boxLand, () => MainLevelInfoPanel.instance.show());
    ui.boxLevel.on(Event.MOUSE_DOWN, this, () => MainLevelInfoPanel.instance.show());
    // Each entrance needs a button of its name in the scene: `Shop` is looked up as `btnShop`, and
    // a name without one fails here.
    for (const { name, open } of entrances) tap(ui[`btn${name}`], open);
    ui.btnTuiJian.visible = PlatformManager.isDYGame() || PlatformManager.isBiliGame();
    ui.imgPromotionBar.mask = this.epochBar;
    ui.jinbi.setBgWidth(136);
    this.events = new EventIcons(ui);
    // Hides `boxTaskGuide` at once; the box comes back when a task arrives that is to be seen.
    this.task = new MainTask(ui);
    this.online = new OnlineBox(ui);
    this.collected = new CollectBox(ui);
    GameEventManager.on(GameEvent.UPDATE_ATTR, this, this.updateProductInfo);
    // Asked after `this.task` is made, for `GC_MAINTASK_QUERY` passes what it gets straight on to
    // it.
    Msg.CG_MAINTASK_QUERY();
    Msg.CG_ONLINE_REWARD_QUERY();
    // Until the rank is known, the city takes the player for a beginner.
    if (EpochData.curEpoch === 0) Msg.CG_BUSINESS_EPOCH_QUERY();
    if (features.OffLinePanel?.list.length) openScreen(features.OffLinePanel);
  }

  override onShow(): void {
    // Slides the parts in on the first showing alone: the flag is read before it is set, and
    // nothing in this class takes it back.
    if (!this.isOpen) this.tweenBoxs();
    this.isOpen = true;
    MySoundManager.playCityMusic();
    // Put off by one frame. The call belongs to `this`, so `onHide` cancels it if the screen goes
    // before then.
    timer.frameOnce(1, this, () => GameEventManager.event(GameEvent.CLOSE_HEAD, this));
    GameEventManager.event(GameEvent.OPEN_MENU, [this, MenuPanel.HOME]);
    GameEventManager.event(GameEvent.PANEL_OPEN, PanelDefine.PANEL_ID_53);
    features.GamerecommendPanel?.onMainPanelOpen();
    MapManager.showMapLayer(true);
    this.showCity(true);
    this.onYunyingData();
    this.updateOnlineData();
    this.refreshRed();
    this.updateHeroHead();
    this.updateHeroInfo();
    this.updateZdl();
    this.updateProductInfo();
    this.updateEpochInfo();
    this.setGuideUI(EpochData.isVillage);
    this.updateH5Btn();
    this.ui.jinbi.hideAdd(canCharge());
    // Tries again an offer that `showFirstCharge` had to put off; 0 means that none waits.
    if (this.firstCharge > 0) this.showFirstCharge(this.firstCharge);
    // Leaves early without rewards, so a step that must happen at every showing belongs above this
    // line.
    if (this.hasRewards.length === 0) return;
    RewardCommonPanel.instance.show(this.hasRewards);
    // A new array instead of an emptied one, since the old one has just been handed to the reward
    // panel.
    this.hasRewards = [];
  }

  override onHide(): void {
    this.events.clear();
    this.online.stop();
    // Drops the delayed calls registered with this panel; its event listeners are not timers and
    // remain.
    timer.clearAll(this);
    MapManager.showMapLayer(false);
    this.showCity(false);
  }

  private showCity(visible: boolean): void {
    const map = BuildMapPanel.instance;
    // The map may not have been set up yet, and then it has no view to show or hide.
    if (map.initFlag) map.ui.visible = visible;
  }

  private openProfile(): void {
    MySoundManager.playOnClickSound();
    openScreen(features.RoleInfoPanel);
  }

  updateHeroHead(): void {
    if (!this.inStage()) return;
    const { head, headFrame } = Hero.roleBase;
    this.ui.head.setHead(head);
    this.ui.head.setHeadBg(headFrame);
    this.ui.head.setLv(-1);
  }

  updateHeroInfo(): void {
    if (!this.initFlag) return;
    this.ui.txtHeroName.text = Hero.roleBase.name;
    this.ui.txtLevel.text = LangManager.getLangArg('{1}级', [Hero.getAttr(RoleAttr.LEVEL)]);
  }

  /** The player's power, and how his city prospers. */
  updateZdl(): void {
    if (!this.initFlag) return;
    this.ui.txtPower.text = Utils.formatNumber(Hero.getAttr(RoleAttr.ZHANDOULI));
    this.ui.txtFlower.text = Utils.formatNumber(Hero.getAttr(RoleAttr.FLOWER));
  }

  updateProductInfo(): void {
    if (!this.initFlag) return;
    const { ui } = this;
    const people = Hero.getAttr(RoleAttr.POP);
    const mostPeople = Hero.getAttr(RoleAttr.POPMAX);
    const land = Hero.getAttr(RoleAttr.EXP);
    const mostLand = Hero.getAttr(RoleAttr.EXP_MAX);
    ui.peopleCount.text = LangManager.getLangArg('{1}人', [people]);
    ui.landCount.text = LangManager.getLangArg('{1}亩', [Utils.formatNumber(land)]);
    // A share of 0.5 makes the bar 66.5 wide.
    ui.people.width = FULL_BAR * shareOf(people, mostPeople);
    ui.land.width = FULL_BAR * shareOf(land, mostLand);
    // Counts above the limit are full as well, and so is 0 of 0.
    ui.peopleFull.visible = people >= mostPeople;
    ui.landFull.visible = land >= mostLand;
    ui.txtTotalWorth.text = Utils.formatNumber(ProductManager.getTotalWorth());
  }

  /** The rank, the way to the next one, and the dress that goes with it. */
  updateEpochInfo(): void {
    if (!this.initFlag) return;
    const { curEpoch, curProgress, isDot, billboardDot } = EpochData;
    const { txtName, imgPromotionRed, imgSex } = this.ui;
    // Ranks count from 1 and the list from 0. Rank 0, not known yet, looks up index -1, finds
    // nothing and leaves the title empty.
    const rank = ConfigManager.epochList[curEpoch - 1];
    txtName.text = rank ? `${LangManager.getLang(rank[3].grade)} ${LangManager.getLang(rank[2].position)}` : '';
    // Progress comes in ten-thousandths: 5000 gives half of 290, so 145, and anything over 10000
    // stays at 290.
    const filled = Math.min(curProgress / 10000, 1) * FULL_RING;
    this.epochBar.drawing.clear().pie(RADIUS, RADIUS, RADIUS, 0, filled, '#ffffff');
    imgPromotionRed.visible = isDot > 0 || billboardDot > 0;
    const { epoch, sex } = Hero.roleBase;
    // The picture follows the epoch in `Hero.roleBase`, while the title follows
    // `EpochData.curEpoch`. Without a matching row the picture stays as it is.
    const dress = ConfigManager.epochList[epoch - 1];
    if (dress) Utils.loadImage(imgSex, `res/image/com/head/${sex === 2 ? dress[15].grilBody : dress[14].manBody}.png`);
  }

  /** Tells what the next level asks for; while the houses are full, that newcomers find no room. */
  private showFullPanel(): void {
    const isEnough = Hero.getAttr(RoleAttr.POP) >= Hero.getAttr(RoleAttr.POPMAX);
    // The notice needs both a full map and a population below its limit: with 50 of 100 and
    // `isFull` set it opens, with 100 of 100 the level panel does.
    if (isEnough || !MapRoleManager.isFull) MainLevelInfoPanel.instance.show();
    else openScreen(features.BuildPeopleFullPanel);
  }

  refreshRed(): void {
    if (!this.inStage()) return;
    const { ui } = this;
    for (const { name, gates } of entrances) {
      // One open gate is enough to unlock an entrance, and closed gates can't light its dot. An
      // empty list of gates counts as locked.
      const open = gates.filter(gate => RoleSystemData.isOpen(gate, false));
      // `isRed` is passed unbound and so has to work without `this`.
      ui[`red${name}`].visible = open.some(RoleSystemData.isRed);
      ui[`lock${name}`].visible = open.length === 0;
      ui[`icon${name}`].gray = open.length === 0;
    }
    this.updateWishValue();
  }

  updateWishValue(): void {
    // Without the wish panel both counts are 0, and 0 < 0 keeps the dot hidden; 1 of 3 shows it.
    const { wishFdCnt = 0, wishFdMax = 0 } = features.WishPanel ?? {};
    if (this.initFlag) this.ui.redWish.visible = wishFdCnt < wishFdMax;
  }

  onYunyingData(): void {
    if (this.inStage()) this.events.draw(this.actType);
  }

  onYunyingRed(): void {
    if (this.inStage()) this.events.refresh();
  }

  /** Slides the grid of event icons in or out. */
  showYunying(show: boolean): void {
    if (this.initFlag) this.events.showLeft(show);
  }

  /** The same for the column at the right. */
  showYunying1(show: boolean): void {
    if (this.initFlag) this.events.showRight(show);
  }

  GC_KFEXTACT_STATE_QUERY(actType: number): void {
    // Stored first, so a state that arrives while another screen is up is drawn at the next
    // `onShow`.
    this.actType = actType;
    this.onYunyingData();
  }

  /** `time` is the moment, in ms, from which the next reward can be claimed. */
  setOnlineData(item: ItemData | null, time: number, isAllGet: number): void {
    // Once all rewards are claimed, an item that still comes along is dropped.
    this.onlineData = isAllGet === 1 ? null : item;
    this.onlineLeftTime = time;
    this.updateOnlineData();
  }

  updateOnlineData(): void {
    if (this.inStage()) this.online.show(this.onlineData, this.onlineLeftTime);
  }

  updateOnlineText(): void {
    this.updateOnlineData();
  }

  /** A tutorial goes first. */
  showFirstCharge(index: number): void {
    // Noted before the check: if a tutorial still has steps, the method ends with the offer kept
    // for the next `onShow`. Otherwise it is cleared before the panel opens, so it doesn't come up
    // a second time.
    this.firstCharge = index;
    if (features.SystemGuideManager?.list.length) return;
    this.firstCharge = 0;
    inQuiet(() => PanelManager.open(PanelDefine.PANEL_ID_50, [index]));
  }

  /** The host's page offers its own client for download, or no longer. */
  showH5Download(status: number | null): void {
    this.downloadStatus = status;
    this.updateH5Btn();
  }

  private updateH5Btn(): void {
    // Compared with null and not by truth, so a status of 0 shows the button too.
    if (this.initFlag) this.ui.btnH5Download.visible = this.downloadStatus !== null;
  }

  override bringIntoView(control: string | number): void {
    // Has no guard of its own: the screen must have been set up, or `events` is undefined.
    this.events.bringIntoView(control);
  }

  GC_MAINTASK_QUERY(task: MainTaskNet): void {
    // A task that comes before the setup is dropped without harm, as `onFirst` asks for it anew.
    if (this.initFlag) this.task.receive(task);
  }

  taskClick(): void {
    this.task.click();
  }

  showTaskItem(): void {
    // Without a task received so far, the box would show with nothing in it.
    if (this.initFlag && this.task.data) this.ui.boxTaskGuide.visible = true;
  }

  showCaijiBox(): void {
    if (this.initFlag) this.collected.show();
  }

  /** Clears the view of the city, and brings everything back. */
  showMainPanelUI(show: boolean): void {
    if (!this.initFlag) return;
    const { ui } = this;
    slideParts(ui, show);
    ui.boxFoot.visible = ui.btnPromotion.visible = show;
    // The menu is a panel of its own in another layer, so hiding the parts of this screen doesn't
    // reach it.
    const menu = MenuPanel.instance;
    if (menu.initFlag) menu.ui.visible = show;
  }

  tweenBoxs(): void {
    // Inside the method the bare name means the imported function, so this is no recursion.
    if (this.initFlag) tweenBoxs(this.ui);
  }

  /** The details of a building need the room. */
  showMap(show: boolean, _buildId: number): void {
    this.showMainPanelUI(show);
  }

  /** Beginners are spared the events. */
  setGuideUI(isGuideMap: boolean): void {
    if (this.initFlag) this.ui.topLeft.visible = this.ui.topRight.visible = !isGuideMap;
  }

  /** Advisors are being recruited by themselves. */
  playAutoAni(): void {
    // `??=` skips the right side while an effect is running, so repeated calls don't pile up
    // effects.
    if (this.initFlag) this.autoAni ??= Utils.playMagic(this.ui.btnGuWen, 39, 40, 'consultant/saoguang3', undefined, true);
  }

  stopAutoAni(): void {
    this.autoAni?.dispose();
    // Without this reset `playAutoAni` would take the disposed effect for a running one and not
    // start again.
    this.autoAni = null;
  }
}

/**
 * Lets other modules reach the screen through `features` without importing it. `MenuPanel` does so
 * for its city tab, while this module imports `MenuPanel` directly.
 */
declare global {
  interface Features {
    MainPanel: MainPanel;
  }
}

features.MainPanel = MainPanel.instance;
// The same id that `onShow` announces with `PANEL_OPEN`; the two must stay alike.
PanelManager.register([PanelDefine.PANEL_ID_53], MainPanel.instance, () => UIManager.enterCity());

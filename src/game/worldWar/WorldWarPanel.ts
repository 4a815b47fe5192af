/*
 * Shows the world war as a map to be dragged, with stamina, buffs and clocks above it. Opening
 * asks the server, and the screen appears with the answer, which WorldWarLogic must have stored
 * before this class reads it. The towns' data stay there; here are only their sprites, put on the
 * map and taken off as it raises `Event.CHANGE`. Seconds told by the server become points in time
 * on the local clock, from which a tick each second redraws the texts.
 */
import { HelpDefine, ItemDefine, LangManager, MySoundManager, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { askOnce, DOUBLE_TAP, Msg, type WorldWarBuildNet, type WorldWarInfo } from '../../net';
import { BagData, CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import './BuffItem';
import { TownState } from './buildTypes';
import { GameMap } from './map/GameMap';
import { WorldTown } from './map/WorldTown';
import { WarLogPanel } from './stops/WarLogPanel';
import { WarRewardPanel } from './WarRewardPanel';
import { WorldWarLogic } from './WorldWarLogic';

/**
 * Names the files in `res` and goes to `setMapID`, so what is loaded ahead is just what the map
 * asks for first.
 */
const MAP = 10001;
/** Distance from the middle of a town to the edge of its picture, in px. */
const TOWN = 150;
const { ITEM_TILI, ITEM_WORLDMARKET } = ItemDefine;

/** The world as a map of towns, which the player takes week by week. */
export class WorldWarPanel extends Panel {
  static readonly instance = new WorldWarPanel();
  uiClass = view('worldwar/WorldWarPanel');
  // With the map's thumbnail, so that the screen doesn't open on an empty map.
  override res = [
    'res/image/com/config/worldwar/WorldTown.json',
    'worldwar',
    'cn/worldwar',
    `res/map/${MAP}/${MAP}.dat`,
    `res/map/${MAP}/${MAP}.jpg`,
  ];

  /**
   * The very object that WorldWarLogic holds, not a copy: a new count of stamina written here is
   * seen there, and red dots changed there are seen here. It is unset until the first answer.
   */
  private info!: WorldWarInfo;
  /** When that was told, in ms. */
  private toldAt = 0;
  /** When the next point of stamina comes, and when the week ends; in ms. */
  private cntTime = 0;
  private leftTime = 0;
  /**
   * Taken once in `onFirst` and kept. `onHide` disposes of what it shows, but the same object
   * serves the next showing.
   */
  private map!: GameMap;
  /**
   * By town id. A sprite is made when its town first comes near the view and is then kept; its
   * `parent` tells whether it is on the map now.
   */
  private readonly towns = new Map<number, WorldTown>();
  /** It was put away by something else, such as a battle: the player goes on where he was. */
  private expPanelIsOpen = false;
  /** There were news while another screen was there. */
  private isOutdated = false;

  /** It opens with the answer. An open map is there at once. */
  enter(): void {
    if (this.inStage()) this.openAnew();
    this.refresh();
  }

  /**
   * The server counts in seconds from now, so 300 left becomes a point 300,000 ms ahead. `toldAt`
   * is kept because the buffs' times stay as told and must be aged later.
   */
  GC_WORLDWAR_QUERY(): void {
    this.info = WorldWarLogic.info!;
    this.toldAt = Date.now();
    this.cntTime = Date.now() + this.info.cntTime * 1000;
    this.leftTime = Date.now() + this.info.leftTime * 1000;
    this.isOutdated = false;
    this.showAnswer(() => this.setData());
  }

  /**
   * A town out of view needs nothing here: `showTowns` gives it the latest data from WorldWarLogic
   * when it comes back.
   */
  GC_WORLDWAR_BUILD_UPDATE(data: WorldWarBuildNet): void {
    const town = this.towns.get(data.id);
    if (this.inStage() && town?.parent) town.updateData(data);
  }

  /**
   * The answer to what `onTimer` asks when the clock has run out. Dropped while the screen is
   * away; the old time then stands, and the tick at the next showing asks again.
   */
  GC_WORLDWAR_REFRESH_CNT(cnt: number, cntTime: number): void {
    if (!this.inStage()) return;
    this.info.cnt = cnt;
    this.info.cntTime = cntTime;
    this.cntTime = Date.now() + cntTime * 1000;
    this.showStamina();
  }

  /**
   * While the screen is away the news are only noted, and `onShow` asks once, however many there
   * were.
   */
  GC_WORLDWAR_REFRESH(): void {
    this.isOutdated = !this.inStage();
    if (!this.isOutdated) this.refresh();
  }

  /**
   * One dot stands for both flags, so it goes out only when neither is 1.
   */
  upDateRedPoint(): void {
    const { info } = WorldWarLogic;
    if (this.inStage()) this.ui.redPoint.visible = info?.mobaiRed === 1 || info?.rewardRed === 1;
  }

  updateWorldMarket(): void {
    if (this.inStage()) this.ui.item1.updateMoney(BagData.getCountByID(ITEM_WORLDMARKET));
  }

  /**
   * The map has to be fetched before `onShow` gives it an id. Its `Event.CHANGE` is what brings
   * towns out and puts them away during a drag.
   */
  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnReward.on(Event.CLICK, this, () => WarRewardPanel.instance.show(WarRewardPanel.instance.TYPE0));
    ui.btnLog.on(Event.CLICK, this, () => WarLogPanel.instance.request(() => Msg.CG_WORLDWAR_LOGS()));
    ui.btnChat.on(Event.CLICK, this, () => openScreen(features.ChatPanel));
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_84));
    ui.btnGet.on(Event.CLICK, this, this.claimAll);
    ui.btnAdd.on(Event.CLICK, this, this.buyStamina);
    ui.boxGo.on(Event.CLICK, this, this.onGo);
    Utils.setItemIcon(ui.imgIcon, ITEM_TILI);
    const ways = new Handler(null, () => ItemDefine.CG_ITEM_PATH(ITEM_WORLDMARKET));
    ui.item1.init(ways, null, `res/image/com/equipment/${ITEM_WORLDMARKET}.png`);
    this.map = GameMap.getInstance();
    this.map.on(Event.CHANGE, this, this.showTowns);
  }

  /**
   * `centre` may run before the map has loaded: `watch` then just keeps the point, and the map
   * opens on it once its tiles are laid. As `dispose` sets that point to zero, it has to be given
   * at each showing. The first `Event.CHANGE` after that brings the towns out.
   */
  override onShow(): void {
    this.map.setMapID(MAP);
    this.setData();
    this.whileShown(1000, this.onTimer);
    this.centre();
    this.updateWorldMarket();
    if (this.isOutdated) this.refresh();
  }

  /**
   * `dispose` leaves the towns on the map's content, so they are taken off by hand and their
   * effects ended. Without a parent they count as new for `showTowns` at the next showing.
   */
  override onHide(manualClose: boolean): void {
    this.expPanelIsOpen = !manualClose;
    this.map.dispose();
    for (const town of this.towns.values()) this.putAway(town);
  }

  private refresh(): void {
    this.isOutdated = false;
    this.request(() => Msg.CG_WORLDWAR_QUERY());
  }

  /**
   * `showTowns` passes over towns that are already out, so the loop after it gives those their new
   * state.
   */
  private setData(): void {
    const { info, ui } = this;
    this.showTowns();
    for (const data of WorldWarLogic.datas.values()) {
      const town = this.towns.get(data.id);
      if (town?.parent) town.updateData(data);
    }
    // The map may have been away since.
    const passed = Math.floor((Date.now() - this.toldAt) / 1000);
    // A buff told with 600 s left and shown 90 s later starts at 510. The copy keeps the told
    // value in `info`; writing it back would take the time off twice at the next call. A cell
    // without a buff is hidden.
    [ui.buff1, ui.buff2].forEach((cell, i) => {
      const buff = info.bufList[i];
      cell.visible = buff !== undefined;
      if (buff) cell.setData({ ...buff, leftTime: buff.leftTime - passed });
    });
    ui.txtLv.text = info.worldLv;
    this.showStamina();
    this.upDateRedPoint();
    this.onTimer();
  }

  private showStamina(): void {
    this.ui.txtIcon.text = `${this.info.cnt}/${this.info.cntMax}`;
  }

  /** Only those in view are there. */
  private showTowns(): void {
    // The margin of `TOWN` keeps a town whose middle is outside but whose picture reaches in. With
    // tiles of 360 px, three across and the first in column 4, the tiles span 1440 to 2520, so
    // towns between 1290 and 2670 are out.
    for (const data of WorldWarLogic.datas.values()) {
      const known = this.towns.get(data.id);
      const isNear = this.map.isNear(data.x, data.y, TOWN);
      if (isNear && !known?.parent) this.bringOut(known ?? this.makeTown(data), data);
      else if (!isNear && known?.parent) this.putAway(known);
    }
  }

  private makeTown(data: WorldWarBuildNet): WorldTown {
    const town = new WorldTown().place(data, this.onTown);
    this.towns.set(data.id, town);
    return town;
  }

  private bringOut(town: WorldTown, data: WorldWarBuildNet): void {
    this.map.content.addChild(town);
    town.updateData(data);
  }

  private putAway(town: WorldTown): void {
    town.endEffects();
    town.removeSelf();
  }

  /**
   * Only asks. The dialog opens with the answer in WorldWarLogic, which chooses it by the kind of
   * town.
   */
  private readonly onTown = (id: number): void => {
    MySoundManager.playOnClickSound();
    Msg.CG_WORLDWAR_BUILD_QUERY(id);
  };

  /** The first that can be taken. */
  private get target(): WorldWarBuildNet | undefined {
    // The data are sorted by id, so this is the open town with the lowest one.
    return [...WorldWarLogic.datas.values()].find(({ state }) => state === TownState.OPEN);
  }

  /** The tutorial points at it. */
  override bringIntoView(): void {
    // The map must move first: that may raise `Event.CHANGE` and so make the sprite that is looked
    // up next.
    const { target } = this;
    if (!target) return;
    this.map.watch(target.x, target.y);
    Object.assign(this.ui, { 0: this.towns.get(target.id)?.spBuild });
  }

  /**
   * After an interruption it goes to the town asked about last, otherwise to the first open one.
   * With neither, the map is left where it is.
   */
  private centre(): void {
    const last = WorldWarLogic.getBuildDataById(WorldWarLogic.buildData?.id ?? 0);
    const town = (this.expPanelIsOpen && last) || this.target;
    if (town) this.map.watch(town.x, town.y);
  }

  private onGo(): void {
    const town = WorldWarLogic.getBuildDataById(this.info.shuaguaiID);
    if (town) this.map.watch(town.x, town.y);
  }

  /** The second tap of two would be told that there is nothing left. */
  private claimAll(): void {
    askOnce('GC_WORLDWAR_BUILD_UPDATE', () => Msg.CG_WORLDWAR_BUILD_GET_QUICK(), DOUBLE_TAP);
  }

  private buyStamina(): void {
    MySoundManager.playOnClickSound();
    askOnce('GC_WORLDWAR_BUYCNT_QUERY', () => Msg.CG_WORLDWAR_BUYCNT_QUERY());
  }

  /**
   * Also called by `setData`, so the texts don't wait a second for the first tick. With full
   * stamina the clock is hidden and nothing is asked. Below that, each tick past the time asks the
   * server again until its answer moves `cntTime` on.
   */
  private onTimer(): void {
    const { ui, info } = this;
    const untilPoint = this.cntTime - Date.now();
    const untilEnd = this.leftTime - Date.now();
    const isTired = info.cnt < info.cntMax;
    ui.boxCntTime.visible = isTired;
    if (isTired && untilPoint > 0) ui.htmlRefresh.text = Utils.toClockHMS(Math.floor(untilPoint / 1000));
    else if (isTired) Msg.CG_WORLDWAR_REFRESH_CNT();
    ui.htmlTime.text =
      untilEnd > 0
        ? LangManager.getLang('剩余时间:') + Utils.toDateTwo(Math.floor(untilEnd / 1000))
        : LangManager.getLang('本周已结束');
    // An id of 0 means that there is no such place to go to.
    ui.boxGo.visible = info.shuaguaiID !== 0;
    ui.buff1.updateTime();
    ui.buff2.updateTime();
  }
}

PanelManager.register([PanelDefine.PANEL_ID_191], WorldWarPanel.instance, () => WorldWarPanel.instance.enter());

declare global {
  interface Features {
    WorldWarPanel: WorldWarPanel;
  }
}

// WorldWarLogic reaches the screen through this entry, as importing it would close a circle. Until
// this line has run the entry is empty, hence the `?.` there.
features.WorldWarPanel = WorldWarPanel.instance;

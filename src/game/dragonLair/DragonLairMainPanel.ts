/*
 * Runs the map screen: server messages leave their values in the panel's fields and in
 * `DragonLairData`, and the drawing methods read them from there. Handlers store first and draw
 * only while the panel is on the stage, since `onShow` draws from the stored values anyway.
 * Selecting a row in the district list rebuilds the sites on the map and places the player's
 * figure. A tick each second moves the clocks and picks up district lists that came late.
 * Districts are numbered from 1 but rows from 0, hence the many `+ 1` and `- 1`.
 */
import { CombatDefine, Global, HelpDefine, Hero, ItemDefine, LangManager, type Magic, RoleAttr, Utils } from '../../core';
import { Event, Handler, type Label, type Picture, pointer, type Sprite, stage, Tween, view } from '../../engine';
import { askOnce, type Handlers, type ItemData, type LongxueCityNet, type LongxueCityOnceNet, Msg } from '../../net';
import { CenterBroadcast, CommonBuyPanel, CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { DragonLairData } from './DragonLairData';
import { DragonLairInfoPanel } from './DragonLairInfoPanel';
import { DragonLairItem } from './DragonLairItem';
import { DragonLairListPanel } from './DragonLairListPanel';
import { DragonLairRankPanel } from './DragonLairRankPanel';
import { Dot } from './dots';
import { Tier } from './plan';

type Info = Parameters<Handlers['LongxueHandler']['GC_LONGXUE_INFO']>;
/**
 * One district: its sites by their id, each with those who sit there.
 */
type District = ReadonlyMap<number, LongxueCityNet>;

interface Row {
  txtName: Label;
  txtGuildNum: Label;
  boxGuild: Sprite;
  imgMe: Picture;
}

const SECOND = 1000;
const SLIDE = 200;
const GLINTS = 'kuangdao_tx';
const GREEN = '#5dee0f';
const WHITE = '#ededed';
/** The player is on his way there. */
const GOING = 2;
/** Distance from a town or mine to the player's figure before it. */
const BESIDE = { x: 120, y: 110 };
/** First position of the map: left, middle or right, depending on where the player is. */
const TOP = -132;
/**
 * Chosen by the x of the player's site on the map: below 464 the map stays at 0, from 464 to 756
 * it goes to -320, beyond that to -640. A site at x 500 thus appears at 180 on the screen.
 */
const MIDDLE = { from: 464, to: 756, x: -320 };
const RIGHT = -640;
/** From so many px on, the finger drags the map and taps nothing. */
const DRAG = 10;

/** The map of the lair: a district with its towns and mines, where the player is, and what his seat has gathered. */
export class DragonLairMainPanel extends Panel {
  static readonly instance = new DragonLairMainPanel();
  uiClass = view('dragonlair/DragonLairMainPanel');
  override res = ['dragonlair', 'familyFlag', 'billboard', 'res/image/com/config/dragonlair/DragonLairItem.json'];

  private canBuy = 0;
  /** When the next point of stamina comes, and when the season's results are due, in ms. */
  private tiliCD = 0;
  private actLeftTime = 0;
  /** Seconds of output that had been gathered at `curTime`. */
  private rewardTime = 0;
  /**
   * The client's clock when the last GC_LONGXUE_INFO came; `onTimer` counts on from here.
   */
  private curTime = 0;
  /**
   * Bits of the red dots, read with the masks in `Dot`.
   */
  private flag = 0;
  /**
   * Price of one purchase from the last offer, kept so that `buy` can check the total.
   */
  private price = 0;
  private rankList: readonly { name: string }[] = [];
  /**
   * The sites now on the map. The panel owns them: `addCity` adds, and `clearCities` disposes of
   * them.
   */
  private cityItems: DragonLairItem[] = [];
  private magic: Magic | null = null;
  /** While the map is pressed: where that began, and where the finger was last. */
  private drag: { startX: number; startY: number; x: number; y: number } | null = null;
  /** The server has told the districts anew, and they are not drawn yet. */
  private isStale = false;

  // What the server tells.

  GC_LONGXUE_ONCE(): void {
    // Nothing is read from this answer; it only lets the requested panel appear.
    this.showAnswer(() => {});
  }

  /** They may come after the map has opened, one after another: it draws them all at once. */
  GC_LONGXUE_CITY_LIST(): void {
    this.isStale = true;
  }

  GC_LONGXUE_INFO(...[index, id, , , , tiliCD, , rewardTime, actLeftTime, canBuy]: Info): void {
    const now = Date.now();
    DragonLairData.index = index;
    DragonLairData.id = id;
    // The server sends seconds that are left. They become moments on the client's clock, so that
    // the timer needs no counter of its own: 90 seconds are stored as now + 90000.
    this.tiliCD = now + tiliCD * SECOND;
    this.actLeftTime = now + actLeftTime * SECOND;
    this.rewardTime = rewardTime;
    this.curTime = now;
    this.canBuy = canBuy;
    if (!this.inStage()) return;
    this.setInfo();
    this.onTimer();
    this.setRole(id);
    this.ui.list.refresh();
  }

  /**
   * The rows are read afresh from `DragonLairData.indexCity`, not from the message. The sites on
   * the map are rebuilt only if the changed district is the one in view.
   */
  GC_LONGXUE_CITY_CHANGE(_maxIndex: number, index: number, _city: LongxueCityNet): void {
    if (!this.inStage()) return;
    const { list } = this.ui;
    list.array = [...DragonLairData.indexCity.values()];
    if (index === list.selectedIndex + 1) this.onDistrict(list.selectedIndex);
  }

  /** The server has led the player somewhere. */
  GC_LONGXUE_MOVE(_ts: number, _index1: number, id1: number, index2: number, id2: number): void {
    DragonLairData.id = id1;
    if (!this.inStage()) return;
    this.setRole(id2);
    Msg.CG_LONGXUE_MOVE(index2, id2, GOING);
    DragonLairListPanel.instance.show(index2, id2);
  }

  GC_LONGXUE_BUYCNT_QUERY(itemData: ItemData, price: number, curCnt: number, maxCnt: number): void {
    this.price = price;
    if (!this.inStage()) return;
    const left = maxCnt - curCnt;
    // This must come before the division below, which a price of 0 would spoil.
    if (left <= 0 || price <= 0) {
      CenterBroadcast.show(LangManager.getLang('今日购买次数已用完'));
      return;
    }
    const held = Hero.getAttr(RoleAttr.ZUANSHI);
    const dialog = CommonBuyPanel.instance;
    // The lower of what may still be bought and what the player can pay for. With 3 purchases
    // left, a price of 50 and 120 held, the dialog allows 2.
    dialog.setMaxCnt(Math.min(left, Math.floor(held / price)));
    const icon = `res/image/com/equipment/${ItemDefine.ITEM_ZUANSHI}.png`;
    dialog.show(itemData, icon, price, held, count => this.buy(count), 1, false, true, false);
  }

  GC_LONGXUE_SIMPLE_BOARD(list: readonly { name: string }[]): void {
    this.rankList = list;
    if (this.inStage()) this.setInfo();
  }

  GC_LONGXUE_DOT(flag: number): void {
    this.flag = flag;
    if (this.inStage()) this.setRed();
  }

  // The screen.

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    const askOffer = () => askOnce('GC_LONGXUE_BUYCNT_QUERY', () => Msg.CG_LONGXUE_BUYCNT_QUERY());
    // The answer named here is GC_LONGXUE_INFO, whose handler sets `rewardTime` and `curTime`
    // anew, so the gathered time starts again from the server's value.
    const collect = () => askOnce('GC_LONGXUE_INFO', () => Msg.CG_LONGXUE_GET_REWARD());
    ui.btnClose.on(Event.CLICK, this, this.leave);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_197));
    ui.btnAdd.on(Event.CLICK, this, askOffer);
    ui.btnGet.on(Event.CLICK, this, collect);
    ui.btnMsg.on(Event.CLICK, this, () =>
      askOnce('GC_LONGXUE_LOG', () => DragonLairInfoPanel.instance.request(() => Msg.CG_LONGXUE_LOG())),
    );
    ui.btnReward.on(Event.CLICK, this, () => DragonLairRankPanel.instance.open());
    ui.btnRank.on(Event.CLICK, this, () => DragonLairRankPanel.instance.open());
    ui.btnInfoShow.on(Event.CLICK, this, this.showInfo, [true]);
    ui.btnInfoHide.on(Event.CLICK, this, this.showInfo, [false]);
    ui.btnFormation.on(Event.CLICK, this, () => ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE62, ''));
    ui.bg.on(Event.MOUSE_DOWN, this, this.startDrag);
    ui.bg.on(Event.MOUSE_MOVE, this, this.moveDrag);
    ui.bg.on(Event.MOUSE_UP, this, this.endDrag);
    // A finger that leaves the map ends the drag too, as its release would not reach the map.
    ui.bg.on(Event.MOUSE_OUT, this, this.endDrag);
    Utils.setItemIcon(ui.imgIcon, ItemDefine.ITEM_LONGMAITILIICON);
    ui.list.renderHandler = new Handler(this, this.drawRow);
    ui.list.selectHandler = new Handler(this, this.onDistrict);
  }

  override onShow(): void {
    const { ui } = this;
    this.showPlace();
    this.whileShown(SECOND, this.onTimer);
    // The old effect is disposed of before the field takes the new one, otherwise nothing would
    // hold it any more.
    this.magic?.dispose();
    this.magic = Utils.playMagic(ui.boxGlints, 0, 0, GLINTS, undefined, true);
    // Called once by hand, so that the clocks are right from the start and do not wait for a tick.
    this.onTimer();
    this.showInfo(true);
    this.setInfo();
    this.setRed();
  }

  /**
   * Gives up what showing the panel has made. Ending the drag matters as well: a press left open
   * would go on moving the map at the next opening.
   */
  override onHide(): void {
    this.clearCities();
    this.magic?.dispose();
    this.magic = null;
    this.ui.role.body = '';
    this.drag = null;
  }

  override onResize(): void {
    super.onResize();
    // A move by nothing still applies the limits, which depend on the size of the stage. Before
    // the first opening there is no map to move.
    if (this.initFlag) this.moveMap(0, 0);
  }

  private leave(): void {
    this.close();
    Msg.CG_LONGXUE_LEAVE();
  }

  private buy(count: number): void {
    // Read again, because the amount may have changed while the dialog was open. At a price of 50,
    // a count of 3 needs 150 and is refused with 120 held.
    const held = Hero.getAttr(RoleAttr.ZUANSHI);
    if (count <= 0 || held <= 0 || count * this.price > held)
      CenterBroadcast.show(LangManager.getLangArg('{1}不足', [LangManager.getLang('元宝')]));
    else askOnce('GC_LONGXUE_BUYCNT', () => Msg.CG_LONGXUE_BUYCNT(count));
  }

  // Districts.

  /** Where the player is. */
  private showPlace(): void {
    // Cleared first, so that `onTimer` does not draw the same lists again at its next tick.
    this.isStale = false;
    this.toDistrict(DragonLairData.index);
    this.setCenterX();
  }

  /** Draws it also if it is the one in view. */
  private toDistrict(index: number): void {
    const { list } = this.ui;
    list.array = [...DragonLairData.indexCity.values()];
    // Going through -1 makes the next line a change even for the same row, so `onDistrict` runs
    // and redraws. It ignores the -1 itself.
    list.selectedIndex = -1;
    list.selectedIndex = index - 1;
    // A district of 0 gives row -1, meaning that none is selected, and the list then scrolls to
    // its start.
    list.scrollTo(Math.max(index - 1, 0));
  }

  private drawRow({ txtName, txtGuildNum, boxGuild, imgMe }: Row, index: number): void {
    const { list } = this.ui;
    const { unionUuid } = DragonLairData;
    const cities: District = list.array[index];
    // Everyone seated at any site of the district, in one list. A player without a guild counts no
    // fellows, which also hides `boxGuild`.
    const present = [...cities.values()].flatMap(({ uuidList }) => uuidList);
    const fellows = unionUuid ? present.filter(one => one.unionUuid === unionUuid).length : 0;
    txtName.text = LangManager.getLangArg('脉区-{1}', [index + 1]);
    txtName.color = index === list.selectedIndex ? GREEN : WHITE;
    imgMe.visible = index + 1 === DragonLairData.index;
    boxGuild.visible = fellows > 0;
    txtGuildNum.text = fellows;
  }

  private onDistrict(row: number): void {
    if (row < 0) return;
    this.setCityList(row + 1);
    // The figure comes after the sites and is shown only if this is the player's own district.
    this.setRole(DragonLairData.id);
  }

  private setCityList(index: number): void {
    const { TYPE4, TYPE5, baseListDatas } = DragonLairData;
    // Sorted by id, so the sites are added in a fixed order. That also settles which one ends up
    // in slot 0 of `ui`, since `addCity` overwrites it each time.
    const sites = [...baseListDatas.values()].sort((a, b) => a.id - b.id);
    const second = sites.find(({ type }) => type === TYPE4);
    this.clearCities();
    for (const site of sites) {
      // The best mine lies in the first district alone.
      const shown = site.type === TYPE5 && index > 1 ? second : site;
      if (shown) this.addCity(shown, index);
    }
  }

  private addCity(site: LongxueCityOnceNet, index: number): void {
    const item = DragonLairItem.getInstance();
    item.setData(site, index);
    item.x = site.x;
    item.y = site.y;
    // `bringIntoView` can find the site by this name.
    item.name = `longxue${site.id}`;
    item.on(Event.CLICK, this, this.onDetail, [site]);
    this.ui.boxCities.addChild(item);
    this.cityItems.push(item);
    // The tutorial points at a mine with a free seat.
    const taken = DragonLairData.indexCity.get(index)?.get(site.id)?.uuidList.length ?? 0;
    if (site.type > Tier.TOWN && taken < site.maxCnt) Object.assign(this.ui, { 0: item });
  }

  /**
   * Disposes of the items and empties the list together, so that `bringIntoView` cannot accept an
   * item that is gone.
   */
  private clearCities(): void {
    for (const item of this.cityItems) item.dispose();
    this.cityItems = [];
  }

  private onDetail({ id }: LongxueCityOnceNet): void {
    // A tap on the site where the player already is only opens its list. Any other site sends a
    // move first, and if it lies in another district, that district becomes the current one
    // without waiting for an answer.
    const index = this.ui.list.selectedIndex + 1;
    if (index !== DragonLairData.index || id !== DragonLairData.id) {
      if (index !== DragonLairData.index) {
        DragonLairData.index = index;
        this.toDistrict(index);
      }
      Msg.CG_LONGXUE_MOVE(index, id, GOING);
    }
    DragonLairListPanel.instance.show(index, id);
  }

  private setRole(id: number): void {
    const { list, role, roleBox } = this.ui;
    const site = DragonLairData.baseListDatas.get(id);
    const isHere = site !== undefined && list.selectedIndex + 1 === DragonLairData.index;
    // An empty body hides the figure, and its box then keeps its old position. When shown for a
    // site at (300, 200), the box goes to (420, 310).
    role.body = isHere ? Hero.roleBase.body : '';
    if (!isHere) return;
    roleBox.x = site.x + BESIDE.x;
    roleBox.y = site.y + BESIDE.y;
  }

  // The map under the finger.

  private setCenterX(): void {
    // An unknown site counts as x 0, which shows the left end of the map.
    const x = DragonLairData.baseListDatas.get(DragonLairData.id)?.x ?? 0;
    this.ui.bg.x = x < MIDDLE.from ? 0 : x <= MIDDLE.to ? MIDDLE.x : RIGHT;
    this.ui.bg.y = TOP;
    this.moveMap(0, 0);
  }

  /** A mine may lie anywhere on the map. */
  override bringIntoView(control: string | number): void {
    const mine = this.ui.find(String(control)) ?? (this.ui as { 0?: Sprite })[0];
    // Slot 0 may still hold an item of a district drawn earlier, because `clearCities` leaves it
    // there. Only an item now on the map is accepted.
    if (!mine || !this.cityItems.includes(mine as DragonLairItem)) return;
    const { x, y } = this.ui.bg;
    // `moveMap` takes a distance, so the present position is subtracted. With half the stage at
    // 360, the map at -320 and the mine at 500, the distance is 180; the map lands at -140 and the
    // mine at 360, in the middle.
    this.moveMap(Global.STAGE_WIGTH / 2 - x - mine.x, Global.SIGHT_HEIGHT / 2 - y - mine.y);
  }

  private startDrag(): void {
    const { pointerX: x, pointerY: y } = stage;
    this.drag = { startX: x, startY: y, x, y };
  }

  private moveDrag(): void {
    const { drag } = this;
    if (!drag) return;
    const { pointerX: x, pointerY: y } = stage;
    // Moves by the step since the last event, so `drag.x` and `drag.y` must be updated after it.
    // The start is left alone for the test below.
    this.moveMap(x - drag.x, y - drag.y);
    drag.x = x;
    drag.y = y;
    // Measured from where the press began, not from the last step. A finger that is 6 px across
    // and 8 px down is exactly 10 away and still taps; one px more calls the click off.
    if (Math.hypot(x - drag.startX, y - drag.startY) > DRAG) pointer.callOffClick();
  }

  private endDrag(): void {
    this.drag = null;
  }

  private moveMap(x: number, y: number): void {
    const { bg } = this.ui;
    // Keeps the map's edges outside the stage. For a stage of 720 and a picture of 1360 the range
    // is -640 to 0, so a step of -100 from -600 stops at -640. A picture smaller than the stage
    // would stay at 0.
    bg.x = Math.min(Math.max(bg.x + x, Global.STAGE_WIGTH - bg.width), 0);
    bg.y = Math.min(Math.max(bg.y + y, Global.SIGHT_HEIGHT - bg.height), 0);
  }

  // What stands around the map.

  private onTimer(): void {
    // Besides new lists, this covers the time when no row is selected yet: each tick tries again
    // until there is a district to select. It also centres the map on the player's site.
    if (this.isStale || this.ui.list.selectedIndex < 0) this.showPlace();
    this.showPhase();
    const { ui } = this;
    const now = Date.now();
    ui.boxCntTime.visible = this.tiliCD > now;
    ui.htmlRefresh.text = LangManager.getLangArg('恢复次数:{1}', [Utils.toClockHMS(secondsTo(this.tiliCD))]);
    const most = DragonLairData.rewardMaxTime;
    // Without a seat nothing is added, but what the server still holds for the player can be fetched.
    const gathered = this.rewardTime + (DragonLairData.hasSeat ? Math.floor((now - this.curTime) / SECOND) : 0);
    const isFull = gathered >= most;
    ui.boxGetReward.visible = gathered > 0 && DragonLairData.isRunning;
    ui.txtGetTime.text = Utils.toClockHMS(Math.min(gathered, most));
    ui.imgFull.visible = isFull;
    // The dot shows from half the limit until just before it is full, when `imgFull` takes over.
    // With a limit of 7200 that is from 3600 to 7199.
    ui.redGet.visible = !isFull && gathered >= most / 2;
  }

  private showPhase(): void {
    const { htmlTime, boxTime } = this.ui;
    const { isRunning, leftTime } = DragonLairData;
    // Both are moments in ms: the end of the running season, or else the time when the results are
    // due. Once that has passed, the box is hidden.
    const end = isRunning ? leftTime : this.actLeftTime;
    boxTime.visible = end > Date.now();
    htmlTime.text = LangManager.getLangArg(isRunning ? '剩余时间:{1}' : '结算时间:{1}', [Utils.toDateTwo(secondsTo(end))]);
  }

  private setInfo(): void {
    const { ui } = this;
    const { tiliCnt, tiliCntMax } = DragonLairData;
    // It can still be tapped: the server then says why nothing is sold.
    ui.imgAdd.gray = this.canBuy === 0;
    ui.txtIcon.text = `${tiliCnt}/${tiliCntMax}`;
    // Places for which the server sent nobody are emptied, so no old name stays behind.
    [ui.txtRank1, ui.txtRank2, ui.txtRank3].forEach((label, i) => {
      label.text = this.rankList[i]?.name ?? '';
    });
  }

  private setRed(): void {
    // `Dot.BOTH` lights this dot and the one below; the other two bits light one each.
    this.ui.redReward.visible = (this.flag & (Dot.REWARD | Dot.BOTH)) !== 0;
    this.ui.redInfo.visible = (this.flag & (Dot.NEWS | Dot.BOTH)) !== 0;
  }

  private showInfo(isShown: boolean): void {
    const { bgInfo1, bgInfo2, btnInfoHide, btnInfoShow } = this.ui;
    const slide = (panel: Sprite, done: Handler | null = null) =>
      Tween.to(panel, { x: isShown ? 0 : -panel.width }, SLIDE, null, done, 0, true);
    slide(bgInfo1);
    slide(
      bgInfo2,
      new Handler(this, () => {
        // The buttons change places only when the slide is over. One handler is enough, since both
        // plates take the same time.
        btnInfoHide.visible = isShown;
        btnInfoShow.visible = !isShown;
      }),
    );
  }
}

/**
 * Whole seconds until a moment, rounded down and never below 0: 2500 ms ahead gives 2. As a
 * constant below the class it does not exist yet while `instance` is being made, so no constructor
 * or field may call it.
 */
const secondsTo = (moment: number) => Math.max(Math.floor((moment - Date.now()) / SECOND), 0);

// Opening by this id first asks the server; GC_LONGXUE_ONCE is the answer that brings up the
// panel.
PanelManager.register([PanelDefine.PANEL_ID_5010], DragonLairMainPanel.instance, () =>
  askOnce('GC_LONGXUE_ONCE', () => DragonLairMainPanel.instance.request(() => Msg.CG_JUMP_ICON(PanelDefine.PANEL_ID_5010))),
);

/*
 * Shows the river one lane at a time, with the player's counts, red dots and the buttons to the
 * other shipping panels. The server's answers fill ShipData and the counts; the panel then draws
 * the chosen lane from ShipData into pooled ShipItems. A new list only sets isStale, and the
 * drawing waits for the counts or for the next tick. The tick also removes ships that have
 * arrived, and a slower timer asks the server for everything again.
 */
import { CombatDefine, HelpDefine, LangManager, type Magic, Utils } from '../../../core';
import { Event, Handler, Point, pointer, type RichText, type Sprite, stage, view } from '../../../engine';
import { askOnce, type CaoyunShipNet, DOUBLE_TAP, hear, Msg } from '../../../net';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { ZZTeamShapePanel } from '../../lineup/ZZTeamShapePanel';
import { reach } from '../../openScreen';
import { CAOYUN_SHOP } from '../../shop/shopTypes';
import { ShipAltarPanel } from '../altar/ShipAltarPanel';
import { ShipRankRewardPanel } from '../ranks/ShipRankRewardPanel';
import { type Ship, ShipData } from '../ShipData';
import { ShipLogPanel } from '../ShipLogPanel';
import { ShipPlayerListPanel } from '../ShipPlayerListPanel';
import { ShipTeQuanPanel } from '../ShipTeQuanPanel';
import { Status } from '../Status';
import { TransportListPanel } from '../TransportListPanel';
import { LANE } from './lanes';
import { ShipItem } from './ShipItem';

const SECOND = 1000;
/** How often the ships are asked for again, in ms. */
const TIDE = 60 * SECOND;
const WATER = '2006';
/**
 * LOG and WRECKS are single bits of dotList, so a value of 6 sets both dots.
 */
const LOG = 2;
const WRECKS = 4;
const CHOSEN = '#6adbe8';
const OTHERS = '#d3cc9c';
const NONE_LEFT = '#da6054';
const SOME_LEFT = '#bcea56';
/** A press that moves further than this drags the river, and is no tap. */
const DRAG = 10;

/** The river, with the ships of one of its lanes. */
export class ShipPanel extends Panel {
  static readonly instance = new ShipPanel();
  uiClass = view('ship/ShipPanel');
  override res = ['ship', 'res/image/com/config/ship/ShipItem.json'];

  /** The lane that is shown. */
  curInd = 1;
  /**
   * Sorted by quality, the lowest first, and in the same order as the children of boxShips.
   * Whoever adds an item must keep the two in step.
   */
  shipList: ShipItem[] = [];
  yunshuCnt = 0;
  yunshuMax = 0;
  lanjieCnt = 0;
  lanjieMax = 0;
  beiLanjieCnt = 0;
  dotList = 0;
  magicWater1: Magic | null = null;

  /** The server has told the ships anew, and they are not drawn yet. */
  private isStale = false;
  /** The open screen has asked how things stand. */
  private isAsking = false;
  private pressed = new Point();
  private last = new Point();

  /** It opens with the answer. */
  show(): void {
    this.request(() => Msg.CG_CAOYUN_QUERY());
  }

  // What the server tells.

  GC_CAOYUN_INFO(
    yunshuCnt: number,
    yunshuMax: number,
    lanjieCnt: number,
    lanjieMax: number,
    beiLanjieCnt: number,
    dotList: number,
  ): void {
    this.yunshuCnt = yunshuCnt;
    this.yunshuMax = yunshuMax;
    this.lanjieCnt = lanjieCnt;
    this.lanjieMax = lanjieMax;
    this.beiLanjieCnt = beiLanjieCnt;
    this.dotList = dotList;
    this.isAsking = false;
    // Lanes are redrawn only if a new list has come as well; otherwise the counts are enough.
    this.showAnswer(() => (this.isStale ? this.showLanes() : this.setInfo()));
  }

  /**
   * The number of lanes and the counts are written again; ships that were left out for want of
   * their kind stay out until the next drawing of the lane.
   */
  GC_CAOYUN_SHIP_CONF(): void {
    if (this.inStage()) this.setInfo();
  }

  GC_CAOYUN_LIST(): void {
    this.isStale = true;
  }

  /**
   * The ship must be in ShipData by now, since it is looked up there by its number.
   */
  GC_CAOYUN_ADD_SHIP(ind: number, data: CaoyunShipNet, yunshuCnt: number): void {
    if (!this.inStage()) return;
    this.yunshuCnt = yunshuCnt;
    this.drawLanes();
    this.setInfo();
    // Another lane is chosen through the list, whose handler draws all its ships, the new one
    // included. On the lane already shown only the new ship is added.
    if (ind !== this.curInd) this.ui.listLane.selectedIndex = ind - 1;
    else this.launch(ShipData.shipsOn(ind).find(({ id }) => id === data.id)!);
  }

  GC_CAOYUN_DALAO(id: readonly number[]): void {
    if (!this.inStage()) return;
    for (const each of id) {
      const item = this.shipList.find(({ data }) => data?.id === each);
      // Handing an item its own data draws it again with the status it has now.
      if (item) item.setData(item.data!);
    }
    // No red dot without a wreck, whether or not the server says so.
    const ships = [...ShipData.data.values()].flat();
    // Looks at the ships of all lanes, not just the one shown. Clearing the bit turns 6 into 2 and
    // leaves the dot of the log alone.
    if (!ships.some(({ status }) => status === Status.WRECK)) this.dotList &= ~WRECKS;
    this.updateRed();
  }

  // The screen.

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.listLane.renderHandler = new Handler(this, this.drawLane);
    // The list counts from 0, lanes from 1.
    ui.listLane.selectHandler = new Handler(this, (index: number) => this.setShipList(index + 1));
    ui.boxRiver.on(Event.MOUSE_DOWN, this, this.startDrag);
    // Each key is the name of a button in the view, and the loop below binds its act to the click.
    const acts = {
      btnYunshu: () =>
        askOnce('GC_CAOYUN_YUNSHU_QUERY', () => TransportListPanel.instance.request(() => Msg.CG_CAOYUN_YUNSHU_QUERY())),
      btnTeam: () => ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE55, ''),
      btnLanjie: () =>
        askOnce('GC_CAOYUN_LANJIE_QUERY', () => ShipPlayerListPanel.instance.request(() => Msg.CG_CAOYUN_LANJIE_QUERY())),
      // The river is told that the log has been read, and may be closed by then.
      btnLog: () => askOnce('GC_CAOYUN_LOG', () => ShipLogPanel.instance.request(() => this.request(() => Msg.CG_CAOYUN_LOG()))),
      btnSalvage: () => askOnce('GC_CAOYUN_DALAO', () => Msg.CG_CAOYUN_DALAO(0), DOUBLE_TAP),
      btnAltar: () => ShipAltarPanel.instance.open(),
      btnRank: () => ShipRankRewardPanel.instance.open(),
      btnHelp: () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_190),
      btnTequan: () => askOnce('GC_CAOYUN_TEQUAN', () => ShipTeQuanPanel.instance.request(() => Msg.CG_CAOYUN_TEQUAN())),
      btnShop: () => reach(features.ExchangeShopPanel, shop => shop.show(CAOYUN_SHOP)),
    };
    for (const [name, act] of Object.entries(acts)) ui[name as keyof typeof acts].on(Event.CLICK, this, act);
  }

  override onShow(): void {
    // Moves by nothing, but brings the river back within its edges for the present size of the
    // screen.
    this.move(0, 0);
    this.showLanes();
    this.whileShown(SECOND, this.tick);
    this.whileShown(TIDE, this.ask);
    // Ends any water still playing, so that showing the panel twice never leaves two effects.
    this.magicWater1?.dispose();
    this.magicWater1 = Utils.playMagic(this.ui.boxWater, 0, 0, WATER, undefined, true);
    // After a battle it comes back without having been asked for.
    if (this.isRestore) this.ask();
  }

  /**
   * Listeners on the stage and pooled ships outlive the screen unless they are let go here.
   */
  override onHide(): void {
    this.endDrag();
    this.clearShips();
    this.magicWater1?.dispose();
    this.magicWater1 = null;
  }

  /** The log calls it as well. */
  updateRed(): void {
    if (!this.inStage()) return;
    const { ui, dotList } = this;
    ui.redYunshu.visible = this.yunshuCnt > 0;
    ui.redLog.visible = (dotList & LOG) > 0 && ShipLogPanel.instance.isRed;
    ui.redSalvage.visible = (dotList & WRECKS) > 0;
  }

  /** Asks anew while it is shown. */
  ask(): void {
    if (!this.inStage()) return;
    // Holds back the tick from drawing a list whose lanes are still coming in. GC_CAOYUN_INFO
    // lifts it.
    this.isAsking = true;
    this.request(() => Msg.CG_CAOYUN_QUERY());
  }

  private setInfo(): void {
    const { ui } = this;
    const lanes = ShipData.data.size;
    const write = (label: typeof ui.txtYunshu, left: number, most: number) => {
      label.text = `${left}/${most}`;
      label.color = left === 0 ? NONE_LEFT : SOME_LEFT;
    };
    write(ui.txtYunshu, this.yunshuCnt, this.yunshuMax);
    write(ui.txtLanjie, this.lanjieCnt, this.lanjieMax);
    ui.txtBeiLanjie.text = this.beiLanjieCnt;
    // The box grows by 28 for each lane: three lanes make 125 + 84 = 209.
    ui.boxInfo.height = ui.imgInfo.height = 125 + 28 * lanes;
    ui.listLane.height = LANE * lanes;
    this.updateRed();
  }

  // Lanes.

  private showLanes(): void {
    this.isStale = false;
    ShipData.sail();
    // The chosen lane may be gone from the new list; the first one is shown then.
    if (!ShipData.data.has(this.curInd)) this.curInd = 1;
    this.drawLanes();
    const { listLane } = this.ui;
    // Choosing the index that is already chosen would not call the handler, so the ships are drawn
    // directly.
    if (listLane.selectedIndex === this.curInd - 1) this.setShipList(this.curInd);
    else listLane.selectedIndex = this.curInd - 1;
  }

  private drawLanes(): void {
    this.ui.listLane.array = Array.from({ length: ShipData.data.size }, (_, i) => i + 1);
  }

  private drawLane({ txtLane }: Sprite & { txtLane: RichText }, index: number): void {
    const lane = index + 1;
    const words = LangManager.getLangArg('河道{1}: {2}/{3}舰', [lane, ShipData.shipsOn(lane).length, ShipData.shipMax]);
    txtLane.innerHTML = Utils.font(words, lane === this.curInd ? CHOSEN : OTHERS, 20);
  }

  /**
   * Draws a lane from nothing. The old items go back to the pool first, and launch takes them out
   * again for the new ships.
   */
  private setShipList(ind: number): void {
    this.curInd = ind;
    this.clearShips();
    // Where two lie in one place the better one is in front.
    const ships = [...ShipData.shipsOn(ind)].sort((a, b) => a.quality - b.quality);
    for (const ship of ships) this.launch(ship);
    this.setInfo();
  }

  private clearShips(): void {
    for (const item of this.shipList) item.dispose();
    this.shipList = [];
  }

  private launch(ship: Ship): void {
    const item = ShipItem.getInstance();
    item.setData(ship);
    // Without a known sailing time the ship can't be placed, so its item goes straight back to the
    // pool.
    if (!item.sail()) {
      item.dispose();
      return;
    }
    // Goes in before the first better ship and behind its equals: quality 4 among 2, 4 and 5 gets
    // index 2. With none better it goes to the end, in front of all.
    const above = this.shipList.findIndex(({ data }) => data!.quality > ship.quality);
    const index = above < 0 ? this.shipList.length : above;
    this.shipList.splice(index, 0, item);
    this.ui.boxShips.addChildAt(item, index);
  }

  private tick(): void {
    // The ships have been told after the counts, or without them. While an answer is coming in, lanes may still be missing.
    if (this.isStale && !this.isAsking) {
      this.showLanes();
      return;
    }
    // Arrived ships are matched by identity, so the items must hold the very objects of ShipData.
    const arrived = ShipData.sail();
    if (arrived.length === 0) return;
    for (const item of this.shipList) if (arrived.includes(item.data!)) item.dispose();
    // The items just disposed of are the ones with null data.
    this.shipList = this.shipList.filter(({ data }) => data !== null);
    this.ui.listLane.refresh();
  }

  // The finger.

  private startDrag(): void {
    // Ends a drag whose release was never noticed, before the listeners are added again.
    this.endDrag();
    this.pressed = new Point(stage.pointerX, stage.pointerY);
    this.last = this.pressed;
    stage.on(Event.MOUSE_MOVE, this, this.drag);
    stage.on(Event.MOUSE_UP, this, this.endDrag);
    stage.on(Event.MOUSE_OUT, this, this.endDrag);
  }

  private drag(): void {
    const { pointerX: x, pointerY: y } = stage;
    // Moves by the step since the last event, not by the whole way from the press.
    this.move(x - this.last.x, y - this.last.y);
    this.last = new Point(x, y);
    // Measured from where the press began, so many small steps add up. A move of 6 and 8 is
    // exactly 10 and still a tap.
    if (Math.hypot(x - this.pressed.x, y - this.pressed.y) > DRAG) pointer.callOffClick();
  }

  /** Moves the river, up to its edges. */
  private move(x: number, y: number): void {
    const { boxRiver, width, height } = this.ui;
    // On a screen 600 wide, a river of 1500 can lie between -900 and 0, so no gap opens at either
    // side.
    boxRiver.x = Math.max(Math.min(boxRiver.x + x, 0), width - boxRiver.width);
    boxRiver.y = Math.max(Math.min(boxRiver.y + y, 0), height - boxRiver.height);
  }

  private endDrag(): void {
    stage.off(Event.MOUSE_MOVE, this, this.drag);
    stage.off(Event.MOUSE_UP, this, this.endDrag);
    stage.off(Event.MOUSE_OUT, this, this.endDrag);
  }
}

// The player may have bought the card for shipping, which allows him more.
hear('GC_LIFE_QUERY', () => ShipPanel.instance.ask());

// Lets PanelManager open the river by its panel number, as the test does.
PanelManager.register([PanelDefine.PANEL_ID_515], ShipPanel.instance);

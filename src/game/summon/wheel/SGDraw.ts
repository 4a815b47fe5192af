/*
 * Runs the prize wheel of an event page, from the request for a draw to the panel of prizes. A
 * query answer fills the page, a press on a draw button sends a request, and the answer starts the
 * spin; its end or a skip leads to `land` and, a moment later, to `showPrizes`. `isLocked` holds
 * off presses for a short time, `xuyuan` covers the whole draw, and `result` is null between
 * request and answer. `showPrizes` has to come last, as it frees the page for the next draw.
 */
import { features, Global, HelpDefine, LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { type AbsDrawTreasure, type ItemData, Msg } from '../../../net';
import { BagData, CenterBroadcast, CommonHelpPanel, countdown, GridType, PanelDefine, RewardPanel } from '../../../ui';
import { EventPage, enterPage } from '../../events/EventPage';
import { prepareReveal, RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import { showLines } from './lines';
import { Wheel } from './Wheel';
import { XuyuanGetRecordDialog } from './XuyuanGetRecordDialog';

type DrawRecord = Readonly<{ record: string }>;

const SECOND = 1000;
const LOCK = 2000;
const LANDING = 500;

/** The wheel of an event. */
export class SGDraw extends EventPage {
  static readonly instance = new SGDraw();
  static readonly TYPE_ONE = 1;
  static readonly TYPE_TEN = 10;
  uiClass = view('yuying/shengong/draw/SGDraw');

  private records: readonly DrawRecord[] = [];
  private rewardList: readonly AbsDrawTreasure[] = [];
  /** That the event's data are there. */
  private hasData = false;
  /**
   * A point in time in ms, not a duration: 90 seconds left become Global.now + 90000.
   */
  private leftTime = 0;
  private item: ItemData | null = null;

  private wheel!: Wheel;
  /** A draw has just been asked for. */
  private isLocked = false;
  /** From a draw that can be paid to its end. */
  private xuyuan = false;
  /** What this draw has brought; nothing before the answer. */
  private result: { rewards: readonly ItemData[]; won: readonly number[] } | null = null;
  private costCnt = 0;

  override onInit(): void {
    prepareReveal();
  }

  override onFirst(): void {
    const { ui } = this;
    const corners = [
      [28, 220],
      [86, 88],
      [224, 26],
      [361, 88],
      [421, 220],
      [361, 364],
      [224, 421],
      [86, 364],
    ] as const;
    // They are those of a wheel of 536.
    const places = corners.map(([x, y]) => [x + 62, y + 62] as const);
    // `start` turns the frame, which moves on by 45 degrees a place: index 0 gets -90, index 2
    // gets 0, the top corner at [224, 26].
    this.wheel = new Wheel(ui, { places, start: -90, idle: 10 * SECOND, type: GridType.ITEM1, scale: 0.8 });
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_88));
    ui.btnInfo.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_89));
    ui.btnPreview.on(Event.CLICK, this, () => Msg.CG_ABS_ACT_DRAWTREASURE_PREVIEW(this.actID));
    ui.btnRecord.on(Event.CLICK, this, () => XuyuanGetRecordDialog.instance.show(-1, this.records));
    ui.btnOne.on(Event.CLICK, this, this.onXuyuan, [SGDraw.TYPE_ONE]);
    ui.btnTen.on(Event.CLICK, this, this.onXuyuan, [SGDraw.TYPE_TEN]);
    ui.boxSkip.on(Event.CLICK, this, this.skip);
  }

  override onShow(): void {
    this.ui.boxSkip.visible = this.ui.boxFrame.visible = false;
    this.isLocked = this.xuyuan = false;
    // An answer may arrive before the page is shown and is then used at once; hiding drops the
    // flag, so the next opening asks again.
    if (this.hasData) this.update();
    else Msg.CG_ABS_ACT_DETAIL_QUERY(this.actID);
    this.wheel.idle();
  }

  override onHide(): void {
    this.hasData = false;
    // Ends a pending `showPrizes` too, which would otherwise open its panel after the page has
    // gone.
    timer.clearAll(this);
    this.wheel.stop();
    this.wheel.clear();
  }

  GC_ABS_ACT_DRAWTREASURE_QUERY(
    leftTime: number,
    itemDraw: ItemData,
    list: readonly AbsDrawTreasure[],
    myRecord: readonly DrawRecord[],
  ): void {
    this.hasData = true;
    this.item = itemDraw;
    this.rewardList = list;
    this.records = myRecord;
    this.leftTime = Global.now + leftTime * SECOND;
    if (this.inStage()) this.update();
  }

  GC_ABS_ACT_DRAWTREASURE_DRAW(rewards: readonly ItemData[], won: readonly number[]): void {
    this.result = { rewards, won };
    this.updateCnt();
    if (!this.inStage()) return;
    // Set again, as the request leaves both false when the bag seemed to hold too little, and yet
    // an answer has come.
    this.xuyuan = this.ui.boxSkip.visible = true;
    this.wheel.spin(this.target, () => this.land());
  }

  GC_ABS_ACT_SHENGONG_REWARD_PREVIEW(rewards: readonly ItemData[]): void {
    if (this.inStage()) RewardPanel.instance.show(rewards);
  }

  override showHeld(): void {
    this.updateCnt();
  }

  updateCnt(): void {
    if (this.inStage() && this.item) this.ui.moneyOwned.updateMoney(BagData.getCountByID(this.item.id));
  }

  override getRun(): boolean {
    if (!this.inStage() || !this.ui.boxSkip.visible) return false;
    this.skip();
    return true;
  }

  onXuyuan(cnt: number): void {
    if (!this.item) return;
    if (this.isLocked) {
      CenterBroadcast.show(LangManager.getLang('请稍后,正在抽奖中...'));
      return;
    }
    this.isLocked = true;
    timer.once(LOCK, this, this.unlock);
    RewardSuccessPanel.instance.close();
    if (this.xuyuan) return;
    this.costCnt = cnt;
    this.result = null;
    // With 7 held and 10 asked this is false: no skip cover appears, but the request still goes
    // out and the server has the say.
    this.xuyuan = BagData.getCountByID(this.item.id) >= cnt;
    this.ui.boxSkip.visible = this.xuyuan;
    Msg.CG_ABS_ACT_DRAWTREASURE_DRAW(this.actID, cnt);
  }

  private unlock(): void {
    this.isLocked = false;
  }

  private update(): void {
    const { ui, item } = this;
    countdown(ui.txtTime, this.leftTime);
    this.drawSlots();
    // Not before the pointer has stopped: they tell what is won.
    if (!this.xuyuan) this.showRecords();
    const icon = `res/image/com/equipment/${item!.icon}.png`;
    for (const [bar, count] of [
      [ui.moneyOwned, 0],
      [ui.moneyOne, SGDraw.TYPE_ONE],
      [ui.moneyTen, SGDraw.TYPE_TEN],
    ] as const) {
      bar.init(null, null, icon);
      bar.setBgWidth(128);
      bar.updateMoney(count);
    }
    // Replaces the 0 that the loop has put into `moneyOwned`.
    this.updateCnt();
  }

  private drawSlots(): void {
    this.wheel.show(this.rewardList.map(({ item }) => item));
  }

  private showRecords(): void {
    const texts = this.records.map(({ record }) => Utils.replaceColor(record));
    showLines(this.ui.panelRecords, texts);
  }

  private get target(): number {
    // Ten draws end at the last id won. When no listed prize has it, the first id serves as a
    // place counted from 1: 3 gives index 2, and an empty `won` gives 0.
    const { won } = this.result!;
    const index = this.rewardList.findIndex(({ id }) => id === won.at(-1));
    return index < 0 ? Math.abs((won[0] ?? 1) - 1) : index;
  }

  /** Before the answer there is nothing to skip to; but it may never come, and then the page is free again. */
  private skip(): void {
    if (this.isLocked) return;
    this.ui.boxSkip.visible = false;
    // Without an answer this turns false, so that a later press can ask again; with one it stays
    // true until `showPrizes`.
    this.xuyuan = this.result !== null;
    if (!this.result) return;
    // Clears the tween first, or its end would call `land` a second time.
    this.wheel.stop();
    this.land();
  }

  private land(): void {
    this.isLocked = false;
    this.ui.boxSkip.visible = false;
    this.wheel.mark(this.target);
    this.drawSlots();
    this.showRecords();
    // `xuyuan` is still true during this pause, so a press cannot start a draw that would wipe
    // `result` before it is shown.
    timer.once(LANDING, this, this.showPrizes);
  }

  private showPrizes(): void {
    this.wheel.idle();
    this.xuyuan = false;
    RewardSuccessPanel.instance.show(PanelDefine.PANEL_ID_205, this.result!.rewards, this.item!.icon, this.costCnt, '');
  }
}

declare global {
  interface Features {
    SGDraw: SGDraw;
  }
}

features.SGDraw = SGDraw.instance;
const page = SGDraw.instance;
enterPage(page, [PanelDefine.PANEL_ID_205], {
  GC_ABS_ACT_DRAWTREASURE_QUERY: ({ leftTime, itemDraw, list, myRecord }) =>
    page.GC_ABS_ACT_DRAWTREASURE_QUERY(leftTime, itemDraw, list, myRecord),
  // `list` carries the prizes to show, `getList` the ids that `target` looks up in `rewardList`.
  GC_ABS_ACT_DRAWTREASURE_DRAW: ({ list, getList }) => page.GC_ABS_ACT_DRAWTREASURE_DRAW(list, getList),
  GC_ABS_ACT_SHENGONG_REWARD_PREVIEW: ({ itemReward }) => page.GC_ABS_ACT_SHENGONG_REWARD_PREVIEW(itemReward),
});

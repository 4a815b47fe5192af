/*
 * Exchanges a piece of gear for the same piece of another class. The page holds two choices, the
 * piece and the class, which the dialogs report through events. As soon as both are known it asks
 * for the price; the answer shows the new piece and its cost, and that visible piece is what
 * allows the exchange. A new choice hides the old offer first, and a finished exchange empties
 * both sides.
 */
import { features, GameEvent, GameEventManager, HelpDefine, ItemDefine, LangManager, MySoundManager, Utils } from '../../../core';
import { Event, Tween, view } from '../../../engine';
import { askOnce, type ItemData, Msg } from '../../../net';
import { BagData, CenterBroadcast, CommonHelpPanel, countdown, type DataEquip, GridType, PanelDefine } from '../../../ui';
import { prepareReveal, RewardSuccessPanel } from '../../summon/reveal/RewardSuccessPanel';
import { EventPage, enterPage } from '../EventPage';
import { toFair } from '../homes';
import { LongYuChooseJob, LongYuSelectPanel } from './dialogs';

const { ITEM_TREASYRE_POINTS } = ItemDefine;
const { PANEL_ID_116 } = PanelDefine;
const SECOND = 1000;

/** Gear that suits one class is exchanged for the same piece made for another. */
export class LongYuExchange extends EventPage {
  static readonly instance = new LongYuExchange();
  uiClass = view('dragonTreasure/LongYuExchange');

  /** What the player has put in, and the class that he wants; 0 for none. */
  private selectData: DataEquip | null = null;
  private job = 0;

  override onInit(): void {
    prepareReveal();
  }

  override onFirst(): void {
    const { ui } = this;
    for (const cell of [ui.gridItem1, ui.gridItem2]) cell.setType(GridType.ITEM2);
    ui.gridBox1.on(Event.CLICK, this, this.choosePiece);
    ui.gridBox2.on(Event.CLICK, this, this.chooseJob);
    ui.btnChange.on(Event.CLICK, this, this.onChange);
    ui.btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_52));
    // Both texts say the same; one colours a part with a span, which is why innerHTML is set.
    ui.txtDesc.innerHTML = LangManager.getLang(
      Utils.isDLMT()
        ? "职业装备，可在此消耗<span color='#de764d'>元宝兑换成</span>其他职业的同部件装备"
        : '职业装备，可在此消耗元宝兑换成其他职业的同部件装备',
    );
    Utils.setItemIcon(ui.imgPoints, ITEM_TREASYRE_POINTS);
    // The dialogs do not know this page: one event brings the piece or null, the other the class.
    GameEventManager.on(GameEvent.LONGYU_SELECT_ITEM, this, this.updateExchangeItem1);
    GameEventManager.on(GameEvent.LONGYU_CHOOSE_JOB, this, this.updateExchangeItem2);
  }

  /**
   * Each visit starts empty, so a piece chosen earlier, which may have left the bag since, is not
   * offered again. The time left is in seconds and the countdown wants a moment in milliseconds:
   * 60 left means now plus 60000.
   */
  override onShow(): void {
    const { ui } = this;
    this.empty();
    this.updateNum();
    countdown(ui.txtTime, Date.now() + this.leftTimeValue * SECOND, { over: Utils.toDateTwo(0) });
    Utils.playRotate(ui.imgCircle1);
    Utils.playRotate(ui.imgCircle2);
  }

  /**
   * Ends the turning that onShow starts, so that it does not run on behind a hidden page or add up
   * with each visit.
   */
  override onHide(): void {
    for (const ring of [this.ui.imgCircle1, this.ui.imgCircle2]) Tween.clearAll(ring);
  }

  /** Its price and its outcome are asked for when they are known. */
  override ask(): void {}

  updateNum(): void {
    this.ui.txtNum.text = BagData.getCountByID(ITEM_TREASYRE_POINTS);
  }

  /**
   * Fills the right side with the offered piece and up to two costs. Making gridItem2 visible is
   * more than show: onChange takes it as the sign that the player has seen the price.
   */
  GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY(item: ItemData, need: readonly ItemData[]): void {
    // The player may have taken his piece out again.
    if (!this.inStage() || !this.selectData || this.job === 0) return;
    const { ui } = this;
    ui.gridItem2.visible = true;
    ui.gridItem2.setItemData(item);
    ui.gridItem2.setBottomText('');
    ui.txtName2.text = item.name;
    ui.imgWenhao.visible = false;
    // Set for both boxes, also when the list holds a single cost, so that a box from an earlier
    // offer does not stay.
    ui.item1Box.visible = this.hasCost(need[0]);
    ui.item2Box.visible = this.hasCost(need[1]);
    if (need[0]) {
      Utils.setItemIcon(ui.icon1, need[0].icon);
      ui.txtNum1.text = Utils.numberFix(need[0].cnt);
    }
    if (need[1]) {
      Utils.setItemIcon(ui.icon2, need[1].icon);
      ui.txtNum2.text = need[1].cnt;
    }
  }

  /**
   * The piece put in is gone now, so both choices are dropped. The reward is shown even when the
   * player has left the page in the meantime.
   */
  GC_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE(item: ItemData): void {
    if (this.inStage()) {
      this.empty();
      Utils.playMagicOnce(this.ui.boxFlash, 0, 0, 10190);
    }
    RewardSuccessPanel.instance.show(PANEL_ID_116, [item], 0, 0, '');
  }

  /**
   * A missing entry and one with id 0 both mean that there is no such cost.
   */
  private hasCost(cost: ItemData | undefined): boolean {
    return cost !== undefined && cost.id > 0;
  }

  /**
   * With class 0 the last call only clears the right side and sends no request.
   */
  private empty(): void {
    this.job = 0;
    this.place(null);
    this.updateExchangeItem2(0);
  }

  /**
   * Keeps the piece and draws the left side to match; null brings back the plus sign. It does not
   * touch the offer, so callers must follow it with updateExchangeItem2.
   */
  private place(data: DataEquip | null): void {
    const { gridItem1, imgJia, txtName1 } = this.ui;
    this.selectData = data;
    imgJia.visible = data === null;
    gridItem1.visible = data !== null;
    gridItem1.setData(data);
    gridItem1.setBottomText('');
    txtName1.text = data?.name ?? '';
  }

  /** The class stays chosen when another piece comes, unless that one is made for it already. */
  private updateExchangeItem1(data: DataEquip | null): void {
    // The piece must be stored before the next call, which reads its pos for the request. With
    // class 3 chosen, a piece of class 1 keeps the 3 and asks for the price at once, while a piece
    // of class 3 resets it to 0. Taking the piece out keeps the class but asks for nothing.
    this.place(data);
    this.updateExchangeItem2(data?.job === this.job ? 0 : this.job);
    if (data) LongYuChooseJob.instance.show(data.job);
  }

  /**
   * Drops the old offer before asking for a new one. Until the answer comes gridItem2 stays
   * hidden, so nothing can be exchanged at a price that belonged to another choice.
   */
  private updateExchangeItem2(job: number): void {
    const { ui } = this;
    this.job = job;
    ui.gridItem2.visible = ui.item1Box.visible = ui.item2Box.visible = false;
    ui.imgWenhao.visible = true;
    ui.txtName2.text = '';
    if (job > 0 && this.selectData) Msg.CG_ABS_ACT_DRAWTREASURE_EQUIP_QUERY(this.selectData.pos, job);
  }

  private choosePiece(): void {
    MySoundManager.playUISound('click');
    LongYuSelectPanel.instance.show(this.selectData);
  }

  /**
   * The class of the piece goes along, so that the dialog can bar it: an exchange into the same
   * class makes no sense.
   */
  private chooseJob(): void {
    MySoundManager.playUISound('click');
    if (this.selectData) LongYuChooseJob.instance.show(this.selectData.job);
    else CenterBroadcast.show(LangManager.getLang('请放置置换装备'));
  }

  /**
   * Says what is missing, the piece first and then the class. With both chosen but no price yet, a
   * tap does nothing. The server may answer with a new offer instead of the new piece, so either
   * message ends the wait; until then further taps send nothing.
   */
  private onChange(): void {
    const { selectData, job } = this;
    if (!selectData) CenterBroadcast.show(LangManager.getLang('请放置置换装备'));
    else if (job === 0) CenterBroadcast.show(LangManager.getLang('请选择想要置换的装备'));
    // Not before he has seen what it costs.
    else if (this.ui.gridItem2.visible)
      askOnce(['GC_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE', 'GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY'], () =>
        Msg.CG_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE(selectData.id, job),
      );
  }
}

declare global {
  interface Features {
    LongYuExchange: LongYuExchange;
  }
}

features.LongYuExchange = LongYuExchange.instance;
const page = LongYuExchange.instance;
enterPage(
  page,
  [PANEL_ID_116],
  {
    GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY: ({ item, need }) => page.GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY(item, need),
    GC_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE: ({ item }) => page.GC_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE(item),
  },
  toFair,
);

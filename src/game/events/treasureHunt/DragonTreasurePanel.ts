/*
 * Plays a treasure hunt in which a light runs round a board for a fixed number of steps. The base
 * class handles drawing and messages and calls start, step and land; this class decides how the
 * light moves in them. curIndex, the lit cell, and needRun, the steps left, are shared between
 * that run and the slow stroll in between. The stroll waits while steps are left, so the two do
 * not move the light at once.
 */
import { features, HelpDefine, ItemDefine, LangManager, type Magic, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import type { ItemData } from '../../../net';
import { BagData, BuyTenPanel, CommonHelpPanel, countdown, PanelDefine } from '../../../ui';
import { enterPage } from '../EventPage';
import { toFair } from '../homes';
import { CELLS, type DrawRecord, type Told, TreasureBoard } from './TreasureBoard';

const { ITEM_DRAGON_BALL, ITEM_TREASYRE_POINTS } = ItemDefine;
const SECOND = 1000;
/** The light always runs as far, whatever was won. */
const RUN = 22;
/** The server writes it where the names of players take the colour of this page. */
const NAME_COLOUR = '#e6e2f5';

/** Dragon pearls set a light off round the board. While nobody plays it strolls. */
export class DragonTreasurePanel extends TreasureBoard {
  static readonly instance = new DragonTreasurePanel();
  uiClass = view('dragonTreasure/DragonTreasurePanel');
  protected readonly pace = 80;
  protected readonly ink = '#fff4d8';
  protected readonly noRecord = '您还未加入寻宝之旅哦~';
  /**
   * Effects owned by this panel, made on showing and disposed of on hiding.
   */
  private glows: Magic[] = [];

  override onFirst(): void {
    super.onFirst();
    const { ui } = this;
    ui.btnFive.on(Event.CLICK, this, this.toGet, [1]);
    ui.btnAdd.on(Event.CLICK, this, () => BuyTenPanel.instance.show(ITEM_DRAGON_BALL));
    ui.btnWenhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_52));
    ui.btnTanhao.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_80));
    // In this mode the buttons for buying and for the second draw are hidden together with the
    // points.
    const isPlain = Utils.isDLMT();
    ui.btnAdd.visible = ui.boxPoints.visible = ui.boxFive.visible = !isPlain;
  }

  override onShow(): void {
    super.onShow();
    const { txtTime, boxShine } = this.ui;
    const words = '剩余时间：{1}';
    // The closing text uses the same words with a time of zero, so the label keeps its form when
    // the countdown ends.
    countdown(txtTime, this.timeStamp, { words, over: LangManager.getLangArg(words, [Utils.toDateTwo(0)]) });
    this.whileShown(SECOND, this.stroll);
    // Clears effects of an earlier showing first, or a second call would lay new ones over them
    // and lose hold of the old.
    this.stopGlowing();
    this.glows = [
      Utils.playMagic(boxShine, 0, 0, 10497, 'animation1', true),
      Utils.playMagic(boxShine, 0, 0, 10499, 'animation', true),
    ];
  }

  override onHide(): void {
    this.stopGlowing();
  }

  override updateCnt(): void {
    // Counts may change while the page is closed; the labels are left alone then.
    if (!this.inStage()) return;
    this.ui.txtNum1.text = BagData.getCountByID(ITEM_DRAGON_BALL);
    this.ui.txtNum2.text = BagData.getCountByID(ITEM_TREASYRE_POINTS);
  }

  protected override get buttons() {
    return [...super.buttons, this.ui.btnFive, this.ui.btnAdd];
  }

  protected override render(told: Told): void {
    super.render(told);
    const { icon1, icon2, icon3, imgItem1, imgItem2, count2 } = this.ui;
    this.showIcon(ITEM_DRAGON_BALL, icon1, icon2, icon3, imgItem1);
    this.showIcon(ITEM_TREASYRE_POINTS, imgItem2);
    // The second draw may be missing from the list; its label then keeps the old text.
    if (told.drawList[1]) count2.text = told.drawList[1].cnt;
  }

  protected override showRecords(list: readonly DrawRecord[]): void {
    // New records are handed on, so the list that came in keeps its asterisks.
    super.showRecords(list.map(({ record }) => ({ record: record.replaceAll('*', NAME_COLOUR) })));
  }

  /**
   * The numbers won are not looked at. From cell 0 the light makes 22 steps and so ends on cell 22
   * % CELLS each time.
   */
  protected override start(): void {
    this.needRun = RUN;
    // Must come before curIndex is reset, or the cell where the stroll had stopped would stay lit.
    this.cell(this.curIndex).select(false);
    this.curIndex = 0;
    this.cell(0).select();
  }

  protected override step(): void {
    // With no steps left the light stays where it is, and land takes over from there.
    if (this.needRun > 0) this.forward();
  }

  /**
   * Turns the last cell from the look of win() to that of a selection and shows the prizes at
   * once. The rewards do not decide the cell.
   */
  protected override land(_rewards: readonly ItemData[], show: () => void): void {
    this.cell(this.curIndex).select();
    show();
  }

  /**
   * Used by both run and stroll. The old cell goes dark first, then the index wraps, so after cell
   * CELLS - 1 comes 0.
   */
  private forward(): void {
    this.cell(this.curIndex).select(false);
    this.curIndex = (this.curIndex + 1) % CELLS;
    this.cell(this.curIndex).win();
  }

  private stroll(): void {
    // The stroll ends with the event: after timeStamp the light stands still.
    if (this.needRun <= 0 && Date.now() < this.timeStamp) this.forward();
  }

  private stopGlowing(): void {
    for (const glow of this.glows) glow.dispose();
    // Emptied so that a further call does not dispose of the same effects twice.
    this.glows = [];
  }
}

declare global {
  interface Features {
    DragonTreasurePanel: DragonTreasurePanel;
  }
}

// Lets other code reach the panel through features; the declaration above gives the entry its
// type.
features.DragonTreasurePanel = DragonTreasurePanel.instance;
const page = DragonTreasurePanel.instance;
// A draw brings two lists, the prizes and the numbers won, while the records come in a message of
// their own.
enterPage(
  page,
  [PanelDefine.PANEL_ID_113],
  {
    GC_ABS_ACT_DRAWTREASURE_QUERY: told => page.tell(told),
    GC_ABS_ACT_DRAWTREASURE_DRAW: ({ list, getList }) => page.GC_ABS_ACT_DRAWTREASURE_DRAW(list, getList),
    GC_ABS_ACT_DRAWTREASURE_DESC_QUERY: ({ list }) => page.GC_ABS_ACT_DRAWTREASURE_DESC_QUERY(list),
  },
  toFair,
);

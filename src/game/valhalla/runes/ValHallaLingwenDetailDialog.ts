/*
 * Shows one camp's rune and lets the player raise it. The detail answer replaces all the stored
 * fields and redraws, so levels and prices come from the server and are not worked out here. The
 * button sends an upgrade or a breakthrough, depending on whether needItems is filled, and the
 * server follows either success with a fresh detail answer. On closing, the dialog asks again for
 * the figures that the panel of all runes draws.
 */
import { LangManager, Utils } from '../../../core';
import { Event, type Label, pointer, view } from '../../../engine';
import { type Attr, askOnce, CampRune, type ItemData, Msg } from '../../../net';
import { attrLines, CenterBroadcast, type Grid, GridType, lacking, Panel, showCost } from '../../../ui';

/** Name, title and picture, by camp. */
const camps = [
  ['吴国', '吴国灵纹', 'img_wu'],
  ['蜀国', '蜀国灵纹', 'img_shu'],
  ['魏国', '魏国灵纹', 'img_wei'],
  ['群雄', '群雄灵纹', 'img_qun'],
  ['魔之', '魔之灵纹', 'img_mo'],
  ['仙之', '仙之灵纹', 'img_xian'],
] as const;

/** The rune of one camp, which rises level by level, and now and then breaks through to further ones. */
export class ValHallaLingwenDetailDialog extends Panel {
  static readonly instance = new ValHallaLingwenDetailDialog();
  uiClass = view('valhalla/ValhallaLingwenDetailDialogUI');

  private data = new CampRune();
  private nowAttr: Attr[] = [];
  private nextAttr: Attr[] = [];
  private costItems: ItemData[] = [];
  private isMax = 0;
  /** Of a breakthrough that is due. */
  private needItems: ItemData[] = [];
  /**
   * Set when an upgrade is requested, not when it succeeds, so that onHide knows to ask for the
   * list of levels again.
   */
  private lvChange = false;

  GC_VALHALLA_LINGWEN_DETAIL_QUERY(
    data: CampRune,
    nowAttr: Attr[],
    nextAttr: Attr[],
    costItems: ItemData[],
    isMax: number,
    needItems: ItemData[],
  ): void {
    // Compares two booleans: was a breakthrough due, and is one due now. Going from level 19 to 20
    // with one breakthrough done turns the button from 强化 to 突破. It has to run before needItems is
    // overwritten below.
    const isOtherWay = needItems.length > 0 !== this.needItems.length > 0;
    // The second half of a double tap would pay a price that the player has not seen.
    if (isOtherWay && this.inStage()) pointer.spendDoubleTap(this.ui.btnUp);
    this.data = data;
    this.nowAttr = nowAttr;
    this.nextAttr = nextAttr;
    this.costItems = costItems;
    this.isMax = isMax;
    this.needItems = needItems;
    this.showAnswer(() => this.setData());
  }

  GC_VALHALLA_LINGWEN_UP(): void {
    CenterBroadcast.show(LangManager.getLang('升级成功'));
  }

  GC_VALHALLA_LINGWEN_TUPO(): void {
    // A breakthrough does not set lvChange, so the list is asked for here instead of on closing.
    Msg.CG_VALHALLA_LINGWEN_BASE_QUERY();
    if (this.inStage()) {
      const { imgCamp } = this.ui;
      Utils.playMagicOnce(imgCamp, imgCamp.width / 2, imgCamp.height * 1.5, 10160, undefined, false, 0.3);
    }
    CenterBroadcast.show(LangManager.getLang('突破成功'));
  }

  getCampName(camp: number): string {
    // Camps count from 1 and the table from 0, so camp 2 reads the second row, 蜀国.
    return LangManager.getLang(camps[camp - 1]?.[0] ?? '');
  }

  override onFirst(): void {
    this.setDialog();
    const { btnUp, needItem, costItem } = this.ui;
    for (const cell of [needItem, costItem]) cell.setType(GridType.ITEM1);
    btnUp.on(Event.CLICK, this, this.onUp);
  }

  override onShow(): void {
    // The one instance is shown again and again, so the flag of the last showing must be cleared.
    this.lvChange = false;
    this.setData();
  }

  override onHide(): void {
    if (this.lvChange) Msg.CG_VALHALLA_LINGWEN_BASE_QUERY();
    Msg.CG_VALHALLA_LINGWEN_MASTER_QUERY();
  }

  private setData(): void {
    const { ui, nowAttr, nextAttr, isMax, needItems, costItems } = this;
    const { campID, lv } = this.data;
    const [, title, picture] = camps[campID - 1];
    ui.txtTitle.text = title;
    Utils.loadImage(ui.imgCamp, `res/image/com/valhalla/${picture}.png`);
    // The heroes bear the sign of their camp.
    Utils.loadImage(ui.imgHeroes, `res/image/com/grid/camp${campID}.png`);
    ui.txtLv.text = LangManager.getLangArg('{1}级', [lv]);
    ui.txtCamp.text = LangManager.getLangArg('{1}阵营武将加成', [this.getCampName(campID)]);
    ui.attrs.setLines(attrLines(nowAttr, isMax ? [] : nextAttr, 'next'));
    ui.imgMax.visible = Boolean(isMax);
    ui.boxUp.visible = !isMax;
    ui.btnUp.label = needItems.length > 0 ? '突破' : '强化';
    // A breakthrough has a single price, shown in the first cell. An upgrade has two, in the order
    // the server lists them: costItems[0] goes here and costItems[1], the gold, into the money
    // box. At the last level both lists are empty and boxUp is hidden.
    showPrice(ui.needItem, ui.txtCnt, needItems[0] ?? costItems[0]);
    const money = needItems.length > 0 ? undefined : costItems[1];
    ui.boxMoney.visible = money !== undefined;
    showPrice(ui.costItem, ui.txtNeedCnt, money);
  }

  private onUp(): void {
    const { campID } = this.data;
    if (this.needItems.length > 0) {
      askOnce('GC_VALHALLA_LINGWEN_DETAIL_QUERY', () => this.request(() => Msg.CG_VALHALLA_LINGWEN_TUPO(campID)));
      return;
    }
    // Only the first item that falls short is named, and nothing is sent.
    const [short] = lacking(this.costItems);
    if (short) {
      CenterBroadcast.show(LangManager.getLangArg('{1}不足', [short.name]));
      return;
    }
    this.lvChange = true;
    askOnce('GC_VALHALLA_LINGWEN_DETAIL_QUERY', () => this.request(() => Msg.CG_VALHALLA_LINGWEN_UP(campID)));
  }
}

function showPrice(cell: Grid, label: Label, cost: ItemData | undefined): void {
  // Without a cost the cell keeps its old content, so the caller has to hide it, as setData does
  // with boxMoney and boxUp.
  if (!cost) return;
  cell.setItemData(cost);
  // The amount goes into the label by showCost, so the cell's own count is set to 0.
  cell.setCount(0);
  showCost(label, cost);
}

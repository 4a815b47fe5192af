/*
 * Shows the five-star and four-star fragments of one camp in two lists, each with its odds.
 * Opening empties the lists and asks the server, whose answer fills them. Closing tells the summon
 * screen whether its row may move again.
 */
import { features, LangManager } from '../../../core';
import { view } from '../../../engine';
import { type ItemData, Msg } from '../../../net';
import { cellList, Grid, Panel, type RapidScrollView } from '../../../ui';

/** The fifth camp has all kinds of heroes. */
const MIXED = 5;
/** As the server draws. */
const odds = ['(5星{1}概率21%，5星碎片20%)', '(4星{1}概率59%)'];
const mixedOdds = ['(5星{1}概率8.6%，5星碎片19.6%)', '(4星{1}概率32.2%，4星碎片39.6%)'];

/** Who belongs to a camp, and how likely they come. */
export class OriginRewardPanel extends Panel {
  static readonly instance = new OriginRewardPanel();
  uiClass = view('origin/OriginRewardPanel');

  private camp = 0;
  private lists!: RapidScrollView<ItemData>[];

  /**
   * The camp must be set before open, since onShow reads it for the request and the odds.
   */
  show(camp: number): void {
    this.camp = camp;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { GRID_TYPE1, GRID_TYPE2, GRID_TYPE3, GRID_TYPE4 } = Grid;
    const layout = { type: GRID_TYPE1 + GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE4, spacingX: 8, spacingY: 14 };
    this.lists = [this.ui.heroPanel1, this.ui.heroPanel2].map(panel => cellList<ItemData>(panel, layout));
  }

  override onShow(): void {
    const { txtOdds1, txtOdds2 } = this.ui;
    // They show the last camp still.
    for (const list of this.lists) list.updateView([]);
    Msg.CG_XIANZHI_DETAIL(this.camp);
    const [five, four] = (this.camp === MIXED ? mixedOdds : odds).map(text => LangManager.getLangArg(text, ['武将']));
    txtOdds1.text = five;
    txtOdds2.text = four;
  }

  override onHide(): void {
    const screen = features.OriginCallPanel;
    if (!screen) return;
    screen.stopUpdateHScrollBar = false;
    // With a camp chosen, isShowDetail stays 1 and the row keeps still until that choice is taken
    // back.
    if (screen.selectIndex === -1) screen.isShowDetail = 0;
  }

  GC_XIANZHI_DETAIL(list: readonly ItemData[]): void {
    if (!this.inStage()) return;
    // Five before four matches the order of lists. Items without a fragment record, or with other
    // stars, appear in neither.
    [5, 4].forEach((stars, i) => {
      this.lists[i].updateView(
        list.filter(({ suipian }) => suipian[0]?.star === stars),
        'top',
      );
    });
  }
}

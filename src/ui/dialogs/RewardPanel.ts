/*
 * Previews rewards in a scrolling list of cells. `show` copies its arguments and reopens the
 * panel; `onFirst` builds the list once, and `onShow` fits the scroll to the number of rewards
 * before handing them over.
 */
import { view } from '../../engine';
import type { HeroSimple, ItemData } from '../../net';
import { cellList, GridType } from '../grids';
import type { RapidScrollView } from '../list';
import { Panel } from '../Panel';

/**
 * Used for the height and the centring only. The list is not told of it, so it has to agree with
 * how many cells fit across the scroll.
 */
const IN_ROW = 5;
const MOST_ROWS = 5;
/** From one cell to the next. */
const COLUMN = 120;
const ROW = 131;

/** Shows the rewards that may be won. */
export class RewardPanel extends Panel {
  static readonly instance = new RewardPanel();
  uiClass = view('commonpanel/RewardPanel');

  private datas: (ItemData | HeroSimple)[] = [];
  private txtTitle = '';
  private txtDes = '';
  private list!: RapidScrollView;
  private left = 0;

  show(datas: readonly (ItemData | HeroSimple)[], title = '奖励预览', desc = ''): void {
    this.datas = [...datas];
    this.txtTitle = title;
    this.txtDes = desc;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    // Kept before `onShow` first moves the scroll; measured from a moved one, the offsets would
    // add up. With 3 rewards the scroll stands (5 - 3) * 120 / 2 = 120 to the right of this.
    this.left = this.ui.gridPanel.x;
    // The spacings belong with `COLUMN` and `ROW`: 120 less 10 and 131 less 21 both leave 110 for
    // a cell. Change them together.
    const layout = { type: GridType.ITEM1, paddingTop: 6, paddingLeft: 5, spacingX: 10, spacingY: 21 };
    this.list = cellList(this.ui.gridPanel, layout, {
      GridLabel: (cell, { qilingItem }: Partial<ItemData>) => {
        if (qilingItem?.length) cell.setTopText(`+${qilingItem[0].lv}`);
      },
    });
  }

  override onShow(): void {
    const { txtTitle, txtDesc, gridPanel } = this.ui;
    txtTitle.text = this.txtTitle;
    txtDesc.text = this.txtDes;
    txtDesc.visible = this.txtDes !== '';
    const { length } = this.datas;
    // At least one row and at most five: 12 rewards take 3 rows, 393 high, none still take 131,
    // and 30 stop at 655.
    gridPanel.height = Math.min(Math.max(Math.ceil(length / IN_ROW), 1), MOST_ROWS) * ROW;
    // A few stand in the middle.
    gridPanel.x = this.left + (Math.max(IN_ROW - length, 0) * COLUMN) / 2;
    this.list.updateView(this.datas, 'top');
  }
}

import { view } from '../../engine';
import type { HeroSimple, ItemData } from '../../net';
import { cellList, GridType } from '../grids';
import type { RapidScrollView } from '../list';
import { Panel } from '../Panel';

const ROW = 131;

/** Shows the rewards that may be won. */
export class RewardPanel extends Panel {
  static readonly instance = new RewardPanel();
  uiClass = view('commonpanel/RewardPanel');

  private datas: (ItemData | HeroSimple)[] = [];
  private txtTitle = '';
  private txtDes = '';
  private list!: RapidScrollView;

  show(datas: readonly (ItemData | HeroSimple)[], title = '奖励预览', desc = ''): void {
    this.datas = [...datas];
    this.txtTitle = title;
    this.txtDes = desc;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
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
    gridPanel.height = Math.min(Math.max(Math.ceil(this.datas.length / 5), 2), 5) * ROW;
    this.list.updateView(this.datas, 'top');
  }
}

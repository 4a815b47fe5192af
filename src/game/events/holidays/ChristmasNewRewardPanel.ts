/*
 * Lists possible rewards with their chances. show stores the list and the title before it opens
 * the panel, because onShow draws from these fields.
 */
import { view } from '../../../engine';
import type { ServerFields } from '../../../net';
import { cellList, GridType, Panel, type RapidScrollView } from '../../../ui';

type Chance = ServerFields['GC_HOLIDAY_REWARD_QUERY']['list'][number];

/** What may come of it, and how likely each is. */
export class ChristmasNewRewardPanel extends Panel {
  static readonly instance = new ChristmasNewRewardPanel();
  uiClass = view('yuying/christmasNew/ChristmasNewRewardPanel');
  private datas: readonly Chance[] = [];
  private title = '';
  private list!: RapidScrollView<Chance>;

  show(datas: readonly Chance[], txtTitle = '奖励预览'): void {
    this.datas = datas;
    this.title = txtTitle;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    // Weights count hundredths of a percent: 1250 becomes 12.50%.
    this.list = cellList(
      this.ui.panelRewards,
      { type: GridType.ITEM1, itemHeight: 146, spacingX: 15, spacingY: 6, shows: ({ item }: Chance) => item },
      { GridLabel: (cell, { weight }) => cell.setName(`${(weight / 100).toFixed(2)}%`) },
    );
  }

  override onShow(): void {
    this.ui.txtTitle.text = this.title;
    this.list.updateView(
      [...this.datas].sort((a, b) => a.id - b.id),
      'top',
    );
  }
}

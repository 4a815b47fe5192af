/*
 * Lists the rewards of a box in a scrolling grid. The server's answer is stored before
 * `showAnswer`, because `onShow` fills the grid from the field.
 */
import { view } from '../../engine';
import type { Handlers } from '../../net';
import { cellList, GridType, Panel, type RapidScrollView } from '../../ui';

type Reward = Parameters<Handlers['CaveHandler']['GC_CAVE_COPY_BOX_SHOW']>[0][number];

/** What a box of a cave holds. What the player has received is ticked. */
export class CaveRewardReviewDialog extends Panel {
  static readonly instance = new CaveRewardReviewDialog();
  uiClass = view('cave/CaveRewardReviewDialog');

  private list: readonly Reward[] = [];
  private cells!: RapidScrollView<Reward>;

  GC_CAVE_COPY_BOX_SHOW(list: readonly Reward[]): void {
    this.list = list;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    // Built once; later showings only replace its data. The tick is set for each cell drawn, on or
    // off, so a reused cell keeps no old one.
    this.cells = cellList<Reward>(
      this.ui.listPanel,
      { type: GridType.ITEM1, spacingX: 21, spacingY: 21, paddingLeft: 8, shows: ({ item }) => item },
      { GridInfo: (cell, { isGet }) => cell.setChoose(isGet === 1) },
    );
  }

  override onShow(): void {
    this.cells.updateView([...this.list], 'top');
  }
}

CaveRewardReviewDialog.instance.answersTo('CG_CAVE_COPY_BOX_SHOW');

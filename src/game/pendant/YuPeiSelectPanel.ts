/*
 * Lets the player pick one strengthened pendant and hands it to the callback given to show. A tap
 * on a cell leads to select, for precious pendants by way of a question, and confirm closes the
 * dialog before it calls back. The choice lives in selectGrid, from which the cells take their
 * mark and the button its state.
 */
import { Event, view } from '../../engine';
import { cellList, type DataYuPei, Grid, Panel, type RapidScrollView } from '../../ui';
import { askBefore } from './askBefore';
import { YuPeiData } from './YuPeiData';

/** The player is asked before he chooses one of these. */
const RED_GRADE = 6;

/** The strengthened pendants of the bag, to choose one from. */
export class YuPeiSelectPanel extends Panel {
  static readonly instance = new YuPeiSelectPanel();
  uiClass = view('smithy/peishi/YuPeiSelectPanel');

  private selectGrid: DataYuPei | null = null;
  private callback!: (pendant: DataYuPei) => void;
  private list!: RapidScrollView<DataYuPei>;

  show(callback: (pendant: DataYuPei) => void): void {
    this.callback = callback;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = cellList(
      this.ui.list,
      { type: Grid.GRID_TYPE2 + Grid.GRID_TYPE9, paddingLeft: 12, spacingX: 25, spacingY: 35 },
      {
        GridBg: cell => cell.setClickCallFun((pendant: DataYuPei) => this.onPendant(pendant)),
        GridInfo: (cell, pendant) => cell.setChoose(pendant === this.selectGrid),
      },
    );
    this.ui.btnSure.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    this.list.updateView(
      YuPeiData.getDatas().filter(({ lv }) => lv > 0),
      'top',
    );
    // The same instance serves later openings too, so a choice left from before is dropped once
    // the list has its new data.
    this.select(null);
  }

  private onPendant(pendant: DataYuPei): void {
    // A second tap takes the choice back. Rarity 5 is chosen at once, rarity 6 after a confirmed
    // question.
    if (pendant === this.selectGrid) this.select(null);
    else if (pendant.rare < RED_GRADE) this.select(pendant);
    else askBefore(() => this.select(pendant), '红色品质');
  }

  private select(pendant: DataYuPei | null): void {
    this.selectGrid = pendant;
    this.ui.btnSure.disabled = pendant === null;
    // The cells compare themselves with selectGrid while they are redrawn, so the field has to be
    // set before this.
    this.list.updateItem();
  }

  private confirm(): void {
    const { selectGrid } = this;
    this.close();
    if (selectGrid) this.callback(selectGrid);
  }
}

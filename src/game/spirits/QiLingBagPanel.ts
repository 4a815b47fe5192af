/*
 * Shows a book of spirits that the server sends in parts and the player can filter by grade. Each
 * part is merged into one sorted list, which outlives the closing of the panel and is asked for
 * again only while it is empty. Every change of grade filters that list anew, and a click marks a
 * spirit and hands it to the panel for using items, if there is one.
 */
import { Event, view } from '../../engine';
import { handle, Msg, type QilingData } from '../../net';
import { CenterBroadcast, cellList, Grid, type GridData, GridLogic, GridType, Panel, type RapidScrollView } from '../../ui';
import { features } from '../features';

/** Grades that have a button. That of the rarest but one also shows the divine ones. */
const grades = [6, 5, 4, 3];
const [RAREST] = grades;

const levelOf = ({ source }: GridData) => (source as QilingData).lv;

/** All spirits of equipment that there are. */
export class QiLingBagPanel extends Panel {
  static readonly instance = new QiLingBagPanel();
  uiClass = view('heroSystem/qiling/QiLingBagPanel');

  /** From the rarest down. */
  private bookList: GridData[] = [];
  private chosen: GridData | null = null;
  private list!: RapidScrollView<GridData>;

  /** One part of the book. */
  GC_QILING_BOOK(list: readonly QilingData[], isFirst: number): void {
    const spirits = list.map(spirit => GridLogic.create(spirit)!);
    // A part with isFirst 1 starts the book over, and others are added to it. Sorting the whole
    // each time keeps the order right whichever part brings the rare ones: by rarity, then level,
    // then the lower id.
    this.bookList = [...(isFirst === 1 ? [] : this.bookList), ...spirits].sort(
      (a, b) => b.rare - a.rare || levelOf(b) - levelOf(a) || a.id - b.id,
    );
    // The scroll list is made in onFirst, so a part that comes earlier is only stored; onShow
    // draws it later.
    if (this.inStage()) this.showGrade();
  }

  override onFirst(): void {
    this.setDialog();
    const { tabSub, panelSpirits } = this.ui;
    tabSub.offer(grades);
    tabSub.on(Event.CHANGE, this, this.showGrade);
    this.list = cellList(
      panelSpirits,
      { type: GridType.ITEM2 + Grid.GRID_TYPE5, spacingX: 6, spacingY: 15 },
      {
        GridBg: cell => cell.setClickCallFun((spirit: GridData) => this.tell(spirit)),
        GridLabel: (cell, spirit: GridData) => cell.setTopText(`+${levelOf(spirit)}`),
        GridInfo: (cell, spirit: GridData) => cell.setChoose(spirit === this.chosen),
      },
    );
  }

  override onShow(): void {
    this.chosen = null;
    this.ui.tabSub.choose(0);
    this.showGrade();
    // Asked without a connection the book stays empty.
    if (this.bookList.length === 0) Msg.CG_QILING_BOOK();
  }

  private showGrade(): void {
    const { tabSub } = this.ui;
    // A rarity above the highest button counts as that button's: 7 becomes min(7, 6) = 6, while 4
    // stays 4.
    this.list.updateView(
      this.bookList.filter(({ rare }) => tabSub.takes(Math.min(rare, RAREST))),
      'top',
    );
  }

  private tell(spirit: GridData): void {
    this.chosen = spirit;
    // The same data is set again so that GridInfo runs for the cells and the mark moves to the new
    // choice.
    this.list.updateView(this.list.getListData());
    if (features.BagUsePanel) features.BagUsePanel.show(spirit);
    else CenterBroadcast.notYet();
  }
}

handle('HeroHandler', { GC_QILING_BOOK: (...book) => QiLingBagPanel.instance.GC_QILING_BOOK(...book) });

declare global {
  interface Features {
    QiLingBagPanel: QiLingBagPanel;
  }
}

features.QiLingBagPanel = QiLingBagPanel.instance;

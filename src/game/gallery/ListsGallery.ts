/*
 * Feeds 300 reports and 500 goods to two scrolling lists. The reports are drawn layer by layer
 * from a template, the goods as ready cells. A press on a report's button removes it from the
 * list.
 */
import { Event, view } from '../../engine';
import { cellList, GridType, Panel, type RapidScrollView, rapidList } from '../../ui';
import { item } from './records';

/**
 * Day 0 is titled 第1战告捷 and has two rewards of 10 each, with rare 2 and 5.
 */
const reports = Array.from({ length: 300 }, (_, day) => ({
  title: `第${day + 1}战告捷`,
  time: `${day + 1}天前`,
  rewards: [101, 102].map((icon, i) => item({ icon, rare: 2 + i * 3, cnt: (day + 1) * 10 })),
}));

const goods = Array.from({ length: 500 }, (_, i) => item({ id: i, icon: 1000 + (i % 90), rare: (i % 7) + 1, cnt: i }));

/** Long lists: rows of several parts, and cells. */
export class ListsGallery extends Panel {
  static readonly instance = new ListsGallery();
  uiClass = view('gallery/ListsGallery');

  /**
   * Starts as the full list and shrinks with each report taken; it is kept while the panel is
   * closed.
   */
  private left = reports;
  private news!: RapidScrollView<(typeof reports)[number]>;
  private bag!: RapidScrollView<(typeof goods)[number]>;

  override onFirst(): void {
    this.setFull();
    this.news = rapidList(
      this.ui.panelNews,
      { spacingY: 8 },
      {
        ItemText: (row, { title, time }) => {
          row.txtTitle.text = title;
          row.txtTime.text = time;
        },
        ItemRewards: (row, { rewards }) => {
          row.rewards.setGridType(GridType.ITEM1);
          row.rewards.setDatas(rewards);
        },
        // The report travels as the listener's argument, so take knows which row was pressed.
        ItemButton: (row, report) => void row.btnGet.on(Event.CLICK, this, this.take, [report]),
      },
    );
    this.bag = cellList(this.ui.panelBag, { type: GridType.ITEM1, spacingX: 27, spacingY: 14 });
  }

  override onShow(): void {
    this.news.updateView(this.left, 'top');
    this.bag.updateView(goods, 'top');
  }

  private take(report: (typeof reports)[number]): void {
    // Filtering makes a new array and leaves reports whole. Unlike onShow, the update does not ask
    // for the top, as the player may be far down the list.
    this.left = this.left.filter(other => other !== report);
    this.news.updateView(this.left);
  }
}

/*
 * Lists the deeds and lets the player claim the colours for those that are finished. The list
 * arrives in parts, which are gathered until the last one; only then is it compared with the old
 * list, sorted and shown. A claim is answered with the same message as a query, so both take one
 * path through the handler.
 */
import { Event, Handler, view } from '../../../engine';
import { askOnce, handle, Msg, Pages, type WallPaintTask } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';
import './PaintingFengBeiItem';
import type { PaintingFengBeiItem } from './PaintingFengBeiItem';

/** Great deeds, which are paid for in colours. */
export class PaintingFengBeiPanel extends Panel {
  static readonly instance = new PaintingFengBeiPanel();
  uiClass = view('painting/PaintingFengBeiPanel');

  dataList: WallPaintTask[] = [];
  private readonly pages = new Pages<WallPaintTask>();

  /** Opens on the answer. */
  show(): void {
    this.pages.clear();
    this.request(() => Msg.CG_BUSINESS_WALLPAINT_TASK_QUERY());
  }

  GC_BUSINESS_WALLPAINT_TASK_QUERY(isEnd: number, part: readonly WallPaintTask[]): void {
    const list = this.pages.add(part, isEnd);
    // Nothing is shown until the last part is in.
    if (!list) return;
    // Has to run before dataList is replaced, since it compares the two. An answer that opens the
    // dialog is not compared with the list of an earlier visit.
    if (this.inStage()) this.showGains(list);
    // Finished deeds (status 1) come first; the sort is stable, so equal ones keep the server's
    // order.
    this.dataList = list.sort((a, b) => b.status - a.status);
    this.showAnswer();
  }

  /** What was paid for since the last answer has gone on to its next step. */
  private showGains(list: readonly WallPaintTask[]): void {
    // The items are taken from the old list, because the new one already holds the reward of the
    // next step.
    const paid = this.dataList.filter(({ id, lv }) => list.some(task => task.id === id && task.lv > lv));
    for (const { item } of paid) CenterBroadcast.showItem(item);
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.listContent.renderHandler = new Handler(this, (row: PaintingFengBeiItem, index: number) => {
      const task = this.dataList[index];
      row.setData(task);
      // The id is passed rather than the index, as sorting moves the rows away from the server's
      // order.
      row.btnGet.on(Event.CLICK, this, this.claim, [task.id]);
      // The tutorial points at it.
      Object.assign(this.ui, { [index]: row.btnGet });
    });
  }

  override onShow(): void {
    this.ui.listContent.array = this.dataList;
  }

  private claim(id: number): void {
    askOnce('GC_BUSINESS_WALLPAINT_TASK_QUERY', () => this.request(() => Msg.CG_BUSINESS_WALLPAINT_TASK_GET(id)));
  }
}

const dialog = PaintingFengBeiPanel.instance;
handle('BusinessHandler', { GC_BUSINESS_WALLPAINT_TASK_QUERY: dialog.GC_BUSINESS_WALLPAINT_TASK_QUERY.bind(dialog) });

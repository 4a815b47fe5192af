import { Handler, view } from '../../../engine';
import { handle, Msg, Pages, type WallPaintTask } from '../../../net';
import { Panel } from '../../../ui';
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
    Msg.CG_BUSINESS_WALLPAINT_TASK_QUERY();
  }

  GC_BUSINESS_WALLPAINT_TASK_QUERY(isEnd: number, part: readonly WallPaintTask[]): void {
    const list = this.pages.add(part, isEnd);
    if (!list) return;
    this.dataList = list.sort((a, b) => b.status - a.status);
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.listContent.renderHandler = new Handler(this, (row: PaintingFengBeiItem, index: number) => {
      row.setData(this.dataList[index]);
      // The tutorial points at it.
      Object.assign(this.ui, { [index]: row.btnGet });
    });
  }

  override onShow(): void {
    this.ui.listContent.array = this.dataList;
  }
}

const dialog = PaintingFengBeiPanel.instance;
handle('BusinessHandler', { GC_BUSINESS_WALLPAINT_TASK_QUERY: dialog.GC_BUSINESS_WALLPAINT_TASK_QUERY.bind(dialog) });

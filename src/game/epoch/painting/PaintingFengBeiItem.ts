import { LangManager, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { askOnce, Msg, type WallPaintTask } from '../../../net';
import { signals, Widget } from '../../../ui';

const FULL_BAR = 212;

/** A great deed with its progress and its reward. */
export class PaintingFengBeiItem extends view('painting/PaintingFengBeiItem', Widget) {
  private task!: WallPaintTask;

  constructor() {
    super();
    this.btnGet.on(Event.CLICK, this, () => {
      askOnce('GC_BUSINESS_WALLPAINT_TASK_QUERY', () => Msg.CG_BUSINESS_WALLPAINT_TASK_GET(this.task.id));
    });
  }

  setData(task: WallPaintTask): void {
    this.task = task;
    const { name, desc, cur, max, status, item } = task;
    this.txtName.text = LangManager.getLang(name);
    this.txtDesc.text = LangManager.getLang(desc);
    this.txtDesc.color = signals()[status === 0 ? 'bad' : 'good'];
    this.listItem.show(item);
    this.txtPro.text = `${Utils.formatNumber(cur)}/${Utils.formatNumber(max)}`;
    this.imgPro.width = Math.min(cur / max, 1) * FULL_BAR;
    this.btnGet.disabled = status === 0;
  }
}

registerNode('painting/PaintingFengBeiItem', PaintingFengBeiItem);

declare global {
  interface SceneClasses {
    'painting/PaintingFengBeiItem': PaintingFengBeiItem;
  }
}

import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { GridType, Panel } from '../../ui';

/** Tells of a potion, which can be drunk, or of a charm, of which the heroes can bear so many. */
export class DilaoTipPanel extends Panel {
  static readonly instance = new DilaoTipPanel();
  uiClass = view('copy/dilao/DilaoTipPanel');

  private data!: ItemData;
  private maxCnt = 0;

  show(data: ItemData, maxCnt = 0): void {
    this.data = data;
    this.maxCnt = maxCnt;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true, 0);
    this.ui.cell.setType(GridType.ITEM2);
    this.ui.btnUse.on(Event.CLICK, this, this.use);
  }

  override onShow(): void {
    const { ui, data, maxCnt } = this;
    ui.cell.setItemData(data);
    ui.txtName.text = data.name;
    ui.txtDesc.text = data.desc2;
    ui.txtCnt.text = maxCnt > 0 ? `${data.cnt}/${maxCnt}` : '';
    ui.btnUse.visible = maxCnt === 0 && data.cnt > 0;
  }

  private use(): void {
    Msg.CG_ITEM_USE(this.data.id, 1);
    this.close();
  }
}

/*
 * Shows a single trophy, marked as selected, with its description. `show` stores the data before
 * opening, since `onShow` draws from that field, which starts as an empty record and is never
 * null.
 */
import { view } from '../../engine';
import { CaveBufferNet } from '../../net';
import { Panel } from '../../ui';
import './CaveTrophyItem';

/** One trophy with all that it does. */
export class CaveTrophyDetailDialog extends Panel {
  static readonly instance = new CaveTrophyDetailDialog();
  uiClass = view('cave/CaveTrophyDetailDialog');
  override res = ['cave'];

  private data = new CaveBufferNet();

  show(data: CaveBufferNet): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.ui.trophy.setData(this.data);
    this.ui.trophy.isSelect(true);
    this.ui.txtDes.innerHTML = this.data.desc;
  }
}

/*
 * Shows a single skin with its name, description and attributes. show keeps the entry before it
 * opens the dialog, and onShow draws from that entry, so callers go through show. The bare import
 * runs SkinItem's module, which registers the node that the scene places.
 */
import { Event, view } from '../../../engine';
import type { SkinBagNet } from '../../../net';
import { Panel } from '../../../ui';
import './SkinItem';

/** One skin, and what it does for whoever wears it. */
export class SkinDetailDialog extends Panel {
  static readonly instance = new SkinDetailDialog();
  uiClass = view('skin/SkinDetailDialog');
  private entry!: SkinBagNet;

  show(entry: SkinBagNet): void {
    this.entry = entry;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    // The listener sits on the whole view, so a tap on the skin itself closes the dialog too.
    this.ui.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    const { skin, txtName, txtDesc, attrs } = this.ui;
    const { data } = this.entry;
    skin.setData(this.entry);
    txtName.text = data.name;
    txtDesc.text = data.desc;
    attrs.setAttrs(data.attrs);
  }
}

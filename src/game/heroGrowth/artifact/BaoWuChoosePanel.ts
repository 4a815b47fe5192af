import { CountDialog, DataEquip, type GridData } from '../../../ui';

type Put = (item: GridData, count: number, index: number) => void;

/** How many pieces of a material are to be fed: to an artifact, to a spirit. */
export class BaoWuChoosePanel extends CountDialog {
  static readonly instance = new BaoWuChoosePanel();

  private hidden: (() => void) | null = null;

  /** `hidden` hears when it has closed, also without a choice. */
  show(item: GridData, index: number, put: Put, hidden: (() => void) | null = null): void {
    const isGear = item instanceof DataEquip;
    this.hidden = hidden;
    this.choose({
      title: '放入材料',
      item,
      most: item.cnt,
      start: 1,
      label: '放入',
      ...(isGear ? { attrs: item.attr.slice(0, 4) } : { desc: item.desc2 || item.desc1 }),
      done: count => put(item, count, index),
    });
  }

  override onHide(manualClose: boolean): void {
    super.onHide(manualClose);
    this.hidden?.();
    this.hidden = null;
  }
}

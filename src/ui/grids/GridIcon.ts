/*
 * Loads the picture of a cell's datum into its one image and greys that image on demand. It also
 * answers whether the datum's id lies in one of three fixed ranges.
 */
import { Utils } from '../../core';
import { view } from '../../engine';
import type { GridData } from '../items';
import { Widget } from '../widgets/Widget';
import { GridBase } from './GridBase';

const IconView = view('grid/GridIcon', Widget);

/** The layer with the picture. */
export class GridIcon extends GridBase<InstanceType<typeof IconView>> {
  static override readonly sign = 'GridIcon';

  constructor() {
    super(GridIcon.sign, new IconView());
  }

  protected override draw(data: GridData | null): void {
    // An icon number of 0 counts as no picture, just as a missing datum does.
    this.setIcon(data && data.icon !== 0 ? data.getIconUrl() : '');
  }

  setIcon(picture: string): void {
    Utils.loadImage(this.ui.imgIcon, picture);
  }

  override setGray2(on: boolean): void {
    if (on !== this._gray) this.grey(on, [this.ui.imgIcon]);
  }

  override setGray3(on: boolean): void {
    this.setGray2(on);
  }

  isPetSp(): boolean {
    return this.isNumbered(3001, 3009);
  }

  isPetSkinSp(): boolean {
    return this.isNumbered(3501, 3509);
  }

  isShenBingSp(): boolean {
    return this.isNumbered(5001, 5007);
  }

  private isNumbered(first: number, last: number): boolean {
    // Both ends belong to the range: 3009 is in, 3010 is not. Without a datum the id is 0, which
    // lies below all three ranges.
    const id = this.getData()?.id ?? 0;
    return id >= first && id <= last;
  }
}

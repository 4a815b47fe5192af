import { Change } from './change';
import { Sprite } from './sprite';

/** A picture set by its address. */
export class Picture extends Sprite {
  private $sizeGrid = '';

  constructor(skin = '') {
    super();
    this.skin = skin;
  }

  /** Reads back as it was written. Empty shows nothing. */
  get skin(): string {
    return typeof this.texture === 'string' ? this.texture : (this.texture?.address ?? '');
  }

  set skin(address: string) {
    this.texture = address || null;
  }

  /** Borders that keep their size: "top,right,bottom,left", with ",1" behind to repeat the middle instead of stretching it. */
  get sizeGrid(): string {
    return this.$sizeGrid;
  }

  set sizeGrid(value: string) {
    if (value === this.$sizeGrid) return;
    this.$sizeGrid = value;
    this.touch(Change.Picture);
  }
}

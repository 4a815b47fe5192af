import { Change } from '../change';
import { Picture } from '../picture';
import { Sprite } from '../sprite';

/** What fills a bar, or the knob of a slider, has the address of the ground with `$bar` before the ending. */
export function barSkin(skin: string): string {
  return skin.replace(/(\.\w+)$/, '$$bar$1');
}

/** Fills from left to right. */
export class ProgressBar extends Sprite {
  private readonly filling = this.addChild(new Picture());
  private $value = 0;

  constructor(skin = '') {
    super();
    this.skin = skin;
  }

  /** From 0 to 1. */
  get value(): number {
    return this.$value;
  }

  set value(value: number) {
    this.$value = Math.max(0, Math.min(value, 1)) || 0;
    this.fill();
  }

  get skin(): string {
    return (this.texture as string | null) ?? '';
  }

  set skin(address: string) {
    this.texture = address || null;
    this.filling.skin = barSkin(address);
  }

  /** "top,right,bottom,left", of the ground and of the filling. */
  get sizeGrid(): string {
    return this.filling.sizeGrid;
  }

  set sizeGrid(value: string) {
    this.filling.sizeGrid = value;
    this.touch(Change.Picture);
  }

  protected override onSized(): void {
    super.onSized();
    this.fill();
  }

  private fill(): void {
    this.filling.width = this.width * this.$value;
    this.filling.height = this.height;
  }
}

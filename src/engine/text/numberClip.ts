/*
 * Turns a value into picture parts cut from one texture. Changes to the value, the strip or the
 * spacing go through redraw, which reports a new natural size and then rebuilds the drawing. While
 * the strip has no width, the clip measures zero and draws nothing; the viewer's callback starts
 * redraw again when the picture changes.
 */
import { loader } from '../loader';
import { type Size, Sprite } from '../sprite';
import type { Texture } from '../texture';

/** A text drawn from a strip of equally wide character pictures, named one by one in `sheet`. */
export class NumberClip extends Sprite {
  private $value: string | number = '';
  private $skin = '';
  private $sheet = '0123456789';
  private $spaceX = 0;
  private $align = 'left';
  private $strip: Texture | null = null;
  private readonly $viewer = { pictureChanged: () => this.redraw() };

  get value(): string | number {
    return this.$value;
  }

  set value(value: string | number) {
    if (value === this.$value) return;
    this.$value = value;
    this.redraw();
  }

  get skin(): string {
    return this.$skin;
  }

  set skin(address: string) {
    if (address === this.$skin) return;
    this.$skin = address;
    // The old strip is reached through this field alone, so it has to be told before the field is
    // overwritten.
    this.$strip?.hide(this.$viewer);
    this.$strip = address ? loader.texture(address) : null;
    this.$strip?.prepare(this.$viewer);
    this.redraw();
  }

  get sheet(): string {
    return this.$sheet;
  }

  set sheet(value: string) {
    this.$sheet = value;
    this.redraw();
  }

  get spaceX(): number {
    return this.$spaceX;
  }

  set spaceX(value: number) {
    this.$spaceX = value;
    this.redraw();
  }

  get align(): string {
    return this.$align;
  }

  set align(value: string) {
    this.$align = value;
    this.redraw();
  }

  private get $cell(): number {
    // A strip 120 wide with 12 characters in its sheet gives cells of 10. An empty sheet counts as
    // one character, which avoids a division by zero.
    return (this.$strip?.width ?? 0) / Math.max(this.$sheet.length, 1);
  }

  protected override measureNatural(): Size {
    const count = String(this.$value).length;
    if (count === 0 || this.$strip === null || this.$strip.width === 0) return { width: 0, height: 0 };
    return { width: count * this.$cell + (count - 1) * this.$spaceX, height: this.$strip.height };
  }

  protected override onSized(): void {
    this.draw();
  }

  private redraw(): void {
    this.naturalChanged();
    this.draw();
  }

  private draw(): void {
    this.drawing.clear();
    const strip = this.$strip;
    if (strip === null || strip.width === 0) return;
    const cell = this.$cell;
    // Negative where the written width is too small; right-aligned text then begins left of the
    // clip's edge.
    const free = this.width - this.measureNatural().width;
    let x = this.$align === 'center' ? free / 2 : this.$align === 'right' ? free : 0;
    for (const character of String(this.$value)) {
      const at = this.$sheet.indexOf(character);
      // A character that the sheet lacks draws nothing, yet x moves on, so its place stays empty.
      if (at >= 0) this.drawing.part(strip, at * cell, 0, cell, strip.height, x, 0, cell, strip.height);
      x += cell + this.$spaceX;
    }
  }
}

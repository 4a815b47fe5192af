import { Change } from '../change';
import { Event } from '../event';
import { type Size, Sprite } from '../sprite';
import { stage } from '../stage';
import { fonts } from './fonts';
import type { TextLayout } from './textLayout';

/** A node that shows text. It is laid out when somebody asks, and not again until something changes. */
export abstract class TextNode extends Sprite {
  private $laidOut: TextLayout | null = null;
  private $fontVersion = fonts.version;

  protected abstract layOut(): TextLayout;

  /** What the display draws. */
  get layout(): TextLayout {
    this.$checkFonts();
    return (this.$laidOut ??= this.layOut());
  }

  /** The text or its look changed. */
  relayout(): void {
    this.$laidOut = null;
    this.touch(Change.Text);
    this.naturalChanged();
  }

  override get natural(): Size {
    this.$checkFonts();
    return super.natural;
  }

  protected override measureNatural(): Size {
    return this.layout;
  }

  /** Alignment and wrapping, and with it the natural height, hang on the written size. */
  protected override onSized(): void {
    if (this.$laidOut !== null) this.relayout();
  }

  protected override onStaged(): void {
    this.$checkFonts();
  }

  $checkFonts(): void {
    if (this.$fontVersion === fonts.version) return;
    this.$fontVersion = fonts.version;
    this.relayout();
  }
}

function checkFontsBelow(node: Sprite): void {
  if (node instanceof TextNode) node.$checkFonts();
  for (const child of node.children) checkFontsBelow(child);
}

fonts.hook(Event.CHANGE, null, () => checkFontsBelow(stage));

/**
 * Gives a class properties whose change has the text laid out anew. Their defaults lie on the prototype, as most texts
 * change few of them.
 */
export function textProperties<T extends { relayout(): void }>(type: { prototype: T }, defaults: Partial<T>): void {
  for (const [name, value] of Object.entries(defaults)) {
    const field = `$${name}`;
    Object.defineProperty(type.prototype, field, { value, writable: true });
    Object.defineProperty(type.prototype, name, {
      get(this: any) {
        return this[field];
      },
      set(this: any, value: unknown) {
        if (value === this[field]) return;
        this[field] = value;
        this.relayout();
      },
    });
  }
}

/** "top,right,bottom,left"; what is missing counts as 0. */
export function parsePadding(text: string): [top: number, right: number, bottom: number, left: number] {
  const [top = 0, right = 0, bottom = 0, left = 0] = text.split(',').map(side => Number(side) || 0);
  return [top, right, bottom, left];
}

import type { Size } from '../sprite';
import { fonts } from './fonts';
import { layOutText, type Piece, type TextFrame, type TextLayout } from './textLayout';
import { parsePadding, TextNode, textProperties } from './textNode';

type Overflow = 'visible' | 'hidden' | 'scroll' | 'shrink';

/** Text of one look. */
export class Label extends TextNode {
  /** Labels, captions of buttons and prompts of inputs pass through here: the language table takes its place. */
  static translate: (text: string) => string = text => text;

  /** Empty for the default font. */
  declare font: string;
  declare fontSize: number;
  declare color: string;
  declare bold: boolean;
  declare italic: boolean;
  declare underline: boolean;
  /** Width of the outline. */
  declare stroke: number;
  declare strokeColor: string;
  declare align: 'left' | 'center' | 'right';
  declare valign: 'top' | 'middle' | 'bottom';
  /** Breaks lines that are wider than the label's written width. */
  declare wordWrap: boolean;
  /** Between two lines. */
  declare leading: number;
  /** "top,right,bottom,left" */
  declare padding: string;
  /** How far a text with `overflow` "scroll" is scrolled. */
  declare scrollX: number;
  declare scrollY: number;

  private $text = '';
  private $overflow: Overflow = 'visible';

  constructor(text: string | number = '') {
    super();
    this.text = text;
  }

  get text(): string {
    return this.$text;
  }

  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this.$text) return;
    this.$text = text;
    this.relayout();
  }

  /**
   * What to do with text beyond a written size: show it, cut it off, keep it on its lines to be scrolled, or write it
   * smaller, so that each line is as wide as the label at most.
   */
  get overflow(): Overflow {
    return this.$overflow;
  }

  set overflow(value: Overflow) {
    if (value === this.$overflow) return;
    this.$overflow = value;
    this.clip = this.cutsOff;
    this.relayout();
  }

  private get cutsOff(): boolean {
    return this.$overflow === 'hidden' || this.$overflow === 'scroll';
  }

  get textWidth(): number {
    return this.layout.width;
  }

  get textHeight(): number {
    return this.layout.height;
  }

  /** For subclasses: the text as it is shown. */
  protected shownText(): string {
    return Label.translate(this.$text);
  }

  protected override measureNatural(): Size {
    const [top, right, bottom, left] = parsePadding(this.padding);
    return { width: this.layout.width + left + right, height: this.layout.height + top + bottom };
  }

  protected override layOut(): TextLayout {
    const [top, right, bottom, left] = parsePadding(this.padding);
    const scrolls = this.$overflow === 'scroll';
    const look = {
      font: fonts.resolve(this.font),
      size: this.fontSize,
      color: this.color || '#000000',
      bold: this.bold,
      italic: this.italic,
      underline: this.underline,
      stroke: this.stroke,
      strokeColor: this.strokeColor || '#000000',
    };
    const frame = {
      width: this.widthSet ? Math.max(this.width - left - right, 0) : undefined,
      height: this.heightSet ? Math.max(this.height - top - bottom, 0) : undefined,
      wrap: this.wordWrap && !scrolls,
      align: this.align,
      valign: this.valign,
      leading: this.leading,
      cut: this.cutsOff,
    };
    const piece = { text: this.shownText(), look };
    const full = layOutText([piece], frame);
    const layout = this.$overflow === 'shrink' ? shrink(piece, frame, full) : full;
    const x = left - (scrolls ? clamp(this.scrollX, layout.width - (frame.width ?? layout.width)) : 0);
    const y = top - (scrolls ? clamp(this.scrollY, layout.height - (frame.height ?? layout.height)) : 0);
    for (const run of layout.runs) {
      run.x += x;
      run.y += y;
    }
    return layout;
  }
}

/** Where a line has room for two: what would be smaller than that in one breaks between its words. */
const HALF = 0.6;

/** One line stays as high as it was, with the small text in its middle; more of them get smaller until they all have room. */
function shrink({ text, look }: Piece, frame: TextFrame, full: TextLayout): TextLayout {
  if (frame.wrap) {
    let layout = full;
    for (let size = look.size - 1; size > 0 && layout.height > (frame.height ?? Infinity) + 0.01; size--)
      layout = layOutText([{ text, look: { ...look, size } }], frame);
    return layout;
  }
  if (!frame.width || full.width <= frame.width) return full;
  const room = frame.height === undefined ? { height: full.height, valign: 'middle' } : {};
  const size = Math.floor((look.size * frame.width) / full.width);
  const lines = size < look.size * HALF ? inTwo(text) : text;
  const { width } = layOutText([{ text: lines, look }], frame);
  const half = Math.floor(Math.min(HALF, frame.width / width) * look.size);
  const best = half > size ? { text: lines, look: { ...look, size: half } } : { text, look: { ...look, size } };
  return { ...layOutText([best], { ...frame, ...room }), height: full.height };
}

/** With a line feed for the space next to its middle. */
function inTwo(text: string): string {
  const off = (place: number) => Math.abs(place - text.length / 2);
  const spaces = Array.from(text.matchAll(/ /g), ({ index }) => index).sort((a, b) => off(a) - off(b));
  return spaces.length > 0 ? `${text.slice(0, spaces[0])}\n${text.slice(spaces[0] + 1)}` : text;
}

function clamp(scrolled: number, most: number): number {
  return Math.max(0, Math.min(scrolled, most));
}

textProperties(Label, {
  font: '',
  fontSize: 22,
  color: '#000000',
  bold: false,
  italic: false,
  underline: false,
  stroke: 0,
  strokeColor: '#000000',
  align: 'left',
  valign: 'top',
  wordWrap: false,
  leading: 0,
  padding: '',
  scrollX: 0,
  scrollY: 0,
});

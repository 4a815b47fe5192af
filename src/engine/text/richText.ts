/*
 * Shows marked-up text by parsing it into pieces that start from one common style, then laying
 * these out as runs. New markup and changed style properties both end in relayout, which raises
 * the change event. A tap goes the other way: its place is looked up among the runs of the current
 * layout, and the link of the run found there is raised.
 */
import { Event, type Press } from '../event';
import { fonts } from './fonts';
import { parseMarkup } from './markup';
import { layOutText, type TextLayout } from './textLayout';
import { TextNode, textProperties } from './textNode';

/** The look of what the markup leaves open. */
class RichTextStyle {
  declare font: string;
  declare fontSize: number;
  declare color: string;
  declare bold: boolean;
  declare italic: boolean;
  declare stroke: number;
  declare strokeColor: string;
  declare align: string;
  declare valign: string;
  declare leading: number;
  declare wordWrap: boolean;
  /** The least height of a line. */
  declare lineHeight: number;

  /**
   * The style knows nothing of its owner but this callback, which a change of a style property
   * ends in.
   */
  constructor(readonly relayout: () => void) {}
}

textProperties(RichTextStyle, {
  font: '',
  fontSize: 22,
  color: '#000000',
  bold: false,
  italic: false,
  stroke: 0,
  strokeColor: '#000000',
  align: 'left',
  valign: 'top',
  leading: 0,
  wordWrap: true,
  lineHeight: 0,
});

/** Text with marked-up parts. Raises `Event.CHANGE` when it is to be laid out anew, and `Event.LINK` with a tapped link's value. */
export class RichText extends TextNode {
  readonly style: RichTextStyle = new RichTextStyle(() => this.relayout());
  private $innerHTML = '';

  /** Reads back as it was written. */
  get innerHTML(): string {
    return this.$innerHTML;
  }

  set innerHTML(value: string) {
    // Null and undefined become the empty text, and equal markup raises no change event.
    const markup = String(value ?? '');
    if (markup === this.$innerHTML) return;
    this.$innerHTML = markup;
    // Without links a tap goes to what lies behind.
    if (/<a\s/i.test(markup)) this.hook(Event.CLICK, this, this.$clicked);
    else this.unhook(Event.CLICK, this, this.$clicked);
    this.relayout();
  }

  get contentWidth(): number {
    return this.layout.width;
  }

  get contentHeight(): number {
    return this.layout.height;
  }

  override relayout(): void {
    super.relayout();
    // Comes after the base class has done its part, so a listener that reads contentHeight here
    // already gets the new size.
    this.emit(Event.CHANGE);
  }

  protected override layOut(): TextLayout {
    const { style } = this;
    const look = {
      font: fonts.resolve(style.font),
      size: style.fontSize,
      color: style.color || '#000000',
      bold: style.bold,
      italic: style.italic,
      stroke: style.stroke,
      strokeColor: style.strokeColor || '#000000',
    };
    // A side without a written size stays undefined, so the text itself decides how far it reaches
    // there.
    return layOutText(parseMarkup(this.$innerHTML, look), {
      width: this.widthSet ? this.width : undefined,
      height: this.heightSet ? this.height : undefined,
      wrap: style.wordWrap,
      align: style.align,
      valign: style.valign,
      leading: style.leading,
      lineHeight: style.lineHeight,
    });
  }

  /**
   * The area of a run goes from one font size above its y to 0.3 of it below: size 20 at y 30
   * takes taps from 10 up to, but not including, 36. An a tag without href leaves link undefined
   * and is passed over, while an empty href still raises its empty value.
   */
  private $clicked(press: Press): void {
    const { x, y } = press.placeOn(this);
    const hit = this.layout.runs.find(
      run => run.link !== undefined && x >= run.x && x < run.x + run.width && y >= run.y - run.size && y < run.y + run.size * 0.3,
    );
    if (hit) this.emit(Event.LINK, hit.link);
  }
}

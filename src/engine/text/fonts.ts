import { fontFaces } from '../../generated/fonts';
import { Event } from '../event';
import { EventSource } from '../eventSource';
import { ports } from '../ports';
import { isWide } from './wide';

/** One weight of a font family, as the font build writes it down. Measures are in thousandths of the font size. */
export interface FontFace {
  weight: number;
  file: string;
  ascent: number;
  descent: number;
  /** Characters by width; wide ones measure 1000 and are left out. */
  widths: Record<number, string>;
}

/** Room above and below the font's own box, for accents and tails. */
const AIR = 0.1;

/** Measures of one weight of a family, in font sizes. */
class FontMeasures {
  readonly ascent: number;
  readonly descent: number;
  private readonly widths = new Map<string, number>();

  constructor(
    private readonly family: string,
    face?: FontFace,
  ) {
    this.ascent = (face?.ascent ?? 880) / 1000 + AIR;
    this.descent = (face?.descent ?? 120) / 1000 + AIR;
    for (const [width, characters] of Object.entries(face?.widths ?? {}))
      for (const character of characters) this.widths.set(character, Number(width) / 1000);
  }

  widthOf(character: string): number {
    let width = this.widths.get(character);
    if (width === undefined) this.widths.set(character, (width = this.measure(character)));
    return width;
  }

  private measure(character: string): number {
    const code = character.codePointAt(0)!;
    if (isWide(code)) return 1;
    const measured = ports.measureChar(this.family, 100, character);
    if (measured === null) return code > 0xffff ? 1 : 0.5;
    return measured / 100;
  }
}

interface Family {
  normal: FontMeasures;
  bold: FontMeasures;
}

/** The families that texts can be drawn in. `Event.CHANGE` comes when texts have to be drawn anew. */
class Fonts extends EventSource {
  /** Grows with every change. */
  version = 0;
  private usual = Object.keys(fontFaces)[0];
  private readonly families = new Map<string, Family>();

  constructor() {
    super();
    for (const [family, faces] of Object.entries(fontFaces)) {
      const [normal, bold = normal] = faces.map(face => new FontMeasures(family, face));
      this.families.set(family, { normal, bold });
    }
  }

  /** The family of texts that name none, or one that is not ours. */
  get default(): string {
    return this.usual;
  }

  set default(family: string) {
    if (!family || family === this.usual) return;
    if (!this.families.has(family)) this.add(family);
    this.usual = family;
    this.changed();
  }

  /** The family in which a text that names this one is drawn. */
  resolve(family: string): string {
    return this.families.has(family) ? family : this.usual;
  }

  measures(family: string, bold: boolean): FontMeasures {
    const found = this.families.get(family) ?? this.families.get(this.usual)!;
    return bold ? found.bold : found.normal;
  }

  /** Loads the family that an address names: our own come in several weights and lie elsewhere. */
  async load(address: string, locate: (file: string) => string): Promise<string> {
    const family = address.replace(/^.*\//, '').replace(/\.\w+$/, '');
    const faces = fontFaces[family] ?? [{ file: address, weight: 400 }];
    await Promise.all(faces.map(face => ports.font(family, locate(face.file), face.weight)));
    // Texts measured before its file was there were measured in another font.
    if (!fontFaces[family]) this.add(family);
    this.changed();
    return family;
  }

  private add(family: string): void {
    const measures = new FontMeasures(family);
    this.families.set(family, { normal: measures, bold: measures });
  }

  private changed(): void {
    this.version++;
    this.emit(Event.CHANGE);
  }
}

export const fonts = new Fonts();

/** A family that the host has loaded by itself is fine as well. */
export function setDefaultFont(family: string): void {
  fonts.default = family;
}

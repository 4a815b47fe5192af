import { fonts } from './fonts';
import { isWide } from './wide';

/** Consecutive characters of one look on one line. Each stands where the widths of those before it in the font's measures put it. */
export interface GlyphRun {
  text: string;
  x: number;
  /** The baseline. */
  y: number;
  font: string;
  size: number;
  bold: boolean;
  italic: boolean;
  color: string;
  stroke: number;
  strokeColor: string;
  underline?: boolean;
  width: number;
  link?: string;
}

export interface TextLayout {
  /** Of the text alone, without padding. */
  width: number;
  height: number;
  runs: GlyphRun[];
}

export type TextLook = Omit<GlyphRun, 'text' | 'x' | 'y' | 'width'>;

/** Text of one look; a line feed starts a new line. */
export interface Piece {
  text: string;
  look: TextLook;
}

export interface TextFrame {
  /** The room for the text. Without one the text decides. */
  width: number | undefined;
  height: number | undefined;
  wrap: boolean;
  align: string;
  valign: string;
  leading: number;
  /** The least height of a line. */
  lineHeight?: number;
  /** What does not fit is cut off: then the text shows its beginning, whatever its alignment. */
  cut?: boolean;
}

interface Glyph {
  character: string;
  width: number;
  look: TextLook;
}

interface Paragraph {
  glyphs: Glyph[];
  /** What gives an empty line its height. */
  look: TextLook;
}

const neverFirst = new Set('，。、；：？！”’）》〉】」』〕…—·～％‰,.;:?!)]}%°℃');
const neverLast = new Set('“‘（《〈【「『〔([{$￥¥');

export function layOutText(pieces: readonly Piece[], frame: TextFrame): TextLayout {
  if (pieces.every(piece => piece.text === '')) return { width: 0, height: 0, runs: [] };
  // Sums of widths are not exact, and a text must fit into the width that it measured itself.
  const room = frame.wrap && frame.width ? frame.width + 0.01 : Infinity;
  const lines = paragraphsOf(pieces).flatMap(({ glyphs, look }) =>
    linesOf(glyphs, room).map(line => ({ glyphs: line, ...measureLine(line, look, frame.lineHeight ?? 0) })),
  );
  let width = 0;
  let height = frame.leading * (lines.length - 1);
  for (const line of lines) {
    width = Math.max(width, line.width);
    height += line.ascent + line.descent;
  }

  const runs: GlyphRun[] = [];
  const share = (align: string, free: number) => (frame.cut && free < 0 ? 0 : free * before(align));
  let y = share(frame.valign, (frame.height ?? height) - height);
  for (const line of lines) {
    addRuns(runs, line.glyphs, share(frame.align, (frame.width ?? width) - line.width), y + line.ascent);
    y += line.ascent + line.descent + frame.leading;
  }
  return { width, height, runs };
}

/** The part of the free room that lies before the text. */
function before(align: string): number {
  if (align === 'center' || align === 'middle') return 0.5;
  return align === 'right' || align === 'bottom' ? 1 : 0;
}

function paragraphsOf(pieces: readonly Piece[]): Paragraph[] {
  let paragraph: Paragraph = { glyphs: [], look: pieces[0].look };
  const found = [paragraph];
  for (const { text, look } of pieces) {
    const measures = fonts.measures(look.font, look.bold);
    for (const character of text) {
      if (character === '\n') found.push((paragraph = { glyphs: [], look }));
      else paragraph.glyphs.push({ character, width: measures.widthOf(character) * look.size, look });
    }
  }
  return found;
}

function linesOf(glyphs: Glyph[], room: number): Glyph[][] {
  const lines: Glyph[][] = [];
  let start = 0;
  let lastBreak = 0;
  let width = 0;
  for (let i = 0; i < glyphs.length; i++) {
    const { character } = glyphs[i];
    if (i > start && mayBreak(glyphs[i - 1].character, character)) lastBreak = i;
    width += glyphs[i].width;
    if (width <= room || i === start || character === ' ') continue;
    // A word wider than the line is cut where the line ends.
    const end = lastBreak > start ? lastBreak : i;
    lines.push(withoutLastSpaces(glyphs.slice(start, end)));
    start = end;
    i = end - 1;
    width = 0;
  }
  lines.push(glyphs.slice(start));
  return lines;
}

function mayBreak(before: string, after: string): boolean {
  if (after === ' ') return false;
  if (before === ' ') return true;
  if (neverLast.has(before) || neverFirst.has(after)) return false;
  return isWide(before.codePointAt(0)!) || isWide(after.codePointAt(0)!);
}

function withoutLastSpaces(glyphs: Glyph[]): Glyph[] {
  return glyphs.slice(0, glyphs.findLastIndex(glyph => glyph.character !== ' ') + 1);
}

function measureLine(glyphs: Glyph[], fallback: TextLook, least: number): { width: number; ascent: number; descent: number } {
  let width = 0;
  let ascent = 0;
  let descent = 0;
  let last: TextLook | null = null;
  for (const { width: own, look } of glyphs.length > 0 ? glyphs : [{ width: 0, look: fallback }]) {
    width += own;
    if (look === last) continue;
    last = look;
    const measures = fonts.measures(look.font, look.bold);
    ascent = Math.max(ascent, measures.ascent * look.size);
    descent = Math.max(descent, measures.descent * look.size);
  }
  const missing = Math.max(0, least - ascent - descent) / 2;
  return { width, ascent: ascent + missing, descent: descent + missing };
}

function addRuns(runs: GlyphRun[], glyphs: Glyph[], x: number, y: number): void {
  let run: GlyphRun | null = null;
  let look: TextLook | null = null;
  for (const glyph of glyphs) {
    if (run === null || glyph.look !== look) {
      look = glyph.look;
      run = { ...look, text: '', x, y, width: 0 };
      runs.push(run);
    }
    run.text += glyph.character;
    run.width += glyph.width;
    x += glyph.width;
  }
}

/** Kinds of battle numbers, and how large each is written. */
export const glyphSizes = { n1_: 44, n2_: 56, n3_: 46, n4_: 38, n5_: 56 } as const;
export type GlyphKind = keyof typeof glyphSizes;

const advance = (size: number, glyph: string) => Math.round(size * (glyph === '1' ? 0.5 : glyph === '+' ? 0.62 : 0.57));

/** How far each glyph moves the next one on. Their outlines overlap. */
export const advances = Object.fromEntries(
  Object.entries(glyphSizes).map(([kind, size]) => [
    kind,
    Object.fromEntries([...'+-0123456789'].map(glyph => [glyph, advance(size, glyph)])),
  ]),
) as Readonly<Record<GlyphKind, Readonly<Record<string, number>>>>;

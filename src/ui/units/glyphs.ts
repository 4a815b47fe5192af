/** Kinds of battle numbers. */
export const glyphKinds = ['n1_', 'n2_', 'n3_', 'n4_', 'n5_'] as const;
export type GlyphKind = (typeof glyphKinds)[number];

/** How far each glyph moves the next one on. Their outlines overlap. */
export const advances: Readonly<Record<string, number>> = {
  ...{ '+': 30, '-': 26, 1: 21 },
  ...Object.fromEntries([0, 2, 3, 4, 5, 6, 7, 8, 9].map(digit => [digit, 26])),
};

import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import type { FontFace } from '../../src/engine/text/fonts';
import { isWide } from '../../src/engine/text/wide';
import { place, root } from '../files';
import { charactersInUse, traditionalForms } from './characters';

const sources = 'node_modules/@expo-google-fonts/noto-serif-sc';
const table = 'src/generated/fonts.ts';

// Thinner strokes than Medium's fade at the size of notes.
const weights = { 400: '500Medium', 700: '700Bold' };

/** The second name is the one under which the client asks for the traditional characters. */
const families = [
  { name: 'NotoSerifSC', forms: async (characters: string) => characters },
  { name: 'NotoSansTC-Bold', forms: traditionalForms },
];

/** Under these names the client asks for the fonts of Vietnamese and Korean: the first family stands in for them. */
const others = ['UTM Cafeta', 'H-SiuNiu-Bold'];

/** Cuts the fonts down to the characters in use, and writes down their widths for measuring without a page. */
export async function buildFonts(): Promise<void> {
  const characters = await charactersInUse();
  const mark = `// ${hashOf(characters)}`;
  const files = families.flatMap(({ name }) => Object.keys(weights).map(weight => fileOf(name, weight)));
  if (existsSync(join(root, table)) && read(table).startsWith(mark) && files.every(file => existsSync(join(root, file)))) return;

  const faces = await Promise.all(
    families.map(async ({ name, forms }) => {
      const kept = await forms(characters);
      const built = Object.entries(weights).map(([weight, folder]) =>
        buildFace(fileOf(name, weight), Number(weight), folder, kept),
      );
      return [name, await Promise.all(built)];
    }),
  );
  // The fonts' licence wants to go with them.
  await place('res/font/LICENSE.txt', read(`${sources}/LICENSE_FONT`));
  await place(
    table,
    `${mark}
import type { FontFace } from '../engine/text/fonts';

export const fontFaces: Record<string, FontFace[]> = ${JSON.stringify(Object.fromEntries(faces), null, 1)};
for (const name of ${JSON.stringify(others)}) fontFaces[name] = fontFaces.${families[0].name};
`,
  );
}

async function buildFace(file: string, weight: number, folder: string, characters: string): Promise<FontFace> {
  const { plain, packed } = await subset(join(root, sources, folder, `NotoSerifSC_${folder}.ttf`), characters);
  await place(file, packed);
  return { weight, file, ...(await measuresOf(plain, characters)) };
}

function fileOf(family: string, weight: string): string {
  return `res/font/${family}-${weight}.woff2`;
}

function hashOf(characters: string): string {
  const hash = createHash('sha1')
    .update(characters)
    .update(read(`${sources}/package.json`));
  for (const part of ['build.ts', 'characters.ts', 'subset.worker.mjs'])
    hash.update(readFileSync(join(import.meta.dirname, part)));
  return hash.digest('hex');
}

function subset(source: string, characters: string): Promise<{ plain: Uint8Array; packed: Uint8Array }> {
  return new Promise((done, fail) => {
    const worker = new Worker(join(import.meta.dirname, 'subset.worker.mjs'), { workerData: { source, characters } });
    worker.once('message', done).once('error', fail);
  });
}

/** Ascent, descent and the characters by width, all in thousandths of the font size. Wide characters measure 1000 and stay out. */
async function measuresOf(bytes: Uint8Array, characters: string): Promise<Pick<FontFace, 'ascent' | 'descent' | 'widths'>> {
  const { default: opentype } = await import('opentype.js');
  const font = opentype.parse(bytes.slice().buffer);
  const scale = 1000 / font.unitsPerEm;
  const widths: Record<number, string> = {};
  for (const character of characters) {
    if (!font.hasChar(character)) continue;
    const width = Math.round(font.charToGlyph(character).advanceWidth! * scale);
    if (width !== 1000 || !isWide(character.codePointAt(0)!)) widths[width] = (widths[width] ?? '') + character;
  }
  return { ascent: font.tables.os2.sTypoAscender * scale, descent: -font.tables.os2.sTypoDescender * scale, widths };
}

function read(path: string): string {
  return readFileSync(join(root, path), 'utf8');
}

import { buildFonts } from './fonts/build';
import { generateNet } from './net/generate';
import { buildResources } from './resources/build';
import { buildScenes } from './scene/build';

/** Makes every generated file that is missing or out of date. */
export async function generate(): Promise<void> {
  await Promise.all([buildFonts(), generateNet()]);
  await buildScenes();
  await buildResources();
}

if (import.meta.filename === process.argv[1]) await generate();

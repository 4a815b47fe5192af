import { buildData } from './data/build';
import { buildSkeletons } from './figures/build';
import { buildFonts } from './fonts/build';
import { buildLang } from './lang/build';
import { generateNet } from './net/generate';
import { buildResources } from './resources/build';
import { buildSounds } from './sound/build';

/** Makes every generated file that is missing or out of date. */
export async function generate({ ids = 'none' }: { ids?: 'none' | 'world' } = {}): Promise<void> {
  await Promise.all([buildFonts(), generateNet(), buildData(), buildSounds()]);
  // Scenes are measured with the engine's own text, which needs the widths of the fonts to load.
  const { buildScenes } = await import('./scene/build');
  await buildScenes();
  await Promise.all([buildLang(), buildResources({ ids }), buildSkeletons({ ids })]);
}

if (process.argv[1] === import.meta.filename) await generate();

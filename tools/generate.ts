/*
 * Gives each build step a text that stands for its input and hands it to `once`, together with a
 * function that imports the builder only when the step must run. Steps are awaited one after
 * another, since later ones can need files that earlier ones write. An error in a step ends the
 * run before the record is kept, so steps finished in that run are not noted for the next.
 */
import { filesIn, keepRecord, once } from './files';
import { codeOf, hashOf, inFile, keepFacts } from './sources';

/**
 * Makes every generated file that is missing or out of date. A step whose input is the same as last time is passed over
 * before its code is even loaded.
 */
export async function generate({ ids = 'none' }: { ids?: 'none' | 'world' } = {}): Promise<void> {
  const schema = await filesIn('src/net/schema', /\.ts$/);
  // The index must stay first: `packArt` gets the list without it.
  const art = ['art/index.ts', ...(await filesIn('src', /\/art\.ts$/))];
  const scenes = await filesIn('src', /\.scene\.tsx$/);

  const { charactersInUse } = await import('./fonts/characters');
  await once('fonts', `${await codeOf('tools/fonts/build.ts')} ${hashOf(await charactersInUse())}`, async () =>
    (await import('./fonts/build')).buildFonts(),
  );
  await once('net', await codeOf('tools/net/build.ts', ...schema), async () => (await import('./net/build')).buildNet());
  await once('data', await codeOf('tools/data/build.ts'), async () => (await import('./data/build')).buildData());
  await once('sounds', await codeOf('tools/sound/build.ts'), async () => (await import('./sound/build')).buildSounds());
  // Scenes are measured with the engine's own text, which needs the widths of the fonts to load.
  await once('scenes', await codeOf('tools/scene/build.ts', ...art, ...scenes), async () =>
    (await import('./scene/build')).buildScenes(),
  );

  const { textsInUse } = await import('./lang/texts');
  const texts = JSON.stringify([...(await textsInUse()).keys()]);
  // The hashes keep the order of the files, so unchanged translations give the same input.
  const translations = await Promise.all(
    [...(await filesIn('src', /\/lang\.\w+\.json$/)), ...(await filesIn('server', /\/lang\.\w+\.json$/))].map(file =>
      inFile(file, 'hash', hashOf),
    ),
  );
  await once('lang', [await codeOf('tools/lang/build.ts'), hashOf(texts), ...translations].join(), async () =>
    (await import('./lang/build')).buildLang(),
  );

  const { named } = await import('./resources/named');
  const wanted = hashOf(JSON.stringify(await named()));
  // `ids` is part of the step's name, so the two kinds of run keep separate records and don't make
  // each other out of date.
  await once(`pictures ${ids}`, [await codeOf('tools/resources/build.ts', ...art), wanted].join(), async () =>
    (await import('./resources/build')).buildResources({ ids }),
  );
  await once('art', await codeOf('tools/resources/packedArt.ts', ...art), async () =>
    (await import('./resources/packedArt')).packArt(art.slice(1)),
  );
  await once(`skeletons ${ids}`, await codeOf('tools/figures/build.ts', ...art), async () =>
    (await import('./figures/build')).buildSkeletons({ ids }),
  );
  await keepFacts();
  await keepRecord();
}

// Builds only when started as a program; an import just gets the function.
if (process.argv[1] === import.meta.filename) await generate();

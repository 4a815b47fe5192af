import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Art } from '../../art';
import { place, root } from '../files';

const file = '.cache/art.cjs';

/** All that knows how pictures look, in one file: each test loads it anew, and would take a while over hundreds. */
export async function packArt(sources: string[]): Promise<void> {
  const { build } = await import('esbuild');
  const imports = ['./art/pictures', ...sources.map(source => `./${source}`)].map(source => `import ${JSON.stringify(source)};`);
  const { outputFiles } = await build({
    stdin: { contents: `${imports.join('\n')}\nexport { artFor } from './art/lookUp';`, resolveDir: root },
    bundle: true,
    format: 'cjs',
    platform: 'node',
    packages: 'external',
    define: { 'import.meta.url': '__filename' },
    write: false,
  });
  await place(file, outputFiles[0].contents);
}

let packed: { artFor(address: string): Art } | null = null;

/** The same as that of `art/`, for who needs to know sizes only. */
export const artFor = (address: string): Art => {
  packed ??= createRequire(import.meta.url)(join(root, file)) as NonNullable<typeof packed>;
  return packed.artFor(address);
};

/*
 * Loads all the art and passes on its lookups: importing it runs the shared pictures, then each
 * art.ts below src.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import './pictures';
import { statedIn } from './rules';

export type { Art } from './kit';
export * from './lookUp';
export { namedAddresses, numberedAddresses, statedAnimations, statedAtlases, statedFiles } from './rules';

const source = join(import.meta.dirname, '../src');
const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).map(file => file.replaceAll('\\', '/'));
// Sorted, so that the order doesn't hang on the file system; `statedIn` gets the path before that
// file's own statements run.
for (const file of files.filter(file => file.endsWith('/art.ts')).sort()) {
  statedIn(`src/${file}`);
  await import(pathToFileURL(join(source, file)).href);
}

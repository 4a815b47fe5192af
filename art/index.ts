import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import './pictures';
import { statedIn } from './rules';

export type { Art } from './kit';
export * from './lookUp';
export { namedAddresses, numberedAddresses, statedAnimations } from './rules';

const source = join(import.meta.dirname, '../src');
const features = ['game', 'minigames'].flatMap(room => readdirSync(join(source, room)).map(name => `${room}/${name}`));
for (const folder of ['ui', ...features.sort()]) {
  const file = join(source, folder, 'art.ts');
  if (!existsSync(file)) continue;
  statedIn(`src/${folder}/art.ts`);
  await import(pathToFileURL(file).href);
}

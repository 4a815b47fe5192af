import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';
import { root } from './files';

/** The folders of `src/`. Each imports only from itself and from those before it. */
const folders = ['engine', 'core', 'net', 'platform', 'ui', 'game', 'minigames', 'start'];

/** Where the class of a feature stands that others call, but that never entered itself where they call it. */
export function missingEntries(): string[] {
  const sources = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
    .filter(name => name.endsWith('.ts') && !name.endsWith('.test.ts'))
    .map(name => [name, readFileSync(join(root, 'src', name), 'utf8')] as const);
  const entered = new Set(sources.flatMap(([, text]) => [...text.matchAll(/^features\.(\w+) = /gm)].map(([, name]) => name)));
  const classes = new Map(
    sources.flatMap(([file, text]) =>
      [...text.matchAll(/^export (?:abstract )?(?:class|const|function) (\w+)/gm)].map(([, name]) => [name, file] as const),
    ),
  );
  const found: string[] = [];
  for (const [file, text] of sources)
    for (const [, entries] of text.matchAll(/^ {2}interface Features \{\n(.*?)^ {2}\}/gms))
      for (const [, name] of entries.matchAll(/^ {4}(\w+)[:(]/gm)) {
        const place = file.endsWith('calls.ts') ? classes.get(name) : file;
        if (place && !entered.has(name)) found.push(`src/${place}: features.${name} = … is missing`);
      }
  return found;
}

/** Loaded before the first screen, with all that they import. */
const first = /^(game\/(login|servers)|minigames\/hub)\//;

/**
 * Imports that reach up, that bring drawing, server or tools into the client, or the renderer library past its own folder.
 * What a feature's server answers has no place in its pictures: each change there would have all of them drawn anew.
 */
export function misplacedImports(): string[] {
  const found: string[] = [];
  for (const name of readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })) {
    const own = folders.indexOf(name.split(sep)[0]);
    if (own < 0 || !name.endsWith('.ts') || /\.test\.ts$|(^|\/)server\.ts$/.test(name)) continue;
    const file = join(root, 'src', name);
    const isArt = /(^|\/)art\.ts$/.test(name);
    for (const [, path] of readFileSync(file, 'utf8').matchAll(/^\s*(?:import|export)\b(?:[^'"]*?\bfrom)? ['"]([^'"]+)['"]/gm)) {
      const target = path.startsWith('.') ? relative(join(root, 'src'), join(dirname(file), path)) : '';
      const [other] = target.split(sep);
      const isRenderer = path.startsWith('pixi.js') && !name.startsWith(join('engine', 'display'));
      const isForeign = other === '..' || path.startsWith('#') || /^\.{1,2}\/.*\b(server|art)$/.test(path);
      const isLater = first.test(name) && /^(game|minigames)\/.+\//.test(target) && !first.test(target);
      const isWrong = isArt ? /\/server$/.test(path) : folders.indexOf(other) > own || isRenderer || isForeign || isLater;
      if (isWrong) found.push(`src/${name} imports ${path}`);
    }
  }
  return found;
}

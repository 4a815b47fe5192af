/*
 * Boils files and what they import down to one hash. codeOf has reachedFrom follow the imports,
 * then hashes the hashes of all files reached. Both steps go through inFile, which holds its
 * results in memory; only keepFacts writes them to disk, so it has to be called once the work is
 * done.
 */
import { createHash } from 'node:crypto';
import { readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import pkg from '../package.json' with { type: 'json' };
import { place, readJson, root } from './files';

type Facts = { version: string } & Record<string, unknown>;

const store = '.cache/sources.json';
let known: Record<string, Facts> | null = null;
let changed = false;

/** What `read` finds in a file, worked out once for each of the file's versions. */
export async function inFile<T>(file: string, what: string, read: (text: string) => T | Promise<T>): Promise<T> {
  known ??= readJson(store) as Record<string, Facts>;
  const { mtimeMs, size } = statSync(join(root, file));
  // Time and size stand for the content. If either differs, the whole entry is dropped, hash and
  // imports alike.
  const version = `${mtimeMs} ${size}`;
  if (known[file]?.version !== version) known[file] = { version };
  const facts = known[file];
  if (!(what in facts)) {
    facts[what] = await read(readFileSync(join(root, file), 'utf8'));
    changed = true;
  }
  return facts[what] as T;
}

/** For the next run. */
export async function keepFacts(): Promise<void> {
  if (!changed) return;
  // Cleared before the wait, so that a fact found during the writing marks the store as changed
  // again.
  changed = false;
  await place(store, JSON.stringify(known));
}

export const hashOf = (text: string) => createHash('sha1').update(text).digest('base64url');

/** Changes whenever one of these files does, or any that they import. */
export async function codeOf(...files: string[]): Promise<string> {
  const reached = await reachedFrom(files);
  // Sorted, so that the order in which imports are found doesn't alter the hash.
  const hashes = await Promise.all(reached.sort().map(async file => `${file} ${await inFile(file, 'hash', hashOf)}`));
  return hashOf([await inFile('package-lock.json', 'hash', hashOf), ...hashes].join('\n'));
}

/** The files themselves, and what of the project they import, near and far. Types that are imported alone don't count. */
async function reachedFrom(files: string[]): Promise<string[]> {
  const reached = new Set(files);
  // The loop over a Set also visits what is added on the way, which follows imports of imports. A
  // file already in it isn't added twice, so circles end.
  for (const file of reached)
    if (/\.tsx?$/.test(file))
      for (const path of await inFile(file, 'imports', importsIn)) {
        const found = fileAt(path.startsWith('.') ? join(dirname(file), path) : pkg.imports[path as keyof typeof pkg.imports]);
        if (found) reached.add(found);
      }
  return [...reached];
}

function importsIn(text: string): string[] {
  // Takes './files' but not 'vitest': a path must begin with a dot or #.
  const own = /^(?:import|export)(?! type)\b(?:[^'";]*?\bfrom)? ?['"]([.#][^'"]+)['"]|\bimport\(['"]([.#][^'"]+)['"]\)/gm;
  return [...text.matchAll(own)].map(([, fixed, late]) => fixed ?? late);
}

const places = new Map<string, string | undefined>();

function fileAt(path: string): string | undefined {
  const known = places.get(path);
  if (known && isFile(known)) return known;
  // For tools/files the second guess, tools/files.ts, fits. A folder is no file, so it falls
  // through to its index.ts.
  const found = [path, `${path}.ts`, `${path}.tsx`, `${path}/index.ts`].find(isFile);
  places.set(path, found);
  return found?.replaceAll('\\', '/');
}

const isFile = (path: string) => statSync(join(root, path), { throwIfNoEntry: false })?.isFile() ?? false;

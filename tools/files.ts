import { createHash, randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

export const root = join(import.meta.dirname, '..');

/** The files of a kind below a folder, with their paths from the project's own folder. */
export async function filesIn(folder: string, kind: RegExp): Promise<string[]> {
  const names = await readdir(join(root, folder), { recursive: true }).catch(() => []);
  return names
    .map(name => join(folder, name).replaceAll('\\', '/'))
    .filter(path => kind.test(path))
    .sort();
}

/** What this run has written or found up to date. */
export const placed = new Set<string>();

/** Writes a file whole or not at all, and only when its content changes. */
export async function place(path: string, content: Uint8Array | string): Promise<void> {
  placed.add(path);
  const file = join(root, path);
  const old = await readFile(file).catch(() => null);
  if (old?.equals(Buffer.from(content))) return;
  const draft = `${file}.${randomUUID()}`;
  const write = async () => {
    await mkdir(dirname(file), { recursive: true });
    await writeFile(draft, content);
    await rename(draft, file);
  };
  // Another run may clear the folder of what is out of date at this moment.
  await write().catch(write);
}

// What the tools themselves do with a drawing counts as input too.
const tools = ['atlas.ts', 'draw.ts'].map(name => readFileSync(join(root, 'tools/resources', name), 'utf8')).join('');
const running = new Map<string, Promise<Buffer>>();

/** What `make` gives for an input seen before is read from the cache. */
export function cached(input: string, make: () => Promise<Buffer>): Promise<Buffer> {
  const path = join('.cache/pictures', createHash('sha1').update(tools).update(input).digest('hex'));
  let result = running.get(path);
  if (!result) {
    result = readFile(join(root, path)).catch(async () => {
      const content = await make();
      await place(path, content);
      return content;
    });
    running.set(path, result);
    result.finally(() => running.delete(path)).catch(() => {});
  }
  return result;
}

/** Runs `work` over a list, a few at a time. */
export async function each<T>(list: Iterable<T>, work: (item: T) => Promise<void>): Promise<void> {
  const items = [...list];
  await Promise.all(
    Array.from({ length: 16 }, async () => {
      for (let item = items.pop(); item !== undefined; item = items.pop()) await work(item);
    }),
  );
}

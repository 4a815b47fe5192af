import { AsyncLocalStorage } from 'node:async_hooks';
import { createHash, randomUUID } from 'node:crypto';
import { readFileSync, statSync } from 'node:fs';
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

interface Done {
  input: string;
  /** When each file was written that came of it. */
  made: Record<string, number>;
}

const record = '.cache/done.json';
let steps: Record<string, Done> | null = null;
let changed = false;
/** What the step in which the present code runs has made so far. */
const within = new AsyncLocalStorage<Set<string>>();

const writtenAt = (path: string) => statSync(join(root, path), { throwIfNoEntry: false })?.mtimeMs;

/** Does a step of the build, unless it was done with the same input before and all that it made still stands. */
export async function once(step: string, input: string, work: () => Promise<unknown>): Promise<void> {
  steps ??= readJson(record) as Record<string, Done>;
  const last = steps[step];
  let made = new Set<string>();
  if (last?.input === input && Object.entries(last.made).every(([path, time]) => writtenAt(path) === time))
    made = new Set(Object.keys(last.made));
  else {
    await within.run(made, work);
    steps[step] = { input, made: Object.fromEntries([...made].map(path => [path, writtenAt(path)!])) };
    changed = true;
  }
  const outer = within.getStore();
  for (const path of made) {
    placed.add(path);
    outer?.add(path);
  }
}

/** For the next run. */
export async function keepRecord(): Promise<void> {
  if (changed) await place(record, JSON.stringify(steps));
  changed = false;
}

/** Empty when there is no such file, or only a part of it. */
export function readJson(path: string): Record<string, unknown> {
  try {
    return JSON.parse(readFileSync(join(root, path), 'utf8'));
  } catch {
    return {};
  }
}

/** Writes a file whole or not at all, and only when its content changes. */
export async function place(path: string, content: Uint8Array | string): Promise<void> {
  placed.add(path);
  if (!path.startsWith('.cache/')) within.getStore()?.add(path);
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

import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

export const root = join(import.meta.dirname, '../..');

/** Writes a file whole or not at all, and only when its content changes. */
export async function place(path: string, content: Buffer | string): Promise<void> {
  const file = join(root, path);
  const old = await readFile(file).catch(() => null);
  if (old?.equals(Buffer.from(content))) return;
  await mkdir(dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}.tmp`;
  await writeFile(draft, content);
  await rename(draft, file);
}

/** What `make` gives for an input seen before is read from the cache. */
export async function cached(input: string, make: () => Promise<Buffer>): Promise<Buffer> {
  const path = join('.cache/pictures', createHash('sha1').update(input).digest('hex'));
  try {
    return await readFile(join(root, path));
  } catch {
    const content = await make();
    await place(path, content);
    return content;
  }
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

/*
 * Compiles the scene sources into JSON files, and into types and a list of texts. `readScenes`
 * bundles and evaluates the sources, `buildScenes` registers their roots in the shared `scenes`
 * table and then compiles each one, and `typesOf` and `textsByFolder` draw on the compiled
 * results. Writing starts only after all scenes have compiled, so one that fails leaves the old
 * scene files as they were.
 */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'esbuild';
import { startScenes } from '../../src/start/scenes';
import { filesIn, place, root } from '../files';
import { type Compiled, compile } from './compile';
import type { Scene } from './index';
import { scenes } from './nested';

const folder = 'res/image/com/config';
const empty = { tag: 'page', props: {} };

/** Writes the scene files of every `*.scene.tsx`, which holds one scene or a list, and the types of their nodes. What has not changed is left alone. */
export async function buildScenes(): Promise<void> {
  const read = await readScenes();
  // A start scene without a source gets an empty page, so its file and type exist all the same.
  for (const path of startScenes)
    if (!read.some(scene => scene.path === path)) read.push({ file: 'src/start/scenes.ts', path, root: empty });
  // The table outlives a call: without clearing, a second build in one process would meet its own
  // paths and report duplicates. It is filled completely before the first compile.
  scenes.clear();
  for (const { file, path, root } of read) {
    if (scenes.has(path)) throw new Error(`${file}: there is another scene "${path}"`);
    scenes.set(path, root);
  }
  const compiled = read.map(({ file, path, root }) => within(file, () => ({ source: file, path, ...compile(path, root) })));
  const built = await filesIn(folder, /\.json$/);
  // A file whose path is not among the scenes is removed: `res/image/com/config/a/b.json` is cut
  // down to `a/b` for the lookup. No path is both removed and written, so the two can run side by
  // side.
  await Promise.all([
    ...built.filter(file => !scenes.has(file.slice(folder.length + 1, -5))).map(file => rm(join(root, file), { force: true })),
    ...compiled.map(({ path, file }) => place(`${folder}/${path}.json`, JSON.stringify(file))),
    place('src/generated/scenes.ts', typesOf(compiled)),
    place('src/generated/sceneTexts.json', JSON.stringify(textsByFolder(compiled), null, 1)),
  ]);
}

function within<T>(file: string, work: () => T): T {
  try {
    return work();
  } catch (error) {
    throw new Error(`${file}: ${(error as Error).message}`, { cause: error });
  }
}

/** Evaluates all scene sources in one bundle, so that they may share pieces and need nothing compiled beforehand. */
async function readScenes(): Promise<(Scene & { file: string })[]> {
  const files = await filesIn('src', /\.scene\.tsx$/);
  // The default export lists the scenes in the order of `files`, which is how each is matched to
  // its source later.
  const imports = files.map((file, i) => `import s${i} from ${JSON.stringify(`./${file}`)};`);
  // Node keeps an imported module by its URL, so a fresh name makes a later build evaluate the
  // sources anew.
  const bundle = join(root, `.cache/scenes.${process.pid}.${Date.now()}.mjs`);
  const { outputFiles } = await build({
    stdin: { contents: `${imports.join('\n')}\nexport default [${files.map((_, i) => `s${i}`)}];`, resolveDir: root },
    bundle: true,
    format: 'esm',
    platform: 'node',
    jsx: 'automatic',
    jsxImportSource: '#scene',
    sourcemap: 'inline',
    outfile: bundle,
    write: false,
    logLevel: 'silent',
  });
  await mkdir(dirname(bundle), { recursive: true });
  await writeFile(bundle, outputFiles[0].contents);
  try {
    const { default: read }: { default: (Scene | Scene[])[] } = await import(pathToFileURL(bundle).href);
    return read.flatMap((scenes, i) => [scenes].flat().map(scene => ({ file: files[i], ...scene })));
  } finally {
    await rm(bundle);
  }
}

function typesOf(compiled: ({ path: string } & Compiled)[]): string {
  const paths = compiled.map(({ path, members }) => `    '${path}': ${members};`);
  const rows = compiled
    .filter(({ rows }) => Object.keys(rows).length > 0)
    .map(
      ({ path, rows }) =>
        `    '${path}': { ${Object.entries(rows)
          .map(([name, type]) => `${name}: ${type}`)
          .join('; ')} };`,
    );
  return `// Made of the scenes by tools/scene.
import type * as Engine from '../engine';
import type { ListOf, NestedView, PanelOf, Row } from '../engine/scene/types';

declare global {
  interface ScenePaths {
${paths.join('\n')}
  }
  interface SceneRows {
${rows.join('\n')}
  }
}
`;
}

/** The Chinese texts that pass through the language table when they are shown, by the folder that brings their translations. */
function textsByFolder(compiled: { source: string; file: unknown }[]): Record<string, string[]> {
  const folders: Record<string, Set<string>> = {};
  for (const { source, file } of compiled) {
    const texts = (folders[dirname(source)] ??= new Set());
    // Used only to walk the whole tree: the replacer sees each key with its value, and the
    // resulting string is dropped. A `labels` value of `甲,乙` counts as two texts.
    JSON.stringify(file, (key, value) => {
      const shown = key === 'labels' ? String(value).split(',') : /^(text|label|prompt)$/.test(key) ? [value] : [];
      for (const text of shown) if (/[\u3400-\u9fff]/.test(text)) texts.add(text);
      return value;
    });
  }
  // Texts are sorted, so their order within the scenes does not show in the output; folders
  // without any are left out.
  return Object.fromEntries(
    Object.entries(folders).flatMap(([folder, texts]) => (texts.size ? [[folder, [...texts].sort()]] : [])),
  );
}

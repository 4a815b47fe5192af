import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { startVitest } from 'vitest/node';
import { filesIn, root } from './files';
import { generate } from './generate';
import { misplacedImports, missingEntries } from './imports';

// `npm test`, or `npm test -- <folder>` for the tests and screens of one feature. With --production, the build for
// players as well, in which a new one plays the guided beginning.
const {
  values: { production },
  positionals,
} = parseArgs({ allowPositionals: true, options: { production: { type: 'boolean' } } });
// Changes may have taken a folder away. Without any that is left, all tests would run.
const folders = positionals.filter(folder => existsSync(join(root, folder)));
if (positionals.length > 0 && folders.length === 0) {
  console.error(`There is nothing to test at ${positionals.join(', ')}`);
  process.exit(1);
}

// What the build for players holds is drawn first: the tests need much of it.
await generate({ ids: production ? 'world' : 'none' });

let passed = 0;
let failed = 0;
function report(name: string, trouble: string) {
  if (trouble) {
    failed++;
    console.log(`\n${name}:\n${trouble}`);
  } else passed++;
}

const checks = [
  run('Types', 'tsc', ['--incremental', '--tsBuildInfoFile', '.cache/types.json']),
  run('Format and lint', 'biome', ['check', '--reporter=concise', ...(folders.length ? folders : ['.'])]),
];
// Vitest takes a word for any path that contains it, so each file is named in full.
const named = folders.map(folder => (folder.endsWith('.ts') ? [folder] : filesIn(folder, /\.test\.tsx?$/)));
const files = (await Promise.all(named)).flat();
const features = folders.filter(folder => /^src\/(game|minigames)(\/|$)/.test(folder));
const screens = 'test/screens1.test.ts';
if (features.length > 0 && !files.includes(screens)) {
  process.env.SCREENS_OF = features.join(' ');
  files.push(screens);
}
if (files.length > 0 && !files.some(file => file.endsWith('.browser.test.ts'))) process.env.WITHOUT_BROWSER = 'yes';
const vitest = await startVitest('test', folders.length > 0 && files.length === 0 ? ['no tests'] : files, {
  watch: false,
  passWithNoTests: true,
});
for (const module of vitest.state.getTestModules()) {
  for (const error of module.errors()) report(module.moduleId, error.message);
  for (const test of module.children.allTests()) {
    const { state } = test.result();
    if (state === 'failed') failed++;
    if (state === 'passed') passed++;
  }
}
for (const error of vitest.state.getUnhandledErrors()) report('Unhandled error', String((error as Error).stack ?? error));
await vitest.close();
for (const check of await Promise.all(checks)) report(...check);
report('Imports between folders', misplacedImports().join('\n'));
report('Features that others call', missingEntries().join('\n'));
if (production) {
  const { openProduction } = await import('./production');
  report('Production build', (await openProduction()).errors.join('\n'));
  const { playBeginning } = await import('./beginning');
  report('The guided beginning, tap by tap', await playBeginning());
}

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);

function run(name: string, command: string, args: string[]): Promise<[string, string]> {
  return new Promise(done => {
    const child = spawn(join(root, 'node_modules', '.bin', command), args, { cwd: root });
    let output = '';
    child.stdout.on('data', data => (output += data));
    child.stderr.on('data', data => (output += data));
    child.on('close', code => done([name, code ? output || `${command} ended with ${code}` : '']));
  });
}

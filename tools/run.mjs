// `node tools/run.mjs <tool> [arguments]` runs tools/<tool>.ts, installing what is missing first.
// It runs before anything is installed, so it may use nothing but Node itself.
import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmdirSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** Installs the packages of the lock file, unless they stand already. */
function installPackages() {
  const wanted = createHash('sha1')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const stamp = join(root, 'node_modules', '.installed');
  const stands = () => existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted;
  if (stands()) return;
  withLock(join(root, '.install-lock'), () => {
    if (stands()) return;
    console.log('Installing packages ...');
    execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { cwd: root, stdio: 'inherit' });
    writeFileSync(stamp, wanted);
  });
}

// Two runs started side by side must not install into one folder at once.
function withLock(path, work) {
  const pause = new Int32Array(new SharedArrayBuffer(4));
  for (;;) {
    try {
      mkdirSync(path);
      break;
    } catch (error) {
      if (error.code !== 'EEXIST') throw error;
      const age = Date.now() - (statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? Date.now());
      if (age > 600_000) rmdirSync(path);
      else Atomics.wait(pause, 0, 0, 500);
    }
  }
  try {
    work();
  } finally {
    rmdirSync(path);
  }
}

const [tool, ...args] = process.argv.slice(2);
installPackages();
const result = spawnSync(process.execPath, ['--import', 'tsx', join(root, 'tools', `${tool}.ts`), ...args], {
  cwd: root,
  stdio: 'inherit',
});
process.exit(result.status ?? 1);

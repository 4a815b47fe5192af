import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Flags under which headless Chromium draws WebGL on a machine without a graphics card. */
export const chromiumArgs = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--no-first-run',
];

/** Chromium's path: the setting CHROMIUM, else the first on PATH; installed from the system's packages where that may be done. */
export function findChromium(): string {
  const found = process.env.CHROMIUM ?? onPath();
  if (found) return found;
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    console.log('Installing Chromium ...');
    aptGet('update', '-q');
    aptGet('install', '-qy', 'chromium');
    const installed = onPath();
    if (installed) return installed;
  }
  throw new Error('Chromium is needed: install your system\'s package "chromium", or set CHROMIUM to a browser\'s path.');
}

/** Waits while another installation is going on. By itself apt-get does so for one of its locks, and gives up at the others. */
function aptGet(...args: string[]): void {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive', LC_ALL: 'C' };
  for (let tries = 0; ; tries++) {
    const { status, stderr } = spawnSync('apt-get', ['-o', 'DPkg::Lock::Timeout=300', ...args], { env, encoding: 'utf8' });
    if (status === 0) return;
    if (tries === 60 || !stderr.includes('Could not get lock')) throw new Error(`apt-get ${args[0]} failed:\n${stderr}`);
    spawnSync('sleep', ['5']);
  }
}

function onPath(): string | undefined {
  for (const folder of (process.env.PATH ?? '').split(delimiter))
    for (const name of names) {
      const path = join(folder, name);
      try {
        accessSync(path, constants.X_OK);
        return path;
      } catch {}
    }
}

import { readdirSync, rmSync } from 'node:fs';
import { stat } from 'node:fs/promises';
import { createServer, type Socket } from 'node:net';
import { createInterface } from 'node:readline';
import { build } from 'esbuild';
import { filesIn, root } from '../files';
import { door } from './door';
import { Studio, type Wish } from './studio';

// Keeps a browser with the game at hand between calls of `npm run shots`, and ends when nobody has called for a while.
const PATIENCE = 5 * 60_000;

const began = Date.now() - process.uptime() * 1000;
// Those that were ended by force have left their pages.
for (const name of readdirSync(`${root}/.cache`))
  if (name.startsWith('shots-')) rmSync(`${root}/.cache/${name}`, { recursive: true, force: true });
const studio = new Studio();
const opened = studio.open(() => process.exit());
const features = () => filesIn('src', /\/(art|server)\.ts$/);
const known = features();
const own = opened.then(ownSources);

let work: Promise<void> = Promise.resolve();
const server = createServer(socket => {
  socket.on('error', () => {});
  createInterface(socket).once('line', line => {
    work = work.then(() => serve(socket, JSON.parse(line)));
  });
});
server.on('error', () => process.exit());
if (process.platform !== 'win32') rmSync(door, { force: true });
server.listen(door);
let rest = setTimeout(leave, PATIENCE);

async function serve(socket: Socket, wish: Wish): Promise<void> {
  if (socket.destroyed) return;
  clearTimeout(rest);
  // A screen may hang, and who has waited in vain calls again.
  const abandoned = () => process.exit();
  socket.once('close', abandoned);
  const say = (message: object) => void socket.write(`${JSON.stringify(message)}\n`);
  const write = (text: unknown) => {
    say({ text: String(text) });
    return true;
  };
  process.stdout.write = process.stderr.write = write as typeof process.stdout.write;
  await opened;
  const times = await Promise.all((await own).map(changed));
  if (Math.max(...times) > began || (await features()).join() !== (await known).join()) {
    server.close();
    socket.off('close', abandoned).end();
    return leave();
  }
  try {
    const files = (await Promise.all(['src', 'bin', 'art', 'server', 'tools'].map(folder => filesIn(folder, /\.\w+$/)))).flat();
    const sources = files.filter(file => !file.startsWith('src/generated/'));
    await studio.shoot(wish, JSON.stringify([sources.length, Math.max(...(await Promise.all(sources.map(changed))))]));
  } catch (error) {
    say({ text: `${(error as Error).stack ?? error}\n`, failed: true });
  }
  socket.off('close', abandoned);
  say({ done: true });
  socket.end();
  rest = setTimeout(leave, PATIENCE);
}

async function leave(): Promise<void> {
  await studio.close();
  process.exit();
}

/** A file that is gone has changed, too. */
const changed = (file: string) =>
  stat(`${root}/${file}`).then(
    ({ mtimeMs }) => mtimeMs,
    () => Number.POSITIVE_INFINITY,
  );

/** Every file of the project that runs in this process: what the tools import, and what features bring along. */
async function ownSources(): Promise<string[]> {
  const { metafile } = await build({
    absWorkingDir: root,
    entryPoints: ['tools/shots/keeper.ts', ...(await known)],
    bundle: true,
    write: false,
    outdir: '.cache',
    metafile: true,
    packages: 'external',
    platform: 'node',
    format: 'esm',
    logLevel: 'silent',
  });
  return Object.keys(metafile.inputs);
}

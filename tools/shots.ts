import { spawn } from 'node:child_process';
import { mkdirSync, openSync } from 'node:fs';
import { connect, type Socket } from 'node:net';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { root } from './files';
import { door } from './shots/door';

// `npm run shots [Screen ...]`: pictures of the screens with all their states, at both heights, and a contact sheet, in
// shots/. Without names, of all screens. `Screen:state` takes one state, as the `ways.ts` of the feature names it;
// `Screen:code` runs code in the page when the screen is open, with `panel` and `game` at hand.
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    out: { type: 'string', default: 'shots' },
    account: { type: 'string', default: 'shots' },
    lang: { type: 'string', default: 'cn' },
  },
});
const wish = { screens: positionals, ...values };

const trouble = 'No pictures can be taken: see .cache/shots.log';
process.chdir(root);
if (process.env.CI) {
  const { Studio } = await import('./shots/studio');
  const studio = new Studio();
  await studio.open();
  await studio.shoot(wish, '');
  await studio.close();
  process.exit();
}
// The keeper leaves when the code that it runs itself has changed.
for (let tries = 3; !(await ask(await reach())); ) if (--tries === 0) throw new Error(trouble);

/** The keeper's attention; one is started where none is. */
async function reach(): Promise<Socket> {
  for (let tries = 0; ; tries++) {
    const socket = await new Promise<Socket | null>(done => {
      const socket = connect(door, () => done(socket)).once('error', () => done(null));
    });
    if (socket) return socket;
    if (tries === 0) startKeeper();
    if (tries > 600) throw new Error(trouble);
    await new Promise(done => setTimeout(done, 50));
  }
}

function startKeeper(): void {
  mkdirSync('.cache', { recursive: true });
  const log = openSync('.cache/shots.log', 'w');
  spawn(process.execPath, ['--import', 'tsx', join(root, 'tools/shots/keeper.ts')], {
    detached: true,
    stdio: ['ignore', log, log],
  }).unref();
}

/** Whether the keeper has taken the pictures, or failed to; what it says in the meantime is printed. */
function ask(socket: Socket): Promise<boolean> {
  return new Promise(done => {
    let said = '';
    socket.setEncoding('utf8').on('data', text => {
      said += text;
      const end = said.lastIndexOf('\n') + 1;
      for (const line of said.slice(0, end).split('\n').slice(0, -1)) {
        const message = JSON.parse(line);
        if (message.text) process.stdout.write(message.text);
        if (message.failed) process.exitCode = 1;
        if (message.done) done(true);
      }
      said = said.slice(end);
    });
    socket.on('error', () => {}).on('close', () => done(false));
    socket.write(`${JSON.stringify(wish)}\n`);
  });
}

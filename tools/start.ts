/*
 * Starts a game server and a web server, builds the client into the folder the web server reads,
 * and prints the addresses to play at. The web server is told the game server's port and writes it
 * into the pages, so any pair of ports will do.
 */
import { existsSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import { accountsFolder, startServer } from '../server';
import { folders } from '../src/minigames/hub/games';
import { root } from './files';
import { buildPlay } from './play';
import { GAME_PORT, serveWeb } from './web';

// `npm start`: plays the client against the local game server.
const folder = '.cache/play';
const { url } = await serve();
console.log('Building the client ...');
await buildPlay(folder);
console.log(`\nPlay at ${url}`);
/**
 * The first IPv4 address that other devices can reach, if there is one.
 */
const inNetwork = Object.values(networkInterfaces())
  .flat()
  .find(address => address?.family === 'IPv4' && !address.internal);
if (inNetwork) console.log(`On a phone in the same network: ${url.replace('localhost', inNetwork.address)}`);
console.log(`As from a publisher's portal: ${url}_app.html?host=${new URL(url).origin}&account=test`);
console.log(`In an app that is played by the page: ${url}host.html?pf=wx&platform=pav`);

const games = Object.entries(folders).filter(([, folder]) => existsSync(join(root, `src/minigames/${folder}/game.ts`)));
console.log(`With a mini game before the city: ${games.map(([id, folder]) => `${url}?game=${id} (${folder})`).join(', ')}`);

/** Several may play side by side: each takes the first pair of ports that is free. */
async function serve(nth = 0) {
  // Tries 8192 with 8080, then 8193 with 8081, and so on.
  try {
    const game = await startServer({ port: GAME_PORT + nth, accounts: accountsFolder });
    try {
      return await serveWeb(join(root, folder), 8080 + nth, game.port);
    } catch (error) {
      // Without this the game server would keep its port while the next pair is tried.
      await game.close();
      throw error;
    }
  } catch (error) {
    // Only a taken port leads to another try; after nth 100 that error is thrown too.
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE' || nth > 99) throw error;
    return serve(nth + 1);
  }
}

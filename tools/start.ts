import { networkInterfaces } from 'node:os';
import { accountsFolder, startServer } from '../server';
import { servePlay } from './play';

// `npm start`: plays the client against the local game server.
await startServer({ accounts: accountsFolder }).catch(error => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${error.port} is taken: does the game run already?`);
  process.exit(1);
});
console.log('Building the client ...');
const { url } = await servePlay({ port: 8080 });
console.log(`\nPlay at ${url}`);
const inNetwork = Object.values(networkInterfaces())
  .flat()
  .find(address => address?.family === 'IPv4' && !address.internal);
if (inNetwork) console.log(`On a phone in the same network: ${url.replace('localhost', inNetwork.address)}`);
console.log(`As from a publisher's portal: ${url}_app.html?host=${new URL(url).origin}&account=test`);

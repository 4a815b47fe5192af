import { startServer } from '../server';
import { servePlay } from './play';

// `npm start`: plays the client against the local game server.
await startServer().catch(error => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${error.port} is taken: does the game run already?`);
  process.exit(1);
});
const { url } = await servePlay({ port: 8080 });
console.log(`\nPlay at ${url}`);
console.log(`As from a publisher's portal: ${url}_app.html?host=${new URL(url).origin}&account=test`);

import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { loadGame, type Session } from './game';

export type { Answers, Session } from './game';

export interface Server {
  port: number;
  sessions: Set<Session>;
  close(): Promise<void>;
}

/** Starts the local stand-in for the game server; port 0 takes a free one. */
export async function startServer({ port = 8192 } = {}): Promise<Server> {
  const game = await loadGame();
  const sessions = new Set<Session>();
  const server = new WebSocketServer({ port });
  await once(server, 'listening');

  server.on('connection', socket => {
    const session = game.join(socket);
    sessions.add(session);
    socket.on('close', () => {
      sessions.delete(session);
      session.end();
    });
    socket.on('error', error => console.error(error.message));
    socket.on('message', (frame: Buffer) => game.receive(session, frame));
  });

  return {
    port: (server.address() as AddressInfo).port,
    sessions,
    async close() {
      for (const socket of server.clients) socket.terminate();
      server.close();
      await once(server, 'close');
    },
  };
}

if (import.meta.filename === process.argv[1]) {
  const { port } = await startServer();
  console.log(`The local game server listens on port ${port}`);
}

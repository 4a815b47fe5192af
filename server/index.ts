import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { WebSocketServer } from 'ws';
import { loadGame } from './game';
import type { Session } from './session';

export type { Answers, Feature, Pieces } from './feature';
export type { Session } from './session';

export interface Server {
  port: number;
  sessions: Set<Session>;
  close(): Promise<void>;
}

/** Where players keep what they have; the setting `ACCOUNTS` names another folder. */
export const accountsFolder = resolve(import.meta.dirname, '..', process.env.ACCOUNTS || 'accounts');

/** Of a frame of the client, in bytes: its longest message has half of that. */
const LARGEST = 0x10000;

/** Starts the local stand-in for the game server; port 0 takes a free one. Without a folder nothing outlives it. */
export async function startServer({ port = 8192, accounts = '' } = {}): Promise<Server> {
  const game = await loadGame({ accounts });
  const sessions = new Set<Session>();
  const server = new WebSocketServer({ port, maxPayload: LARGEST });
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
      for (const session of sessions) session.end();
      for (const socket of server.clients) socket.terminate();
      server.close();
      await once(server, 'close');
    },
  };
}

if (import.meta.filename === process.argv[1]) {
  const { port } = await startServer({ accounts: accountsFolder });
  console.log(`The local game server listens on port ${port}`);
}

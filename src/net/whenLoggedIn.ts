import { connection, OPEN } from './connection';
import { hear } from './MsgHandler';

/** The connection on which the player has logged in last. */
let entered: WebSocket | null = null;
const waiting: (() => void)[] = [];

/**
 * Sends what the server has to know, such as that something was paid for. Phones let the connection go while an app covers
 * the game with its own page: then this waits for the next login.
 */
export function whenLoggedIn(send: () => void): void {
  const { isConnect, websocket } = connection;
  if (isConnect && websocket?.readyState === OPEN && (entered ?? websocket) === websocket) send();
  else waiting.push(send);
}

hear('GC_ZZ_HUMAN_INFO', () => {
  entered = connection.websocket;
  for (const send of waiting.splice(0)) send();
});

/*
 * Breaks off many downloads from a real web server, then checks that it still answers.
 */
import { once } from 'node:events';
import { connect } from 'node:net';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { root } from './files';
import { serveWeb } from './web';

test("players who leave before the answer comes don't stop the server", async () => {
  const { url, server } = await serveWeb(join(root, 'docs'));
  const address = `${url}screens.jpg`;
  for (let i = 0; i < 50; i++) {
    const player = connect(Number(new URL(url).port), 'localhost');
    await once(player, 'connect');
    // Resets the connection as soon as the request is written, without reading any of the answer.
    player.write(`GET /screens.jpg HTTP/1.1\r\nHost: localhost\r\n\r\n`, () => player.resetAndDestroy());
    await once(player, 'close');
  }
  // An ordinary request for the same picture has to succeed afterwards.
  expect((await fetch(address)).status).toBe(200);
  server.close();
});

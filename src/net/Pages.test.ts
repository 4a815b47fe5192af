/*
 * Checks how `Pages` joins parts and when it drops them.
 */
import { expect, test } from 'vitest';
import '../../test/harness';
import { Msg, Pages } from '.';

test('an answer in parts is whole with the last one; what another question or connection has left is forgotten', () => {
  const pages = new Pages<number>();
  expect([pages.add([1, 2], 0), pages.add([3], 1), pages.add([4], 1)]).toEqual([null, [1, 2, 3], [4]]);
  pages.add([5], 0, 'guild');
  expect(pages.add([6], 1, 'friends')).toEqual([6]);
  pages.add([7], 0);
  const before = Msg.websocket;
  // `Pages` compares sockets by identity, so even a copy counts as a new connection and the 7 is
  // dropped.
  Msg.websocket = { ...before } as WebSocket;
  expect(pages.add([8], 1)).toEqual([8]);
  Msg.websocket = before;
});

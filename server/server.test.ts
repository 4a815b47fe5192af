/*
 * Runs the real client code against a real server over a local socket. All tests share the server
 * and the client connection opened before them, so that connection has to outlive the broken
 * frames of the first test for the second to push through it.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { handlers, Msg } from '../src/net';
import { loadSchema } from '../tools/net/schema';
import { type Server, startServer } from '.';
import { plausible } from './plausible';
import { encode } from './wire';

let server: Server;

beforeAll(async () => {
  // Has to precede `connect`, so that the client finds this class under the global name.
  vi.stubGlobal('WebSocket', WebSocket);
  // Port 0 lets the system choose a free one, which `server.port` then tells.
  server = await startServer({ port: 0 });
  Msg.connect(`ws://localhost:${server.port}`, 'someone');
  await vi.waitUntil(() => Msg.isConnect, 10_000);
});
afterAll(() => server.close());

test('a client asks and is answered, whatever it sent before', async () => {
  const received = vi.fn();
  handlers.HeroHandler = { GC_HERO_JUEXING_QUERY: received };
  const faults = vi.spyOn(console, 'error').mockImplementation(() => {});
  // One byte is too short for a header; the last two frames are whole, each with a body of one
  // byte.
  for (const broken of ['text', new Uint8Array([0]), new Uint8Array([0, 1, 0x7f, 0, 9]), new Uint8Array([0, 1, 0, 240, 1])])
    Msg.websocket!.send(broken);
  Msg.CG_HERO_JUEXING_QUERY(1001, 5);
  await vi.waitUntil(() => received.mock.calls.length, 10_000);
  expect(received.mock.lastCall).toHaveLength(17);
  expect(faults).toHaveBeenCalled();
});

test('the server speaks first, and refuses what is too long for one message', async () => {
  const received = vi.fn();
  handlers.SceneHandler = { GC_DISCONNECT: received };
  const [session] = server.sessions;
  // Each character takes 3 bytes, so the text alone has 33000, over the limit of 32767.
  expect(() => session.push('GC_DISCONNECT', { msg: '长'.repeat(11000) })).toThrow(RangeError);
  session.push('GC_DISCONNECT', { code: 10 });
  await vi.waitUntil(() => received.mock.calls.length, 10_000);
  expect(received).toHaveBeenCalledWith(10, '');
});

test('a frame larger than any message ends its connection', async () => {
  const socket = new WebSocket(`ws://localhost:${server.port}`);
  const closed = new Promise(done => socket.on('close', done));
  const faults = vi.spyOn(console, 'error').mockImplementation(() => {});
  socket.on('open', () => socket.send(Buffer.alloc(1e6)));
  // 1009 is the WebSocket code for a message too big.
  expect(await closed).toBe(1009);
  faults.mockRestore();
});

test('made-up values fit into every message', async () => {
  const schema = await loadSchema();
  for (const [name, [id, , fields]] of schema.server)
    expect(() => encode(schema, id, fields, plausible(schema, name)), name).not.toThrow();
});

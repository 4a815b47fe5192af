/*
 * Drives the connection through a fake socket whose events the tests fire by hand. `seen` collects
 * the tips, logins and notices in the order in which they come, and `connect` returns the socket
 * created last. `Msg` is shared by all tests, so its flags are reset before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { features } from '../core';
import { Msg } from '.';

class FakeSocket {
  static last: FakeSocket;
  readyState = 0;
  sent: string[] = [];
  onopen?: (event?: unknown) => void;
  onclose?: (event?: unknown) => void;
  onerror?: (event?: unknown) => void;
  onmessage?: (event: unknown) => void;
  constructor(readonly url: string) {
    // Thrown before `last` is set, as a browser's constructor throws for an address that it cannot
    // parse.
    if (url === 'bad') throw new SyntaxError('bad address');
    FakeSocket.last = this;
  }
  send(bytes: Uint8Array) {
    this.sent.push(Buffer.from(bytes).toString('hex'));
  }
  close() {
    // Only the state changes; a test that needs the close event calls `onclose` itself.
    this.readyState = 3;
  }
  open() {
    this.readyState = 1;
    this.onopen?.();
    return this;
  }
}

const seen: string[] = [];

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeSocket);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // With `isConnect` or `isConnecting` left over, `connect` would only log and open nothing.
  Object.assign(Msg, { isConnect: false, isConnecting: false, isInitiative: false, isConnectM: false, isConnectingM: false });
  seen.length = 0;
  features.login = account => seen.push(`login ${account}`);
  features.showTip = text => seen.push(text);
  features.showDisconnect = () => seen.push('notice');
});

function connect(url = 'wss://game.example:8192'): FakeSocket {
  Msg.connect(url, 'someone');
  return FakeSocket.last;
}

test('an opened connection logs in; a second one is not opened beside it', () => {
  const socket = connect();
  // `last` is still the first socket, which shows that no other was constructed.
  expect(connect()).toBe(socket);
  socket.open();
  expect(connect()).toBe(socket);
  expect(Msg.isConnect).toBe(true);
  expect(seen).toEqual(['连接成功', 'login someone']);
});

test('only a close that the client did not ask for shows the notice', () => {
  const first = connect().open();
  seen.length = 0;
  Msg.isInitiative = true;
  first.onclose?.();
  expect(seen).toEqual([]);
  // The first close used up `isInitiative`, so this one counts as unasked for.
  connect().open().onclose?.();
  expect(seen).toContain('notice');
  expect(Msg.isConnect).toBe(false);
});

test('a refused address shows the failure and leaves the way free for the next attempt', () => {
  connect().onerror?.();
  expect(seen).toEqual(['notice', '连接服务器失败3)']);
  seen.length = 0;
  // No new socket exists here. The 3 in the text is read from the previous one, which the first
  // failure closed.
  connect('bad');
  expect(seen).toEqual(['notice', '连接服务器失败3)']);
  connect().open();
  expect(Msg.isConnect).toBe(true);
});

test('what a replaced socket still reports does not touch its successor', () => {
  const old = connect().open();
  // Clears `isConnect`, without which the next `connect` would not open a successor.
  old.onerror?.();
  const fresh = connect().open();
  seen.length = 0;
  old.onclose?.();
  old.onerror?.();
  expect(Msg.isConnect).toBe(true);
  expect(fresh.readyState).toBe(1);
  expect(seen).toEqual([]);
});

test('the second connection carries its own heartbeat alone and ends with the first', () => {
  const first = connect().open();
  Msg.CG_HEART_BEAT_M();
  Msg.connectM('ws://game.example:8193');
  const second = FakeSocket.last.open();
  Msg.CG_HEART_BEAT();
  Msg.CG_HEART_BEAT_M();
  // One each: the `_M` heartbeat sent before the second connection existed went nowhere, not to
  // the first socket.
  expect([first.sent.length, second.sent.length]).toEqual([1, 1]);
  first.onclose?.();
  expect(second.readyState).toBe(3);
});

test('nothing is sent unless the connection is open', () => {
  const socket = connect();
  Msg.CG_HEART_BEAT();
  // The socket is closing, but no close event has come, so `isConnect` is still true and the ready
  // state alone must stop the send.
  socket.open().readyState = 2;
  Msg.CG_HEART_BEAT();
  expect(socket.sent).toEqual([]);
});

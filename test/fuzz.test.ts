/*
 * Feeds broken and senseless messages to the client and senseless requests to the server, and
 * checks that both recover. Valid frames are built once from the schema; the client tests then
 * damage them or encode made-up values, while the server test sends such values as requests. Draws
 * come from one seeded generator, so a failure can be repeated with the same seed and rounds.
 */
import { expect, test, vi } from 'vitest';
import { Bag } from '../server/bag';
import { loadGame } from '../server/game';
import { plausible } from '../server/plausible';
import { encode, type Values } from '../server/wire';
import { features, Global } from '../src/core';
import { handlers, Msg, MsgHandler } from '../src/net';
import type { Fields, FieldType } from '../src/net/schema/format';
import { Panel, UIManager } from '../src/ui';
import { loadSchema } from '../tools/net/schema';
import { pass, play, settle, texts } from './harness';
import { enter } from './world';

import.meta.glob(['../src/{game,minigames}/**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts'], { eager: true });

/** For a longer run: `ROUNDS=1000 SEED=2 npx vitest run --project node test/fuzz.test.ts`. */
const rounds = Number(process.env.ROUNDS ?? 1);
/** How many messages are broken before each login. */
const together = 20;
/**
 * Moves on with each draw and is shared by the tests, so running one of them alone gives it other
 * values than a full run.
 */
let seed = Number(process.env.SEED ?? 1);

const schema = await loadSchema();
const names = [...schema.server.keys()];
/**
 * An entry of the server's schema is a tuple: the first and third parts go to encode, and the
 * second names the handler.
 */
const message = (name: string, values: Values) =>
  encode(schema, schema.server.get(name)![0], schema.server.get(name)![2], values);
const good = new Map(names.map(name => [name, message(name, plausible(schema, name))]));

/**
 * Gives a whole number from 0 up to, but not including, below. The state stays within 32 bits; at
 * 2147483648, half of the range, random(4) gives 2.
 */
function random(below: number): number {
  seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0;
  return Math.floor((seed / 2 ** 32) * below);
}
const pick = <T>(list: readonly T[]): T => list[random(list.length)];

/**
 * Mostly small numbers and the edges of the signed types, where overflow and sign errors show.
 */
const wholes = [0, 1, -1, 2, 5, 18, 100, 127, 1000, 32767, -32768, 2147483647, -2147483648];
const words = [
  '',
  '0',
  '子龙',
  '<b>x',
  "<a href='x'>y</a>",
  '{1}\u0001{1}',
  '../x',
  '__proto__',
  '{',
  '[1,',
  '1,2;3|4',
  'x'.repeat(999),
];

/** What numbers are drawn from. */
let numbers = wholes;

/** Fits the schema, but makes no sense. */
function wild(fields: Fields, depth = 0): Values {
  const one = (type: FieldType): unknown => {
    // Lists deeper than two levels stay empty, which keeps records that contain lists of records
    // from growing without end.
    const list = (item: () => unknown) => Array.from({ length: depth > 2 ? 0 : random(4) }, item);
    if (typeof type !== 'string') return list(() => wild(type[0], depth + 1));
    if (type.endsWith('[]')) return list(() => one(type.slice(0, -2) as FieldType));
    if (type === 'string') return pick([...words, String(pick(numbers))]);
    if (type === 'f64') return pick([...numbers, Number.NaN, Infinity, 1e308]);
    // Turns negative numbers into large ones: -1 becomes 4294967295.
    if (type === 'u32') return pick(numbers) >>> 0;
    const bits = { i8: 24, i16: 16, i32: 0 }[type as string];
    // A type without a width here is the name of a record. For the others the shifts cut a number
    // to its type and keep the sign: 1000 as i8 becomes -24.
    return bits === undefined ? wild(schema.records.get(type)!, depth + 1) : (pick(numbers) << bits) >> bits;
  };
  return Object.fromEntries(Object.entries(fields).map(([name, type]) => [name, one(type)]));
}

/**
 * Works on a copy, because the good frame is needed again. A frame of 5 bytes or fewer stays
 * whole; from 6 on, two bytes written at 4 or later still fit.
 */
function changed(name: string, change: (frame: Buffer) => void): Buffer {
  const frame = Buffer.from(good.get(name)!);
  if (frame.length > 5) change(frame);
  return frame;
}

function madeUp(name: string): Buffer {
  try {
    return message(name, wild(schema.server.get(name)![2]));
  } catch {
    // Too long for a frame.
    return good.get(name)!;
  }
}

/** Ways in which a frame can be broken. */
const ways: ((name: string) => Buffer)[] = [
  () => Buffer.from(Array.from({ length: random(400) }, () => random(256))),
  name => good.get(name)!.subarray(0, random(good.get(name)!.length)),
  name => changed(name, frame => void (frame[random(frame.length)] ^= 1 << random(8))),
  name => changed(name, frame => void (frame[4 + random(frame.length - 4)] ^= 1 << random(8))),
  name => changed(name, frame => void frame.writeInt16BE(pick([32767, -1, 255]), 4 + random(frame.length - 5))),
  madeUp,
];
/**
 * The copy gives the frame a buffer of its own; that of a Node Buffer may be a larger one, shared
 * with other data.
 */
const deliver = (frame: Buffer) => MsgHandler.onMessage({ data: new Uint8Array(frame).buffer });

test('whatever a frame holds, the good ones behind it are read', () => {
  const real = { ...handlers };
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const taken = vi.fn();
  for (const [, handler] of schema.server.values()) handlers[handler as 'RoleHandler'] = new Proxy({}, { get: () => taken });
  for (let i = 0; i < rounds * ways.length; i++) for (const way of ways) deliver(way(pick(names)));
  // Broken frames may have been readable too, so the count starts again before the good ones.
  taken.mockClear();
  for (const frame of good.values()) deliver(frame);
  // One call for each good frame shows that no remains of a broken one swallowed or shifted what
  // came after.
  expect(taken).toHaveBeenCalledTimes(good.size);
  // The next test needs the real handlers.
  Object.assign(handlers, real);
  errors.mockClear();
});

test('after broken messages a new login finds the whole home', { timeout: 3_600_000 }, async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Broken messages may end the connection; these values are put back before each login.
  const connection = { isConnect: true, websocket: Msg.websocket };
  // Steps report what broken records have led to; what counts is whether everything is there afterwards.
  const patiently = async (ms: number) => {
    // Time passes in five parts with a settle before each, so that answers and the timers they
    // start can take turns.
    for (let i = 0; i < 5; i++)
      await settle()
        .then(() => pass(ms / 5))
        .catch(() => {});
  };
  let logins = 0;
  /** A player of his own each time: what the broken ones made the client do has changed the world of the one before. */
  async function home(): Promise<string[]> {
    for (const panel of Panel.all) panel.directClose();
    Object.assign(Msg, connection);
    Msg.CG_ASK_LOGIN(`someone${++logins}`, '', '', 'cn', 'CN', '', '{}');
    await patiently(1000);
    // An answer that was on its way may have opened its screen: the player goes home from there.
    if (!features.MainPanel!.inStage()) {
      UIManager.enterCity();
      await patiently(300);
    }
    // Notices come and go above them.
    return [...new Set([Global.uiLayer, Global.topuiLayer].flatMap(layer => texts(layer)))];
  }
  // The first login is only a warm-up; the texts of the second are what later logins are measured
  // by.
  await play();
  await home();
  // The line of the chat shows whatever was said last.
  const whole = (await home()).filter(text => !/\d|[！。？…]|聊|畅/.test(text));
  // Keeps the messages for which a handler has a method of the same name.
  const taken = names.filter(name => name in (handlers[schema.server.get(name)![1] as 'RoleHandler'] ?? {}));
  // Guards against a test that passes because it has nothing to compare or to break.
  expect([whole.length, taken.length].every(count => count > 20)).toBe(true);
  for (let i = 0; i < rounds * taken.length; i += together) {
    // The remainder wraps around, so the last group is filled up with names from the start.
    const several = Array.from({ length: together }, (_, n) => taken[(i + n) % taken.length]);
    // The first way is left out, as pure noise belongs to no particular message.
    for (const name of several) for (let n = 0; n < 5; n++) deliver(pick(ways.slice(1))(name));
    await patiently(100);
    const now = await home();
    const missing = whole.filter(text => !now.includes(text));
    expect(missing, `after one of ${several.join(', ')}`).toEqual([]);
  }
  errors.mockClear();
});

test('whatever a client asks for, its goods stay sound and its next login whole', { timeout: 3_600_000 }, async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  // One game serves all rounds, so what a request has done to it is still there at the second
  // login.
  const game = loadGame();
  // Logins are left out because enter makes them itself.
  const requests = [...schema.client].filter(([name]) => !/ASK_LOGIN|_ERROR$/.test(name));
  for (let round = 1; round <= rounds; round++) {
    const account = `${round % 2 ? 'someone' : 'new'} ${round}`;
    const { ask, session } = await enter(account, game);
    for (let i = 0; i < 200; i++) {
      const [name, [, fields]] = pick(requests);
      const told = await ask(name as 'CG_HEART_BEAT', wild(fields));
      // What the server has just named is worth asking for.
      const named = JSON.stringify(told).match(/\b\d{1,9}\b/g) ?? [];
      // The last 40 numbers of the answer join the fixed ones, so that the next request may name
      // things that exist.
      numbers = [...wholes, ...named.slice(-40).map(Number)];
      // Checked after each request, so the message names the one that spoiled a count.
      const broken = [...session.state(Bag).counts].filter(([, count]) => !Number.isSafeInteger(count) || count < 0);
      expect(broken, `after ${name}`).toEqual([]);
    }
    session.end();
    // Errors during the wild requests are allowed; from here on only those of the new login count.
    errors.mockClear();
    const { names } = await enter(account, game);
    expect([errors.mock.calls, names.includes('GC_ENTER_CITY')], account).toEqual([[], true]);
  }
  // The list is shared by the whole module, so it goes back to the fixed numbers.
  numbers = wholes;
  errors.mockClear();
});

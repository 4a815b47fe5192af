/*
 * Measures how many messages a second the client's own format writes and reads, beside protobufjs.
 * The schema files supply the fields, from which both the test values and the protobuf types are
 * built. Each message is first written and read once by both sides and compared, and only then
 * timed. The run replaces the socket and a handler namespace on the shared objects and does not
 * put them back.
 */
import protobuf from 'protobufjs';
import { requests as timed } from '../generated/net/timed';
import { handlers, Msg, MsgHandler } from '.';
import type { Fields, FieldType, Schema } from './schema/format';

const rows = Object.values(
  import.meta.glob<Schema>(['./schema/*.ts', '!./schema/format.ts'], { eager: true, import: 'default' }),
);
/**
 * Merged from all schema files into one table, so a field of one file can name a record of
 * another.
 */
const records: Record<string, Fields> = Object.assign({}, ...rows.map(file => file.records));
const server: NonNullable<Schema['server']> = Object.assign({}, ...rows.map(file => file.server));

export interface Timing {
  name: string;
  /** Messages a second. */
  ours: number;
  protobuf: number;
}

/** Times two long messages, written and read, beside protobufjs with equal fields. */
export function bench(): Timing[] {
  return [...compare('GC_HERO_BAG_LIST', 200), ...compare('GC_COMBAT_FRAME', 18)];
}

function compare(name: keyof typeof timed, count: number): Timing[] {
  const [, handler, fields] = server[name];
  const values = fill(fields, count);
  const list = Object.values(values);
  const type = protobufType(name, fields);
  const theirs = type.encode(values).finish();

  let frame = new Uint8Array();
  let received: unknown[] = [];
  Msg.isConnect = true;
  Msg.websocket = { readyState: 1, send: (bytes: Uint8Array<ArrayBuffer>) => (frame = bytes.slice()) } as unknown as WebSocket;
  // Takes the message as the only handler in its namespace, so the read passes through the full
  // dispatch.
  (handlers as Record<string, object>)[handler] = { [name]: (...fields: unknown[]) => (received = fields) };
  const write = timed[name] as (...fields: unknown[]) => void;

  write(...list);
  MsgHandler.onMessage({ data: frame.buffer });
  // A mismatch stops the run, since the speed of a wrong result says nothing.
  if (JSON.stringify(received) !== JSON.stringify(list)) throw new Error(`${name} is not read as it was written`);
  if (JSON.stringify(type.decode(theirs)) !== JSON.stringify(type.fromObject(values))) throw new Error('protobufjs differs');

  return [
    {
      name: `${name} written`,
      ...race(
        () => write(...list),
        () => type.encode(values).finish(),
      ),
    },
    {
      name: `${name} read`,
      ...race(
        () => MsgHandler.onMessage({ data: frame.buffer }),
        () => type.decode(theirs),
      ),
    },
  ];
}

/** Both in turn, so that a slow moment of the machine hits both; the best round of each counts. */
function race(ours: () => void, theirs: () => void): { ours: number; protobuf: number } {
  // Each of 20 rounds gives either side at least 25 ms. 500 runs in 25 ms make 500 * 1000 / 25 =
  // 20000 a second.
  const best = [0, 0];
  for (let round = 0; round < 20; round++)
    for (const [i, run] of [ours, theirs].entries()) {
      const start = performance.now();
      let runs = 0;
      while (performance.now() - start < 25) {
        run();
        runs++;
      }
      best[i] = Math.max(best[i], (runs * 1000) / (performance.now() - start));
    }
  return { ours: Math.round(best[0]), protobuf: Math.round(best[1]) };
}

/** Values of ordinary size: the outer list has `count` items, lists within have three. */
function fill(fields: Fields, count: number, position = 0): Record<string, unknown> {
  const one = (type: FieldType): unknown => {
    // An inline list of objects gets `count` items, and lists inside those get three.
    if (typeof type !== 'string') return Array.from({ length: count }, (_, i) => fill(type[0], 3, i));
    if (type.endsWith('[]')) return Array.from({ length: count }, (_, i) => item(type.slice(0, -2), i));
    return item(type, position);
  };
  const item = (word: string, i: number): unknown => {
    if (records[word]) return fill(records[word], 3, i);
    if (word === 'string') return i % 2 ? `body_${1000 + i}` : '常山赵子龙';
    // `i % 100` keeps an i8 below its limit of 127, however long the list is.
    return word === 'i8' ? i % 100 : word === 'f64' ? 1_234_567 + i : 1000 + i;
  };
  return Object.fromEntries(Object.entries(fields).map(([name, type]) => [name, one(type)]));
}

const root = new protobuf.Root();
const scalars: Record<string, string> = {
  i8: 'int32',
  i16: 'int32',
  i32: 'int32',
  u32: 'uint32',
  f64: 'double',
  string: 'string',
};

function protobufType(name: string, fields: Fields): protobuf.Type {
  // A record used by several fields or by both messages is built once, as a name can stand in the
  // root only once.
  const known = root.get(name);
  if (known) return known as protobuf.Type;
  const type = new protobuf.Type(name);
  root.add(type);
  Object.entries(fields).forEach(([field, kind], i) => {
    const inline = typeof kind !== 'string';
    // An inline object has no name of its own, so it takes one from its message and field.
    const word = inline ? `${name}_${field}` : kind.replace('[]', '');
    if (inline) protobufType(word, kind[0]);
    else if (records[word]) protobufType(word, records[word]);
    // Field numbers start at 1, because protobuf does not allow 0.
    type.add(new protobuf.Field(field, i + 1, scalars[word] ?? word, inline || kind.endsWith('[]') ? 'repeated' : undefined));
  });
  return type;
}

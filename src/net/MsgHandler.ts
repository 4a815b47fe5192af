import { features, guarded } from '../core';
import { Entries } from '../engine';
import type { ServerFields } from '../generated/net/fields';
import { type Handlers, messages } from '../generated/net/messages';
import { arrived, forgetAsked } from './askOnce';
import {
  readArray,
  readArrayObj,
  readByte,
  readDouble,
  readFrom,
  readInt,
  readShort,
  readString,
  readUint,
  stringFormat,
} from './reader';
import { SEPARATOR, SEPARATOR_JSON } from './separators';

const HEADER = 4;

/** The namespaces that take the server's messages. */
export const handlers: { [name in keyof Handlers]?: Partial<Handlers[name]> } = {};

type Taker = (...fields: unknown[]) => void;

const entries = new Entries<string, Taker>();
const listeners = new Map<string, Taker[]>();

/** Enters the functions that take messages. Each message has one; whoever else needs it listens. */
export function handle<Name extends keyof Handlers>(name: Name, functions: Partial<Handlers[Name]>): void {
  for (const [message, take] of Object.entries(functions as Record<string, Taker>)) entries.enter(`${name}.${message}`, take);
  handlers[name] = { ...handlers[name], ...functions };
}

/** Listens to messages that another feature handles: that one always hears them first. */
export function listen<Name extends keyof Handlers>(name: Name, functions: Partial<Handlers[Name]>): void {
  for (const [message, take] of Object.entries(functions as Record<string, Taker>)) {
    const key = `${name}.${message}`;
    listeners.set(key, [...(listeners.get(key) ?? []), take]);
  }
}

const hearers = new Map<string, ((fields: object) => void)[]>();

/** Hears a message with its fields by their names, whoever handles it. */
export function hear<Name extends keyof ServerFields>(name: Name, take: (fields: ServerFields[Name]) => void): void {
  hearers.set(name, [...(hearers.get(name) ?? []), take as (fields: object) => void]);
}

/** A frame holds one message or several, back to back. */
function onMessage({ data }: { data: ArrayBuffer }): void {
  const frame = new DataView(data);
  let at = 0;
  while (at + HEADER <= data.byteLength) {
    const length = frame.getInt16(at);
    if (length < 0 || at + HEADER + length > data.byteLength) break;
    receive(frame.getInt16(at + 2), new DataView(data, at + HEADER, length));
    at += HEADER + length;
  }
  if (at < data.byteLength) console.error(`The last ${data.byteLength - at} bytes of a frame are no message`);
}

function receive(id: number, body: DataView): void {
  const [handler, name, read] = messages[id] ?? [];
  if (name) arrived(name);
  const own = handler && (handlers[handler] as Record<string, Taker> | undefined)?.[name];
  const takers = [...(own ? [own] : []), ...(listeners.get(`${handler}.${name}`) ?? [])];
  const others = hearers.get(name) ?? [];
  if (!read || takers.length + others.length === 0) {
    console.log(`Nobody takes message ${id} ${name ?? ''}`);
    return;
  }
  // What one taker gets wrong keeps neither the others nor the messages behind from being handled.
  guarded(name, () => {
    readFrom(body);
    const fields = read();
    const values = Object.values(fields);
    for (const take of takers) guarded(name, () => take(...values));
    for (const take of others) guarded(name, () => take(fields));
  });
}

export const MsgHandler = {
  onMessage,
  onMessageM: onMessage,
  onConnect(account: string): void {
    forgetAsked();
    features.login?.(account);
  },
  readByte,
  readShort,
  readInt,
  readUint,
  readDouble,
  readString,
  readArray,
  readArrayObj,
  stringFormat,
  SEPARATOR,
  SEPARATOR_JSON,
};

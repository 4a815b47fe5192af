import { features } from '../core';
import { type Handlers, messages } from '../generated/net/messages';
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

/** Enters functions that take messages. Where several features take the same one, they do so in the order in which they entered. */
export function handle<Name extends keyof Handlers>(name: Name, functions: Partial<Handlers[Name]>): void {
  const entered = (handlers[name] ??= {}) as Record<string, Taker>;
  for (const [message, take] of Object.entries(functions as Record<string, Taker>)) {
    const earlier = entered[message];
    entered[message] = earlier ? (...fields) => [earlier, take].forEach(taker => void taker(...fields)) : take;
  }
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
  const namespace = handler && (handlers[handler] as Record<string, (...fields: unknown[]) => void> | undefined);
  if (!read || !namespace?.[name]) {
    console.log(`Nobody takes message ${id} ${name ?? ''}`);
    return;
  }
  try {
    readFrom(body);
    namespace[name](...read());
  } catch (error) {
    // The page's error hook still learns of it, and the messages behind this one are handled.
    if ('reportError' in globalThis) reportError(error);
    else console.error(name, error);
  }
}

export const MsgHandler = {
  onMessage,
  onMessageM: onMessage,
  onConnect: (account: string): void => features.login?.(account),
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

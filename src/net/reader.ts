import { LangManager } from '../core/LangManager';
import { SEPARATOR } from './separators';

const placeholder = /\{(\d)\}/g;
/** Of a filled template: a few placeholders too many would make megabytes of one message. */
const LONGEST = 0x7fff;

// The view covers one message only, so that no read reaches into the next one.
let recvBufDV: DataView = new DataView(new ArrayBuffer(0));
let recvBufOffset = 0;

export function readFrom(body: DataView): void {
  recvBufDV = body;
  recvBufOffset = 0;
}

export function readByte(): number {
  return recvBufDV.getInt8(recvBufOffset++);
}

export function readShort(): number {
  const value = recvBufDV.getInt16(recvBufOffset);
  recvBufOffset += 2;
  return value;
}

export function readInt(): number {
  const value = recvBufDV.getInt32(recvBufOffset);
  recvBufOffset += 4;
  return value;
}

export function readUint(): number {
  const value = recvBufDV.getUint32(recvBufOffset);
  recvBufOffset += 4;
  return value;
}

export function readDouble(): number {
  const value = recvBufDV.getFloat64(recvBufOffset);
  recvBufOffset += 8;
  return value;
}

export function readString(): string {
  const end = Math.max(readShort(), 0) + recvBufOffset;
  if (end > recvBufDV.byteLength) throw new Error('error');
  let text = '';
  let code = 0;
  for (let at = recvBufOffset; at < end; at++) {
    const byte = recvBufDV.getUint8(at);
    if (byte === 0) break;
    if ((byte & 0xc0) === 0x80) code = (code << 6) + (byte & 63);
    else {
      if (code) text += character(code);
      if (byte < 0x80) code = byte;
      else if (byte < 0xe0) code = byte & 31;
      else if (byte < 0xf0) code = byte & 15;
      else if (byte < 0xf8) code = byte & 7;
      else throw new Error('error');
    }
  }
  if (code) text += character(code);
  recvBufOffset = end;
  return stringFormat(text);
}

function character(code: number): string {
  if (code < 0x10000) return String.fromCharCode(code);
  return String.fromCharCode(0xd800 + ((code - 0x10000) >> 10), 0xdc00 + ((code - 0x10000) & 1023));
}

/** Translates a server text; one with separators is a template followed by what fills its placeholders. */
export function stringFormat(text: string): string {
  if (!text.includes(SEPARATOR)) return LangManager.getLang(text);
  const parts = text.split(SEPARATOR);
  const template = LangManager.getLang(parts[0]);
  let room = LONGEST - template.length;
  return template.replace(placeholder, (_, number) => {
    const part = literal(LangManager.getLang(parts[number] || ''));
    room -= part.length;
    return room < 0 ? '' : part;
  });
}

/**
 * Only templates bear markup; what fills them may be the name of a player. It goes to labels as well as to rich texts, so
 * what would begin a mark is broken by a character that nobody sees.
 */
function literal(text: string): string {
  return text.replace(/[<&]/g, '$&\u2060');
}

const numbers = { int: readInt, uint: readUint, double: readDouble, short: readShort, byte: readByte };

export function readArray(aryType: keyof typeof numbers): number[] {
  return readList(numbers[aryType] ?? unknownType);
}

function unknownType(): never {
  throw new Error('error');
}

export function readArrayObj<T>(type: { readData(): T }): T[] {
  return readList(type.readData);
}

export function readList<T>(read: () => T): T[] {
  const list: T[] = [];
  for (let count = readShort(); count > 0; count--) list.push(read());
  return list;
}

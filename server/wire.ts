/*
 * Turns messages into bytes and back, led by the schema: the bytes hold no names or types, so both
 * ends must walk the same fields in the same order. A message is a header of two 16-bit numbers,
 * body length and id, and then the body. `encode` writes both, `split` cuts a received frame into
 * ids and bodies, and `decode` reads one body.
 */
import type { Fields, FieldType } from '../src/net/schema/format';
import type { WholeSchema } from '../tools/net/schema';

export type Values = { [field: string]: any };

const HEADER = 4;
/** Lengths are signed 16-bit numbers. */
const LONGEST = 32767;

const numbers = {
  i8: ['writeInt8', 'readInt8', 1],
  i16: ['writeInt16BE', 'readInt16BE', 2],
  i32: ['writeInt32BE', 'readInt32BE', 4],
  u32: ['writeUInt32BE', 'readUInt32BE', 4],
  f64: ['writeDoubleBE', 'readDoubleBE', 8],
} as const;

/**
 * Shared by all calls, which works because `encode` runs to its end without waiting.
 */
const scratch = Buffer.alloc(1 << 20);

/** A whole message by the schema's row. What `values` leaves out is 0, an empty text or an empty list. */
export function encode(schema: WholeSchema, id: number, fields: Fields, values: Values): Buffer {
  let at = HEADER;
  function put(type: FieldType, value: any): void {
    // An array type is a list of records described in place; a name with `[]` is a list of that
    // type, and a name that is neither a number nor `string` is looked up among the records.
    if (typeof type !== 'string') putList(value, item => putAll(type[0], item));
    else if (type.endsWith('[]')) putList(value, item => put(type.slice(0, -2) as FieldType, item));
    else if (type in numbers) at = scratch[numbers[type as keyof typeof numbers][0]](value ?? 0, at);
    else if (type === 'string') {
      // The length counts bytes, not characters: 长 is written as 3.
      at = scratch.writeInt16BE(Buffer.byteLength(value ?? ''), at);
      at += scratch.write(value ?? '', at);
    } else putAll(schema.records.get(type)!, value ?? {});
  }
  function putList(list: any[] = [], putItem: (item: any) => void): void {
    at = scratch.writeInt16BE(list.length, at);
    list.forEach(putItem);
  }
  function putAll(members: Fields, owner: Values): void {
    for (const [name, type] of Object.entries(members)) put(type, owner[name]);
  }

  putAll(fields, values);
  if (at - HEADER > LONGEST) throw new RangeError(`A body of ${at - HEADER} bytes is too long`);
  scratch.writeInt16BE(at - HEADER, 0);
  scratch.writeInt16BE(id, 2);
  // Copied, because the next call overwrites the scratch buffer.
  return Buffer.from(scratch.subarray(0, at));
}

/** The fields of a message's body. */
export function decode(schema: WholeSchema, fields: Fields, body: Buffer): Values {
  let at = 0;
  function take(type: FieldType): any {
    if (typeof type !== 'string') return takeList(() => takeAll(type[0]));
    if (type.endsWith('[]')) return takeList(() => take(type.slice(0, -2) as FieldType));
    if (type in numbers) {
      const [, read, bytes] = numbers[type as keyof typeof numbers];
      at += bytes;
      return body[read](at - bytes);
    }
    if (type !== 'string') return takeAll(schema.records.get(type)!);
    const start = at + 2;
    // On the right `at` still points to the length; afterwards it points behind the text.
    at = start + body.readInt16BE(at);
    return clientText(body.subarray(start, at));
  }
  function takeList(takeItem: () => any): any[] {
    const count = take('i16');
    return Array.from({ length: count }, takeItem);
  }
  function takeAll(members: Fields): Values {
    return Object.fromEntries(Object.entries(members).map(([name, type]) => [name, take(type)]));
  }

  const values = takeAll(fields);
  // Bytes left over mean that sender and schema disagree about the fields.
  if (at !== body.length) throw new RangeError(`The fields take ${at} bytes of ${body.length}`);
  return values;
}

/** The client encodes the halves of a surrogate pair one by one, which the usual decoders refuse. */
function clientText(bytes: Buffer): string {
  // Each sequence of three bytes gives one UTF-16 unit, so two halves appended in turn form their
  // character again.
  let text = '';
  for (let i = 0; i < bytes.length; ) {
    const lead = bytes[i++];
    if (lead < 0x80) text += String.fromCharCode(lead);
    else if (lead < 0xe0) text += String.fromCharCode(((lead & 31) << 6) | (bytes[i++] & 63));
    else text += String.fromCharCode(((lead & 15) << 12) | ((bytes[i++] & 63) << 6) | (bytes[i++] & 63));
  }
  return text;
}

/** The messages of a frame; one cut off at its end is left out. */
export function* split(frame: Buffer): Generator<[id: number, body: Buffer]> {
  for (let at = 0; at + HEADER <= frame.length; ) {
    // A negative length counts as 0, so each round moves on by at least the header and the loop
    // ends.
    const end = at + HEADER + Math.max(frame.readInt16BE(at), 0);
    if (end > frame.length) return;
    // The body is a view of the frame's memory, not a copy.
    yield [frame.readInt16BE(at + 2), frame.subarray(at + HEADER, end)];
    at = end;
  }
}

/*
 * Turns the joined message schema into TypeScript source: record classes, a function per request,
 * a table of readers by server message id, and plain types. The source builders pass each field
 * through `map` to `read`, `write`, `typed` or `empty`, which give the text for one type; the
 * first three call themselves for nested ones. The generated calls carry values without field
 * names, so reader and writer agree only through the order of the schema. Imports come last,
 * chosen from the words of the finished text.
 */
import type { Fields, FieldType } from '../../src/net/schema/format';
import { place } from '../files';
import { loadSchema, type WholeSchema } from './schema';

/** Server messages that the bench also writes, to time both directions on one shape. */
const timed = ['GC_HERO_BAG_LIST', 'GC_COMBAT_FRAME'];

/** Writes the code that encodes and decodes every message of the schema. */
export async function buildNet(): Promise<void> {
  const schema = await loadSchema();
  // A server row has its handler between id and fields; it is dropped below, so that
  // `requestsSource` can take the row like a client's.
  const both = [...schema.server].filter(([name]) => timed.includes(name));
  const files = {
    'records.ts': recordsSource(schema),
    'requests.ts': requestsSource(schema, schema.client),
    'messages.ts': messagesSource(schema),
    'fields.ts': fieldsSource(schema),
    'timed.ts': importing(
      'import type',
      schema.records.keys(),
      './records',
      requestsSource(schema, new Map(both.map(([name, [id, , fields]]) => [name, [id, fields]]))),
    ),
  };
  await Promise.all(Object.entries(files).map(([name, source]) => place(`src/generated/net/${name}`, source)));
}

/**
 * A type without an entry here counts as a record or an array of them in `read`, `typed` and
 * `empty`.
 */
const readers: Record<string, string> = {
  i8: 'readByte()',
  i16: 'readShort()',
  i32: 'readInt()',
  u32: 'readUint()',
  f64: 'readDouble()',
  string: 'readString()',
  'i8[]': "readArray('byte')",
  'i16[]': "readArray('short')",
  'i32[]': "readArray('int')",
  'u32[]': "readArray('uint')",
  'f64[]': "readArray('double')",
  'string[]': 'readList(readString)',
};

const writers: Record<string, string> = {
  i8: 'writeByte',
  i16: 'writeShort',
  i32: 'writeInt',
  u32: 'writeInt',
  f64: 'writeDouble',
  string: 'writeString',
};

/**
 * Nameless rows stand as fields in a one-element array: `[{ id: 'i32' }]` becomes `readList(() =>
 * ({ id: readInt() }))`.
 */
function read(type: FieldType): string {
  if (typeof type !== 'string') return `readList(() => ({ ${map(type[0], (name, member) => `${name}: ${read(member)}`)} }))`;
  return readers[type] ?? (type.endsWith('[]') ? `readArrayObj(${type.slice(0, -2)})` : `${type}.readData()`);
}

/**
 * Records are spelled out down to their scalars: with `Seat` as `{ id: 'i32' }`, a field `seats`
 * of type `Seat[]` gives `writeList(seats, item => { writeInt(item.id) })`. A record must
 * therefore not hold itself, or this would never end. The `!` holds because `joinSchemas` refuses
 * names of unknown records.
 */
function write(value: string, type: FieldType, schema: WholeSchema): string {
  const members = (owner: string, fields: Fields) =>
    map(fields, (name, member) => write(`${owner}.${name}`, member, schema), '; ');
  if (typeof type !== 'string') return `writeList(${value}, item => { ${members('item', type[0])} })`;
  if (writers[type]) return `${writers[type]}(${value})`;
  if (!type.endsWith('[]')) return members(value, schema.records.get(type)!);
  const word = type.slice(0, -2);
  return `writeList(${value}, ${writers[word] ?? `item => { ${members('item', schema.records.get(word)!)} }`})`;
}

/** `flag`: the client also writes true and false into a single byte. */
function typed(type: FieldType, flag = ''): string {
  if (typeof type !== 'string') return `{ ${map(type[0], (name, member) => `${name}: ${typed(member, flag)}`, '; ')} }[]`;
  // The flag stops at arrays: `number | boolean[]` would mean a number or an array of booleans.
  if (type.endsWith('[]')) return `${typed(type.slice(0, -2) as FieldType)}[]`;
  return type === 'string' || !readers[type] ? type : type === 'i8' ? `number${flag}` : 'number';
}

/**
 * Lets a record be made without arguments. Defaults run at each call, so no two records share a
 * default array or nested record.
 */
function empty(type: FieldType): string {
  if (typeof type !== 'string' || type.endsWith('[]')) return '[]';
  return type === 'string' ? "''" : readers[type] ? '0' : `new ${type}()`;
}

function map(fields: Fields, each: (name: string, type: FieldType) => string, separator = ', '): string {
  return Object.entries(fields)
    .map(([name, type]) => each(name, type))
    .join(separator);
}

/** Begins a source with the import of those names that it uses. */
function importing(kind: 'import' | 'import type', names: Iterable<string>, from: string, source: string): string {
  // Whole words count, so `readArrayObj` alone does not bring in `readArray`.
  const words = new Set(source.match(/\w+/g));
  return `${kind} { ${[...names].filter(name => words.has(name)).join(', ')} } from '${from}';\n${source}`;
}

/**
 * A function that the templates come to call must be listed here too, or the generated source
 * lacks its import.
 */
const reading = 'readArray readArrayObj readByte readDouble readInt readList readShort readString readUint'.split(' ');
const writing = 'begin send sendM writeByte writeDouble writeInt writeList writeShort writeString'.split(' ');
const withReader = (source: string) => importing('import', reading, '../../net/reader', source);

/**
 * `declare` emits no field, so the constructor alone sets them. `readData` reads inside the
 * argument list, which runs from left to right and so in schema order.
 */
function recordsSource({ records }: WholeSchema): string {
  let source = '';
  for (const [name, fields] of records)
    source += `
export class ${name} {
${map(fields, (field, type) => `  declare ${field}: ${typed(type)};\n`, '')}  constructor(${map(fields, (field, type) => `${field}: ${typed(type)} = ${empty(type)}`)}) {
${map(fields, field => `    this.${field} = ${field};\n`, '')}  }
  static readData(): ${name} {
    return new ${name}(${map(fields, (_, type) => read(type))});
  }
}
`;
  return withReader(source);
}

function requestsSource(schema: WholeSchema, messages: WholeSchema['client']): string {
  let source = `
export const requests = {
`;
  for (const [name, [id, fields]] of messages)
    source += `  ${name}(${map(fields, (field, type) => `${field}: ${typed(type, ' | boolean')}`)}): void {
    begin(${id});
${map(fields, (field, type) => `    ${write(field, type, schema)};\n`, '')}    ${name === 'CG_HEART_BEAT_M' ? 'sendM' : 'send'}();
  },
`;
  return importing('import', writing, '../../net/writer', `${source}};\n`);
}

function messagesSource({ records, server }: WholeSchema): string {
  // Messages of one handler may stand apart in the schema; gathered first, each handler gets one
  // block in the interface.
  const handlers = new Map<string, string>();
  for (const [name, [, handler, fields]] of server) {
    const taker = `    ${name}(${map(fields, (field, type) => `${field}: ${typed(type)}`)}): void;\n`;
    handlers.set(handler, (handlers.get(handler) ?? '') + taker);
  }
  let source = `
/** What the namespace of each feature may take. */
export interface Handlers {
`;
  for (const [handler, takers] of handlers) source += `  ${handler}: {\n${takers}  };\n`;
  source += `}

export const messages: Record<number, [handler: keyof Handlers, name: string, read: () => object]> = {
`;
  for (const [name, [id, handler, fields]] of server)
    source += `  ${id}: ['${handler}', '${name}', () => ({ ${map(fields, (field, type) => `${field}: ${read(type)}`)} })],\n`;
  // No `import type` here: the readers use the record classes at runtime.
  return withReader(importing('import', records.keys(), './records', `${source}};\n`));
}

/** Types alone, for the local server, which reads and writes by the schema itself. */
function fieldsSource(schema: WholeSchema): string {
  const members = (fields: Fields) => `{ ${map(fields, (name, type) => `${name}: ${typed(type)}`, '; ')} }`;
  let source = '\nexport interface ClientFields {\n';
  for (const [name, [, fields]] of schema.client) source += `  ${name}: ${members(fields)};\n`;
  source += '}\n\nexport interface ServerFields {\n';
  for (const [name, [, , fields]] of schema.server) source += `  ${name}: ${members(fields)};\n`;
  return importing('import type', schema.records.keys(), './records', `${source}}\n`);
}

// Importing `buildNet` elsewhere writes nothing; only a direct start does.
if (import.meta.filename === process.argv[1]) await buildNet();

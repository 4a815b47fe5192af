import { readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { ClientMessage, Fields, FieldType, Schema, ServerMessage } from '../../src/net/schema/format';

const folder = join(import.meta.dirname, '../../src/net/schema');
const scalars = new Set(['i8', 'i16', 'i32', 'u32', 'f64', 'string']);
/** Each file owns whole blocks of server ids, so that two people can add messages at once. */
const BLOCK = 200;

export interface WholeSchema {
  records: Map<string, Fields>;
  client: Map<string, ClientMessage>;
  server: Map<string, ServerMessage>;
}

/** The rows of all files as one. */
export async function loadSchema(): Promise<WholeSchema> {
  const names = (await readdir(folder)).filter(name => name.endsWith('.ts') && name !== 'format.ts').sort();
  const files = await Promise.all(
    names.map(async (name): Promise<[string, Schema]> => {
      const path = join(folder, name);
      // The time in the address makes a long-running process read a changed file again.
      const { default: rows } = await import(`${pathToFileURL(path)}?t=${Math.trunc((await stat(path)).mtimeMs)}`);
      return [name, rows];
    }),
  );
  return joinSchemas(files);
}

/** Refuses rows that clash or name a record that no file states. */
export function joinSchemas(files: [name: string, rows: Schema][]): WholeSchema {
  const whole: WholeSchema = { records: new Map(), client: new Map(), server: new Map() };
  const faults: string[] = [];
  const owners = new Map<string, string>();
  function own(what: string, owner: string) {
    const other = owners.get(what);
    if (other) faults.push(`${what} belongs to ${other} and to ${owner}`);
    else owners.set(what, owner);
  }

  for (const [file, { records = {}, client = {}, server = {} }] of files) {
    for (const [name, fields] of Object.entries(records)) {
      own(`Record ${name}`, file);
      whole.records.set(name, fields);
    }
    for (const [name, message] of Object.entries(client)) {
      own(`Message ${name}`, file);
      own(`Client id ${message[0]}`, name);
      whole.client.set(name, message);
    }
    const blocks = new Set<number>();
    for (const [name, message] of Object.entries(server)) {
      own(`Message ${name}`, file);
      own(`Server id ${message[0]}`, name);
      blocks.add(Math.floor(message[0] / BLOCK) * BLOCK);
      whole.server.set(name, message);
    }
    for (const block of blocks) own(`The block of server ids from ${block}`, file);
  }

  function check(type: FieldType, owner: string) {
    if (typeof type !== 'string') return checkAll(type[0], owner);
    const word = type.replace(/\[\]$/, '');
    if (!scalars.has(word) && !whole.records.has(word)) faults.push(`${owner} holds a ${word}, which is no record`);
  }
  function checkAll(fields: Fields, owner: string) {
    for (const type of Object.values(fields)) check(type, owner);
  }
  for (const [name, fields] of whole.records) checkAll(fields, name);
  for (const [name, [id, fields]] of whole.client) {
    checkId(id, name);
    checkAll(fields, name);
  }
  for (const [name, [id, , fields]] of whole.server) {
    checkId(id, name);
    checkAll(fields, name);
  }
  function checkId(id: number, name: string) {
    if (!(id > 0 && id < 32768)) faults.push(`${name} has the id ${id}, which is no positive 16-bit number`);
  }

  if (faults.length) throw new Error(`The message schema has faults:\n${faults.join('\n')}`);
  return whole;
}

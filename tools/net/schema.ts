import { readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { ClientMessage, Fields, Schema, ServerMessage } from '../../src/net/schema/format';

const folder = join(import.meta.dirname, '../../src/net/schema');
const scalars = new Set(['i8', 'i16', 'i32', 'u32', 'f64', 'string']);
/** Each file owns whole blocks of server ids, so that two people can add messages at once. */
const BLOCK = 200;

export interface WholeSchema {
  records: Map<string, Fields>;
  client: Map<string, ClientMessage>;
  server: Map<string, ServerMessage>;
}

/** The last one, and the addresses of the files that it was made of. */
let known: { addresses: string; schema: WholeSchema } | undefined;

/** The rows of all files as one. */
export async function loadSchema(): Promise<WholeSchema> {
  const names = (await readdir(folder)).filter(name => name.endsWith('.ts') && name !== 'format.ts').sort();
  const addresses = await Promise.all(names.map(addressOf));
  const joined = addresses.join();
  if (known?.addresses === joined) return known.schema;
  const modules: { default: Schema }[] = await Promise.all(addresses.map(address => import(address)));
  const schema = joinSchemas(modules.map((module, i) => [names[i], module.default]));
  known = { addresses: joined, schema };
  return schema;
}

/** The time in it makes a long-running process read a changed file again. */
async function addressOf(name: string): Promise<string> {
  const path = join(folder, name);
  return `${pathToFileURL(path)}?t=${Math.trunc((await stat(path)).mtimeMs)}`;
}

/** Refuses rows that clash or name a record that no file states. */
export function joinSchemas(files: [name: string, rows: Schema][]): WholeSchema {
  const whole: WholeSchema = { records: new Map(), client: new Map(), server: new Map() };
  for (const [, { records = {}, client = {}, server = {} }] of files) {
    for (const [name, fields] of Object.entries(records)) whole.records.set(name, fields);
    for (const [name, message] of Object.entries(client)) whole.client.set(name, message);
    for (const [name, message] of Object.entries(server)) whole.server.set(name, message);
  }
  const faults = [...clashes(files), ...strangers(whole)];
  if (faults.length) throw new Error(`The message schema has faults:\n${faults.join('\n')}`);
  return whole;
}

/** What two rows or files claim for themselves. */
function clashes(files: [name: string, rows: Schema][]): string[] {
  const faults: string[] = [];
  const owners = new Map<string, string>();
  const own = (what: string, owner: string) => {
    const other = owners.get(what);
    if (other) faults.push(`${what} belongs to ${other} and to ${owner}`);
    else owners.set(what, owner);
  };
  for (const [file, { records = {}, client = {}, server = {} }] of files) {
    for (const name of Object.keys(records)) own(`Record ${name}`, file);
    for (const name of [...Object.keys(client), ...Object.keys(server)]) own(`Message ${name}`, file);
    for (const [name, [id]] of Object.entries(client)) own(`Client id ${id}`, name);
    for (const [name, [id]] of Object.entries(server)) own(`Server id ${id}`, name);
    const blocks = new Set(Object.values(server).map(([id]) => Math.floor(id / BLOCK) * BLOCK));
    for (const block of blocks) own(`The block of server ids from ${block}`, file);
  }
  return faults;
}

/** Types that no file states, and ids that do not fit. */
function strangers({ records, client, server }: WholeSchema): string[] {
  const faults: string[] = [];
  const check = (fields: Fields, owner: string) => {
    for (const type of Object.values(fields)) {
      if (typeof type !== 'string') check(type[0], owner);
      else {
        const word = type.replace(/\[\]$/, '');
        if (!scalars.has(word) && !records.has(word)) faults.push(`${owner} holds a ${word}, which is no record`);
      }
    }
  };
  for (const [name, fields] of records) check(fields, name);
  const messages = [
    ...Array.from(client, ([name, [id, fields]]) => ({ name, id, fields })),
    ...Array.from(server, ([name, [id, , fields]]) => ({ name, id, fields })),
  ];
  for (const { name, id, fields } of messages) {
    if (!(id > 0 && id < 32768)) faults.push(`${name} has the id ${id}, which is no positive 16-bit number`);
    check(fields, name);
  }
  return faults;
}

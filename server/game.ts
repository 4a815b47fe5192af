import { readdir } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { ClientFields, ServerFields } from '../src/generated/net/fields';
import { loadSchema, type WholeSchema } from '../tools/net/schema';
import { plausible } from './plausible';
import { decode, encode, split, type Values } from './wire';

/** With any of the fields, those of records within as well. */
export type Partly<T> = T extends (infer Item)[]
  ? Partly<Item>[]
  : T extends object
    ? { [name in keyof T]?: Partly<T[name]> }
    : T;

/** What a feature answers: one function for each message of the client. */
export type Answers = {
  [name in keyof ClientFields]?: (session: Session, fields: ClientFields[name]) => void | Promise<void>;
};

/** The way to a client. */
export interface Socket {
  send(frame: Buffer): void;
  close(): void;
}

/** One connected client. */
export class Session {
  private readonly states = new Map<new () => object, object>();
  private readonly timers: NodeJS.Timeout[] = [];

  constructor(
    private readonly schema: WholeSchema,
    private readonly socket: Socket,
  ) {}

  /** Sends a message; what is left out is 0, an empty text or an empty list. */
  push<Name extends keyof ServerFields>(name: Name, fields: Partly<ServerFields[Name]>): void {
    const [id, , types] = this.schema.server.get(name)!;
    this.socket.send(encode(this.schema, id, types, fields));
  }

  /** Made-up values for a message, to fill in around what a feature knows. */
  plausible<Name extends keyof ServerFields>(name: Name): ServerFields[Name] {
    return plausible(this.schema, name) as ServerFields[Name];
  }

  /** What a feature remembers of this player: one object of its own class, made at the first use. */
  state<T extends object>(type: new () => T): T {
    let state = this.states.get(type);
    if (!state) this.states.set(type, (state = new type()));
    return state as T;
  }

  /** Repeats something as long as the client is connected. */
  every(ms: number, tick: () => void): void {
    this.timers.push(setInterval(tick, ms).unref());
  }

  close(): void {
    this.socket.close();
  }

  /** The client is gone. */
  end(): void {
    for (const timer of this.timers) clearInterval(timer);
  }
}

export interface Game {
  join(socket: Socket): Session;
  /** Answers all messages of a frame. */
  receive(session: Session, frame: Buffer): Promise<void>;
}

/** What lies behind the connections: the answers of all features. */
export async function loadGame(): Promise<Game> {
  const schema = await loadSchema();
  const answers = await loadAnswers();
  const names = new Map([...schema.client].map(([name, [id]]) => [id, name]));

  async function answer(session: Session, id: number, body: Buffer): Promise<void> {
    const name = names.get(id);
    try {
      if (!name) throw new Error('The client sent an unknown message');
      const fields = decode(schema, schema.client.get(name)![1], body);
      const own = answers.get(name);
      if (own) for (const answer of own) await answer(session, fields);
      else answerByRule(schema, session, name);
    } catch (error) {
      console.error(name ?? id, error);
    }
  }

  return {
    join: socket => new Session(schema, socket),
    receive: async (session, frame) => void (await Promise.all([...split(frame)].map(message => answer(session, ...message)))),
  };
}

type Answer = (session: Session, fields: Values) => void | Promise<void>;

/** Several features may answer one message, each for the cases that are its own. */
async function loadAnswers(): Promise<Map<string, Answer[]>> {
  const all = new Map<string, Answer[]>();
  for (const room of ['ui', 'game', 'minigames']) {
    const folder = join(import.meta.dirname, '../src', room);
    for (const path of await readdir(folder, { recursive: true })) {
      if (basename(path) !== 'server.ts') continue;
      try {
        const { answers } = await import(pathToFileURL(join(folder, path)).href);
        for (const [name, answer] of Object.entries<Answer>(answers)) all.set(name, [...(all.get(name) ?? []), answer]);
      } catch (error) {
        // One feature's fault must not keep the others from being played.
        console.error(path, error);
      }
    }
  }
  return all;
}

const question = /_QUERY_|_(QUERY|INFO|LIST|DETAIL|RANK|RECORD|BOARD|LOGS?|BOOK|PREVIEW|VIEW|STATUS|STATIC|DYNAMIC|DOTS)$/;

/** A question that nobody answers gets the message of the same name, filled with made-up values. */
function answerByRule(schema: WholeSchema, session: Session, name: string): void {
  const twin = name.replace('CG_', 'GC_') as keyof ServerFields;
  if (question.test(name) && schema.server.has(twin)) session.push(twin, session.plausible(twin));
  else console.log(`Nobody answers ${name}`);
}

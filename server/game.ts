import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Entries } from '../src/engine/entries';
import type { ServerFields } from '../src/generated/net/fields';
import { loadSchema, type WholeSchema } from '../tools/net/schema';
import { Accounts } from './accounts';
import type { Answers, Event, Feature } from './feature';
import './samples';
import { attempt, Session, type Socket } from './session';
import { decode, split, type Values } from './wire';

export interface Game {
  join(socket: Socket): Session;
  /** Answers all messages of a frame. */
  receive(session: Session, frame: Buffer): Promise<void>;
}

/** What the client is told when somebody else has logged in with his account. */
const ELSEWHERE = 4;

/** What lies behind the connections: the answers of all features. What players have is kept in a folder, if there is one. */
export async function loadGame({ accounts: folder = '' } = {}): Promise<Game> {
  const schema = await loadSchema();
  loading ??= loadFeatures();
  // A list of its own, which tests change.
  const features = [...(await loading)];
  const names = new Map([...schema.client].map(([name, [id]]) => [id, name]));
  const accounts = new Accounts(folder);
  const present = new Map<string, Session>();

  /** The client puts the number of the chosen server before the name. All of them lead to the same city. */
  function enter(session: Session, account: string): void {
    const name = account.replace(/^\d+-/, '');
    const other = present.get(name);
    if (other && other !== session && other.name === name) {
      other.push('GC_DISCONNECT', { code: ELSEWHERE });
      other.end();
      other.close();
    }
    session.end();
    session.enter(accounts.open(name));
    present.set(name, session);
  }

  async function answer(session: Session, id: number, body: Buffer): Promise<void> {
    const name = names.get(id);
    try {
      if (!name) throw new Error('The client sent an unknown message');
      const fields = decode(schema, schema.client.get(name)![1], body);
      if (name === 'CG_ASK_LOGIN') enter(session, fields.account);
      const own = features.flatMap(({ answers }) => answers?.[name as keyof Answers] ?? []) as Answer[];
      if (own.length === 0) answerByRule(schema, session, name);
      await Promise.all(own.map(answer => attempt(name, () => answer(session, fields))));
      session.compare();
      session.save();
    } catch (error) {
      console.error(name ?? id, error);
    }
  }

  return {
    join: socket => new Session(schema, socket, features, present),
    receive: async (session, frame) => void (await Promise.all([...split(frame)].map(message => answer(session, ...message)))),
  };
}

type Answer = (session: Session, fields: Values) => void | Promise<void>;

/** At a login the player's record goes first, and the city, with which the client sets out, last. */
const order = (path: string) => (path === 'game/login/server.ts' ? 0 : path === 'game/city/server.ts' ? 2 : 1);

/** Hundreds of files, which every game of this process shares. What players have lies in their sessions. */
let loading: Promise<Feature[]> | undefined;

/** Several features may answer one message, each for the cases that are its own. */
async function loadFeatures(): Promise<Feature[]> {
  const source = join(import.meta.dirname, '../src');
  const paths = (await readdir(source, { recursive: true }))
    .map(path => path.replaceAll('\\', '/'))
    .filter(path => /^(ui|game|minigames)\/.*\/server\.ts$/.test(path))
    .sort((a, b) => order(a) - order(b) || (a < b ? -1 : 1));
  const features: Feature[] = [];
  const entries = new Entries<string, string>();
  for (const path of paths)
    await attempt(path, async () => {
      const feature: Feature = await import(pathToFileURL(join(source, path)).href);
      for (const table of single)
        for (const name of Object.keys(feature[table] ?? {})) entries.enter(`${name} of ${table}`, path);
      features.push(guarded(path, feature));
    });
  return features;
}

/** Tables in which one feature answers for a name: of two, one would never be asked. */
const single = ['boards', 'compared', 'deeds', 'events', 'fights', 'helps', 'plays', 'shortcuts'] as const;

/** What is asked of all features at once answers with nothing where one of them fails. */
function guarded(path: string, feature: Feature): Feature {
  const guard = <Args extends unknown[], Result>(ask: (...args: Args) => Result, otherwise: Result) => {
    let told = '';
    return (...args: Args): Result => {
      try {
        return ask(...args);
      } catch (error) {
        // It is asked every second.
        if (told !== String(error)) console.error(path, error);
        told = String(error);
        return otherwise;
      }
    };
  };
  const { bonuses, sharedBonuses, heroFields, gearFields, improvements, dots = {}, events = {} } = feature;
  const guardEvent = ({ left, red, ...event }: Event): Event => ({
    ...event,
    ...(left && { left: guard(left, 0) }),
    ...(red && { red: guard(red, false) }),
  });
  return {
    ...feature,
    ...(bonuses && { bonuses: guard(bonuses, {}) }),
    ...(sharedBonuses && { sharedBonuses: guard(sharedBonuses, {}) }),
    ...(heroFields && { heroFields: guard(heroFields, {}) }),
    ...(gearFields && { gearFields: guard(gearFields, {}) }),
    ...(improvements && { improvements: guard(improvements, []) }),
    dots: Object.fromEntries(Object.entries(dots).map(([id, dot]) => [id, guard(dot, false)])),
    events: Object.fromEntries(Object.entries(events).map(([id, event]) => [id, guardEvent(event)])),
  };
}

const question = /_QUERY_|_(QUERY|INFO|LIST|DETAIL|RANK|RECORD|BOARD|LOGS?|BOOK|PREVIEW|VIEW|STATUS|STATIC|DYNAMIC|DOTS)$/;

/** A question that nobody answers gets the message of the same name, filled with made-up values. */
function answerByRule(schema: WholeSchema, session: Session, name: string): void {
  const twin = name.replace('CG_', 'GC_') as keyof ServerFields;
  if (question.test(name) && schema.server.has(twin)) session.push(twin, session.plausible(twin));
  else console.log(`Nobody answers ${name}`);
}

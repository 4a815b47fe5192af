import type { ServerFields } from '../src/generated/net/fields';
import type { WholeSchema } from '../tools/net/schema';
import { type Account, Accounts, type State } from './accounts';
import type { Feature } from './feature';
import { plausible } from './plausible';
import { encode } from './wire';

/** With any of the fields, those of records within as well. */
export type Partly<T> = T extends (infer Item)[]
  ? Partly<Item>[]
  : T extends object
    ? { [name in keyof T]?: Partly<T[name]> }
    : T;

/** The way to a client. */
export interface Socket {
  send(frame: Buffer): void;
  close(): void;
}

const SECOND = 1000;
const nobody = () => new Accounts().open('');

/** One connected client, and the account with which he plays. */
export class Session {
  private account = nobody();
  private readonly states = new Map<State<object>, object>();
  private timers: NodeJS.Timeout[] = [];
  private watches: (() => void)[] = [];
  private reckoned: Map<(session: Session) => unknown, unknown> | null = null;

  constructor(
    private readonly schema: WholeSchema,
    private readonly socket: Socket,
    readonly features: readonly Feature[],
    private readonly players: ReadonlyMap<string, Session>,
  ) {}

  /** Empty until he has logged in. */
  get name(): string {
    return this.account.name;
  }

  /** He began with nothing, not as a player of some weeks. */
  get isNew(): boolean {
    return this.name.startsWith('new');
  }

  get isDebug(): boolean {
    return this.name.startsWith('debug');
  }

  /** All who play right now, himself among them. */
  get present(): Session[] {
    return [...this.players].flatMap(([name, player]) => (player.name === name ? player : []));
  }

  /** Sends a message; what is left out is 0, an empty text or an empty list. */
  push<Name extends keyof ServerFields>(name: Name, fields: Partly<ServerFields[Name]>): void {
    const [id, , types] = this.schema.server.get(name)!;
    this.socket.send(encode(this.schema, id, types, fields));
  }

  /** Made-up values for a message, to fill in around what a feature knows. */
  plausible<Name extends keyof ServerFields>(name: Name): ServerFields[Name] {
    return plausible(this.schema, name) as ServerFields[Name];
  }

  /**
   * What a feature remembers of this player: one object of its own class, made at the first use. Its `begin(session)` runs
   * once: for each account where the class is kept, else for each connection.
   */
  state<T extends object>(type: State<T>): T {
    const known = this.states.get(type);
    if (known) return known as T;
    const { state, isNew } = type.kept ? this.account.take(type, type.kept) : { state: new type(), isNew: true };
    this.states.set(type, state);
    if (isNew) this.begin(type, state);
    return state;
  }

  /** What fails to begin is not kept: it begins once it is mended. */
  private begin(type: State<object>, state: { begin?(session: Session): void }): void {
    try {
      state.begin?.(this);
      // It may have brought heroes or goods along.
      this.reckoned?.clear();
    } catch (error) {
      this.states.delete(type);
      if (type.kept) this.account.drop(type.kept);
      throw error;
    }
  }

  /** Repeats something as long as the client is connected. */
  every(ms: number, tick: () => void): void {
    this.timers.push(setInterval(() => attempt('tick', tick), ms).unref());
  }

  /** Calls `look` after each message and each second, and `tell` when the result has changed. */
  watch<T>(look: () => T, tell: (now: T, before: T) => void): void {
    let known = JSON.stringify(this.reckon(look));
    this.watches.push(() => {
      const now = look();
      const text = JSON.stringify(now);
      if (text === known) return;
      const before = JSON.parse(known);
      known = text;
      tell(now, before);
      this.reckoned?.clear();
    });
  }

  /** What takes long is worked out once while nothing changes: while all watches look, or within another such work. */
  reckon<T>(work: (session: Session) => T): T {
    const isFirst = this.reckoned === null;
    const reckoned = (this.reckoned ??= new Map());
    try {
      if (!reckoned.has(work)) reckoned.set(work, work(this));
      return reckoned.get(work) as T;
    } finally {
      if (isFirst) this.reckoned = null;
    }
  }

  enter(account: Account): void {
    this.account = account;
    this.every(SECOND, () => this.compare());
  }

  compare(): void {
    this.reckoned = new Map();
    for (const watch of this.watches) attempt('watch', watch);
    this.reckoned = null;
  }

  save(): void {
    attempt('save', () => this.account.save());
  }

  close(): void {
    this.socket.close();
  }

  /** The client is gone, or plays on with another connection. */
  end(): void {
    this.save();
    this.account = nobody();
    this.states.clear();
    this.watches = [];
    for (const timer of this.timers) clearInterval(timer);
    this.timers = [];
  }
}

/** One feature's fault must not keep the others from being played. */
export async function attempt(name: string, work: () => void | Promise<void>): Promise<void> {
  try {
    await work();
  } catch (error) {
    console.error(name, error);
  }
}

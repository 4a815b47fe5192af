import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** What a feature remembers of a player. With a name under which it is kept, it outlives the connection. */
export type State<T extends object> = (new () => T) & { readonly kept?: string };

type Saved = Record<string, Record<string, unknown> | undefined>;

/** The files of all players. Without a folder what they have lasts as long as the server. */
export class Accounts {
  private readonly texts = new Map<string, string>();

  constructor(private readonly folder = '') {
    if (folder) mkdirSync(folder, { recursive: true });
  }

  open(name: string): Account {
    return new Account(name, this);
  }

  /** Throws when there is a file that cannot be read. */
  read(name: string): string | undefined {
    if (!this.folder) return this.texts.get(name);
    try {
      return readFileSync(this.pathOf(name), 'utf8');
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
      throw error;
    }
  }

  /** The old text stands until the new one is whole. */
  write(name: string, text: string): void {
    if (!this.folder) return void this.texts.set(name, text);
    const path = this.pathOf(name);
    writeFileSync(`${path}.new`, text);
    renameSync(`${path}.new`, path);
  }

  putAside(name: string): void {
    if (this.folder) renameSync(this.pathOf(name), `${this.pathOf(name)}.broken-${Date.now()}`);
  }

  /** Names may hold anything, and differ in capitals alone. */
  private pathOf(name: string): string {
    const digest = createHash('sha256').update(name).digest('hex').slice(0, 16);
    return join(this.folder, `${name.replace(/\W/g, '').slice(0, 20)}-${digest}.json`);
  }
}

/** All that one player has. */
export class Account {
  private readonly states = new Map<string, object>();
  private readonly saved: Saved;
  /** Each state as it was last written. Features that were not asked today keep what they had. */
  private readonly texts: Map<string, string>;
  private written = '';

  constructor(
    readonly name: string,
    private readonly accounts: Accounts,
  ) {
    this.saved = { ...this.load(), account: { name } };
    this.texts = new Map(Object.entries(this.saved).map(([kept, state]) => [kept, JSON.stringify(state, pack)]));
  }

  /** A state as it was kept, and whether it begins only now. */
  take<T extends object>(type: State<T>, kept: string): { state: T; isNew: boolean } {
    if (this.states.has(kept)) throw new Error(`Two classes are kept as "${kept}"`);
    const state = new type();
    const saved = this.saved[kept];
    // A saved value is left out if the field has another type by now.
    for (const [field, start] of Object.entries(state))
      if (saved && kindOf(saved[field]) === kindOf(start)) Object.assign(state, { [field]: saved[field] });
    this.states.set(kept, state);
    return { state, isNew: !saved };
  }

  drop(kept: string): void {
    this.states.delete(kept);
  }

  save(): void {
    for (const [kept, state] of this.states)
      try {
        this.texts.set(kept, JSON.stringify(state, pack));
      } catch (error) {
        console.error(`The state "${kept}" of ${this.name}`, error);
      }
    const text = `{${Array.from(this.texts, ([kept, text]) => `${JSON.stringify(kept)}:${text}`)}}`;
    if (text === this.written) return;
    this.accounts.write(this.name, text);
    this.written = text;
  }

  private load(): Saved {
    try {
      const text = this.accounts.read(this.name);
      if (text === undefined) return {};
      const saved: Saved = JSON.parse(text, unpack);
      if (saved?.account?.name === this.name) return saved;
      console.error(`What was kept of ${this.name} is not his`);
    } catch (error) {
      console.error(`What was kept of ${this.name} is broken`, error);
    }
    this.accounts.putAside(this.name);
    return {};
  }
}

const kindOf = (value: unknown) => Object.prototype.toString.call(value);

/** Maps are written as lists; whatever else is more than plain data would come back as something else. */
function pack(this: Record<string, unknown>, key: string, value: unknown): unknown {
  const own = this[key];
  if (own instanceof Map) return { $map: [...own] };
  if (own instanceof Set || own instanceof Date || typeof own === 'function') throw new TypeError(`"${key}" cannot be kept`);
  return value;
}

const unpack = (_key: string, value: any) => (Array.isArray(value?.$map) ? new Map(value.$map) : value);

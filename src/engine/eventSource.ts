export type Fn = (...args: any[]) => unknown;

/** Listeners added by code stand between those that belong to a control or component itself. */
const Turn = { First: 0, Code: 1, Last: 2 };

export interface Listener {
  owner: unknown;
  fn: Fn;
  args: unknown[] | undefined;
  once: boolean;
  turn: number;
  gone: boolean;
}

/**
 * Anything that raises events. Lists of listeners are replaced, never changed, so that a dispatch goes on over the
 * list it began with whatever its handlers add or remove.
 */
export class EventSource {
  protected $listeners: Map<string, Listener[]> | null = null;

  on(type: string, owner: unknown, fn: Fn, args?: unknown[]): this {
    this.listen(type, owner, fn, args, false, Turn.Code);
    return this;
  }

  once(type: string, owner: unknown, fn: Fn, args?: unknown[]): this {
    this.listen(type, owner, fn, args, true, Turn.Code);
    return this;
  }

  off(type: string, owner: unknown, fn: Fn, onceOnly = false): this {
    this.drop(type, l => l.turn === Turn.Code && l.owner === owner && l.fn === fn && (l.once || !onceOnly));
    return this;
  }

  /** Removes what code added with `on`, of one type or of all. */
  offAll(type?: string): this {
    if (type !== undefined) this.drop(type, l => l.turn === Turn.Code);
    else for (const each of this.listenedTypes()) this.drop(each, l => l.turn === Turn.Code);
    return this;
  }

  offOwner(owner: unknown): this {
    for (const type of this.listenedTypes()) this.drop(type, l => l.turn === Turn.Code && l.owner === owner);
    return this;
  }

  /** Whether code added a listener of this type. */
  has(type: string): boolean {
    return this.$listeners?.get(type)?.some(l => l.turn === Turn.Code) ?? false;
  }

  /** Whether anything happens at an event of this type, by code or by the control itself. */
  reactsTo(type: string): boolean {
    return this.$listeners?.has(type) ?? false;
  }

  /** A reaction of the control itself: before (or after) the listeners of code, and out of reach of `offAll` and `has`. */
  hook(type: string, owner: unknown, fn: Fn, after = false): this {
    this.listen(type, owner, fn, undefined, false, after ? Turn.Last : Turn.First);
    return this;
  }

  unhook(type: string, owner: unknown, fn: Fn): this {
    this.drop(type, l => l.turn !== Turn.Code && l.owner === owner && l.fn === fn);
    return this;
  }

  /** Runs the listeners: their fixed arguments first, then the data as one argument. Tells whether there were any. */
  emit(type: string, data?: unknown): boolean {
    const list = this.$listeners?.get(type);
    if (list === undefined) return false;
    let own = 0;
    while (own < list.length && list[own].turn === Turn.First) this.notify(type, list[own++], data);
    // The control's own reaction may have bound the listeners anew, as lists do when a selection draws their cells.
    const others = own === 0 ? list : (this.$listeners?.get(type) ?? []).filter(l => l.turn !== Turn.First);
    for (const listener of others) this.notify(type, listener, data);
    return true;
  }

  protected notify(type: string, listener: Listener, data: unknown): void {
    if (listener.gone) return;
    if (listener.once) this.drop(type, l => l === listener);
    call(listener.fn, listener.owner, listener.args, data);
  }

  /** Nobody hears anything more, not even of what is being told just now. */
  protected silence(): void {
    for (const list of this.$listeners?.values() ?? []) for (const listener of list) listener.gone = true;
    this.$listeners = null;
  }

  /** Called when the first listener of a type came or the last one went. */
  protected onListening(_type: string, _any: boolean): void {}

  private listenedTypes(): string[] {
    return this.$listeners === null ? [] : [...this.$listeners.keys()];
  }

  private listen(type: string, owner: unknown, fn: Fn, args: unknown[] | undefined, once: boolean, turn: number): void {
    this.$listeners ??= new Map();
    const list = this.$listeners.get(type);
    const known = list?.find(l => l.owner === owner && l.fn === fn && l.turn === turn);
    if (known) {
      known.args = args;
      known.once = once;
      return;
    }
    const added: Listener = { owner, fn, args, once, turn, gone: false };
    if (list === undefined) {
      this.$listeners.set(type, [added]);
      this.onListening(type, true);
      return;
    }
    let at = list.length;
    while (at > 0 && list[at - 1].turn > turn) at--;
    this.$listeners.set(type, list.toSpliced(at, 0, added));
  }

  private drop(type: string, which: (listener: Listener) => boolean): void {
    const list = this.$listeners?.get(type);
    if (list === undefined) return;
    const kept: Listener[] = [];
    for (const listener of list) {
      if (which(listener)) listener.gone = true;
      else kept.push(listener);
    }
    if (kept.length === list.length) return;
    if (kept.length > 0) {
      this.$listeners!.set(type, kept);
      return;
    }
    this.$listeners!.delete(type);
    this.onListening(type, false);
  }
}

/** Calls with the fixed arguments first, then the data, if there is any, as one argument. */
export function call(fn: Fn, owner: unknown, args: readonly unknown[] | null | undefined, data?: unknown): unknown {
  if (!args || args.length === 0) return data === undefined ? fn.call(owner) : fn.call(owner, data);
  return data === undefined ? fn.apply(owner, args as unknown[]) : fn.call(owner, ...args, data);
}

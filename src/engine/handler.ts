import { call, type Fn } from './eventSource';

/** A call kept for later. One that is for `once` is spent by its first run. */
export class Handler {
  constructor(
    public owner: unknown,
    public fn: Fn | null,
    public args: unknown[] | null = null,
    public once = false,
  ) {}

  static create(owner: unknown, fn: Fn, args: unknown[] | null = null, once = true): Handler {
    return new Handler(owner, fn, args, once);
  }

  run(): unknown {
    return this.runWith();
  }

  /** The kept arguments come first, then what is given here. */
  runWith(data?: unknown, more?: unknown): unknown {
    const { owner, fn, args } = this;
    if (fn === null) return undefined;
    if (this.once) this.clear();
    return more === undefined ? call(fn, owner, args, data) : call(fn, owner, [...(args ?? []), data], more);
  }

  clear(): this {
    this.owner = null;
    this.fn = null;
    this.args = null;
    return this;
  }
}

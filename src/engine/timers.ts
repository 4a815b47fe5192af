import { clock } from './clock';
import { call, type Fn } from './eventSource';
import { failed } from './failures';

let made = 0;

class Call {
  readonly order = made++;
  gone = false;
  /** When it ran last, or was made. */
  last = clock.now;

  constructor(
    readonly owner: unknown,
    readonly fn: Fn,
    public args: unknown[] | undefined,
    /** In ms for timed calls, a step's number for the others. */
    public due: number,
    /** 0 for a one-shot. */
    readonly interval: number,
    readonly list: Call[],
  ) {}
}

/** In the order in which they will run. */
const timed: Call[] = [];
/** In order of registration. */
const perStep: Call[] = [];
const later: Call[] = [];

const byOwner = new Map<unknown, Call[]>();

const MOST_ROUNDS = 10;

let elapsed = 0;

export const timer = {
  /** Inside a callback: ms since its last call. */
  get elapsed(): number {
    return elapsed;
  },

  /** Every step. */
  frame(owner: unknown, fn: Fn, args?: unknown[]): void {
    replace(owner, fn);
    add(new Call(owner, fn, args, clock.step + 1, 1, perStep));
  },

  /** After some steps; 1 is the next. */
  frameOnce(steps: number, owner: unknown, fn: Fn, args?: unknown[]): void {
    replace(owner, fn);
    add(new Call(owner, fn, args, clock.step + Math.max(steps, 1), 0, perStep));
  },

  /** First after one full interval; the due times keep pace with the clock. */
  loop(ms: number, owner: unknown, fn: Fn, args?: unknown[]): void {
    replace(owner, fn);
    const interval = Math.max(ms || 0, 1);
    add(new Call(owner, fn, args, clock.now + interval, interval, timed));
  },

  /** Replaces the pending calls of the pair. */
  once(ms: number, owner: unknown, fn: Fn, args?: unknown[]): void {
    replace(owner, fn);
    timer.after(ms, owner, fn, args);
  },

  /** Adds a pending call; several of one function stand side by side. */
  after(ms: number, owner: unknown, fn: Fn, args?: unknown[]): void {
    if (ms > 0) add(new Call(owner, fn, args, clock.now + Math.max(ms, 1), 0, timed));
    else invoke(new Call(owner, fn, args, 0, 0, timed));
  },

  /** Later in this step; asked again before that, it runs once, with the latest arguments. */
  later(owner: unknown, fn: Fn, args?: unknown[]): void {
    const pending = byOwner.get(owner)?.find(each => each.list === later && each.fn === fn);
    if (pending) pending.args = args;
    else add(new Call(owner, fn, args, 0, 0, later));
  },

  clear(owner: unknown, fn: Fn): void {
    for (const each of [...(byOwner.get(owner) ?? [])]) if (each.fn === fn) remove(each);
  },

  clearAll(owner: unknown): void {
    for (const each of [...(byOwner.get(owner) ?? [])]) remove(each);
  },

  /** Of one function, or of any. */
  has(owner: unknown, fn?: Fn): boolean {
    return byOwner.get(owner)?.some(each => !fn || each.fn === fn) ?? false;
  },
};

export function runFrameCalls(): void {
  const count = perStep.length;
  for (let i = 0; i < count; i++) {
    const each = perStep[i];
    if (each.gone || each.due > clock.step) continue;
    if (each.interval === 0) remove(each);
    run(each);
  }
  sweep(perStep);
}

export function runTimers(): void {
  while (timed.length > 0 && clock.reached(timed[0].due)) {
    const each = timed[0];
    if (each.interval === 0) remove(each);
    else {
      timed.shift();
      // What a sleep has left out is not made up for.
      each.due += each.interval;
      while (clock.reached(each.due)) each.due += each.interval;
      insert(each);
    }
    run(each);
  }
}

export function runLaterCalls(): void {
  // Calls that ask for one another without end go on in the next step.
  for (let round = 0; round < MOST_ROUNDS && later.length > 0; round++) {
    for (const each of later.splice(0)) {
      if (each.gone) continue;
      remove(each);
      run(each);
    }
  }
}

function run(each: Call): void {
  try {
    invoke(each);
  } catch (error) {
    failed(error);
  }
}

function invoke(each: Call): void {
  const outer = elapsed;
  elapsed = clock.now - each.last;
  each.last = clock.now;
  try {
    call(each.fn, each.owner, each.args);
  } finally {
    elapsed = outer;
  }
}

function add(each: Call): void {
  const own = byOwner.get(each.owner);
  if (own) own.push(each);
  else byOwner.set(each.owner, [each]);
  if (each.list === timed) insert(each);
  else each.list.push(each);
}

function remove(each: Call): void {
  each.gone = true;
  const own = byOwner.get(each.owner)!;
  if (own.length === 1) byOwner.delete(each.owner);
  else own.splice(own.indexOf(each), 1);
  if (each.list === timed) timed.splice(timed.indexOf(each), 1);
}

/** A new start of the pair takes the place of the old one, but not of what is asked for later in this step. */
function replace(owner: unknown, fn: Fn): void {
  for (const each of [...(byOwner.get(owner) ?? [])]) if (each.fn === fn && each.list !== later) remove(each);
}

/** By due time, then by creation. Times that were reckoned in different steps differ by a trifle. */
function runsBefore(a: Call, b: Call): boolean {
  return Math.abs(a.due - b.due) < 0.001 ? a.order < b.order : a.due < b.due;
}

function insert(each: Call): void {
  let from = 0;
  let to = timed.length;
  while (from < to) {
    const middle = (from + to) >> 1;
    if (runsBefore(each, timed[middle])) to = middle;
    else from = middle + 1;
  }
  timed.splice(from, 0, each);
}

function sweep(list: Call[]): void {
  let kept = 0;
  for (const each of list) if (!each.gone) list[kept++] = each;
  list.length = kept;
}

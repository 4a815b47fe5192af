import { announce } from './announce';
import { HOUR, now } from './clock';
import { Player } from './player';
import type { Session } from './session';

/** In this time all events that take turns come round, so many at once. */
const ROUND = 2 * HOUR;
const AT_ONCE = 8;
/** From which level on they are there, unless they say so themselves. */
const FROM_LEVEL = 15;

/** So that those of one screen, whose numbers are alike, don't all run at the same time. */
const mixed = (id: number) => (id * 7919) % 10_007;

/** Tests and pictures need all of them, as does whoever tries one out. */
const isAll = () => process.env.EVENTS === 'all';

function leftInTurn(place: number, count: number): number {
  const atOnce = isAll() ? count : Math.min(AT_ONCE, count);
  const since = (now() - Math.floor((ROUND * place) / count)) % ROUND;
  return Math.floor((ROUND * atOnce) / count) - since;
}

/** The events that run, by their numbers, with the seconds that they have left. Some never end. */
export function running(session: Session): Map<number, number> {
  const all = session.features.flatMap(({ events = {} }) => Object.entries(events));
  const turns = all
    .flatMap(([id, { inTurn }]) => (inTurn === true ? Number(id) : []))
    .sort((a, b) => mixed(a) - mixed(b) || a - b);
  const { level } = session.state(Player);
  const times = new Map<number, number>();
  for (const [name, event] of all) {
    const id = Number(name);
    const { inTurn, level: from = inTurn ? FROM_LEVEL : 1 } = event;
    const place = turns.indexOf(inTurn === true ? id : (inTurn ?? 0));
    const left = inTurn ? leftInTurn(place, turns.length) : (event.left?.(session) ?? Number.POSITIVE_INFINITY);
    if (level >= from && left > 0) times.set(id, left);
  }
  return times;
}

type Counts = Record<string, number>;

class Runs {
  static readonly kept = 'eventRuns';
  /** `ends` is 0 where there is no end. */
  runs = new Map<number, { ends: number; counts: Counts }>();
}

/**
 * How an event stands: whether it runs, the seconds that are left (0 without an end), and what the feature has counted for
 * the player under names of its own. When the event comes again, he begins anew.
 */
export function runOf(session: Session, id: number): { isOn: boolean; left: number; counts: Counts } {
  const time = session.reckon(running).get(id);
  if (time === undefined) return { isOn: false, left: 0, counts: {} };
  const left = Number.isFinite(time) ? time : 0;
  const { runs } = session.state(Runs);
  let run = runs.get(id);
  if (!run || (run.ends > 0 && run.ends <= now())) {
    run = { ends: left && now() + left, counts: {} };
    runs.set(id, run);
  }
  return { isOn: true, left, counts: run.counts };
}

/** Whether the player may still do something there. If he has kept the page open beyond the end, he is told so. */
export function stillRuns(session: Session, id: number): boolean {
  const { isOn } = runOf(session, id);
  if (!isOn) announce(session, '活动已经结束');
  return isOn;
}

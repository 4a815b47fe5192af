import { thisWeek, today } from './clock';
import type { Session } from './session';

interface Count {
  ever: number;
  /** In the last week and on the last day on which he did it. */
  inWeek: number;
  week: number;
  onDay: number;
  day: number;
}

/** How often the player did what. Tasks, achievements, passes and daily limits all ask here. */
class Deeds {
  static readonly kept = 'deeds';
  counts = new Map<string, Count>();

  count(deed: string): Count {
    const { ever = 0, inWeek = 0, week = 0, onDay = 0, day = 0 } = this.counts.get(deed) ?? {};
    return { ever, inWeek: week === thisWeek() ? inWeek : 0, week: thisWeek(), onDay: day === today() ? onDay : 0, day: today() };
  }
}

/** He has done something, once or several times. */
export function did(session: Session, deed: string, times = 1): void {
  const deeds = session.state(Deeds);
  const { ever, inWeek, onDay, ...last } = deeds.count(deed);
  deeds.counts.set(deed, { ever: ever + times, inWeek: inWeek + times, onDay: onDay + times, ...last });
}

/** A player of some weeks has done it before, but not today. */
export function hadDone(session: Session, deed: string, times: number): void {
  const deeds = session.state(Deeds);
  const count = deeds.count(deed);
  deeds.counts.set(deed, { ...count, ever: count.ever + times, inWeek: count.inWeek + times });
}

/** He has come so far: to a level, a floor, a number of people. Falling back counts for nothing. */
export function reached(session: Session, deed: string, value: number): void {
  did(session, deed, Math.max(value - done(session, deed), 0));
}

export function done(session: Session, deed: string, span: 'today' | 'week' | 'ever' = 'ever'): number {
  const { ever, inWeek, onDay } = session.state(Deeds).count(deed);
  return { ever, week: inWeek, today: onDay }[span];
}

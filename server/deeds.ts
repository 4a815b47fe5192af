import { thisMonth, thisWeek, today } from './clock';
import type { Session } from './session';

interface Count {
  ever: number;
  /** Without what a player of some weeks is said to have done before. */
  own: number;
  /** In the last month, in the last week and on the last day in which he did it. */
  inMonth: number;
  month: number;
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
    const { ever = 0, inMonth = 0, own = inMonth, month, inWeek = 0, week, onDay = 0, day } = this.counts.get(deed) ?? {};
    return {
      ever,
      own,
      inMonth: month === thisMonth() ? inMonth : 0,
      month: thisMonth(),
      inWeek: week === thisWeek() ? inWeek : 0,
      week: thisWeek(),
      onDay: day === today() ? onDay : 0,
      day: today(),
    };
  }
}

/** He has done something, once or several times. */
export function did(session: Session, deed: string, times = 1): void {
  const deeds = session.state(Deeds);
  const count = deeds.count(deed);
  for (const span of ['ever', 'own', 'inMonth', 'inWeek', 'onDay'] as const) count[span] += times;
  deeds.counts.set(deed, count);
}

/** A player of some weeks has done it before, but not today, and his months begin to count only now. */
export function hadDone(session: Session, deed: string, times: number): void {
  const deeds = session.state(Deeds);
  const count = deeds.count(deed);
  deeds.counts.set(deed, { ...count, ever: count.ever + times, inWeek: count.inWeek + times });
}

/** He has come so far: to a level, a floor, a number of people. Falling back counts for nothing. */
export function reached(session: Session, deed: string, value: number): void {
  did(session, deed, Math.max(value - done(session, deed), 0));
}

export function done(session: Session, deed: string, span: 'today' | 'week' | 'month' | 'own' | 'ever' = 'ever'): number {
  const { ever, own, inMonth, inWeek, onDay } = session.state(Deeds).count(deed);
  return { ever, own, month: inMonth, week: inWeek, today: onDay }[span];
}

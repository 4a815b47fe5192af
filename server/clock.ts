/** In seconds. */
export const HOUR = 3600;
export const DAY = 24 * HOUR;
export const WEEK = 7 * DAY;

/** Weeks begin on Monday; the days are counted from a Thursday on. */
const FROM_MONDAY = 3;

/** In seconds, as messages count. */
export const now = (): number => Math.floor(Date.now() / 1000);

const local = () => now() - new Date().getTimezoneOffset() * 60;

/** The number of the day, which ends at midnight. */
export const today = (): number => Math.floor(local() / DAY);

/** The number of the week, which ends on Sunday. */
export const thisWeek = (): number => Math.floor((today() + FROM_MONDAY) / 7);

/** The number of the month. */
export const thisMonth = (): number => new Date().getFullYear() * 12 + new Date().getMonth();

/** Seconds until midnight, until that of Sunday, and until that of the last of the month. */
export const leftToday = (): number => DAY - (local() % DAY);
export const leftThisWeek = (): number => leftToday() + (6 - ((today() + FROM_MONDAY) % 7)) * DAY;
export const leftThisMonth = (): number => {
  const date = new Date();
  return Math.floor(new Date(date.getFullYear(), date.getMonth() + 1).getTime() / 1000) - now();
};

/**
 * Where a season stands that goes through phases of so many seconds again and again. Nothing of it is remembered: the same
 * moment is the same for everybody, unless a season of his own begins at some moment.
 */
export function phaseOf(seconds: readonly number[], began = 0): { round: number; phase: number; left: number } {
  const whole = seconds.reduce((sum, each) => sum + each, 0);
  const time = now() - began;
  let left = time % whole;
  let phase = 0;
  while (left >= seconds[phase]) left -= seconds[phase++];
  return { round: Math.floor(time / whole), phase, left: seconds[phase] - left };
}

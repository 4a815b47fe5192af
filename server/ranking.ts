import { ownRole } from './player';
import { ownPower } from './roster';
import type { Session } from './session';
import { PLAYERS, type Rival, rival, roleOf } from './world';

/** All other players, the strongest first. */
export const rivals = (): Rival[] => Array.from({ length: PLAYERS }, (_, i) => rival(i + 1)).sort((a, b) => b.power - a.power);

/** Opponents of about the player's strength, the strongest first. */
export function near(session: Session, count = 5): Rival[] {
  const all = rivals();
  const power = ownPower(session);
  const stronger = all.filter(rival => rival.power > power).length;
  const first = Math.min(Math.max(stronger - Math.ceil(count / 2), 0), PLAYERS - count);
  return all.slice(first, first + count);
}

export interface Ranked {
  rank: number;
  role: ReturnType<typeof roleOf> | ReturnType<typeof ownRole>;
  value: number;
  /** None for the player himself. */
  rival: Rival | null;
}

/** All players by what each has reached, the player himself among them; at a tie he goes first. */
export function ranking(
  session: Session,
  reached: (rival: Rival) => number,
  own: number,
  among: readonly Rival[] = rivals(),
): Ranked[] {
  const others = among.map(rival => ({ role: roleOf(rival), value: reached(rival), rival }));
  return [{ role: ownRole(session), value: own, rival: null }, ...others]
    .sort((a, b) => b.value - a.value)
    .map((one, i) => ({ rank: i + 1, ...one }));
}

/** Where the player himself stands. */
export const ownPlace = (list: readonly Ranked[]): Ranked => list.find(({ rival }) => !rival)!;

/** The first place of a range, in a list of ranges that name their last places. */
export const firstPlace = (ranges: readonly (readonly [last: number, ...more: unknown[]])[], index: number): number =>
  index === 0 ? 1 : ranges[index - 1][0] + 1;

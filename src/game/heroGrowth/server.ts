import type { Session } from '../../../server';
import { type Owned, Roster } from '../hero/server';

/** The heroes whom the player gives up for another one; nobody when they are not what is asked for. */
export function givenUp(
  session: Session,
  hero: Owned,
  indexes: readonly number[],
  count: number,
  fits: (each: Owned) => boolean,
): Owned[] | null {
  const heroes = [...new Set(indexes)].map(index => session.state(Roster).get(index));
  const isRight = (each: Owned | undefined): each is Owned => !!each && each !== hero && !each.isLock && fits(each);
  return heroes.length === count && heroes.every(isRight) ? heroes : null;
}

export const dismiss = (session: Session, heroes: readonly Owned[]) => {
  for (const { index } of heroes) session.state(Roster).dismiss(session, index);
};

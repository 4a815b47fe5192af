import type { Session } from './session';

/** What all features improve in the city, by the numbers of `cityAttributes`. */
export const allImprovements = (session: Session): ReadonlyMap<number, number> => session.reckon(sumUp);

function sumUp(session: Session): Map<number, number> {
  const sums = new Map<number, number>();
  for (const feature of session.features)
    for (const [attribute, value] of feature.improvements?.(session) ?? [])
      sums.set(attribute, (sums.get(attribute) ?? 0) + value);
  return sums;
}

/** One of them; a rate in hundredths of a percent. */
export const improvement = (session: Session, attribute: number): number => allImprovements(session).get(attribute) ?? 0;

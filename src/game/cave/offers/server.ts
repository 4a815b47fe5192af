/*
 * Draws a few trophies to choose from and remembers them in the adventure, so that `tellOffer` can
 * send the same ones again after `offer` has picked them.
 */
import type { Session } from '../../../../server';
import { oneOf } from '../../../../server/random';
import { SEPARATOR } from '../../../net/separators';
import { adventureOf, caveOf, numberOf } from '../adventure/server';
import { type Trophy, trophies, words } from '../trophies';

// Trophies, of which the player chooses one.

const TO_CHOOSE = 3;

export const trophyRecord = ({ id, name, color, raises, percent, whom: { job, camp } }: Trophy) => ({
  bufferID: id,
  name,
  desc: [words[raises], percent].join(SEPARATOR),
  icon: id,
  color,
  condition: camp ? 1 : job ? 2 : 0,
  buffTypeIcon: camp ?? job ?? 0,
});

export function offer(session: Session, who: string, worth: number): void {
  const adventure = adventureOf(session);
  // An offer still open is kept, together with its first giver, and not drawn anew.
  if (adventure.offered.length === 0) {
    // A worth of 2 admits colours 2 and 3, without the trophies he already has.
    const free = trophies.filter(({ id, color }) => color >= worth && color <= worth + 1 && !adventure.trophies.includes(id));
    while (adventure.offered.length < TO_CHOOSE && free.length > 0) {
      const { id } = oneOf(free);
      adventure.offered.push(id);
      free.splice(
        free.findIndex(trophy => trophy.id === id),
        1,
      );
    }
    adventure.offeredBy = who;
  }
  tellOffer(session);
}

/** The player cannot put it off, but he may have lost the connection. */
export function tellOffer(session: Session): void {
  const { offered, offeredBy } = adventureOf(session);
  if (offered.length === 0) return;
  // An id doubles as a position: trophy 1 is at index 0, so `trophies` has to stay sorted by id,
  // without gaps.
  const list = offered.map(id => trophyRecord(trophies[id - 1]));
  session.push('GC_CAVE_BUFFER_SELECT_LIST', { id: numberOf(caveOf(session), offeredBy), list });
}

/*
 * Answers a login by pushing the records of the player's heroes in parts, then keeps a watch on
 * the powers of the strongest ones and pushes those that have changed. A lock request writes the
 * new state into the roster and is echoed to the client.
 */
import type { Answers, Session } from '../../../server';
import { inParts } from '../../../server/parts';
import { heroRecord, Roster, strongest } from '../../../server/roster';

/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 40;

const heroRecords = (session: Session) => Array.from(session.state(Roster).heroes.values(), hero => heroRecord(session, hero));

const powers = (session: Session) => strongest(session).map(({ hero, power }) => ({ index: hero.index, zhandouli: power }));

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const list = session.reckon(heroRecords);
    for (const { part, isFirst } of inParts(list, IN_ONE_MESSAGE)) session.push('GC_HERO_BAG_LIST', { list: part, isFirst });
    session.watch(
      () => powers(session),
      (now, before) => {
        // Sent are heroes that stand in both lists with different numbers. If 1 had 100 and 2 had
        // 200, and now 1 has 150 and 3 has 90, just hero 1 goes out: 3 was not known before.
        const known = new Map(before.map(({ index, zhandouli }) => [index, zhandouli]));
        const list = now.filter(({ index, zhandouli }) => known.has(index) && known.get(index) !== zhandouli);
        if (list.length > 0) session.push('GC_HERO_LIST_ZDL', { list });
      },
    );
  },

  CG_HERO_BAG_LOCK(session, { type, heroID, heroIndex }) {
    const roster = session.state(Roster);
    // An index that the roster does not hold gets no answer.
    if (!roster.get(heroIndex)) return;
    roster.change(session, heroIndex, { isLock: type });
    session.push('GC_HERO_BAG_LOCK', { type, heroID, heroIndex });
  },
};

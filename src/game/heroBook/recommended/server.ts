/*
 * Answers the queries for line-ups and hands out the reward for a complete one. Only the taken
 * places are stored; whether a reward is ready is worked out anew from the collected heroes at
 * each query, claim and red dot. Clients number line-ups from 1, while the code here counts places
 * from 0.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { give } from '../../../../server/bag';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { ClaimState } from '../../../ui/ClaimState';
import { collected, lineUps } from '../../summon/recruit/server';
import { heroShown } from '../../summon/server';

const { ITEM_ZUANSHI: INGOT } = ItemDefine;
const REWARD = 100;
const { OPEN: LOCKED, READY, TAKEN } = ClaimState;

/** The line-ups whose reward the player has taken, by their places. */
class Recommended {
  static readonly kept = 'recommended';
  taken: number[] = [];
}

function flagOf(session: Session, index: number): number {
  // Taken is asked first, so a claimed reward stays claimed whatever the count of heroes says.
  if (session.state(Recommended).taken.includes(index)) return TAKEN;
  return collected(session, lineUps[index].heroes) === lineUps[index].heroes.length ? READY : LOCKED;
}

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID208]: session => lineUps.some((_, i) => flagOf(session, i) === READY),
};

export const answers: Answers = {
  CG_ZHENRONGTUIJIAN_QUERY(session) {
    const list = lineUps.map(({ name, desc, heroes }, i) => ({
      id: i + 1,
      name,
      desc,
      flag: flagOf(session, i),
      needItem: itemRecord(INGOT, REWARD),
      curProcess: collected(session, heroes),
      maxProcess: heroes.length,
      heroList: heroes.map(id => heroShown(session, id)),
    }));
    session.push('GC_ZHENRONGTUIJIAN_QUERY', { list });
  },

  CG_ZHENRONGTUIJIAN_GET(session, { id }) {
    // Id 1 means place 0. An id outside the list ends here, before flagOf would read heroes of
    // undefined.
    if (!lineUps[id - 1] || flagOf(session, id - 1) !== READY) return;
    // This entry is what turns a repeated claim away.
    session.state(Recommended).taken.push(id - 1);
    give(session, [[INGOT, REWARD]]);
    session.push('GC_ZHENRONGTUIJIAN_GET', { id });
  },
};

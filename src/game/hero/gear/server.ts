import type { Answers, Session } from '../../../../server';
import { itemRecord, items } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { Roster } from '../server';

const { EQUIP_SUBTYPE_SHUIJIN } = ItemDefine;

/** Stars that open the crystal, and the one that a hero begins with. */
const CRYSTAL_STARS = 6;
const FIRST_CRYSTAL = 25101;

/** Slots of pieces that a player chooses. */
const slots = [1, 2, 3, 4, 6];

const placeOf = (item: number) => items.get(item)?.subType ?? 0;

function tellAll(session: Session, index: number): void {
  const hero = session.state(Roster).get(index);
  if (!hero) return;
  const equips = Object.values(hero.gear).map(item => itemRecord(item));
  session.push('GC_HERO_EQUIP_QUERY', { id: hero.id, index, equips, fuwenGrid: [0, 0], strengthenLvs: [0, 0, 0, 0] });
}

export const answers: Answers = {
  CG_HERO_EQUIP_QUERY: (session, { index }) => tellAll(session, index),

  CG_SHUIJING_JIHUO(session, { heroID, heroIndex }) {
    const hero = session.state(Roster).get(heroIndex);
    if (!hero || hero.star < CRYSTAL_STARS || hero.gear[EQUIP_SUBTYPE_SHUIJIN]) return;
    session.state(Roster).change(session, heroIndex, { gear: { ...hero.gear, [EQUIP_SUBTYPE_SHUIJIN]: FIRST_CRYSTAL } });
    session.push('GC_HERO_EQUIP_PUTON', { heroID, heroIndex, equip: itemRecord(FIRST_CRYSTAL) });
  },

  CG_HERO_EQUIP_PUTON(session, { heroID, heroIndex, equipID }) {
    const place = placeOf(equipID);
    if (!session.state(Roster).get(heroIndex) || !slots.includes(place)) return;
    if (session.state(Roster).wear(session, heroIndex, place, equipID))
      session.push('GC_HERO_EQUIP_PUTON', { heroID, heroIndex, equip: itemRecord(equipID) });
  },

  CG_HERO_EQUIP_PUTOFF(session, { heroID, heroIndex, pos }) {
    if (!session.state(Roster).get(heroIndex)?.gear[pos]) return;
    session.state(Roster).wear(session, heroIndex, pos);
    session.push('GC_HERO_EQUIP_PUTOFF', { heroID, heroIndex, pos });
  },

  CG_HERO_EQUIP_PUTON_QUICK(session, { heroIndex, equipID1, equipID2, equipID3, equipID4, equipID6 }) {
    const roster = session.state(Roster);
    if (!roster.get(heroIndex)) return;
    for (const item of [equipID1, equipID2, equipID3, equipID4, equipID6])
      if (slots.includes(placeOf(item))) roster.wear(session, heroIndex, placeOf(item), item);
    tellAll(session, heroIndex);
  },

  CG_HERO_EQUIP_PUTOFF_QUICK(session, { heroIndex }) {
    const roster = session.state(Roster);
    for (const place of slots) if (roster.get(heroIndex)?.gear[place]) roster.wear(session, heroIndex, place);
    tellAll(session, heroIndex);
  },
};

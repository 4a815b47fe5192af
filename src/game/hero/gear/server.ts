import type { Answers, Feature, Session } from '../../../../server';
import { type Owned, Roster, wornRecord } from '../../../../server/roster';
import { items } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const { EQUIP_SUBTYPE_SHUIJIN } = ItemDefine;

/** Stars that open the crystal, and the one that a hero begins with. */
const CRYSTAL_STARS = 6;
const FIRST_CRYSTAL = 25101;

/** Slots of pieces that a player chooses. */
const slots = [1, 2, 3, 4, 6];

/** Gems, pendants and other things have kinds of their own by the same numbers: nobody wears them. */
function placeOf(id: number): number {
  const item = items.get(id);
  return item?.equip ? item.subType : 0;
}

/** Levels of his places, runes. */
export const othersOf = (session: Session, hero: Owned): ReturnType<NonNullable<Feature['wornFields']>> =>
  Object.assign({}, ...session.features.map(feature => feature.wornFields?.(session, hero)));

/** All that a hero wears, also to tell that a feature has changed its part of it. */
export function tellGear(session: Session, index: number): void {
  const hero = session.state(Roster).get(index);
  if (!hero) return;
  const equips = Object.keys(hero.gear).map(place => wornRecord(session, hero, Number(place)));
  session.push('GC_HERO_EQUIP_QUERY', { id: hero.id, index, equips, ...othersOf(session, hero) });
}

/** What a hero wears in one place is new, or has changed. */
export function tellPiece(session: Session, hero: Owned, place: number): void {
  const { strengthenLvs, qilings = [] } = othersOf(session, hero);
  session.push('GC_HERO_EQUIP_PUTON', {
    heroID: hero.id,
    heroIndex: hero.index,
    equip: wornRecord(session, hero, place),
    strengthenLv: strengthenLvs?.[place - 1],
    qiling: qilings.filter(({ subType }) => subType === place),
  });
}

export const answers: Answers = {
  CG_HERO_EQUIP_QUERY: (session, { index }) => tellGear(session, index),

  CG_SHUIJING_JIHUO(session, { heroIndex }) {
    const hero = session.state(Roster).get(heroIndex);
    if (!hero || hero.star < CRYSTAL_STARS || hero.gear[EQUIP_SUBTYPE_SHUIJIN]) return;
    session.state(Roster).change(session, heroIndex, { gear: { ...hero.gear, [EQUIP_SUBTYPE_SHUIJIN]: FIRST_CRYSTAL } });
    tellPiece(session, hero, EQUIP_SUBTYPE_SHUIJIN);
  },

  CG_HERO_EQUIP_PUTON(session, { heroIndex, equipID }) {
    const place = placeOf(equipID);
    const hero = session.state(Roster).get(heroIndex);
    if (!hero || !slots.includes(place)) return;
    if (session.state(Roster).wear(session, heroIndex, place, equipID)) tellPiece(session, hero, place);
  },

  CG_HERO_EQUIP_PUTOFF(session, { heroID, heroIndex, pos }) {
    // The crystal has grown on him.
    if (!slots.includes(pos) || !session.state(Roster).get(heroIndex)?.gear[pos]) return;
    session.state(Roster).wear(session, heroIndex, pos);
    session.push('GC_HERO_EQUIP_PUTOFF', { heroID, heroIndex, pos });
  },

  CG_HERO_EQUIP_PUTON_QUICK(session, { heroIndex, equipID1, equipID2, equipID3, equipID4, equipID6 }) {
    const roster = session.state(Roster);
    if (!roster.get(heroIndex)) return;
    for (const item of [equipID1, equipID2, equipID3, equipID4, equipID6])
      if (slots.includes(placeOf(item))) roster.wear(session, heroIndex, placeOf(item), item);
    tellGear(session, heroIndex);
  },

  CG_HERO_EQUIP_PUTOFF_QUICK(session, { heroIndex }) {
    const roster = session.state(Roster);
    for (const place of slots) if (roster.get(heroIndex)?.gear[place]) roster.wear(session, heroIndex, place);
    tellGear(session, heroIndex);
  },
};

/*
 * Keeps which skins a player owns and which his heroes wear, and answers the requests about them.
 * Both facts live in the wardrobe of the session, and the other functions read them from there.
 * What a hero wears gives him another body and further attributes, which the exported functions
 * hand to the rest of the server; sew turns fragments into an owned skin.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { type Attrs, addAttrs } from '../../../../server/attributes';
import { give, pay } from '../../../../server/bag';
import { Roster } from '../../../../server/roster';
import { CLOTHS, skins } from '../../../../server/world';

type Skin = (typeof skins)[number];

/** The clothes that the player's heroes have, and those that they wear. */
class Wardrobe {
  static readonly kept = 'skins';
  owned: number[] = [];
  /** By hero. All copies of one dress alike. */
  worn: Record<number, number> = {};

  begin(session: Session): void {
    // A new player starts with neither skins nor fragments. Others own the first four skins and
    // get CLOTHS fragments of the sixth, which they can then make.
    if (session.isNew) return;
    this.owned = skins.slice(0, 4).map(({ id }) => id);
    give(session, [[skins[5].id, CLOTHS]]);
  }
}

const wardrobe = (session: Session) => session.state(Wardrobe);
const skinsOf = (hero: number) => skins.filter(skin => skin.hero.id === hero);

export const hasSkins = (hero: number) => Number(skinsOf(hero).length > 0);

/**
 * A list of one skin or none, as `worn` holds a single id for a hero. After taking off, the 0
 * there fits no skin, and the callers need no case of their own for it.
 */
const wornBy = (session: Session, hero: number) => skins.filter(({ id }) => id === wardrobe(session).worn[hero]);
export const growthFields: Feature['growthFields'] = (session, { id }) => {
  return { skin: wornBy(session, id).map(({ id: body, name }) => ({ name, body })) };
};

export const heroFields: Feature['heroFields'] = (session, { id }) => {
  // Without a worn skin the result has no body field at all, rather than an empty one.
  const [skin] = wornBy(session, id);
  return skin ? { body: String(skin.id) } : {};
};

export const bonuses = (session: Session, { id }: { id: number }): Attrs =>
  wornBy(session, id).reduce((attrs, skin) => addAttrs(attrs, skin.attrs), {});

/**
 * Head, body and icon are all the skin's own id, and `order` is its place among all skins,
 * whatever list was asked for.
 */
const record = ({ id, name, desc, hero, attrs }: Skin) => ({
  id,
  name,
  desc,
  attrs,
  heroName: hero.name,
  head: id,
  body: id,
  icon: id,
  camp: hero.camp,
  quality: hero.rating,
  order: skins.findIndex(skin => skin.id === id),
});

/** The number is 0 for those that he does not have. */
const entries = (session: Session, list: readonly Skin[]) =>
  list.map(skin => ({
    data: record(skin),
    ind: wardrobe(session).owned.includes(skin.id) ? skin.id : 0,
    isOn: Number(wardrobe(session).worn[skin.hero.id] === skin.id),
  }));

const ownedOf = (session: Session, list: readonly Skin[]) => list.filter(({ id }) => wardrobe(session).owned.includes(id));

/** Makes a skin of its fragments. Nobody needs a second one. */
export function sew(session: Session, id: number): void {
  const { owned } = wardrobe(session);
  // The order matters: `||` stops at an owned skin, so pay is not reached for a second one. If pay
  // fails, nothing is added or sent.
  if (owned.includes(id) || !pay(session, [[id, CLOTHS]])) return;
  owned.push(id);
  session.push('GC_SKIN_SUIPIAN', { id, out: record(skins.find(skin => skin.id === id)!) });
}

export const answers: Answers = {
  CG_ASK_LOGIN: session => void wardrobe(session),

  // This list and the book go out whole, so the end mark is set at once.
  CG_SKIN_BAG: session => session.push('GC_SKIN_BAG', { isEnd: 1, list: entries(session, ownedOf(session, skins)) }),
  CG_SKIN_BOOK: session => session.push('GC_SKIN_BOOK', { isEnd: 1, list: entries(session, skins) }),
  CG_SKIN_HERO: (session, { heroID }) =>
    session.push('GC_SKIN_HERO', { list: entries(session, ownedOf(session, skinsOf(heroID))) }),

  CG_SKIN_ON(session, { skinInd, heroInd }) {
    const roster = session.state(Roster);
    const hero = roster.get(heroInd);
    const { owned, worn } = wardrobe(session);
    // Three things must hold together: the skin exists, it was made for this hero, and the player
    // owns it. For an unknown index hero?.id is undefined and fits no wearer. Taking off is
    // skinInd 0, which needs no fit, just a hero.
    const fits = skins.some(({ id, hero: { id: wearer } }) => id === skinInd && wearer === hero?.id && owned.includes(id));
    if (!hero || (skinInd !== 0 && !fits)) return;
    worn[hero.id] = skinInd;
    // `worn` goes by the hero's id, so a change touches every copy of him that the player has. The
    // empty change sets no field itself, but passes each copy through roster.change before the
    // answer goes out.
    for (const { id, index } of roster.heroes.values()) if (id === hero.id) roster.change(session, index, {});
    session.push('GC_SKIN_ON', { heroInd, skinInd });
  },
};

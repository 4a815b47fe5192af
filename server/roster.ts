import { ItemDefine } from '../src/core/ids/ItemDefine';
import { type AttrList, type Attrs, addAttrs } from './attributes';
import { Bag } from './bag';
import type { Session } from './session';
import { heroes, heroOf, portrayed, powerOf, type Strength, strengthOf } from './world';
import { itemRecord } from './world/items';

const BEST = 6;
/** That each quality opens. */
export const LEVELS = 20;
export const mostQuality = (id: number) => 2 + 2 * heroOf(id).rating;
/** With whom a new player sets out: a shieldman and a bowman. */
const companions = [402022, 102022];

/** One of the player's heroes, and how far he has brought him. */
export interface Owned {
  /** His number in the roster, for ever. */
  index: number;
  /** The number of the general, as in the catalogue. */
  id: number;
  lv: number;
  star: number;
  quality: number;
  /** Items, by the place where he wears them. */
  gear: Record<number, number>;
  isLock: number;
}

/** The heroes of a player. */
export class Roster {
  static readonly kept = 'roster';
  heroes = new Map<number, Owned>();
  last = 0;

  begin(session: Session): void {
    if (session.isNew) for (const id of companions) this.add(id);
    else {
      for (let i = 0; i < 96; i++) this.add(...veteran(i));
      for (const index of [1, 2, 3, 4]) this.get(index)!.star = 10;
      this.get(1)!.gear = finery;
    }
  }

  get(index: number): Owned | undefined {
    return this.heroes.get(index);
  }

  /** A hero joins. */
  recruit(session: Session, id: number, star = 1): Owned {
    const hero = this.add(id, star);
    session.push('GC_HERO_BAG_ADD', { data: heroRecord(session, hero) });
    return hero;
  }

  /** Changes a hero, and tells the client. */
  change(session: Session, index: number, changes: Partial<Omit<Owned, 'index'>>): void {
    const hero = Object.assign(this.heroes.get(index)!, changes);
    session.push('GC_HERO_BAG_ADD', { data: heroRecord(session, hero) });
  }

  /** A hero leaves. What he wore comes back, all but the crystal, which has grown on him. */
  dismiss(session: Session, index: number): void {
    const hero = this.heroes.get(index)!;
    for (const feature of session.features) feature.dismissed?.(session, hero);
    for (const [place, item] of Object.entries(hero.gear))
      if (Number(place) !== ItemDefine.EQUIP_SUBTYPE_SHUIJIN) session.state(Bag).change(session, item, 1);
    this.heroes.delete(index);
    session.push('GC_HERO_BAG_DELETE', { index });
  }

  /** He puts on an item of the bag, or takes off what he wears there when there is none. False when he has none of it. */
  wear(session: Session, index: number, place: number, item = 0): boolean {
    const bag = session.state(Bag);
    if (item && !bag.change(session, item, -1)) return false;
    const { [place]: worn, ...gear } = this.heroes.get(index)!.gear;
    if (worn) bag.change(session, worn, 1);
    this.change(session, index, { gear: item ? { ...gear, [place]: item } : gear });
    return true;
  }

  private add(id: number, star = 1, lv = 1): Owned {
    const hero = { index: ++this.last, id, lv, star, quality: Math.ceil(lv / LEVELS), gear: {}, isLock: 0 };
    this.heroes.set(hero.index, hero);
    return hero;
  }
}

/** Four heroes have come far, and the best wears red from head to foot. */
const finery = { 1: 21601, 2: 22601, 3: 23601, 4: 24601, 5: 25401, 6: 26401 };

/** Whom a player of some weeks still looks for. */
const missing = [104025, 304024, 404026, 504025, 505026, 505027, 604025, 605026];

/** He has all others at least once, and many of the plain ones several times. */
function veteran(i: number): [id: number, star: number, lv: number] {
  const ordered = heroes.filter(({ id }) => !missing.includes(id)).sort((a, b) => b.grade - a.grade);
  const { id, rating } = ordered[i % ordered.length];
  return [id, Math.max(1, rating * 2 - Math.floor(i / 12)), Math.max(1, 90 - i)];
}

/** A piece as the hero wears it there. */
export function wornRecord(session: Session, hero: Owned, place: number) {
  const record = itemRecord(hero.gear[place]);
  const changes = Object.assign({}, ...session.features.map(feature => feature.gearFields?.(session, hero, place)));
  return { ...record, equip: record.equip!.map(piece => ({ ...piece, ...changes })) };
}

function sharedBonuses(session: Session): Attrs {
  const attrs: Attrs = {};
  for (const feature of session.features) if (feature.sharedBonuses) addAttrs(attrs, feature.sharedBonuses(session));
  return attrs;
}

/** All attributes of a hero: what he has by himself, what he wears, and what the features add. */
export function attributesOf(session: Session, hero: Owned): Attrs {
  const { army, camp } = heroOf(hero.id);
  const { atk, def, hp, speed } = strengthOf(heroOf(hero.id), hero.lv, hero.star);
  const attrs = addAttrs({ ATK: atk, DEF: def, HP: hp, SPEED: speed }, session.reckon(sharedBonuses));
  for (const place in hero.gear)
    for (const piece of wornRecord(session, hero, Number(place)).equip as { attr: AttrList; job: number; jobAttr: AttrList }[]) {
      addAttrs(attrs, piece.attr);
      if (piece.job === army) addAttrs(attrs, piece.jobAttr);
    }
  for (const feature of session.features) if (feature.bonuses) addAttrs(attrs, feature.bonuses(session, hero));
  return {
    ...attrs,
    ATK: raised(attrs, 'ATK', 'ATK_RATE', `JOB_ATK_RATE${army as 1}`, `CAMP_ATK_RATE${camp as 1}`),
    DEF: raised(attrs, 'DEF', 'DEF_RATE'),
    HP: raised(attrs, 'HP', 'HP_RATE', `JOB_HP_RATE${army as 1}`, `CAMP_HP_RATE${camp as 1}`),
    SPEED: raised(attrs, 'SPEED', 'SPEED_RATE'),
  };
}

const raised = (attrs: Attrs, name: keyof Attrs, ...rates: (keyof Attrs)[]) =>
  Math.round((attrs[name] ?? 0) * (1 + rates.reduce((sum, rate) => sum + (attrs[rate] ?? 0), 0) / 10_000));

/** As battles count it. */
export function ownStrength(session: Session, hero: Owned): Strength {
  const { ATK = 0, DEF = 0, HP = 0, SPEED = 0 } = attributesOf(session, hero);
  return { atk: ATK, def: DEF, hp: HP, speed: SPEED };
}

/** All of them, the strongest first. */
export const strongest = (session: Session): readonly { hero: Owned; power: number }[] => session.reckon(byPower);

function byPower(session: Session): { hero: Owned; power: number }[] {
  const all = Array.from(session.state(Roster).heroes.values(), hero => ({ hero, power: powerOf(ownStrength(session, hero)) }));
  return all.sort((a, b) => b.power - a.power);
}

/** The player's power is that of his six strongest heroes; no line-up takes the same one twice. */
export const ownPower = (session: Session): number =>
  strongest(session)
    .filter(({ hero: { id } }, i, all) => all.findIndex(({ hero }) => hero.id === id) === i)
    .slice(0, BEST)
    .reduce((sum, { power }) => sum + power, 0);

export function heroRecord(session: Session, hero: Owned) {
  const { id, index, lv, star, quality, isLock } = hero;
  return {
    uuid: `hero-${index}`,
    ...portrayed(heroOf(id)),
    index,
    lv,
    star,
    quality,
    maxQuality: mostQuality(id),
    isLock,
    isget: 1,
    zhandouli: powerOf(ownStrength(session, hero)),
    ...Object.assign({}, ...session.features.map(feature => feature.heroFields?.(session, hero))),
  };
}

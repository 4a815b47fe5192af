import { attributes } from '../src/core/ids/attributes';
import { hallBonuses, hallValues } from '../src/game/fief/estate';
import { attrList } from './attributes';
import type { Fighter } from './battle';
import { DAY, HOUR, now } from './clock';
import {
  advisors,
  classes,
  confidants,
  type Hero,
  heroes,
  heroOf,
  mounts,
  pets,
  portrayed,
  powerOf,
  type Rival,
  strengthOf,
  strengthOfRival,
  type Weapon,
  weaponRecord,
  weapons,
} from './world';
import { itemRecord } from './world/items';

// What the other players have, as far as messages tell it. All of it follows from their numbers and levels.

/** Leads a guild that takes it easy, and has not been seen for days. */
const SLEEPER = 13;

/** Seconds since he left; 0 while he is there, which follows from the hour. */
export function awayFor({ number }: Rival): number {
  if (number === SLEEPER) return 5 * DAY;
  const isOnline = (number * 7 + Math.floor(now() / HOUR)) % 3 !== 0;
  return isOnline ? 0 : 600 + ((number * 7919) % (2 * DAY));
}

/** So many more heroes than those of his line-up each of the others has. */
const MORE = 18;

/** Where the campaign leads, ten battles each. */
const lands = ['黄沙渡', '苍梧岭', '白狼原', '落雁滩', '虎牢道', '赤松关', '云梦泽', '铁壁城', '望江楼', '不归山'];

/** What messages tell of every hero. This one is not the player's; `index` is his number among those of his owner. */
export const heroSimple = (hero: Hero, index: number, lv: number, star: number) => ({
  ...portrayed(hero),
  uuid: `other-${index}`,
  index,
  lv,
  star,
  quality: Math.ceil(lv / 20),
  isget: 1,
  zhandouli: powerOf(strengthOf(hero, lv, star)),
});

const ofRival = (hero: Hero, index: number, lv: number, star: number) => ({
  ...heroSimple(hero, index, lv, star),
  zhandouli: powerOf(strengthOfRival(hero, lv, star)),
});

/** Another player's heroes as he draws them up, numbered by their places. Those of the strongest players are known by rank. */
export const lineUpOf = ({ lineUp, number }: Rival) =>
  lineUp.map(({ hero, pos, lv, star }) => ({
    ...ofRival(hero, pos, lv, star),
    rank: pos % 2 && number <= 20 ? number + pos : 0,
  }));

/** A hero as he has fought. */
export const fighterRecord = ({ id, pos, lv, star, ...strength }: Fighter) => ({
  ...heroSimple(heroOf(id), pos, lv, star),
  zhandouli: powerOf(strength),
});

/** All his heroes: those who stay at home are weaker. */
export function heroesOf(rival: Rival) {
  const others = heroes.filter(hero => !rival.lineUp.some(each => each.hero === hero));
  const spare = Array.from({ length: MORE }, (_, i) => {
    const lv = Math.max(1, Math.round(rival.lv * (0.96 - i * 0.015)));
    const star = Math.max(1, rival.lineUp[0].star - Math.floor(i / 6));
    return ofRival(others[(rival.number * 7 + i * 3) % others.length], 7 + i, lv, star);
  });
  return [...lineUpOf(rival), ...spare];
}

/** How far his city and his campaign have come. */
export function standingOf({ lv, number }: Pick<Rival, 'lv' | 'number'>) {
  const battle = Math.max(1, lv * 3 - (number % 5));
  return { techCnt: Math.round(lv * 0.7), pop: lv * 52, eco: Math.round(12 * lv ** 2.1), terr: lv * 104, ...stageOf(battle) };
}

export const stageOf = (battle: number) => ({ battle, mapName: lands[Math.floor((battle - 1) / 10) % lands.length] });

/** The first of a list that ends with the best: as many as his level lets him have. */
const soMany = <T>(list: readonly T[], { lv }: Rival): T[] => list.slice(0, Math.ceil((list.length * Math.min(lv, 180)) / 180));

export const confidantsOf = (rival: Rival) =>
  soMany(confidants, rival).map(([name, army, rating, desc], i) => {
    return { id: i + 1, name, icon: String(i + 1), desc, army, rating, status: 1, lv: 1 + ((rival.lv * (i + 3)) % 40) };
  });

export const petsOf = (rival: Rival) =>
  soMany(pets, rival).map(({ id, order, name, rare }, i) => {
    return { petID: id, order, status: 1, name, lv: Math.max(1, rival.lv - i * 9), star: 1 + (i % 5), body: id, head: id, rare };
  });

export function mountOf(rival: Rival) {
  const { id, name, body, icon, rare } = soMany(mounts, rival).at(-1)!;
  const lv = 1 + (rival.lv % 10);
  const baseAttr = attrList({ SPEED: rare * 4 + lv, ATK_RATE: rare * 100 });
  return { id, name, body, icon, rare, star: Math.ceil(rival.lv / 25), lv, baseAttr, curAttr: attrList({ HP_RATE: lv * 20 }) };
}

export const fiefOf = ({ lv }: Rival) => fiefAt(Math.ceil(lv / 20));

/** By the level of its hall. */
export function fiefAt(lv: number) {
  const nowAttr = [lv, ...hallValues(lv)].map(num => ({ num }));
  return { lv, nowAttr, businessAttr: hallBonuses(lv).map(([key, value]) => ({ key, value })) };
}

export const advisorsOf = (rival: Rival) =>
  Array.from({ length: Math.ceil(rival.lv / 17) }, (_, i) => {
    const { name, body, place, quality, cityBonus, heroBonus } = advisors[i * 4 + ((rival.number + i) % 4)];
    const [key, value] = cityBonus ?? heroBonus ?? [attributes.ATK[0], 0];
    const lv = Math.max(1, rival.lv - i * 3);
    const suLv = Math.min(1 + Math.floor(lv / 9), classes.length);
    return { id: i + 1, name, body, place, quality, lv, suLv, type: cityBonus ? 1 : 2, list: [{ attr: { key, value } }] };
  });

/** What a hero of another player wears: a piece in each of four places, the better the further he has come. */
export const gearOf = ({ lv }: { lv: number }) =>
  [1, 2, 3, 4].map(place => itemRecord(20_000 + place * 1000 + Math.min(2 + Math.floor((lv + place * 7) / 35), 7) * 100 + 1));

/** The divine weapon of the one who stands there: the first of them have some, the better the further he has come. */
export function armOf(rival: Rival, place: number): Weapon | undefined {
  const known = soMany(weapons, rival);
  return place * 2 < known.length ? known.at(-1 - place) : undefined;
}

export const armsOf = (rival: Rival) =>
  lineUpOf(rival).map((hero, i) => {
    const weapon = armOf(rival, i);
    const lv = Math.min(60, Math.ceil(rival.lv / 3));
    const star = Math.min(10, Math.ceil(rival.lv / 20));
    return { hero, shenbings: weapon ? [{ ...weaponRecord(weapon, lv, star), putOnHero: [hero] }] : [] };
  });

import type { Fighter, Side } from './battle';
import { armOf, heroesOf } from './others';
import {
  enemies,
  type Hero,
  heroOf,
  type Legend,
  powerOf,
  type Rival,
  roleOf,
  strengthOf,
  strengthOfRival,
  weaponLook,
} from './world';

/** A hero as he fights: with what he has by himself, unless his owner improves him. */
export function heroFighter(hero: Hero, pos: number, lv: number, star: number, strength = strengthOf(hero, lv, star)): Fighter {
  const { id, name, body, icon, camp, army, skill } = hero;
  return { id, name, body, icon, camp, army, skill, pos, lv, star, ...strength };
}

export const rivalSide = (rival: Rival): Side => ({
  role: roleOf(rival),
  fighters: rival.lineUp.map(({ hero, pos, lv, star }, i) => {
    const weapon = armOf(rival, i);
    return { ...heroFighter(hero, pos, lv, star, strengthOfRival(hero, lv, star)), weapon: weapon && weaponLook(weapon) };
  }),
});

/** Three teams of his: the one that he shows, and two of his other heroes. */
export const rivalTeams = (rival: Rival): Side[] =>
  [0, 1, 2].map(team => {
    if (team === 0) return rivalSide(rival);
    const heroes = heroesOf(rival).slice(6 * team, 6 * team + 6);
    const fighters = heroes.map(({ id, lv, star }, i) =>
      heroFighter(heroOf(id), i + 1, lv, star, strengthOfRival(heroOf(id), lv, star)),
    );
    return { role: roleOf(rival), fighters };
  });

/** What monsters of each troop type can do. */
const skillOfArmy = [111, 110, 102, 108];

/** Monsters of a level, led by the first of them. */
export function monsterSide(level: number): Side {
  const foes = enemies(level);
  return {
    role: { name: foes[0].name, lv: foes[0].lv, head: foes[0].icon, body: foes[0].body },
    fighters: foes.map(({ id, name, body, icon, army, pos, lv, star, strength }) => {
      return { id, name, body, icon, camp: army, army, skill: skillOfArmy[army - 1], pos, lv, star, ...strength };
    }),
  };
}

/** The same with people of the old stories in place of monsters. They take turns until there are as many as monsters would be. */
export function legendSide(level: number, legends: readonly Legend[]): Side {
  const { fighters } = monsterSide(level);
  const [{ name, icon: head, body }] = legends;
  return {
    role: { name, lv: fighters[0].lv, head, body },
    fighters: fighters.map((fighter, i) => {
      const { army, ...legend } = legends[i % legends.length];
      const strength = strengthOf({ grade: 2, army }, fighter.lv, 1);
      return { ...fighter, ...legend, ...strength, army, camp: army, skill: skillOfArmy[army - 1] };
    }),
  };
}

/** The power of a whole side. */
export const powerOfSide = ({ fighters }: Side): number => fighters.reduce((sum, fighter) => sum + powerOf(fighter), 0);

/** The same side, made as strong as that. */
export function ofPower(side: Side, power: number): Side {
  const share = power / powerOfSide(side);
  const fighters = side.fighters.map(fighter => ({
    ...fighter,
    atk: Math.ceil(fighter.atk * share),
    def: Math.ceil(fighter.def * share),
    hp: Math.ceil(fighter.hp * share),
  }));
  return { ...side, fighters };
}

/** The same side as earlier fights have left it: with the share of life that each still has, and without the fallen. */
export function wounded(side: Side, leftOf: (fighter: Fighter, i: number) => number): Side {
  const fighters = side.fighters.map((fighter, i) => ({ ...fighter, hpNow: Math.ceil(fighter.hp * leftOf(fighter, i)) }));
  return { ...side, fighters: fighters.filter(({ hpNow }) => hpNow > 0) };
}

/** One against all: he is stronger than six of his level, and stands alone in the middle. */
export function bossSide(level: number): Side {
  const { role, fighters } = monsterSide(level);
  const [boss] = fighters;
  return { role, fighters: [{ ...boss, pos: 2, atk: boss.atk * 2, hp: boss.hp * 10, isBoss: true }] };
}

import type { CombatPosNet } from '../../net';
import type { DataHero } from '../../ui';

/** Who stands where, from place 1 on. */
export type Team = (DataHero | null)[];

export const PLACES = 6;

export const isEmpty = (team: Team): boolean => !team.some(Boolean);

/** A general has several versions, and the player may have each of them several times. */
export const findAlike = (team: Team, { fatherID }: DataHero): DataHero | null =>
  team.find(hero => hero?.fatherID === fatherID) ?? null;

/** Those who have left since the line-up was saved are missing in it. */
export function readTeam(entries: readonly CombatPosNet[], heroes: readonly DataHero[]): Team {
  const team: Team = Array.from({ length: PLACES }, () => null);
  for (const { pos, bagIndex, helpIndex } of entries) {
    const index = helpIndex || bagIndex;
    const hero = heroes.find(hero => hero.index === index && hero.helphero === helpIndex > 0);
    if (hero && team[pos - 1] === null) team[pos - 1] = hero;
  }
  return team;
}

const write = (team: Team, isLent: boolean) => team.map(hero => (hero?.helphero === isLent ? hero.index : 0)).join('|');

/** As the server reads it: the numbers of the player's own heroes, and those of the lent ones. */
export const ownText = (team: Team): string => write(team, false);
export const lentText = (team: Team): string => write(team, true);

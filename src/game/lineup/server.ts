import type { Answers, Session } from '../../../server';
import type { Fight, Side } from '../../../server/battle';
import { ownRole } from '../../../server/player';
import { type Owned, ownStrength, Roster, strongest } from '../../../server/roster';
import { heroFighter } from '../../../server/sides';
import { heroOf, pets, powerOf } from '../../../server/world';
import { fightingPet, petRecord } from '../god/server';

const PLACES = 6;
/** Combat types that are fought by three teams. */
const inTeams = [10, 11, 43];
/** By troop type, who stands in front of whom: shieldmen, spearmen, cavalry, bowmen. */
const front = [4, 2, 3, 1];

/** The teams that the player has drawn up, one list for each type of combat. */
class LineUps {
  static readonly kept = 'lineUps';
  /** The heroes' numbers by place; 0 leaves it empty. */
  teams = new Map<number, number[][]>();
  quick = new Map<number, number>();
  /** Heroes of others whom he has put into it, by place. */
  lent = new Map<number, number[]>();
  pets = new Map<number, number>();
}

/** The player's teams for a type of combat. Where he has saved none, the strongest of those who are left fight. */
export function teamsOf(session: Session, type: number, count = inTeams.includes(type) ? 3 : 1): number[][] {
  const roster = session.state(Roster);
  const saved = session.state(LineUps).teams.get(type) ?? [];
  const used = new Set(saved.flat());
  const { admits = () => true } = fightOf(session, type) ?? {};
  const fits = (hero: Owned | undefined) => hero !== undefined && admits(heroOf(hero.id));
  const free = strongest(session).filter(({ hero }) => !used.has(hero.index) && fits(hero));
  return Array.from({ length: count }, (_, i) => {
    const team = (saved[i] ?? []).map(index => (fits(roster.get(index)) ? index : 0));
    return team.some(Boolean) || (i === 0 && lentOf(session, type).some(Boolean))
      ? team
      : drawnUp(free.splice(0, PLACES).map(({ hero }) => hero));
  });
}

/** Whether the player has saved one himself. */
export const hasSaved = (session: Session, type: number): boolean => session.state(LineUps).teams.has(type);

/** Somebody is left for a free place. Nobody stands beside his own like. */
export function hasRoom(session: Session, type: number): boolean {
  const team = teamsOf(session, type)[0].flatMap(index => session.state(Roster).get(index)?.id ?? []);
  return team.length < PLACES && strongest(session).some(({ hero }) => !team.includes(hero.id));
}

const drawnUp = (team: Owned[]) =>
  team.sort((a, b) => front.indexOf(heroOf(a.id).army) - front.indexOf(heroOf(b.id).army)).map(({ index }) => index);

/** The numbers of the lent heroes by place, as the feature has told them; 0 where there is none. */
export const lentOf = (session: Session, type: number): number[] => session.state(LineUps).lent.get(type) ?? [];

const petOf = (session: Session, type: number) => fightingPet(session, session.state(LineUps).pets.get(type));

const armsOf = (session: Session, hero: Owned) =>
  session.features.map(({ arms }) => arms?.(session, hero)).find(weapon => weapon !== undefined);

/** Whoever was lent has gone home. */
export const forgetLent = (session: Session, type: number): void => void session.state(LineUps).lent.delete(type);

/** The same teams as they fight. */
export function sidesOf(session: Session, type: number, count?: number): Side[] {
  const role = ownRole(session);
  const pet = petOf(session, type);
  return teamsOf(session, type, count).map(team => ({
    role,
    pet,
    fighters: team.flatMap((index, i) => {
      const hero = session.state(Roster).get(index);
      if (!hero) return [];
      const fighter = heroFighter(heroOf(hero.id), i + 1, hero.lv, hero.star, ownStrength(session, hero));
      return Object.assign(fighter, { weapon: armsOf(session, hero) });
    }),
  }));
}

/** Whether he wants to see the result alone. */
export const isQuick = (session: Session, type: number): boolean => session.state(LineUps).quick.get(type) === 1;

/** What a feature says of a type of combat. */
export const fightOf = (session: Session, type: number): Fight | undefined =>
  session.features.find(({ fights }) => fights?.[type])?.fights?.[type];

/** What the editor sends: places joined by "|", teams by commas. A hero stands in one place only. */
function parse(text: string, isThere: (index: number) => boolean): number[][] {
  const used = new Set<number>();
  const take = (index: number) => {
    if (!isThere(index) || used.has(index)) return 0;
    used.add(index);
    return index;
  };
  return text
    .split(',')
    .slice(0, 3)
    .map(team => team.split('|').slice(0, PLACES).map(Number).map(take));
}

/** A line-up as both sides see it before the fight. */
export const lineUpRecord = ({ role, fighters, pet }: Side) => ({
  heros: fighters.map(({ pos, body, camp }) => ({ pos, body, camp })),
  zhandouli: role.zhandouli ?? fighters.reduce((sum, fighter) => sum + powerOf(fighter), 0),
  moshouBody: pet?.body,
});

export const answers: Answers = {
  CG_COMBAT_POS_QUERY(session, { combatType, param }) {
    const fight = fightOf(session, combatType);
    if (fight?.refuses?.(session, param)) return;
    const foes = fight?.foes(session, param) ?? [];
    session.push('GC_COMBAT_POS_QUERY', {
      data: {
        op: 1,
        combatType,
        teamType: combatType,
        isAttack: Number(foes.length > 0),
        isQuick: Number(isQuick(session, combatType)),
        list: teamsOf(session, combatType, foes.length || fight?.teams?.(session)).map(team => ({
          netList: team
            .map((bagIndex, i) => ({ pos: i + 1, bagIndex, helpIndex: lentOf(session, combatType)[i] }))
            .filter(({ bagIndex, helpIndex }) => bagIndex || helpIndex),
        })),
        moshouBody: petOf(session, combatType)?.body,
        ...fight?.editor?.(session, param),
      },
    });
    if (foes.length > 0) session.push('GC_COMBAT_POS_DEFEND_QUERY', { targetInfo: foes.map(lineUpRecord) });
  },

  CG_COMBAT_POS_UPDATE(session, { combatType, bagIndex, helpIndex, isQuick }) {
    const { teams, quick, lent } = session.state(LineUps);
    const isOwn = (index: number) => session.state(Roster).heroes.has(index);
    if (bagIndex) teams.set(combatType, parse(bagIndex, isOwn));
    // Who is lent, the feature knows: any number that a message can carry.
    if (helpIndex) lent.set(combatType, parse(helpIndex, index => index > 0 && index === (index | 0))[0]);
    quick.set(combatType, isQuick);
    fightOf(session, combatType)?.saved?.(session);
  },

  CG_PET_COMBAT_QUERY(session, { combatType, index }) {
    const nowFightPetID = petOf(session, combatType)?.id;
    const list = pets.map(pet => petRecord(session, pet));
    session.push('GC_PET_COMBAT_QUERY', { combatType, index, nowFightPetID, list });
  },

  CG_PET_COMBAT_SET(session, { combatType, index, petID }) {
    session.state(LineUps).pets.set(combatType, petID);
    session.push('GC_PET_COMBAT_SET', { combatType, index, petID: petOf(session, combatType)?.id });
  },

  CG_COMBAT_SET_QUICK: (session, { combatType, isQuick }) => void session.state(LineUps).quick.set(combatType, isQuick),

  CG_COMBAT_POS_QUERY_INDEX(session, { combatType }) {
    const bagIndex = teamsOf(session, combatType).flat().filter(Boolean);
    session.push('GC_COMBAT_POS_QUERY_INDEX', { bagIndex, dot: Number(hasRoom(session, combatType)) });
  },
};

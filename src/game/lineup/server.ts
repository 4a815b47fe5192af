import type { Answers, Session } from '../../../server';
import type { Fight, Side } from '../../../server/battle';
import { heroFighter } from '../../../server/sides';
import { heroOf, powerOf } from '../../../server/world';
import { type Owned, ownStrength, Roster, strongest } from '../hero/server';
import { ownRole } from '../login/server';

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
}

/** The player's teams for a type of combat. Where he has saved none, the strongest of those who are left fight. */
export function teamsOf(session: Session, type: number, count = inTeams.includes(type) ? 3 : 1): number[][] {
  const roster = session.state(Roster);
  const saved = session.state(LineUps).teams.get(type) ?? [];
  const used = new Set(saved.flat());
  const free = strongest(session).filter(({ hero }) => !used.has(hero.index));
  return Array.from({ length: count }, (_, i) => {
    const team = (saved[i] ?? []).map(index => (roster.get(index) ? index : 0));
    return team.some(Boolean) ? team : drawnUp(free.splice(0, PLACES).map(({ hero }) => hero));
  });
}

const drawnUp = (team: Owned[]) =>
  team.sort((a, b) => front.indexOf(heroOf(a.id).army) - front.indexOf(heroOf(b.id).army)).map(({ index }) => index);

/** The same teams as they fight. */
export function sidesOf(session: Session, type: number, count?: number): Side[] {
  const role = ownRole(session);
  return teamsOf(session, type, count).map(team => ({
    role,
    fighters: team.flatMap((index, i) => {
      const hero = session.state(Roster).get(index);
      return hero ? heroFighter(heroOf(hero.id), i + 1, hero.lv, hero.star, ownStrength(session, hero)) : [];
    }),
  }));
}

/** Whether he wants to see the result alone. */
export const isQuick = (session: Session, type: number): boolean => session.state(LineUps).quick.get(type) === 1;

/** What a feature says of a type of combat. */
export const fightOf = (session: Session, type: number): Fight | undefined =>
  session.features.find(({ fights }) => fights?.[type])?.fights?.[type];

/** What the editor sends: places joined by "|", teams by commas. A hero stands in one place only. */
function parse(session: Session, text: string): number[][] {
  const roster = session.state(Roster);
  const used = new Set<number>();
  const take = (index: number) => {
    if (!roster.get(index) || used.has(index)) return 0;
    used.add(index);
    return index;
  };
  return text
    .split(',')
    .slice(0, 3)
    .map(team => team.split('|').slice(0, PLACES).map(Number).map(take));
}

const shown = ({ role, fighters, pet }: Side) => ({
  heros: fighters.map(({ pos, body, camp }) => ({ pos, body, camp })),
  zhandouli: role.zhandouli ?? fighters.reduce((sum, fighter) => sum + powerOf(fighter), 0),
  moshouBody: pet?.body,
});

export const answers: Answers = {
  CG_COMBAT_POS_QUERY(session, { combatType, param }) {
    const fight = fightOf(session, combatType);
    const foes = fight?.foes(session, param) ?? [];
    session.push('GC_COMBAT_POS_QUERY', {
      data: {
        ...{ op: 1, combatType, teamType: combatType, isAttack: Number(foes.length > 0) },
        isQuick: Number(isQuick(session, combatType)),
        list: teamsOf(session, combatType, foes.length || undefined).map(team => ({
          netList: team.map((bagIndex, i) => ({ pos: i + 1, bagIndex })).filter(({ bagIndex }) => bagIndex),
        })),
        ...fight?.editor?.(session, param),
      },
    });
    if (foes.length > 0) session.push('GC_COMBAT_POS_DEFEND_QUERY', { targetInfo: foes.map(shown) });
  },

  CG_COMBAT_POS_UPDATE(session, { combatType, bagIndex, isQuick }) {
    const { teams, quick } = session.state(LineUps);
    if (bagIndex) teams.set(combatType, parse(session, bagIndex));
    quick.set(combatType, isQuick);
  },

  CG_COMBAT_SET_QUICK: (session, { combatType, isQuick }) => void session.state(LineUps).quick.set(combatType, isQuick),

  CG_COMBAT_POS_QUERY_INDEX(session, { combatType }) {
    session.push('GC_COMBAT_POS_QUERY_INDEX', { bagIndex: teamsOf(session, combatType).flat().filter(Boolean) });
  },
};

/*
 * Works out who can fight in a cave, with how much life, and against whom. The adventure holds a
 * map of life shares that ties these functions together: `fighters` leaves out those at 0, `heal`
 * raises the entries, and `tellSquad` turns them into hit points for the client. Own heroes are
 * found there by their index and allies by a negative number. The squad is worked out again at
 * each call, so it follows the present strength of the roster.
 */
import type { Session } from '../../../../server';
import type { Fighter, Side } from '../../../../server/battle';
import { heroSimple } from '../../../../server/others';
import { inParts } from '../../../../server/parts';
import { heroRecord, ownStrength, Roster, strongest } from '../../../../server/roster';
import { heroFighter, legendSide } from '../../../../server/sides';
import { heroOf, legends, powerOf, strengthOf } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { lentOf, sidesOf, teamsOf } from '../../lineup/server';
import { adventureOf, caveOf, Finds, levelOf, numberOf } from '../adventure/server';
import { type Cave, Rank } from '../stories/story';
import { trophies } from '../trophies';

// Who goes along into a cave, what is left of them, and whom they have to fight.

export const BATTLE = CombatDefine.COMBAT_TYPE64;
const PLACES = 6;
/** How many heroes go along: the strongest ones. */
const SQUAD = 18;
/**
 * A full squad of 18 goes out as one message of 12 and one of 6.
 */
const IN_ONE_MESSAGE = 12;
/** What a meal heals, and how much life the fallen come back with. */
const MEAL = 0.4;
const REVIVED = 0.5;

export const ALLY_STARS = 4;
export const allyLevel = (cave: Cave) => Math.round(levelOf(cave));

/**
 * Only those who have fought or been healed can have an entry; a missing one means full life. The
 * range is 0, fallen, to 1.
 */
export const lifeOf = (session: Session, key: number) => adventureOf(session).life.get(key) ?? 1;
/**
 * Negative numbers, from -1 on, keep the allies apart from the own heroes in the same map. Callers
 * count from 1.
 */
const keyOfAlly = (index: number) => -index;
const squad = (session: Session) =>
  strongest(session)
    .slice(0, SQUAD)
    .map(({ hero }) => hero);

function allyRecords(session: Session) {
  return adventureOf(session).allies.map(({ id, lv, star }, i) => {
    const hpMax = strengthOf(heroOf(id), lv, star).hp;
    return { ...heroSimple(heroOf(id), i + 1, lv, star), hpMax, hp: Math.ceil(hpMax * lifeOf(session, keyOfAlly(i + 1))) };
  });
}

export function tellSquad(session: Session): void {
  const own = squad(session).map(hero => {
    const hpMax = ownStrength(session, hero).hp;
    return { ...heroRecord(session, hero), hpMax, hp: Math.ceil(hpMax * lifeOf(session, hero.index)) };
  });
  // The allies go with the last part only; the parts before it carry an empty list.
  for (const { part, isFirst, isEnd } of inParts(own, IN_ONE_MESSAGE))
    session.push('GC_CAVE_HERO_LIST', { heros: part, isFirst, isLast: isEnd, helpHeros: isEnd ? allyRecords(session) : [] });
}

const keysOf = (session: Session) => [
  ...squad(session).map(({ index }) => index),
  ...adventureOf(session).allies.map((_, i) => keyOfAlly(i + 1)),
];
/**
 * Asks the whole squad and the allies, not just the line-up, as `fighters` falls back on those who
 * were not chosen.
 */
export const canFight = (session: Session) => keysOf(session).some(key => lifeOf(session, key) > 0);

// The fights that await it.

/** Next to the campaign: as wounds stay, everybody is weaker. */
const force = { [Rank.SOLDIERS]: 0.7, [Rank.ELITE]: 0.8, [Rank.LEADER]: 0.9 };
/** In the first caves most players have hardly more than one team. */
const ease = (stage: number) => Math.min(0.5 + stage / 140, 1.1);

/**
 * The figure leads and the soldiers follow; without a figure the first soldier takes its place.
 * The level is scaled by rank and stage: at stage 45 the ease is about 0.82, so soldiers in a cave
 * of level 80 get 80 × 0.7 × 0.82, about 46. It doesn't fall below 1. The ids used in a story have
 * to exist in `legends`.
 */
export function foesOf(cave: Cave, who: string): Side {
  const { figure, fight } = cave.encounters[who];
  const { rank, soldiers = cave.soldiers } = fight!;
  const all = [figure ?? soldiers[0], ...soldiers].map(id => legends.find(legend => legend.id === id)!);
  return legendSide(Math.max(Math.round(levelOf(cave) * force[rank] * ease(cave.stage)), 1), all);
}

export const withTrophies = (session: Session, fighter: Fighter): Fighter => {
  const stronger = { ...fighter };
  // Each percentage is taken from the fighter's original value, so trophies add up: two of 10
  // percent turn 1000 into 1200, not 1210. A trophy without a job or camp suits everybody in that
  // respect.
  for (const { whom, raises, percent } of adventureOf(session).trophies.map(id => trophies[id - 1])) {
    const isMeant = (whom.job ?? fighter.army) === fighter.army && (whom.camp ?? fighter.camp) === fighter.camp;
    if (isMeant) stronger[raises] += Math.round((fighter[raises] * percent) / 100);
  }
  return stronger;
};

/** Those of the line-up who still stand, with the numbers under which their life is kept. */
export function fighters(session: Session): { key: number; fighter: Fighter }[] {
  const roster = session.state(Roster);
  const come = squad(session);
  const { allies } = adventureOf(session);
  const lent = lentOf(session, BATTLE);
  const [side] = sidesOf(session, BATTLE);
  const [team] = teamsOf(session, BATTLE);
  const own = side.fighters.flatMap(fighter => {
    const hero = roster.get(team[fighter.pos - 1]);
    // A hero counts only if he belongs to the squad and his place isn't lent to an ally. Places
    // count from 1, the arrays from 0.
    return hero && come.includes(hero) && !lent[fighter.pos - 1] ? { key: hero.index, fighter } : [];
  });
  const others = allies.flatMap(({ id, lv, star }, i) => {
    // `lent` holds the number of an ally at each place given to him. An ally without a place gives
    // -1 + 1 = 0 and is left out.
    const pos = lent.indexOf(i + 1) + 1;
    return pos > 0 ? { key: keyOfAlly(i + 1), fighter: heroFighter(heroOf(id), pos, lv, star) } : [];
  });
  const standing = [...own, ...others].filter(({ key }) => lifeOf(session, key) > 0);
  if (standing.length > 0) return standing;
  // None of those whom he has chosen can fight any more: the best of the others do.
  const rest = [
    ...come.map(hero => ({
      key: hero.index,
      standAt: (pos: number) => heroFighter(heroOf(hero.id), pos, hero.lv, hero.star, ownStrength(session, hero)),
    })),
    ...allies.map(({ id, lv, star }, i) => ({
      key: keyOfAlly(i + 1),
      standAt: (pos: number) => heroFighter(heroOf(id), pos, lv, star),
    })),
  ];
  // The fallen are removed before the cut to six, so they take nobody's place. Own heroes come
  // before allies, and places are given out afresh from 1.
  return rest
    .filter(({ key }) => lifeOf(session, key) > 0)
    .slice(0, PLACES)
    .map(({ key, standAt }, i) => ({ key, fighter: standAt(i + 1) }));
}

export function tellFight(session: Session, who: string): void {
  const cave = caveOf(session);
  const { fight } = cave.encounters[who];
  const foes = foesOf(cave, who);
  const [team] = teamsOf(session, BATTLE);
  // Places given to own heroes and to allies. If fewer are ready than were chosen, `toPos` sends
  // the player to his line-up; `posTip` is set when a place is free and somebody else alive could
  // fill it.
  const chosen = team.filter(Boolean).length + lentOf(session, BATTLE).filter(Boolean).length;
  const ready = fighters(session).length;
  session.push('GC_CAVE_MONSTER_LIST', {
    id: numberOf(cave, who),
    list: foes.fighters.map(({ id, pos, name, body, icon, camp, army, lv, star }) => {
      return { id, index: pos, name, body, icon, camp, job: army, lv, star, rating: fight!.rank + 1, hp: 1, hpMax: 1 };
    }),
    zhandouli: foes.fighters.reduce((sum, fighter) => sum + powerOf(fighter), 0),
    monsterType: fight!.rank,
    desc: fight!.text,
    canQuick: Number(fight!.rank === Rank.SOLDIERS || session.state(Finds).of(adventureOf(session).cave).includes(who)),
    posTip: Number(ready < PLACES && keysOf(session).filter(key => lifeOf(session, key) > 0).length > ready),
    toPos: Number(ready < chosen),
  });
}

export function heal(session: Session, revives: boolean): void {
  const { life } = adventureOf(session);
  // Unhurt heroes have no entry and are passed over. A simple meal adds 0.4: 0.3 becomes 0.7,
  // while 0.6 reaches 1 and its entry is deleted, which means full life. With `revives` the
  // wounded recover wholly and the fallen return with 0.5. Deleting from a map while walking
  // through it is allowed.
  for (const [key, left] of life) {
    if (left === 0) {
      if (revives) life.set(key, REVIVED);
    } else if (revives || left + MEAL >= 1) life.delete(key);
    else life.set(key, left + MEAL);
  }
  tellSquad(session);
}

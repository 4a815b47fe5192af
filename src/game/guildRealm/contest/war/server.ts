import type { Session } from '../../../../../server';
import { type Battle, fight, type Side } from '../../../../../server/battle';
import { did } from '../../../../../server/deeds';
import { ownRole } from '../../../../../server/player';
import { rivalSide } from '../../../../../server/sides';
import { type Rival, rivalOf } from '../../../../../server/world';
import { allGuilds, fellows, Guild, note } from '../../../guild/members/server';
import { sidesOf } from '../../../lineup/server';
import { Phase, season, seconds, spoils } from '../../server';

// The contest as the local server reckons it: who fights on which way, and how it goes there.

export const LINE_UP = 25;
/** Seconds in which a rival is sought, and the most that a duel takes. */
const SEEKING = 10;
const A_DUEL = 15;
const LENGTH = seconds[Phase.CONTEST - 1];
/** What a way is worth to the treasure. */
export const PRIZE = 30;

const UNDECIDED = -1;
const LOST = 0;
const WON = 1;
const ways = [0, 1, 2];

/** How the player's guild goes into a contest. */
class Contest {
  static readonly kept = 'treasureContest';
  round = -1;
  guild = 0;
  /** Who fights on each way, in the order of the battle. */
  ways: string[][] = [];
  /** The player's own team, as it was when the contest began. */
  side: Side[] = [];
  /** The treasure has what was won, and has lost what was plundered. */
  isSettled = true;
}

/** Each contest begins anew: the others take their places by themselves, the player is asked for his. */
export function contestOf(session: Session, round = season(session).number): Contest {
  const contest = session.state(Contest);
  const { id } = session.state(Guild);
  const uuids = fellows(session).map(({ uuid }) => uuid);
  if (contest.round !== round || contest.guild !== id) {
    const placed = ways.map(way => uuids.filter((_, i) => i % ways.length === way));
    contest.round = round;
    contest.guild = id;
    contest.ways = placed;
    contest.side = [];
    contest.isSettled = id === 0;
  }
  // Some may have left the guild since.
  const members = [ownRole(session).uuid, ...uuids];
  contest.ways = contest.ways.map(uuids => uuids.filter(uuid => members.includes(uuid)));
  return contest;
}

/** Seconds since the first duel, below 0 while a rival is sought. Before the contest there is no telling, afterwards it is long ago. */
export function momentOf(session: Session): number {
  const { phase, left } = season(session);
  if (phase === Phase.CONTEST) return LENGTH - left - SEEKING;
  return phase === Phase.EXPLORATION ? Number.NEGATIVE_INFINITY : Number.POSITIVE_INFINITY;
}

/** The player's own team is that of the contest once it has begun. */
export function ownTeams(session: Session, way: number, { ways, side } = contestOf(session)): Side[] {
  return ways[way].map(uuid => {
    const rival = rivalOf(uuid);
    return rival ? rivalSide(rival) : (side[0] ?? sidesOf(session, LINE_UP)[0]);
  });
}

/** A guild about as strong as the player's, another one each time. */
export function foeOf(session: Session) {
  const { id } = session.state(Guild);
  const { round } = session.state(Contest);
  const others = allGuilds(session).filter(guild => guild.id !== id);
  const first = Math.min(Math.max(id - 3, 0), others.length - 4);
  return others[first + (round % 4)];
}

interface Duel {
  won: boolean;
  /** As they stood there when it began. */
  sides: [own: Side, rival: Side];
  replay: Battle['replay'];
}

interface Front {
  own: Side[];
  foes: Side[];
  duels: Duel[];
}

/** Whoever wins a duel meets the next one with what is left of his team. */
function meet(own: Side[], foes: Side[], seed: number): Front {
  const duels: Duel[] = [];
  const mine = [...own];
  const theirs = [...foes];
  while (mine.length > 0 && theirs.length > 0) {
    const { won, replay, left, leftFoes } = fight(mine[0], theirs[0], seed + duels.length);
    duels.push({ won, replay, sides: [mine[0], theirs[0]] });
    if (won) mine[0] = { ...mine[0], fighters: left };
    else theirs[0] = { ...theirs[0], fighters: leftFoes };
    (won ? theirs : mine).shift();
  }
  return { own, foes, duels };
}

/** What a contest comes to, once anybody asks for it. */
class Outcome {
  round = -1;
  guild = 0;
  fronts: Front[] = [];
}

function frontsOf(session: Session, contest = contestOf(session)): Front[] {
  const outcome = session.state(Outcome);
  const { round, guild } = contest;
  if (outcome.round !== round || outcome.guild !== guild) {
    if (contest.side.length === 0) contest.side = sidesOf(session, LINE_UP);
    const members: Rival[] = foeOf(session).members;
    const foes = ways.map(way => members.filter((_, i) => (i + round) % ways.length === way).map(rivalSide));
    const fronts = ways.map(way => meet(ownTeams(session, way, contest), foes[way], round * 1000 + way * 100));
    outcome.round = round;
    outcome.guild = guild;
    outcome.fronts = fronts;
  }
  return outcome.fronts;
}

const resultOf = ({ own, duels }: Front) => (own.length > duels.filter(({ won }) => !won).length ? WON : LOST);

/** What the contest of a season has brought the treasure, or cost it, unless it has been told before. */
export function settle(session: Session, round: number): number {
  const contest = contestOf(session, round);
  if (contest.isSettled) return 0;
  contest.isSettled = true;
  const won = frontsOf(session, contest).filter(front => resultOf(front) === WON).length;
  if (contest.ways.flat().includes(ownRole(session).uuid)) did(session, 'treasureContest');
  note(session, won > 1 ? '{1} 宝藏争夺告捷，攻下{2}路' : '{1} 宝藏争夺失利，仅攻下{2}路', won);
  return PRIZE * (won - (ways.length - won));
}
spoils.push(settle);

/** All duels are over before the contest is. */
function paceOf(fronts: readonly Front[]): { duel: number; whole: number } {
  const most = Math.max(...fronts.map(({ duels }) => duels.length), 1);
  const duel = Math.min(Math.floor((LENGTH - SEEKING) / most), A_DUEL);
  return { duel, whole: duel * most };
}

/** How it stands on the ways right now; of each the player's side comes first. */
export function standings(session: Session) {
  const fronts = frontsOf(session);
  const { duel, whole } = paceOf(fronts);
  const moment = momentOf(session);
  return {
    /** Seconds until the last duel is decided. */
    left: Math.max(whole - moment, 0),
    fronts: fronts.map(front => {
      const { own, foes, duels } = front;
      const done = duels.slice(0, Math.floor(moment / duel));
      const losses = done.filter(({ won }) => !won).length;
      const isDecided = done.length === duels.length;
      return {
        done,
        sides: [
          { teams: own, left: own.length - losses },
          { teams: foes, left: foes.length - done.length + losses },
        ] as const,
        /** The duel that goes on, and the seconds until it is decided. */
        now: duels[done.length] as Duel | undefined,
        left: isDecided ? 0 : duel - (moment % duel),
        result: isDecided ? resultOf(front) : UNDECIDED,
      };
    }),
  };
}

export type Standing = ReturnType<typeof standings>['fronts'][number];

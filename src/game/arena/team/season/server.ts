import type { Session } from '../../../../../server';
import type { Side } from '../../../../../server/battle';
import { now, phaseOf } from '../../../../../server/clock';
import { regrown } from '../../../../../server/regrowth';
import { rivalSide } from '../../../../../server/sides';
import { rivalOf } from '../../../../../server/world';
import { sidesOf } from '../../../lineup/server';
import { type Arena, Contest, contestOf, prizesOf } from '../../server';
import { nearby, rankedTeams, type Team, teamNear, teamPoints } from '../others/server';

// The player's team, and its way through the seasons.

export const DEFENCE = 13;
export const OWN_ID = 9001;
export const CHALLENGES = 5;
export const GROWTH = { every: 180, most: CHALLENGES };

/** The player himself among the members. */
export const OWN = 'own';

/** Who fights together. */
export interface OwnTeam {
  /** 0 without a team. */
  team: number;
  name: string;
  /** By uuid, in the order in which they fight. */
  members: string[];
  leader: string;
}

export const nobody = (): OwnTeam => ({ team: 0, name: '', members: [], leader: '' });

export class TeamContest extends Contest implements OwnTeam {
  static readonly kept = 'teamArena';
  team = 0;
  name = '';
  joinZdl = 1;
  members: string[] = [];
  leader = '';
  /** The one that was in the last season. */
  lastTeam = nobody();
  isRanked = false;
  challenges = CHALLENGES;
  refilled = now();
  /** When it last became another team. */
  changed = now();
  /** Whom he has invited, and when they will have made up their minds. */
  invited = new Map<string, number>();
  /** Players and teams that he does not want. */
  refused: string[] = [];

  override begin(session: Session): void {
    super.begin(session);
    if (session.isNew) return;
    const friends = nearby(session).slice(0, 2);
    this.team = OWN_ID;
    this.name = '云中三友';
    this.leader = OWN;
    this.isRanked = true;
    this.members = [OWN, ...friends.map(({ uuid }) => uuid)];
  }
}

export const sideOf = (session: Session, uuid: string): Side =>
  uuid === OWN ? sidesOf(session, DEFENCE)[0] : rivalSide(rivalOf(uuid)!);
export const ownSides = (session: Session, { members }: OwnTeam = session.state(TeamContest)) =>
  members.map(uuid => sideOf(session, uuid));

export const arena: Arena<TeamContest> = {
  title: '组队竞技赛季奖励',
  state: TeamContest,
  phases: [840, 60],
  prizes: rank => prizesOf(rank, 3),
  raiders: foe => teamNear(foe).members.map(rivalSide),
  defenders: session => (session.state(TeamContest).isRanked ? ownSides(session) : []),
  rankOf: (_session, contest) => places(contest).find(({ team }) => !team)?.rank ?? 0,
};

export const isRunning = () => phaseOf(arena.phases).phase === 0;

/** They come back also while nobody looks. */
export const challengesLeft = ({ challenges, refilled }: TeamContest): number => regrown(challenges, refilled, GROWTH)[0];

/** With a new season every team has to enter anew. Whoever has followed another leader is free: later he cannot leave. */
export function current(session: Session): TeamContest {
  const { round } = session.state(TeamContest);
  const contest = contestOf(session, arena);
  if (round && round !== contest.round) {
    const { isRanked, team, name, members, leader } = contest;
    contest.isRanked = false;
    contest.lastTeam = isRanked ? { team, name, members, leader } : nobody();
    if (leader !== OWN) Object.assign(contest, nobody());
  }
  [contest.challenges, contest.refilled] = regrown(contest.challenges, contest.refilled, GROWTH);
  return contest;
}

interface Place {
  rank: number;
  points: number;
  /** None is the player's. */
  team: Team | null;
}

export function places(contest: TeamContest, isLast = false): Place[] {
  const { round, isRanked, points, lastPoints, lastTeam } = contest;
  const others = rankedTeams.map(team => ({ team, points: teamPoints(team, isLast ? round - 1 : round) }));
  const isThere = isLast ? lastTeam.team > 0 : isRanked;
  return [...(isThere ? [{ team: null, points: isLast ? lastPoints : points }] : []), ...others]
    .sort((a, b) => b.points - a.points)
    .map((place, i) => ({ rank: i + 1, ...place }));
}

/*
 * Turns the teams kept on the server into the form that messages have, and pushes them to the
 * client. teamOf does this for other teams and ownTeam for the player's, with largely the same
 * fields, so that tellSeason can put both into one ranking. tellTeam reports the player's team
 * alone, together with his remaining challenges. Both read the session's TeamContest, and current
 * brings seasons and challenges up to date on the way.
 */
import type { Session } from '../../../../../server';
import type { Side } from '../../../../../server/battle';
import { phaseOf } from '../../../../../server/clock';
import { ownRole } from '../../../../../server/player';
import { type Rival, rivalOf, roleOf } from '../../../../../server/world';
import { ALLIES } from '../../kinds';
import { powerOfSides, teamRecord } from '../../server';
import type { Team } from '../others/server';
import { arena, current, OWN, type OwnTeam, ownSides, places, TeamContest } from '../season/server';

// Teams and their members as messages tell them.

const roleFrom = (player: Rival) => ({ ...roleOf(player), svrName: `S${player.guild}` });
/**
 * Made to be passed to map: the index decides who leads, so the leader must come first in the
 * array.
 */
export const memberOf = (player: Rival, i: number) => ({ roleBase: roleFrom(player), isMaster: Number(i === 0) });

/**
 * Here the leader is found by uuid, since the members stand in fighting order and he need not be
 * first. The entry OWN becomes the player's own role; every other uuid has to be one that rivalOf
 * knows. Another team, such as that of the last season, can be given in place of the current one.
 */
export const ownMembers = (session: Session, { members, leader }: OwnTeam = session.state(TeamContest)) =>
  members.map(uuid => ({
    roleBase: uuid === OWN ? ownRole(session) : roleFrom(rivalOf(uuid)!),
    isMaster: Number(uuid === leader),
  }));

/**
 * The power is the sum over the members, so 100, 80 and 60 make 240, and the server is that of the
 * first member. The team must therefore have at least one.
 */
export const teamOf = (team: Team, points = 0, rank = 0) => ({
  identityMax: team.id,
  teamName: team.name,
  joinZdl: team.joinZdl,
  jifen: points,
  rank,
  svrName: `S${team.members[0].guild}`,
  zhandouli: team.members.reduce((sum, { power }) => sum + power, 0),
  member: team.members.map(memberOf),
});

export function ownTeam(session: Session, own: OwnTeam = session.state(TeamContest)) {
  // These two come from the current contest even when own is the team of the last season, which is
  // why tellSeason puts its own points over them.
  const { joinZdl, points } = session.state(TeamContest);
  // Taken from the sides that the members fight with; for the player himself that is his defence
  // line-up.
  const zhandouli = powerOfSides(ownSides(session, own));
  const member = ownMembers(session, own);
  return { identityMax: own.team, teamName: own.name, joinZdl, jifen: points, svrName: '本地', zhandouli, member };
}

/**
 * Without a team this pushes identityMax 0 and an empty member list, and that is how the client
 * learns that he has none.
 */
export function tellTeam(session: Session): void {
  const { identityMax, zhandouli, teamName, member } = ownTeam(session);
  session.push('GC_JJC_CROSS_TEAM_QUERY', { identityMax, zhandouli, teamName, member, tiLi: current(session).challenges });
}

export function tellSeason(session: Session, isLast = 0): void {
  // Comes before places, because a new round moves the team into lastTeam and ends its ranking,
  // and places reads both.
  const contest = current(session);
  // The player's entry is the one whose team is null. It is missing if he did not take part, and
  // then ownRank falls back to 0.
  const list = places(contest, isLast === 1);
  // In topList the points and rank of the place come after the spread, so they replace the points
  // that ownTeam has filled in.
  session.push('GC_JJC_CROSS_QUERY_TEAM', {
    jjcType: ALLIES,
    isLast,
    leftSec: phaseOf(arena.phases).left,
    ownJifen: contest.isRanked ? contest.points : 0,
    ownRank: list.find(({ team }) => !team)?.rank ?? 0,
    ownZDL: powerOfSides(ownSides(session)),
    topList: list.map(({ team, points, rank }) =>
      team ? teamOf(team, points, rank) : { ...ownTeam(session, isLast ? contest.lastTeam : contest), jifen: points, rank },
    ),
  });
}

/** The last one is told where the player sees the arena. */
export const notify = (session: Session, tip: string) => session.push('GC_JJC_CROSS_TEAM_EXIT', { tip });

/** Members with what they fight with. */
export const linedUp = <Member extends object>(members: Member[], sides: Side[]) =>
  members.map((member, i) => ({ ...member, ...teamRecord(sides[i]) }));

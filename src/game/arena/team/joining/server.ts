/*
 * Changes the membership of the player's team on the server and carries it into the season.
 * Everything works on the session's TeamContest: join and joinOther fill it, leave empties it, and
 * submit closes it by setting isRanked. The time in changed drives what others do: applicants grow
 * in number with the seconds since then, and decide waits on it before a foreign leader acts.
 * Changes to the members are pushed to the client through tellTeam, after the state has been
 * written.
 */
import type { Session } from '../../../../../server';
import { announce } from '../../../../../server/announce';
import { now } from '../../../../../server/clock';
import { did } from '../../../../../server/deeds';
import { ownPower } from '../../../../../server/roster';
import { type Rival, roleOf } from '../../../../../server/world';
import { startPoints } from '../../server';
import { notify, tellTeam } from '../messages/server';
import { loners, nearby, type Team } from '../others/server';
import { arena, isRunning, nobody, OWN, OWN_ID, TeamContest } from '../season/server';

// How a team comes together, enters the season and parts.

export const MOST = 3;
/** Seconds until others make up their minds. */
const DECISION = 4;

/**
 * Puts team, name, members and leader back to the values of nobody and takes the team out of the
 * ranking; points, joinZdl and refused stay. Open invitations have to go too, or decide would
 * bring those players into the next team he founds.
 */
export function leave(session: Session, tip: string): void {
  const contest = session.state(TeamContest);
  Object.assign(contest, nobody(), { isRanked: false });
  contest.invited.clear();
  tellTeam(session);
  notify(session, tip);
}

/**
 * Ignores the call silently when the team is full, already holds the uuid, has entered the season
 * or does not exist, so callers need not check. In the player's own team changed stays as it is,
 * because a new time would set the number of applicants back to zero; under another leader it
 * restarts the wait in decide.
 */
export function join(session: Session, uuid: string): void {
  const contest = session.state(TeamContest);
  if (contest.members.length >= MOST || contest.members.includes(uuid) || contest.isRanked || !contest.team) return;
  contest.members.push(uuid);
  // Others who want to join the player still do.
  if (contest.leader !== OWN) contest.changed = now();
  tellTeam(session);
}

/**
 * A player who has a team already is turned away without a word, while an unknown team or too
 * little power is announced. Power equal to joinZdl is enough.
 */
export function joinOther(session: Session, team: Team | undefined): void {
  const contest = session.state(TeamContest);
  if (contest.team) return;
  if (!team) announce(session, '没有这支队伍');
  else if (ownPower(session) < team.joinZdl) announce(session, '战力不足，未能入队');
  else {
    // The player goes last, so the first member stays the leader: a team of a and b becomes a, b,
    // own, led by a.
    const members = [...team.members.map(({ uuid }) => uuid), OWN];
    contest.team = team.id;
    contest.name = team.name;
    contest.joinZdl = team.joinZdl;
    contest.members = members;
    contest.leader = members[0];
    // Starts the wait after which decide lets the leader go on.
    contest.changed = now();
    did(session, 'joinTeam');
    tellTeam(session);
  }
}

/**
 * Checks nothing itself: the caller has to make sure that there is a team and that the season is
 * running, as decide does with isRunning. From here on join and applicants let nobody in.
 */
export function submit(session: Session): void {
  const contest = session.state(TeamContest);
  contest.isRanked = true;
  contest.points = startPoints(session, arena);
  // Any other leader does the challenging himself.
  contest.hasFought = contest.leader !== OWN;
}

/** Who wants to join: others of his strength, some time after the team was founded. */
export function applicants(session: Session): Rival[] {
  // Only a team that the player founded and still leads draws applicants, and only until it is
  // full or has entered the season.
  const { team, members, leader, isRanked, refused, changed, joinZdl } = session.state(TeamContest);
  if (team !== OWN_ID || leader !== OWN || isRanked || members.length === MOST) return [];
  // One more applicant for every 8 seconds since changed, up to 3: after 7 seconds none, after 20
  // seconds floor(20 / 8) = 2.
  const count = Math.min(Math.floor((now() - changed) / (2 * DECISION)), MOST);
  // Filtering comes before the cut, so members and refused players do not use up the count, and
  // the next in line moves up.
  return nearby(session)
    .filter(({ uuid, power }) => !members.includes(uuid) && !refused.includes(uuid) && power >= joinZdl)
    .slice(0, count);
}

/**
 * Worked out anew at each call and pushed even when empty, which clears the list on the client's
 * side.
 */
export const tellApplicants = (session: Session) =>
  session.push('GC_JJC_CROSS_QUEST_APPLY_LIST', { member: applicants(session).map(player => ({ roleBase: roleOf(player) })) });

/**
 * Only players without a team can be invited; any other uuid is dropped silently. Inviting the
 * same one again just moves his time: asked at 100 he decides at 104, asked again at 102 at 106.
 * Whether a seat is free is left to join.
 */
export function invite(session: Session, uuid: string): void {
  if (!loners.some(player => player.uuid === uuid)) return;
  session.state(TeamContest).invited.set(uuid, now() + DECISION);
  announce(session, '邀请已发出');
}

/** Those invited make up their minds; other leaders fill their teams, and enter the season. */
export function decide(session: Session): void {
  const contest = session.state(TeamContest);
  for (const [uuid, due] of contest.invited)
    if (due <= now()) {
      // Taken out whether or not join accepts him, so an invitation is settled once. A Map allows
      // deletion of the current entry during its own iteration.
      contest.invited.delete(uuid);
      join(session, uuid);
    }
  // A foreign leader takes one step per 12 seconds, since every join sets changed anew. With the
  // player as second member at 0, a third comes at 12 and the team enters the season at 24,
  // provided decide is called then.
  if (!contest.team || contest.leader === OWN || contest.isRanked || now() < contest.changed + 3 * DECISION) return;
  // The closest in strength who is not a member yet. If there is none, the team enters the season
  // with the seats it has filled.
  const friend = nearby(session).find(({ uuid }) => !contest.members.includes(uuid));
  if (contest.members.length < MOST && friend) join(session, friend.uuid);
  else if (isRunning()) {
    // Outside the running phase this is skipped and nothing is changed, so a later call tries
    // again.
    submit(session);
    notify(session, '队伍已参加本赛季');
  }
}

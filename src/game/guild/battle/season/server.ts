import type { Session } from '../../../../../server';
import { type Battle, fight, type Side } from '../../../../../server/battle';
import { phaseOf } from '../../../../../server/clock';
import { ownRole } from '../../../../../server/player';
import { rivalSide } from '../../../../../server/sides';
import { rivalOf } from '../../../../../server/world';
import { sidesOf } from '../../../lineup/server';
import { allGuilds, fellows, Guild } from '../../members/server';

// The seasons of the guild battle, as the local server reckons them: matches for points, then a final of sixteen guilds.

export const LINE_UP = 16;
export const ROUNDS = 4;
const ENTRANTS = 16;
const MATCHES = 0;
const SEASON = 540;
const REST = 60;
const A_ROUND = 60;
const AFTERWARDS = 60;

export function seasonNow() {
  const { round: season, phase, left } = phaseOf([SEASON, REST, ...Array<number>(ROUNDS).fill(A_ROUND), AFTERWARDS]);
  const isOpen = phase === MATCHES;
  /** The round of the final, from 1 on; 0 before it, and more than there are afterwards. */
  const running = Math.max(phase - 1, 0);
  return { season, left, isOpen, running, share: isOpen ? 1 - left / SEASON : 1 };
}

/** What the player's guild has done in this season. */
export class War {
  static readonly kept = 'guildBattle';
  season = 0;
  guild = 0;
  isApplied = false;
  score = 0;
  battles = 0;
  /** The guild that was found last; 0 for none. */
  rival = 0;
  /** Who fights, in the order of the battle, and whose heroes are hidden. */
  chosen: string[] = [];
  hidden: string[] = [];
  matches: Match[] = [];
  last = 0;
}

/** As little as it takes to fight it again. */
export interface Match {
  id: number;
  /** The rival, and what the match has brought. */
  guild: number;
  score: number;
  won: boolean;
  seed: number;
  own: string[];
  /** The player's own team, as it was then. */
  side: Side;
}

const MOST = 15;
const AT_FIRST = 8;

/** Who can fight for the player's guild: the chosen ones first. */
export function ownTeams(session: Session): { uuids: string[]; count: number } {
  const all = [ownRole(session).uuid, ...fellows(session).map(({ uuid }) => uuid)];
  const { chosen } = session.state(War);
  const selected = (chosen.length > 0 ? chosen : all.slice(0, AT_FIRST)).filter(uuid => all.includes(uuid)).slice(0, MOST);
  return { uuids: [...selected, ...all.filter(uuid => !selected.includes(uuid))], count: selected.length };
}

export const ownSide = (session: Session): Side => sidesOf(session, LINE_UP)[0];

export function sideOf(uuid: string, own: Side): Side {
  const rival = rivalOf(uuid);
  return rival ? rivalSide(rival) : own;
}

export type Entrant = ReturnType<typeof allGuilds>[number] & { score: number };

/**
 * All guilds by their points in a season. Those of the others grow as it goes on, but stay below what a guild gets that wins all
 * its matches. So do those of the player's own, as long as somebody else leads it.
 */
export function ranked(session: Session, { season, share }: { season: number; share: number } = seasonNow()): Entrant[] {
  const { id: own, leads } = session.state(Guild);
  const scoreOf = (id: number) => Math.floor((share * (7 * (17 - Math.min(id, 16)) + ((id * 31 + season * 17) % 38))) / 10) * 10;
  return allGuilds(session)
    .map(guild => ({ ...guild, score: leads && guild.id === own ? session.state(War).score : scoreOf(guild.id) }))
    .sort((a, b) => b.score - a.score);
}

function teamsOf(session: Session, { id, members }: Entrant): Side[] {
  if (id !== session.state(Guild).id) return members.map(rivalSide);
  const { uuids, count } = ownTeams(session);
  const own = ownSide(session);
  return uuids.slice(0, count).map(uuid => sideOf(uuid, own));
}

export interface Outcome {
  bouts: Battle[];
  wins: number;
  won: boolean;
}

/** One team after the other meets its like. The guild with more teams left has won. */
export function meet(own: readonly Side[], foes: readonly Side[], seed: number): Outcome {
  const bouts = own.slice(0, foes.length).map((side, i) => fight(side, foes[i], seed + i));
  const wins = bouts.filter(({ won }) => won).length;
  return { bouts, wins, won: own.length - bouts.length + wins > foes.length - wins };
}

interface Pair {
  guilds: [Entrant, Entrant];
  outcome: Outcome;
}

/** The final of a season, once anybody asks for it. */
class Final {
  season = -1;
  rounds: Pair[][] = [];
}

/** The best meets the last, and so on. */
export const pairsOf = (guilds: readonly Entrant[]): [Entrant, Entrant][] =>
  guilds.slice(0, guilds.length / 2).map((guild, i) => [guild, guilds[guilds.length - 1 - i]]);

export const entrants = (session: Session): Entrant[] => ranked(session).slice(0, ENTRANTS);

export function finalOf(session: Session): Pair[][] {
  const final = session.state(Final);
  const { season } = seasonNow();
  if (final.season === season) return final.rounds;
  let left = entrants(session);
  const rounds = Array.from({ length: ROUNDS }, (_, round) => {
    const pairs = pairsOf(left).map((guilds, i) => {
      const [own, foes] = guilds.map(guild => teamsOf(session, guild));
      return { guilds, outcome: meet(own, foes, season * 1000 + round * 100 + i * 10) };
    });
    left = pairs.map(({ guilds, outcome }) => guilds[outcome.won ? 0 : 1]);
    return pairs;
  });
  final.season = season;
  final.rounds = rounds;
  return rounds;
}

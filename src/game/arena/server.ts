import type { Pieces, Session } from '../../../server';
import type { State } from '../../../server/accounts';
import { records } from '../../../server/bag';
import { type Battle, fight, type Side } from '../../../server/battle';
import { now, phaseOf } from '../../../server/clock';
import { fighterRecord } from '../../../server/others';
import { ownPlace, type Ranked, ranking, rivals } from '../../../server/ranking';
import { PLAYERS, powerOf, type Rival } from '../../../server/world';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { SEPARATOR } from '../../net/separators';
import { send } from '../mail/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JJC_TICKET_ID, ITEM_PATH_106 } = ItemDefine;

/** A fight of the player with another one, who may have begun it. */
export interface Fought {
  id: number;
  /** Number of the other player, or of his team. */
  rival: number;
  won: boolean;
  /** Of points. */
  change: number;
  time: number;
  isAttack: boolean;
  /** For each bout. */
  replays: Battle['replay'][];
}

/** What the player has come to in an arena. Each arena keeps one of its own. */
export class Contest {
  /** Number of the season. */
  round = 0;
  points = 0;
  /** At the end of the last season. */
  lastPoints = 0;
  best = 0;
  fights: Fought[] = [];
  lastFight = 0;
  /** Whether he has attacked anybody in this season. */
  hasFought = false;
  /** When somebody has attacked him last. */
  raided = now();

  begin({ isNew }: Session): void {
    if (!isNew) this.raided -= 4 * RAIDS;
  }
}

/** How an arena differs. */
export interface Arena<Kept extends Contest> {
  /** Over the mail at the end of a season. */
  title: string;
  state: State<Kept>;
  /** Seconds that its season lasts, and those until the next one. */
  phases: readonly number[];
  /** What a rank brings at its end. */
  prizes(rank: number): Pieces;
  /** Whoever attacks comes with these, and meets those. */
  raiders(foe: Rival): Side[];
  defenders(session: Session): Side[];
  /** Where not every player has a place: 0 without one. */
  rankOf?(session: Session, contest: Kept): number;
}

export const BETWEEN_SEASONS = '本赛季已结束，请待新赛季开始';

/** Seconds from one attack to the next, and how many are told of at once. */
const RAIDS = 300;
const MOST_RAIDS = 4;
const MOST_FIGHTS = 12;
const START = 1000;
const STEP = 15;

/** The stronger, the more, with some luck in each season. */
export const pointsOf = ({ number }: Pick<Rival, 'number'>, round: number): number =>
  START + (PLAYERS - number) * STEP + ((number * 7 + round * 13) % 12);

export const standing = (session: Session, { round, points }: Contest): Ranked[] =>
  ranking(session, rival => pointsOf(rival, round), points);

/** Who comes later was not there: he stands behind all others. */
export const lastStanding = (session: Session, { round, lastPoints }: Contest): Ranked[] =>
  ranking(session, rival => pointsOf(rival, round - 1), lastPoints);

/** What the player has in an arena, with all that has happened since he looked last. */
export function contestOf<Kept extends Contest>(session: Session, arena: Arena<Kept>): Kept {
  const contest = session.state(arena.state);
  const { round } = phaseOf(arena.phases);
  if (contest.round !== round) {
    if (contest.round) payOut(session, contest, arena);
    contest.round = round;
    contest.points = startPoints(session, arena);
    contest.best = 0;
    contest.hasFought = false;
  }
  const raids = Math.min(Math.floor((now() - contest.raided) / RAIDS), MOST_RAIDS);
  if (raids > 0) contest.raided = now();
  for (let i = raids; i > 0; i--) raid(session, contest, arena, now() - i * RAIDS + 40);
  const rank = rankIn(session, contest, arena);
  if (rank > 0 && (!contest.best || rank < contest.best)) contest.best = rank;
  return contest;
}

/** Its prizes come at the end of a season, wherever the player is then. Whoever has never been there is left out. */
export function awaitEnd<Kept extends Contest>(session: Session, { state, phases }: Arena<Kept>, end: () => void): void {
  session.every(1000, () => {
    const { round } = session.state(state);
    if (round && round !== phaseOf(phases).round) end();
  });
}

const rankIn = <Kept extends Contest>(session: Session, contest: Kept, { rankOf }: Arena<Kept>): number =>
  rankOf ? rankOf(session, contest) : ownPlace(standing(session, contest)).rank;

/** Those of somebody of his strength, or a little less. */
export function startPoints<Kept extends Contest>(session: Session, { phases, defenders, raiders }: Arena<Kept>): number {
  const power = powerOfSides(defenders(session));
  const stronger = rivals().filter(other => powerOfSides(raiders(other)) > power).length;
  return pointsOf({ number: Math.min(stronger + 3, PLAYERS) }, phaseOf(phases).round);
}

export const powerOfSides = (sides: readonly Side[]): number =>
  sides.reduce((sum, { fighters }) => fighters.reduce((power, fighter) => power + powerOf(fighter), sum), 0);

function payOut<Kept extends Contest>(session: Session, contest: Kept, arena: Arena<Kept>): void {
  const { title, prizes } = arena;
  contest.lastPoints = contest.points;
  const rank = rankIn(session, contest, arena);
  // Whoever only stood by all the time has earned nothing.
  if (rank === 0 || !contest.hasFought) return;
  send(session, title, ['本赛季已经结束，主公位列第{1}名，特赠厚礼。', rank].join(SEPARATOR), prizes(rank));
}

/** The players just above and below him. */
export function around(session: Session, contest: Contest, count: number): Rival[] {
  const list = standing(session, contest);
  const place = list.findIndex(({ rival }) => !rival);
  const first = Math.min(Math.max(place - Math.floor(count / 2), 0), list.length - count - 1);
  return list.slice(first, first + count + 1).flatMap(({ rival }) => rival ?? []);
}

function raid<Kept extends Contest>(session: Session, contest: Kept, arena: Arena<Kept>, time: number): void {
  const near = around(session, contest, 8);
  const foe = near[(contest.lastFight * 3 + contest.round) % near.length];
  const own = arena.defenders(session);
  if (own.length === 0) return;
  const bouts = arena.raiders(foe).map((side, i) => fight(side, own[i], time + i));
  settle(contest, { bouts, rival: foe.number, points: pointsOf(foe, contest.round), isAttack: false, time });
}

interface Outcome {
  bouts: Battle[];
  rival: number;
  /** Of the other side. */
  points: number;
  isAttack?: boolean;
  time?: number;
}

/** Writes a fight down, and what it has brought or cost. */
export function settle(contest: Contest, { bouts, rival, points, isAttack = true, time = now() }: Outcome): Fought {
  const attackerWon = isWon(bouts);
  const won = attackerWon === isAttack;
  const odds = Math.round((points - contest.points) / 50);
  const gain = won ? Math.min(Math.max(12 + odds, 4), 25) : -Math.min(Math.max(12 - odds, 3), 20);
  const change = Math.max(gain, -contest.points);
  contest.points += change;
  if (isAttack) contest.hasFought = true;
  const fought = { id: ++contest.lastFight, rival, won, change, time, isAttack, replays: bouts.map(({ replay }) => replay) };
  contest.fights = [fought, ...contest.fights].slice(0, MOST_FIGHTS);
  return fought;
}

export const isWon = (bouts: readonly Battle[]): boolean => bouts.filter(({ won }) => won).length * 2 > bouts.length;

// What was fought, bout by bout.

/** Six heroes in their places. */
export const teamRecord = ({ fighters }: Side) => {
  const defence = Array.from({ length: 6 }, (_, i) => {
    const fighter = fighters.find(({ pos }) => pos === i + 1);
    return fighter ? fighterRecord(fighter) : {};
  });
  return { defence };
};

export const boutRecords = ({ replays }: Fought) => ({
  objAtk: replays.map(([attacker]) => teamRecord(attacker)),
  objDef: replays.map(([, defender]) => teamRecord(defender)),
  comBatRes: replays.map(replay => ({ result: Number(fight(...replay).won) })),
});

/** One bout of a fight that is written down, as `Fight.kept` tells it. */
export function keptBout({ fights }: Pick<Contest, 'fights'>, id: string, bout: number, panel: number) {
  const fought = fights.find(fought => String(fought.id) === id);
  const replay = fought?.replays[bout - 1];
  // Whoever was attacked has won when the attacker has lost.
  return replay && { replay, finish: { panelIDs: [panel], ret: Number(fight(...replay).won === fought.isAttack) } };
}

// Rewards.

const tiers = [1, 2, 3, 10, 20, 50, 100, PLAYERS + 1];

/** What a range of ranks brings: so many times the usual. */
const prizesFor = (index: number, times: number): Pieces => {
  const share = (tiers.length - index) * times;
  return [
    [ITEM_PATH_106, 40 * share],
    [ITEM_ZUANSHI, 10 * share],
    [ITEM_GOLD, 3000 * share],
    ...(index < 4 ? [[ITEM_JJC_TICKET_ID, 4 - index] as const] : []),
  ];
};

export const prizesOf = (rank: number, times = 1): Pieces =>
  prizesFor(
    Math.max(
      tiers.findIndex(last => rank <= last),
      0,
    ),
    times,
  );

export const tierRecords = (times = 1) =>
  tiers.map((maxRank, i) => ({ minRank: (tiers[i - 1] ?? 0) + 1, maxRank, items: records(prizesFor(i, times)) }));

/** Three boxes for a victory, of which the player gets the first. */
export function boxesFor(points: number): Pieces {
  const all: Pieces = [
    [ITEM_PATH_106, 20 + Math.round(points / 100)],
    [ITEM_GOLD, 4000],
    [ITEM_ZUANSHI, 15],
  ];
  const first = Math.floor(Math.random() * all.length);
  return [...all.slice(first), ...all.slice(0, first)];
}

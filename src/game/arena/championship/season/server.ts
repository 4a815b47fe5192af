import type { Pieces, Session } from '../../../../../server';
import { type Battle, fight, type Side } from '../../../../../server/battle';
import { now, phaseOf } from '../../../../../server/clock';
import { did } from '../../../../../server/deeds';
import { ownRole } from '../../../../../server/player';
import { ofPower, powerOfSide, rivalTeams } from '../../../../../server/sides';
import { PLAYERS, rival, roleOf } from '../../../../../server/world';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../../net/separators';
import { sidesOf } from '../../../lineup/server';
import { send } from '../../../mail/server';
import { isWon } from '../../server';

export const LINE_UP = 43;
/** The contestants' numbers are those of the players. */
export const OWN = 0;
export const NOBODY = -1;
export const CLOSED = 0;
export const PREPARATION = 1;
export const FIRST = 2;
export const FINAL = 8;
export const OVER = 9;
const BETTING = 2;
const FIGHTING = 3;

/** Seconds of each stage, phase by phase. */
const stages = [[30], [110], ...Array.from({ length: 7 }, () => [15, 45, 10, 20]), [130]];
const SEASON = stages.flat();
const phases = stages.flatMap((seconds, stage) =>
  seconds.map((_, i) => ({ stage, round: stage === CLOSED || stage === OVER ? 0 : i + 1 })),
);

/** Where the championship stands. */
export function moment() {
  const { round: season, phase, left } = phaseOf(SEASON);
  return { season, ...phases[phase], left };
}

/** When a stage begins and ends. */
export function spanOf(stage: number): [begin: number, end: number] {
  const sum = (seconds: readonly number[]) => seconds.reduce((all, each) => all + each, 0);
  const begin = now() - (now() % sum(SEASON)) + sum(stages.slice(0, stage).flat());
  return [begin, begin + sum(stages[stage])];
}

export const isBetting = (): boolean => moment().round === BETTING;
export const isDecided = (stage: number): boolean => {
  const now = moment();
  return now.stage > stage || (now.stage === stage && now.round >= FIGHTING);
};

/** A match of the player. He may stand at either side. */
interface Played {
  won: boolean;
  replays: Battle['replay'][];
}

/** What the player has come to in the championship. */
class Cup {
  static readonly kept = 'championship';
  season = 0;
  /** By stage. */
  played = new Map<number, Played>();
  /** Whom he has cheered, and how much it helps. */
  favourite = NOBODY;
  cheers = 0;
  /** The first 32 of the last season, the champion first. */
  top: number[] = [];
  lastRank = 0;
}

/** What else is settled when a season has ended. The cup is still that of the season. */
export const endings: ((session: Session, cup: Cup) => void)[] = [];

/** By the last rank that has it. */
export const prizes: readonly (readonly [last: number, prize: Pieces])[] = [1, 2, 4, 8, 16, 32, 64, PLAYERS].map((last, i) => [
  last,
  [
    [500, 400 * (8 - i)],
    [501, 50 * (8 - i)],
    [ItemDefine.ITEM_ZUANSHI, 100 * (8 - i)],
    ...(i < 4 ? [[ItemDefine.ITEM_ZHAOJINLIN, 5 * (4 - i)] as const] : []),
  ],
]);

/** Everybody's place in the draw. The player takes that of the weakest. */
function drawOf(season: number): number[] {
  const draw = Array.from({ length: PLAYERS }, (_, i) => i);
  let state = (season % 2147483646) + 1;
  for (let i = draw.length - 1; i > 0; i--) {
    state = (state * 48271) % 2147483647;
    const other = state % (i + 1);
    [draw[i], draw[other]] = [draw[other], draw[i]];
  }
  return draw;
}
const draws = new Map<number, number[]>();
function draw(season: number): number[] {
  if (!draws.has(season)) {
    draws.clear();
    draws.set(season, drawOf(season));
  }
  return draws.get(season)!;
}

/** The player's place at the end. Only the first 32 are known one by one; before them 64 had won their first match. */
function rankIn(cup: Cup): number {
  const place = cup.top.indexOf(OWN);
  if (place >= 0) return place + 1;
  return cup.played.get(FIRST)?.won === isLeft(cup, FIRST) ? 64 : PLAYERS;
}

/** The season in which the player stands: the last one is settled at his first look at the new one. */
export function cupOf(session: Session): Cup {
  const cup = session.state(Cup);
  const { season } = moment();
  if (cup.season === season) return cup;
  const isKnown = cup.season > 0;
  if (isKnown) for (const end of endings) end(session, cup);
  if (cup.season !== season - 1) begin(cup);
  cup.season = season - 1;
  cup.top = [];
  for (const stage of [8, 7, 6, 5, 4, 3]) {
    const left = Array.from({ length: 2 ** (FINAL - stage) }, (_, i) => winner(session, cup, stage, i));
    const next = left.filter(one => !cup.top.includes(one));
    cup.top.push(...next.sort((a, b) => form(cup, a) - form(cup, b)));
  }
  cup.lastRank = rankIn(cup);
  if (isKnown) {
    const text = ['本届巅峰赛已经落幕，主公位列第{1}名，特赠厚礼。', cup.lastRank].join(SEPARATOR);
    send(session, '巅峰赛排名奖励', text, prizes.find(([last]) => cup.lastRank <= last)![1]);
  }
  begin(cup);
  cup.season = season;
  return cup;
}

function begin(cup: Cup): void {
  cup.played.clear();
  cup.favourite = NOBODY;
}

const placeOf = ({ season }: Cup): number => draw(season).indexOf(OWN);
const isLeft = (cup: Cup, stage: number): boolean => (placeOf(cup) >> (stage - FIRST)) % 2 === 0;
/** The number of the player's match among those of its stage. */
export const ownMatch = (cup: Cup, stage: number): number => placeOf(cup) >> (stage - PREPARATION);

/** The lower, the better; a little luck belongs to it. */
const form = ({ season, favourite, cheers }: Cup, number: number): number =>
  number + ((number * 31 + season * 17) % 4) - (number === favourite ? cheers : 0);

/** Who comes out of a match, counted within its stage. Before the first stage everybody has come out of the draw. */
export function winner(session: Session, cup: Cup, stage: number, match: number): number {
  if (stage < FIRST) return draw(cup.season)[match];
  const [left, right] = pair(session, cup, stage, match);
  if (left !== OWN && right !== OWN) return form(cup, left) <= form(cup, right) ? left : right;
  return playOwn(session, cup, stage, left, right).won ? left : right;
}

/** The two who meet in it. */
export const pair = (session: Session, cup: Cup, stage: number, match: number): [left: number, right: number] => [
  winner(session, cup, stage - 1, 2 * match),
  winner(session, cup, stage - 1, 2 * match + 1),
];

export const teams = (session: Session, number: number): Side[] =>
  number === OWN ? sidesOf(session, LINE_UP) : rivalTeams(rival(number));

/** Each cheer makes them a little stronger. */
function cheered(session: Session, { favourite, cheers }: Cup, number: number): Side[] {
  if (number !== favourite) return teams(session, number);
  return teams(session, number).map(side => ofPower(side, powerOfSide(side) * (1 + cheers / 40)));
}

/** 1 the left side, 2 the right one, 0 while nobody knows. */
export function resultOf(session: Session, stage: number, match: number): number {
  if (!isDecided(stage)) return 0;
  const cup = cupOf(session);
  return winner(session, cup, stage, match) === pair(session, cup, stage, match)[0] ? 1 : 2;
}

/** With the teams that he has when it is decided. */
function playOwn(session: Session, cup: Cup, stage: number, left: number, right: number): Played {
  const known = cup.played.get(stage);
  if (known) return known;
  const others = cheered(session, cup, right);
  const bouts = cheered(session, cup, left).map((side, i) => fight(side, others[i], cup.season + 10 * stage + i));
  const played = { won: isWon(bouts), replays: bouts.map(({ replay }) => replay) };
  cup.played.set(stage, played);
  did(session, 'championship');
  return played;
}

/** The bouts of a match that is decided: of those of others as they must have been. */
export function boutsOf(session: Session, cup: Cup, stage: number, match: number): Battle[] {
  const [left, right] = pair(session, cup, stage, match);
  if (left === OWN || right === OWN) return playOwn(session, cup, stage, left, right).replays.map(replay => fight(...replay));
  const own = teams(session, left);
  const others = teams(session, right);
  const isLeftBetter = winner(session, cup, stage, match) === left;
  let bouts: Battle[] = [];
  for (let tries = 0; tries < 12; tries++) {
    bouts = own.map((side, i) => fight(side, others[i], cup.season + 1000 * tries + 100 * stage + 3 * match + i));
    if (isWon(bouts) === isLeftBetter) break;
  }
  return bouts;
}

export const roleNet = (session: Session, number: number) =>
  number === OWN
    ? { roleBase: ownRole(session), svrName: '本地' }
    : { roleBase: roleOf(rival(number)), svrName: `S${rival(number).guild}` };

export const uuidOf = (session: Session, number: number): string => roleNet(session, number).roleBase.uuid;

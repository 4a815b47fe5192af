import type { Pieces, Session } from '../../../../server';
import { purses } from '../../../../server/bag';
import { now, today } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { Raided, raidsSince } from '../../../../server/raids';
import { near } from '../../../../server/ranking';
import { regrown, untilNext } from '../../../../server/regrowth';
import { type Rival, rival, rivalOf, roleOf } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { allGuilds, fellows, Guild } from '../../guild/members/server';
import { sidesOf } from '../../lineup/server';
import { send } from '../../mail/server';
import { choicesIn, districts, fixed, key, SEATS, type Seat, siteOf, sitesIn, townNear } from '../mines/server';
import { News } from '../News';
import { type Site, Tier } from '../plan';

// Who sits in the mines, what the player's seat gathers, and who wants to have it.

const { ITEM_LONGMAI: COIN, ITEM_LONGMAITILIICON: STAMINA, ITEM_ZUANSHI } = ItemDefine;
const { COMBAT_TYPE62: DEFENCE } = CombatDefine;

/** So many others sit in a mine, by its tier: the good ones have no room. */
const crowds: Record<number, number> = { [Tier.PRIMARY]: 1, [Tier.MIDDLE]: 5, [Tier.HIGH]: 9, [Tier.SUPREME]: 9 };
const OTHERS = 110;

/** A season begins when the player comes: so many seconds of mining, then the reckoning. */
const MINING = 780;
const RECKONING = 60;
/** A seat yields every so many seconds, and gathers no more after this time. */
export const YIELD = 30;
export const FULL = 300;
/** Others collect a little late, so that some seats are full. */
const LATE = 60;
const RAIDS = 400;
/** The others have been mining for so long when the season begins for the player. */
const LEAD = 180;

/** Each day's first goal, in points: a player of some weeks has it reached. */
export const FIRST_GOAL = 10;

/** A point of stamina grows in 5 minutes. */
export const MOST = 10;
const GROWTH = { every: 300, most: MOST };
/** How much more of it is sold each day. */
export const PURCHASES = 10;

export const LOCAL = '本地';
/** For each fellow in the same mine, in hundredths of a percent. */
const FELLOWSHIP = 200;

const REMEMBERED = 20;

interface Entry {
  type: number;
  time: number;
  /** The other player, if there was one. */
  uuid: string;
  mine: number;
}

export class Lair extends Raided {
  static readonly kept = 'dragonLair';
  /** 0 before the first season. */
  season = 0;
  began = 0;
  isPaid = true;
  /** The player has drawn up who guards his seat. */
  isGuarded = false;
  district = 1;
  place = 1;
  /** 0 while he has none, and since when it has gathered. */
  seat = 0;
  since = 0;
  /** The numbers of the others, by their seats. */
  others = new Map<string, number>();
  /** By mine: the two outputs that the player has chosen. */
  chosen = new Map<number, number[]>();
  /** In this season, for the guild, and today, for himself. */
  mined = 0;
  day = today();
  points = 0;
  taken: number[] = [];
  stamina = MOST;
  /** Since when the next point has been growing. */
  rested = now();
  news: Entry[] = [];
  read = now();

  begin({ isNew }: Session): void {
    this.isGuarded = !isNew;
    if (!isNew) this.points = FIRST_GOAL;
  }
}

export const chosenIn = ({ chosen }: Lair, { id }: Site): number[] => chosen.get(id) ?? [1, 2];
const yieldOf = (state: Lair, site: Site): Pieces => {
  const offered = choicesIn(site);
  return [...(fixed[site.tier] ?? []), ...(offered.length > 0 ? chosenIn(state, site).map(number => offered[number - 1]) : [])];
};

/** Where the others sit: the strongest in the best mines, and guilds together. */
function settle(session: Session): Map<string, number> {
  const mates = fellows(session).map(({ number }) => number);
  const bandOf = (number: number) => (mates.includes(number) ? 0 : rival(number).guild);
  const mines = districts
    .flatMap(district => sitesIn(district).map(site => ({ district, ...site })))
    .filter(({ tier }) => tier > Tier.TOWN)
    .sort((a, b) => b.tier - a.tier);
  const seats = new Map<string, number>();
  let waiting = [...new Set([...mates, ...near(session, OTHERS).map(({ number }) => number)])].sort((a, b) => a - b);
  for (const [i, { district, id, tier }] of mines.entries()) {
    const [leader] = waiting;
    const friends = waiting.slice(0, 24).filter(number => bandOf(number) === bandOf(leader));
    const group = [...new Set([...friends, ...waiting])].slice(0, Math.min(crowds[tier] + (i % 3), SEATS));
    for (const [place, number] of group.entries()) seats.set(key(district, id, 1 + ((place * 4 + i) % SEATS)), number);
    waiting = waiting.filter(number => !group.includes(number));
  }
  return seats;
}

export const occupants = ({ others }: Lair, district: number, place: number) =>
  Array.from({ length: SEATS }, (_, i) => ({ seat: i + 1, number: others.get(key(district, place, i + 1)) })).filter(
    (one): one is { seat: number; number: number } => one.number !== undefined,
  );

export const isFellow = (session: Session, { number }: Rival) => session.state(Guild).posts.has(number);

/** As his guild is now: the player's may have taken him in, or sent him away. */
export function unionOf(session: Session, one: Rival) {
  const { id, name } = session.state(Guild);
  if (isFellow(session, one)) return { unionUuid: `guild-${id}`, unionName: name };
  const { unionUuid, unionName } = roleOf(one);
  return one.guild === id ? {} : { unionUuid, unionName };
}

// The season.

const endOf = ({ began }: Lair) => began + MINING;
/** Seconds until mining ends, and until the reckoning does. */
export const leftOf = (state: Lair) => [0, RECKONING].map(more => Math.max(endOf(state) + more - now(), 0));
/** The next one may begin. */
export const isOver = (state: Lair) => now() >= endOf(state) + RECKONING;
export const isRunning = (state: Lair) => state.season > 0 && now() < endOf(state);

/** With all that has happened since the player looked last. */
export function lairOf(session: Session): Lair {
  const state = session.state(Lair);
  if (state.day !== today()) {
    state.day = today();
    state.points = 0;
    state.taken = [];
  }
  if (!state.isPaid) {
    meetRaiders(session, state);
    if (!isRunning(state)) finish(session, state);
  }
  return state;
}

export function beginSeason(session: Session, state: Lair): void {
  state.season++;
  state.began = now();
  state.isPaid = false;
  state.raidedUntil = now();
  state.others = settle(session);
  state.mined = 0;
}

function finish(session: Session, state: Lair): void {
  leave(session, state, endOf(state));
  state.isPaid = true;
  const { rank } = ownPlace(session, state);
  const prize = tiers.find(([last]) => rank > 0 && rank <= last)?.[1];
  if (prize && state.mined > 0)
    send(session, '龙脉之争奖励', ['龙脉之争已经结束，您的联盟位列第{1}名，奖励请查收。', rank].join(SEPARATOR), prize);
}

function meetRaiders(session: Session, state: Lair): void {
  const raids = raidsSince(session, state, {
    every: RAIDS,
    comes: foe => !isFellow(session, foe),
    prey: time => (state.seat && time < endOf(state) ? { id: state.place, guards: sidesOf(session, DEFENCE)[0] } : null),
    lose({ uuid, time }) {
      const { district, place, seat } = state;
      leave(session, state, time);
      seatOther(state, rivalOf(uuid)!, key(district, place, seat));
    },
  });
  for (const { uuid, time, isLost, prey } of raids) note(state, isLost ? News.LOST : News.HELD, prey, uuid, time);
}

function seatOther({ others }: Lair, { number }: Rival, seat: string): void {
  for (const [known, holder] of others) if (holder === number) others.delete(known);
  others.set(seat, number);
}

export function note({ news }: Lair, type: number, mine: number, uuid = '', time = now()): void {
  news.unshift({ type, mine, uuid, time });
  if (news.length > REMEMBERED) news.pop();
}

/** Until another's seat is full; his output follows from the clock. */
export const leftFor = (state: Lair, { number }: Rival): number =>
  isRunning(state) ? Math.max(FULL - ((now() + number * 37) % (FULL + LATE)), 0) : 0;

// The player's seat.

export const gatheredBy = (state: Lair, time = now()) =>
  state.seat ? Math.min(Math.max(Math.min(time, endOf(state)) - state.since, 0), FULL) : 0;

export const rateOf = (session: Session, state: Lair, district: number, place: number): number => {
  const mates = occupants(state, district, place).filter(({ number }) => isFellow(session, rival(number))).length;
  const isThere = state.seat > 0 && state.district === district && state.place === place;
  return Math.max(mates + Number(isThere) - 1, 0) * FELLOWSHIP;
};

/** What has been gathered until then; it is counted for him and for his guild. */
export function harvest(session: Session, state: Lair, time = now()): Pieces {
  const site = siteOf(state.place)!;
  const gathered = gatheredBy(state, time);
  const times = Math.floor(gathered / YIELD);
  if (times === 0) return [];
  const share = 1 + rateOf(session, state, state.district, state.place) / 10_000;
  // Keeps the time towards the next load, unless the seat was full.
  state.since = gathered === FULL ? time : state.since + times * YIELD;
  state.mined += times * site.tier;
  state.points += times * site.tier;
  did(session, 'lairYield');
  return yieldOf(state, site).map(([id, count]) => [id, Math.floor(count * times * share)]);
}

/** What he has not fetched comes by mail. */
function leave(session: Session, state: Lair, time = now()): void {
  if (!state.seat) return;
  const mine = siteOf(state.place)!;
  const left = harvest(session, state, time);
  if (left.length > 0) send(session, '矿脉收益', ['您已离开{1}，未领取的收益请查收。', mine.name].join(SEPARATOR), left);
  state.seat = 0;
  state.place = townNear(mine).id;
}

export function sit(session: Session, state: Lair, [district, place, seat]: Seat): void {
  leave(session, state);
  state.others.delete(key(district, place, seat));
  state.district = district;
  state.place = place;
  state.seat = seat;
  state.since = now();
  did(session, 'lairSeat');
}

// Stamina.

export function staminaOf(session: Session): Lair {
  const state = session.state(Lair);
  [state.stamina, state.rested] = regrown(state.stamina, state.rested, GROWTH);
  return state;
}

export const untilPoint = ({ stamina, rested }: Lair): number => untilNext(stamina, rested, GROWTH);

purses.set(STAMINA, {
  count: session => staminaOf(session).stamina,
  set: (session, count) => void (staminaOf(session).stamina = count),
});

/** The last place of each range, and what it brings. */
export const tiers: readonly (readonly [last: number, prize: Pieces])[] = [
  [
    1,
    [
      [COIN, 200],
      [ITEM_ZUANSHI, 50],
    ],
  ],
  [
    2,
    [
      [COIN, 160],
      [ITEM_ZUANSHI, 30],
    ],
  ],
  [
    3,
    [
      [COIN, 130],
      [ITEM_ZUANSHI, 20],
    ],
  ],
  [5, [[COIN, 100]]],
  [10, [[COIN, 60]]],
  [16, [[COIN, 30]]],
];

/** What the others mine follows from their numbers and the season. */
export function standing(session: Session, state: Lair) {
  const share = (LEAD + Math.min(now() - state.began, MINING)) / (LEAD + MINING);
  const own = session.state(Guild).id;
  return allGuilds(session)
    .map(({ id, name, banner, members }) => {
      const others = members.reduce(
        (sum, { number }) => sum + Math.round((10 + ((number * 13 + state.season * 29) % 30)) * share),
        0,
      );
      return { id, name, bannerID: banner, svrName: LOCAL, jifen: others + (id === own ? state.mined : 0) };
    })
    .sort((a, b) => b.jifen - a.jifen)
    .map((guild, i) => ({ rank: guild.jifen > 0 ? i + 1 : 0, ...guild }));
}

const ownPlace = (session: Session, state: Lair) =>
  standing(session, state).find(({ id }) => id === session.state(Guild).id) ?? { rank: 0 };

export const holderOf = ({ others }: Lair, seat: Seat): Rival | null => {
  const number = others.get(key(...seat));
  return number === undefined ? null : rival(number);
};

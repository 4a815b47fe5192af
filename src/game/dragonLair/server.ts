import type { Answers, Feature, Pieces, Session } from '../../../server';
import { now, today } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { avenge, foeOf, Raided, raidsSince } from '../../../server/raids';
import { near } from '../../../server/ranking';
import { rivalSide } from '../../../server/sides';
import { type Rival, rival, rivalOf, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { charge, give, pay, purses, records } from '../bag/server';
import { announce } from '../chat/server';
import { allGuilds, fellows, Guild } from '../guild/members/server';
import { sidesOf } from '../lineup/server';
import { ownRole } from '../login/server';
import { send } from '../mail/server';
import { cardOf } from '../role/others/server';
import { type Site, sites, Tier } from './plan';

const {
  ITEM_LONGMAI: COIN,
  ITEM_LONGMAITILIICON: STAMINA,
  ITEM_GOLD,
  ITEM_ZUANSHI,
  ITEM_UNION_COIN,
  ITEM_JINJIEGUO,
} = ItemDefine;
const { COMBAT_TYPE61: SEIZE, COMBAT_TYPE62: DEFENCE, COMBAT_TYPE63: REVENGE } = CombatDefine;
const PANEL = 5010;
const DISTRICTS = 2;
const SEATS = 9;
/** So many others sit in a mine, by its tier: the good ones have no room. */
const crowds: Record<number, number> = { [Tier.PRIMARY]: 1, [Tier.MIDDLE]: 5, [Tier.HIGH]: 9, [Tier.SUPREME]: 9 };
const OTHERS = 110;

/** A season begins when the player comes: so many seconds of mining, then the reckoning. */
const MINING = 780;
const RECKONING = 60;
/** A seat yields every so many seconds, and gathers no more after this time. */
const YIELD = 30;
const FULL = 300;
/** Others collect a little late, so that some seats are full. */
const LATE = 60;
const RAIDS = 400;
/** The others have been mining for so long when the season begins for the player. */
const LEAD = 180;

/** A point of stamina grows in 5 minutes; more of it costs ingots. */
const EACH = 300;
const MOST = 10;
const PRICE = 20;
const PURCHASES = 10;

const LOCAL = '本地';
/** For each fellow in the same mine, in hundredths of a percent. */
const FELLOWSHIP = 200;

// Kinds of news.
const [LOST, HELD, WON, BEATEN, FOUND, AVENGED, NOT_AVENGED] = [1, 2, 3, 4, 5, 6, 7];
const REMEMBERED = 20;

interface News {
  type: number;
  time: number;
  /** The other player, if there was one. */
  uuid: string;
  mine: number;
}

class Lair extends Raided {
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
  /** What he wants of the mines that leave him a choice: two numbers of outputs for each. */
  chosen = new Map<number, number[]>();
  /** In this season, for the guild, and today, for himself. */
  mined = 0;
  day = today();
  points = 0;
  taken: number[] = [];
  stamina = MOST;
  /** Since when the next point has been growing. */
  rested = now();
  news: News[] = [];
  read = now();

  begin({ isNew }: Session): void {
    this.isGuarded = !isNew;
    if (!isNew) this.points = goals[0][0];
  }
}

/** While he looks at the map he is told what changes there. */
class Visit {
  isHere = false;
  cities = new Map<string, string>();
  standing = '';
  leaders = '';
  dots = 0;
}

// What the mines yield.

const choices: Pieces = [
  [ITEM_GOLD, 1000],
  [105, 10],
  [ITEM_UNION_COIN, 10],
  [ITEM_JINJIEGUO, 10],
  [110, 10],
  [ITEM_ZUANSHI, 1],
];

const fixed: Record<number, Pieces> = {
  [Tier.PRIMARY]: [
    [COIN, 6],
    [ITEM_GOLD, 300],
  ],
  [Tier.MIDDLE]: [
    [COIN, 8],
    [ITEM_GOLD, 600],
  ],
  [Tier.HIGH]: [[COIN, 10]],
  [Tier.SUPREME]: [[COIN, 15]],
};

/** The best mine has twice as much, and ingots. */
function choicesIn({ tier }: Site): Pieces {
  if (tier < Tier.HIGH) return [];
  if (tier === Tier.SUPREME) return choices.map(([id, count]) => [id, 2 * count]);
  return choices.map(([id, count]) => [id, id === ITEM_ZUANSHI ? 0 : count]);
}

const chosenIn = ({ chosen }: Lair, { id }: Site): number[] => chosen.get(id) ?? [1, 2];
const yieldOf = (state: Lair, site: Site): Pieces => {
  const offered = choicesIn(site);
  return [...(fixed[site.tier] ?? []), ...(offered.length > 0 ? chosenIn(state, site).map(number => offered[number - 1]) : [])];
};

// Where everybody is.

const districts = Array.from({ length: DISTRICTS }, (_, i) => i + 1);
const siteOf = (id: number): Site | undefined => sites.find(site => site.id === id);
const sitesIn = (district: number) => sites.filter(({ tier }) => tier !== Tier.SUPREME || district === 1);
const key = (...seat: [district: number, place: number, seat: number]) => seat.join('|');

/** The town beside a mine, where those go who have no seat in it. */
const townNear = ({ x, y }: Site): Site => {
  const far = (town: Site) => Math.hypot(town.x - x, town.y - y);
  return sites.filter(({ tier }) => tier === Tier.TOWN).sort((a, b) => far(a) - far(b))[0];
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

const occupants = ({ others }: Lair, district: number, place: number) =>
  Array.from({ length: SEATS }, (_, i) => ({ seat: i + 1, number: others.get(key(district, place, i + 1)) })).filter(
    (one): one is { seat: number; number: number } => one.number !== undefined,
  );

const isFellow = (session: Session, { number }: Rival) => session.state(Guild).posts.has(number);

/** As his guild is now: the player's may have taken him in, or sent him away. */
function unionOf(session: Session, one: Rival) {
  const { id, name } = session.state(Guild);
  if (isFellow(session, one)) return { unionUuid: `guild-${id}`, unionName: name };
  const { unionUuid, unionName } = roleOf(one);
  return one.guild === id ? {} : { unionUuid, unionName };
}

// The season.

const endOf = ({ began }: Lair) => began + MINING;
const isRunning = (state: Lair) => state.season > 0 && now() < endOf(state);

/** With all that has happened since the player looked last. */
function lairOf(session: Session): Lair {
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

function beginSeason(session: Session, state: Lair): void {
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
  if (session.state(Visit).isHere) session.push('GC_LONGXUE_CLOSE_DETAIL', {});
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
  for (const { uuid, time, isLost, prey } of raids) note(state, isLost ? LOST : HELD, prey, uuid, time);
}

function seatOther({ others }: Lair, { number }: Rival, seat: string): void {
  for (const [known, holder] of others) if (holder === number) others.delete(known);
  others.set(seat, number);
}

function note({ news }: Lair, type: number, mine: number, uuid = '', time = now()): void {
  news.unshift({ type, mine, uuid, time });
  if (news.length > REMEMBERED) news.pop();
}

// The player's seat.

const gatheredBy = (state: Lair, time = now()) =>
  state.seat ? Math.min(Math.max(Math.min(time, endOf(state)) - state.since, 0), FULL) : 0;

const rateOf = (session: Session, state: Lair, district: number, place: number): number => {
  const mates = occupants(state, district, place).filter(({ number }) => isFellow(session, rival(number))).length;
  const isThere = state.seat > 0 && state.district === district && state.place === place;
  return Math.max(mates + Number(isThere) - 1, 0) * FELLOWSHIP;
};

/** What has been gathered until then; it is counted for him and for his guild. */
function harvest(session: Session, state: Lair, time = now()): Pieces {
  const site = siteOf(state.place)!;
  const gathered = gatheredBy(state, time);
  const times = Math.floor(gathered / YIELD);
  if (times === 0) return [];
  const share = 1 + rateOf(session, state, state.district, state.place) / 10_000;
  // What has begun to grow goes on, unless nothing did any more.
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

function sit(session: Session, state: Lair, [district, place, seat]: readonly number[]): void {
  leave(session, state);
  state.others.delete(key(district, place, seat));
  state.district = district;
  state.place = place;
  state.seat = seat;
  state.since = now();
  did(session, 'lairSeat');
}

// Stamina.

function staminaOf(session: Session): Lair {
  const state = session.state(Lair);
  const grown = Math.floor((now() - state.rested) / EACH);
  // Bought points may be more than grow by themselves.
  state.stamina = Math.max(state.stamina, Math.min(state.stamina + grown, MOST));
  state.rested = state.stamina < MOST ? state.rested + grown * EACH : now();
  return state;
}

purses.set(STAMINA, {
  count: session => staminaOf(session).stamina,
  set: (session, count) => void (staminaOf(session).stamina = count),
});

// What the client is told.

function cityNet(session: Session, state: Lair, district: number, { id }: Site) {
  const { uuid, unionUuid } = ownRole(session);
  const others = occupants(state, district, id).map(({ number }) => {
    const one = rival(number);
    return { uuid: one.uuid, unionUuid: unionOf(session, one).unionUuid };
  });
  const isHere = state.district === district && state.place === id;
  return { id, uuidList: isHere ? [{ uuid, unionUuid }, ...others] : others };
}

/** The towns and mines where somebody has come or gone. */
function tellCities(session: Session, state: Lair): void {
  const { cities } = session.state(Visit);
  for (const index of districts)
    for (const site of sitesIn(index)) {
      const city = cityNet(session, state, index, site);
      const text = JSON.stringify(city.uuidList);
      if (cities.get(`${index}|${site.id}`) === text) continue;
      cities.set(`${index}|${site.id}`, text);
      session.push('GC_LONGXUE_CITY_CHANGE', { maxIndex: DISTRICTS, index, city });
    }
}

const standingOf = (session: Session, state: Lair) =>
  [state.season, state.isPaid, state.district, state.place, state.seat, staminaOf(session).stamina].join();

function tellInfo(session: Session, state: Lair): void {
  const { stamina, rested } = staminaOf(session);
  session.state(Visit).standing = standingOf(session, state);
  session.push('GC_LONGXUE_INFO', {
    index: state.district,
    id: state.place,
    tiliCnt: stamina,
    tiliCntMax: MOST,
    tiliCost: 1,
    tiliCD: stamina < MOST ? rested + EACH - now() : 0,
    leftTime: Math.max(endOf(state) - now(), 0),
    rewardTime: gatheredBy(state),
    actLeftTime: Math.max(endOf(state) + RECKONING - now(), 0),
    canBuy: Number(done(session, 'lairStamina', 'today') < PURCHASES),
  });
}

const hasGoal = (session: Session) => {
  const { day, points, taken } = session.state(Lair);
  return day === today() && goals.some(([need], i) => points >= need && !taken.includes(i + 1));
};
const hasNews = ({ news, read }: Lair) => news.some(({ type, time }) => type === LOST && time > read);
const dotsOf = (session: Session, state: Lair) => (hasGoal(session) ? 2 : 0) + (hasNews(state) ? 4 : 0);

function tellDots(session: Session, state: Lair): void {
  const visit = session.state(Visit);
  const flag = dotsOf(session, state);
  if (flag === visit.dots) return;
  visit.dots = flag;
  session.push('GC_LONGXUE_DOT', { flag });
}

/** The guilds that have mined most. */
function tellLeaders(session: Session, state: Lair): void {
  const visit = session.state(Visit);
  const list = standing(session, state).slice(0, 3);
  const leaders = list.map(({ name }) => name).join();
  if (leaders === visit.leaders) return;
  visit.leaders = leaders;
  session.push('GC_LONGXUE_SIMPLE_BOARD', { list });
}

function tell(session: Session): void {
  const state = lairOf(session);
  // Whoever asks is there, also after he has lost the connection.
  session.state(Visit).isHere = true;
  tellCities(session, state);
  tellInfo(session, state);
  tellDots(session, state);
}

function enter(session: Session): void {
  const state = lairOf(session);
  const visit = session.state(Visit);
  if (now() >= endOf(state) + RECKONING) beginSeason(session, state);
  const { uuid, unionUuid, unionName } = ownRole(session);
  visit.isHere = true;
  for (const index of districts) {
    const list = sitesIn(index).map(site => cityNet(session, state, index, site));
    for (const { id, uuidList } of list) visit.cities.set(`${index}|${id}`, JSON.stringify(uuidList));
    session.push('GC_LONGXUE_CITY_LIST', { index, list });
  }
  tellInfo(session, state);
  visit.dots = dotsOf(session, state);
  session.push('GC_LONGXUE_DOT', { flag: visit.dots });
  tellLeaders(session, state);
  session.push('GC_LONGXUE_ONCE', {
    index: state.district,
    list: sites.map(({ id, tier, x, y, name }) => ({ id, type: tier, maxCnt: tier === Tier.TOWN ? 99 : SEATS, x, y, name })),
    uuid,
    unionUuid,
    unionName,
    bannerID: session.state(Guild).banner,
    rewardMaxTime: FULL,
  });
}

/** Whoever stays is there when the next season begins, and hears who has come for his seat. */
function goOn(session: Session): void {
  const state = lairOf(session);
  const visit = session.state(Visit);
  if (!visit.isHere) return;
  if (now() >= endOf(state) + RECKONING) beginSeason(session, state);
  if (visit.standing !== standingOf(session, state)) tell(session);
  tellLeaders(session, state);
}

function tellMine(session: Session, district: number, site: Site): void {
  const state = lairOf(session);
  const offered = choicesIn(site);
  const net = ([id, count]: Pieces[number], i: number) => ({ item: itemRecord(id, count), sec: YIELD, index: i + 1 });
  const [selectIndex, selectIndex1] = offered.length > 0 ? chosenIn(state, site) : [0, 0];
  const list = occupants(state, district, site.id).map(({ seat, number }) => {
    const one = rival(number);
    const rewardTime = isRunning(state) ? Math.max(FULL - ((now() + number * 37) % (FULL + LATE)), 0) : 0;
    return {
      subID: seat,
      uuid: one.uuid,
      name: one.name,
      zhandouli: one.power,
      svrName: LOCAL,
      body: one.body,
      rewardTime,
      ...unionOf(session, one),
    };
  });
  const { uuid, name, body, zhandouli, unionUuid, unionName } = ownRole(session);
  const own = { subID: state.seat, uuid, name, body, zhandouli, unionUuid, unionName, svrName: LOCAL };
  const isThere = state.seat > 0 && state.district === district && state.place === site.id;
  session.push('GC_LONGXUE_DETAIL', {
    index: district,
    id: site.id,
    rewardList: (fixed[site.tier] ?? []).map(net),
    selectList: offered.map(net),
    selectIndex,
    selectIndex1,
    list: isThere ? [...list, { ...own, rewardTime: FULL - gatheredBy(state) }] : list,
    unionRate: rateOf(session, state, district, site.id),
  });
}

// Fights for a seat.

/** A seat as the client names it: "district|mine|seat"; none where there is no such seat. */
function parse(text: string): readonly [district: number, place: number, seat: number] | null {
  const [district, place, seat] = text.split('|').map(Number);
  const isThere = districts.includes(district) && sitesIn(district).some(({ id, tier }) => id === place && tier > Tier.TOWN);
  return isThere && Number.isInteger(seat) && seat >= 1 && seat <= SEATS ? [district, place, seat] : null;
}

const holderOf = ({ others }: Lair, seat: readonly [number, number, number]): Rival | null => {
  const number = others.get(key(...seat));
  return number === undefined ? null : rival(number);
};

/** Why the player may not take it; empty when he may. */
function refusal(session: Session, state: Lair, holder: Rival | null): string {
  if (!isRunning(state)) return '活动已结束';
  const isGathering = holder !== null && (now() + holder.number * 37) % (FULL + LATE) < FULL;
  return holder && isFellow(session, holder) && isGathering ? '同联盟无法进行抢夺矿脉' : '';
}

export const fights: Feature['fights'] = {
  [SEIZE]: {
    refuses(session, param) {
      const state = lairOf(session);
      const seat = parse(param);
      const holder = seat && holderOf(state, seat);
      const why =
        refusal(session, state, holder) || (holder ? '' : '此处已无人驻守') || (staminaOf(session).stamina > 0 ? '' : '体力不足');
      if (why) announce(session, why);
      return why !== '';
    },
    foes(session, param) {
      const seat = parse(param);
      const holder = seat && holderOf(session.state(Lair), seat);
      return holder ? [rivalSide(holder)] : [];
    },
    ended(session, [{ won }], param) {
      const state = session.state(Lair);
      const seat = parse(param)!;
      const { uuid } = holderOf(state, seat)!;
      pay(session, [[STAMINA, 1]]);
      if (won) sit(session, state, seat);
      note(state, won ? WON : BEATEN, seat[1], uuid);
      return { panelIDs: [PANEL] };
    },
  },

  [DEFENCE]: {
    foes: () => [],
    ended: () => null,
    saved(session) {
      const state = session.state(Lair);
      if (state.isGuarded) return;
      state.isGuarded = true;
      enter(session);
    },
  },

  [REVENGE]: {
    foes: (session, uuid) => foeOf(session.state(Lair), uuid),
    ended(session, [{ won }], uuid) {
      const state = session.state(Lair);
      const items: Pieces = won ? [[COIN, 30]] : [];
      if (won) avenge(state, uuid);
      give(session, items);
      note(state, won ? AVENGED : NOT_AVENGED, 0, uuid);
      return { items: records(items), panelIDs: [PANEL] };
    },
  },
};

// The guilds, and the player's own part.

/** The last place of each range, and what it brings. */
const tiers: readonly (readonly [last: number, prize: Pieces])[] = [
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

/** Each day: the points, and what they bring. */
const goals: readonly (readonly [points: number, prize: Pieces])[] = [
  [
    10,
    [
      [COIN, 20],
      [ITEM_GOLD, 5000],
    ],
  ],
  [
    40,
    [
      [COIN, 40],
      [ITEM_GOLD, 10_000],
    ],
  ],
  [
    80,
    [
      [COIN, 60],
      [ITEM_ZUANSHI, 20],
    ],
  ],
  [
    150,
    [
      [COIN, 80],
      [ITEM_ZUANSHI, 30],
    ],
  ],
  [
    250,
    [
      [COIN, 120],
      [ITEM_JINJIEGUO, 100],
    ],
  ],
  [
    400,
    [
      [COIN, 200],
      [ITEM_ZUANSHI, 80],
    ],
  ],
];

/** By how many kinds there are of it. */
const harvests = ['产出尚未成形，请稍候', '收取{1}×{2}', '收取{1}×{2}，{3}×{4}', '收取{1}×{2}，{3}×{4}，{5}×{6}'];

const respect: Pieces = [[ITEM_GOLD, 5000]];

/** What the others mine follows from their numbers and the season. */
function standing(session: Session, state: Lair) {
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

function tellGoals(session: Session): void {
  const { points, taken } = lairOf(session);
  const list = goals.map(([need, prize], i) => ({
    id: i + 1,
    items: records(prize),
    jifen: need,
    status: taken.includes(i + 1) ? 2 : Number(points >= need),
  }));
  const next = list.find(({ status }) => status !== 2) ?? list.at(-1)!;
  session.push('GC_LONGXUE_DABIAO', { list, jifen: points, id: next.id });
}

function choose(session: Session, which: 0 | 1, number: number, place: number, district: number): void {
  const state = lairOf(session);
  const site = siteOf(place);
  if (!site || !sitesIn(district).includes(site)) return;
  const chosen = [...chosenIn(state, site)];
  const [, count] = choicesIn(site)[number - 1] ?? [0, 0];
  if (count > 0 && chosen[1 - which] !== number) {
    chosen[which] = number;
    state.chosen.set(place, chosen);
  }
  tellMine(session, district, site);
}

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10020](session) {
    const state = session.state(Lair);
    return hasGoal(session) || hasNews(state) || gatheredBy(state) === FULL;
  },
};
export const deeds: Feature['deeds'] = {
  lairSeat: ['在龙脉占据矿位{1}次', PANEL],
  lairYield: ['在龙脉收取产出{1}次', PANEL, 2],
};
export const path: Feature['path'] = [[37, 'lairSeat', 1, '前往龙脉，占据一席矿位']];

export const helps: Feature['helps'] = {
  197: () => [
    '进入龙脉，采矿便开始，持续十三分钟，随后结算。',
    '每座矿脉有九个矿位。空位可直接占据；有人驻守的，消耗一点体力将其击败即可取而代之。',
    '矿位每三十秒产出一次，积满五分钟后不再增加，请及时收取。离开矿位时，未收取的收益以邮件发放。',
    '高级矿脉与至尊矿脉可自选两种产出。至尊矿脉只在一区。',
    '同联盟的主公在同一矿脉开采，产出提升。同盟的矿位积满之前不可抢夺。',
    '他人也会来抢你的矿位，请布好守矿阵容。被抢之后，可在战报中复仇。',
    '开采可得积分，每日达标即可领奖。结算时按联盟开采量排名发放奖励。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN: session => session.every(1000, () => goOn(session)),

  CG_JUMP_ICON(session, { panelID }) {
    if (panelID !== PANEL) return;
    // Whoever is here for the first time says who is to guard his seat, and then comes in.
    if (session.state(Lair).isGuarded) enter(session);
    else session.push('GC_LONGXUE_FIRST', {});
  },

  CG_LONGXUE_LEAVE: session => void (session.state(Visit).isHere = false),

  /** Whoever has a seat keeps it, wherever he looks. */
  CG_LONGXUE_MOVE(session, { index, id }) {
    const state = lairOf(session);
    const site = siteOf(id);
    if (site && sitesIn(index).includes(site) && !state.seat) {
      state.district = index;
      state.place = site.tier === Tier.TOWN ? id : townNear(site).id;
    }
    tell(session);
  },

  CG_LONGXUE_DETAIL(session, { index, id }) {
    const site = siteOf(id);
    if (site && districts.includes(index) && sitesIn(index).includes(site)) tellMine(session, index, site);
  },

  CG_LONGXUE_TARGET(session, { args }) {
    const state = lairOf(session);
    const seat = parse(args);
    if (!seat) return;
    const holder = holderOf(state, seat);
    const why = refusal(session, state, holder);
    if (why) return announce(session, why);
    if (holder) return session.push('GC_LONGXUE_TARGET', { roleBase: roleOf(holder), data: cardOf(holder) });
    sit(session, state, seat);
    note(state, FOUND, seat[1]);
    tell(session);
  },

  CG_LONGXUE_GET_REWARD(session) {
    const state = lairOf(session);
    const yields = state.seat ? harvest(session, state) : [];
    give(session, yields);
    const gains = yields.flatMap(([id, count]) => [itemRecord(id).name, count]);
    announce(session, [harvests[yields.length], ...gains].join(SEPARATOR));
    tell(session);
    if (state.seat) tellMine(session, state.district, siteOf(state.place)!);
  },

  CG_LONGXUE_SELECT_REWARD: (session, { selectIndex, id, index }) => choose(session, 0, selectIndex, id, index),
  CG_LONGXUE_SELECT_REWARD_TWO: (session, { selectIndex, id, index }) => choose(session, 1, selectIndex, id, index),

  CG_LONGXUE_BUYCNT_QUERY: session =>
    session.push('GC_LONGXUE_BUYCNT_QUERY', {
      itemData: itemRecord(STAMINA, 1),
      price: PRICE,
      curCnt: done(session, 'lairStamina', 'today'),
      maxCnt: PURCHASES,
      tiliMax: MOST,
    }),

  CG_LONGXUE_BUYCNT(session, { cnt }) {
    if (cnt < 1 || cnt > PURCHASES - done(session, 'lairStamina', 'today')) return announce(session, '今日购买次数已用完');
    if (!charge(session, [[ITEM_ZUANSHI, PRICE * cnt]])) return;
    give(session, [[STAMINA, cnt]]);
    did(session, 'lairStamina', cnt);
    session.push('GC_LONGXUE_BUYCNT', {});
    tell(session);
  },

  CG_LONGXUE_LOG(session) {
    const state = lairOf(session);
    const isOpen = (uuid: string, time: number) =>
      state.raids.some(raid => raid.uuid === uuid && raid.time === time && !raid.isAvenged);
    session.push('GC_LONGXUE_LOG', {
      list: state.news.map(({ type, time, uuid, mine }) => ({
        logTime: time,
        logType: type,
        svrName: LOCAL,
        name: rivalOf(uuid)?.name,
        uuid: type !== LOST || isOpen(uuid, time) ? uuid : '',
        id: mine,
        newId: type === LOST ? townNear(siteOf(mine)!).id : 0,
      })),
    });
    state.read = now();
    tellDots(session, state);
  },

  CG_LONGXUE_BOARD(session) {
    const state = lairOf(session);
    const list = standing(session, state);
    session.push('GC_LONGXUE_BOARD', {
      list: list.filter(({ rank }) => rank > 0),
      myRank: list.find(({ id }) => id === session.state(Guild).id) ?? {},
      preview: tiers.map(([last, prize], i) => ({ rank1: (tiers[i - 1]?.[0] ?? 0) + 1, rank2: last, items: records(prize) })),
    });
  },

  CG_LONGXUE_DABIAO: tellGoals,

  CG_LONGXUE_DABIAO_GET(session, { id }) {
    const state = lairOf(session);
    const [need, prize] = goals[id - 1] ?? [Number.POSITIVE_INFINITY, []];
    if (state.points >= need && !state.taken.includes(id)) {
      state.taken.push(id);
      give(session, prize);
    }
    tellGoals(session);
    tellDots(session, state);
  },

  CG_LONGXUE_MOBAI(session) {
    const [first] = standing(session, lairOf(session));
    if (done(session, 'lairWorship', 'today') > 0) return announce(session, '今日已经膜拜过了');
    did(session, 'lairWorship');
    give(session, respect);
    announce(session, ['向{1}致以敬意，获得银两{2}', first.name, respect[0][1]].join(SEPARATOR));
  },
};

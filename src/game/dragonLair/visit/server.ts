/*
 * Tells the client what the map looks like and keeps it up to date while the player is there.
 * enter sends the whole picture once and remembers it in Visit; later calls to tell and goOn
 * compare the present state with that memory and mostly send just the differences. tellMine stands
 * apart: it describes a single site in full whenever it is called and remembers nothing. A change
 * that should reach an idle player must therefore show up in one of the texts that goOn compares.
 */
import type { Pieces, Session } from '../../../../server';
import { done } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { rival } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { Guild } from '../../guild/members/server';
import { Dot } from '../dots';
import { hasGoal } from '../goals/server';
import { choicesIn, DISTRICTS, districts, fixed, SEATS, sitesIn } from '../mines/server';
import { News } from '../News';
import { type Site, sites, Tier } from '../plan';
import {
  beginSeason,
  chosenIn,
  FULL,
  gatheredBy,
  isOver,
  isRunning,
  type Lair,
  LOCAL,
  lairOf,
  leftFor,
  leftOf,
  MOST,
  occupants,
  PURCHASES,
  rateOf,
  staminaOf,
  standing,
  unionOf,
  untilPoint,
  YIELD,
} from '../season/server';

// What the client is told.

/** While he looks at the map he is told what changes there. */
export class Visit {
  isHere = false;
  /**
   * The last list sent for each site, keyed by district and site id, such as "1|5". It is kept as
   * JSON text because freshly built lists are never the same object, even when their content is
   * equal.
   */
  cities = new Map<string, string>();
  standing = '';
  leaders = '';
  dots = 0;
}

function cityNet(session: Session, state: Lair, district: number, { id }: Site) {
  const { uuid, unionUuid } = ownRole(session);
  const others = occupants(state, district, id).map(({ number }) => {
    const one = rival(number);
    return { uuid: one.uuid, unionUuid: unionOf(session, one).unionUuid };
  });
  // The player is put in front of the others wherever his place matches, with or without a seat.
  // tellMine is stricter and lists him only when he has one.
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
      // Remembered before sending, so the next call stays quiet until the list changes again.
      cities.set(`${index}|${site.id}`, text);
      session.push('GC_LONGXUE_CITY_CHANGE', { maxIndex: DISTRICTS, index, city });
    }
}

/**
 * The values whose change makes goOn send the map again. Countdown times are left out on purpose
 * of quiet: with them in the text, the tick would find a difference nearly each time.
 */
const standingOf = (session: Session, state: Lair) =>
  [state.season, state.isPaid, state.district, state.place, state.seat, staminaOf(session).stamina].join();

function tellInfo(session: Session, state: Lair): void {
  const { stamina } = staminaOf(session);
  const [leftTime, actLeftTime] = leftOf(state);
  // Storing the text here means that a tell caused by a request also satisfies the next tick,
  // which then has nothing to repeat.
  session.state(Visit).standing = standingOf(session, state);
  session.push('GC_LONGXUE_INFO', {
    index: state.district,
    id: state.place,
    tiliCnt: stamina,
    tiliCntMax: MOST,
    tiliCost: 1,
    tiliCD: untilPoint(state),
    leftTime,
    rewardTime: gatheredBy(state),
    actLeftTime,
    canBuy: Number(done(session, 'lairStamina', 'today') < PURCHASES),
  });
}

/**
 * Only a lost seat counts as news, and only when it is later than the last reading; a free seat
 * that was found lights nothing.
 */
export const hasNews = ({ news, read }: Lair) => news.some(({ type, time }) => type === News.LOST && time > read);
const dotsOf = (session: Session, state: Lair) => (hasGoal(session) ? Dot.REWARD : 0) + (hasNews(state) ? Dot.NEWS : 0);

export function tellDots(session: Session, state: Lair): void {
  const visit = session.state(Visit);
  const flag = dotsOf(session, state);
  // A fresh Visit holds 0, so nothing is sent until a dot first lights up. enter sends its flag
  // without this comparison.
  if (flag === visit.dots) return;
  visit.dots = flag;
  session.push('GC_LONGXUE_DOT', { flag });
}

/** The guilds that have mined most. */
function tellLeaders(session: Session, state: Lair): void {
  const visit = session.state(Visit);
  const list = standing(session, state).slice(0, 3);
  // Only names and their order are compared: a guild that gains points without changing place
  // causes no message.
  const leaders = list.map(({ name }) => name).join();
  if (leaders === visit.leaders) return;
  visit.leaders = leaders;
  session.push('GC_LONGXUE_SIMPLE_BOARD', { list });
}

export function tell(session: Session): void {
  const state = lairOf(session);
  // Whoever asks is there, also after he has lost the connection.
  session.state(Visit).isHere = true;
  tellCities(session, state);
  tellInfo(session, state);
  tellDots(session, state);
}

export function enter(session: Session): void {
  const state = lairOf(session);
  const visit = session.state(Visit);
  // The new season has to begin before the lists are built, or they would show the seats of the
  // old one.
  if (isOver(state)) beginSeason(session, state);
  const { uuid, unionUuid, unionName } = ownRole(session);
  visit.isHere = true;
  for (const index of districts) {
    const list = sitesIn(index).map(site => cityNet(session, state, index, site));
    // Fills the memory that tellCities compares with, so that the first tell after entering does
    // not send these same sites again.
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
export function goOn(session: Session): void {
  const state = lairOf(session);
  const visit = session.state(Visit);
  if (!visit.isHere) return;
  if (isOver(state)) beginSeason(session, state);
  // Compared after a possible new season, so that its changes go out in the same tick. When mining
  // is not running, the open detail is closed before the map is refreshed.
  if (visit.standing !== standingOf(session, state)) {
    if (!isRunning(state)) session.push('GC_LONGXUE_CLOSE_DETAIL', {});
    tell(session);
  }
  tellLeaders(session, state);
}

export function tellMine(session: Session, district: number, site: Site): void {
  const state = lairOf(session);
  const offered = choicesIn(site);
  // The index counts from 1 because the client sends it back as the number that the choice of
  // yields expects.
  const net = ([id, count]: Pieces[number], i: number) => ({ item: itemRecord(id, count), sec: YIELD, index: i + 1 });
  // A site without a choice reports 0 for both places, which matches no offered index.
  const [selectIndex, selectIndex1] = offered.length > 0 ? chosenIn(state, site) : [0, 0];
  const list = occupants(state, district, site.id).map(({ seat, number }) => {
    const one = rival(number);
    const rewardTime = leftFor(state, one);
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

import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give, pay, records } from '../../../server/bag';
import { now, today } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { ownRole } from '../../../server/player';
import { avenge, foeOf } from '../../../server/raids';
import { firstPlace } from '../../../server/ranking';
import { rivalSide } from '../../../server/sides';
import { type Rival, rival, rivalOf, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { Guild } from '../guild/members/server';
import { cardOf } from '../role/others/server';
import { Dot } from './dots';
import { choicesIn, DISTRICTS, districts, fixed, parse, SEATS, siteOf, sitesIn, townNear } from './mines/server';
import { type Site, sites, Tier } from './plan';
import {
  beginSeason,
  chosenIn,
  FIRST_GOAL,
  FULL,
  gatheredBy,
  harvest,
  holderOf,
  isFellow,
  isOver,
  isRunning,
  Kind,
  Lair,
  LOCAL,
  lairOf,
  leftFor,
  leftOf,
  MOST,
  note,
  occupants,
  rateOf,
  sit,
  staminaOf,
  standing,
  tiers,
  unionOf,
  untilPoint,
  YIELD,
} from './season/server';

const { ITEM_LONGMAI: COIN, ITEM_LONGMAITILIICON: STAMINA, ITEM_GOLD, ITEM_ZUANSHI, ITEM_JINJIEGUO } = ItemDefine;
const { COMBAT_TYPE61: SEIZE, COMBAT_TYPE62: DEFENCE, COMBAT_TYPE63: REVENGE } = CombatDefine;
const PANEL = 5010;
/** What stamina costs, and how much of it there is each day. */
const PRICE = 20;
const PURCHASES = 10;

/** While he looks at the map he is told what changes there. */
class Visit {
  isHere = false;
  cities = new Map<string, string>();
  standing = '';
  leaders = '';
  dots = 0;
}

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
  const { stamina } = staminaOf(session);
  const [leftTime, actLeftTime] = leftOf(state);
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

const hasGoal = (session: Session) => {
  const { day, points, taken } = session.state(Lair);
  return day === today() && goals.some(([need], i) => points >= need && !taken.includes(i + 1));
};
const hasNews = ({ news, read }: Lair) => news.some(({ type, time }) => type === Kind.LOST && time > read);
const dotsOf = (session: Session, state: Lair) => (hasGoal(session) ? Dot.REWARD : 0) + (hasNews(state) ? Dot.NEWS : 0);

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
  if (isOver(state)) beginSeason(session, state);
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
  if (isOver(state)) beginSeason(session, state);
  if (visit.standing !== standingOf(session, state)) {
    if (!isRunning(state)) session.push('GC_LONGXUE_CLOSE_DETAIL', {});
    tell(session);
  }
  tellLeaders(session, state);
}

function tellMine(session: Session, district: number, site: Site): void {
  const state = lairOf(session);
  const offered = choicesIn(site);
  const net = ([id, count]: Pieces[number], i: number) => ({ item: itemRecord(id, count), sec: YIELD, index: i + 1 });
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

// Fights for a seat.

/** Why the player may not take it; empty when he may. */
function refusal(session: Session, state: Lair, holder: Rival | null): string {
  if (!isRunning(state)) return '活动已结束';
  return holder && isFellow(session, holder) && leftFor(state, holder) > 0 ? '同联盟无法进行抢夺矿脉' : '';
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
      note(state, won ? Kind.WON : Kind.BEATEN, seat[1], uuid);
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
      note(state, won ? Kind.AVENGED : Kind.NOT_AVENGED, 0, uuid);
      return { items: records(items), panelIDs: [PANEL] };
    },
  },
};

// The guilds, and the player's own part.

/** Each day: the points, and what they bring. */
const goals: readonly (readonly [points: number, prize: Pieces])[] = [
  [
    FIRST_GOAL,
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

/** By the number of different items that were collected. */
const harvests = ['产出尚未成形，请稍候', '收取{1}×{2}', '收取{1}×{2}，{3}×{4}', '收取{1}×{2}，{3}×{4}，{5}×{6}'];

const respect: Pieces = [[ITEM_GOLD, 5000]];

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
    if (site && sitesIn(index).includes(site)) tellMine(session, index, site);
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
    note(state, Kind.FOUND, seat[1]);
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
        uuid: type !== Kind.LOST || isOpen(uuid, time) ? uuid : '',
        id: mine,
        newId: type === Kind.LOST ? townNear(siteOf(mine)!).id : 0,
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
      preview: tiers.map(([last, prize], i) => ({ rank1: firstPlace(tiers, i), rank2: last, items: records(prize) })),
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

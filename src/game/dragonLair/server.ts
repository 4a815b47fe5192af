/*
 * Answers the client's requests about the map, its seats, yields, stamina, news, ranking and
 * goals. A request handler fetches the player's Lair through lairOf, checks the request against
 * it, changes it or hands it to the season module, and then reports the result through tell,
 * tellMine, tellDots or tellGoals. The client's numbers are treated as wishes: where one does not
 * fit, the state stays as it was. Between requests, the tick started at login runs goOn, which
 * passes on changes that happen by themselves.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give, records } from '../../../server/bag';
import { now } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { firstPlace } from '../../../server/ranking';
import { rivalOf, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { Guild } from '../guild/members/server';
import { cardOf } from '../role/others/server';
import { refusal } from './fights/server';
import { goals, hasGoal, tellGoals } from './goals/server';
import { choicesIn, parse, siteOf, sitesIn, townNear } from './mines/server';
import { News } from './News';
import { Tier } from './plan';
import {
  chosenIn,
  FULL,
  gatheredBy,
  harvest,
  holderOf,
  Lair,
  LOCAL,
  lairOf,
  MOST,
  note,
  PURCHASES,
  sit,
  standing,
  tiers,
} from './season/server';
import { enter, goOn, hasNews, tell, tellDots, tellMine, Visit } from './visit/server';

const { ITEM_LONGMAITILIICON: STAMINA, ITEM_GOLD, ITEM_ZUANSHI } = ItemDefine;
const PANEL = 5010;
/** What stamina costs. */
const PRICE = 20;

/** By the number of different items that were collected. */
const harvests = ['产出尚未成形，请稍候', '收取{1}×{2}', '收取{1}×{2}，{3}×{4}', '收取{1}×{2}，{3}×{4}，{5}×{6}'];

/**
 * Both the gift and the text announcing it read this pair, so the amount shown follows the amount
 * given.
 */
const respect: Pieces = [[ITEM_GOLD, 5000]];

/**
 * Sets one of the two chosen yields of a site. The number counts from 1, so 2 reads
 * choicesIn(site)[1]; a number outside the list falls back to a count of 0 and is ignored.
 */
function choose(session: Session, which: 0 | 1, number: number, place: number, district: number): void {
  const state = lairOf(session);
  const site = siteOf(place);
  if (!site || !sitesIn(district).includes(site)) return;
  // The change is made on a copy, which is stored only once the choice is accepted.
  const chosen = [...chosenIn(state, site)];
  const [, count] = choicesIn(site)[number - 1] ?? [0, 0];
  // The same item cannot fill both places: with [1, 2] chosen, asking for 2 in place 0 compares it
  // with chosen[1] and changes nothing.
  if (count > 0 && chosen[1 - which] !== number) {
    chosen[which] = number;
    state.chosen.set(place, chosen);
  }
  // Also sent after a refused choice, so that the client shows what is really stored.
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
  // The tick starts at login, before the map is opened; goOn returns at once while isHere is
  // false.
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
    // Moving only counts without a seat. A town becomes the place itself, while a mine puts him in
    // the town near it. The answer goes out either way, so the client learns where he really
    // stands.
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
    // The refusal is asked before anything changes, for held and free seats alike. A held seat
    // only brings up its holder's role and card; a free one is taken at once and noted as news.
    const holder = holderOf(state, seat);
    const why = refusal(session, state, holder);
    if (why) return announce(session, why);
    if (holder) return session.push('GC_LONGXUE_TARGET', { roleBase: roleOf(holder), data: cardOf(holder) });
    sit(session, state, seat);
    note(state, News.FOUND, seat[1]);
    tell(session);
    // Whoever only changes his seat has neither come nor gone.
    tellMine(session, seat[0], siteOf(seat[1])!);
  },

  CG_LONGXUE_GET_REWARD(session) {
    const state = lairOf(session);
    // Without a seat the yield is an empty list, which gives nothing and picks the text at index
    // 0.
    const yields = state.seat ? harvest(session, state) : [];
    give(session, yields);
    // Names and counts are laid out in pairs to fill the placeholders: two items give four values
    // for {1} to {4}. The texts reach up to three different items, so a fourth would need a text
    // of its own.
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
    // The limit counts units, not purchases: buying 3 costs 60 and adds 3 to today's deeds. The
    // check stands before the charge, so a refused request costs nothing.
    if (cnt < 1 || cnt > PURCHASES - done(session, 'lairStamina', 'today')) return announce(session, '今日购买次数已用完');
    if (!charge(session, [[ITEM_ZUANSHI, PRICE * cnt]])) return;
    give(session, [[STAMINA, cnt]]);
    did(session, 'lairStamina', cnt);
    session.push('GC_LONGXUE_BUYCNT', {});
    tell(session);
  },

  CG_LONGXUE_LOG(session) {
    const state = lairOf(session);
    // A raid is matched by rival and time together, since the same rival may have raided more than
    // once.
    const isOpen = (uuid: string, time: number) =>
      state.raids.some(raid => raid.uuid === uuid && raid.time === time && !raid.isAvenged);
    session.push('GC_LONGXUE_LOG', {
      list: state.news.map(({ type, time, uuid, mine }) => ({
        logTime: time,
        logType: type,
        svrName: LOCAL,
        name: rivalOf(uuid)?.name,
        uuid: type !== News.LOST || isOpen(uuid, time) ? uuid : '',
        id: mine,
        newId: type === News.LOST ? townNear(siteOf(mine)!).id : 0,
      })),
    });
    // Marked as read only after the list has gone out. The new time must be set before tellDots,
    // which compares the news with it.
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
    // An unknown id gets an infinite need, which no score reaches. The id is recorded as taken
    // before the prize is given, so asking again pays nothing.
    const [need, prize] = goals[id - 1] ?? [Number.POSITIVE_INFINITY, []];
    if (state.points >= need && !state.taken.includes(id)) {
      state.taken.push(id);
      give(session, prize);
    }
    tellGoals(session);
    tellDots(session, state);
  },

  CG_LONGXUE_MOBAI(session) {
    // The first row is read without a check, so standing must return at least one.
    const [first] = standing(session, lairOf(session));
    if (done(session, 'lairWorship', 'today') > 0) return announce(session, '今日已经膜拜过了');
    did(session, 'lairWorship');
    give(session, respect);
    announce(session, ['向{1}致以敬意，获得银两{2}', first.name, respect[0][1]].join(SEPARATOR));
  },
};

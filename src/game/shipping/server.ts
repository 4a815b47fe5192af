/*
 * Answers the client's shipping messages and registers the feature's fights, dots, deeds, goals
 * and help. The player's own ships are kept in the session's Shipping state, while those of the
 * others are worked out from the clock; both go to the client in one form. Where an answer depends
 * on the player's fleet, goOn usually runs first to bring it up to now, then the change is made,
 * and then the new state is pushed. The tell functions only read and push, so they can follow any
 * change.
 */
import type { Answers, Feature, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, records } from '../../../server/bag';
import { leftToday, now, today } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { fighterRecord, lineUpOf } from '../../../server/others';
import { ownRole } from '../../../server/player';
import { foeOf } from '../../../server/raids';
import { shuffled } from '../../../server/random';
import { ownPower } from '../../../server/roster';
import { rivalOf, roleOf } from '../../../server/world';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { Friends } from '../friend/server';
import { sidesOf } from '../lineup/server';
import { SHIPPING } from './altar/server';
import { fightsLeft, isPrivileged, luck, mostFights, mostVoyages, privileges, voyagesLeft } from './favours/server';
import { goOn, launch, newsOf, note, type OwnShip, Shipping } from './fleet/server';
import { News } from './News';
import { allSailing, interception, revenge, salvage, statusOf, wrecks } from './prey/server';
import { rankOf } from './ranks/server';
import {
  arrivalOf,
  BERTHS,
  BEST,
  kindOf,
  kinds,
  LANES,
  LEVEL,
  othersSailing,
  ownerOf,
  priceOf,
  type Sailing,
} from './river/server';
import { Status } from './Status';

const { COMBAT_TYPE54: INTERCEPT, COMBAT_TYPE55: ESCORT, COMBAT_TYPE56: REVENGE } = CombatDefine;
const FEATURE = RoleSystemId.ROLE_SYSTEM_ID10019;
const PANEL = 515;
const CARD_PANEL = 516;
const SERVER = '本地';
/**
 * So many ships are offered at a time, picked from twice as many.
 */
const TARGETS = 5;
/**
 * News of these types never lights the dot of the log.
 */
const ownActs: readonly number[] = [News.TAKEN, News.REPELLED, News.LEFT];
/**
 * Bits that are added up in dotList: 6 means both. A new one has to be another power of two.
 */
const Dot = { LOG: 2, WRECKS: 4 } as const;

/** Friends whose own ships are on the river stay with them. */
const isBusy = (uuid: string) => othersSailing().some(ship => ownerOf(ship).uuid === uuid);

/**
 * Payment comes last in the chain, so a refused voyage costs nothing. A quality such as 0 or 9 has
 * no kind and ends the chain without a message; kind is tested before priceOf, which would fail on
 * undefined.
 */
function dispatch(session: Session, quality: number, friend: string): void {
  const state = session.state(Shipping);
  const kind = kindOf(quality);
  // The lowest lane without a ship of the player: with ships in 1 and 3 it is 2. Undefined when
  // all are taken; as lanes count from 1, a plain test for falsy is enough.
  const lane = Array.from({ length: LANES }, (_, i) => i + 1).find(each => state.ships.every(ship => ship.lane !== each));
  // No friend is fine for any ship. A named one must be on the friends list, have no ship on the
  // river, and may guard only the best kind.
  const isGuarded = !friend || (quality === BEST && session.state(Friends).has(friend) && !isBusy(friend));
  if (voyagesLeft(session) === 0) announce(session, '今日运输次数已用完');
  else if (!lane) announce(session, '河道拥挤，请等船只靠岸');
  else if (!isGuarded) announce(session, '这位好友无法助阵');
  else if (kind && charge(session, priceOf(kind))) {
    const ship = launch(state, quality, lane, friend);
    did(session, 'ship');
    note(state, { type: News.LEFT, quality });
    session.push('GC_CAOYUN_YUNSHU_DO', {});
    // The voyages left are read after the launch, so the first of three ships tells 2.
    session.push('GC_CAOYUN_ADD_SHIP', { riverInd: lane, ship: ownNet(session, ship), yunshuCnt: voyagesLeft(session) });
  }
}

// What the client is told.

const shipNet = (session: Session, ship: Sailing | OwnShip, head = -1) => ({
  id: ship.id,
  quality: ship.quality,
  sailTime: arrivalOf(ship) - now(),
  status: statusOf(session, ship),
  pos: ship.berth,
  head,
});

/** The player knows his own by the head above them. */
const ownNet = (session: Session, ship: OwnShip) => shipNet(session, ship, ownRole(session).head);

function tellInfo(session: Session): void {
  const state = session.state(Shipping);
  // Reading the log moves state.read forward, which puts the dot out until something newer
  // happens.
  const hasNews = newsOf(state).some(({ type, time }) => time > state.read && !ownActs.includes(type));
  session.push('GC_CAOYUN_INFO', {
    yunshuCnt: voyagesLeft(session),
    yunshuMax: mostVoyages(session),
    lanjieCnt: fightsLeft(session),
    lanjieMax: mostFights(session),
    beiLanjieCnt: done(session, 'shipRaided', 'today'),
    dotList: (hasNews ? Dot.LOG : 0) + (wrecks(session).length > 0 ? Dot.WRECKS : 0),
  });
}

/**
 * The kinds go first, then one list for each lane, even an empty one. Quality is the index plus 1,
 * the reverse of kindOf.
 */
function tellRiver(session: Session): void {
  session.push('GC_CAOYUN_SHIP_CONF', {
    list: kinds.map((kind, i) => ({
      quality: i + 1,
      body: i + 1,
      name: kind.name,
      sailTime: kind.sails,
      yunshuCost: records(priceOf(kind)),
      yunshuItems: records(kind.cargo),
      lanjieItems: records(kind.prey),
    })),
    shipMax: BERTHS,
  });
  // Both are taken once, before the loop, so the lanes are split from the same set of ships.
  const own = session.state(Shipping).ships;
  const others = othersSailing();
  for (let lane = 1; lane <= LANES; lane++)
    session.push('GC_CAOYUN_LIST', {
      ind: lane,
      list: [
        ...own.filter(ship => ship.lane === lane).map(ship => ownNet(session, ship)),
        ...others.filter(ship => ship.lane === lane).map(ship => shipNet(session, ship)),
      ],
      isFirst: Number(lane === 1),
    });
}

/** Those whose owners are about as strong as the player, others each time. */
function tellTargets(session: Session): void {
  const power = ownPower(session);
  const distance = (ship: Sailing) => Math.abs(ownerOf(ship).power - power);
  // Ships that are already taken or salvaged drop out by their status. The ten closest in power
  // remain; sort works on the new array that filter returns.
  const near = othersSailing()
    .filter(ship => statusOf(session, ship) === Status.SAILING)
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, 2 * TARGETS);
  // Five of up to ten, so a refresh can bring some of the same again, and a nearly empty river
  // gives a shorter list.
  const list = shuffled(near).slice(0, TARGETS);
  session.push('GC_CAOYUN_LANJIE_QUERY', {
    list: list.map(ship => {
      const owner = ownerOf(ship);
      return { id: ship.id, roleBase: roleOf(owner), svrName: SERVER, quality: ship.quality, choudi: isFoe(session, owner.uuid) };
    }),
    lanjieCnt: fightsLeft(session),
    lanjieMax: mostFights(session),
  });
}

/**
 * 1 or 0, as the client gets it.
 */
const isFoe = (session: Session, uuid: string) => Number(foeOf(session.state(Shipping), uuid).length > 0);

function tellShip(session: Session, id: number): void {
  // The client may still show a ship that has arrived since, so an unknown id gets a message
  // instead of details.
  const ship = allSailing(session).find(each => each.id === id);
  if (!ship) {
    announce(session, '这艘船已经靠岸');
    return;
  }
  // Only the player's own ships have the key friend, even when nobody guards them, so its presence
  // tells whose ship it is.
  const owner = 'friend' in ship ? null : ownerOf(ship);
  // Another's ship is guarded by its owner, the player's by the friend. Where rivalOf finds
  // nobody, the player's own escort line-up is told instead.
  const guard = 'friend' in ship ? rivalOf(ship.friend) : owner;
  session.push('GC_CAOYUN_SHIP_DETAIL', {
    id,
    quality: ship.quality,
    roleBase: owner ? roleOf(owner) : ownRole(session),
    svrName: SERVER,
    choudi: owner ? isFoe(session, owner.uuid) : 0,
    status: statusOf(session, ship),
    lanjieCnt: fightsLeft(session),
    lanjieMax: mostFights(session),
    heros: guard ? lineUpOf(guard) : sidesOf(session, ESCORT)[0].fighters.map(fighterRecord),
  });
}

/**
 * ESCORT has no fight here; it serves only to look up the player's line-up in tellShip.
 */
export const fights: Feature['fights'] = { [INTERCEPT]: interception, [REVENGE]: revenge };
export const dots: Feature['dots'] = { [FEATURE]: session => voyagesLeft(session) > 0 };
/**
 * The keys are the names under which deeds are counted: dispatch reports 'ship' with did. The
 * goals in path use them too.
 */
export const deeds: Feature['deeds'] = {
  ship: ['派出漕运船只{1}次', PANEL, 2],
  intercept: ['拦截漕运船只{1}次', PANEL, 2],
};
export const path: Feature['path'] = [
  [LEVEL, 'ship', 1, '从河道运出一船粮食'],
  [LEVEL + 1, 'intercept', 1, '拦下一艘过路的粮船'],
];
export const plays: Feature['plays'] = {
  [PANEL]: session => ({ actType: 2, state: 1, leftTime: leftToday(), rank: rankOf(session, SHIPPING) }),
};

/**
 * The limits are written out in these texts, three voyages, five attacks and ten wrecks, so they
 * have to be changed along with the rules.
 */
export const helps: Feature['helps'] = {
  190: () => [
    '每日可派出三艘粮船。船越好，航程越长，运回的货物越多。',
    '航行途中，其他主公可能前来拦截，请布好护航阵容。龙舰还可请好友护航。',
    '完好抵达的船有额外奖励，数额随当日运势而变。被拦截的船仍会抵达，但没有额外奖励。',
    '每日可拦截他人的船五次，得胜即可分得货物。自己的船被劫后，可在日志中复仇。',
    '点击燃烧的沉船可以打捞，每日十次。',
    '在祭坛献上祭品，水神与河神会在当日庇佑主公。',
    '运输与拦截都会获得积分，每日零点按排行发放奖励。',
  ],
};

export const answers: Answers = {
  // Runs every second from login on, so the fleet moves along even when the client asks nothing.
  CG_ASK_LOGIN: session => session.every(1000, () => goOn(session)),

  CG_CAOYUN_QUERY(session) {
    goOn(session);
    tellRiver(session);
    // The screen opens with this one.
    tellInfo(session);
  },

  CG_CAOYUN_YUNSHU_QUERY(session) {
    const state = session.state(Shipping);
    const left = voyagesLeft(session);
    // effect is 1 only for the first time in a day. yunshuCD stays 0 until a voyage has been used,
    // then counts down to the end of the day.
    session.push('GC_CAOYUN_YUNSHU_QUERY', {
      quality: 1,
      yunshuCnt: left,
      yunshuMax: mostVoyages(session),
      lucky: luck(),
      effect: Number(state.told !== today()),
      yunshuCD: left < mostVoyages(session) ? leftToday() : 0,
    });
    // Set after the push, or effect would be 0 even the first time.
    state.told = today();
  },

  CG_CAOYUN_YUNSHU_DO(session, { uuid, quality }) {
    // dispatch looks for a free lane among state.ships, so the fleet has to be up to date before.
    goOn(session);
    dispatch(session, quality, uuid);
  },

  CG_CAOYUN_FRIEND_QUERY(session) {
    // The empty array makes flatMap drop friends whom rivalOf does not know.
    const friends = session.state(Friends).friends.flatMap(uuid => rivalOf(uuid) ?? []);
    session.push('GC_CAOYUN_FRIEND_QUERY', {
      list: friends.map(friend => ({
        roleBase: roleOf(friend),
        heros: lineUpOf(friend),
        status: isBusy(friend.uuid) ? 2 : 1,
      })),
      isEnd: 1,
      svrName: SERVER,
    });
  },

  CG_CAOYUN_SHIP_DETAIL(session, { id }) {
    goOn(session);
    tellShip(session, id);
  },

  CG_CAOYUN_DALAO(session, { id }) {
    goOn(session);
    salvage(session, id);
  },

  /** A favour may allow more voyages or attacks. */
  CG_CAOYUN_JITAN_DO: tellInfo,

  CG_CAOYUN_LANJIE_QUERY: tellTargets,
  CG_CAOYUN_LANJIE_REFRESH: tellTargets,

  CG_CAOYUN_LOG(session) {
    goOn(session);
    const state = session.state(Shipping);
    // Comes after goOn, so news it has just noted counts as read as well.
    state.read = now();
    session.push('GC_CAOYUN_LOG', {
      list: newsOf(state).map(({ type, time, quality, goods, uuid, ship, isOpen }) => ({
        logTime: time,
        quality,
        logType: type,
        itemDesc: goods,
        svrName: SERVER,
        name: rivalOf(uuid)?.name,
        // Named where there is something to avenge.
        uuid: isOpen ? uuid : '',
        id: ship,
      })),
    });
    // Has to follow the change of state.read, so that the dot of the log goes out.
    tellInfo(session);
  },

  CG_CAOYUN_TEQUAN(session) {
    // One status for the whole list: the privileges are held together or not at all.
    const status = Number(isPrivileged(session));
    session.push('GC_CAOYUN_TEQUAN', {
      list: privileges.map(([name, desc], i) => ({ id: i + 1, name, desc, status })),
      panelID: CARD_PANEL,
    });
  },
};

import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give, records } from '../../../server/bag';
import type { Fight, Side } from '../../../server/battle';
import { hasCard } from '../../../server/cards';
import { leftToday, now, today } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { fighterRecord, lineUpOf } from '../../../server/others';
import { ownRole } from '../../../server/player';
import { avenge, foeOf, Raided, raidsSince } from '../../../server/raids';
import { shuffled } from '../../../server/random';
import { ownPower } from '../../../server/roster';
import { rivalSide } from '../../../server/sides';
import { PLAYERS, rival, rivalOf, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { Friends } from '../friend/server';
import { sidesOf } from '../lineup/server';
import { favourOf, INTERCEPTING, SHIPPING } from './altar/server';
import { News } from './News';
import { endDay, rankOf, score } from './ranks/server';
import {
  arrivalOf,
  BERTHS,
  BEST,
  isLost,
  kindOf,
  kinds,
  LANES,
  LEVEL,
  OWN_BERTH,
  othersSailing,
  ownerOf,
  priceOf,
  type Sailing,
  shipOf,
} from './river/server';

const { ITEM_YUSHI, ITEM_GOLD } = ItemDefine;
const { COMBAT_TYPE54: INTERCEPT, COMBAT_TYPE55: ESCORT, COMBAT_TYPE56: REVENGE } = CombatDefine;
const FEATURE = RoleSystemId.ROLE_SYSTEM_ID10019;
const PANEL = 515;
const CARD_PANEL = 516;
const SERVER = '本地';

/** A day. */
const VOYAGES = 3;
const FIGHTS = 5;
const SALVAGES = 10;
/** Seconds from one attack on the player's ships to the next. */
const RAIDS = 150;
const TARGETS = 5;
const REMEMBERED = 30;

/** What a wreck still holds. */
const flotsam: Pieces = [
  [ITEM_YUSHI, 20],
  [ITEM_GOLD, 1000],
];
/** For a fight in which the guards have held. */
const scraps: Pieces = [[ITEM_GOLD, 2000]];

const Status = { SAILING: 1, WRECK: 2, SALVAGED: 3 } as const;
const ownActs: readonly number[] = [News.TAKEN, News.REPELLED, News.LEFT];
const Dot = { LOG: 2, WRECKS: 4 } as const;

interface Own extends Sailing {
  /** The uuid of the friend who guards it, if any. */
  friend: string;
  status: number;
}

interface Entry {
  type: number;
  time: number;
  quality: number;
  goods: string;
  /** The other player, and the ship that was fought for. */
  uuid: string;
  ship: number;
  /** The other player has taken the goods, and the player can still take revenge. */
  isOpen?: boolean;
}

class Shipping extends Raided {
  static readonly kept = 'shipping';
  /** So many ships of the player have left. */
  count = 0;
  ships: Own[] = [];
  /** What he has made of the others' ships: their status by their numbers. */
  marks = new Map<number, number>();
  log: Entry[] = [];
  /** When he has read it. */
  read = now();
  /** The day on which he was last told his luck. */
  told = 0;

  begin(session: Session): void {
    if (session.isNew) return;
    // One has fallen to raiders, whom its guard could not stop; another is on its way.
    const lost = launch(this, 5, 2, rival(PLAYERS).uuid);
    lost.left -= 900;
    launch(this, 4, 1).left -= 200;
    this.raidedUntil = lost.left;
    this.read = lost.left;
  }
}

/** The numbers of the player's ships end with their quality. */
const qualityOf = (id: number) => id % 10;

function launch(state: Shipping, quality: number, lane: number, friend = ''): Own {
  const id = ++state.count * 10 + quality;
  const ship = { id, quality, lane, berth: OWN_BERTH, left: now(), friend, status: Status.SAILING };
  state.ships.push(ship);
  return ship;
}

// What the card and the altars do. A favour is there once all before it are.

const has = (session: Session, altar: number, favour: number) => favourOf(session, altar) >= favour;
const isPrivileged = (session: Session) => hasCard(session, 'shipping');

const privileges = [
  ['船队', '每日可多运输一次'],
  ['快桨', '每日可多拦截两次'],
  ['满舱', '完好抵达时，货物多一成'],
] as const;

const mostVoyages = (session: Session) => VOYAGES + Number(has(session, SHIPPING, 3)) + Number(isPrivileged(session));
const mostFights = (session: Session) => FIGHTS + 2 * (Number(has(session, INTERCEPTING, 3)) + Number(isPrivileged(session)));
const voyagesLeft = (session: Session) => Math.max(mostVoyages(session) - done(session, 'ship', 'today'), 0);
const fightsLeft = (session: Session) => Math.max(mostFights(session) - done(session, 'intercept', 'today'), 0);
const salvagesLeft = (session: Session) => Math.max(SALVAGES - done(session, 'salvage', 'today'), 0);

/** In percent: so much more arrives today if the ship comes through. */
const luck = () => 10 + ((today() * 7) % 21);
const extraOf = (session: Session) => luck() + 20 * Number(has(session, SHIPPING, 2)) + 10 * Number(isPrivileged(session));

const more = (pieces: Pieces, percent: number): Pieces =>
  pieces.map(([id, count]) => [id, Math.floor((count * (100 + percent)) / 100)]);

const preyOf = (session: Session, quality: number) => more(kindOf(quality).prey, has(session, INTERCEPTING, 2) ? 20 : 0);

/** The guards of a ship. The altar's favour against damage gives them more life. */
function guardsOf(session: Session, { friend }: Own): Side {
  const ally = rivalOf(friend);
  const side = ally ? rivalSide(ally) : sidesOf(session, ESCORT)[0];
  if (!has(session, SHIPPING, 1)) return side;
  return { ...side, fighters: side.fighters.map(fighter => ({ ...fighter, hp: Math.ceil(fighter.hp / 0.7) })) };
}

function attackers(session: Session, type: number): Side[] {
  const sides = sidesOf(session, type);
  if (!has(session, INTERCEPTING, 1)) return sides;
  const stronger = (side: Side) => side.fighters.map(fighter => ({ ...fighter, atk: Math.ceil(fighter.atk * 1.3) }));
  return sides.map(side => ({ ...side, fighters: stronger(side) }));
}

// The player's ships.

const lists = ['{1}×{2}', '{1}×{2}、{3}×{4}', '{1}×{2}、{3}×{4}、{5}×{6}'];
const worded = (pieces: Pieces) =>
  [lists[pieces.length - 1], ...pieces.flatMap(([id, count]) => [itemRecord(id).name, count])].join(SEPARATOR);

function note({ log }: Shipping, entry: Pick<Entry, 'type' | 'quality'> & Partial<Entry>): void {
  log.unshift({ time: now(), goods: '', uuid: '', ship: 0, ...entry });
  if (log.length > REMEMBERED) log.pop();
}

/** Lets everything happen that has been due since the last time. */
function goOn(session: Session): void {
  const state = session.state(Shipping);
  endDay(session);
  if (state.ships.length === 0) return;
  const raids = raidsSince(session, state, {
    every: RAIDS,
    prey(time) {
      const ship = state.ships.find(each => each.status === Status.SAILING && each.left <= time && time < arrivalOf(each));
      return ship ? { id: ship.id, guards: guardsOf(session, ship) } : null;
    },
    lose: ({ prey }) => void (state.ships.find(({ id }) => id === prey)!.status = Status.WRECK),
  });
  did(session, 'shipRaided', raids.filter(raid => raid.isLost).length);
  for (const ship of state.ships) if (arrivalOf(ship) <= now()) arrive(session, ship);
  state.ships = state.ships.filter(ship => arrivalOf(ship) > now());
}

function arrive(session: Session, ship: Own): void {
  const { quality, status } = ship;
  const isWhole = status === Status.SAILING;
  const cargo = more(kindOf(quality).cargo, isWhole ? extraOf(session) : 0);
  const type = isWhole ? News.ARRIVED : News.ROBBED;
  give(session, cargo);
  score(session, SHIPPING, quality * (isWhole ? 10 : 5));
  note(session.state(Shipping), { type, time: arrivalOf(ship), quality, goods: worded(cargo) });
}

/** Friends whose own ships are on the river stay with them. */
const isBusy = (uuid: string) => othersSailing().some(ship => ownerOf(ship).uuid === uuid);

function dispatch(session: Session, quality: number, friend: string): void {
  const state = session.state(Shipping);
  const kind = kindOf(quality);
  const lane = Array.from({ length: LANES }, (_, i) => i + 1).find(each => state.ships.every(ship => ship.lane !== each));
  const isGuarded = !friend || (quality === BEST && session.state(Friends).has(friend) && !isBusy(friend));
  if (voyagesLeft(session) === 0) announce(session, '今日运输次数已用完');
  else if (!lane) announce(session, '河道拥挤，请等船只靠岸');
  else if (!isGuarded) announce(session, '这位好友无法助阵');
  else if (kind && charge(session, priceOf(kind))) {
    const ship = launch(state, quality, lane, friend);
    did(session, 'ship');
    note(state, { type: News.LEFT, quality });
    session.push('GC_CAOYUN_YUNSHU_DO', {});
    session.push('GC_CAOYUN_ADD_SHIP', { riverInd: lane, ship: ownNet(session, ship), yunshuCnt: voyagesLeft(session) });
  }
}

// The others' ships.

/** A wreck from which the player may take nothing more today counts as emptied. */
function statusOf(session: Session, ship: Sailing | Own): number {
  const { marks } = session.state(Shipping);
  const status = 'status' in ship ? ship.status : (marks.get(ship.id) ?? (isLost(ship) ? Status.WRECK : Status.SAILING));
  return status === Status.WRECK && salvagesLeft(session) === 0 ? Status.SALVAGED : status;
}

function mark({ marks }: Shipping, id: number, status: number): void {
  for (const old of marks.keys()) if (arrivalOf(shipOf(old)) <= now()) marks.delete(old);
  marks.set(id, status);
}

const allSailing = (session: Session): (Sailing | Own)[] => [...session.state(Shipping).ships, ...othersSailing()];
const wrecks = (session: Session) => allSailing(session).filter(ship => statusOf(session, ship) === Status.WRECK);

function salvage(session: Session, wanted: number): void {
  const found = wrecks(session)
    .filter(({ id }) => wanted === 0 || id === wanted)
    .slice(0, salvagesLeft(session));
  if (found.length === 0) {
    announce(session, '没有可以打捞的沉船');
    return;
  }
  for (const ship of found)
    if ('status' in ship) ship.status = Status.SALVAGED;
    else mark(session.state(Shipping), ship.id, Status.SALVAGED);
  const goods = flotsam.map(([id, count]) => [id, count * found.length] as const);
  const words = goods.flatMap(([id, count]) => [itemRecord(id).name, count]);
  give(session, goods);
  did(session, 'salvage', found.length);
  // After the last salvage of the day all wrecks are shown as emptied.
  const emptied =
    salvagesLeft(session) > 0 ? found : allSailing(session).filter(ship => statusOf(session, ship) === Status.SALVAGED);
  session.push('GC_CAOYUN_DALAO', { id: emptied.map(({ id }) => id) });
  announce(session, ['打捞沉船，获得{1}×{2}、{3}×{4}', ...words].join(SEPARATOR));
}

const quarry = (session: Session, id: string) =>
  othersSailing().find(ship => ship.id === Number(id) && statusOf(session, ship) === Status.SAILING);

function finish(session: Session, gains: Pieces) {
  give(session, gains);
  return { items: records(gains), panelIDs: [PANEL] };
}

const interception: Fight = {
  refuses(session, id) {
    const why = fightsLeft(session) === 0 ? '今日拦截次数已用完' : quarry(session, id) ? '' : '这艘船已经无法拦截';
    if (why) announce(session, why);
    return why !== '';
  },
  foes(session, id) {
    const ship = quarry(session, id);
    return ship && fightsLeft(session) > 0 ? [rivalSide(ownerOf(ship))] : [];
  },
  own: session => attackers(session, INTERCEPT),

  ended(session, [{ won }], param) {
    const state = session.state(Shipping);
    const ship = shipOf(Number(param));
    const { id, quality } = ship;
    const gains = won ? preyOf(session, quality) : scraps;
    did(session, 'intercept');
    if (won) {
      mark(state, id, Status.WRECK);
      score(session, INTERCEPTING, quality * 10);
    }
    note(state, {
      type: won ? News.TAKEN : News.REPELLED,
      quality,
      goods: worded(gains),
      uuid: ownerOf(ship).uuid,
      ship: id,
    });
    return finish(session, gains);
  },
};

/** Takes back from a raider what a ship of that kind held for him. */
const revenge: Fight = {
  foes: (session, param) => foeOf(session.state(Shipping), param.split('|')[0]),
  own: session => attackers(session, REVENGE),

  ended(session, [{ won }], param) {
    const raid = won && avenge(session.state(Shipping), param.split('|')[0]);
    return finish(session, raid ? preyOf(session, qualityOf(raid.prey)) : []);
  },
};

export const fights: Feature['fights'] = { [INTERCEPT]: interception, [REVENGE]: revenge };

// What the client is told.

const shipNet = (session: Session, ship: Sailing | Own, head = -1) => ({
  id: ship.id,
  quality: ship.quality,
  sailTime: arrivalOf(ship) - now(),
  status: statusOf(session, ship),
  pos: ship.berth,
  head,
});

/** The player knows his own by the head above them. */
const ownNet = (session: Session, ship: Own) => shipNet(session, ship, ownRole(session).head);

function newsOf({ log, raids }: Shipping): Entry[] {
  const attacks = raids.map(({ uuid, time, prey, isLost, isAvenged }) => {
    const type = isLost ? News.LOST : News.HELD;
    return { type, time, quality: qualityOf(prey), goods: '', uuid, ship: prey, isOpen: isLost && !isAvenged };
  });
  return [...log, ...attacks].sort((a, b) => b.time - a.time).slice(0, REMEMBERED);
}

function tellInfo(session: Session): void {
  const state = session.state(Shipping);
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
  const near = othersSailing()
    .filter(ship => statusOf(session, ship) === Status.SAILING)
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, 2 * TARGETS);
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

const isFoe = (session: Session, uuid: string) => Number(foeOf(session.state(Shipping), uuid).length > 0);

function tellShip(session: Session, id: number): void {
  const ship = allSailing(session).find(each => each.id === id);
  if (!ship) {
    announce(session, '这艘船已经靠岸');
    return;
  }
  const owner = 'friend' in ship ? null : ownerOf(ship);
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

export const dots: Feature['dots'] = { [FEATURE]: session => voyagesLeft(session) > 0 };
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
    session.push('GC_CAOYUN_YUNSHU_QUERY', {
      quality: 1,
      yunshuCnt: left,
      yunshuMax: mostVoyages(session),
      lucky: luck(),
      effect: Number(state.told !== today()),
      yunshuCD: left < mostVoyages(session) ? leftToday() : 0,
    });
    state.told = today();
  },

  CG_CAOYUN_YUNSHU_DO(session, { uuid, quality }) {
    goOn(session);
    dispatch(session, quality, uuid);
  },

  CG_CAOYUN_FRIEND_QUERY(session) {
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
  },

  CG_CAOYUN_TEQUAN(session) {
    const status = Number(isPrivileged(session));
    session.push('GC_CAOYUN_TEQUAN', {
      list: privileges.map(([name, desc], i) => ({ id: i + 1, name, desc, status })),
      panelID: CARD_PANEL,
    });
  },
};

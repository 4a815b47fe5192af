import type { Answers, Feature, Pieces, Session } from '../../../server';
import { type Fight, hurtIn, type Side } from '../../../server/battle';
import { leftToday, now, today } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { awayFor } from '../../../server/others';
import { near, ranking, rivals } from '../../../server/ranking';
import { bossSide, rivalSide } from '../../../server/sides';
import { type Rival, rivalOf, roleOf } from '../../../server/world';
import { CityAttribute } from '../../../server/world/cityAttributes';
import { itemRecord } from '../../../server/world/items';
import english from '../../../server/world/lang.en.json' with { type: 'json' };
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { give, records } from '../bag/server';
import { announce } from '../chat/server';
import { ownRole, Player } from '../login/server';
import { send } from '../mail/server';
import { BillboardDefine } from '../ranking/BillboardDefine';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO } = ItemDefine;
const { ROLE_SYSTEM_ID104 } = RoleSystemId;
const SECOND = 1000;
const MOST_FRIENDS = 30;
/** Seconds after which the others answer. */
const PATIENCE = 6;

/** With whom the player is friends, and who would like to be: players by their uuids. */
class Friends {
  static readonly kept = 'friends';
  friends: string[] = [];
  requests: string[] = [];
  /** Whom he has asked, and when. */
  asked = new Map<string, number>();

  begin(session: Session): void {
    const all = near(session, 16).map(({ uuid }) => uuid);
    this.requests = all.slice(0, 3);
    if (!session.isNew) this.friends = all.slice(4, 13);
  }

  has(uuid: string): boolean {
    return this.friends.includes(uuid);
  }
}

function friendOf(session: Session, rival: Rival) {
  return {
    ...{ roleBase: roleOf(rival), online: Number(awayFor(rival) === 0), logoutSecond: awayFor(rival) },
    isHaveBoss: Number(session.state(Friends).has(rival.uuid) && bossOf(session, rival.uuid) !== null),
    request: Number(session.state(Friends).asked.has(rival.uuid)),
  };
}

const listOf = (session: Session, uuids: readonly string[]) =>
  uuids.flatMap(uuid => {
    const rival = rivalOf(uuid);
    return rival ? friendOf(session, rival) : [];
  });

function befriend(session: Session, uuid: string): void {
  const state = session.state(Friends);
  state.asked.delete(uuid);
  state.requests = state.requests.filter(each => each !== uuid);
  session.push('GC_FRIEND_REQUEST_DEL', { uuid });
  if (state.has(uuid) || !rivalOf(uuid) || state.friends.length >= MOST_FRIENDS) return;
  state.friends.push(uuid);
  session.push('GC_FRIEND_ADD', { friend: listOf(session, [uuid])[0] });
}

function agree(session: Session, uuids: readonly string[]): void {
  const { friends, requests } = session.state(Friends);
  for (const uuid of uuids.filter(uuid => requests.includes(uuid)))
    if (friends.length < MOST_FRIENDS) befriend(session, uuid);
    else {
      announce(session, '好友已满');
      return;
    }
}

function refuse(session: Session, uuid: string): void {
  const state = session.state(Friends);
  state.requests = state.requests.filter(each => each !== uuid);
  session.push('GC_FRIEND_REQUEST_DEL', { uuid });
}

function ask(session: Session, uuid: string): void {
  const state = session.state(Friends);
  const rival = rivalOf(uuid);
  if (!rival || state.has(uuid) || state.asked.has(uuid)) return;
  state.asked.set(uuid, now());
  session.push('GC_FRIEND_UPDATE', { friend: friendOf(session, rival) });
}

/** Also as English players read it. */
const namesOf = ({ name }: Rival): string[] => [name, (english as Record<string, string>)[name] ?? ''];

const strangers = (session: Session) => {
  const { friends, requests } = session.state(Friends);
  return near(session, 60).filter(({ uuid }) => !friends.includes(uuid) && !requests.includes(uuid));
};
/** Others each minute. */
const recommended = (session: Session) => {
  const all = strangers(session);
  const first = (Math.floor(now() / 5) * 8) % Math.max(all.length - 8, 1);
  return all.slice(first, first + 8);
};

// The bosses that friends find.

const STAMINA = 10;
const STAMINA_EVERY = 180;
const SEARCH_EVERY = 20;
/** A friend's boss stays for so long. */
const ROUND = 1800;
const REWARDS: [finder: Pieces[number], killer: Pieces[number]] = [
  [ITEM_ZHAOJINLIN, 2],
  [ITEM_ZUANSHI, 60],
];
const finds: Pieces = [
  [ITEM_GOLD, 8000],
  [ITEM_JINJIEGUO, 5],
  [ITEM_ZHAOJINLIN, 1],
];

class Hunt {
  static readonly kept = 'hunt';
  /** The level of his own boss; 0 while he has none. */
  level = 0;
  searches = 0;
  searched = 0;
  spent = 0;
  /** From when on the spent stamina comes back. */
  since = 0;
  /** What he has done to each boss, by its owner and round. */
  damage = new Map<string, number>();
  /** The day whose points have not been paid yet. */
  day = 0;
  points = 0;

  begin({ isNew }: Session): void {
    if (!isNew) Object.assign(this, { level: 78, spent: 4, since: now() });
  }

  get stamina(): number {
    this.recover();
    return STAMINA - this.spent;
  }

  recover(): void {
    const back = Math.min(Math.floor((now() - this.since) / STAMINA_EVERY), this.spent);
    this.spent -= back;
    this.since = this.spent > 0 ? this.since + back * STAMINA_EVERY : now();
  }

  spend(count: number): void {
    this.recover();
    this.spent += count;
  }
}

const roundOf = (uuid: string) => (rivalOf(uuid) ? Math.floor(now() / ROUND) : 0);
const keyOf = (uuid: string) => `${uuid} ${roundOf(uuid)}`;

/** The boss of the player or of a friend, with what it has left; null when there is none. */
function bossOf(session: Session, uuid: string): { level: number; side: Side; left: number } | null {
  const hunt = session.state(Hunt);
  const rival = rivalOf(uuid);
  // Of his friends every third has one.
  const level = rival ? ((rival.number + roundOf(uuid)) % 3 === 0 ? rival.lv : 0) : hunt.level;
  if (level === 0) return null;
  const side = bossSide(level);
  const [boss] = side.fighters;
  const others = rival ? (now() % ROUND) / ROUND / 2 : 0;
  const left = Math.round(boss.hp * (1 - others)) - (hunt.damage.get(keyOf(uuid)) ?? 0);
  return left > 0 ? { level, side: { ...side, fighters: [{ ...boss, hpNow: left }] }, left } : null;
}

/** Who is much stronger leaves it to others. */
const levelFor = (level: number) => Math.min(level + 40, 200);

function tellBoss(session: Session, ownUuid: string): void {
  const boss = bossOf(session, ownUuid);
  const [unit] = boss?.side.fighters ?? [];
  session.push('GC_FRIEND_BOSS_STATUS', {
    ...{ ownUuid, reward: records(REWARDS), fightLv: levelFor(boss?.level ?? 0) },
    bossStaus: unit ? [{ ...unit, index: 1, rating: 5, hp: boss!.left, hpMax: unit.hp }] : [],
  });
}

function tellStamina(session: Session): void {
  const hunt = session.state(Hunt);
  const { stamina: tili } = hunt;
  const refreshTiliTime = tili < STAMINA ? hunt.since + STAMINA_EVERY - now() : 0;
  session.push('GC_FRIEND_BOSS_QUERY', { tili, refreshTiliTime, searchTime: Math.max(hunt.searched + SEARCH_EVERY - now(), 0) });
}

/** The owner, and how often he is to be fought at a stroke. */
function targetOf(param: string): [uuid: string, count: number] {
  const [uuid, count] = param.split('|');
  return [uuid, Math.max(1, Math.trunc(Number(count)) || 1)];
}

const bossFight: Fight = {
  foes(session, param) {
    const [uuid, count] = targetOf(param);
    const boss = bossOf(session, uuid);
    const mayFight = boss && session.state(Hunt).stamina >= count && session.state(Player).level <= levelFor(boss.level);
    return mayFight ? [boss.side] : [];
  },

  ended(session, [battle], param) {
    const [uuid, count] = targetOf(param);
    const hunt = session.state(Hunt);
    const { left } = bossOf(session, uuid)!;
    const hurt = Math.min(hurtIn(battle) * count, left);
    hunt.spend(count);
    for (const key of hunt.damage.keys()) if (key !== keyOf(key.split(' ')[0])) hunt.damage.delete(key);
    hunt.damage.set(keyOf(uuid), (hunt.damage.get(keyOf(uuid)) ?? 0) + hurt);
    const points = Math.max(1, Math.round(hurt / 1000));
    hunt.points += points;
    did(session, 'hunt', count);
    const loot: Pieces = [[ITEM_GOLD, 3000 * count], [ITEM_JINJIEGUO, 2 * count], ...(hurt === left ? [REWARDS[1]] : [])];
    give(session, loot);
    if (hurt === left && !rivalOf(uuid)) {
      give(session, [REWARDS[0]]);
      hunt.damage.delete(keyOf(uuid));
      hunt.level = 0;
    }
    tellBoss(session, uuid);
    tellStamina(session);
    if (!param.includes('|')) return { items: records(loot) };
    session.push('GC_FRIEND_BOSS_SWEEP_RES', { items: records(loot), tili: hunt.stamina, hurt, jifen: points });
    return null;
  },
};

const duel: Fight = {
  foes(_session, param) {
    const rival = rivalOf(param);
    return rival ? [rivalSide(rival)] : [];
  },
  ended(session) {
    did(session, 'duel');
    return {};
  },
};

export const fights: Feature['fights'] = { 7: duel, 8: bossFight };

const pointsOf = ({ lv, number }: Rival) => Math.round((lv * lv * (3 + ((number + today()) % 4))) / 12);

export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_FRIEND_BOSS]: { own: session => session.state(Hunt).points, other: pointsOf },
};

/** Ingots, calls for heroes and fruits, by place. */
const bands = (
  [
    [1, 1, 500, 10, 100],
    [2, 2, 400, 8, 80],
    [3, 3, 300, 6, 60],
    [4, 10, 200, 4, 40],
    [11, 50, 100, 2, 20],
    [51, 200, 50, 1, 10],
  ] as const
).map(([from, to, ingots, calls, fruits]) => ({
  from,
  to,
  items: [
    [ITEM_ZUANSHI, ingots],
    [ITEM_ZHAOJINLIN, calls],
    [ITEM_JINJIEGUO, fruits],
  ] as Pieces,
}));

/** The points of a day are paid by mail when it is over. */
function payDay(session: Session): void {
  const hunt = session.state(Hunt);
  if (hunt.day === today()) return;
  const { rank } = ranking(session, pointsOf, hunt.points).find(({ rival }) => !rival)!;
  const { items } = bands.find(({ to }) => rank <= to) ?? bands.at(-1)!;
  if (hunt.points > 0) send(session, '讨伐奖励', '主公昨日讨伐首领有功，名列前茅，特此犒赏。', items);
  Object.assign(hunt, { day: today(), points: 0 });
}

// Blessings.

const [TO_GIVE, FOR_ADS, MOST_RECEIVED, MOST_EXP] = [10, 3, 20, 20];
/** What each blessing loses in an hour, in hundredths of a percent. */
const FADING = 20;

class Blessings {
  static readonly kept = 'blessings';
  lv = 1;
  exp = 0;
  /** When each was received. */
  times: number[] = [];
  /** Whom the player has blessed today. */
  day = 0;
  blessed: string[] = [];

  begin({ isNew }: Session): void {
    if (!isNew) Object.assign(this, { lv: 4, exp: 30, times: [1, 2, 5].map(hours => now() - hours * 3600) });
  }

  get expMax(): number {
    return 20 * this.lv;
  }

  get each(): number {
    return worthAt(this.lv);
  }

  /** What those that still work add to the city's output. */
  get bonus(): number {
    return this.times.reduce((sum, time) => sum + this.left(time), 0);
  }

  left(time: number): number {
    return Math.max(this.each - (FADING * (now() - time)) / 3600, 0);
  }

  receive(exp: number): void {
    this.times = [now(), ...this.times.filter(time => this.left(time) > 0)].slice(0, MOST_RECEIVED);
    this.exp += exp;
    while (this.exp >= this.expMax) {
      this.exp -= this.expMax;
      this.lv++;
    }
  }
}

const worthAt = (lv: number) => 180 + 20 * lv;

function tellBlessings(session: Session): void {
  const state = session.state(Blessings);
  if (state.day !== today()) Object.assign(state, { day: today(), blessed: [] });
  const { lv, exp, expMax, blessed, each: wishAdd } = state;
  session.push('GC_FRIEND_WISH_REFRESH', {
    ...{ lv, exp, expMax, wish: state.times.filter(time => state.left(time) > 0).length, wishMax: MOST_RECEIVED },
    ...{ wishFdCnt: done(session, 'blessAd', 'today'), wishFdMax: FOR_ADS },
    wishToCnt: Math.max(TO_GIVE - done(session, 'bless', 'today'), 0),
    attr: [{ key: CityAttribute.OUTPUT, value: Math.round(state.bonus) }],
    wishList: blessed.map(uuid => ({ uuid })),
    ...{ wishAdd, wishNext: worthAt(lv + 1), wishFactor: FADING },
  });
}

function receiveBlessing(session: Session): void {
  const isPaid = done(session, 'blessed', 'today') < MOST_EXP;
  did(session, 'blessed');
  session.state(Blessings).receive(isPaid ? 1 : 0);
  tellBlessings(session);
}

export const improvements: Feature['improvements'] = session => [
  [CityAttribute.OUTPUT, Math.round(session.state(Blessings).bonus)],
];

export const dots: Feature['dots'] = { [ROLE_SYSTEM_ID104]: session => session.state(Friends).requests.length > 0 };

export const helps: Feature['helps'] = {
  17: () => [
    '一、消耗时间搜索山林，可获得宝物，或发现首领。',
    '二、首领可与好友一同讨伐，每次消耗1点体力，体力随时间恢复。',
    '三、造成的伤害换算为积分，每日按积分排名发放奖励。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.push('GC_FRIEND_LIST', { friends: listOf(session, session.state(Friends).friends) });
    tellBlessings(session);
    session.every(SECOND, () => {
      for (const [uuid, time] of session.state(Friends).asked) if (now() - time >= PATIENCE) befriend(session, uuid);
      payDay(session);
    });
    session.watch(
      () => session.state(Hunt).stamina,
      () => tellStamina(session),
    );
    // Now and then a friend thinks of him.
    session.every(300 * SECOND, () => receiveBlessing(session));
  },

  CG_FRIEND_LIST: session => session.push('GC_FRIEND_LIST', { friends: listOf(session, session.state(Friends).friends) }),
  CG_FRIEND_REQUEST_LIST: session =>
    session.push('GC_FRIEND_REQUEST_LIST', { friends: listOf(session, session.state(Friends).requests) }),
  CG_FRIEND_RECOMMEND_REFRESH: session =>
    session.push('GC_FRIEND_RECOMMEND_LIST', { recommendList: recommended(session).map(rival => friendOf(session, rival)) }),

  CG_FRIEND_FIND(session, { name }) {
    const wanted = name.trim().toLowerCase();
    const found = rivals().filter(
      rival => roleOf(rival).identity === wanted || namesOf(rival).some(known => known.toLowerCase().includes(wanted)),
    );
    session.push('GC_FRIEND_FIND', { friendList: found.slice(0, MOST_FRIENDS).map(rival => friendOf(session, rival)) });
  },

  CG_FRIEND_ADD: (session, { uuid }) => ask(session, uuid),
  CG_FRIEND_REQUEST_ALL(session) {
    for (const { uuid } of recommended(session)) ask(session, uuid);
  },
  CG_FRIEND_AGREE: (session, { uuid }) => agree(session, [uuid]),
  CG_FRIEND_AGREE_ALL: session => agree(session, session.state(Friends).requests),
  CG_FRIEND_REFUSE: (session, { uuid }) => refuse(session, uuid),
  CG_FRIEND_REFUSE_ALL(session) {
    for (const uuid of session.state(Friends).requests) refuse(session, uuid);
  },
  CG_FRIEND_DEL(session, { uuid }) {
    const state = session.state(Friends);
    state.friends = state.friends.filter(friend => friend !== uuid);
    session.push('GC_FRIEND_DEL_NOTIFY', { uuid });
  },

  CG_FRIEND_BOSS_QUERY: tellStamina,
  CG_FRIEND_BOSS_STATUS: (session, { uuid }) => tellBoss(session, uuid),

  /** Every third search meets a boss. */
  CG_FRIEND_BOSS_SEARCH(session) {
    const hunt = session.state(Hunt);
    if (hunt.level > 0 || now() - hunt.searched < SEARCH_EVERY) return;
    hunt.searched = now();
    hunt.searches++;
    if (hunt.searches % 3 === 0) {
      hunt.level = Math.max(session.state(Player).level, 5);
      tellBoss(session, ownRole(session).uuid);
    } else {
      const find = finds[hunt.searches % finds.length];
      give(session, [find]);
      session.push('GC_FRIEND_SEARCHR_ITEM', { item: itemRecord(...find) });
    }
    tellStamina(session);
  },

  /** The others leave the player's own boss to him. */
  CG_FRIEND_BOSS_BOARD(session, { uuid }) {
    const own = session.state(Hunt).damage.get(keyOf(uuid)) ?? 0;
    const list = own > 0 ? [{ roleBase: ownRole(session), hurt: own }] : [];
    session.push('GC_FRIEND_BOSS_BOARD', { ownUuid: uuid, list });
  },

  CG_FRIEND_BOSS_REWARD_QUERY: session =>
    session.push('GC_FRIEND_BOSS_REWARD_QUERY', {
      giveTime: leftToday(),
      lists: bands.map(({ from, to, items }) => ({ lvMin: from, lvMax: to, itemList: records(items) })),
    }),

  CG_FRIEND_WISH_QUERY(session) {
    const friends = session.state(Friends).friends.flatMap(uuid => rivalOf(uuid) ?? []);
    const list = [...friends, ...strangers(session).slice(0, 12)].map(rival => ({
      role: roleOf(rival),
      ts: awayFor(rival) || 30 + rival.number,
    }));
    session.push('GC_FRIEND_WISH_QUERY', { isEnd: 1, list });
  },

  CG_FRIEND_WISH_DO(session, { uuid, fd }) {
    const state = session.state(Blessings);
    if (fd === 1) {
      if (done(session, 'blessAd', 'today') >= FOR_ADS) return;
      did(session, 'blessAd');
      state.receive(2);
    } else {
      if (!uuid || state.blessed.includes(uuid) || done(session, 'bless', 'today') >= TO_GIVE) return;
      did(session, 'bless');
      state.blessed.push(uuid);
      // Many return the favour.
      if ((rivalOf(uuid)?.number ?? 0) % 2 === 0) receiveBlessing(session);
    }
    tellBlessings(session);
  },
};

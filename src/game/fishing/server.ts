import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { give, records, reward } from '../../../server/bag';
import type { Side } from '../../../server/battle';
import { hasCard } from '../../../server/cards';
import { now, today } from '../../../server/clock';
import { did, done } from '../../../server/deeds';
import { Raided, raidsSince } from '../../../server/raids';
import { oneOf, shuffled } from '../../../server/random';
import { firstPlace, near, ownPlace, type Ranked, ranking } from '../../../server/ranking';
import { rivalSide } from '../../../server/sides';
import { PLAYERS, type Rival, rival, rivalOf, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { SEPARATOR } from '../../net/separators';
import { uses } from '../bag/server';
import { sidesOf } from '../lineup/server';
import { send } from '../mail/server';
import { isOpen } from '../roleSystem/server';

const COIN = ItemDefine.ITEM_FISH_SHOP;
const FEATURE = RoleSystemId.ROLE_SYSTEM_ID10023;
const PANEL = 6000;
const GRAB = 67;
const DEFENCE = 68;

/** A contest begins when the player comes to the river, and lasts so many seconds. */
const LENGTH = 600;
/** From one fish to the next, without the golden rod and with it. */
const REEL = 30;
const GOLDEN_REEL = 20;
/** Seconds until the catch is brought home. Until then others can take it. */
const HOMEWARD = 200;
const RAIDS = 150;
/** How many seconds the others have been fishing when the player comes. */
const LEAD = 180;
const GRABS = 5;
const TARGETS = 5;
const SHOWN = 50;
const REMEMBERED = 20;

interface Fish {
  id: number;
  chance: number;
  points: number;
  /** What the market gives for it. */
  coins: number;
}

const kinds: readonly Fish[] = [
  { id: 343, chance: 2, points: 40, coins: 80 },
  { id: 342, chance: 10, points: 12, coins: 25 },
  { id: 341, chance: 28, points: 5, coins: 10 },
  { id: 340, chance: 60, points: 2, coins: 4 },
];
const nameOf = (id: number) => itemRecord(id).name;
const pointsFor = (catches: Pieces) =>
  catches.reduce((sum, [id, count]) => sum + kinds.find(kind => kind.id === id)!.points * count, 0);

for (const { id, coins } of kinds) uses.set(id, (session, count) => reward(session, [[COIN, coins * count]]));

interface News {
  text: string;
  time: number;
  /** Of a grab, which has a log of its own. */
  isGrab: boolean;
}

class Fishing extends Raided {
  static readonly kept = 'fishing';
  /** Number of the contest, and when it began. */
  round = 0;
  began = 0;
  isOn = false;
  points = 0;
  /** By item: what lies in the basket, and what has been brought home. */
  basket = new Map<number, number>();
  atHome = new Map<number, number>();
  /** When there was the last fish, and the last way home. */
  reeled = 0;
  broughtHome = 0;
  news: News[] = [];
  /** The day of the last invitation: on his first one he finds the river by himself. */
  invited = today();
}

/** While he stands at the river he sees what happens. */
class Visit {
  isHere = false;
  /** Whom he may rob, and of what. */
  targets = new Map<string, Pieces>();
}

const stepOf = (session: Session) => (hasCard(session, 'fishing') ? GOLDEN_REEL : REEL);
const endOf = ({ began }: Fishing) => began + LENGTH;
const grabsLeft = (session: Session) => Math.max(GRABS - done(session, 'grabFish', 'today'), 0);

function add(catches: Map<number, number>, pieces: Pieces): void {
  for (const [id, count] of pieces) catches.set(id, (catches.get(id) ?? 0) + count);
}

/** All kinds, so that the player sees what there is to be had. */
const fishNet = (catches: ReadonlyMap<number, number>) => kinds.map(({ id }) => itemRecord(id, catches.get(id) ?? 0));

function note({ news }: Fishing, text: (string | number)[], time = now(), isGrab = false): void {
  news.unshift({ text: text.join(SEPARATOR), time, isGrab });
  if (news.length > REMEMBERED) news.pop();
}

// The contest.

function begin(session: Session, state: Fishing): void {
  const time = now();
  state.round++;
  state.isOn = true;
  state.began = time;
  state.reeled = time;
  state.broughtHome = time;
  state.raidedUntil = time;
  state.points = 0;
  state.basket = new Map();
  state.atHome = new Map();
  state.news = [];
  session.state(Visit).targets.clear();
}

/** How the others fish follows from their numbers and that of the contest. */
function pointsOf({ number }: Rival, state: Fishing): number {
  const share = (LEAD + Math.min(now() - state.began, LENGTH)) / (LEAD + LENGTH);
  return Math.floor((40 + ((number * 37 + state.round * 53) % 110)) * share);
}

const standing = (session: Session, state: Fishing): Ranked[] => ranking(session, other => pointsOf(other, state), state.points);

const tiers: readonly (readonly [last: number, coins: number])[] = [
  [1, 300],
  [2, 240],
  [3, 200],
  [10, 150],
  [20, 100],
  [50, 60],
  [PLAYERS + 1, 30],
];

/** Lets everything happen that has been due since the last time, and tells a player who stands there. */
function goOn(session: Session): void {
  const state = session.state(Fishing);
  if (!state.isOn) return;
  meetRaiders(session, state);
  fishUntil(session, state, now());
  if (now() >= endOf(state)) finish(session, state);
}

function fishUntil(session: Session, state: Fishing, time: number): void {
  const end = endOf(state);
  const step = stepOf(session);
  // Whatever happens at the very end is part of the final result.
  const isSeen = (moment: number) => session.state(Visit).isHere && moment < end;
  for (;;) {
    const fish = state.reeled + step;
    const home = state.broughtHome + HOMEWARD;
    if (Math.min(fish, home) > Math.min(time, end)) return;
    if (fish <= home) reel(session, state, fish, isSeen(fish));
    else bringHome(session, state, home, isSeen(home));
  }
}

function reel(session: Session, state: Fishing, time: number, isSeen: boolean): void {
  const { id, points } = oneOf(kinds, ({ chance }) => chance);
  state.reeled = time;
  state.points += points;
  add(state.basket, [[id, 1]]);
  did(session, 'fish');
  if (isSeen) session.push('GC_HAPPYFISH_UP_QUERY', { qiGanReward: ['钓起一尾{1}', nameOf(id)].join(SEPARATOR) });
}

function bringHome(session: Session, state: Fishing, time: number, isSeen: boolean): void {
  const fish = [...state.basket].filter(([, count]) => count > 0);
  state.broughtHome = time;
  state.basket = new Map();
  if (fish.length === 0) return;
  add(state.atHome, fish);
  give(session, fish);
  note(state, ['你的鱼篓已送回城中'], time);
  if (isSeen) session.push('GC_HAPPYFISH_FISH_GET', { list: records(fish) });
}

function meetRaiders(session: Session, state: Fishing): void {
  const raids = raidsSince(session, state, {
    every: RAIDS,
    prey(time) {
      if (time >= endOf(state)) return null;
      fishUntil(session, state, time);
      const best = kinds.find(({ id }) => state.basket.get(id));
      return best ? { id: best.id, guards: sidesOf(session, DEFENCE)[0] } : null;
    },
    lose: ({ prey }) => state.basket.set(prey, Math.floor(state.basket.get(prey)! / 2)),
  });
  for (const { uuid, time, isLost, prey } of raids) {
    const text = isLost ? '{1}打败了你的守军，抢走半数{2}' : '{1}想抢你的{2}，被守军击退';
    note(state, [text, rivalOf(uuid)!.name, nameOf(prey)], time, true);
  }
}

function finish(session: Session, state: Fishing): void {
  const visit = session.state(Visit);
  const { rank } = ownPlace(standing(session, state));
  const [, coins] = tiers.find(([last]) => rank <= last)!;
  state.isOn = false;
  send(session, '渔乐大赛奖励', ['渔乐大赛已经结束，主公位列第{1}名，奖励在此，请查收。', rank].join(SEPARATOR), [[COIN, coins]]);
  if (visit.isHere) session.push('GC_HAPPYFISH_FINISH_TIPS', { fishList: fishNet(state.atHome), rank, jiFen: state.points });
  visit.isHere = false;
}

// What the client is told.

const boardNet = ({ rank, role, value }: Ranked) => ({ rank: value > 0 ? rank : 0, roleBase: role, jiFen: value });

/** With what the others have on their hooks: one of them each minute. */
function newsOf(state: Fishing): News[] {
  const first = state.began - LEAD;
  const minutes = Math.floor((Math.min(now(), endOf(state)) - first) / 60);
  const others = Array.from({ length: minutes }, (_, i) => {
    const seed = state.round * 31 + i * 17;
    const fish = kinds[seed % (kinds.length - 1)];
    const { name } = rival(1 + (seed % PLAYERS));
    return { text: ['{1}钓起一尾{2}', name, nameOf(fish.id)].join(SEPARATOR), time: first + 60 * (i + 1), isGrab: false };
  });
  return [...state.news, ...others].sort((a, b) => b.time - a.time).slice(0, REMEMBERED);
}

const newsNet = (news: readonly News[]) => news.map(({ text, time }) => ({ desc: text, time: now() - time }));

function tell(session: Session): void {
  const state = session.state(Fishing);
  const { isOn, reeled, basket } = state;
  session.push('GC_HAPPYFISH_QUERY', {
    top3: standing(session, state)
      .slice(0, 3)
      .map(boardNet)
      .filter(({ rank }) => rank > 0),
    record: newsNet(newsOf(state)),
    fightCnt: grabsLeft(session),
    leftTime: isOn ? endOf(state) - now() : 0,
    qiGanTime: isOn ? reeled + stepOf(session) - now() : 0,
    fishTime: stepOf(session),
    fishList: fishNet(basket),
    isFish: Number(isOn),
    isActTequan: Number(hasCard(session, 'fishing')),
  });
}

// Robbing others.

/** A part of what somebody has caught: the best that so many points make. */
function lootOf(other: Rival, state: Fishing): Pieces {
  let points = 4 + Math.floor(pointsOf(other, state) / 6);
  return kinds.flatMap(kind => {
    const count = Math.floor(points / kind.points);
    points -= count * kind.points;
    return count > 0 ? [[kind.id, count] as const] : [];
  });
}

function tellTargets(session: Session, type: number): void {
  const state = session.state(Fishing);
  const { targets } = session.state(Visit);
  const others = shuffled(near(session, 4 * TARGETS)).slice(0, TARGETS);
  for (const other of others) targets.set(other.uuid, lootOf(other, state));
  const list = others.map(other => ({
    roleBase: roleOf(other),
    jiFen: pointsOf(other, state),
    fish: records(targets.get(other.uuid)!),
  }));
  session.push('GC_HAPPYFISH_FIGHT_QUERY', { type, list });
}

function foeOf(session: Session, uuid: string): Side[] {
  const foe = session.state(Visit).targets.has(uuid) && rivalOf(uuid);
  return foe && session.state(Fishing).isOn && grabsLeft(session) > 0 ? [rivalSide(foe)] : [];
}

export const fights: Feature['fights'] = {
  [GRAB]: {
    foes: foeOf,

    ended(session, [{ won }], uuid) {
      const state = session.state(Fishing);
      const visit = session.state(Visit);
      const loot = visit.targets.get(uuid)!;
      const { name } = rivalOf(uuid)!;
      did(session, 'grabFish');
      visit.targets.delete(uuid);
      // The river is out of sight until he comes back.
      visit.isHere = false;
      if (won) {
        add(state.basket, loot);
        state.points += pointsFor(loot);
      }
      note(state, [won ? '你打败了{1}的守军，满载而归' : '你想抢{1}的鱼，败兴而归', name], now(), true);
      return { items: won ? records(loot) : [], panelIDs: [PANEL] };
    },
  },
};

export const dots: Feature['dots'] = { [FEATURE]: session => grabsLeft(session) > 0 };
export const deeds: Feature['deeds'] = { fish: ['钓鱼{1}尾', PANEL, 10] };
export const path: Feature['path'] = [[52, 'fish', 1, '到河边垂钓，钓起一尾鱼']];

export const helps: Feature['helps'] = {
  209: () => [
    '来到河边，比赛便开始，持续十分钟。鱼竿会自行起落，无须看守。',
    '越稀有的鱼，积分越高。比赛结束时按积分排名发放奖励。',
    '鱼篓每隔一段时间送回城中。在此之前，其他主公可能前来抢鱼，请布好守鱼阵容。',
    '每日可抢夺他人五次，得胜即可取走他的鱼，并获得积分。',
    '背包中的鱼使用后可换取鱼鳞币。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.every(1000, () => goOn(session));
    const state = session.state(Fishing);
    if (state.invited === today() || !isOpen(session, FEATURE)) return;
    state.invited = today();
    session.push('GC_HAPPYFISH_OPEN_TIPS', {
      showItem: records([[COIN, tiers[0][1]], ...kinds.map(({ id }) => [id, 1] as const)]),
    });
  },

  CG_HAPPYFISH_QUERY(session) {
    const state = session.state(Fishing);
    const visit = session.state(Visit);
    const wasHere = visit.isHere;
    goOn(session);
    // Whoever has stood there until the end is shown how it has ended.
    if (!state.isOn && !wasHere) begin(session, state);
    visit.isHere = state.isOn;
    tell(session);
  },

  CG_HAPPYFISH_LEAVE: session => void (session.state(Visit).isHere = false),

  CG_HAPPYFISH_FIGHT_QUERY(session, { type }) {
    goOn(session);
    if (session.state(Fishing).isOn) tellTargets(session, type);
    else announce(session, '本场比赛已经结束');
  },

  CG_HAPPYFISH_FIGHT_RECORD_QUERY(session) {
    goOn(session);
    const { news } = session.state(Fishing);
    session.push('GC_HAPPYFISH_FIGHT_RECORD_QUERY', { record: newsNet(news.filter(({ isGrab }) => isGrab)) });
  },

  CG_HAPPYFISH_BOARD_QUERY(session) {
    goOn(session);
    const list = standing(session, session.state(Fishing));
    session.push('GC_HAPPYFISH_BOARD_QUERY', {
      list: list
        .slice(0, SHOWN)
        .map(boardNet)
        .filter(({ rank }) => rank > 0),
      myRank: boardNet(ownPlace(list)),
      dclist: tiers.map(([last, coins], i) => ({
        id: i + 1,
        minRank: firstPlace(tiers, i),
        maxRank: last,
        items: records([[COIN, coins]]),
      })),
    });
  },
};

/*
 * Keeps the player's climb in the towers and answers the client's questions about them. `Tower`
 * holds the state, and `towerOf` picks the climb from it by number, 0 being the tower of all
 * camps, so both kinds share the code for floors and rewards. Requests in `answers` read or change
 * that state and send it back, or begin a fight, whose `refuses` can turn it down and whose
 * `ended` moves the climb on. Foes, rewards and replays are not stored but worked out from the
 * floor.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, countOf, give, pay, purses, records } from '../../../server/bag';
import { type Fight, fight, play, type Side } from '../../../server/battle';
import { now, today } from '../../../server/clock';
import { did, done, hadDone, reached } from '../../../server/deeds';
import type { Board } from '../../../server/feature';
import { rivals } from '../../../server/ranking';
import { regrown, untilNext } from '../../../server/regrowth';
import { monsterSide, ofPower, powerOfSide, rivalSide } from '../../../server/sides';
import { powerOf, type Rival, rival, roleOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { begin } from '../battle/server';
import { loveIcons } from '../confidant/server';
import { BillboardDefine } from '../ranking/BillboardDefine';
import { CAMPS_OPEN_ABOVE, campOf } from './camps';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN } = ItemDefine;
const CLIMB = CombatDefine.COMBAT_TYPE5;
const PANEL = 15;
const CAMP_PANEL = 8053;
const TRIAL_PANEL = 5030;

/**
 * The last floor. Whoever has passed it stands on 1000, where `floorsFrom` gives an empty list and
 * `isAhead` refuses to fight.
 */
const TOP = 999;
/** So many floors are told at once. */
const AHEAD = 12;
/** Floors from one reward to the next, and how many of them are shown. */
const STEP = 10;
/**
 * With nothing taken yet, the list runs from floor 10 to floor 150.
 */
const SHOWN = 15;

const KEY = 134;
const MOST_KEYS = 20;
const KEY_PRICE = 25;
/**
 * One key in 600 seconds, until there are `MOST_KEYS`.
 */
const GROWTH = { every: 600, most: MOST_KEYS };

const TOWERS = [1, 2, 3, 4, 5, 6];
/**
 * Victories a day in one tower. Defeats do not count, as `ended` notes `campTower` only after a
 * win.
 */
const CAMP_FIGHTS = 10;

/**
 * `Tower` has these two fields as well and so serves as the climb of tower 0.
 */
interface Climb {
  /**
   * The floor to be fought next; the one below it is the highest passed.
   */
  floor: number;
  /** Floors whose reward was taken. */
  claimed: number[];
}

/** How high the player stands, in the tower of all camps and in those of the camps. */
class Tower {
  static readonly kept = 'tower';
  floor = 1;
  claimed: number[] = [];
  keys = MOST_KEYS;
  /** Up to when keys have been counted. */
  counted = now();
  /**
   * Each tower gets an object of its own, because `floor` and `claimed` are changed in place.
   */
  camps = new Map<number, Climb>(TOWERS.map(tower => [tower, { floor: 1, claimed: [] }]));

  /**
   * A player who is not new has 312 floors behind him and the rewards up to 300 taken, so that of
   * 310 is waiting and the camps' towers are open to him. In those he stands between floors 11 and
   * 18: tower 1 gives 10 + 7 = 17, tower 2 gives 10 + 14 % 9 = 15.
   */
  begin(session: Session): void {
    if (session.isNew) return;
    this.floor = 313;
    // Notes the floors passed as a deed, as `ended` does with `reached` after a real victory.
    hadDone(session, 'climb', this.floor - 1);
    for (let floor = STEP; floor <= CAMPS_OPEN_ABOVE; floor += STEP) this.claimed.push(floor);
    for (const tower of TOWERS) this.camps.set(tower, { floor: 10 + ((tower * 7) % 9), claimed: [] });
  }
}

/**
 * A number without a tower gets a new climb on floor 1, which is not kept.
 */
const towerOf = (session: Session, camp: number): Climb =>
  camp === 0 ? session.state(Tower) : (session.state(Tower).camps.get(camp) ?? { floor: 1, claimed: [] });

/** What is there of them, and the seconds until the next one. */
function keysOf(session: Session): { keys: number; left: number } {
  // Keys grow only when somebody asks. The new count and the time up to which it holds are stored
  // together, as storing one alone would count the same minutes twice or lose them.
  const tower = session.state(Tower);
  [tower.keys, tower.counted] = regrown(tower.keys, tower.counted, GROWTH);
  return { keys: tower.keys, left: untilNext(tower.keys, tower.counted, GROWTH) };
}

// Lets the functions of the bag treat keys like other items, although the count lives in `Tower`
// and grows with time.
purses.set(KEY, {
  count: session => keysOf(session).keys,
  set(session, count) {
    // Those that have come meanwhile are counted before.
    keysOf(session);
    session.state(Tower).keys = count;
  },
});

/** Whoever has lost there today has to grow first: nothing calls him back before tomorrow. */
const hasLost = (session: Session, tower: number): boolean => done(session, `towerLost${tower}`, 'today') > 0;

// The floors.

/** Each floor is a little harder than the last. In the tower of a camp there are fewer heroes to choose from. */
const foesAt = (camp: number, floor: number): Side =>
  camp === 0
    ? ofPower(monsterSide(8 + floor / 4), 50_000 + 13_500 * floor)
    : ofPower(monsterSide(60 + floor), 300_000 + 45_000 * floor);

/**
 * Floor 20 in the tower of a camp gives 2000 of `ITEM_GOLD`, 15 of `ITEM_YINGHUN`, 10 of
 * `ITEM_ZUANSHI` because 20 can be divided by 5, and 20 of `ITEM_JINJIEGUO`, which tower 0 does
 * not give.
 */
const rewardOf = (camp: number, floor: number): Pieces => [
  [ITEM_GOLD, 1000 + 50 * floor],
  [ITEM_YINGHUN, 10 + Math.floor(floor / 4)],
  ...(floor % 5 === 0 ? ([[ITEM_ZUANSHI, 10]] as const) : []),
  ...(camp > 0 ? ([[ITEM_JINJIEGUO, 20]] as const) : []),
];
/**
 * The same in every tower. Only the gold grows: 1000 for floor 10, 3000 for floor 30.
 */
const milestoneOf = (floor: number): Pieces => [
  [ITEM_ZUANSHI, 50],
  [ITEM_ZHAOJINLIN, 1],
  [ITEM_GOLD, 100 * floor],
];

/** The figure on the map of a floor: one of its guards. */
export const bodyOf = ({ fighters }: Side, floor: number): string => fighters[floor % fighters.length].body;

/**
 * Fewer than `AHEAD` remain near the top: from 995 there are 1000 - 995 = 5, and from 1000 none.
 */
const floorsFrom = (camp: number, from: number) =>
  Array.from({ length: Math.min(AHEAD, TOP + 1 - from) }, (_, i) => {
    return { lv: from + i, bodyID: bodyOf(foesAt(camp, from + i), from + i) };
  });

/** Those who stand on a floor, as its details show them. */
export const foeRecords = ({ fighters }: Side) =>
  fighters.map(({ id, name, icon, body, camp, army, lv, star, ...strength }) => {
    // `strength` is what remains of a fighter once the fields named above are taken out, and
    // `powerOf` turns it into one number.
    return { id, fatherID: id, name, icon, body, camp, job: army, lv, star, rating: 2, zhandouli: powerOf(strength) };
  });

/** What the player has not taken yet, the next ones first. */
function milestones({ floor, claimed }: Climb) {
  const open: { lv: number; items: ReturnType<typeof records>; state: number }[] = [];
  // A reward is ready once its floor lies below the player's: on floor 20 that of 20 still has
  // state 0, on floor 21 it has 1. The last one is for 990.
  for (let lv = STEP; lv < TOP && open.length < SHOWN; lv += STEP)
    if (!claimed.includes(lv)) open.push({ lv, items: records(milestoneOf(lv)), state: Number(lv < floor) });
  return open;
}
/**
 * The list goes upwards, so if its first entry is not ready, none after it is. An empty list gives
 * false.
 */
const hasReward = (climb: Climb): boolean => milestones(climb)[0]?.state === 1;

function claim(session: Session, camp: number, lv: number): void {
  const climb = towerOf(session, camp);
  // Checks the client's number against the list. A reward already taken is missing there, and so
  // is a floor like 15 that has none; one beyond the first `SHOWN` has to wait until earlier ones
  // are taken.
  if (!milestones(climb).some(open => open.lv === lv && open.state === 1)) return;
  climb.claimed.push(lv);
  give(session, milestoneOf(lv));
}

// The towers of the camps.

const isHigh = (session: Session): boolean => session.state(Tower).floor > CAMPS_OPEN_ABOVE;
const OPEN_AT_ONCE = 3;
/** Those that are open, and the one that follows tomorrow. */
const shownToday = (): number[] => [0, 1, 2, 3].map(i => TOWERS[(today() + i) % TOWERS.length]);
/**
 * If `today()` leaves a remainder of 4, towers 5, 6, 1 and 2 are shown; the first three are open
 * and 2 follows tomorrow.
 */
const isOpenToday = (tower: number): boolean => shownToday().slice(0, OPEN_AT_ONCE).includes(tower);
const leftToday = (session: Session, tower: number): number =>
  Math.max(CAMP_FIGHTS - done(session, `campTower${tower}`, 'today'), 0);
/**
 * A reward calls him back even after a defeat, but remaining fights do not. He may still fight
 * then, as `refuses` does not ask `hasLost`.
 */
const isCampRed = (session: Session, tower: number): boolean =>
  isHigh(session) &&
  isOpenToday(tower) &&
  (hasReward(towerOf(session, tower)) || (leftToday(session, tower) > 0 && !hasLost(session, tower)));

/**
 * Keys call him back only when their store is full and no more would grow.
 */
const isClimbRed = (session: Session): boolean =>
  hasReward(session.state(Tower)) || (keysOf(session).keys >= MOST_KEYS && !hasLost(session, 0));
/**
 * The trial tower is asked through the dots of the features, so nothing of its state is needed
 * here.
 */
const isTrialRed = (session: Session): boolean =>
  session.features.some(({ dots }) => dots?.[RoleSystemId.ROLE_SYSTEM_ID10021]?.(session));

// What the client is told.

function tellHub(session: Session, isQuery: number): void {
  // Four entries, of which the last has `isOpen` 0 and announces tomorrow's tower. For a player
  // who is not high enough they are sent all the same, with `nowLv` from his climb.
  const camps = shownToday().map(copyID => ({
    copyID,
    camp: 1,
    desc: '明日开放',
    isRed: Number(isCampRed(session, copyID)),
    nowLv: towerOf(session, copyID).floor,
    isOpen: Number(isOpenToday(copyID)),
    panelID: CAMP_PANEL,
  }));
  const climb = { isRed: Number(isClimbRed(session)), nowLv: session.state(Tower).floor, isOpen: 1, panelID: PANEL };
  const trial = { camp: 1, isRed: Number(isTrialRed(session)), isOpen: 1, panelID: TRIAL_PANEL };
  // `isQuery` is 1 when the client has asked and 0 when the list is sent along after a reward.
  session.push('GC_CAMPTOWER_LIST', { list: [...camps, climb, trial], isQuery });
}

/**
 * The floors go out from the player's own one upwards, the order that `stacked` takes and turns
 * round.
 */
function tell(session: Session): void {
  const { keys, left } = keysOf(session);
  const tower = session.state(Tower);
  session.push('GC_HUANGJINGTOWER_QUERY', {
    tili: keys,
    refreshTiliTime: left,
    list: floorsFrom(0, tower.floor),
    hasReward: Number(hasReward(tower)),
    loveIcon: loveIcons(session, 'climb'),
  });
}

/**
 * A closed tower reports no fights left, whatever `leftToday` would say.
 */
function tellCamp(session: Session, copyID: number): void {
  const climb = towerOf(session, copyID);
  session.push('GC_CAMPTOWER_QUERY', {
    data: {
      copyID,
      list: floorsFrom(copyID, climb.floor),
      leftCnt: isOpenToday(copyID) ? leftToday(session, copyID) : 0,
      hasReward: Number(hasReward(climb)),
    },
  });
}

function tellMilestones(session: Session): void {
  const tower = session.state(Tower);
  // The message for this tower has other field names than that of the camps: the floor serves as
  // both `id` and `needLv`, and `state` goes out as `status`.
  const list = milestones(tower).map(({ lv, items, state }) => ({ id: lv, reward: items, status: state, needLv: lv }));
  session.push('GC_HUANGJINGTOWER_REWARD_QUERY', { list, lvMax: tower.floor - 1 });
}

function tellCampMilestones(session: Session, copyID: number): void {
  const climb = towerOf(session, copyID);
  // `nowLv` is the highest floor passed here, whereas in `tellHub` it is the floor on which he
  // stands.
  session.push('GC_CAMPTOWER_TONGGUAN_QUERY', { copyID, nowLv: climb.floor - 1, list: milestones(climb) });
}

// Fighting.

/** Whoever fights once more after a victory goes on to the next floor. */
function isAhead(session: Session, climb: Climb, param: string): boolean {
  // A lower floor is let through too, since `foes` goes by the climb and not by `param`. After a
  // victory on 20 a repeated request still says 20, but the foes are those of 21. A request for 22
  // is refused.
  if (climb.floor <= TOP && Number(param) <= climb.floor) return false;
  announce(session, climb.floor > TOP ? '您已登上塔顶' : '请先通过下面的楼层');
  return true;
}

const climbing: Fight = {
  refuses(session, param) {
    if (isAhead(session, session.state(Tower), param)) return true;
    // One key has to be there, but it is taken in `ended` and only after a victory, so a defeat
    // costs nothing.
    if (countOf(session, KEY) > 0) return false;
    announce(session, '没有钥匙了，每十分钟会得到一把');
    return true;
  },
  foes: session => [foesAt(0, session.state(Tower).floor)],
  ended(session, [{ won }]) {
    const tower = session.state(Tower);
    // Worked out before `floor` goes up, as it belongs to the floor just won. The deed below is
    // noted before that step for the same reason.
    const reward = won ? rewardOf(0, tower.floor) : [];
    if (won) {
      pay(session, [[KEY, 1]]);
      reached(session, 'climb', tower.floor);
      tower.floor++;
      give(session, reward);
    } else did(session, 'towerLost0');
    return { items: records(reward), panelIDs: [PANEL] };
  },
};

/**
 * Makes the rules for one camp's tower. No key is needed here; the opening days and the victories
 * of the day set the limit.
 */
const ofCamp = (tower: number): Fight => ({
  refuses(session, param) {
    if (isAhead(session, towerOf(session, tower), param)) return true;
    const isClosed = !isHigh(session) || !isOpenToday(tower);
    if (!isClosed && leftToday(session, tower) > 0) return false;
    announce(session, isClosed ? '此塔今日不开放' : '今日挑战次数已用完');
    return true;
  },
  // Goes by the camp and not by the number of the tower: tower 1 admits heroes of camp 3, and
  // tower 3 those of camp 1.
  admits: ({ camp }) => camp === campOf(tower),
  editor: () => ({ combatDesc: '只有此塔的武将可以上阵' }),
  foes: session => [foesAt(tower, towerOf(session, tower).floor)],
  ended(session, [{ won }]) {
    const climb = towerOf(session, tower);
    const reward = won ? rewardOf(tower, climb.floor) : [];
    if (won) {
      did(session, `campTower${tower}`);
      climb.floor++;
      give(session, reward);
    } else did(session, `towerLost${tower}`);
    return { items: records(reward), panelIDs: [CAMP_PANEL] };
  },
});

/**
 * Relies on the six types being consecutive numbers. Tower 3 gets `COMBAT_TYPE32` + 2, which must
 * equal the `COMBAT_TYPE34` that `campType` names for it.
 */
const campFight = (tower: number) => CombatDefine.COMBAT_TYPE32 + tower - 1;
export const fights: Feature['fights'] = {
  [CLIMB]: climbing,
  ...Object.fromEntries(TOWERS.map(tower => [campFight(tower), ofCamp(tower)])),
};

// The others.

const board: Board = { own: session => session.state(Tower).floor - 1, other: ({ lv }) => Math.round(lv * 3.6) };
/**
 * A rival's height follows from his level and number. At level 100 and number 5 he has passed 40 +
 * 15 % 7 = 41 floors in tower 3; the remainder makes his height differ from tower to tower.
 */
const campBoard = (tower: number): Board => ({
  own: session => towerOf(session, tower).floor - 1,
  other: ({ lv, number }) => Math.round(lv / 2.5) + ((number * tower) % 7),
});
export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_ZAVO]: board,
  ...Object.fromEntries(TOWERS.map(tower => [BillboardDefine.ROLE_TYPE_CAMPTOWER1 + tower - 1, campBoard(tower)])),
};

/**
 * The first part of a replay's id, by which `CG_COMBAT_LOOK_VIDEO` knows its own.
 */
const REPLAY = 'tower';
const REPLAYS = 5;
/**
 * The seeds 1 to 4 are tried, and the first with which the rival wins is used.
 */
const TRIES = 4;

/** How he has passed it: not always at the first attempt. */
const passedBy = (other: Rival, floor: number) =>
  Array.from({ length: TRIES }, (_, i) => i + 1).find(seed => fight(rivalSide(other), foesAt(0, floor), seed).won);

/** Those who have done it and are weakest are the best to learn from. */
function replaysOf(floor: number) {
  // An id such as `tower-12-5-2` says all that is needed to fight it again: floor 12, rival 5,
  // seed 2.
  const list: { roleBase: ReturnType<typeof roleOf>; videoUuid: string }[] = [];
  for (const other of rivals().reverse()) {
    if (list.length === REPLAYS) break;
    // The board rules out rivals who have not come so far, which saves their fights. Seeds start
    // at 1, so a missing seed is the only one that fails the test below.
    const seed = board.other(other) >= floor ? passedBy(other, floor) : undefined;
    if (seed) list.push({ roleBase: roleOf(other), videoUuid: [REPLAY, floor, other.number, seed].join('-') });
  }
  return list;
}

export const deeds: Feature['deeds'] = { climb: ['登上通天塔{1}层', PANEL, 3] };
export const path: Feature['path'] = [
  [20, 'climb', 3, '登上通天塔{1}层'],
  [33, 'climb', 8, '登上通天塔{1}层'],
];
export const dots: Feature['dots'] = {
  // One dot stands for the whole group: the main tower, the camps' towers shown today and the
  // trial tower.
  [RoleSystemId.ROLE_SYSTEM_ID309]: session =>
    isClimbRed(session) || shownToday().some(tower => isCampRed(session, tower)) || isTrialRed(session),
};
export const plays: Feature['plays'] = { 246: session => ({ arg: session.state(Tower).floor }) };

/**
 * The numbers in these texts are written out by hand and have to change along with `GROWTH`,
 * `STEP`, `CAMPS_OPEN_ABOVE`, `OPEN_AT_ONCE` and `CAMP_FIGHTS`.
 */
export const helps: Feature['helps'] = {
  15: () => [
    '逐层挑战守塔之敌，获胜方可登上更高一层。',
    '每次获胜用去一把钥匙；钥匙每十分钟恢复一把，也可用元宝购买。',
    '每十层有一份通关奖励。逢一、二之层须亲自布阵，其余可以快速战斗。',
  ],
  106: () => [
    '通天塔登上三百层之后，六座阵营之塔轮流开放，每日三座。',
    '每座塔只许一个阵营的武将入内，每日可获胜十次。',
    '试炼塔另有星级与商店，可从此处前往。',
  ],
};

export const answers: Answers = {
  CG_CAMPTOWER_LIST: session => tellHub(session, 1),
  CG_HUANGJINGTOWER_QUERY: tell,
  CG_CAMPTOWER_QUERY: (session, { copyID }) => tellCamp(session, copyID),

  CG_HUANGJINGTOWER_FIGHT_QUERY(session, { lv }) {
    // The fight takes its foes and reward from the same functions, so the details agree with what
    // he meets there.
    const side = foesAt(0, lv);
    session.push('GC_HUANGJINGTOWER_FIGHT_QUERY', {
      lv,
      zhandouli: powerOfSide(side),
      monsterList: foeRecords(side),
      rewardList: records(rewardOf(0, lv)),
    });
  },

  // Does the same for a camp's tower and adds the combat type, which differs from tower to tower.
  CG_CAMPTOWER_FIGHT_QUERY(session, { copyID, lv }) {
    const side = foesAt(copyID, lv);
    session.push('GC_CAMPTOWER_FIGHT_QUERY', {
      data: {
        copyID,
        lv,
        zhandouli: powerOfSide(side),
        monsterList: foeRecords(side),
        rewardList: records(rewardOf(copyID, lv)),
        combatType: campFight(copyID),
      },
    });
  },

  CG_HUANGJINGTOWER_QUERY_FIGHT_DATA: (session, { lv }) =>
    session.push('GC_HUANGJINGTOWER_QUERY_FIGHT_DATA', { lv, list: replaysOf(lv) }),

  // Fights the battle again from the parts of the id and plays it as a video. Nothing is written
  // to the climb here. An id of another kind is left alone.
  CG_COMBAT_LOOK_VIDEO(session, { videoUuid, type: lookType }) {
    const [kind, floor, number, seed] = videoUuid.split('-');
    if (kind !== REPLAY) return;
    const battle = fight(rivalSide(rival(Number(number))), foesAt(0, Number(floor)), Number(seed));
    play(session, battle, { type: CLIMB, isVideo: 1, lookType, panelIDs: [PANEL] });
  },

  // Uses the same combat type as a fight by hand. The floor is turned into text because `refuses`
  // reads it as `param`.
  CG_HUANGJINGTOWER_SAODANG: (session, { lv }) => begin(session, CLIMB, String(lv), true),
  CG_CAMPTOWER_SAODANG: (session, { copyID, lv }) => begin(session, campFight(copyID), String(lv), true),

  CG_HUANGJINGTOWER_BUY_TILI_QUERY: session =>
    session.push('GC_HUANGJINGTOWER_BUY_TILI_QUERY', {
      needItemID: ITEM_ZUANSHI,
      needItemCnt: KEY_PRICE,
      buyItem: itemRecord(KEY),
    }),

  CG_HUANGJINGTOWER_BUY_TILI_DO(session, { buyCnt }) {
    // The count is checked first, since 0 or less would make a price that is no price. Three keys
    // cost 75; if `charge` fails, no key is given and nothing is sent.
    if (buyCnt < 1 || !charge(session, [[ITEM_ZUANSHI, KEY_PRICE * buyCnt]])) return;
    give(session, [[KEY, buyCnt]]);
    tell(session);
  },

  CG_HUANGJINGTOWER_REWARD_QUERY: tellMilestones,

  // The list goes out even if `claim` did nothing, so the client always gets the present state.
  // The hub follows because its red dot may have changed.
  CG_HUANGJINGTOWER_REWARD_GET(session, { id }) {
    claim(session, 0, id);
    tellMilestones(session);
    session.push('GC_HUANGJINGTOWER_REWARD_GET', { hasReward: Number(hasReward(session.state(Tower))) });
    tellHub(session, 0);
  },

  CG_CAMPTOWER_TONGGUAN_QUERY: (session, { copyID }) => tellCampMilestones(session, copyID),

  // Three views depend on the claim: the list of rewards, the tower with its `hasReward`, and the
  // dot in the hub.
  CG_CAMPTOWER_TONGGUAN_GET(session, { copyID, lv }) {
    claim(session, copyID, lv);
    tellCampMilestones(session, copyID);
    tellCamp(session, copyID);
    tellHub(session, 0);
  },
};

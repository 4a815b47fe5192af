/*
 * Holds the rules of the trial tower and answers the client's requests about it. A Trial per
 * session keeps the progress, stars, claims and purchases, while guards, rewards and star
 * conditions are worked out from the floor number and, on some floors, the hour. A battle passes
 * through refuses, foes and ended, and ended moves the floor and adds stars. Reward lists and red
 * dots derive from the star total by way of open. Claims and purchases change the state first and
 * then send the list again, so that the client sees the result.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give, records } from '../../../../server/bag';
import type { Battle, Fight, Side } from '../../../../server/battle';
import { HOUR, now } from '../../../../server/clock';
import { did, done, reached } from '../../../../server/deeds';
import { inParts } from '../../../../server/parts';
import { monsterSide, ofPower, powerOfSide } from '../../../../server/sides';
import { itemRecord, worth } from '../../../../server/world/items';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { begin } from '../../battle/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';
import { sell } from '../../shop/server';
import { bodyOf, foeRecords } from '../server';
import { RECORD, REWARDS } from './redStates';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN } = ItemDefine;
const TRIAL = CombatDefine.COMBAT_TYPE65;
const PANEL = 5030;
const TOP = 200;
const AHEAD = 12;
const AGAIN = 10;

/** Stars from one reward to the next, and how many of them are shown. */
const STEP = 6;
const SHOWN = 12;

class Trial {
  static readonly kept = 'trialTower';
  /**
   * The next floor to pass, so floor - 1 are behind the player. It reaches 201 once all 200 are
   * passed.
   */
  floor = 1;
  /** Which of the two further stars each passed floor has: 1, 2, or 3 for both. */
  states = new Map<number, number>();
  claimed: number[] = [];
  hasRecord = false;
  recorded: number[] = [];
  /** Pieces bought, by the number of the offer. */
  bought = new Map<number, number>();

  begin(session: Session): void {
    // A new player starts at floor 1 without stars; the others get a climb that is already under
    // way.
    if (session.isNew) return;
    this.floor = 48;
    // The states run 3, 2, 1, 0 and over again, which makes 8 stars for every four floors and 95
    // for the 47 passed here.
    for (let floor = 1; floor < this.floor; floor++) this.states.set(floor, (floor * 7) % 4);
    // Stops one step short: with 95 stars the steps up to 84 count as claimed, and 90 is left
    // ready to take.
    for (let stars = STEP; stars <= this.stars - STEP; stars += STEP) this.claimed.push(stars);
    reached(session, 'trial', this.floor - 1);
  }

  get stars(): number {
    return [...this.states.values()].reduce((sum, state) => sum + starsOf(state), 0);
  }
}

/**
 * Passing a floor is worth one star in itself, and each bit of the state adds one, so state 0
 * gives 1 star and state 3 gives 3.
 */
const starsOf = (state: number): number => [1, 2, 2, 3][state];

// The floors.

const guardsAt = (floor: number, share = 1) =>
  ofPower(monsterSide(40 + floor), (150_000 + 20_000 * floor + 1_100 * floor ** 2) * share);

/** Every fifth floor has two teams, which relieve each other each hour. Whoever is on duty comes first. */
function guardsOf(floor: number): Side[] {
  const first = guardsAt(floor);
  if (floor % 5 !== 0) return [first];
  // The relief is built from the next floor at 95 percent. For floor 5 that is 309,600 * 0.95 =
  // 294,120 against 277,500 for its own team.
  const teams = [first, guardsAt(floor + 1, 0.95)];
  // In even hours the floor's own team comes first, in odd hours the other. The order matters, as
  // foes sends only the first team into battle.
  return Math.floor(now() / HOUR) % 2 === 0 ? teams : teams.reverse();
}

/**
 * Grows by 5 every fifth floor: floor 4 brings 20, floor 5 brings 25 and floor 12 brings 30.
 */
const firstReward = (floor: number): Pieces => [[ITEM_ZUANSHI, 20 + 5 * Math.floor(floor / 5)]];
const rewardOf = (floor: number): Pieces => [
  [ITEM_GOLD, 5000 + 500 * floor],
  [ITEM_YINGHUN, 20 + 2 * floor],
  ...(floor % 3 === 0 ? ([[ITEM_JINJIEGUO, 20]] as const) : []),
];

// What the stars ask for: the text with its values, and whether a battle has met it.

interface Condition {
  words: string;
  isMet(battle: Battle): boolean;
}
/**
 * Looked up by army - 1, so the order has to follow the army numbers 1 to 4.
 */
const troops = ['弓兵', '枪兵', '骑兵', '盾兵'];

/**
 * Floor 13 asks for 13 % 4 + 1 = 2, the second kind of troops, and for 1 + 1 = 2 heroes of it.
 */
function ofTroops(floor: number): Condition {
  const army = (floor % 4) + 1;
  const count = 1 + (floor % 2);
  const isMet = ({ replay: [{ fighters }] }: Battle) => fighters.filter(hero => hero.army === army).length >= count;
  return { words: ['至少上阵{1}名{2}', count, troops[army - 1]].join('-'), isMet };
}

function ofSkill(floor: number): Condition {
  if (floor % 2 === 0) return { words: ['至少{1}名武将存活', 5].join('-'), isMet: ({ left }) => left.length >= 5 };
  // The round of the last frame is the length of the battle. Without frames it counts as 0, which
  // meets the condition.
  return { words: ['在{1}回合内获胜', 6].join('-'), isMet: ({ frames }) => (frames.at(-1)?.round ?? 0) <= 6 };
}

function conditions(session: Session, floor: number): string {
  // Undefined for a floor not yet passed, and JSON.stringify then leaves the key out.
  const starState = session.state(Trial).states.get(floor);
  return JSON.stringify({ desc1: '战胜守塔之敌', desc2: ofTroops(floor).words, desc3: ofSkill(floor).words, starState });
}

// Fighting.

const leftToday = (session: Session) => Math.max(AGAIN - done(session, 'trialAgain', 'today'), 0);
/** Its second part says where the player has come from. */
const floorOf = (param: string) => Number(param.split('|')[0]);

const fight: Fight = {
  refuses(session, param) {
    const { floor } = session.state(Trial);
    const wanted = floorOf(param);
    // The integer check also turns away text that Number makes NaN. TOP is needed because floor
    // goes on to 201.
    const isOpen = Number.isInteger(wanted) && wanted >= 1 && wanted <= Math.min(floor, TOP);
    // Only passed floors use up the daily fights; the next new floor can be tried without limit.
    const isDone = wanted < floor && leftToday(session) === 0;
    if (!isOpen) announce(session, '请先通过下面的楼层');
    else if (isDone) announce(session, '今日再次挑战次数已用完');
    return !isOpen || isDone;
  },
  foes: (_, param) => guardsOf(floorOf(param)).slice(0, 1),
  editor: (session, param) => ({ combatDesc: conditions(session, floorOf(param)) }),

  ended(session, [battle], param) {
    const trial = session.state(Trial);
    const floor = floorOf(param);
    // Has to be settled before trial.floor moves on below.
    const isFirst = floor === trial.floor;
    // A defeat costs nothing: no daily fight is counted and no state changes.
    if (!battle.won) return { panelIDs: [PANEL] };
    const first = isFirst ? firstReward(floor) : [];
    const reward = [...first, ...rewardOf(floor)];
    give(session, reward);
    const state = (ofTroops(floor).isMet(battle) ? 1 : 0) + (ofSkill(floor).isMet(battle) ? 2 : 0);
    // Bits are only added, so a repeat that meets just the second condition turns state 1 into 3
    // and never loses a star.
    trial.states.set(floor, (trial.states.get(floor) ?? 0) | state);
    if (isFirst) {
      trial.floor++;
      reached(session, 'trial', floor);
    } else did(session, 'trialAgain');
    // The first-time reward leads the list, and its length tells the client where the usual items
    // start: 1 on a first pass, 0 on a repeat.
    return { items: records(reward), panelIDs: [PANEL], param: JSON.stringify({ firstRewardIdx: first.length }) };
  },
};
export const fights: Feature['fights'] = { [TRIAL]: fight };

// What stars bring.

const prizeOf = (stars: number): Pieces => [
  [ITEM_ZUANSHI, 60],
  [ITEM_GOLD, 500 * stars],
  [ITEM_JINJIEGUO, 100],
];
const recordOf = (stars: number): Pieces => [
  [ITEM_ZUANSHI, 120],
  [ITEM_ZHAOJINLIN, 1],
  [ITEM_GOLD, 1000 * stars],
];

/**
 * Lists the unclaimed steps in rising order, ready or not. With 95 stars and claims up to 84 it
 * starts at 90 with status 1, followed by 96 with status 0. Because of that order the first entry
 * tells whether anything is ready.
 */
function open(claimed: readonly number[], prize: (stars: number) => Pieces, reached: number, most = SHOWN) {
  const steps: number[] = [];
  // The last step is 600, three stars on each of the 200 floors.
  for (let stars = STEP; stars <= TOP * 3 && steps.length < most; stars += STEP) if (!claimed.includes(stars)) steps.push(stars);
  return steps.map(stars => ({
    id: stars,
    reward: records(prize(stars)),
    status: Number(stars <= reached),
    needStar: stars,
  }));
}
const rewardsOf = ({ claimed, stars }: Trial) => open(claimed, prizeOf, stars);
const recordsOf = ({ recorded, stars }: Trial, most = SHOWN) => open(recorded, recordOf, stars, most);

function redState(session: Session): number {
  const trial = session.state(Trial);
  const hasReward = rewardsOf(trial)[0]?.status === 1;
  const hasRecorded = trial.hasRecord && recordsOf(trial)[0]?.status === 1;
  // The two bits never overlap, so adding them is the same as combining them: 2, 4 or 6, and 0 for
  // nothing.
  return (hasReward ? REWARDS : 0) + (hasRecorded ? RECORD : 0);
}

const product = sell(
  { name: '试炼秘录', cost: 68, icon: ITEM_ZUANSHI },
  session => {
    // Set before tellRecord, which reads it for isBuy.
    session.state(Trial).hasRecord = true;
    tellRecord(session);
  },
  session => session.state(Trial).hasRecord,
);

function tellRewards(session: Session): void {
  const trial = session.state(Trial);
  session.push('GC_SHILIAN_TOWER_REWARD_QUERY', { sumStar: trial.stars, list: rewardsOf(trial) });
}

function tellRecord(session: Session): void {
  const trial = session.state(Trial);
  session.push('GC_SHILIAN_TOWER_GIFT_QUERY', {
    isBuy: Number(trial.hasRecord),
    buyData: product,
    giftList: recordsOf(trial),
  });
}

// The shop.

/** The item, how many of it at once, how often, from which floor on, and the share of the price in percent. */
const goods: readonly (readonly [item: number, count: number, most: number, floor: number, share: number])[] = [
  [ITEM_JINJIEGUO, 1, 20, 1, 100],
  [ITEM_YINGHUN, 100, 20, 1, 80],
  [120, 1, 10, 5, 100],
  [136, 1, 10, 10, 75],
  [116, 5, 10, 15, 100],
  [ITEM_ZHAOJINLIN, 1, 10, 20, 100],
  [124, 1, 5, 25, 90],
  [126, 5, 5, 30, 100],
  [125, 1, 5, 40, 85],
  [158, 1, 5, 50, 100],
  [121, 1, 3, 60, 80],
  [159, 1, 2, 80, 100],
];
const SILVER = 1000;
/**
 * Rounded up to whole coins. A worth of 7, one piece at 75 percent, costs 7 * 1000 * 75 / 100 =
 * 5250.
 */
const priceOf = (item: number, count: number, share: number) => Math.ceil((worth(item) * count * SILVER * share) / 100);

function tellShop(session: Session): void {
  const { floor, bought } = session.state(Trial);
  // An offer is known by its place in goods plus one, and bought is keyed by that number. Moving
  // or inserting a row would give the purchases made so far to other goods.
  const list = goods.map(([item, count, maxBuyCnt, needLv, zhekou], i) => ({
    order: i + 1,
    itemData: itemRecord(item, count),
    needItem: itemRecord(ITEM_GOLD, priceOf(item, count, zhekou)),
    nowBuyCnt: bought.get(i + 1) ?? 0,
    maxBuyCnt,
    zhekou,
    needLv,
  }));
  // The twelve goods go out as ten and two, and isFirst marks where a new list begins.
  for (const { part, isFirst } of inParts(list, 10))
    session.push('GC_SHILIAN_TOWER_SHOP_QUERY', { nowLv: floor - 1, list: part, isFirst });
}

// The others.

export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_TYPE_SHILIAN_TOWER]: {
    own: session => session.state(Trial).floor - 1,
    // Other players have no climb of their own, so theirs is taken from their level: level 60
    // counts as 20 floors.
    other: ({ lv }) => Math.round(lv / 3),
  },
};
export const deeds: Feature['deeds'] = { trial: ['通过试炼塔{1}层', PANEL] };
export const path: Feature['path'] = [
  [50, 'trial', 2, '通过试炼塔{1}层'],
  [57, 'trial', 5, '通过试炼塔{1}层'],
];
export const dots: Feature['dots'] = { [RoleSystemId.ROLE_SYSTEM_ID10021]: session => redState(session) > 0 };
/**
 * These sentences repeat what the code above fixes: the ten fights of AGAIN, the two teams on
 * every fifth floor and the hourly change. They have to be altered along with it.
 */
export const helps: Feature['helps'] = {
  200: () => [
    '每层有三颗星：战胜守军得第一颗，其余两颗各有条件，可以再次挑战来补齐。',
    '已通过的楼层每日可再次挑战或速战十次。',
    '逢五之层有两队守军，每小时换防一次。',
    '星星可换取试炼奖励；登得越高，商店中的货物越多。',
  ],
};

export const answers: Answers = {
  // The client gets the present state at login, and the watch reports it from then on.
  CG_ASK_LOGIN(session) {
    session.push('GC_SHILIAN_TOWER_DOT', { redState: redState(session) });
    session.watch(
      () => redState(session),
      state => session.push('GC_SHILIAN_TOWER_DOT', { redState: state }),
    );
  },

  CG_SHILIAN_TOWER_QUERY(session) {
    const { floor } = session.state(Trial);
    // Twelve floors as a rule, fewer near the top: from floor 195 there are 6, and from 201 none,
    // which the client takes as the top reached.
    const list = Array.from({ length: Math.max(Math.min(AHEAD, TOP + 1 - floor), 0) }, (_, i) => ({
      lv: floor + i,
      bodyIDs: guardsOf(floor + i).map(side => ({ body: bodyOf(side, floor + i) })),
      items: records([...firstReward(floor + i), ...rewardOf(floor + i)]),
    }));
    session.push('GC_SHILIAN_TOWER_QUERY', { saodangCnt: leftToday(session), nowLv: floor - 1, list, combatType: TRIAL });
  },

  CG_SHILIAN_STAR_SELECT(session, { star }) {
    // The empty array drops a floor, so flatMap filters and picks the key in one go.
    const lvList = [...session.state(Trial).states].flatMap(([floor, state]) => (starsOf(state) === star ? floor : []));
    session.push('GC_SHILIAN_STAR_SELECT', { star, lvList: lvList.sort((a, b) => b - a) });
  },

  CG_SHILIAN_TOWER_DETAIL_QUERY(session, { lv }) {
    const isDone = lv < session.state(Trial).floor;
    session.push('GC_SHILIAN_TOWER_DETAIL_QUERY', {
      lv,
      saodangCnt: leftToday(session),
      teamList: guardsOf(lv).map(side => ({ monsterList: foeRecords(side), zhandouli: powerOfSide(side) })),
      firstReward: isDone ? [] : records(firstReward(lv)),
      rewardList: records(rewardOf(lv)),
      starCond: conditions(session, lv),
    });
  },

  CG_SHILIAN_TOWER_SAODANG(session, { lv }) {
    // Only a passed floor qualifies, so that with floor at 48 the highest is 47.
    if (lv < session.state(Trial).floor) begin(session, TRIAL, String(lv), true);
  },

  CG_SHILIAN_TOWER_REWARD_QUERY: tellRewards,
  CG_SHILIAN_TOWER_GIFT_QUERY: tellRecord,

  CG_SHILIAN_TOWER_REWARD_GET(session, { id }) {
    const trial = session.state(Trial);
    // A claimed step is no longer in the list, so a repeated request ends here, as does one for a
    // step not yet reached.
    if (!rewardsOf(trial).some(reward => reward.id === id && reward.status === 1)) return;
    // Noted before tellRewards builds the list, or the step would show up in it again.
    trial.claimed.push(id);
    give(session, prizeOf(id));
    tellRewards(session);
  },

  /** All that is ready, as the client doesn't say which. */
  CG_SHILIAN_TOWER_GIFT_GET(session) {
    const trial = session.state(Trial);
    if (!trial.hasRecord) {
      announce(session, '请先购买试炼秘录');
      return;
    }
    // Without Infinity only the first twelve open steps would be looked at, and ready ones beyond
    // them would stay behind.
    const ready = recordsOf(trial, Infinity).filter(({ status }) => status === 1);
    give(
      session,
      ready.flatMap(({ id }) => recordOf(id)),
    );
    trial.recorded.push(...ready.map(({ id }) => id));
    tellRecord(session);
  },

  CG_SHILIAN_TOWER_SHOP_QUERY: tellShop,

  CG_SHILIAN_TOWER_SHOP_BUY(session, { order, itemID, buyCnt }) {
    // An unknown order leaves every part undefined, which the check on item below catches before
    // the other parts are used.
    const [item, count, most, floor, share] = goods[order - 1] ?? [];
    const { bought, floor: own } = session.state(Trial);
    const before = bought.get(order) ?? 0;
    // own is the next floor, so goods from floor 5 on need own to be 6, that is five floors
    // passed.
    if (item === undefined || item !== itemID || buyCnt < 1 || before + buyCnt > most! || own <= floor!) return;
    // Comes after all other checks, since it takes the payment. If it fails, nothing is noted or
    // given.
    if (!charge(session, [[ITEM_GOLD, priceOf(item, count!, share!) * buyCnt]])) return;
    bought.set(order, before + buyCnt);
    give(session, [[item, count! * buyCnt]]);
    session.push('GC_SHILIAN_TOWER_SHOP_BUY', { item: itemRecord(item, count! * buyCnt) });
    tellShop(session);
  },
};

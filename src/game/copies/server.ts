/*
 * Runs the daily copies: four kinds with eight steps each, which pay fixed rewards and now and
 * then a lucky one. A copy's number packs kind and step, and find unpacks it for the fight and the
 * sweep alike. Both end in win, which pays and counts the deed. The tries that are left are worked
 * out from the deeds of the day, so a win must be counted before they are told; Copies keeps just
 * the hardest step won, which decides what may be swept.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give, records } from '../../../server/bag';
import type { Fight } from '../../../server/battle';
import { leftToday, today } from '../../../server/clock';
import { did, done, hadDone } from '../../../server/deeds';
import { Player } from '../../../server/player';
import { monsterSide, powerOfSide } from '../../../server/sides';
import { heroes } from '../../../server/world';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { copyEntries } from '../playList/server';
import { isRed } from '../roleSystem/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JINJIEGUO, ITEM_SHUIJING_UPLEVEL_ID, ITEM_ZHAOJINLIN, ITEM_JINGHUA, ITEM_PATH_110 } =
  ItemDefine;
const HUB = 8050;
const DAILY = 8051;
/**
 * Free challenges a day, for each kind by itself.
 */
const TRIES = 2;
/**
 * How many more can be bought in a day, again for each kind, at PRICE apiece.
 */
const FOR_SALE = 5;
const PRICE = 50;
/** The simplest kind. The better ones follow it. */
const RUNE = 80_001;
/** Of a chance reward, in percent. */
const CHANCE = 30;

/** From which level of the player on, and the level of the monsters. */
const steps = [
  [20, 10],
  [28, 18],
  [36, 35],
  [44, 60],
  [52, 100],
  [60, 160],
  [70, 250],
  [80, 360],
] as const;

/** Whose fragments there are today. */
function guest() {
  const rare = heroes.filter(({ rating }) => rating === 3);
  // The day alone picks the hero, without asking the session, so everyone finds the same fragments
  // on the same day.
  return rare[today() % rare.length].id;
}

/** What each kind brings, and what it may bring besides. */
const loot: readonly ((step: number) => { sure: Pieces; lucky: Pieces })[] = [
  step => ({ sure: [[ITEM_GOLD, 40_000 * step]], lucky: [[ITEM_ZUANSHI, 5 * step]] }),
  step => ({
    sure: [
      [ITEM_JINJIEGUO, 150 * step],
      [ITEM_GOLD, 5000 * step],
    ],
    lucky: [[ITEM_SHUIJING_UPLEVEL_ID, 100 * step]],
  }),
  step => ({
    sure: [
      [guest(), 2 + step],
      [ITEM_GOLD, 5000 * step],
    ],
    lucky: [[ITEM_ZHAOJINLIN, 1]],
  }),
  step => ({
    sure: [
      [ITEM_JINGHUA, 300 * step],
      [ITEM_GOLD, 5000 * step],
    ],
    lucky: [
      [ITEM_PATH_110, 20 * step],
      [RUNE + Math.floor((step - 1) / 3), 1],
    ],
  }),
];
/**
 * Kinds count from 1 while loot counts from 0, hence the kind - 1 wherever loot is read.
 */
const kinds = loot.map((_, i) => i + 1);

/** The hardest step of each kind that the player has won. */
class Copies {
  static readonly kept = 'copies';
  /**
   * By kind. Readers take a missing kind for 0, so that none of its steps can be swept.
   */
  best = new Map<number, number>();

  begin(session: Session): void {
    if (session.isNew) return;
    // Gives 6, 5, 4 and 3 for the four kinds. A new player keeps the empty map and has to win a
    // step before sweeping it.
    kinds.forEach(kind => this.best.set(kind, 7 - kind));
    hadDone(session, 'copy', 60);
  }
}

/**
 * Step 3 of kind 2 is 203. find takes it apart again, which works as long as there are fewer than
 * 100 steps.
 */
const idOf = (kind: number, step: number) => 100 * kind + step;

/** The kind and step that a number stands for; null where there is none, or not yet. */
function find(session: Session, id: number): { kind: number; step: number } | null {
  const kind = Math.floor(id / 100);
  const step = id % 100;
  // A step outside 1 to 8 needs an infinite level, so that 200 and 209 lead to null just as a
  // level that is too low does. What is no number fails in the same way.
  const [needed] = steps[step - 1] ?? [Infinity];
  return kinds.includes(kind) && session.state(Player).level >= needed ? { kind, step } : null;
}

const bought = (session: Session, kind: number) => done(session, `copyBuy${kind}`, 'today');
const allowed = (session: Session, kind: number) => TRIES + bought(session, kind);
/**
 * With 2 bought and 3 won today it is 2 + 2 - 3 = 1. Since both counts are of today, a new day
 * needs no reset here.
 */
const left = (session: Session, kind: number) => allowed(session, kind) - done(session, `copy${kind}`, 'today');
/**
 * The first step has the lowest level, 20, so below it no step of the kind is open.
 */
const isReady = (session: Session, kind: number) => session.state(Player).level >= steps[0][0] && left(session, kind) > 0;

/** He has won, or swept: pays, and tells what it was. */
function win(session: Session, { kind, step }: { kind: number; step: number }): Pieces {
  // Step 7 of kind 4 surely brings 2100 ITEM_JINGHUA and 35,000 ITEM_GOLD; its lucky rune is
  // 80_001 + floor(6 / 3) = 80_003.
  const { sure, lucky } = loot[kind - 1](step);
  // Each lucky piece is rolled for by itself, so kind 4 may bring both, one or neither.
  const gains = [...sure, ...lucky.filter(() => Math.random() * 100 < CHANCE)];
  give(session, gains);
  // Two counts for one win: that of the kind uses up a try, and the common one feeds the deeds and
  // the path below.
  did(session, `copy${kind}`);
  did(session, 'copy');
  return gains;
}

/**
 * A fight of type 4; param is the number of the copy as text. foes and ended take it for granted
 * that find succeeds, so refuses has to turn away bad numbers before them.
 */
const fight: Fight = {
  refuses(session, param) {
    const copy = find(session, Number(param));
    // The tries are looked at only when there is a copy, as they need its kind.
    const isOver = !copy || left(session, copy.kind) <= 0;
    if (isOver) announce(session, copy ? '今日挑战次数已用完' : '现在不能挑战');
    return isOver;
  },

  // For '203' the monsters come from steps[2], at level 35.
  foes: (session, param) => [monsterSide(steps[find(session, Number(param))!.step - 1][1])],

  ended(session, [{ won }], param) {
    const copy = find(session, Number(param))!;
    // Only a win is counted, so a lost fight brings nothing but costs no try either.
    const gains = won ? win(session, copy) : [];
    const { best } = session.state(Copies);
    // The larger of the two stays: winning step 2 after step 6 must not close the sweeps of 3 to
    // 6.
    if (won) best.set(copy.kind, Math.max(best.get(copy.kind) ?? 0, copy.step));
    return { items: records(gains), panelIDs: [HUB, DAILY], param };
  },
};

export const fights: Feature['fights'] = { [CombatDefine.COMBAT_TYPE4]: fight };
/**
 * The key is the deed that win counts for all kinds, so fights and sweeps of any copy add up here.
 */
export const deeds: Feature['deeds'] = { copy: ['挑战日常副本{1}次', DAILY, 2] };
export const path: Feature['path'] = [
  [20, 'copy', 1, '挑战日常副本{1}次'],
  [32, 'copy', 4, '挑战日常副本{1}次'],
];
/**
 * The dot stands while at least one kind has a try left.
 */
export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID8050]: session => kinds.some(kind => isReady(session, kind)),
};
export const plays: Feature['plays'] = { [HUB]: () => ({ state: 1, startLefTime: leftToday() }) };

export const helps: Feature['helps'] = {
  19: () => ['府库空虚时，来此取些银两。', '每日可挑战两次，亦可花费元宝增加次数，零点重置。', '战胜过的难度可以直接扫荡。'],
  20: () => ['山中果熟，守着它的却不好惹。产出进阶果与水晶精粹。', '每日可挑战两次，零点重置。'],
  21: () => ['每日有一位武将的碎片可得；兵符副本则产出兵符残片。', '每日可各挑战两次，零点重置。'],
};

/**
 * Tells all eight steps of one kind, also those above the player's level, with lvNeed beside them.
 * The kind must be one of kinds, since loot is read without a check.
 */
function tell(session: Session, kind: number): void {
  const { best } = session.state(Copies);
  session.push('GC_COPY_CHALLENGE_QUERY', {
    copyType: kind,
    nextRefreshTime: leftToday(),
    leftCnt: left(session, kind),
    maxCnt: allowed(session, kind),
    list: steps.map(([lvNeed, level], i) => {
      // i counts from 0 and steps from 1. With a best step of 6, saodang is 1 for i from 0 to 5,
      // which are the steps 1 to 6.
      const { sure, lucky } = loot[kind - 1](i + 1);
      return {
        id: idOf(kind, i + 1),
        level: i + 1,
        lvNeed,
        zhandouliNeed: powerOfSide(monsterSide(level)),
        reward: records(sure),
        saodang: Number(i < (best.get(kind) ?? 0)),
        randomReward: records(lucky),
      };
    }),
    redList: kinds.map(each => Number(isReady(session, each))),
  });
}

/** The kinds of copies, by the screens that they open. */
const doors = [DAILY, 86, 85, 191, 7];

export const answers: Answers = {
  CG_COPY_LIST_QUERY(session) {
    const entries = copyEntries(session, [HUB, ...doors]).map(entry => {
      // The entry of the hub stands for the first kind and is told under that screen, as doors
      // does not know the hub and indexOf would give -1.
      const panelID = entry.panelID === HUB ? DAILY : entry.panelID;
      // The place in doors makes the number: screen 191 stands fourth and gets 4. Moving a door
      // changes the numbers, the backgrounds and the order of the list.
      const id = 1 + doors.indexOf(panelID);
      return { ...entry, id, bg: id, panelID, isRed: Number(isRed(session, entry.roleSystemID)) };
    });
    session.push('GC_COPY_LIST_QUERY', { list: entries.sort((a, b) => a.id - b.id) });
  },

  CG_COPY_CHALLENGE_QUERY(session, { copyType }) {
    // An unknown kind gets no answer.
    if (kinds.includes(copyType)) tell(session, copyType);
  },

  CG_COPY_CHALLENGE_SAODANG(session, { copyID }) {
    const copy = find(session, copyID);
    // Refuses without a word what is unknown, above the player's level, not yet won or out of
    // tries.
    if (!copy || copy.step > (session.state(Copies).best.get(copy.kind) ?? 0) || left(session, copy.kind) <= 0) return;
    const gains = win(session, copy);
    // Read after win, so the sweep just made is already taken off.
    session.push('GC_COPY_CHALLENGE_SAODANG', { copyType: copy.kind, copyID, leftCnt: left(session, copy.kind) });
    session.push('GC_COPY_CHALLENGE_RED', { copyType: copy.kind, isRed: Number(isReady(session, copy.kind)) });
    // The sweeps of all copies tell so what they have brought.
    session.push('GC_WEEKACT_POSUISWEEP', { reward: records(gains) });
  },

  // needItemCnt is the price of one challenge, and maxBuyCnt the limit for the whole day, not what
  // remains of it.
  CG_COPY_BUY_CHALLENGE_QUERY: (session, { copyType }) =>
    session.push('GC_COPY_BUY_CHALLENGE_QUERY', {
      copyType,
      needItemID: ITEM_ZUANSHI,
      needItemCnt: PRICE,
      curBuyCnt: bought(session, copyType),
      maxBuyCnt: FOR_SALE,
    }),

  CG_COPY_BUY_CHALLENGE_CNT(session, { copyType, cnt }) {
    // With 2 bought today, 3 more are granted and 4 are not, as 2 + 4 is over 5. A count of 0 or
    // less is turned away before it can become a price.
    const isForSale = kinds.includes(copyType) && cnt > 0 && bought(session, copyType) + cnt <= FOR_SALE;
    // charge stands last, so that nothing is taken for a request that is refused; two challenges
    // cost 100.
    if (!isForSale || !charge(session, [[ITEM_ZUANSHI, PRICE * cnt]])) return;
    // Has to come before the counts below, which are derived from this deed.
    did(session, `copyBuy${copyType}`, cnt);
    const counts = { leftCnt: left(session, copyType), maxCnt: allowed(session, copyType) };
    session.push('GC_COPY_BUY_CHALLENGE_CNT', { copyType, ...counts });
    session.push('GC_COPY_CHALLENGE_RED', { copyType, isRed: 1 });
  },
};

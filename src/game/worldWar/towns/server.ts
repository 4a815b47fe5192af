/*
 * Decides on the server what each town holds, who defends it and how it is won. What the player
 * has done is kept in the WorldWar record from warOf(), and stateOf() derives a town's state from
 * it afresh, so nothing else stores that state. A fight runs through refuses(), foes() and own()
 * to ended(), which spends stamina and leads to hunt() or to advance() and take(); a sweep gets
 * there without a battle. Rewards of a taken town wait for claim(). After a change tellTowns()
 * must send the new states, since the client learns them no other way here.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give, records } from '../../../../server/bag';
import { type Battle, type Fight, hurtIn, type Side } from '../../../../server/battle';
import { HOUR, now, phaseOf } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { rivals } from '../../../../server/ranking';
import { regrown, untilNext } from '../../../../server/regrowth';
import { ownPower } from '../../../../server/roster';
import { bossSide, monsterSide, ofPower, powerOfSide, rivalSide } from '../../../../server/sides';
import { itemRecord } from '../../../../server/world/items';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { sidesOf } from '../../lineup/server';
import { send } from '../../mail/server';
import { BuildType, TownState } from '../buildTypes';
import { FIRST, neighbours, pictureOf, type Town, type TownKind, townOf, towns } from '../map/plan';
import { crown, hasCapture, MOST, type WorldWar, warOf } from '../week/server';

// What the player finds in each town, and how he takes it.

const { ITEM_WORLDMARKET: COIN, ITEM_GOLD, ITEM_ZUANSHI, ITEM_TILI, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN } = ItemDefine;
const { CLOSED, OPEN, READY, TAKEN, NEWS, SWEEP } = TownState;
const WAR = CombatDefine.COMBAT_TYPE31;
const PANEL = 191;

/** A point of stamina grows in 5 minutes; more of it costs ingots. */
const GROWTH = { every: 300, most: MOST };
const PRICE = 20;
const PURCHASES = 20;

/** Monsters stay so long in a lair, and so often a day the player may hunt them. */
const HUNT = 900;
const HUNTS = 10;
const DRAWS = 3;
/** Of the buffs that towns give. */
const LASTS = 6 * HOUR;

// What the player could take. All others are passed by.
const isPrize = ({ kind }: Town) => !['treasury', 'market', 'lair'].includes(kind);
export const prizes = towns.filter(isPrize);
const lairs = towns.filter(({ kind }) => kind === 'lair');

/**
 * The lair depends on the clock alone, not on the player. With 3 lairs, round 7 gives index 1. At
 * least one lair must be in the plan, or the index is NaN and the result undefined.
 */
export const lairNow = (): Town => lairs[phaseOf([HUNT]).round % lairs.length];
export const huntsLeft = (session: Session) => Math.max(HUNTS - done(session, 'warHunt', 'today'), 0);

export const drawsLeft = ({ draws }: WorldWar, town: number) => DRAWS - (draws.get(town)?.length ?? 0);

/**
 * Only taken towns open their neighbours, so the player's land spreads from FIRST without gaps.
 */
export const isReached = ({ taken }: WorldWar, { id }: Town) => id === FIRST || neighbours(id).some(next => taken.includes(next));

export function stateOf(session: Session, town: Town): number {
  const war = warOf(session);
  const { id, kind } = town;
  if (kind === 'lair') {
    // This compares objects, not ids: `town` must be the very entry from `towns`, as a copy would
    // count as closed.
    if (lairNow() !== town || huntsLeft(session) === 0) return CLOSED;
    return war.seen.includes(id) ? SWEEP : OPEN;
  }
  // Taken comes before reached, so a town that is the player's stays READY or TAKEN whatever its
  // neighbours are.
  if (war.taken.includes(id)) return war.claimed.includes(id) ? TAKEN : READY;
  if (!isReached(war, town)) return CLOSED;
  // For markets and treasuries SWEEP means visited or used up, not that they can be swept; the
  // handler for sweeping has to tell them apart.
  if (kind === 'market') return war.seen.includes(id) ? SWEEP : NEWS;
  if (kind === 'treasury') return drawsLeft(war, id) > 0 ? NEWS : SWEEP;
  return kind === 'village' && war.known.includes(id) ? SWEEP : OPEN;
}

const types: Partial<Record<TownKind, number>> = {
  chief: BuildType.CHIEF,
  lair: BuildType.SHUAGUAI,
  lord: BuildType.FINALBOSS,
  quiz: BuildType.QA,
};

const isGreat = ({ kind }: Town) => kind === 'city' || kind === 'chief' || kind === 'lord';

/**
 * A city of grade 3 gives 120 + 90 = 210 coins, 12000 gold and 30 ingots; a village of that grade
 * gives 150 coins, the same gold and 120 of ITEM_YINGHUN. The lord's third item does not depend on
 * his grade.
 */
const spoils = (town: Town): Pieces => [
  [COIN, (isGreat(town) ? 120 : 60) + 30 * town.grade],
  [ITEM_GOLD, 4000 * town.grade],
  town.kind === 'lord'
    ? [ITEM_ZHAOJINLIN, 10]
    : isGreat(town)
      ? [ITEM_ZUANSHI, 10 * town.grade]
      : [ITEM_YINGHUN, 40 * town.grade],
];
const prey = ({ grade }: Town): Pieces => [
  [COIN, 20 + 5 * grade],
  [ITEM_JINJIEGUO, 10 * grade],
];

/** Attack or life, in turn. */
const buffOf = (town: Town) => {
  if (!isGreat(town) && town.kind !== 'quiz') return [];
  // An even id gives icon 1, attack, and an odd one icon 2, life. The value counts in
  // ten-thousandths: grade 3 gives 300, which own() turns into 3%.
  return [{ id: town.id, icon: 1 + (town.id % 2), value: 150 + 50 * town.grade, leftTime: LASTS }];
};

/**
 * Expired buffs stay in the map and are merely left out here, so read them through this function.
 * A buff is keyed by its icon, and there is one of each sort at most.
 */
export const buffsNow = ({ buffs }: WorldWar) =>
  [...buffs]
    .filter(([, { until }]) => until > now())
    .map(([icon, { value, until }]) => ({ id: icon, icon, value, leftTime: until - now() }));

/** How much of its masters' life a player has to take: he needs several attacks for it. */
const hardness: Partial<Record<TownKind, number>> = { chief: 8, lord: 20 };

/** Who defends the town, and for its master how much life he has at all. */
function defence(session: Session, { id, kind, grade }: Town): { side: Side; most: number } {
  const war = warOf(session);
  // The player's power is stored at first use and kept, so heroes who grow stronger later do not
  // make the defenders stronger as well.
  war.power ||= ownPower(session);
  const power = war.power * (0.4 + 0.1 * grade);
  const { level } = session.state(Player);
  if (kind === 'lair') return { side: ofPower(monsterSide(level), power), most: 0 };
  const hard = hardness[kind];
  if (hard) {
    const side = ofPower(bossSide(level), power * 0.55);
    const [master] = side.fighters;
    // The master fights alone, with his life multiplied. A chief with 1000 life gets 8000, and
    // after 3000 damage he starts the next battle with 5000. The lower bound of 1 keeps him a
    // valid fighter when the details of a beaten town are sent.
    const most = Math.round(master.hp * hard);
    const hpNow = Math.max(most - (war.progress.get(id) ?? 0), 1);
    return { side: { ...side, fighters: [{ ...master, hp: most, hpNow }] }, most };
  }
  const weaker = rivals().filter(rival => rival.power <= power);
  // Some of the weakest are left for whoever has hardly begun.
  const guards = weaker.length > 0 ? weaker : rivals().slice(-3);
  // Progress is part of the index, so a city shows another guard after the first win: id 7 picks
  // index 1 of three, then index 2.
  return { side: rivalSide(guards[(id + (war.progress.get(id) ?? 0)) % Math.min(guards.length, 3)]), most: 0 };
}

const winsFor = ({ kind }: Town) => (kind === 'city' ? 2 : 1);

/** How far a town is, and what it takes. Of masters it is the life that they have left. */
function progressOf(session: Session, town: Town): [value1: number, value2: number] {
  const war = warOf(session);
  if (town.kind === 'lair') return [HUNTS - huntsLeft(session), HUNTS];
  const { most } = defence(session, town);
  // Here value1 falls as the player succeeds, while for other towns and lairs it rises. A chief at
  // 5000 of 8000 shows as 62.50% in the dialog.
  if (most > 0) return [war.taken.includes(town.id) ? 0 : Math.max(most - (war.progress.get(town.id) ?? 0), 0), most];
  const needed = winsFor(town);
  return [war.taken.includes(town.id) ? needed : (war.progress.get(town.id) ?? 0), needed];
}

function limitOf(session: Session, town: Town): string {
  if (town.kind === 'lair' && lairNow() !== town) return ['妖兽此刻在{1}', lairNow().name].join(SEPARATOR);
  if (town.kind === 'lair') return ['每日可讨伐{1}次', HUNTS].join(SEPARATOR);
  if (stateOf(session, town) === CLOSED) return '须先攻占相邻的城池';
  return town.kind === 'quiz' ? '答错一次，消耗一点体力' : '';
}

export const mapRecord = (session: Session, town: Town) => {
  const { id, x, y, name } = town;
  return { id, x, y, name, source: pictureOf(town), state: stateOf(session, town) };
};

/** A town that was taken also changes those beside it. */
export function tellTowns(session: Session, ...ids: number[]): void {
  // The Set sends a town once even if several of the ids border on it, as happens when many
  // rewards are claimed together.
  for (const id of new Set([...ids, ...ids.flatMap(neighbours)]))
    session.push('GC_WORLDWAR_BUILD_UPDATE', { data: mapRecord(session, townOf(id)!) });
}

export function tellTown(session: Session, town: Town): void {
  const [value1, value2] = progressOf(session, town);
  const { side } = defence(session, town);
  session.push('GC_WORLDWAR_BUILD_COMMON', {
    data: {
      buildType: types[town.kind] ?? BuildType.TOWN,
      id: town.id,
      name: town.name,
      icon: pictureOf(town),
      diff: town.grade,
      limitDesc: limitOf(session, town),
      ownerRewards: records(spoils(town)),
      ownerBuffs: buffOf(town),
      singleReward: records(prey(town)),
      monsters: side.fighters.map(({ id, icon, lv, camp, star }) => ({ id, icon, lv, camp, star })),
      zhandouli: powerOfSide(side),
      value1,
      value2,
      state: stateOf(session, town),
    },
  });
}

export function take(session: Session, town: Town): void {
  // Nothing here checks whether the town is taken already; the caller must have done so, or it
  // would be listed and rewarded twice.
  const war = warOf(session);
  war.taken.push(town.id);
  war.merit += 50 * town.grade;
  war.note('攻占了{1}', town.id);
  did(session, 'warTown');
  // No reward has this number: it is told for the dot alone.
  session.push('GC_WORLDWAR_REWARD_GET', { id: 0, rewardRed: Number(hasCapture(session)) });
  const buffs = buffOf(town);
  for (const { icon, value } of buffs) {
    const held = buffsNow(war).find(buff => buff.icon === icon);
    // A weaker buff doesn't lower a stronger one but does renew its time: 300 with an hour left,
    // joined by 200, becomes 300 for six hours.
    war.buffs.set(icon, { value: Math.max(value, held?.value ?? 0), until: now() + LASTS });
  }
  if (buffs.length > 0) session.push('GC_WORLDWAR_REFRESH', {});
  // `hasAll` keeps the crown from being sent a second time.
  if (prizes.every(({ id }) => war.taken.includes(id)) && !war.hasAll) {
    war.hasAll = 1;
    send(session, '一统天下', '主公攻占了全部城池，特此犒赏。', crown);
  }
}

function claim(session: Session, town: Town): Pieces {
  if (stateOf(session, town) !== READY) return [];
  // The town is marked before the spoils are given, so a repeated request finds it TAKEN and gets
  // an empty list, by which callers see that nothing was claimed.
  warOf(session).claimed.push(town.id);
  give(session, spoils(town));
  return spoils(town);
}

// Stamina.

export function staminaOf(session: Session): WorldWar {
  // Stamina is brought up to date when it is read, not by a timer. Code that needs the current
  // number must come through here, not take it from warOf().
  const war = warOf(session);
  [war.stamina, war.since] = regrown(war.stamina, war.since, GROWTH);
  return war;
}

export const untilPoint = ({ stamina, since }: WorldWar): number => untilNext(stamina, since, GROWTH);

function tellStamina(session: Session): void {
  const war = staminaOf(session);
  session.push('GC_WORLDWAR_REFRESH_CNT', { cnt: war.stamina, cntTime: untilPoint(war) });
}

export function tire(session: Session): boolean {
  const war = staminaOf(session);
  if (war.stamina <= 0) return false;
  war.stamina--;
  tellStamina(session);
  return true;
}

// Fights.

const fight: Fight = {
  refuses(session, param) {
    const town = townOf(Number(param));
    // A quiz can be OPEN too, but it is won by an answer, so a fight there is refused. An unknown
    // id ends in the same refusal.
    const isOpen = town !== undefined && town.kind !== 'quiz' && stateOf(session, town) === OPEN;
    const isTired = staminaOf(session).stamina <= 0;
    if (!isOpen) announce(session, '此处无仗可打');
    else if (isTired) announce(session, '体力不足');
    return !isOpen || isTired;
  },

  foes(session, param) {
    const town = townOf(Number(param));
    return town ? [defence(session, town).side] : [];
  },

  own(session) {
    const buffs = buffsNow(warOf(session));
    const raise = (icon: number) => 1 + (buffs.find(buff => buff.icon === icon)?.value ?? 0) / 10_000;
    return sidesOf(session, WAR).map(side => ({
      ...side,
      fighters: side.fighters.map(hero => ({
        ...hero,
        atk: Math.round(hero.atk * raise(1)),
        hp: Math.round(hero.hp * raise(2)),
      })),
    }));
  },

  ended(session, [battle], param) {
    const town = townOf(Number(param))!;
    // The result can be ignored, as refuses() has already asked for a point of stamina. A lost
    // battle costs one as well.
    tire(session);
    did(session, 'warFight');
    const loot = town.kind === 'lair' && battle.won ? hunt(session, town) : [];
    if (town.kind !== 'lair') advance(session, town, battle);
    tellTowns(session, town.id);
    return { items: records(loot), panelIDs: [PANEL], param };
  },
};
export const fights: Feature['fights'] = { [WAR]: fight };

/** The fights that were won count, and against a master what he has suffered. */
function advance(session: Session, town: Town, battle: Battle): void {
  const war = warOf(session);
  const { most } = defence(session, town);
  // Against a master even a lost battle counts, by the damage done. Elsewhere a win adds 1 and a
  // defeat 0, so a city falls with the second win.
  const gain = most > 0 ? hurtIn(battle) : Number(battle.won);
  const progress = (war.progress.get(town.id) ?? 0) + gain;
  war.progress.set(town.id, progress);
  if (gain > 0) war.merit += 10 * town.grade;
  if (progress >= (most || winsFor(town))) take(session, town);
}

function hunt(session: Session, town: Town): Pieces {
  const war = warOf(session);
  // Once hunted, a lair becomes SWEEP and needs no further battle.
  if (!war.seen.includes(town.id)) war.seen.push(town.id);
  did(session, 'warHunt');
  war.merit += 5 * town.grade;
  give(session, prey(town));
  return prey(town);
}

export const answers: Answers = {
  CG_WORLDWAR_REFRESH_CNT: tellStamina,

  CG_WORLDWAR_BUYCNT_QUERY: session =>
    session.push('GC_WORLDWAR_BUYCNT_QUERY', {
      itemData: itemRecord(ITEM_TILI, 1),
      price: PRICE,
      curCnt: done(session, 'warStamina', 'today'),
      maxCnt: PURCHASES,
    }),

  CG_WORLDWAR_BUYCNT(session, { cnt }) {
    const left = PURCHASES - done(session, 'warStamina', 'today');
    // After 18 purchases today, a request for 3 exceeds the 2 left and is refused whole. The check
    // comes before charge(), so nothing is paid for it.
    if (cnt < 1 || cnt > left) return announce(session, '今日购买次数已用完');
    if (!charge(session, [[ITEM_ZUANSHI, PRICE * cnt]])) return;
    staminaOf(session).stamina += cnt;
    did(session, 'warStamina', cnt);
    session.push('GC_WORLDWAR_BUYCNT', {});
    tellStamina(session);
  },

  CG_WORLDWAR_BUILD_GET(session, { id }) {
    const town = townOf(id);
    if (town && claim(session, town).length > 0) tellTowns(session, id);
  },

  CG_WORLDWAR_BUILD_GET_QUICK(session) {
    // The filter does the claiming as it goes and keeps the towns that gave something.
    const claimed = prizes.filter(town => claim(session, town).length > 0);
    tellTowns(session, ...claimed.map(({ id }) => id));
    announce(session, claimed.length > 0 ? ['已领取{1}座城池的奖励', claimed.length].join(SEPARATOR) : '没有可领取的奖励');
  },

  CG_WORLDWAR_BUILD_SAODANG(session, { id }) {
    const town = townOf(id);
    const isLair = town?.kind === 'lair';
    // isPrize() shuts out markets and treasuries, whose SWEEP has another meaning; without it they
    // could be taken here.
    if (!town || (!isLair && !isPrize(town)) || stateOf(session, town) !== SWEEP) return;
    if (!tire(session)) return announce(session, '体力不足');
    did(session, 'warFight');
    if (isLair) hunt(session, town);
    else take(session, town);
    tellTowns(session, id);
    // The details go out as well, because a sweep changes value1 or the rewards' state in the open
    // dialog.
    tellTown(session, town);
  },
};

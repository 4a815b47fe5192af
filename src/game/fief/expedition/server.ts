/*
 * Runs the expedition on the server: which ships lie there, how wounded their crews are, when the
 * chief is present and what a victory brings. The state is kept in `Expedition`, and
 * `expeditionOf` renews the ships whenever a new tide begins. A fight passes through `refuses` and
 * `foes`, and its result goes to `ended`, which settles it, runs any repeated fights and pays out
 * through `finish`. The `tell` functions turn the same state into messages for the client.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records, summed } from '../../../../server/bag';
import { type Battle, type Fight, fight, type Side } from '../../../../server/battle';
import { leftToday, now, phaseOf } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { ownPower } from '../../../../server/roster';
import { bossSide, monsterSide, ofPower, rivalSide, wounded } from '../../../../server/sides';
import { powerOf, rivalOf } from '../../../../server/world';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { Friends } from '../../friend/server';
import { sidesOf } from '../../lineup/server';
import { FLEETS } from '../estate';
import { ordersOf, outposts, spendOrders } from '../home/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_HONGNI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO } = ItemDefine;
const { COMBAT_TYPE18: BOSS, COMBAT_TYPE19: FLEET, COMBAT_TYPE20: BANDITS, COMBAT_TYPE21: HELPED } = CombatDefine;
export const PANEL = 12;

/** Seconds until other ships come. */
const TIDE = 1800;
/** Seconds until a beaten boss comes back. He can be beaten so often a day, and friends help so often. */
const REST = 600;
const DEFEATS = 2;
const HELPS = 3;
/**
 * Each lucky piece is drawn by itself, with a chance of one in this many.
 */
const ONE_IN = 3;
const TEAM = 6;

/** What sails there: small bands of robbers, whole crews, and boats with a treasure. */
const Ship = { BANDITS: 1, CREW: 2, TREASURE: 3 } as const;
/**
 * The kinds of ship in a cycle of ten: five small bands, three crews and two boats with treasure.
 */
const order = [1, 2, 1, 3, 1, 2, 1, 3, 1, 2];
const ships = Array.from({ length: FLEETS }, (_, i) => i + 1);

const rewards: Record<number, { sure: Pieces; lucky: Pieces }> = {
  [Ship.BANDITS]: {
    sure: [
      [ITEM_HONGNI, 1],
      [ITEM_GOLD, 5000],
    ],
    lucky: [[ITEM_JINJIEGUO, 20]],
  },
  [Ship.CREW]: {
    sure: [
      [ITEM_HONGNI, 2],
      [ITEM_GOLD, 8000],
    ],
    lucky: [
      [ITEM_JINJIEGUO, 40],
      [ITEM_ZUANSHI, 40],
    ],
  },
  [Ship.TREASURE]: {
    sure: [
      [ITEM_HONGNI, 1],
      [ITEM_ZUANSHI, 20],
    ],
    lucky: [],
  },
};
const bounty = {
  sure: [
    [ITEM_HONGNI, 6],
    [ITEM_ZUANSHI, 60],
    [ITEM_GOLD, 20_000],
  ],
  lucky: [[ITEM_ZHAOJINLIN, 1]],
} satisfies { sure: Pieces; lucky: Pieces };
/** For a fight in which the boss has not fallen. */
const consolation: Pieces = [[ITEM_GOLD, 6000]];

/**
 * What is kept for one player. `power`, `life` and `done` belong to one tide, while `boss` and
 * `fell` outlast it, so a wounded chief stays wounded when the ships change.
 */
class Expedition {
  static readonly kept = 'fiefExpedition';
  tide = 0;
  /** The player's power when the ships came: they are measured by it. */
  power = 0;
  /** By the number of the ship: what is left of each man on it, as a share of his life. */
  life = new Map<number, number[]>();
  /** Those that were beaten, or emptied. */
  done: number[] = [];
  /** What the boss has left, as a share; and when he fell last. */
  boss = 1;
  fell = 0;
}

/**
 * Whoever needs the ships has to come through here, since only this compares the tide and clears
 * what belonged to the last one. `power` is taken once per tide, so a player who grows stronger
 * meanwhile meets ships measured by his former strength.
 */
function expeditionOf(session: Session): Expedition {
  const state = session.state(Expedition);
  const { round } = phaseOf([TIDE]);
  if (state.tide === round) return state;
  state.tide = round;
  state.power = ownPower(session);
  state.life = new Map();
  state.done = [];
  return state;
}

/**
 * The tide shifts the cycle by one place. Ship 4 is `order[4]`, a small band, in a tide whose
 * number ends in 0, and `order[5]`, a crew, in the next.
 */
const kindOf = ({ tide }: Expedition, index: number) => order[(index + tide) % order.length];

/**
 * Strength grows with the number of the ship. Band 1 has 0.45 + 0.02 = 0.47 of the player's power,
 * and crew 10 has 0.75 + 0.2 = 0.95. The crew is at full life here; `woundedOf` takes off the
 * wounds.
 */
function crewOf(session: Session, index: number): Side {
  const state = expeditionOf(session);
  const base = kindOf(state, index) === Ship.CREW ? 0.75 : 0.45;
  return ofPower(monsterSide(session.state(Player).level + index), state.power * (base + index / 50));
}

/** As the last fights have left them. */
function woundedOf(session: Session, index: number): Side {
  const life = expeditionOf(session).life.get(index);
  // A ship without an entry has not been fought and counts as whole. A share of 0 must stay 0,
  // hence `??` and not `||`.
  return wounded(crewOf(session, index), (_, i) => life?.[i] ?? 1);
}

// The boss.

const defeats = (session: Session) => done(session, 'fiefBoss', 'today');
const helpsLeft = (session: Session) => Math.max(HELPS - done(session, 'fiefHelp', 'today'), 0);

/** Seconds until he is there. */
function untilBoss(session: Session): number {
  // After the first defeat of the day he is away for `REST` seconds from his fall; after the last
  // one he stays away for the rest of the day. 0 means that he is there.
  return defeats(session) >= DEFEATS ? leftToday() : Math.max(session.state(Expedition).fell + REST - now(), 0);
}

function bossOf(session: Session): Side {
  const { power, boss } = expeditionOf(session);
  // He has 2.2 times the power noted for the tide, and the one share of life holds for every
  // fighter on his side.
  return wounded(ofPower(bossSide(session.state(Player).level), power * 2.2), () => boss);
}

outposts.push(session => untilBoss(session) === 0 && ordersOf(session) > 0);

// What the client is told.

function heroesOf({ fighters }: Side, leftOf: (i: number) => number) {
  // Life is rounded up, so a man with 0.001 of 500 left is shown with 1 and not as fallen.
  return fighters.map(({ id, icon, name, body, army, pos, lv, hp }, i) => ({
    index: pos,
    id: icon || id,
    icon,
    name,
    body,
    job: army,
    camp: army,
    rating: 2,
    lv,
    hp: Math.ceil(hp * leftOf(i)),
    hpMax: hp,
  }));
}

function shipHeroes(session: Session, index: number) {
  const state = expeditionOf(session);
  const isDone = state.done.includes(index);
  return heroesOf(crewOf(session, index), i => (isDone ? 0 : (state.life.get(index)?.[i] ?? 1)));
}

const sum = (numbers: readonly number[]) => numbers.reduce((all, each) => all + each, 0);
const lifeOf = (heroes: readonly { hp: number; hpMax: number }[]) => ({
  hp: sum(heroes.map(({ hp }) => hp)),
  maxHp: sum(heroes.map(({ hpMax }) => hpMax)),
});

function tellShips(session: Session): void {
  const state = expeditionOf(session);
  const time = phaseOf([TIDE]).left;
  // A boat without its treasure has sailed on.
  const there = ships.filter(index => kindOf(state, index) !== Ship.TREASURE || !state.done.includes(index));
  // This one value gives the time sent, the state, which is 1 when it is 0, and the life, which is
  // sent as 0 while he is away.
  const bossTime = untilBoss(session);
  session.push('GC_GARDEN_COPY', {
    time: bossTime,
    state: Number(bossTime === 0),
    list: there.map(index => ({
      index,
      time,
      type: kindOf(state, index),
      state: Number(state.done.includes(index)),
      monsterHp: lifeOf(shipHeroes(session, index)),
    })),
    bossHp: lifeOf(heroesOf(bossOf(session), () => (bossTime === 0 ? state.boss : 0))),
  });
}

function tellBoss(session: Session): void {
  const time = untilBoss(session);
  session.push('GC_GARDEN_COPY_INFO', {
    list: heroesOf(bossOf(session), () => (time === 0 ? session.state(Expedition).boss : 0)),
    copyType: 4,
    reward: records(bounty.sure),
    rewardRate: records(bounty.lucky),
    time,
    help: helpsLeft(session),
    helpMax: HELPS,
    die: defeats(session),
  });
}

function tellShip(session: Session, index: number): void {
  // An unknown number gets no answer, and the lookup of its rewards below is never reached.
  if (!ships.includes(index)) return;
  const state = expeditionOf(session);
  const kind = kindOf(state, index);
  session.push('GC_GARDEN_COPY_INFO', {
    list: shipHeroes(session, index),
    copyType: kind,
    reward: records(rewards[kind].sure),
    rewardRate: records(rewards[kind].lucky),
    time: phaseOf([TIDE]).left,
    index,
  });
}

// Fights.

const lucky = (pieces: Pieces): Pieces => pieces.filter(() => Math.random() * ONE_IN < 1);

/** One fight against a ship. */
function settle(session: Session, index: number, { won, leftFoes }: Battle): Pieces {
  // A lost fight costs an order just as a won one does.
  const state = expeditionOf(session);
  spendOrders(session);
  did(session, 'fiefFight');
  if (!won) {
    // The shares are measured against the whole crew, since `woundedOf` applies them to the whole
    // crew again. Men are matched by position, and whoever is not among the foes left has fallen.
    // One with 300 of 1200 gets 0.25.
    const life = crewOf(session, index).fighters.map(({ pos, hp }) => {
      const standing = leftFoes.find(foe => foe.pos === pos);
      return standing ? standing.hpNow! / hp : 0;
    });
    state.life.set(index, life);
    return [];
  }
  state.done.push(index);
  const { sure, lucky: luck } = rewards[kindOf(state, index)];
  return [...sure, ...lucky(luck)];
}

/** The ship, or whatever was meant, and how often it is to be fought at a stroke. */
function read(param: string): [target: number, times: number] {
  // '4|3' means ship 4, three times. '4' and '4|0' both mean once, because a missing, zero or
  // negative count becomes 1.
  const [target, times] = param.split('|').map(Number);
  return [target, Math.max(Math.trunc(times) || 1, 1)];
}

/** Repeated fights are skipped unless the player chooses to watch. */
const sweptAlone = (param: string) => (param.includes('|') ? { isQuick: 1 } : {});

function refusal(session: Session, isGone: boolean, words: string): boolean {
  // A missing target is named before missing orders. The player is told here, so callers only need
  // the answer, which is true when the fight is refused.
  const why = isGone ? words : ordersOf(session) <= 0 ? '军令不足' : '';
  if (why) announce(session, why);
  return why !== '';
}

function mayBoard(session: Session, index: number): boolean {
  const state = expeditionOf(session);
  return ships.includes(index) && kindOf(state, index) !== Ship.TREASURE && !state.done.includes(index);
}

/** The result of one or several fights, with everything that they brought. */
function finish(session: Session, gains: Pieces, won: boolean) {
  // `settle` and `strike` only return what was won; for fights it is handed out here, once.
  give(session, gains);
  return { ret: Number(won), items: records(summed(gains)), panelIDs: [PANEL] };
}

const boarding: Fight = {
  refuses: (session, param) => refusal(session, !mayBoard(session, read(param)[0]), '这伙流寇已经散去'),
  editor: (_session, param) => sweptAlone(param),
  foes: (session, param) => (mayBoard(session, read(param)[0]) ? [woundedOf(session, read(param)[0])] : []),

  ended(session, [first], param) {
    const [index, times] = read(param);
    // The first battle has already been fought, so '4|3' adds two more at most. Every repeat reads
    // the wounds anew and so goes on where the last one stopped, until the ship is beaten or the
    // orders run out.
    const gains = [...settle(session, index, first)];
    for (let i = 1; i < times && mayBoard(session, index) && ordersOf(session) > 0; i++)
      gains.push(...settle(session, index, fight(sidesOf(session, FLEET)[0], woundedOf(session, index), Date.now() + i)));
    return finish(session, gains, !mayBoard(session, index));
  },
};

const bandsLeft = (session: Session) => {
  const state = expeditionOf(session);
  return ships.filter(index => kindOf(state, index) === Ship.BANDITS && !state.done.includes(index));
};

/** All small bands, one after another, as far as the orders reach. */
const sweep: Fight = {
  refuses: session => refusal(session, bandsLeft(session).length === 0, '没有可以扫荡的流寇！'),
  editor: (_session, param) => sweptAlone(param),
  // Only the first band meets the player in the battle itself; `ended` fights the others.
  foes: session =>
    bandsLeft(session)
      .slice(0, 1)
      .map(index => woundedOf(session, index)),

  ended(session, [first]) {
    // Read before anything is settled: `settle` takes a beaten band off the list, and both the
    // first band and the later comparison need the list as it was.
    const bands = bandsLeft(session);
    const [index, ...others] = bands;
    const gains = [...settle(session, index, first)];
    // Each further band is fought once, won or lost. The sweep counts as won if at least one band
    // has gone.
    for (const other of others)
      if (ordersOf(session) > 0)
        gains.push(...settle(session, other, fight(sidesOf(session, BANDITS)[0], woundedOf(session, other), Date.now() + other)));
    return finish(session, gains, bandsLeft(session).length < bands.length);
  },
};

function strike(session: Session, { won, leftFoes }: Battle): Pieces {
  const state = session.state(Expedition);
  spendOrders(session);
  did(session, 'fiefFight');
  const [boss] = leftFoes;
  // With 4000 of 5000 left the chief keeps 0.8 and the player gets the consolation. If he falls,
  // the share returns to 1 for his next coming, and `fell` starts his absence.
  state.boss = won || !boss ? 0 : boss.hpNow! / boss.hp;
  if (state.boss > 0) return consolation;
  did(session, 'fiefBoss');
  state.boss = 1;
  state.fell = now();
  return [...bounty.sure, ...lucky(bounty.lucky)];
}

const hunt: Fight = {
  refuses: session => refusal(session, untilBoss(session) > 0, '首领尚未现身'),
  editor: (_session, param) => sweptAlone(param),
  foes: session => (untilBoss(session) === 0 ? [bossOf(session)] : []),

  ended(session, [first], param) {
    const [, times] = read(param);
    const gains = [...strike(session, first)];
    // His fall ends the loop, because `untilBoss` is then above 0.
    for (let i = 1; i < times && untilBoss(session) === 0 && ordersOf(session) > 0; i++)
      gains.push(...strike(session, fight(sidesOf(session, BOSS)[0], bossOf(session), Date.now() + i, 5)));
    return finish(session, gains, untilBoss(session) > 0);
  },
};

/** The strongest of both stand side by side. */
function joined(session: Session, uuid: string): Side {
  const [own] = sidesOf(session, BOSS);
  const friend = rivalOf(uuid);
  const both = [...own.fighters, ...(friend ? rivalSide(friend).fighters : [])];
  // Both teams are sorted by power and the best six are kept, then given positions from 1 on, so
  // nobody keeps his old place. If the friend is not found, the player's own fighters go alone.
  const best = both.sort((a, b) => powerOf(b) - powerOf(a)).slice(0, TEAM);
  return { ...own, fighters: best.map((fighter, i) => ({ ...fighter, pos: i + 1 })) };
}

const helpedHunt: Fight = {
  refuses(session, uuid) {
    const isAlone = helpsLeft(session) === 0 || !session.state(Friends).has(uuid);
    return refusal(session, isAlone || untilBoss(session) > 0, isAlone ? '没有好友可以助战' : '首领尚未现身');
  },
  foes: session => (untilBoss(session) === 0 ? [bossOf(session)] : []),
  own: (session, uuid) => [joined(session, uuid)],

  ended(session, [battle]) {
    did(session, 'fiefHelp');
    // `strike` has to run before `untilBoss` is asked, as the fall of the chief decides whether
    // the fight was won. The arguments are evaluated from left to right. The help has been used up
    // even if the fight is lost.
    return finish(session, strike(session, battle), untilBoss(session) > 0);
  },
};

export const fights: Feature['fights'] = { [BOSS]: hunt, [FLEET]: boarding, [BANDITS]: sweep, [HELPED]: helpedHunt };
export const deeds: Feature['deeds'] = { fiefFight: ['在封地远征中出战{1}次', PANEL, 3] };
export const path: Feature['path'] = [[25, 'fiefFight', 1, '从封地出征，讨伐水上流寇']];

/**
 * The words repeat numbers from above: half an hour is `TIDE`, two defeats are `DEFEATS` and three
 * helps are `HELPS`. They are written out by hand, so a change there needs one here.
 */
export const helps: Feature['helps'] = {
  37: () => [
    '水上的流寇每半小时换一批，击败后可得红泥与银两。未能一战而胜，敌人的伤势会保留。',
    '载着宝箱的小船无人看守，点击即可取走宝物。',
    '首领每日可击败两次，也可请好友助战三次。',
    '每次讨伐流寇或首领消耗一枚封地军令。军令每五分钟恢复一枚。',
    '己方宝地会产出红泥。若被他人占领，可击败对方夺回，无须军令。',
    '空闲的征地战舫可用来占领他人的宝地，占领期间由你征收。宝地若已被第三人占领，出战须耗一枚军令。',
  ],
};

export const answers: Answers = {
  CG_GARDEN_COPY: tellShips,

  CG_GARDEN_COPY_INFO(session, { query_type: type, index }) {
    // 1 asks for the chief; `FiefEnemyPanel` sends 2 with the number of a ship.
    if (type === 1) tellBoss(session);
    else tellShip(session, index);
  },

  CG_GARDEN_GET_TREASURE(session, { index }) {
    const state = expeditionOf(session);
    // A boat that has been emptied gives nothing on a second tap. The ships are told in either
    // case, because the client waits for that message after its request.
    if (ships.includes(index) && kindOf(state, index) === Ship.TREASURE && !state.done.includes(index)) {
      state.done.push(index);
      give(session, rewards[Ship.TREASURE].sure);
    }
    tellShips(session);
  },

  CG_TIPS_SEND() {},
};

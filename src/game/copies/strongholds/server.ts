/*
 * Runs a weekly climb through seven garrisons: the player picks a difficulty, storms one stage
 * after another and is paid for each fight. The progress is reached through strongholdsOf, which
 * resets it when the week has changed, so the handlers work on the current week. A fight is
 * checked by storm.refuses, gets its defenders from foes and finishes in ended, which charges the
 * entry, lets settle record the wounds or the advance, and hands out the gains. tell and
 * askDifficulty turn the same state into messages for the client.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { countOf, give, pay, records, summed, tellLack } from '../../../../server/bag';
import { type Battle, type Fight, fight, type Side } from '../../../../server/battle';
import { leftThisWeek, thisWeek } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { ownPower } from '../../../../server/roster';
import { monsterSide, ofPower, wounded } from '../../../../server/sides';
import { itemRecord } from '../../../../server/world/items';
import { CombatDefine } from '../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { sidesOf } from '../../lineup/server';

const { ITEM_GOLD, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN, ITEM_SHIKONGCHIP: TICKET, ITEM_SHENQI_EXP_ID2: DUST } = ItemDefine;
const TYPE = CombatDefine.COMBAT_TYPE9;
const PANEL = 85;
const LAST = 7;
/** Fights a day that cost no ticket. */
const FREE = 3;

/** Each difficulty with the power of the first garrison, as a share of the player's own. */
const difficulties = [
  ['先锋', 0.9],
  ['精锐', 1.6],
  ['无双', 2.4],
  ['修罗', 3.2],
] as const;

/** How far the player has come this week. */
class Strongholds {
  static readonly kept = 'strongholds';
  week = 0;
  /** From 1 on; 0 until he has chosen. */
  difficulty = 0;
  /**
   * From 1 to LAST + 1, where 8 means that all seven have fallen; whoever looks up a garrison or a
   * reward has to cap it or refuse first.
   */
  stage = 1;
  /** The player's power when he chose: the garrisons are measured by it. */
  power = 0;
  /** What is left of each defender of the present one, as a share of his life. */
  life: number[] = [];
  /** The hardest that he has ever gone through. */
  best = 0;

  /**
   * For a session that isn't new, difficulties 1 to 3 are open at once, as a choice may go up to
   * best + 1.
   */
  begin(session: Session): void {
    if (!session.isNew) this.best = 2;
  }
}

/**
 * On a change of week the choice, the stage and the wounds are cleared in place. `best` survives,
 * since it unlocks difficulties from one week to the next, and `power` keeps its old value until
 * the next choice overwrites it.
 */
function strongholdsOf(session: Session): Strongholds {
  const strongholds = session.state(Strongholds);
  if (strongholds.week === thisWeek()) return strongholds;
  strongholds.week = thisWeek();
  strongholds.difficulty = 0;
  strongholds.stage = 1;
  strongholds.life = [];
  return strongholds;
}

/**
 * Needs a chosen difficulty: with 0 the lookup gives undefined and taking it apart throws. With a
 * power of 10,000 at difficulty 2, stage 1 gets 10,000 × 1.6 × 1.0 = 16,000 and stage 7 gets
 * 10,000 × 1.6 × 1.6 = 25,600.
 */
function garrison(session: Session, stage: number): Side {
  const { difficulty, power } = strongholdsOf(session);
  const [, share] = difficulties[difficulty - 1];
  // The level follows the player's present one, while the power stays as it was when he chose.
  const side = monsterSide(session.state(Player).level + 3 * stage);
  return ofPower(side, power * share * (0.9 + stage / 10));
}

/** Those of the present one, as the last fights have left them. */
function defenders(session: Session): Side {
  const { stage, life } = strongholdsOf(session);
  // A missing entry counts as full life, so the empty list of a new stage means an unhurt
  // garrison.
  return wounded(garrison(session, stage), (_, i) => life[i] ?? 1);
}

/**
 * For difficulty 2 at stage 3 this gives 50 × (4 + 3) = 350 of the first item and 30,000 + 15,000
 * = 45,000 gold. Stage 7 adds 4, 1 and 10 of the other three.
 */
const rewardOf = (difficulty: number, stage: number): Pieces => [
  [ITEM_JINJIEGUO, 50 * (2 * difficulty + stage)],
  [ITEM_GOLD, 15_000 * difficulty + 5000 * stage],
  ...(stage === LAST
    ? ([
        [ITEM_ZHAOJINLIN, 2 * difficulty],
        [TICKET, 1],
        [DUST, 5 * difficulty],
      ] as const)
    : []),
];
/** Each fight brings something, whether the stronghold falls or not. */
const spoils = (difficulty: number): Pieces => [[ITEM_GOLD, 8000 * difficulty]];

/**
 * The floor at 0 matters to `enter`, which asks for a ticket only at exactly 0; a negative number
 * would pass for a free fight.
 */
const free = (session: Session) => Math.max(FREE - done(session, 'strongholdFree', 'today'), 0);

/** Uses up what a fight costs. */
function enter(session: Session): boolean {
  // Tickets are touched only when the free fights are used up. The result of `pay` is handed on,
  // so that a sweep stops when it fails.
  if (free(session) === 0) return pay(session, [[TICKET, 1]]);
  did(session, 'strongholdFree');
  return true;
}

/** What comes of one fight. */
function settle(session: Session, { won, leftFoes }: Battle): Pieces {
  const strongholds = strongholdsOf(session);
  // Read before the stage is raised below, as the reward belongs to the stronghold just fought.
  const { difficulty, stage } = strongholds;
  did(session, 'stronghold');
  if (!won) {
    // The share is measured against the full life of a fresh garrison, not of the wounded side
    // that fought, so damage adds up over several fights. A defender of 1000 life left with 250 is
    // kept as 0.25, and one missing from leftFoes as 0.
    strongholds.life = garrison(session, stage).fighters.map(({ pos, hp }) => {
      const standing = leftFoes.find(foe => foe.pos === pos);
      return standing ? standing.hpNow! / hp : 0;
    });
    return spoils(difficulty);
  }
  strongholds.stage++;
  // The next garrison starts unhurt; with the old list it would inherit these wounds.
  strongholds.life = [];
  // Only the last stage counts as going through, and the maximum keeps an easier run from lowering
  // the record.
  if (stage === LAST) strongholds.best = Math.max(strongholds.best, difficulty);
  return [...spoils(difficulty), ...rewardOf(difficulty, stage)];
}

function askDifficulty(session: Session): void {
  const { best } = strongholdsOf(session);
  const diffList = difficulties.map(([name], i) => {
    // Adds up the rewards of all seven stages. `i` counts from 0, so with a best of 1 the
    // difficulties 1 and 2 are active, the same limit that the choice itself is held to.
    const all = Array.from({ length: LAST }, (_, stage) => rewardOf(i + 1, stage + 1));
    return { diff: i + 1, isActive: Number(i <= best), icon: i + 1, name, reward: records(summed(all.flat())) };
  });
  session.push('GC_WEEKACT_POSUI_DIFF_CHOOSE', { diffList });
}

/** The stronghold of this number, or the present one. */
function tell(session: Session, number = 0): void {
  const { difficulty, stage: nowLv, life } = strongholdsOf(session);
  if (difficulty === 0) {
    askDifficulty(session);
    return;
  }
  // Capped at what has been reached and at the last stage: asking for 6 while at 3 shows 3, and
  // with nowLv at 8 the default gives 7.
  const lv = Math.min(number || nowLv, nowLv, LAST);
  const { fighters } = garrison(session, lv);
  const monster = fighters.map(({ icon, name, body, army, pos, lv: level, hp }, i) => {
    // Earlier strongholds are shown as fallen. For the present one the kept shares apply, rounded
    // up so that a defender with a trace of life doesn't appear as 0.
    const hpNow = lv < nowLv ? 0 : Math.ceil(hp * (life[i] ?? 1));
    return { index: pos, id: icon, icon, name, body, job: army, camp: army, rating: 2, lv: level, hp: hpNow, hpMax: hp };
  });
  session.push('GC_WEEKACT_POSUI_QUERY', {
    diff: difficulty,
    lv,
    nowLv,
    free: free(session),
    endTime: leftThisWeek(),
    hp: monster.reduce((sum, { hp }) => sum + hp, 0),
    maxHp: monster.reduce((sum, { hpMax }) => sum + hpMax, 0),
    monster,
    reward: records(rewardOf(difficulty, lv)),
    useItem: itemRecord(TICKET),
  });
}

const storm: Fight = {
  // Each ground for refusing sends the player its own answer. The difficulty comes first, because
  // without one no garrison can be built.
  refuses(session) {
    const { difficulty, stage } = strongholdsOf(session);
    const isPoor = free(session) === 0 && countOf(session, TICKET) === 0;
    if (difficulty === 0) askDifficulty(session);
    else if (stage > LAST) announce(session, '本周的据点已全部攻破');
    else if (isPoor) tellLack(session, TICKET);
    return difficulty === 0 || stage > LAST || isPoor;
  },

  foes: session => [defenders(session)],

  /** With a count as its parameter the player only hears what so many fights have brought. */
  ended(session, [first], param) {
    // The first fight is already over here, so only its price is still to be taken; `refuses`
    // looks at the same free fights and tickets beforehand.
    enter(session);
    const gains = [...settle(session, first)];
    if (!param) {
      give(session, gains);
      return { items: records(summed(gains)), panelIDs: [PANEL] };
    }
    // Read after the first fight is settled; as soon as a later one raises the stage, the
    // comparison in the loop ends the sweep.
    const { stage } = strongholdsOf(session);
    const isFallen = first.won;
    // Starts at 1 because one fight is done: a parameter of 5 allows five in all. `enter` stands
    // last in the condition, so it charges only when another fight really follows. Each round
    // builds the defenders anew and so meets them as the round before left them.
    for (let i = 1; i < Number(param) && !isFallen && strongholdsOf(session).stage === stage && enter(session); i++)
      gains.push(...settle(session, fight(sidesOf(session, TYPE)[0], defenders(session), Date.now() + i)));
    give(session, gains);
    session.push('GC_WEEKACT_POSUISWEEP', { reward: records(summed(gains)) });
    tell(session);
    return null;
  },
};

export const fights: Feature['fights'] = { [TYPE]: storm };
export const deeds: Feature['deeds'] = { stronghold: ['攻打修罗据点{1}次', PANEL, 2] };
export const path: Feature['path'] = [[30, 'stronghold', 1, '攻打修罗据点{1}次']];
export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10014]: session => strongholdsOf(session).stage <= LAST && free(session) > 0,
};
export const plays: Feature['plays'] = { [PANEL]: () => ({ state: 1, startLefTime: leftThisWeek() }) };

export const helps: Feature['helps'] = {
  27: () => [
    '每周选定一种难度，依次攻打七座据点。守军的伤势会保留到下一战。',
    '每日可免费挑战三次，此后每次消耗一枚时空碎片。扫荡会连续作战，直至据点攻破。',
    '攻破全部据点，下周便可选择更高的难度。',
  ],
};

export const answers: Answers = {
  CG_WEEKACT_POSUI_QUERY: (session, { lv }) => tell(session, lv),

  CG_WEEKACT_POSUI_DIFF_CHOOSE(session, { diff }) {
    const strongholds = strongholdsOf(session);
    // A choice made this week stands, and the next one may be at most one above the best: with a
    // best of 0 only 1 is accepted. After a refused first choice, `tell` sends the list again.
    if (strongholds.difficulty === 0 && diff >= 1 && diff <= Math.min(strongholds.best + 1, difficulties.length)) {
      strongholds.difficulty = diff;
      // Fixed at this moment, so the garrisons' power doesn't rise along with the player's during
      // the week.
      strongholds.power = ownPower(session);
    }
    tell(session);
  },

  CG_WEEKACT_POSUI_REWARD_QUERY(session, { diff }) {
    // Only has to exist: the rewards of a difficulty that is still locked can be looked at too.
    if (!difficulties[diff - 1]) return;
    const list = Array.from({ length: LAST }, (_, i) => ({ lv: i + 1, reward: records(rewardOf(diff, i + 1)) }));
    session.push('GC_WEEKACT_POSUI_REWARD_QUERY', { list });
  },
};

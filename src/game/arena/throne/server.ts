/*
 * Plays the server's part for six thrones that the player can win in fights. The session's Thrones
 * state holds who sits where, the level of each throne, when it was taken and the recent fights. A
 * challenge runs through two hooks: the first checks choice, rank and holder and supplies the
 * opponent, the second records the result and on a win hands over throne, level and prize. What
 * the client is told about holders goes through thronesOf, which first lets rivals attack thrones
 * that the player has held long enough. Bonuses and replays read the state as it is.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { type Attrs, attrList } from '../../../../server/attributes';
import { give, records } from '../../../../server/bag';
import { type Battle, fight, type Side } from '../../../../server/battle';
import { HOUR, now } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { ownRole } from '../../../../server/player';
import { monsterSide, rivalSide } from '../../../../server/sides';
import { rival, roleOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { showBattle } from '../../battle/server';
import { sidesOf } from '../../lineup/server';
import { localRank } from '../local/server';

const FIGHT = 23;
const PANEL = 37;
const MOST = 50;
const STEPS = [1, 5, 10];
/** Seconds until somebody comes for a throne that the player has taken. */
const PEACE = 1800;
const MOST_FIGHTS = 8;
/** Before the number of a fight, where replays of all kinds are asked for. */
const REPLAY = 'throne-';
/**
 * Holders are rival numbers, and these two values stand apart from them: the rivals used here
 * start at 4.
 */
const OWN = 0;
const MONSTERS = -1;

/** Those who sit there at first, by their numbers, and how well one has to stand in the arena to come there. */
const thrones = [
  { tier: 1, holder: 4, needRank: 10 },
  { tier: 2, holder: 12, needRank: 30 },
  { tier: 2, holder: 18, needRank: 30 },
  { tier: 3, holder: 27, needRank: 60 },
  { tier: 3, holder: 36, needRank: 60 },
  { tier: 3, holder: MONSTERS, needRank: 60 },
];

interface Challenge {
  id: number;
  throne: number;
  time: number;
  won: boolean;
  replay: Battle['replay'];
}

/** Who sits on the thrones. */
class Thrones {
  static readonly kept = 'thrones';
  holders = thrones.map(({ holder }) => holder);
  levels = [12, 9, 8, 5, 4, 3];
  /** Since when. */
  taken = thrones.map(() => now());
  fights: Challenge[] = [];
  last = 0;

  /**
   * Gives each throne one earlier fight, so its record is not empty at first. Holders and levels
   * stay as they are. The times lie two hours back for the first throne and seven for the last.
   */
  begin(session: Session): void {
    thrones.forEach(({ holder, tier }, i) => {
      const side = rivalSide(rival(Math.max(holder, 24) + 2 * tier));
      this.write(i, fight(side, sideOf(session, this, i), 7 * i + 1), now() - HOUR * (i + 2));
    });
  }

  /**
   * Newest fights come first. Since one fight is added at a time, dropping one is enough to keep a
   * throne at eight: its ninth fight pushes out its own oldest, and those of the other thrones
   * stay.
   */
  write(throne: number, { won, replay }: Battle, time = now()): void {
    this.fights.unshift({ id: ++this.last, throne, time, won, replay });
    const own = this.fights.filter(each => each.throne === throne);
    if (own.length > MOST_FIGHTS) this.fights.splice(this.fights.indexOf(own.at(-1)!), 1);
  }
}

export const helps: Feature['helps'] = {
  41: () => [
    '王座共有六席，分为三等。群英联赛名次足够者方可挑战。',
    '可选三档难度，胜则王座升至相应等级，守座者全军攻击与血量随之提高。',
    '夺座半个时辰后，便会有人前来争夺。',
  ],
};

/**
 * Used for what the player gains and what the detail panel lists: level 12 gives 240 for each
 * rate. sideOf works out its own factor from the level, so the two have to be changed together.
 */
const bonusOf = (level: number): Attrs => ({ ATK_RATE: 20 * level, HP_RATE: 20 * level });

/** Whoever sits there fights with the strength of the throne. */
function sideOf(session: Session, { holders, levels }: Thrones, throne: number, step = 0): Side {
  const holder = holders[throne];
  const { role, fighters } =
    holder === OWN ? sidesOf(session, FIGHT)[0] : holder === MONSTERS ? monsterSide(50) : rivalSide(rival(holder));
  // Level 5 with step 5 gives 1 + 10 / 50 = 1.2. The cap of 50 limits the factor to 2.
  const more = 1 + Math.min(levels[throne] + step, MOST) / 50;
  // The fighters are copied before they are strengthened, so the side they come from keeps its
  // values.
  return { role, fighters: fighters.map(one => ({ ...one, atk: Math.round(one.atk * more), hp: Math.round(one.hp * more) })) };
}

/** With those who have come for the player's thrones meanwhile. */
function thronesOf(session: Session): Thrones {
  const all = session.state(Thrones);
  all.holders.forEach((holder, i) => {
    // At most one attacker comes to each throne per call, however long the player was away.
    if (holder !== OWN || now() - all.taken[i] < PEACE) return;
    // The first throne draws from rivals 24 to 35, the fourth, with holder 27, from 27 to 38. The
    // count of fights moves the choice on.
    const foe = rival(Math.max(thrones[i].holder, 24) + (all.last % 12));
    const battle = fight(rivalSide(foe), sideOf(session, all, i), now());
    // The wait starts again even if the attack failed; otherwise the next call would bring another
    // attacker at once.
    all.taken[i] = now();
    all.write(i, battle);
    if (battle.won) all.holders[i] = foe.number;
  });
  return all;
}

const titleOf = (throne: number): number => 91000 + thrones[throne].tier;
const roleAt = (session: Session, { holders }: Thrones, throne: number) => {
  const holder = holders[throne];
  return holder === OWN ? ownRole(session) : holder === MONSTERS ? monsterSide(50).role : roleOf(rival(holder));
};

/** The throne and the step that the player has chosen: "3|5|throne3". */
function chosen(param: string): { throne: number; step: number } | null {
  // The third part becomes NaN and is ignored. "3|5|throne3" gives index 2 and step 5; an unknown
  // throne or a step other than 1, 5 or 10 gives null.
  const [id, step] = param.split('|').map(Number);
  return thrones[id - 1] && STEPS.includes(step) ? { throne: id - 1, step } : null;
}

/**
 * Grows with class and step: tier 1 at step 10 pays 600 and 900, tier 3 at step 1 pays 20 and 30.
 */
const prizeOf = (throne: number, step: number): Pieces => [
  [ItemDefine.ITEM_ZUANSHI, (4 - thrones[throne].tier) * 20 * step],
  [ItemDefine.ITEM_PATH_106, (4 - thrones[throne].tier) * 30 * step],
];

export const fights: Feature['fights'] = {
  [FIGHT]: {
    foes(session, param) {
      const choice = chosen(param);
      if (!choice) return [];
      const { throne, step } = choice;
      const all = thronesOf(session);
      // A smaller rank is better, so 30 is enough for a needRank of 30 and 31 is not. An empty
      // list of foes means that there is no fight.
      const mayCome = all.holders[throne] !== OWN && localRank(session) <= thrones[throne].needRank;
      return mayCome ? [sideOf(session, all, throne, step)] : [];
    },

    ended(session, [battle], param) {
      // The choice can be relied on here because foes gives no opponent for one that does not
      // parse.
      const { throne, step } = chosen(param)!;
      const all = thronesOf(session);
      // Has to be read before the holder changes, or a winner would be shown as his own opponent.
      const defData = roleAt(session, all, throne);
      all.write(throne, battle);
      did(session, 'throne');
      session.push('GC_THE_STARS_CHALLENGE', { atkData: ownRole(session), defData, result: Number(battle.won) });
      // A lost fight is still recorded and counted as a deed, but changes neither holder nor level
      // and pays nothing.
      if (!battle.won) return { panelIDs: [PANEL] };
      all.holders[throne] = OWN;
      all.taken[throne] = now();
      all.levels[throne] = Math.min(all.levels[throne] + step, MOST);
      const prize = prizeOf(throne, step);
      give(session, prize);
      return { items: records(prize), panelIDs: [PANEL] };
    },
  },
};

export const deeds: Feature['deeds'] = { throne: ['挑战王座{1}次', PANEL] };
export const path: Feature['path'] = [
  [43, 'throne', 1, '挑战一席王座', [], session => localRank(session) <= thrones.at(-1)!.needRank],
];

/** Of several thrones the best one counts. */
export const sharedBonuses: Feature['sharedBonuses'] = session => {
  const { holders, levels } = session.state(Thrones);
  // The leading 0 covers a player without a throne, for whom Math.max would otherwise return
  // -Infinity. With levels 9 and 3 held, 9 counts alone.
  const best = Math.max(0, ...levels.filter((_, i) => holders[i] === OWN));
  return best > 0 ? bonusOf(best) : {};
};

function tellThrones(session: Session): void {
  const all = thronesOf(session);
  session.push('GC_THE_STARS_QUERY', {
    throneMsg: thrones.map((_, i) => {
      const { name, body } = roleAt(session, all, i);
      return { id: i + 1, vestId: `throne${i + 1}`, name, bodyID: String(body), chenghaoIcon: titleOf(i) };
    }),
  });
}

/**
 * The watched expression at login goes through thronesOf, so evaluating it also carries out the
 * attacks that are due.
 */
export const answers: Answers = {
  /** Somebody may take the player's throne while he looks at it. */
  CG_ASK_LOGIN: session =>
    session.watch(
      () => thronesOf(session).holders,
      () => tellThrones(session),
    ),

  CG_THE_STARS_QUERY: tellThrones,

  CG_THE_STARS_THRONE_QUERY(session, { id }) {
    const all = thronesOf(session);
    const throne = thrones[id - 1];
    // An unknown number gets no answer at all.
    if (!throne) return;
    const roleData = roleAt(session, all, id - 1);
    const lv = all.levels[id - 1];
    session.push('GC_THE_STARS_THRONE_QUERY', {
      roleData,
      bodyID: String(roleData.body),
      chenghaoIcon: titleOf(id - 1),
      lv,
      maxLv: MOST,
      attrs: [...attrList(bonusOf(lv))],
      rank: localRank(session),
      needRank: throne.needRank,
    });
  },

  // Both sides come from the stored replay, not from the present holders, so old fights keep their
  // own opponents.
  CG_THE_STARS_RECORD_QUERY(session, { vestId }) {
    const all = thronesOf(session);
    session.push('GC_THE_STARS_RECORD_QUERY', {
      recordList: all.fights
        .filter(({ throne }) => `throne${throne + 1}` === vestId)
        .map(({ id, time, won, replay: [attacker, defender] }) => ({
          atkData: attacker.role,
          defData: defender.role,
          time,
          videoUuid: REPLAY + id,
          result: Number(won),
        })),
    });
  },

  // Fights the battle again from its stored arguments. Other kinds of replay, and fights already
  // dropped from the list, match nothing and are left unanswered.
  CG_COMBAT_LOOK_VIDEO(session, { videoUuid, type: lookType }) {
    const found = session.state(Thrones).fights.find(({ id }) => REPLAY + id === videoUuid);
    if (found) showBattle(session, fight(...found.replay), { type: FIGHT, isVideo: 1, lookType, panelIDs: [PANEL] });
  },
};

/*
 * Runs a daily damage contest against one boss: the fights, the ranking, the prizes and the
 * answers that report them. The damage of a fight is summed from its results, and the day's best
 * is kept in the session's Trial. Rivals are simulated once a day into a cache shared by the whole
 * module. Login, query, board and the end of a fight all pass through current(), which settles the
 * previous day before the best is read or raised.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { type Battle, fight, type Side } from '../../../../server/battle';
import { leftToday, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { Player } from '../../../../server/player';
import { type Prizes, payPlace, rangesOf } from '../../../../server/prizes';
import { ownPlace, type Ranked, ranking, rivals } from '../../../../server/ranking';
import { bossSide, rivalSide } from '../../../../server/sides';
import { monsters, type Rival } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sidesOf } from '../../lineup/server';
import { placePrize } from '../crown/server';

const { ITEM_GOLD, ITEM_JINJIEGUO } = ItemDefine;
const { PANEL_ID_8065 } = PanelDefine;
const FIGHT = 39;
const FROM_LEVEL = 30;
const ROUNDS = 5;
/** On each side; those of the attacker come first. */
const PLACES = 6;
const SHOWN = 50;

const { name, icon, body } = monsters.find(({ species }) => species === 'qilin')!;

/** Nobody can kill it. */
function trialBoss(): Side {
  // Only the first fighter is kept, with a hundredfold hp. The spreads build new objects, so what
  // bossSide() returned stays unchanged.
  const { role, fighters } = bossSide(200);
  const [boss] = fighters;
  return { role: { ...role, name, head: icon, body }, fighters: [{ ...boss, name, icon, body, hp: boss.hp * 100 }] };
}

/** As the result of the fight shows it. */
const damageIn = ({ results }: Battle) => results.reduce((sum, { pos = 0, hurt = 0 }) => sum + (pos <= PLACES ? hurt : 0), 0);

// A troop type and a camp strike harder each day.

const BONUS = 30;
/**
 * The order matters: a troop's place in this list, counted from 1, is the army number that
 * troopOfDay() yields.
 */
const troops = ['弓兵', '枪兵', '骑兵', '盾兵'];
/**
 * With four troops, day 10 gives 10 % 4 + 1 = 3, the third entry above.
 */
const troopOfDay = () => (today() % troops.length) + 1;
/** Heroes of the kingdoms belong to the camps 5 and 6. */
const campOfDay = () => 5 + (today() % 2);

const strengthened = (side: Side): Side => ({
  ...side,
  fighters: side.fighters.map(fighter => {
    // The two bonuses add up instead of multiplying: an atk of 1000 becomes 1300 with one match
    // and 1600 with both.
    const bonuses = Number(fighter.army === troopOfDay()) + Number(fighter.camp === campOfDay());
    return { ...fighter, atk: Math.round(fighter.atk * (1 + (bonuses * BONUS) / 100)) };
  }),
});

// The others fight it once a day.

let others = { day: 0, hurts: new Map<number, number>() };

/**
 * The first call of a day fights for every rival at once; later calls only look the damage up. A
 * rival who is not in the cache counts as 0.
 */
function hurtBy({ number }: Rival): number {
  if (others.day !== today()) {
    const boss = trialBoss();
    const hurts = rivals().map(rival => {
      const battle = fight(strengthened(rivalSide(rival)), boss, today() + rival.number, ROUNDS);
      return [rival.number, damageIn(battle)] as const;
    });
    // Day and damage are replaced together, so the check above can't take old figures for those of
    // a new day.
    others = { day: today(), hurts: new Map(hurts) };
  }
  return others.hurts.get(number) ?? 0;
}

class Trial {
  static readonly kept = 'trial';
  /** The most damage in one fight of this day. */
  best = 0;
  /** The day until which his places are paid. */
  paid = today();
}

/**
 * Each number in ranges is the last place of its range, so 10 stands for places 4 to 10. The own
 * value is read straight from the Trial state, without current().
 */
const prizes: Prizes = {
  title: '武将试炼奖励',
  text: '昨日试炼，主公名列第{1}，特此犒赏。',
  board: { own: session => session.state(Trial).best, other: hurtBy },
  ranges: [
    [1, placePrize(300, 5, 500)],
    [2, placePrize(250, 4, 400)],
    [3, placePrize(200, 3, 300)],
    [10, placePrize(150, 2, 200)],
    [50, placePrize(100, 1, 100)],
    [200, placePrize(50, 1, 50)],
  ],
};

/** At midnight the places of the day are paid, if the player has fought at all. */
function current(session: Session): Trial {
  const trial = session.state(Trial);
  if (trial.paid !== today()) {
    // Paying has to come before the reset below, because prizes.board reads the best from this
    // same state.
    if (trial.best > 0) payPlace(session, trial, prizes);
    // From here on, further calls on the same day skip the block. After an absence of several days
    // it still runs just once.
    trial.paid = today();
    trial.best = 0;
  }
  return trial;
}

/**
 * Without any damage today the player is taken out of the list and gets rank 0; the ranks of the
 * others stay as they are.
 */
function standing(session: Session): { all: Ranked[]; own: Ranked } {
  const { best } = current(session);
  const all = ranking(session, hurtBy, best);
  const own = ownPlace(all);
  // The filter compares by identity, so it relies on ownPlace() returning the entry of the list
  // and not a copy.
  return best > 0 ? { all, own } : { all: all.filter(one => one !== own), own: { ...own, rank: 0 } };
}

const row = ({ rank, role, value, rival }: Ranked) => ({
  rank,
  roleBase: role,
  svrName: rival ? `S${rival.guild}` : '本服',
  hurt: value,
});

// What a fight brings, a few times a day.

const PAID_FIGHTS = 3;
const loot: Pieces = [
  [ITEM_GOLD, 20_000],
  [ITEM_JINJIEGUO, 50],
];
const hasLoot = (session: Session) => done(session, 'trialBoss', 'today') < PAID_FIGHTS;

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_8065]: { name: '武将试炼', icon: 29, isLeft: true, place: 13, level: FROM_LEVEL, left: leftToday, red: hasLoot },
};
export const deeds: Feature['deeds'] = { trialBoss: ['挑战试炼首领{1}次', PANEL_ID_8065, 1] };
export const helps: Feature['helps'] = {
  113: () => [
    '一、试炼首领不会倒下，五回合内造成的伤害越高越好。',
    '二、每日有一个兵种与一个阵营的武将攻击提高，点击图标可查看。',
    '三、可反复挑战，以当日最高伤害计入排行。',
    ['四、每日前{1}次挑战另有奖赏，排行奖励于次日随信送到。', PAID_FIGHTS].join(SEPARATOR),
  ],
};

export const fights: Feature['fights'] = {
  [FIGHT]: {
    foes: session => (session.state(Player).level >= FROM_LEVEL ? [trialBoss()] : []),
    own: session => sidesOf(session, FIGHT).map(strengthened),
    ended(session, [battle]) {
      // Settled first, so that a fight ending after midnight is measured against the new day's
      // best and not against yesterday's.
      const trial = current(session);
      trial.best = Math.max(trial.best, damageIn(battle));
      // Asked before did() counts this fight: with two done the third still brings loot, which it
      // would miss if the order were reversed.
      const items = hasLoot(session) ? loot : [];
      did(session, 'trialBoss');
      give(session, items);
      // Nobody is beaten who cannot win.
      return { ret: 1, items: records(items), panelIDs: [PANEL_ID_8065] };
    },
  },
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    current(session);
    // Settles the day when it changes during a session, so that payment need not wait until the
    // player opens the trial.
    session.watch(today, () => current(session));
  },

  CG_HEROSHILIAN_QUERY(session) {
    const { all, own } = standing(session);
    // The bonuses go out with the troop first and the camp second. The items are the prize of the
    // first place, whatever the player's own rank is.
    session.push('GC_HEROSHILIAN_QUERY', {
      monster: { body },
      rank: all.slice(0, 3).map(({ role }) => ({ roleBase: role })),
      buff: [
        { icon: troopOfDay(), desc: ['今日{1}攻击提高{2}%', troops[troopOfDay() - 1], BONUS].join(SEPARATOR) },
        { icon: campOfDay(), desc: ['今日此阵营武将攻击提高{1}%', BONUS].join(SEPARATOR) },
      ],
      leftTime: leftToday(),
      nowRank: own.rank,
      maxHurt: own.value,
      items: records(prizes.ranges[0][1]),
    });
  },

  CG_HEROSHILIAN_BOARD(session) {
    const { all, own } = standing(session);
    // The list stops at 50 although prizes reach down to place 200, so the player's own row is
    // sent separately.
    session.push('GC_HEROSHILIAN_BOARD', { list: all.slice(0, SHOWN).map(row), myRank: row(own) });
  },

  CG_HEROSHILIAN_REWARD: session =>
    session.push('GC_HEROSHILIAN_REWARD', {
      rewards: rangesOf(prizes).map(({ first, last, prize }) => ({ minRank: first, maxRank: last, rewards: records(prize) })),
    }),
};

import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, give, records } from '../../../../server/bag';
import { type Fight, hurtIn, type Side } from '../../../../server/battle';
import { DAY, now, today } from '../../../../server/clock';
import { did, done } from '../../../../server/deeds';
import { ownRole, Player } from '../../../../server/player';
import { ownPower } from '../../../../server/roster';
import { bossSide, ofPower } from '../../../../server/sides';
import { type Rival, roleOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { send } from '../../mail/server';
import { fellows, Guild, guildDots, note } from '../members/server';

const { ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_GOLD, ITEM_JINJIEGUO } = ItemDefine;
const HUB = 24;
const DUNGEON = 130;

/** The others come three times; this is how often one has been there after a share of the time. */
const visits = ({ number }: Rival, share: number) => Math.min(Math.floor(share * 4 + (number % 4) / 4), 3);
/** What he has done by then, when all of them together do so much. */
const hurtBy = (fellow: Rival, share: number, all: number) =>
  Math.round((visits(fellow, share) * all * (0.8 + (fellow.number % 5) / 10)) / 24);

interface Boss {
  side: Side;
  most: number;
  left: number;
}

function bossOf(side: Side, hardness: number, hurt: number): Boss {
  const [unit] = side.fighters;
  const most = Math.round(unit.hp * hardness);
  const left = Math.max(most - hurt, 0);
  return { side: { ...side, fighters: [{ ...unit, hp: most, hpNow: left }] }, most, left };
}

const sum = (numbers: readonly number[]) => numbers.reduce((all, each) => all + each, 0);

// The dungeon: a new boss every half hour.

const ROUND = 1800;
/**
 * The boss has so many times the life of one who is as strong as the player: a fight takes about a sixth of it. The others
 * take two thirds.
 */
const HARDNESS = 15;
const FREE = 4;
const prices = [20, 40, 60, 80, 100, 120];
const killReward: Pieces = [
  [ITEM_ZUANSHI, 100],
  [ITEM_UNION_COIN, 300],
];
const fightReward: Pieces = [
  [ITEM_GOLD, 10_000],
  [ITEM_UNION_COIN, 50],
];
/** Where the places end that share a reward. */
const tiers = [1, 2, 3, 10, 15, 20, Infinity];
const rewardOf = (place: number): Pieces => {
  const tier = tiers.findIndex(last => place <= last);
  return [
    [ITEM_UNION_COIN, 600 - tier * 80],
    [ITEM_JINJIEGUO, 200 - tier * 20],
  ];
};

/** What the player has done to the boss of a round. */
class Dungeon {
  static readonly kept = 'guildDungeon';
  round = 0;
  hurt = 0;
  /** The player's when the boss came, who is measured by it. */
  power = 0;
}

const roundNow = () => Math.floor(now() / ROUND);
const soloBoss = (session: Session) => ofPower(bossSide(session.state(Player).level), session.state(Dungeon).power);

/** All who have fought, with what they have done after a share of the round. The player himself is no fellow. */
function ranked(session: Session, share: number): { fellow: Rival | null; damage: number }[] {
  const all = (soloBoss(session).fighters[0].hp * HARDNESS * 2) / 3;
  const others = fellows(session).map(fellow => ({ fellow, damage: hurtBy(fellow, share, all) }));
  return [{ fellow: null, damage: session.state(Dungeon).hurt }, ...others]
    .filter(({ damage }) => damage > 0)
    .sort((a, b) => b.damage - a.damage);
}

/** Pays for the last boss that he has fought. */
function settle(session: Session): void {
  const dungeon = session.state(Dungeon);
  if (dungeon.round === roundNow()) return;
  if (dungeon.hurt > 0) {
    const place = 1 + ranked(session, 1).findIndex(({ fellow }) => !fellow);
    send(session, '副本奖励', '联盟副本的首领已经退去，主公奋勇杀敌，特此犒赏。', rewardOf(place));
  }
  dungeon.round = roundNow();
  dungeon.hurt = 0;
  dungeon.power = ownPower(session);
}

function dungeonBoss(session: Session): Boss {
  settle(session);
  const hurt = sum(ranked(session, (now() % ROUND) / ROUND).map(({ damage }) => damage));
  return bossOf(soloBoss(session), HARDNESS, hurt);
}

const fought = (session: Session) => done(session, 'guildBoss', 'today');
const allowed = (session: Session) => FREE + done(session, 'guildBossBuy', 'today');

function tellDungeon(session: Session): void {
  if (!session.state(Guild).id) return;
  const { side, most, left } = dungeonBoss(session);
  const [unit] = side.fighters;
  const rankList = ranked(session, (now() % ROUND) / ROUND).map(({ fellow, damage }, i) => {
    const roleBase = fellow ? roleOf(fellow) : { ...ownRole(session), svrName: '' };
    return { roleBase, damage, reward: records(rewardOf(i + 1)) };
  });
  session.push('GC_UNION_COPY_QUERY', {
    showLv: unit.lv,
    realLv: unit.lv,
    bossName: unit.name,
    bossBody: unit.body,
    bossHead: unit.icon,
    isDie: Number(left === 0),
    curHp: left,
    maxHp: most,
    comEff: session.state(Dungeon).power,
    killReward: records(killReward),
    fightReward: records(fightReward),
    rankList,
    rankReward: tiers.map(last => ({ reward: records(rewardOf(Math.min(last, 21))) })),
    curFightCnt: fought(session),
    maxFightCnt: allowed(session),
  });
}

const dungeonFight: Fight = {
  refuses(session) {
    const isSlain = dungeonBoss(session).left === 0;
    const isTired = fought(session) >= allowed(session);
    if (isSlain || isTired) announce(session, isSlain ? '首领已被击败' : '次数不足');
    return isSlain || isTired;
  },

  foes(session) {
    const { side, left } = dungeonBoss(session);
    return session.state(Guild).id && left > 0 && fought(session) < allowed(session) ? [side] : [];
  },

  ended(session, [battle]) {
    const { left } = dungeonBoss(session);
    const hurt = Math.min(hurtIn(battle), left);
    session.state(Dungeon).hurt += hurt;
    did(session, 'guildBoss');
    const loot = [...fightReward, ...(hurt === left ? killReward : [])];
    give(session, loot);
    note(session, hurt === left ? '{1} {2}击杀了副本首领' : '{1} {2}重创了副本首领', ownRole(session).name);
    const items = records(loot);
    session.push('GC_UNION_ECTYPE_REWARD', { result: Number(hurt === left), hurt, reward: items });
    return { items, panelIDs: [HUB, DUNGEON] };
  },
};

// The gate to the guild's realm: a guardian bars it each day, until he is beaten.

/** As with the dungeon's boss: three fights or four, if no others came. */
const GATE_HARDNESS = 8;
const gateReward: Pieces = [
  [ITEM_GOLD, 8000],
  [ITEM_UNION_COIN, 80],
];

class Gate {
  static readonly kept = 'guildGate';
  day = 0;
  hurt = 0;
  /** The player's when the guardian came. */
  power = 0;
}

function guardian(session: Session): Boss {
  const gate = session.state(Gate);
  if (gate.day !== today()) {
    gate.day = today();
    gate.hurt = 0;
    gate.power = 0;
  }
  gate.power ||= ownPower(session);
  const side = ofPower(bossSide(session.state(Player).level), gate.power);
  const all = (side.fighters[0].hp * GATE_HARDNESS) / 2;
  const others = fellows(session).map(fellow => hurtBy(fellow, (now() % DAY) / DAY, all));
  return bossOf(side, GATE_HARDNESS, gate.hurt + sum(others));
}

function tellGate(session: Session): void {
  if (!session.state(Guild).id) {
    session.push('GC_UNION_LING_DI_QUERY', {});
    return;
  }
  const { side, most, left } = guardian(session);
  const showBody = left > 0 ? side.fighters[0].body : '';
  session.push('GC_UNION_LING_DI_QUERY', { bossHpCur: left, bossHpMax: most, bossStatus: 1, showBody });
}

const gateFight: Fight = {
  refuses(session) {
    const isFree = guardian(session).left === 0;
    if (isFree) announce(session, '守门将已被击败');
    return isFree;
  },

  foes(session) {
    const { side, left } = guardian(session);
    return session.state(Guild).id && left > 0 ? [side] : [];
  },

  ended(session, [battle]) {
    const { left } = guardian(session);
    const hurt = Math.min(hurtIn(battle), left);
    session.state(Gate).hurt += hurt;
    did(session, 'guildGate');
    give(session, gateReward);
    if (hurt === left) note(session, '{1} {2}击败了守门将，秘境已开', ownRole(session).name);
    return { items: records(gateReward), panelIDs: [HUB] };
  },
};

export const fights: Feature['fights'] = { 14: dungeonFight, 28: gateFight };
export const deeds: Feature['deeds'] = { guildBoss: ['挑战联盟副本{1}次', DUNGEON, 1], guildGate: ['挑战守门将{1}次', HUB, 1] };

export const helps: Feature['helps'] = {
  25: () => [
    '副本首领每半个时辰更换一次，全盟成员一同讨伐。',
    '每人每日可挑战四次，用尽后可花费元宝购买。',
    '首领退去时，按伤害排行以邮件发放奖励；最后一击者另有重赏。',
  ],
};

// To look for the boss also pays for the last one, whether there are fights left or not.
guildDots.ectypeDot = session => dungeonBoss(session).left > 0 && fought(session) < FREE;
// Who joins a guild later that day is stronger by then, and so is his guardian.
guildDots.lingDiDot = session => session.state(Guild).id > 0 && guardian(session).left > 0;

export const answers: Answers = {
  CG_UNION_COPY_QUERY: tellDungeon,

  CG_UNION_COPY_BUY_QUERY: session =>
    session.push('GC_UNION_COPY_BUY_QUERY', {
      needItemID: ITEM_ZUANSHI,
      needItemPriceList: prices,
      curBuyCnt: done(session, 'guildBossBuy', 'today'),
      maxBuyCnt: prices.length,
    }),

  CG_UNION_COPY_BUY_CNT(session, { cnt }) {
    const bought = done(session, 'guildBossBuy', 'today');
    const price = sum(prices.slice(bought, bought + cnt));
    if (cnt <= 0 || bought + cnt > prices.length || !charge(session, [[ITEM_ZUANSHI, price]])) return;
    did(session, 'guildBossBuy', cnt);
    session.push('GC_UNION_COPY_BUY_CNT', { curFightCnt: fought(session), maxFightCnt: allowed(session) });
  },

  CG_UNION_LING_DI_QUERY: tellGate,

  CG_UNION_LING_DI_BOSS_QUERY(session) {
    const { side, most, left } = guardian(session);
    const [unit] = side.fighters;
    const heroList = [{ ...unit, job: unit.army, index: 1, rating: 5, hp: left, hpMax: most }];
    session.push('GC_UNION_LING_DI_BOSS_QUERY', { heroList, reward: records(gateReward) });
  },
};

import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, records } from '../../../../server/bag';
import { type Fight, hurtIn, type Side } from '../../../../server/battle';
import { leftToday, now, today } from '../../../../server/clock';
import { did } from '../../../../server/deeds';
import { ownRole, Player } from '../../../../server/player';
import { ownPlace, ranking } from '../../../../server/ranking';
import { ownPower } from '../../../../server/roster';
import { bossSide, ofPower } from '../../../../server/sides';
import { type Rival, rivalOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { send } from '../../mail/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO } = ItemDefine;
const SECOND = 1000;
const STAMINA = 10;
const STAMINA_EVERY = 180;
const SEARCH_EVERY = 20;
/** A friend's boss stays for so long. */
const ROUND = 1800;
/** How strong a boss is, measured by the player: it takes him a few fights. */
const HARDNESS = 3;
/** The first places of a day are to take more than a handful of fights. */
const HURT_FOR_A_POINT = 5000;
const REWARDS: [finder: Pieces[number], killer: Pieces[number]] = [
  [ITEM_ZHAOJINLIN, 2],
  [ITEM_ZUANSHI, 60],
];
const finds: Pieces = [
  [ITEM_GOLD, 8000],
  [ITEM_JINJIEGUO, 50],
  [ITEM_ZHAOJINLIN, 1],
];

class Hunt {
  static readonly kept = 'hunt';
  /** The level of his own boss; 0 while he has none. */
  level = 0;
  searches = 0;
  searched = 0;
  spent = 0;
  /** From when on the spent stamina comes back. */
  since = 0;
  /** The share of its life that he has taken from each boss, by its owner and round. */
  wounds = new Map<string, number>();
  /** The day whose points have not been paid yet. */
  day = 0;
  points = 0;

  begin({ isNew }: Session): void {
    if (!isNew) {
      this.level = 78;
      this.spent = 4;
      this.since = now();
    }
  }

  get stamina(): number {
    this.recover();
    return STAMINA - this.spent;
  }

  recover(): void {
    const back = Math.min(Math.floor((now() - this.since) / STAMINA_EVERY), this.spent);
    this.spent -= back;
    this.since = this.spent > 0 ? this.since + back * STAMINA_EVERY : now();
  }

  spend(count: number): void {
    this.recover();
    this.spent += count;
  }
}

/** In each one other friends have a boss. */
export const bossRound = () => Math.floor(now() / ROUND);
const roundOf = (uuid: string) => (rivalOf(uuid) ? bossRound() : 0);
const keyOf = (uuid: string) => `${uuid} ${roundOf(uuid)}`;

/** The boss of the player or of a friend, with what it has left; null when there is none. */
export function bossOf(session: Session, uuid: string): { level: number; side: Side; left: number } | null {
  const hunt = session.state(Hunt);
  const rival = rivalOf(uuid);
  // Of his friends every third has one. His own grows with him: he must not outgrow it.
  const level = rival ? ((rival.number + roundOf(uuid)) % 3 === 0 ? rival.lv : 0) : hunt.level && session.state(Player).level;
  if (level === 0) return null;
  const side = ofPower(bossSide(level), ownPower(session) * HARDNESS);
  const [boss] = side.fighters;
  const others = rival ? (now() % ROUND) / ROUND / 2 : 0;
  const left = Math.round(boss.hp * (1 - others - (hunt.wounds.get(keyOf(uuid)) ?? 0)));
  return left > 0 ? { level, side: { ...side, fighters: [{ ...boss, hpNow: left }] }, left } : null;
}

/** The highest level at which a player may attack a boss of this level. */
const levelFor = (level: number) => level + 40;

function tellBoss(session: Session, ownUuid: string): void {
  const boss = bossOf(session, ownUuid);
  const [unit] = boss?.side.fighters ?? [];
  session.push('GC_FRIEND_BOSS_STATUS', {
    ownUuid,
    reward: records(REWARDS),
    fightLv: levelFor(boss?.level ?? 0),
    bossStaus: unit ? [{ ...unit, index: 1, rating: 5, hp: boss!.left, hpMax: unit.hp }] : [],
  });
}

function tellStamina(session: Session): void {
  const hunt = session.state(Hunt);
  const { stamina: tili } = hunt;
  const refreshTiliTime = tili < STAMINA ? hunt.since + STAMINA_EVERY - now() : 0;
  session.push('GC_FRIEND_BOSS_QUERY', { tili, refreshTiliTime, searchTime: Math.max(hunt.searched + SEARCH_EVERY - now(), 0) });
}

/** The owner, and how often he is to be fought at a stroke. */
function targetOf(param: string): [uuid: string, count: number] {
  const [uuid, count] = param.split('|');
  return [uuid, Math.max(1, Math.trunc(Number(count)) || 1)];
}

/** Why the player cannot fight a boss so often. */
function obstacle(session: Session, param: string): string {
  const [uuid, count] = targetOf(param);
  const boss = bossOf(session, uuid);
  if (!boss) return 'boss已经被击杀';
  if (session.state(Player).level > levelFor(boss.level)) return '等级过高';
  return session.state(Hunt).stamina < count ? '体力不足' : '';
}

const bossFight: Fight = {
  refuses(session, param) {
    const reason = obstacle(session, param);
    if (reason) announce(session, reason);
    return reason !== '';
  },

  foes(session, param) {
    const boss = bossOf(session, targetOf(param)[0]);
    return boss ? [boss.side] : [];
  },

  ended(session, [battle], param) {
    const [uuid, count] = targetOf(param);
    const hunt = session.state(Hunt);
    const { left, side } = bossOf(session, uuid)!;
    const hurt = Math.min(hurtIn(battle) * count, left);
    const isDead = hurt === left;
    hunt.spend(count);
    for (const key of hunt.wounds.keys()) if (key !== keyOf(key.split(' ')[0])) hunt.wounds.delete(key);
    hunt.wounds.set(keyOf(uuid), isDead ? 1 : (hunt.wounds.get(keyOf(uuid)) ?? 0) + hurt / side.fighters[0].hp);
    const points = Math.max(1, Math.round(hurt / HURT_FOR_A_POINT));
    hunt.points += points;
    did(session, 'hunt', count);
    const isFinder = !rivalOf(uuid);
    const loot: Pieces = [
      [ITEM_GOLD, 3000 * count],
      [ITEM_JINJIEGUO, 20 * count],
      ...(isDead ? REWARDS.slice(isFinder ? 0 : 1) : []),
    ];
    give(session, loot);
    if (isDead && isFinder) {
      hunt.wounds.delete(keyOf(uuid));
      hunt.level = 0;
    }
    tellBoss(session, uuid);
    tellStamina(session);
    if (!param.includes('|')) return { items: records(loot), panelIDs: [PanelDefine.PANEL_ID_8043] };
    session.push('GC_FRIEND_BOSS_SWEEP_RES', { items: records(loot), tili: hunt.stamina, hurt, jifen: points });
    return null;
  },
};

export const fights: Feature['fights'] = { 8: bossFight };

const pointsOf = ({ lv, number }: Rival) => Math.round((lv * lv * (3 + ((number + today()) % 4))) / 12);

export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_FRIEND_BOSS]: { own: session => session.state(Hunt).points, other: pointsOf },
};

/** Ingots, calls for heroes and fruits, by place. */
const bands = (
  [
    [1, 1, 500, 10, 100],
    [2, 2, 400, 8, 80],
    [3, 3, 300, 6, 60],
    [4, 10, 200, 4, 40],
    [11, 50, 100, 2, 20],
    [51, 200, 50, 1, 10],
  ] as const
).map(([from, to, ingots, calls, fruits]) => ({
  from,
  to,
  items: [
    [ITEM_ZUANSHI, ingots],
    [ITEM_ZHAOJINLIN, calls],
    [ITEM_JINJIEGUO, fruits],
  ] as Pieces,
}));

/** The points of a day are paid by mail when it is over. */
function payDay(session: Session): void {
  const hunt = session.state(Hunt);
  if (hunt.day === today()) return;
  const { rank } = ownPlace(ranking(session, pointsOf, hunt.points));
  const { items } = bands.find(({ to }) => rank <= to) ?? bands.at(-1)!;
  if (hunt.points > 0) send(session, '讨伐奖励', '主公昨日讨伐首领有功，名列前茅，特此犒赏。', items);
  hunt.day = today();
  hunt.points = 0;
}

export const helps: Feature['helps'] = {
  17: () => [
    '一、消耗时间搜索山林，可获得宝物，或发现首领。',
    '二、首领可与好友一同讨伐，每次消耗1点体力，体力随时间恢复。',
    '三、造成的伤害换算为积分，每日按积分排名发放奖励。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.every(SECOND, () => payDay(session));
    session.watch(
      () => session.state(Hunt).stamina,
      () => tellStamina(session),
    );
  },

  CG_FRIEND_BOSS_QUERY: tellStamina,
  CG_FRIEND_BOSS_STATUS: (session, { uuid }) => tellBoss(session, uuid),

  /** Every third search meets a boss. */
  CG_FRIEND_BOSS_SEARCH(session) {
    const hunt = session.state(Hunt);
    if (hunt.level > 0 || now() - hunt.searched < SEARCH_EVERY) return;
    hunt.searched = now();
    hunt.searches++;
    if (hunt.searches % 3 === 0) {
      hunt.level = Math.max(session.state(Player).level, 5);
      tellBoss(session, ownRole(session).uuid);
    } else {
      const find = finds[hunt.searches % finds.length];
      give(session, [find]);
      session.push('GC_FRIEND_SEARCHR_ITEM', { item: itemRecord(...find) });
    }
    tellStamina(session);
  },

  /** The others leave the player's own boss to him. */
  CG_FRIEND_BOSS_BOARD(session, { uuid }) {
    const own = session.state(Hunt).wounds.get(keyOf(uuid)) ?? 0;
    const [{ hp }] = bossOf(session, uuid)?.side.fighters ?? [{ hp: 0 }];
    const list = own * hp > 0 ? [{ roleBase: ownRole(session), hurt: Math.round(own * hp) }] : [];
    session.push('GC_FRIEND_BOSS_BOARD', { ownUuid: uuid, list });
  },

  CG_FRIEND_BOSS_REWARD_QUERY: session =>
    session.push('GC_FRIEND_BOSS_REWARD_QUERY', {
      giveTime: leftToday(),
      lists: bands.map(({ from, to, items }) => ({ lvMin: from, lvMax: to, itemList: records(items) })),
    }),
};

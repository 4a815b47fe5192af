import type { Answers, Feature, Pieces, Session } from '../../../server';
import { records } from '../../../server/bag';
import { now, phaseOf } from '../../../server/clock';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { fellows } from '../guild/members/server';
import { send } from '../mail/server';

const { ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_GOLD, ITEM_JINJIEGUO } = ItemDefine;

export const Phase = { EXPLORATION: 1, CONTEST: 2, OVER: 3 } as const;
/** How long each phase lasts, in seconds. */
export const seconds = [600, 240, 60];
/** The energy that each star of the treasure takes. */
const stars = [60, 140, 240, 360];

/** The season of the realm, and what the player has done for the guild's treasure in it. */
class Realm {
  static readonly kept = 'guildRealm';
  /** 0 before the first one. */
  season = 0;
  began = 0;
  energy = 0;
  isPaid = true;
}

/** A new season begins when the player comes back after the last one, so that nobody comes too late. */
export function season(session: Session): { number: number; phase: number; left: number } {
  const realm = session.state(Realm);
  const isOver = phaseOf(seconds, realm.began).round > 0;
  if (isOver) {
    pay(session, realm);
    realm.season = realm.season + 1;
    realm.began = now();
    realm.energy = 0;
    realm.isPaid = false;
  }
  const { phase, left } = phaseOf(seconds, realm.began);
  if (phase + 1 === Phase.OVER) pay(session, realm);
  return { number: realm.season, phase: phase + 1, left };
}

/** Whether a season goes on. The next one waits until he asks for it. */
export const isRunning = (session: Session): boolean => phaseOf(seconds, session.state(Realm).began).round === 0;

/** The player adds to the guild's treasure, or loses some of it. */
export function gather(session: Session, energy: number): void {
  season(session);
  const realm = session.state(Realm);
  realm.energy += energy;
}

/** What the whole guild has gathered: the others go on exploring as long as the relic is open. */
export function energyOf(session: Session): number {
  const { energy, began } = session.state(Realm);
  const share = Math.min((now() - began) / seconds[0], 1);
  const others = fellows(session).map(({ number }) => Math.round((6 + (number % 5) * 3) * share));
  return Math.max(
    others.reduce((sum, each) => sum + each, energy),
    0,
  );
}

export const starsOf = (energy: number): number => stars.filter(needed => energy >= needed).length;

/** In groups, as the dialogs show them. */
const rewardsFor = (star: number): Pieces[] => [
  [
    [ITEM_UNION_COIN, 100 * star],
    [ITEM_GOLD, 5000 * star],
  ],
  [
    [ITEM_JINJIEGUO, 200 * star],
    [123, star],
  ],
  [[ITEM_ZUANSHI, 30 * star]],
];
const groups = (star: number) => rewardsFor(star).map(node => ({ node: records(node) }));

/** What a season still brings or costs the treasure when it ends, by its number. */
export const spoils: ((session: Session, season: number) => number)[] = [];

function pay(session: Session, realm: Realm): void {
  if (realm.isPaid) return;
  realm.isPaid = true;
  for (const each of spoils) realm.energy += each(session, realm.season);
  const star = starsOf(energyOf(session));
  if (star > 0) send(session, '秘境宝藏', '秘境已经关闭，全盟所得的宝藏按星级分发如下。', rewardsFor(star).flat());
}

export const helps: Feature['helps'] = {
  45: () => [
    '秘境分为两段：先探索遗迹，后争夺宝藏。',
    '全盟成员在遗迹中收集宝藏能量，能量越多，宝藏星级越高。',
    '秘境关闭后，按宝藏星级以邮件发放奖励。',
  ],
  50: () => [
    '探索遗迹、击败守卫与支援盟友，皆可积攒宝藏能量。',
    '宝藏共有四星，星级越高，奖励越丰厚。',
    '奖励在秘境关闭时以邮件发放。',
  ],
};

const FOR_THE_DIALOG = 2;

export const answers: Answers = {
  CG_UNION_TERR_TREASURE_QUERY(session) {
    season(session);
    const energy = energyOf(session);
    const energyLv = starsOf(energy);
    const energyMax = stars[energyLv] ?? stars.at(-1);
    const reward = groups(Math.max(energyLv, 1));
    session.push('GC_UNION_TERR_TREASURE_QUERY', { type: FOR_THE_DIALOG, energy, energyMax, energyLv, reward });
  },

  CG_UNION_TERR_TREASURE_REWARD: session =>
    session.push('GC_UNION_TERR_TREASURE_REWARD', { list: stars.map((_, i) => ({ id: i + 1, reward: groups(i + 1) })) }),
};

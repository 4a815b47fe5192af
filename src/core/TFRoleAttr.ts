/*
 * Prepares a unit's attributes for battle in one plain map that the caller owns. The combat
 * attributes are first set to 0, bonuses are then added through `updateValue`, and `calcFinalAttr`
 * multiplies the rates in. Rates count in ten-thousandths, so 2500 is 25%. The final step
 * overwrites its own input: run twice on one map, it would apply the rates twice. Maximum HP,
 * range and the `nuqi` gain stay outside it and are worked out when asked for.
 */
import type { attributes } from './ids/attributes';
import { RoleAttr } from './RoleAttr';

/** Attributes by their numbers. */
type AttrMap = Record<number, number>;
type Name = keyof typeof attributes;

/**
 * `numbered('JOB_HURT_RATE', 5)` gives `JOB_HURT_RATE1` to `JOB_HURT_RATE5`. The cast keeps the
 * compiler from checking these names.
 */
const numbered = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${name}${i + 1}` as Name);

const inCombat: readonly Name[] = [
  ...(['ZHANDOULI', 'LEVEL', 'ATK', 'DEF', 'HP', 'SPEED', 'SKILL_HURT_RATE', 'JINGZHUN', 'GEDANG', 'BAOJI'] as const),
  ...(['BAOJI_HURT_RATE', 'POJIA', 'MIANKONG_RATE', 'JIANSHANG_RATE', 'SHENSHENG_HURT_RATE', 'INIT_MP', 'KONG_RATE'] as const),
  ...(['ATK_RATE', 'DEF_RATE', 'HP_RATE', 'SPEED_RATE', 'XURUO'] as const),
  ...numbered('JOB_HURT_RATE', 5),
  ...numbered('STATUS_HURT_RATE', 7),
  ...numbered('STATUS_BAOJI_RATE', 8),
  ...numbered('STATUS_MIANYI_RATE', 10),
  ...(['HP_ADD_RATE', 'CHIXU_HURT_DEL_RATE', 'ZAOCHENG_HP_ADD_RATE', 'PHY_HURT_ADD_RATE', 'MAGIC_HURT_ADD_RATE'] as const),
  ...(['ANTI_BAOJI', 'JIANSHANG_PHY_RATE', 'JIANSHANG_MAGIC_RATE', 'STEAL_ATK', 'STEAL_DEF', 'HURT_RATE'] as const),
  ...(['BAOJI_HURT_RATE_EXTRA', 'FANSHE_ZHUANGJIA', 'HUDUN_COMBAT'] as const),
  ...numbered('STATUS_BAOJI_HURT_RATE', 8),
  'ANTI_BAOJI_HURT_RATE',
  ...numbered('JOB_JIANSHANG_RATE', 5),
  ...(['ATK_JIANSHANG_RATE', 'BAOJI_HP', 'BAOJI_HP_RATE', 'DEF_JIANSHANG_RATE', 'CHIXU_HURT_ADD_RATE'] as const),
  ...(['TF_SPEED', 'TF_ATK_SPEED', 'TF_SPEED_RATE', 'TF_ATK_SPEED_RATE', 'TF_ATK_DISTANCE_RATE', 'TF_HUDUN_RATE'] as const),
  ...(['TF_COMBAT_ATK_HPSTEAL', 'TF_COMBAT_DAMAGETOLIFE_RATE', 'TF_COMBAT_SKILLDAMAGE_RATE'] as const),
  ...(['TF_COMBAT_ATKDAMAGE_RATE', 'TF_COMBAT_ATK_MISS', 'TF_COMBAT_ATK_PROB'] as const),
];

/** However slowed, a unit keeps half its speed. */
const SLOWEST = -5000;
const LEAST_HP = 50;

/** What the attributes of a unit come to in battles in real time. */
export class TFRoleAttr extends RoleAttr {
  static initCombatAttr(attrs: AttrMap): void {
    for (const name of inCombat) attrs[RoleAttr[name]] = 0;
  }

  static calcFinalAttr(attrs: AttrMap): void {
    const { ATK, ATK_RATE, TF_SPEED, TF_SPEED_RATE, TF_ATK_SPEED, TF_ATK_SPEED_RATE } = RoleAttr;
    // This comes before the loop, which reads the rate: -8000 becomes -5000, and a speed of 80
    // ends as 40.
    attrs[TF_SPEED_RATE] = Math.max(attrs[TF_SPEED_RATE], SLOWEST);
    // Both numbers of a pair must be in the map already; a missing one would make the product NaN.
    for (const [key, rate] of [
      [ATK, ATK_RATE],
      [TF_SPEED, TF_SPEED_RATE],
      [TF_ATK_SPEED, TF_ATK_SPEED_RATE],
    ])
      attrs[key] *= 1 + attrs[rate] / 10000;
    TFRoleAttr.checkLimit(attrs);
  }

  static checkLimit(attrs: AttrMap): void {
    attrs[RoleAttr.BAOJI] = Math.max(attrs[RoleAttr.BAOJI], 0);
  }

  static getHpMax(attrs: AttrMap): number {
    // Only a missing HP falls back to 50; an HP of 0 stays 0.
    return raised(attrs[RoleAttr.HP] ?? LEAST_HP, attrs[RoleAttr.HP_RATE]);
  }

  static getTFAtkRange(attrs: AttrMap, atkRange = 0): number {
    return raised(atkRange, attrs[RoleAttr.TF_ATK_DISTANCE_RATE]);
  }

  static getTFNuqiAutoAdd(attrs: AttrMap, nuqiAutoAdd = 0): number {
    return raised(nuqiAutoAdd, attrs[RoleAttr.TF_NUQI_AUTO_ADD_RATE]);
  }

  /** Of reflecting armours only the last one counts. */
  static updateValue(key: number, value: number, attrs: AttrMap): void {
    attrs[key] = key === RoleAttr.FANSHE_ZHUANGJIA ? value : (attrs[key] ?? 0) + value;
  }
}

/** A rate never lowers it. */
function raised(value: number, rate = 0): number {
  // Rounds down only when it raises: 1000 at 2500 gives 1250, while at -1000 it stays 1000.
  return rate > 0 ? Math.floor(value * (1 + rate / 10000)) : value;
}

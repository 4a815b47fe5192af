import { RANGE_GAIN } from './values';

/** What the hero gains on his way, by the kinds of buffs. */
export const gains = ['攻击', '射速', '射程', '弩箭'] as const;

/** How well the hero shoots in the present run. */
export class FightManager {
  static curBulletAttack: number;
  /** Volleys come so many times as fast as at the lowest rate. */
  static curBulletSpeed: number;
  /** Bolts that have come up to here are gone. */
  static curBulletHeight: number;
  /** Bolts in a volley. */
  static curBulletWidth: number;

  static InitBulletPower(): void {
    FightManager.curBulletAttack = 1;
    FightManager.curBulletSpeed = 2;
    FightManager.curBulletHeight = 600;
    FightManager.curBulletWidth = 1;
  }

  static SetBulletPower(kind: number): void {
    if (kind === 0) FightManager.curBulletAttack++;
    else if (kind === 1) FightManager.curBulletSpeed++;
    else if (kind === 2) FightManager.curBulletHeight -= RANGE_GAIN;
    else if (kind === 3) FightManager.curBulletWidth++;
  }
}

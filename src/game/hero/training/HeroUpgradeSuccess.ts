import type { HeroDynamic, SkillNet } from '../../../net';
import { SuccessDialog } from '../../../ui';
import { HeroData } from '../HeroData';
import { upgradeLines } from './upgradeLines';

/** What the new quality has made of a hero. */
export class HeroUpgradeSuccess extends SuccessDialog {
  static readonly instance = new HeroUpgradeSuccess();
  private unLockSkill: SkillNet | null = null;

  setUnLockSkill(skill: SkillNet | null): void {
    this.unLockSkill = skill;
  }

  /** With the hero as he was; the store has him as he is now. */
  show(oldData: HeroDynamic): void {
    const { curDynamicData: now } = HeroData;
    if (!now) return;
    this.celebrate({ title: '进阶成功', sound: 'breakout', lines: upgradeLines(oldData, now), skill: this.unLockSkill });
  }
}

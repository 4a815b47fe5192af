import type { HeroDynamic, HeroUpgadeData, SkillNet } from '../../../net';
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

  /** With the hero as he was. Until the store has him as he is now, he is shown as it was promised. */
  show(oldData: HeroDynamic, promised?: HeroUpgadeData): void {
    const now = HeroData.curDynamicData ?? oldData;
    const next = promised && now.quality === oldData.quality ? { ...promised, attrs: promised.attr } : now;
    this.celebrate({ title: '进阶成功', sound: 'breakout', lines: upgradeLines(oldData, next), skill: this.unLockSkill });
  }
}

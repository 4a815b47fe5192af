import { FuwenSkillInfo, type SkillNet } from '../../net';
import { GridData } from './GridData';

/** A skill of a hero, pet or weapon, or one that a rune carries. The cells that show skills keep one each. */
export class DataSkill extends GridData {
  lv = 0;
  type = 0;
  isRare = 0;

  override setData(skill: SkillNet | FuwenSkillInfo): void {
    this.source = skill;
    const { lv } = skill;
    if (skill instanceof FuwenSkillInfo) {
      const { skillID: id, skillName: name, skillDesc: desc1, skillIcon: icon, isRare } = skill;
      Object.assign(this, { id, name, desc1, icon, lv, rare: lv, isRare, type: 0 });
    } else {
      const { id, name, desc: desc1, icon, type } = skill;
      Object.assign(this, { id, name, desc1, icon: Number(icon) || 0, lv, rare: 0, isRare: 0, type });
    }
  }

  override getIconUrl(): string {
    return `res/image/com/skill/${this.icon}.png`;
  }

  override getLevelText(): string {
    return String(this.lv || '');
  }
}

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
      this.id = id;
      this.name = name;
      this.desc1 = desc1;
      this.icon = icon;
      this.lv = lv;
      this.rare = lv;
      this.isRare = isRare;
      this.type = 0;
    } else {
      const { id, name, desc: desc1, icon, type } = skill;
      this.id = id;
      this.name = name;
      this.desc1 = desc1;
      this.icon = Number(icon) || 0;
      this.lv = lv;
      this.rare = 0;
      this.isRare = 0;
      this.type = type;
    }
  }

  override getIconUrl(): string {
    return `res/image/com/skill/${this.icon}.png`;
  }

  override getLevelText(): string {
    return String(this.lv || '');
  }
}

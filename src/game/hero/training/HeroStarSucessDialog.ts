/*
 * Celebrates a gained star with the star count, the level cap, ATK and HP, and a skill that rose,
 * if there is one. The lines are built from the hero's records before and after, which
 * HeroStarPanel passes on from the server's answer; raisedSkill finds the skill by comparing the
 * two.
 */
import { LangManager, RoleAttr } from '../../../core';
import type { HeroDynamic, HeroSimple, SkillNet } from '../../../net';
import { attrLines, SuccessDialog } from '../../../ui';
import { HeroData } from '../HeroData';

/** What the new star has made of a hero. */
export class HeroStarSucessDialog extends SuccessDialog {
  static readonly instance = new HeroStarSucessDialog();

  show(dataOld: HeroDynamic, dataNew: HeroDynamic, oldSimple: HeroSimple): void {
    // The new star and the second cell come from the current hero, not from the arguments, so
    // without one nothing is shown.
    const { curData: hero } = HeroData;
    if (!hero) return;
    const attrsOf = ({ attrs }: HeroDynamic) => attrs.filter(({ key }) => key === RoleAttr.ATK || key === RoleAttr.HP);
    const [before, skill] = raisedSkill(dataOld, dataNew) ?? [];
    const levels = (lv = 0) => LangManager.getLangArg('{1}级', [lv]);
    this.celebrate({
      title: '升星成功',
      sound: 'breakout',
      cells: [oldSimple, hero.source],
      skill,
      lines: [
        { name: '星级', value: oldSimple.star, next: hero.star },
        { name: '等级上限', value: dataOld.maxLv, next: dataNew.maxLv },
        ...attrLines(attrsOf(dataOld), attrsOf(dataNew), 'next'),
        ...(skill ? [{ name: LangManager.getLang(skill.name), value: levels(before?.lv), next: levels(skill.lv) }] : []),
      ],
    });
  }
}

/** The first skill that has another level, as it was and as it is: his own before those that help it. */
function raisedSkill(before: HeroDynamic, after: HeroDynamic): [before: SkillNet, after: SkillNet] | null {
  const skills = [after.skillID, ...after.beSkill];
  const old = [before.skillID, ...before.beSkill];
  // Levels 3, 2, 1 before and 3, 3, 1 after give index 1. A slot that the old record lacks is
  // passed over, so a skill just added does not count as raised.
  const at = skills.findIndex((skill, i) => old[i] && skill.lv !== old[i].lv);
  return at < 0 ? null : [old[at], skills[at]];
}

/*
 * Fills three skill slots from a weapon, pairing each slot by position with a skill and with the
 * star that wakes it.
 */
import { LangManager } from '../../core';
import type { Label, RichText, Sprite } from '../../engine';
import type { SkillNet } from '../../net';

type SkillParts = Record<'boxSkill1' | 'boxSkill2' | 'boxSkill3', Sprite> &
  Record<'txtSkillName1' | 'txtSkillName2' | 'txtSkillName3', Label> &
  Record<'txtDes1' | 'txtDes2' | 'txtDes3', RichText>;

interface Weapon {
  star: number;
  skill: readonly SkillNet[];
  skillStar: readonly number[];
}

/** The skills of a divine weapon. Those that sleep tell which star wakes them. */
export function showSkills(ui: SkillParts, { star, skill: skills, skillStar }: Weapon): void {
  for (const i of [1, 2, 3] as const) {
    const skill: SkillNet | undefined = skills[i - 1];
    // A slot without a skill is hidden, and its old texts stay unseen.
    ui[`boxSkill${i}`].visible = skill !== undefined;
    if (!skill) continue;
    const need = skillStar[i - 1];
    // A skill is awake once its star is reached: with star 4 and thresholds 1, 3 and 6, just the
    // third name gets the note, with 6 in it.
    const note = need > star ? LangManager.getLangArg('（{1}星解锁）', [need]) : '';
    ui[`txtSkillName${i}`].text = LangManager.getLang(skill.name) + note;
    ui[`txtDes${i}`].innerHTML = LangManager.getLang(skill.desc);
  }
}

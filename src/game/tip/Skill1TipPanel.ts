import type { DataSkill } from '../../ui';
import { features } from '../features';
import { SkillTip } from './SkillTip';

/** The tip of a skill in the middle, over a darkened screen. */
export class Skill1TipPanel extends SkillTip {
  static readonly instance = new Skill1TipPanel();

  show(skill: DataSkill, locked: boolean): void {
    this.skill = skill;
    this.locked = locked;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    super.onFirst();
  }
}

declare global {
  interface Features {
    Skill1TipPanel: Skill1TipPanel;
  }
}

features.Skill1TipPanel = Skill1TipPanel.instance;

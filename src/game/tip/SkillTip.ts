/*
 * Fills the skill tip that both the centred and the bubble panels extend. A subclass sets skill
 * and locked and then opens, since onShow reads both. A locked skill gets a line about its
 * unlocking, whose number may come from the hero panel on stage.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { FuwenSkillInfo, type SkillNet } from '../../net';
import { type DataSkill, Panel } from '../../ui';
import { features } from '../features';
import { SkillPreviewPanel } from './SkillPreviewPanel';

/** One whose levels grow with the stars of its hero. */
const EMPOWERMENT = 5;

/** Describes a skill, and what a locked one waits for. */
export class SkillTip extends Panel {
  uiClass = view('tip/SkillTipPanel');

  protected skill!: DataSkill;
  protected locked = false;

  override onFirst(): void {
    this.ui.grid.isTip = false;
    this.ui.btnPreview.on(Event.CLICK, this, () => SkillPreviewPanel.instance.show(this.skill.id, this.skill.lv));
  }

  override onShow(): void {
    const { grid, txtName, txtJiesuo, btnPreview, txtDesc } = this.ui;
    const { skill } = this;
    const isRune = skill.source instanceof FuwenSkillInfo;
    grid.setData(skill);
    grid.showIsRare(isRune && skill.isRare !== 0);
    txtName.text = skill.name;
    txtJiesuo.visible = this.locked;
    txtJiesuo.text = this.locked ? unlockText(skill) : '';
    // Rune skills and those at level 0 get no preview button.
    btnPreview.visible = !isRune && skill.lv > 0;
    txtDesc.innerHTML = skill.desc1;
  }
}

function unlockText({ id, type, source }: DataSkill): string {
  if (type !== EMPOWERMENT) return LangManager.getLangArg('品阶{1}解锁', [(source as SkillNet).need]);
  // The last match counts: a skill at index 2 gives 3, while a missing one gives -1 + 1 = 0 and
  // the text without a number.
  const place = shownSkills().findLastIndex(skill => skill.id === id) + 1;
  return place > 0 ? LangManager.getLangArg('赋能{1}解锁', [place]) : LangManager.getLang('赋能解锁');
}

/** The skills of the hero that is being looked at. */
function shownSkills(): readonly SkillNet[] {
  const { HeroStarPanel, HeroShareTipPanel } = features;
  // The star panel wins when both are on stage.
  if (HeroStarPanel?.inStage()) return HeroStarPanel.skillList;
  return HeroShareTipPanel?.inStage() ? HeroShareTipPanel.skillData : [];
}

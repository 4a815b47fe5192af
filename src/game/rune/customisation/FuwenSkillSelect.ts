import { LangManager, Utils } from '../../../core';
import { Event, Handler, pointer, type Row, stage, timer, view } from '../../../engine';
import { type FuwenSkillInfo, Msg } from '../../../net';
import { DataSkill, Panel, type SkillGrid } from '../../../ui';
import { TipLogic } from '../../tip/TipLogic';

const NONE = -1;
const LONG_PRESS = 1000;

/** Chooses a skill for a rune that is being designed. */
export class FuwenSkillSelect extends Panel {
  static readonly instance = new FuwenSkillSelect();
  uiClass = view('bag/FuwenSkillSelect');

  private itemId = 0;
  private idx = 0;
  private allSkills: readonly FuwenSkillInfo[] = [];
  private selectSkillID = NONE;

  show(itemID: number, idx: number): void {
    this.itemId = itemID;
    this.idx = idx;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnTab, list, btnSure } = this.ui;
    btnTab.selectHandler = new Handler(this, this.onTab);
    list.renderHandler = new Handler(this, this.drawSkill);
    btnSure.on(Event.CLICK, this, () => Msg.CG_FUWEN_SELECT_SKILL_SELECT(this.itemId, this.idx + 1, this.selectSkillID));
  }

  override onShow(): void {
    this.allSkills = [];
    this.setSelect(NONE);
    Msg.CG_FUWEN_SELECT_SKILL_QUERY(this.itemId, this.idx + 1);
  }

  override onHide(): void {
    this.endPress();
  }

  /** It begins with the lowest grade that there is. */
  GC_FUWEN_SELECT_SKILL_QUERY(itemID: number, skillIndex: number, skills: readonly FuwenSkillInfo[]): void {
    if (!this.inStage() || itemID !== this.itemId || skillIndex !== this.idx + 1) return;
    this.allSkills = skills;
    const { btnTab } = this.ui;
    btnTab.selectedIndex = -1;
    btnTab.selectedIndex = skills.length > 0 ? Math.min(...skills.map(({ lv }) => lv)) - 1 : 0;
  }

  /** An empty grade leaves the choice as it is. */
  private onTab(tab: number): void {
    if (tab < 0) return;
    const skills = this.allSkills.filter(({ lv }) => lv === tab + 1);
    this.ui.list.array = skills;
    this.setSelect(skills[0]?.skillID ?? this.selectSkillID);
  }

  private setSelect(skillID: number): void {
    this.selectSkillID = skillID;
    this.ui.btnSure.disabled = skillID === NONE;
    this.ui.list.refresh();
  }

  private drawSkill({ skill: cell, imgSelect, txtName }: Row<'bag/FuwenSkillSelect', 'list'>, index: number): void {
    const skill: FuwenSkillInfo = this.ui.list.array[index];
    cell.isTip = false;
    cell.setSource(skill);
    cell.setLv(0);
    txtName.text = LangManager.getLang(skill.skillName);
    imgSelect.visible = skill.skillID === this.selectSkillID;
    cell.on(Event.CLICK, this, this.turn, [skill.skillID]);
    cell.on(Event.MOUSE_DOWN, this, this.onPress, [skill, cell]);
    cell.on(Event.MOUSE_OUT, this, this.endPress);
  }

  private turn(skillID: number): void {
    this.setSelect(skillID === this.selectSkillID ? NONE : skillID);
  }

  private onPress(skill: FuwenSkillInfo, cell: SkillGrid): void {
    timer.once(LONG_PRESS, this, this.showTip, [skill, cell]);
    stage.once(Event.MOUSE_UP, this, this.endPress);
  }

  private endPress(): void {
    timer.clear(this, this.showTip);
  }

  /** The release that follows chooses nothing. */
  private showTip(skill: FuwenSkillInfo, cell: SkillGrid): void {
    pointer.callOffClick();
    const data = new DataSkill();
    data.setData(skill);
    const { x, y } = Utils.getChildPos(cell, stage);
    TipLogic.show(data, null, false, false, x, y);
  }
}

/*
 * Lets the player pick one of the skills on offer for one place of a rune, sorted by grade into
 * tabs. Opening drops the old offers and asks the server; the answer is kept whole in allSkills,
 * and a change of tab filters it into the list without asking again. The selected id is held by
 * the chooser, where the cells read it for their tick and change it through setSelect. A short tap
 * on a cell chooses or takes back, while holding it for a second shows the details.
 */
import { LangManager, Utils } from '../../../core';
import { Event, Handler, pointer, registerNode, stage, timer, view } from '../../../engine';
import { askOnce, type FuwenSkillInfo, Msg } from '../../../net';
import { DataSkill, Panel, Widget } from '../../../ui';
import { TipLogic } from '../../tip/TipLogic';

const NONE = -1;
const LONG_PRESS = 1000;

/** A skill on offer. */
export class SkillSelectItem extends view('bag/SkillSelectItem', Widget) {
  private data!: FuwenSkillInfo;

  constructor() {
    super();
    const { skill } = this;
    skill.isTip = false;
    skill.on(Event.CLICK, this, this.turn);
    skill.on(Event.MOUSE_DOWN, this, this.onPress);
    skill.on(Event.MOUSE_OUT, this, this.endPress);
  }

  setData(data: FuwenSkillInfo): void {
    this.data = data;
    this.skill.setSource(data);
    this.skill.setLv(0);
    this.txtName.text = LangManager.getLang(data.skillName);
    this.imgSelect.visible = data.skillID === FuwenSkillSelect.instance.selectSkillID;
  }

  private turn(): void {
    const { instance: chooser } = FuwenSkillSelect;
    const { skillID } = this.data;
    chooser.setSelect(skillID === chooser.selectSkillID ? NONE : skillID);
  }

  private onPress(): void {
    timer.once(LONG_PRESS, this, this.showTip);
    // The release is awaited on the stage, so it ends the press wherever the finger is by then.
    stage.once(Event.MOUSE_UP, this, this.endPress);
  }

  private endPress(): void {
    timer.clear(this, this.showTip);
  }

  /** The release that follows chooses nothing. */
  private showTip(): void {
    // The dialog may have closed under the finger.
    if (!this.onStage) return;
    pointer.callOffClick();
    const skill = new DataSkill();
    skill.setData(this.data);
    const { x, y } = Utils.getChildPos(this.skill, stage);
    TipLogic.show(skill, null, false, false, x, y);
  }
}

registerNode('bag/SkillSelectItem', SkillSelectItem);

declare global {
  interface SceneClasses {
    'bag/SkillSelectItem': SkillSelectItem;
  }
}

/** Chooses a skill for a rune that is being designed. */
export class FuwenSkillSelect extends Panel {
  static readonly instance = new FuwenSkillSelect();
  uiClass = view('bag/FuwenSkillSelect');

  selectSkillID = NONE;
  private itemId = 0;
  private idx = 0;
  private allSkills: readonly FuwenSkillInfo[] = [];

  show(itemID: number, idx: number): void {
    this.itemId = itemID;
    this.idx = idx;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnTab, list, btnSure } = this.ui;
    btnTab.selectHandler = new Handler(this, this.onTab);
    list.renderHandler = new Handler(null, (item: SkillSelectItem, index: number) => item.setData(list.array[index]));
    btnSure.on(Event.CLICK, this, this.choose);
  }

  override onShow(): void {
    this.allSkills = [];
    this.setSelect(NONE);
    // Messages count places from 1, so place 0 goes out as skillIndex 1.
    Msg.CG_FUWEN_SELECT_SKILL_QUERY(this.itemId, this.idx + 1);
  }

  /** Once: by the second tap the place is taken, and the server would refuse it. */
  private choose(): void {
    if (this.isEcho) return;
    askOnce('GC_FUWEN_SELECT_QUERY', () => Msg.CG_FUWEN_SELECT_SKILL_SELECT(this.itemId, this.idx + 1, this.selectSkillID));
  }

  /** It begins with the lowest grade that there is. */
  GC_FUWEN_SELECT_SKILL_QUERY(itemID: number, skillIndex: number, skills: readonly FuwenSkillInfo[]): void {
    if (!this.inStage() || itemID !== this.itemId || skillIndex !== this.idx + 1) return;
    this.allSkills = skills;
    const { btnTab } = this.ui;
    // Going through -1 makes the next line a change even if that tab was selected already, so
    // onTab runs with the new skills; onTab itself ignores the -1.
    btnTab.selectedIndex = -1;
    // Skills of lv 3, 2 and 2 open tab 1. Without skills it is tab 0, because Math.min of nothing
    // is Infinity.
    btnTab.selectedIndex = skills.length > 0 ? Math.min(...skills.map(({ lv }) => lv)) - 1 : 0;
  }

  /** An empty grade leaves the choice as it is. */
  private onTab(tab: number): void {
    if (tab < 0) return;
    // Tabs count from 0 and lv from 1, so tab 1 shows the skills of lv 2.
    const skills = this.allSkills.filter(({ lv }) => lv === tab + 1);
    this.ui.list.array = skills;
    this.setSelect(skills[0]?.skillID ?? this.selectSkillID);
  }

  /**
   * The id is stored before the refresh, because the cells compare themselves with it as they are
   * drawn.
   */
  setSelect(skillID: number): void {
    this.selectSkillID = skillID;
    this.ui.btnSure.disabled = skillID === NONE;
    this.ui.list.refresh();
  }
}

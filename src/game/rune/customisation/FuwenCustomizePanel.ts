/*
 * Shows a rune under design and leads the player through its open places. Opening asks the server
 * for the state of the design; GC_FUWEN_SELECT_QUERY brings it, then and after each choice, and
 * the dialog is redrawn from it. A key or skillID of 0 marks an open place, which gets a button to
 * one of the two choosers. The choosers send the choice themselves, so this panel keeps only what
 * the server has told it.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { type Attr, askOnce, type FuwenSkillInfo, type ItemData, Msg } from '../../../net';
import { BagData, type GridData, GridType, Panel } from '../../../ui';
import { features } from '../../features';
import { skillColour } from '../runeLooks';
import { FuwenAttrSelect } from './FuwenAttrSelect';
import { FuwenSkillSelect } from './FuwenSkillSelect';

const places = [0, 1, 2, 3] as const;
const skillPlaces = [0, 1, 2] as const;
/** Two attributes stand below one another in the middle, more of them in two columns. */
const LEFT = 16;
/**
 * Centres a place of width 266 in the box of 576: (576 - 266) / 2 = 155.
 */
const MIDDLE = 155;
const STEP_X = 278;
const TOP = 14;
const STEP_Y = 72;

/** A rune of the player's own design: he chooses what is still open, and then has it made. */
export class FuwenCustomizePanel extends Panel {
  static readonly instance = new FuwenCustomizePanel();
  uiClass = view('bag/FuwenCustomizePanel');

  private data!: GridData;
  private itemData: ItemData | null = null;
  private attrs: readonly Attr[] = [];
  private skills: readonly FuwenSkillInfo[] = [];

  show(data: GridData): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.grid.setType(GridType.ITEM2);
    for (const place of places) ui[`btnAttr${place}`].on(Event.CLICK, this, this.chooseAttr, [place]);
    for (const place of skillPlaces) ui[`btnSkill${place}`].on(Event.CLICK, this, this.chooseSkill, [place]);
    ui.btnSure.on(Event.CLICK, this, this.make);
  }

  override onShow(): void {
    // Until the answer comes, null keeps the buttons from acting on the design of the previous
    // opening.
    this.itemData = null;
    Msg.CG_FUWEN_SELECT_QUERY(this.data.id);
  }

  /** Before the next design comes, another tap would use up the next case. */
  private make(): void {
    const { itemData } = this;
    if (itemData) askOnce('GC_FUWEN_SELECT_QUERY', () => Msg.CG_FUWEN_SELECT_SURE(itemData.id));
  }

  /** Comes after each choice as well. When the last piece is made, there is nothing left to design. */
  GC_FUWEN_SELECT_QUERY(
    itemData: ItemData,
    attrs: readonly Attr[],
    skills: readonly FuwenSkillInfo[],
    _minZDL: number,
    _maxZDL: number,
  ): void {
    // The choosers close before any check, because this message is also the answer to the choice
    // they sent.
    FuwenAttrSelect.instance.close();
    FuwenSkillSelect.instance.close();
    if (!this.inStage() || itemData.id !== this.data.id) return;
    // The count is read from the bag and not from the message, so the change of the bag has to
    // arrive first if the last piece is to close the dialog.
    const held = BagData.getCountByID(itemData.id);
    if (held === 0) {
      this.close();
      return;
    }
    this.itemData = itemData;
    this.attrs = attrs;
    this.skills = skills;
    const { grid, txtName } = this.ui;
    grid.setItemData(itemData);
    grid.setCount(held);
    txtName.text = itemData.name;
    this.showAttrs();
    this.showSkills();
  }

  private showAttrs(): void {
    const { ui, attrs } = this;
    const isWide = attrs.length > 2;
    for (const place of places) {
      const attr = attrs[place];
      const box = ui[`place${place}`];
      const button = ui[`btnAttr${place}`];
      const row = ui[`attr${place}`];
      box.visible = attr !== undefined;
      // With two attributes, places 2 and 3 end here, hidden.
      if (!attr) continue;
      box.x = isWide ? LEFT + STEP_X * (place % 2) : MIDDLE;
      // With four attributes place 3 goes to x 294, y 86; with two, place 1 goes to x 155, y 86.
      box.y = TOP + STEP_Y * (isWide ? Math.floor(place / 2) : place);
      button.visible = attr.key === 0;
      button.label = LangManager.getLangArg('自选属性{1}', [place + 1]);
      row.setAttrs(attr.key === 0 ? [] : [attr]);
    }
  }

  private showSkills(): void {
    const { ui, skills } = this;
    for (const place of skillPlaces) {
      const skill = skills[place];
      ui[`boxSkill${place}`].visible = skill !== undefined;
      if (!skill) continue;
      const isOpen = skill.skillID === 0;
      const button = ui[`btnSkill${place}`];
      button.visible = isOpen;
      button.label = LangManager.getLangArg('自选技能{1}', [place + 1]);
      ui[`fixed${place}`].visible = !isOpen;
      if (isOpen) continue;
      const cell = ui[`skill${place}`];
      const name = ui[`txtSkill${place}`];
      const text = ui[`txtSkillDesc${place}`];
      cell.setSource(skill);
      cell.setLv(0);
      name.text = skill.skillName;
      name.color = skillColour(skill);
      text.text = skill.skillDesc;
    }
  }

  private chooseAttr(place: number): void {
    // itemData is tested first, since attrs still holds the values of the previous opening until
    // the answer comes.
    if (this.itemData && this.attrs[place].key === 0) FuwenAttrSelect.instance.show(this.itemData.id, place);
  }

  private chooseSkill(place: number): void {
    if (this.itemData && this.skills[place].skillID === 0) FuwenSkillSelect.instance.show(this.itemData.id, place);
  }
}

declare global {
  interface Features {
    FuwenCustomizePanel: FuwenCustomizePanel;
  }
}

// Importing the module is enough to fill this entry.
features.FuwenCustomizePanel = FuwenCustomizePanel.instance;

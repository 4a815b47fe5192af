/*
 * Fills a dialog with one rune: its count in the bag, name, power, attributes and up to three
 * skills. `show` stores the rune and opens the dialog anew, and `onShow` then reads it from the
 * fields, so the data must be set before opening. The instance is also placed in `features`, where
 * other code can reach it without importing this module.
 */
import { LangManager, Utils } from '../../core';
import { view } from '../../engine';
import { BagData, type DataFuwen, GridType, Panel } from '../../ui';
import { features } from '../features';
import { runeLines, skillColour } from './runeLooks';

/** What comes of this one's refining has an attribute that is left to chance. */
const OPEN_KIND = 80008;

/** The details of a rune that the player owns. */
export class BagFuwenPanel extends Panel {
  static readonly instance = new BagFuwenPanel();
  uiClass = view('bag/BagFuwenPanel');

  /**
   * Null until the first `show`; `onShow` then leaves the dialog as it is.
   */
  private data: DataFuwen | null = null;
  private showWenHaoIn3rd = false;

  /** With `showWenHaoIn3rd` the last attribute may be not settled yet. */
  show(data: DataFuwen, showWenHaoIn3rd = false): void {
    this.data = data;
    this.showWenHaoIn3rd = showWenHaoIn3rd;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.grid.setType(GridType.ITEM2);
  }

  override onShow(): void {
    const { ui, data } = this;
    if (!data) return;
    ui.grid.setData(data);
    ui.grid.setCount(BagData.getCountByID(data.id));
    ui.txtName.text = data.name;
    ui.txtPower.text = Utils.getZdlNum(Number(data.zhandouli));
    const lines = runeLines(data.attrs);
    // Replaces the third line with a name that has no value. A rune of another kind, or one with
    // fewer than three lines, shows what it really has.
    if (this.showWenHaoIn3rd && data.id === OPEN_KIND && lines.length > 2)
      lines[2] = { name: LangManager.getLang('随机稀有属性') };
    ui.attrs.setLines(lines);
    [ui.skill0, ui.skill1, ui.skill2].forEach((cell, i) => {
      const skill = data.skills[i];
      // `as 0` only satisfies the type checker; at run time `i` is 0, 1 or 2 and picks the row of
      // that number.
      const row = ui[`boxSkill${i as 0}`];
      const name = ui[`txtSkill${i as 0}`];
      const text = ui[`txtSkillDesc${i as 0}`];
      // Set before the early return, so that a row left visible by an earlier rune disappears.
      // With two skills, `boxSkill2` is hidden.
      row.visible = skill !== undefined;
      if (!skill) return;
      cell.setSource(skill);
      cell.setLv(0);
      name.text = skill.skillName;
      name.color = skillColour(skill);
      text.text = skill.skillDesc;
    });
  }
}

declare global {
  interface Features {
    BagFuwenPanel: BagFuwenPanel;
  }
}

features.BagFuwenPanel = BagFuwenPanel.instance;

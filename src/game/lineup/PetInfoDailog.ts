/*
 * Fills the pet dialog from one `PET_BASE_INFO`. `show` stores the pet before it opens the dialog,
 * because `onShow` reads everything from that field.
 */
import { view } from '../../engine';
import { PET_BASE_INFO } from '../../net';
import { Panel } from '../../ui';

/** One pet with all that it can do. */
export abstract class PetDialog extends Panel {
  uiClass = view('pet/PetMaxDailog');
  override res = ['moshou'];

  protected pet = new PET_BASE_INFO();

  override onFirst(): void {
    this.setDialog();
    this.ui.skillGrid.isTip = false;
    this.ui.stars.setSpace(3);
  }

  override onShow(): void {
    const { ui, pet } = this;
    const { body, skill, beSkills, name, star } = pet;
    ui.figure.body = body;
    ui.skillGrid.setSource(skill);
    ui.skillGrid.setLv(0);
    ui.txtName.text = name;
    ui.txtSkillName.text = skill.name;
    ui.txtSkillLv.text = `Lv.${skill.lv}`;
    ui.txtSkillDesc.text = skill.desc;
    ui.stars.setCount(star);
    // There are four cells: with two entries in `beSkills` the first two are filled and the others
    // hidden, while a fifth entry would not be shown.
    [ui.imgSkill1, ui.imgSkill2, ui.imgSkill3, ui.imgSkill4].forEach((cell, i) => {
      cell.visible = i < beSkills.length;
      if (!cell.visible) return;
      cell.setSource(beSkills[i]);
      cell.setLv(0);
    });
  }
}

export class PetInfoDailog extends PetDialog {
  static readonly instance = new PetInfoDailog();

  show(pet: PET_BASE_INFO): void {
    this.pet = pet;
    this.openAnew();
  }
}

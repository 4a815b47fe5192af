/*
 * Shows one pet with the name, level and description of its skill. `show` stores the pet before
 * opening, as `onShow` reads everything from that field.
 */
import { view } from '../../engine';
import { PET_BASE_INFO } from '../../net';
import { GridType, Panel } from '../../ui';

/** A pet that the player may choose, with what it can do. */
export class FogInfoPanel extends Panel {
  static readonly instance = new FogInfoPanel();
  uiClass = view('fog/FogInfoPanel');

  /**
   * Starts as a blank pet, so that the field is never null.
   */
  private pet = new PET_BASE_INFO();

  show(data: PET_BASE_INFO): void {
    this.pet = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.cell.setType(GridType.HERO2);
    this.ui.skill.isTip = false;
  }

  override onShow(): void {
    const { ui, pet } = this;
    const { name, lv, desc } = pet.skill;
    ui.cell.setItemData(pet);
    ui.txtName.text = pet.name;
    ui.skill.setSource(pet.skill);
    ui.txtSkillName.text = name;
    ui.txtSkillLv.text = `Lv${lv}`;
    ui.txtSkillDesc.text = desc;
  }
}

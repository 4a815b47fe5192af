/*
 * Fills one tile in the list of tactics to learn. setData sets the whole look anew, so a tile can
 * pass from one row to another without keeping traces of the old one.
 */
import { registerNode, view } from '../../../engine';
import type { ZhanfaJihuoNet } from '../../../net';
import { BagData, Widget } from '../../../ui';

/** A tactic that can be learnt. */
export class GraspSkillItem extends view('heroSystem/tactics/GraspSkillItem', Widget) {
  constructor() {
    super();
    // The tap is meant for the tile, which chooses the row, and not for the icon.
    this.skill.mouseEnabled = false;
  }

  setData({ skill, cost, tuijian }: ZhanfaJihuoNet, isChosen: boolean): void {
    this.skill.setSource(skill);
    this.skill.setTopLeftImage('');
    // Grey means too few in the bag: at a cost of 10, a count of 9 is grey and 10 is not.
    this.skill.setGray(BagData.getCountByID(cost.id) < cost.cnt);
    this.txtName.text = skill.name;
    this.txtName.color = isChosen ? '#a8352a' : '#4a2c1a';
    this.imgChosen.visible = isChosen;
    this.imgTuijian.visible = tuijian === 1;
  }
}

registerNode('heroSystem/tactics/GraspSkillItem', GraspSkillItem);

declare global {
  interface SceneClasses {
    'heroSystem/tactics/GraspSkillItem': GraspSkillItem;
  }
}

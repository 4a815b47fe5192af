/*
 * Fills one row with a team's player, name and power. It is registered under the name of its view,
 * which also tells the type checker what class that node has.
 */
import { Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { TerrTeamWayInfo } from '../../../net';
import { Widget } from '../../../ui';

/** A member's team among all those of the guild. */
export class FamilyMjTeamItem extends view('familyMj/FamilyMjTeamItem', Widget) {
  setData({ roleBase, zhanli }: TerrTeamWayInfo): void {
    this.head1.showPlayer(roleBase);
    this.txtName1.text = roleBase.name;
    this.txtZhanli1.text = Utils.getZdlNum(zhanli);
  }
}

registerNode('familyMj/FamilyMjTeamItem', FamilyMjTeamItem);

declare global {
  interface SceneClasses {
    'familyMj/FamilyMjTeamItem': FamilyMjTeamItem;
  }
}

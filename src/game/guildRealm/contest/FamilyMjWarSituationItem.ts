import { registerNode, view } from '../../../engine';
import type { TerrTeamWayInfo } from '../../../net';
import { Widget } from '../../../ui';

/** A team on a way. Those that have fought, and the one that does so now, are grey. */
export class FamilyMjWarSituationItem extends view('familyMj/FamilyMjWarSituationItem', Widget) {
  setData({ index, heroInfo }: TerrTeamWayInfo, nowIndex: number): void {
    this.txtRank.text = index;
    this.lineup.show(heroInfo);
    this.lineup.gray = index <= nowIndex;
  }
}

registerNode('familyMj/FamilyMjWarSituationItem', FamilyMjWarSituationItem);

declare global {
  interface SceneClasses {
    'familyMj/FamilyMjWarSituationItem': FamilyMjWarSituationItem;
  }
}

import { LangManager } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { KfExtActBoardItem, TPHJBoardItem } from '../../../net';
import { Widget } from '../../../ui';

/** Text colours for the first three places, and for all others. */
const colours = ['#b65555', '#55648c', '#836153'];
const PLAIN = '#676664';

/** A place in a ranking of the race, or what it takes to have it. */
export class FLChargeItem extends view('huanjing/taiping/FLChargeItem', Widget) {
  setRank({ rank, roleBase: [role], needValue, value }: TPHJBoardItem | KfExtActBoardItem): void {
    this.medal.setRank(rank);
    this.rankbg.skin = `res/image/com/billboard/bg_level${rank > 0 && rank < 4 ? rank : 4}.png`;
    this.boxPlayer.visible = role !== undefined;
    this.txtNeed.visible = role === undefined;
    // A tap on the head opens the player's card.
    if (role) this.head.showPlayer(role);
    this.txtName.text = role?.name ?? '';
    this.txtValue.text = value;
    this.txtNeed.text = LangManager.getLangArg('跨服充值需达到{1}上榜', [needValue]);
    this.txtValue.color = this.txtNeed.color = colours[rank - 1] ?? PLAIN;
  }
}

registerNode('huanjing/taiping/FLChargeItem', FLChargeItem);

declare global {
  interface SceneClasses {
    'huanjing/taiping/FLChargeItem': FLChargeItem;
  }
}

/*
 * Turns an epoch number into a drawn rank: rankOf looks it up, showRank fills the picture and
 * texts, and the whole badge hides when no rank is found.
 */
import { registerNode, view } from '../../engine';
import { Widget } from '../../ui';
import { rankOf, showRank } from './rank';

/** The badge of a rank. */
export class EpochItem extends view('promotion/EpochItem', Widget) {
  /** 0 for none. */
  setData(epoch: number): void {
    const rank = rankOf(epoch);
    this.visible = rank !== undefined;
    if (rank) showRank(rank, this.imgEpoch, this.txtLv, this.txtName);
  }
}

registerNode('promotion/EpochItem', EpochItem);

declare global {
  interface SceneClasses {
    'promotion/EpochItem': EpochItem;
  }
}

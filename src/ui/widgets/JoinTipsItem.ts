/*
 * A tip that has no state besides its visibility, which the caller switches as a whole through
 * setStatu.
 */
import { registerNode, view } from '../../engine';
import { Widget } from './Widget';

/** Says that the player can take part. */
export class JoinTipsItem extends view('component/JoinTipsItem', Widget) {
  setStatu(shown: boolean): void {
    this.visible = shown;
  }
}

registerNode('component/JoinTipsItem', JoinTipsItem);

declare global {
  interface SceneClasses {
    'component/JoinTipsItem': JoinTipsItem;
  }
}

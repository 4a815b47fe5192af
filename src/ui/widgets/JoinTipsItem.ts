import { LangManager } from '../../core';
import { registerNode, timer, view } from '../../engine';
import { Widget } from './Widget';

/** Says that the player can take part, with dots that come one by one. */
export class JoinTipsItem extends view('component/JoinTipsItem', Widget) {
  private txtCnt = 0;

  setStatu(shown: boolean): void {
    this.visible = shown;
    this.txtCnt = 0;
    if (shown) timer.loop(1000, this, this.tick);
    else timer.clear(this, this.tick);
  }

  private tick(): void {
    this.txt.text = LangManager.getLang('可参与') + '.'.repeat(this.txtCnt);
    this.txtCnt = (this.txtCnt + 1) % 5;
  }
}

registerNode('component/JoinTipsItem', JoinTipsItem);

declare global {
  interface SceneClasses {
    'component/JoinTipsItem': JoinTipsItem;
  }
}

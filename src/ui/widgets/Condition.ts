import { Utils } from '../../core';
import { Event, registerNode, view } from '../../engine';
import { showNeed } from './costs';
import { Widget } from './Widget';

/** A condition with a tick or a cross, and while it is not met a button for whoever has a way to meet it. */
export class Condition extends view('component/Condition', Widget) {
  /** Tells whether it is met. */
  setCondition(name: string, held: number, need: number, format = Utils.formatNumber): boolean {
    const met = showNeed(this.txtCount, held, need, format);
    const hasWay = this.btnToGet.has(Event.CLICK);
    this.txtName.text = name;
    this.txtCount.right = hasWay ? 124 : 0;
    this.imgMark.skin = `res/image/com/ui/${met ? 'met' : 'unmet'}.png`;
    this.btnToGet.visible = hasWay && !met;
    return met;
  }
}

registerNode('component/Condition', Condition);

declare global {
  interface SceneClasses {
    'component/Condition': Condition;
  }
}

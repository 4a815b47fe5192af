/*
 * Shows one stage on a tower's map, as a numbered sign in the first tower and as a building in the
 * second. Both classes take the same state and number but read the state differently: grey means
 * locked on the first and cleared on the second.
 */
import { LangManager } from '../../core';
import { registerNode, view } from '../../engine';
import { Widget } from '../../ui';

export const LOCKED = 0;
export const CURRENT = 1;
export const CLEARED = 2;
type SignState = typeof LOCKED | typeof CURRENT | typeof CLEARED;

/**
 * Equal to `STAGES` in stages.ts. Should that change, this must too, or the palace stands at the
 * wrong stage.
 */
const LAST = 10;

/** One stage on the map of the first tower. */
export class ShenmoSignItem extends view('zhengzhan/shenmohuanjing/ShenmoSignItem', Widget) {
  setData(state: SignState, number: number): void {
    this.guanqia1.text = String(number);
    this.iconWin.visible = state === CLEARED;
    this.imgRound.visible = state !== CLEARED;
    this.imgRound.gray = state === LOCKED;
    this.imgNow.visible = state === CURRENT;
  }
}

/** The same on that of the second, whose last stage is a palace. */
export class GGItem extends view('zhengzhan/guoguanzhanjiang/GGItem', Widget) {
  setData(state: SignState, number: number): void {
    this.guanqia1.text = LangManager.getLangArg('第{1}关', [number]);
    this.imgRound.skin = `res/image/com/shenmo/bg_jianzhu${number === LAST ? 2 : 1}.png`;
    // No flag here: the grey building tells that the stage is cleared.
    this.iconWin.visible = false;
    this.imgRound.gray = state === CLEARED;
    this.imgNow.visible = state === CURRENT;
  }
}

registerNode('zhengzhan/shenmohuanjing/ShenmoSignItem', ShenmoSignItem);
registerNode('zhengzhan/guoguanzhanjiang/GGItem', GGItem);

declare global {
  interface SceneClasses {
    'zhengzhan/shenmohuanjing/ShenmoSignItem': ShenmoSignItem;
    'zhengzhan/guoguanzhanjiang/GGItem': GGItem;
  }
}

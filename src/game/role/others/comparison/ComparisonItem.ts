/*
 * Draws a row of the summary: a category's name, both powers as text, and two bars scaled to the
 * larger power.
 */
import { Utils } from '../../../../core';
import { registerNode, view } from '../../../../engine';
import type { CompareNet } from '../../../../net';
import { Widget } from '../../../../ui';

const FULL = 213;

/** One of the things by which two players are compared: whoever has more fills his bar. */
export class ComparisonItem extends view('comparison/ComparisonItem', Widget) {
  /**
   * With 50 beside 100 the left bar gets 213 * 50 / 100 = 106.5 px and the right one the full 213.
   */
  setData({ name, zhandouli: [own = 0, other = 0] }: CompareNet): void {
    const most = Math.max(own, other);
    this.txtName.text = name;
    this.txtLeft.text = Utils.formatNumber(own);
    this.txtRight.text = Utils.formatNumber(other);
    // Zero is caught before dividing, since two zeros would give NaN.
    this.barLeft.width = own === 0 ? 1 : (FULL * own) / most;
    this.barLeft.x = FULL - this.barLeft.width;
    this.barRight.width = other === 0 ? 1 : (FULL * other) / most;
  }
}

registerNode('comparison/ComparisonItem', ComparisonItem);

declare global {
  interface SceneClasses {
    'comparison/ComparisonItem': ComparisonItem;
  }
}

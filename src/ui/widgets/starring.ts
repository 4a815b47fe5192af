/*
 * Fills the two layouts of a step upwards. StarStep shows the stars before and after it, and
 * Material shows an item that it costs, leaving count and bar to showCost. Both prepare their
 * nodes once in the constructor, so show can be called again and again.
 */
import { LangManager } from '../../core';
import { registerNode, view } from '../../engine';
import { ItemData } from '../../net';
import { GridType } from '../grids';
import { showCost } from './costs';
import { Widget } from './Widget';

/**
 * Equal to the scale of both star rows in the layout.
 */
const SCALE = 0.6;

/** The stars that somebody has, and those that come next. */
export class StarStep extends view('component/StarStep', Widget) {
  constructor() {
    super();
    for (const stars of [this.starsNow, this.starsNext]) stars.setSpace(15);
  }

  /**
   * Without next the step is one star: show(10) writes (10) and (11).
   */
  show(star: number, next = star + 1): void {
    this.starsNow.setCount(star, SCALE);
    this.starsNext.setCount(next, SCALE);
    this.txtNow.text = `(${star})`;
    this.txtNext.text = `(${next})`;
  }
}

/** What a step uses up, with a bar that fills until there is enough. */
export class Material extends view('component/Material', Widget) {
  constructor() {
    super();
    this.cell.setType(GridType.ITEM1);
  }

  show(item: ItemData): void {
    this.txtName.text = LangManager.getLang(item.name);
    showCost(this.txtCount, item, { bar: this.bar });
    // The cell gets a copy with a count of 0, because txtCount already tells the amount; the
    // caller's item keeps its own count.
    this.cell.setItemData(Object.assign(new ItemData(), item, { cnt: 0 }));
  }
}

registerNode('component/StarStep', StarStep);
registerNode('component/Material', Material);

declare global {
  interface SceneClasses {
    'component/StarStep': StarStep;
    'component/Material': Material;
  }
}

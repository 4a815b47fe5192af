/*
 * Shows the five passes of the wall with icon, name and level, and below them the bonus lines of
 * all passes joined in one list. setPasses() keeps the records and redraws only while the panel is
 * on stage; otherwise onShow() draws the kept ones at the next opening.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import type { UnionBuiling } from '../../../net';
import { Panel } from '../../../ui';
import { bonusLines } from './bonusLines';
import { FamilyXccAttrPanel } from './FamilyXccAttrPanel';

const PASSES = [0, 1, 2, 3, 4] as const;

/** All passes of the wall, and what they give together. */
export class FamilyXccPassPanel extends Panel {
  static readonly instance = new FamilyXccPassPanel();
  uiClass = view('family/FamilyXccPassPanel');

  private passes: readonly UnionBuiling[] = [];
  /** The one under construction, from 1 on. */
  private index = 0;

  show(): void {
    this.open();
  }

  setPasses(passes: readonly UnionBuiling[], index: number): void {
    this.passes = passes;
    this.index = index;
    if (this.inStage()) this.onShow();
  }

  override onFirst(): void {
    this.setDialog();
    for (const i of PASSES)
      this.ui[`pass${i}`].on(Event.CLICK, this, () => {
        // The record is looked up at the click, as the handlers are set once, perhaps before any
        // records came.
        if (this.passes[i]) FamilyXccAttrPanel.instance.show(this.passes[i]);
      });
  }

  override onShow(): void {
    const { ui, passes, index } = this;
    for (const i of PASSES) {
      const { icon, name, lv } = passes[i] ?? { icon: '', name: '', lv: 0 };
      ui[`pass${i}`].skin = icon && `res/image/com/family/buildIcon/${icon}.png`;
      ui[`txtPass${i}`].text = LangManager.getLang(name);
      ui[`txtLv${i}`].text = `Lv.${lv}`;
      // The index counts from 1: 3 marks imgNow2, and 0 marks none.
      ui[`imgNow${i}`].visible = i === index - 1;
    }
    const lines = passes.flatMap(bonusLines);
    ui.bonuses.setLines(lines);
    ui.txtNone.visible = lines.length === 0;
  }
}

/*
 * Asks for the attributes afresh whenever the panel is shown and lists the answer as pairs of name
 * and value. An answer that comes when the panel is off the stage is dropped.
 */
import { LangManager } from '../../../core';
import { Handler, type Row, view } from '../../../engine';
import { type Handlers, Msg } from '../../../net';
import { Panel } from '../../../ui';

type Line = Parameters<Handlers['GardenHandler']['GC_GARDEN_GET_ALL_BUILD_ATTR']>[0][number];

const units = ['万', '亿'];

/** All that the buildings of the fief bring. */
export class FiefAttributeTips extends Panel {
  static readonly instance = new FiefAttributeTips();
  uiClass = view('fief/FiefAttributeTips');

  GC_GARDEN_GET_ALL_BUILD_ATTR(list: readonly Line[]): void {
    if (this.inStage()) this.ui.listAttr.array = [...list];
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.listAttr.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    Msg.CG_GARDEN_GET_ALL_BUILD_ATTR();
  }

  private draw(row: Row<'fief/FiefAttributeTips', 'listAttr'>, index: number): void {
    const { key, val }: Line = this.ui.listAttr.array[index];
    row.txtName.text = key;
    // The value comes as finished text, so its units are translated inside it; replace with a
    // string changes the first occurrence of each unit.
    row.txtValue.text = units.reduce((text, unit) => text.replace(unit, LangManager.getLang(unit)), val);
  }
}

/*
 * Shows the name of one advisor from the table and a short list of what he improves. The row's id
 * is kept before the panel opens, because the texts are built from it on showing.
 */
import type { ConfigManager } from '../../../core';
import { view } from '../../../engine';
import { Panel } from '../../../ui';
import { cityLine, heroLine, staffOf } from '../looks';

const MOST = 4;

/** What an advisor improves by himself. */
export class ConsultantAttrTip extends Panel {
  static readonly instance = new ConsultantAttrTip();
  uiClass = view('consultant/ConsultantAttrTip');
  private id = 0;

  /** `staff`: his row in the table. */
  show([{ id }]: (typeof ConfigManager.staffList)[number]): void {
    this.id = id;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    const { ui } = this;
    const { name, city, heroes } = staffOf(this.id);
    ui.txtTitle.text = name;
    // City lines come first, so with three of them and two for heroes the last hero line is cut.
    const lines = [...city.map(cityLine), ...heroes.map(heroLine)];
    ui.attrs.setLines(lines.slice(0, MOST).map(({ text, value }) => ({ name: text, value })));
  }
}

/*
 * Lists the looks that a building takes on as its level rises, a row for each. The id is stored
 * before opening, since onShow reads the looks from the configuration by it, and the render
 * handler then fills the rows.
 */
import { LangManager } from '../../../core';
import { Handler, type Row, view } from '../../../engine';
import type { BuildingInfo } from '../../../net';
import { Panel } from '../../../ui';
import { buildIcon, looksOf } from './looks';

/** Shows how a building looks as it grows. */
export class BuildBodyListPanel extends Panel {
  static readonly instance = new BuildBodyListPanel();
  uiClass = view('build/BuildBodyListPanel');

  private buildingId = 0;

  show({ id }: Pick<BuildingInfo, 'id'>): void {
    this.buildingId = id;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.drawRow);
  }

  /**
   * Runs at each showing, because one instance serves every building.
   */
  override onShow(): void {
    this.ui.list.array = looksOf(this.buildingId);
  }

  private drawRow(row: Row<'build/BuildBodyListPanel', 'list'>, index: number): void {
    const { body, bodyName, lv, lvEnd } = this.ui.list.array[index];
    row.imgIcon.skin = buildIcon(body);
    row.txtName.text = bodyName;
    row.txtLevel.text = LangManager.getLangArg('{1}级-{2}级', [lv, lvEnd]);
  }
}

import { LangManager } from '../../core';
import { view } from '../../engine';
import type { AdvisorAttrNet, AdvisorNet } from '../../net';
import { Grid, Panel } from '../../ui';
import { classOf, ECONOMY, type Line, linesOf, postOf, showAdvisor } from './looks';

const lines = [1, 2, 3, 4] as const;

/** An advisor, and what he improves. */
export class ConsultantDetailPanel extends Panel {
  static readonly instance = new ConsultantDetailPanel();
  uiClass = view('consultant/ConsultantDetailPanel');

  private data!: AdvisorNet;

  show(data: AdvisorNet): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    for (const line of lines) this.ui[`cell${line}`].setType(Grid.GRID_TYPE1);
  }

  override onShow(): void {
    const { data, ui } = this;
    showAdvisor(ui, data);
    const { name, colour } = classOf(data);
    ui.txtName.text = `[${LangManager.getLang(name)}] ${LangManager.getLang(data.name)}`;
    ui.txtName.color = colour;
    ui.txtPlace.text = postOf(data.place);
    const gains = linesOf(data);
    for (const line of lines) this.showLine(line, gains[line - 1], data.list[line - 1]);
  }

  private showLine(line: (typeof lines)[number], gain: Line | undefined, entry: AdvisorAttrNet | undefined): void {
    const { ui } = this;
    ui[`boxAttr${line}`].visible = gain !== undefined;
    if (!gain || !entry) return;
    const { text, value, shown } = gain;
    ui[`txtAttr${line}`].text = text;
    ui[`txtValue${line}`].text = value;
    ui[`cell${line}`].visible = shown !== undefined;
    ui[`cell${line}`].setItemData(shown);
    const picture = this.data.type === ECONOMY ? 'roleInfo/output' : `ui/attrs/${entry.attr.key}`;
    ui[`imgAttr${line}`].skin = shown ? '' : `res/image/com/${picture}.png`;
  }
}

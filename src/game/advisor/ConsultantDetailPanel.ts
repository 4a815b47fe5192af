/*
 * Fills the dialog for a single advisor. show keeps him and opens the panel anew; onShow then
 * hands him to setInfo, which writes heading, post and up to four gains into the box it is given,
 * be it this dialog's or another with the same control names.
 */
import { LangManager } from '../../core';
import { view } from '../../engine';
import type { AdvisorNet } from '../../net';
import { Grid, Panel } from '../../ui';
import { classOf, ECONOMY, linesOf, postOf, showAdvisor } from './looks';

const lines = [1, 2, 3, 4] as const;

/** An advisor, and what he improves. */
export class ConsultantDetailPanel extends Panel {
  static readonly instance = new ConsultantDetailPanel();
  uiClass = view('consultant/ConsultantDetailPanel');

  /**
   * Has to be set before openAnew, since onShow reads it.
   */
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
    this.setInfo(this.data, this.ui);
  }

  /** Shows an advisor in any box with the controls of this screen. */
  setInfo(data: AdvisorNet, box: this['ui']): void {
    showAdvisor(box, data);
    const { name, colour } = classOf(data);
    box.txtName.text = `[${LangManager.getLang(name)}] ${LangManager.getLang(data.name)}`;
    box.txtName.color = colour;
    box.txtPlace.text = postOf(data.place);
    const gains = linesOf(data);
    for (const line of lines) {
      const gain = gains[line - 1];
      // Rows are reused, so spare ones are hidden: two gains leave boxAttr3 and boxAttr4 out of
      // sight.
      box[`boxAttr${line}`].visible = gain !== undefined;
      if (!gain) continue;
      const { text, value, shown } = gain;
      box[`txtAttr${line}`].text = text;
      box[`txtValue${line}`].text = value;
      box[`cell${line}`].visible = shown !== undefined;
      box[`cell${line}`].setItemData(shown);
      // One index serves both lists, so linesOf has to keep the order of data.list: row 3 takes
      // data.list[2].
      const picture = data.type === ECONOMY ? 'roleInfo/output' : `ui/attrs/${data.list[line - 1].attr.key}`;
      box[`imgAttr${line}`].skin = shown ? '' : `res/image/com/${picture}.png`;
    }
  }
}

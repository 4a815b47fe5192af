import { LangManager, RoleAttr, Utils } from '../../core';
import { view } from '../../engine';
import type { AdvisorAttrNet, AdvisorNet } from '../../net';
import { Grid, Panel } from '../../ui';
import { features } from '../features';
import { classOf, ECONOMY, postOf, showAdvisor } from './looks';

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
    for (const line of lines) this.showLine(line, data.list[line - 1]);
  }

  private showLine(line: (typeof lines)[number], entry: AdvisorAttrNet | undefined): void {
    this.ui[`boxAttr${line}`].visible = entry !== undefined;
    if (!entry) return;
    const { attr, item, hero } = entry;
    const isCity = this.data.type === ECONOMY;
    const owner = hero[0] ? LangManager.getLang(hero[0].name) : '';
    this.ui[`txtAttr${line}`].text = isCity ? (Utils.getBuildAttr(attr.key)?.[3].name ?? '') : owner + RoleAttr.getAttrName(attr);
    this.ui[`txtValue${line}`].text = isCity ? Utils.getSpeedValue(attr) : RoleAttr.getAttrValue(attr);
    const shown = isCity ? item[0] : hero[0];
    this.ui[`cell${line}`].visible = shown !== undefined;
    this.ui[`cell${line}`].setItemData(shown);
    this.ui[`imgAttr${line}`].skin = shown ? '' : `res/image/com/${isCity ? 'roleInfo/output' : `ui/attrs/${attr.key}`}.png`;
  }
}

declare global {
  interface Features {
    ConsultantDetailPanel: ConsultantDetailPanel;
  }
}

features.ConsultantDetailPanel = ConsultantDetailPanel.instance;

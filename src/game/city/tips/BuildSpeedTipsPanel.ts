/*
 * Breaks down the output of a producing building into its workers' share and three kinds of
 * bonuses. Icon, total and workers' share are read from the building given to show(); the lists
 * and their sums follow from the bonuses. It draws once with none, then again when the server has
 * answered.
 */
import { LangManager, Utils } from '../../../core';
import { view } from '../../../engine';
import { features } from '../../features';
import { ProductionOp } from '../operations';
import { ProductManager } from '../ProductManager';
import { ADDITION, type Bonus, BreakdownPanel, OTHER, SPEED } from './BreakdownPanel';

/** How fast a building makes its product, and why. */
export class BuildSpeedTipsPanel extends BreakdownPanel {
  static readonly instance = new BuildSpeedTipsPanel();
  uiClass = view('build/BuildSpeedTipsPanel');
  protected readonly question = ProductionOp.ASK_SPEED;

  GC_BUSINESS_ATTR_PREVIEW(preView: Bonus[]): void {
    const { ui } = this;
    const { productIcon, speed, pop } = this.buildInfo;
    Utils.setItemIcon(ui.imgIcon, productIcon);
    // The building knows its product by icon, so the name is looked up from that and translated
    // before it goes into the title.
    const name = LangManager.getLang(ProductManager.getNameByIcon(productIcon) ?? '');
    ui.txtName.text = LangManager.getLangArg('{1}产速', [name]);
    ui.txtTotal.text = LangManager.getLangArg('{1}/秒', [speed]);
    ui.txtWorkers.text = LangManager.getLangArg('{1}/秒', [pop]);
    // fill() does two things here: it writes the lines of the list and returns the sum for the
    // heading. Speed bonuses of 5 and 10 give 15, which toPercent then formats.
    ui.txtSpeed.text = `+${Utils.toPercent(this.fill(ui.listSpeed, preView, SPEED))}`;
    // Additions are amounts, not shares, so their sum stays a plain number: 20 and 30 give +50,
    // and an empty list gives +0.
    ui.txtAdd.text = `+${this.fill(ui.listAdd, preView, ADDITION)}`;
    ui.txtOther.text = `+${Utils.toPercent(this.fill(ui.listOther, preView, OTHER))}`;
  }
}

declare global {
  interface Features {
    BuildSpeedTipsPanel: BuildSpeedTipsPanel;
  }
}

features.BuildSpeedTipsPanel = BuildSpeedTipsPanel.instance;

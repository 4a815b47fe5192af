/*
 * Splits the soldier limit of a barracks into a base and its bonuses. The inherited show() keeps
 * the building and opens the panel, which first draws with an empty list and a frame later asks
 * the server. The answer comes to the same GC_BUSINESS_ATTR_PREVIEW, so that method must cope with
 * no bonuses at all.
 */
import { ConfigManager, Utils } from '../../../core';
import { view } from '../../../engine';
import { features } from '../../features';
import { BarracksOp } from '../operations';
import { type Bonus, BreakdownPanel, bonusName } from './BreakdownPanel';

/** How many soldiers find room in the barracks, and why. */
export class BuildArmyTipsPanel extends BreakdownPanel {
  static readonly instance = new BuildArmyTipsPanel();
  uiClass = view('build/BuildArmyTipsPanel');
  protected readonly question = BarracksOp.ASK_LIMIT;

  GC_BUSINESS_ATTR_PREVIEW(preView: Bonus[]): void {
    const { txtTotal, txtBase, txtBonus, attrs } = this.ui;
    const { popMax } = this.buildInfo;
    const bonus = preView.reduce((sum, { value }) => sum + value, 0);
    txtTotal.text = popMax;
    txtBonus.text = `+${bonus}`;
    // The server does not send the base; it is what remains of the limit. With popMax 500 and
    // bonuses of 30 and 20, the panel shows +50 and a base of 450. Until the answer comes, the
    // whole limit stands as the base.
    txtBase.text = popMax - bonus;
    attrs.setLines(preView.map(({ id, compound, value }) => ({ name: bonusName(id), value: `+${write(compound, value)}` })));
  }
}

/** The table says how each kind is written. */
function write(compound: number, value: number): string {
  // Kinds count from 1 and the rows of the table from 0, hence the minus one. A kind without a row
  // gives undefined, which is not 0, so its value is written as a plain number.
  return ConfigManager.attrCalcu[compound - 1]?.[1].type === 0 ? Utils.toPercent(value) : String(value);
}

declare global {
  interface Features {
    BuildArmyTipsPanel: BuildArmyTipsPanel;
  }
}

features.BuildArmyTipsPanel = BuildArmyTipsPanel.instance;

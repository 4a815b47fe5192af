/*
 * Shows the speed at which people move into a house, with two lists of bonuses below it. The speed
 * comes from the building handed to show(), the lists from the server's answer, so the lists are
 * empty at first while the speed is already there.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { features } from '../../features';
import { ResidenceOp } from '../operations';
import { ADDITION, type Bonus, BreakdownPanel, SPEED } from './BreakdownPanel';

/** How fast people move in, and why. */
export class BuildPeopleMoveSpeedTipsPanel extends BreakdownPanel {
  static readonly instance = new BuildPeopleMoveSpeedTipsPanel();
  uiClass = view('build/BuildPeopleMoveSpeedTipsPanel');
  protected readonly question = ResidenceOp.ASK_SPEED;

  GC_BUSINESS_ATTR_PREVIEW(preView: Bonus[]): void {
    const { txtSpeed, listSpeed, listAdd } = this.ui;
    txtSpeed.text = LangManager.getLangArg('{1}/秒', [this.buildInfo.speed]);
    // Both sums that fill() returns are dropped, since this view has no place for them. Bonuses of
    // a kind other than these two are not listed here.
    this.fill(listSpeed, preView, SPEED);
    this.fill(listAdd, preView, ADDITION);
  }
}

declare global {
  interface Features {
    BuildPeopleMoveSpeedTipsPanel: BuildPeopleMoveSpeedTipsPanel;
  }
}

features.BuildPeopleMoveSpeedTipsPanel = BuildPeopleMoveSpeedTipsPanel.instance;

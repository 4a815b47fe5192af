/*
 * Shows the speed at which people move into one house, as show was given it; the figure does not
 * change while the dialog stays open.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import type { BuildingInfo } from '../../../net';
import { Panel } from '../../../ui';
import { BuildPeopleMoveSpeedTipsPanel } from '../tips/BuildPeopleMoveSpeedTipsPanel';

/** How many people move in each second. */
export class BuildPeopleMovePanel extends Panel {
  static readonly instance = new BuildPeopleMovePanel();
  uiClass = view('build/BuildPeopleMovePanel');

  private buildInfo!: BuildingInfo;

  show(buildInfo: BuildingInfo): void {
    this.buildInfo = buildInfo;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    // The building is read at the click, so this one listener also serves houses shown later.
    this.ui.btnHelpSpeed.on(Event.CLICK, this, () => BuildPeopleMoveSpeedTipsPanel.instance.show(this.buildInfo));
  }

  override onShow(): void {
    this.ui.txtSpeed.text = LangManager.getLangArg('{1}/秒', [this.buildInfo.speed]);
  }
}

import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel, PanelManager } from '../../../ui';
import { features } from '../../features';
import { MapRoleManager } from '../MapRoleManager';
import { BuildingOp } from '../operations';

/** Tells how many people have come and found no home. */
export class BuildPeopleFullPanel extends Panel {
  static readonly instance = new BuildPeopleFullPanel();
  uiClass = view('build/BuildPeopleFullPanel');

  private popFlow = 0;

  show(): void {
    // The details of the house where people move in know how many there are by now.
    Msg.CG_BUSINESS_OP(MapRoleManager.PEOPLE, BuildingOp.ASK, '');
    this.open();
  }

  updateFullPeolple(popFlow: number): void {
    this.popFlow = popFlow;
    if (this.inStage()) this.onShow();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnUp.on(Event.CLICK, this, () => PanelManager.openLowerPeoPleBuild());
  }

  override onShow(): void {
    this.ui.txtCount.text = LangManager.getLangArg('{1}人 无家可归', [Utils.formatNumber(this.popFlow)]);
  }
}

declare global {
  interface Features {
    BuildPeopleFullPanel: BuildPeopleFullPanel;
  }
}

features.BuildPeopleFullPanel = BuildPeopleFullPanel.instance;

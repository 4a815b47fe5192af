import { features, Global } from '../core';
import { Sprite, timer } from '../engine';
import { type CombatFinishData, Msg } from '../net';
import { ScriptLogic } from './effects';
import { LoadingPanel } from './LoadingPanel';
import { LoadPanel } from './LoadPanel';
import { Panel } from './Panel';
import { PanelLogic } from './PanelLogic';
import { StageMaskPanel } from './StageMaskPanel';

/** From where the player has watched a recorded battle, and so where he goes back to. */
const FROM_CHAT = 1;
const FROM_RECORDS = 2;

/** The layers of the screens, and the change between city and battle. */
export class UIManager {
  static readonly views: Sprite[] = [];
  /** Ids of the screens to open at the next city entry. */
  static lastPanels: number[] = [];
  /** How the last battle ended, until the city has been entered. */
  static combateEndData: CombatFinishData | null = null;
  /** The history when the battle began. A skipped battle leaves it as it is. */
  private static past: Panel[] = [];

  static init(): void {
    const { uiLayer, topuiLayer, dialogLayer, broadcastLayer, maskLayer } = Global;
    UIManager.views.push(uiLayer, topuiLayer, dialogLayer, broadcastLayer, maskLayer);
    for (const layer of UIManager.views) layer.mouseThrough = true;
  }

  static enterCity(): void {
    features.GameMaskPanel?.open();
    if (features.BuildInfoPanel?.inStage()) features.BuildInfoPanel.close();
    features.BattlePanel?.checkGuide();
    const fought = UIManager.past;
    const past = fought.length > 0 ? fought : PanelLogic.getPast();
    UIManager.past = [];
    UIManager.closeAllPanel();
    features.MainPanel?.open();
    const lookType = UIManager.combateEndData?.lookType ?? 0;
    UIManager.combateEndData = null;
    if (lookType === 0) {
      const ids = UIManager.lastPanels;
      UIManager.lastPanels = [];
      PanelLogic.recall(ids.length > 0 ? past : fought);
      // Without ids only a screen that opens at once comes back. What the player opens himself leads back to the city.
      if (ids.length === 0) timer.later(PanelLogic, PanelLogic.recall, [[]]);
      for (const id of new Set(ids)) {
        const panel = features.PanelManager?.getPanel(id);
        if (panel) PanelLogic.recallBelow(panel);
        features.PanelManager?.open(id);
      }
    } else if (lookType === FROM_CHAT) features.ChatPanel?.open();
    else if (lookType === FROM_RECORDS) {
      features.RoleInfoPanel?.open();
      features.GameHelpPanel?.showVideoRecord();
    }
  }

  static enterBattle(): void {
    // The next bout of a series begins without a way through the city.
    if (UIManager.past.length === 0) UIManager.past = PanelLogic.getPast();
    UIManager.closeAllPanel();
    features.BattlePanel?.show();
  }

  static closeAllPanel(): void {
    PanelLogic.clear();
    StageMaskPanel.instance.close();
  }

  static onResize(): void {
    for (const cover of [LoadPanel, LoadingPanel]) cover.instance.onResize();
    UIManager.resizeui();
    ScriptLogic.onResize();
  }

  static resizeui(): void {
    for (const panel of Panel.all) if (panel.inStage()) panel.onResize();
  }

  static onDisconnect(): void {
    // With the next connection the server tells what there is to learn.
    features.GuideManager?.stopGuide();
    if (features.SystemGuideManager?.list.length) features.SystemGuideManager.stopGuide();
    features.ChatData?.clear();
    UIManager.combateEndData = null;
  }

  /** Each `true` adds a cover that takes every press on the stage; `false` removes them all. */
  static showMaskClick(show: boolean): void {
    if (!show) {
      Global.maskLayer.removeChildren();
      return;
    }
    const cover = new Sprite();
    cover.mouseEnabled = true;
    cover.width = cover.height = 9999;
    // A tall phone has room above the layers.
    cover.y = -Global.STAGE_MAX_HEIGHT;
    Global.maskLayer.addChild(cover);
  }

  /** Ends a tutorial that is stuck, and tells the server that it is done with. */
  static stopGuide(): void {
    const { SystemGuideManager: feature, GuideManager: task } = features;
    if (feature && feature.list.length > 0) {
      Msg.CG_GUIDETASK_FINISH(feature.list[feature.curIndex].id);
      feature.stopGuide();
    }
    if (task && task.stepList.length > 0) {
      task.stopGuide();
      if (task.taskData?.skip) Msg.CG_MAINTASK_FINISH();
    }
  }
}

declare global {
  interface Features {
    UIManager: typeof UIManager;
  }
}

features.UIManager = UIManager;

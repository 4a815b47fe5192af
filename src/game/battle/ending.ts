import { Action, CombatDefine, features, GameUnit, Global, Magic, MassLoader, MySoundManager, Utils } from '../../core';
import { timer } from '../../engine';
import { type CombatFinishData, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { DamageNum, PanelDefine, PanelManager, Role, UIManager } from '../../ui';
import { MapManager } from '../city/MapManager';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { SceneHandler } from '../city/SceneHandler';
import { MainPanel } from '../main/MainPanel';
import { BattleManager } from './BattleManager';
import { GameUnitManager } from './GameUnitManager';
import { championships } from './kinds';
import { BattleEndPanel } from './result/BattleEndPanel';
import { SpeedGuidePanel } from './SpeedGuidePanel';

const { COMBAT_TYPE1, COMBAT_TYPE47 } = CombatDefine;
const { PANEL_ID_50, PANEL_ID_288 } = PanelDefine;
const BACK_HOME = 300;
const PATIENCE = 3000;
/** The first stages of the campaign lead straight back to the city. */
const FIRST_STAGES = 3;
/** How high it stands over the rewards. */
const TRIUMPH = 300;

/** Stops the battle and leads on: to the result, or without it (`showEnd` off) back to where the player came from. */
function endBattle(showEnd = true): void {
  stop();
  if (BattleManager.hasResult || !showEnd) route(showEnd);
  // The result is on its way.
  else timer.once(PATIENCE, BattleManager, route, [showEnd]);
}

function stop(): void {
  BattleManager.removeMask();
  MapManager.resetCamera();
  MapManager.scaleCameraNoTimeScale(1, BACK_HOME);
  MapManager.moveCameraNoTimeScale(0, true, BACK_HOME, 0, 0);
  BattleManager.dispose();
  BattleManager.skillEffectSp?.dispose();
  MySoundManager.stopCvSound();
  SpeedGuidePanel.instance.close();
}

/** The result has arrived: the end of the battle need not wait any longer. */
export function onResult(): void {
  if (timer.has(BattleManager, route)) route(true);
}

function route(showEnd: boolean): void {
  timer.clear(BattleManager, route);
  // Boxes that nobody has seen are not to turn up after the next battle, nor the next bout of a match that was left.
  if (!showEnd) Object.assign(BattleEndPanel.instance, { selectItems: [], championIndex: 0 });
  // What there is else belongs to an earlier battle.
  const data = BattleManager.hasResult ? BattleEndPanel.instance.data : null;
  if (championships.includes(data?.type ?? 0)) {
    SceneHandler.GC_ENTER_CITY();
    features.KWDFMainPanel?.show();
  } else if (data?.type === COMBAT_TYPE47) routeSeries(showEnd);
  else if (!showEnd || !data) SceneHandler.GC_ENTER_CITY();
  else if (data.type === COMBAT_TYPE1 && data.isVideo !== 1) routeCampaign(data);
  else {
    cheer(data.ret === 1 ? 1 : -1);
    BattleEndPanel.instance.open();
  }
}

/** Whoever still stands on the side that has won raises his weapon. */
function cheer(side: number): void {
  for (const unit of GameUnitManager.unitList.values())
    if (unit instanceof Role && unit.side === side && unit.hp > 0) unit.play(Action.SHOW, false);
}

function routeSeries(showEnd: boolean): void {
  SceneHandler.GC_ENTER_CITY();
  const series = BattleEndPanel.instance;
  if (!showEnd || !series.dianfengFight) PanelManager.open(PANEL_ID_288);
  else if (series.championIndex === series.atklen || series.isJJCPlayback) features.KingWarEndPanel?.open();
  else {
    series.championIndex++;
    Msg.CG_COMBAT_REPEAT(COMBAT_TYPE47, `${series.videoUuid}|${series.championIndex}|1`);
  }
}

function routeCampaign({ ret, items }: CombatFinishData): void {
  const campaign = features.ZhengZhanPanel;
  const stage = campaign?.curBattleID ?? 0;
  if (stage <= FIRST_STAGES) {
    UIManager.lastPanels = [];
    MainPanel.instance.hasRewards = items;
  }
  SceneHandler.GC_ENTER_CITY();
  if (ret === 1) celebrate(stage);
  // First, as a full screen puts the others away.
  if (stage > FIRST_STAGES) campaign?.show(items);
  if (ret === 1) {
    triumph();
    return;
  }
  campaign?.setAutoFightBtnStatu(false);
  BattleEndPanel.instance.open();
}

/** Over the rewards, and without a tap. */
function triumph(): void {
  MySoundManager.playUISound('victory');
  const { broadcastLayer } = Global;
  Utils.playMagic(broadcastLayer, Global.STAGE_WIGTH / 2, TRIUMPH, 'Win', Action.ENTER, false, 1, 1, true, GameUnit.TYPE_LANG);
}

function celebrate(stage: number): void {
  const isSelling = Global.noCharge === 0 || PlatformManager.isIOS();
  if (isSelling && stage === FIRST_STAGES + 1) PanelManager.open(PANEL_ID_50);
  MainPanel.instance.showTaskItem();
  if (!features.FirePanel?.inStage()) return;
  BuildMapPanel.instance.hideDefet();
  features.FirePanel.close();
}

/** Releases all that a battle has brought. Harmless when there is nothing. */
function enterCity(): void {
  MapManager.leaveBattle();
  for (const { url } of BattleManager.battleRes.reverse()) {
    // The field is still on the screen: the next sweep takes its pictures.
    if (url.includes('res/map/')) Global.resource[url] = 1;
    else MassLoader.clearRes(url);
  }
  BattleManager.battleRes = [];
  BattleManager.dispose();
  BattleManager.isFighting = false;
  GameUnitManager.dispose();
  Magic.dispose();
  DamageNum.dispose();
  features.CavePanel?.hide();
}

BattleManager.endBattle = endBattle;
BattleManager.enterCity = enterCity;

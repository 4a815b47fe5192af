import { CombatDefine, LangManager } from '../../../core';
import type { Button, Label, Sprite } from '../../../engine';
import { askOnce, DOUBLE_TAP, type ItemData, Msg, type WorldWarBuildCommonNet } from '../../../net';
import { CenterBroadcast, GridType, type LineGrids, Panel, RewardCommonPanel } from '../../../ui';
import { features } from '../../features';
import type { BuffItem } from '../BuffItem';
import '../BuffItem';
import { BuildType, TownState } from '../buildTypes';
import { WorldWarLogic } from '../WorldWarLogic';

const SPACE = -10;
const GAP = 6;
/** How far a row of rewards moves aside for the buff behind it. */
const ASIDE = 50;
const ANSWERS = ['GC_WORLDWAR_BUILD_COMMON', 'GC_WORLDWAR_BUILD_UPDATE'] as const;

/** What the dialogs of all towns have in common. */
export abstract class TownDialog extends Panel {
  protected data!: WorldWarBuildCommonNet;
  /** What the player has asked for; shown when the town has changed. */
  private due: readonly ItemData[] = [];

  constructor() {
    super();
    this.answersTo('CG_WORLDWAR_BUILD_QUERY');
  }

  override onShow(): void {
    this.due = [];
    this.setData();
  }

  /** Shows the town whose details came last. */
  setData(): void {
    const before = this.data;
    this.data = WorldWarLogic.buildData!;
    this.showTown();
    const { id, state, value1 } = this.data;
    const isChanged = before?.id === id && (before.state !== state || before.value1 !== value1);
    if (isChanged && this.due.length > 0) RewardCommonPanel.instance.show(this.due);
    this.due = [];
  }

  protected abstract showTown(): void;

  protected prepareRow(line: LineGrids, middle: number): void {
    line.setGridType(GridType.ITEM1);
    line.setSpaceX(SPACE);
    line.setCenterX(middle);
  }

  /** The rewards in the middle, and behind them the buff, if there is one. */
  protected showRewards(line: LineGrids, rewards: readonly ItemData[], cell: BuffItem, gap = GAP): void {
    const [buff] = this.data.ownerBuffs;
    line.setDatas(rewards);
    cell.visible = buff !== undefined;
    if (!buff) return;
    line.x -= ASIDE;
    cell.x = line.x + line.width * line.scaleX + gap;
    cell.setData(buff);
  }

  /** `full` is the width of the filling when all is done. */
  protected showProgress(filling: Sprite, label: Label, full: number, inPercent: boolean): void {
    const { value1, value2 } = this.data;
    const share = value2 > 0 ? Math.min(Math.max(value1 / value2, 0), 1) : 0;
    filling.width = share * full;
    label.text = inPercent ? `${(value2 > 0 ? (value1 / value2) * 100 : 0).toFixed(2)}%` : `${value1}/${value2}`;
  }

  /** The button of the reward stands there, grey, when it has been taken. */
  protected showClaim(button: Button, isThere: boolean): void {
    button.visible = isThere;
    button.disabled = this.data.state !== TownState.READY;
  }

  protected claim(): void {
    const { id, ownerRewards } = this.data;
    if (askOnce(ANSWERS, () => Msg.CG_WORLDWAR_BUILD_GET(id))) this.due = ownerRewards;
  }

  protected sweep(): void {
    const { id, buildType, singleReward } = this.data;
    if (askOnce(ANSWERS, () => this.request(() => Msg.CG_WORLDWAR_BUILD_SAODANG(id)), DOUBLE_TAP))
      this.due = buildType === BuildType.SHUAGUAI ? singleReward : [];
  }

  protected get isTired(): boolean {
    const isTired = (WorldWarLogic.info?.cnt ?? 0) <= 0;
    if (isTired) CenterBroadcast.show(LangManager.getLang('体力不足'));
    return isTired;
  }

  protected attack(): void {
    if (!this.isTired) features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE31, String(this.data.id));
  }
}

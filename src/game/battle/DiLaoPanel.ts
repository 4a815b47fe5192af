import { CombatDefine, features } from '../../core';
import type { CombatFinishData } from '../../net';
import { BattleEndPanel } from './result/BattleEndPanel';

/** Keeps how battles ended: the last one, and each bout of a series. */
export class DiLaoPanel {
  static readonly instance = new DiLaoPanel();

  GC_COMBAT_FINISH_data: CombatFinishData | null = null;
  /** By bout, the first one at 0. */
  COMBAT_FINISH_DATA: CombatFinishData[] = [];

  GC_COMBAT_FINISH(data: CombatFinishData): void {
    this.GC_COMBAT_FINISH_data = data;
    this.COMBAT_FINISH_DATA[Math.max(BattleEndPanel.instance.championIndex - 1, 0)] = data;
    if (data.type === CombatDefine.COMBAT_TYPE47) tellPromotion(data.param.split('|')[5]);
  }
}

/** The sixth field is there when the match decided on one. */
function tellPromotion(outcome: string | undefined): void {
  const { KingWarMainPanel, KingWarJinjiPanel } = features;
  if (KingWarMainPanel) KingWarMainPanel.jinji_flag = outcome !== undefined;
  if (KingWarJinjiPanel && outcome !== undefined) KingWarJinjiPanel.JinjiSuccess = outcome === '1';
}

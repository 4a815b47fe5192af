import { CombatDefine, features } from '../../core';
import type { CombatFinishData } from '../../net';

/** How battles of all kinds ended: the last one, and each bout of a series. */
export class BattleResults {
  static last: CombatFinishData | null = null;
  /** By bout, the first one at 0. */
  static bouts: CombatFinishData[] = [];

  /** `bout` counts from 1; 0 outside a series. */
  static keep(data: CombatFinishData, bout: number): void {
    BattleResults.last = data;
    BattleResults.bouts[Math.max(bout - 1, 0)] = data;
    if (data.type === CombatDefine.COMBAT_TYPE47) tellPromotion(data.param.split('|')[5]);
  }
}

/** The sixth field is there when the match decided on one. */
function tellPromotion(outcome: string | undefined): void {
  const { KingWarMainPanel, KingWarJinjiPanel } = features;
  if (KingWarMainPanel) KingWarMainPanel.jinji_flag = outcome !== undefined;
  if (KingWarJinjiPanel && outcome !== undefined) KingWarJinjiPanel.JinjiSuccess = outcome === '1';
}

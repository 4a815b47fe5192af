/*
 * Shows how a challenge in the lords' arena ended. The server's message is stored in fields first,
 * then the result and the items go to take of the base class. From those fields fill writes names,
 * points and heads, and leave brings the player back to JunZhuJJPanel.
 */
import type { ItemData, RoleBase } from '../../../net';
import { BattleBoxRewardDialog } from '../../battle/result/BattleBoxRewardDialog';
import { features } from '../../features';
import { ResultPanel } from '../ResultPanel';
import { JunZhuJJPanel } from './JunZhuJJPanel';

/** How a challenge among lords ended. */
export class JJCChampionEndPanel extends ResultPanel {
  static readonly instance = new JJCChampionEndPanel();

  private atkRoleBase!: RoleBase;
  private defRoleBase!: RoleBase;
  /**
   * The attacker's pair comes first and the defender's second; fill takes them apart in this
   * order.
   */
  private scores: readonly [points: number, change: number][] = [];

  GC_JJC_CROSS_AFTER_FIGHT(
    result: number,
    atkRoleBase: RoleBase,
    atkPoint: number,
    atkPointChange: number,
    defRoleBase: RoleBase,
    defPoint: number,
    defPointChange: number,
    _identityMax: number,
    items: readonly ItemData[],
    atkLen: number,
  ): void {
    // These fields must be set before take, because fill reads them.
    this.atkRoleBase = atkRoleBase;
    this.defRoleBase = defRoleBase;
    this.scores = [
      [atkPoint, atkPointChange],
      [defPoint, defPointChange],
    ];
    this.take(result, items, atkLen);
  }

  protected override fill(): void {
    const { ui, atkRoleBase: own, defRoleBase: other, scores } = this;
    // Needs both pairs. With the empty initial array this would throw, so a result must have
    // arrived before fill runs.
    const [[ownPoints, ownChange], [otherPoints, otherChange]] = scores;
    ui.simple.visible = true;
    this.writeScores(
      { name: own.name, points: ownPoints, change: ownChange },
      { name: other.name, points: otherPoints, change: otherChange },
    );
    // The attacker stands on the player's side, the defender on the other.
    for (const [head, role] of [
      [ui.headMy, own],
      [ui.headEn, other],
    ] as const) {
      head.setRoleBase(role);
      head.setTopLeftLv1(role.lv);
    }
  }

  protected override leave(): void {
    JunZhuJJPanel.instance.show();
  }

  /** Not while the boxes are on their way. */
  override onClose(): void {
    // Without items to select it closes at once; otherwise a close is ignored until
    // BattleBoxRewardDialog is on the stage.
    if (this.selectItems.length === 0 || BattleBoxRewardDialog.instance.inStage()) super.onClose();
  }
}

declare global {
  interface Features {
    JJCChampionEndPanel: JJCChampionEndPanel;
  }
}

// Makes the panel reachable through features for modules that do not import it.
features.JJCChampionEndPanel = JJCChampionEndPanel.instance;

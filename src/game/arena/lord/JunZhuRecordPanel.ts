/*
 * Lists the last challenges and lets the player look at a lord, watch a fight or take revenge.
 * onShow asks for fresh records and draws the stored ones meanwhile; the answer replaces them.
 * Revenge follows the same path as a challenge from JunZhuEnemyPanel, whose free count it uses.
 */
import { CombatDefine } from '../../../core';
import { view } from '../../../engine';
import { type JJC_CROSS_RECORD, Msg, type RoleBase } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { LORDS, TICKETS } from '../kinds';
import { mayFight, recordList } from '../rows';
import { JJTeamFightDetailPanel } from '../team/JJTeamFightDetailPanel';
import { JunZhuAdjustPanel } from './JunZhuAdjustPanel';
import { JunZhuEnemyPanel } from './JunZhuEnemyPanel';
import { JunZhuPlayerInfo } from './JunZhuPlayerInfo';

/** The last challenges, of the player and against him. */
export class JunZhuRecordPanel extends Panel {
  static readonly instance = new JunZhuRecordPanel();
  uiClass = view('jingji/JunZhuRecordPanel');

  /**
   * Kept after closing, so a reopened panel has rows to show before the answer arrives.
   */
  private records: JJC_CROSS_RECORD[] = [];
  private list!: RapidScrollView<JJC_CROSS_RECORD>;

  GC_JJC_CROSS_RECORD_QUERY(records: JJC_CROSS_RECORD[]): void {
    this.records = records;
    // By now the player may have closed it.
    if (this.inStage()) this.draw();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = recordList<JJC_CROSS_RECORD>(this.ui.panelRecords, {
      card: role => JunZhuPlayerInfo.instance.show(role),
      // A challenge consists of several team fights, so this opens their details instead of
      // starting a replay directly.
      replay: ({ identityMax }) => JJTeamFightDetailPanel.instance.show(identityMax, LORDS),
      revenge: role => this.avenge(role),
    });
  }

  override onShow(): void {
    Msg.CG_JJC_CROSS_RECORD_QUERY(LORDS);
    this.draw();
  }

  private draw(): void {
    this.list.updateView(this.records, 'top');
  }

  private avenge(role: RoleBase): void {
    if (!mayFight(TICKETS, JunZhuEnemyPanel.instance.leftFreeCnt, '竞技场门票不足')) return;
    // Set before the editor opens, because JunZhuAdjustPanel takes the opponent from this field.
    JunZhuAdjustPanel.instance.targetRoleBase = role;
    features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE11, role.uuid);
  }
}

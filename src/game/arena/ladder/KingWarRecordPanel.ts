/*
 * Lists the player's past ladder matches and opens the replays of a chosen one. Each showing asks
 * for the records anew, and the answer fills the list from the top. A row gives the opponent, the
 * outcome, the age of the match and the change in points.
 */
import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type KingBattleLogNet, Msg } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';
import { JunZhuPlayerInfo } from '../lord/JunZhuPlayerInfo';
import { outcomePicture, showHead, writeChange, writeOutcome } from '../rows';
import { JJTeamFightDetailPanel } from '../team/JJTeamFightDetailPanel';

/** The player's last matches on the ladder. */
export class KingWarRecordPanel extends Panel {
  static readonly instance = new KingWarRecordPanel();
  uiClass = view('jingji/kingWar/KingWarRecordPanel');

  private list!: RapidScrollView<KingBattleLogNet>;

  GC_KINGBATTLE_LOGS(records: readonly KingBattleLogNet[]): void {
    // The list gets a copy, so the received array stays as it came.
    this.showAnswer(() => this.list.updateView([...records], 'top'));
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRecords,
      { spacingY: 5 },
      {
        ItemBg: ({ imgResult }, { isWin }: KingBattleLogNet) => void (imgResult.skin = outcomePicture(isWin === 1)),
        ItemHead: ({ head }, { roleBase }) => {
          showHead(head, roleBase, role => JunZhuPlayerInfo.instance.show(role));
          head.setTopLeftLv1(0);
        },
        ItemText: (row, { roleBase, isWin, time, jifenChange }) => {
          writeOutcome(row.txtResult, isWin === 1);
          row.txtName.text = roleBase.name;
          // The record's time is in seconds and Date.now() in milliseconds, hence the division. A
          // match stamped 100 seconds before now gives 100, which is then written as an age.
          row.txtTime.text = Utils.toClockHMSBefore(Math.floor(Date.now() / 1000) - time);
          writeChange(row.txtJiFen, jifenChange);
        },
        // The series id is passed on as the argument of showBouts.
        ItemButton: ({ btnRecord }, { videoUuid }) => btnRecord.on(Event.CLICK, this, this.showBouts, [videoUuid]),
      },
    );
  }

  override onShow(): void {
    this.request(() => Msg.CG_KINGBATTLE_LOGS());
  }

  private showBouts(series: string): void {
    // Kept on the main panel, whose onShow can then reopen this list and the same series after a
    // replay.
    if (features.KingWarMainPanel) features.KingWarMainPanel.video_back_id = series;
    JJTeamFightDetailPanel.instance.show1(series, 1, true);
  }
}

/*
 * Lists the team's past fights, each with its outcome, its change of points and the opponents'
 * heads. From a row the player can open the bouts of that fight, look at the other team or, unless
 * the fight was won, challenge it again. The records are requested at each opening and sorted when
 * they arrive.
 */
import { CombatDefine, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type JJC_CROSS_RECORD_TEAM, Msg } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { ALLIES } from '../kinds';
import { GAIN, LOSS, outcomePicture, writeOutcome } from '../rows';
import { JJTeamFightDetailPanel } from './JJTeamFightDetailPanel';
import { JJTeamInfoPanel } from './JJTeamInfoPanel';
import { showMembers, showSeats } from './members';

/** The last fights of the team. */
export class JJTeamFightLastPanel extends Panel {
  static readonly instance = new JJTeamFightLastPanel();
  uiClass = view('jingji/team/JJTeamFightLastPanel');

  private list!: RapidScrollView<JJC_CROSS_RECORD_TEAM>;

  GC_JJC_CROSS_RECORD_QUERY_TEAM(recordList: readonly JJC_CROSS_RECORD_TEAM[]): void {
    if (!this.inStage()) return;
    // The smallest time comes first: 300, 20, 90 becomes 20, 90, 300. toSorted returns a new array
    // and leaves the message's list as it was.
    this.list.updateView(
      recordList.toSorted((a, b) => a.time - b.time),
      'top',
    );
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRecords,
      { spacingY: 10 },
      {
        ItemBg: (row, { result, member }: JJC_CROSS_RECORD_TEAM) => {
          row.imgResult.skin = outcomePicture(result === 1);
          showSeats(row, member);
        },
        ItemHead: (row, { member, teamIdent }) => showMembers(row, member, () => JJTeamInfoPanel.instance.show(teamIdent)),
        ItemText: ({ txtResult, txtName, txtTime, txtJifen }, { result, name, time, jifenChange }) => {
          writeOutcome(txtResult, result === 1);
          txtName.text = name;
          // A time of 0 or less is written as 1.
          txtTime.text = Utils.toClockHMSBefore(Math.max(time, 1));
          txtJifen.text = jifenChange;
          // No change, 0, has the colour of a gain.
          txtJifen.color = jifenChange < 0 ? LOSS : GAIN;
        },
        ItemButton: ({ btnVideo, btnFight }, { identityMax, teamIdent, result }) => {
          // The two ids differ in use: identityMax names the fight whose bouts are queried,
          // teamIdent the opposing team.
          btnVideo.on(Event.CLICK, this, this.look, [identityMax]);
          // Only a result of 1 is a win; any other offers another fight.
          btnFight.visible = result !== 1;
          btnFight.on(Event.CLICK, this, this.fight, [teamIdent]);
        },
      },
    );
  }

  override onShow(): void {
    Msg.CG_JJC_CROSS_RECORD_QUERY(ALLIES);
  }

  private look(identityMax: number): void {
    JJTeamFightDetailPanel.instance.show(identityMax, ALLIES);
  }

  /** Each time uses up a challenge. */
  private fight(team: number): void {
    askOnce('GC_JJC_CROSS_AFTER_FIGHT_TEAM', () => Msg.CG_COMBAT_BEGIN(String(team), CombatDefine.COMBAT_TYPE12));
  }
}

/*
 * Lists the fights for one throne, newest first, and shows the card of a player whose head is
 * tapped. The answer to the request is sorted and stored before showAnswer, because onShow passes
 * the stored records to the list, which onFirst has built by then.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type RoleBase, type TheStarsRecordList } from '../../../net';
import { CenterBroadcast, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { EnemyInfoPanel } from '../../role/others/HeroInfoDialog';
import { outcomePicture, showHead, writeOutcome } from '../rows';

/** Who has come for a throne. */
export class KingRecordPanel extends Panel {
  static readonly instance = new KingRecordPanel();
  uiClass = view('jingji/king/KingRecordPanel');

  private records: readonly TheStarsRecordList[] = [];
  private list!: RapidScrollView<TheStarsRecordList>;

  /** Opens when the answer comes. */
  show(vestID: string): void {
    this.request(() => Msg.CG_THE_STARS_RECORD_QUERY(vestID));
  }

  GC_THE_STARS_RECORD_QUERY(records: readonly TheStarsRecordList[]): void {
    // Sorts a copy, since sort works in place and the received array is readonly.
    this.records = [...records].sort((a, b) => b.time - a.time);
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRecords,
      { spacingY: 6 },
      {
        ItemBg: ({ imgResult1, imgResult2 }, { result }: TheStarsRecordList) => {
          // Column 1 is the attacker and column 2 the defender. Result 1 is a win for the
          // attacker; any other value counts for the defender.
          imgResult1.skin = outcomePicture(result === 1);
          imgResult2.skin = outcomePicture(result !== 1);
        },
        ItemHead: ({ head1, head2 }, { atkData, defData }) => {
          showHead(head1, atkData, showCard);
          showHead(head2, defData, showCard);
        },
        ItemText: (row, { atkData, defData, time, result }) => {
          row.txtName1.text = atkData.name;
          row.txtName2.text = defData.name;
          // The server's time is in seconds, while Date expects milliseconds.
          row.txtTime.text = `${new Date(time * 1000).getFullYear()}-${Utils.toMonthAndDay(time, '-')}`;
          writeOutcome(row.txtResult1, result === 1);
          writeOutcome(row.txtResult2, result !== 1);
        },
        ItemButton: ({ btnVideo }, { videoUuid }) => btnVideo.on(Event.CLICK, null, Msg.CG_COMBAT_LOOK_VIDEO, [videoUuid, 0]),
      },
    );
  }

  override onShow(): void {
    this.list.updateView([...this.records], 'top');
  }
}

/** Whom the computer plays has none. */
export function showCard(role: RoleBase): void {
  // KingDetailPanel uses this for the holder of a throne too, so a change here shows in both
  // panels.
  if (role.uuid) EnemyInfoPanel.show(EnemyInfoPanel.KING, role);
  else CenterBroadcast.show(LangManager.getLang('NPC无法查看信息'));
}

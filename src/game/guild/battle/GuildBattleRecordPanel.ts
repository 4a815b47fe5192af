/*
 * Lists the guild's past matches with rival, points and outcome, and leads from each row to the
 * details of its match. The answer is stored before `showAnswer`, since `onShow` fills the list
 * from the field.
 */
import { Hero } from '../../../core';
import { Event, view } from '../../../engine';
import type { UnionWarReplayData } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { outcomePicture, writeOutcome } from '../../arena/rows';
import { flagOf } from '../flagOf';
import { GuildBattleDetailPanel } from './GuildBattleDetailPanel';

/** That a detail was asked for from here. */
const FROM_RECORDS = 5;

/** Whom the guild has fought. */
export class GuildBattleRecordPanel extends Panel {
  static readonly instance = new GuildBattleRecordPanel();
  uiClass = view('guildBattle/GuildBattleRecordPanel');

  private recordList: readonly UnionWarReplayData[] = [];
  private list!: RapidScrollView<UnionWarReplayData>;

  GC_UNION_WAR_REPLAY_QUERY(records: readonly UnionWarReplayData[]): void {
    this.recordList = records;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRecords,
      { spacingY: 8 },
      {
        ItemHead: ({ imgFlag }, { bannerID }: UnionWarReplayData) => void (imgFlag.skin = flagOf(bannerID)),
        ItemText: ({ txtName, txtServer }, { name, serName }) => {
          txtName.text = name;
          txtServer.text = serName;
        },
        ItemButton: ({ txtScore, imgResult, txtResult, btnDetail }, { score, result, vestId }) => {
          // A gain gets its sign, a loss has one already: 12 becomes +12, 0 becomes +0, and -5
          // stays -5.
          txtScore.text = score >= 0 ? `+${score}` : score;
          // Only a `result` of 1 is a victory; picture and text use the same test, so they cannot
          // disagree.
          imgResult.skin = outcomePicture(result === 1);
          writeOutcome(txtResult, result === 1);
          btnDetail.on(Event.CLICK, this, this.look, [vestId]);
        },
      },
    );
  }

  override onShow(): void {
    this.list.updateView([...this.recordList], 'top');
  }

  private look(vestId: string): void {
    // In place of a round of the final, 1 to 4, the source 5 is passed, along with the own guild's
    // id.
    GuildBattleDetailPanel.instance.show(vestId, FROM_RECORDS, Hero.roleBase.unionUuid);
  }
}

/*
 * Lists the player's bets with both contestants, the stake and the outcome. The server's answer is
 * sorted and stored first, then `showAnswer` brings up the panel and `onShow` fills the list. The
 * three row callbacks each fill the parts that the scene puts on the layer of the same name.
 */
import { view } from '../../../../engine';
import type { KingWarJingCaiRecord } from '../../../../net';
import { Panel, type RapidScrollView, rapidList, signals } from '../../../../ui';
import { getStateName } from '../stages';

const { good: GAIN, bad: LOSS } = signals();

/** The player's bets of this season, and what has become of them. */
export class GodsWarMyGuessListPanel extends Panel {
  static readonly instance = new GodsWarMyGuessListPanel();
  uiClass = view('jingji/kingWar/GodsWarMyGuessListPanel');

  private records: KingWarJingCaiRecord[] = [];
  private list!: RapidScrollView<KingWarJingCaiRecord>;

  GC_KINGWAR_GOD_JINGCAI_RECORD(records: readonly KingWarJingCaiRecord[]): void {
    // Sorts a copy, since `sort` works in place and the answer is read-only. The latest stage
    // comes first.
    this.records = [...records].sort((a, b) => b.state - a.state);
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelBets,
      { spacingY: 8 },
      {
        ItemHead: ({ head1, head2 }, { roles }: KingWarJingCaiRecord) => {
          [head1, head2].forEach((head, i) => head.showPlayer(roles[i].roleBase));
        },
        ItemText: (row, { roles, state, win, yaCnt, yaWinCnt, yaLosCnt }) => {
          row.txtServer1.text = `[${roles[0].svrName}]`;
          row.txtServer2.text = `[${roles[1].svrName}]`;
          row.txtName1.text = roles[0].roleBase.name;
          row.txtName2.text = roles[1].roleBase.name;
          row.txtStage.text = getStateName(state);
          row.txtStake.text = yaCnt;
          // An open bet has neither gain nor loss, so it takes the gain wording with 0, next to
          // the waiting label. A lost stake of 50 shows 50 in the loss colour.
          const isLost = yaLosCnt !== 0;
          row.txtResult.text = isLost ? '失去竞猜币：' : '获得竞猜币：';
          row.txtCoins.text = isLost ? yaLosCnt : yaWinCnt;
          row.txtCoins.color = isLost ? LOSS : GAIN;
          row.txtOpen.visible = win === 0;
        },
        // `win` is 0 while undecided, 1 for the left and 2 for the right.
        ItemButton: ({ imgWin1, imgWin2, imgOpen }, { win }) => {
          imgWin1.visible = win === 1;
          imgWin2.visible = win === 2;
          imgOpen.visible = win === 0;
        },
      },
    );
  }

  override onShow(): void {
    this.list.updateView(this.records, 'top');
  }
}

GodsWarMyGuessListPanel.instance.answersTo('CG_KINGWAR_GOD_JINGCAI_RECORD');

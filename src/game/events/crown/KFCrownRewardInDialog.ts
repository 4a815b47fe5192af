/*
 * Lists the places of a crown board in a dialog, one row each with medal, head, name and value. It
 * asks the server whenever it shows, and the subclass for that board receives the answer and
 * passes the rows to `showList`.
 */
import { view } from '../../../engine';
import { type KfExtActBoardItem, Msg } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';

/** The events in which the others are not to know how far one has come. */
export const SECRET = 3;

/** All places of a board of the crown. */
abstract class RankDialog extends Panel {
  uiClass = view('yuying/fuli/OpenActRankRewardPanel');

  protected abstract readonly type: number;
  protected isSecret = false;
  private list!: RapidScrollView<KfExtActBoardItem>;

  show(): void {
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true);
    this.list = rapidList(
      this.ui.listPanel,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, roleBase: [role] }: KfExtActBoardItem) => {
          medal.setRank(rank);
          head.visible = role !== undefined;
          // A place nobody holds keeps its medal, but shows neither head, name nor value.
          if (role) head.showPlayer(role);
        },
        ItemText: ({ txtName }, { roleBase: [role] }) => void (txtName.text = role?.name ?? ''),
        ItemButton: ({ txtValue }, { roleBase: [role], value }) => void (txtValue.text = role && !this.isSecret ? value : ''),
      },
    );
  }

  override onShow(): void {
    Msg.CG_KFEXTACT_BOARD_RANK_QUERY(this.type);
  }

  protected showList(list: readonly KfExtActBoardItem[]): void {
    // The list exists only once the dialog has been opened, and a late answer to a closed one is
    // dropped.
    if (this.inStage()) this.list.updateView([...list], 'top');
  }
}

export class KFCrownRewardInDialog extends RankDialog {
  static readonly instance = new KFCrownRewardInDialog();
  protected override readonly type = 0;

  GC_KFEXTACT_BOARD_RANK_QUERY(actType: number, list: readonly KfExtActBoardItem[]): void {
    // Has to be set before the rows are drawn, since they read it to decide whether to show the
    // value.
    this.isSecret = actType === SECRET;
    this.showList(list);
  }
}

export class KFCrownTopupBoardInDialog extends RankDialog {
  static readonly instance = new KFCrownTopupBoardInDialog();
  protected override readonly type = 1;

  GC_KFEXTACT_BOARD_RANK_QUERY(list: readonly KfExtActBoardItem[]): void {
    this.showList(list);
  }
}

/*
 * Asks for the rewards of the passes each time it is shown and lists them by pass number once the
 * answer arrives.
 */
import { view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { Panel, type RapidScrollView, rapidList } from '../../ui';

/**
 * Taken from the handler's signature, so the rows follow the message's type without a second
 * definition.
 */
type List = Parameters<Handlers['DrillHandler']['GC_DRILL_REWARD_PREVIEW']>[0];

/** What each pass brings. */
export class GgRewardPanel extends Panel {
  static readonly instance = new GgRewardPanel();
  uiClass = view('guoguan/GgRewardPanel');

  private list!: RapidScrollView<List[number]>;

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelRewards,
      { spacingY: 10 },
      {
        ItemText: ({ txtRank }, { drillId }: List[number]) => void (txtRank.text = drillId),
        ItemRewards: ({ rewards }, { items }) => rewards.show(items),
      },
    );
  }

  override onShow(): void {
    Msg.CG_DRILL_REWARD_PREVIEW();
  }

  GC_DRILL_REWARD_PREVIEW(list: List): void {
    // Sorted by number, so 2 comes before 10. The sort reorders the received array itself.
    if (this.inStage()) this.list.updateView(list.sort((a, b) => a.drillId - b.drillId));
  }
}

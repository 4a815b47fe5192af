/*
 * Lists the rewards for each band of places and counts down to their payment. Opening asks the
 * server; its answer fills the list and starts the clock, whose end asks again.
 */
import { Utils } from '../../../core';
import { view } from '../../../engine';
import { type Handlers, Msg } from '../../../net';
import { countdown, Panel, type RapidScrollView, rapidList } from '../../../ui';

type Bands = Parameters<Handlers['FriendHandler']['GC_FRIEND_BOSS_REWARD_QUERY']>[1];

/** What the places among the hunters of bosses are worth, and when it is given. */
export class FriendJifenRewardDialog extends Panel {
  static readonly instance = new FriendJifenRewardDialog();
  uiClass = view('friend/FriendJifenRewardDialog');

  private list!: RapidScrollView<Bands[number]>;

  GC_FRIEND_BOSS_REWARD_QUERY(giveTime: number, bands: Bands): void {
    if (!this.inStage()) return;
    this.list.updateView(bands, 'top');
    countdown(this.ui.txtTime, Date.now() + giveTime * 1000, {
      format: Utils.toClockHMS,
      // The next answer brings a new time, which starts the countdown afresh.
      end: () => Msg.CG_FRIEND_BOSS_REWARD_QUERY(),
    });
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelBands,
      { spacingY: 8 },
      {
        // Despite their names, lvMin and lvMax are places: the server sends 4 and 10 for the
        // fourth to tenth.
        ItemText: ({ ranks }, { lvMin, lvMax }: Bands[number]) => ranks.setRange(lvMin, lvMax),
        ItemRewards: ({ rewards }, { itemList }) => rewards.show(itemList),
      },
    );
  }

  override onShow(): void {
    Msg.CG_FRIEND_BOSS_REWARD_QUERY();
  }
}

/*
 * Shows a fund whose levels have a free share and a paid one, with one instance serving both 8066
 * and 8067. An answer for its event ends in render, which fills the header and the purchase button
 * and hands the sorted levels to the list. That list is built in onFirst, which therefore has to
 * run before the first render.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import type { FundReward, TequanZSJinjinNet } from '../../../net';
import { byClaim, ClaimState, PanelDefine, type RapidScrollView, type Rewards, rapidList, signals } from '../../../ui';
import { BOUGHT, enterFund, FundPage } from './FundPage';

/**
 * A row has room for two paid rewards; claims still lists all of them.
 */
const SHOWN = 2;

/** Each level has a reward for everybody, and rewards for those who have bought the fund. */
export class FundPanel extends FundPage {
  static readonly instance = new FundPanel();
  uiClass = view('yuying/tequan/fund/FundPanel');

  private levels!: RapidScrollView<FundReward>;

  override onFirst(): void {
    this.levels = rapidList(
      this.ui.panelLevels,
      { spacingY: 8 },
      {
        ItemText: ({ txtLevel }, { lv, freeState }: FundReward) => {
          txtLevel.text = lv;
          txtLevel.color = freeState === ClaimState.OPEN ? signals().open : signals().good;
        },
        ItemRewards: ({ rewardsFree, rewardsPaid }, { lvReward, reward, freeState, state }) => {
          showShare(rewardsFree, [lvReward], freeState);
          showShare(rewardsPaid, reward.slice(0, SHOWN), state);
        },
        // The server gives all that is ready at this level, whichever button is tapped.
        ItemButton: ({ claimFree, claimPaid }, { id, freeState, state }) => {
          claimFree.show(freeState, () => this.take(id));
          claimPaid.show(state, () => this.take(id));
        },
      },
    );
  }

  /**
   * Both shares of a level carry the same id, so a prefix keeps them apart: level 30 becomes
   * free30 and paid30.
   */
  protected override claims({ lvRewardMsg }: TequanZSJinjinNet) {
    return lvRewardMsg.flatMap(({ id, freeState, lvReward, state, reward }) => [
      { id: `free${id}`, state: freeState, items: [lvReward] },
      { id: `paid${id}`, state, items: reward },
    ]);
  }

  protected override render({ fundFlag, buyItem, lvRewardMsg, buyReward: [bonus], desc }: TequanZSJinjinNet): void {
    const { ui } = this;
    const isBought = fundFlag === BOUGHT;
    // The text is cut at the bar: '题|值' gives the title '题' and the value '值'. Without a bar the
    // value falls back to an empty string.
    const [title, value = ''] = desc.split('|');
    ui.imgBanner.skin = `res/image/com/events/fund${this.panelID}.jpg`;
    ui.txtTitle.text = LangManager.getLang(title);
    ui.txtValue.text = LangManager.getLang(value);
    ui.boxBonus.visible = bonus !== undefined && !isBought;
    if (bonus) {
      ui.imgBonus.skin = `res/image/com/equipment/${bonus.icon}.png`;
      ui.txtBonus.text = bonus.cnt;
    }
    ui.pay.show(buyItem, isBought);
    // Before the purchase the paid shares are all open and would say nothing about what is ready,
    // so the free states decide the order. Afterwards the paid ones do.
    const order = byClaim<FundReward>(
      ({ state, freeState }) => (isBought ? state : freeState),
      ({ id }) => id,
    );
    // Sorting works in place, so a copy keeps the received answer in its own order.
    this.levels.updateView([...lvRewardMsg].sort(order), 'top');
  }
}

function showShare(rewards: Rewards, items: readonly object[], state: number): void {
  rewards.show(items, state === ClaimState.TAKEN);
  rewards.line.setGray(state === ClaimState.OPEN);
}

enterFund(FundPanel.instance, [PanelDefine.PANEL_ID_8066, PanelDefine.PANEL_ID_8067]);

/*
 * Shows the fund that has a single reward for each level, paid to buyers alone. It works like the
 * page with two shares: onFirst builds the list, and render switches the note and the purchase
 * button before it passes the sorted levels on. Here one state per level decides the order, the
 * button and the taken mark.
 */
import { Hero, LangManager, RoleAttr } from '../../../core';
import { view } from '../../../engine';
import type { FundReward, TequanZSJinjinNet } from '../../../net';
import { byClaim, ClaimState, PanelDefine, type RapidScrollView, rapidList, writeProgress } from '../../../ui';
import { BOUGHT, enterFund, FundPage } from './FundPage';

/** Only those who have bought it get something: one reward for each level. */
export class GodFundPanel extends FundPage {
  static readonly instance = new GodFundPanel();
  uiClass = view('yuying/tequan/godfund/GodFundPanel');

  private levels!: RapidScrollView<FundReward>;

  override onFirst(): void {
    this.levels = rapidList(
      this.ui.panelLevels,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress, txtHint }, { lv }: FundReward) => {
          txtDesc.text = LangManager.getLangArg('达到{1}级', [lv]);
          // The player's level is capped at the goal, so level 70 against a goal of 40 reads as 40
          // of 40.
          writeProgress(txtProgress, Math.min(Hero.getAttr(RoleAttr.LEVEL), lv), lv, '({1})');
          // A row's data does not say whether the fund is bought, so this reads the page's last
          // answer, which must have come before any row is drawn.
          txtHint.visible = this.told!.fundFlag !== BOUGHT;
        },
        ItemRewards: ({ rewards }, { lvReward, state }) => rewards.show([lvReward], state === ClaimState.TAKEN),
        ItemButton: ({ claim }, { id, state }) => {
          // The button shares its place with the hint, so it stays hidden until there is something
          // to claim.
          claim.visible = state !== ClaimState.OPEN;
          claim.show(state, () => this.take(id));
        },
      },
    );
  }

  protected override claims({ lvRewardMsg }: TequanZSJinjinNet) {
    return lvRewardMsg.map(({ id, state, lvReward }) => ({ id, state, items: [lvReward] }));
  }

  protected override render({ fundFlag, buyItem, lvRewardMsg }: TequanZSJinjinNet): void {
    const isBought = fundFlag === BOUGHT;
    this.ui.txtNote.visible = !isBought;
    this.ui.pay.show(buyItem, isBought);
    const order = byClaim<FundReward>(
      ({ state }) => state,
      ({ id }) => id,
    );
    this.levels.updateView([...lvRewardMsg].sort(order), 'top');
  }
}

enterFund(GodFundPanel.instance, [PanelDefine.PANEL_ID_171]);

/*
 * Shows rewards in a list, each row with what it needs, how far the player is and a button to take
 * it. `show` stores `reached` before it updates the list, because the rows read it while they are
 * drawn.
 */
import { LangManager } from '../../core';
import { Event, type PanelOf, type Row } from '../../engine';
import type { ItemData } from '../../net';
import { type RapidScrollView, rapidList, signals } from '../../ui';

/** What the player gets for coming so far. */
export interface Milestone {
  need: number;
  items: readonly ItemData[];
  isReady: boolean;
  take(): void;
}

/** The list of them, with how far he has come. */
export class Milestones {
  private readonly list: RapidScrollView<Milestone>;
  private reached = 0;

  constructor(panel: PanelOf<Row<'huanjing/HuangjingRewardPanel', 'itemParent'>>, words = '通关{1}层') {
    this.list = rapidList(
      panel,
      { spacingY: 8 },
      {
        ItemLabel: ({ txtPass, txtPass1 }, { need }: Milestone) => {
          txtPass.text = LangManager.getLangArg(words, [need]);
          txtPass1.text = LangManager.getLangArg('（{1}/{2}）', [this.reached, need]);
          txtPass1.color = this.reached >= need ? signals().good : signals().bad;
        },
        ItemRewards: ({ rewards }, { items }) => rewards.show(items),
        ItemBtn: ({ btnGet }, { isReady, take }) => {
          btnGet.visible = isReady;
          // A row can be drawn again with another `take`. Without this, a tap could still call the
          // earlier one.
          btnGet.offAll(Event.CLICK);
          btnGet.on(Event.CLICK, null, take);
        },
      },
    );
  }

  show(milestones: Milestone[], reached: number): void {
    // With 12 reached and 20 needed a row says （12/20） in the bad colour; at 20 it turns good.
    this.reached = reached;
    this.list.updateView(milestones, 'top');
  }
}

import { ItemDefine } from '../../core';
import type { ItemData } from '../../net';
import { BagData, type GridData } from '../../ui';
import { BoxChoice } from './BoxChoice';

/** One thing out of a box; of several boxes the same. */
export class BagExchangePanel extends BoxChoice {
  static readonly instance = new BagExchangePanel();
  protected readonly refusal = '未选择兑换物品';

  /** The box that was used last: its contents come without its name. */
  itemID = 0;

  record({ id }: GridData): void {
    this.itemID = id;
  }

  show(items: readonly ItemData[]): void {
    this.boxID = this.itemID;
    this.choices = items.map(data => ({ data, status: 1 }));
    this.most = BagData.getCountByID(this.itemID);
    this.showAnswer();
  }

  /** Gems are told apart by their looks. */
  protected override nameOf(item: ItemData): string {
    return item.mainType === ItemDefine.MAINTYPE_GEM ? '' : super.nameOf(item);
  }
}

BagExchangePanel.instance.answersTo('CG_ITEM_USE');

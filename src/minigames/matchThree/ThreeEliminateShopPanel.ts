/*
 * Sells items for gold. onShow fills the list from the Item table, which the start screen has
 * loaded, and the render handler fills each row and ties its button to buy. A purchase changes the
 * player manager, whose event brings the new amount of gold back through showState.
 */
import { Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { folder, picturesAt, ThreeEliminatePage } from './ThreeEliminatePage';
import { ThreeEliminatePlayerMgr } from './ThreeEliminatePlayerMgr';
import type { Item } from './tables';

const OFFERS = 5;

export class ThreeEliminateShopPanel extends ThreeEliminatePage {
  static readonly instance = new ThreeEliminateShopPanel();
  uiClass = view(`${folder}/ThreeEliminateShopPanel`);
  override res = [`${folder}/Public`, `${folder}/Shop`];

  override onFirst(): void {
    super.onFirst();
    const { itemList } = this.ui;
    Utils.initList(itemList);
    itemList.renderHandler = Handler.create(
      this,
      (row: (typeof itemList.cells)[number], i: number) => {
        const offer: Item = itemList.array[i];
        row.txtName.text = offer.name;
        row.title.text = String(offer.cost);
        row.desc.text = offer.desc;
        row.icon.skin = `${picturesAt}/Public/${offer.image}`;
        row.btnBuy.on(Event.CLICK, this, this.buy, [offer]);
      },
      null,
      false,
    );
  }

  override onShow(): void {
    super.onShow();
    const offers: Item[] = ThreeEliminatePlayerMgr.Instance.getAssetJson('Item') ?? [];
    // Only the first five rows of the table are for sale, so its order matters here too.
    this.ui.itemList.array = offers.slice(0, OFFERS);
    this.ui.tab.selectedIndex = 0;
  }

  /** Nothing in the game earns gold: who has too little gives what he has, or he could never play again. */
  private buy(offer: Item): void {
    const player = ThreeEliminatePlayerMgr.Instance;
    player.addItem(offer, 1);
    // The setter stops at zero: with 100 gold and a price of 200 the item is still handed over,
    // and 0 is left.
    player.gold -= offer.cost;
    player.toast('buy_item_success');
  }

  protected override showState(): void {
    this.ui.txtGold.text = String(ThreeEliminatePlayerMgr.Instance.gold);
  }
}

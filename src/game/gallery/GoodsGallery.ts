/*
 * Shows goods on shelves and, below them, packs with a button to take or buy them. onFirst builds
 * the list of packs with one drawer for each layer of a row; onShow fills both parts. Taking a
 * pack changes its record and redraws it.
 */
import { LangManager } from '../../core';
import { view } from '../../engine';
import { BuyItem } from '../../net';
import { CenterBroadcast, fillShelves, type Offer, Panel, type RapidScrollView, rapidList } from '../../ui';
import { item, rewards } from './records';

/**
 * Covers the looks of an offer: plain, discounted, partly bought, bought up to its limit, locked,
 * and with a mark.
 */
const offers: Offer[] = [
  { item: item({ name: '石料', rare: 1, icon: 201, cnt: 100 }), currency: 101, price: 20000 },
  { item: item({ name: '大还丹', rare: 3, icon: 300 }), currency: 102, price: 75, discount: 75, bought: 2, limit: 5 },
  { item: item({ name: '招募令', rare: 5, icon: 123 }), currency: 102, price: 1234567, discount: 80, bought: 1, limit: 1 },
  { item: item({ name: '上古神兵图谱残卷', rare: 6, icon: 405 }), currency: 102, price: 9, lock: '5层解锁' },
  {
    item: item({ name: '神将令', rare: 7, icon: 122 }),
    currency: 7,
    price: 9,
    bought: 0,
    limit: 99,
    marks: ['res/image/com/shop/vip.png'],
  },
];

const packs = [0, 1, 2, 3].map(id => ({
  name: ['每日礼包', '全民礼包', '尊享礼包', '至尊礼包'][id],
  bought: id === 3 ? 1 : 0,
  items: rewards(id * 2 + 2),
  product: id < 2 ? [null, 88][id] : Object.assign(new BuyItem(), { buyID: 1, cost: 30 }),
}));

/** What shops sell, for currencies and for real money. */
export class GoodsGallery extends Panel {
  static readonly instance = new GoodsGallery();
  uiClass = view('gallery/GoodsGallery');

  private packs!: RapidScrollView<(typeof packs)[number]>;

  override onFirst(): void {
    this.packs = rapidList(
      this.ui.panelPacks,
      { spacingY: 8 },
      {
        ItemText: ({ txtName, txtLimit }, { name, bought }: (typeof packs)[number]) => {
          txtName.text = name;
          txtLimit.text = LangManager.getLangArg('限购:{1}', [`${bought}/1`]);
        },
        ItemRewards: ({ rewards }, { items, bought }) => rewards.show(items, bought > 0),
        // Only packs without a BuyItem get a callback, so take runs for the first two alone.
        ItemButton: ({ pay }, pack) =>
          pay.show(pack.product, pack.bought > 0, pack.product instanceof BuyItem ? undefined : () => this.take(pack)),
      },
    );
  }

  override onShow(): void {
    fillShelves(this.ui.listGoods, offers, (index, count) => CenterBroadcast.show(`${offers[index].item.name} x${count}`));
    this.packs.updateView(packs, 'top');
  }

  /**
   * Changes the record in place, so the list is given the very object it already holds. As packs
   * belongs to the module, the pack stays taken when the screen is shown again.
   */
  private take(pack: (typeof packs)[number]): void {
    pack.bought = 1;
    this.packs.updateItemData(pack);
  }
}

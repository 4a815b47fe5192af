/*
 * Turns a count the player picks into one of four actions on an item. The mode fixes how many
 * pieces one step of the count takes, the title, whether proceeds are shown and what becomes of
 * the result: a sale, a summon or a use is sent to the server, while the fourth mode hands the
 * count to the caller.
 */
import { ItemDefine, LangManager, Utils } from '../../core';
import { ItemData, Msg } from '../../net';
import { BagData, CountDialog, DataSuiPian, type GridData } from '../../ui';

const { ITEM_GOLD, ITEM_ZUANSHI } = ItemDefine;
const FOR_SILVER = 1;

/** Asks how many of an item are to be sold, used or made into the whole. */
export class BagSalePanel extends CountDialog {
  static readonly instance = new BagSalePanel();
  static readonly SALE = 0;
  static readonly CALL = 1;
  static readonly USE = 2;
  /** Used by whoever asks: so many pieces for each time. */
  static readonly USE_FOR = 3;

  show(item: GridData, mode: number, cost = 1, callback: ((count: number) => void) | null = null): void {
    const { SALE, CALL, USE_FOR } = BagSalePanel;
    const { id, price, source } = item;
    const held = BagData.getCountByID(id);
    // Pieces that one step takes. A fragment with 120 held and a fullcnt of 50 gives floor(120 /
    // 50) = 2 as the most.
    const needed = mode === CALL && item instanceof DataSuiPian ? item.fullcnt : mode === USE_FOR ? cost : 1;
    const label = LangManager.getLang(mode === SALE ? '出售' : mode === CALL ? '召唤' : '批量使用');
    const currency = source.sellType === FOR_SILVER ? ITEM_GOLD : ITEM_ZUANSHI;
    this.choose({
      title: label,
      label,
      most: Math.floor(held / needed),
      item: Object.assign(new ItemData(), source, { cnt: 1 }),
      price:
        mode === SALE
          ? { icon: `res/image/com/equipment/${currency}.png`, text: count => Utils.numberFix(count * price) }
          : undefined,
      // A summon is counted in wholes but sent in pieces: 2 goes out as 2 * 50 = 100.
      done(count): void {
        if (mode === SALE) Msg.CG_BAG_ITEM_SELL(id, count);
        else if (mode === USE_FOR) callback?.(count);
        else if (mode !== CALL) Msg.CG_ITEM_USE(id, count);
        else if (item instanceof DataSuiPian) Msg.CG_SUIPIAN_SUMMON(id, count * item.fullcnt);
      },
    });
  }
}

/*
 * Sets up the count dialog to buy or sell shares of one country, and sends the chosen count. show
 * keeps its arguments in `trade`, from which onBuy checks the order before it goes out. The dialog
 * stays open after that: StockPanel closes it when the exchange is answered, or calls show anew
 * when a new price comes in.
 */
import { Hero, ItemDefine, LangManager, RoleAttr, Utils } from '../../../core';
import { askOnce, ItemData, Msg } from '../../../net';
import { CenterBroadcast, CountDialog, signals } from '../../../ui';

/** The shares of the first country; the others follow. */
const FIRST_SHARE = 530;
/**
 * By country, counted from 1: country 2 has the second name and item 531.
 */
const names = ['吴国商票', '蜀国商票', '魏国商票'];

/** Exchanges silver for shares of a country, or back. */
export class StockBuyPanel extends CountDialog {
  static readonly instance = new StockBuyPanel();
  static readonly IN = 0;
  static readonly OUT = 1;

  private trade: Parameters<StockBuyPanel['show']> = [StockBuyPanel.IN, 1, 0, 0, 0, 0];

  /** `max` shares can be held, of which the player has `curCnt`, and of this country `countryCnt`. */
  show(type: number, country: number, max: number, curCnt: number, countryCnt: number, price: number): void {
    this.trade = [type, country, max, curCnt, countryCnt, price];
    const isIn = type === StockBuyPanel.IN;
    // A function, so that gold is read afresh at each call and not fixed when the dialog opens.
    const gold = () => Hero.getAttr(RoleAttr.JINBI);
    const { good, bad } = signals();
    const stored = Utils.font(curCnt, curCnt < max ? good : bad, 24);
    this.choose({
      title: isIn ? '批量兑入' : '批量兑出',
      item: Object.assign(new ItemData(FIRST_SHARE + country - 1, 1), {
        icon: FIRST_SHARE + country - 1,
        name: names[country - 1],
        rare: 4,
        mainType: 1,
      }),
      desc:
        LangManager.getLangArg('持有：{1}　单价：{2}', [countryCnt, Utils.formatNumber(price)]) +
        Utils.BR +
        LangManager.getLangArg('仓储上限：{1}{2}', [stored, Utils.font(`/${max}`, signals().open, 24)]),
      price: {
        icon: `res/image/com/equipment/${ItemDefine.ITEM_GOLD}.png`,
        text: count => `${Utils.numberFix(gold())}/${Utils.numberFix(Math.max(count, 1) * price)}`,
        // Selling costs no gold, so it is never short.
        isShort: count => isIn && gold() < Math.max(count, 1) * price,
      },
      // With 1000 gold, a price of 300 and 8 of 10 shares held, gold allows 3 and the store 2, so
      // the most is 2. A price of 0 gives 0 instead of a division by zero, and the outer max keeps
      // an overfull store from going below 0.
      get most() {
        return isIn ? Math.max(Math.min(price > 0 ? Math.floor(gold() / price) : 0, max - curCnt), 0) : countryCnt;
      },
      start: 1,
      label: isIn ? '兑入' : '兑出',
      stays: true,
      done: () => this.onBuy(),
    });
  }

  onChangeCount(count: number): void {
    this.ui.numberStep1.setCount(count);
  }

  /** Exchanges as many as are chosen. */
  onBuy(): void {
    const [type, country, max, curCnt, countryCnt] = this.trade;
    const isIn = type === StockBuyPanel.IN;
    const count = this.ui.numberStep1.getCount();
    // A sale is bound by what is held of this country, a purchase by the shares of all countries
    // together. A sale is sent as a negative count.
    if (!isIn && count > countryCnt) CenterBroadcast.show(LangManager.getLang('拥有数量不足'));
    else if (isIn && curCnt >= max) CenterBroadcast.show(LangManager.getLang('已达到仓储上限'));
    else askOnce('GC_STOCK_EXCHANGE', () => Msg.CG_STOCK_EXCHANGE(country, isIn ? count : -count));
  }
}

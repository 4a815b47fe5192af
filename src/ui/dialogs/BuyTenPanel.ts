/*
 * Sells through a question to the server and its answer. `show` keeps the id and sends the query;
 * the answer fills the fields before `showAnswer`, and `onShow` reads them from there. Tabs and
 * stepper then change the price and the count, and `buy` sends the order and closes the dialog.
 */
import { Hero, ItemDefine, LangManager, MySoundManager, RoleAttr, Utils } from '../../core';
import { Event, Handler, type Picture, view } from '../../engine';
import { handle, type ItemData, Msg } from '../../net';
import { GridType } from '../grids';
import { CenterBroadcast } from '../notices';
import { Panel } from '../Panel';

const MOST = 99;

/** Sells a thing to draw with for diamonds, one piece or a pack of ten at a time, so often a day. */
export class BuyTenPanel extends Panel {
  static readonly instance = new BuyTenPanel();
  uiClass = view('commonpanel/BuyTenPanel');

  /** What was asked for. */
  private id = 0;
  private target!: ItemData;
  /**
   * In a price, `id` and `icon` tell the currency and `cnt` the amount. `price10` is for a whole
   * pack, not for one piece of it.
   */
  private price1!: ItemData;
  private price10!: ItemData;
  /** Purchases a day, and those of today. */
  private limit = 0;
  private cur = 0;
  /** So many are offered to whoever can pay for them. */
  private most = MOST;

  show(id: number): void {
    this.id = id;
    this.request(() => Msg.CG_ITEM_BUY_QUERY(id));
  }

  GC_ITEM_BUY_QUERY([target]: ItemData[], [price1]: ItemData[], [price10]: ItemData[], cur: number, limit: number): void {
    // Drops an answer to an earlier question when another id has been asked for since, and one
    // without a target.
    if (target?.id !== this.id) return;
    this.target = target;
    this.price1 = price1;
    this.price10 = price10;
    this.cur = cur;
    this.limit = limit;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { grid, btnTab, numstep, btnclose, btnBuy } = this.ui;
    grid.setType(GridType.ITEM1);
    btnTab.selectHandler = new Handler(this, this.choose);
    numstep.change = count => this.showCost(count);
    btnclose.on(Event.CLICK, this, () => this.close());
    btnBuy.on(Event.CLICK, this, this.buy);
  }

  override onShow(): void {
    const { grid, btnTab, btnBuy, txtName, txtPrice1, txtPrice10, txtLimit } = this.ui;
    const { target, price1, price10, limit, cur } = this;
    grid.setItemData(target);
    txtName.text = target.name;
    txtPrice1.text = price1.cnt;
    txtPrice10.text = price10.cnt;
    for (const i of [1, 2, 3]) Utils.setItemIcon(this.ui[`imgCurrency${i}`] as Picture, price1.icon);
    txtLimit.text = limit > 0 ? LangManager.getLangArg('剩余购买数量：{1}/{2}', [limit - cur, limit]) : '';
    btnBuy.gray = cur === limit;
    // Going through -1 makes 0 a change even if that tab was chosen before, so `choose` runs; it
    // ignores the -1 itself.
    btnTab.selectedIndex = -1;
    btnTab.selectedIndex = 0;
    // Has to follow the choice of the tab, which calls `offer(MOST)` and would overwrite what is
    // left for today.
    this.offer(limit - cur);
  }

  override onHide(): void {
    this.ui.numstep.stopAddReduceOne();
  }

  private get isPack(): boolean {
    return this.ui.btnTab.selectedIndex === 1;
  }

  private get sum(): number {
    return this.price1.id === ItemDefine.ITEM_ZUANSHI ? Hero.getAttr(RoleAttr.ZUANSHI) : 0;
  }

  private get price(): number {
    return (this.isPack ? this.price10 : this.price1).cnt;
  }

  /** Who cannot pay for one is offered one all the same: the server tells him what he lacks. */
  private get affordable(): number {
    // With 250 held, a price of 100 and `most` at 99, this gives 2; with 50 held the division
    // gives 0, and the result is 1.
    return Math.max(Math.min(Math.floor(this.sum / this.price), this.most), 1);
  }

  private offer(most: number): void {
    const { numstep } = this.ui;
    this.most = most;
    numstep.setMaxCount(this.affordable);
    numstep.setCount(1);
  }

  private choose(index: number): void {
    if (index < 0) return;
    MySoundManager.playUISound('page');
    this.offer(MOST);
  }

  override showHeld(): void {
    const { numstep } = this.ui;
    numstep.moveMaxCount(this.affordable);
    // The line shows what is held as well as the cost, so it is written anew even if the count
    // stays the same.
    this.showCost(numstep.getCount());
  }

  private showCost(count: number): void {
    const { grid, txtCost } = this.ui;
    // Held first, then the cost: 3 packs at 900 with 5000 held come to 5000 and 2700, and the cell
    // shows 30 pieces.
    txtCost.text = `${Utils.numberFix(this.sum)}/${Utils.numberFix(count * this.price)}`;
    grid.setCount((this.isPack ? 10 : 1) * count);
  }

  private buy(): void {
    const count = this.ui.numstep.getCount();
    // With a limit of 10 and 8 bought, a count of 3 is more than the 2 left: the player is told,
    // and the dialog stays open.
    if (count <= 0 || count > this.limit - this.cur) {
      CenterBroadcast.show(LangManager.getLangArg('每日最多可用元宝购买{1}次', [this.limit]));
      return;
    }
    // Pack size and count go separately: two packs are sent as 10 and 2, not as 20.
    Msg.CG_ITEM_BUY(this.id, this.isPack ? 10 : 1, count);
    this.close();
  }
}

// Without `bind` the method would lose its `this` when called as a plain function.
handle('ItemHandler', {
  GC_ITEM_BUY_QUERY: BuyTenPanel.instance.GC_ITEM_BUY_QUERY.bind(BuyTenPanel.instance),
});

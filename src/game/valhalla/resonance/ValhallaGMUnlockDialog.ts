/*
 * Asks whether to open one more seat and shows what the player has to pay with. The price is
 * stored before the dialog is shown, and the text is made from it and the bag. Confirming sends a
 * message without any choice of payment, then closes at once.
 */
import { Global, Hero, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type ItemData, Msg } from '../../../net';
import { BagData, Panel } from '../../../ui';

const questions = {
  item: "是否花费<span color='#1f6340'>{1}</span>{2}解锁1个槽位？",
  ingots: "当前{1}不足<span color='#a82a20'>{2}</span>,是否花费<br/><span color='#1f6340'>{3}</span>元宝解锁一个槽位？",
  diamonds: "当前{1}不足<span color='#a82a20'>{2}</span>,是否花费<br/><span color='#1f6340'>{3}</span>钻石解锁一个槽位？",
};

/** One seat more, for an item or, while there are too few of it, for ingots. */
export class ValhallaGMUnlockDialog extends Panel {
  static readonly instance = new ValhallaGMUnlockDialog();
  uiClass = view('valhalla/ValhallaOpenGrid');

  private cost!: ItemData;
  private zuanshi = 0;

  show(cost: ItemData, zuanshi: number): void {
    this.cost = cost;
    this.zuanshi = zuanshi;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnSure, btnItem } = this.ui;
    btnSure.on(Event.CLICK, this, this.unlock);
    btnItem.on(Event.CLICK, this, () => Msg.CG_ITEM_COMMON_BUY_QUERY(this.cost.id));
  }

  /**
   * Compares what the bag holds with the price: with 3 of 5 needed, the box of the second currency
   * appears and the question names its amount; with 5 it asks for the item alone.
   */
  override showHeld(): void {
    const { imgItem, txtItem, boxZuanshi, txtZuanshi, txtDesc } = this.ui;
    const { id, icon, cnt, name } = this.cost;
    const owned = BagData.getCountByID(id);
    const item = LangManager.getLang(name);
    Utils.setItemIcon(imgItem, icon);
    txtItem.text = Utils.numberFix(owned);
    txtZuanshi.text = Utils.numberFix(Hero.getAttr(RoleAttr.ZUANSHI));
    boxZuanshi.visible = owned < cnt;
    // Set as HTML because the questions carry colour tags. The arguments differ in order: amount
    // before name when there is enough, name before amount when there isn't.
    txtDesc.innerHTML =
      owned >= cnt
        ? LangManager.getLangArg(questions.item, [cnt, item])
        : LangManager.getLangArg(questions[Global.isTessaly() ? 'diamonds' : 'ingots'], [item, cnt, this.zuanshi]);
  }

  private unlock(): void {
    Msg.CG_VALHALLA_GONGMING_UNLOCK_DO();
    this.close();
  }
}

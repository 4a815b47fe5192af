/*
 * Asks the server for a shop's purchase records whenever the dialog is shown and lays them out in
 * blocks, one for each day. The shop type is stored before the dialog opens, because onShow sends
 * it with the request. The answer comes in parts: nothing is drawn until the page collector hands
 * back the entries, and then only if the dialog is still on stage.
 */
import { LangManager, Utils } from '../../core';
import { view } from '../../engine';
import { type Handlers, Msg, Pages } from '../../net';
import { Panel, Widget } from '../../ui';

type Answer = Parameters<Handlers['ShopHandler']['GC_SHOP_AUTO_LIST_RECORD']>;
type Entry = Answer[0][number];

const RED = '#d45647';
const BROWN = '#6a5853';

/** What was bought on one day, a line each. */
export class ShopBuyRecordItem extends view('shop/ShopBuyRecordItem', Widget) {
  setData(day: readonly Entry[]): void {
    // The group must not be empty; showDays builds groups from days that occur, so each has an
    // entry.
    this.txt1.text = Utils.toDate(day[0].day, '-');
    day.forEach(({ record }, i) => {
      // A record is split at its bars: "100|a|b|c" gives time 100 in seconds, deed a, and b and c
      // as parts that are translated singly and joined without a space.
      const [time, deed, ...what] = record.split('|');
      const line = Object.assign(Utils.getNewHtml(), {
        width: 500,
        height: 24,
        x: 29,
        y: 62 + 32 * i,
        fontSize: 24,
        color: BROWN,
      });
      const names = what.map(part => LangManager.getLang(part)).join('');
      const clock = ShopBuyRecordDialog.instance.toClockHMS(Number(time));
      line.innerHTML = `${clock}&nbsp;${LangManager.getLang(deed)}&nbsp;${Utils.font(names, RED, 24)}`;
      this.addChild(line);
    });
    // showDays reads this to place the next block: three entries give 62 + 96 = 158, so the next
    // one starts 178 below this one's top.
    this.height = 62 + 32 * day.length;
  }
}

/** What the server has bought by itself in the last three days, the latest day first. */
export class ShopBuyRecordDialog extends Panel {
  static readonly instance = new ShopBuyRecordDialog();
  uiClass = view('shop/ShopBuyRecordDialog');
  override res = ['res/image/com/config/shop/ShopBuyRecordItem.json'];

  private shopType = 0;
  private readonly pages = new Pages<Entry>();

  show(shopType: number): void {
    this.shopType = shopType;
    this.open();
  }

  /** One part of the answer. */
  GC_SHOP_AUTO_LIST_RECORD(recordList: Answer[0], isLast: number, _shopType: number): void {
    const entries = this.pages.add(recordList, isLast);
    if (entries && this.inStage()) this.showDays(entries);
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.pages.clear();
    this.clear();
    this.ui.panelEmpty.visible = false;
    Msg.CG_SHOP_AUTO_LIST_RECORD(this.shopType);
  }

  /** Hours and minutes of a moment. */
  toClockHMS(seconds: number): string {
    const time = new Date(seconds * 1000);
    // Uses the time zone of the player's device; five past nine becomes "09:05".
    return [time.getHours(), time.getMinutes()].map(part => String(part).padStart(2, '0')).join(':');
  }

  private clear(): void {
    // Goes through a copy, since destroying a block takes it out of the list of children.
    for (const block of [...this.ui.panel.children]) block.destroy();
  }

  private showDays(entries: readonly Entry[]): void {
    const { panel, panelEmpty } = this.ui;
    this.clear();
    // A Set keeps the order of first appearance, so after the reversal the latest day leads only
    // if the entries come oldest first. Lines within a day keep the order of the answer.
    const days = [...new Set(entries.map(({ day }) => day))].map(day => entries.filter(entry => entry.day === day));
    let y = 0;
    for (const day of days.reverse()) {
      const block = panel.addChild(new ShopBuyRecordItem());
      block.setData(day);
      block.y = y;
      y += block.height + 20;
    }
    panelEmpty.visible = days.length === 0;
  }
}

import { LangManager, Utils } from '../../core';
import { view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { Panel, Widget } from '../../ui';

type Answer = Parameters<Handlers['ShopHandler']['GC_SHOP_AUTO_LIST_RECORD']>;
type Entry = Answer[0][number];

const RED = '#d45647';
const BROWN = '#6a5853';

/** What was bought on one day, a line each. */
export class ShopBuyRecordItem extends view('shop/ShopBuyRecordItem', Widget) {
  setData(day: readonly Entry[]): void {
    this.txt1.text = Utils.toDate(day[0].day, '-');
    day.forEach(({ record }, i) => {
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
      line.innerHTML = `${toClockHMS(Number(time))}&nbsp;${LangManager.getLang(deed)}&nbsp;${Utils.font(names, RED, 24)}`;
      this.addChild(line);
    });
    this.height = 62 + 32 * day.length;
  }
}

/** What the server has bought by itself in the last three days, the latest day first. */
export class ShopBuyRecordDialog extends Panel {
  static readonly instance = new ShopBuyRecordDialog();
  uiClass = view('shop/ShopBuyRecordDialog');
  override res = ['res/image/com/config/shop/ShopBuyRecordItem.json'];

  private shopType = 0;
  private days: Entry[][] = [];

  show(shopType: number): void {
    this.shopType = shopType;
    this.open();
  }

  /** One part of the answer. */
  GC_SHOP_AUTO_LIST_RECORD(recordList: Answer[0], isLast: number, _shopType: number): void {
    if (!this.inStage()) return;
    for (const entry of recordList) {
      const day = this.days.find(([first]) => first.day === entry.day);
      if (day) day.push(entry);
      else this.days.push([entry]);
    }
    if (isLast === 1) this.showDays();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.days = [];
    this.clear();
    this.ui.panelEmpty.visible = false;
    Msg.CG_SHOP_AUTO_LIST_RECORD(this.shopType);
  }

  private clear(): void {
    for (const block of [...this.ui.panel.children]) block.destroy();
  }

  private showDays(): void {
    const { panel, panelEmpty } = this.ui;
    this.clear();
    let y = 0;
    for (const day of [...this.days].reverse()) {
      const block = panel.addChild(new ShopBuyRecordItem());
      block.setData(day);
      block.y = y;
      y += block.height + 20;
    }
    panelEmpty.visible = this.days.length === 0;
  }
}

/** Hours and minutes of a moment. */
function toClockHMS(seconds: number): string {
  const time = new Date(seconds * 1000);
  return [time.getHours(), time.getMinutes()].map(part => String(part).padStart(2, '0')).join(':');
}

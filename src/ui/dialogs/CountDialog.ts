import { type Attr, Utils } from '../../core';
import { Event, view } from '../../engine';
import type { ItemData } from '../../net';
import { GridType } from '../grids';
import { BROWN, signals } from '../grids/inks';
import type { GridData } from '../items';
import { Panel } from '../Panel';

/** What the player chooses a count of. */
export interface Choice {
  item: ItemData | GridData;
  title?: string;
  attrs?: readonly Attr[];
  /** With markup. */
  desc?: string;
  /** The picture of a currency, what a count costs or brings in it, and whether the player has too little for that. */
  price?: { icon: string; text(count: number): string; isShort?(count: number): boolean };
  most: number;
  /** The count at first: the most, unless told. */
  start?: number;
  /** There is no choice but this count. */
  isFixed?: boolean;
  /** Below the count: how many are left, or held. */
  note?: string;
  /** On the button. */
  label?: string;
  /** Whether the dialog stays until the server has answered. */
  stays?: boolean;
  done(count: number): void;
}

/**
 * Lets the player choose how many: to buy, to sell, to use or to give. Those of the features have only to say what it is
 * about:
 *
 *     export class BaoWuChoosePanel extends CountDialog {
 *       static readonly instance = new BaoWuChoosePanel();
 *
 *       show(item: GridData, put: (count: number) => void): void {
 *         this.choose({ title: '放入', item, desc: item.desc2, most: item.cnt, start: 1, done: put });
 *       }
 *     }
 */
export class CountDialog extends Panel {
  uiClass = view('commonpanel/CountDialog');
  private choice!: Choice;

  protected choose(choice: Choice): void {
    this.choice = choice;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.grid.setType(GridType.ITEM1);
    this.ui.btnSure.on(Event.CLICK, this, this.confirm);
    this.ui.numberStep1.change = count => this.showPrice(count);
  }

  override onShow(): void {
    const { ui } = this;
    const { item, title = '购买', attrs = [], desc = '', price, note = '', label = '确认' } = this.choice;
    ui.txtTitle.text = title;
    if ('source' in item) ui.grid.setData(item);
    else ui.grid.setItemData(item);
    ui.txtName.text = item.name;
    ui.attrs.setAttrs(attrs);
    ui.attrs.visible = attrs.length > 0;
    ui.txtDesc.innerHTML = desc;
    ui.txtDesc.visible = desc !== '';
    ui.boxPrice.visible = price !== undefined;
    Utils.loadImage(ui.imgCurrency, price?.icon ?? '');
    ui.txtLeftCnt.text = note;
    ui.txtLeftCnt.visible = note !== '';
    ui.txtSure.text = label;
    this.setCounts();
  }

  /** Who runs short may get more and come back here, where `price` and `most` ask for it anew. */
  override showHeld(): void {
    const { numberStep1 } = this.ui;
    numberStep1.moveMaxCount(Math.max(this.choice.most, 1));
    this.showPrice(numberStep1.getCount());
  }

  override onHide(_manualClose: boolean): void {
    this.ui.numberStep1.stopAddReduceOne();
    this.ui.numberStep1.closeUpdateUI();
  }

  private setCounts(): void {
    const { numberStep1 } = this.ui;
    const { most, start = most, isFixed = false } = this.choice;
    // Who can have none still sees what one costs.
    numberStep1.setMinCount(1);
    numberStep1.setMaxCount(Math.max(most, 1));
    numberStep1.setCount(Math.max(start, 1));
    numberStep1.setBtnDisable(isFixed);
    numberStep1.openUpdateUI();
  }

  private showPrice(count: number): void {
    const { price } = this.choice;
    this.ui.txtPrice.text = price?.text(count) ?? '';
    this.ui.txtPrice.color = price?.isShort?.(count) ? signals().bad : BROWN;
  }

  private confirm(): void {
    if (this.isEcho) return;
    this.choice.done(this.ui.numberStep1.getCount());
    if (!this.choice.stays) this.close();
  }
}

import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import type { ItemData } from '../../net';
import { GridType } from '../grids';
import { Panel } from '../Panel';

const MOST = 99;

/** Lets the player choose how many pieces to buy. The caller sends the purchase. */
export class CommonBuyPanel extends Panel {
  static readonly instance = new CommonBuyPanel();
  uiClass = view('commonpanel/CommonBuyPanel');

  private target!: ItemData;
  private currency = '';
  private price = 0;
  private sum = 0;
  private callback: ((count: number) => void) | null = null;
  private limitCnt = false;
  private showMax = true;
  private stepDisapled = false;
  /** Counts for the next openings as well; negative for none. */
  private maxCnt = -1;
  private _desc = '';

  setMaxCnt(count: number): void {
    this.maxCnt = count;
  }

  /** Takes the place of the line with what is left, for one opening. */
  setDesc(desc: string): void {
    this._desc = desc;
  }

  /**
   * `currency` is the address of its picture, `sum` how much of it the player has. `limitCnt` shows how many are left;
   * `showMax` begins with as many as can be had; `stepDisapled` leaves no choice.
   */
  show(
    target: ItemData,
    currency: string,
    price: number,
    sum: number,
    callback: ((count: number) => void) | null,
    _start = 1,
    _flag = false,
    limitCnt = false,
    showMax = true,
    stepDisapled = false,
  ): void {
    Object.assign(this, { target, currency, price, sum, callback, limitCnt, showMax, stepDisapled });
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.grid.setType(GridType.ITEM1);
    this.ui.btnSure.on(Event.CLICK, this, this.buy);
    this.ui.numberStep1.change = count => this.showPrice(count);
  }

  override onShow(): void {
    const { grid, txtName, imgCurrency, numberStep1, txtLeftCnt } = this.ui;
    grid.setItemData(this.target);
    txtName.text = this.target.name;
    Utils.loadImage(imgCurrency, this.currency);
    const most = Math.min(this.maxCnt >= 0 ? this.maxCnt : Math.floor(this.sum / this.price), MOST);
    numberStep1.setMinCount(1);
    numberStep1.setMaxCount(most);
    if (!this.showMax) numberStep1.setMinCount(most > 1 ? 1 : 0);
    numberStep1.setBtnDisable(this.stepDisapled);
    numberStep1.openUpdateUI();
    txtLeftCnt.visible = this.limitCnt;
    txtLeftCnt.text = this._desc || LangManager.getLangArg('剩余可兑换次数：{1}', [this.maxCnt < 0 ? most : this.maxCnt]);
  }

  override onHide(): void {
    this._desc = '';
    this.ui.numberStep1.stopAddReduceOne();
    this.ui.numberStep1.closeUpdateUI();
  }

  private showPrice(count: number): void {
    this.ui.txtPrice.text = `${Utils.numberFix(this.sum)}/${Utils.numberFix(count * this.price)}`;
  }

  private buy(): void {
    this.callback?.(this.ui.numberStep1.getCount());
    this.close();
  }
}

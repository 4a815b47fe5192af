import { LangManager, Utils } from '../../core';
import type { ItemData } from '../../net';
import { CountDialog } from './CountDialog';

const MOST = 99;

/** Lets the player choose how many pieces to buy. The caller sends the purchase. */
export class CommonBuyPanel extends CountDialog {
  static readonly instance = new CommonBuyPanel();

  private maxCnt = -1;
  private _desc = '';

  /** Holds until it is set again, for other callers too: each sets its own before `show`, or -1 for none. */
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
    const affordable = price > 0 ? Math.floor(sum / price) : MOST;
    const most = Math.min(this.maxCnt >= 0 ? this.maxCnt : affordable, MOST);
    const left = () => this._desc || LangManager.getLangArg('剩余可兑换次数：{1}', [this.maxCnt < 0 ? most : this.maxCnt]);
    this.choose({
      item: target,
      most,
      start: showMax ? most : 1,
      isFixed: stepDisapled,
      price: {
        icon: currency,
        text: count => `${Utils.numberFix(sum)}/${Utils.numberFix(count * price)}`,
        isShort: count => sum < count * price,
      },
      note: limitCnt ? left() : '',
      done: count => callback?.(count),
    });
    this._desc = '';
  }
}

CommonBuyPanel.instance.answersTo(
  'CG_ITEM_COMMON_BUY_QUERY',
  'CG_GARDEN_BATTLE_BUY_ZCL_QUERY',
  'CG_GARDEN_BUY_VIOLET_QUERY',
  'CG_LONGXUE_BUYCNT_QUERY',
  'CG_UNION_TERR_BUY_TICKET_QUERY',
  'CG_WORLDWAR_BUYCNT_QUERY',
);

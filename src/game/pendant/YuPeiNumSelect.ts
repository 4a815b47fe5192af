import { CountDialog, type DataYuPei } from '../../ui';

/** How many pendants of a stack are to be broken down. */
export class YuPeiNumSelect extends CountDialog {
  static readonly instance = new YuPeiNumSelect();

  show(data: DataYuPei, limitCnt: number, callBack: (data: DataYuPei, count: number) => void): void {
    const done = (count: number) => callBack(data, count);
    this.choose({ title: '选择数量', item: data, most: Math.min(data.cnt, limitCnt), done });
  }
}

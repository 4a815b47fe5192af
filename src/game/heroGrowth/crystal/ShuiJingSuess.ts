import type { ItemData } from '../../../net';
import { SuccessDialog } from '../../../ui';
import { linesOf } from './crystals';

/** What the new level has made of a crystal. */
export class ShuiJingSuess extends SuccessDialog {
  static readonly instance = new ShuiJingSuess();

  GC_SHUIJING_UPLV_DO(crystal: ItemData): void {
    this.celebrate({ title: '升级成功', cells: [crystal], lines: linesOf(crystal), text: crystal.name });
  }
}

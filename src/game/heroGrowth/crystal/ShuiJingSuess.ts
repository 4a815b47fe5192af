import type { ItemData } from '../../../net';
import { SuccessDialog } from '../../../ui';
import { linesOf } from './crystals';

/** What the new level has made of a crystal. */
export class ShuiJingSuess extends SuccessDialog {
  static readonly instance = new ShuiJingSuess();
  readonly TYPE_CHANGE = 1;
  readonly TYPE_SURE = 2;

  /** It looks the same for each type, and for every hero. */
  show(_type: number, crystal: ItemData, _heroId = 0, _heroIndex = 0): void {
    this.celebrate({ title: '升级成功', cells: [crystal], lines: linesOf(crystal), text: crystal.name });
  }

  GC_SHUIJING_UPLV_DO(heroId: number, heroIndex: number, crystal: ItemData): void {
    this.show(this.TYPE_SURE, crystal, heroId, heroIndex);
  }
}

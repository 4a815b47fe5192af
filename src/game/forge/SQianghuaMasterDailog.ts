import type { Attr } from '../../net';
import { attrLines, SuccessDialog } from '../../ui';

/** All four places of a hero have come so far that he gains the next level of the master. */
export class SQianghuaMasterDailog extends SuccessDialog {
  static readonly instance = new SQianghuaMasterDailog();

  GC_EQUIP_STRENGTHEN_MASTER_ACTIVE(
    masterLvOld: number,
    masterLvNew: number,
    attrsOld: readonly Attr[],
    attrsNew: readonly Attr[],
  ): void {
    const level = { name: '强化大师', value: masterLvOld, next: masterLvNew };
    this.celebrate({ title: '强化大师', sound: 'heroUp', lines: [level, ...attrLines(attrsOld, attrsNew, 'next')] });
  }
}

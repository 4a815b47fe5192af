/*
 * Turns the server's word that the rune master has risen into a success dialog, with the old and
 * new master level first and the attribute changes after it.
 */
import type { Attr } from '../../../net';
import { attrLines, SuccessDialog } from '../../../ui';

/** The master of the runes has risen with them. */
export class ValhallaLingwenLvupDialog extends SuccessDialog {
  static readonly instance = new ValhallaLingwenLvupDialog();

  GC_VALHALLA_LINGWEN_MASTER_ACTIVE(masterLvOld: number, masterLvNew: number, attrsOld: Attr[], attrsNew: Attr[]): void {
    const master = { name: '灵纹大师等级：', value: masterLvOld, next: masterLvNew };
    this.success = { title: '升级成功', lines: [master, ...attrLines(attrsOld, attrsNew, 'next')] };
    this.open();
  }
}

/*
 * Turns the server's word of a newly active suit into a celebration with one attribute line and
 * one sentence.
 */
import { LangManager } from '../../core';
import type { Attr } from '../../net';
import { attrLines, SuccessDialog } from '../../ui';
import { YuPeiData } from './YuPeiData';

/** A hero's pendants have become a suit. */
export class PeiShiSuitActive extends SuccessDialog {
  static readonly instance = new PeiShiSuitActive();

  GC_YUPEI_SUIT_ACTIVE(rare: number, cnt: number, attr: Attr): void {
    const [line] = attrLines([attr]);
    // A cnt of 3 with rare 4 reads as three pendants of 紫色 or better.
    this.celebrate({
      title: '套装激活',
      lines: [{ ...line, value: `+${line.value}` }],
      text: LangManager.getLangArg('镶嵌{1}颗{2}及以上品质的佩玉激活', [cnt, LangManager.getLang(YuPeiData.rareValue[rare])]),
    });
  }
}

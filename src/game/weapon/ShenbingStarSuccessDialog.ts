import type { Attr, SkillNet } from '../../net';
import { attrLines, SuccessDialog } from '../../ui';

const ATTRS = 5;

/** A divine weapon has its next star. */
export class ShenbingStarSuccessDialog extends SuccessDialog {
  static readonly instance = new ShenbingStarSuccessDialog();

  /** With the star that it had before, and a skill that has woken. */
  show(star: number, curAttrs: readonly Attr[], nextAttrs: readonly Attr[], skill?: SkillNet): void {
    const lines = attrLines(curAttrs, nextAttrs, 'next').slice(0, ATTRS);
    this.celebrate({
      title: '升星成功',
      stars: [star || 1, star + 1],
      // Whole numbers before, so that the new value stands out.
      lines: lines.map(line => ({ ...line, value: Number.parseInt(String(line.value), 10) || 0 })),
      skill,
    });
  }
}

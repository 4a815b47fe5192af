/*
 * Adds a line of rich text below the common panel for rewards. The text is kept in a field by
 * show, and onShow writes it into the element that onFirst has created once.
 */
import { RichText } from '../../../../engine';
import type { HeroSimple, ItemData } from '../../../../net';
import { RewardCommonPanel } from '../../../../ui';

/** Celebrates the gifts of fireworks, with a line on who has set them off. */
export class RewardCommonYanhuaPanel extends RewardCommonPanel {
  static override readonly instance = new RewardCommonYanhuaPanel();

  private dianfeng_desc = '';
  private line!: RichText;

  /** `dianfeng_desc` is rich text, `desc` a plain line. */
  override show(
    datas: readonly (ItemData | HeroSimple)[],
    dianfeng_desc = '',
    imgTitlePath?: string,
    desc?: string | (() => void) | null,
  ): void {
    // Stored before the call below, which may already lead to onShow.
    this.dianfeng_desc = dianfeng_desc;
    super.show(datas, imgTitlePath, String(desc ?? ''));
  }

  override onFirst(): void {
    super.onFirst();
    this.line = this.ui.box.addChild(new RichText());
    this.line.x = 40;
    this.line.width = 640;
    this.line.style.fontSize = 24;
    this.line.style.color = '#ffe2a0';
    this.line.style.stroke = 4;
    this.line.style.strokeColor = '#24150e';
    this.line.style.align = 'center';
  }

  override onShow(): void {
    super.onShow();
    this.line.innerHTML = this.dianfeng_desc;
    // Read after super.onShow, so that the line follows the height the box has by then.
    this.line.y = this.ui.box.height + 16;
  }
}

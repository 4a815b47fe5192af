import { Utils } from '../../core';
import { Ease, type Sprite, Tween } from '../../engine';

const FADE = 500;
const DUST = 10350;

/** Who stands across from the heroes: a monster, or a merchant with his chest. */
export class Opponent {
  constructor(private readonly ui: Pick<ScenePaths['copy/dilao/DiLaoPanel'], 'sp2' | 'boxField' | 'btnShoper' | 'btnPause'>) {}

  /** An empty body leaves the place to nobody. */
  showMonster(body: string): void {
    const { sp2, btnShoper, btnPause } = this.ui;
    btnShoper.visible = btnPause.visible = false;
    if (sp2.body === body) return;
    sp2.body = body;
    if (body) this.appear(sp2);
  }

  /** Tells whether he has just come. */
  showMerchant(kind: number): boolean {
    const { sp2, btnShoper, btnPause } = this.ui;
    sp2.body = null;
    if (btnShoper.visible) return false;
    btnShoper.skin = `res/image/com/dilao/icon_baoxiang${kind}.png`;
    btnShoper.visible = btnPause.visible = true;
    this.appear(btnShoper);
    return true;
  }

  private appear(node: Sprite): void {
    const { sp2, boxField } = this.ui;
    node.alpha = 0;
    Tween.to(node, { alpha: 1 }, FADE, Ease.quintIn);
    Utils.playMagicOnce(boxField, sp2.x + sp2.width! / 2, sp2.y + sp2.height!, DUST);
  }
}

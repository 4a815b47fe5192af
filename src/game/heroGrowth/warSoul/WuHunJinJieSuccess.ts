import type { WuhunJuexingNet } from '../../../net';
import { SuccessDialog } from '../../../ui';
import { skillOf } from './levels';

/** A node is full: the skill of the war soul has come, or has grown. */
export class WuHunJinJieSuccess extends SuccessDialog {
  static readonly instance = new WuHunJinJieSuccess();

  show(node: WuhunJuexingNet): void {
    this.celebrate({ title: '武魂进阶', sound: 'breakout', skill: skillOf(node) });
  }

  override onShow(): void {
    super.onShow();
    const { skill } = this.ui;
    skill.isWuHun = true;
    skill.setLv(0);
  }
}

import type { SkillNet } from '../../../net';
import { SuccessDialog } from '../../../ui';

/** A soul has reached a level that brings a skill. */
export class EquipSoulSuccess extends SuccessDialog {
  static readonly instance = new EquipSoulSuccess();

  show([skill]: readonly SkillNet[]): void {
    this.celebrate({ title: '铸魂成功', sound: 'breakout', skill });
  }
}

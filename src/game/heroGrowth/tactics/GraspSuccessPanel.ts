import type { SkillNet } from '../../../net';
import { SuccessDialog } from '../../../ui';

/** A tactic is learnt. */
export class GraspSuccessPanel extends SuccessDialog {
  static readonly instance = new GraspSuccessPanel();

  GC_ZHANFA_JIHUO_DO(skill: SkillNet): void {
    this.celebrate({ title: '领悟成功', sound: 'breakout', skill });
  }
}

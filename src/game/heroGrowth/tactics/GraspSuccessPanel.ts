/*
 * Takes the answer to a learnt tactic: the choosing panel closes if it is still on stage, and then
 * the new skill is celebrated with a title and a sound.
 */
import type { SkillNet } from '../../../net';
import { SuccessDialog } from '../../../ui';
import { TacticsGraspPanel } from './TacticsGraspPanel';

/** A tactic is learnt. */
export class GraspSuccessPanel extends SuccessDialog {
  static readonly instance = new GraspSuccessPanel();

  GC_ZHANFA_JIHUO_DO(_ind: number, _pos: number, skill: SkillNet): void {
    if (TacticsGraspPanel.instance.inStage()) TacticsGraspPanel.instance.close();
    this.celebrate({ title: '领悟成功', sound: 'breakout', skill });
  }
}

/*
 * Asks the server for the possible souls each time the dialog is shown and fills both lists from
 * the answer. The attributes go in as a whole, the skills one cell at a time through a render
 * handler that onFirst sets.
 */
import { Handler, type Row, view } from '../../../engine';
import { type Attr, Msg, type SkillNet } from '../../../net';
import { Panel } from '../../../ui';

/** All that a gem soul can bring. */
export class LianbaoPreview extends Panel {
  static readonly instance = new LianbaoPreview();
  uiClass = view('smithy/LianbaoPreview');

  override onFirst(): void {
    this.setDialog();
    this.ui.listSkill.renderHandler = new Handler(this, this.drawSkill);
  }

  override onShow(): void {
    Msg.CG_LIANBAO_SOUL_PREVIEW();
  }

  GC_LIANBAO_SOUL_PREVIEW(attrList: readonly Attr[], skillList: readonly SkillNet[]): void {
    // An answer that comes after the dialog has closed is dropped, as the next showing asks again.
    if (!this.inStage()) return;
    this.ui.listAttr.setAttrs(attrList);
    // The message's list is read-only, so the widget gets an array of its own.
    this.ui.listSkill.array = [...skillList];
  }

  private drawSkill({ grid, txtname }: Row<'smithy/LianbaoPreview', 'listSkill'>, index: number): void {
    const skill: SkillNet = this.ui.listSkill.array[index];
    grid.setSource(skill);
    grid.setLv(0);
    txtname.text = skill.name;
  }
}

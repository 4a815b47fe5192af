/*
 * Lists the members who have yet to bargain. `onShow` sends the request, and the answer arrives
 * through the handler registered in `FamilyGMRPanel.ts`.
 */
import { view } from '../../../engine';
import { Msg, type UnionMember } from '../../../net';
import { Panel, type RapidScrollView, rapidList, writeOnline } from '../../../ui';

/** Who has not bargained for the pack yet: those who are there first. */
export class FamilyGMRTips extends Panel {
  static readonly instance = new FamilyGMRTips();
  uiClass = view('family/FamilyGMRTips');

  private list!: RapidScrollView<UnionMember>;

  show(): void {
    this.open();
  }

  GC_UNION_GALMORETE_NOT_CUT(members: readonly UnionMember[]): void {
    // An answer that comes while the dialog is closed is dropped; before the first opening there
    // is no `list` to fill.
    if (this.inStage())
      this.list.updateView(
        [...members].sort((a, b) => a.lastLogoutTime - b.lastLogoutTime),
        'top',
      );
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelMembers,
      { spacingY: 6 },
      {
        ItemText: ({ txtName, txtTime }, { roleBase, lastLogoutTime }: UnionMember) => {
          txtName.text = roleBase.name;
          // A logout time of 0 or less counts as online, which is why the ascending order puts
          // those members on top.
          writeOnline(txtTime, lastLogoutTime <= 0, lastLogoutTime);
        },
      },
    );
  }

  override onShow(): void {
    Msg.CG_UNION_GALMORETE_NOT_CUT();
  }
}

/*
 * Announces a completed bond with its name, members and bonuses. It needs nothing but the bond's
 * id, and looks up the rest in the table on showing.
 */
import { Handler, view } from '../../../engine';
import { cityLines, Panel } from '../../../ui';
import { bondOf } from '../looks';
import { drawMember, showMembers } from '../members';

/** The last one of a bond has come. */
export class ConsultantGetJiBanPanel extends Panel {
  static readonly instance = new ConsultantGetJiBanPanel();
  uiClass = view('consultant/ConsultantGetJiBanPanel');
  private id = 0;

  show({ id }: { id: number }): void {
    this.id = id;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { list } = this.ui;
    list.renderHandler = new Handler(null, (cell, index) => drawMember(cell, list.array[index]));
  }

  override onShow(): void {
    const { name, staff, attrs } = bondOf(this.id);
    this.ui.txtName.text = name;
    this.ui.attrs.setLines(cityLines(attrs));
    // The bond is complete, so its members are marked as held without asking the server.
    showMembers(
      this.ui.list,
      staff.map(id => ({ id, isHeld: true })),
    );
  }
}

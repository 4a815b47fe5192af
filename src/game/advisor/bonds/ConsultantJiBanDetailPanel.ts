/*
 * Shows one bond in two passes: first from the table with nobody marked as held, then again when
 * the server has answered with the ids of the held members. The count that came with the bond
 * decides about the hint, and a click on a held member opens his own bonuses.
 */
import { ConfigManager } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { type AdvisorBondStateNet, Msg } from '../../../net';
import { cityLines, Panel } from '../../../ui';
import { bondOf } from '../looks';
import { drawMember, type Member, showMembers } from '../members';
import { ConsultantAttrTip } from './ConsultantAttrTip';

/** One bond: who belongs to it, and what it brings when all are there. */
export class ConsultantJiBanDetailPanel extends Panel {
  static readonly instance = new ConsultantJiBanDetailPanel();
  uiClass = view('consultant/ConsultantJiBanDetailPanel');
  private data!: AdvisorBondStateNet;

  show(data: AdvisorBondStateNet): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    this.showBond([]);
    Msg.CG_BUSINESS_ADVISOR_BONDS_DETAIL(this.data.id);
  }

  GC_BUSINESS_ADVISOR_BONDS_DETAIL(held: readonly number[]): void {
    // The answer may come after the player has closed the panel; it is dropped then, as the next
    // opening asks again.
    if (this.inStage()) this.showBond(held);
  }

  private showBond(held: readonly number[]): void {
    const { ui, data } = this;
    const { name, quality, caption, staff, attrs } = bondOf(data.id);
    ui.imgEmblem.skin = `res/image/com/consultant/jiban_bg${quality}.png`;
    ui.txtName.text = name;
    ui.txtCaption.text = caption;
    // The hint that the bonus needs the full set stays while somebody is missing: with 2 of 3 it
    // shows, with 3 of 3 it goes.
    ui.txtHint.visible = staff.length > data.cnt;
    ui.attrs.setLines(cityLines(attrs));
    showMembers(
      ui.list,
      staff.map(id => ({ id, isHeld: held.includes(id) })),
    );
  }

  private draw(cell: Row<'consultant/ConsultantJiBanDetailPanel', 'list'>, index: number): void {
    const member: Member = this.ui.list.array[index];
    drawMember(cell, member);
    cell.on(Event.CLICK, this, this.tell, [member]);
  }

  private tell({ id, isHeld }: Member): void {
    // Ids count from 1 and the table from 0, so id 5 is found at place 4.
    if (isHeld) ConsultantAttrTip.instance.show(ConfigManager.staffList[id - 1]);
  }
}

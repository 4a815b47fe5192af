/*
 * Presents a newly arrived member of a bond and, on confirming, settles his arrival. If his seat
 * is free he is appointed; if it is taken, the comparison with the seated advisor opens next. The
 * news is taken off the hall's list and reported to the server, and a bond that is now full is
 * announced last.
 */
import { Event, Handler, view } from '../../../engine';
import { type AdvisorBondNet, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { ConsultantGetJiBanPanel } from '../bonds/ConsultantGetJiBanPanel';
import { Hall } from '../Hall';
import { bondOf, staffOf } from '../looks';
import { drawMember, showMembers } from '../members';
import { Verdict } from '../verdicts';
import { ConsultantGoodPanel } from './ConsultantGoodPanel';
import './AdvisorBox';

/** Somebody has come who belongs to a bond. */
export class ConsultantFirstGetPanel extends Panel {
  static readonly instance = new ConsultantFirstGetPanel();
  uiClass = view('consultant/ConsultantFirstGetPanel');

  private data!: AdvisorBondNet;
  /** The player has asked for the news himself. */
  private isFromButton = false;

  show(data: AdvisorBondNet, isFromButton = false): void {
    this.data = data;
    this.isFromButton = isFromButton;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnSure, list } = this.ui;
    btnSure.on(Event.CLICK, this, this.submit);
    list.renderHandler = new Handler(null, (cell, index) => drawMember(cell, list.array[index]));
  }

  override onShow(): void {
    const { ui, data, newcomer } = this;
    const { name, staff } = bondOf(data.id);
    ui.advisor.showStaff(newcomer.id);
    ui.txtBond.text = name;
    showMembers(
      ui.list,
      staff.map(id => {
        // Whoever is in idList has come, and the one with isNew 1 is marked as new; the other
        // members of the bond are drawn as not held.
        const member = data.idList.find(each => each.id === id);
        return { id, isHeld: member !== undefined, isNew: member?.isNew === 1 };
      }),
    );
    // With a free seat the button appoints; when the seat is taken, or the player opened the news
    // himself, it merely confirms, and the tick for settling the whole list at once is offered.
    const isNews = this.isFromButton || this.seated !== undefined;
    ui.btnSure.label = isNews ? '确定' : '任命';
    ui.btnAuto.visible = isNews;
  }

  private get newcomer() {
    const { idList } = this.data;
    // If nobody is marked as new, the first member stands in, so idList must not be empty.
    return idList.find(({ isNew }) => isNew === 1) ?? idList[0];
  }

  private get seated() {
    return Hall.seatedAt(staffOf(this.newcomer.id).place);
  }

  private submit(): void {
    // Both getters are read once, before closing and sending, so that the later steps judge the
    // seat as it was when the player clicked.
    const { data, newcomer, seated } = this;
    const { btnAuto } = this.ui;
    // The tick counts only while it can be seen; one left from an earlier showing has no effect.
    const isAll = btnAuto.visible && btnAuto.selected;
    this.close();
    // Otherwise the next answer of the hall would offer it once more.
    Hall.bondList = isAll ? [] : Hall.bondList.filter(bond => bond !== data);
    features.ConsultantPanel?.refresh();
    if (!this.isFromButton && !seated) Msg.CG_BUSINESS_ADVISOR_COVER([newcomer.index], [Verdict.APPOINT]);
    // Id 0 stands for the whole list at once.
    Msg.CG_BUSINESS_ADVISOR_BONDS_ACTIVE(isAll ? 0 : data.id);
    if (!this.isFromButton && seated) {
      // The candidate for the taken seat is looked up among those waiting; if there is none, no
      // comparison opens.
      const advisor = Hall.tempList.find(({ place }) => place === seated.place);
      if (advisor) ConsultantGoodPanel.instance.show(advisor);
    }
    if (data.idList.length === bondOf(data.id).staff.length) ConsultantGetJiBanPanel.instance.show(data);
  }
}

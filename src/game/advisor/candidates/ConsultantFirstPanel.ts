/*
 * Shows a candidate for a free seat and sends the player's choice to take him or let him go.
 * Appointing sends two messages, first his id and then the verdict; dismissing sends the verdict
 * alone.
 */
import { Event, view } from '../../../engine';
import { type AdvisorNet, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { Verdict } from '../verdicts';
import './AdvisorBox';

/** Somebody asks for a seat that is free. */
export class ConsultantFirstPanel extends Panel {
  static readonly instance = new ConsultantFirstPanel();
  uiClass = view('consultant/ConsultantFirstPanel');
  private data!: AdvisorNet;

  show(data: AdvisorNet): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSure.on(Event.CLICK, this, this.appoint);
    this.ui.btnCancel.on(Event.CLICK, this, this.decide, [Verdict.DISMISS]);
  }

  override onShow(): void {
    this.ui.advisor.showAdvisor(this.data, false);
  }

  private appoint(): void {
    // The server asks for his own number here.
    Msg.CG_BUSINESS_ADVISOR_BONDS_ACTIVE(this.data.id);
    this.decide(Verdict.APPOINT);
  }

  private decide(verdict: number): void {
    this.close();
    // Indexes and verdicts are parallel lists; here they hold one entry each.
    Msg.CG_BUSINESS_ADVISOR_COVER([this.data.index], [verdict]);
  }
}

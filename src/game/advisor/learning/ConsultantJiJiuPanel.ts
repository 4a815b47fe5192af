/*
 * Shows how many people the hall has rescued and how many flags they bring, read from Hall.detail
 * at each showing, and asks the server to hand them over. Collecting closes the dialog without
 * waiting for the answer.
 */
import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg } from '../../../net';
import { MoneyItem, Panel } from '../../../ui';
import { Hall } from '../Hall';

const FLAG = MoneyItem.JUXIANQI;
/**
 * Has to agree with RESCUE.people in server.ts, which decides what is really given: 250 people
 * show +2.
 */
const A_FLAG = 100;

/** People whom the hall has rescued bring flags. */
export class ConsultantJiJiuPanel extends Panel {
  static readonly instance = new ConsultantJiJiuPanel();
  uiClass = view('consultant/ConsultantJiJiuPanel');

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnGet.on(Event.CLICK, this, this.collect);
    Utils.setItemIcon(this.ui.imgFlag, FLAG);
  }

  override onShow(): void {
    const { getRes } = Hall.detail;
    const { txtPeople, txtGain } = this.ui;
    txtPeople.text = getRes;
    txtGain.text = `+${Math.floor(getRes / A_FLAG)}`;
  }

  /** Invitations go on meanwhile, and use them up. */
  override showHeld(): void {
    this.ui.txtFlags.text = MoneyItem.getValue(FLAG);
  }

  private collect(): void {
    Msg.CG_BUSINESS_ADVISOR_GETRES();
    this.close();
  }
}

/*
 * Shows what the paid tier hands out at once, with a button to pay for it. Opening draws the
 * dialog empty and asks for the offer; the answer comes in through tell, and a purchase through
 * bought. Both do nothing while the dialog is off the stage.
 */
import { view } from '../../../engine';
import { Msg, type ServerFields } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';

type Offer = ServerFields['GC_THEMETOKEN_QOB_QUERY'];
const PAID_TIER = 4;

/** Sells the paid tier of the pass. */
export class ThemeQOBPanel extends Panel {
  static readonly instance = new ThemeQOBPanel();
  uiClass = view('yuying/themeToken/ThemeQOBPanel');
  private isBought = false;
  private offer: Offer | null = null;

  show(buyQOB: number): void {
    this.isBought = buyQOB === 1;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    this.offer = null;
    this.draw();
    Msg.CG_THEMETOKEN_QUERY(features.ThemeTokenPanel?.actID ?? -1, PAID_TIER);
  }

  tell(offer: Offer): void {
    if (!this.inStage()) return;
    this.offer = offer;
    this.draw();
  }

  bought(): void {
    if (!this.inStage()) return;
    this.isBought = true;
    this.draw();
  }

  private draw(): void {
    const { offer, isBought } = this;
    const { rewards, pay } = this.ui;
    const { rewardNow = [], buyItem } = offer ?? {};
    // Until the offer arrives there is no first reward: the icon's id is undefined and the flag
    // beside it false.
    rewards.line.setLRIcons([{ itemID: rewardNow[0]?.id }], rewardNow.length > 0);
    rewards.show(rewardNow);
    pay.visible = buyItem !== undefined;
    if (buyItem) pay.show(buyItem, isBought);
  }
}

import { Utils } from '../../core';
import { type Button, Component, Event, type Label, timer } from '../../engine';
import { features } from '../features';

/** From now on the button stands while a pack of this kind is on offer, with the time left; a tap opens the pack. */
export function offerGift(button: Button, txtTime: Label, kindOf: () => string): void {
  Object.assign(button.addComponent(Offer), { txtTime, kindOf });
  button.on(Event.CLICK, null, () => features.GiftPanel?.openByType(kindOf()));
}

class Offer extends Component {
  declare owner: Button;
  private txtTime!: Label;
  private kindOf!: () => string;

  override onEnable(): void {
    this.show();
    timer.loop(1000, this, this.show);
  }

  override onDisable(): void {
    timer.clear(this, this.show);
  }

  private show(): void {
    const kind = this.kindOf();
    const left = features.GiftPanel?.isOpen(kind) ? features.GiftPanel.getTime(kind) : 0;
    this.owner.visible = left > 0;
    this.txtTime.text = Utils.toClockHMS(left);
  }
}

/*
 * Shows a visitor in need with up to two gifts to choose from, and sends the choice. The message
 * handler fills the fields before it opens the panel, since `onShow` labels the buttons from them.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { Panel } from '../../ui';
import { VisitorOp } from './VisitorOp';

/** A visitor in need, and what the player can spare. */
export class InspectionZhenZaiPanel extends Panel {
  static readonly instance = new InspectionZhenZaiPanel();
  uiClass = view('inspection/InspectionZhenZaiPanel');

  private id = 0;
  private nameStr = '';
  private desc = '';
  private gdItem: readonly ItemData[] = [];

  GC_BUSINESS_PATROL_SHOP(id: number, nameStr: string, desc: string, gdItem: readonly ItemData[]): void {
    this.id = id;
    this.nameStr = nameStr;
    this.desc = desc;
    this.gdItem = gdItem;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.gifts.forEach((button, i) => button.on(Event.CLICK, this, this.give, [i]));
  }

  override onShow(): void {
    this.ui.txtName.text = this.nameStr;
    this.ui.txtDesc.text = this.desc;
    // Button and gift belong together by position. With one gift told, the second button is hidden
    // and so cannot send a choice that does not exist.
    this.gifts.forEach((button, i) => {
      const item = this.gdItem[i];
      button.visible = item !== undefined;
      if (item) button.label = LangManager.getLangArg('赠与{1}{2}', [item.cnt, LangManager.getLang(item.name)]);
    });
  }

  private get gifts() {
    return [this.ui.btnGift1, this.ui.btnGift2];
  }

  private give(index: number): void {
    // The server counts the gifts from 1, so the first button, index 0, sends '1'.
    Msg.CG_BUSINESS_PATROL_OP(this.id, VisitorOp.ACT, String(index + 1));
    this.close();
  }
}

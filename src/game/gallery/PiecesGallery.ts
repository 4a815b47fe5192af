import { Utils } from '../../core';
import { Event, view } from '../../engine';
import { countdown, Panel } from '../../ui';

const GOLD = { id: 101, cnt: 2000 };
const TOO_MUCH = { id: 123, cnt: 1234567 };

/** What many screens show: costs, conditions, times. */
export class PiecesGallery extends Panel {
  static readonly instance = new PiecesGallery();
  uiClass = view('gallery/PiecesGallery');

  override onFirst(): void {
    this.setFull();
    const { costs, price, costsOnWood, costsOnButton, need0, need1 } = this.ui;
    costs.setCosts([GOLD, TOO_MUCH]);
    price.setCosts([GOLD, TOO_MUCH], { alone: true, times: 3 });
    costsOnWood.setCosts([GOLD]);
    costsOnButton.setCosts([GOLD, TOO_MUCH], { alone: true });
    need0.btnToGet.on(Event.CLICK, this, this.close);
    need0.setCondition('个人等级', 12, 15);
    need1.setCondition('晋升至公爵', 1, 1);
  }

  override onShow(): void {
    const { txtTime0, txtTime1, txtTime2 } = this.ui;
    countdown(txtTime0, Date.now() + 93784000);
    countdown(txtTime1, Date.now() + 3600000, { format: Utils.toClockHMS, words: '{1}后刷新' });
    countdown(txtTime2, Date.now() + 3000, { format: Utils.toClockMS, over: '已结束' });
  }
}

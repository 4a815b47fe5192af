/*
 * Fills one screen with sample costs, conditions, attribute lists, news and countdowns, so that
 * each way of showing them can be seen side by side. Content that stays the same is set once in
 * onFirst, which hands the attribute part to showAttributes. The countdowns are started in onShow,
 * because their ends are reckoned from the present moment.
 */
import { RoleAttr, Utils } from '../../core';
import { Event, view } from '../../engine';
import { attrLines, countdown, Panel, UNKNOWN } from '../../ui';

const { ATK, HP, DEF_SHOW, BAOJI } = RoleAttr;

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
    this.showAttributes();
    this.ui.txtNews.innerHTML = Array.from({ length: 9 }, (_, i) => `第${i + 1}战<b>告捷</b>`).join('<br/>');
  }

  private showAttributes(): void {
    const { attrs, attrsNext, attrsOnWood, attrsApart } = this.ui;
    const now = [ATK, HP, DEF_SHOW, BAOJI].map((key, i) => ({ key, value: 1240 * (i + 1) }));
    // The change shrinks by 200 per row, so both directions occur: 1240 becomes 1540 and 2480
    // becomes 2580, but 3720 falls to 3620 and 4960 to 4660.
    const after = now.map(({ key, value }, i) => ({ key, value: value + 300 - i * 200 }));
    attrs.setAttrs(now, after);
    attrsNext.setAttrs(now.slice(0, 3), after, 'next');
    attrsOnWood.setLines([attrLines(now)[0], { ...attrLines(now)[1], note: '5星激活' }, UNKNOWN]);
    attrsApart.setAttrs(now.slice(0, 2));
  }

  override onShow(): void {
    const { txtTime0, txtTime1, txtTime2 } = this.ui;
    // 93784000 ms are 1 day, 2 hours, 3 minutes and 4 seconds, so every unit has a different
    // number.
    countdown(txtTime0, Date.now() + 93784000);
    countdown(txtTime1, Date.now() + 3600000, { format: Utils.toClockHMS, words: '{1}后刷新' });
    countdown(txtTime2, Date.now() + 3000, { format: Utils.toClockMS, over: '已结束' });
  }
}

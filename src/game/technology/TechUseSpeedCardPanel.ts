/*
 * Lets the player choose how many speed cards to spend on a research, and sends that number
 * through TechPanel. The choice starts at the maximum, which is worked out anew every second as
 * the time runs down, and the choice shrinks with it. When no card is usable any more, the dialog
 * closes.
 */
import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type BusinessTech, Msg } from '../../net';
import { BagData, MoneyItem, Panel } from '../../ui';
import { features } from '../features';
import { A_CARD, TechData } from './TechData';

/** Hurries a research with speed cards. */
export class TechUseSpeedCardPanel extends Panel {
  static readonly instance = new TechUseSpeedCardPanel();
  uiClass = view('tech/TechUseSpeedCardPanel');

  private curTeach!: BusinessTech;
  private count = 0;
  private maxCount = 0;

  show(curTeach: BusinessTech): void {
    this.curTeach = curTeach;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnAdd, btnSub, btnUse } = this.ui;
    btnAdd.on(Event.CLICK, this, this.change, [1]);
    btnSub.on(Event.CLICK, this, this.change, [-1]);
    btnUse.on(Event.CLICK, this, this.use);
  }

  override onShow(): void {
    // With a card worth 60 seconds, 130 seconds left and 5 cards held, this is min(5, ceil(130 /
    // 60)) = 3.
    this.maxCount = usable(TechData.leftTimeValue);
    this.count = this.maxCount;
    this.update();
    this.whileShown(1000, this.tick);
  }

  private change(by: number): void {
    // Does not clamp; the range from 0 to maxCount rests on update disabling the buttons at both
    // ends.
    this.count += by;
    this.update();
  }

  private update(): void {
    const { ui, count, maxCount } = this;
    ui.txtCnt.text = `${count}/${maxCount}`;
    ui.btnAdd.disabled = count >= maxCount;
    ui.btnSub.disabled = count <= 0;
    ui.txtLeftTime.text = LangManager.getLangArg('研究时间:{1}', [Utils.toDateTwo(Math.floor(TechData.leftTimeValue))]);
    ui.txtSubTime.text = `(${Utils.toDateTwo(count * A_CARD)})`;
    ui.grid.setData(BagData.getGridDataByID(MoneyItem.SPEEDCARD));
  }

  private tick(): void {
    this.maxCount = usable(Math.floor(TechData.leftTimeValue));
    if (this.maxCount <= 0) {
      this.close();
      return;
    }
    // Must follow the new maximum: a choice of 3 becomes 2 once two cards cover the rest.
    this.count = Math.min(this.count, this.maxCount);
    this.update();
  }

  private use(): void {
    features.TechPanel?.request(() => Msg.CG_BUSINESS_TECH_LOWER(this.curTeach.id, this.count));
    this.close();
  }
}

/** As many as there are, and no more than the time asks for. */
const usable = (seconds: number) => Math.min(MoneyItem.getValue(MoneyItem.SPEEDCARD), Math.ceil(seconds / A_CARD));

/*
 * Fills one row of the peak board from one record and sends the claim for its reward. Everything
 * enters through setData, which stores the record before showRewards and the click handlers read
 * it, so a row given another record acts on the latest one. Status decides the look: at 1 the
 * reward can be taken, at 2 it is greyed as taken.
 */
import { LangManager, Utils } from '../../core';
import { Event, registerNode, Tween, view } from '../../engine';
import { askOnce, type EpochBillBoard, Msg } from '../../net';
import { Grid, Widget } from '../../ui';
import { features } from '../features';

/** A grade of the peak board: who reached it first, and what it brings. */
export class PromotionRankItem extends view('promotion/PromotionRankItem', Widget) {
  private record!: EpochBillBoard;

  constructor() {
    super();
    this.btnHelp.on(Event.CLICK, this, () => features.PromotionRankDetailPanel?.show(this.record.billType));
    this.boxGetItem.on(Event.CLICK, this, () => {
      askOnce('GC_BUSINESS_EPOCH_BILLBOARD', () => Msg.CG_BUSINESS_EPOCH_BILLBOARD_GET(this.record.id));
    });
    for (const cell of this.cells) cell.setType(Grid.GRID_TYPE1);
  }

  private get cells(): Grid[] {
    return [this.item0, this.item1, this.item2];
  }

  setData(record: EpochBillBoard): void {
    this.record = record;
    const { grade, name, roleBase, time, status, leftCnt } = record;
    // An empty roleBase leaves first undefined, which swaps the head for imgNone, blanks name and
    // time, and hides the help button.
    const [first] = roleBase;
    const title = LangManager.getLang(grade);
    this.txtName.text = `${title}  ${LangManager.getLang(name)}`;
    this.imgNone.visible = !first;
    this.head.visible = first !== undefined;
    if (first) this.head.showPlayer(first);
    this.txtUserName.text = first?.name ?? '';
    this.txtTime.text = first ? Utils.toDate4(time) : '';
    this.showRewards();
    // Two left at status 1 shows the line; at status 2 it stays hidden, however many are left.
    this.boxLeft.visible = leftCnt > 0 && status !== 2;
    this.boxLeft.text = LangManager.getLangArg('剩余{1}个，晋升{2}即可领取', [leftCnt, title]);
    // A guide list with entries shows the box at any status; without a guide manager this part is
    // false.
    this.boxGetItem.visible = status === 1 || Boolean(features.SystemGuideManager?.list.length);
    this.btnHelp.visible = first !== undefined;
  }

  private showRewards(): void {
    const { reward, cpReward, status } = this.record;
    const items = [...reward, ...cpReward];
    this.cells.forEach((cell, i) => {
      // The cells are reused, so a rotation started for an earlier record has to be stopped and
      // undone first, or it would stay visible at another status.
      Tween.clearAll(cell);
      cell.rotation = 0;
      // The items of reward come before those of cpReward. Two in all fill the first two cells and
      // hide the third.
      cell.visible = i < items.length;
      if (!cell.visible) return;
      cell.setItemData(items[i]);
      cell.showRedPoint(status === 1);
      cell.setGray(status === 2);
      cell.setGet(status === 2);
      if (status === 1) Utils.playRotatoAni(cell);
    });
  }
}

registerNode('promotion/PromotionRankItem', PromotionRankItem);

declare global {
  interface SceneClasses {
    'promotion/PromotionRankItem': PromotionRankItem;
  }
}

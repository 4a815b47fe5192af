/*
 * Draws a grade as reached, current or still ahead by comparing its group with that of the
 * player's rank in EpochData. A click opens the details of the rank last given to setData.
 */
import { Hero, LangManager, type Row, Utils } from '../../core';
import { Event, registerNode, view } from '../../engine';
import { Widget } from '../../ui';
import { EpochData } from './EpochData';
import { PromotionDetailPanel } from './PromotionDetailPanel';
import { figureOf, rankOf, showRank } from './rank';

const WHOLE = 450;

/** A grade on the road upwards. */
export class PromotionLevelItem extends view('promotion/PromotionLevelItem', Widget) {
  private rank!: Row;

  constructor() {
    super();
    this.on(Event.CLICK, this, () => PromotionDetailPanel.instance.show(this.rank));
  }

  setData(rank: Row): void {
    this.rank = rank;
    const { curEpoch, curProgress } = EpochData;
    const own = rankOf(curEpoch);
    // Without a known rank this is 0, so grades counted from 1 all show as ahead.
    const current = own?.[0].group ?? 0;
    const { group } = rank[0];
    const isCurrent = group === current;
    showRank(rank, this.imgIcon, this.txtGrade, this.txtPosition);
    this.boxCompleted.visible = group <= current;
    this.boxUnfinished.visible = group > current;
    this.boxCurTag.visible = isCurrent;
    // The road ahead is still dark.
    this.imgProgress.visible = group <= current;
    // A curProgress of 2500 gives 450 * 2500 / 10000 = 112.5 in height and 25 for the percentage
    // below; a grade already passed gets the full 450.
    this.imgProgress.height = isCurrent ? (WHOLE * curProgress) / 10_000 : WHOLE;
    const progress = `${Utils.keepFourNumber(curProgress / 100)}%`;
    this.txtCurStatu.text = isCurrent ? progress : LangManager.getLang(group > current ? '待晋升' : '已达成');
    // Null also removes a figure left by an earlier setData on the same row.
    this.role.body = isCurrent && own ? figureOf(own, Hero.roleBase.sex) : null;
  }
}

registerNode('promotion/PromotionLevelItem', PromotionLevelItem);

declare global {
  interface SceneClasses {
    'promotion/PromotionLevelItem': PromotionLevelItem;
  }
}

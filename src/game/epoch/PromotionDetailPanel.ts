/*
 * Lists the modules that belong to one grade, below the picture and texts of a rank. show stores
 * the rank before it opens the panel, because onShow reads it to filter the list and draw the
 * head.
 */
import { ConfigManager, Hero, type Row } from '../../core';
import { Handler, view } from '../../engine';
import { Panel } from '../../ui';
import type { PromotionButtonItem } from './PromotionButtonItem';
import { showRank } from './rank';

/** What comes with a grade. */
export class PromotionDetailPanel extends Panel {
  static readonly instance = new PromotionDetailPanel();
  uiClass = view('promotion/PromotionDetailPanel');

  private rank!: Row;

  show(rank: Row): void {
    this.rank = rank;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { listBtn } = this.ui;
    listBtn.renderHandler = new Handler(this, (row: PromotionButtonItem, i: number) => row.setData(listBtn.array[i]));
  }

  override onShow(): void {
    const { listBtn, imgCurLv, txtCurLv, txtCurName, boxRole } = this.ui;
    // The epoch column of a module is compared with the rank's group, so it holds a grade and not
    // a single rank.
    listBtn.array = ConfigManager.moduleList.filter(row => row[1].epoch === this.rank[0].group);
    showRank(this.rank, imgCurLv, txtCurLv, txtCurName);
    boxRole.body = Hero.roleBase.body;
  }
}

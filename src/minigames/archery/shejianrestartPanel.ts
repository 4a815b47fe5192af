/*
 * Ends a series: `show` enters it into `best` before the dialog opens, so the best score on
 * display already counts it. The button then resets the series and either leads on to the city or
 * refreshes the range for another round.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { Panel } from '../../ui';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';
import { playSound } from '../playSound';
import { best } from './series';
import type { shejianPanel } from './shejianPanel';
import { shejianRankDialog } from './shejianRankDialog';

/** The end of a series. */
export class shejianrestartPanel extends Panel {
  static readonly instance = new shejianrestartPanel();
  uiClass = view('zhengzhan/shejiangame/shejianrestartPanel');
  override res = ['shejian'];
  override essential = true;

  private range!: shejianPanel;

  show(range: shejianPanel): void {
    this.range = range;
    range.server_data.end();
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false, 0.5, 0);
    this.ui.btnBack.on(Event.CLICK, this, this.goOn);
    this.ui.btnRank.on(Event.CLICK, this, () => shejianRankDialog.instance.open());
  }

  override onShow(): void {
    const { txtScore, txtBest } = this.ui;
    txtScore.text = LangManager.getLangArg('{1}环', [this.range.server_data.score]);
    txtBest.text = LangManager.getLangArg('最好成绩：{1}环', [best.score]);
    playSound('win');
    this.showWay();
    // Asks again every 500 ms, since the label may have to change while the dialog stands open.
    this.whileShown(500, this.showWay);
  }

  /** After a while the button leads on to the city. */
  private showWay(): void {
    this.ui.btnBack.label = RodaRozeVovuvir.leadsOn() ? '前往王城' : '再来一局';
  }

  private goOn(): void {
    // Comes before `showdata`, which would otherwise still show the spent arrows and the old
    // score.
    this.range.server_data.begin();
    if (!RodaRozeVovuvir.enterFromXYX()) this.range.showdata();
    this.close();
  }
}

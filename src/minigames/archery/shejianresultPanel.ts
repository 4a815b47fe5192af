import { LangManager } from '../../core';
import { Event, Point, type Sprite, Tween, view } from '../../engine';
import { Panel } from '../../ui';
import { playSound } from '../playSound';
import { ringAt } from './series';
import type { shejianPanel } from './shejianPanel';
import { shejianrestartPanel } from './shejianrestartPanel';
import { CLOSE_UP } from './target';

/** Shows the target from nearby, with the arrow that has just struck it. */
export class shejianresultPanel extends Panel {
  static readonly instance = new shejianresultPanel();
  uiClass = view('zhengzhan/shejiangame/shejianresultPanel');
  override res = ['shejian'];

  private range!: shejianPanel;
  /** What the arrow was aimed at, on the target. */
  private aim = new Point();

  show(range: shejianPanel, aim: Point): void {
    this.range = range;
    this.aim = aim;
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 0);
    this.ui.btnBack.on(Event.CLICK, this, this.close);
  }

  override onShow(): void {
    const { arrow, bazi, scoleText, timeText, txtTitle, btnBack } = this.ui;
    const { server_data: series, time_use, bazi_direction } = this.range;
    arrow.x = this.aim.x * CLOSE_UP + series.drift(bazi_direction);
    arrow.y = this.aim.y * CLOSE_UP;
    const ring = ringAt(arrow.x, arrow.y);
    arrow.visible = ring > 0;
    playSound(ring > 0 ? 'archery_hit' : 'err');
    approach(bazi, 0.5, 100);
    approach(arrow, 5, 200);
    txtTitle.text = ring > 0 ? '中靶' : '脱靶';
    scoleText.text = LangManager.getLangArg('{1}环', [ring]);
    timeText.text = LangManager.getLangArg('耗时:{1}秒', [time_use / 10]);

    series.score += ring;
    series.useTime += time_use;
    series.use += 1;
    btnBack.label = series.use < series.have ? '下一箭' : '查看成绩';
    // The range shows what awaits the next arrow.
    series.drawConditions();
    this.range.showdata();
  }

  /** By its button as well as by a tap beside it. */
  override close(): void {
    super.close();
    const { range } = this;
    if (!range.inStage()) return;
    range.nock();
    if (range.server_data.use >= range.server_data.have) shejianrestartPanel.instance.show(range);
  }
}

/** Comes to its own size from another one. */
function approach(node: Sprite, scale: number, ms: number): void {
  node.scaleX = scale;
  node.scaleY = scale;
  Tween.to(node, { scaleX: 1, scaleY: 1 }, ms, null, null, 0, true);
}

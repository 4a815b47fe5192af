/*
 * Shows one bounty as an errand: it opens at once with no conditions, asks the server for them,
 * and redraws when they come.
 */
import { LangManager } from '../../core';
import { type BarTaskData, handle, Msg } from '../../net';
import type { DataHero } from '../../ui';
import { ErrandPanel, type Need } from './ErrandPanel';

const HOUR = 3600;

/** Whom a bounty asks for. */
export class RewardNoticeDetailPanel extends ErrandPanel {
  static readonly instance = new RewardNoticeDetailPanel();

  show(task: BarTaskData): void {
    this.data = task;
    this.ask([], null, []);
    // Has to follow `ask`, which sets it to true. The empty lists also drop the conditions and
    // heroes of the bounty shown before.
    this.isTold = false;
    this.open();
  }

  override onShow(): void {
    super.onShow();
    Msg.CG_BARTASK_GET_QUERY(this.data.taskID);
  }

  GC_BARTASK_GET_QUERY(star: number, starCnt: number, camp: readonly number[], job: readonly number[]): void {
    if (!this.inStage()) return;
    const needs: Need[] = [
      ...camp.map(value => ({ kind: 'camp', value }) as const),
      ...job.map(value => ({ kind: 'job', value }) as const),
    ];
    // Camps take the first places and jobs the ones after, and `ask` keeps four in all.
    this.ask(needs, { star, count: starCnt }, []);
    this.draw();
  }

  protected override timeText(seconds: number): string {
    // Whole hours are rounded down: 5400 seconds show as 1小时, while 3599 go to the finer format.
    return seconds < HOUR ? super.timeText(seconds) : LangManager.getLangArg('{1}小时', [Math.floor(seconds / HOUR)]);
  }

  protected override start(heroes: readonly DataHero[]): void {
    Msg.CG_BARTASK_START(
      this.data.taskID,
      heroes.map(({ index }) => index),
    );
  }
}

handle('TaskHandler', {
  GC_BARTASK_GET_QUERY: (...conditions) => RewardNoticeDetailPanel.instance.GC_BARTASK_GET_QUERY(...conditions),
});

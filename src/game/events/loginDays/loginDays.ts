/*
 * Shows login gifts as a list of targets, on one page for the ordinary event and one for holidays.
 * Answers arrive as days and statuses; tellDays turns them into the targets that the shared page
 * draws, and the subclasses give the wording, the banner and the behaviour at the end.
 */
import { Global, LangManager } from '../../../core';
import type { AbsActDaySeven } from '../../../net';
import { PanelDefine } from '../../../ui';
import { enterPage } from '../EventPage';
import { TargetPage } from '../targets/TargetPage';

const SECOND = 1000;

/** Gifts for each day on which the player comes while the event runs. */
abstract class LoginDaysPage extends TargetPage {
  /** With {1} for the day. */
  protected abstract readonly text: string;

  /** Without `leftTime` the event ends when it was to end. */
  tellDays(days: readonly AbsActDaySeven[], leftTime?: number): void {
    // The seconds left until the known deadline, never below zero. Before any first answer the
    // time left counts as 0.
    const left = Math.max(this.deadline(this.told?.leftTime ?? 0) - Global.now, 0) / SECOND;
    const list = days.map(({ id, day, items, status }) => {
      return { id, place: day, items, state: status, desc: LangManager.getLangArg(this.text, [day]) };
    });
    // A given time of 0 is kept, since only a missing one falls back to the computed rest.
    this.tell({ leftTime: leftTime ?? left, list });
  }
}

export class QMLoadGiftPanel extends LoginDaysPage {
  static readonly instance = new QMLoadGiftPanel();
  protected readonly banner = 'loginDays';
  protected readonly text = '登录第{1}天';
  protected override readonly atEnd = 'goes';
  protected override readonly greysOpen = false;
}

/** In the time of a holiday. */
export class NDLoadPanel extends LoginDaysPage {
  static readonly instance = new NDLoadPanel();
  protected readonly banner = 'holidayDays';
  protected readonly text = '第{1}天登录奖励';
  protected override readonly atEnd = 'closes';
}

enterPage(QMLoadGiftPanel.instance, [PanelDefine.PANEL_ID_165], {
  GC_ABS_ACT_DAY_SEVEN_QUERY: ({ daySeven, leftTime }) => QMLoadGiftPanel.instance.tellDays(daySeven, leftTime),
  // This answer is passed on without a time, so the deadline already known stays in force.
  GC_ZV_DAY_SEVEN_QUERY: ({ daySeven }) => QMLoadGiftPanel.instance.tellDays(daySeven),
});
enterPage(NDLoadPanel.instance, [PanelDefine.PANEL_ID_400], {
  GC_ABS_ACT_DAY_SEVEN_QUERY: ({ daySeven, leftTime }) => NDLoadPanel.instance.tellDays(daySeven, leftTime),
});

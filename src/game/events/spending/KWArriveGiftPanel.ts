/*
 * Turns the server's answer on spending into the list of targets that TargetPage sorts and shows.
 * The answer comes in through `enterPage` at the end, and `tellSpending` hands it on to `tell` in
 * the common form.
 */
import { HelpDefine, LangManager, Utils } from '../../../core';
import type { ServerFields } from '../../../net';
import { enterPage } from '../EventPage';
import { ownPages } from '../numbers';
import { TargetPage } from '../targets/TargetPage';
import { targetOf } from '../targets/targets';

/** Stands out on the picture. */
const PALE = '#ffef91';

/** For spending ingots. One target a day can be reached, and each asks for more than the last. */
export class KWArriveGiftPanel extends TargetPage {
  static readonly instance = new KWArriveGiftPanel();
  protected readonly banner = 'spending';
  protected override readonly atEnd = 'goes';
  /**
   * A target that is still open and leads nowhere shows no button at all.
   */
  protected override readonly greysOpen = false;

  protected override get help(): number {
    return HelpDefine.HELP_MISC_105;
  }

  tellSpending({ leftTime, curNum, maxNum, sunWinScoreMsg }: ServerFields['GC_ABS_ACT_CONSUME_TARGET_QUERY']): void {
    const once = Utils.font(LangManager.getLang('1次'), PALE, 20);
    const rule = LangManager.getLangArg('每日可达标{1}，达标额逐日递增', [once]);
    // Without `need` the row hides its progress, so a target that is reached, such as 100 of 100,
    // shows only its claim.
    const list = sunWinScoreMsg.map(target => ({ ...targetOf(target), need: target.cur < target.max ? target.max : undefined }));
    this.tell({ leftTime, note: `${rule}<br/>${LangManager.getLangArg('已达标{1}', [`${curNum}/${maxNum}`])}`, list });
  }
}

const page = KWArriveGiftPanel.instance;
enterPage(page, [ownPages.spendingTargets], { GC_ABS_ACT_CONSUME_TARGET_QUERY: told => page.tellSpending(told) });

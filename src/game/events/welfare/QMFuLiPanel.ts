import { Hero, LangManager } from '../../../core';
import type { ServerFields } from '../../../net';
import { byClaim, PanelDefine } from '../../../ui';
import { enterPage } from '../EventPage';
import { ownPages } from '../numbers';
import { type Target, TargetPage } from '../targets/TargetPage';

/** Under this number the page lists gifts for levels, under others the targets of an event. */
const LEVELS = PanelDefine.PANEL_ID_408;

/** What everybody gets who grows with a young server. */
export class QMFuLiPanel extends TargetPage {
  static readonly instance = new QMFuLiPanel();
  protected readonly banner = 'welfareTargets';
  protected override readonly banners = { [LEVELS]: 'levelGifts' };
  protected override readonly atEnd = 'closes';

  // The answers don't name their event.

  tellLevels({ task, endTime }: ServerFields['GC_ABS_ACT_LV_GIFT_QUERY']): void {
    if (this.panelID !== LEVELS) return;
    const list = task.map(({ index, reward, state, needLv }) => ({
      id: index,
      desc: LangManager.getLangArg('需要{1}级', [needLv]),
      items: reward,
      state,
      now: Hero.roleBase.lv,
      need: needLv,
    }));
    this.tell({ leftTime: endTime, list });
  }

  tellTargets({ leftTime, list }: ServerFields['GC_ABS_ACT_QUANMING_TARGET_QUERY']): void {
    if (this.panelID === LEVELS) return;
    const targets = list.map(({ id, desc, items, status, curCnt, maxCnt }) => ({
      id,
      desc,
      items,
      state: status,
      now: curCnt,
      need: maxCnt,
    }));
    this.tell({ leftTime, list: targets });
  }

  /** Levels stay in their order. Of equal targets the later one comes first. */
  protected override sort(list: Target[]): Target[] {
    if (this.panelID === LEVELS) return list;
    return list.sort(
      byClaim(
        ({ state }) => state,
        ({ id }) => -id,
      ),
    );
  }
}

const page = QMFuLiPanel.instance;
enterPage(page, [LEVELS, ownPages.welfareTargets], {
  GC_ABS_ACT_LV_GIFT_QUERY: told => page.tellLevels(told),
  GC_ABS_ACT_QUANMING_TARGET_QUERY: told => page.tellTargets(told),
});

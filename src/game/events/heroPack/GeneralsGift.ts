/*
 * Fills the page of a one-pack event. The server's answer is handed to tell, and render draws the
 * clock, the limit, the rewards, the pay button and the hero from it.
 */
import { Action, LangManager, Utils } from '../../../core';
import { view } from '../../../engine';
import type { ServerFields } from '../../../net';
import { countdown, PanelDefine } from '../../../ui';
import { EventPage, enterPage } from '../EventPage';

type Told = ServerFields['GC_ABS_ACT_PREMIUM_GIFT_QUERY'];

/** One pack with a hero, who shows what he can do. */
export class GeneralsGift extends EventPage<Told> {
  static readonly instance = new GeneralsGift();
  uiClass = view('yuying/GeneralsGift');

  override onShow(): void {
    this.ui.txtTitle.text = this.data?.name ?? '';
    super.onShow();
  }

  override onHide(): void {
    this.ui.figure.body = null;
  }

  protected override render({ premiumGiftMsg: [pack], premiumGiftLeftTime }: Told): void {
    const { ui } = this;
    const words = '剩余时间：{1}';
    countdown(ui.txtTime, this.deadline(premiumGiftLeftTime), {
      words,
      over: LangManager.getLangArg(words, [Utils.toDateTwo(0)]),
    });
    ui.visible = pack !== undefined;
    // An empty list leaves pack undefined: the page is hidden and nothing below may read it.
    if (!pack) return;
    ui.txtLimit.text = LangManager.getLangArg('限购{1}次', [pack.cnt]);
    ui.rewards.show(pack.item, pack.cnt <= 0);
    ui.pay.show(pack.buyMsg, pack.cnt <= 0);
    // A further answer with the same model stops here, so the hero does not start his motion
    // again. Because onHide clears the body, he does perform when the page is reopened.
    if (ui.figure.body === String(pack.model)) return;
    ui.figure.body = pack.model;
    ui.figure.play(Action.ATTACT1, false);
  }
}

const { PANEL_ID_114, PANEL_ID_3085, PANEL_ID_4306, PANEL_ID_4406 } = PanelDefine;
enterPage(GeneralsGift.instance, [PANEL_ID_114, PANEL_ID_3085, PANEL_ID_4306, PANEL_ID_4406], {
  GC_ABS_ACT_PREMIUM_GIFT_QUERY: told => GeneralsGift.instance.tell(told),
});

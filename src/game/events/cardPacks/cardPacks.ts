import { LangManager } from '../../../core';
import { view } from '../../../engine';
import type { ServerFields } from '../../../net';
import { BannerPage } from '../BannerPage';
import { enterPage } from '../EventPage';
import { ownPages } from '../numbers';

type Told = ServerFields['GC_ABS_ACT_NEW_YEAR_PLAT_CART_QUERY'];

const BOUGHT = 1;
/** How the server numbers the marks on what comes at once, and on what comes each day. */
const AT_ONCE = 2;
const DAILY = 1;

/** Something that is bought once, and also brings rewards on the days that follow. */
abstract class CardPackPage extends BannerPage<Told> {
  uiClass = view('yuying/CardPackPage');
  protected override readonly atEnd = 'closes';
  /** Whether it says what the pack cost before. */
  protected readonly hasOldPrice: boolean = false;

  protected override render(told: Told): void {
    super.render(told);
    const { ui, hasOldPrice } = this;
    const { gift, mrItems, jiaoBiaos, status, fakePrice } = told;
    const isBought = status === BOUGHT;
    const badgesOf = (id: number) => jiaoBiaos.filter(badges => badges.id === id).flatMap(({ jiaoBiao }) => jiaoBiao);
    ui.rewards.line.setLRIcons(badgesOf(AT_ONCE), true);
    ui.rewards.show(gift.item, isBought);
    ui.boxDaily.visible = mrItems.length > 0;
    ui.txtDays.text = LangManager.getLangArg('{1}天每日登录获得', [gift.cnt]);
    ui.rewardsDaily.line.setLRIcons(badgesOf(DAILY), true);
    ui.rewardsDaily.show(mrItems);
    ui.boxOld.visible = hasOldPrice;
    ui.txtOld.text = LangManager.getLangArg('原价：{1}', [fakePrice]);
    ui.imgStrike.width = ui.txtOld.textWidth + 20;
    ui.pay.show(gift.buyMsg, isBought);
  }
}

/** In the time of a holiday. */
export class BlessingCardPanel extends CardPackPage {
  static readonly instance = new BlessingCardPanel();
  protected readonly banner = 'blessing';
}

/** On merged servers. */
export class MergeSealPanel extends CardPackPage {
  static readonly instance = new MergeSealPanel();
  protected readonly banner = 'mergeSeal';
  protected override readonly hasOldPrice = true;
}

const pages: readonly (readonly [CardPackPage, number])[] = [
  [BlessingCardPanel.instance, ownPages.blessingCard],
  [MergeSealPanel.instance, ownPages.mergeSeal],
];
for (const [page, number] of pages) enterPage(page, [number], { GC_ABS_ACT_NEW_YEAR_PLAT_CART_QUERY: told => page.tell(told) });

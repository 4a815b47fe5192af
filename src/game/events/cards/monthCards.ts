/*
 * Holds the pages of the three cards that run for a number of days. One message serves them all,
 * and the type of the card in it picks the page. The page keeps the whole card and hands a
 * translated part to CardPage, which draws it; then the page's own render changes what differs.
 * Nothing is claimed by hand here except the free trial.
 */
import { LangManager, Utils } from '../../../core';
import { Event } from '../../../engine';
import { hear, type ServerFields } from '../../../net';
import { PanelDefine, signals } from '../../../ui';
import { VipPanel } from '../charge/VipPanel';
import { CardPage, enterCard } from './CardPage';
import { HELD, UNSOLD } from './states';

type Card = ServerFields['GC_TEQUAN_CARD_QUERY']['card'];

/** A card that lasts for some days. Its daily rewards come by mail, so there is nothing to claim. */
abstract class MonthCard extends CardPage {
  /**
   * With this off, CardPage lists no claims and keeps the pay button in view after the purchase.
   */
  protected override isDaily = false;
  protected card!: Card;

  protected tellCard(card: Card): void {
    // Must be set before tellPart, because a render that follows from it may read the days and the
    // trial from here.
    this.card = card;
    this.tellPart({
      itemListFirst: card.yueKaReward,
      item: card.dailyGift,
      buyItem: [card.buyItem],
      vipExp: card.giftVipExp.cnt,
      state: card.buyCnt === 1 ? HELD : UNSOLD,
    });
  }

  protected override render(told: ServerFields['GC_LIFE_QUERY']): void {
    super.render(told);
    // Takes the place of the VIP experience, which matters only before the purchase.
    if (told.state === HELD && told.item.length > 0) this.ui.txtExp.text = '每日奖励由邮件送达';
  }
}

const marked = (text: string) => Utils.font(text, signals().good, 26);
/**
 * The amounts passed in are written into the pages, 300 and 60, and have to agree with the daily
 * rewards in the server's table.
 */
const eachDay = (ingots: number) => LangManager.getLangArg('每日可领取{1}元宝', [marked(String(ingots))]);

export class MonthCard2Panel extends MonthCard {
  static readonly instance = new MonthCard2Panel();
  protected readonly banner = 'bg_zhizunyueka';
  protected readonly text = 'VIP玩家可获得{1}加成';

  GC_TEQUAN_ZHIZUNYK_QUERY(card: Card): void {
    this.tellCard(card);
  }

  override onFirst(): void {
    super.onFirst();
    const { btnVip } = this.ui;
    // The shared scene hides this button, so the page has to turn it on itself.
    btnVip.visible = true;
    btnVip.on(Event.CLICK, this, () => VipPanel.instance.show());
  }

  protected override words(): string {
    return `${eachDay(300)}<br/>${LangManager.getLangArg(this.text, [marked(LangManager.getLang('额外奖励'))])}`;
  }
}

export class MonthCard1Panel extends MonthCard {
  static readonly instance = new MonthCard1Panel();
  protected readonly banner = 'bg_rongyaoyueka';
  protected readonly text = '三十日内，翻牌可一次翻尽';

  GC_TEQUAN_ZHIZUNYK_QUERY(card: Card): void {
    this.tellCard(card);
  }

  protected override words(): string {
    return `${eachDay(60)}<br/>${super.words()}`;
  }
}

/** The card that collects and produces in the city. The server may offer a free trial, and the player can renew the card. */
export class MonthTeQuanCardPanel extends MonthCard {
  static readonly instance = new MonthTeQuanCardPanel();
  protected override readonly sparesAds = true;
  protected readonly banner = 'bg_yuekatequan';
  protected readonly text = '三十日内：离线收益延长4小时，收集与生产皆可自动';

  GC_TEQUAN_CARD_QUERY(card: Card): void {
    this.tellCard(card);
  }

  protected override render(told: ServerFields['GC_LIFE_QUERY']): void {
    super.render(told);
    const { ui } = this;
    const { leftDays, isReward, buyItem } = this.card;
    const isTrial = isReward === 1;
    ui.txtExp.text = leftDays > 0 ? LangManager.getLangArg('剩余{1}天', [leftDays]) : '';
    // Replaces what super.render has shown. A trial passes no product and claims instead of
    // paying; otherwise the card is never marked as bought, so that it can be renewed.
    ui.pay.show(isTrial ? null : buyItem, false, isTrial ? () => this.take() : undefined);
    // Labels are set after show, which writes the price again each time.
    if (isTrial) ui.pay.btnFree.label = '免费体验';
    else if (leftDays > 0) ui.pay.btnPay.label = '续费';
  }
}

enterCard(MonthCard2Panel.instance, [PanelDefine.PANEL_ID_87]);
enterCard(MonthCard1Panel.instance, [PanelDefine.PANEL_ID_88]);
enterCard(MonthTeQuanCardPanel.instance, [PanelDefine.PANEL_ID_3073]);

// The numbers are those of the server's table. A card of any other type is ignored.
hear('GC_TEQUAN_CARD_QUERY', ({ card }) => {
  if (card.type === 1) MonthCard2Panel.instance.GC_TEQUAN_ZHIZUNYK_QUERY(card);
  else if (card.type === 2) MonthCard1Panel.instance.GC_TEQUAN_ZHIZUNYK_QUERY(card);
  else if (card.type === 3) MonthTeQuanCardPanel.instance.GC_TEQUAN_CARD_QUERY(card);
});

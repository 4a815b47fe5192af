/*
 * Shows packs for the day, the week and the month on three pages of one class, told apart by type.
 * One kind of message serves them all, and each page's handler picks out its own. The page lists
 * the packs as LimitGiftItem rows; a tap on a row claims a free pack through its page and sends a
 * priced one to ShopDefine.
 */
import { LangManager } from '../../../core';
import { Handler, registerNode, view } from '../../../engine';
import type { RiChangLibao, ServerFields } from '../../../net';
import { priceOf } from '../../../platform';
import { ClaimState, countdown, PanelDefine, Widget } from '../../../ui';
import { features } from '../../features';
import { WonderfulWelfarePanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

type Told = ServerFields['GC_RICHANGLIBAO_QUERY'];

// How the server numbers the periods.
const DAY = 1;
const WEEK = 2;
const MONTH = 3;

/** What costs nothing now, even if it has a price for later. */
const isFree = ({ buyItem: [product] }: RiChangLibao) => !product || priceOf(product) === 0;

/** A pack. Those of the day hold twice what they cost. */
export class LimitGiftItem extends view('yuying/limitGift/LimitGiftItem', Widget) {
  private type = MONTH;
  private data: RiChangLibao | null = null;

  /**
   * Sets every part anew, so nothing stays from a pack that the row showed before.
   */
  setData(type: number, data: RiChangLibao): void {
    this.type = type;
    this.data = data;
    const [product] = data.buyItem;
    const isOpen = data.cnt > 0;
    this.rewards.show(data.item);
    this.txtLimit.text = isOpen ? LangManager.getLangArg('{1}次', [data.cnt]) : '';
    this.pay.visible = isOpen;
    // The product is withheld only if it costs nothing now or later. One with a cost of 6 that is
    // free the first time is still passed on and reads ￥0, while a pack without a product reads
    // 免费.
    this.pay.show(product?.cost || !isFree(data) ? product : null, false, () => this.onBuy());
    this.imgSold.visible = !isOpen;
    this.imgDouble.visible = type === DAY;
  }

  onBuy(): void {
    if (!this.data) return;
    // The type leads to the page that this row stands on; pages is filled further down, before a
    // tap can come.
    if (isFree(this.data)) pages[this.type].take(this.data.id);
    else features.ShopDefine?.payItem(this.data.buyItem[0]);
  }
}

// Lets the list in the page's scene make its rows as this class.
registerNode('yuying/limitGift/LimitGiftItem', LimitGiftItem);

declare global {
  interface SceneClasses {
    'yuying/limitGift/LimitGiftItem': LimitGiftItem;
  }
}

/** Packs that can be had a few times each month. */
export class LimitMonthPanel extends EventPage<Told> {
  static readonly instance = new LimitMonthPanel();
  uiClass = view('yuying/limitGift/LimitMonthPanel');
  /**
   * Declared as a plain number, since a read-only field would otherwise take the type 3 and the
   * subclasses could not set theirs. The same goes for the title.
   */
  readonly type: number = MONTH;
  protected readonly title: string = '每月礼包';

  /**
   * Puts the type back in, which the handler has left out, so that the told data is whole.
   */
  GC_RICHANGLIBAO_QUERY(richang: RiChangLibao[], nextRefreshTime: number): void {
    this.tell({ type: this.type, richang, nextRefreshTime });
  }

  override onInit(): void {
    this.res = [this.picture];
  }

  override onFirst(): void {
    const { ui, type } = this;
    ui.imgBanner.skin = this.picture;
    ui.txtTitle.text = this.title;
    ui.list.renderHandler = new Handler(this, (pack: LimitGiftItem, index: number) => pack.setData(type, ui.list.array[index]));
  }

  /**
   * Only a free pack with some left is ready to claim. Priced ones count as taken even when they
   * can be bought, so that they are not taken for claims.
   */
  protected override claims({ richang }: Told) {
    return richang.map(pack => {
      return { id: pack.id, state: pack.cnt > 0 && isFree(pack) ? ClaimState.READY : ClaimState.TAKEN, items: pack.item };
    });
  }

  protected override render({ richang, nextRefreshTime }: Told): void {
    const { txtTime, boxTime, list } = this.ui;
    countdown(txtTime, this.deadline(nextRefreshTime), { words: '剩余时间：{1}', box: boxTime });
    list.array = richang;
  }

  /**
   * Worked out when asked for, because a field set here would see the month's type before a
   * subclass has set its own.
   */
  private get picture(): string {
    return `res/image/com/events/packs${this.type}.jpg`;
  }
}

/** Packs of the day. */
export class LimitDayPanel extends LimitMonthPanel {
  static override readonly instance = new LimitDayPanel();
  override readonly type = DAY;
  protected override readonly title = '每日礼包';
}

/** Packs of the week. */
export class LimitWeekPanel extends LimitMonthPanel {
  static override readonly instance = new LimitWeekPanel();
  override readonly type = WEEK;
  protected override readonly title = '每周礼包';
}

const pages: Record<number, LimitMonthPanel> = {
  [DAY]: LimitDayPanel.instance,
  [WEEK]: LimitWeekPanel.instance,
  [MONTH]: LimitMonthPanel.instance,
};
const { PANEL_ID_79, PANEL_ID_80, PANEL_ID_81 } = PanelDefine;

for (const [type, number] of [
  [DAY, PANEL_ID_79],
  [WEEK, PANEL_ID_80],
  [MONTH, PANEL_ID_81],
]) {
  const answers = {
    // Each of the three handlers gets the message, so one of type 2 must pass by the pages of the
    // day and the month.
    GC_RICHANGLIBAO_QUERY: (told: Told) =>
      void (told.type === type && pages[type].GC_RICHANGLIBAO_QUERY(told.richang, told.nextRefreshTime)),
  };
  enterPage(pages[type], [number], answers, panelID => WonderfulWelfarePanel.instance.show(panelID));
}

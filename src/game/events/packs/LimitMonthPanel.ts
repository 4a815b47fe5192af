import { LangManager } from '../../../core';
import { view } from '../../../engine';
import type { RiChangLibao, ServerFields } from '../../../net';
import { priceOf } from '../../../platform';
import { countdown, PanelDefine, type RapidScrollView, rapidList } from '../../../ui';
import { WonderfulWelfarePanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

type Told = ServerFields['GC_RICHANGLIBAO_QUERY'];

/** Packs that can be had a few times each month. */
export class LimitMonthPanel extends EventPage<Told> {
  static readonly instance = new LimitMonthPanel();
  uiClass = view('yuying/limitGift/LimitMonthPanel');
  /** How the server numbers the period: a day, a week or a month. */
  readonly type: number = 3;
  protected readonly title: string = '每月礼包';
  protected readonly isDouble: boolean = false;
  private packs!: RapidScrollView<RiChangLibao>;

  override onInit(): void {
    this.res = [this.picture];
  }

  override onFirst(): void {
    const { ui, isDouble } = this;
    ui.imgBanner.skin = this.picture;
    ui.txtTitle.text = this.title;
    this.packs = rapidList(
      ui.panelPacks,
      { spacingY: 8 },
      {
        ItemRewards: ({ rewards }, { item }: RiChangLibao) => rewards.show(item),
        ItemButton: ({ txtLimit, pay, imgSold }, pack) => {
          const [product] = pack.buyItem;
          const isOpen = pack.cnt > 0;
          txtLimit.text = isOpen ? LangManager.getLangArg('{1}次', [pack.cnt]) : '';
          pay.visible = isOpen;
          imgSold.visible = !isOpen;
          // Free is what costs nothing now, even if it has a price for later.
          const isFree = !product || priceOf(product) === 0;
          pay.show(product?.cost || !isFree ? product : null, false, isFree ? () => this.take(pack.id) : undefined);
        },
        ItemMark: ({ imgDouble }) => void (imgDouble.visible = isDouble),
      },
    );
  }

  protected override render({ richang, nextRefreshTime }: Told): void {
    const { txtTime, boxTime } = this.ui;
    countdown(txtTime, this.deadline(nextRefreshTime), { words: '剩余时间：{1}', box: boxTime });
    this.packs.updateView(richang);
  }

  private get picture(): string {
    return `res/image/com/events/packs${this.type}.jpg`;
  }
}

/** Packs of the day, which hold twice what they cost. */
export class LimitDayPanel extends LimitMonthPanel {
  static override readonly instance = new LimitDayPanel();
  override readonly type = 1;
  protected override readonly title = '每日礼包';
  protected override readonly isDouble = true;
}

/** Packs of the week. */
export class LimitWeekPanel extends LimitMonthPanel {
  static override readonly instance = new LimitWeekPanel();
  override readonly type = 2;
  protected override readonly title = '每周礼包';
}

const { PANEL_ID_79, PANEL_ID_80, PANEL_ID_81 } = PanelDefine;

for (const [number, page] of [
  [PANEL_ID_79, LimitDayPanel.instance],
  [PANEL_ID_80, LimitWeekPanel.instance],
  [PANEL_ID_81, LimitMonthPanel.instance],
] as const)
  enterPage(page, [number], { GC_RICHANGLIBAO_QUERY: told => void (told.type === page.type && page.tell(told)) }, panelID =>
    WonderfulWelfarePanel.instance.show(panelID),
  );

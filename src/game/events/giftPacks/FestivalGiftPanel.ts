/*
 * Sets up a page of festival packs on top of PackPage, which does the drawing. Here are just the
 * settings and the way in: the shop's message is brought into the form that PackPage expects, and
 * a link to the page opens it inside FuliPanel.
 */
import { PanelDefine } from '../../../ui';
import { FuliPanel } from '../containers';
import { enterPage } from '../EventPage';
import { PackPage } from '../eventPacks/PackPage';

const { PANEL_ID_3760, PANEL_ID_3765 } = PanelDefine;

/** More packs for a festival, without a gift of the day. */
export class FestivalGiftPanel extends PackPage {
  static readonly instance = new FestivalGiftPanel();
  protected readonly banner = 'festivalGifts';
  protected override readonly soldLast = true;
  protected override readonly atEnd = 'goes';
}

const page = FestivalGiftPanel.instance;
enterPage(
  page,
  [PANEL_ID_3765],
  {
    // Only the names differ: leftCnt becomes left and buyItem becomes product. The other fields of
    // an entry are left behind.
    GC_ABS_SHOP_QUERY: ({ leftTime, list }) =>
      page.tell({
        leftTime,
        list: list.map(({ id, name, items, leftCnt, buyItem }) => ({ id, name, items, left: leftCnt, product: buyItem })),
      }),
  },
  panelID => FuliPanel.instance.show(PANEL_ID_3760, panelID),
);

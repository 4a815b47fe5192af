/*
 * Shows the festival packs under two panel numbers with a single page. The handler turns the
 * server's answer into the form that `tell` takes. Opening either number goes through `FuliPanel`,
 * which is told which of the two to show.
 */
import { PanelDefine } from '../../../ui';
import { FuliPanel } from '../containers';
import { enterPage } from '../EventPage';
import { PackPage } from '../eventPacks/PackPage';

const { PANEL_ID_3760, PANEL_ID_3764, PANEL_ID_3767 } = PanelDefine;

/** The packs of a festival. Under one of its numbers the page says when they go. */
export class FestivalShopPanel extends PackPage {
  static readonly instance = new FestivalShopPanel();
  protected readonly banner = 'festivalShop';
  protected override readonly banners = { [PANEL_ID_3767]: 'festivalShop2' };
  protected override readonly soldLast = true;
  protected override readonly keepsBox = true;
  protected override readonly atEnd = 'goes';
}

const page = FestivalShopPanel.instance;
enterPage(
  page,
  [PANEL_ID_3764, PANEL_ID_3767],
  {
    // Only 3764 passes on its remaining time; 3767 gets 0 whatever the server sends. The daily box
    // counts as ready unless `isBoxGet` is 1.
    GC_ABS_SHOP_QUERY: ({ panelID, leftTime, isBoxGet, itemData, list }) =>
      page.tell({
        leftTime: panelID === PANEL_ID_3764 ? leftTime : 0,
        daily: { isReady: isBoxGet !== 1, items: itemData },
        list: list.map(({ id, name, items, leftCnt, buyItem }) => ({ id, name, items, left: leftCnt, product: buyItem })),
      }),
  },
  panelID => FuliPanel.instance.show(PANEL_ID_3760, panelID),
);

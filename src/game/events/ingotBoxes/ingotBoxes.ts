/*
 * Shows the pages on which boxes are sold for ingots. Each page is entered under its panel
 * numbers, and the server's message is turned into the packs that PackPage draws. A purchase goes
 * through a question first and is sent only when confirmed.
 */
import { LangManager } from '../../../core';
import { Alert, PanelDefine } from '../../../ui';
import { enterPage } from '../EventPage';
import { type Pack, PackPage } from '../eventPacks/PackPage';

const { PANEL_ID_166, PANEL_ID_401, PANEL_ID_3086, PANEL_ID_4307, PANEL_ID_4407 } = PanelDefine;

/** Boxes for ingots. */
abstract class IngotBoxesPage extends PackPage {
  protected override readonly soldLast = true;

  protected override buyer({ id }: Pack): () => void {
    // One page serves several events and may change to another while the question is open. The
    // event is remembered when the button is made, and a late yes for a different one buys
    // nothing.
    const { actID } = this;
    const buy = () => actID === this.actID && this.take(id);
    return () => Alert.show(LangManager.getLang('是否确认兑换？'), answer => void (answer === Alert.CONFIRM && buy()));
  }
}

export class QMGiftPackPanel extends IngotBoxesPage {
  static readonly instance = new QMGiftPackPanel();
  protected readonly banner = 'ingotBoxes';
  /**
   * Panels listed here get a banner of their own; 166 and 4407 aren't, and keep the one above.
   */
  protected override readonly banners = { [PANEL_ID_3086]: 'ingotBoxes2', [PANEL_ID_4307]: 'ingotBoxes2' };
}

/** In the time of a holiday. */
export class NDGiftPackPanel extends IngotBoxesPage {
  static readonly instance = new NDGiftPackPanel();
  protected readonly banner = 'holidayBoxes';
  protected override readonly atEnd = 'goes';
}

const pages: readonly (readonly [PackPage, number[]])[] = [
  [QMGiftPackPanel.instance, [PANEL_ID_166, PANEL_ID_3086, PANEL_ID_4307, PANEL_ID_4407]],
  [NDGiftPackPanel.instance, [PANEL_ID_401]],
];
for (const [page, numbers] of pages)
  enterPage(page, numbers, {
    GC_ABS_ACT_DIAMOND_BOX_QUERY: ({ diamondBoxMsg, diaLeftTime }) =>
      page.tell({
        leftTime: diaLeftTime,
        list: diamondBoxMsg.map(({ id, price, reward, cnt }) => ({ id, items: reward, left: cnt, product: price })),
      }),
  });

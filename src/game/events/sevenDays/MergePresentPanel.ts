/*
 * Feeds the messages of the merged servers' seven days into one panel built on SevenDays. A
 * query's answer replaces the whole week with either logins or packs, while a claim or an update
 * changes one entry of it.
 */
import type { SevenDayGift } from '../../../net';
import { ClaimState, PanelDefine } from '../../../ui';
import { enterPage } from '../EventPage';
import { SevenDays } from './SevenDays';

const HOST = 605004;
const SELLER = 405011;

/** The seven days after two servers have become one. */
export class MergePresentPanel extends SevenDays {
  static readonly instance = new MergePresentPanel();
  protected readonly group = PanelDefine.PANEL_ID_178;

  protected override headOf() {
    return { picture: 'merge', title: '合服庆典', note: '群雄共聚，连送七日好礼' };
  }

  /**
   * The button stays disabled for a day still to come as well as for one already taken.
   */
  protected override canTake(state: number): boolean {
    return state === ClaimState.READY;
  }

  protected override isRed(_gift: SevenDayGift): boolean {
    return false;
  }
}

const panel = MergePresentPanel.instance;
enterPage(
  panel,
  [PanelDefine.PANEL_ID_178],
  {
    // Without gifts nothing compares today, so 0 will do.
    GC_MERGE_SEVENDAY_LOGIN_QUERY: ({ list }) => panel.tell({ logins: list, gifts: [], today: 0, body: HOST }),
    GC_MERGE_SEVENDAY_LOGIN_GIFT: ({ day }) => panel.claimed(day),
    // Packs come only where the server sends them unasked.
    GC_MERGE_SEVENDAYGIFT_QUERY: ({ today, giftMsg }) => panel.tell({ logins: [], gifts: giftMsg, today, body: SELLER }),
    GC_MERGE_SEVENDAYGIFT_UPDATE: ({ data }) => panel.update(data),
  },
  () => panel.show(),
);

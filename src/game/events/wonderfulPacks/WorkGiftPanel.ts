/*
 * Shows the gifts for days of the week and claims them. A full answer goes straight to tell. The
 * confirmation of a claim brings just an id, so taken rewrites the last full answer and sends it
 * through tell as well, which leaves one way to redraw the page.
 */
import { LangManager, Utils } from '../../../core';
import { Handler, type Row, view } from '../../../engine';
import type { ServerFields } from '../../../net';
import { ClaimState, PanelDefine } from '../../../ui';
import { WonderfulWelfarePanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

type Gifts = ServerFields['GC_WORKGIFT_QUERY'];

/** Gifts, rewards of a gift. */
const SHOWN = 3;
const ITEMS = 4;

/** Gifts for those who come on certain days of the week. */
export class WorkGiftPanel extends EventPage<Gifts> {
  static readonly instance = new WorkGiftPanel();
  uiClass = view('yuying/welfare/WorkGiftPanel');

  override onFirst(): void {
    this.ui.list.renderHandler = new Handler(this, this.showGift);
  }

  /** The server confirms a claim without sending the list again. */
  taken(id: number): void {
    // Before the first full answer there is no list to correct.
    if (!this.told) return;
    // Copies the changed gift and leaves the others as they are; an id that is not in the list
    // changes no state.
    const gifts = this.told.gifts.map(gift => (gift.id === id ? { ...gift, state: ClaimState.TAKEN } : gift));
    this.tell({ ...this.told, gifts });
  }

  protected override claims({ gifts }: Gifts) {
    // The gifts already carry their id, state and items, so nothing has to be converted.
    return gifts;
  }

  protected override render({ gifts }: Gifts): void {
    this.ui.list.array = gifts.slice(0, SHOWN);
  }

  private showGift(row: Row<'yuying/welfare/WorkGiftPanel', 'list'>, index: number): void {
    // The list shows the first gifts of the same answer, so a row's index fits the whole list too.
    const { id, day, items, state } = this.told!.gifts[index];
    row.txtDay.text = Utils.getDayStr(day) + LangManager.getLang('登录');
    row.rewards.show(items.slice(0, ITEMS), state === ClaimState.TAKEN);
    row.claim.show(state, () => this.take(id));
  }
}

const page = WorkGiftPanel.instance;
const answers = {
  GC_WORKGIFT_QUERY: (gifts: Gifts) => page.tell(gifts),
  GC_WORKGIFT_GET: ({ id }: { id: number }) => page.taken(id),
};
enterPage(page, [PanelDefine.PANEL_ID_195], answers, panelID => WonderfulWelfarePanel.instance.show(panelID));

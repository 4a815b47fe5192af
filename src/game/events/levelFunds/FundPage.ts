import type { TequanZSJinjinNet } from '../../../net';
import { FundMainPanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

export const BOUGHT = 1;

/** A fund that is bought once, and pays out as the player reaches higher levels. */
export abstract class FundPage extends EventPage<TequanZSJinjinNet> {
  /** The number of the fund's event. */
  get abs_id(): number {
    return this.actID;
  }

  /** An answer belongs to the page that shows its event. */
  GC_TEQUAN_ZSJIJIN_QUERY(absActID: number, data: TequanZSJinjinNet): void {
    if (absActID === this.abs_id) this.tell(data);
  }
}

/** Registers the page of one or several such funds. */
export function enterFund(page: FundPage, numbers: number[]): void {
  const answers = {
    GC_TEQUAN_ZSJIJIN_QUERY: ({ absActID, data }: { absActID: number; data: TequanZSJinjinNet }) =>
      page.GC_TEQUAN_ZSJIJIN_QUERY(absActID, data),
  };
  enterPage(page, numbers, answers, panelID => FundMainPanel.instance.show(panelID));
}

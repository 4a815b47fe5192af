import { hear, type TequanZSJinjinNet } from '../../../net';
import { FundMainPanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

export const BOUGHT = 1;

/** A fund that is bought once, and pays out as the player reaches higher levels. */
export abstract class FundPage extends EventPage<TequanZSJinjinNet> {}

/** Registers the page of one or several such funds. An answer belongs to the page that shows its event. */
export function enterFund(page: FundPage, numbers: number[]): void {
  enterPage(page, numbers, {}, panelID => FundMainPanel.instance.show(panelID));
  hear('GC_TEQUAN_ZSJIJIN_QUERY', ({ absActID, data }) => {
    if (absActID === page.actID) page.tell(data);
  });
}

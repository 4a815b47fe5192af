import type { TequanZSJinjinNet } from '../../../net';
import { FundMainPanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

export const BOUGHT = 1;

/** A fund that is bought once, and pays out as the player reaches higher levels. */
export abstract class FundPage extends EventPage<TequanZSJinjinNet> {}

/** Registers the page of one or several such funds. An answer belongs to the page that shows its event. */
export function enterFund(page: FundPage, numbers: number[]): void {
  const answers = {
    GC_TEQUAN_ZSJIJIN_QUERY({ absActID, data }: { absActID: number; data: TequanZSJinjinNet }) {
      if (absActID === page.actID) page.tell(data);
    },
  };
  enterPage(page, numbers, answers, panelID => FundMainPanel.instance.show(panelID));
}

/*
 * Shows the price and the returns of a reset for the hero picked in LianbaoPanel, and sends the
 * reset on a click. The button stays disabled from onShow until that hero's answer has come. After
 * the click the dialog closes without waiting for a reply.
 */
import { Event, view } from '../../../engine';
import { type ItemData, Msg } from '../../../net';
import { Panel, showCost } from '../../../ui';
import { features } from '../../features';

/** Takes a hero's refining back to its beginning, and shows before what he gets for it. */
export class LianbaoResetPanel extends Panel {
  static readonly instance = new LianbaoResetPanel();
  uiClass = view('smithy/LianbaoResetPanel');

  override onFirst(): void {
    this.setDialog();
    this.ui.btnReset.on(Event.CLICK, this, this.reset);
  }

  override onShow(): void {
    // The one instance serves hero after hero, so the last one's items must go before the new
    // answer comes.
    this.ui.linegrid.show([]);
    this.ui.btnReset.disabled = true;
    Msg.CG_LIANBAO_REMAKE_QUERY(...this.hero);
  }

  private get hero(): [heroIdx: number, heroID: number] {
    // Read anew at each use, so LianbaoPanel must exist by the time this dialog is shown.
    return features.LianbaoPanel!.shownHero;
  }

  GC_LIANBAO_REMAKE_QUERY(heroIdx: number, heroID: number, price: ItemData, payBackList: readonly ItemData[]): void {
    const [index, id] = this.hero;
    // Both index and ID must match; otherwise a late answer would enable the button beside another
    // hero's price.
    if (!this.inStage() || heroIdx !== index || heroID !== id) return;
    this.ui.linegrid.show(payBackList);
    showCost(this.ui.txtPirice, price, { alone: true, format: String });
    this.ui.btnReset.disabled = false;
  }

  private reset(): void {
    Msg.CG_LIANBAO_REMAKE_DO(...this.hero);
    this.close();
  }
}

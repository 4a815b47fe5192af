/*
 * Shows the contest's result once the server sends it. The message fills three fields and then
 * opens the dialog, whose onShow copies them into the basket, the rank and the points. Confirming
 * takes the player off the river: four other fishing panels are closed where they are still on
 * stage, and then the dialog itself.
 */
import { Event, view } from '../../engine';
import type { ItemData } from '../../net';
import { Panel } from '../../ui';
import { initBasket } from './basket';
import { HappyFishGrabDialog } from './HappyFishGrabDialog';
import { HappyFishPanel } from './HappyFishPanel';
import { HappyFishRankDialog } from './HappyFishRankDialog';
import { HappyFishRecordDialog } from './HappyFishRecordDialog';

/** How the contest has ended for the player. */
export class HappyFishCloseDialog extends Panel {
  static readonly instance = new HappyFishCloseDialog();
  uiClass = view('happyFish/HappyFishCloseDialog');

  private fishList: readonly ItemData[] = [];
  private rank = 0;
  private jiFen = 0;

  GC_HAPPYFISH_FINISH_TIPS(fishList: readonly ItemData[], rank: number, jiFen: number): void {
    this.fishList = fishList;
    this.rank = rank;
    this.jiFen = jiFen;
    // Comes after the fields are set, since onShow reads them.
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    initBasket(this.ui.listFish);
    this.ui.btnConfirm.on(Event.CLICK, this, this.leave);
  }

  override onShow(): void {
    const { ui } = this;
    ui.listFish.array = [...this.fishList];
    ui.txtRank.text = this.rank;
    ui.txtPoints.text = this.jiFen;
  }

  /** The river is left with all that was opened there. */
  private leave(): void {
    // The river is closed directly here and not through its own leave(), so CG_HAPPYFISH_LEAVE is
    // not sent on this path.
    for (const panel of [HappyFishGrabDialog, HappyFishRankDialog, HappyFishRecordDialog, HappyFishPanel])
      if (panel.instance.inStage()) panel.instance.close();
    this.close();
  }
}

/*
 * Offers two ways to shorten the current research: watch a video or pay. Both end in quicken,
 * which sends the request through TechPanel with a flag of 1 for the video and 0 for payment.
 */
import { ItemDefine, LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { Msg } from '../../net';
import { AdPanel, Panel, showCost } from '../../ui';
import { features } from '../features';
import { TechData } from './TechData';

/**
 * Used for display; the request carries the id and the flag, not the price.
 */
const PRICE = 100;

/** Cuts the time of a research for an advertisement or for diamonds. */
export class TechSubSpeedTipPanel extends Panel {
  static readonly instance = new TechSubSpeedTipPanel();
  uiClass = view('tech/TechSubSpeedTipPanel');

  override onFirst(): void {
    this.setDialog();
    this.ui.btnPlayAd.on(Event.CLICK, this, this.playAd);
    this.ui.btnUseItem.on(Event.CLICK, this, () => {
      quicken(0);
      this.close();
    });
  }

  override onShow(): void {
    Utils.setItemIcon(this.ui.imgIcon, ItemDefine.ITEM_ZUANSHI);
    showCost(this.ui.txtCnt, { id: ItemDefine.ITEM_ZUANSHI, cnt: PRICE });
  }

  private playAd(): void {
    // The dialog closes at once, and quicken runs later, when AdPanel calls back.
    AdPanel.instance.show(LangManager.getLang('观看视频后，缩短30分钟研究时间'), () => quicken(1));
    this.close();
  }
}

/** The research may have ended in the meantime. */
function quicken(isFree: number): void {
  // Read at the moment of sending, because the research can end while the video plays.
  const { curTeach } = TechData;
  if (curTeach) features.TechPanel?.request(() => Msg.CG_BUSINESS_TECH_QUICKEN(curTeach.id, isFree));
}

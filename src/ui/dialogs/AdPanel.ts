import { Global, Hero } from '../../core';
import { Event, view } from '../../engine';
import { Msg, whenLoggedIn } from '../../net';
import { PlatformManager } from '../../platform';
import { Panel } from '../Panel';
import { PanelDefine } from '../PanelDefine';
import { PanelManager } from '../PanelManager';

/** Offers a free action for watching an ad. Holders of a card, and players where there are no ads, get it at once. */
export class AdPanel extends Panel {
  static readonly instance = new AdPanel();
  uiClass = view('commonpanel/AdPanel');

  private content = '';
  private calFunc: (() => void) | null = null;

  /** The offer is rich text; `calFunc` grants the action. */
  show(content = '', calFunc: (() => void) | null = null): void {
    this.content = content;
    this.calFunc = calFunc;
    if (!PlatformManager.canUserAd() || Hero.monthCard || Hero.finalCard) grant(calFunc);
    else this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnPlayAd, btnBuyCard, btnCancel } = this.ui;
    btnPlayAd.on(Event.CLICK, this, this.playAd);
    btnBuyCard.on(Event.CLICK, this, this.buyCard);
    btnCancel.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    const { txtContent, buyMontyCard } = this.ui;
    txtContent.innerHTML = this.content;
    txtContent.height = Math.max(txtContent.contentHeight, 80);
    buyMontyCard.visible = Global.noCharge === 0 || PlatformManager.isIOS();
  }

  private playAd(): void {
    // Hosts may report the end of one ad twice.
    let due = true;
    const { calFunc } = this;
    PlatformManager.playAd(() => {
      if (due) whenLoggedIn(() => grant(calFunc));
      due = false;
    });
    this.close();
  }

  private buyCard(): void {
    PanelManager.open(PanelDefine.PANEL_ID_3074);
    this.close();
  }
}

function grant(calFunc: (() => void) | null): void {
  calFunc?.();
  Msg.CG_BUSINESS_PLAY_AD();
}

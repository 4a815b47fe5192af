/*
 * Plays a sound, an effect and a shrinking title when the server reports a new level of learning.
 * The answer stores both levels before it opens the dialog, since onShow reads them. Showing
 * refreshes the hall, and closing asks for the learning anew.
 */
import { LangManager, type Magic, MySoundManager, Utils } from '../../../core';
import { Tween, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel } from '../../../ui';

/** Celebrates that the hall has learnt more. */
export class ConsultantXueShiUpPanel extends Panel {
  static readonly instance = new ConsultantXueShiUpPanel();
  uiClass = view('consultant/ConsultantXueShiUpPanel');

  private suLv = 0;
  private nextLv = 0;
  private ani: Magic | null = null;

  GC_BUSINESS_ADVISOR_SU_LVUP(suLv: number, nextLv: number): void {
    this.suLv = suLv;
    this.nextLv = nextLv;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    const { txtOld, txtNew, imgTitle, boxAni } = this.ui;
    MySoundManager.playUISound('get');
    txtOld.text = LangManager.getLangArg('{1}级', [this.suLv]);
    txtNew.text = LangManager.getLangArg('{1}级', [this.nextLv]);
    // The dialog may be opened again while an effect is still there, so the old one goes first.
    this.clearAni();
    this.ani = Utils.playMagic(boxAni, 0, 0, 'consultant/guwen-xsdc', undefined, false, 1, 1, false);
    // The effect has to outlive its first animation to go on with 'animation2', so clearAni must
    // dispose of it.
    this.ani.autoDispose = false;
    this.ani.setEnd(this, effect => effect.play('animation2', true));
    Tween.clearAll(imgTitle);
    imgTitle.scaleX = imgTitle.scaleY = 2;
    Tween.to(imgTitle, { scaleX: 1, scaleY: 1 }, 300);
    Msg.CG_BUSINESS_ADVISOR_QUERY();
  }

  override onHide(isClosed: boolean): void {
    this.clearAni();
    // The answer opens the dialog of the learning again.
    if (isClosed) Msg.CG_BUSINESS_ADVISOR_SU_QUERY();
  }

  private clearAni(): void {
    this.ani?.dispose();
    this.ani = null;
  }
}

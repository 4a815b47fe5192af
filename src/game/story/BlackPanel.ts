/*
 * Shows one translated text on a black ground, closes itself after 500 ms and calls next on the
 * guide. The key is stored before the screen opens, because onShow reads it from there.
 */
import { LangManager } from '../../core';
import { timer, view } from '../../engine';
import { Panel } from '../../ui';
import { features } from '../features';

/** Words on black, between two scenes. */
export class BlackPanel extends Panel {
  static readonly instance = new BlackPanel();
  uiClass = view('guide/BlackPanel');

  private content = '';

  show(content: string): void {
    this.content = content;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.setBlackMask(1);
  }

  override onShow(): void {
    const words = LangManager.getLang(this.content);
    this.ui.txtDesc.text = words;
    timer.once(500, this, this.goOn);
  }

  private goOn(): void {
    this.close();
    features.GuidePanel?.next();
  }
}

/*
 * Shows one title and one rich-text description. `show` stores both and reopens the panel;
 * `onShow` puts them into the scene.
 */
import { Global } from '../../core';
import { view } from '../../engine';
import { HtmlElement } from '../effects';
import { Panel } from '../Panel';

/** A title and a description. */
export class CommonTipPanel extends Panel {
  static readonly instance = new CommonTipPanel();
  uiClass = view('tip/CommonTipPanel');

  private title = '';
  private desc = '';

  /** The description is rich text. */
  show(title: string, desc: string): void {
    this.title = title;
    this.desc = desc;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    if (Global.isTessaly()) this.ui.txtDesc.getComponent(HtmlElement)!.color = '#6583B6';
  }

  override onShow(): void {
    const { txtTitle, txtDesc } = this.ui;
    txtTitle.text = this.title;
    txtDesc.innerHTML = this.desc;
    // Measured after the text is set, since the height depends on it. Content 60 high still gets
    // 90, and content 140 high gets 140.
    txtDesc.height = Math.max(txtDesc.contentHeight, 90);
  }
}

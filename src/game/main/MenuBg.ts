/*
 * Keeps a backing bar under the menu: a single panel that opens on `OPEN_MENU`, the event that
 * also brings up `MenuPanel`, and slides up the first time.
 */
import { GameEvent, GameEventManager, Global } from '../../core';
import { view } from '../../engine';
import { Panel } from '../../ui';
import { slideUp } from './slideUp';

/** The bar behind the menu, over whatever screen is shown. */
export class MenuBg extends Panel {
  static readonly instance = new MenuBg();
  uiClass = view('menu/MenuBg');
  override res = ['cn/menu'];
  override showLoading = false;

  constructor() {
    super();
    this.setParent(Global.topuiLayer);
    // `MenuPanel` goes into the same layer, and index 0 keeps the bar beneath it.
    this.setChildIndex(0);
    GameEventManager.on(GameEvent.OPEN_MENU, this, () => this.open());
  }

  override onFirst(): void {
    slideUp(this.ui.box);
  }

  override onShow(): void {
    if (Global.HALL_STYLE === 1) this.ui.imgBg.skin = 'res/image/com/main1/dongbu_bg.png';
  }
}

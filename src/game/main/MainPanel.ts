import { Hero } from '../../core';
import { view } from '../../engine';
import { Panel, upper } from '../../ui';

/** The city's main screen. */
export class MainPanel extends Panel {
  static readonly instance = new MainPanel();
  uiClass = view('main/MainPanel');

  override onFirst(): void {
    this.setFull();
  }

  override onShow(): void {
    this.ui.txtHeroName.text = Hero.roleBase.name;
  }
}

upper.MainPanel = MainPanel.instance;

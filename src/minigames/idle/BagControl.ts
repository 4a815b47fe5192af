/*
 * Shows the heroes of the bag in a list: the first showing sets up the tab and the renderer, and
 * each showing hands the list the current bag.
 */
import { Utils } from '../../core';
import { Handler, view } from '../../engine';
import { GameData } from './GameData';
import { GamePage } from './GamePage';
import './HeroItem';
import type { HeroItem } from './HeroItem';

/** All heroes that the player has drawn. */
export class BagControl extends GamePage {
  static readonly instance = new BagControl();
  uiClass = view('MiniGame/hangUpGame/pages/Bag');

  override onFirst(): void {
    super.onFirst();
    const { bagTab, heroList } = this.ui;
    bagTab.selectedIndex = 0;
    Utils.initList(heroList);
    heroList.renderHandler = Handler.create(
      this,
      (item: HeroItem, i: number) => item.setHeroData(heroList.array[i]),
      null,
      false,
    );
  }

  override onShow(): void {
    super.onShow();
    // The renderer reads its rows from this array, so it has to be set anew for heroes drawn since
    // the last showing.
    this.ui.heroList.array = GameData.getInstance().bagData;
  }
}

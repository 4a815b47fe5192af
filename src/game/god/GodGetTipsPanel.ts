/*
 * Groups the possible prizes by rarity and shows one rate and a row of gods for each group. show
 * stores the list and opens the panel anew, and onShow rebuilds the rows from it.
 */
import { Utils } from '../../core';
import { view } from '../../engine';
import { Grid, Panel } from '../../ui';
import { GRID_TYPE6, GRID_TYPE9 } from '../../ui/grids/GridType';
import type { Prize } from './GodPanel';

const GAP = 20;

/** Who may answer a prayer, and how likely. */
export class GodGetTipsPanel extends Panel {
  static readonly instance = new GodGetTipsPanel();
  uiClass = view('god/GodGetTipsPanel');
  override res = ['god'];

  private data: readonly Prize[] = [];

  show(data: readonly Prize[]): void {
    this.data = data;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    for (const rare of [1, 2, 3, 4] as const) {
      const prizes = this.data.filter(prize => prize.rare === rare);
      this.ui[`boxRare${rare}`].visible = prizes.length > 0;
      if (prizes.length === 0) continue;
      // The first prize speaks for its whole group, so prizes of one rarity must share one rate.
      this.ui[`txtRate${rare}`].text = Utils.toPercent(prizes[0].pro);
      const panel = this.ui[`panelGods${rare}`];
      // Cells of the last showing would otherwise stay beneath the new ones.
      panel.content.removeChildren();
      prizes.forEach(({ pet }, i) => {
        const cell = new Grid();
        cell.setType(GRID_TYPE6 + GRID_TYPE9);
        cell.setItemData(pet);
        cell.x = i * (Grid.WIDTH + GAP) + 10;
        panel.addChild(cell);
      });
    }
    this.ui.panelRates.scrollTo(0, 0);
  }
}

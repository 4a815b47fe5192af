/*
 * Lists the monsters still ahead in a dialog. A caller hands them to show, which keeps them and
 * opens the panel; onFirst builds the grid once, and onShow fills it from the top.
 */
import { view } from '../../engine';
import type { HeroSimple } from '../../net';
import { cellList, GridType, Panel, type RapidScrollView } from '../../ui';
import { GRID_TYPE7 } from '../../ui/grids/GridType';

interface Monster {
  heroSimple: HeroSimple;
}

/** Who is still to be beaten. */
export class DilaoMonsterPrePanel extends Panel {
  static readonly instance = new DilaoMonsterPrePanel();
  uiClass = view('copy/dilao/DilaoMonsterPrePanel');

  private monsters: readonly Monster[] = [];
  private list!: RapidScrollView<Monster>;

  show(monsters: readonly Monster[]): void {
    this.monsters = monsters;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = cellList<Monster>(this.ui.listPanel, {
      type: GridType.HERO2 + GRID_TYPE7,
      shows: ({ heroSimple }) => heroSimple,
      itemHeight: 134,
      paddingLeft: 5,
      spacingX: 10,
      spacingY: 15,
    });
  }

  override onShow(): void {
    // The list gets a copy, since the array belongs to the caller and is read-only here.
    this.list.updateView([...this.monsters], 'top');
  }
}

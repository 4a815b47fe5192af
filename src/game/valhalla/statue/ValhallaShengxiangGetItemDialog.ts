/*
 * Shows how many points each hero has brought in, with the total above them. The caller hands over
 * everything through show, which stores it and opens the dialog; onFirst builds the list with its
 * drawing callbacks, and onShow fills in the stored data.
 */
import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import type { HeroSimple, ItemData } from '../../../net';
import { Grid, Panel, type RapidScrollView, rapidList } from '../../../ui';

interface Earned {
  hero: HeroSimple;
  count: number;
}

/** What each hero has earned for the statue. */
export class ValhallaShengxiangGetItemDialog extends Panel {
  static readonly instance = new ValhallaShengxiangGetItemDialog();
  uiClass = view('valhalla/ValhallaShengxiangGetItemDialog');

  private list: Earned[] = [];
  private item!: ItemData;
  private rows!: RapidScrollView<Earned>;

  show(heroList: HeroSimple[], itemList: number[], item: ItemData): void {
    // The two arrays run in parallel: itemList[i] is the amount of heroList[i], so both must keep
    // the same order and length.
    this.list = heroList.map((hero, i) => ({ hero, count: itemList[i] }));
    this.item = item;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnSure.on(Event.CLICK, this, () => this.close());
    this.rows = rapidList(
      this.ui.panelHeroes,
      { spacingX: 20, spacingY: 20 },
      {
        ItemHero: ({ hero }, entry: Earned) => {
          hero.setType(Grid.GRID_TYPE2 + Grid.GRID_TYPE3);
          hero.setItemData(entry.hero);
        },
        ItemCount: ({ icon, txtCnt }, { count }: Earned) => {
          // Read from this.item at drawing time, because the callbacks are set up before later
          // calls of show replace the item.
          Utils.setItemIcon(icon, this.item.icon);
          txtCnt.text = Utils.numberFix(count);
        },
      },
    );
  }

  override onShow(): void {
    Utils.setItemIcon(this.ui.imgItem, this.item.icon);
    this.ui.txtCnt.text = Utils.numberFix(this.item.cnt);
    this.rows.updateView(this.list, 'top');
  }
}

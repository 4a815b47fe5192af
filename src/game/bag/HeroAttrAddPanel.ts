/*
 * Shows which heroes an item has strengthened and by how much. The server's list is stored before
 * the panel opens anew, because onShow passes it to the view and draw looks each row up in it by
 * position.
 */
import { LangManager, RoleAttr } from '../../core';
import { Handler, view } from '../../engine';
import { type Attr, type Handlers, handle } from '../../net';
import { GridType, Panel } from '../../ui';
import { HeroData } from '../hero/HeroData';

const GainsView = view('bag/HeroAttrAddPanel');
/**
 * Taken from the view, so a change to the scene's row is checked against draw.
 */
type Row = InstanceType<typeof GainsView>['list']['cells'][number];
type Gains = Parameters<Handlers['ItemHandler']['GC_ITEM_RANDOM_HERO_ATTR']>[0];

/** Whom an item has made stronger. */
export class HeroAttrAddPanel extends Panel {
  static readonly instance = new HeroAttrAddPanel();
  uiClass = GainsView;
  private list: Gains = [];

  GC_ITEM_RANDOM_HERO_ATTR(list: Gains): void {
    this.list = list;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    this.ui.list.array = [...this.list];
  }

  private draw(row: Row, index: number): void {
    // The entry's own index is the hero's, not the row's, hence the new name.
    const { index: heroIndex, attr } = this.list[index];
    row.grid.setType(GridType.HERO2);
    row.grid.setData(HeroData.getGridDataByIndex(heroIndex));
    // Just the first attribute is shown; without one the text is cleared.
    row.txtValue.text = attr.length > 0 ? textOf(attr[0]) : '';
  }
}

function textOf(attr: Attr): string {
  const name = attr.key === RoleAttr.HP ? LangManager.getLang('血量') : RoleAttr.getAttrName(attr);
  return `${name}+${RoleAttr.getAttrValue(attr)}`;
}

handle('ItemHandler', {
  GC_ITEM_RANDOM_HERO_ATTR: list => HeroAttrAddPanel.instance.GC_ITEM_RANDOM_HERO_ATTR(list),
});

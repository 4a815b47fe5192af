/*
 * Shows equipment of one rarity at a time and keeps the answers, so that a rarity is asked for
 * only while nothing is stored for it. A change of filter leads to draw, which shows what is
 * stored or sends a query; the answer is merged into the store and then drawn.
 */
import { Event, view } from '../../engine';
import { handle, type ItemData, Msg } from '../../net';
import { cellList, GridType, Panel, type RapidScrollView } from '../../ui';

const grades = [1, 2, 3, 4, 5, 6, 7];

/** All equipment there is, by rarity. */
export class BagTujianPanel extends Panel {
  static readonly instance = new BagTujianPanel();
  uiClass = view('bag/BagTujianPanel');

  /** By rarity, as far as the player has looked. */
  private readonly pieces = new Map<number, ItemData[]>();
  private list!: RapidScrollView<ItemData>;

  /** The best ones come in several answers. */
  GC_EQUIP_BOOK_QUERY(rare: number, list: readonly ItemData[]): void {
    // Keyed by id: a piece that arrives twice stays once, and the later record wins.
    const known = new Map([...(this.pieces.get(rare) ?? []), ...list].map(piece => [piece.id, piece]));
    this.pieces.set(rare, [...known.values()].sort(cmp));
    // An answer may come after the player has moved to another rarity. It is stored then, but not
    // drawn.
    if (this.inStage() && rare === this.ui.btnSubTab.chosen) this.draw();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnSubTab, bagPanel } = this.ui;
    btnSubTab.offer(grades);
    btnSubTab.on(Event.CHANGE, this, this.draw);
    this.list = cellList(bagPanel, { type: GridType.ITEM1, spacingX: 14, spacingY: 21, paddingLeft: 4 });
  }

  override onShow(): void {
    const { btnSubTab } = this.ui;
    if (btnSubTab.chosen === grades[0]) this.draw();
    else btnSubTab.choose(grades[0]);
  }

  private draw(): void {
    const { chosen } = this.ui.btnSubTab;
    const pieces = this.pieces.get(chosen);
    this.list.updateView(pieces ?? [], 'top');
    // An empty answer is stored as an empty array, which is truthy, so it brings no second query.
    if (!pieces) Msg.CG_EQUIP_BOOK_QUERY(chosen);
  }
}

function cmp(a: ItemData, b: ItemData): number {
  return b.equip[0].rare - a.equip[0].rare || b.equip[0].level - a.equip[0].level || b.id - a.id;
}

handle('ItemHandler', {
  GC_EQUIP_BOOK_QUERY: (rare, list) => BagTujianPanel.instance.GC_EQUIP_BOOK_QUERY(rare, list),
});

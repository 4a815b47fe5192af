import { Handler, type List, type Picture } from '../../engine';
import type { GoodsCell, Offer } from './GoodsCell';

const SIDE_BY_SIDE = 3;

interface Shelf {
  /** The board, as long as a whole row. */
  bgImage: Picture;
  goods: GoodsCell;
}

/** Lays what a shop sells on its `<shelves>`. */
export function fillShelves(list: List, offers: readonly Offer[], buy: (index: number, count: number) => void): void {
  list.renderHandler = new Handler(null, (shelf: Shelf, index: number) => {
    shelf.bgImage.visible = index % SIDE_BY_SIDE === 0;
    shelf.goods.show(offers[index], count => buy(index, count));
  });
  list.array = [...offers];
}

import { handle } from '../../net';
import { BagData } from './BagData';
import { FuwenData } from './FuwenData';

// The stores learn of a change before anybody who shows it: those hear of it from the stores.
handle('ItemHandler', {
  GC_BAG_LIST: BagData.GC_BAG_LIST,
  GC_ITEM_BAG_CHANGE: BagData.GC_BAG_CHANGE,
});
handle('FuwenHandler', {
  GC_FUWEN_BAG_LIST: FuwenData.GC_FUWEN_BAG_LIST,
  GC_FUWEN_BAG_CHANGE: FuwenData.GC_FUWEN_BAG_CHANGE,
});

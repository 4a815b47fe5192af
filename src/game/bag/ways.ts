/*
 * Maps names to functions that bring up the bag's panels with items from the player's own bag.
 * Some show a panel at once; others send a use and leave the rest to the server's answer.
 */
import { Msg } from '../../net';
import { BagData, opened } from '../../ui';
import { BagUsePanel } from '../tip/BagUsePanel';
import { BagExchangePanel } from './BagExchangePanel';
import { BagPanel } from './BagPanel';
import { BagSalePanel } from './BagSalePanel';

const held = (id: number) => BagData.getGridDataByID(id)!;
const tab = (index: number) => () => BagPanel.instance.show(index);

function use(id: number): void {
  // Recorded before sending, because the answer lists the offers but does not name the box.
  BagExchangePanel.instance.record(held(id));
  Msg.CG_ITEM_USE(id, 1);
}

export default {
  BagPanel: tab(1),
  'BagPanel:gear': tab(0),
  'BagPanel:fragments': tab(2),
  'BagPanel:artifacts': tab(3),
  'BagPanel:runes': tab(4),
  BagSalePanel: () => BagSalePanel.instance.show(BagData.getDatasByBagMainIndex(0)[0], BagSalePanel.SALE),
  BagExchangePanel: () => use(1024),
  BagConfidentExchangePanel: () => use(1033),
  HeroAttrAddPanel: () => use(1123),
  BagBoxDetail: async () => {
    // Waits for the bag, so that the details come after it.
    await opened(BagPanel.instance);
    BagUsePanel.show(held(1025));
    Msg.CG_SUIPIAN_HERO_SUMMON_QUERY(1025);
  },
};

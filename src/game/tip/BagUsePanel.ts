import type { GridData } from '../../ui';
import { features } from '../features';
import { ItemAction } from './actions';
import { ItemInfoPanel, type Worn } from './ItemInfoPanel';

/** How screens show the player's own things, of which he can do something with. */
export const BagUsePanel = {
  ...ItemAction,
  show: (item: GridData, worn?: Worn) => ItemInfoPanel.instance.show(item, worn),
};

declare global {
  interface Features {
    BagUsePanel: typeof BagUsePanel;
  }
}

features.BagUsePanel = BagUsePanel;

/*
 * Passes each message of the trial tower on to the panel that shows it. The panels are single
 * instances that decide for themselves whether an answer still concerns them, so nothing is
 * filtered here. Importing the module is enough to register the routes.
 */
import { type Handlers, handle } from '../../../net';
import { ShilianBoxPanel } from './ShilianBoxPanel';
import { ShilianInfoPanel } from './ShilianInfoPanel';
import { ShilianRewardPanel } from './ShilianRewardPanel';
import { ShilianSelectStarPanel } from './ShilianSelectStarPanel';
import { ShilianTowerPanel } from './ShilianTowerPanel';

export const ShilianTowerHandler = {
  GC_SHILIAN_TOWER_QUERY: (...told) => ShilianTowerPanel.instance.GC_SHILIAN_TOWER_QUERY(...told),

  // Both panels keep their own copy of the bits, and each draws its dots from that copy, so both
  // have to be told.
  GC_SHILIAN_TOWER_DOT(redState) {
    ShilianTowerPanel.instance.GC_SHILIAN_TOWER_DOT(redState);
    ShilianRewardPanel.instance.GC_SHILIAN_TOWER_DOT(redState);
  },

  GC_SHILIAN_STAR_SELECT: (...told) => ShilianSelectStarPanel.instance.GC_SHILIAN_STAR_SELECT(...told),
  GC_SHILIAN_TOWER_DETAIL_QUERY: (...floor) => ShilianInfoPanel.instance.GC_SHILIAN_TOWER_DETAIL_QUERY(...floor),
  GC_SHILIAN_TOWER_SHOP_QUERY: (...goods) => ShilianBoxPanel.instance.GC_SHILIAN_TOWER_SHOP_QUERY(...goods),
  GC_SHILIAN_TOWER_SHOP_BUY: () => ShilianBoxPanel.instance.GC_SHILIAN_TOWER_SHOP_BUY(),
  GC_SHILIAN_TOWER_REWARD_QUERY: (...told) => ShilianRewardPanel.instance.GC_SHILIAN_TOWER_REWARD_QUERY(...told),
  GC_SHILIAN_TOWER_GIFT_QUERY: (...told) => ShilianRewardPanel.instance.GC_SHILIAN_TOWER_GIFT_QUERY(...told),
} satisfies Handlers['ShilianTowerHandler'];

// Runs on import; without that import the panels would get no answers.
handle('ShilianTowerHandler', ShilianTowerHandler);

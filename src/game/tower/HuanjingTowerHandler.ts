/*
 * Spreads the server's messages about the tower of all camps over the four panels that use them,
 * and registers itself for them when the module loads.
 */
import { type Handlers, handle } from '../../net';
import { HuangjingRewardPanel } from './HuangjingRewardPanel';
import { HuanjingInfoPanel } from './HuanjingInfoPanel';
import { HuanjingTowerPanel } from './HuanjingTowerPanel';
import { HuanjingVideoPanel } from './HuanjingVideoPanel';

export const HuanjingTowerHandler = {
  GC_HUANGJINGTOWER_QUERY: (...told) => HuanjingTowerPanel.instance.GC_HUANGJINGTOWER_QUERY(...told),
  // The claim is made in `HuangjingRewardPanel`, but its result goes to the tower, whose reward
  // button shows by `hasReward` whether more is waiting.
  GC_HUANGJINGTOWER_REWARD_GET: hasReward => HuanjingTowerPanel.instance.GC_HUANGJINGTOWER_REWARD_GET(hasReward),
  GC_HUANGJINGTOWER_BUY_TILI_QUERY: (...offer) => HuanjingTowerPanel.instance.GC_HUANGJINGTOWER_BUY_TILI_QUERY(...offer),
  GC_HUANGJINGTOWER_FIGHT_QUERY: (...floor) => HuanjingInfoPanel.instance.GC_HUANGJINGTOWER_FIGHT_QUERY(...floor),
  GC_HUANGJINGTOWER_QUERY_FIGHT_DATA: (...told) => HuanjingVideoPanel.instance.GC_HUANGJINGTOWER_QUERY_FIGHT_DATA(...told),
  GC_HUANGJINGTOWER_REWARD_QUERY: (...told) => HuangjingRewardPanel.instance.GC_HUANGJINGTOWER_REWARD_QUERY(...told),
} satisfies Handlers['HuanjingTowerHandler'];

handle('HuanjingTowerHandler', HuanjingTowerHandler);

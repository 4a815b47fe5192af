/*
 * Passes the server's messages about the towers on to the panels that show them. The two tables
 * are registered when the module is loaded, and a panel's `instance` is looked up when its message
 * arrives.
 */
import { type Handlers, handle } from '../../net';
import { HuangjingRewardPanel } from './HuangjingRewardPanel';
import { HuanjingInfoPanel } from './HuanjingInfoPanel';
import { HuanjingMainPanel } from './HuanjingMainPanel';
import { HuanjingTowerPanel } from './HuanjingTowerPanel';
import { HuanjingVideoPanel } from './HuanjingVideoPanel';

/**
 * `satisfies` checks the entries against the handler type, yet leaves the table its own narrower
 * type.
 */
export const HuanjingTowerHandler = {
  GC_HUANGJINGTOWER_QUERY: (...told) => HuanjingTowerPanel.instance.GC_HUANGJINGTOWER_QUERY(...told),
  GC_HUANGJINGTOWER_REWARD_GET: hasReward => HuanjingTowerPanel.instance.GC_HUANGJINGTOWER_REWARD_GET(hasReward),
  GC_HUANGJINGTOWER_BUY_TILI_QUERY: (...offer) => HuanjingTowerPanel.instance.GC_HUANGJINGTOWER_BUY_TILI_QUERY(...offer),
  GC_HUANGJINGTOWER_FIGHT_QUERY: (...floor) => HuanjingInfoPanel.instance.GC_HUANGJINGTOWER_FIGHT_QUERY(...floor),
  GC_HUANGJINGTOWER_QUERY_FIGHT_DATA: (...told) => HuanjingVideoPanel.instance.GC_HUANGJINGTOWER_QUERY_FIGHT_DATA(...told),
  GC_HUANGJINGTOWER_REWARD_QUERY: (...told) => HuangjingRewardPanel.instance.GC_HUANGJINGTOWER_REWARD_QUERY(...told),
} satisfies Handlers['HuanjingTowerHandler'];

/**
 * Apart from the list, these go to the same panels as the messages above, which therefore have to
 * tell the tower of all camps from that of one camp.
 */
export const CampTowerHandler = {
  GC_CAMPTOWER_LIST: (...told) => HuanjingMainPanel.instance.GC_CAMPTOWER_LIST(...told),
  GC_CAMPTOWER_QUERY: data => HuanjingTowerPanel.instance.GC_CAMPTOWER_QUERY(data),
  GC_CAMPTOWER_FIGHT_QUERY: data => HuanjingInfoPanel.instance.GC_CAMPTOWER_FIGHT_QUERY(data),
  GC_CAMPTOWER_TONGGUAN_QUERY: (...told) => HuangjingRewardPanel.instance.GC_CAMPTOWER_TONGGUAN_QUERY(...told),
} satisfies Handlers['CampTowerHandler'];

handle('HuanjingTowerHandler', HuanjingTowerHandler);
handle('CampTowerHandler', CampTowerHandler);

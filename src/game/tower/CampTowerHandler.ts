/*
 * Hands the server's messages about the towers of the camps to the panels that show them, and
 * registers itself for them when the module loads.
 */
import { type Handlers, handle } from '../../net';
import { HuangjingRewardPanel } from './HuangjingRewardPanel';
import { HuanjingInfoPanel } from './HuanjingInfoPanel';
import { HuanjingMainPanel } from './HuanjingMainPanel';
import { HuanjingTowerPanel } from './HuanjingTowerPanel';

/**
 * Each `instance` is looked up when a message comes, and the method is called on it, so `this`
 * stays the panel.
 */
export const CampTowerHandler = {
  GC_CAMPTOWER_LIST: (...told) => HuanjingMainPanel.instance.GC_CAMPTOWER_LIST(...told),
  GC_CAMPTOWER_QUERY: data => HuanjingTowerPanel.instance.GC_CAMPTOWER_QUERY(data),
  GC_CAMPTOWER_FIGHT_QUERY: data => HuanjingInfoPanel.instance.GC_CAMPTOWER_FIGHT_QUERY(data),
  GC_CAMPTOWER_TONGGUAN_QUERY: (...told) => HuangjingRewardPanel.instance.GC_CAMPTOWER_TONGGUAN_QUERY(...told),
} satisfies Handlers['CampTowerHandler'];

handle('CampTowerHandler', CampTowerHandler);

/*
 * Maps the name of a way to a function that opens its ranking panel. The three BillboardMainPanel
 * keys share one panel and differ in the define they pass to show.
 */
import { BillboardDefine } from './BillboardDefine';
import { BillboardMainPanel } from './BillboardMainPanel';
import { InspectionRankPanel, ShilianRankPanel } from './FeatureRankPanel';
import { PromotionRankDetailPanel } from './PromotionRankDetailPanel';

/**
 * Looked up once, on loading; the entries for other panels read their instance when called.
 */
const main = BillboardMainPanel.instance;

export default {
  BillboardMainPanel: () => main.show(BillboardDefine.ROLE_ZHANLI),
  'BillboardMainPanel:heroes': () => main.show(BillboardDefine.ROLE_HERO),
  'BillboardMainPanel:guilds': () => main.show(BillboardDefine.ROLE_UNION),
  ShilianRankPanel: () => ShilianRankPanel.instance.ask(),
  InspectionRankPanel: () => InspectionRankPanel.instance.ask(),
  PromotionRankDetailPanel: () => PromotionRankDetailPanel.instance.show(BillboardDefine.ROLE_EPOCH1),
};

/*
 * Opens each promotion screen by name, with contents that do not depend on an actual promotion.
 * Rewards are made up here, rows come from the configuration and the state of the requirements
 * from EpochData. The screens that normally follow a server message have its handler called
 * directly.
 */
import { ConfigManager } from '../../core';
import { ItemData } from '../../net';
import { opened } from '../../ui';
import { EpochData } from './EpochData';
import { Need } from './needs';
import { PromotionDetailPanel } from './PromotionDetailPanel';
import { PromotionPanel } from './PromotionPanel';
import { PromotionRewordPanel } from './PromotionRewordPanel';
import { PromotionShengZhiPanel } from './PromotionShengZhiPanel';
import { PromotionUpEpochPanel } from './PromotionUpEpochPanel';
import { PromotionUpLevelSuccessPanel } from './PromotionUpLevelSuccessPanel';
import {
  PromotionArmyTipPanel,
  PromotionBuildTipPanel,
  PromotionPeopleTipPanel,
  PromotionPlayTipPanel,
  PromotionTechTipPanel,
} from './tips';

const GRADE = 3;
/** The first rank of that grade. */
const RANK = 7;

const piece = (id: number, cnt: number) => Object.assign(new ItemData(), { id, icon: id, cnt, rare: 4, mainType: 1, subType: 1 });
const rewards = [piece(102, 600), piece(123, 4), piece(101, 60_000)];

const panel = PromotionPanel.instance;
/**
 * The tab is chosen only after the panel has opened.
 */
const tab = (index: number) => async () => {
  await opened(panel, () => panel.show());
  panel.onMainTypeChange(index);
};
/** What a grade opens, by the cell that names it. */
const opening = (cell: number, name: string) => ConfigManager.moduleList.find(row => row[1].epoch === GRADE && row[cell][name])!;

export default {
  'PromotionPanel:grades': tab(panel.ZONGLAN),
  'PromotionPanel:peak': tab(panel.PAIHANG),
  // The need and the data must belong together: KEJI goes with ech, JUNSHI with mili.
  PromotionRewordPanel: () => PromotionRewordPanel.instance.show(Need.KEJI, EpochData.ech[0]),
  'PromotionRewordPanel:open': () => PromotionRewordPanel.instance.show(Need.JUNSHI, EpochData.mili[0]),
  // Ranks count from 1, so rank 7 is at index 6.
  PromotionDetailPanel: () => PromotionDetailPanel.instance.show(ConfigManager.epochList[RANK - 1]),
  // The arguments follow the message: the rank, what sharing brings, then the rewards of the
  // promotion.
  PromotionShengZhiPanel: () => PromotionShengZhiPanel.instance.GC_BUSINESS_EPOCH_UP(RANK, rewards.slice(0, 1), rewards),
  PromotionUpLevelSuccessPanel: async () => {
    const success = PromotionUpLevelSuccessPanel.instance;
    const comparison = PromotionUpEpochPanel.instance;
    // The handler brings up the comparison as well; it has to be open before it can be closed
    // again.
    await opened(comparison, () => success.GC_BUSINESS_EPOCH_UP(RANK, rewards.slice(0, 1), rewards));
    comparison.close();
  },
  PromotionUpEpochPanel: () => PromotionUpEpochPanel.instance.show(RANK, rewards),
  // The cell and the name must be the pair in the panel's ids, so that the row found has the list
  // that the panel splits.
  PromotionTechTipPanel: () => PromotionTechTipPanel.instance.show(opening(7, 'newTech')),
  PromotionPeopleTipPanel: () => PromotionPeopleTipPanel.instance.show(opening(8, 'newPop')),
  PromotionBuildTipPanel: () => PromotionBuildTipPanel.instance.show(opening(9, 'newBuild')),
  PromotionArmyTipPanel: () => PromotionArmyTipPanel.instance.show(opening(10, 'newAmry')),
  // This dialog reads just two texts and no list, so the first row will do.
  PromotionPlayTipPanel: () => PromotionPlayTipPanel.instance.show(ConfigManager.moduleList[0]),
};

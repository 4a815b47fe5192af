/*
 * Maps names of screens to functions that open them, mostly by a group number; one instead hands
 * its panel a list with the single activity 509001.
 */
import { YunYingFuncNet } from '../../../net';
import { PanelManager } from '../../../ui';
import { SevenPresent2Panel } from './SevenPresentPanel';

export default {
  SevenPresentPanel: () => PanelManager.open(102),
  'SevenPresentPanel:packs': () => PanelManager.open(509),
  'SevenPresentPanel:morePacks': () => PanelManager.open(180),
  // Only some builds lead there.
  SevenPresent2Panel: () => SevenPresent2Panel.instance.GC_YUNYING_GROUP_LIST(509, [new YunYingFuncNet(509_001)]),
  MergePresentPanel: () => PanelManager.open(178),
};

/*
 * Maps a name for each pendant screen, or for one state of it, to a function that brings it up. A
 * name with a colon is the same screen in another state, such as a second tab or with a pendant
 * chosen. Some screens are shown directly with sample arguments, others by way of the smithy or
 * the workshop panel that leads to them.
 */
import { Msg } from '../../net';
import { opened } from '../../ui';
import { SmithyPanel } from '../forge/SmithyPanel';
import { HeroData } from '../hero/HeroData';
import { PeiShiListPanel } from './PeiShiListPanel';
import { PeiShiPanel } from './PeiShiPanel';
import { PeiShiSuitActive } from './PeiShiSuitActive';
import { PeiShiSuitPanel } from './PeiShiSuitPanel';
import { YuPeiData } from './YuPeiData';
import { YuPeiNumSelect } from './YuPeiNumSelect';
import { YuPeiPanel } from './YuPeiPanel';
import { YuPeiResetPanel } from './YuPeiResetPanel';
import { YuPeiSelectPanel } from './YuPeiSelectPanel';

const forge = SmithyPanel.instance;
const workshop = YuPeiPanel.instance;
/**
 * Looked up at each call, so a way uses whoever is the first active hero by then. The ways that
 * read its id or index need at least one active hero.
 */
const hero = () => HeroData.getActiveHeros()[0];
const ornaments = async (tab: number) => {
  const { instance } = PeiShiPanel;
  await opened(instance, () => forge.show(forge.PEISHI));
  instance.ui.tab.selectedIndex = tab;
};
const mix = () => workshop.show(workshop.MIX);
const reset = () => workshop.show(workshop.RESET);

export default {
  PeiShiPanel: () => ornaments(0),
  'PeiShiPanel:pendants': () => ornaments(1),
  PeiShiListPanel: () => PeiShiListPanel.instance.show(null, hero().index, hero().id, 3),
  PeiShiSuitPanel: () => PeiShiSuitPanel.instance.show(hero().id, hero().index),
  PeiShiSuitActive: () => PeiShiSuitActive.instance.GC_YUPEI_SUIT_ACTIVE(5, 3, { key: 121, value: 600 }),
  YuPeiMixPanel: mix,
  YuPeiNumSelect: () => YuPeiNumSelect.instance.show(YuPeiData.getDatas().find(({ cnt }) => cnt > 1)!, 10, () => {}),
  YuPeiBackPanel: () => Msg.CG_YUPEI_FENJIE(1, [1, 2]),
  YuPeiResetPanel: reset,
  YuPeiSelectPanel: () => YuPeiSelectPanel.instance.show(() => {}),
  'YuPeiResetPanel:chosen': async () => {
    // The reset panel has to be open before a pendant is chosen in it, hence the await.
    await opened(YuPeiResetPanel.instance, reset);
    YuPeiResetPanel.instance.choose(YuPeiData.getDatas().find(({ lv }) => lv > 0)!);
  },
};

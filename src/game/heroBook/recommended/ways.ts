/*
 * Opens the panel with its second line-up unfolded, looking every 10 ms until the server's answer
 * has filled the list.
 */
import { opened } from '../../../ui';
import type { HeroRecommendItem } from './HeroRecommendItem';
import { HeroRecommendPanel } from './HeroRecommendPanel';

export default {
  'HeroRecommendPanel:unfolded': async () => {
    const { instance } = HeroRecommendPanel;
    await opened(instance);
    while (instance.ui.panelItems.content.children.length === 0) await new Promise(done => setTimeout(done, 10));
    (instance.ui.panelItems.content.children[1] as HeroRecommendItem).btnShow.click();
  },
};

/*
 * Opens the trial's dialogs by name. The ranking waits for the main dialog first, and its rewards
 * are reached by selecting the second tab.
 */
import { opened } from '../../../ui';
import { TrailDialog } from './TrailDialog';
import { TrailRankPanel } from './TrailRankPanel';

const trial = () => opened(TrailDialog.instance, () => TrailDialog.instance.show());

export default {
  TrailDialog: trial,
  async TrailRankPanel() {
    await trial();
    TrailRankPanel.instance.open();
  },
  async 'TrailRankPanel:rewards'() {
    await trial();
    await opened(TrailRankPanel.instance);
    TrailRankPanel.instance.ui.tab.selectedIndex = 1;
  },
};

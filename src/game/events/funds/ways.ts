/*
 * Opens the fund views by code: the two funds by number, the gift dialog through its button.
 */
import { opened, PanelManager } from '../../../ui';
import { SuperfundPanel } from './SuperfundPanel';

export default {
  SuperfundPanel: () => PanelManager.open(67),
  Superfund2Panel: () => PanelManager.open(68),
  async SuperfundRewardPanel() {
    PanelManager.open(67);
    // The button exists only once the page is there, hence the wait.
    await opened(SuperfundPanel.instance);
    SuperfundPanel.instance.ui.btnFuli.click();
  },
};

/*
 * Gives two ways to the ranking panel, by its name alone or straight to the second tab.
 */
import { opened, PanelManager } from '../../../ui';
import { OpenActChargeEverydayPanel } from './OpenActChargeEverydayPanel';

const panel = OpenActChargeEverydayPanel.instance;

export default {
  OpenActChargeEverydayPanel: () => PanelManager.open(3040),
  'OpenActChargeEverydayPanel:ranking': async () => {
    PanelManager.open(3040);
    // Showing the panel puts the tab back to the prizes, so the second one is chosen after it has
    // opened.
    await opened(panel);
    panel.ui.tab.selectedIndex = 1;
  },
};

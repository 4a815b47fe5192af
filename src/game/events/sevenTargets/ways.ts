/*
 * Opens the event by panel number 100, or its packs by calling the panel directly.
 */
import { PanelManager } from '../../../ui';
import { SeventargetPanel } from './SeventargetPanel';

export default {
  SeventargetPanel: () => PanelManager.open(100),
  'SeventargetPanel:packs': () => SeventargetPanel.instance.show(3),
};

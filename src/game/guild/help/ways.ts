/*
 * Waits for FamilyPanel to open before it shows FamilyHelpPanel, so that their order holds.
 */
import { opened } from '../../../ui';
import { FamilyPanel } from '../FamilyPanel';
import { FamilyHelpPanel } from './FamilyHelpPanel';

export default {
  'FamilyHelpPanel:help': async () => {
    await opened(FamilyPanel.instance, () => FamilyPanel.instance.show());
    FamilyHelpPanel.instance.show(1);
  },
};

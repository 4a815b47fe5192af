/*
 * Opens the guild's own screen, waits for it, and then asks for the donation panel.
 */
import { opened } from '../../../ui';
import { FamilyPanel } from '../FamilyPanel';
import { FamilyBuildPanel } from './FamilyBuildPanel';

export default {
  FamilyBuildPanel: async () => {
    await opened(FamilyPanel.instance, () => FamilyPanel.instance.show());
    FamilyBuildPanel.instance.show();
  },
};

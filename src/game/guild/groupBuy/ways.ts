/*
 * Opens the group-buy panel only once the guild panel it belongs to has opened.
 */
import { opened } from '../../../ui';
import { FamilyPanel } from '../FamilyPanel';
import { FamilyGMRPanel } from './FamilyGMRPanel';

export default {
  FamilyGMRPanel: async () => {
    await opened(FamilyPanel.instance, () => FamilyPanel.instance.show());
    FamilyGMRPanel.instance.show();
  },
};

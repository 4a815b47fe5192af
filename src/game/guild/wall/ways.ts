/*
 * Opens panels of the wall by name, each after the wall's main panel is up.
 */
import { opened } from '../../../ui';
import { FamilyXccPanel } from './FamilyXccPanel';
import { FamilyXccPassPanel } from './FamilyXccPassPanel';
import { FamilyXccRankPanel } from './FamilyXccRankPanel';

const onWall = (open: () => void) => async () => {
  await opened(FamilyXccPanel.instance);
  open();
};

export default {
  FamilyXccPassPanel: onWall(() => FamilyXccPassPanel.instance.open()),
  FamilyXccRankPanel: onWall(() => FamilyXccRankPanel.instance.open()),
  FamilyXccAttrPanel: onWall(async () => {
    await opened(FamilyXccPassPanel.instance);
    // Clicks as a player would; the handler opens the levels only if the first pass has its
    // record.
    FamilyXccPassPanel.instance.ui.pass0.click();
  }),
};

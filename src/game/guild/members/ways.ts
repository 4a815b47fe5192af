/*
 * Maps the names of screens to functions that bring them up. Those wrapped in `inGuild` first make
 * sure that the grounds of the guild are there, and only then open their own screen.
 */
import { opened } from '../../../ui';
import { FamilyPanel } from '../FamilyPanel';
import { UnionData } from '../UnionData';
import { FamilyChangeDialog } from './FamilyChangeDialog';
import { FamilyDetailPanel } from './FamilyDetailPanel';
import { FamilyEmailDialog } from './FamilyEmailDialog';
import { FamilyLogoDialog, FOUNDING } from './FamilyLogoDialog';
import { FamilyManageDialog } from './FamilyManageDialog';

/** The guild must be known. */
const inGuild = (open: () => void) => async () => {
  await opened(FamilyPanel.instance, () => FamilyPanel.instance.show());
  // What `open` returns is not awaited: the promise of 'FamilyDetailPanel:manage' can settle while
  // its inner part still waits for the detail panel.
  open();
};

export default {
  FamilyDetailPanel: inGuild(() => FamilyDetailPanel.instance.open()),
  'FamilyDetailPanel:manage': inGuild(async () => {
    await opened(FamilyDetailPanel.instance);
    FamilyDetailPanel.instance.ui.boxManage.visible = true;
  }),
  FamilyManageDialog: inGuild(() => FamilyManageDialog.instance.show(UnionData.unionMember)),
  FamilyChangeDialog: inGuild(() => FamilyChangeDialog.instance.show()),
  FamilyEmailDialog: () => FamilyEmailDialog.instance.show('@all'),
  FamilyLogoDialog: () => FamilyLogoDialog.instance.show(FOUNDING, 2),
};

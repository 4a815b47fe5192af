/*
 * Maps the name of a panel, with a state after a colon where there is one, to a function that
 * opens it. All but the race itself wait for the race panel first.
 */
import { opened } from '../../../ui';
import { FLChargePanel } from './FLChargePanel';
import { FLClimbtowerPanel } from './FLClimbtowerPanel';
import { FLCtRewardPanel } from './FLCtRewardPanel';
import { FLZavoRankPanel } from './FLZavoRankPanel';

const race = () => opened(FLClimbtowerPanel.instance, () => FLClimbtowerPanel.instance.show());

export default {
  FLClimbtowerPanel: () => FLClimbtowerPanel.instance.show(),
  FLCtRewardPanel: async () => {
    await race();
    FLCtRewardPanel.instance.open();
  },
  FLZavoRankPanel: async () => {
    await race();
    FLZavoRankPanel.instance.show();
  },
  FLChargePanel: async () => {
    await race();
    FLChargePanel.instance.open();
  },
  'FLChargePanel:ranking': async () => {
    await race();
    // Awaited, so that the tab is chosen on a panel that is already open.
    await opened(FLChargePanel.instance);
    FLChargePanel.instance.ui.btnSelect.selectedIndex = 1;
  },
};

/*
 * Opens the mount screens by name. The wild variant waits for the panel to open before it searches
 * the list for the first mount not yet owned.
 */
import { opened } from '../../ui';
import { MountAttrTipPanel } from './MountAttrTipPanel';
import { MountPanel } from './MountPanel';

const panel = MountPanel.instance;

export default {
  MountPanel: () => panel.show(),
  'MountPanel:wild': async () => {
    await opened(panel, () => panel.show());
    panel.select(panel.list.findIndex(({ status }) => status === 0));
  },
  MountAttrTipPanel: async () => {
    await opened(panel, () => panel.show());
    MountAttrTipPanel.instance.show();
  },
};

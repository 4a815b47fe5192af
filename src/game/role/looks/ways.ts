/*
 * Names ways into the looks panel, each opening it and choosing a tab once it is open.
 */
import { opened } from '../../../ui';
import { ChangeHeadPanel } from './ChangeHeadPanel';

const looks = ChangeHeadPanel.instance;
const tab = (index: number) => async () => {
  looks.open();
  await opened(looks);
  looks.ui.tab.selectedIndex = index;
};

export default {
  'ChangeHeadPanel:heads': tab(0),
  'ChangeHeadPanel:titles': tab(2),
  'ChangeHeadPanel:frames': tab(3),
};

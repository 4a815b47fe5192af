import { opened, PanelManager } from '../../ui';
import { AbsActiviytPanel } from './AbsActiviytPanel';

const container = AbsActiviytPanel.instance;

/** Opens the page of an event where the player finds it. */
export const eventPage = (group: number, panelID: number) => async () => {
  container.show(group);
  await opened(container);
  container.goToShop(panelID);
};

/** The number of a page leads to it. */
const page = (panelID: number) => () => PanelManager.open(panelID);

export default {
  AbsActiviytPanel: () => container.show(110),
  WonderfulWelfarePanel: page(43),
  CDKeyPanel: page(84),
};

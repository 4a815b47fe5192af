/*
 * Opens the shop for callers that know it as OwnShopPanel.
 */
import { PanelManager } from '../../../ui';

export default { OwnShopPanel: () => PanelManager.open(8090) };

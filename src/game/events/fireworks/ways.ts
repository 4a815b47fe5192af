/*
 * Opens the fireworks panel by its number, 8081.
 */
import { PanelManager } from '../../../ui';

export default { FireworksPanel: () => PanelManager.open(8081) };

/*
 * Lets the flower page be opened by its name, as panel 8082.
 */
import { PanelManager } from '../../../ui';

export default { NDPresentflowersPanel: () => PanelManager.open(8082) };

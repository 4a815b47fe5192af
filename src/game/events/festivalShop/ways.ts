/*
 * Opens the festival shop by the first of its numbers, 3764.
 */
import { PanelManager } from '../../../ui';

export default { FestivalShopPanel: () => PanelManager.open(3764) };

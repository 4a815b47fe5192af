/*
 * Gives the way KingWorldPanel, which opens panel 103.
 */
import { PanelManager } from '../../../ui';

export default { KingWorldPanel: () => PanelManager.open(103) };

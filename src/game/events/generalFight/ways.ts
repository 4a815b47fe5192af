/*
 * Opens the page of the duels by its panel number.
 */
import { PanelManager } from '../../../ui';

export default { MJFightPanel: () => PanelManager.open(270) };

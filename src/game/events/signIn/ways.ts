/*
 * Opens the sign-in page by its panel number, 36.
 */
import { PanelManager } from '../../../ui';

export default { DailySignPanel: () => PanelManager.open(36) };

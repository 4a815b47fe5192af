/*
 * Maps the names of three panels to functions that open them by number.
 */
import { PanelManager } from '../../../ui';

export default {
  MonthlyTaskPanel: () => PanelManager.open(65),
  VNLoginPanel: () => PanelManager.open(3761),
  HaoQiPanel: () => PanelManager.open(8091),
};

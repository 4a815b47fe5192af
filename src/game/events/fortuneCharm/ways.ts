/*
 * Opens either charm page by name, through its panel number.
 */
import { PanelManager } from '../../../ui';

export default {
  ZSCatPanel: () => PanelManager.open(181),
  ChristmasZSCatPanel: () => PanelManager.open(222),
};

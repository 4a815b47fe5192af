import { PanelManager } from '../../../ui';

/** Each leads there by its number, as a link does. */
const board = (panelID: number) => () => PanelManager.open(panelID);

export default {
  DragonTreasurePanel: board(113),
  DragonTreasurePanel2: board(307),
  'DragonTreasurePanel2:sea': board(306),
  'DragonTreasurePanel2:valley': board(308),
};

import { AbsActiviytPanel } from '../AbsActiviytPanel';

const board = (panelID: number) => () => AbsActiviytPanel.instance.show(501, panelID);

export default {
  DragonTreasurePanel: board(113),
  DragonTreasurePanel2: board(307),
  'DragonTreasurePanel2:sea': board(306),
  'DragonTreasurePanel2:valley': board(308),
};

/*
 * Opens the battle at level 6, or its result as won or lost, without playing.
 */
import { PlaneWarPanel } from './PlaneWarPanel';
import { LOST, PlaneWarResultPanel, WON } from './PlaneWarResultPanel';

export default {
  PlaneWarPanel: () => PlaneWarPanel.instance.show(6),
  PlaneWarResultPanel: () => PlaneWarResultPanel.instance.show(WON),
  'PlaneWarResultPanel:lost': () => PlaneWarResultPanel.instance.show(LOST),
};

/*
 * Opens the puzzle's panels in named states; progress is written before the panel opens.
 */
import { Global } from '../../core';
import { opened } from '../../ui';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';
import { PTYXGamePanel } from './PTYXGamePanel';
import { PTYXLevelPanel } from './PTYXLevelPanel';
import { PTYXMainPanel } from './PTYXMainPanel';
import type { PTYXPanel } from './PTYXPanel';
import { chosen, coins, unlocked } from './progress';

/** With the other pictures. */
function secondLook(panel: PTYXPanel): void {
  // Set before the panel is disposed and opened again, and put back to -1 right after, so it holds
  // for this opening alone.
  Global.SMALL_GAME_ID = RodaRozeVovuvir.PTYX_GAME2;
  panel.dispose();
  panel.open();
  Global.SMALL_GAME_ID = -1;
}

export default {
  'PTYXLevelPanel:levels': async () => {
    unlocked.value = 3;
    PTYXLevelPanel.instance.open();
    // The tab can be chosen only once the panel is open.
    await opened(PTYXLevelPanel.instance);
    PTYXLevelPanel.instance.ui.tabs.selectedIndex = 1;
  },
  'PTYXGamePanel:last': () => {
    // Enough to buy time once for 300, but not twice.
    coins.value = 450;
    chosen.value = 4;
    PTYXGamePanel.instance.open();
  },
  'PTYXLevelPanel:second': () => secondLook(PTYXLevelPanel.instance),
  'PTYXMainPanel:second': () => secondLook(PTYXMainPanel.instance),
  'PTYXGamePanel:second': () => secondLook(PTYXGamePanel.instance),
};

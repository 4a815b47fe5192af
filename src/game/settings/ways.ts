/*
 * Names ways to bring up the help panel in different states. Those that fill it or turn its tab
 * wait for opened first.
 */
import { opened } from '../../ui';
import { GameHelpPanel } from './GameHelpPanel';

const help = GameHelpPanel.instance;

export default {
  GameHelpPanel: () => help.open(),
  'GameHelpPanel:text': async () => {
    help.open();
    await opened(help);
    help.GC_EXPLAIN_DETAIL(0, '', '帮助'.repeat(300));
  },
  'GameHelpPanel:steps': async () => {
    help.open();
    await opened(help);
    help.ui.tab.selectedIndex = 1;
  },
  'GameHelpPanel:records': () => help.showVideoRecord(),
};

/*
 * Queues a sample announcement with icon 7, then opens the panel directly without waiting for its
 * turn.
 */
import { SystemOpenPanel } from './SystemOpenPanel';

export default {
  SystemOpenPanel: () => {
    SystemOpenPanel.instance.show(7, '招贤纳士，广募天下英才。');
    SystemOpenPanel.instance.open();
  },
};

/*
 * Opens the egg page or one of its dialogs by name; a dialog first waits for the page, and the
 * reward dialog is given the event's id.
 */
import { opened, PanelManager } from '../../../ui';
import { QMHappyEggBoxDialog, QMHappyEggRewardDialog } from './dialogs';
import { QMHappyEggPanel } from './QMHappyEggPanel';

const eggs = () => PanelManager.open(8080);

export default {
  QMHappyEggPanel: eggs,
  async QMHappyEggBoxDialog() {
    await opened(QMHappyEggPanel.instance, eggs);
    QMHappyEggBoxDialog.instance.open();
  },
  async QMHappyEggRewardDialog() {
    await opened(QMHappyEggPanel.instance, eggs);
    QMHappyEggRewardDialog.instance.show(8080_001);
  },
};

/*
 * Opens the task panel on a given tab, waiting for `opened` before it touches `ui` to select the
 * tab.
 */
import { opened } from '../../ui';
import { DailyTaskPanel } from './daily/DailyTaskPanel';

const panel = DailyTaskPanel.instance;
const tab = (index: number) => async () => {
  panel.show();
  await opened(panel);
  panel.ui.btnSelect.selectedIndex = index;
};

export default {
  'DailyTaskPanel:week': tab(DailyTaskPanel.WEEK),
  'DailyTaskPanel:achievements': tab(DailyTaskPanel.ACHIEVE),
};

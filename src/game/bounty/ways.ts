/*
 * Ways to open the two bounty panels by name; the detail panel goes by way of the board, whose
 * list supplies the bounty to show.
 */
import type { BarTaskData } from '../../net';
import { opened, RapidScrollView } from '../../ui';
import { RewardNoticeDetailPanel } from './RewardNoticeDetailPanel';
import { RewardNoticesPanel } from './RewardNoticesPanel';

const board = RewardNoticesPanel.instance;

export default {
  RewardNoticesPanel: () => board.show(),

  RewardNoticeDetailPanel: async () => {
    board.show();
    await opened(board);
    const list: BarTaskData[] = board.ui.panelTasks.getComponent(RapidScrollView)!.getListData();
    // Takes the first that waits, as its time left is still the full time.
    RewardNoticeDetailPanel.instance.show(list.find(({ leftTime, needTime }) => leftTime === needTime)!);
  },
};

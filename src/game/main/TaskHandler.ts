/*
 * Hands the server's messages on the main task and the online reward to the main panel, or opens
 * the screen that a message names.
 */
import { Global } from '../../core';
import { type Handlers, handle } from '../../net';
import { PanelManager } from '../../ui';
import { MainPanel } from './MainPanel';

const CLAIMABLE = 1;

export const TaskHandler = {
  GC_MAINTASK_QUERY(task): void {
    MainPanel.instance.GC_MAINTASK_QUERY(task);
  },

  GC_MAINTASK_GO(panelID): void {
    PanelManager.open(panelID);
  },

  GC_ONLINE_REWARD_DATA(_id, item, allItem, leftTime, isAllGet): void {
    const isReady = allItem.some(({ status }) => status === CLAIMABLE);
    // Seconds left become a moment in ms, 90 giving now + 90000. A single claimable reward makes
    // it 0, whatever `leftTime` says.
    MainPanel.instance.setOnlineData(item, isReady ? 0 : Global.now + leftTime * 1000, isAllGet);
  },
} satisfies Partial<Handlers['TaskHandler']>;

// Daily tasks, achievements and the bounty board add theirs.
handle('TaskHandler', TaskHandler);

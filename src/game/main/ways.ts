/*
 * Opens four screens with sample data, so that they can be shown without a server's answer. The
 * entries for panels with data fill the panel first and open it afterwards, while the head panel
 * is reached through an event.
 */
import { GameEvent, GameEventManager, RoleAttr } from '../../core';
import { Attr, ItemData, LevelUpData, MainTaskNet } from '../../net';
import { MainPanel } from './MainPanel';
import { RoleLvupPanel } from './RoleLvupPanel';
import { TaskItemPanel } from './TaskItemPanel';
import { TaskMoshouPanel } from './TaskMoshouPanel';

/**
 * One item object shared by the samples below; changing it in one place changes it in the others.
 */
const ingots = Object.assign(new ItemData(), { id: 102, icon: 102, cnt: 50, name: '元宝', rare: 5 });

export default {
  HeroHeadPanel: () => GameEventManager.event(GameEvent.OPEN_HEAD, MainPanel.instance),

  RoleLvupPanel: () => {
    // Values before and after the level: the first attribute gains 560 and the second 51440.
    const attr = [new Attr(RoleAttr.FLOWER, 98000), new Attr(RoleAttr.ZHANDOULI, 1286000)];
    const nattr = [new Attr(RoleAttr.FLOWER, 98560), new Attr(RoleAttr.ZHANDOULI, 1337440)];
    const data = { newLv: 57, buildAttr: 375, nbuildAttr: 380, attr, nattr };
    RoleLvupPanel.instance.GC_LEVEL_UP(Object.assign(new LevelUpData(), data));
    RoleLvupPanel.instance.open();
  },

  TaskItemPanel: () => {
    const task = { desc: '将粮仓升至53级', nowCnt: 53, maxCnt: 53, state: 1, item: ingots };
    Object.assign(TaskItemPanel.instance, { taskData: Object.assign(new MainTaskNet(), task) });
    TaskItemPanel.instance.open();
  },

  TaskMoshouPanel: () => {
    const task = { desc: '通关主线第30关', nowCnt: 30, maxCnt: 30, state: 2, panelID: 6, item: ingots };
    // The spread copies inherit what they don't override, so the second task keeps 30 of 30. With
    // the first it makes two full counts among four tasks, agreeing with nowCnt 2 and maxCnt 4.
    TaskMoshouPanel.instance.GC_MAINTASK_QUERY({
      nowCnt: 2,
      maxCnt: 4,
      rewards: [ingots, ingots, ingots],
      tasks: [
        task,
        { ...task, desc: '粮仓升至60级', state: 1 },
        { ...task, desc: '累计采集粮食', nowCnt: 25000, maxCnt: 30000, state: 0 },
        { ...task, desc: '加入一个联盟', nowCnt: 0, maxCnt: 1, state: 0, panelID: 24 },
      ],
    });
    TaskMoshouPanel.instance.open();
  },
};

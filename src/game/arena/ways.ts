import { Hero } from '../../core';
import { Msg, RoleBase } from '../../net';
import { opened } from '../../ui';
import { LORDS } from './kinds';
import { JJCChampionEndPanel } from './lord/JJCChampionEndPanel';
import { JunZhuAdjustPanel } from './lord/JunZhuAdjustPanel';
import { JunZhuChangePanel } from './lord/JunZhuChangePanel';
import { JunZhuJJPanel } from './lord/JunZhuJJPanel';
import { JunZhuPlayerInfo } from './lord/JunZhuPlayerInfo';
import { JunZhuRankPanel } from './lord/JunZhuRankPanel';
import { JJTeamFightDetailPanel } from './team/JJTeamFightDetailPanel';

const foe = Object.assign(new RoleBase(), { uuid: 'rival-24', name: '主公', lv: 92, head: 405010, headFrame: 1 });

export default {
  JunZhuJJPanel: () => JunZhuJJPanel.instance.show(),
  JunZhuRankPanel: () => JunZhuRankPanel.instance.show(9),
  JunZhuPlayerInfo: () => JunZhuPlayerInfo.instance.show(foe),
  JunZhuChangePanel: () => JunZhuChangePanel.instance.show(Hero.roleBase as RoleBase),
  JunZhuAdjustPanel: () => {
    JunZhuAdjustPanel.instance.targetRoleBase = foe;
    JunZhuAdjustPanel.instance.show(11, foe.uuid);
  },
  JunZhuRewardPanel: () => Msg.CG_JJC_CROSS_REWARD_QUERY(LORDS, 1),
  JJTeamFightDetailPanel: () => JJTeamFightDetailPanel.instance.show(1, LORDS),
  JJCChampionEndPanel: async () => {
    const panel = JJCChampionEndPanel.instance;
    panel.GC_JJC_CROSS_AFTER_FIGHT(1, Hero.roleBase as RoleBase, 2623, 15, foe, 2588, -15, 1, [], 0);
    panel.open();
    await opened(panel);
  },
};

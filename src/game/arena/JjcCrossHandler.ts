import { handle } from '../../net';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { LORDS } from './kinds';
import { JJCChampionEndPanel } from './lord/JJCChampionEndPanel';
import { JunZhuAdjustPanel } from './lord/JunZhuAdjustPanel';
import { JunZhuChangePanel } from './lord/JunZhuChangePanel';
import { JunZhuEnemyPanel } from './lord/JunZhuEnemyPanel';
import { JunZhuJJPanel } from './lord/JunZhuJJPanel';
import { JunZhuPlayerInfo } from './lord/JunZhuPlayerInfo';
import { JunZhuRankPanel } from './lord/JunZhuRankPanel';
import { JunZhuRecordPanel } from './lord/JunZhuRecordPanel';
import { JunZhuRewardPanel } from './lord/JunZhuRewardPanel';
import { JJTeamFightDetailPanel } from './team/JJTeamFightDetailPanel';

/** The arenas across servers. */
handle('JjcCrossHandler', {
  GC_JJC_CROSS_SEASON_END() {},

  // The bout that begins may open the second screen, which then learns what to show.
  GC_JJC_CROSS_AFTER_FIGHT(...match) {
    const [identityMax, items, atkLen] = match.slice(7) as [number, (typeof match)[8], number];
    BattleEndPanel.instance.GC_JJC_CROSS_AFTER_FIGHT(identityMax, atkLen, items);
    JJCChampionEndPanel.instance.GC_JJC_CROSS_AFTER_FIGHT(...match);
  },

  GC_JJC_CROSS_QUERY(leftSec, topList, myData, isLast) {
    if (isLast === 1) JunZhuRankPanel.instance.GC_JJC_CROSS_QUERY(leftSec, topList);
    else JunZhuJJPanel.instance.GC_JJC_CROSS_QUERY(leftSec, topList, myData);
  },

  GC_JJC_CROSS_TARGET_FIND: (targets, leftFreeCnt) => JunZhuEnemyPanel.instance.GC_JJC_CROSS_TARGET_FIND(targets, leftFreeCnt),
  GC_JJC_CROSS_RECORD_QUERY: records => JunZhuRecordPanel.instance.GC_JJC_CROSS_RECORD_QUERY(records),
  GC_JJC_CROSS_RECORD_QUERY_LIST: (...bouts) => JJTeamFightDetailPanel.instance.GC_JJC_CROSS_RECORD_QUERY_LIST(...bouts),
  GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM: (...bouts) =>
    JJTeamFightDetailPanel.instance.GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM(...bouts),
  GC_JJC_CROSS_DAY_REWARD_QUERY: (_jjcType, _type, bestRank, _leftSec, list) =>
    JunZhuRewardPanel.instance.GC_JJC_CROSS_DAY_REWARD_QUERY(list, bestRank),

  GC_JJC_CROSS_TARGET_DETAIL(jjcType, targetUuid, targetName, identity, unionName, zhandouli, defenceList) {
    if (jjcType !== LORDS) return;
    const [order, duel] = [JunZhuChangePanel.instance, JunZhuAdjustPanel.instance];
    if (order.inStage()) order.GC_JJC_CROSS_TARGET_DETAIL(zhandouli, defenceList);
    else if (duel.inStage()) duel.GC_JJC_CROSS_TARGET_DETAIL(targetUuid, zhandouli, defenceList);
    else
      JunZhuPlayerInfo.instance.GC_JJC_CROSS_TARGET_DETAIL(targetUuid, targetName, identity, unionName, zhandouli, defenceList);
  },
});

/*
 * Receives the server's messages about the arenas across servers and hands each to the panel that
 * shows it. Most entries only pass the values on, some in another order or with a few left out.
 * Where one message can serve several panels, the choice falls by a flag in the message, by the
 * kind of arena, or by which panel is on stage at that moment. The handler keeps no state of its
 * own.
 */
import { handle } from '../../net';
import { CenterBroadcast } from '../../ui';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { HeroShareTipPanel } from '../hero/share/HeroShareTipPanel';
import { ALLIES, LORDS } from './kinds';
import { JJCChampionEndPanel } from './lord/JJCChampionEndPanel';
import { JunZhuAdjustPanel } from './lord/JunZhuAdjustPanel';
import { JunZhuChangePanel } from './lord/JunZhuChangePanel';
import { JunZhuEnemyPanel } from './lord/JunZhuEnemyPanel';
import { JunZhuJJPanel } from './lord/JunZhuJJPanel';
import { JunZhuPlayerInfo } from './lord/JunZhuPlayerInfo';
import { JunZhuRankPanel } from './lord/JunZhuRankPanel';
import { JunZhuRecordPanel } from './lord/JunZhuRecordPanel';
import { JunZhuRewardPanel } from './lord/JunZhuRewardPanel';
import { JingjiTeamPanel } from './team/JingjiTeamPanel';
import { JJCTeamEndPanel } from './team/JJCTeamEndPanel';
import { JJMyTeamPanel } from './team/JJMyTeamPanel';
import { JJTeamChallengePanel } from './team/JJTeamChallengePanel';
import { JJTeamChangePanel } from './team/JJTeamChangePanel';
import { JJTeamCreatePanel } from './team/JJTeamCreatePanel';
import { JJTeamFightDetailPanel } from './team/JJTeamFightDetailPanel';
import { JJTeamFightLastPanel } from './team/JJTeamFightLastPanel';
import { JJTeamHallPanel } from './team/JJTeamHallPanel';
import { JJTeamInfoPanel } from './team/JJTeamInfoPanel';
import { JJTeamInvatePanel } from './team/JJTeamInvatePanel';
import { JJTeamLastRankPanel } from './team/JJTeamLastRankPanel';
import { JJTeamRoleInfoPanel } from './team/JJTeamRoleInfoPanel';

/** The arenas across servers. */
handle('JjcCrossHandler', {
  // Accepted without any effect: the end of a season changes nothing on screen by itself.
  GC_JJC_CROSS_SEASON_END() {},

  // The message arrives as an object, while the panel takes separate arguments, so the order of
  // this list is what matters.
  GC_JJC_CROSS_HERO_INFO: ({ heroSimple, heroStatic, heroDynamic, skill, equips, strengthenLvs, fuWens }) =>
    HeroShareTipPanel.instance.GC_HERO_SHARE_DATA(...[heroSimple, heroStatic, heroDynamic, skill, equips, strengthenLvs, fuWens]),

  // The bout that begins may open the second screen, which then learns what to show.
  GC_JJC_CROSS_AFTER_FIGHT(...match) {
    // Positions 7, 8 and 9 of the message, counted from 0. Slicing loses the type of each
    // position, hence the cast. The end panel takes them in another order, with atkLen before
    // items.
    const [identityMax, items, atkLen] = match.slice(7) as [number, (typeof match)[8], number];
    BattleEndPanel.instance.GC_JJC_CROSS_AFTER_FIGHT(identityMax, atkLen, items);
    JJCChampionEndPanel.instance.GC_JJC_CROSS_AFTER_FIGHT(...match);
  },

  // One message for two rankings: isLast of exactly 1 goes to the rank panel, which gets no data
  // of the player's own, and any other value to the arena screen.
  GC_JJC_CROSS_QUERY(leftSec, topList, myData, isLast) {
    if (isLast === 1) JunZhuRankPanel.instance.GC_JJC_CROSS_QUERY(leftSec, topList);
    else JunZhuJJPanel.instance.GC_JJC_CROSS_QUERY(leftSec, topList, myData);
  },

  GC_JJC_CROSS_TARGET_FIND: (targets, leftFreeCnt) => JunZhuEnemyPanel.instance.GC_JJC_CROSS_TARGET_FIND(targets, leftFreeCnt),
  GC_JJC_CROSS_RECORD_QUERY: records => JunZhuRecordPanel.instance.GC_JJC_CROSS_RECORD_QUERY(records),
  // This and the next message end in the same panel, which has a separate method for each.
  GC_JJC_CROSS_RECORD_QUERY_LIST: (...bouts) => JJTeamFightDetailPanel.instance.GC_JJC_CROSS_RECORD_QUERY_LIST(...bouts),
  GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM: (...bouts) =>
    JJTeamFightDetailPanel.instance.GC_JJC_CROSS_RECORD_QUERY_LIST_TEAM(...bouts),
  // The names with an underscore are received but not passed on. The list goes first here, the
  // best rank second.
  GC_JJC_CROSS_DAY_REWARD_QUERY: (_jjcType, _type, bestRank, _leftSec, list) =>
    JunZhuRewardPanel.instance.GC_JJC_CROSS_DAY_REWARD_QUERY(list, bestRank),

  // Several panels can be waiting for these details, and the message does not say which one asked.
  // For ALLIES it goes to a single panel; a kind that is neither ALLIES nor LORDS is dropped.
  GC_JJC_CROSS_TARGET_DETAIL(jjcType, targetUuid, targetName, identity, unionName, zhandouli, defenceList) {
    if (jjcType === ALLIES)
      JJTeamRoleInfoPanel.instance.GC_JJC_CROSS_TARGET_DETAIL(
        ...[jjcType, targetUuid, targetName, identity, unionName, zhandouli, defenceList],
      );
    if (jjcType !== LORDS) return;
    const order = JunZhuChangePanel.instance;
    const duel = JunZhuAdjustPanel.instance;
    // The first panel found on stage takes the answer, the change panel before the adjust panel.
    // Only when neither is open does the player info get it, so turning the checks round would
    // matter if both were open.
    if (order.inStage()) order.GC_JJC_CROSS_TARGET_DETAIL(zhandouli, defenceList);
    else if (duel.inStage()) duel.GC_JJC_CROSS_TARGET_DETAIL(targetUuid, zhandouli, defenceList);
    else
      JunZhuPlayerInfo.instance.GC_JJC_CROSS_TARGET_DETAIL(targetUuid, targetName, identity, unionName, zhandouli, defenceList);
  },

  // Teams.

  GC_JJC_CROSS_QUERY_TEAM(jjcType, leftSec, topList, ownJifen, ownRank, ownZDL, isLast) {
    // Here any truthy isLast means the last ranking, and the value itself is passed on.
    if (isLast) JJTeamLastRankPanel.instance.GC_JJC_CROSS_QUERY_TEAM(topList, isLast);
    else JingjiTeamPanel.instance.GC_JJC_CROSS_QUERY_TEAM(jjcType, leftSec, topList, ownJifen, ownRank, ownZDL);
  },

  GC_JJC_CROSS_TEAM_QUERY(...team) {
    // The panel has to take the team in first, because the check below reads its member list.
    JJMyTeamPanel.instance.GC_JJC_CROSS_TEAM_QUERY(...team);
    // Whoever has none goes on looking for one.
    if (JJMyTeamPanel.instance.member.length === 0) return;
    // Must be read before the close below, since afterwards the panel would no longer count as
    // being on stage. Whoever had the create panel open is led on to the new team; for others the
    // two panels close and nothing opens.
    const isFounder = JJTeamCreatePanel.instance.inStage();
    JJTeamCreatePanel.instance.close();
    JJTeamHallPanel.instance.close();
    if (isFounder) JJMyTeamPanel.instance.open();
  },

  GC_JJC_CROSS_TEAM_EXIT(tip) {
    const arena = JingjiTeamPanel.instance;
    // The message matters only to a player who has the arena screen open on ALLIES; elsewhere
    // neither the tip nor a change of screen appears.
    if (!arena.inStage() || arena.type !== ALLIES) return;
    CenterBroadcast.show(tip);
    JJMyTeamPanel.instance.close();
    // Shows the arena anew after the team panel has gone, so that it no longer stands on the old
    // team.
    arena.show(ALLIES);
  },

  GC_JJC_CROSS_AFTER_FIGHT_TEAM(...match) {
    // Positions 9 and 13 of the message, counted from 0. A value added in front of them would
    // shift both without a type error if the types happen to fit.
    BattleEndPanel.instance.GC_JJC_CROSS_AFTER_FIGHT_TEAM(match[9], match[13]);
    JJCTeamEndPanel.instance.GC_JJC_CROSS_AFTER_FIGHT_TEAM(...match);
  },

  // As with the hero details, the fields are put in a fixed order for a method that takes separate
  // arguments.
  GC_JJC_CROSS_TARGET_DETAIL_TEAM_INFO: ({ identityMax, rank, zhandouli, jifen, teamName, joinZdl, member }) =>
    JJTeamInfoPanel.instance.GC_JJC_CROSS_TARGET_DETAIL_TEAM_INFO(
      ...[identityMax, rank, zhandouli, jifen, teamName, joinZdl, member],
    ),
  GC_JJC_CROSS_TARGET_DETAIL_TEAM: member => JJTeamChangePanel.instance.GC_JJC_CROSS_TARGET_DETAIL_TEAM(member),
  GC_JJC_CROSS_TEAM_QUERY_LIST: teams => JJTeamHallPanel.instance.GC_JJC_CROSS_TEAM_QUERY_LIST(teams),
  // Both lists of teams go to the hall panel, while the two lists of players below go to different
  // panels: applicants to the own team, possible members to the invitation.
  GC_JJC_CROSS_QUEST_INIV_LIST: teams => JJTeamHallPanel.instance.GC_JJC_CROSS_QUEST_INIV_LIST(teams),
  GC_JJC_CROSS_QUEST_APPLY_LIST: players => JJMyTeamPanel.instance.GC_JJC_CROSS_QUEST_APPLY_LIST(players),
  GC_JJC_CROSS_QUEST_MAY_LIST: players => JJTeamInvatePanel.instance.GC_JJC_CROSS_QUEST_MAY_LIST(players),
  GC_JJC_CROSS_TEAM_TARGET_FIND: (...targets) => JJTeamChallengePanel.instance.GC_JJC_CROSS_TEAM_TARGET_FIND(...targets),
  GC_JJC_CROSS_RECORD_QUERY_TEAM: records => JJTeamFightLastPanel.instance.GC_JJC_CROSS_RECORD_QUERY_TEAM(records),
});

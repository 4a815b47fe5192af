/*
 * Maps panel names to functions that bring each arena panel up directly, filled with sample data
 * where it needs some. Simple panels are just shown. Others need a panel beneath them first, or a
 * server message, which is imitated by calling the panel's own handler with invented values. The
 * sample rival is one shared object, so a panel that changed it would change it for the others
 * too.
 */
import { Hero } from '../../core';
import { JJC_CROSS_MEMBER_TEAM, JJC_CROSS_TEAM, Msg, RoleBase } from '../../net';
import { opened } from '../../ui';
import { ALLIES, LORDS } from './kinds';
import { QunYingRewardPanel } from './local/QunYingRewardPanel';
import { JJCChampionEndPanel } from './lord/JJCChampionEndPanel';
import { JunZhuAdjustPanel } from './lord/JunZhuAdjustPanel';
import { JunZhuChangePanel } from './lord/JunZhuChangePanel';
import { JunZhuEnemyPanel } from './lord/JunZhuEnemyPanel';
import { JunZhuJJPanel } from './lord/JunZhuJJPanel';
import { JunZhuPlayerInfo } from './lord/JunZhuPlayerInfo';
import { JunZhuRankPanel } from './lord/JunZhuRankPanel';
import { JingjiTeamPanel } from './team/JingjiTeamPanel';
import { JJCTeamEndPanel } from './team/JJCTeamEndPanel';
import { JJMyTeamPanel } from './team/JJMyTeamPanel';
import { JJTeamChallengePanel } from './team/JJTeamChallengePanel';
import { JJTeamChangePanel } from './team/JJTeamChangePanel';
import { JJTeamFightDetailPanel } from './team/JJTeamFightDetailPanel';
import { JJTeamInfoPanel } from './team/JJTeamInfoPanel';
import { JJTeamLastRankPanel } from './team/JJTeamLastRankPanel';
import { JJTeamRoleInfoPanel } from './team/JJTeamRoleInfoPanel';
import { TeamReceiveApplyPanel } from './team/TeamReceiveApplyPanel';
import { TeamReceiveInvatePanel } from './team/TeamReceiveInvatePanel';

const foe = Object.assign(new RoleBase(), { uuid: 'rival-24', name: '主公', lv: 92, head: 405010, headFrame: 1 });
const member = (roleBase: RoleBase, isMaster = 0) => Object.assign(new JJC_CROSS_TEAM(), { roleBase, isMaster });
/**
 * A function and not a constant, because Hero.roleBase has to be read when a panel is opened, not
 * when this module loads.
 */
const friends = () => [member(Hero.roleBase as RoleBase, 1), member(foe)];
const inviting = Object.assign(new JJC_CROSS_MEMBER_TEAM(), { teamName: '主公', zhandouli: 1_830_000, joinZdl: 850_000 });

export default {
  QunYingRewardPanel: () => {
    Msg.CG_JJC_QUERY();
    QunYingRewardPanel.instance.open();
  },
  JunZhuJJPanel: () => JunZhuJJPanel.instance.show(),
  JunZhuEnemyPanel: async () => {
    // Waits until the lord panel is up, since the next one is opened on top of it and is given no
    // data.
    await opened(JunZhuJJPanel.instance, () => JunZhuJJPanel.instance.show());
    JunZhuEnemyPanel.instance.open();
  },
  JunZhuRankPanel: () => JunZhuRankPanel.instance.show(9),
  JunZhuPlayerInfo: () => JunZhuPlayerInfo.instance.show(foe),
  JunZhuChangePanel: () => JunZhuChangePanel.instance.show(Hero.roleBase as RoleBase),
  JunZhuAdjustPanel: () => {
    // Set before show, which gets only the uuid and not the whole role.
    JunZhuAdjustPanel.instance.targetRoleBase = foe;
    JunZhuAdjustPanel.instance.show(11, foe.uuid);
  },
  // Sends only the request and opens nothing itself.
  JunZhuRewardPanel: () => Msg.CG_JJC_CROSS_REWARD_QUERY(LORDS, 1),
  JJTeamFightDetailPanel: () => JJTeamFightDetailPanel.instance.show(1, LORDS),
  JJCChampionEndPanel: async () => {
    const panel = JJCChampionEndPanel.instance;
    // Takes the place of the server's answer and comes before open, so the result is there when
    // the panel appears.
    panel.GC_JJC_CROSS_AFTER_FIGHT(1, Hero.roleBase as RoleBase, 2623, 15, foe, 2588, -15, 1, [], 0);
    panel.open();
    await opened(panel);
  },

  JingjiTeamPanel: () => JingjiTeamPanel.instance.show(ALLIES),
  JJTeamChallengePanel: async () => {
    // The team screen has to be up first, as with the lords above.
    await opened(JingjiTeamPanel.instance, () => JingjiTeamPanel.instance.show(ALLIES));
    JJTeamChallengePanel.instance.open();
  },
  JJTeamLastRankPanel: () => JJTeamLastRankPanel.instance.show(8),
  JJTeamInfoPanel: () => JJTeamInfoPanel.instance.show(1006),
  JJTeamChangePanel: () => JJTeamChangePanel.instance.show(4_830_000),
  JJTeamRoleInfoPanel: () => JJTeamRoleInfoPanel.instance.show(foe),
  TeamReceiveApplyPanel: () => TeamReceiveApplyPanel.instance.show([member(foe)]),
  TeamReceiveInvatePanel: () =>
    TeamReceiveInvatePanel.instance.show([Object.assign(inviting, { member: [member(foe, 1), member(foe)] })]),
  JJMyTeamPanel: () => {
    // Fills the panel before it opens; friends() puts the player first, as master.
    JJMyTeamPanel.instance.GC_JJC_CROSS_TEAM_QUERY(9001, 3_380_000, '云中三友', friends(), 5);
    JJMyTeamPanel.instance.open();
  },
  JJCTeamEndPanel: async () => {
    const panel = JJCTeamEndPanel.instance;
    // Teams of different size, two against three. The spread below passes them on as two separate
    // arguments.
    const teams = [friends(), [member(foe, 1), member(foe), member(foe)]] as const;
    panel.GC_JJC_CROSS_AFTER_FIGHT_TEAM(ALLIES, 0, 0, '云中三友', '主公', 2623, -12, 2588, 12, 1, ...teams, [], 0);
    panel.open();
    await opened(panel);
  },
};

/*
 * Passes the battlefield's server messages on to the panels that deal with them. State, points,
 * supplies and fight lines go to the main panel, other answers to the panel whose page they fill.
 * Nothing is stored here, and loading the module is what registers the entries. Two entries do
 * more than hand on: the reward flag goes to two panels, and a reward bag is shown according to
 * the outcome.
 */
import { handle } from '../../net';
import { RewardCommonPanel } from '../../ui';
import { BattlefieldArmyPanel } from './armies/BattlefieldArmyPanel';
import { BattleFieldArmyFailPanel, BattleFieldArmyOutLinePanel, BattleFieldArmySuccessPanel } from './armies/results';
import { BattlefieldMainPanel } from './BattlefieldMainPanel';
import { BattleFieldMapPanel } from './chapters/BattleFieldMapPanel';
import { BattlefieldLogPanel } from './log/BattlefieldLogPanel';
import { BattlefieldMonsterPanel } from './points/BattlefieldMonsterPanel';
import { BattlefieldQuickBattlePanel } from './points/BattlefieldQuickBattlePanel';
import { Result } from './result';
import { BattlefieldRankPanel } from './rewards/BattlefieldRankPanel';
import { BattlefieldRewardPanel } from './rewards/BattlefieldRewardPanel';
import { BattlefieldHelpPanel } from './support/BattlefieldHelpPanel';

const main = BattlefieldMainPanel.instance;

// The keys are the names of the messages. Calling through arrow functions keeps each panel as its
// method's own this, which a bare method reference would lose.
handle('GardenBattleHandler', {
  GC_GARDEN_BATTLE_QUERY: (...state) => main.GC_GARDEN_BATTLE_QUERY(...state),
  GC_GARDEN_BATTLE_POINT_LIST: list => main.GC_GARDEN_BATTLE_POINT_LIST(list),
  GC_GARDEN_BATTLE_FIGHT_LINE: list => main.GC_GARDEN_BATTLE_FIGHT_LINE(list),
  GC_GARDEN_BATTLE_ZCL_QUERY: (...supplies) => main.GC_GARDEN_BATTLE_ZCL_QUERY(...supplies),
  GC_GARDEN_BATTLE_BUY_ZCL_QUERY: (...offer) => main.GC_GARDEN_BATTLE_BUY_ZCL_QUERY(...offer),
  // The main panel keeps the flag for the dot on its button, even while it is off stage; the
  // reward panel is told separately.
  GC_GARDEN_BATTLE_REWARD_RED(redFlag) {
    main.GC_GARDEN_BATTLE_REWARD_RED(redFlag);
    BattlefieldRewardPanel.instance.GC_GARDEN_BATTLE_REWARD_RED(redFlag);
  },

  // Answers the request that the main panel sends when the player's figure stands before a point
  // he may fight.
  GC_GARDEN_BATTLE_MONSTER_DEATIL: (...point) => BattlefieldMonsterPanel.instance.GC_GARDEN_BATTLE_MONSTER_DEATIL(...point),
  // Answers the request behind the main panel's quick button.
  GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY: (...page) =>
    BattlefieldQuickBattlePanel.instance.GC_GARDEN_BATTLE_SAODANG_BATCH_QUERY(...page),
  GC_GARDEN_BATTLE_POS_DEATIL: (...armies) => BattlefieldArmyPanel.instance.GC_GARDEN_BATTLE_POS_DEATIL(...armies),

  GC_GARDEN_BATTLE_REWARD_BAG_QUERY: list => BattleFieldArmyOutLinePanel.instance.show(list),
  // A win or a defeat shows the whole list. Without an outcome only the first item is shown, and
  // an empty list shows nothing, which also keeps list[0] from being read when it isn't there.
  // Other results show nothing.
  GC_GARDEN_BATTLE_REWARD_BAG_GET(list, isWin) {
    if (isWin === Result.WON) BattleFieldArmySuccessPanel.instance.show(list);
    else if (isWin === Result.LOST) BattleFieldArmyFailPanel.instance.show(list);
    else if (isWin === Result.NONE && list.length > 0) RewardCommonPanel.instance.show(list[0].item);
  },

  GC_GARDEN_BATTLE_QUERY_LIST: (...chapters) => BattleFieldMapPanel.instance.GC_GARDEN_BATTLE_QUERY_LIST(...chapters),
  GC_GARDEN_BATTLE_BOARD_LIST: isMobai => BattlefieldRankPanel.instance.GC_GARDEN_BATTLE_BOARD_LIST(isMobai),
  GC_GARDEN_BATTLE_BOARD_REWARD_QUERY: (rank, list) =>
    BattlefieldRankPanel.instance.GC_GARDEN_BATTLE_BOARD_REWARD_QUERY(rank, list),
  GC_GARDEN_BATTLE_REWARD_QUERY: (...page) => BattlefieldRewardPanel.instance.GC_GARDEN_BATTLE_REWARD_QUERY(...page),
  GC_GARDEN_BATTLE_CHARGE_QUERY: (...page) => BattlefieldRewardPanel.instance.GC_GARDEN_BATTLE_CHARGE_QUERY(...page),
  GC_GARDEN_BATTLE_HELP_SEND_QUERY: (level, sent) => BattlefieldHelpPanel.instance.GC_GARDEN_BATTLE_HELP_SEND_QUERY(level, sent),
  GC_GARDEN_BATTLE_HELP_USE_QUERY: (most, heroes) => BattlefieldHelpPanel.instance.GC_GARDEN_BATTLE_HELP_USE_QUERY(most, heroes),
  GC_GARDEN_BATTLE_RECORD: list => BattlefieldLogPanel.instance.GC_GARDEN_BATTLE_RECORD(list),
  GC_GARDEN_BATTLE_RECORD_PERSON: list => BattlefieldLogPanel.instance.GC_GARDEN_BATTLE_RECORD_PERSON(list),
});

/*
 * Passes the server's messages about the ladder on to the panels that show them. Several messages
 * touch two panels, since the main panel keeps the red marks for rewards and the pass that are
 * shown elsewhere. The replies to a failed match and to bought stamina go further and act for the
 * player, but only while the main panel has not gone on.
 */
import { handle } from '../../../net';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { JJTeamFightDetailPanel } from '../team/JJTeamFightDetailPanel';
import { KingWarMainPanel } from './KingWarMainPanel';
import { KingWarMatchPanel } from './KingWarMatchPanel';
import { KingWarRecordPanel } from './KingWarRecordPanel';
import { KingWarRewardPanel } from './KingWarRewardPanel';
import { editLineUp } from './lineUp';
import { KingWarOrderBuyPanel } from './pass/KingWarOrderBuyPanel';
import { KingWarOrderPanel } from './pass/KingWarOrderPanel';

/**
 * The one refusal that is acted on; other codes are passed over without a word.
 */
const NO_LINE_UP = 1;
const RANKS = 3;
const SERIES = 0;

handle('KingBattleHandler', {
  GC_KINGBATTLE_QUERY: (data, loveIcon) => KingWarMainPanel.instance.GC_KINGBATTLE_QUERY(data, loveIcon),
  GC_KINGBATTLE_WARORDER_RED: warOrderRed => KingWarMainPanel.instance.onWarOrderRedUpdate(warOrderRed > 0),
  GC_KINGBATTLE_WARORDER_QUERY: (data, list) => KingWarOrderPanel.instance.GC_KINGBATTLE_WARORDER_QUERY(data, list),
  GC_KINGBATTLE_WARORDER_BUY_QUERY: (...offer) => KingWarOrderBuyPanel.instance.GC_KINGBATTLE_WARORDER_BUY_QUERY(...offer),

  GC_KINGBATTLE_MATCH(me, target) {
    // The last one may have been left before its end.
    BattleEndPanel.instance.championIndex = 0;
    KingWarMatchPanel.instance.start(me, target);
  },

  // The sixth value decides the red mark, so this depends on the order of the message's fields.
  GC_KINGBATTLE_REWARD_QUERY(...goals) {
    KingWarRewardPanel.instance.GC_KINGBATTLE_REWARD_QUERY(...goals);
    KingWarMainPanel.instance.onRedUpdate(goals[5] > 0);
  },

  GC_KINGBATTLE_DO_SURE() {},

  GC_KINGBATTLE_WARORDER_BUY_OK(data) {
    KingWarOrderPanel.instance.GC_KINGBATTLE_WARORDER_BUY_OK(data);
    KingWarOrderBuyPanel.instance.close();
  },

  GC_KINGBATTLE_LOGS: list => KingWarRecordPanel.instance.GC_KINGBATTLE_LOGS(list),

  GC_KINGBATTLE_REWARD_RANK(score, lvName, rank, list, reds) {
    KingWarRewardPanel.instance.GC_KINGBATTLE_REWARD_RANK(RANKS, score, lvName, rank, list, reds);
    KingWarMainPanel.instance.onRedUpdate(reds > 0);
  },

  // The detail panel belongs to the team arena, so the leading SERIES is added here and is not
  // part of the message.
  GC_KINGBATTLE_LOG_QUERY: (...series) => JJTeamFightDetailPanel.instance.GC_JJC_CROSS_RECORD_QUERY_LIST(SERIES, ...series),
  GC_KINGBATTLE_AFTER_FIGHT_TEAM: (id, teamCnt) => BattleEndPanel.instance.GC_JKINGBATTLE_AFTER_FIGHT_TEAM(id, teamCnt),

  GC_KINGBATTLE_TILI_BUY() {
    const main = KingWarMainPanel.instance;
    // Goes straight into the match only if btn_start_flag is set; otherwise the purchase has no
    // further effect here.
    if (main.btn_start_flag && !main.hasGoneOn()) main.directStart();
  },

  GC_KINGBATTLE_MATCH_ERR(ret) {
    if (ret === NO_LINE_UP && !KingWarMainPanel.instance.hasGoneOn()) editLineUp();
  },
});

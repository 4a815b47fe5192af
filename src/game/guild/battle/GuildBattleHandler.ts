import { LangManager } from '../../../core';
import { handle } from '../../../net';
import { CenterBroadcast } from '../../../ui';
import { GuildBattleDetailPanel } from './GuildBattleDetailPanel';
import { GuildBattleIng } from './GuildBattleIng';
import { GuildBattlePanel } from './GuildBattlePanel';
import { GuildBattleRankPanel } from './GuildBattleRankPanel';
import { GuildBattleRecordPanel } from './GuildBattleRecordPanel';
import { GuildBattleResult } from './GuildBattleResult';
import { GuildBattleRewardPanel } from './GuildBattleRewardPanel';
import { GuildBattleSetTeam } from './GuildBattleSetTeam';

const screen = GuildBattlePanel.instance;
const detail = GuildBattleDetailPanel.instance;
const ACCEPTED = 1;

function endBattle(): void {
  if (GuildBattleIng.instance.inStage()) GuildBattleIng.instance.close();
}

/** What the hall is told counts only while it is seen. A battle that was refused is answered so, too. */
const inHall =
  <Args extends unknown[]>(show: (...args: Args) => void) =>
  (...args: Args) => {
    endBattle();
    if (screen.isInHall) show(...args);
  };

handle('UnionHandler', {
  GC_UNION_WAR_QUERY(...told): void {
    endBattle();
    screen.GC_UNION_WAR_QUERY(...told);
  },

  GC_UNION_WAR_NORMOL_QUERY: inHall((...match) => screen.hall.showMatch(...match)),
  GC_UNION_WAR_RIVAL: inHall((rival, teams) => screen.hall.showRival(rival, teams)),
  GC_UNION_WAR_REST_QUERY: inHall((pairs, seconds) => screen.hall.showPairs(pairs, seconds)),
  GC_UNION_WAR_FINAL_MATCH: inHall((seconds, running) => screen.hall.showRounds(seconds, running)),
  GC_UNION_WAR_SET_TEAM: (_flag, marks) => GuildBattleSetTeam.instance.GC_UNION_WAR_SET_TEAM(marks),
  GC_UNION_WAR_REPLAY_QUERY: records => GuildBattleRecordPanel.instance.GC_UNION_WAR_REPLAY_QUERY(records),

  GC_UNION_WAR_REPLAY_DETAIL_QUERY(...header): void {
    endBattle();
    detail.GC_UNION_WAR_REPLAY_DETAIL_QUERY(...header);
  },

  GC_UNION_WAR_REPLAY_DETAIL_FENBAO: (isEnd, duels) => detail.GC_UNION_WAR_REPLAY_DETAIL_FENBAO(isEnd, duels),
  GC_UNION_WAR_RANK_QUERY: (ranks, own) => GuildBattleRankPanel.instance.GC_UNION_WAR_RANK_QUERY(ranks, own),
  GC_UNION_WAR_REWARD_QUERY: (...told) => GuildBattleRewardPanel.instance.GC_UNION_WAR_REWARD_QUERY(...told),
  GC_UNION_WAR_FINAL_RECORD_QUERY: (flag, matches) => GuildBattleResult.instance.GC_UNION_WAR_FINAL_RECORD_QUERY(flag, matches),

  /** The player has followed an invitation in the chat. */
  GC_UNION_WAR_GET_INVITE(type, text): void {
    if (type === ACCEPTED) screen.show();
    else CenterBroadcast.show(LangManager.getLang(text));
  },
});

/*
 * Hands the messages of the guild war to the panels that show them. Those for the battle screen,
 * and the header of a replay, go through afterBattle(), which first ends the fight on display; the
 * others are passed on as they are. No state is kept here.
 */
import { LangManager } from '../../../core';
import { handle } from '../../../net';
import { CenterBroadcast } from '../../../ui';
import { features } from '../../features';
import { GuildBattleDetailPanel } from './GuildBattleDetailPanel';
import { GuildBattlePanel } from './GuildBattlePanel';
import { GuildBattleRankPanel } from './GuildBattleRankPanel';
import { GuildBattleRecordPanel } from './GuildBattleRecordPanel';
import { GuildBattleResult } from './GuildBattleResult';
import { GuildBattleRewardPanel } from './GuildBattleRewardPanel';
import { GuildBattleSetTeam } from './GuildBattleSetTeam';

const screen = GuildBattlePanel.instance;
const detail = GuildBattleDetailPanel.instance;
const ACCEPTED = 1;

/** Ends the battle that is seen: one that was refused is answered by what the hall shows. */
const afterBattle =
  <Args extends unknown[]>(show: (...args: Args) => void) =>
  (...args: Args) => {
    // Comes before show(), so the fight is over even if showing the answer fails.
    screen.destoryBattleMagic();
    show(...args);
  };

// Each entry calls the method on its panel instead of passing the bare method, which would lose
// its `this`.
handle('UnionHandler', {
  GC_UNION_WAR_QUERY: afterBattle((...told) => screen.GC_UNION_WAR_QUERY(...told)),
  GC_UNION_WAR_NORMOL_QUERY: afterBattle((...match) => screen.GC_UNION_WAR_NORMOL_QUERY(...match)),
  GC_UNION_WAR_RIVAL: afterBattle((...rival) => screen.GC_UNION_WAR_RIVAL(...rival)),
  GC_UNION_WAR_REST_QUERY: afterBattle((...pairs) => screen.GC_UNION_WAR_REST_QUERY(...pairs)),
  GC_UNION_WAR_FINAL_MATCH: afterBattle((...rounds) => screen.GC_UNION_WAR_FINAL_MATCH(...rounds)),
  GC_UNION_WAR_SET_TEAM: (flag, marks) => GuildBattleSetTeam.instance.GC_UNION_WAR_SET_TEAM(flag, marks),
  GC_UNION_WAR_REPLAY_QUERY: records => GuildBattleRecordPanel.instance.GC_UNION_WAR_REPLAY_QUERY(records),

  GC_UNION_WAR_REPLAY_DETAIL_QUERY: afterBattle((...header) => detail.GC_UNION_WAR_REPLAY_DETAIL_QUERY(...header)),
  // Needs no afterBattle(): the header that comes before the parts has already ended the fight.
  GC_UNION_WAR_REPLAY_DETAIL_FENBAO: (isEnd, duels) => detail.GC_UNION_WAR_REPLAY_DETAIL_FENBAO(isEnd, duels),
  GC_UNION_WAR_RANK_QUERY: (ranks, own) => GuildBattleRankPanel.instance.GC_UNION_WAR_RANK_QUERY(ranks, own),
  GC_UNION_WAR_REWARD_QUERY: (...told) => GuildBattleRewardPanel.instance.GC_UNION_WAR_REWARD_QUERY(...told),
  GC_UNION_WAR_FINAL_RECORD_QUERY: (flag, matches) => GuildBattleResult.instance.GC_UNION_WAR_FINAL_RECORD_QUERY(flag, matches),

  /** The player has followed an invitation in the chat. He may have gone on from there. */
  GC_UNION_WAR_GET_INVITE(type, text): void {
    // Any type but 1 is a refusal, and its text is shown. If there is no chat panel, nobody can
    // have gone on from it, so the battle screen opens.
    if (type !== ACCEPTED) CenterBroadcast.show(LangManager.getLang(text));
    else if (!features.ChatPanel?.hasGoneOn()) screen.show();
  },
});

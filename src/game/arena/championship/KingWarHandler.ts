/*
 * Passes each message of KingWarHandler on to the panel or dialog that deals with it, and holds no
 * state or logic of its own. The targets are single instances, so an answer reaches the same
 * object that sent the query. Importing this module also loads those panels, and with them the
 * lines that put some of them into features.
 */
import { handle } from '../../../net';
import { KingWarMainPanel } from '../ladder/KingWarMainPanel';
import { GodsWarMyGuessListPanel } from './bets/GodsWarMyGuessListPanel';
import { KWDFGuessPanel } from './bets/KWDFGuessPanel';
import { KWDFZhuRecordDialog } from './bets/KWDFZhuRecordDialog';
import { KWDFZhuweiDialog } from './bets/KWDFZhuweiDialog';
import { KWDianfGuessRewardPanel } from './bets/KWDianfGuessRewardPanel';
import { KWDFMingrenDialog } from './fame/KWDFMingrenDialog';
import { KWDFYanhuaDialog } from './fame/KWDFYanhuaDialog';
import { KWDFMyPanel } from './KWDFMyPanel';
import { KWDFProgressPanel } from './KWDFProgressPanel';
import { KWDFSaichengDialog } from './KWDFSaichengDialog';
import { KWDFVideoDialog } from './KWDFVideoDialog';
import { KWDianfRankRewardPanel } from './KWDianfRankRewardPanel';

/**
 * Taken once, as several messages go to each of these two.
 */
const guess = KWDFGuessPanel.instance;
const fame = KWDFMingrenDialog.instance;

// Arrows call each method on its instance; a method handed over bare would lose its this.
handle('KingWarHandler', {
  // The one answer here that goes to the panel of the ladder.
  GC_KINGWAR_GOD_DOOR_QUERY: (...door) => KingWarMainPanel.instance.GC_KINGWAR_GOD_DOOR_QUERY(...door),
  GC_KINGWAR_GOD_MYMATCH_QUERY: (...match) => KWDFMyPanel.instance.GC_KINGWAR_GOD_MYMATCH_QUERY(...match),
  // Named one by one, so a further argument has to be added on both sides of the arrow; the
  // entries with a spread pass it on by themselves.
  GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY: (group, roles, myZu, pairs, state, leftTime, round) =>
    KWDFProgressPanel.instance.GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY(group, roles, myZu, pairs, state, leftTime, round),
  GC_KINGWAR_SAICHENG_QUERY: (list, day) => KWDFSaichengDialog.instance.GC_KINGWAR_SAICHENG_QUERY(list, day),
  GC_KINGWAR_GOD_COMBATVIDEO_QUERY: (...match) => KWDFVideoDialog.instance.GC_KINGWAR_GOD_COMBATVIDEO_QUERY(...match),
  GC_KINGWAR_GOD_RANK_REWARD: list => KWDianfRankRewardPanel.instance.GC_KINGWAR_GOD_RANK_REWARD(list),

  GC_KINGWAR_GOD_JINGCAI: (...match) => guess.GC_KINGWAR_GOD_JINGCAI(...match),
  GC_KINGWAR_GOD_JINGCAI_CHECK: pei => guess.GC_KINGWAR_GOD_JINGCAI_CHECK(pei),
  GC_KINGWAR_GOD_JINGCAI_DO: (...bet) => guess.GC_KINGWAR_GOD_JINGCAI_DO(...bet),
  GC_KINGWAR_GOD_JINGCAI_RECORD: list => GodsWarMyGuessListPanel.instance.GC_KINGWAR_GOD_JINGCAI_RECORD(list),
  GC_KINGWAR_GOD_JINGCAI_WIN: (...result) => KWDianfGuessRewardPanel.instance.GC_KINGWAR_GOD_JINGCAI_WIN(...result),

  // The page of cheers belongs to the same panel as the bets, while giving cheers and their record
  // have dialogs of their own.
  GC_KINGWAR_ZHUWEI_QUERY: (...page) => guess.GC_KINGWAR_ZHUWEI_QUERY(...page),
  GC_KINGWAR_ZHUWEI_DO_QUERY: (list, add) => KWDFZhuweiDialog.instance.GC_KINGWAR_ZHUWEI_DO_QUERY(list, add),
  GC_KINGWAR_ZHUWEI_RECORD: list => KWDFZhuRecordDialog.instance.GC_KINGWAR_ZHUWEI_RECORD(list),

  GC_KINGWAR_MINGREN_LOGIC: (...hall) => fame.GC_KINGWAR_MINGREN_LOGIC(...hall),
  GC_KINGWAR_MINGREN_MIDDLE: list => fame.GC_KINGWAR_MINGREN_MIDDLE(list),
  GC_KINGWAR_GOD_MOBAI_DO: (rank, descList) => fame.GC_KINGWAR_GOD_MOBAI_DO(rank, descList),
  // Only this query goes to its own dialog; the two answers after it go to the hall.
  GC_KINGWAR_MINGREN_LIHUA_QUERY: (...gifts) => KWDFYanhuaDialog.instance.GC_KINGWAR_MINGREN_LIHUA_QUERY(...gifts),
  GC_KINGWAR_MINGREN_LIHUA_DO: (rank, red) => fame.GC_KINGWAR_MINGREN_LIHUA_DO(rank, red),
  GC_KINGWAR_MINGREN_LIHUA_GET: (desc, items) => fame.GC_KINGWAR_MINGREN_LIHUA_GET(desc, items),
});

/*
 * Passes the server's answers about the climb on to the screen that shows them. The screens are
 * singletons, so an answer reaches them whether or not they are open, and each decides for itself
 * what to do then.
 */
import { type Handlers, handle } from '../../../net';
import { FLClimbtowerPanel } from './FLClimbtowerPanel';
import { FLCtRewardPanel } from './FLCtRewardPanel';
import { FLZavoRankPanel } from './FLZavoRankPanel';

export const TaipinghuanjingHandler = {
  // The order changes here: finishLv comes fourth from the server but last to the panel. All four
  // levels and ranks are plain numbers, so the compiler would not notice a mix-up.
  GC_TPHUANJING_QUERY: (leftTime, tarLv, maxLv, finishLv, list, top, myRank) =>
    FLClimbtowerPanel.instance.GC_TPHUANJING_QUERY(leftTime, tarLv, maxLv, list, top, myRank, finishLv),

  GC_TPHUANJING_SHOW_REWARD: (...next) => FLClimbtowerPanel.instance.GC_TPHUANJING_SHOW_REWARD(...next),
  GC_TPHUANJING_DAYRANK_REWARD: items => FLClimbtowerPanel.instance.GC_TPHUANJING_DAYRANK_REWARD(items),
  GC_TPHUANJING_REWARD_QUERY: (...told) => FLCtRewardPanel.instance.GC_TPHUANJING_REWARD_QUERY(...told),
  GC_TPHUANJING_BOARD_QUERY: (...board) => FLZavoRankPanel.instance.GC_TPHUANJING_BOARD_QUERY(...board),

  // The screens don't use these answers.
  GC_TPHUANJING_BOARD_RANK_QUERY() {},
  GC_TPHUANJING_DAYRANK_REWARD_QUERY() {},
  GC_TPHUANJING_FIGHT_QUERY() {},
  GC_TPHUANJING_REWARD_GET() {},
} satisfies Handlers['TaipinghuanjingHandler'];

handle('TaipinghuanjingHandler', TaipinghuanjingHandler);

/*
 * Receives the messages of the arena on the own server and passes them to the panels concerned.
 * Two of them feed more than one panel: the list of activities and the state of the arena.
 */
import { handle } from '../../net';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { GamePlayListPanel } from '../playList/GamePlayListPanel';
import { JingJiDoor } from './JingJiDoor';
import { ChooseEnemyPanel } from './local/ChooseEnemyPanel';
import { QunYingJJPanel } from './local/QunYingJJPanel';
import { QunYingRecordPanel } from './local/QunYingRecordPanel';
import { QunYingRewardPanel } from './local/QunYingRewardPanel';

handle('JjcHandler', {
  // The play list also gets copyList; the door takes the first list alone.
  GC_JJC_ACT_LIST(list, copyList) {
    GamePlayListPanel.instance.GC_JJC_ACT_LIST(list, copyList);
    JingJiDoor.instance.GC_JJC_ACT_LIST(list);
  },

  GC_JJC_QUERY(leftSec, topList, ownJifen, ownRank, ownZDL, maxCnt, leftFreeCnt, loveIcon) {
    // The panel's order differs from the message: loveIcon comes forward, and leftFreeCnt stands
    // before maxCnt. The last two are both counts, so a swap would be easy to miss.
    QunYingJJPanel.instance.GC_JJC_QUERY(leftSec, topList, ownJifen, ownRank, ownZDL, loveIcon, leftFreeCnt, maxCnt);
    QunYingRewardPanel.instance.GC_JJC_QUERY(ownRank);
  },

  GC_JJC_TARGET_FIND: (targetList, leftFreeCnt) => ChooseEnemyPanel.instance.GC_JJC_TARGET_FIND(targetList, leftFreeCnt),
  GC_JJC_RECORD_QUERY: (records, leftFreeCnt) => QunYingRecordPanel.instance.GC_JJC_RECORD_QUERY(records, leftFreeCnt),
  GC_JJC_DAY_REWARD_QUERY: (...rewards) => QunYingRewardPanel.instance.GC_JJC_DAY_REWARD_QUERY(...rewards),
  GC_JJC_AFTER_FIGHT: items => BattleEndPanel.instance.GC_JJC_AFTER_FIGHT(items),
  GC_JJC_SEASON_END() {},
});

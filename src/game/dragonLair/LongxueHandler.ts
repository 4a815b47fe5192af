/*
 * Passes the server's messages about the lair on to the shared data and to the panels that show
 * them. Where a message changes DragonLairData, that is updated first and the panels are told
 * afterwards, because a panel such as the team dialog draws from the data and not from the
 * message. Other messages go straight to the panel they concern.
 */
import { CombatDefine } from '../../core';
import { handle } from '../../net';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { DragonLairData } from './DragonLairData';
import { DragonLairInfoPanel } from './DragonLairInfoPanel';
import { DragonLairListPanel } from './DragonLairListPanel';
import { DragonLairMainPanel } from './DragonLairMainPanel';
import { DragonLairPreRewardPanel } from './DragonLairPreRewardPanel';
import { DragonLairRankPanel } from './DragonLairRankPanel';
import { DragonLairTeamPanel } from './DragonLairTeamPanel';

const map = DragonLairMainPanel.instance;
const mine = DragonLairListPanel.instance;

handle('LongxueHandler', {
  GC_LONGXUE_ONCE(_index, ...lair) {
    DragonLairData.GC_LONGXUE_ONCE(...lair);
    map.GC_LONGXUE_ONCE();
  },
  GC_LONGXUE_CITY_LIST(index, list) {
    DragonLairData.GC_LONGXUE_CITY_LIST(index, list);
    map.GC_LONGXUE_CITY_LIST();
  },
  GC_LONGXUE_INFO(...info) {
    // The fields come by position: the third, fourth, seventh and ninth are kept in the data,
    // while the map gets the whole message. Shifting a comma here would silently mix up stamina
    // and times.
    const [, , tiliCnt, tiliCntMax, , , leftTime, , actLeftTime] = info;
    DragonLairData.GC_LONGXUE_INFO(tiliCnt, tiliCntMax, leftTime, actLeftTime);
    map.GC_LONGXUE_INFO(...info);
    DragonLairTeamPanel.instance.GC_LONGXUE_INFO();
  },
  GC_LONGXUE_CITY_CHANGE(maxIndex, index, city) {
    DragonLairData.GC_LONGXUE_CITY_CHANGE(maxIndex, index, city);
    map.GC_LONGXUE_CITY_CHANGE(maxIndex, index, city);
    mine.GC_LONGXUE_CITY_CHANGE(index, city.id);
  },
  GC_LONGXUE_MOVE: (...move) => map.GC_LONGXUE_MOVE(...move),
  GC_LONGXUE_BUYCNT_QUERY: (item, price, count, most) => map.GC_LONGXUE_BUYCNT_QUERY(item, price, count, most),
  // The new stamina comes by itself.
  GC_LONGXUE_BUYCNT() {},
  GC_LONGXUE_SIMPLE_BOARD: list => map.GC_LONGXUE_SIMPLE_BOARD(list),
  GC_LONGXUE_DOT(flag) {
    map.GC_LONGXUE_DOT(flag);
    DragonLairRankPanel.instance.GC_LONGXUE_DOT(flag);
  },
  // No seat is at stake yet, so the parameter is empty. Saving this line-up is what lets the
  // player into the lair for the first time.
  GC_LONGXUE_FIRST: () => ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE62, ''),
  GC_LONGXUE_DETAIL: (...detail) => mine.GC_LONGXUE_DETAIL(...detail),
  GC_LONGXUE_CLOSE_DETAIL: () => mine.GC_LONGXUE_CLOSE_DETAIL(),
  GC_LONGXUE_TARGET: (roleBase, data) => DragonLairTeamPanel.instance.GC_LONGXUE_TARGET(roleBase, data),
  GC_LONGXUE_LOG: list => DragonLairInfoPanel.instance.GC_LONGXUE_LOG(list),
  GC_LONGXUE_BOARD(list, myRank, preview) {
    DragonLairPreRewardPanel.instance.GC_LONGXUE_BOARD(myRank, preview);
    DragonLairRankPanel.instance.GC_LONGXUE_BOARD(list, myRank, preview);
  },
  GC_LONGXUE_DABIAO: (list, jifen, id) => DragonLairRankPanel.instance.GC_LONGXUE_DABIAO(list, jifen, id),
});

/*
 * Passes the server's world war messages on to the stored state in WorldWarLogic and to the
 * panels. Where both need a message, the logic gets it first, so that the panel finds the new
 * state. Answers wrapped in onMap are dropped once the map is off the stage. The question about
 * buying stamina is the one handled here, with a dialog whose callback sends the purchase.
 */
import { Hero, ItemDefine, LangManager, RoleAttr } from '../../core';
import { askOnce, type Handlers, handle, Msg } from '../../net';
import { CenterBroadcast, CommonBuyPanel } from '../../ui';
import { ProblemPanel } from './stops/ProblemPanel';
import { WarBaoKuPanel } from './stops/WarBaoKuPanel';
import { WarLogPanel } from './stops/WarLogPanel';
import { WarMarketPanel } from './stops/WarMarketPanel';
import { WarRewardPanel } from './WarRewardPanel';
import { WorldWarLogic } from './WorldWarLogic';
import { WorldWarPanel } from './WorldWarPanel';

type Answers = Handlers['WorldWarHandler'];

const DIAMONDS = `res/image/com/equipment/${ItemDefine.ITEM_ZUANSHI}.png`;

/** Asks how much stamina the player wants to buy. */
function askForStamina(...[itemData, price, curCnt, maxCnt]: Parameters<Answers['GC_WORLDWAR_BUYCNT_QUERY']>): void {
  // A function and not a number, so the purchase is checked against what the player holds at that
  // moment and not when the dialog opened.
  const held = () => Hero.getAttr(RoleAttr.ZUANSHI);
  const buy = (count: number) => {
    // With 100 held and a price of 30, a count of 3 costs 90 and is sent, while 4 would cost 120
    // and brings the message.
    if (held() === 0 || count === 0 || count * price > held()) CenterBroadcast.show(LangManager.getLang('元宝不足'));
    else askOnce('GC_WORLDWAR_BUYCNT', () => Msg.CG_WORLDWAR_BUYCNT(count));
  };
  // What is left to buy: 10 allowed and 8 bought leave 2. Should more be bought than allowed, the
  // limit is 0 and not negative.
  CommonBuyPanel.instance.setMaxCnt(Math.max(maxCnt - curCnt, 0));
  CommonBuyPanel.instance.show(itemData, DIAMONDS, price, held(), buy, 1, false, true);
}

/** For what opens with the answer: the player may have left the map meanwhile. */
const onMap =
  <Answer extends unknown[]>(show: (...answer: Answer) => void) =>
  (...answer: Answer): void => {
    // Looked up when the answer arrives, not when the table is built.
    if (WorldWarPanel.instance.inStage()) show(...answer);
  };

export const WorldWarHandler: Answers = {
  GC_WORLDWAR_QUERY(list, info) {
    WorldWarLogic.GC_WORLDWAR_QUERY(list, info);
    WorldWarPanel.instance.GC_WORLDWAR_QUERY();
  },
  GC_WORLDWAR_BUILD_UPDATE(data) {
    WorldWarLogic.GC_WORLDWAR_BUILD_UPDATE(data);
    WorldWarPanel.instance.GC_WORLDWAR_BUILD_UPDATE(data);
  },
  GC_WORLDWAR_BUILD_COMMON: data => WorldWarLogic.GC_WORLDWAR_BUILD_COMMON(data),
  GC_WORLDWAR_REFRESH_CNT: (cnt, cntTime) => WorldWarPanel.instance.GC_WORLDWAR_REFRESH_CNT(cnt, cntTime),
  GC_WORLDWAR_REFRESH: () => WorldWarPanel.instance.GC_WORLDWAR_REFRESH(),
  GC_WORLDWAR_BUYCNT_QUERY: askForStamina,
  // The new stamina comes by itself.
  GC_WORLDWAR_BUYCNT() {},

  GC_WORLDWAR_REWARD_LIST: (...answer) => WarRewardPanel.instance.GC_WORLDWAR_REWARD_LIST(...answer),
  GC_WORLDWAR_REWARD_GET(id, rewardRed) {
    // The first place belongs to the worship mark, about which this answer says nothing, hence
    // undefined.
    WorldWarLogic.upDateHeZhanRedPoint(undefined, rewardRed);
    WarRewardPanel.instance.GC_WORLDWAR_REWARD_GET(id);
  },
  GC_WORLDWAR_BOARD_LIST: (...answer) => WarRewardPanel.instance.GC_WORLDWAR_BOARD_LIST(...answer),
  GC_WORLDWAR_BOARD_MOBAI(mobaiRed) {
    WorldWarLogic.upDateHeZhanRedPoint(mobaiRed);
    WarRewardPanel.instance.GC_WORLDWAR_BOARD_MOBAI(mobaiRed);
  },
  GC_WORLDWAR_BOARD_REWARD_LIST: list => WarRewardPanel.instance.GC_WORLDWAR_BOARD_REWARD_LIST(list),

  GC_WORLDWAR_QUESTION_QUERY: onMap((...answer) => ProblemPanel.instance.GC_WORLDWAR_QUESTION_QUERY(...answer)),
  // Not wrapped in onMap: the result goes to the panel whether or not the map is on stage.
  GC_WORLDWAR_QUESTION_ANSWER: id => ProblemPanel.instance.GC_WORLDWAR_QUESTION_ANSWER(id),
  GC_WORLDWAR_BUILD_BAOKU: onMap((...answer) => WarBaoKuPanel.instance.GC_WORLDWAR_BUILD_BAOKU(...answer)),
  GC_WORLDWAR_BAOKU_GET: (...answer) => WarBaoKuPanel.instance.GC_WORLDWAR_BAOKU_GET(...answer),
  GC_WORLDWAR_LOGS: onMap(logs => WarLogPanel.instance.GC_WORLDWAR_LOGS(logs)),
  GC_WORLDWAR_BUILD_SHOP: onMap((...answer) => WarMarketPanel.instance.GC_WORLDWAR_BUILD_SHOP(...answer)),
  GC_WORLDWAR_SHOP_BUY: (...answer) => WarMarketPanel.instance.GC_WORLDWAR_SHOP_BUY(...answer),
};

// Runs on import, so loading the module is enough to register the table.
handle('WorldWarHandler', WorldWarHandler);

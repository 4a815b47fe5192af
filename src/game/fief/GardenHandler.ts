/*
 * Passes the server's answers about the fief on to the panels that show them. Answers with one
 * receiver are handed over as they come; the others are stored first, refresh several panels or
 * are sorted by type. The table is registered under its name when the module loads, and the panels
 * are reached through their single instances.
 */
import { Hero, ItemDefine, RoleAttr } from '../../core';
import { askOnce, type Handlers, handle, Msg } from '../../net';
import { CommonBuyPanel, MoneyItem } from '../../ui';
import { FiefBossPanel } from './expedition/FiefBossPanel';
import { FiefEnemyPanel } from './expedition/FiefEnemyPanel';
import { FiefExpeditionPanel } from './expedition/FiefExpeditionPanel';
import { FiefData } from './FiefData';
import { FiefAttributeTips } from './home/FiefAttributeTips';
import { FiefCreatePanel } from './home/FiefCreatePanel';
import { FiefPanel } from './home/FiefPanel';
import { FiefUpgradePanel } from './home/FiefUpgradePanel';
import { FiefChallengePanel } from './raids/FiefChallengePanel';
import { FiefSearchPanel } from './raids/FiefSearchPanel';

/** Orders are sold by so many. */
const ORDERS = 5;

/** Copies of this type are the chief's. */
const CHIEF = 4;

export const GardenHandler: Partial<Handlers['GardenHandler']> = {
  // FiefData comes first: the updates after it are not given the new number of orders, so they
  // depend on what is stored.
  GC_GARDEN_QUERY(mainLv, mainCity, builds, mines, violet, dot) {
    FiefData.GC_GARDEN_QUERY(mainLv, mainCity, builds, mines, violet);
    FiefPanel.instance.GC_GARDEN_QUERY(dot);
    MoneyItem.updateType(MoneyItem.ZILUOLAN);
    // The call goes to all three, open or not; FiefBossPanel, for one, checks for itself whether
    // it is on stage.
    for (const panel of [FiefBossPanel, FiefEnemyPanel, FiefChallengePanel]) panel.instance.updateCnt();
  },
  GC_GARDEN_BUILD_INFO: (type, list) => FiefCreatePanel.instance.GC_GARDEN_BUILD_INFO(type, list),
  // The building comes with the fief itself.
  GC_GARDEN_BUILD() {},
  GC_GARDEN_BUILD_UP_INFO: (...info) => FiefUpgradePanel.instance.GC_GARDEN_BUILD_UP_INFO(...info),
  GC_GARDEN_LV_UP: () => FiefUpgradePanel.instance.GC_GARDEN_LV_UP(),
  GC_GARDEN_LV_UP_CHECK: id => FiefPanel.instance.GC_GARDEN_LV_UP_CHECK(id),
  GC_GARDEN_GET_ALL_BUILD_ATTR: list => FiefAttributeTips.instance.GC_GARDEN_GET_ALL_BUILD_ATTR(list),

  GC_GARDEN_COPY: (...answer) => FiefExpeditionPanel.instance.GC_GARDEN_COPY(...answer),
  // The second panel gets no data, just a refresh, so it has to follow the one that receives the
  // lists.
  GC_GARDEN_TREASURE_QUERY(own, manors) {
    FiefExpeditionPanel.instance.GC_GARDEN_TREASURE_QUERY(own, manors);
    FiefChallengePanel.instance.refresh();
  },
  GC_GARDEN_COPY_INFO(list, copyType, reward, rewardRate, time, index, help, helpMax, die) {
    // Type 4 goes to the chief's panel, which also needs the help and the number of defeats; other
    // types go to FiefEnemyPanel with their index. The two take their arguments in different
    // orders: the time stands before the rewards here and after them there.
    if (copyType === CHIEF) FiefBossPanel.instance.GC_GARDEN_COPY_INFO(list, time, help, helpMax, reward, rewardRate, die);
    else FiefEnemyPanel.instance.GC_GARDEN_COPY_INFO(list, reward, rewardRate, time, index);
  },
  GC_GARDEN_TREASURE_TARGET_QUERY: (list, time) => FiefSearchPanel.instance.GC_GARDEN_TREASURE_TARGET_QUERY(list, time),
  GC_GARDEN_TREASURE_TARGET_ONE: list => FiefChallengePanel.instance.GC_GARDEN_TREASURE_TARGET_ONE(list),

  GC_GARDEN_BUY_VIOLET_QUERY(need, item) {
    const diamonds = `res/image/com/equipment/${ItemDefine.ITEM_ZUANSHI}.png`;
    // The purchase is answered by GC_GARDEN_QUERY, the same message that brings the number of
    // orders, so the entry above refreshes the screens.
    const buy = () => askOnce('GC_GARDEN_QUERY', () => Msg.CG_GARDEN_BUY_VIOLET());
    // Set before show, so the limit of 5 already holds when the dialog opens.
    CommonBuyPanel.instance.setMaxCnt(ORDERS);
    CommonBuyPanel.instance.show(item, diamonds, need, Hero.getAttr(RoleAttr.ZUANSHI), buy, 1, true, false, true, true);
  },
};

handle('GardenHandler', GardenHandler);

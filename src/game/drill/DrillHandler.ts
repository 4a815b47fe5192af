/*
 * Passes the server's drill messages on to the panels and to GuoguanData. Messages whose content
 * is needed later are stored in GuoguanData first and the panels then read it from there; the
 * others go directly to the panel that shows them.
 */
import { LangManager } from '../../core';
import { type Handlers, handle } from '../../net';
import { RewardCommonPanel } from '../../ui';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { GgLifePanel } from './GgLifePanel';
import { GgRewardPanel } from './GgRewardPanel';
import { GgSsPanel } from './GgSsPanel';
import { GgWishPanel } from './GgWishPanel';
import { GuanqiaInfoPanel } from './GuanqiaInfoPanel';
import { GuoguanData } from './GuoguanData';
import { GuoguanPanel } from './GuoguanPanel';

export const DrillHandler = {
  GC_DRILL_SEC: (...time) => GuoguanPanel.instance.GC_DRILL_SEC(...time),
  GC_DRILL_ID: drillId => GuoguanPanel.instance.GC_DRILL_ID(drillId),

  GC_DRILL_ATTR_INFO(...info) {
    // The data must be stored before the panels are called, since they take no arguments and would
    // otherwise draw the old values.
    GuoguanData.GC_DRILL_ATTR_INFO(...info);
    GuoguanPanel.instance.GC_DRILL_ATTR_INFO();
    GgWishPanel.instance.GC_DRILL_ATTR_INFO();
    GgLifePanel.instance.updateItemCnt();
    GgSsPanel.instance.updateItemCnt();
  },

  GC_DRILL_HERO(hero, isFirst, isLast) {
    GuoguanData.GC_DRILL_HERO(hero, isFirst);
    // Heroes come in several messages; the panel is drawn only at the last, when the squad is
    // complete.
    if (isLast) GgLifePanel.instance.GC_DRILL_HERO();
  },

  GC_DRILL_OPER_BUFF(buffType) {
    GgSsPanel.instance.updateItemCnt();
    // Only the type is passed on: the panel announces the level that GuoguanData holds at this
    // moment.
    GgWishPanel.instance.GC_DRILL_OPER_BUFF(buffType);
  },

  GC_DRILL_INFO(drillId, _svrName, roleBase, reward, defence) {
    const title = LangManager.getLangArg('第{1}关', [drillId]);
    GuanqiaInfoPanel.instance.show(drillId, roleBase, defence, reward, String(drillId), title);
  },

  GC_DRILL_ITEM_BOX: items => BattleEndPanel.instance.setBoxDatas(items),
  GC_DRILL_REWARD_PREVIEW: list => GgRewardPanel.instance.GC_DRILL_REWARD_PREVIEW(list),
  GC_DRILL_SAODANG: items => RewardCommonPanel.instance.show(items),
} satisfies Handlers['DrillHandler'];

handle('DrillHandler', DrillHandler);

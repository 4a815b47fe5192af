/*
 * Hands the server's campaign messages on to the panels that show them, mostly with their
 * arguments unchanged. Importing it is enough to register the whole table. Panels are looked up
 * when a message arrives, not when the table is built.
 */
import { type Handlers, handle } from '../../net';
import { UIManager } from '../../ui';
import { SceneHandler } from '../city/SceneHandler';
import { features } from '../features';
import { BattlePassRewardPanel } from './BattlePassRewardPanel';
import { BoxHelpTipsPanel } from './BoxHelpTipsPanel';
import { BoxPanel } from './BoxPanel';
import { ZhengZhanPanel } from './ZhengZhanPanel';
import { ZzDropPanel } from './ZzDropPanel';
import { ZzHangPanel } from './ZzHangPanel';
import { ZzRewardUpPanel } from './ZzRewardUpPanel';
import { ZzSdPanel } from './ZzSdPanel';
import { ZzSdRewardPanel } from './ZzSdRewardPanel';

/**
 * Both tower panels are reached through the feature table. While the feature is not there, the
 * optional calls drop its messages instead of failing.
 */
const entry = () => features.RodaRozeVovuvir?.getEnterPanel();
const tower = () => features.RodaRozeVovuvir?.getBattlePanel();

/** The campaign, and the tower among the small games. */
export const BattleHandler = {
  GC_BATTLE_QUERY: (...state) => ZhengZhanPanel.instance.GC_BATTLE_QUERY(...state),
  GC_BATTLE_HANG_FIGHT: (total, reward) => ZhengZhanPanel.instance.GC_BATTLE_HANG_FIGHT(total, reward),
  GC_BATTLE_TONGGUAN_REWARD_QUERY: (...rewards) => BattlePassRewardPanel.instance.GC_BATTLE_TONGGUAN_REWARD_QUERY(...rewards),
  GC_BATTLE_NODE_DETAIL_QUERY: (...stage) => ZzDropPanel.instance.GC_BATTLE_NODE_DETAIL_QUERY(...stage),
  // Accepted without doing anything.
  GC_BATTLE_EXTRA_REWARD: () => {},

  // Going back to the city takes three steps. Automatic fighting is switched off on the campaign
  // panel first; then the panels to return to are noted, as a copy of the message's list. The city
  // is entered last, so that the list is in place by then. The city's own handler is called
  // directly, as if its message had come.
  GC_BATTLE_GOBACK_MAIN(panelIDs) {
    ZhengZhanPanel.instance.setAutoFightBtnStatu(false);
    UIManager.lastPanels = [...panelIDs];
    SceneHandler.GC_ENTER_CITY();
  },

  GC_BATTLE_REWARD_UP: (...rates) => ZzRewardUpPanel.instance.GC_BATTLE_REWARD_UP(...rates),
  GC_BATTLE_HANG_GET: (...income) => ZzHangPanel.instance.GC_BATTLE_HANG_GET(...income),
  GC_BATTLE_MOPUP_QUERY: (...sweep) => ZzSdPanel.instance.GC_BATTLE_MOPUP_QUERY(...sweep),
  GC_BATTLE_MOPUP_FIGHT: (...sweep) => ZzSdRewardPanel.instance.GC_BATTLE_MOPUP_FIGHT(...sweep),
  GC_BUSINESS_ARMY_LOOTBOX_QUERY: (...boxes) => BoxPanel.instance.GC_BUSINESS_ARMY_LOOTBOX_QUERY(...boxes),
  GC_BUSINESS_ARMY_LOOTBOX_VIEW: list => BoxHelpTipsPanel.instance.GC_BUSINESS_ARMY_LOOTBOX_VIEW(list),

  GC_SHENMOHUANJING_MAIN: list => entry()?.GC_SHENMOHUANJING_MAIN(list),
  GC_SHENMOHUANJING_QUERY: (...map) => entry()?.GC_SHENMOHUANJING_QUERY(...map),
  GC_SHENMOHUANJING_COPY_DO: (...map) => tower()?.GC_SHENMOHUANJING_COPY_DO(...map),
  GC_SHENMOHUANJING_COPY_FIGHT: (...floor) => tower()?.GC_SHENMOHUANJING_COPY_FIGHT(...floor),
  GC_SHENMOHUANJING_COPY_GRID_SHOW: (...floor) => tower()?.GC_SHENMOHUANJING_COPY_GRID_SHOW(...floor),
  GC_SHENMOHUANJING_COPY_ISWIN: reward => tower()?.GC_SHENMOHUANJING_COPY_ISWIN(reward),
} satisfies Handlers['BattleHandler'];

handle('BattleHandler', BattleHandler);

/*
 * Routes the server's messages about shipping to the feature's data and panels. What changes the
 * ships or their kinds goes to ShipData first and then to ShipPanel, so that the panel finds the
 * new state when it is told; the other messages go straight to the panel concerned. Loading the
 * module registers the table.
 */
import { CombatDefine } from '../../core';
import { type Handlers, handle } from '../../net';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { ShipAltarPanel } from './altar/ShipAltarPanel';
import { ShipRankRewardPanel } from './ranks/ShipRankRewardPanel';
import { ShipPanel } from './river/ShipPanel';
import { ShipData } from './ShipData';
import { ShipInfoPanel } from './ShipInfoPanel';
import { ShipLogPanel } from './ShipLogPanel';
import { ShipPlayerListPanel } from './ShipPlayerListPanel';
import { ShipTeQuanPanel } from './ShipTeQuanPanel';
import { TransportListPanel } from './TransportListPanel';
import { TransportSupportPanel } from './TransportSupportPanel';

export const CaoyunHandler: Handlers['CaoyunHandler'] = {
  // The kinds are kept by quality, and the other panels look up names, pictures and goods there.
  GC_CAOYUN_SHIP_CONF(list, shipMax) {
    ShipData.GC_CAOYUN_SHIP_CONF(list, shipMax);
    ShipPanel.instance.GC_CAOYUN_SHIP_CONF();
  },
  // The panel gets no arguments and has to find the lanes in ShipData. With isFirst at 1 all lanes
  // are emptied before this one is filled, so that message must come ahead of those for the other
  // lanes.
  GC_CAOYUN_LIST(ind, list, isFirst) {
    ShipData.GC_CAOYUN_LIST(ind, list, isFirst);
    ShipPanel.instance.GC_CAOYUN_LIST();
  },
  GC_CAOYUN_INFO: (...info) => ShipPanel.instance.GC_CAOYUN_INFO(...info),
  // The count is of no concern to ShipData and goes to the panel alone.
  GC_CAOYUN_ADD_SHIP(riverInd, ship, yunshuCnt) {
    ShipData.GC_CAOYUN_ADD_SHIP(riverInd, ship);
    ShipPanel.instance.GC_CAOYUN_ADD_SHIP(riverInd, ship, yunshuCnt);
  },
  GC_CAOYUN_DALAO(id) {
    // Marks the ships with these ids on whatever lane they sail, before the panel is told.
    ShipData.GC_CAOYUN_DALAO(id);
    ShipPanel.instance.GC_CAOYUN_DALAO(id);
  },

  GC_CAOYUN_SHIP_DETAIL: (...detail) => ShipInfoPanel.instance.GC_CAOYUN_SHIP_DETAIL(...detail),
  GC_CAOYUN_LANJIE_QUERY: (...targets) => ShipPlayerListPanel.instance.GC_CAOYUN_LANJIE_QUERY(...targets),
  // Other targets come as the answer to the query itself.
  GC_CAOYUN_LANJIE_REFRESH() {},

  GC_CAOYUN_YUNSHU_QUERY: (...voyages) => TransportListPanel.instance.GC_CAOYUN_YUNSHU_QUERY(...voyages),
  GC_CAOYUN_YUNSHU_REFRESH() {},
  GC_CAOYUN_YUNSHU_DO: () => TransportListPanel.instance.GC_CAOYUN_YUNSHU_DO(),
  GC_CAOYUN_FRIEND_QUERY: (...page) => TransportSupportPanel.instance.GC_CAOYUN_FRIEND_QUERY(...page),
  /** Whatever type it names, it asks for the guards of the player's ships. */
  GC_CAOYUN_SET_TEAM: () => ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE55, ''),

  GC_CAOYUN_JITAN_QUERY: (...altar) => ShipAltarPanel.instance.GC_CAOYUN_JITAN_QUERY(...altar),
  // The altar itself follows.
  GC_CAOYUN_JITAN_DO() {},

  GC_CAOYUN_LOG(list) {
    // This also clears the log's isRed, so the red dots are updated after it and not before.
    ShipLogPanel.instance.GC_CAOYUN_LOG(list);
    ShipPanel.instance.updateRed();
  },
  GC_CAOYUN_BOARD: (...board) => ShipRankRewardPanel.instance.GC_CAOYUN_BOARD(...board),
  GC_CAOYUN_REWARD: (...rewards) => ShipRankRewardPanel.instance.GC_CAOYUN_REWARD(...rewards),
  GC_CAOYUN_TEQUAN: (list, panelID) => ShipTeQuanPanel.instance.GC_CAOYUN_TEQUAN(list, panelID),
};

handle('CaoyunHandler', CaoyunHandler);

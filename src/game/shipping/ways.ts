/*
 * Maps names of screens to functions that bring them up, one after another where a dialog needs
 * others beneath it. `over` first waits for the river and then runs the request or call that opens
 * the dialog. Keys with a colon lead to a further tab of the same screen, which is chosen once the
 * dialog is open.
 */
import { Msg } from '../../net';
import { opened, type Panel } from '../../ui';
import { ShipAltarPanel } from './altar/ShipAltarPanel';
import { ShipAltarTip } from './altar/ShipAltarTip';
import { ShipRankRewardPanel } from './ranks/ShipRankRewardPanel';
import { ShipPanel } from './river/ShipPanel';
import { ShipInfoPanel } from './ShipInfoPanel';
import { ShipLogPanel } from './ShipLogPanel';
import { ShipLuckyPanel } from './ShipLuckyPanel';
import { ShipPlayerListPanel } from './ShipPlayerListPanel';
import { ShipTeQuanPanel } from './ShipTeQuanPanel';
import { TransportListPanel } from './TransportListPanel';
import { TransportSupportPanel } from './TransportSupportPanel';

const river = () => opened(ShipPanel.instance, () => ShipPanel.instance.show());

/** Over the river, which has told the kinds of ships. */
const over = (panel: Panel, way: () => void) => async () => {
  // The wait matters: the dialog is asked for when the river is up, so it lands on top.
  await river();
  await opened(panel, way);
};
const shipping = over(TransportListPanel.instance, () => Msg.CG_CAOYUN_YUNSHU_QUERY());

export default {
  ShipPanel: river,
  TransportListPanel: async () => {
    await shipping();
    // The answer that opens the list can also bring up the luck dialog, which would cover it.
    ShipLuckyPanel.instance.close();
  },
  ShipLuckyPanel: over(ShipLuckyPanel.instance, () => ShipLuckyPanel.instance.show(24)),
  TransportSupportPanel: async () => {
    await shipping();
    ShipLuckyPanel.instance.close();
    await opened(TransportSupportPanel.instance, () => Msg.CG_CAOYUN_FRIEND_QUERY());
  },
  ShipPlayerListPanel: over(ShipPlayerListPanel.instance, () => Msg.CG_CAOYUN_LANJIE_QUERY()),
  ShipInfoPanel: over(ShipInfoPanel.instance, () => {
    // Keeps the ships whose `head` is -1 and picks the one with the most time left: of 1800 and
    // 7200 seconds, the latter. `reduce` has no starting value, so it throws if the lane in view
    // has no such ship.
    const others = ShipPanel.instance.shipList.flatMap(({ data }) => (data?.head === -1 ? data : []));
    // The first one may have arrived by the time the server is asked.
    const last = others.reduce((one, other) => (other.sailTime > one.sailTime ? other : one));
    Msg.CG_CAOYUN_SHIP_DETAIL(last.id);
  }),
  ShipAltarPanel: over(ShipAltarPanel.instance, () => ShipAltarPanel.instance.open()),
  'ShipAltarPanel:river': async () => {
    await over(ShipAltarPanel.instance, () => ShipAltarPanel.instance.open())();
    // Selecting comes after the wait, when the dialog has been opened.
    ShipAltarPanel.instance.ui.tab.selectedIndex = 1;
  },
  ShipAltarTip: over(ShipAltarTip.instance, () => ShipAltarTip.instance.show('运输船只玩家伤害减免30%')),
  ShipLogPanel: over(ShipLogPanel.instance, () => Msg.CG_CAOYUN_LOG()),
  ShipRankRewardPanel: over(ShipRankRewardPanel.instance, () => ShipRankRewardPanel.instance.open()),
  'ShipRankRewardPanel:rewards': async () => {
    await over(ShipRankRewardPanel.instance, () => ShipRankRewardPanel.instance.open())();
    ShipRankRewardPanel.instance.ui.tab.selectedIndex = 2;
  },
  ShipTeQuanPanel: over(ShipTeQuanPanel.instance, () => Msg.CG_CAOYUN_TEQUAN()),
};

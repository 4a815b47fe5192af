/*
 * Maps names of panels to functions that bring each one up, a few of them with a state set by
 * hand.
 */
import type { ItemData } from '../../../net';
import { BagData, PanelManager } from '../../../ui';
import { WxFirstSharePanel } from './appGifts';
import { BindPhonePanel, FocusPanel } from './pageGifts';
import { ZvBindPhonePanel } from './ZvBindPhonePanel';

const page = (panelID: number) => () => PanelManager.open(panelID);

export default {
  WxFirstSharePanel: () => {
    // Borrows up to three items from the bag to serve as the rewards.
    const items = BagData.getDatasByBagMainIndex(0).slice(0, 3);
    WxFirstSharePanel.instance.GC_SHARE_PLATFORM_FIRST_TIP(items.map(({ source }) => source as ItemData));
    WxFirstSharePanel.instance.open();
  },
  MTAddDesktopPanel: page(700),
  ConvertTiktokPanel: page(5070),
  JoinShequnPanel: page(520),
  AchieveLevelPanel: page(522),
  ZvBindPhonePanel: page(291),
  'ZvBindPhonePanel:bound': () => {
    ZvBindPhonePanel.instance.show();
    ZvBindPhonePanel.instance.showGameLink();
  },
  BindPhonePanel: () => {
    // No page reports here; with the status still unknown, the answer would open nothing.
    BindPhonePanel.instance.phpStatus = 0;
    BindPhonePanel.instance.show();
  },
  FocusPanel: () => {
    // Status 1 shows the button for claiming.
    FocusPanel.instance.phpStatus = 1;
    FocusPanel.instance.show();
  },
};

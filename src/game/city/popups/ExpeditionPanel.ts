/*
 * Shows the expedition map on a full screen and the latest chat message in its footer. Importing
 * the module subscribes the single instance to `GC_CHAT`, so messages reach it even while the
 * screen is closed, and it drops those. The footer also leads to the chat screen and to the gift
 * dialog.
 */
import { LangManager, RoleSystemId, Utils } from '../../../core';
import { Event, escapeMarkup, view } from '../../../engine';
import { type CHAT_ITEM, listen } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { ExpeditionGiftPanel } from './ExpeditionGiftPanel';

/**
 * Keyed by `msg_type`; a type without an entry is labelled '系统'.
 */
const channels: Record<number, string> = { 1: '世界', 4: '联盟' };

/** The map of the expedition, with the last word of the chat. */
export class ExpeditionPanel extends Panel {
  static readonly instance = new ExpeditionPanel();
  uiClass = view('expedition/ExpeditionPanel');

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setFull();
    const { panelMap, boxChat, txtChat, btnGift } = this.ui;
    txtChat.innerHTML = LangManager.getLang('点此与各路主公畅谈');
    panelMap.hScrollBarSkin = panelMap.vScrollBarSkin = '';
    panelMap.elasticEnabled = false;
    boxChat.on(Event.MOUSE_DOWN, this, () => openScreen(features.ChatPanel));
    btnGift.on(Event.CLICK, this, () => ExpeditionGiftPanel.instance.show());
  }

  GC_CHAT({ msg_type, msg, roleBase }: CHAT_ITEM): void {
    // Only an explicit false from `isOpen` blocks the message. Without `RoleSystemData` the result
    // is undefined and the message is shown.
    if (!this.inStage() || features.RoleSystemData?.isOpen(RoleSystemId.ROLE_SYSTEM_ID105, false, false) === false) return;
    this.ui.txtChannel.text = LangManager.getLang(channels[msg_type] ?? '系统');
    this.ui.txtChat.innerHTML =
      Utils.font(LangManager.getLangArg('{1}：{2}', [roleBase.name, '']), '#4ff33e') + escapeMarkup(msg);
  }
}

const screen = ExpeditionPanel.instance;
// Bound, because the listener receives the bare function and `this` would otherwise be lost.
listen('ChatHandler', { GC_CHAT: screen.GC_CHAT.bind(screen) });

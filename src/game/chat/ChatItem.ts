/*
 * Keeps the chat line on the main screen in step with CHAT_UPDATE. An event with a message
 * replaces the words and is kept for lines made later; one without, as ChatPanel sends on closing,
 * only redraws the dot. ChatHandler raises redChatCnt and ChatPanel sets it to zero, both before
 * they send the event.
 */
import { GameEvent, GameEventManager, LangManager, RoleSystemId, Utils } from '../../core';
import { Event, registerNode, view } from '../../engine';
import type { CHAT_ITEM } from '../../net';
import { Widget } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { ChatData } from './ChatData';

const { CHAT_TYPE_WORLD, CHAT_TYPE_UNION, CHAT_TYPE_KUAFU, CHAT_TYPE_ZHAOMU } = ChatData;
const channels: Record<number, string> = {
  [CHAT_TYPE_WORLD]: '世界',
  [CHAT_TYPE_UNION]: '联盟',
  [CHAT_TYPE_KUAFU]: '跨服',
  [CHAT_TYPE_ZHAOMU]: '招募',
};
const MANY = 20;
/** Room for what was said, and for the dots after what does not fit. */
const WIDTH = 284;
const DOTS = 20;

/** What was said last, with a way into the chat. */
export class ChatItem extends view('chat/ChatItem', Widget) {
  private static item: CHAT_ITEM | null = null;
  /** Messages since the chat was last closed. */
  static redChatCnt = 0;

  constructor() {
    super();
    // Without wrapping, contentWidth is the length of the whole message, which say needs to see
    // whether it fits.
    this.txtChatContent.style.wordWrap = false;
    this.txtChatType.text = '聊天';
    this.say(LangManager.getLang('点此与各路主公畅谈'));
    GameEventManager.on(GameEvent.CHAT_UPDATE, this, this.showChatMsg);
    this.on(Event.CLICK, this, this.onChat);
    if (ChatItem.item) this.showChatMsg(ChatItem.item);
  }

  showChatMsg(message?: CHAT_ITEM): void {
    // While the chat is not open to the player, the message is not kept either.
    if (!RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID105, false)) return;
    if (message) {
      this.txtChatType.text = channels[message.msg_type] ?? '系统';
      this.say(`${Utils.font(ChatData.senderOf(message), '#8fdc78')}:${ChatData.getRealContent(message)}`);
      ChatItem.item = message;
    }
    this.chatRedShow();
  }

  private say(markup: string): void {
    const { txtChatContent, txtChatMore, boxChatContent } = this;
    txtChatContent.innerHTML = markup;
    // Measured after the markup is set. Words 300 wide exceed 284, so the box shrinks to 264 and
    // the dots take the other 20.
    const isCut = txtChatContent.contentWidth > WIDTH;
    txtChatMore.visible = isCut;
    boxChatContent.width = isCut ? WIDTH - DOTS : WIDTH;
  }

  chatRedShow(): void {
    const { redChat } = this;
    const { redChatCnt } = ChatItem;
    redChat.visible = redChatCnt > 0;
    // From 21 messages on the dot has another picture.
    redChat.skin = `res/image/com/${redChatCnt > MANY ? 'main/frame_tishi2' : 'common/frame_tishi'}.png`;
  }

  onChat(): void {
    openScreen(features.ChatPanel);
  }
}

registerNode('chat/ChatItem', ChatItem);

declare global {
  interface SceneClasses {
    'chat/ChatItem': ChatItem;
  }
}

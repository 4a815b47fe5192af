import { GameEvent, GameEventManager, Hero } from '../../core';
import { handle, listen } from '../../net';
import { ChatData } from './ChatData';
import { ChatItem } from './ChatItem';
import { ChatPanel } from './ChatPanel';
import { HorceBroadcast } from './HorceBroadcast';

const { CHAT_TYPE_PAOMA, CHAT_TYPE_WORLD, CHAT_TYPE_UNION, CHAT_TYPE_ZHAOMU, CHAT_TYPE_KUAFU } = ChatData;

/** Kinds of notices that also run across the stage. */
const RUNNING = [2, 4];

handle('ChatHandler', {
  GC_CHAT(item): void {
    const type = item.msg_type;
    if (type === CHAT_TYPE_PAOMA) {
      HorceBroadcast.show(ChatData.getRealContent(item));
      return;
    }
    ChatData.GC_CHAT(item);
    // What the chat does not show must not light its dots, or stand on the city's main screen.
    if (ChatData.isBanned(type) || ChatData.isBlocked(item)) return;
    ChatPanel.instance.GC_CHAT(item);
    if (![CHAT_TYPE_WORLD, CHAT_TYPE_UNION, CHAT_TYPE_ZHAOMU, CHAT_TYPE_KUAFU].includes(type)) return;
    // Who has a guild looks for none.
    if (type !== CHAT_TYPE_ZHAOMU || !Hero.roleBase.unionUuid) ChatItem.redChatCnt++;
    GameEventManager.event(GameEvent.CHAT_UPDATE, item);
  },

  GC_CHAT_LIST(chatList): void {
    ChatData.GC_CHAT_LIST(chatList);
    ChatPanel.instance.GC_CHAT_LIST();
  },

  GC_CHAT_PAOMA(item): void {
    if (RUNNING.includes(item.msg_type)) HorceBroadcast.show(ChatData.getRealContent(item));
    ChatData.GC_CHAT_PAOMA(item);
    ChatPanel.instance.GC_CHAT_PAOMA();
  },

  GC_CHAT_TIPS: items => ChatData.GC_CHAT_TIPS(items),
});

listen('UnionHandler', { GC_UNION_PRAY_MY_QUERY: pray => ChatPanel.instance.GC_UNION_PRAY_MY_QUERY(pray) });

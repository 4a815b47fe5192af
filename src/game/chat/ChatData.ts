import { Hero, LangManager, Utils } from '../../core';
import { escapeMarkup, timer } from '../../engine';
import { CHAT_ITEM, MsgHandler, type PAOMA_ITEM } from '../../net';
import { features } from '../features';
import { Settings, type Switch } from '../settings/Settings';

type Message = CHAT_ITEM | PAOMA_ITEM;

/** What a message that is more than words is made of. Each kind has its own fields. */
export type ChatJson = Record<string, any>;

const KEPT = 30;
const ARGUMENTS = 10;
const TIP_EVERY = 300_000;

const noMessages = (): Record<number, Message[]> => ({ 1: [], 2: [], 3: [], 4: [], 5: [], 7: [] });

/** What has been said since the login, by channel. */
export class ChatData {
  static readonly CHAT_TYPE_WORLD = 1;
  /** Only runs across the stage. */
  static readonly CHAT_TYPE_PAOMA = 2;
  static readonly CHAT_TYPE_SYSTEM = 3;
  static readonly CHAT_TYPE_UNION = 4;
  static readonly CHAT_TYPE_ZHAOMU = 5;
  /** Of those who run the game. It has no channel. */
  static readonly CHAT_TYPE_GM = 6;
  static readonly CHAT_TYPE_KUAFU = 7;

  // What a message leads to.
  /** A hero. */
  static readonly CHAT_JSON_TYPE_1 = 1;
  /** A screen. */
  static readonly CHAT_JSON_TYPE_2 = 2;
  /** A battle. */
  static readonly CHAT_JSON_TYPE_3 = 3;
  /** A guild that looks for members. */
  static readonly CHAT_JSON_TYPE_4 = 4;
  /** The battle of the guilds. */
  static readonly CHAT_JSON_TYPE_5 = 5;
  /** The war in the guild's realm. */
  static readonly CHAT_JSON_TYPE_6 = 6;
  /** Somebody in the guild's realm who needs help. */
  static readonly CHAT_JSON_TYPE_7 = 7;
  static readonly CHAT_JSON_TYPE_8 = 8;
  /** A prayer to help with. */
  static readonly CHAT_JSON_TYPE_9 = 9;

  // What the cell of a message holds: a hero or an item.
  static readonly SUPPORT_GRID_TYPE_1 = 1;
  static readonly SUPPORT_GRID_TYPE_2 = 2;
  // What the guild is asked for: to fight a monster, or to lend a hero.
  static readonly SUPPORT_JSON_TYPE_1 = 1;
  static readonly SUPPORT_JSON_TYPE_2 = 2;
  /** What has become of it. */
  static readonly SUPPORT_STATUS_TEXT: Readonly<Record<number, string>> = { 1: '已有援助', 2: '援助完成' };

  /** The oldest message first. */
  private static type2datas = noMessages();
  /** Hints that come up one by one. */
  private static paomas: readonly PAOMA_ITEM[] = [];
  private static index = 0;

  static GC_CHAT(item: CHAT_ITEM): void {
    const list = ChatData.type2datas[item.msg_type];
    if (list && !ChatData.isBanned(item.msg_type)) add(list, item);
  }

  /** What the guild has said before. */
  static GC_CHAT_LIST(chatList: readonly CHAT_ITEM[]): void {
    ChatData.type2datas[ChatData.CHAT_TYPE_UNION] = [];
    for (const item of chatList) ChatData.type2datas[item.msg_type]?.push(item);
  }

  static GC_CHAT_PAOMA(item: PAOMA_ITEM): void {
    add(ChatData.type2datas[ChatData.CHAT_TYPE_SYSTEM], item);
  }

  static GC_CHAT_TIPS(items: readonly PAOMA_ITEM[]): void {
    ChatData.paomas = items;
    timer.loop(TIP_EVERY, ChatData, ChatData.onTimer);
  }

  static onTimer(): void {
    if (ChatData.paomas.length === 0) return;
    const index = ChatData.index < ChatData.paomas.length ? ChatData.index : 0;
    ChatData.GC_CHAT_PAOMA(ChatData.paomas[index]);
    ChatData.index = (index + 1) % ChatData.paomas.length;
  }

  static getContents(type: number): readonly Message[] {
    return ChatData.type2datas[type] ?? [];
  }

  static clear(): void {
    ChatData.type2datas = noMessages();
  }

  /** Whether the player wants to hear nothing from a channel. */
  static isBanned(type: number): boolean {
    const banned: Record<number, Switch> = { 1: 'isBanWorldMsg', 4: 'isBanUnionMsg', 5: 'isBanRecruitMsg', 7: 'isBanKuafuMsg' };
    return type in banned && Settings[banned[type]];
  }

  /** Whether the player wants to hear nothing from who says it. */
  static isBlocked({ roleBase }: CHAT_ITEM): boolean {
    return Hero.banList.some(({ uuid }) => uuid === roleBase.uuid);
  }

  /** Null for plain words, and for what cannot be read. */
  static jsonOf({ isJson, msg }: Message): ChatJson | null {
    if (isJson <= 0) return null;
    try {
      const json = JSON.parse(msg);
      return typeof json === 'object' ? json : null;
    } catch {
      return null;
    }
  }

  /**
   * What a message says, as rich text. Marks come from the templates and notices of the server alone: whatever players have
   * written or are called is shown as it is. The palette is that of `Utils.replaceColor`.
   */
  static getRealContent(message: Message, palette = 0): string {
    const json = ChatData.jsonOf(message);
    if (json) {
      const template = Utils.replaceColor(LangManager.getLang(String(json.desc ?? '')), palette);
      return LangManager.getLangArg(template, argumentsOf(json));
    }
    return message instanceof CHAT_ITEM ? escapeMarkup(message.msg) : Utils.replaceColor(message.msg, palette);
  }

  /** Who says it, with his server where those of several meet. */
  static senderOf({ msg_type, roleBase: { name, svrName } }: CHAT_ITEM): string {
    const isElsewhere = msg_type === ChatData.CHAT_TYPE_UNION || msg_type === ChatData.CHAT_TYPE_KUAFU;
    return isElsewhere ? Utils.nickConvert(LangManager.getLang(name), svrName) : LangManager.getLang(name);
  }

  /** An argument of a template: a text to translate, or a template with arguments of its own. */
  static repeatSeparator(value: unknown): string {
    const text = String(value ?? '');
    const { SEPARATOR, SEPARATOR_JSON, stringFormat } = MsgHandler;
    return text.includes(SEPARATOR_JSON) ? stringFormat(text.replaceAll(SEPARATOR_JSON, SEPARATOR)) : LangManager.getLang(text);
  }

  static getSupportStatusText(status: number): string {
    return LangManager.getLang(ChatData.SUPPORT_STATUS_TEXT[status] ?? '');
  }
}

function add(list: Message[], message: Message): void {
  if (list.length > KEPT) list.shift();
  list.push(message);
}

/** Up to the first that is missing. The places behind them are filled with nothing. */
function argumentsOf(json: ChatJson): string[] {
  const all = Array.from({ length: ARGUMENTS }, (_, i) => json[i + 1]);
  const end = all.findIndex(value => !value);
  return all.map((value, i) => (end >= 0 && i >= end ? '' : escapeMarkup(ChatData.repeatSeparator(value))));
}

declare global {
  interface Features {
    ChatData: typeof ChatData;
  }
}

features.ChatData = ChatData;

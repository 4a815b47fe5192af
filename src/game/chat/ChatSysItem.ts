/*
 * Fills a row of the chat list with one notice: rich text, with an icon and a label chosen by the
 * notice's type. setData sets the text first, because the row's height comes from the measured
 * text, and icon and label are then centred in that height.
 */
import { LangManager } from '../../core';
import { view } from '../../engine';
import type { PAOMA_ITEM } from '../../net';
import { Widget } from '../../ui';
import { ChatData } from './ChatData';

const ON_PAPER = 1;
const LEAST = 40;
const TEXT = '#4a2c1a';

const ofTheGame = ['icon_xitong', '系统'] as const;
const kinds: Record<number, readonly [picture: string, name: string]> = {
  1: ['icon_tieshi', '贴士'],
  2: ['icon_jianwen', '见闻'],
  3: ['icon_gonggao', '公告'],
};

/** A notice of the game between the messages. */
export class ChatSysItem extends view('chat/ChatSysItem', Widget) {
  setData(notice: PAOMA_ITEM): void {
    const { txtContent, iconType, labType } = this;
    // In the place of a colour a star stands for that of the text.
    txtContent.innerHTML = ChatData.getRealContent(notice, ON_PAPER).replace(/(color\s*[:=]\s*["']?)\*/g, `$1${TEXT}`);
    // With y 4, a text 20 high gives 31, so the row keeps 40; one 60 high gives 71.
    this.height = Math.max(txtContent.y + txtContent.contentHeight + 7, LEAST);
    iconType.skin = this.getTipImage(notice.msg_type);
    labType.text = this.getTipText(notice.msg_type);
    iconType.y = this.height / 2 - 20;
    labType.y = iconType.y + 7;
  }

  getTipImage(kind: number): string {
    return `res/image/com/chat/${(kinds[kind] ?? ofTheGame)[0]}.png`;
  }

  getTipText(kind: number): string {
    return LangManager.getLang((kinds[kind] ?? ofTheGame)[1]);
  }
}

/*
 * Builds the row of one message: name, head and title, then the words and what hangs below them.
 * The bubble takes its size from the measured words and the box, so setData must fill them first,
 * and ChatPanel reads the finished height to place the next row.
 */
import { Hero } from '../../core';
import { Event, view } from '../../engine';
import type { CHAT_ITEM } from '../../net';
import { Widget } from '../../ui';
import { ChatHelp, ChatPrayer, fillCell } from './attachments';
import { ChatData } from './ChatData';
import { links } from './links';

const { CHAT_TYPE_KUAFU, CHAT_JSON_TYPE_7, CHAT_JSON_TYPE_9 } = ChatData;
const ON_PAPER = 1;
const PICTURES = 'res/image/com/chat/';
/** Between the edge of the bubble and its words, and what it holds below them. */
const SIDE = 20;
const INSET = 15;
/** The places of the player's own head, and of the bubble's edge beside it. */
const OWN_HEAD = 560;
const OWN_EDGE = 542;

/** What somebody has said, beside his head. The player's own words stand on the right. */
export class ChatListItem extends view('chat/ChatListItem', Widget) {
  readonly setGridData = fillCell;

  setData(item: CHAT_ITEM): void {
    const { msg_type, isJson, roleBase } = item;
    const { txtName, txtContent, head, title, bg } = this;
    txtName.text = ChatData.senderOf(item);
    head.showPlayer(roleBase, msg_type === CHAT_TYPE_KUAFU);
    title.visible = roleBase.chenghao !== 0;
    if (title.visible) title.setData(roleBase.chenghao, 1, 0.5);
    // The title follows the name, so the name must be set before its width is read.
    title.x = txtName.x + txtName.textWidth + 10;

    const json = ChatData.jsonOf(item);
    const text = ChatData.getRealContent(item, ON_PAPER);
    let box: ChatHelp | ChatPrayer | null = null;
    txtContent.innerHTML = text;
    if (json && isJson === CHAT_JSON_TYPE_7) {
      if (json.support) {
        box = new ChatHelp(json, text);
        // The box for help shows the text itself, so it is not said twice.
        txtContent.innerHTML = '';
      } else console.warn('聊天求助类型没有求助数据！！！', item.msg);
    } else if (json && isJson === CHAT_JSON_TYPE_9) box = new ChatPrayer(json, roleBase.uuid);
    else if (json) bg.on(Event.CLICK, this, () => links[isJson]?.(json));

    const words = txtContent.contentHeight;
    bg.width = box ? box.width + 2 * INSET : txtContent.contentWidth + 2 * SIDE;
    // Words 24 high and a box of 100 give 24 + 30 + 100 + 8 = 162. The gap of 8 falls away when
    // there are no words.
    bg.height = words + 30 + (box ? box.height + (words && 8) : 0);
    // Needs the final width of the bubble, and must come before the box is placed, because that
    // takes its x from the bubble.
    if (roleBase.uuid === Hero.uuid) this.standRight();
    if (box) this.addChild(Object.assign(box, { x: bg.x + INSET, y: txtContent.y + words + (words && 8) }));
    this.height = bg.y + bg.height + 10;
  }

  private standRight(): void {
    const { head, bg, bubble, txtContent, txtName, title } = this;
    head.x = OWN_HEAD;
    bg.skin = `${PICTURES}bubbleOwn.png`;
    // The right edge stays at 542 and the bubble grows to the left: 200 wide, it starts at 342.
    bg.x = OWN_EDGE - bg.width;
    bubble.skin = `${PICTURES}tipOwn.png`;
    bubble.x = OWN_EDGE - 4;
    txtContent.x = bg.x + SIDE;
    txtName.x = OWN_HEAD - 32 - txtName.textWidth;
    title.x = txtName.x - 10 - title.width * title.scaleX;
  }
}

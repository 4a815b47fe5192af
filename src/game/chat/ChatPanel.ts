/*
 * Draws the chosen channel of ChatData as a column of rows and sends what the player types.
 * ChatHandler stores a message in ChatData before it tells the panel, so refresh can rebuild the
 * list from there at any time. It fills waiting, createItems turns that into rows, and add stacks
 * them with panelHeight as the running position. A change of tab goes through onChatTypeChange,
 * which sets the channel and the rows around the list before it refreshes. While the panel is
 * closed it only counts messages, and the counts light the dots at the next opening.
 */
import { Debug, GameEvent, GameEventManager, Global, Hero, LangManager, MySoundManager, Utils } from '../../core';
import { Event, Handler, type Press, stage, timer, view } from '../../engine';
import { CHAT_ITEM, Msg, type PAOMA_ITEM, type PrayInfo } from '../../net';
import { PlatformManager } from '../../platform';
import { Alert, CenterBroadcast, ChatListTimeItem, Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { ChatData } from './ChatData';
import { ChatItem } from './ChatItem';
import { ChatListItem } from './ChatListItem';
import { ChatSysItem } from './ChatSysItem';
import { tryEffect } from './debugEffects';

const { CHAT_TYPE_WORLD, CHAT_TYPE_SYSTEM, CHAT_TYPE_UNION, CHAT_TYPE_ZHAOMU, CHAT_TYPE_KUAFU } = ChatData;

/** In the order of the tabs. */
const index2type = [CHAT_TYPE_SYSTEM, CHAT_TYPE_WORLD, CHAT_TYPE_UNION, CHAT_TYPE_ZHAOMU, CHAT_TYPE_KUAFU];
/**
 * A channel with an entry here has no input row and shows this text in its place.
 */
const refusals: Record<number, string> = { [CHAT_TYPE_SYSTEM]: '系统频道不能发言', [CHAT_TYPE_ZHAOMU]: '招募频道不能发言' };

const HEIGHT = 829;
/**
 * The prayer row is 87 high, which leaves a gap of 10 above it in the 829 of the box.
 */
const HEIGHT_WITH_PRAYER = 732;
/** So many rows are made at a time when the screen opens, and so long after one another. */
const ROWS = 3;
const PAUSE = 20;
/** So near the end of the list the player follows what is said. */
const NEAR = 60;

/** What players say to each other, by channel. */
export class ChatPanel extends Panel {
  static readonly instance = new ChatPanel();
  uiClass = view('chat/ChatPanel');
  override res = ['ChatListItem', 'ChatSysItem', 'ChatHelp', 'ChatPrayer', 'ChatListTimeItem'].map(
    name => `res/image/com/config/chat/${name}.json`,
  );

  private chatType = CHAT_TYPE_WORLD;
  /** For the next opening. */
  private openType = CHAT_TYPE_KUAFU;
  private firstOpen = true;
  /** Messages that came while the screen was closed, by channel. */
  private unread: Record<number, number> = {};

  /** The rows appear together, once all are made. */
  private bFrame = true;
  /**
   * Messages of the current channel that have no row yet, the oldest first.
   */
  private waiting: (CHAT_ITEM | PAOMA_ITEM)[] = [];
  /**
   * Where the next row goes, and in the end the height of the whole content.
   */
  private panelHeight = 0;
  private preChatTime = '';

  /** What the player has typed, the latest first. */
  private readonly textList: string[] = [];
  /**
   * The entry that the next arrow key shows.
   */
  private textListIndex = 0;
  private myPray: PrayInfo | null = null;

  show(type = CHAT_TYPE_KUAFU): void {
    // Must be set before opening, because onShow picks the tab from it.
    this.openType = type;
    this.open();
  }

  GC_CHAT(item: CHAT_ITEM): void {
    const type = item.msg_type;
    if (!this.inStage()) this.unread[type] = (this.unread[type] ?? 0) + 1;
    else if (type !== this.chatType) return;
    else if (this.isReadingBack() && item.roleBase.uuid !== Hero.uuid) {
      // Adds the row at the end without scrolling. The player's own words take the other way,
      // through refresh, which ends at the bottom.
      this.setData(item);
      this.ui.panelChat.contentHeight = this.panelHeight;
    } else this.refresh();
  }

  /** What comes then must not take the player to the end of the list. */
  private isReadingBack(): boolean {
    const { max, value } = this.ui.panelChat.vScrollBar!;
    // While rows are still being made the position means nothing yet. With max 1000, a value of
    // 930 counts as reading back and 950 does not.
    return this.waiting.length === 0 && max - value > NEAR;
  }

  GC_CHAT_LIST(): void {
    this.refresh();
  }

  GC_CHAT_PAOMA(): void {
    if (this.chatType === CHAT_TYPE_SYSTEM) this.refresh();
  }

  GC_UNION_PRAY_MY_QUERY(myPray: PrayInfo | null): void {
    this.myPray = myPray;
    // Before the first opening there are no nodes to fill, so the answer is only kept.
    if (this.initFlag) this.updateMyPrayInfo();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { btnType, btnSend, btnPray, prayGrid0, prayGrid1, txtInput, panelChat } = this.ui;
    Utils.initTextInput(txtInput);
    btnType.selectHandler = new Handler(this, this.onChatTypeChange);
    btnSend.on(Event.CLICK, this, this.onSend);
    for (const way of [btnPray, prayGrid0, prayGrid1]) way.on(Event.CLICK, this, this.onPray);
    Object.assign(panelChat.vScrollBar!, { elasticBackTime: 200, elasticDistance: 200 });
    // The listener stays on the stage after the panel closes, which is why onKeyDown checks that
    // the panel is shown.
    stage.on(Event.KEY_DOWN, this, this.onKeyDown);
  }

  override onShow(): void {
    if (!this.firstOpen) Msg.CG_CHAT_UNION_RECORD_QUEST();
    this.firstOpen = false;
    this.onChatTypeChange(index2type.indexOf(this.openType));
    const { redSystem, redWorld, redFamily, redZhaomu, redKuafu } = this.ui;
    redSystem.visible = false;
    redWorld.visible = this.hasNews(CHAT_TYPE_WORLD);
    redFamily.visible = this.hasNews(CHAT_TYPE_UNION);
    // Members of a guild get no dot for recruiting, just as ChatHandler does not count it for
    // them.
    redZhaomu.visible = this.hasNews(CHAT_TYPE_ZHAOMU) && !Hero.roleBase.unionUuid;
    redKuafu.visible = this.hasNews(CHAT_TYPE_KUAFU);
  }

  override onHide(): void {
    this.openType = CHAT_TYPE_KUAFU;
    this.ui.txtInput.text = '';
    // The next opening builds its rows in portions again.
    this.bFrame = true;
    this.unread = {};
    ChatItem.redChatCnt = 0;
    // Sent without a message and after the count is reset, so the line on the main screen just
    // puts out its dot.
    GameEventManager.event(GameEvent.CHAT_UPDATE);
  }

  private hasNews(type: number): boolean {
    return (this.unread[type] ?? 0) > 0;
  }

  private onChatTypeChange(index: number): void {
    const { ui } = this;
    // Choosing another tab calls this method again through selectHandler, now with the same index.
    // Returning here keeps the work below from being done twice.
    if (ui.btnType.selectedIndex !== index) {
      ui.btnType.selectedIndex = index;
      return;
    }
    MySoundManager.playUISound('page');
    const type = index2type[index];
    this.chatType = type;
    const hasGuild = Hero.unionName !== '';
    const isPraying = type === CHAT_TYPE_UNION && hasGuild;
    if (type === CHAT_TYPE_UNION && !hasGuild) this.askForGuild();
    ui.boxInput.visible = !(type in refusals);
    ui.txtNoInput.text = refusals[type] ?? '';
    ui.boxPray.visible = isPraying;
    ui.panelChat.height = isPraying ? HEIGHT_WITH_PRAYER : HEIGHT;
    this.refresh();
    // Also keeps the dot of the opened channel dark when onShow lights the dots from the counts.
    this.unread[type] = 0;
    [ui.redSystem, ui.redWorld, ui.redFamily, ui.redZhaomu, ui.redKuafu][index].visible = false;
    if (isPraying) Msg.CG_UNION_PRAY_MY_QUERY();
  }

  private askForGuild(): void {
    Alert.show(LangManager.getLang('尚未加入联盟，是否创建或加入联盟？'), answer => {
      if (answer === Alert.CONFIRM) openScreen(features.FamilyPanel);
      else if (answer === Alert.CANCEL) this.onChatTypeChange(index2type.indexOf(CHAT_TYPE_WORLD));
    });
  }

  private refresh(): void {
    if (!this.inStage()) return;
    const { panelChat } = this.ui;
    // A portion still due from the last build would otherwise add rows to the new list.
    timer.clear(this, this.createItems);
    // Goes through a copy, since destroying a row takes it out of the children.
    for (const row of [...panelChat.children]) row.destroy();
    this.preChatTime = '';
    this.panelHeight = 0;
    // New messages of a banned channel are not stored, but those from before the ban still are and
    // must be hidden.
    const isBanned = this.chatType === CHAT_TYPE_WORLD && ChatData.isBanned(CHAT_TYPE_WORLD);
    // The filter makes a new array, so createItems can empty it without touching what ChatData
    // keeps. Notices have no sender to block and pass.
    this.waiting = ChatData.getContents(this.chatType).filter(
      message => !(message instanceof CHAT_ITEM) || !(isBanned || ChatData.isBlocked(message)),
    );
    panelChat.isEmpty = this.waiting.length === 0;
    panelChat.alpha = this.bFrame ? 0 : 1;
    // Only the first build after opening is spread out: eight messages come as 3, 3 and 2 while
    // the list is transparent. Later builds make all rows at once.
    if (this.bFrame) this.whileShown(PAUSE, this.createItems);
    else this.createItems(this.waiting.length);
    this.bFrame = false;
  }

  private createItems(count = ROWS): void {
    for (const message of this.waiting.splice(0, count))
      if (message instanceof CHAT_ITEM) this.setData(message);
      else this.setSysData(message);
    if (this.waiting.length > 0) return;
    timer.clear(this, this.createItems);
    const { panelChat } = this.ui;
    panelChat.alpha = 1;
    // The height must be known before the list can scroll to its end.
    panelChat.contentHeight = this.panelHeight;
    panelChat.scrollTo(0, this.panelHeight);
  }

  private setData(message: CHAT_ITEM): void {
    const minute = getMinTime(message.sendTime);
    // A line with the time goes in when the minute differs from that of the message before.
    // refresh empties preChatTime, so the first message gets one.
    if (minute !== this.preChatTime) {
      this.preChatTime = minute;
      this.panelHeight += 5;
      const time = new ChatListTimeItem();
      time.setTime(getTime(message.sendTime));
      this.add(time, 30);
    }
    const row = new ChatListItem();
    row.setData(message);
    this.add(row, 40);
  }

  private setSysData(notice: PAOMA_ITEM): void {
    const row = new ChatSysItem();
    row.setData(notice);
    this.add(row, 34);
  }

  private add(row: ChatListTimeItem | ChatListItem | ChatSysItem, gap: number): void {
    const { panelChat } = this.ui;
    // Centres the row. Its data must be set before, because width and height are read here.
    panelChat.addChild(Object.assign(row, { x: (panelChat.width - row.width) / 2, y: this.panelHeight }));
    this.panelHeight += row.height + gap;
  }

  /** Sends what is typed, to the channel for which it was checked. */
  onSend(): void {
    // The Enter key leads here too, even in channels whose input row is hidden.
    if (!this.inStage() || !this.ui.boxInput.visible) return;
    const { txtInput } = this.ui;
    const { chatType } = this;
    // Kept before the checks, so that a refused text can be called back with the arrow keys.
    this.textList.unshift(txtInput.text);
    this.textListIndex = 0;
    if (txtInput.text === '') return;
    if (ChatData.isBanned(chatType)) {
      CenterBroadcast.show(LangManager.getLang('你已经屏蔽了此频道的聊天'));
      return;
    }
    const text = txtInput.text.trim();
    if (text === '') {
      CenterBroadcast.show(LangManager.getLang('发送的内容不能为空'));
      return;
    }
    PlatformManager.reportChatMessage(text, chatType);
    txtInput.text = '';
    // In debug mode a text that tryEffect accepts is not sent as chat.
    if (Debug.isDebug && tryEffect(text)) return;
    PlatformManager.checkMessage(text, 'chat', checked => {
      Msg.CG_CHAT(chatType, checked);
      PlatformManager.pavChatContent(checked);
    });
  }

  private updateMyPrayInfo(): void {
    const { prayGrid0, prayGrid1, barPray, txtPray, btnPray } = this.ui;
    const { items = [], supportCnt = 0, maxSupportCnt = 0, state = 0 } = this.myPray ?? {};
    prayGrid0.setSlot(items[0]);
    prayGrid1.setSlot(items[1]);
    // Without an answer both counts are 0 and the bar stays empty instead of dividing by zero; 3
    // of 10 gives 0.3.
    barPray.value = maxSupportCnt > 0 ? supportCnt / maxSupportCnt : 0;
    txtPray.text = `${supportCnt}/${maxSupportCnt}`;
    btnPray.label = state ? '已祈愿' : '祈愿';
    btnPray.gray = state !== 0;
  }

  private onPray(): void {
    // After the prayer is made the button and both cells do nothing.
    if (this.myPray?.state) return;
    PanelManager.open(PanelDefine.PANEL_ID_321);
    this.close();
  }

  private onKeyDown({ key, ctrl }: Press): void {
    if (!this.inStage()) return;
    const { txtInput } = this.ui;
    const { textList } = this;
    if (key === 'Enter') this.onSend();
    else if (key === 'ArrowUp') {
      // After the oldest entry it starts again at the latest: with b typed after a, the key shows
      // b, a, b. If nothing was typed before, the field keeps its text.
      if (this.textListIndex >= textList.length) this.textListIndex = 0;
      txtInput.text = textList[this.textListIndex++] ?? txtInput.text;
    } else if (key === 'ArrowDown') {
      if (this.textListIndex < 0) this.textListIndex = textList.length - 1;
      txtInput.text = textList[this.textListIndex--] ?? txtInput.text;
    } else if (ctrl && key === 'i') {
      const [name, action] = txtInput.text.split(' ');
      if (name) Utils.playMagicOnce(this.ui, Global.STAGE_WIGTH / 2, Global.SIGHT_HEIGHT / 2, name, action);
    }
  }
}

/** The minute of the hour. */
const getMinTime = (seconds: number) => String(new Date(seconds * 1000).getMinutes()).padStart(2, '0');

function getTime(seconds: number): string {
  const date = new Date(seconds * 1000);
  const time = `${date.getHours()}:${getMinTime(seconds)}`;
  const isToday = date.toDateString() === new Date(Global.now).toDateString();
  // Today's messages show only the time, such as 9:05, and older ones the date before it.
  return isToday ? time : `${Utils.toDate(seconds, '/')} ${time}`;
}

declare global {
  interface Features {
    ChatPanel: ChatPanel;
  }
}

// ChatItem opens the panel through features, so it need not import this module, which imports
// ChatItem itself.
features.ChatPanel = ChatPanel.instance;

/*
 * Shows one mail and lets the player claim, delete or answer it. Opening stores the mail from the
 * list, hides the old content and asks the server for the text; the answer then picks letter or
 * talk and the fitting buttons. Answers carry the mail's uuid, and those for another mail are
 * dropped. After claiming or deleting, the mailbox is asked to refresh and the window closes.
 */
import { Hero, LangManager, RoleSystemId, Utils } from '../../core';
import { Event, escapeMarkup, view } from '../../engine';
import { askOnce, type Handlers, type ItemData, type MailNet, Msg } from '../../net';
import { CenterBroadcast, GridsManager, GridType, Panel } from '../../ui';
import { features } from '../features';
import { MailWritePanel } from './MailWritePanel';

const SYSTEM = 1;

/** So many attachments stand side by side; of more the first ones do, and the row scrolls. */
const IN_VIEW = 6;
/**
 * The width is the step from one cell to the next, not the size of the drawn cell.
 */
const CELL = { scale: 0.8, width: 90 };

/** The frame of the customers' service. */
const SERVICE = 888001;

// Of the bubbles: the largest text, and the room around it.
const TEXT_WIDTH = 330;
/**
 * More text than this scrolls inside the bubble.
 */
const TEXT_HEIGHT = 121;
/**
 * Twice the 19 by which the scene sets the text in from the left.
 */
const BESIDE = 38;
/**
 * The scene's 15 above the text, and 18 below it.
 */
const ABOVE = 33;

/** One mail: a letter, perhaps with attachments, or the answer to what the player has reported. */
export class MailReadPanel extends Panel {
  static readonly instance = new MailReadPanel();
  uiClass = view('mail/MailReadPanel');

  private data: MailNet | null = null;
  /**
   * Kept from reading until claiming, because the answer to a claim brings just the uuid.
   */
  private gifts: readonly ItemData[] = [];

  show(mail: MailNet): void {
    this.data = mail;
    this.openAnew();
  }

  /**
   * The rest holds time, text, head and level of the player's own report, so report[1] is what he
   * wrote.
   */
  GC_MAIL_READ(...[uuid, title, content, items, name, ...report]: Parameters<Handlers['MailHandler']['GC_MAIL_READ']>): void {
    const { data, ui } = this;
    // The player may have opened another mail before this answer came.
    if (!data || uuid !== data.uuid) return;
    const isSystem = data.type === SYSTEM;
    const isAnswer = isSystem && report[1] !== '';
    // Also what comes with an answer, which shows no items: deleting it would lose them.
    const hasGifts = isSystem && items.length > 0 && data.get !== 1;
    // Stays empty for mails already claimed, although the letter still shows their items.
    this.gifts = hasGifts ? items : [];
    ui.boxLetter.visible = !isAnswer;
    ui.boxTalk.visible = isAnswer;
    ui.boxButtons.visible = true;
    ui.btnGet.visible = hasGifts;
    ui.btnDel.visible = isSystem && !hasGifts;
    ui.boxUser.visible = !isSystem;
    if (isAnswer) this.showTalk(content, data.sendTime, ...report);
    else {
      ui.txtMailTitle.text = title;
      ui.txtSender.text = LangManager.getLangArg('发件人：{1}', [isSystem ? LangManager.getLang('系统邮件') : name]);
      // Only the game itself writes markup.
      this.showLetter(isSystem ? content : escapeMarkup(content), isSystem ? items : []);
    }
    features.MailPanel?.refresh();
  }

  GC_MAIL_GET(uuid: string): void {
    if (uuid !== this.data?.uuid) return;
    // Must come before the gifts are emptied.
    CenterBroadcast.showItem(this.gifts);
    this.gifts = [];
    this.finish();
  }

  GC_MAIL_DEL(uuid: string): void {
    if (uuid !== this.data?.uuid) return;
    CenterBroadcast.show(LangManager.getLang('删除邮件成功'));
    this.finish();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnGet, btnDel, btnUserDel, btnUseWri } = this.ui;
    btnGet.on(Event.CLICK, this, this.claim);
    for (const button of [btnDel, btnUserDel]) button.on(Event.CLICK, this, this.delete);
    btnUseWri.on(Event.CLICK, this, this.reply);
  }

  /** Hides the last mail until the answer has come, so that its gifts cannot be claimed by mistake. */
  override onShow(): void {
    const { boxLetter, boxTalk, boxButtons } = this.ui;
    boxLetter.visible = boxTalk.visible = boxButtons.visible = false;
    // Relies on show having set the mail before the window opens.
    Msg.CG_MAIL_READ(this.data!.uuid);
  }

  override onHide(): void {
    GridsManager.recycleAllItemModule(this.ui.panelItems);
  }

  private showLetter(content: string, items: readonly ItemData[]): void {
    const { txtContent, panelContent, panelItems } = this.ui;
    txtContent.innerHTML = content;
    // The height follows the new text, so it is measured after the text is set.
    txtContent.height = txtContent.contentHeight;
    panelContent.scrollTo(0, 0);
    panelItems.visible = items.length > 0;
    GridsManager.recycleAllItemModule(panelItems);
    // Centres a short row: two items start at (6 - 2) × 90 / 2 + 25 = 205, the second at 295.
    // Seven or more start at 0 and scroll.
    const left = items.length > IN_VIEW ? 0 : ((IN_VIEW - items.length) * CELL.width) / 2 + 25;
    items.forEach((item, index) => {
      const place = { index, x: left + index * CELL.width, scale: CELL.scale };
      const [bg, icon, , label, effect] = GridsManager.addCell(panelItems, item, GridType.ITEM1, place);
      // Leaves this one cell in colour and goes on to the next; cells of a claimed mail are greyed
      // and labelled.
      if (this.data?.get !== 1) return;
      for (const part of [bg, icon, label, effect]) part.setGray(true);
      label.setCenterText('已领取');
    });
    panelItems.scrollTo(0, 0);
  }

  private showTalk(answer: string, time: number, fbTime: number, fbContent: string, fbHead: number, fbLv: number): void {
    const { ui } = this;
    ui.headOwn.setHead(fbHead);
    ui.headOwn.setHeadBg(SERVICE);
    ui.headOwn.setLv(-1);
    ui.headOwn.setTopLeftLv(fbLv, fbLv !== 0);
    ui.txtNameOwn.text = Hero.roleBase.name;
    ui.txtTimeOwn.text = Utils.toDate(fbTime, '-');
    ui.headReply.setHead(0);
    ui.headReply.setHeadBg(SERVICE);
    ui.headReply.setLv(-1);
    ui.txtNameReply.text = '系统邮件';
    ui.txtTimeReply.text = Utils.toDate(time, '-');
    this.fill('Own', escapeMarkup(fbContent));
    this.fill('Reply', answer);
    // Keeps the right edge at 434 beside the player's head: a text 100 wide makes a bubble of 138,
    // which starts at 296.
    ui.imgOwn.x = ui.txtNameOwn.x + TEXT_WIDTH + BESIDE - ui.imgOwn.width;
  }

  /**
   * Fits a bubble to its text and moves what lies below. A text 40 high gives a bubble of 73, and
   * as that starts at 30, the time stands at 107. The order matters: text, panel, bubble, time and
   * box each build on the size before.
   */
  private fill(whose: 'Own' | 'Reply', text: string): void {
    const { ui } = this;
    const words = ui[`txt${whose}`];
    const panel = ui[`panel${whose}`];
    const bubble = ui[`img${whose}`];
    const time = ui[`txtTime${whose}`];
    const box = ui[`box${whose}`];
    words.innerHTML = text;
    words.height = words.contentHeight;
    panel.width = Math.min(words.contentWidth, TEXT_WIDTH);
    panel.height = Math.min(words.contentHeight, TEXT_HEIGHT);
    panel.scrollTo(0, 0);
    bubble.width = panel.width + BESIDE;
    bubble.height = panel.height + ABOVE;
    time.y = bubble.y + bubble.height + 4;
    box.height = time.y + time.height;
  }

  /** The mailbox shows what has become of the mail, also when the player has closed it before the answer. */
  private finish(): void {
    features.MailPanel?.refresh();
    if (this.inStage()) this.close();
  }

  private claim(): void {
    // The uuid is read when the request is sent, from the mail then shown.
    askOnce('GC_MAIL_GET', () => Msg.CG_MAIL_GET(this.data!.uuid));
  }

  private delete(): void {
    askOnce('GC_MAIL_DEL', () => Msg.CG_MAIL_DEL(this.data!.uuid));
  }

  private reply(): void {
    const { identity, svrIndex, senderName } = this.data!;
    // The writing window reads its addressee when it shows, so this is set before the request goes
    // out.
    MailWritePanel.instance.toData = { identity, svrIndex, name: senderName };
    MailWritePanel.instance.request(() => Msg.CG_ROLESYSTEM_IS_OPEN(RoleSystemId.ROLE_SYSTEM_ID10011));
    this.close();
  }
}

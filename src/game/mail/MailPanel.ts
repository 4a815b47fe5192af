import { LangManager, MySoundManager, Utils } from '../../core';
import { Event, Handler, timer, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type ItemData, type MailNet, Msg, Pages } from '../../net';
import { Alert, CenterBroadcast, Panel, type RapidScrollView, RewardCommonPanel, rapidList } from '../../ui';
import { features } from '../features';
import { watchGains } from './gains';
import { MailReadPanel } from './MailReadPanel';

/** Kinds of mails. Their tabs stand in the same order. */
const SYSTEM = 1;
const PLAYER = 2;
/** The server may tell of money so many ms after the list of mails. */
const MONEY_LATER = 300;

/** The mails of the player: those of the game, and those of other players. */
export class MailPanel extends Panel {
  static readonly instance = new MailPanel();
  uiClass = view('mail/MailPanel');

  /** Of the mails in the chosen tab. */
  private type = SYSTEM;
  private mails: MailNet[] = [];
  private readonly pages = new Pages<MailNet>();
  /** The player waits for the mailbox: later news alone don't open it. */
  private isWanted = false;
  /** What has news: 1 are the players' mails, 2 those of the game. */
  private dotFlag = 0;
  /** How many gifts waited when all were claimed; 0 once that is answered. */
  private claimed = 0;
  /** What has come since. */
  private gains: () => ItemData[] = () => [];
  private list!: RapidScrollView<MailNet>;

  /** Opens when the answer comes. */
  show(type = SYSTEM): void {
    this.type = type;
    this.isWanted = true;
    this.request(() => this.ask());
  }

  /** Something has become of the mails. */
  refresh(): void {
    if (this.inStage()) this.ask();
  }

  GC_MAIL_QUERY(isEnd: number, part: readonly MailNet[], dotFlag: number): void {
    // Shown part by part: the last one may never come.
    this.mails = [...(this.pages.add(part, isEnd) ?? this.pages.soFar)].sort(byNews);
    this.dotFlag = dotFlag;
    if (this.inStage() || this.isWanted) this.showAnswer(() => this.setInfo());
    this.isWanted = false;
    // The answer to an earlier question may come first.
    if (this.mails.filter(waits).length < this.claimed) {
      this.claimed = 0;
      timer.once(MONEY_LATER, this, this.showGains);
    }
  }

  GC_MAIL_ALL_DEL(): void {
    CenterBroadcast.show(LangManager.getLang('删除邮件成功'));
    this.refresh();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { btnSelect, btnDelete, btnAutoGet, panelMails } = this.ui;
    btnSelect.selectHandler = new Handler(this, this.onTab);
    btnDelete.on(Event.CLICK, this, this.deleteAll);
    btnAutoGet.on(Event.CLICK, this, this.claimAll);
    this.list = rapidList(
      panelMails,
      { spacingY: 8 },
      {
        ItemBg: ({ imgBg }, mail: MailNet) => {
          imgBg.skin = `res/image/com/mail/${mail.read === 1 ? 'img_yidu' : 'img_weidu'}.png`;
          imgBg.on(Event.CLICK, this, this.read, [mail]);
        },
        ItemIcon: ({ imgSystem, imgBox }, mail) => {
          imgSystem.visible = mail.type === SYSTEM;
          imgBox.visible = mail.type === SYSTEM && mail.flag === 1;
          imgBox.gray = mail.get === 1;
        },
        ItemHead: ({ head }, mail) => {
          head.visible = mail.type === PLAYER;
          if (head.visible) head.setHead(mail.head);
        },
        ItemText: ({ txtName, txtDate, txtLingqu }, mail) => {
          txtName.text = mail.senderName;
          txtDate.text = Utils.toDate(mail.sendTime, '-');
          txtLingqu.visible = mail.type === SYSTEM && mail.flag === 1 && mail.get === 1;
        },
        ItemRed: ({ imgRed }, mail) => void (imgRed.visible = mail.read !== 1),
      },
    );
  }

  override onShow(): void {
    this.ui.btnSelect.selectedIndex = this.type - 1;
    this.setInfo();
  }

  override onHide(): void {
    this.isWanted = false;
    this.claimed = 0;
  }

  private ask(): void {
    this.pages.clear();
    Msg.CG_MAIL_QUERY(this.type);
  }

  setInfo(): void {
    const { redSystem, redPlayer } = this.ui;
    this.list.updateView(this.mails, 'top');
    redSystem.visible = (this.dotFlag & 2) !== 0;
    redPlayer.visible = (this.dotFlag & 1) !== 0;
  }

  onTab(index: number): void {
    this.show(index + 1);
  }

  private read(mail: MailNet): void {
    MySoundManager.playUISound('click');
    MailReadPanel.instance.show(mail);
  }

  private deleteAll(): void {
    if (this.mails.length === 0) CenterBroadcast.show(LangManager.getLang('没有邮件可删哦'));
    else
      Alert.show(LangManager.getLang('是否确认删除所有已读邮件（有未领取附件的邮件不会被删除）'), answer => {
        if (answer === Alert.CONFIRM) Msg.CG_MAIL_ALL_DEL(this.type);
      });
  }

  private claimAll(): void {
    if (this.type === PLAYER) {
      CenterBroadcast.show(LangManager.getLang('没有附件可领取哦'));
      return;
    }
    // What was claimed only the list tells. A second tap would be told that there is nothing.
    const send = () => {
      this.claimed = this.mails.filter(waits).length;
      this.gains = watchGains();
      Msg.CG_MAIL_ALL_GET();
      this.ask();
    };
    askOnce('GC_MAIL_QUERY', send, DOUBLE_TAP);
  }

  private showGains(): void {
    const items = this.gains();
    if (items.length > 0) RewardCommonPanel.instance.show(items);
  }
}

/** Unread ones first, then those with something to claim, then the latest. */
function byNews(a: MailNet, b: MailNet): number {
  return a.read - b.read || waits(b) - waits(a) || b.sendTime - a.sendTime || a.head - b.head;
}

const waits = ({ flag, get }: MailNet) => Number(flag === 1 && get !== 1);

declare global {
  interface Features {
    MailPanel: MailPanel;
  }
}

features.MailPanel = MailPanel.instance;

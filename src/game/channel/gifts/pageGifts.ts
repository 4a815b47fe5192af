/*
 * Runs the dialogs for two rewards that are earned in the page around the game: binding a phone
 * and following an account. Reports of the page arrive through setStatus and answers of the server
 * through tell, in either order, and both lead to changed, which sets or removes the icon and
 * redraws an open dialog. The button starts the step until the page reports it done, and claims
 * the reward from then on.
 */
import { view } from '../../../engine';
import { askOnce, handle, type ItemData, Msg } from '../../../net';
import { PlatformManager } from '../../../platform';
import { Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { YunyingLogic } from '../../main/YunyingLogic';
import { showGift } from './showGift';

/**
 * Until the page has reported, canOpen is false whatever the server says.
 */
const UNKNOWN = -1;
const DONE = 1;

/**
 * A reward for what the player does in the page around the game. The page tells whether he has done it, and the server
 * whether he has the reward: the icon on the main screen stands there until both are so.
 */
abstract class PageGift extends Panel {
  uiClass = view('platform/GiftDialog');
  phpStatus = UNKNOWN;
  isGet = 0;
  items: ItemData[] = [];
  private isTold = false;
  /**
   * Set by show() and used up by the next answer, whether or not that opens the dialog.
   */
  private isWanted = false;

  protected abstract readonly panelID: number;
  protected abstract readonly icon: number;
  protected abstract readonly words: { title: string; picture: string; text: string; label: string };
  protected abstract ask(): void;
  /**
   * Sends the claim and returns whether it went out; take() asks for the new state only if it did.
   */
  protected abstract claim(): boolean;
  /** Has the page offer the step. */
  protected abstract start(): void;

  /**
   * Opens nothing by itself: the wish is noted before asking, and tell() opens the dialog when the
   * answer allows it.
   */
  show(): void {
    this.isWanted = true;
    this.request(() => this.ask());
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.txtTitle.text = this.words.title;
  }

  /**
   * Also called by changed() while the dialog stands, so it must bear being run again. The label
   * comes after the spread words in order to replace theirs once the step is done.
   */
  override onShow(): void {
    const isDone = this.phpStatus === DONE;
    showGift(this.ui, {
      ...this.words,
      items: this.items,
      label: isDone ? '领取奖励' : this.words.label,
      act: () => this.act(),
      isTaken: this.isGet === 1,
    });
  }

  /** Whether there is still something to do or to take, as far as both have told. */
  canOpen(): boolean {
    // With status 0 there is a step to do, with status 1 and isGet 0 a reward to take; only 1 and
    // 1 together are the end.
    const isOver = this.phpStatus === DONE && this.isGet === 1;
    return this.isTold && this.phpStatus !== UNKNOWN && !isOver;
  }

  /** What the button does. */
  protected act(): void {
    if (this.phpStatus === DONE) this.take();
    else this.start();
  }

  /** Not every server tells of itself that he has it now. */
  private take(): void {
    if (this.claim()) this.ask();
  }

  /**
   * Before the first answer isGet is a mere default, and an icon drawn from it could offer a
   * reward long taken. So the first report asks, and later ones only redraw.
   */
  protected setStatus(status: number): void {
    this.phpStatus = status;
    if (this.isTold) this.changed();
    else this.ask();
  }

  /**
   * The fields are filled before canOpen() reads them, and the wish is cleared only after it was
   * looked at.
   */
  protected tell(isGet: number, items: ItemData[]): void {
    this.isGet = isGet;
    this.items = items;
    this.isTold = true;
    if (this.isWanted && this.canOpen()) this.showAnswer();
    this.isWanted = false;
    this.changed();
  }

  private changed(): void {
    if (this.canOpen()) YunyingLogic.addSpecialData(this.panelID, this.icon, this.words.title);
    else YunyingLogic.delSpecialData(this.panelID);
    // A dialog that is open when all is done stays, and shows the stamp instead of the button.
    if (this.inStage()) this.onShow();
  }
}

export class BindPhonePanel extends PageGift {
  static readonly instance = new BindPhonePanel();
  protected readonly panelID = PanelDefine.PANEL_ID_271;
  protected readonly icon = 271;
  protected readonly words = {
    title: '绑定手机',
    picture: 'phone',
    text: '绑定手机，保护账号安全，还有好礼相赠',
    label: '立即绑定',
  };

  onShowBindPhone(status: number): void {
    this.setStatus(status);
  }

  onBindPhone(status: number): void {
    this.setStatus(status);
  }

  onBind(): void {
    this.act();
  }

  GC_CASSOVINE_BIND_PHONE_QUERY(isGet: number, items: ItemData[]): void {
    this.tell(isGet, items);
  }

  protected override ask(): void {
    Msg.CG_CASSOVINE_BIND_PHONE_QUERY();
  }

  protected override claim(): boolean {
    // Names the query's answer as the one to wait for, as that message carries the new isGet.
    return askOnce('GC_CASSOVINE_BIND_PHONE_QUERY', () => Msg.CG_CASSOVINE_BIND_PHONE_GET());
  }

  protected override start(): void {
    PlatformManager.bindPhone();
  }
}

export class FocusPanel extends PageGift {
  static readonly instance = new FocusPanel();
  protected readonly panelID = PanelDefine.PANEL_ID_272;
  /**
   * Not the number of the panel here, so the two can't stand in for each other.
   */
  protected readonly icon = 10313;
  protected readonly words = {
    title: '关注有礼',
    picture: 'follow',
    text: '关注官方公众号，先知军情，还有好礼相赠',
    label: '立刻关注',
  };

  onFocusStateRet(status: number): void {
    this.setStatus(status);
  }

  onBindPhoneRet(status: number): void {
    this.setStatus(status);
  }

  /** For pages that only tell of it once he follows. */
  focusOK(): void {
    this.setStatus(DONE);
  }

  onFocus(): void {
    this.act();
  }

  GC_CASSOVINE_GUUANZHU_QUERY(isGet: number, items: ItemData[]): void {
    this.tell(isGet, items);
  }

  protected override ask(): void {
    Msg.CG_CASSOVINE_GUUANZHU_QUERY();
  }

  protected override claim(): boolean {
    return askOnce('GC_CASSOVINE_GUUANZHU_QUERY', () => Msg.CG_CASSOVINE_GUUANZHU_GET());
  }

  protected override start(): void {
    PlatformManager.platORCode();
  }
}

PanelManager.register([PanelDefine.PANEL_ID_271], BindPhonePanel.instance);
PanelManager.register([PanelDefine.PANEL_ID_272], FocusPanel.instance);

// Answers are handed on by position, so both methods must keep the order isGet, items.
handle('PresentHandler', {
  GC_CASSOVINE_BIND_PHONE_QUERY: (...answer) => BindPhonePanel.instance.GC_CASSOVINE_BIND_PHONE_QUERY(...answer),
  GC_CASSOVINE_GUUANZHU_QUERY: (...answer) => FocusPanel.instance.GC_CASSOVINE_GUUANZHU_QUERY(...answer),
});

declare global {
  interface Features {
    BindPhonePanel: BindPhonePanel;
    FocusPanel: FocusPanel;
  }
}

features.BindPhonePanel = BindPhonePanel.instance;
features.FocusPanel = FocusPanel.instance;

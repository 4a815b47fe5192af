/*
 * Ties the boxes of the settings dialog to the switches in `Settings` and leads on to the notice,
 * the bug report, the privacy policy and the change of account. The table `boxes` drives both
 * directions: a tap flips the switch by its name, and `updateBg` then draws the boxes from the
 * switches. The look of a box therefore follows the stored value, not the tap.
 */
import { Global, LangManager, MySoundManager } from '../../core';
import { Event, view } from '../../engine';
import { logics, PlatformManager } from '../../platform';
import { Panel } from '../../ui';
import { features } from '../features';
import { ReadMePanel } from '../servers/ReadMePanel';
import { ServerNoticePanel } from '../servers/ServerNoticePanel';
import { BugReportPanel } from './BugReportPanel';
import { Settings, type Switch } from './Settings';

/** The boxes, each with its switch, and whether it is ticked while that is off. */
const boxes = [
  ['ckbMusic', 'isOpenMusic', true],
  ['ckbSound', 'isOpenSoundEffect', true],
  ['ckbVip', 'isHideVip', false],
  ['ckbWorldChat', 'isBanWorldMsg', false],
  ['ckbKuafuChat', 'isBanKuafuMsg', false],
  ['ckbGuildChat', 'isBanUnionMsg', false],
  ['ckbTeamInfo', 'isBanRecruitMsg', false],
] as const;

/** The player's switches, his account, and ways to the operators. */
export class GameSetPanel extends Panel {
  static readonly instance = new GameSetPanel();
  uiClass = view('roleInfo/GameSetPanel');

  override onFirst(): void {
    this.setDialog();
    const { btnClose, btnCopy, btnNotice, btnKefu, btnExit, txtPrivate } = this.ui;
    for (const [box, name] of boxes) this.ui[box].on(Event.CLICK, this, this.toSet, [name]);
    btnClose.on(Event.CLICK, this, () => {
      MySoundManager.playOnClickSound();
      this.close();
    });
    btnCopy.on(Event.CLICK, this, this.copy);
    btnNotice.on(Event.CLICK, this, () => ServerNoticePanel.instance.show());
    btnKefu.on(Event.CLICK, this, () => BugReportPanel.instance.open());
    btnExit.on(Event.CLICK, this, this.changeAccount);
    txtPrivate.on(Event.CLICK, this, () => ReadMePanel.instance.getText('private'));
    // Mode 0 has no consent to give, so the link is hidden. This is decided in `onFirst`, and the
    // mode must be known by then.
    txtPrivate.visible = Global.GLOBAL_PRIVATE_POLICY > 0;
  }

  override onShow(): void {
    this.updateBg();
    // The button starts out by platform; a later call from the host can still change it.
    this.onShowChangeAccount(PlatformManager.isRB() ? 0 : 1);
    this.ui.txtAccount.text = `ID:${Global.getAccount()}`;
    this.ui.txtServer.text = LangManager.getLangArg('区服:{1}', [Global.GLOBAL_SERVER_NAME]);
  }

  /** The host lets the player change the account (1), or not. */
  onShowChangeAccount(status: number): void {
    // Off the stage a call does nothing, and the next `onShow` decides afresh.
    if (this.inStage()) this.ui.btnExit.visible = status === 1;
  }

  private toSet(name: Switch): void {
    Settings[name] = !Settings[name];
    this.updateBg();
  }

  private updateBg(): void {
    // The sound switches say "open" while their labels say "off", so they are compared the other
    // way round: `isOpenMusic` true gives true !== true, no tick, whereas `isHideVip` true gives
    // true !== false, a tick.
    for (const [box, name, isOff] of boxes) this.ui[box].selected = Settings[name] !== isOff;
  }

  private copy(): void {
    const account = Global.getAccount();
    // The mini game copies through its own logic, which may not be loaded, hence the optional
    // call; elsewhere the web way is used.
    if (PlatformManager.isWxgame()) features.WxminiLogic?.setClipBoard(account);
    else PlatformManager.webCopyString(account);
  }

  /** Without a host the page itself asks for the account when it loads. */
  private changeAccount(): void {
    // The host's logic is looked up by platform, and a platform without an entry or without this
    // method falls back to loading the page again.
    if (logics[Global.GLOBAL_PF ?? '']?.changeAccount) PlatformManager.changeAccount();
    else location.reload();
  }
}

declare global {
  interface Features {
    GameSetPanel: GameSetPanel;
  }
}

features.GameSetPanel = GameSetPanel.instance;

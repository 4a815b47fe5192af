/*
 * Runs the entry screen: shows the chosen server, takes the consent and starts the connection.
 * ServerData makes the first choice through Global.setServerData, and setData replaces it when
 * ServerSelectPanel calls back. onFirst wires the buttons, while onShow sets the screen afresh
 * from Global and the platform. enter then reads the same Global state and either says what stands
 * in the way or closes the panel and goes on.
 */
import { Global, LangManager, MySoundManager } from '../../core';
import { Event, view } from '../../engine';
import { build, logics, native, PlatformManager, toast } from '../../platform';
import { CenterBroadcast, LoadingPanel, Panel } from '../../ui';
import { features } from '../features';
import { OldRoleNoticePanel } from './OldRoleNoticePanel';
import { ReadMePanel } from './ReadMePanel';
import { ServerAgePanel } from './ServerAgePanel';
import { ServerData } from './ServerData';
import { statusPicture } from './ServerListItem';
import { ServerNoticePanel } from './ServerNoticePanel';
import { ServerSelectPanel } from './ServerSelectPanel';

/** Where the buttons at the side stand. */
const places = [33, 122, 212];

/** The way into the game in builds with an entry server. */
export class ServerMainPanel extends Panel {
  static readonly instance = new ServerMainPanel();
  uiClass = view('server/ServerMainPanel');
  override res = ['server', 'cn/server'];
  override showLoading = false;
  override essential = true;

  override onInit(): void {
    // These two paths depend on the platform, so they join the fixed list here.
    this.res.push(PlatformManager.getServerPath(), PlatformManager.getLoginLogo());
  }

  override onFirst(): void {
    this.setFull();
    // It is as wide as the language makes it.
    this.ui.boxConsent.centerX = 0;
    const { imgBg, btnEnter, btnSelect, btnNotice, btnAccount, btnExit, btnAge, txtUser, txtPrivate, txtLegal } = this.ui;
    imgBg.skin = PlatformManager.getServerPath();
    btnExit.visible = PlatformManager.isRUD11() && PlatformManager.isApp('RUD11_APPID');
    btnEnter.on(Event.CLICK, this, this.enter);
    btnSelect.on(Event.CLICK, this, () => ServerSelectPanel.instance.open());
    btnNotice.on(Event.CLICK, this, () => ServerNoticePanel.instance.show());
    btnAccount.on(Event.CLICK, this, this.changeAccount);
    btnExit.on(Event.CLICK, this, () => PlatformManager.onExitGame());
    btnAge.on(Event.CLICK, this, () => ServerAgePanel.instance.show());
    txtUser.on(Event.CLICK, this, () => ReadMePanel.instance.getText('user'));
    txtPrivate.on(Event.CLICK, this, () => ReadMePanel.instance.getText('private'));
    txtLegal.on(Event.CLICK, this, this.showRegistration);
    // A choice made in that panel comes back here, so the name and picture follow at once.
    ServerSelectPanel.instance.callback = server => this.setData(server);
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    MySoundManager.playLoginMusic();
    const { imgLogo, txtLegal, boxConsent, btnAgree, btnAge } = this.ui;
    this.setData(Global.serverData as ServerData | undefined);
    this.onShowChangeAccount(PlatformManager.isRB() ? 0 : 1);
    imgLogo.skin = PlatformManager.getLoginLogo();
    if (build.legalText) txtLegal.text = build.legalText;
    // Policy 0 hides the row, 2 ticks the box in advance, and 1 and 4 open the note with the box
    // still unticked.
    const policy = Global.GLOBAL_PRIVATE_POLICY;
    boxConsent.visible = policy > 0;
    btnAgree.selected = policy === 2;
    if (policy === 1 || policy === 4) ReadMePanel.instance.open();
    btnAge.visible = Global.GLOBAL_AGE_NOTICE === 1 && !LangManager.checkTWCN();
    if (Global.last0?.showNotice) ServerNoticePanel.instance.show();
  }

  /** Chooses a server. */
  setData(server: ServerData | undefined): void {
    // With no server given, the picture, the name and the earlier choice stay.
    if (!server) return;
    Global.setServerData(server);
    this.ui.imgStatus.skin = statusPicture(server);
    this.ui.txtName.text = server.serverName;
  }

  /** The host lets the player change the account (1), or not. */
  onShowChangeAccount(status: number): void {
    // Off the stage a call changes nothing; onShow makes its own when the panel opens.
    if (!this.inStage()) return;
    const { btnNotice, btnAccount, btnExit } = this.ui;
    btnAccount.visible = status === 1;
    const shown = [btnNotice, btnAccount, btnExit].filter(button => button.visible);
    // Closes the gaps: with btnAccount hidden, a visible btnExit moves from 212 up to 122.
    for (const [i, button] of shown.entries()) button.y = places[i];
  }

  private changeAccount(): void {
    // Without a changeAccount in the logic of the current platform, the player is told so instead.
    if (logics[Global.GLOBAL_PF ?? '']?.changeAccount) PlatformManager.changeAccount();
    else CenterBroadcast.notYet();
  }

  private enter(): void {
    const { serverData: server, GLOBAL_PRIVATE_POLICY: policy } = Global;
    if (!server) return;
    // The first obstacle wins: a server that lets nobody in is reported before consent is asked
    // for.
    if (!server.isCreaterRole) toast('服务器维护中，请稍候再试');
    else if (server.status === ServerData.MAINTENANCE) {
      ServerNoticePanel.instance.show();
      toast('服务器维护中，请稍候再试。');
    } else if (policy > 0 && !this.ui.btnAgree.selected) toast('请先同意用户协议及隐私政策');
    else if (Global.GLOBAL_USER_OLDER) OldRoleNoticePanel.instance.open();
    else {
      // Reached with the server open, consent given or not needed, and no notice for old roles
      // pending.
      this.close();
      // Connects unless getStandAloneGames returns something truthy; a feature that is not
      // registered counts as none.
      if (!features.RodaRozeVovuvir?.getStandAloneGames()) features.GameWorld?.connect();
    }
  }

  private showRegistration(): void {
    if (native.SdkBridge?.bridge) PlatformManager.versionInfo();
    else PlatformManager.openGov();
  }
}

declare global {
  interface Features {
    ServerMainPanel: ServerMainPanel;
  }
}

features.ServerMainPanel = ServerMainPanel.instance;

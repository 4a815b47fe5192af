/*
 * Takes the account, language, region and address, then leads on to the game server. Showing the
 * panel fills the fields from storage, with the build's own settings as fallback. Choices go to
 * the global settings and to storage at once, typed text when the language changes or the player
 * enters. Entering fixes account and address first, then loads the version file, and its callback
 * connects unless a stand-alone game takes over.
 */
import { Global, LangManager, MassLoader, MySoundManager } from '../../core';
import { Event, Handler, storage, type TabBar, view } from '../../engine';
import { PlatformManager } from '../../platform';
import { LoadingPanel, Panel } from '../../ui';
import { features } from '../features';

/**
 * Serves both rows of tabs by index; regions are the same codes in capitals, so index 1 is "tw" as
 * a language and "TW" as a region. A new entry needs a tab at the same place in both rows.
 */
const languages = ['cn', 'tw', 'hk', 'us', 'vi', 'kr', 'ru', 'en'];

/** The login of builds without an entry server. What is typed and chosen here is remembered for the next start. */
export class LoginPanel extends Panel {
  static readonly instance = new LoginPanel();
  uiClass = view('login/LoginPanel');
  override res = ['server', 'cn/server'];
  override showLoading = false;
  override essential = true;

  override onInit(): void {
    // The same two pictures become skins in onFirst.
    this.res.push(PlatformManager.getServerPath(), PlatformManager.getLoginLogo());
  }

  override onFirst(): void {
    this.setFull();
    const { imgBg, imgLogo, tabLang, tabRegion, btnEnter } = this.ui;
    imgBg.skin = PlatformManager.getServerPath();
    imgLogo.skin = PlatformManager.getLoginLogo();
    tabLang.selectHandler = new Handler(this, this.chooseLanguage);
    tabRegion.selectHandler = new Handler(this, this.chooseRegion);
    btnEnter.on(Event.CLICK, this, this.enter);
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    MySoundManager.playLoginMusic();
    const { inputName, inputIp, inputPort, boxIp, boxPort, tabLang, tabRegion } = this.ui;
    boxIp.visible = boxPort.visible = Global.GLOBAL_SHOW_IP;
    // A name stored empty stays empty, whereas an empty address or port gives way to the default.
    inputName.text = storage.get('zevName') ?? 'test';
    inputIp.text = storage.get('zevIp') || (Global.GLOBAL_SHOW_IP ? Global.DEFAULT_LOGIN_IP : '');
    inputPort.text = storage.get('zevPort') || (Global.GLOBAL_SHOW_IP ? Global.DEFAULT_LOGIN_PORT : '');
    select(tabLang, storage.get('r1redio'), Global.GLOBAL_LANG);
    select(tabRegion, storage.get('r2redio'), Global.GLOBAL_REGION);
  }

  /** What the build itself has set is no choice of the player's, and not remembered. */
  private chooseLanguage(index: number): void {
    if (languages[index] === Global.GLOBAL_LANG) return;
    Global.GLOBAL_LANG = languages[index];
    storage.set('lang', Global.GLOBAL_LANG);
    storage.set('r1redio', String(index));
    // It takes a new start, which is not to cost what has been typed.
    this.remember();
  }

  private chooseRegion(index: number): void {
    const region = languages[index].toUpperCase();
    if (region === Global.GLOBAL_REGION) return;
    Global.GLOBAL_REGION = region;
    storage.set('region', Global.GLOBAL_REGION);
    storage.set('r2redio', String(index));
  }

  private enter(): void {
    const { inputName, inputIp, inputPort } = this.ui;
    Global.GLOBAL_ACCOUNT = inputName.text;
    // Where the address is hidden, GLOBAL_IP keeps what the build has set.
    if (Global.GLOBAL_SHOW_IP) Global.GLOBAL_IP = `ws://${inputIp.text}:${inputPort.text}/`;
    this.remember();
    LoadingPanel.instance.open(LangManager.getLang('正在加载版本文件'));
    // The time in the query makes each address new, so that no cached version file answers.
    MassLoader.load(`version.json?${Date.now()}`, Handler.create(this, this.onVersion), null, 'json', 0, false);
    this.close();
  }

  private remember(): void {
    const { inputName, inputIp, inputPort } = this.ui;
    storage.set('zevName', inputName.text);
    storage.set('zevIp', inputIp.text);
    storage.set('zevPort', inputPort.text);
  }

  /** Without the file the version is unknown, which keeps nobody out. */
  private onVersion(version: unknown): void {
    Global.version = version;
    // Without that feature the optional call yields undefined, and the game connects as usual.
    if (!features.RodaRozeVovuvir?.getStandAloneGames()) features.GameWorld?.connect();
  }
}

function select(choice: TabBar, stored: string | null, present: string): void {
  // A stored "2" selects index 2; a stored "9" names no language, so the present setting decides.
  // The null check comes first because Number(null) is 0, which would pass for the first tab.
  const position = stored !== null && languages[Number(stored)] ? Number(stored) : languages.indexOf(present.toLowerCase());
  choice.selectedIndex = position;
}

declare global {
  interface Features {
    LoginPanel: LoginPanel;
  }
}

// Lets other modules reach the panel through features without importing it.
features.LoginPanel = LoginPanel.instance;

import {
  ConfigManager,
  Global,
  LangManager,
  type Load,
  MassLoader,
  MySoundManager,
  StageManager,
  TTF_TYPE,
  TTFUtils,
} from '../core';
import { Handler, storage } from '../engine';
import { features } from '../game/features';
import { Msg } from '../net';
import { PlatformManager } from '../platform';
import { FuwenData, GridsManager, LoadingPanel, loadInBackground, offerRetry, Panel, UIManager } from '../ui';
import { firstPhase, home, secondPhase } from './resources';

/** Fonts of the kinds `TEXT` and `TEXT1`, where a language has its own. */
const languageFonts: Record<string, string> = {
  tw: 'NotoSansTC-Bold',
  hk: 'NotoSansTC-Bold',
  vi: 'UTM Cafeta',
  kr: 'H-SiuNiu-Bold',
};

/** What the browser says its user reads, as far as we have it. */
function preferredLanguage(): string | undefined {
  for (const language of globalThis.navigator?.languages ?? []) {
    if (/^en\b/.test(language)) return LangManager.EN;
    if (/^zh\b/.test(language)) return /-(TW|HK|Hant)/.test(language) ? LangManager.TW : LangManager.CN;
  }
  return undefined;
}

/** Brings the client from the page to the login request. Two joins wait for what may be ready in any order. */
export class GameWorld {
  static readonly instance = new GameWorld();

  isFirstShow = false;
  /** The server lists are in, the first phase is loaded. */
  readonly loadFirstList = [0, 0];
  /** The connection is open, the second phase is loaded. */
  readonly loginSecondList = [0, 0];
  loginAccount = '';
  /** What is not needed before the login. */
  loadFeatures = async (): Promise<void> => {};

  init(): void {
    PlatformManager.init();
    PlatformManager.afterEngineInit();
    if (!this.isFirstShow) this.firstShow(true);
    MySoundManager.init();
    MassLoader.init();
    if (Global.SHOW_DEBUG_LOGIN) {
      Global.GLOBAL_LANG = storage.get('lang') ?? preferredLanguage() ?? Global.GLOBAL_LANG;
      Global.GLOBAL_REGION = storage.get('region') ?? Global.GLOBAL_REGION;
    }
    this.chooseFonts();
    if (!Global.GLOBAL_PLATEFORM) this.showLoading();
    this.firstLoad();
    if (Global.GLOBAL_PLATEFORM) features.ServerData?.query();
    else this.load(0);
    Global.XYX_STARTTIME = Date.now();
  }

  /** `isNeedCheck`: the loading screen comes later. */
  firstShow(isNeedCheck = false): void {
    this.isFirstShow = true;
    StageManager.init();
    UIManager.init();
    if (!isNeedCheck) LoadingPanel.instance.open('', '', false, true);
  }

  firstLoad(): void {
    this.loadPhase(firstPhase(), this.progress, () => {
      this.load(1);
      this.secondLoad();
    });
  }

  secondLoad(): void {
    // On a slow line all this would keep the login away, which the player is waiting for.
    const login = [features.LoginPanel, features.ServerMainPanel].find(panel => panel?.loading);
    if (login) {
      login.pushShowedCallback(Handler.create(this, this.secondLoad));
      return;
    }
    const loaded = this.loadFeatures();
    this.loadPhase(secondPhase(), this.showProgress, () => loaded.then(this.onFeatures));
  }

  private onFeatures = (): void => {
    features.KeyboardManager?.init();
    features.TipLogic?.init();
    this.askLogin(1);
    loadInBackground(home);
  };

  progress(value: number): void {
    // The translations may have arrived by now: show the text in the player's language.
    LangManager.init();
    LoadingPanel.instance.tip = LangManager.getLang('资源加载中...');
    this.showProgress(value);
  }

  load = (index = 0): void => {
    if (index === 0) PlatformManager.sendShare2Php();
    this.loadFirstList[index] = 1;
    if (this.loadFirstList.every(Boolean)) this.onLoadCompleted();
  };

  onLoadCompleted = (): void => {
    ConfigManager.init();
    Panel.onUnpackLoaded();
    LangManager.init();
    if (Global.GLOBAL_PLATEFORM) {
      if (Global.GLOBAL_DIRECT_ENTER) this.enterGame();
      else features.ServerMainPanel?.open();
    } else if (Global.SHOW_DEBUG_LOGIN) features.LoginPanel?.open();
    else this.enterGame();
    if (PlatformManager.isNABz()) PlatformManager.subscribeAppMsg(true);
  };

  enterGame(): void {
    LoadingPanel.instance.close();
    this.connect();
  }

  connect(): void {
    this.showLoading();
    LoadingPanel.instance.tip = LangManager.getLang('正在连接服务器');
    Msg.connect(Global.GLOBAL_IP, Global.getAccount());
  }

  onConnect(account: string): void {
    LoadingPanel.instance.tip = LangManager.getLang('正在登录服务器');
    this.loginAccount = account;
    this.askLogin(0);
  }

  /** Both flags stay set, so that a new connection logs in at once. */
  askLogin(index = 0): void {
    if (index === 1) GridsManager.initPool();
    this.loginSecondList[index] = 1;
    if (!this.loginSecondList.every(Boolean)) return;
    // The server tells of every rune and pendant anew, and of none that is gone.
    FuwenData.clear();
    features.YuPeiData?.clear();
    Msg.CG_ASK_LOGIN(
      this.loginAccount,
      Global.GLOBAL_TIMESTAMP ?? '',
      Global.GLOBAL_AUTHKEY ?? '',
      Global.GLOBAL_LANG,
      Global.GLOBAL_REGION,
      Global.GLOBAL_USER_IP ?? '',
      Global.getPfJson(),
    );
    PlatformManager.onConnect();
  }

  /** A missing picture is asked for again when it is shown. Without a file that code reads the client cannot go on. */
  private loadPhase(files: Load[], progress: (value: number) => void, done: () => void): void {
    const loaded = () => {
      if (files.every(({ url, type }) => type !== 'json' || MassLoader.getRes(url))) done();
      else offerRetry('资源加载失败，请检查网络', () => this.loadPhase(files, progress, done));
    };
    MassLoader.load(files, Handler.create(null, loaded), new Handler(this, progress));
  }

  private showLoading(): void {
    if (!LoadingPanel.instance.inStage()) LoadingPanel.instance.open('', '', !PlatformManager.isIosTest(), true);
  }

  private showProgress(value: number): void {
    LoadingPanel.instance.progValue = value;
  }

  private chooseFonts(): void {
    const own = languageFonts[Global.GLOBAL_LANG];
    if (own) Global.wordFont = Global.wordFont2 = own;
    // The usual font has no traditional characters.
    if (LangManager.checkTWCN()) Global.setDefaultFont(own);
    const fonts = TTFUtils.getInstance();
    fonts.initLoadFunc((url, complete) => {
      if (PlatformManager.loadFont(url, complete)) MassLoader.load(url, Handler.create(null, complete), null, 'font');
    });
    fonts.init(TTF_TYPE.TEXT, Global.wordFont);
    fonts.init(TTF_TYPE.TEXT1, Global.wordFont2);
  }
}

declare global {
  interface Features {
    GameWorld: GameWorld;
    /** The game connection is open: log in. */
    login(account: string): void;
  }
}

features.GameWorld = GameWorld.instance;
features.login = account => GameWorld.instance.onConnect(account);

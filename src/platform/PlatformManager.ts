import { Debug, features, Global } from '../core';
import { type BuyItem, Msg } from '../net';
import { callHost, canHost, type Hooks, logics, publishers, type ShareMessage } from './adapters';
import type { Checked } from './answer';
import { webCopyString } from './clipboard';
import { askDorn7, chatFilter6152, chatFilterVJ } from './filterServices';
import { channels, hosts, KW_allPlat } from './ids';
import { inKwFamily, predicates } from './predicates';
import { orderFor } from './purchase';
import { toast } from './toast';
import { checkComment, checkMessage, checkWords } from './wordFilters';

const reportEvery = 15000;
const orderEvery = 3000;

/** Hooks that are passed on as they are; without them nothing happens. */
const passed = [
  ...([
    'init',
    'afterEngineInit',
    'onShow',
    'onHide',
    'onOpenID',
    'onConnect',
    'enterCity',
    'onExitGame',
    'onLoginError',
  ] as const),
  ...(['exitMiniProgram', 'share', 'sendShare2Php', 'reportLogin', 'reportCreate', 'reportEnterCreate'] as const),
  ...(['reportChangeName', 'reportLoading', 'requestSubscribeMessage'] as const),
  ...(['reportLevelUp', 'reportChatMessage', 'pavChatContent', 'pavCheckChatContent', 'checkCassovUic', 'addDesktop'] as const),
  ...(['showGameRecommend', 'changeAccount', 'openCustomerService', 'fcm', 'bindPhone', 'isBindPhone', 'getPhoneCode'] as const),
  ...(['bindPhoneWithYzm', 'platORCode', 'miniGameToH5', 'startH5Download', 'getEventMethod', 'versionInfo', 'openGov'] as const),
  ...(['subscribeAppMsg', 'hostSystem', 'errorHook', 'playMusic', 'soundHost'] as const),
];
const passOn = Object.fromEntries(
  passed.map(name => [name, (...args: any[]) => (callHost as (name: keyof Hooks, ...args: unknown[]) => unknown)(name, ...args)]),
) as Pick<Hooks, (typeof passed)[number]>;

/** Screens whose one step is the host's, and whether it can be taken. */
const steps: Record<number, (() => boolean) | undefined> = {
  291: () => canHost('getPhoneCode'),
  700: () => canHost('addDesktop'),
  8100: () => !predicates.isWxgame() || canHost('miniGameToH5'),
};

/** The one door between the game and whatever runs it. */
export const PlatformManager = {
  ...hosts,
  ...channels,
  KW_allPlat,
  ...predicates,
  ...passOn,
  logics,
  checkWords,
  checkMessage,
  checkComment,
  webCopyString,

  // The single filters. `checkWords` and `checkMessage` choose the one of the build, and notice when it stays silent.

  chatFilter6152(text: string, callback: (text: string) => void): void {
    chatFilter6152(text, result => void (result && callback(result.text)));
  },

  chatFilterVJ(text: string, callback: (result: Checked) => void): void {
    chatFilterVJ(text, result => void (result && callback(result)));
  },

  chatFilterDorn7(text: string, callback: (reply: string) => void): void {
    askDorn7(text, callback);
  },

  /** The page's own, if it has one. */
  get textFilter() {
    return publishers.textFilter;
  },

  get isKwplat(): boolean {
    return inKwFamily();
  },

  /** Nothing to do: each adapter enters itself into the table as it loads. */
  initLogics(): void {},

  /** Panels whose entries this platform hides. */
  pfSystemCloseList: [] as number[],
  lastTime: 0,

  isInCloseList(panelID: number): boolean {
    return PlatformManager.pfSystemCloseList.includes(panelID);
  },

  /** False for a screen in which nothing could be done here: the server doesn't know every publisher's part. */
  canServe(panelID: number): boolean {
    return !Global.GLOBAL_PF || (steps[panelID]?.() ?? true);
  },

  onShareAppMessage(): ShareMessage {
    return callHost('onShareAppMessage') ?? {};
  },

  onShareTimeline(): ShareMessage {
    return callHost('onShareTimeline') ?? {};
  },

  /** What comes too soon after the last report is dropped. */
  reportPowerChange(): void {
    const now = Date.now();
    if (now - PlatformManager.lastTime < reportEvery) return;
    PlatformManager.lastTime = now;
    callHost('reportPowerChange');
  },

  buyTime: 0,

  /** The last step of a purchase: the order goes to whoever takes the money. What was bought comes from the server. */
  pay(item: BuyItem, count = 1): void {
    const now = Date.now();
    if (now - PlatformManager.buyTime < orderEvery) {
      toast('操作过于频繁，清稍等再试');
      return;
    }
    PlatformManager.buyTime = now;
    if (Debug.isDebug) Msg.CG_CHAT(1, `buy ${item.buyID}`);
    else if (globalThis.loadPayPage) globalThis.loadPayPage(orderFor(item, count));
    else if (Global.GAME_PLATFORM === channels.QQGAME) Msg.CG_BUY_TOKEN(item.buyID);
    else if (logics[Global.GLOBAL_PF ?? '']?.pay) callHost('pay', item);
    else toast('功能尚未开放，敬请期待');
  },

  /** Whether there is anybody to show a rewarded ad. */
  canUserAd(): boolean {
    return !!(PlatformManager.isRB() ? publishers.RBLogic : logics[Global.GLOBAL_PF ?? '']?.playAd);
  },

  playAd(callback: () => void): void {
    if (PlatformManager.isRB()) publishers.RBLogic?.playAd?.(callback);
    else callHost('playAd', callback);
  },

  /** The host says whether the player can change the account (1). */
  onShowChangeAccount(status: number): void {
    features.ServerMainPanel?.onShowChangeAccount(status);
    features.GameSetPanel?.onShowChangeAccount(status);
  },

  isshowService(): void {
    if (PlatformManager.iswx5186()) publishers.belk_5186Logic?.isshowService?.();
  },

  /** True when the client is to load the font file itself. */
  loadFont(url: string, callback: (family: string) => void): boolean {
    return !callHost('loadFont', url, callback);
  },

  deviceInfo(): string {
    return callHost('deviceInfo') ?? '';
  },

  /** Background of the loading screen. */
  getLoadingPathHead(): string {
    const { iswx5186, isRUD8, isRUD7, isRUD5, isIOS, isWz } = PlatformManager;
    if (iswx5186()) return 'assets/image/5186.jpg';
    if (isRUD8()) return Math.random() < 0.5 ? 'assets/image/rud8_1.jpg' : 'assets/image/rud8_2.jpg';
    if (isRUD7()) return 'assets/image/rud7.jpg';
    if (isRUD5() && isIOS()) return 'assets/image/rud5.jpg';
    return isWz() ? 'assets/image/wz.jpg' : 'assets/image/login1.jpg';
  },

  getLoginLogo(): string {
    if (PlatformManager.isJU()) return 'assets/image/logo_ju.png';
    if (PlatformManager.isRB()) return 'assets/image/LOGO_meskel.png';
    return /^(en|us)$/.test(Global.GLOBAL_LANG) ? 'assets/image/LOGO_en.png' : 'assets/image/LOGO.png';
  },

  /** The operator's logo on the loading screen; our own builds bear none. */
  getLoadingLogoPath(): { x: number; y: number; path: string } | undefined {
    return undefined;
  },

  /** Background of the server screen. */
  getServerPath(): string {
    return 'res/image/com/server/bg.jpg';
  },
};

declare global {
  interface Features {
    PlatformManager: typeof PlatformManager;
  }
}

features.PlatformManager = PlatformManager;

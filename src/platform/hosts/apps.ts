import { features, Global, LangManager, ResManager } from '../../core';
import { timer } from '../../engine';
import { type BuyItem, Msg, whenLoggedIn } from '../../net';
import {
  type AppSteps,
  callHost,
  type HandedOn,
  type Hooks,
  type Publisher,
  type PublisherName,
  publishers,
  type ShareMessage,
} from '../adapters';
import { askEntry } from '../askEntry';
import { build } from '../build';
import { PlatformManager } from '../PlatformManager';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import type { Music, Player } from './music';

interface Answers<Result = void> {
  success?(result: Result): void;
  fail?(error: { errNo?: number }): void;
}

export interface Launch {
  /** Through which entrance of the app the player has come. */
  scene?: string | number;
  query?: Record<string, string | undefined>;
}

/** What apps offer to the games that run in them. Each lacks some of it, and older versions more. */
export interface App
  extends Partial<{
    onShow(listener: (launch: Launch) => void): void;
    onHide(listener: (record: unknown) => void): void;
    onError(listener: (error: unknown) => void): void;
    onShareAppMessage(listener: () => ShareMessage): void;
    onShareTimeline(listener: () => ShareMessage): void;
    showShareMenu(menu: { menus: string[] }): void;
    shareAppMessage(card: ShareMessage & Answers): void;
    getLaunchOptionsSync(): Launch | undefined;
    getSystemInfoSync(): { platform: string; system: string; SDKVersion: string };
    checkSession(answers: Answers): void;
    requestMidasPayment(order: Record<string, unknown> & Answers): void;
    openCustomerServiceConversation(card: object): void;
    downloadFile(request: { url: string } & Answers<{ statusCode: number; tempFilePath: string }>): void;
    loadFont(path: string): string;
    createInnerAudioContext(): Player;
    setClipboardData(request: { data: string }): void;
    addShortcut(request: object & Answers): void;
    exitMiniProgram(request: object): void;
  }> {}

declare global {
  /** The files that an app keeps for the game, where the game's package brings the means to. */
  var packageFiles: { clearCache(): void; packaged: string[] } | undefined;
}

/** An app may put its object into the page late, so it is looked up at each call. */
export function appOf<T extends object = App>(name: string): T | undefined {
  return (globalThis as Record<string, unknown>)[name] as T | undefined;
}

/** For answers that bring money or rewards: some apps give them twice. */
export function once<Args extends unknown[]>(act: (...args: Args) => void): (...args: Args) => void {
  let isDone = false;
  return (...args) => {
    if (isDone) return;
    isDone = true;
    act(...args);
  };
}

export const onChannel =
  (...channels: string[]) =>
  () =>
    channels.includes(Global.GAME_PLATFORM ?? '');

/** Who serves the build: the first whose test holds. */
export function publisherBy(...rows: [test: () => boolean, name: PublisherName][]): FindPublisher {
  return () => {
    const [, name] = rows.find(([test]) => test()) ?? [];
    return name && publishers[name];
  };
}

/** Hooks that go to the publisher of the build as they are, some on single channels only. */
export function handOn<Name extends keyof Hooks>(
  publisher: FindPublisher,
  names: readonly Name[],
  channels?: readonly string[],
): Pick<Hooks, Name> {
  const taker = () => (channels && !channels.includes(Global.GAME_PLATFORM ?? '') ? undefined : publisher());
  const hook = (name: Name) => {
    const handOver: HandedOn = (...args) => {
      const adapter = taker();
      return (adapter?.[name] as HandedOn | undefined)?.call(adapter, ...args);
    };
    handOver.isTaken = () => taker()?.[name] !== undefined;
    return handOver;
  };
  return Object.fromEntries(names.map(name => [name, hook(name)])) as Pick<Hooks, Name>;
}

/** The app tells what happens to the game, and how the player has come. */
export function begin(app: App | undefined): void {
  app?.onShow?.(launch => callHost('onShow', launch));
  app?.onHide?.(record => callHost('onHide', record));
  app?.onShareAppMessage?.(() => PlatformManager.onShareAppMessage());
  app?.onShareTimeline?.(() => PlatformManager.onShareTimeline());
  app?.showShareMenu?.({ menus: ['shareAppMessage', 'shareTimeline'] });
  const launch = app?.getLaunchOptionsSync?.();
  if (launch?.query?.openid) {
    Global.ownerOpenID = launch.query.openid;
    Global.ownerShareSid = launch.query.sid;
    Global.ownerMaterialID = launch.query.materialID;
  }
  // The start is the first time that the game comes to the front.
  callHost('onShow', launch);
  if (Global.GLOBAL_ACCOUNT) callHost('onOpenID');
}

export type FindPublisher = () => Partial<Publisher> | undefined;

/** What a game in an app needs whoever has built it. */
export function basics(app: () => App | undefined, publisher: FindPublisher, music?: Music) {
  const exitMiniProgram = () => app()?.exitMiniProgram?.({});
  return {
    init: () => begin(app()),
    afterEngineInit: () => prepareFiles(),
    onShow(launch?: unknown) {
      wake();
      publisher()?.onShow?.(launch);
      music?.resume();
    },
    ...(music && { playMusic: music.play, getAudioContext: music.getAudioContext }),
    onExitGame: exitMiniProgram,
    exitMiniProgram,
  } satisfies Partial<Hooks>;
}

/** The picture of the loading screen comes with the package; what else the app has kept may be outdated. */
export function prepareFiles(more: (picture: string) => string[] = () => []): void {
  const { packageFiles } = globalThis;
  if (!packageFiles) return;
  packageFiles.clearCache();
  const picture = PlatformManager.getLoadingPathHead();
  packageFiles.packaged = [picture, ...more(picture)];
}

/** The app has brought the game back: what it shows again must not be swept away at once. */
export function wake(): void {
  ResManager.stamp = Date.now();
}

/** True when the app loads the font. One that it cannot load leaves the texts as they are. */
export const fontsOf =
  (find: () => App | undefined): Hooks['loadFont'] =>
  (url, callback) => {
    const app = find();
    if (!app?.downloadFile) return false;
    app.downloadFile({
      url: Global.GLOBAL_RESOURCE_HOST + url,
      success({ statusCode, tempFilePath }) {
        const family = statusCode === 200 && app.loadFont?.(tempFilePath);
        if (family) callback(family);
      },
    });
    return true;
  };

export function reportInvitation(): void {
  const { ownerOpenID, ownerShareSid, GLOBAL_SERVER_ID, GLOBAL_ACCOUNT, GAME_PLATFORM } = Global;
  if (!ownerOpenID) return;
  const form = { fxID: ownerOpenID, fxSID: ownerShareSid, sid: GLOBAL_SERVER_ID, openidB: GLOBAL_ACCOUNT, plt: GAME_PLATFORM };
  askEntry('game/checkWxShare.php', { form, method: 'post' });
}

/** Those that count who has invited whom are told of each card. */
export const invitingShare = (publisher: FindPublisher): Pick<Hooks, 'share' | 'onShareTimeline'> => ({
  share() {
    Msg.CG_SHARE_PLATFORM_FIRST_INVATE();
    publisher()?.share?.();
  },
  onShareTimeline() {
    timer.once(200, null, () => whenLoggedIn(() => Msg.CG_SHARE_PLATFORM_GROUP_SHAREOK()));
    return publisher()?.onShareTimeline?.() ?? {};
  },
});

/** How one app sells. */
interface Till {
  app(): App | undefined;
  publisher: FindPublisher;
  /** Says that nothing is sold on devices whose maker wants his part. */
  refuse?(): void;
  /** Publishers are asked even where there is no app. */
  isAnywhere?: boolean;
  /** Without its own money the app sells nothing. */
  hasNoService?: boolean;
}

type Sale = Pick<AppSteps, 'checkSession' | 'weixinPayAndroid' | 'weixinPayIos' | 'onSessionFail'>;

export const notYetSold = () => toast('充值尚未开放');

/** Purchases: by the publisher, else with the money of the app, else by a talk with those who serve its customers. */
export function till({
  app,
  publisher,
  refuse = notYetSold,
  isAnywhere,
  hasNoService,
}: Till): Pick<Hooks & AppSteps, 'pay' | 'openCustomerService' | keyof Sale> {
  let bought: BuyItem | undefined;
  const serve = () => openService(app(), bought, priceOf);

  function pay(item: BuyItem): void {
    if (!isAnywhere && !app()) return;
    bought = item;
    const adapter = publisher();
    if (adapter?.pay) adapter.pay(item);
    else if (Number(Global.BUY_CODE) === 0) sale.checkSession(item);
    else if (Global.GAME_PLATFORM === PlatformManager.DURNHOLLOW) publishers.DnhLogic?.weixinPayIos?.(item);
    else if (!hasNoService) serve();
  }

  function order(item: BuyItem): void {
    const system = ['android', '', 'windows'][Global.getPlatform()];
    if (system) sale.weixinPayAndroid(item, system);
    else refuse();
  }

  const sale: Sale = {
    checkSession: item => checkSession(app(), () => order(item)),
    weixinPayAndroid: (item, system = 'android') => payByApp(app(), item, system),
    weixinPayIos: refuse,
    onSessionFail,
  };
  return { pay, openCustomerService: serve, ...sale };
}

export function checkSession(app: App | undefined, success: () => void): void {
  app?.checkSession?.({ success: once(success), fail: once(onSessionFail) });
}

/** Whoever is no longer logged in to the app has to start anew. */
function onSessionFail(): void {
  features.Alert?.show(LangManager.getLang('充值失败，登录已过期，请重新登录'), () => callHost('onExitGame'));
}

/** The app counts ten units to the yuan, for one of our games a hundred. */
function payByApp(app: App | undefined, item: BuyItem, platform: string): void {
  const buyQuantity = Math.round(priceOf(item) * (PlatformManager.isWxDnh2() ? 100 : 10));
  const success = once(() => {
    toast('支付成功');
    const { GLOBAL_ACCOUNT = '', GLOBAL_SESSION_KEY = '', GLOBAL_PF = '' } = Global;
    whenLoggedIn(() => Msg.CG_TENCENT_BUY(1, GLOBAL_ACCOUNT, GLOBAL_SESSION_KEY, GLOBAL_PF, buyQuantity, item.buyID));
  });
  app?.requestMidasPayment?.({
    mode: 'game',
    env: 0,
    offerId: Global.GLOBAL_MI_OFFER_ID ?? '',
    currencyType: 'CNY',
    platform,
    buyQuantity,
    zoneId: '1',
    success,
  });
}

/** The player talks to somebody, who sees on a card what he wants to buy. */
export function openService(
  app: App | undefined,
  item: BuyItem | undefined,
  priceOnCard: (item: BuyItem) => number,
  priceInTitle: number | '' = item ? priceOnCard(item) : '',
): void {
  if (!item) return;
  const { GLOBAL_SERVER_ID, GLOBAL_ACCOUNT } = Global;
  const card = [GLOBAL_SERVER_ID, GLOBAL_ACCOUNT, item.buyID, item.name, priceOnCard(item), GLOBAL_ACCOUNT].join('$');
  app?.openCustomerServiceConversation?.({
    sessionFrom: card,
    showMessageCard: true,
    sendMessageTitle: LangManager.getLang('充值') + priceInTitle,
    sendMessagePath: `pages/main/main?DNHMESSAGEPARAM=${card}`,
    sendMessageImg: build.serviceCard,
  });
}

export function addDesktop(
  app: App | undefined,
  callback: () => void,
  why = '添加桌面失败',
  about: object = {},
  failed?: () => void,
): void {
  const fail = once(() => {
    failed?.();
    toast(why);
  });
  app?.addShortcut?.({ ...about, success: once(callback), fail });
}

/** Rewards wait for those who come by the sidebar of the app, or by the icon on their desktop. */
export function checkEntrance(publisher: Partial<Publisher> | undefined, checkDesktop: () => void): void {
  setTimeout(() => {
    publisher?.getSideBarReward?.();
    checkDesktop();
  }, 500);
}

/** `entrances` are the numbers that the app gives to the icon. */
export function checkDesktop(app: App | undefined, entrances: readonly string[]): void {
  const scene = app?.getLaunchOptionsSync?.()?.scene;
  if (scene && entrances.includes(String(scene))) whenLoggedIn(() => features.MTAddDesktopPanel?.changeReward());
}

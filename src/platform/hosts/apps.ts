import { features, Global, ResManager } from '../../core';
import { timer } from '../../engine';
import { Msg, whenLoggedIn } from '../../net';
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
import { PlatformManager } from '../PlatformManager';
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
    exitMiniGame: exitMiniProgram,
    exitMiniProgram,
  } satisfies Partial<Hooks & AppSteps>;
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

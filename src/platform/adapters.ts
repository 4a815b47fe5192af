import { Global, type SoundHost } from '../core';
import type { BuyItem } from '../net';
import type { Answer } from './answer';

export interface ShareMessage {
  title?: string;
  imageUrl?: string;
  query?: string;
  /** The number under which the host has checked the picture. */
  imageUrlId?: string;
}

/** What a host can be told and asked. Its adapter offers any part of it. */
export interface Hooks {
  /** Prepares the host: from then on its events reach `onShow`, `onHide`, `onOpenID` and the two share messages. */
  init(): void;
  /** The stage exists. */
  afterEngineInit(): void;
  onShow(record?: unknown): void;
  onHide(record?: unknown): void;
  onOpenID(): void;
  onConnect(): void;
  enterCity(): void;
  onExitGame(): void;
  onLoginError(): void;
  exitMiniProgram(): void;

  onShareAppMessage(): ShareMessage;
  onShareTimeline(): ShareMessage;
  share(): void;
  sendShare2Php(): void;
  subscribeAppMsg(subscribe: boolean): void;
  requestSubscribeMessage(): void;

  pay(item: BuyItem): void;
  reportLogin(): void;
  reportCreate(): void;
  reportEnterCreate(): void;
  reportLevelUp(): void;
  reportPowerChange(): void;
  reportChangeName(): void;
  reportLoading(): void;
  reportChatMessage(text: string, channel: number): void;
  pavChatContent(text: string): void;
  pavCheckChatContent(text: string, answer: Answer, kind: number): void;
  checkCassovUic(text: string, source: string, answer: Answer): void;

  playAd(callback: () => void): void;
  addDesktop(callback: () => void): void;
  showGameRecommend(): void;
  changeAccount(): void;
  openCustomerService(): void;
  fcm(): void;
  bindPhone(): void;
  isBindPhone(callback: (bound: boolean) => void): void;
  getPhoneCode(phone: string): void;
  bindPhoneWithYzm(phone: string, code: string): void;
  platORCode(): void;
  miniGameToH5(): void;
  startH5Download(): void;
  getEventMethod(): void;
  versionInfo(): void;
  openGov(): void;

  /** Loads a font file and calls back with its family. False: the client is to load it itself. */
  loadFont(url: string, callback: (family: string) => void): boolean;
  /** Plays a track without end, by its name; stops the music without one, or when it is off. False: the engine is to play. */
  playMusic(track: string, volume: number, off: boolean): boolean;
  /** The host, where sounds must be downloaded and played by the host itself. */
  soundHost(): SoundHost | undefined;
  /** "android", "ios", "windows" or "mac". */
  hostSystem(): string | undefined;
  /** What the host's shell says of the device, as JSON. */
  deviceInfo(): string;
  /** Registers a listener for the errors that the host catches before the page sees them. */
  errorHook(): ((listener: (error: unknown) => void) => void) | undefined;
}

/** The steps that most apps share. The game takes them by the hooks above; each can be taken by itself as well. */
export interface AppSteps {
  /** Sells for the money of the app, if the player is still logged in to it. */
  checkSession(item: BuyItem): void;
  weixinPayAndroid(item: BuyItem, system?: string): void;
  /** Where the maker of the device wants his part. */
  weixinPayIos(): void;
  onSessionFail(): void;
  /** What plays the music. */
  getAudioContext(): ReturnType<SoundHost['createInnerAudioContext']> | undefined;
  /** A reward waits for whoever has come by the icon on his desktop. */
  checkDesktop(): void;
  /** Leaves the game. */
  exitMiniGame(): void;
  /** The page's own button that leads to the club of the game. */
  showClub(): void;
  hideClup(): void;
  platCustomerService(): void;
  /** Calls back only where the publisher checks texts here. */
  checkContent(text: string, answer: Answer): void;
}

/** The adapter of each host, by its id. Each enters itself as it loads; a plain page has none. */
export const logics: Partial<Record<string, Partial<Hooks & AppSteps>>> = {};

/**
 * What single publishers offer under names of their own, for code that is written for one of them. Hosts use the hooks, which
 * are the same for all. Events are named as the publisher names them.
 */
interface OwnNames {
  report(event: string): void;
  gameReport(event: string, isCreate?: boolean): void;
  zvReport(event: string): void;
  vjReport(event: string): void;
  dqReport(event: number): void;
  isShowPay(): void;
  checkContent(text: string, answer: Answer, kind?: number | string): void;
  checkUic(text: string, kind: number | string, answer: Answer): void;
  reportChatContent(text: string): void;
  showSideBar(): void;
  addDesk(added: () => void): void;
  checkDesk(): void;
  exitGame(): void;
  getShareAppMessage(): ShareMessage;
  /** Both ask for new cards to share. */
  getShareContent(): void;
  getShareWord(): void;
  /** Count a card as shared, and one as followed. */
  reportShare(index: number): void;
  onReportClickLink(): void;
}

/**
 * What a publisher's adapter can do. Most are hooks of the host, which hands them on to the publisher of the build;
 * the others only publishers have.
 */
export interface Publisher extends Hooks, OwnNames {
  bindPhone(phone?: string, code?: string): void;
  /** Opens the publisher's customer service, and asks whether its button may show. */
  platCustomerService(): void;
  isshowService(): void;
  /** Takes an order where the money of the host cannot be had. */
  weixinPayIos(item: BuyItem): void;
  /** Answers with what may be shown. `kind` tells what the text is for. */
  checkWords(text: string, answer: Answer, kind: number | string): void;
  /** Tells the server if the player has come through the sidebar of the host. */
  getSideBarReward(): void;
  listGames(show: (games: OtherGame[]) => void): void;
  openGame(game: OtherGame): void;
  /** Each calls back when it is done, and never if it fails. */
  startVideo(done: () => void): void;
  stopVideo(done: () => void): void;
  shareVideo(done: () => void): void;
}

/** Another game of a publisher. */
export interface OtherGame {
  icon: string;
  /** The mini program, and the place in it. */
  jmpid: string;
  parm: string;
  /** A picture with a code to scan, where the host can't lead there. */
  share: string;
}

export type PublisherName =
  | ('KWLogic' | 'DnhLogic' | 'ZvLogic' | 'VJLogic' | 'BmrLogic' | 'HadrickLogic' | 'TressomLogic' | 'CorvennaLogic')
  | ('GQLogic' | 'PAVLogic' | 'MTLogic' | 'FpLogic' | 'belk_5186Logic' | 'WZLogic' | 'RQLogic' | 'RBLogic');

/** The adapters of publishers. They enter themselves like those of hosts. */
export const publishers: Partial<
  Record<PublisherName, Partial<Publisher>> & {
    /** A word filter of the page. Calls back with the text as it has cleaned it, and 1 when there was nothing to clean. */
    textFilter(text: string, callback: (cleaned: string, code: number) => void, server: number, kind: number): void;
  }
> = {};

/** A hook that is only handed on tells whether there is a publisher who takes it. */
export type HandedOn = ((...args: any[]) => any) & { isTaken?: () => boolean };

/** Whether the host can do it. */
export function canHost(name: keyof Hooks): boolean {
  const hook = logics[Global.GLOBAL_PF ?? '']?.[name] as HandedOn | undefined;
  return hook !== undefined && (hook.isTaken?.() ?? true);
}

/** The one way into the host. What it lacks gives nothing, and its errors stay its own. */
export function callHost<Name extends keyof Hooks>(
  name: Name,
  ...args: Parameters<Hooks[Name]>
): ReturnType<Hooks[Name]> | undefined {
  const adapter = logics[Global.GLOBAL_PF ?? ''];
  try {
    return (adapter?.[name] as ((...args: unknown[]) => any) | undefined)?.call(adapter, ...args);
  } catch (error) {
    console.error(`The host failed in ${name}`, error);
  }
}

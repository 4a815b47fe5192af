import { Global, type SoundHost } from '../core';
import type { BuyItem } from '../net';
import type { Answer } from './answer';

export interface ShareMessage {
  title?: string;
  imageUrl?: string;
  query?: string;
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

  pay(item: BuyItem): void;
  reportLogin(): void;
  reportCreate(): void;
  reportEnterCreate(): void;
  reportLevelUp(): void;
  reportPowerChange(): void;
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

/** The adapter of each host, by its id. Each enters itself as it loads; a plain page has none. */
export const logics: Partial<Record<string, Partial<Hooks>>> = {};

type Kind = number | string;

/** What publishers offer past the host. They enter themselves like the adapters. */
export const publishers: Partial<{
  RBLogic: { playAd(callback: () => void): void; checkContent(text: string, answer: Answer): void };
  belk_5186Logic: { isshowService(): void; checkContent(text: string, answer: Answer, kind: Kind): void };
  KWLogic: { checkUic(text: string, kind: Kind, answer: Answer): void };
  MTLogic: { checkUic(text: string, kind: Kind, answer: Answer): void };
  FpLogic: { checkWords(text: string, kind: Kind, answer: Answer): void };
  PAVLogic: { checkContent(text: string, answer: Answer, kind: Kind): void };
  WZLogic: { checkContent(text: string, answer: Answer, kind: Kind): void };
  BmrLogic: { checkWords(text: string, answer: Answer): void };
  GQLogic: { checkWords(text: string, answer: Answer): void };
  /** A word filter of the page. Calls back with the text as it has cleaned it, and 1 when there was nothing to clean. */
  textFilter(text: string, callback: (cleaned: string, code: number) => void, server: number, kind: number): void;
}> = {};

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

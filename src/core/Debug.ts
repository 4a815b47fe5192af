import { Event, loader, textureMemory } from '../engine';
import { device } from './device';
import { features } from './features';
import { Global } from './Global';
import { LogManager } from './LogManager';

const pieceLength = 400;

/** The server decides for each player whether the client runs in debug mode. */
export class Debug {
  static isDebug = false;
  private static hooked = false;
  private static readonly told = new Set<string>();

  static setDebug(value: number): void {
    Debug.isDebug = value === 1;
    LogManager.openLog(Debug.isDebug);
    Debug.told.clear();
    // Every login calls this, a reconnection's as well: the hooks must stay single.
    if (Debug.hooked) return;
    Debug.hooked = true;
    loader.on(Event.LOAD_ERROR, Debug, Debug.onLoadError);
    const host = features.PlatformManager?.errorHook();
    if (host) host((error: any) => Debug.report(error?.stack || error?.message || String(error)));
    else if (typeof window !== 'undefined') window.onerror = Debug.onPageError;
  }

  static onLoadError(e: unknown): void {
    console.log(' == onLoadError ', e);
    if (Debug.isDebug) features.Msg?.CG_CLIENT_LOAD_ERROR(String(e));
  }

  /** Sends a report in pieces that the server accepts. */
  static sendError(err: string): void {
    for (let i = 0; i < err.length; i += pieceLength) features.Msg?.CG_CLIENT_ERROR(err.slice(i, i + pieceLength));
  }

  static logbattle(message: string, ...rest: unknown[]): void {
    if (Debug.isDebug) console.log(`[TFBattle] ${message}`, ...rest);
  }

  static warnbattle(message: string, ...rest: unknown[]): void {
    if (Debug.isDebug) console.warn(`[TFBattle] ${message}`, ...rest);
  }

  private static onPageError(message: string | globalThis.Event, source = '', line = 0, column = 0, error?: Error): void {
    if (Debug.isDebug) {
      const text = [message, source, line].join(',');
      if (Debug.isNews(text)) alert(text);
      return;
    }
    const where = [`${source}`, `line=${line}`, `col=${column}`].join(',');
    // The error's own handling comes first.
    setTimeout(() => Debug.report(`${error?.stack || message},${where}`));
  }

  /** What goes wrong in every frame is told once for each login: sixty reports a second would only do harm. */
  private static isNews(text: string): boolean {
    const isNews = !Debug.told.has(text);
    Debug.told.add(text);
    return isNews;
  }

  private static report(text: string): void {
    if (Debug.isDebug || !Debug.isNews(text)) return;
    const place = { android: 'onAndroid', ios: 'onIPhone', pc: 'onPC', none: 'none' }[device];
    const { cpu, gpu } = textureMemory();
    const parts = [text, `where=${place}`, `cpuMemory=${megabytes(cpu)}`, `gpuMemory=${megabytes(gpu)}`];
    parts.push(`platform=${Global.GAME_PLATFORM}`, `pf=${Global.GLOBAL_PF}`);
    const shell = features.PlatformManager?.deviceInfo();
    if (shell) parts.push(`devInfo=${shell}`);
    Debug.sendError(parts.join(','));
  }
}

function megabytes(bytes: number): string {
  return `${Math.floor((bytes / 1048576) * 100) / 100}M`;
}

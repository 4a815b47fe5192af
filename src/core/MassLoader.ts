import { BACKGROUND, type Handler, type Kind, type LoadItem, loader } from '../engine';
import { Global } from './Global';

export type Load = LoadItem;

/** The one door through which the client loads, looks up and releases resources. */
export class MassLoader {
  private static _init = false;

  static isInit(): boolean {
    return MassLoader._init;
  }

  static init(): void {
    if (MassLoader._init) return;
    MassLoader._init = true;
    if (Global.GLOBAL_RESOURCE_HOST) loader.basePath = Global.GLOBAL_RESOURCE_HOST;
  }

  static load(
    url: string | (string | Load)[],
    complete?: Handler | null,
    progress?: Handler | null,
    type?: Kind | null,
    priority?: number,
    cache?: boolean,
    _group?: string,
    ignoreCache?: boolean,
  ): void {
    loader.load(url, complete, progress, type, priority, cache, ignoreCache);
  }

  /** Loads in the background, never ahead of what a screen needs now. */
  static preLoad(
    url: string | (string | Load)[],
    complete?: Handler | null,
    progress?: Handler | null,
    type?: Kind | null,
    _priority?: number,
    cache?: boolean,
    _group?: string,
    ignoreCache?: boolean,
  ): void {
    loader.load(url, complete, progress, type, BACKGROUND, cache, ignoreCache);
  }

  /** These two are handlers for what is loaded ahead of time while nobody waits for it. */
  static onPreLoadCompleted(): void {}

  static onPreLoadProgress(_data: unknown): void {}

  static getRes(url: string): any {
    return loader.get(url);
  }

  /** Frees the picture's memory; its entry stays and can be drawn again. */
  static clearTextureRes(url: string): void {
    loader.releaseTexture(url);
  }

  static clearRes(url: string): void {
    loader.remove(url);
  }

  static clearAndUnloadRes(url: string): void {
    if (loader.get(url)) loader.remove(url);
    else loader.cancel(url);
  }
}

import { clock, loader, sharedTemplates, stage, type Texture, textureMemory } from '../../engine';
import { Global } from '../Global';
import { MassLoader } from '../MassLoader';
import type { GameUnit } from './GameUnit';
import { Res } from './Res';

const sweepEvery = 10000;
const templateIdle = 10000;
const parkedIdle = 120000;
/** In steps. */
const pictureIdle = 500;

/** In use all the time, by units that come and go. */
const permanent = 'res/spine/10001.sk';

/** A unit put aside with its skeleton. */
export interface ParkedRole extends GameUnit {
  /** `isCheckCache` off: for good, not to be parked again. */
  dispose(isCheckCache?: boolean): void;
}

interface Screen {
  inStage(): boolean;
  clearTex(): void;
}

/** Keeps one entry for each skeleton file, and releases what nobody has used for a while. */
export class ResManager {
  static readonly map = new Map<string, Res>();
  /** Files of parked roles: no sweep releases them. */
  static readonly cache = new Set<string>();
  /** Parked roles by their body. */
  static readonly cacheRolePool = new Map<string, ParkedRole[]>();
  /** Files to keep as long as there is memory. */
  static readonly outCaches = new Set<string>();
  static stamp = 0;
  /** Bytes of pictures, in memory and on the graphics card together. */
  static readonly MAX_MEM = 512 * 1024 * 1024;
  static readonly TEX_TIME = 60000;

  static getRes(path: string): Res {
    let res = ResManager.map.get(path);
    if (res === undefined) {
      res = new Res(path);
      ResManager.map.set(path, res);
      res.update();
    }
    return res;
  }

  static update(): void {
    if (Global.now - ResManager.stamp <= sweepEvery || !stage.pageVisible) return;
    ResManager.stamp = Global.now;
    ResManager.clear(!ResManager.isFull);
    ResManager.clearUI();
    ResManager.makeRoom();
    ResManager.checkRolePool();
  }

  /** Skeletons that name their file themselves keep it as long as they are on the stage. */
  private static touchKept(): void {
    for (const [path, template] of sharedTemplates) {
      if (template.isKept) ResManager.getRes(path).touch();
      else if (!ResManager.map.has(path)) ResManager.getRes(path);
    }
  }

  /** `cacheOut` spares the files of the keep-list. */
  static clear(cacheOut = false): void {
    ResManager.touchKept();
    for (const [path, res] of ResManager.map) {
      if (path === permanent || !res.isIdle(templateIdle) || ResManager.cache.has(path)) continue;
      if (cacheOut && ResManager.outCaches.has(path)) continue;
      res.dispose();
      console.log('dispose:', path);
    }
  }

  private static get isFull(): boolean {
    const { cpu, gpu } = textureMemory();
    return cpu + gpu >= ResManager.MAX_MEM;
  }

  /** Pictures of closed screens stay as long as there is memory, and load again when they are shown. */
  private static makeRoom(): void {
    const idle = Array.from(loader.allTextures()).filter(
      ({ bitmap, users, lastShown }) => bitmap && users === 0 && lastShown > 0 && clock.step - lastShown > pictureIdle,
    );
    idle.sort((a, b) => a.lastShown - b.lastShown);
    while (idle.length > 0 && ResManager.isFull) idle.shift()!.release();
  }

  static clearUI(): void {
    for (const url in Global.resource) {
      const texture: Texture | null = MassLoader.getRes(url);
      if (texture && clock.step - texture.lastShown > pictureIdle) MassLoader.clearTextureRes(url);
    }
  }

  static checkRolePool(): void {
    for (const roles of ResManager.cacheRolePool.values())
      for (let i = roles.length - 1; i >= 0; i--) if (roles[i].res?.isIdle(parkedIdle)) roles.splice(i, 1)[0].dispose(false);
    // Also of roles that were taken back and never parked again.
    for (const path of ResManager.cache) if (ResManager.map.get(path)?.isIdle(parkedIdle)) ResManager.cache.delete(path);
  }

  static getCacheRole(body: string | number): ParkedRole | null {
    const role = ResManager.cacheRolePool.get(String(body))?.pop();
    role?.res?.touch();
    return role ?? null;
  }

  static clearPanel(): void {
    for (const [view, openedAt] of Global.ui2time) {
      const screen = Global.ui2panel.get(view) as Screen | undefined;
      if (screen && Global.now - openedAt >= ResManager.TEX_TIME && !screen.inStage()) screen.clearTex();
    }
  }

  static clearAll(): void {
    ResManager.clear();
    ResManager.clearUI();
    ResManager.clearPanel();
  }

  /** Files that were loaded ahead and never became a skeleton go with the list. */
  static clearOutCache(): void {
    for (const path of ResManager.outCaches) {
      const picture = path.replace(/\.[^.]*$/, '.png');
      if (!MassLoader.getRes(picture) || ResManager.map.get(path)?.getTemplate()) continue;
      MassLoader.clearRes(picture);
      MassLoader.clearRes(path);
    }
    ResManager.outCaches.clear();
  }

  /** The first unit that needs one of them loads it. */
  static setOutCaches(paths: readonly string[] = []): void {
    ResManager.clearOutCache();
    for (const path of paths) {
      const res = ResManager.map.get(path) ?? new Res(path);
      res.touch();
      ResManager.map.set(path, res);
      ResManager.outCaches.add(path);
    }
  }
}

import type { Sprite } from '../engine';

/** A skeleton that plays and goes: what `Magic` gives out. */
export interface Effect extends Sprite {
  /** Whether it goes back to its pool. */
  isPool: boolean;
  /** Whether it goes by itself at the end of a play that does not loop. */
  autoDispose: boolean;
  action: string;
  actionLoop: boolean;
  playSpeed: number;
  get body(): unknown;
  set body(id: string | number);
  setScale(scale: number): void;
  setEnd(caller: object, call: (effect: Effect) => void): void;
  show(): void;
  play(action: string, loop?: boolean, speed?: number): void;
  dispose(): void;
}

/**
 * What the core calls in the rooms above it. Each enters itself here as it loads; an empty place does nothing.
 */
export interface Upper {
  Msg: {
    isConnect: boolean;
    isConnectM: boolean;
    CG_HEART_BEAT(): void;
    CG_HEART_BEAT_M(): void;
    CG_CLIENT_ERROR(err: string): void;
    CG_CLIENT_LOAD_ERROR(err: string): void;
    CG_ITEM_PATH(itemID: number, showType: number): void;
  };
  PlatformManager: {
    checkMinGamePlatform(): boolean;
    isWxgame(): boolean;
    /** The device system as the host tells it, or none where the browser's own word counts. */
    hostSystem(): string | undefined;
    /** Registers an error listener where the host reports errors itself; none where the page does. */
    errorHook(): ((listener: (error: unknown) => void) => void) | undefined;
    /** The native shell's word on the device, as JSON; empty elsewhere. */
    deviceInfo(): string;
    /** True when the client is to load the font file itself. */
    loadFont(url: string, callback: (family: string) => void): boolean;
  };
  MapManager: { init(): void; update(): void; onResize(): void };
  BattleManager: { onResize(): void };
  UIManager: { init(): void; onResize(): void };
  ScriptLogic: { onResize(): void };
  GameMap: { onResize(): void };
  GameUnitManager: { update(): void };
  Shake: { startX: number; startY: number };
  /** The spark under a touch. */
  clickEffect(layer: Sprite, x: number, y: number): void;
  ResManager: { stamp: number; update(): void };
  Magic: { update(): void; getMagic(body: string | number, type?: number): Effect };
}

export const upper: Partial<Upper> = {};

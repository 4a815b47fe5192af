import type { SoundHost } from './sound/host';

/**
 * What the core calls in the rooms above it. Whoever is called enters itself here once, as it loads; an empty place does
 * nothing. All rooms share the table, and each knows it with its own calls: see the `upper.ts` of each, and
 * `features.ts` of the game.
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
    isQQgame(): boolean;
    /** The device system as the host tells it, or none where the browser's own word counts. */
    hostSystem(): string | undefined;
    /** Registers an error listener where the host reports errors itself; none where the page does. */
    errorHook(): ((listener: (error: unknown) => void) => void) | undefined;
    /** The native shell's word on the device, as JSON; empty elsewhere. */
    deviceInfo(): string;
    /** True when the client is to load the font file itself. */
    loadFont(url: string, callback: (family: string) => void): boolean;
    /** Music through the host's own player; the engine plays it where this is not true. */
    playMusic(track: string, volume: number, off: boolean): boolean | undefined;
    /** The host, where sounds are heard only through its own players. */
    soundHost(): SoundHost | undefined;
  };
  MapManager: { onResize(): void };
  BattleManager: { onResize(): void };
  UIManager: { init(): void; onResize(): void };
  GameMap: { onResize(): void };
  GameUnitManager: { update(): void };
  Shake: { startX: number; startY: number };
}

export const upper: Partial<Upper> = {};

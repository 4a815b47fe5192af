import type { Camera } from '../city/Camera';

declare global {
  interface Features {
    BattlePanel: { checkGuide(): void; show(): void };
    /** The camera of battles, and the utility that shakes it. */
    MapView: new () => Camera;
    Shake: { startX: number; startY: number; stop(): void };
  }
}

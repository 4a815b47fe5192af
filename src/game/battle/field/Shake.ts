import { features, Global } from '../../../core';
import { AniEffect } from './AniEffect';

/** Ends a quake at once, with everything back in its place. */
export class Shake {
  static startX = 0;
  static startY = 0;

  static stop(): void {
    const quake = Global.shakeLayer.getComponent(AniEffect);
    if (!quake?.isPlaying()) return;
    quake.stopAll();
    Global.shakeLayer.x = Shake.startX;
    Global.shakeLayer.y = Shake.startY;
  }
}

declare global {
  interface Features {
    Shake: typeof Shake;
  }
}

features.Shake = Shake;

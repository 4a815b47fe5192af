declare global {
  interface Features {
    /** What shakes the screen. */
    Shake: { startX: number; startY: number; stop(): void };
  }
}

export {};

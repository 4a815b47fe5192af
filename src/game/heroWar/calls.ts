/**
 * Adds the battlefield and its `open` to the global `Features` type.
 */
declare global {
  interface Features {
    FogBattleField: { open(): void };
  }
}

export {};

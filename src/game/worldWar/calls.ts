/**
 * Types for two entries of `features`; nothing here runs.
 */
declare global {
  interface Features {
    GameMap: { onResize(): void };
    WorldWarPanel: { updateWorldMarket(): void };
  }
}

/**
 * Makes this a module, as `declare global` demands.
 */
export {};

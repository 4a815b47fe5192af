/**
 * Adds the type of one panel to the global Features; nothing runs.
 */
declare global {
  interface Features {
    ZvBindPhonePanel: { showGameLink(): void; checkOpen(): void; close(): void };
  }
}

/**
 * Makes this a module, which declare global requires.
 */
export {};

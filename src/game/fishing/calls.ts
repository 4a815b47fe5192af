/**
 * Types alone: the flag and the event through which the invitation is released.
 */
declare global {
  interface Features {
    HappyFishLoginTipPanel: { isComplete: boolean; emit(type: 'city_complete'): void };
  }
}

/**
 * Makes the file a module, which declare global needs.
 */
export {};

/**
 * Types only; the empty export makes this a module, which `declare global` needs.
 */
export {};

declare global {
  interface Features {
    WxminiLogic: { setClipBoard(text: string): void };
  }
}
